/*
 * Both prices divide the seconds by DIAMOND_TIME_VALUE; at 600, a wait of 600 seconds costs 1 to
 * open and 2 to skip.
 */
#include "core/player/Prices.h"

#include "core/GameManager.h"

#include <algorithm>
#include <cmath>

int GetDiamondsToOpen(int seconds)
{
    return std::max(static_cast<int>(std::ceil(seconds / Game().edition.DIAMOND_TIME_VALUE)), 0);
}

int GetDiamondsToSkip(int seconds)
{
    return seconds > 0 ? static_cast<int>(seconds / Game().edition.DIAMOND_TIME_VALUE) + 1 : 0;
}

/*
 * Works out a league's name, texts, picture and bonuses from its rank alone. Ranks 0 to 3 each
 * have their own row in the medal table, and all higher ones share the last row and differ by
 * their numbers.
 */
#include "quests/challenges/League.h"

#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "ui/toolkit/Words.h"

#include <algorithm>

namespace
{
struct Medal
{
    const char *name, *description, *picture;
    float pointsFactor;
};
// clang-format off
constexpr Medal MEDALS[] = {
    { "BRONZE_AWARD",        "BRONZE_AWARD_DESC",        "league_bronze",        10.0f },
    { "SILVER_AWARD",        "SILVER_AWARD_DESC",        "league_silver",         5.8f },
    { "GOLD_AWARD",          "GOLD_AWARD_DESC",          "league_gold",           4.2f },
    { "PLATINUM_AWARD",      "PLATINUM_AWARD_DESC",      "league_platinum",       3.5f },
    { "PLATINUM_AWARD_PLUS", "PLATINUM_AWARD_PLUS_DESC", "league_platinum_plus",  3.5f },
};
// clang-format on

const Medal& MedalOf(int rank)
{
    // A rank below 0 gets bronze, one above 4 the last row.
    return MEDALS[std::clamp<int>(rank, 0, std::size(MEDALS) - 1)];
}
}

std::string League::GetMedalText() const
{
    // Numbering goes on from platinum as 1: rank 4 is told as 2.
    return Words(MedalOf(rank).name, { { "$NUMBER", rank - 2 } }).text;
}

std::string League::GetMedalTextDesc() const
{
    const int unicornPercent = rank + 17, chestChancePercent = rank + 22;
    return Words(MedalOf(rank).description, { { "$NR1", unicornPercent },
                                              { "$NR2", GetGoldBonusPercent() },
                                              { "$NR3", GetBossBonusLevels() },
                                              { "$NR4", chestChancePercent } })
        .text;
}

std::string League::GetMedalImageString() const
{
    return std::string("Items/challenge/") + MedalOf(rank).picture;
}

bool League::IsLast() const
{
    return rank >= PlayerData::MAX_PLATINUM_CHALLENGE_LEVEL;
}

int League::GetFirstPoints() const
{
    // The first points of rank + 1 are therefore where this league ends.
    return rank * PlayerData::CHALLENGE_POINTS_PER_RANK;
}

float League::GetPointsFactor() const
{
    return MedalOf(rank).pointsFactor;
}

int League::GetGoldBonusPercent() const
{
    if (rank <= BRONZE)
        return 0;
    // Silver gives 20, gold 25 and platinum 30. Both formulas give 30 at platinum, and from there
    // each rank adds 3: rank 4 gives 33.
    return rank <= PLATINUM ? 5 * rank + 15 : 3 * rank + 21;
}

int League::GetBossBonusLevels() const
{
    // For gold, (2 - 3) / 5 is cut to 0, so gold and platinum both give 5. The sixth level comes
    // at rank 8.
    return rank >= GOLD ? 5 + (rank - PLATINUM) / 5 : 0;
}

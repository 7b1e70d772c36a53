/*
 * Turns a 64-bit number into plain decimal digits, without separators.
 */
#include "ui/HUDManager.h"

std::string HUDManager::GetNumberText(int64_t number)
{
    return std::to_string(number);
}

/*
 * Builds the text that tells what a treasure chest holds: the table row of its kind, the level and
 * the XXL factor become rounded numbers, and the rarest cards among them choose the phrase, while
 * a cursed chest gets a hint instead.
 */
#include "items/TreasureData.h"

#include "ui/toolkit/Words.h"

#include <algorithm>

std::string DescribeChestContent(int kind, bool isXXL, int level)
{
    if (kind == TreasureData::CURSED)
        return Words("HINT_TIME_CHEAT").text;
    const int* content =
        TreasureData::TREASURE_CONTENT_LIST[std::clamp(kind, TreasureData::WOODEN, TreasureData::VIP) - 1];
    const float factor = isXXL && kind <= TreasureData::ULTRA ? TreasureData::XXL_FACTOR : 1.0f;
    const auto enlarged = [factor](int number) { return static_cast<int>(number * factor); };

    const int step = content[0] < 25000 ? 1000 : 5000;
    // With 12000 gold, 700 more per level and 3 levels above the minimum, 14100 is rounded down to
    // 14000; XXL enlarges only afterwards.
    const int gold = enlarged((content[0] + content[2] * std::max(level - TreasureData::MIN_LEVEL, 0)) / step * step);
    const int common = enlarged(content[3] / 10), rare = enlarged(content[5] / 10),
              legendary = enlarged(content[7] / 10);
    const char* key = legendary > 0                    ? "CHEST_CONTENT_BIG"
                      : rare > 0                       ? "CHEST_CONTENT_MEDIUM"
                      : kind == TreasureData::BOTANIST ? "CHEST_CONTENT_BOTANIST"
                                                       : "CHEST_CONTENT_SMALL";
    return Words(key, { { "$N1", gold }, { "$N2", common }, { "$N3", rare }, { "$N4", legendary } }).text;
}

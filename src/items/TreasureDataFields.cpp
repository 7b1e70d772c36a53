/*
 * Lists the saved fields of chests and card rows, and brings values that were read back into
 * usable ranges. A row saves its employee's id, not the link, so LinkEmployees must restore the
 * links after reading. MendAfterReading clamps or replaces numbers but doesn't roll anything anew.
 */
#include "items/TreasureData.h"

#include <algorithm>

void TreasureData::VisitFields(FieldVisitor& visit)
{
    visit("uniqueTreasureID", uniqueTreasureID);
    visit("level", level);
    visit("openingStartTime", openingStartTime);
    visit("openingTime", openingTime);
    visit("royalOpeningTimeEffect", royalOpeningTimeEffect);
    visit("achievementOpeningTimeEffect", achievementOpeningTimeEffect);
    visit("isOpening", isOpening);
    visit("isOpenedBy", isOpenedBy);
    visit("notified", notified);
    visit("gold", gold);
    visit("minGold", minGold);
    visit("maxGold", maxGold);
    visit("goldPerLevel", goldPerLevel);
    visit("unicornFood", unicornFood);
    visit("seasonCurrency", seasonCurrency);
    visit("vipPoints", vipPoints);
    visit("blockSeasonCurrency", blockSeasonCurrency);
    visit("cursed", cursed);
    visit("cardStacks", cardStacks);
    visit("minCards", minCards);
    visit("maxCards", maxCards);
    visit("cardQualityStacks", cardQualityStacks);
    visit("cards", cards);
    visit("bonus", bonus);
    visit("visualChest", visualChest);
    visit("isXXL", isXXL);
    visit("employeeRewards", employeeRewards);
}

void TreasureData::MendAfterReading()
{
    // A billion fits in an int with room to add two such counts.
    constexpr int LARGEST_COUNT = 1'000'000'000, HIGHEST_LEVEL = 1000, LONGEST_OPENING = 1'000'000;
    // Well inside the range of int64_t, so subtracting a stamp from the current time doesn't
    // overflow.
    constexpr int64_t LATEST_STAMP = 1'000'000'000'000'000'000;
    for (int* count : { &uniqueTreasureID, &gold, &minGold, &maxGold, &goldPerLevel, &unicornFood, &seasonCurrency,
                        &vipPoints, &cardStacks })
        *count = std::clamp(*count, 0, LARGEST_COUNT);
    for (std::array<int, 3>* counts : { &minCards, &maxCards, &cardQualityStacks, &cards })
        for (int& count : *counts)
            count = std::clamp(count, 0, LARGEST_COUNT);
    level = std::clamp(level, 0, HIGHEST_LEVEL);
    // The kind less one is a row of the content tables, so a number outside 1 to 11 would read
    // past them.
    if (visualChest < WOODEN || visualChest > VIP)
        visualChest = WOODEN;
    if (isOpenedBy < -1 || isOpenedBy > 1)
        isOpenedBy = -1;
    openingTime = std::clamp(openingTime, 0, LONGEST_OPENING);
    openingStartTime = std::clamp<int64_t>(openingStartTime, 0, LATEST_STAMP);
    // Together they never take the whole time.
    royalOpeningTimeEffect = std::clamp(royalOpeningTimeEffect, 0.0f, 0.9f);
    // Needs the royal effect clamped first, as its own limit depends on it: beside 0.9 only 0.05
    // is left. At least 0.05 of the opening time therefore remains.
    achievementOpeningTimeEffect = std::clamp(achievementOpeningTimeEffect, 0.0f, 0.95f - royalOpeningTimeEffect);
    bonus = std::clamp(bonus, -1.0f, 1000.0f);
    for (EmployeeReward* reward : employeeRewards)
    {
        reward->ammount = std::clamp(reward->ammount, 0, LARGEST_COUNT);
        // Comes after the amount, which is its upper limit, so that a row can't pay more than it
        // holds.
        reward->remainingPayouts = std::clamp(reward->remainingPayouts, 0, reward->ammount);
    }
}

void EmployeeReward::VisitFields(FieldVisitor& visit)
{
    visit("employeeDataUniqueID", employeeDataUniqueID);
    visit("ammount", ammount);
    visit("remainingPayouts", remainingPayouts);
    visit("isNew", isNew);
}

#include "items/TreasureData.h"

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

void EmployeeReward::VisitFields(FieldVisitor& visit)
{
    visit("employeeDataUniqueID", employeeDataUniqueID);
    visit("ammount", ammount);
    visit("remainingPayouts", remainingPayouts);
    visit("isNew", isNew);
}

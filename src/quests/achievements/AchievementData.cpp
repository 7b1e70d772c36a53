#include "quests/achievements/AchievementData.h"

void AchievementData::VisitFields(FieldVisitor& visit)
{
    visit("levelRequirement", levelRequirement);
    visit("achieved", achieved);
    visit("collected", collected);
    visit("amount", amount);
    visit("uniqueID", uniqueID);
}

void HonorPointsShopItem::VisitFields(FieldVisitor& visit)
{
    visit("collected", collected);
    visit("uniqueID", uniqueID);
    visit("toggleState", toggleState);
}

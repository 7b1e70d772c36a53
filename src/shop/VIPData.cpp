#include "shop/VIPData.h"

void VIPData::VisitFields(FieldVisitor& visit)
{
    visit("unlocked", unlocked);
    visit("disabled", disabled);
    visit("vipReward", vipReward);
    visit("vipLevel", vipLevel);
    visit("collectedToday", collectedToday);
    visit("isDailyCollect", isDailyCollect);
    visit("hasDisableOption", hasDisableOption);
}

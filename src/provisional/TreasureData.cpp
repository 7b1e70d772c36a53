/*
 * Gives the chest methods of TreasureData bodies without effect. The Create methods ignore their
 * arguments, so chests made through different ones don't differ, and the queries return zero
 * values whatever was called before.
 */
#include "items/TreasureData.h"

#include "employees/EmployeeData.h"

TreasureData::TreasureData() = default;
TreasureData::~TreasureData() = default;

void TreasureData::CreateWoodenChest(int, float) {}

void TreasureData::CreateCursedWoodenChest(int, float) {}

void TreasureData::CreateBronzeChest(int, float) {}

void TreasureData::CreateSilverChest(int, float) {}

void TreasureData::CreateGoldChest(int, float) {}

void TreasureData::CreatePlatinumChest(int, float) {}

void TreasureData::CreateMegaChest(int, float) {}

void TreasureData::CreateUltraChest(int, float) {}

void TreasureData::CreateSeasonalChest(int, float) {}

void TreasureData::CreateBotanistChest(int, float) {}

void TreasureData::CreateVIPChest(int, float) {}

void TreasureData::CreateMysteryChest() {}

void TreasureData::CreatePracticeChest() {}

void TreasureData::StartOpenChest(int) {}

// Zero seconds for each chest, whether or not StartOpenChest was called.
int TreasureData::GetSecondsToOpen() const
{
    return 0;
}

void TreasureData::ModifySecondsToOpen() {}

void TreasureData::SetRoyalOpeningEffect() {}

void TreasureData::SetAchievementOpeningEffect() {}

void TreasureData::LetsRoll(ReRollReason) {}

// The empty braces give the ReRollReason whose underlying value is zero.
ReRollReason TreasureData::CheckNeedReroll() const
{
    return {};
}

void TreasureData::GainRewards() {}

void TreasureData::Init() {}

void TreasureData::CreateChest(int, int, float, int) {}

void TreasureData::PostInit() {}

// The int 0 converts to 0.0f, so a time multiplied by this factor becomes zero.
float TreasureData::OpeningTimeFactor() const
{
    return 0;
}

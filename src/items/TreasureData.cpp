/*
 * Creates chests and runs their opening clock. The Create methods for the ordinary kinds pick a
 * content row and a time for CreateChest, which resets the record with Init, copies the ranges and
 * ends in PostInit; the mystery chest fills its own ranges between the same two steps. PostInit
 * must come last, since it settles bonus, level gold and XXL before LetsRoll draws from the
 * ranges. The clock stores base seconds and applies the time effects only when asked, so changed
 * effects have to go through ModifySecondsToOpen.
 */
#include "items/TreasureData.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int DAY = 86400;

// Gives out the counter's value from before the increase. A counter at 0 yields id 0, which
// GetDiamondsToOpenNow opens for free.
int NextChestId()
{
    PlayerData& player = *Game().playerData;
    const int id = player.GetTreasureCreated();
    player.IncreaseTreasureCreated();
    return id;
}

/// Editions with short times multiply the short one.
int OpeningTime(int shortTime, int longTime)
{
    const float factor = Game().edition.TIME_FACTOR;
    return factor < 2.0f ? static_cast<int>(factor * shortTime) : longTime;
}

int OpeningTime(int seconds)
{
    return static_cast<int>(Game().edition.TIME_FACTOR * seconds);
}

// Cuts to whole numbers: 300 becomes 375, and 23 becomes 28.
void MakeXXL(int& value)
{
    value = static_cast<int>(value * TreasureData::XXL_FACTOR);
}

// Sets the id beside the link, because only the id is saved and LinkEmployees finds the employee
// by it after a load.
Ref<EmployeeReward> MakeReward(int employeeId, int count, bool isNew)
{
    auto reward = Make<EmployeeReward>();
    reward->employeeData = Game().employeeManager->FindEmployeeById(employeeId);
    reward->employeeDataUniqueID = employeeId;
    reward->ammount = reward->remainingPayouts = count;
    reward->isNew = isNew;
    return reward;
}

}

// clang-format off

const int TreasureData::TREASURE_CONTENT_LIST[11][9] = {
    // gold: min, max, per level;  cards: common,     rare,       legendary
    {  1000,  1200,   50,   40,   60,    0,    0,    0,    0 },
    {  2000,  2400,  100,  100,  140,   10,   23,    0,    0 },
    {  3500,  4000,  150,  200,  310,   30,   42,    0,    4 },
    {  5000,  6000,  200,  400,  550,   70,   93,   10,   23 },
    { 10000, 12000,  300,  700,  850,  200,  230,   30,   47 },
    { 25000, 29000,  500, 1200, 1420,  500,  560,   80,  113 },
    { 50000, 60000, 1000, 1800, 2100, 1000, 1070,  200,  250 },
    {     0,     0,    0,    0,    0,    0,    0,    0,    0 },
    { 75000, 80000, 1000, 2000, 2200, 1250, 1320,  250,  300 },
    { 25000, 29000,  500, 4000, 4200,    0,    0,    0,    0 },
    { 25000, 29000,  500, 1000, 1100,  300,  330,  100,  120 },
};

// Rows are visualChest - 1, as in the content list. RollExtra doesn't read those of MYSTERY,
// SEASONAL and VIP, to which LetsRoll grants no season currency.
const int TreasureData::TREASURE_SEASON_CURRENCY_LIST[11][2] = {
    { 8, 12 }, { 16, 24 }, { 40, 58 }, { 112, 140 }, { 200, 240 }, { 420, 500 }, { 840, 1000 },
    { 0, 1 }, { 0, 1 }, { 440, 500 }, { 0, 0 },
};

// clang-format on

TreasureData::TreasureData() = default;
TreasureData::~TreasureData() = default;

// Five minutes in any edition; TIME_FACTOR isn't applied.
void TreasureData::CreateWoodenChest(int cityLevel, float bonusFactor)
{
    CreateChest(0, cityLevel, bonusFactor, 300);
}

void TreasureData::CreateCursedWoodenChest(int cityLevel, float bonusFactor)
{
    // Init leaves this flag alone, so it can be set beforehand. The content is a wooden chest's;
    // only the time differs, 8 hours instead of 5 minutes.
    cursed = true;
    CreateChest(0, cityLevel, bonusFactor, 28800);
}

void TreasureData::CreateBronzeChest(int cityLevel, float bonusFactor)
{
    CreateChest(1, cityLevel, bonusFactor, OpeningTime(1800, 2700));
}

void TreasureData::CreateSilverChest(int cityLevel, float bonusFactor)
{
    CreateChest(2, cityLevel, bonusFactor, OpeningTime(5400, 9000));
}

void TreasureData::CreateGoldChest(int cityLevel, float bonusFactor)
{
    CreateChest(3, cityLevel, bonusFactor, OpeningTime(14400, 25200));
}

void TreasureData::CreatePlatinumChest(int cityLevel, float bonusFactor)
{
    CreateChest(4, cityLevel, bonusFactor, OpeningTime(28800, 43200));
}

void TreasureData::CreateMegaChest(int cityLevel, float bonusFactor)
{
    CreateChest(5, cityLevel, bonusFactor, OpeningTime(DAY / 2));
}

void TreasureData::CreateUltraChest(int cityLevel, float bonusFactor)
{
    CreateChest(6, cityLevel, bonusFactor, OpeningTime(DAY));
}

// Row 7 belongs to the mystery chest, so this one continues with 8.
void TreasureData::CreateSeasonalChest(int cityLevel, float bonusFactor)
{
    CreateChest(8, cityLevel, bonusFactor, OpeningTime(DAY));
}

void TreasureData::CreateBotanistChest(int cityLevel, float bonusFactor)
{
    CreateChest(9, cityLevel, bonusFactor, OpeningTime(DAY));
}

void TreasureData::CreateVIPChest(int cityLevel, float bonusFactor)
{
    CreateChest(10, cityLevel, bonusFactor, OpeningTime(DAY));
}

// Expects a new record: cursed, notified and blockSeasonCurrency keep their values. Setting
// cardStacks to 0 is essential, as LetsRoll would otherwise take the chest for a rolled one. A
// call uses up one chest id.
void TreasureData::Init()
{
    employeeRewards.clear();
    isOpening = false;
    isOpenedBy = -1;
    minCards = maxCards = cards = cardQualityStacks = {};
    cardStacks = 0;
    isXXL = Game().achievementManager->honorPointsChestsXXL;
    uniqueTreasureID = NextChestId();
}

void TreasureData::CreateChest(int row, int cityLevel, float bonusFactor, int seconds)
{
    Init();
    level = std::max(cityLevel, MIN_LEVEL);
    bonus = bonusFactor;
    openingTime = seconds;
    visualChest = row + 1;

    const int* content = TREASURE_CONTENT_LIST[row];
    minGold = content[0];
    maxGold = content[1];
    goldPerLevel = content[2];
    for (int quality = 0; quality < 3; ++quality)
    {
        // Pairs of minimum and maximum start at column 3, so rare cards (1) are in columns 5 and
        // 6.
        minCards[quality] = content[3 + 2 * quality];
        maxCards[quality] = content[4 + 2 * quality];
    }
    PostInit();
}

void TreasureData::PostInit()
{
    if (bonus < 0.0f)
    {
        bonus = 0.0f;
        isXXL = false;
    }
    // Levels above MIN_LEVEL add gold, and the bonus stretches the level. Level 10 with a bonus of
    // 0.5 gives 15 - 4 = 11 steps, so a bronze chest's 2000 to 2400 becomes 3100 to 3500. Card
    // ranges don't grow with the level.
    const int levelSteps = static_cast<int>(std::floor((bonus + 1.0f) * level - MIN_LEVEL));
    minGold += goldPerLevel * levelSteps;
    maxGold += goldPerLevel * levelSteps;

    // Follows the level gold, so that this is enlarged as well: 3100 becomes 3875. The opening
    // takes a quarter longer, too.
    if (isXXL && visualChest < MYSTERY)
    {
        for (int* value : { &openingTime, &minGold, &maxGold })
            MakeXXL(*value);
        std::ranges::for_each(minCards, MakeXXL);
        std::ranges::for_each(maxCards, MakeXXL);
    }
    LetsRoll(ReRollReason::NONE);
    SetRoyalOpeningEffect();
    SetAchievementOpeningEffect();
}

void TreasureData::CreateMysteryChest()
{
    const EmployeeManager& employees = *Game().employeeManager;
    Init();
    bonus = 0.0f;
    // No waiting: GetSecondsToOpen gives 0 at once.
    openingTime = 0;
    level = Game().playerData->GetCityLevel();
    minGold = employees.mysteryBoxOutputGold;
    maxGold = minGold * 14 / 10;
    goldPerLevel = 0;
    const int outputs[] = { employees.mysteryBoxOutputNormal, employees.mysteryBoxOutputExpert,
                            employees.mysteryBoxOutputLegendary };
    for (int quality = 0; quality < 3; ++quality)
    {
        // In tenths of a card, as in the content list. An output of 5 gives 50 to 70, from which
        // RollStacks makes 5 to 7 cards.
        minCards[quality] = 10 * outputs[quality];
        maxCards[quality] = 14 * outputs[quality];
    }
    // Must be set before PostInit, which decides by the kind about XXL and passes it on to the
    // roll.
    visualChest = MYSTERY;
    PostInit();
}

// Bypasses Init and PostInit. The level stays 0, which CheckNeedReroll takes as the sign of this
// chest, and cardStacks of 3 makes it count as rolled. The last row only announces its employee,
// hence the 0 cards.
void TreasureData::CreatePracticeChest()
{
    uniqueTreasureID = NextChestId();
    gold = 1000 + Game().random.Range(0, 100);
    isOpening = false;
    openingTime = 300;
    visualChest = WOODEN;
    cardStacks = 3;
    employeeRewards = { MakeReward(3, 3, false), MakeReward(0, 2, false), MakeReward(5, 0, true) };
}

// Has to run after a load before the rows are used, since their links aren't saved.
void TreasureData::LinkEmployees()
{
    for (EmployeeReward* row : employeeRewards)
        row->employeeData = Game().employeeManager->FindEmployeeById(row->employeeDataUniqueID);
    std::erase_if(employeeRewards, [](const Ref<EmployeeReward>& row) { return !row->employeeData; });
}

void TreasureData::StartOpenChest(int goblin)
{
    isOpenedBy = goblin;
    isOpening = true;
    openingStartTime = GameManager::Now();
    SendEvent(GAME_EVENT_SEND_TREASURE_GOBLIN, this);
    Game().playerData->requestFasterAutosaveOnCityTab = true;
}

// The lower limit keeps GetSecondsToOpen and ModifySecondsToOpen from dividing by zero. Effects of
// 0.2 and 0.1 leave 0.7.
float TreasureData::OpeningTimeFactor() const
{
    return std::max(1.0f - royalOpeningTimeEffect - achievementOpeningTimeEffect, 0.01f);
}

int TreasureData::GetSecondsToOpen() const
{
    const float factor = OpeningTimeFactor();
    if (!isOpening)
        return Round(factor * openingTime);
    // Real time is converted to base time, subtracted and converted back. With 5400 base seconds
    // and a factor of 0.5, 900 real seconds count as 1800; the 3600 left are 1800 real ones. Once
    // the time is up, the result can be negative.
    const auto elapsed = static_cast<int64_t>(static_cast<float>(GameManager::Now() - openingStartTime) / factor);
    const int64_t left = openingTime - elapsed / PlayerData::TICKS_TO_SECOND;
    return static_cast<int>(GameManager::NowCorrection(std::llrint(factor * static_cast<float>(left))));
}

int TreasureData::GetDiamondsToOpenNow() const
{
    const bool isFirstOfAll = uniqueTreasureID <= 0;
    return isFirstOfAll ? 0 : GetDiamondsToOpen(GetSecondsToOpen());
}

void TreasureData::ModifySecondsToOpen()
{
    // The seconds left are turned back into base seconds with the old factor, so the effects may
    // be refreshed only afterwards. 1800 left at 0.5 become 3600; a new factor of 0.4 then leaves
    // 1440.
    openingTime = Round(GetSecondsToOpen() / OpeningTimeFactor());
    if (isOpening)
        openingStartTime = GameManager::Now();
    SetRoyalOpeningEffect();
    SetAchievementOpeningEffect();
}

// Percent become a fraction: 20 is stored as 0.2. The chest keeps this copy until it is set again.
void TreasureData::SetRoyalOpeningEffect()
{
    royalOpeningTimeEffect = Game().employeeManager->GetRoyalEffect(EmployeeManager::ROYAL_TREASURE) / 100.0f;
}

void TreasureData::SetAchievementOpeningEffect()
{
    achievementOpeningTimeEffect =
        Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_TREASURE_SPEED) / 100.0f;
}

// Places are set to null, not erased, so the other chests keep their positions. The practice chest
// has level 0 but stays because of its gold and stacks.
void EmptyPlaces(std::vector<Ref<TreasureData>>& chests)
{
    for (Ref<TreasureData>& chest : chests)
        if (chest && chest->gold == 0 && chest->cardStacks == 0 && chest->level == 0)
            chest = nullptr;
}

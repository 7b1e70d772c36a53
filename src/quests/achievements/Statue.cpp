/*
 * Places and levels the statue, chooses which one is shown, takes gold donations and times the
 * offers that follow a new level. statueLevel is the shared state: it decides which cards take
 * donations and how many offers are due, and the counting of achievements waits for it. AddGold
 * turns gold into honor points through AddHonorPoints, and Update starts and ends the offers.
 */
#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int DONATIONS_PER_GOAL = 10;

bool HasDonations(int card)
{
    return card >= 0 && card < std::ssize(AchievementManager::DONATION_BASE_VALUE);
}

/// A tenth more, rounded up to thousands.
int NextGoal(int goal)
{
    // 11'000 becomes 12'100 and then 13'000; from 380'000 the result is held at 400'000.
    const float thousands = std::ceil(static_cast<float>(goal) * 1.1f / 1000.0f);
    return std::min(static_cast<int>(thousands) * 1000, AchievementManager::MAX_DONATION_GOAL);
}
}

BuildingData* AchievementManager::FindStatue()
{
    return Game().buildingManager->GetBuildingByType(BuildingType::STATUE);
}

void AchievementManager::PlaceStatue()
{
    if (statueLevel == 0)
    {
        const BuildingData* statue = FindStatue();
        // The level must be set before UpdateLevelStatus, as nothing is counted at level 0.
        // Placing the statue again skips this block and only repeats the selection.
        statueLevel = statue ? statue->level : 1;
        UpdateLevelStatus();
        SendEvent(GAME_EVENT_VISUAL_STATUE_LVL_UP);
    }
    SetStatueSelected(statueSelected);
}

void AchievementManager::LevelUpStatue()
{
    statueLevel = std::min(statueLevel + 1, MAX_STATUE_LEVEL);
    UpdateLevelStatus();
    SetStatueSelected(statueLevel);
    // The menu may be closed before its bar has counted up to the new level.
    if (const BuildingData* statue = FindStatue(); statue && statue->building)
        statue->building->SetupBuildingGFX();
}

void AchievementManager::SetStatueSelected(int statue)
{
    constexpr TutorialCondition FIRST = TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1;
    constexpr float TIME_TO_ADMIRE = 3.0f;
    statueSelected = statue;
    // The conditions for statues 1 to 5 have to follow one another in the enum: statue 3 gives
    // FIRST + 2.
    if (statue == 1)
        Game().tutorialManager->AddDelayedTutorialCondition(FIRST, TIME_TO_ADMIRE);
    else if (statue > 1 && statue <= MAX_STATUE_LEVEL)
        Game().tutorialManager->AddTutorialCondition(
            static_cast<TutorialCondition>(static_cast<int>(FIRST) + statue - 1));
}

int AchievementManager::GetStatueOpticalID(bool ignoreHonorStatue) const
{
    constexpr int UNICORN_STATUE = 6;
    return honorPointsUnicornStatue && !ignoreHonorStatue ? UNICORN_STATUE : std::max(statueSelected, 1);
}

// ---- Donations

bool AchievementManager::TakesDonations(int statue) const
{
    // Cards start at 0 and levels at 1: at level 1 only card 0 takes gold, at level 5 cards 0 to 3
    // do.
    return HasDonations(statue) && statue < statueLevel;
}

int AchievementManager::GetMaxGold(int statue) const
{
    return HasDonations(statue) ? currentDonationMaxGold[statue] : 0;
}

int AchievementManager::GetCurrentGold(int statue) const
{
    return HasDonations(statue) ? currentDonationGold[statue] : 0;
}

int AchievementManager::GetDonationSize(int statue) const
{
    return GetMaxGold(statue) / DONATIONS_PER_GOAL;
}

int AchievementManager::GetRPReward(int statue) const
{
    return GetDonationSize(statue);
}

void AchievementManager::AddGold(int statue, int gold)
{
    if (!HasDonations(statue))
        return;
    int &donated = currentDonationGold[statue], &goal = currentDonationMaxGold[statue];
    donated += gold;
    const bool isComplete = donated >= goal;
    if (isComplete)
    {
        // With 9'500 of 10'000 given, 1'000 more leaves 500 towards a new goal of 11'000. The old
        // goal has to be subtracted before it is replaced.
        donated -= goal;
        goal = NextGoal(goal);
        Grow(donationsCompleted[statue], 1);
    }
    AddHonorPoints(HONOR_PER_DONATION + (isComplete ? HONOR_PER_DONATION_COMPLETE : 0));
}

// ---- The offer that comes with each new statue

void AchievementManager::Update(float)
{
    const int64_t now = GameManager::Now();
    // Level 1 brings no offer. After a jump of two levels the second offer waits until the first
    // has ended, and since lastStatueOffer has moved on, a stopped offer doesn't return.
    if (!statueOfferRunning && lastStatueOffer < statueLevel - 1)
    {
        statueOfferRunning = true;
        statueOfferTimeTick = now;
        ++lastStatueOffer;
    }
    if (now - statueOfferTimeTick > PlayerData::TICKS_TO_SECOND * PlayerData::STATUE_OFFER_TIME)
        statueOfferRunning = false;
}

#include "quests/achievements/AchievementManager.h"

#include "quests/achievements/AchievementData.h"

#include <algorithm>

AchievementManager::AchievementManager() = default;
AchievementManager::~AchievementManager() = default;

void AchievementManager::VisitFields(FieldVisitor& visit)
{
    visit("achievementList", achievementList);
    visit("honorPointsShopList", honorPointsShopList);
    visit("questStartTimeTick", questStartTimeTick);
    visit("goldInQuest", goldInQuest);
    visit("statueSelected", statueSelected);
    visit("statueSelectionHighlight", statueSelectionHighlight);
    visit("rewardTypeBonus", rewardTypeBonus);
    visit("storedHonorPoints", storedHonorPoints);
    visit("microHonorPoints", microHonorPoints);
    visit("donationsCompleted", donationsCompleted);
    visit("currentDonationGold", currentDonationGold);
    visit("currentDonationMaxGold", currentDonationMaxGold);
    visit("lastStatueOffer", lastStatueOffer);
    visit("statueOfferTimeTick", statueOfferTimeTick);
    visit("statueOfferRunning", statueOfferRunning);
    visit("honorPointsUnicornEnergy", honorPointsUnicornEnergy);
    visit("honorPointsChestsXXL", honorPointsChestsXXL);
    visit("honorPointsDoubleProduction", honorPointsDoubleProduction);
    visit("honorPointsGoldenCastle", honorPointsGoldenCastle);
    visit("honorPointsUnicornStatue", honorPointsUnicornStatue);
    visit("honorPointsJunkProtection", honorPointsJunkProtection);
}

void AchievementManager::InitAchievementManager() {}

void AchievementManager::SetDataStructure() {}

void AchievementManager::PostLoadGame() {}

void AchievementManager::Dispose() {}

void AchievementManager::Update(float) {}

void AchievementManager::OnEventReceived(const GameEvent&) {}

void AchievementManager::AddValue(AchievementType, int) {}

void AchievementManager::SetValue(AchievementType, int) {}

void AchievementManager::IncreateValueWithConditionalLevel(AchievementType, int) {}

void AchievementManager::TriggerSellAchievement(int, int) {}

void AchievementManager::LevelUpBuilding(const BuildingData&) {}

void AchievementManager::UpdateLevelStatus() {}

void AchievementManager::UpdateSpecialFemaleAchievementResult() {}

void AchievementManager::UpdateSpecialCatsAchievementResult() {}

void AchievementManager::OnQuestStarted() {}

void AchievementManager::OnGoldEarned(int, bool) {}

void AchievementManager::OnQuestFinished(const QuestData&) {}

int AchievementManager::GetAchievementReward(AchievementReward) const
{
    return 0;
}

int AchievementManager::AddHonorPoints(int)
{
    return 0;
}

int AchievementManager::GetHonorPoints() const
{
    return 0;
}

void AchievementManager::RemoveHonorPoints(int) {}

void AchievementManager::UpdateHonorPointsShopItemEffect() {}

void AchievementManager::PlaceStatue() {}

void AchievementManager::LevelUpStatue() {}

void AchievementManager::SetStatueSelected(int) {}

int AchievementManager::GetStatueOpticalID(bool ignoreHonorStatue) const
{
    constexpr int UNICORN_STATUE = 6;
    return honorPointsUnicornStatue && !ignoreHonorStatue ? UNICORN_STATUE : std::max(statueSelected, 1);
}

int AchievementManager::GetMaxGold(int) const
{
    return 0;
}

int AchievementManager::GetCurrentGold(int) const
{
    return 0;
}

int AchievementManager::GetDonationSize(int) const
{
    return 0;
}

int AchievementManager::GetRPReward(int) const
{
    return 0;
}

void AchievementManager::AddGold(int, int) {}

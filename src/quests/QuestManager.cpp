#include "quests/QuestManager.h"

#include "quests/QuestData.h"

QuestManager::QuestManager() = default;
QuestManager::~QuestManager() = default;

void QuestManager::VisitFields(FieldVisitor& visit)
{
    visit("slots", slots);
    visit("questsSolvedRandomIDs", questsSolvedRandomIDs);
    visit("questsSolvedIndex", questsSolvedIndex);
    visit("delayedNextQuest", delayedNextQuest);
    visit("lastSolvedUntimed", lastSolvedUntimed);
    visit("lastSolvedTimed", lastSolvedTimed);
    visit("lastSolvedGold", lastSolvedGold);
    visit("lastSolvedNumber", lastSolvedNumber);
    visit("totalQuestsSolved", totalQuestsSolved);
    visit("dailyChallengeCurrentRank", dailyChallengeCurrentRank);
    visit("dailyChallengeBestScore", dailyChallengeBestScore);
    visit("dailyChallengeTryCount", dailyChallengeTryCount);
    visit("dailyChallengeEndedNotified", dailyChallengeEndedNotified);
    visit("dailyChallengePersonalBest", dailyChallengePersonalBest);
    visit("stopQuestTime", stopQuestTime);
    visit("superTraderChallengesSolved", superTraderChallengesSolved);
    visit("superTraderMicroProgress", superTraderMicroProgress);
    visit("superTraderChallengeTimeTick", superTraderChallengeTimeTick);
    visit("superTraderChallengeNotified", superTraderChallengeNotified);
    visit("superTraderLastResultValue", superTraderLastResultValue);
    visit("superTraderStartValue", superTraderStartValue);
    visit("dailyChallengeLeague", dailyChallengeLeague);
    visit("dailyChallengeHonorPointsCollected", dailyChallengeHonorPointsCollected);
    visit("dailyChallengeRewardDay", dailyChallengeRewardDay);
    visit("bonusTimeTicker", bonusTimeTicker);
    visit("lastRelatedWorkerQuestCount", lastRelatedWorkerQuestCount);
    visit("lastChangeQuestTimeTick", lastChangeQuestTimeTick);
}

void QuestManager::InitQuestManager() {}

void QuestManager::Update(float) {}

void QuestManager::PrepareSaveGame() {}

void QuestManager::CleanUpAfterPrepareJSON() {}

void QuestManager::PostLoadGame() {}

void QuestManager::Dispose() {}

void QuestManager::OnEventReceived(const GameEvent&) {}

void QuestManager::TriggerQuestTriggerEvent(QuestTrigger) {}

void QuestManager::TriggerSellEvent(const HeroData&, const InventoryItemData&, int) {}

void QuestManager::TriggerDefeatEvent(const HeroData&, const InventoryItemData&, int) {}

void QuestManager::TriggerFindLootEvent(const HeroData&, const InventoryItemData&, int) {}

void QuestManager::TriggerDefeatHPEvent(const HeroData&, const InventoryItemData&, int) {}

void QuestManager::TriggerProduceEvent(const InventoryItemData&) {}

void QuestManager::TriggerPutIntoDungeonEvent(const InventoryItemData&) {}

void QuestManager::TriggerInviteHeroesEvent(const HeroData&) {}

void QuestManager::TriggerInviteGainXpEvent(int) {}

void QuestManager::TriggerLeaveHappyEvent(const HeroData&) {}

void QuestManager::TriggerLeavePoorEvent(const HeroData&) {}

void QuestManager::TriggerConsumePotionsEvent(const HeroData&) {}

void QuestManager::TriggerBreakWeaponEvent(const HeroData&) {}

void QuestManager::TriggerDefeatTwiceEvent(const HeroData&) {}

void QuestManager::TriggerFleeEvent(const HeroData&) {}

void QuestManager::CreateTutorialQuest(TutorialEvent) {}

void QuestManager::StartQuest(QuestData&) {}

void QuestManager::ChangeQuest(QuestData&) {}

void QuestManager::FinishQuest(QuestData&) {}

void QuestManager::ActivateDelayedCollectReward(QuestData&, float) {}

void QuestManager::AddBonusTime(int) {}

int QuestManager::GetSecondsToNextChangeQuest() const
{
    return 0;
}

void QuestManager::UpdateEffectOnTreasureDuration() {}

int QuestManager::GetDailyChallengePointsResult(const PlayerData&, int) const
{
    return 0;
}

#include "quests/QuestManager.h"

void QuestManager::CreateDailyChallenge() {}

void QuestManager::SetupDailyChallengeData(int, int) {}

void QuestManager::UpdateDailyChallengeResult(const std::string&, const std::string&, int) {}

void QuestManager::SortDailyChallengeResults() {}

int QuestManager::GetDailyChallengePointsResult(const PlayerData&, int) const
{
    return 0;
}

void QuestManager::ClimbDailyLadder(QuestTask&) {}

void QuestManager::RecordDailyChallengeScore(const QuestData&) {}

void QuestManager::CheckEndOfDay(QuestData&) {}

void QuestManager::CollectDailyChallenge(QuestData&) {}

void QuestManager::PayDailyChallenge() {}

#include "quests/QuestManager.h"

void QuestManager::CreateSuperTraderChallenge() {}

int QuestManager::GetSuperTraderAmountValue(const QuestData&) const
{
    return 0;
}

int QuestManager::GetSuperTraderAward() const
{
    return 0;
}

void QuestManager::CountSuperTraderSale(QuestTask&, int, int) {}

void QuestManager::RecordSuperTraderResult(const QuestData&) {}

void QuestManager::WinSuperTraderChallenge(QuestData&) {}

#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>

// Which quest: the first in the order of the slots.

namespace
{
bool IsRegular(const QuestData& quest)
{
    return quest.questType == QuestType::NORMAL || quest.questType == QuestType::WITH_TIME_LIMIT;
}

bool IsRunning(const QuestData& quest)
{
    return quest.isActive && !quest.isSolved;
}

template <class Condition>
QuestData* First(const std::vector<Ref<QuestData>>& slots, Condition condition)
{
    const auto found = std::ranges::find_if(slots, [&](const Ref<QuestData>& quest) { return condition(*quest); });
    return found == slots.end() ? nullptr : found->Get();
}

QuestData* FirstRunning(const std::vector<Ref<QuestData>>& slots, QuestType type)
{
    return First(slots, [&](const QuestData& quest) { return quest.questType == type && IsRunning(quest); });
}
}

QuestData* QuestManager::GetFirstQuestRunning() const
{
    return First(slots, IsRunning);
}

QuestData* QuestManager::GetQuestReadyToCollect() const
{
    return First(slots, [](const QuestData& quest) { return quest.isActive && quest.isSolved; });
}

QuestData* QuestManager::GetTimedQuestReadyToStart() const
{
    return First(slots,
                 [](const QuestData& quest) { return quest.hasTimeLimit && !quest.isActive && !quest.isSolved; });
}

QuestData* QuestManager::GetRegularQuest() const
{
    return First(slots, IsRegular);
}

QuestData* QuestManager::GetRegularQuestNotSolved() const
{
    return First(slots, [](const QuestData& quest) { return IsRegular(quest) && !quest.isSolved; });
}

QuestData* QuestManager::GetRegularQuestRunning() const
{
    return First(slots, [](const QuestData& quest) { return IsRegular(quest) && IsRunning(quest); });
}

QuestData* QuestManager::GetTimedQuestRunning() const
{
    return FirstRunning(slots, QuestType::WITH_TIME_LIMIT);
}

QuestData* QuestManager::GetDailyQuest() const
{
    return First(slots, [](const QuestData& quest) { return quest.questType == QuestType::DAILY_CHALLENGE; });
}

QuestData* QuestManager::GetDailyQuestRunning() const
{
    return FirstRunning(slots, QuestType::DAILY_CHALLENGE);
}

QuestData* QuestManager::GetSuperTraderQuestRunning() const
{
    return FirstRunning(slots, QuestType::SUPER_TRADER_CHALLENGE);
}

QuestData* QuestManager::GetTutorialQuestRunning() const
{
    return First(slots, [](const QuestData& quest) {
        return quest.questType == QuestType::TUTORIAL_MISSION && !quest.isSolved;
    });
}

bool QuestManager::CheckOnTutorialQuestRunning() const
{
    return First(slots, [](const QuestData& quest) { return quest.questType == QuestType::TUTORIAL_MISSION; });
}

bool QuestManager::IsAnyTimerRunning() const
{
    return GetTimedQuestRunning() || GetDailyQuestRunning() || GetSuperTraderQuestRunning();
}

int QuestManager::GetQuestsRunning() const
{
    return static_cast<int>(std::ranges::count_if(slots, [](const Ref<QuestData>& quest) {
        return quest->questType != QuestType::TUTORIAL_MISSION && IsRunning(*quest);
    }));
}

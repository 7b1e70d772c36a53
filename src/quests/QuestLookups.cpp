/*
 * Answers questions about the quests in the slots without changing any of them. The lookups hand a
 * condition to one search helper, which yields a bare pointer or null, and the yes-or-no checks
 * turn that pointer into their result. Two methods work differently: one counts matches, the other
 * searches the ring of past rolls that FinishQuest fills.
 */
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>
#include <functional>

// Which quest: the first in the order of the slots.

namespace
{
// The condition goes through std::invoke, so it may be a lambda or a pointer to a const member
// function such as &QuestData::IsRunning.
template <class Condition>
QuestData* First(const std::vector<Ref<QuestData>>& slots, Condition condition)
{
    const auto found =
        std::ranges::find_if(slots, [&](const Ref<QuestData>& quest) { return std::invoke(condition, *quest); });
    // The pointer is borrowed from the slot's Ref. Whoever needs the quest after it has left the
    // slots must hold a Ref of their own.
    return found == slots.end() ? nullptr : found->Get();
}

QuestData* FirstRunning(const std::vector<Ref<QuestData>>& slots, QuestType type)
{
    return First(slots, [&](const QuestData& quest) { return quest.questType == type && quest.IsRunning(); });
}
}

QuestData* QuestManager::GetFirstQuestRunning() const
{
    return First(slots, &QuestData::IsRunning);
}

QuestData* QuestManager::GetQuestReadyToCollect() const
{
    return First(slots, [](const QuestData& quest) { return quest.isSolved && quest.HasReward(); });
}

QuestData* QuestManager::GetTimedQuestReadyToStart() const
{
    return First(slots, [](const QuestData& quest) {
        return quest.questType == QuestType::WITH_TIME_LIMIT && !quest.isActive && !quest.isSolved && !quest.isChanged;
    });
}

QuestData* QuestManager::GetRegularQuest() const
{
    return First(slots, &QuestData::IsRegular);
}

QuestData* QuestManager::GetRegularQuestNotSolved() const
{
    return First(slots, [](const QuestData& quest) { return quest.IsRegular() && !quest.isSolved; });
}

QuestData* QuestManager::GetRegularQuestRunning() const
{
    return First(slots, [](const QuestData& quest) { return quest.IsRegular() && quest.IsRunning(); });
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

QuestData* QuestManager::GetSuperTraderQuest() const
{
    return First(slots, [](const QuestData& quest) { return quest.questType == QuestType::SUPER_TRADER_CHALLENGE; });
}

QuestData* QuestManager::GetSuperTraderQuestRunning() const
{
    return FirstRunning(slots, QuestType::SUPER_TRADER_CHALLENGE);
}

QuestData* QuestManager::GetTutorialQuestRunning() const
{
    return First(slots, [](const QuestData& quest) {
        // Tests isSolved instead of IsRunning, so a mission counts from its arrival until it is
        // solved.
        return quest.questType == QuestType::TUTORIAL_MISSION && !quest.isSolved;
    });
}

bool QuestManager::CheckOnTutorialQuestRunning() const
{
    // A solved mission still counts here for as long as it stays in the slots, unlike in
    // GetTutorialQuestRunning.
    return First(slots, [](const QuestData& quest) { return quest.questType == QuestType::TUTORIAL_MISSION; });
}

bool QuestManager::IsAnyTimerRunning() const
{
    return GetTimedQuestRunning() || GetDailyQuestRunning() || GetSuperTraderQuestRunning();
}

int QuestManager::GetQuestsRunning() const
{
    return static_cast<int>(std::ranges::count_if(slots, [](const Ref<QuestData>& quest) {
        return quest->questType != QuestType::TUTORIAL_MISSION && quest->IsRunning();
    }));
}

bool QuestManager::IsInSlots(const QuestData& quest) const
{
    // Compares addresses, not contents: an equal copy of a quest is not in the slots.
    return First(slots, [&](const QuestData& other) { return &other == &quest; });
}

bool QuestManager::CheckOnRandomNumberIDExists(int rollID) const
{
    // A negative ID stands for no roll, so it must not match quests that have none.
    return rollID >= 0 && First(slots, [&](const QuestData& quest) { return quest.randomRollID == rollID; });
}

bool QuestManager::CheckOnRandomNumberIDPreviouslyUsed(int rollID, int range) const
{
    // questsSolvedIndex is the place for the next entry, so the newest one lies one step back.
    // Adding RING keeps the index from going negative: with index 2 and back 3, (2 - 3 + 20) % 20
    // gives place 19. The cap at RING stops a larger range from going round twice, and a range of
    // 0 or less finds nothing.
    constexpr int RING = QUESTS_SOLVED_MAX_HISTORY;
    for (int back = 1; back <= std::min(range, RING); ++back)
        if (questsSolvedRandomIDs[(questsSolvedIndex - back + RING) % RING] == rollID)
            return true;
    return false;
}

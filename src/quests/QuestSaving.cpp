/*
 * Turns links between quests, tasks and employees into plain numbers before a save, and brings a
 * loaded game back to a state the quest code can work with. After a load PostLoadGame drives
 * everything: it limits the manager's own numbers, drops quests that can't go on, repairs the
 * rest, then deals with chests, texts and the daily ladder. Dropping comes before repairing, so
 * the later steps only meet quests that stay.
 */
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeData.h"
#include "items/TreasureData.h"
#include "quests/QuestCatalogue.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "quests/QuestManager.h"

#include <algorithm>

namespace
{
/// A challenge is looked up in tables by its roll id, and so is each sale that counts for the super trader.
bool FitsItsKind(const QuestData& quest)
{
    // A super trader task outside a super trader challenge rejects the quest, whatever its roll id
    // is.
    if (quest.questType != QuestType::SUPER_TRADER_CHALLENGE &&
        std::ranges::count(quest.tasks, QuestKind::SUPER_TRADER_COLLECT, &QuestTask::questKind) > 0)
        return false;
    // The end is exclusive: with an offset of 100 and 5 rows, 100 to 104 are in and 105 is out.
    const auto isIn = [&](int offset, const std::vector<QuestRow>& rows) {
        return quest.randomRollID >= offset && quest.randomRollID < offset + std::ssize(rows);
    };
    if (isIn(QuestFactory::DAILY_CHALLENGE_OFFSET, DAILY_CHALLENGES))
        return quest.questType == QuestType::DAILY_CHALLENGE;
    if (isIn(QuestFactory::SUPER_TRADER_CHALLENGE_OFFER, SUPER_TRADER_CHALLENGES))
        return quest.questType == QuestType::SUPER_TRADER_CHALLENGE;
    // An id outside both tables has no challenge row, so only regular quests and tutorial missions
    // may carry it.
    return quest.IsRegular() || quest.questType == QuestType::TUTORIAL_MISSION;
}

void MendQuest(QuestData& quest)
{
    quest.difficulty = std::clamp(quest.difficulty, 0, 2);
    quest.startAutoCollect = quest.startAutoCollect || quest.isChanged;
    // Only too long a wait is cut; a shorter one goes on from where it was.
    quest.autoCollectTimer = std::min(quest.autoCollectTimer, QuestManager::COLLECT_DELAY);
    quest.timeLeft = std::max(quest.timeLeft, 0.0f);
    for (int* reward : { &quest.xpReward, &quest.goldReward })
        *reward = std::max(*reward, 0);
    for (std::vector<int>* rewards :
         { &quest.honorPointsReward, &quest.seasonCurrencyReward, &quest.workerPointsReward })
        for (int& reward : *rewards)
            reward = std::max(reward, 0);
    for (QuestTask* task : quest.tasks)
    {
        // A pointer from before the save means nothing now, so the link is set to the quest that
        // holds the task.
        task->questParent = &quest;
        task->ammount = std::max(task->ammount, 0);
        task->maxAmmount = std::max(task->maxAmmount, 0);
    }
}
}

void QuestManager::PrepareSaveGame()
{
    for (int slot = 0; slot < GetNumberOfQuests(); ++slot)
    {
        // Slot numbers are written afresh at each save, since a removed quest moves the later ones
        // down: without slot 0, the quest of slot 1 becomes number 0.
        for (QuestTask* task : slots[slot]->tasks)
            task->questParentSlot = slot;
        // Empty chest places are skipped, and a reward without a linked employee keeps the id it
        // has.
        for (const TreasureData* chest : slots[slot]->treasureReward)
            if (chest)
                for (EmployeeReward* reward : chest->employeeRewards)
                    if (reward->employeeData)
                        reward->employeeDataUniqueID = reward->employeeData->uniqueID;
    }
}

/// The file has a chest of zeros where there is none.
void QuestManager::CleanUpAfterPrepareJSON()
{
    for (QuestData* quest : slots)
        EmptyPlaces(quest->treasureReward);
}

void QuestManager::MendAfterReading()
{
    constexpr int MOST_SUPER_TRADER_WINS = 1000; // the next target must fit into its number
    // A list that is too short is replaced as a whole, so its old entries are lost too; a longer
    // one stays as it is.
    if (std::ssize(dailyChallengePersonalBest) < MAX_DAILY_CHALLENGES)
        dailyChallengePersonalBest.assign(MAX_DAILY_CHALLENGES, 0);
    // The fixed size, padded with -1, is what makes the index limit on the next line valid for
    // this list.
    questsSolvedRandomIDs.resize(QUESTS_SOLVED_MAX_HISTORY, -1);
    questsSolvedIndex = std::clamp(questsSolvedIndex, 0, QUESTS_SOLVED_MAX_HISTORY - 1);
    totalQuestsSolved = std::max(totalQuestsSolved, 0);
    delayedNextQuest = std::min(delayedNextQuest, NEXT_QUEST_DELAY);
    dailyChallengeCurrentRank = std::clamp(dailyChallengeCurrentRank, 0, DAILY_CHALLENGE_MAX_RANK - 1);
    superTraderChallengesSolved = std::clamp(superTraderChallengesSolved, 0, MOST_SUPER_TRADER_WINS);
    superTraderMicroProgress = std::clamp(superTraderMicroProgress, 0, 999);
    for (int* count : { &dailyChallengeBestScore, &dailyChallengeTryCount, &dailyChallengeHonorPointsCollected,
                        &dailyChallengeLeague, &superTraderStartValue })
        *count = std::clamp(*count, 0, QuestTask::HIGHEST_SCORE);

    // What could never be solved would block its slot for good.
    std::erase_if(slots, [](const QuestData* quest) {
        return quest->tasks.empty() || quest->isFinished || !FitsItsKind(*quest);
    });
    // Runs on the survivors only, which have at least one task each.
    for (QuestData* quest : slots)
        MendQuest(*quest);
}

void QuestManager::PostLoadGame()
{
    MendAfterReading();
    CleanUpAfterPrepareJSON();
    for (QuestData* quest : slots)
    {
        for (TreasureData* chest : quest->treasureReward)
            if (chest)
            {
                chest->MendAfterReading();
                chest->LinkEmployees();
            }
        UpdateQuestLanguage(*quest);
    }
    if (QuestData* daily = GetDailyQuest())
        BuildLadder(*daily);
    // Comes last, so that the manager is registered for events only once its quests are repaired.
    GameEventManager::instance->Register(this);
}

void QuestManager::UpdateQuestLanguage(QuestData& quest)
{
    const QuestRow* row = FindQuestRow(quest.randomRollID);
    if (!row)
        return;
    quest.SetHeader(row->GetTitle());
    // Tasks are matched by kind, item, trigger and heroes instead of position. If only the second
    // task of a row is left in the quest, it still gets text 1, not text 0. Where two plans match
    // alike, the later one sets the text.
    for (QuestTask* task : quest.tasks) // a quest needn't have all those of its row
        for (size_t i = 0; i < row->tasks.size(); ++i)
            if (const TaskRow& plan = row->tasks[i]; plan.kind == task->questKind && plan.item == task->questItem &&
                                                     plan.trigger == task->questTrigger &&
                                                     plan.heroes == task->positiveTargetGroup)
                task->description = row->GetTaskText(i);
}

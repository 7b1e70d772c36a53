/*
 * Turns rows of the quest catalogues into quests. A Create method settles on a roll id, lets
 * WithTasks build the tasks, then sets the kind and whatever title, clock and rewards belong to
 * it. The two random kinds pass through Draw, which turns down rows that are closed, recent or
 * unrelated to a running worker request, but gives up being choosy after a fixed number of
 * attempts. The roll id has to be set before the title is asked for, since TitleOf finds the row
 * through it. Counters in the quest manager steer the choice of row.
 */
#include "quests/QuestFactory.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroManager.h"
#include "quests/QuestCatalogue.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>
#include <optional>

namespace
{
// Bounds the draws in DrawRollID and the attempts in Draw. The last one is taken even if it
// doesn't fit, so both loops end.
constexpr int MOST_TRIES = 99;

// ---- From a row to a quest

bool HasArmorCustomers()
{
    // A single such hero isn't enough to keep an onlyWithoutArmorCustomers task out of a quest.
    return std::ranges::count_if(Game().heroManager->heroList, [](const HeroData* hero) {
               return hero->needCount[static_cast<int>(HeroNeed::ARMOR)] >= 1 && hero->gold >= 100 && !hero->leaveCity;
           }) > 1;
}

Ref<QuestTask> CreateTask(const QuestRow& row, size_t index, QuestSize size)
{
    const TaskRow& plan = row.tasks[index];
    const auto task = Make<QuestTask>();
    task->description = row.GetTaskText(index);
    task->questKind = plan.kind;
    task->questItem = plan.item;
    task->maxAmmount = plan.amount.At(size);
    task->positiveTargetGroup = plan.heroes;
    // One entry, whatever the row says: CheckCondition takes an empty group as fitting every hero.
    task->negativeTargetGroup = { plan.against };
    task->questTrigger = plan.trigger;
    task->tutorialPointer = plan.pointer;
    return task;
}

/// A quest with the row's tasks, and nothing else yet.
Ref<QuestData> WithTasks(int rollID, QuestSize size)
{
    // Dereferenced without a check, so the id must belong to a row.
    const QuestRow& row = *FindQuestRow(rollID);
    const auto quest = Make<QuestData>();
    quest->randomRollID = rollID;
    // The groups to draw from lie one after another at the front of the tasks. With drawFrom { 3,
    // 2 } they start at 0 and 3 and give one task each; from 5 on all tasks are taken, except
    // those the armor check drops.
    int first = 0;
    for (const int choices : row.drawFrom)
    {
        quest->AddTask(CreateTask(row, first + Game().random.Range(0, choices), size));
        first += choices;
    }
    for (size_t i = first; i < row.tasks.size(); ++i)
        if (!row.tasks[i].onlyWithoutArmorCustomers || !HasArmorCustomers())
            quest->AddTask(CreateTask(row, i, size));
    return quest;
}

const std::string& TitleOf(const QuestData& quest)
{
    return FindQuestRow(quest.randomRollID)->GetTitle();
}

// ---- Which row

bool IsOpen(const SkillGate& gate)
{
    const auto isAtHand = [](Skills skill) {
        return Game().employeeManager->IsSkillUnlocked(skill) && !Game().employeeManager->IsSkillAway(skill);
    };
    // With no skills listed, needsAll decides alone: all_of is true for an empty list, any_of is
    // false.
    return gate.needsAll ? std::ranges::all_of(gate.skills, isAtHand) : std::ranges::any_of(gate.skills, isAtHand);
}

/// How many quests are turned down for having nothing to do with the running worker request: the more, the longer
/// none has come.
int CountTriesForWorkerRequest()
{
    // Indexed by the count below: the 4th quest gets 0 tries, the 5th 1, the 9th 10, and from the
    // 11th on it stays at 25.
    constexpr int BY_QUESTS_SINCE[] = { 0, 0, 0, 0, 0, 1, 1, 3, 3, 10, 10, 25 };
    const EmployeeManager& employees = *Game().employeeManager;
    if (!employees.workerRequestStarted || employees.workerRequestEnded)
        return 0;
    // Goes up once per Draw while a request runs, whether or not a related quest comes of it.
    const int since = ++Game().questManager->lastRelatedWorkerQuestCount;
    return BY_QUESTS_SINCE[std::clamp<int>(since, 0, std::size(BY_QUESTS_SINCE) - 1)];
}

/// One that isn't in the slots nor among so many of the last ones; that memory gets shorter while none is found.
int DrawRollID(int offset, int rows, int& memory)
{
    const QuestManager& quests = *Game().questManager;
    for (int draw = 1;; ++draw)
    {
        const int id = offset + Game().random.Range(0, rows);
        const bool isFresh =
            !quests.CheckOnRandomNumberIDExists(id) && !quests.CheckOnRandomNumberIDPreviouslyUsed(id, memory);
        // Draws 9, 19, 29 and so on each shorten the memory by one. It belongs to the caller, so
        // it stays short for the following attempts.
        if (draw % 10 == 9 && memory > 1)
            --memory;
        if (isFresh || draw == MOST_TRIES)
            return id;
    }
}

Ref<QuestData> Draw(int offset, int rows, QuestSize size, std::optional<int> fixedRollID = {})
{
    // A memory as long as the list of rows could rule out every one of them, hence one less.
    int memory = std::min(rows - 1, QuestManager::QUESTS_SOLVED_MAX_HISTORY);
    int triesForWorkerRequest = CountTriesForWorkerRequest();
    const auto isRelated = [](const QuestTask* task) { return QuestData::IsRelatedToWorkerRequest(*task); };
    for (int attempt = 1;; ++attempt)
    {
        // A fixed id gives the same row on each attempt; only the tasks drawn from its groups can
        // differ.
        const int id = fixedRollID.value_or(DrawRollID(offset, rows, memory));
        const Ref<QuestData> quest = WithTasks(id, size);
        // The gate is checked first, so a closed row uses up no try. Here all tasks must be
        // related, while the quest's own IsRelatedToWorkerRequest is content with one.
        const bool fits = IsOpen(FindQuestRow(id)->gate) &&
                          (triesForWorkerRequest-- <= 0 || std::ranges::all_of(quest->tasks, isRelated));
        if (fits || attempt == MOST_TRIES)
            return quest;
        if (attempt % 2 == 0)
            --memory;
    }
}

std::optional<int> OpeningRow(int cityLevel)
{
    // Indexed by quests solved: the first quest is row 2, the second row 3, the third row 0. These
    // must stay below the 6 rows open at city level 5.
    constexpr int OPENING_ROWS[] = { 2, 3, 0, 4, 1 };
    const int solved = Game().questManager->totalQuestsSolved;
    if (cityLevel > 5 || solved >= std::ssize(OPENING_ROWS))
        return {};
    return OPENING_ROWS[solved];
}

/// Grows in full up to the first level, by half up to the second, and by a third from there.
float Reduce(float level, float first, float second)
{
    // The pieces meet at the bounds, so there is no jump. With 12 and 20: 12 stays 12, 16 gives
    // 14, 20 gives 16 and 23 gives 17.
    if (level >= second)
        return (level - second) / 3.0f + (first + second) * 0.5f;
    return level >= first ? (level - first) * 0.5f + first : level;
}
}

// ---- Rows

int QuestAmount::At(QuestSize size) const
{
    if (ownRule)
        return ownRule(size);
    // Levels above steeperAbove are paid at perLevelThen, the others at perLevel. At level 12 with
    // steeperAbove 10, that is 10 times the one plus 2 times the other.
    const int steepLevels = std::max(size.level - steeperAbove, 0);
    return static_cast<int>(perReducedLevel * size.reduced + base) + perLevel * (size.level - steepLevels) +
           perLevelThen * steepLevels;
}

const std::string& QuestRow::GetTitle() const
{
    return GetText(key);
}

const std::string& QuestRow::GetTaskText(size_t task) const
{
    // A letter after the quest's key picks the task's text: task 0 has A, task 2 has C.
    return GetText(key + std::string(1, static_cast<char>('A' + task)));
}

const QuestRow* FindQuestRow(int rollID)
{
    // Tutorial rows begin one past their offset, so 3001 is row 0 and 3000 finds nothing. A
    // catalogue must not grow into the next offset, or the earlier entry would claim its ids.
    constexpr std::pair<int, const std::vector<QuestRow>*> CATALOGUES[] = {
        { 0, &UNTIMED_QUESTS },
        { QuestFactory::TIMED_QUEST_OFFSET, &TIMED_QUESTS },
        { QuestFactory::DAILY_CHALLENGE_OFFSET, &DAILY_CHALLENGES },
        { QuestFactory::TUTORIAL_QUEST_OFFET + 1, &TUTORIAL_MISSIONS },
        { QuestFactory::SUPER_TRADER_CHALLENGE_OFFER, &SUPER_TRADER_CHALLENGES },
    };
    for (const auto& [offset, rows] : CATALOGUES)
        if (rollID >= offset && rollID - offset < std::ssize(*rows))
            return &(*rows)[rollID - offset];
    return nullptr;
}

// ---- How quests grow with the city

int QuestFactory::GetUntimedRowCount(int cityLevel)
{
    // Up to level 5 there are 6 rows, then two more per level: 16 at level 10. New rows therefore
    // open in the order of the catalogue.
    return std::min(2 * std::max(cityLevel, 5) - 4, static_cast<int>(UNTIMED_QUESTS.size()));
}

int QuestFactory::GetTimedRowCount(int cityLevel)
{
    // Level 5 opens 4 rows, levels 14 to 16 all stop at 22, and level 19 has 28.
    constexpr int FROM_LEVEL_5[] = { 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 22, 22, 24, 26, 28 }; // then all
    const size_t level = std::max(cityLevel, 5) - 5;
    return level < std::size(FROM_LEVEL_5) ? FROM_LEVEL_5[level] : static_cast<int>(TIMED_QUESTS.size());
}

float QuestFactory::ReduceUntimedAmountQuest(float level)
{
    return Reduce(level, 12.0f, 20.0f);
}

float QuestFactory::ReduceTimedAmountQuest(float level)
{
    return Reduce(level, 8.0f, 14.0f);
}

// ---- The five kinds

Ref<QuestData> QuestFactory::CreateRandomCollect(const PlayerData& player)
{
    const int city = player.cityLevel;
    const float overAverage = 1.0f + static_cast<float>(Game().random.Range(0, 25)) * 0.01f;
    // The roll raises the level and is cut to a whole number: in a city of level 13, 10 times 1.15
    // gives 11.
    const int level = static_cast<int>(overAverage * static_cast<float>(std::clamp(city - 3, 1, 20)));
    const QuestSize size = { level, ReduceUntimedAmountQuest(static_cast<float>(level)) };
    const Ref<QuestData> quest = Draw(0, GetUntimedRowCount(city), size, OpeningRow(city));
    quest->CreateNormal(TitleOf(*quest));
    // The halving is in whole numbers, so xp moves in steps of 1000. Level 11 in city 13: (11 + 1)
    // / 2 is 6, which makes 7000.
    quest->xpReward = (level + std::max(city - 22, 1)) / 2 * 1000 + 1000;
    quest->SetTreasureReward(overAverage, false);
    quest->DebugLog();
    return quest;
}

Ref<QuestData> QuestFactory::CreateRandomTimed(const PlayerData& player)
{
    const int city = player.cityLevel, level = std::clamp(city - 5, 0, 20);
    const QuestSize size = { level, ReduceTimedAmountQuest(static_cast<float>(level)) };
    const Ref<QuestData> quest = Draw(TIMED_QUEST_OFFSET, GetTimedRowCount(city), size);
    quest->CreateWithTimeLimit(TitleOf(*quest), TIME_LIMIT);
    // City 10 has level 5: (5 + 1) / 2 is 3, so 3000.
    quest->xpReward = (level + std::max(city - 24, 1)) / 2 * 1000;
    quest->SetTreasureReward(0.0f, true);
    quest->DebugLog();
    return quest;
}

Ref<QuestData> QuestFactory::CreateDailyChallenge()
{
    // The day alone picks the row, and days below 0 count as 0. The catalogue needs at least
    // MAX_DAILY_CHALLENGES rows.
    const int row = std::max(GameManager::Day(), 0) % QuestManager::MAX_DAILY_CHALLENGES;
    const Ref<QuestData> quest = WithTasks(DAILY_CHALLENGE_OFFSET + row, {});
    quest->CreateDailyChallenge(TitleOf(*quest), TIME_LIMIT);
    return quest;
}

Ref<QuestData> QuestFactory::CreateSuperTraderChallenge()
{
    const int wins = Game().questManager->superTraderChallengesSolved;
    const int row = wins % static_cast<int>(SUPER_TRADER_CHALLENGES.size());
    // The rows come round again, but the wins are also the level, so amounts that depend on it go
    // on changing. With 5 rows, 7 wins mean row 2 at level 7.
    const Ref<QuestData> quest = WithTasks(SUPER_TRADER_CHALLENGE_OFFER + row, { wins });
    quest->CreateSuperTraderChallenge(TIME_LIMIT);
    return quest;
}

Ref<QuestData> QuestFactory::CreateTutorialQuest(TutorialEvent event)
{
    const int id = TUTORIAL_QUEST_OFFET + static_cast<int>(event);
    const QuestRow* row = FindQuestRow(id);
    if (!row)
        return nullptr;
    const Ref<QuestData> quest = WithTasks(id, {});
    quest->CreateTutorialMission(row->GetTitle());
    quest->xpReward = row->xp;
    quest->DebugLog();
    return quest;
}

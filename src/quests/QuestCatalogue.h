#pragma once

#include "employees/SkillTypes.h"
#include "quests/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <string>
#include <vector>

/// How big a quest is to be.
struct QuestSize
{
    int level = 0;        // sums of gold and points grow with it
    float reduced = 0.0f; // pieces to be counted grow more slowly, because heroes don't walk faster
};

/// How much a task asks for.
struct QuestAmount
{
    float base = 0.0f, perReducedLevel = 0.0f;
    int perLevel = 0;
    int steeperAbove = 0, perLevelThen = 0;
    int (*ownRule)(QuestSize size) = nullptr;

    int At(QuestSize size) const;
};

struct TaskRow
{
    QuestKind kind = QuestKind::NONE;
    QuestItem item = QuestItem::NONE;
    QuestAmount amount = {};
    std::vector<QuestTarget> heroes = { QuestTarget::ALL };
    QuestTarget against = QuestTarget::NONE;
    QuestTrigger trigger = QuestTrigger::NONE;
    TutorialPointer pointer = TutorialPointer::NONE;
    bool onlyWithoutArmorCustomers = false;
};

/// A quest is offered only to a town that can make what it asks for.
struct SkillGate
{
    std::vector<Skills> skills = {};
    bool needsAll = true;
};

/// One quest of a catalogue. The texts of its tasks have its key with A, B, C and so on.
struct QuestRow
{
    const char* key;
    std::vector<TaskRow> tasks;
    SkillGate gate = {};
    int xp = 0;                     // of a mission
    std::vector<int> drawFrom = {}; // not all tasks are given, but one of the first so many, one of the next so many...

    const std::string& GetTitle() const;
    const std::string& GetTaskText(size_t task) const;
};

// In the order in which the city level opens them. Saves hold the numbers of the rows.
extern const std::vector<QuestRow> UNTIMED_QUESTS, TIMED_QUESTS, DAILY_CHALLENGES, SUPER_TRADER_CHALLENGES;
/// By step of the tutorial, from step 1.
extern const std::vector<QuestRow> TUTORIAL_MISSIONS;

/// Null for a roll id of no catalogue.
const QuestRow* FindQuestRow(int rollID);

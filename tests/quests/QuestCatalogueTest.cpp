/*
 * Draws quests from the generators and plays them through the quest manager, to show that what a
 * town is offered can also be done there. EmployAll sets city level and staff and returns the
 * goods they make; CanBeSolved starts one quest alone in the slots and has DoEverything report
 * deeds with those goods, hero after hero, until it is solved. Further tests compare the amounts
 * in the rows with known values and check which quests CreateRandomQuest lets follow each other.
 * City level, staff and slots are state of the running game, so a helper's changes last for the
 * rest of the test.
 */
#include "quests/QuestCatalogue.h"

#include "buildings/BuildingCatalogue.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "heroes/HeroData.h"
#include "heroes/HeroFactory.h"
#include "items/InventoryItemData.h"
#include "quests/QuestHelp.h"

#include <gtest/gtest.h>

namespace
{
using Items = std::vector<Ref<InventoryItemData>>;

/// The town has everybody who can be had at that level; this is what they make.
Items EmployAll(int cityLevel)
{
    Game().playerData->cityLevel = cityLevel;
    EmployeeManager& employees = *Game().employeeManager;
    Items goods;
    const auto add = [&](InventoryItem kind) {
        goods.push_back(Make<InventoryItemData>());
        goods.back()->inventoryItem = kind;
        goods.back()->stackSize = 1;
    };
    // The rat is among the goods whatever the staff makes, so there is a monster to defeat at each
    // level.
    add(InventoryItem::MONSTER_RAT);
    for (EmployeeData* employee : employees.employeeList)
    {
        // The flag is written for everybody, not just set for newcomers, so a later call with a
        // lower level sends people away again, as EmployAll(3) does after level 22.
        employee->employeeCollected = employee->minLevel <= cityLevel;
        // Somebody may be had before the building of their first qualification is. Their goods
        // count only when the city's level allows both.
        if (employee->employeeCollected && FindBuildingRow(employee->qualificationList.front())->minLevel <= cityLevel)
            for (const Skill* skill : employee->skills)
                if (skill->associatedItem != InventoryItem::NONE)
                    add(skill->associatedItem);
    }
    employees.UpdateNotCollectedCount();
    return goods;
}

/// All that a hero can do with those goods, reported as the town does.
void DoEverything(const HeroData& hero, const Items& goods)
{
    constexpr int MUCH = 5000;
    QuestManager& quests = Quests();
    for (const InventoryItemData* item : goods)
    {
        const InventoryItem kind = item->inventoryItem;
        quests.TriggerProduceEvent(*item);
        // An item is either sold or put into the dungeon, but loot and monsters are reported in
        // further ways below, so one item can serve several kinds of task.
        if (IsSalesItem(kind))
            quests.TriggerSellEvent(hero, *item, MUCH);
        else
            quests.TriggerPutIntoDungeonEvent(*item);
        if (IsLoot(kind))
            quests.TriggerFindLootEvent(hero, *item, MUCH);
        if (IsMonster(kind))
        {
            quests.TriggerDefeatEvent(hero, *item, MUCH);
            quests.TriggerDefeatHPEvent(hero, *item, MUCH);
        }
    }
    quests.TriggerInviteGainXpEvent(MUCH);
    // These events need nothing but the hero, so one loop over member pointers sends them.
    for (const auto trigger : { &QuestManager::TriggerInviteHeroesEvent, &QuestManager::TriggerLeaveHappyEvent,
                                &QuestManager::TriggerLeavePoorEvent, &QuestManager::TriggerConsumePotionsEvent,
                                &QuestManager::TriggerBreakWeaponEvent, &QuestManager::TriggerDefeatTwiceEvent,
                                &QuestManager::TriggerFleeEvent })
        (quests.*trigger)(hero);
}

/// With the heroes who come to a town of this level, except those who count against it.
bool CanBeSolved(const Ref<QuestData>& quest, const Items& goods)
{
    // Alone in the slots, the quest is the only one there that the events can advance. The
    // caller's Ref keeps it alive when the slots are cleared again.
    Quests().slots = { quest };
    Quests().StartQuest(*quest);
    // DoEverything sends no quest triggers, so tasks that wait for one get it here.
    for (const QuestTask* task : quest->tasks)
        Quests().TriggerQuestTriggerEvent(task->questTrigger);
    HeroFactory heroes;
    // A negative CheckCondition marks a hero who counts against the quest; the first task is the
    // one asked. After 500 heroes without success the quest is taken as unsolvable, which ends the
    // loop.
    for (int i = 0; i < 500 && !quest->isSolved; ++i)
        if (const Ref<HeroData> hero = heroes.CreateHero(); quest->GetTask(0)->CheckCondition(*hero) >= 0)
            DoEverything(*hero, goods);
    Quests().slots.clear();
    return quest->isSolved;
}
}

TEST(QuestCatalogue, EveryQuestComesAndCanBeSolvedAsSoonAsItDoes)
{
    QuestTown game;
    const PlayerData& player = *Game().playerData;
    Quests().slots.clear();
    Quests().totalQuestsSolved = 100;
    std::set<int> seen;
    for (int level = 4; level <= 22; ++level)
    {
        const Items goods = EmployAll(level);
        for (int draw = 0; draw < 300; ++draw)
        {
            // Odd draws are timed quests, except at level 4, where each draw is an untimed one.
            const Ref<QuestData> quest = draw % 2 && level >= 5 ? QuestFactory::CreateRandomTimed(player)
                                                                : QuestFactory::CreateRandomCollect(player);
            // A quest is tried only when it first turns up. As the levels rise, that is the lowest
            // one at which it was drawn, with the fewest goods to solve it.
            if (!seen.insert(quest->randomRollID).second)
                continue;
            quest->difficulty = quest->hasTimeLimit ? 2 : 0;
            EXPECT_TRUE(CanBeSolved(quest, goods)) << quest->headerString << " at level " << level;
        }
    }
    // A row that was drawn at no level makes the count fall short.
    EXPECT_EQ(seen.size(), UNTIMED_QUESTS.size() + TIMED_QUESTS.size());

    for (int step = 1; step <= std::ssize(TUTORIAL_MISSIONS); ++step)
        EXPECT_TRUE(CanBeSolved(QuestFactory::CreateTutorialQuest(TutorialEvent{ step }), EmployAll(3))) << step;
}

TEST(QuestCatalogue, AmountsGrowWithTheCity)
{
    const struct
    {
        int rollID, task, level, amount;
    } cases[] = { { 0, 0, 8, 2600 },     { 0, 0, 9, 3100 },      { 1, 0, 24, 42 },     { 9, 0, 13, 800 },
                  { 12, 0, 7, 11 },      { 12, 1, 7, 6 },        { 24, 2, 17, 800 },   { 33, 0, 16, 1 },
                  { 1000, 0, 0, 8 },     { 1009, 0, 20, 84 },    { 1012, 0, 5, 3 },    { 1021, 0, 15, 800 },
                  { 1022, 0, 20, 1300 }, { 1028, 0, 15, 34000 }, { 4000, 0, 7, 36000 } };
    for (const auto& c : cases)
    {
        // Rows with an ID below 1000 are untimed and shrink by another rule than the rest. Row 0,
        // for one, asks for 2600 at level 8 and 3100 at level 9.
        const float reduced = c.rollID < 1000 ? QuestFactory::ReduceUntimedAmountQuest(c.level)
                                              : QuestFactory::ReduceTimedAmountQuest(c.level);
        EXPECT_EQ(FindQuestRow(c.rollID)->tasks[c.task].amount.At({ c.level, reduced }), c.amount) << c.rollID;
    }
}

TEST(QuestCatalogue, QuestsDontRepeatAndFollowTheWorkerRequest)
{
    QuestTown game;
    EmployAll(20);
    EmployeeManager& employees = *Game().employeeManager;
    employees.workerRequestStarted = true;
    employees.workerRequestBuildingType = BuildingType::TEMPLE;
    employees.FindEmployeeById(54)->isAway = true; // cures burns
    employees.UpdateNotCollectedCount();
    Quests().slots.clear();
    std::vector<int> ids;
    int sinceRelated = 0;
    for (int i = 0; i < 200; ++i)
    {
        Quests().CreateRandomQuest();
        QuestData& quest = *Quests().GetQuest(0);
        EXPECT_NE(quest.randomRollID, 22) << "needs somebody who is away";
        // Looks back over the last four quests, or fewer at the start: two when i is 2. The new ID
        // is stored after this check, so it can't find itself.
        EXPECT_EQ(std::count(ids.end() - std::min(i, 4), ids.end(), quest.randomRollID), 0);
        EXPECT_EQ(quest.GetWorkerPointsReward(), quest.IsRelatedToWorkerRequest() ? 10 : 0);
        sinceRelated = quest.IsRelatedToWorkerRequest() ? 0 : sinceRelated + 1;
        // At most 13 quests in a row may have nothing to do with the worker request.
        EXPECT_LT(sinceRelated, 14);
        ids.push_back(quest.randomRollID);
        quest.isChanged = true;
        // Finishing makes way for the next quest, which the loop again expects in slot 0.
        Quests().FinishQuest(quest);
    }
}

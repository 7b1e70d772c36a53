/*
 * Plays the tutorial until a regular quest turns up. Each round of PlayTutorial reads the current
 * task afresh, follows the pointing hand if there is one to trust, and otherwise works the task
 * out from its trigger or its kind. The deeds are small and may stop halfway, since the next round
 * picks up from whatever the game then shows. KeepShop is the common way out when a task can't be
 * advanced directly: it staffs, stocks, may invite heroes and lets time pass.
 */
#include "support/SensiblePlayer.h"

#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <numeric>

namespace
{
using enum BuildingType;

// BUILD and STAFF have no branch in DoTask, because Provide already builds and staffs the place
// before the deed is looked at.
enum class Deed
{
    BUILD,
    STAFF,
    FILL,
    ADD_SLOT,
    ADD_CHAIR
};

/// What the text of a task asks for.
struct Meaning
{
    // The key for DoTask, which uses the row it finds without a check: a trigger that gets past
    // the switch there needs a row in the table.
    QuestTrigger trigger;
    Deed deed;
    BuildingType type;
};

// clang-format off
constexpr Meaning MEANINGS[] = {
    { QuestTrigger::TUTORIAL_BUILD_POTION_SHOP,            Deed::BUILD,     POTION_SHOP },
    { QuestTrigger::TUTORIAL_BUILD_GOBLIN_FARM,            Deed::BUILD,     GOBLIN_FARM },
    { QuestTrigger::TUTORIAL_BUILD_JUNK_FACTORY,           Deed::BUILD,     JUNK_FACTORY },
    { QuestTrigger::TUTORIAL_BUILD_TAVERN,                 Deed::BUILD,     TAVERN },
    { QuestTrigger::TUTORIAL_BUILD_ARMOR_SMITH,            Deed::BUILD,     ARMOR_SMITH },
    { QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP,    Deed::STAFF,     POTION_SHOP },
    { QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM,    Deed::STAFF,     GOBLIN_FARM },
    { QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY,   Deed::STAFF,     JUNK_FACTORY },
    { QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_TAVERN,         Deed::STAFF,     TAVERN },
    { QuestTrigger::TUTORIAL_FILL_SLOTS_IN_POTION_SHOP,    Deed::FILL,      POTION_SHOP },
    { QuestTrigger::TUTORIAL_FILL_SLOTS_IN_TAVERN,         Deed::FILL,      TAVERN },
    { QuestTrigger::TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM,   Deed::FILL,      GOBLIN_FARM },
    { QuestTrigger::TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY,   Deed::FILL,      JUNK_FACTORY },
    { QuestTrigger::TUTORIAL_FILL_SLOTS_IN_DUNGEON,        Deed::FILL,      DUNGEON_1 },
    { QuestTrigger::TUTORIAL_IMPROVE_DUNGEON_INVENTORY,    Deed::ADD_SLOT,  DUNGEON_1 },
    { QuestTrigger::TUTORIAL_IMPROVE_TAVERN_INVENTORY,     Deed::ADD_SLOT,  TAVERN },
    { QuestTrigger::TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT, Deed::ADD_CHAIR, TAVERN },
};

// Tells MakeFor where to produce what a counted task wants. For an item without a row MakeFor does
// nothing.
constexpr std::pair<QuestItem, BuildingType> MAKERS[] = {
    { QuestItem::ALL_POTIONS,         POTION_SHOP },
    { QuestItem::MONSTER_GOBLIN,      GOBLIN_FARM },
    { QuestItem::ALL_JUNK,            JUNK_FACTORY },
    { QuestItem::ALL_FOOD_AND_DRINKS, TAVERN },
    { QuestItem::ALL_ARMORS,          ARMOR_SMITH },
};
// clang-format on

EmployeeData& Rosie()
{
    return *Game().employeeManager->FindEmployeeById(0);
}

bool IsAtWork(const BuildingData& building)
{
    // One unready stack is enough to be at work. An empty shelf counts as idle, since a test of
    // all its stacks holds when there are none.
    return !std::ranges::all_of(building.inventoryList, &InventoryItemData::isReady);
}
}

QuestTask* SensiblePlayer::CurrentTask()
{
    const QuestData* mission = Game().questManager->GetTutorialQuestRunning();
    return mission ? mission->GetFirstUnsolvedTask() : nullptr;
}

const TutorialPointerHand* SensiblePlayer::Hand() const
{
    // A hand that exists but can't be seen counts as none.
    return First<TutorialPointerHand>(nullptr, [](const TutorialPointerHand& hand) { return hand.IsSeen(); });
}

void SensiblePlayer::PlayTutorial(const std::function<void()>& beforeDeed)
{
    constexpr double LONGEST_TASK = 3600.0; // the unicorn may have to rest
    std::string lastTask;
    // The time at which the task's text last changed, from which the patience below is measured.
    double since = played;
    while (!Game().questManager->GetRegularQuest())
    {
        // An open employee card is left alone while a hand is in view, so that the hand can be
        // followed there.
        if (!Game().showEmployeeCard || !Hand())
            ClearScreen();
        Wait(0.5f);
        if (beforeDeed)
            beforeDeed();
        const Ref<QuestTask> task = CurrentTask();
        const std::string text = task ? task->GetDescription() : "no task";
        // The exchange stores the new text and hands back the old one, so a change restarts the
        // clock. Having no task is a text of its own, which limits that wait as well. With a last
        // change at 500 seconds, the run gives up once 4100 are passed.
        if (std::exchange(lastTask, text) != text)
            since = played;
        if (played - since > LONGEST_TASK)
            GiveUp("Stuck in step " +
                   std::to_string(static_cast<int>(Game().tutorialManager->GetCurrentTutorialEvent())) + ": " + text);
        // Without a task but with a tutorial still going, showing the city is enough; with
        // neither, the shop is kept running until something comes.
        if (!task && Game().tutorialManager->currentTutorial)
            GoTo(TAB_MY_CITY);
        else if (!task)
            KeepShop();
        else if (!FollowHand(*task))
            DoTask(*task);
        Wait(0.5f);
    }
}

/// A hand that has misled twice isn't trusted again in this task.
bool SensiblePlayer::FollowHand(const QuestTask& task)
{
    constexpr int PATIENCE = 2;
    const TutorialPointerHand* hand = Hand();
    // A find instead of an index, so that merely asking adds no entry. The key is the description,
    // so another task starts with full trust.
    const auto misled = misledIn.find(task.description);
    if (!hand || (misled != misledIn.end() && misled->second >= PATIENCE))
        return false;
    // What a useful tap is expected to change. A tap whose effect shows in none of these values
    // counts as misleading, so a hand that leads to something new may need an entry here.
    const auto state = [&] {
        const GameManager& game = Game();
        int slots = 0;
        for (const BuildingData* building : Standing())
            slots += building->inventorySlotsSize + building->customerSlotsSize;
        return std::tuple(game.GetCurrentTab(), game.GetMenuForgeBuilding(), game.IsPaused(), task.isSolved,
                          task.ammount, slots, game.buildingManager->currentUniqueItemIDCount,
                          game.playerData->unicornAvailable, heard[GAME_EVENT_OPEN_CHEST], Rosie().pointsAvailable);
    };
    const auto before = state();
    Touch(BringIntoView(*hand->sceneObject, tapsHandItself ? Vector2{} : hand->Target()));
    Wait(0.5f);
    // Two taps without effect bring the count to 2, and from then on DoTask handles the task. A
    // useful tap in between doesn't lower the count.
    if (state() == before)
        ++misledIn[task.description];
    // These two have no hand; what they offer first is what is wanted.
    if (Game().showBuildingSelectMenu)
        Press(GAME_EVENT_SELECT_BUILDING);
    if (Game().showEmployeeSelectMenu)
        Press(GAME_EVENT_SELECT_EMPLOYEE);
    // Also true for a tap without effect: the hand had its turn, and the task is looked at again
    // in the next round.
    return true;
}

/// One that stands and is staffed, or null while that takes more deeds.
BuildingData* SensiblePlayer::Provide(BuildingType type)
{
    BuildingData* building = Standing(type);
    if (building)
    {
        Staff(*building);
        return building;
    }
    // The outcome isn't needed here, because the next round finds the building standing or tries
    // again.
    Build(type);
    return nullptr;
}

void SensiblePlayer::DoTask(const QuestTask& task)
{
    // Tasks without a trigger are told apart by their kind. Those that need more than one building
    // and one deed are handled here, and the rest go through the table.
    switch (task.questTrigger)
    {
    case QuestTrigger::NONE:
        return DoCountedTask(task);
    case QuestTrigger::TUTORIAL_SEND_UNICORN:
        Invite();
        return;
    case QuestTrigger::TUTORIAL_OPEN_CHEST:
        return OpenChests();
    case QuestTrigger::TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2:
    case QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM:
        return MakeBetterPotion(task);
    default:
        break;
    }
    const Meaning& meaning = *std::ranges::find(MEANINGS, task.questTrigger, &Meaning::trigger);
    BuildingData* building = Provide(meaning.type);
    if (!building)
        return;
    // Any stack will do for this task, and Carry picks the best. If none gets in, keeping the shop
    // gives the producers something to make.
    if (meaning.deed == Deed::FILL && building->IsDungeon())
    {
        if (!Carry(*building, [](const InventoryItemData&) { return true; }))
            KeepShop();
    }
    else if (meaning.deed == Deed::FILL)
        Stock(*building);
    else if (meaning.deed == Deed::ADD_SLOT && Enter(*building))
        Press(GAME_EVENT_ADD_INVENTORY_SLOT);
    else if (meaning.deed == Deed::ADD_CHAIR && Enter(*building))
        Press(GAME_EVENT_ADD_CUSTOMER_SLOT);
}

void SensiblePlayer::DoCountedTask(const QuestTask& task)
{
    switch (task.questKind)
    {
    case QuestKind::PRODUCE_NUMBER:
        return MakeFor(task);
    case QuestKind::PUT_INTO_DUNGEON:
        return CarryIn(task);
    case QuestKind::INVITE_HEROES:
        // Heroes already on their way are simply waited for; a further invitation is sent when the
        // queue is empty.
        if (Game().heroManager->spawningQueue.empty() && !Invite())
            KeepShop();
        return;
    case QuestKind::COLLECT_XP:
        // A new slot is tried first, and house XP is bought where no slot can be added. The task
        // is checked before each building, so the spending stops once it is solved.
        for (const BuildingData* building : Standing())
            if (!task.isSolved && Enter(*building) && !Press(GAME_EVENT_ADD_INVENTORY_SLOT))
                Press(GAME_EVENT_BUY_HOUSE_XP);
        return KeepShop();
    default:
        return KeepShop();
    }
}

void SensiblePlayer::MakeFor(const QuestTask& task)
{
    const auto* maker = std::ranges::find(MAKERS, task.questItem, &std::pair<QuestItem, BuildingType>::first);
    BuildingData* building = maker == std::end(MAKERS) ? nullptr : Provide(maker->second);
    // Unready goods may be what the task is waiting for, so nothing is thrown away or added until
    // they are done.
    if (!building || IsAtWork(*building))
        return;
    // Everything on the shelf is ready by now, so any one stack can go to make room for new work.
    if (building->IsFull())
        ThrowAway(*building, [](const InventoryItemData&) { return true; });
    Stock(*building);
}

void SensiblePlayer::CarryIn(const QuestTask& task)
{
    // Used without a null check, so the first dungeon has to stand before such a task comes up.
    BuildingData& dungeon = *Standing(DUNGEON_1);
    const Wish counts = [&](const InventoryItemData& item) { return task.CheckItem(item); };
    // One stack that doesn't count towards the task makes way.
    if (dungeon.IsFull())
        ThrowAway(dungeon, std::not_fn(counts));
    // Still full means that no such stack could be removed, so it's left to the heroes to empty a
    // place.
    if (dungeon.IsFull())
        KeepShop();
    else if (!Carry(dungeon, counts))
        MakeFor(task);
}

void SensiblePlayer::MakeBetterPotion(const QuestTask& task)
{
    EmployeeData& rosie = Rosie();
    const Skill& brewing = *rosie.skills.front();
    // The task for the improved item comes through here as well, as long as the skill can't yet
    // reach level 2.
    if (task.questTrigger == QuestTrigger::TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2 ||
        rosie.GetProductionSkillMaxLevel(&brewing, nullptr) < 2)
    {
        const bool canPay = Game().playerData->gold >= rosie.GetPriceForUpgrade(0, 1);
        if (!canPay || !OpenCard(rosie))
            return KeepShop();
        // One step per call: a free point goes into the first skill, and without one the
        // reskilling is started and confirmed. The next round sees the new points.
        if (rosie.pointsAvailable > 0)
            Press(ButtonForSlot(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, 0));
        else if (Press(GAME_EVENT_START_RESKILL_EMPLOYEE))
            Accept();
        return;
    }
    // Her present workplace comes first, since the skill button is found just where she works.
    BuildingData* shop = rosie.workSpace ? rosie.workSpace.Get() : Provide(POTION_SHOP);
    if (!shop || IsAtWork(*shop) || !Enter(*shop))
        return;
    if (shop->IsFull())
        ThrowAway(*shop, [](const InventoryItemData&) { return true; });
    UseSkill(brewing);
}

/// What there is to do while a task waits for the heroes. Until a mission teaches better, a shelf has to run empty.
void SensiblePlayer::KeepShop()
{
    // Before that lesson is solved, a shop is refilled when its shelf is empty and a dungeon when
    // no monsters are left in it. Afterwards they are topped up in every call.
    const bool knowsBetter = Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_REFILL_SLOTS);
    for (BuildingData* building : Standing())
    {
        // Staffing comes before stocking, because Stock can only use the skills of those who work
        // there.
        Staff(*building);
        const auto& goods = building->inventoryList;
        if (knowsBetter ||
            (building->IsDungeon() ? std::ranges::none_of(goods, &InventoryItemData::IsMonster) : goods.empty()))
            Stock(*building);
    }
    // Before the lesson, fewer than three heroes are reason enough to invite more; afterwards it
    // is tried each time.
    if (knowsBetter || Game().playerData->heroCount < 3)
        Invite();
    GoTo(TAB_MY_CITY);
    // Time for production and heroes to move on before the caller looks again.
    Wait(3.0f);
}

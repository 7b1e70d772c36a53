/*
 * Decides where the hand should point and puts it there. UpdateTutorialPointer takes the first
 * unsolved task of the running mission, lets PointerFor turn its pointer into one the player can
 * follow right now, and moves the hand only when the task or that answer changes. Deeds reported
 * from outside count currentTutorialTaskCounter down until the hand goes. The pair of
 * currentTutorialPointer and that counter is saved, and together they tell after a load whether
 * the hand was still wanted or had already been followed.
 */
#include "tutorial/TutorialManager.h"

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "items/InventoryItemData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <utility>

namespace
{
using enum BuildingType;
using enum TutorialPointer;

/// When the hand also points at the town's tab, the way out of a building's menu.
enum class WayOut
{
    NEVER,
    FROM_OTHERS, // at once, if the menu of another building is open
    WHEN_DONE,   // a little after the deed, if this building's menu is still open
};

// A pointer that leads to a building by its type. Pointers without a row here, such as those to
// plots and tabs, are handled by PlaceTutorialPointer's switch and by PointAtTab.
struct BuildingTarget
{
    TutorialPointer pointer;
    BuildingType type;
    int deeds; // until the hand goes
    WayOut wayOut;
};

// clang-format off
constexpr BuildingTarget BUILDING_TARGETS[] = {
    { POINT_TO_POTION_SHOP_EMPLOYEE,        POTION_SHOP,  1, WayOut::NEVER },
    { POINT_TO_POTION_SHOP_PRODUCE,         POTION_SHOP,  2, WayOut::NEVER },
    { POINT_TO_POTION_SHOP_FILL_SLOTS,      POTION_SHOP,  1, WayOut::WHEN_DONE },
    { POINT_TO_DUNGEON_PLACE_MONSTER,       DUNGEON_1,    2, WayOut::FROM_OTHERS },
    { POINT_TO_DUNGEON_PLACE_JUNK,          DUNGEON_1,    1, WayOut::FROM_OTHERS },
    { POINT_TO_DUNGEON_EXPAND_INVENTORY,    DUNGEON_1,    1, WayOut::FROM_OTHERS },
    { POINT_TO_DUNGEON_FILL_SLOTS,          DUNGEON_1,    1, WayOut::WHEN_DONE },
    { POINT_TO_MONSTER_FARM_EMPLOYEE,       GOBLIN_FARM,  1, WayOut::NEVER },
    { POINT_TO_MONSTER_FARM_PRODUCE,        GOBLIN_FARM,  2, WayOut::FROM_OTHERS },
    { POINT_TO_MONSTER_FARM_FILL_SLOTS,     GOBLIN_FARM,  1, WayOut::WHEN_DONE },
    { POINT_TO_JUNK_FACTORY_EMPLOYEE,       JUNK_FACTORY, 1, WayOut::NEVER },
    { POINT_TO_JUNK_FACTORY_PRODUCE,        JUNK_FACTORY, 2, WayOut::FROM_OTHERS },
    { POINT_TO_JUNK_FACTORY_FILL_SLOTS,     JUNK_FACTORY, 1, WayOut::WHEN_DONE },
    { POINT_TO_TAVERN_PRODUCE,              TAVERN,       2, WayOut::NEVER },
    { POINT_TO_TAVERN_EMPLOYEE,             TAVERN,       1, WayOut::NEVER },
    { POINT_TO_TAVERN_EXPAND_INVENTORY,     TAVERN,       1, WayOut::NEVER },
    { POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT, TAVERN,       1, WayOut::NEVER },
    { POINT_TO_TAVERN_FILL_SLOTS,           TAVERN,       1, WayOut::WHEN_DONE },
};
// clang-format on

/// Where the hand leads when there is nothing left to be put into the dungeon.
constexpr std::pair<TutorialPointer, TutorialPointer> MAKERS[] = {
    { POINT_TO_DUNGEON_PLACE_MONSTER, POINT_TO_MONSTER_FARM_PRODUCE },
    { POINT_TO_DUNGEON_PLACE_JUNK, POINT_TO_JUNK_FACTORY_PRODUCE },
    { POINT_TO_DUNGEON_FILL_SLOTS, POINT_TO_MONSTER_FARM_PRODUCE },
};

/// These need a free slot.
constexpr TutorialPointer ADDING_GOODS[] = {
    POINT_TO_DUNGEON_PLACE_MONSTER, POINT_TO_DUNGEON_PLACE_JUNK,   POINT_TO_POTION_SHOP_PRODUCE,
    POINT_TO_MONSTER_FARM_PRODUCE,  POINT_TO_JUNK_FACTORY_PRODUCE, POINT_TO_TAVERN_PRODUCE,
};

constexpr float ABOVE_PLOT = 250.0f, ABOVE_BUILDING = 325.0f;
constexpr float WAY_OUT_DELAY = 2.0f;

// Null for a pointer that has no row, NONE included; callers rely on that to tell building
// pointers from the others.
const BuildingTarget* FindTarget(TutorialPointer pointer)
{
    for (const BuildingTarget& target : BUILDING_TARGETS)
        if (target.pointer == pointer)
            return &target;
    return nullptr;
}

/// Whether the player has something ready that the task asks for and the dungeon doesn't hold yet. Where anything goes,
/// the hand suggests monsters.
bool IsInStock(const QuestTask& task)
{
    // Goods that aren't ready don't count, as they can't be moved yet.
    const auto counts = [&](const InventoryItemData* item) {
        return item->isReady && (task.questItem == QuestItem::NONE ? item->IsMonster() : task.CheckItem(*item));
    };
    return std::ranges::any_of(Game().playerData->monsterPool, counts) ||
           std::ranges::any_of(Game().buildingManager->buildingList, [&](const BuildingData* building) {
               // What lies in a dungeon is placed already. Counting it would keep the hand at the
               // dungeon with nothing left to put there.
               return !building->IsDungeon() && std::ranges::any_of(building->inventoryList, counts);
           });
}

/// One training solves the task before, but only the second one brings better potions.
bool NeedsTraining(const QuestTask& task, const EmployeeData& brewer)
{
    // The brewer needs at least one skill, as the first is read unchecked. With a maximum level of
    // 1 the hand still asks for training, with 2 it lets the potion be made.
    return task.questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM &&
           brewer.GetProductionSkillMaxLevel(brewer.skills.front().Get(), nullptr) < 2;
}

/// Only to what a tap can do: what has gone has to be made again first, nothing goes onto a full shelf, and training
/// costs gold.
TutorialPointer PointerFor(const QuestTask& task)
{
    TutorialPointer pointer = task.tutorialPointer;
    // Each row is compared with the task's own pointer and not with the replaced one, so a pointer
    // is exchanged at most once.
    for (const auto& [placing, making] : MAKERS)
        if (task.tutorialPointer == placing && !IsInStock(task))
            pointer = making;
    const EmployeeData& brewer = *Game().employeeManager->FindEmployeeById(0);
    // Training outranks the choice above: more potions of the old quality wouldn't solve the task.
    if (NeedsTraining(task, brewer))
        pointer = POINT_TO_EMPLOYEE_TAB;
    // This also covers tasks that point at the tab by themselves, not only those sent there by
    // NeedsTraining.
    if (pointer == POINT_TO_EMPLOYEE_TAB && !brewer.CanTrain(0))
        return NONE;
    if (std::ranges::count(ADDING_GOODS, pointer) == 0)
        return pointer;
    // The final pointer is checked, not the task's: with no monster in stock the hand turns to the
    // farm, and if the farm is full, the answer is NONE. Every pointer in ADDING_GOODS needs a row
    // in BUILDING_TARGETS, as the result of FindTarget isn't checked here.
    const BuildingData* building = Game().buildingManager->GetBuildingByType(FindTarget(pointer)->type);
    return building && building->IsFull() ? NONE : pointer;
}

bool IsMenuOpenOf(BuildingType type)
{
    // Without a building's menu on screen there is no building to compare, and the answer is
    // false.
    const BuildingData* shown = Game().GetMenuForgeBuilding();
    return shown && shown->bType == type;
}

/// A tab that opens takes its hand away. Whoever leaves it with the task undone is led there again.
void PointAtTab(TutorialPointer pointer)
{
    for (const auto& [wanted, tab] : { std::pair(POINT_TO_TREASURE_ROOM, BottomBarManager::TAB_QUESTS),
                                       std::pair(POINT_TO_EMPLOYEE_TAB, BottomBarManager::TAB_EMPLOYEES) })
        if (pointer == wanted && Game().GetCurrentTab() != tab)
            Game().bottomBarManager->AddTutorialPointer(tab);
}

/// The building that got the hand, if it is on the map.
Building* PointAt(BuildingData* target, float height)
{
    Building* building = target ? target->building.Get() : nullptr;
    if (building)
        building->AddTutorialPointer(height);
    return building;
}
}

void TutorialManager::UpdateTutorialPointer()
{
    // This runs before the early return below, so that it is repeated on every call and brings the
    // hand back to a tab the player has left.
    PointAtTab(currentTutorialPointer);
    const QuestData* mission = Game().questManager->GetTutorialQuestRunning();
    QuestTask* task = mission ? mission->GetFirstUnsolvedTask() : nullptr;
    const TutorialPointer wanted = task ? PointerFor(*task) : NONE;
    // Only the first call after a load sees true.
    const bool isResumed = std::exchange(resumesTutorialPointer, false);
    // As long as nothing changes, a hand that the player has followed stays away. Without this
    // test it would be put back on the next call.
    if (!isResumed && task == currentTutorialQuestTask && wanted == wantedTutorialPointer)
        return;
    currentTutorialQuestTask = task;
    wantedTutorialPointer = wanted;
    // No pointer and a counter of 0 is what the last deed leaves behind. A pointer that was NONE
    // because of a full shelf is saved with a counter of 1 instead and passes this test.
    if (isResumed && currentTutorialPointer == NONE && currentTutorialTaskCounter <= 0)
        return; // the player had followed it

    // The old count is kept for a resumed hand, because PlaceTutorialPointer starts a new one. The
    // 1 stays if there is nothing to show, and marks that the player hasn't followed a hand yet.
    const int deedsLeft = std::exchange(currentTutorialTaskCounter, 1);
    // The old hand goes before the new pointer is set, since the old pointer tells where it hangs.
    RemoveTutorialPointer();
    if (wanted == NONE)
        return;
    currentTutorialPointer = wanted;
    PlaceTutorialPointer();
    // Of two potions with one already made, 1 was saved and 1 is left, not the full 2. A saved
    // count above today's number of deeds is cut down to it.
    if (isResumed)
        currentTutorialTaskCounter = std::clamp(deedsLeft, 1, currentTutorialTaskCounter);
}

bool TutorialManager::WaitsForHeroes() const
{
    // The task names a pointer, but PointerFor found nothing to do. The current pointer wouldn't
    // serve here, as it is also NONE after the player has followed the hand.
    return currentTutorialQuestTask && currentTutorialQuestTask->tutorialPointer != NONE &&
           wantedTutorialPointer == NONE;
}

void TutorialManager::PlaceTutorialPointer()
{
    GameManager& game = Game();
    BottomBarManager& bar = *game.bottomBarManager;
    // One deed is enough unless the building's row says otherwise further down.
    currentTutorialTaskCounter = 1;
    switch (currentTutorialPointer)
    {
    case POINT_TO_SEND_UNICORN:
        return game.hudManager->AddTutorialPointer();
    case POINT_TO_FREE_CITY_FIELD:
        currentTutorialPointerBuilding = PointAt(game.buildingManager->GetFreeCitySpace(), ABOVE_PLOT);
        return;
    case POINT_TO_FREE_HIDDEN_FIELD:
        currentTutorialPointerBuilding = PointAt(game.buildingManager->GetFreeOutsideSpace(), ABOVE_PLOT);
        return;
    case POINT_TO_LEAVE_DUNGEON:
        if (IsMenuOpenOf(DUNGEON_1))
            bar.AddTutorialPointer(TAB_MY_CITY);
        return;
    default:
        break;
    }

    const BuildingTarget* target = FindTarget(currentTutorialPointer);
    // The pointers to tabs end here. Their hand appears when UpdateTutorialPointer next calls
    // PointAtTab with the new pointer.
    if (!target)
        return;
    currentTutorialPointerBuilding = PointAt(game.buildingManager->GetBuildingByType(target->type), ABOVE_BUILDING);
    if (!currentTutorialPointerBuilding)
        return;
    // Two potions are asked for only while the shop's own step is on; in any later step one is
    // enough, and the 2 from the table becomes 1.
    const bool wantsOnePotion = target->pointer == POINT_TO_POTION_SHOP_PRODUCE &&
                                GetCurrentTutorialEvent() != TutorialEvent::TUTORIAL_BUILD_POTION_SHOP;
    currentTutorialTaskCounter = wantsOnePotion ? 1 : target->deeds;
    if (target->wayOut == WayOut::FROM_OTHERS && game.IsMenuForgeActive() && !IsMenuOpenOf(target->type))
        bar.AddTutorialPointer(TAB_MY_CITY);
}

void TutorialManager::RemoveTutorialPointer(TutorialPointer pointer)
{
    // Deeds the hand isn't pointing at leave the counter alone. With 2 deeds, the first leaves 1
    // and the hand stays, the second leaves 0 and it goes.
    if (pointer == currentTutorialPointer && --currentTutorialTaskCounter <= 0)
        RemoveTutorialPointer();
}

void TutorialManager::RemoveTutorialPointer()
{
    BottomBarManager& bar = *Game().bottomBarManager;
    // The member is cleared at once, and the copy serves both to find the hand and to look up the
    // way out.
    const TutorialPointer pointer = std::exchange(currentTutorialPointer, NONE);
    if (pointer == POINT_TO_SEND_UNICORN)
        Game().hudManager->RemoveTutorialPointer();
    else if (pointer == POINT_TO_TREASURE_ROOM)
        bar.RemoveTutorialPointer(TAB_QUESTS);
    else if (pointer == POINT_TO_EMPLOYEE_TAB)
        bar.RemoveTutorialPointer(TAB_EMPLOYEES);
    else if (currentTutorialPointerBuilding)
        currentTutorialPointerBuilding->RemoveTutorialPointer();

    const BuildingTarget* target = FindTarget(pointer);
    // This also happens when UpdateTutorialPointer replaces the hand, not only after the last
    // deed. The delay leaves the player a moment in the menu before the tab is pointed at.
    if (target && target->wayOut == WayOut::WHEN_DONE && IsMenuOpenOf(target->type))
        bar.AddTutorialPointer(TAB_MY_CITY, WAY_OUT_DELAY);
}

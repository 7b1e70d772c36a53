/*
 * Plays the town part of the game as a player would: it reads the managers and player data to
 * decide, then acts through Enter, GoTo, Press and PressTile, with waits in between. The queries
 * at the top tell what stands, what quests ask for and what an employee is worth, and staffing,
 * stocking and dungeon supply rank their choices by them. The stocking loops count the shelves
 * again after a successful action, so the game's own data is their record of progress. Items,
 * employees and skills are matched to their tiles or buttons by object identity, and the menu
 * lookups need the building entered first.
 */
#include "support/SensiblePlayer.h"

#include "buildings/BuildingManager.h"
#include "buildings/DungeonSupply.h"
#include "city/screens/ItemBuildingSelect.h"
#include "city/screens/MenuForge.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/ItemEmployee.h"
#include "employees/screens/ItemEmployeeSelect.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "items/screens/ItemInventoryItem.h"
#include "items/TreasureData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>
#include <limits>

namespace
{
using enum BuildingType;
using Items = std::vector<Ref<InventoryItemData>>;

/// Heroes only buy a cure for what they have caught.
constexpr std::pair<QuestItem, QuestItem> CAUSES[] = { { QuestItem::CURE_DISEASE, QuestItem::MONSTER_UNDEAD },
                                                       { QuestItem::CURE_BONE_FRACTURE, QuestItem::MONSTER_STONE },
                                                       { QuestItem::CURE_BURN, QuestItem::MONSTER_FIRE } };

PlayerData& Player()
{
    return *Game().playerData;
}

// Counts stacks, one per list entry, whether they are ready or still in the making.
int CountOf(const BuildingData& building, InventoryItem kind)
{
    return static_cast<int>(std::ranges::count(building.inventoryList, kind, &InventoryItemData::inventoryItem));
}

/// What the producers have ready and the player has won, as far as that dungeon takes it.
Items SuppliesFor(const BuildingData& dungeon)
{
    // The won monsters go in as they are; the tests below apply to the producers' goods.
    Items items = Player().monsterPool;
    for (const Ref<BuildingData>& producer : Game().buildingManager->buildingList)
        for (const Ref<InventoryItemData>& item : producer->inventoryList)
            if (item->isReady && SuppliesDungeon(producer->bType, dungeon.bType) &&
                SuitsDungeon(item->inventoryItem, dungeon.bType))
                items.push_back(item);
    return items;
}
}

// ---- What there is

std::vector<BuildingData*> SensiblePlayer::Standing()
{
    // Empty plots, stored buildings and those above the city level are left out, so the callers
    // can try to enter what they get.
    std::vector<BuildingData*> list;
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        if (building->bGroup != BuildingGroup::EMPTY && !building->isStored && building->minLevel <= Player().cityLevel)
            list.push_back(building);
    return list;
}

BuildingData* SensiblePlayer::Standing(BuildingType type)
{
    const std::vector<BuildingData*> list = Standing();
    const auto found = std::ranges::find(list, type, &BuildingData::bType);
    // The pointer refers to the building and not to the local list, so it stays good after the
    // return. Of several buildings of one type, the first counts.
    return found == list.end() ? nullptr : *found;
}

BuildingData* SensiblePlayer::PlotFor(BuildingType type)
{
    std::vector<BuildingType> inCity;
    BuildingManager::AddAllCityBuildingTypes(inCity);
    const BuildingManager& buildings = *Game().buildingManager;
    // The game's own list of city types decides which side of the town is searched. Build treats a
    // null result as having no free plot.
    return std::ranges::count(inCity, type) ? buildings.GetFreeCitySpace() : buildings.GetFreeOutsideSpace();
}

bool SensiblePlayer::IsAskedFor(InventoryItem kind)
{
    // A blank item that carries just the kind lets the tasks' own CheckItem decide, so the
    // matching rules aren't repeated here.
    InventoryItemData item;
    item.inventoryItem = kind;
    for (const Ref<QuestData>& quest : Game().questManager->slots)
        for (const Ref<QuestTask>& task : quest->tasks)
        {
            // A task for ALL singles out no kind, so it must not lend priority to anything. Quests
            // that are neither running nor regular don't count yet.
            if (task->isSolved || task->questItem == QuestItem::ALL || !(quest->IsRunning() || quest->IsRegular()))
                continue;
            // A cure task also makes its cause wanted: for CURE_BURN the second test asks for
            // MONSTER_FIRE, so fire monsters count as asked for too.
            QuestTask cause;
            for (const auto& [cure, monsters] : CAUSES)
                if (task->questItem == cure)
                    cause.questItem = monsters;
            if (task->CheckItem(item) || cause.CheckItem(item))
                return true;
        }
    return false;
}

// Loot competes with loot and monsters with monsters. If the others hold a monster that is asked
// for, an ordinary monster nobody asked for is a rival, but unasked loot is not. Bosses and super
// villains are never rivals.
bool SensiblePlayer::IsRival(const InventoryItemData& item, const Items& others)
{
    return !item.IsBoss() && !item.IsSuperVillain() && !IsAskedFor(item.inventoryItem) &&
           std::ranges::any_of(others, [&](const InventoryItemData* other) {
               return other->IsLoot() == item.IsLoot() && !other->IsBoss() && IsAskedFor(other->inventoryItem);
           });
}

/// Kinds that no colleague makes count most, above all when they are asked for; then the training.
int SensiblePlayer::WorthOf(const EmployeeData& employee, const BuildingData& building, const EmployeeData* replaced)
{
    // The employee to be replaced doesn't count as a colleague, or a successor with the same
    // skills would look superfluous. Empty slots are null and are skipped.
    const auto isMade = [&](InventoryItem kind) {
        return std::ranges::any_of(building.employees, [&](const EmployeeData* colleague) {
            return colleague && colleague != replaced &&
                   std::ranges::count(colleague->skills, kind, &Skill::associatedItem) > 0;
        });
    };
    // A level 3 employee with one asked-for kind that no colleague makes and one that a colleague
    // does make is worth 30 + 300 + 20 = 350.
    int worth = 10 * employee.level;
    for (const Ref<Skill>& skill : employee.skills)
        if (skill->skillKind == SkillKind::PRODUCE)
            worth += isMade(skill->associatedItem) ? 20 : IsAskedFor(skill->associatedItem) ? 300 : 100;
    return worth;
}

EmployeeData* SensiblePlayer::BestFreeFor(const BuildingData& building, const EmployeeData* replaced)
{
    EmployeeData* best = nullptr;
    // With nobody to replace, -1 lets any candidate win. Otherwise the present employee sets the
    // bar and a tie keeps them: at level 3 with one unasked kind of their own they are worth 130,
    // and a level 4 candidate with that same kind gets 140 and takes over.
    int bestWorth = replaced ? WorthOf(*replaced, building, replaced) : -1;
    for (EmployeeData* employee : Game().employeeManager->GetEmployeeListForBuilding(building))
        if (employee->employeeCollected && !employee->workSpace && !employee->isAway)
            if (const int worth = WorthOf(*employee, building, replaced); worth > bestWorth)
                std::tie(best, bestWorth) = std::pair(employee, worth);
    return best;
}

// ---- In a building's menu

const SceneObject* SensiblePlayer::BoxOf(MenuElements kind) const
{
    // Nothing in this chain is tested for null, so a building's menu has to be there; the callers
    // enter the building first.
    return Game().menuBuilding->Get<MenuForge>()->GetBox(kind)->sceneObject;
}

bool SensiblePlayer::PressItem(MenuElements box, const InventoryItemData* item)
{
    // Comparing the record itself picks this very stack, even when others of the same kind lie
    // beside it.
    return PressTile(First<ItemInventoryItem>(BoxOf(box), [&](const auto& tile) { return tile.Record() == item; }));
}

bool SensiblePlayer::UseRing(const InventoryItemData* item, EventType event, MenuElements box)
{
    if (!PressItem(box, item))
        return false;
    Wait(0.3f);
    const bool isDone = Press(event);
    // When the button can't be pressed, an info element that is still up is closed, so that it
    // isn't left over for the next action.
    if (!isDone && Game().currentInfoTouchElement)
        PressBack();
    Wait(0.4f);
    return isDone;
}

bool SensiblePlayer::Build(BuildingType type)
{
    // The plot is read again after building, so it is held by a Ref. Its having left is the sign
    // that a building took its place, and that is what gets returned.
    const Ref<BuildingData> plot = PlotFor(type);
    if (!plot || !Enter(*plot))
        return false;
    // A second tap on the chosen tile builds it too.
    PressTile(First<ItemBuildingSelect>(Game().buildingSelect,
                                        [&](const auto& tile) { return tile.buildingData->bType == type; }));
    // If the plot is still there, the tile was at most chosen, and the button has to finish the
    // job.
    if (!plot->HasLeft())
        Press(GAME_EVENT_SELECT_BUILDING);
    Wait(1.0f);
    return plot->HasLeft();
}

void SensiblePlayer::Staff(BuildingData& building)
{
    // The smaller of both sizes bounds the loop, so neither a locked slot nor one beyond the list
    // is touched. The best candidate is sought anew for each empty slot, so that the colleagues
    // assigned just before count in the choice.
    for (int slot = 0;
         !building.IsDungeon() && slot < std::min<int>(building.employeeSlotsSize, building.employees.size()); ++slot)
        if (const EmployeeData* employee = building.employees[slot] ? nullptr : BestFreeFor(building))
            Assign(building, slot, *employee);
}

void SensiblePlayer::Restaff(BuildingData& building)
{
    // Empty slots are left to Staff. A present employee gives way only to one of strictly higher
    // worth, which keeps equals from being swapped back and forth.
    for (int slot = 0; building.bType != CASTLE && slot < std::ssize(building.employees); ++slot)
        if (const EmployeeData* present = building.employees[slot])
            if (const EmployeeData* better = BestFreeFor(building, present))
                Assign(building, slot, *better);
}

void SensiblePlayer::Assign(BuildingData& building, int slot, const EmployeeData& employee)
{
    if (!Enter(building) || !Press(ButtonForSlot(GAME_EVENT_START_EMPLOYEE_SELECTION, slot)))
        return;
    Wait(0.5f);
    if (!Game().showEmployeeSelectMenu)
        return; // there was only one
    auto* tile = First<ItemEmployeeSelect>(Game().employeeSelect,
                                           [&](const auto& one) { return one.employeeData == &employee; });
    // The tile with ID 0 goes straight to the select button; another one has to be pressed first,
    // and if that fails nothing is selected.
    if (tile && (tile->GetID() == 0 || PressTile(tile)))
        Press(GAME_EVENT_SELECT_EMPLOYEE);
    Wait(0.5f);
}

bool SensiblePlayer::UseSkill(const Skill& skill)
{
    // The production button is known by the skill object it carries for a long press, so the skill
    // must belong to an employee of the building whose menu is open.
    return Press(First<DefaultButton>(BoxOf(MenuElements::EMPLOYEES), [&](const DefaultButton& button) {
        return button.longPressEventObject.Get() == &skill;
    }));
}

/// As much of each kind as of any other, and three times as much of what a quest asks for.
void SensiblePlayer::Stock(BuildingData& building)
{
    if (building.IsDungeon())
        return StockDungeon(building);
    // One stack per round, with fresh counts. The loop ends when the shelf is full, when no skill
    // qualifies or when a press fails.
    while (!building.IsFull())
    {
        const Skill* scarcest = nullptr;
        int least = std::numeric_limits<int>::max();
        for (EmployeeData* employee : building.employees)
            for (size_t i = 0; employee && i < employee->skills.size(); ++i)
            {
                const Skill& skill = *employee->skills[i];
                // At the botanist, a skill that costs more dark seeds than the player has is
                // passed over, so that an affordable one can be chosen.
                if (skill.skillKind != SkillKind::PRODUCE ||
                    (building.bType == BOTANIST && Player().darkSeeds < skill.productionCost))
                    continue;
                const InventoryItem kind = skill.associatedItem;
                // With 0, 1, 2, 3 stacks an asked-for kind weighs 1, 3, 5, 7, while another weighs
                // 3, 9, 15, 21. The lowest goes next, so about three asked-for stacks come to one
                // of the others.
                const int weight = (2 * CountOf(building, kind) + 1) * (IsAskedFor(kind) ? 1 : 3);
                // Weights are odd, so different ones lie at least 200 apart here. The skill value
                // thus settles equal weights in favour of the higher value, as long as values
                // differ by less than that.
                if (const int rank = 100 * weight - static_cast<int>(skill.skillValue); rank < least)
                    std::tie(scarcest, least) = std::pair(&skill, rank);
            }
        if (!scarcest || !Enter(building) || !UseSkill(*scarcest))
            return;
    }
}

/// Two stacks of monsters for each of loot, and no rivals of what is asked for.
void SensiblePlayer::StockDungeon(BuildingData& dungeon)
{
    while (!dungeon.IsFull())
    {
        const int loot = static_cast<int>(std::ranges::count_if(dungeon.inventoryList, &InventoryItemData::IsLoot));
        const int monsters = static_cast<int>(dungeon.inventoryList.size()) - loot;
        // Six slots give 7 / 3 = 2 places for loot and 4 for monsters; four slots give 1 and 3.
        const int lootPlaces = (dungeon.inventorySlotsSize + 1) / 3;
        // A boss is due regardless of the shares, but just while none is inside. The rest must not
        // compete with an asked-for stack already there and must fit its share.
        const auto isDue = [&](const InventoryItemData& item) {
            if (item.IsBoss())
                return dungeon.bossCount == 0;
            if (IsRival(item, dungeon.inventoryList))
                return false;
            return item.IsLoot() ? loot < lootPlaces : monsters < dungeon.inventorySlotsSize - lootPlaces;
        };
        // False means that nothing is due or that the stack didn't arrive; going on would repeat
        // the same attempt.
        if (!Carry(dungeon, isDue))
            return;
    }
}

/// For what a quest asks for, and for a boss.
void SensiblePlayer::MakeRoom(BuildingData& dungeon)
{
    // Judged against what could be brought in, a stack is given up as a rival only if something
    // asked for is at hand to follow it.
    const Items supplies = SuppliesFor(dungeon);
    while (ThrowAway(dungeon, [&](const InventoryItemData& item) { return IsRival(item, supplies); }))
        continue;
    // This comes after the rivals are gone, as their places may already be enough. Otherwise a
    // single stack of ordinary monsters makes way for the boss.
    if (dungeon.IsFull() && dungeon.bossCount == 0 && std::ranges::any_of(supplies, &InventoryItemData::IsBoss))
        ThrowAway(dungeon, [](const InventoryItemData& item) { return !item.IsLoot() && !item.IsSuperVillain(); });
    StockDungeon(dungeon);
}

/// One stack: a boss, what a quest asks for, or else what the dungeon has least of.
bool SensiblePlayer::Carry(BuildingData& dungeon, const Wish& isWanted)
{
    Items items = SuppliesFor(dungeon);
    std::erase_if(items, [&](const InventoryItemData* item) { return !isWanted(*item); });
    // Taking the minimum of an empty range is undefined, so this has to come first.
    if (items.empty())
        return false;
    // False sorts before true, so bosses lead, then asked-for kinds, then the kind with the fewest
    // stacks inside, then the highest level. An asked-for kind with two stacks inside still goes
    // before another with none. The Link is tested again after the taps, in case the item has gone
    // by then.
    const Link<InventoryItemData> item = std::ranges::min(items, {}, [&](const InventoryItemData* one) {
                                             return std::tuple(!one->IsBoss(), !IsAskedFor(one->inventoryItem),
                                                               CountOf(dungeon, one->inventoryItem), -one->level);
                                         }).Get();
    if (!Enter(dungeon) || !item ||
        !PressItem(item->IsLoot() ? MenuElements::LOOT_SELECT : MenuElements::MONSTER_SELECT, item))
        return false;
    if (Game().showMenuConfirm)
        Accept();
    Wait(0.2f);
    // Where the stack ended up decides, not whether the tap went through.
    return item && item->currentLocation == &dungeon;
}

/// One stack.
bool SensiblePlayer::ThrowAway(BuildingData& building, const Wish& isSpare)
{
    // Deleting changes the building's list, so the search walks a copy. It stops at the first
    // stack that is really thrown away; if one can't be, the next spare one is tried.
    return std::ranges::any_of(Items(building.inventoryList), [&](const InventoryItemData* item) {
        return !item->HasLeft() && isSpare(*item) && Enter(building) && UseRing(item, GAME_EVENT_TOUCH_DELETE);
    });
}

// ---- Elsewhere

bool SensiblePlayer::Invite()
{
    const PlayerData& player = Player();
    // Heroes still waiting to spawn take up room under the limit too.
    const int heroes = player.heroCount + static_cast<int>(Game().heroManager->spawningQueue.size());
    // The conditions that need no tap come first, so the screen is left alone when no invitation
    // is possible.
    if (!player.unicornAvailable || player.sendUnicorn + player.unicornFood == 0 ||
        heroes >= player.GetMaxHeroCount() || !GoTo(TAB_MY_CITY) || !Press(GAME_EVENT_UNICORN_CHECK_GET_HEROES))
        return false;
    WaitUntil([] { return Game().IsPaused() || Game().showHeroSelectOverlay; }, 15.0f);
    ClearScreen();
    return true;
}

/// Takes what is open, and sets idle goblins to the chests that open soonest.
void SensiblePlayer::OpenChests()
{
    for (;;)
    {
        // One pass finds a chest that is ready, counts those still opening and picks the closed
        // one with the shortest opening time.
        TreasureData *ready = nullptr, *next = nullptr;
        int busy = 0;
        for (TreasureData* chest : Player().treasures)
            if (chest && chest->isOpening && chest->GetSecondsToOpen() < 1)
                ready = chest;
            else if (chest && chest->isOpening)
                ++busy;
            else if (chest && (!next || chest->openingTime < next->openingTime))
                next = chest;
        // Ready chests come first. With an unlocker count of 2 and one chest opening, another is
        // started; with two opening the result is null and the loop ends.
        const Link<TreasureData> chest = ready ? ready : busy < Player().treasureRoomUnlocker ? next : nullptr;
        // The chest is tested again after the change of tab, since the Link may have become empty
        // on the way.
        if (!chest || !GoTo(TAB_QUESTS) || !chest || !Press(GAME_EVENT_OPEN_CHEST, chest))
            return;
        Wait(0.5f);
        ClearScreen();
    }
}

bool SensiblePlayer::OpenCard(const EmployeeData& employee)
{
    if (!GoTo(TAB_EMPLOYEES) || !PressTile(First<ItemEmployee>(Game().menuEmployees, [&](const auto& tile) {
            return tile.employeeData == &employee;
        })))
        return false;
    Wait(0.4f);
    // The open card is the proof, not the tap on the tile.
    return Game().showEmployeeCard;
}

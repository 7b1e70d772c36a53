/*
 * Turns the links between buildings, heroes, employees and items into numeric IDs before a save,
 * and back into links after a load. PrepareSaveGame fills the ID fields from the live links.
 * PostLoadGame first forces loaded values into range and raises the ID counters, then goes through
 * the buildings again to give each its behavior, its place and its links. Those steps build on one
 * another: placing decides whether a building is stored, that decides whether it keeps customers
 * and staff, and the items are checked against the staff. Two sets shared by the whole pass keep
 * duplicate customers and employees out.
 */
#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace
{

template <class T>
int IdOf(const T& record)
{
    return record ? record->uniqueID : -1;
}

// Empty links are dropped, so positions in the result mean nothing. Employees, whose position is
// their slot, are saved another way.
std::vector<int> IdsOf(const std::vector<Link<HeroData>>& heroes)
{
    std::vector<int> ids;
    for (const Link<HeroData>& hero : heroes)
        if (hero)
            ids.push_back(hero->uniqueID);
    return ids;
}

/// Unknown heroes are left out, and nobody is in two buildings at once.
std::vector<Link<HeroData>> FindHeroes(const std::vector<int>& ids, std::set<int>& admitted)
{
    std::vector<Link<HeroData>> heroes;
    // An ID enters the set only once its hero is found, and a second sight of it fails the insert:
    // {4, 4, 9} with 9 unknown yields hero 4 alone.
    for (const int id : ids)
        if (HeroData* hero = Game().heroManager->FindHeroById(id))
            if (admitted.insert(id).second)
                heroes.push_back(hero);
    return heroes;
}

// The search dereferences each link, so the customer list must hold no empty ones. FindHeroes
// ensures that by adding only heroes it has found.
HeroData* FindCustomer(const BuildingData& building, int id)
{
    const auto hero = std::ranges::find(building.customers, id, [](const auto& h) { return h->uniqueID; });
    return hero == building.customers.end() ? nullptr : hero->Get();
}

bool HasStaff(const BuildingData& building)
{
    using enum BuildingGroup;
    return !building.isStored &&
           (building.bGroup == CITY_BUILDING || building.bGroup == MONSTER_FARM || building.bGroup == LOOT_FACTORY);
}

bool HasCustomers(const BuildingData& building)
{
    return !building.isStored && (building.bGroup == BuildingGroup::CITY_BUILDING || building.IsDungeon());
}

} // namespace

void BuildingManager::VisitFields(FieldVisitor& visit)
{
    visit("buildingList", buildingList);
    visit("currentUniqueItemIDCount", currentUniqueItemIDCount);
    visit("currentUniqueBuildingIDCount", currentUniqueBuildingIDCount);
    visit("castleEmployeeSlotsBought", castleEmployeeSlotsBought);
    visit("dungeon1SeasonUpgrade", dungeon1SeasonUpgrade);
    visit("castleGoldUpgrade", castleGoldUpgrade);
    visit("unicornStatueUpgrade", unicornStatueUpgrade);
}

void BuildingManager::PrepareSaveGame()
{
    for (const Ref<BuildingData>& building : buildingList)
    {
        building->customersUniqueID = IdsOf(building->customers);
        building->rejectedUniqueID = IdsOf(building->rejected);
        building->currentCustomerUniqueID = IdOf(building->currentCustomer);
        building->hasSuperVillain = building->superVillain;
        building->superVillainID = IdOf(building->superVillain);
        building->employeesUniqueIDs.clear();
        // Empty slots are written as -1 so that an employee's index in the list stays its slot
        // number, which LinkStaff relies on.
        for (const Link<EmployeeData>& employee : building->employees)
            building->employeesUniqueIDs.push_back(IdOf(employee));
        for (const Ref<InventoryItemData>& item : building->inventoryList)
        {
            item->producedByUniqueID = IdOf(item->producedBy);
            item->producedInUniqueID = IdOf(item->producedIn);
            item->currentLocationUniqueID = IdOf(item->currentLocation);
        }
        building->combatHeroDataUniqueID = IdOf(building->combatHeroData);
        building->combatMonsterDataUniqueID = IdOf(building->combatMonsterData);
        building->combatLootDataUniqueID = IdOf(building->combatLootData);
    }
}

/// Leaves room for those that are still to come.
constexpr int LARGEST_ID = 1'000'000'000;

// The type is mended first because the level and inventory rules below look at it.
void BuildingData::MendAfterReading()
{
    if (bType < BuildingType::EMPTY_CITY || bType >= BuildingType::MAX)
        bType = BuildingType::EMPTY_CITY;
    // The ceiling also keeps uniqueID + 1 in PostLoadGame from overflowing an int.
    uniqueID = std::clamp(uniqueID, 0, LARGEST_ID);
    for (const Ref<InventoryItemData>& item : inventoryList)
        item->uniqueID = std::clamp(item->uniqueID, 0, LARGEST_ID);
    level = std::clamp(level, bType == BuildingType::STATUE ? 0 : 1, 99);
    levelXP = std::max(levelXP, 0);
    cachedGold = std::max(cachedGold, 0);
    constexpr int MOST_SLOTS = 20;
    inventorySlotsSize = std::clamp(inventorySlotsSize, 0, MOST_SLOTS);
    if (bType != BuildingType::CASTLE) // its relics need no slots
    {
        // Items beyond the twentieth are cut off, then the slots grow to hold what is left: 25
        // items in 12 slots become 20 items in 20 slots.
        inventoryList.resize(std::min<size_t>(inventoryList.size(), MOST_SLOTS));
        inventorySlotsSize = std::max(inventorySlotsSize, static_cast<int>(inventoryList.size()));
    }
    customerSlotsSize = std::clamp(customerSlotsSize, 0, 10);
    employeeSlotsSize = std::clamp(employeeSlotsSize, 0, EMPLOYEE_SLOTS_MAX + EMPLOYEE_SLOTS_CASTLE_ADDITIONAL);
    reproductionSlots = std::clamp(reproductionSlots, 0, 99);
    deleteBorder = std::clamp(deleteBorder, 0, 99);
    combatPhase = std::clamp(combatPhase, CombatPhase::BEGIN, CombatPhase::OVER);
    for (float* bonus :
         { &currentServiceMoneyBonus, &currentServiceCustomerSpeedBonus, &currentServiceProductionSpeedBonus })
        *bonus = std::clamp(*bonus, 0.0f, 100.0f);
    specialFunctionCooldown = std::max(specialFunctionCooldown, 0);
    automoveFlags &= AUTO_MOVE_DUNGEON1 | AUTO_MOVE_DUNGEON2 | AUTO_MOVE_DUNGEON3 | AUTO_MOVE_DUNGEON4;
    buildingSlotID = isStored ? 0 : std::clamp(buildingSlotID, 0, 99);
    // Old saves hold pixels.
    if (positionY > CityMapManager::TILESIZE)
    {
        // positionY alone decides whether both coordinates are pixels, so a tile row must not
        // exceed TILESIZE. Flooring gives whole tiles: three and a half tiles' worth of pixels
        // becomes 3.
        positionX = std::floor(positionX / CityMapManager::TILESIZE);
        positionY = std::floor(positionY / CityMapManager::TILESIZE);
    }
}

// The first pass mends every building and lifts both counters above the IDs in use, so a saved
// counter of 5 beside a building with ID 9 becomes 10. It must finish before linking starts,
// because LinkItems may look up a building further down the list.
void BuildingManager::PostLoadGame()
{
    std::set<int> heroesAdmitted, employeesPlaced;
    currentUniqueItemIDCount = std::clamp(currentUniqueItemIDCount, 0, LARGEST_ID);
    currentUniqueBuildingIDCount = std::clamp(currentUniqueBuildingIDCount, 0, LARGEST_ID);
    for (const Ref<BuildingData>& building : buildingList)
    {
        building->MendAfterReading();
        currentUniqueBuildingIDCount = std::max(currentUniqueBuildingIDCount, building->uniqueID + 1);
        for (const Ref<InventoryItemData>& item : building->inventoryList)
            currentUniqueItemIDCount = std::max(currentUniqueItemIDCount, item->uniqueID + 1);
    }
    // A copy: whatever is placed may ask for the list.
    for (const Ref<BuildingData>& building : std::vector(buildingList))
    {
        // LinkStaff asks the behavior for the number of slots, so it has to exist by then.
        AddBehaviorByType(building, building->bType);
        building->behavior->Init();
        PlaceAfterLoad(*building);
        LinkHeroes(*building, heroesAdmitted);
        LinkStaff(*building, employeesPlaced);
        LinkItems(*building);
        building->RestoreSpecials();
        if (building->HasSpecialEvent())
            building->WatchSpecialCooldown();
        // A fight resumes only if its hero made it back into this building's customers, which is
        // why this follows LinkHeroes. Monster and loot are sought in the same building's
        // inventory.
        if (HeroData* fighter = FindCustomer(*building, building->combatHeroDataUniqueID))
        {
            building->combatHeroData = fighter;
            building->combatMonsterData = building->FindItemByID(building->combatMonsterDataUniqueID);
            building->combatLootData = building->FindItemByID(building->combatLootDataUniqueID);
        }
    }
    UpdateSuperTraderPower();
    GameEventManager::instance->Register(this);
}

// A building outside the inclusive bounds goes into storage. Slot 0 matches what MendAfterReading
// sets for stored buildings.
void BuildingManager::PlaceAfterLoad(BuildingData& building)
{
    using Map = CityMapManager;
    const bool onMap = building.positionX >= Map::BUILDING_AREA_MIN_X &&
                       building.positionX <= Map::BUILDING_AREA_MAX_X &&
                       building.positionY >= Map::BUILDING_AREA_MIN_Y && building.positionY <= Map::BUILDING_AREA_MAX_Y;
    if (onMap && !building.isStored)
    {
        CreateBuilding(building.positionX, building.positionY, &building, true);
        return;
    }
    building.isStored = true;
    building.buildingSlotID = 0;
}

void BuildingManager::LinkHeroes(BuildingData& building, std::set<int>& admitted)
{
    const HeroManager& heroes = *Game().heroManager;
    if (!HasCustomers(building))
    {
        building.customersUniqueID.clear();
        building.rejectedUniqueID.clear();
        building.hasSuperVillain = false;
    }
    // Customers come first, so a hero saved in both lists stays a customer and is dropped from the
    // rejected.
    building.customers = FindHeroes(building.customersUniqueID, admitted);
    building.rejected = FindHeroes(building.rejectedUniqueID, admitted);
    // The villain bypasses the admitted set: in a shop it is among the customers too and would be
    // turned away as a duplicate.
    building.superVillain = building.hasSuperVillain ? heroes.FindHeroById(building.superVillainID) : nullptr;
    if (!building.superVillain)
    {
        building.hasSuperVillain = false;
        building.superVillainID = -1;
    }
    // Searched among the admitted customers, so nobody is served who isn't one of them; service
    // without a customer is then switched off.
    building.currentCustomer = FindCustomer(building, building.currentCustomerUniqueID);
    building.inService = building.inService && building.currentCustomer;
}

void BuildingManager::LinkStaff(BuildingData& building, std::set<int>& placed)
{
    building.employeesSlotsSizeMax = building.behavior->GetMaxEmployeeSlots();
    building.employees.assign(building.employeesSlotsSizeMax, nullptr);
    if (!HasStaff(building))
        return;
    // Saved IDs past the last slot are ignored. With three slots and IDs {7, 8, 7}, employee 7
    // takes slot 0, 8 takes slot 1 and slot 2 stays empty.
    const size_t saved = std::min(building.employees.size(), building.employeesUniqueIDs.size());
    for (size_t slot = 0; slot < saved; ++slot)
    {
        EmployeeData* employee = Game().employeeManager->FindEmployeeById(building.employeesUniqueIDs[slot]);
        if (employee && placed.insert(employee->uniqueID).second)
            building.employees[slot] = employee;
    }
}

void BuildingManager::LinkItems(BuildingData& building)
{
    // Both counts are rebuilt from the items, so they match the loaded inventory.
    building.reproductionSlotsUsed = 0;
    building.bossCount = 0;
    for (const Ref<InventoryItemData>& item : building.inventoryList)
    {
        item->producedBy = Game().employeeManager->FindEmployeeById(item->producedByUniqueID);
        item->producedIn = FindBuildingByID(item->producedInUniqueID);
        item->currentLocation = &building;
        item->CompleteData();
        building.reproductionSlotsUsed += item->reproduceMe;
        building.bossCount += building.IsDungeon() && item->IsBoss();

        // Whoever was making it may have gone, or have lost it from its hands.
        if (item->isReady)
            continue;
        EmployeeData* producer = item->producedBy;
        // Needs LinkStaff to have run. An unready item whose maker isn't employed here is marked
        // for deletion; if the maker is here but holds another item, this one goes back to the
        // queue.
        if (!producer || !building.FindEmployeeByID(producer->uniqueID))
            item->deleteMe = true;
        else if (producer->workItem != item.Get())
        {
            item->inProduction = false;
            item->inProductionQueue = true;
        }
    }
}

// Derives each employee's workplace from the slot it fills; LinkStaff sets the slot alone.
void BuildingManager::VerifyEmployees()
{
    for (const Ref<BuildingData>& building : buildingList)
        for (const Link<EmployeeData>& employee : building->employees)
            if (employee)
                employee->workSpace = building;
    UpdateRoyalSpeedEffect();
}

void BuildingManager::VerifyHeroes()
{
    for (const Ref<BuildingData>& building : buildingList)
    {
        for (const Link<HeroData>& hero : building->customers)
            if (hero)
                hero->inBuilding = true;
        // A dungeon's villain isn't put in the customer list on arrival, so it is marked
        // separately.
        if (building->superVillain)
            building->superVillain->inBuilding = true;
    }
}

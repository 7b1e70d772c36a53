#include "support/TownCheck.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "items/InventoryItemData.h"

#include <algorithm>
#include <cmath>
#include <sstream>

namespace
{
template <class... Words>
std::string Say(const Words&... words)
{
    std::ostringstream text;
    (text << ... << words);
    return text.str();
}

/// What the player can spend.
TownCheck::Belongings LookIntoPurse()
{
    const PlayerData& player = *Game().playerData;
    return {
        { "gold", player.gold },
        { "diamonds", player.diamonds },
        { "unicorn charges", player.sendUnicorn },
        { "unicorn food", player.unicornFood },
        { "season currency", player.seasonCurrency },
        { "worker points", player.workerPoints },
        { "dark seeds", player.darkSeeds },
        { "dark flowers", player.darkFlowers },
    };
}

std::string LookAtPlayer()
{
    const PlayerData& player = *Game().playerData;
    TownCheck::Belongings amounts = LookIntoPurse();
    amounts.insert({ { "bonus gold", player.bonusGold },
                     { "points", player.cityLevelXPLong },
                     { "all points", player.totalCityXPLong } });
    for (const auto& [name, amount] : amounts)
        if (amount < 0)
            return Say(amount, " ", name);
    if (player.heroCount != static_cast<int>(Game().heroManager->heroList.size()))
        return Say(player.heroCount, " heroes are counted, ", Game().heroManager->heroList.size(), " are there");
    return {};
}

std::string LookAtStaff(const BuildingData& building)
{
    for (const EmployeeData* employee : building.employees)
    {
        if (!employee)
            continue;
        if (employee->workSpace != &building)
            return Say("employee ", employee->uniqueID, " doesn't know where it works");
        const InventoryItemData* item = employee->workItem;
        if (item && item->producedBy != employee)
            return Say("employee ", employee->uniqueID, " works on what somebody else makes");
    }
    return {};
}

std::string LookAtGoods(const BuildingData& building)
{
    int again = 0;
    for (const Ref<InventoryItemData>& item : building.inventoryList)
    {
        if (!item || item->HasLeft())
            return "an item is there that has left the game";
        if (item->currentLocation != &building)
            return Say("item ", item->uniqueID, " doesn't know where it is");
        if (item->stackSize < 0)
            return Say("item ", item->uniqueID, " has ", item->stackSize, " pieces");
        again += item->reproduceMe;
    }
    if (again != building.reproductionSlotsUsed)
        return Say(again, " items are to be made again, ", building.reproductionSlotsUsed, " are counted");
    const int goods = static_cast<int>(building.inventoryList.size());
    const bool hasShelf = building.inventorySlotsSize > 0 && building.bType != BuildingType::CASTLE; // relics need none
    if (hasShelf && goods > building.inventorySlotsSize)
        return Say(goods, " items in ", building.inventorySlotsSize, " slots");
    return {};
}

std::string LookAtFight(const BuildingData& building)
{
    if (building.currentCustomer && !std::ranges::count(building.customers, building.currentCustomer))
        return "a hero is served who isn't there";
    if (building.inService && !building.currentCustomer)
        return "nobody is being served";
    if (building.combatHeroData && !std::ranges::count(building.customers, building.combatHeroData) &&
        building.combatHeroData != building.superVillain)
        return "a hero fights who isn't there";
    return {};
}

std::string LookAtBuildings()
{
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
    {
        std::string wrong = LookAtStaff(*building);
        for (const auto& look : { LookAtGoods, LookAtFight })
            if (wrong.empty())
                wrong = look(*building);
        if (building->cachedGold < 0)
            wrong = Say(building->cachedGold, " gold waits");
        if (!building->isStored && !building->building)
            wrong = "it stands nowhere";
        if (!wrong.empty())
            return Say("Building ", building->uniqueID, " of type ", static_cast<int>(building->bType), ": ", wrong);
    }
    return {};
}

/// How often the buildings count the hero among those inside.
int CountInside(const HeroData& hero)
{
    int count = 0;
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        count += std::max<int>(std::ranges::count(building->customers, &hero), building->superVillain == &hero);
    return count;
}

/// Then no hero can pay, which is the player's own choice.
bool HasShutAllShops()
{
    int shut = 0;
    for (const BuildingData* building : Game().buildingManager->buildingList)
    {
        if (building->bType < BuildingType::POTION_SHOP || building->bType > BuildingType::TEMPLE)
            continue;
        if (!building->isStored && !building->isClosed)
            return false;
        ++shut;
    }
    return shut > 0;
}
}

std::string TownCheck::LookAtHeroes(float seconds)
{
    constexpr float LONGEST_WAIT = 20.0f, LONGEST_VISIT = 900.0f;
    std::map<int, Walker> still;
    for (const Ref<HeroData>& hero : Game().heroManager->heroList)
    {
        const std::string name = Say("Hero ", hero->uniqueID, ": ");
        if (!hero->unit || hero->unit->heroData != hero)
            return name + "it has no figure";
        const Vector2 place{ hero->unit->GetPositionX(), hero->unit->GetPositionY() };
        if (!(std::fabs(place.x) < 5000.0f && std::fabs(place.y) < 5000.0f))
            return Say(name, "it is at ", place.x, ", ", place.y);
        if (const int inside = CountInside(*hero); inside != hero->inBuilding)
            return Say(name, "it is in ", inside, " buildings and says ", hero->inBuilding);
        if (hero->gold < 0)
            return Say(name, hero->gold, " gold");

        Walker& walker = still[hero->uniqueID];
        if (const auto before = walkers.find(hero->uniqueID); before != walkers.end())
            walker = before->second;
        const bool waits = !hero->inBuilding && walker.place == place;
        walker.waiting = waits ? walker.waiting + seconds : 0.0f;
        walker.inside = hero->inBuilding ? walker.inside + seconds : 0.0f;
        walker.place = place;
        if (walker.waiting > LONGEST_WAIT)
            return Say(name, "it stands still at ", place.x, ", ", place.y);
        if (walker.inside > LONGEST_VISIT)
            return name + "it never comes out of a building";
    }
    if (still.size() != Game().heroManager->heroList.size())
        return "Two heroes have the same number";
    walkers = std::move(still);
    return {};
}

std::string TownCheck::Look(float seconds)
{
    std::string wrong = LookAtPlayer();
    if (wrong.empty())
        wrong = LookAtBuildings();
    if (wrong.empty())
        wrong = LookAtHeroes(Game().IsPaused() ? 0.0f : seconds);
    return wrong;
}

TownCheck::Belongings TownCheck::CountBelongings()
{
    Belongings all = LookIntoPurse();
    for (const BuildingData* building : Game().buildingManager->buildingList)
        for (const InventoryItemData* item : building->inventoryList)
            if (!building->IsDungeon()) // a fight goes on while everything else stands still
                all["goods of kind " + std::to_string(static_cast<int>(item->inventoryItem))] += item->stackSize;
    for (const EmployeeData* employee : Game().employeeManager->employeeList)
    {
        all["employees at work"] += employee->workSpace ? 1 : 0;
        all["goods in the making"] += employee->workItem ? 1 : 0;
    }
    return all;
}

std::string EarningsCheck::Look(float seconds)
{
    constexpr float LONGEST = 3600.0f;
    const PlayerData& player = *Game().playerData;
    if (player.gold > gold || player.totalCityXPLong > points)
        idle = 0.0f;
    else if (!HasShutAllShops())
        idle += seconds;
    Forget();
    return idle > LONGEST ? "An hour has brought neither gold nor research points" : "";
}

void EarningsCheck::Forget()
{
    gold = Game().playerData->gold;
    points = Game().playerData->totalCityXPLong;
}

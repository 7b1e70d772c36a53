/*
 * Lists the game's screens as a table of a name, the member of the game manager that holds the
 * screen, and a function that opens it. A caller takes the table from EveryScreen, calls a row's
 * open with the running game and then looks at the place the row names. The openers take their
 * buildings and employees from the game's own lists, so a loaded town must be there first. Several
 * rows share one place, which leaves the name as the only thing that tells them apart.
 */
#include "support/EveryScreen.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/SimulationEarnings.h"
#include "items/TreasureData.h"
#include "ui/hud/BottomBarManager.h"

namespace
{
using Bar = BottomBarManager;

// The first of the group in list order. Without one it falls back to the front of the list, so the
// list must not be empty.
BuildingData* Building(BuildingGroup group)
{
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        if (building->bGroup == group)
            return building;
    return Game().buildingManager->buildingList.front();
}

EmployeeData* Employee()
{
    return Game().employeeManager->employeeList.front();
}

// The tab is a template argument because a row stores a plain function pointer, which can't carry
// a value along. OpenBuilding and OpenFirst work the same way.
template <Tab TAB>
void OpenTab(GameManager& game)
{
    game.bottomBarManager->SwitchTab(TAB);
}

template <BuildingGroup GROUP>
void OpenBuilding(GameManager& game)
{
    game.UpdateOrCreateBuildingMenu(Building(GROUP), true);
}

template <BuildingType TYPE>
void OpenFirst(GameManager& game)
{
    game.UpdateOrCreateBuildingMenu(game.buildingManager->GetBuildingByType(TYPE), true);
}

// Gives each type of building in the town some earnings, so the result screen has a line's worth
// of numbers for all of them.
void WelcomeBack(GameManager& game)
{
    SimulationEarnings earnings;
    earnings.gold = 1'234'567;
    earnings.ap = 7'654'321;
    for (const Ref<BuildingData>& building : game.buildingManager->buildingList)
    {
        const int type = static_cast<int>(building->bType);
        // The arrays go by type, not by building: a second building of the same type writes the
        // same numbers again and adds nothing.
        earnings.buildingGoldCount[type] = earnings.buildingAPCount[type] = 123;
        earnings.buildingGoldSum[type] = earnings.buildingAPSum[type] = 123'456;
    }
    game.CreateSimulationResultScreen(earnings);
}

void OpenChest(GameManager& game)
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreateSilverChest(10, -1.0f);
    game.CreateTreasureCollect(chest);
}

// The places are pointers to members, so the table needs no game to exist; they are read from
// whichever game is running. The lambdas capture nothing, or they wouldn't turn into function
// pointers.
const Screen SCREENS[] = {
    { "shop", &GameManager::menuShop, OpenTab<Bar::TAB_SHOP> },
    { "employees", &GameManager::menuEmployees, OpenTab<Bar::TAB_EMPLOYEES> },
    { "quests", &GameManager::menuQuests, OpenTab<Bar::TAB_QUESTS> },
    { "social", &GameManager::menuSocial, OpenTab<Bar::TAB_SOCIAL> },
    { "shop-menu", &GameManager::menuBuilding, OpenBuilding<BuildingGroup::CITY_BUILDING> },
    { "dungeon-menu", &GameManager::menuBuilding, OpenBuilding<BuildingGroup::DUNGEON> },
    { "castle-menu", &GameManager::menuBuilding, OpenFirst<BuildingType::CASTLE> },
    { "statue-menu", &GameManager::menuBuilding, OpenFirst<BuildingType::STATUE> },
    { "vault-menu", &GameManager::menuBuilding, OpenFirst<BuildingType::VAULT> },
    { "build", &GameManager::buildingSelect,
      [](GameManager& game) { game.CreateBuildingSelectMenu(0, 0, Building(BuildingGroup::EMPTY)); } },
    { "building-card", &GameManager::buildingCard,
      [](GameManager& game) { game.CreateBuildingCard(Building(BuildingGroup::CITY_BUILDING), 100, true, false); } },
    { "employee-card", &GameManager::employeeCard, [](GameManager& game) { game.CreateEmployeeCard(Employee()); } },
    { "employee-choice", &GameManager::employeeSelect,
      [](GameManager& game) { game.CreateEmployeeSelectMenu(Building(BuildingGroup::CITY_BUILDING), 0); } },
    { "heroes", &GameManager::heroList, [](GameManager& game) { game.CreateHeroListMenu(nullptr); } },
    { "hero-board", &GameManager::heroSelectOverlay, [](GameManager& game) { game.CreateHeroSelectOverlay(); } },
    { "challenge-rewards", &GameManager::dailyChallengeRewardList,
      [](GameManager& game) { game.CreateDailyChallengeRewardMenu(1); } },
    { "challenge", &GameManager::dailyChallengeOverview,
      [](GameManager& game) { game.CreateDailyChallengeOverviewMenu(); } },
    { "options", &GameManager::menuConfig, [](GameManager& game) { game.CreateConfigMenu(); } },
    { "legal", &GameManager::menuLegal, [](GameManager& game) { game.CreateLegalMenu(); } },
    { "welcome-back", &GameManager::simulationResultScreen, WelcomeBack },
    { "chest", &GameManager::treasureCollect, OpenChest },
};
}

std::span<const Screen> EveryScreen()
{
    // A view of the static array: nothing is copied, and it stays valid after the call.
    return SCREENS;
}

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/PrefabFactory.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/SimulationEarnings.h"
#include "items/TreasureData.h"
#include "support/ScreenCheck.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

namespace
{
using Bar = BottomBarManager;

/// A screen that the game can open. What isn't built yet has no template, and is looked at as soon as it has one.
struct Screen
{
    const char *name, *prefab;
    Link<SceneObject> GameManager::*place;
    void (*open)(GameManager&);
};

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

void WelcomeBack(GameManager& game)
{
    SimulationEarnings earnings;
    earnings.gold = 1'234'567;
    earnings.ap = 7'654'321;
    for (const Ref<BuildingData>& building : game.buildingManager->buildingList)
    {
        const int type = static_cast<int>(building->bType);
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

const Screen screens[] = {
    { "shop", PrefabFactory::MENU_SHOP, &GameManager::menuShop, OpenTab<Bar::TAB_SHOP> },
    { "employees", PrefabFactory::MENU_EMPLOYEES, &GameManager::menuEmployees, OpenTab<Bar::TAB_EMPLOYEES> },
    { "quests", PrefabFactory::MENU_QUESTS, &GameManager::menuQuests, OpenTab<Bar::TAB_QUESTS> },
    { "social", PrefabFactory::MENU_SOCIAL, &GameManager::menuSocial, OpenTab<Bar::TAB_SOCIAL> },
    { "shop-menu", PrefabFactory::MENU_FORGE, &GameManager::menuBuilding, OpenBuilding<BuildingGroup::CITY_BUILDING> },
    { "dungeon-menu", PrefabFactory::MENU_FORGE, &GameManager::menuBuilding, OpenBuilding<BuildingGroup::DUNGEON> },
    { "build", PrefabFactory::MENU_BUILDING_SELECT, &GameManager::buildingSelect,
      [](GameManager& game) { game.CreateBuildingSelectMenu(0, 0, Building(BuildingGroup::EMPTY)); } },
    { "building-card", PrefabFactory::BUILDING_CARD, &GameManager::buildingCard,
      [](GameManager& game) { game.CreateBuildingCard(Building(BuildingGroup::CITY_BUILDING), 100, true, false); } },
    { "employee-card", PrefabFactory::EMPLOYEE_CARD, &GameManager::employeeCard,
      [](GameManager& game) { game.CreateEmployeeCard(Employee()); } },
    { "employee-choice", PrefabFactory::MENU_EMPLOYEE_SELECT, &GameManager::employeeSelect,
      [](GameManager& game) { game.CreateEmployeeSelectMenu(Building(BuildingGroup::CITY_BUILDING), 0); } },
    { "heroes", PrefabFactory::MENU_HERO_LIST, &GameManager::heroList,
      [](GameManager& game) { game.CreateHeroListMenu(nullptr); } },
    { "hero-board", PrefabFactory::HERO_SELECT_OVERLAY, &GameManager::heroSelectOverlay,
      [](GameManager& game) { game.CreateHeroSelectOverlay(); } },
    { "challenge-rewards", PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST, &GameManager::dailyChallengeRewardList,
      [](GameManager& game) { game.CreateDailyChallengeRewardMenu(1); } },
    { "challenge", PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW, &GameManager::dailyChallengeOverview,
      [](GameManager& game) { game.CreateDailyChallengeOverviewMenu(); } },
    { "options", PrefabFactory::MENU_CONFIG, &GameManager::menuConfig,
      [](GameManager& game) { game.CreateConfigMenu(); } },
    { "legal", PrefabFactory::MENU_LEGAL, &GameManager::menuLegal, [](GameManager& game) { game.CreateLegalMenu(); } },
    { "welcome-back", PrefabFactory::SIMULATION_RESULT_SCREEN, &GameManager::simulationResultScreen, WelcomeBack },
    { "chest", PrefabFactory::TREASURE_COLLECT_SCREEN, &GameManager::treasureCollect, OpenChest },
};
}

TEST(ScreenFactory, EveryScreenFitsInEverySize)
{
    InEverySize(
        [](ScreenCheck& check) {
            for (const Screen& screen : screens)
            {
                if (!PrefabFactory::Exists(screen.prefab))
                    continue;
                screen.open(Game());
                check.game.Seconds(3.0f); // some come in slowly
                check.Look(screen.name, Game().*screen.place);
                Game().CloseAllScreens();
                Game().bottomBarManager->SwitchTab(Bar::TAB_MY_CITY);
                check.game.Seconds(0.5f);
                EXPECT_FALSE(Game().IsPaused()) << screen.name;
            }
        },
        "grown");
}

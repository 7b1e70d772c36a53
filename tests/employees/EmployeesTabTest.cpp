/*
 * Tests the employees tab as a whole: the grids of hired and not yet hired people, their order,
 * the boxes above them and the mystery box. Helpers switch to the tab, scroll a tile or a box into
 * reach and return a position that the driver can tap. The lists are changed through employees,
 * player data and events, and the tests then let the game take some steps before they look, since
 * the tab catches up with the data while it is updated. The last test also saves, restarts and
 * loads in the middle of opening a chest.
 */
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/MenuComponentEmployeeList.h"
#include "employees/screens/MenuComponentSuperEmployeeList.h"
#include "employees/screens/MenuEmployees.h"
#include "items/screens/MenuComponentMysteryChest.h"
#include "shop/screens/MenuComponentSpecialOffer.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace
{
constexpr int TRADER = EmployeeManager::SPECIAL_START_SUPER_TRADERS;

// Looked up at each call, so a test that restarts and loads the game reaches the current manager
// afterwards.
EmployeeManager& Manager()
{
    return *Game().employeeManager;
}

MenuEmployees& TheTab()
{
    return *Game().menuEmployees->Get<MenuEmployees>();
}

void ShowTab(Driver& game)
{
    Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_EMPLOYEES);
    game.Seconds(1.0f);
}

/// Scrolls until it is in the middle of the screen, as far as that goes.
Vector2 ScrollTo(Driver& game, const SceneObject& object, Vector3 point = { 100.0f, 130.0f, 0.0f })
{
    // Shifts the content by the distance that is missing: a point at height 300 moves it by 660.
    // The steps let the scrolling take effect, and the point is then read again, because at the
    // ends of the list it may not get as far as 960.
    TheTab().contentY += 960.0f - object.ToWorld(point).y;
    game.Steps(2);
    const Vector3 place = object.ToWorld(point);
    return { place.x, place.y };
}

// The employee must already have a tile among the collected ones, as the result of FindTile is
// used without a check.
Vector2 ScrollToTile(Driver& game, const EmployeeData& employee)
{
    return ScrollTo(game, *TheTab().employeeList->collected.grid->FindTile(&employee)->sceneObject);
}

// Goes back to the start of the list first, because a test may have scrolled down to a tile
// before. The key is translated, so the button is found by the text the player reads.
void TapOnBox(Driver& game, const char* key)
{
    TheTab().ResetScrollPosition();
    game.Seconds(0.3f);
    game.TapText(GetText(key));
    game.Seconds(0.3f);
}

/// As the eye reads them.
bool StandInOrder(const EmployeeGrid& grid, EmployeeSortMode mode)
{
    // Height is negated so that sorting puts the upper rows first, and within a row the smaller x
    // comes first. Tiles at (0, -200), (220, 0) and (0, 0) are thus read as (0, 0), (220, 0), (0,
    // -200). Their sort indices must then never fall; equal neighbours are fine.
    std::vector<std::tuple<float, float, int>> tiles;
    for (const auto& cell : grid.itemList)
        tiles.emplace_back(-cell.item->Position().y, cell.item->Position().x,
                           cell.item->Get<ItemEmployee>()->employeeData->GetSortIndex(mode));
    std::ranges::sort(tiles);
    return std::ranges::is_sorted(tiles, {}, [](const auto& tile) { return std::get<2>(tile); });
}

// Counts points over the whole catalogue, hired or not, so that a test can tell what the mystery
// box took and gave without knowing whose points changed.
int AllPoints()
{
    int points = 0;
    for (const EmployeeData* employee : Manager().employeeList)
        points += employee->pointsAvailable;
    return points;
}
}

TEST(EmployeesTab, FitsWithAllItsBoxes)
{
    InEverySize(
        [](ScreenCheck& check) {
            PlayerData& player = *Game().playerData;
            player.stFreePicksAvailable = player.stImprovementsAvailable = 2;
            // Leaves more than the 999 points that are put into the mystery box below.
            Employee(0).AddCollected(1500);
            Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_EMPLOYEES);
            check.Look("employees", Game().menuEmployees);
            SendEvent(GAME_EVENT_START_MYSTERY_CHEST);
            Manager().AddToMysteryBox(Employee(0), 999);
            check.Look("employees-filling", Game().menuEmployees);
        },
        "grown");
}

TEST(EmployeesTab, WhoeverJoinsMovesIntoTheTeamAlsoBehindAnotherTab)
{
    LoadedGame game;
    MenuComponentEmployeeList& list = *TheTab().employeeList;
    EmployeeData& newcomer = Employee(TRADER);
    // The tile count before anybody joins, to show that being collected twice adds a single tile.
    const int before = list.collected.grid->CellCount();
    newcomer.SetAvailable();
    Employee(86).SetAvailable();
    game.Steps(2);
    ASSERT_TRUE(list.notCollected.grid->FindTile(&newcomer));
    // A grid that can't be seen must not catch taps meant for the tab in front.
    EXPECT_FALSE(Game().inputControlManager->IsRegistered(list.notCollected.grid.Get())) << "the tab is hidden";

    newcomer.AddCollected(0);
    newcomer.AddCollected(5);
    // Takes 86 out of the offered ones again. With the newcomer in the team nobody is left there,
    // and the heading has to go as well.
    SendEvent(GAME_EVENT_SEASON_SHOP_TIME_OUT);
    ShowTab(game);
    EXPECT_FALSE(game.Shows(GetText("NOT_IN_YOUR_TEAM")));
    EXPECT_EQ(list.collected.grid->CellCount(), before + 1);
    EXPECT_TRUE(StandInOrder(*list.collected.grid, EmployeeSortMode::BY_BUILDING));
    EXPECT_TRUE(list.collected.grid->FindTile(&newcomer)->HasNewBadge());

    // Opening the card is what removes the badge from the tile.
    game.Tap(ScrollToTile(game, newcomer));
    game.Seconds(0.3f);
    EXPECT_TRUE(game.Shows(newcomer.GetName()));
    EXPECT_FALSE(list.collected.grid->FindTile(&newcomer)->HasNewBadge());
}

TEST(EmployeesTab, TheTutorialsHandPointsAtTheFirstEmployee)
{
    LoadedGame game;
    ShowTab(game);
    TutorialManager& tutorial = *Game().tutorialManager;
    MenuComponentEmployeeList& list = *TheTab().employeeList;
    const SceneObject& tile = *list.collected.grid->FindTile(&Employee(0))->sceneObject;
    tutorial.currentTutorial = Make<TutorialData>();
    tutorial.currentTutorial->tutorialEvent = TutorialEvent::TUTORIAL_OPEN_CHEST;
    tutorial.currentTutorialPointer = TutorialPointer::POINT_TO_EMPLOYEE_TAB;
    // The list is updated by hand, so the hand is looked for before the game takes a step of its
    // own with this made-up tutorial.
    list.Update(0.0f);
    EXPECT_TRUE(tile.GetInChildren<TutorialPointerHand>());
    tutorial.currentTutorial = nullptr;
    game.Seconds(0.5f);
    EXPECT_FALSE(tile.GetInChildren<TutorialPointerHand>());
}

TEST(EmployeesTab, TheSortButtonTurnsTheOrder)
{
    LoadedGame game({ .town = "grown" });
    ShowTab(game);
    const MenuComponentEmployeeList::Section& team = TheTab().employeeList->collected;
    EXPECT_TRUE(StandInOrder(*team.grid, EmployeeSortMode::BY_BUILDING));
    // The extra button sits in the header of the section, not in a tile, so a point of its own is
    // passed along.
    game.Tap(ScrollTo(game, *team.header->extraButton->sceneObject, { 64.0f, 32.0f, 0.0f }));
    // Gives the tiles time to reach their new places, since StandInOrder goes by where they stand.
    game.Seconds(2.0f);
    EXPECT_EQ(Manager().sortModeCollected, EmployeeSortMode::BY_QUALITY);
    EXPECT_TRUE(StandInOrder(*team.grid, EmployeeSortMode::BY_QUALITY));
}

TEST(EmployeesTab, BoxesComeAndGoInTheirOrder)
{
    LoadedGame game({ .town = "grown" });
    PlayerData& player = *Game().playerData;
    const MenuEmployees& tab = TheTab();
    ShowTab(game);
    player.santaSpecialOfferRunning = true;
    player.santaSpecialOfferTimeTick = GameManager::Now();
    game.Steps(2);
    ASSERT_EQ(tab.specialOffer->offerType, UniqueOfferType::SANTA_WINTER_OFFER);

    // The Santa offer has to end before the trader's can take its place in the same box.
    player.EndSantaOffer();
    player.superTraderOfferRunning = true;
    player.superTraderOfferTimeTick = GameManager::Now();
    // Decides which trader is offered; 84 leads to the offer type checked below.
    player.lastSuperTraderOffer = 84;
    game.Seconds(0.5f);
    ASSERT_EQ(tab.componentList.size(), 4u);
    EXPECT_EQ(tab.specialOffer->offerType, UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_84);
    EXPECT_EQ(tab.componentList[1].component, tab.mysteryBox->sceneObject);
    EXPECT_EQ(tab.componentList[2].component, tab.superEmployeeList->sceneObject);

    player.superTraderOfferRunning = false;
    player.superTraderOfferRunningOver = true;
    // The break before the traders are offered again counts from this moment.
    player.superTraderOfferRemoveTimeTick = GameManager::Now();
    SendEvent(GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
    game.Seconds(1.0f);
    EXPECT_FALSE(tab.specialOffer || tab.superEmployeeList);
    // Moves the clock ahead by the whole break instead of playing through it.
    game.engine->clock.Advance(MenuEmployees::OFFER_SHOW_AGAIN_IN);
    game.Steps(2);
    ASSERT_TRUE(tab.superEmployeeList);

    for (int id = TRADER; id <= EmployeeManager::SPECIAL_END_SUPER_TRADERS; ++id)
    {
        // The last trader joins while the shop is in front, so the tab must notice on its return
        // that nobody is left.
        if (id == EmployeeManager::SPECIAL_END_SUPER_TRADERS) // hired in the shop
            Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_SHOP);
        Employee(id).AddCollected(0);
        Manager().UpdateNotCollectedCount();
        game.Seconds(0.5f);
    }
    ShowTab(game);
    EXPECT_FALSE(tab.superEmployeeList) << "nobody is left to offer";
}

TEST(EmployeesTab, TheMysteryBoxIsFilledByTapsAndPaysOnce)
{
    LoadedGame game({ .town = "grown" });
    EmployeeData& giver = Employee(0);
    // Tops the giver up to exactly 200 points, whatever the loaded game had given.
    giver.AddCollected(200 - giver.pointsAvailable);
    ShowTab(game);
    TapOnBox(game, "FILL_MYSTERY_BOX");
    TapOnBox(game, "START_MYSTERY_BOX");
    EXPECT_TRUE(game.Shows(GetText("MYSTERY_BOX_NOT_FILLED")));
    game.Seconds(3.5f);

    game.Tap(ScrollToTile(game, giver));
    EXPECT_EQ(Manager().mysteryBoxInputTotal, 1);
    TapOnBox(game, "ABORT");
    EXPECT_EQ(giver.markedForMysteryBox, 0);

    TapOnBox(game, "FILL_MYSTERY_BOX");
    // Five seconds are long enough to give everything, and the total stops at the stock of 200.
    game.Hold(ScrollToTile(game, giver), 5.0f);
    EXPECT_EQ(Manager().mysteryBoxInputTotal, 200);
    // Points marked for the box still count as available until the box is accepted, so the 200 are
    // subtracted here beforehand.
    const int others = AllPoints() - 200;
    TapOnBox(game, "START_MYSTERY_BOX");
    SendEvent(GAME_EVENT_ACCEPT_MYSTERY_CHEST);
    ASSERT_TRUE(Game().showTreasureCollect);
    EXPECT_EQ(AllPoints(), others);

    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    game.Restart();
    game.Load();
    game.Seconds(1.0f);
    ASSERT_TRUE(Game().showTreasureCollect) << "the chest outlives the program";
    // At most 60 taps, half a second apart, so a chest that never closes fails the test instead of
    // hanging it.
    for (int tap = 0; tap < 60 && Game().showTreasureCollect; ++tap)
    {
        game.Tap({ 540.0f, 960.0f });
        game.Seconds(0.5f);
    }
    game.Seconds(1.0f);
    EXPECT_FALSE(Game().showTreasureCollect);
    EXPECT_GT(AllPoints(), others);
    // The chest gives points back, but fewer than the 200 that went in.
    EXPECT_LT(AllPoints(), others + 200);

    const int diamonds = Game().playerData->diamonds;
    ShowTab(game);
    TapOnBox(game, "FILL_MYSTERY_BOX");
    EXPECT_FALSE(Manager().mysteryBoxMode);
    // The price is found by its number on the screen, and the same 48 diamonds must then be
    // missing from the account.
    game.TapText("48");
    game.Seconds(0.5f);
    EXPECT_TRUE(Manager().mysteryBoxMode);
    EXPECT_EQ(Game().playerData->diamonds, diamonds - 48);
}

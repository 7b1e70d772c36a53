/*
 * Opens and closes the game's screens. A screen has a link to its object and a flag that says it
 * is shown: Open refuses while the flag is set, and Close clears it and destroys the object. Tabs
 * and the building menu are driven by direct calls, while overlays and cards end through the
 * events hooked up in RegisterScreenEvents, which must run before the first of them closes. A
 * chest takes the place of the current tab, which comes back when no more chests wait.
 */
#include "core/GameManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "city/screens/BuildingCard.h"
#include "city/screens/MenuBuildingSelect.h"
#include "city/screens/MenuForge.h"
#include "core/ConfirmDialogs.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeCard.h"
#include "employees/screens/EmployeeCardOption.h"
#include "employees/screens/MenuEmployeeSelect.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/HeroManager.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "heroes/screens/MenuHeroList.h"
#include "heroes/screens/SimulationResultScreen.h"
#include "items/screens/TreasureCollectScreen.h"
#include "items/TreasureData.h"
#include "items/TreasureOpening.h"
#include "services/NotificationManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/screens/LevelUpScreen.h"

#include <algorithm>

namespace
{
using Hud = HUDManager;
using Bar = BottomBarManager;
using Depth = InputControlManager;

constexpr int HEROES_ON_BOARD = 4;
constexpr float HERO_BOARD_Z = 10.0f;

/// Makes the screen unless it is open.
template <class Screen>
Screen* Open(const char* prefab, Link<SceneObject>& place, bool& shown, float z)
{
    // Null tells the caller that the screen is already open, so that its set-up isn't run a second
    // time.
    if (shown)
        return nullptr;
    place = PrefabFactory::Create(prefab);
    place->SetPosition(0.0f, 0.0f, z);
    shown = true;
    return place->Get<Screen>();
}

/// The same for a screen that stops the game.
template <class Screen>
Screen* OpenPaused(const char* prefab, Link<SceneObject>& place, bool& shown, float z)
{
    Screen* screen = Open<Screen>(prefab, place, shown, z);
    // Only a newly made screen gets the component; without this check a repeated call would add
    // another to the open one.
    if (screen)
        place->Add<PausesGame>();
    return screen;
}

void HangBelowHud(SceneObject& menu)
{
    const float hud = menu.Get<BaseMenu>()->upperHudHeight;
    // With a screen height of 1000 and an upperHudHeight of 120 the menu is put at y = 880.
    menu.SetPosition(0.0f, static_cast<float>(Engine::Get().ScreenHeight()) - hud, 0.0f);
}

void OpenTab(const char* prefab, Link<SceneObject>& place, bool& shown)
{
    if (ScrollableMenu* menu = Open<ScrollableMenu>(prefab, place, shown, 0.0f))
    {
        menu->Create(Depth::SCROLLABLE_MENU_Z);
        HangBelowHud(*place);
    }
}

/// Closes at once, without its closing animation.
void Close(Link<SceneObject>& place, bool& shown)
{
    // Cleared even when there is no object, as a flag left set would keep Open from ever making
    // the screen again.
    shown = false;
    if (!place)
        return;
    // A screen without a BaseMenu is only destroyed; one that has more to tidy up must be disposed
    // of by the caller first.
    if (BaseMenu* menu = place->Get<BaseMenu>())
        menu->Dispose();
    // Asked again, in case Dispose has already done away with the object.
    if (place)
        place->Destroy();
}

void SetHudMode(HUDManager::DisplayMode mode)
{
    Game().hudManager->SetDisplayMode(mode, false);
}

void SetBarMode(HUDManager::DisplayMode mode, bool instant)
{
    Game().bottomBarManager->SetDisplayMode(mode, instant);
}
}

// ---- Tabs

void GameManager::CreateMenuShop()
{
    OpenTab(PrefabFactory::MENU_SHOP, menuShop, showMenuShop);
}

void GameManager::CreateMenuQuests()
{
    OpenTab(PrefabFactory::MENU_QUESTS, menuQuests, showMenuQuests);
}

void GameManager::CreateMenuSocial()
{
    OpenTab(PrefabFactory::MENU_SOCIAL, menuSocial, showMenuSocial);
}

void GameManager::DisposeMenuShop()
{
    Close(menuShop, showMenuShop);
}

void GameManager::DisposeMenuQuests()
{
    Close(menuQuests, showMenuQuests);
}

void GameManager::DisposeMenuSocial()
{
    Close(menuSocial, showMenuSocial);
}

/// Made once and then only shown and hidden.
void GameManager::CreateMenuEmployees()
{
    if (menuEmployees)
        return;
    OpenTab(PrefabFactory::MENU_EMPLOYEES, menuEmployees, showMenuEmployees);
    // OpenTab leaves the menu shown and its flag set. Hiding it clears the flag, and
    // ShowMenuEmployees can then bring the same object back.
    HideMenuEmployees();
}

void GameManager::ShowMenuEmployees()
{
    if (showMenuEmployees || !menuEmployees)
        return;
    // The object is made active before Show, and in HideMenuEmployees inactive only after Hide, so
    // that both run on an active menu.
    menuEmployees->SetActive(true);
    menuEmployees->Get<BaseMenu>()->Show();
    showMenuEmployees = true;
}

void GameManager::HideMenuEmployees()
{
    if (!showMenuEmployees)
        return;
    showMenuEmployees = false;
    menuEmployees->Get<BaseMenu>()->Hide();
    menuEmployees->SetActive(false);
}

void GameManager::DisposeMenuEmployees()
{
    // Unlike HideMenuEmployees this destroys the object; ShowMenuEmployees then does nothing until
    // CreateMenuEmployees has run again.
    Close(menuEmployees, showMenuEmployees);
}

// ---- The menu of a building: one object for all of them

void GameManager::UpdateOrCreateBuildingMenu(BuildingData* building, bool show)
{
    // The first call makes the menu, later ones hand it another building. With show false it is
    // made or updated all the same but ends up hidden.
    menuBuildingData = building;
    if (!menuBuilding)
    {
        MenuForge* menu = Open<MenuForge>(PrefabFactory::MENU_FORGE, menuBuilding, showMenuBuilding, 0.0f);
        if (!menu)
            return;
        menu->data = building;
        menu->Create(Depth::SCROLLABLE_MENU_Z);
    }
    else
    {
        // A menu to be shown is active again before its components are updated; a hidden one is
        // updated while it stays hidden.
        if (show)
            ShowBuildingMenu();
        menuBuilding->Get<MenuForge>()->UpdateComponents(building);
    }
    // Needed for a new menu too, since Open leaves it shown.
    if (!show)
        return HideBuildingMenu();

    HangBelowHud(*menuBuilding);
    menuBuilding->Get<MenuForge>()->ResetScrollPosition();
    // Reached only when the menu is shown, so preparing it in advance doesn't mark the building as
    // seen.
    MarkAsSeen(building->bType);
    // Set before Refresh, so that the bar is refreshed with the new value. HideBuildingMenu
    // doesn't clear it; RemoveBuildingFromBottomBar does.
    bottomBarManager->activeForgeOnCityTab = true;
    bottomBarManager->Refresh();
}

void GameManager::ShowBuildingMenu()
{
    if (showMenuBuilding || !menuBuilding)
        return;
    menuBuilding->SetActive(true);
    menuBuilding->Get<BaseMenu>()->Show();
    showMenuBuilding = true;
}

void GameManager::HideBuildingMenu()
{
    if (!showMenuBuilding)
        return;
    showMenuBuilding = false;
    menuBuilding->Get<BaseMenu>()->Hide();
    menuBuilding->SetActive(false);
}

void GameManager::DisposeBuildingMenu()
{
    Close(menuBuilding, showMenuBuilding);
}

void GameManager::RemoveBuildingFromBottomBar()
{
    bottomBarManager->activeForgeOnCityTab = false;
}

void GameManager::LeaveTabForTown()
{
    // Cleared before the tab is switched, so that SwitchTab already runs without a building on the
    // city tab.
    RemoveBuildingFromBottomBar();
    HideBuildingMenu();
    bottomBarManager->SwitchTab(TAB_MY_CITY);
    hudManager->SetDisplayMode(HUDManager::MODE_FULL, false);
}

// ---- Overlays: they close by themselves and say so

void GameManager::CreateBuildingSelectMenu(int, int, BuildingData* slot)
{
    // Checked before anything is opened, so that a slot with nothing to choose from doesn't stop
    // the game.
    if (!slot || !MenuBuildingSelect::HasChoicesFor(*slot))
        return;
    if (auto* menu = OpenPaused<MenuBuildingSelect>(PrefabFactory::MENU_BUILDING_SELECT, buildingSelect,
                                                    showBuildingSelectMenu, CityMapManager::MENU_Z))
    {
        menu->buildingData = slot;
        // The same depth stands in the list in RegisterScreenEvents, by which the flag is cleared
        // when the overlay has closed. A new overlay needs its entry there, or it opens only once.
        menu->Create(Depth::BUILDING_SELECTION_Z);
    }
}

void GameManager::CreateHeroListMenu(HeroData* focus)
{
    if (!MayStartHeroList())
        return;
    if (auto* menu =
            OpenPaused<MenuHeroList>(PrefabFactory::MENU_HERO_LIST, heroList, showHeroList, CityMapManager::MENU_Z))
    {
        menu->focus = focus;
        menu->Create(Depth::HERO_LIST_Z);
    }
}

void GameManager::CreateDailyChallengeRewardMenu(int)
{
    if (auto* menu =
            OpenPaused<StaticOverlayMenu>(PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST, dailyChallengeRewardList,
                                          showDailyChallengeRewardList, CityMapManager::MENU_OVERLAY_Z))
        menu->Create(Depth::DAILY_CHALLENGE_REWARD_LIST_Z);
}

void GameManager::CreateDailyChallengeOverviewMenu()
{
    if (auto* menu = OpenPaused<StaticOverlayMenu>(PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW, dailyChallengeOverview,
                                                   showDailyChallengeOverview, CityMapManager::MENU_OVERLAY_Z))
        menu->Create(Depth::DAILY_CHALLENGE_OVERVIEW_Z);
}

void GameManager::CreateEmployeeSelectMenu(BuildingData* building, int slot)
{
    if (auto* menu = OpenPaused<MenuEmployeeSelect>(PrefabFactory::MENU_EMPLOYEE_SELECT, employeeSelect,
                                                    showEmployeeSelectMenu, CityMapManager::MENU_OVERLAY_Z))
    {
        menu->SetData(building, slot);
        menu->Create(Depth::EMPLOYEE_SELECTION_Z);
    }
}

void GameManager::CreateEmployeeSelectForWorkerRequestMenu(int buildingType)
{
    // Shares its link and flag with CreateEmployeeSelectMenu, so only one of the two can be open
    // at a time.
    if (auto* menu = OpenPaused<MenuEmployeeSelect>(PrefabFactory::MENU_EMPLOYEE_SELECT, employeeSelect,
                                                    showEmployeeSelectMenu, CityMapManager::MENU_OVERLAY_Z))
    {
        menu->SetData(buildingType);
        menu->Create(Depth::EMPLOYEE_SELECTION_Z);
    }
}

void GameManager::CreateConfigMenu()
{
    // While one of these four is shown the call is dropped, not kept for later.
    if (showHeroSelectOverlay || showLevelUp || showTreasureCollect || showSimulationResultScreen)
        return;
    if (auto* menu = OpenPaused<StaticOverlayMenu>(PrefabFactory::MENU_CONFIG, menuConfig, showMenuConfig,
                                                   CityMapManager::MENU_CONFIG_Z))
        menu->Create(Depth::CONFIG_SELECTION_Z);
}

/// Also while the game loads, which then waits for the answer. It stops nothing else.
void GameManager::CreateLegalMenu()
{
    auto* menu = Open<StaticOverlayMenu>(PrefabFactory::MENU_LEGAL, menuLegal, showMenuLegal, Depth::CONFIG_LEGAL_Z);
    if (!menu)
        return;
    menuLegal->Add<AsksPlayer>();
    // The handler of GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY asks this overlay to close, by the same
    // depth.
    menu->CreateWithNoExit(Depth::CONFIG_LEGAL_Z);
}

// ---- Cards and full screens

void GameManager::CreateEmployeeCard(EmployeeData* employee)
{
    // No building and a slot of -1 will do, because only SELECT passes them on to the card.
    CreateEmployeeCard(employee, nullptr, -1,
                       employee->employeeCollected ? EmployeeCardOption::NONE : EmployeeCardOption::BUY);
}

void GameManager::CreateEmployeeCard(EmployeeData* employee, BuildingData* building, int slot,
                                     EmployeeCardOption option)
{
    auto* card = OpenPaused<EmployeeCard>(PrefabFactory::EMPLOYEE_CARD, employeeCard, showEmployeeCard,
                                          CityMapManager::MENU_OVERLAY_PCARD_Z);
    if (!card)
        return;
    // The option is set before Create. With NONE the card gets neither of the two.
    if (option == EmployeeCardOption::BUY)
        card->SetBuyOption(employee);
    else if (option == EmployeeCardOption::SELECT)
        card->SetSelectOption(building, slot);
    card->Create(employee);
}

void GameManager::CreateEmployeeCardFromSelectScreen(EmployeeData* employee, BuildingData* building, int slot, int,
                                                     EmployeeCardOption option)
{
    // An employee who belongs to a season and isn't collected yet is shown without an option, even
    // if the caller asked for BUY or SELECT. Once collected, the caller's option counts.
    const bool isForSeason = !employee->employeeCollected && employee->availableForSeasonCurrency != Season::NONE;
    CreateEmployeeCard(employee, building, slot, isForSeason ? EmployeeCardOption::NONE : option);
}

void GameManager::CreateBuildingCard(BuildingData* building, int price, bool canBePurchased, bool isOnMap)
{
    auto* card = OpenPaused<BuildingCard>(PrefabFactory::BUILDING_CARD, buildingCard, showBuildingCard,
                                          CityMapManager::MENU_OVERLAY_Z);
    if (!card)
        return;
    // The two options don't exclude each other, and the price is used only with the first.
    if (canBePurchased)
        card->SetBuyOption(price);
    if (isOnMap)
        card->SetOnMapOption();
    card->Create(building);
}

void GameManager::CreateLevelUpScreen()
{
    // Cleared before the check for an open screen, so that a request made while one is up is used
    // up as well.
    requestShowLevelUp = false;
    auto* screen =
        OpenPaused<LevelUpScreen>(PrefabFactory::LEVEL_UP_SCREEN, levelUp, showLevelUp, CityMapManager::MENU_Z);
    if (!screen)
        return;
    // The screen is made for the level after the stored one: with a cityLevel of 4 it gets 5.
    screen->Create(playerData->cityLevel + 1);
    SetBarMode(Hud::MODE_AWAY, false);
    soundManager->PlayLevelUp();
}

void GameManager::CreateHeroSelectOverlay()
{
    // Used up even if the board is already open, as with the level-up.
    requestHeroSelectOverlay = false;
    if (auto* board = OpenPaused<HeroSelectOverlay>(PrefabFactory::HERO_SELECT_OVERLAY, heroSelectOverlay,
                                                    showHeroSelectOverlay, HERO_BOARD_Z))
    {
        heroSelectOverlay->SetParent(hudManager->sceneObject);
        board->Create(HEROES_ON_BOARD);
    }
}

void GameManager::SetHeroSelectOverlayVisible(bool visible)
{
    // The flag stays set while the board is hidden, so it still counts as open and isn't made a
    // second time.
    if (showHeroSelectOverlay && heroSelectOverlay)
        heroSelectOverlay->SetActive(visible);
}

void GameManager::SetCityVisible(bool visible)
{
    cityMapManager->SetVisible(visible);
    heroManager->SetVisible(visible);
    buildingManager->SetVisible(visible);
    // The board has the HUD as its parent, not one of the three managers above, so it needs a call
    // of its own.
    SetHeroSelectOverlayVisible(visible);
}

void GameManager::CreateSimulationResultScreen(const SimulationEarnings& earnings)
{
    if (auto* screen =
            OpenPaused<SimulationResultScreen>(PrefabFactory::SIMULATION_RESULT_SCREEN, simulationResultScreen,
                                               showSimulationResultScreen, CityMapManager::MENU_Z))
    {
        screen->Create(earnings);
        ReturnToCity();
        // Comes after ReturnToCity, so that this is the last word on the bar. The handler of the
        // closing event brings it back.
        SetBarMode(Hud::MODE_AWAY, true);
    }
}

// ---- Chests

bool GameManager::IsFullScreenOpen() const
{
    // Decides whether a chest has to wait. Cards, the config menu and the hero board don't count,
    // so a chest can open while they are up.
    return showTreasureCollect || showLevelUp || showBuildingSelectMenu || showHeroList || showSimulationResultScreen;
}

void GameManager::CreateTreasureCollect(Ref<TreasureData> chest)
{
    if (IsFullScreenOpen())
    {
        // An open chest counts as a full screen too: of two chests asked for in a row, the first
        // opens and the second is queued.
        playerData->queuedTreasureCollect.push_back(chest);
        return;
    }
    PrepareChestForScreen(chest);
    playerData->chestOnScreen = chest;

    auto* screen = OpenPaused<TreasureCollectScreen>(PrefabFactory::TREASURE_COLLECT_SCREEN, treasureCollect,
                                                     showTreasureCollect, CityMapManager::MENU_Z);
    // Needs no check for null: Open returns it when showTreasureCollect is set, and
    // IsFullScreenOpen has ruled that out.
    screen->Create(chest);
    HideCurrentTab();
    // Opener 0 cancels TREASURE1 and opener 1 cancels TREASURE2; any other value leaves the
    // notifications alone.
    if (chest && (chest->isOpenedBy == 0 || chest->isOpenedBy == 1))
        notificationManager->CancelNotification(chest->isOpenedBy == 0 ? Notification::TREASURE1
                                                                       : Notification::TREASURE2);
    SetHudMode(Hud::MODE_COMPACT);
    SetBarMode(Hud::MODE_AWAY_COMPACT, false);
    soundManager->PlayTreasureCollect();
}

void GameManager::HideCurrentTab()
{
    // The menus are closed without asking which tab is current, since closing one that isn't open
    // does no harm. The employees menu is only hidden, as its object is kept.
    DisposeMenuShop();
    HideMenuEmployees();
    DisposeMenuQuests();
    DisposeMenuSocial();
    if (GetCurrentTab() != Bar::TAB_MY_CITY)
        return;
    SetCityVisible(false);
    HideBuildingMenu();
}

void GameManager::ShowCurrentTabAgain()
{
    // The counterpart of HideCurrentTab: the shop, social and quests menus were destroyed and are
    // made anew, the employees menu is only shown again. On the quests tab a chestsOpened of 1
    // leads to town, 2 or more to the quests. The building menu stays hidden.
    const Tab tab = GetCurrentTab();
    if (tab == Bar::TAB_SHOP)
        CreateMenuShop();
    else if (tab == Bar::TAB_SOCIAL)
        CreateMenuSocial();
    else if (tab == Bar::TAB_EMPLOYEES)
        ShowMenuEmployees();
    else if (tab == Bar::TAB_QUESTS && playerData->chestsOpened > 1)
        CreateMenuQuests();
    else if (tab == Bar::TAB_QUESTS)
        ReturnToCity(); // the first chests lead a new player back to town
    else
        SetCityVisible(true);
    // The tab is asked for again, not taken from above, because ReturnToCity may have changed it.
    SetHudMode(GetCurrentTab() == Bar::TAB_MY_CITY ? Hud::MODE_FULL : Hud::MODE_COMPACT);
    SetBarMode(Hud::MODE_COMPACT, false);
}

void GameManager::DisposeTreasureCollect()
{
    // Without this a call with no chest open would still bring back the tab and reset the HUD.
    if (!showTreasureCollect)
        return;
    // Close looks only for a BaseMenu, so the screen's own Dispose is called here, while the
    // object still exists.
    if (treasureCollect)
        treasureCollect->Get<TreasureCollectScreen>()->Dispose();
    Close(treasureCollect, showTreasureCollect);
    playerData->chestOnScreen = nullptr;
    // While chests are waiting the tab stays hidden, and a due cheat warning keeps its flag until
    // the last one is closed.
    if (playerData->queuedTreasureCollect.empty())
    {
        ShowCurrentTabAgain();
        if (enforceCheatWarning)
            CreateMenuConfirmStopCheating();
        enforceCheatWarning = false;
    }
    // Outside the check above, so the count is brought up to date after each chest, not just the
    // last.
    employeeManager->UpdateNotCollectedCount();
}

// ---- The end of screens

void GameManager::RegisterScreenEvents()
{
    // Only the flag is cleared here; the object is left to the overlay. The event must carry the
    // very depth that was given to Create, since the floats are compared exactly, and no two
    // entries may share a depth, or one closing would clear both flags. An event without a depth
    // changes nothing.
    On(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_FINISH, [this](const GameEvent& event) {
        const std::pair<float, bool*> overlays[] = {
            { Depth::BUILDING_SELECTION_Z, &showBuildingSelectMenu },
            { Depth::EMPLOYEE_SELECTION_Z, &showEmployeeSelectMenu },
            { Depth::HERO_LIST_Z, &showHeroList },
            { Depth::DAILY_CHALLENGE_REWARD_LIST_Z, &showDailyChallengeRewardList },
            { Depth::DAILY_CHALLENGE_OVERVIEW_Z, &showDailyChallengeOverview },
            { Depth::CONFIRM_SELECTION_Z, &showMenuConfirm },
            { Depth::CONFIG_SELECTION_Z, &showMenuConfig },
            { Depth::CONFIG_LEGAL_Z, &showMenuLegal },
        };
        for (const auto& [depth, shown] : overlays)
            if (event.eventObject && Unbox<float>(event.eventObject) == depth)
                *shown = false;
    });
    On(GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY, [this](const GameEvent&) {
        needsAcceptLegal = false;
        // This only starts the closing. showMenuLegal stays set until the finish event arrives
        // with the same depth.
        SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(Depth::CONFIG_LEGAL_Z));
    });
    On(GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN, [this](const GameEvent&) { Close(employeeCard, showEmployeeCard); });
    On(GAME_EVENT_CLOSE_BUILDING_CARD_SCREEN, [this](const GameEvent&) { Close(buildingCard, showBuildingCard); });
    On(GAME_EVENT_CLOSE_LEVEL_UP_SCREEN, [this](const GameEvent&) {
        // Read before Close clears the flag, so that an event without an open screen leaves the
        // bar alone.
        if (showLevelUp)
            SetBarMode(Hud::MODE_FULL, false);
        Close(levelUp, showLevelUp);
    });
    On(GAME_EVENT_CLOSE_SIMULATION_RESULT_SCREEN, [this](const GameEvent&) {
        // As with the level-up, the flag must be read before Close.
        if (showSimulationResultScreen)
            SetBarMode(Hud::MODE_FULL, false);
        Close(simulationResultScreen, showSimulationResultScreen);
    });
    On(GAME_EVENT_REMOVE_HERO_SELECT_OVERLAY, [this](const GameEvent&) {
        // Called here for the same reason as in DisposeTreasureCollect: Close knows only BaseMenu.
        if (heroSelectOverlay)
            heroSelectOverlay->Get<HeroSelectOverlay>()->Dispose();
        Close(heroSelectOverlay, showHeroSelectOverlay);
    });
}

void GameManager::CloseAllScreens()
{
    // The employees menu and the building menu aren't in this list; DisposeMenuEmployees and
    // DisposeBuildingMenu close them.
    const std::pair<Link<SceneObject>*, bool*> screens[] = {
        { &menuShop, &showMenuShop },
        { &menuQuests, &showMenuQuests },
        { &menuSocial, &showMenuSocial },
        { &buildingSelect, &showBuildingSelectMenu },
        { &treasureCollect, &showTreasureCollect },
        { &employeeSelect, &showEmployeeSelectMenu },
        { &levelUp, &showLevelUp },
        { &employeeCard, &showEmployeeCard },
        { &menuConfirm, &showMenuConfirm },
        { &menuConfig, &showMenuConfig },
        { &heroList, &showHeroList },
        { &dailyChallengeRewardList, &showDailyChallengeRewardList },
        { &dailyChallengeOverview, &showDailyChallengeOverview },
        { &buildingCard, &showBuildingCard },
        { &simulationResultScreen, &showSimulationResultScreen },
        { &heroSelectOverlay, &showHeroSelectOverlay },
        { &menuLegal, &showMenuLegal },
    };
    for (const auto& [place, shown] : screens)
    {
        // Done before Close, while the component can still be reached. Screens opened without a
        // pause are passed over.
        if (*place)
            if (PausesGame* pause = (*place)->Get<PausesGame>())
                pause->LetGo();
        // Closes directly, past the closing events and DisposeTreasureCollect, so no tab is shown
        // again and the queue of chests isn't touched here.
        Close(*place, *shown);
    }
    SetBarMode(Hud::MODE_FULL, true); // some of them had sent it away
    looseHolds.clear();
    // Otherwise a level-up or hero board asked for earlier would still stand as a request after
    // everything is closed.
    requestShowLevelUp = requestHeroSelectOverlay = false;
}

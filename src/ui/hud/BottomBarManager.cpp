/*
 * Runs the row of tabs at the bottom of the screen. InitBottomBar lays them out, registers for
 * touches and events and opens the first tab. From then on a click goes through TabAt to
 * SwitchTab, which closes the old menu, opens the new one and starts the width animation. OnStep
 * carries that animation on, slides the bar towards targetHeightOffset and sets off a delayed
 * pointer. Tab positions are in bar units and touches in screen units, with scale between them.
 */
#include "ui/hud/BottomBarManager.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/hud/BottomBarObject.h"
#include "ui/toolkit/Layout.h"

namespace
{
constexpr float BELOW_THE_SCREEN = -256.0f;
constexpr float ALL_OVERLAYS = -1.0f;

bool IsScriptRunning()
{
    const TutorialManager* tutorial = Game().tutorialManager;
    return tutorial && tutorial->HasTutorialScriptRunning();
}

/// Overlays that a tap on the city tab closes in the city itself.
bool IsCityOverlayOpen()
{
    const GameManager& game = Game();
    return game.showHeroList || game.showBuildingSelectMenu || game.showMenuConfirm || game.showMenuConfig ||
           game.showDailyChallengeRewardList || game.showDailyChallengeOverview;
}

bool IsAnyOverlayOpen()
{
    const GameManager& game = Game();
    return IsCityOverlayOpen() || game.showEmployeeSelectMenu || game.showEmployeeCard || game.showBuildingCard;
}
}

void BottomBarManager::InitBottomBar(Tab tab)
{
    constexpr float NOTCH = 32.0f;
    currentTab = tab;
    scale = GameManager::GetDefaultScale() - 0.75f * GameManager::GetSquatness();
    const float barWidth = Engine::Get().ScreenWidth() / scale;
    const float inset = Game().IsIPhoneXGeneration() ? NOTCH : 0.0f;
    bottomBarHeight = BOTTOM_BAR_DEFAULT_HEIGHT + inset;

    // Resting tabs are square and the selected one takes the rest; on wide screens all grow.
    float resting = BOTTOM_BAR_DEFAULT_HEIGHT, selected = barWidth - 4.0f * resting;
    // In a bar 5.5 default heights wide the selected tab gets 1.5 and the others 1 each. At 10 it
    // would get 6, is held at 2, and without a notch the other four get 2 each.
    if (selected > 2.0f * resting)
    {
        selected = 2.0f * resting;
        resting = (barWidth - inset - selected) / 4.0f;
    }

    bottomBarHolder = EmptyAt(sceneObject, { 0.0f, 0.0f, CityMapManager::BOTTOM_BAR_Z });
    bottomBarHolder->SetScale(scale);
    for (int i = 0; i < BOTTOM_BAR_COUNT; ++i)
    {
        tabs[i] = &EmptyAt(bottomBarHolder, {})->Add<BottomBarObject>();
        tabs[i]->Create(i, resting, selected, bottomBarHeight, inset, i == currentTab);
    }
    // Behind the seams between the tabs. It hangs on the first one, so that it slides in and out with them.
    constexpr float ROUND_CORNERS = 16.0f;
    SheetAt(tabs[0]->sceneObject, { 0.0f, 0.0f, barWidth, bottomBarHeight - ROUND_CORNERS }, 0.1f, CONTOUR);
    PlaceTabs();
    RegisterTouch();
    GameEventManager::instance->Register(this);
    // The tab is already current, so no menu is closed, but its own is opened and the city and HUD
    // are set to match.
    SwitchTab(currentTab);
}

void BottomBarManager::RegisterTouch()
{
    const float width = static_cast<float>(Engine::Get().ScreenWidth());
    Game().inputControlManager->Register(this, 0.0f, 0.0f, width, GetBottomBarHeight(),
                                         InputControlManager::BOTTOM_BAR_Z);
}

// ---- Changing the tab

void BottomBarManager::SwitchTab(Tab tab)
{
    for (int i = 0; i < BOTTOM_BAR_COUNT; ++i)
        tabs[i]->SetSelected(i == tab);
    // Needs the old tab, which is why currentTab changes only near the end.
    if (tab != currentTab)
        LeaveTab(currentTab);
    if (IsAnyOverlayOpen())
        SendEvent(GAME_EVENT_STATIC_OVERLAY_MENU_KILL, Box(ALL_OVERLAYS));
    // Any switch drops a pointer that is still waiting.
    delayedPointerTab = NO_TAB;
    tabSwitchDone = false;

    // With an active forge the city tab shows the building menu in place of the city, with a
    // compact HUD and no autosave.
    const bool isCity = tab == TAB_MY_CITY && !activeForgeOnCityTab;
    Game().SetCityVisible(isCity);
    if (HUDManager* hud = Game().hudManager)
        hud->SetDisplayMode(isCity ? HUDManager::MODE_FULL : HUDManager::MODE_COMPACT, false);
    if (tab == TAB_MY_CITY && activeForgeOnCityTab)
        Game().ShowBuildingMenu();
    else
        Game().HideBuildingMenu();
    if (isCity)
        SaveNowAndThen();
    OpenTab(tab);

    currentTab = tab;
    // Opening a menu tab takes its pointer away; the one on the city tab stays until
    // RemoveTutorialPointer is called for it.
    if (tab != TAB_MY_CITY)
        RemoveTutorialPointer(tab);
}

void BottomBarManager::LeaveTab(Tab tab)
{
    GameManager& game = Game();
    if (tab == TAB_SHOP)
        game.DisposeMenuShop();
    else if (tab == TAB_EMPLOYEES)
        game.HideMenuEmployees();
    else if (tab == TAB_MY_CITY)
        game.HideBuildingMenu();
    else if (tab == TAB_QUESTS)
        game.DisposeMenuQuests();
    else if (tab == TAB_SOCIAL)
        game.DisposeMenuSocial();
}

void BottomBarManager::OpenTab(Tab tab)
{
    GameManager& game = Game();
    if (tab != TAB_MY_CITY)
        MarkAsSeen(tab);
    if (tab == TAB_SHOP)
        game.CreateMenuShop();
    else if (tab == TAB_QUESTS)
        game.CreateMenuQuests();
    else if (tab == TAB_SOCIAL)
        game.CreateMenuSocial();
    else if (tab == TAB_EMPLOYEES)
    {
        game.ShowMenuEmployees();
        game.employeeManager->ClearNotifyCount();
    }
}

void BottomBarManager::SaveNowAndThen()
{
    const PlayerData* player = Game().playerData;
    if (!player || Game().isLoading)
        return;
    const float interval = Game().edition.AUTOSAVE_INTERVAL;
    const double played = player->sessionPlayTime - player->lastAutosaveUsedGameTime;
    // With an interval of 240 s, 60 s of play are enough if a faster save was requested.
    if (played >= interval || (played >= interval / 4.0f && player->requestFasterAutosaveOnCityTab))
        SaveGame().Save(SaveGame::AUTOSAVE);
}

// ---- Touches

Tab BottomBarManager::TabAt(float x) const
{
    for (int i = 0; i < BOTTOM_BAR_COUNT; ++i)
    {
        const float left = tabs[i]->sceneObject->Position().x;
        // A touch exactly on a seam belongs to no tab.
        if (left * scale < x && x < (left + tabs[i]->GetWidth()) * scale)
            return static_cast<Tab>(i);
    }
    return NO_TAB;
}

bool BottomBarManager::OnClick(float x, float)
{
    // While a tutorial script runs, a click is only reported and changes no tab.
    if (IsScriptRunning())
    {
        SendEvent(GAME_EVENT_CLICKED_DURING_TUTORIAL);
        return true;
    }
    const Tab tab = TabAt(x);
    if (tab != NO_TAB && tab != currentTab)
    {
        SwitchTab(tab);
        PlaySFX(SFX::KLICK_1);
    }
    else if (tab == TAB_MY_CITY)
    {
        // Reached only when the city tab is tapped while it is current: the tap then closes what
        // lies over the city.
        if (Game().showMenuBuilding)
            SendEvent(GAME_EVENT_CLOSE_BUILDING_MENU);
        if (IsCityOverlayOpen())
            SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(ALL_OVERLAYS));
    }
    return true;
}

bool BottomBarManager::OnPress(float x, float)
{
    const Tab tab = IsScriptRunning() ? NO_TAB : TabAt(x);
    // Mirrors the cases in which OnClick acts, so that a tab does not react to a press that will
    // do nothing. NO_TAB can pass this test and is ruled out below before it serves as an index.
    const bool doesSomething =
        tab != currentTab || (tab == TAB_MY_CITY && (Game().showMenuBuilding || IsCityOverlayOpen()));
    if (tab != NO_TAB && doesSomething)
        tabs[tab]->OnTouchHold();
    return true;
}

// ---- A step

void BottomBarManager::OnStep(float seconds)
{
    if (Game().isLoading)
        return;
    if (!tabSwitchDone)
    {
        tabSwitchDone = true;
        // The &= calls each tab in any case; && would skip the rest after the first unfinished one
        // and hold up their animation.
        for (const Link<BottomBarObject>& tab : tabs)
            tabSwitchDone &= tab->UpdateSelectedVisualState(seconds);
        PlaceTabs();
    }
    if (currentHeightOffset != targetHeightOffset)
    {
        const float change = HEIGHT_OFFSET_CHANGE_SPEED * seconds;
        currentHeightOffset = MoveTowards(currentHeightOffset, targetHeightOffset, change);
        PlaceTabs();
    }
    // The exchange clears the request as it hands the tab over, so the pointer is added once.
    if (delayedPointerTab != NO_TAB && (pointerDelay -= seconds) < 0.0f)
        AddTutorialPointer(std::exchange(delayedPointerTab, NO_TAB));
}

void BottomBarManager::PlaceTabs()
{
    // Each tab starts where the one before it ends, so this has to run again after any change of
    // width.
    float x = 0.0f;
    for (const Link<BottomBarObject>& tab : tabs)
    {
        tab->sceneObject->SetPosition(x, currentHeightOffset, CityMapManager::BOTTOM_BAR_Z);
        x += tab->GetWidth();
    }
}

void BottomBarManager::SetDisplayMode(HUDManager::DisplayMode mode, bool instant)
{
    const bool isInView = HUDManager::IsInView(mode);
    // The extra height of a notched screen is added: 32 more give -288 in place of -256.
    targetHeightOffset = isInView ? 0.0f : BELOW_THE_SCREEN - (bottomBarHeight - BOTTOM_BAR_DEFAULT_HEIGHT);
    // Touches follow the new mode at once, without waiting for the slide to end.
    if (isInView)
        RegisterTouch();
    else
        Game().inputControlManager->Unregister(this);
    if (instant)
    {
        currentHeightOffset = targetHeightOffset;
        PlaceTabs();
    }
}

// ---- Pointers

void BottomBarManager::AddTutorialPointer(Tab tab)
{
    // The flag keeps a tab from getting a second pointer.
    if (!std::exchange(hasTutorialPointer.at(tab), true))
        tabs[tab]->AddTutorialPointer(tab == TAB_MY_CITY ? PointerLocation::SHOP : PointerLocation::BOTTOM_BAR);
}

void BottomBarManager::AddTutorialPointer(Tab tab, float delay)
{
    if (hasTutorialPointer.at(tab))
        return;
    // Only one request can wait; a later one replaces it.
    delayedPointerTab = tab;
    pointerDelay = delay;
}

void BottomBarManager::RemoveTutorialPointer(Tab tab)
{
    if (std::exchange(hasTutorialPointer.at(tab), false))
        tabs[tab]->RemoveTutorialPointer();
}

void BottomBarManager::AddDailyHonor()
{
    constexpr int HONOR_POINTS = 15;
    const BottomBarObject& tab = *tabs[TAB_SOCIAL];
    SceneObject* spray = PrefabFactory::Create(PrefabFactory::HONOR_SPAWN, tab.sceneObject);
    spray->SetPosition(tab.GetWidth() / 2.0f, 0.75f * BOTTOM_BAR_DEFAULT_HEIGHT, -0.5f);
    // The spray and its pictures hang on the tab and move with it. By the HONOR tables 15 points
    // come in bursts worth 4, 4, 2, 2, 2 and 1, eight pictures in all, about 0.075 s apart.
    spray->Get<HonorSpawn>()->Create(tab.sceneObject, HONOR_POINTS, 1.0f, 1.0f);
}

#pragma once

#include "core/GameEventManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/InputControlManager.h"

#include <array>

class BottomBarObject;

enum Tab : int
{
    NO_TAB = -1,
    TAB_SHOP,
    TAB_EMPLOYEES,
    TAB_MY_CITY,
    TAB_QUESTS,
    TAB_SOCIAL
};

/// The five tabs along the bottom of the screen. Changing the tab changes the whole screen: the city with its heroes,
/// the menu of a building in its place, or one of the four menus.
class BottomBarManager : public Component, public GameEventReceiver, public InputControlElement
{
public:
    using enum Tab;
    static constexpr int BOTTOM_BAR_COUNT = 5;
    static constexpr float BOTTOM_BAR_DEFAULT_HEIGHT = 192.0f;
    static constexpr float HEIGHT_OFFSET_CHANGE_SPEED = 600.0f; // design pixels a second

    Tab currentTab = TAB_MY_CITY;
    /// The city tab shows the menu of a building in place of the city.
    bool activeForgeOnCityTab = false;
    std::array<bool, BOTTOM_BAR_COUNT> hasTutorialPointer = {};
    float bottomBarHeight = 0.0f; // design pixels

    void InitBottomBar(Tab tab);
    /// Closes what belongs to the old tab and opens the new one. Coming back to the city saves now and then.
    void SwitchTab(Tab tab);
    /// Selects the current tab again.
    void Refresh() { SwitchTab(currentTab); }
    /// A display mode of the HUD.
    void SetDisplayMode(HUDManager::DisplayMode mode, bool instant);
    /// What it covers of the screen, in pixels.
    float GetBottomBarHeight() const { return bottomBarHeight * scale; }

    void AddTutorialPointer(Tab tab);
    void AddTutorialPointer(Tab tab, float delay);
    void RemoveTutorialPointer(Tab tab);
    /// Honor points rise from the last tab.
    void AddDailyHonor();

    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent&) override {}

    // Nothing behind the bar is touched through it.
    bool OnClick(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float, float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPinchZoom(float, float, float) override { return true; }

private:
    void RegisterTouch();
    void LeaveTab(Tab tab);
    void OpenTab(Tab tab);
    void SaveNowAndThen();
    /// The tab at that place of the screen, if any.
    Tab TabAt(float x) const;
    void PlaceTabs();

    float scale = 1.0f;
    Link<SceneObject> bottomBarHolder;
    std::array<Link<BottomBarObject>, BOTTOM_BAR_COUNT> tabs;
    bool tabSwitchDone = false; // all tabs have their final widths
    float currentHeightOffset = 0.0f, targetHeightOffset = 0.0f;
    Tab delayedPointerTab = NO_TAB;
    float pointerDelay = 0.0f;
};

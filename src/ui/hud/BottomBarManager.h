#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/InputControlManager.h"

#include <array>

class BottomBarObject;

/// The five tabs along the bottom of the screen. Changing the tab changes the whole screen: the city with its heroes,
/// the menu of a building in its place, or one of the four menus.
class BottomBarManager : public Component, public GameEventReceiver, public InputControlElement
{
public:
    static constexpr int TAB_SHOP = 0, TAB_EMPLOYEES = 1, TAB_MY_CITY = 2, TAB_QUESTS = 3, TAB_SOCIAL = 4,
                         BOTTOM_BAR_COUNT = 5;
    static constexpr float BOTTOM_BAR_DEFAULT_HEIGHT = 192.0f;
    static constexpr float HEIGHT_OFFSET_CHANGE_SPEED = 600.0f; // design pixels a second

    int currentTab = TAB_MY_CITY;
    /// The city tab shows the menu of a building in place of the city.
    bool activeForgeOnCityTab = false;
    std::array<bool, BOTTOM_BAR_COUNT> hasTutorialPointer = {};
    float bottomBarHeight = 0.0f; // design pixels

    void InitBottomBar(int tab);
    /// Closes what belongs to the old tab and opens the new one. Coming back to the city saves now and then.
    void SwitchTab(int tab);
    /// Selects the current tab again.
    void Refresh() { SwitchTab(currentTab); }
    /// A display mode of the HUD.
    void SetDisplayMode(int mode, bool instant);
    /// What it covers of the screen, in pixels.
    float GetBottomBarHeight() const { return bottomBarHeight * scale; }

    /// A mark on the tab until it is opened.
    void AddNotification(int tab, int count);
    void SetNotification(int tab, int count);
    void AddTutorialPointer(int tab);
    void AddTutorialPointer(int tab, float delay);
    void RemoveTutorialPointer(int tab);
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
    void LeaveTab(int tab);
    void OpenTab(int tab);
    void SaveNowAndThen();
    /// The tab at that place of the screen, or -1.
    int TabAt(float x) const;
    void PlaceTabs();

    float scale = 1.0f;
    Link<SceneObject> bottomBarHolder;
    std::array<Link<BottomBarObject>, BOTTOM_BAR_COUNT> tabs;
    bool tabSwitchDone = false; // all tabs have their final widths
    float currentHeightOffset = 0.0f, targetHeightOffset = 0.0f;
    int delayedPointerTab = -1; // none
    float pointerDelay = 0.0f;
};

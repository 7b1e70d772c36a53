#pragma once

#include "core/GameEventManager.h"

#include <array>

/// The five tabs along the bottom of the screen.
class BottomBarManager : public Component, public GameEventReceiver
{
public:
    static constexpr int TAB_SHOP = 0, TAB_EMPLOYEES = 1, TAB_MY_CITY = 2, TAB_QUESTS = 3, TAB_SOCIAL = 4,
                         BOTTOM_BAR_COUNT = 5;

    int currentTab = TAB_MY_CITY;
    /// The city tab shows the menu of a building in place of the city.
    bool activeForgeOnCityTab = false;
    std::array<bool, BOTTOM_BAR_COUNT> hasTutorialPointer = {};

    void InitBottomBar(int tab);
    void SwitchTab(int tab);
    /// Selects the current tab again.
    void Refresh();
    void SetDisplayMode(int mode, bool instant);
    float GetBottomBarHeight() const;
    void AddNotification(int tab, int count);
    void SetNotification(int tab, int count);
    void AddTutorialPointer(int tab);
    void AddTutorialPointer(int tab, float delay);
    void RemoveTutorialPointer(int tab);
    void AddDailyHonor();
    void OnEventReceived(const GameEvent& event) override;
};

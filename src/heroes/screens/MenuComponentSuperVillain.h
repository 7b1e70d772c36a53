#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <tuple>

enum class SuperVillainStatus : int;

/// Where the super villain's cycle stands, in a box for the social tab:
///
///     AddBox<MenuComponentSuperVillain>(MenuBaseComponent::MENU_SCROLL_ALPHA_BOX);
///
/// It follows the hero manager by itself. Its button sends GAME_EVENT_RESET_SUPER_VILLAIN_TIMER or
/// GAME_EVENT_GET_NEXT_SUPER_VILLAIN, which the screen around it answers.
class MenuComponentSuperVillain : public MenuBaseComponent
{
public:
    void AddComponents() override;
    void Update(float seconds) override;

private:
    /// All that the rows tell, but for the countdown: status, calls and picks left, the villain's level and health.
    using State = std::tuple<SuperVillainStatus, int, int, int, int>;
    static State CurrentState();

    State visualState;
};

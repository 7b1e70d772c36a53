#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// The six VIP tiers and the way to the next level. Levels and daily gifts are taken, and tiers switched, only here.
class MenuComponentVIP : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;
};

#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// What worker points buy, in the vault's menu: a row for each reward below the player's balance.
class MenuComponentWorkerReward : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void OnEventReceived(const GameEvent& event) override;
};

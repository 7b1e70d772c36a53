#pragma once

#include "buildings/behaviors/BuildingBehavior.h"

/// The castle has more staff than any other building, and keeps relics that come and go in a way of their own.
class BuildingBehaviorCastle : public BuildingBehavior
{
public:
    static const char* GetSprite(bool golden);

    void Init() override;
    int GetMaxEmployeeSlots() const override;
    void AddItem(InventoryItemData*) override {}
    void RemoveItem(InventoryItemData*) override {}
};

/// The statue curses the armour of heroes who walk past it, if the player has chosen the one that does.
class BuildingBehaviorStatue : public BuildingBehavior
{
public:
    void Update(float seconds) override;
    void AddItem(InventoryItemData*) override {}
    void RemoveItem(InventoryItemData*) override {}

private:
    int controlCounter = 0; // one hero is looked at in each step, in turn
};

#pragma once

#include "employees/screens/StaffRow.h"

#include <array>

/// The royal who restocks the dungeons, and a switch for each dungeon that this building may supply.
class ComponentAutoMove : public StaffRow, public GameEventReceiver
{
public:
    void Create(BuildingData& building);
    void OnEventReceived(const GameEvent& event) override;

private:
    void UpdateButtonColors();

    struct DungeonLook
    {
        Link<SpriteRenderer> background, picture;
    };
    Link<BuildingData> buildingData;
    std::array<DungeonLook, 4> dungeons;
};

/// The box in the menus of farms and factories that holds this row.
class MenuComponentAutoMove : public MenuBaseComponent
{
public:
    void UpdateComponents() override;
};

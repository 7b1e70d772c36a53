#pragma once

#include "buildings/BuildingType.h"
#include "city/screens/MenuElements.h"

#include <span>
#include <string_view>

/// What the game knows about a type of building.
struct BuildingRow
{
    BuildingType type;
    const char* name; // text key
    BuildingGroup group;
    int minLevel;        // city level that unlocks it
    float priceFactor;   // of all its prices, and of the XP that it needs
    float timeFactor;    // of its production times
    float serviceTime;   // seconds
    float offsetY;       // of its sprite
    const char* sprite;  // built, without season and folder
    const char* cloud;   // of the clouds that rise from it, or ""
    int cloudVariations; // number of cloud sprites
    std::span<const MenuElements> menu;
    const char* inventoryUse; // text key: what its goods are for, or ""
};

/// Null for an empty plot.
const BuildingRow* FindBuildingRow(BuildingType type);
/// Null for a name that no type has.
const BuildingRow* FindBuildingRow(std::string_view name);

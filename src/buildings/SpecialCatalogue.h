#pragma once

#include "buildings/BuildingType.h"
#include "buildings/SpecialStyle.h"
#include "items/InventoryItem.h"

#include <span>

/// One of a building's five specials. Its functions are rows of their own.
struct SpecialRow
{
    BuildingType building;
    int slot;
    const char* name;        // text key
    const char* description; // text key for a special with several functions, or ""
};

struct SpecialFunctionRow
{
    BuildingType building;
    int slot;
    const char* description; // text key
    SpecialStyle style;
    float value;
    std::span<const InventoryItem> items; // none: every kind
    const char* icon;                     // after "Items/specials/icons_specials_"
};

std::span<const SpecialRow> SpecialCatalogue();
/// The season upgrade of the first dungeon brings functions of its own.
std::span<const SpecialFunctionRow> SpecialFunctionCatalogue(bool iceDungeon = false);

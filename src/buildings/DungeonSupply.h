#pragma once

#include "buildings/BuildingType.h"
#include "items/InventoryItem.h"

class InventoryItemData;

// What goes into which dungeon, and what must stay there.

/// Each dungeon has two farms of its own; the botanist and the junk factory supply all.
bool SuppliesDungeon(BuildingType producer, BuildingType dungeon);
/// Loot and monsters; of the plants only those that go with the dungeon's farms.
bool SuitsDungeon(InventoryItem kind, BuildingType dungeon);
/// A wounded monster beside a boss can't be thrown out for a fresh one.
bool GuardsBoss(const InventoryItemData& item);

#pragma once

class InventoryItemData;

// Relics lie in the castle's inventory. The building manager gives and merges them.

/// Merging takes three pieces, and one always stays.
bool CanBeMerged(const InventoryItemData& relic);
/// How many relics are worn, and how many may be.
int CountSelectedRelics();
int RelicSelectionLimit();
/// Slots for more relics cost diamonds.
bool HasAllRelicSlots();
int PriceOfRelicSlot();
void BuyRelicSlot();

/*
 * Keeps a producer's warning level in step with its stock: adding an item clears it, removing one
 * checks again.
 */
#include "buildings/BuildingBehaviorProducer.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"

void BuildingBehaviorProducer::AddItem(InventoryItemData* item)
{
    BuildingBehavior::AddItem(item);
    SetWarningLevel(0);
}

void BuildingBehaviorProducer::RemoveItem(InventoryItemData* item)
{
    BuildingBehavior::RemoveItem(item);
    CheckWarning();
}

// Only ever raises a warning; clearing is left to AddItem.
void BuildingBehaviorProducer::CheckWarning()
{
    const Edition& edition = Game().edition;
    const int slots = parent->inventorySlotsSize;
    const bool runsLow =
        slots > edition.INVENTORY_WARN_MIN_SIZE &&
        static_cast<float>(parent->inventoryList.size()) < edition.INVENTORY_WARN_LIMIT * static_cast<float>(slots);
    if (runsLow || parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT)
        SetWarningLevel(1);
    // Comes last so that an empty stock ends at level 2, even where level 1 was just set.
    if (parent->inventoryList.empty())
        SetWarningLevel(2);
}

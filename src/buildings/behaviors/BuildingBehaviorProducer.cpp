#include "buildings/behaviors/BuildingBehaviorProducer.h"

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

void BuildingBehaviorProducer::CheckWarning()
{
    // Two slots may run low here.
    const bool runsLow = parent->RunsLow() && parent->inventorySlotsSize > Game().edition.INVENTORY_WARN_MIN_SIZE;
    if (runsLow || parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT)
        SetWarningLevel(1);
    if (parent->inventoryList.empty())
        SetWarningLevel(2);
}

/*
 * Tells the player how a producer's stock stands: 2 for empty shelves, 1 for low ones, 0
 * otherwise.
 */
#include "buildings/behaviors/BuildingBehaviorProducer.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"

int BuildingBehaviorProducer::GetWarning() const
{
    if (parent->inventoryList.empty())
        return 2;
    // Two slots may run low here.
    return parent->RunsLow() && parent->inventorySlotsSize > Game().edition.INVENTORY_WARN_MIN_SIZE ? 1 : 0;
}

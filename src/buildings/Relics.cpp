#include "buildings/BuildingManager.h"

#include <algorithm>

InventoryItemData* BuildingManager::AddSuperVillain(BuildingData*, HeroData*)
{
    return nullptr;
}

InventoryItem BuildingManager::AddSuperVillainRelic(HeroData*)
{
    return InventoryItem::NONE;
}

void BuildingManager::ImproveRelic(InventoryItemData*) {}

void BuildingManager::OnBossDefeated(BuildingData*, int) {}

void BuildingManager::OnSuperVillainDefeated(BuildingData*, int) {}

/// Diamonds, by the number of slots bought before.
int BuildingManager::GetPriceForAdditionalCastleSlot() const
{
    return 400 * (std::clamp(castleEmployeeSlotsBought, 0, 3) + 1);
}

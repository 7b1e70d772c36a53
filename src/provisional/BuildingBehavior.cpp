/*
 * Answers for a building with fixed values and leaves items, heroes and warning level untouched.
 */
#include "buildings/BuildingBehavior.h"

void BuildingBehavior::Init() {}

int BuildingBehavior::GetMaxEmployeeSlots() const
{
    return 0;
}

void BuildingBehavior::Update(float) {}

bool BuildingBehavior::ServiceCustomer(HeroData*)
{
    return false;
}

void BuildingBehavior::AddItem(InventoryItemData*) {}

void BuildingBehavior::InsertItem(InventoryItemData*, int) {}

void BuildingBehavior::RemoveItem(InventoryItemData*) {}

// -1 can't be mistaken for a position, as 0 could, which is the first item; test for it before
// indexing.
int BuildingBehavior::GetBestItemPosition(HeroData*)
{
    return -1;
}

float BuildingBehavior::GetValueForHero(HeroData*)
{
    return 0.0f;
}

std::string BuildingBehavior::GetInventoryUseDescription() const
{
    return {};
}

void BuildingBehavior::SetNegativeEffect(HeroData*, bool) {}

void BuildingBehavior::SetWarningLevel(int) const {}

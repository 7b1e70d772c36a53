/*
 * Builds and destroys BuildingData by its members' own rules; lookups by ID find nothing.
 */
#include "buildings/BuildingData.h"
#include "buildings/Special.h"

// Defaulted here, below the includes, so the members are built and destroyed where those types are
// known.
BuildingData::BuildingData() = default;
BuildingData::~BuildingData() = default;

InventoryItemData* BuildingData::FindItemByID(int) const
{
    return nullptr;
}

EmployeeData* BuildingData::FindEmployeeByID(int) const
{
    return nullptr;
}

void BuildingData::ReplaceEmployee(EmployeeData*, int) {}

void BuildingData::SpawnCats() {}

void BuildingData::UpdateServiceSkillBonus(EmployeeData*, Skill*) {}

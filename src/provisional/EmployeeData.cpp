/*
 * Defaults construction and destruction where the included types are known.
 */
#include "employees/EmployeeData.h"
#include "buildings/BuildingData.h"
#include "employees/Skill.h"
#include "items/InventoryItemData.h"

EmployeeData::EmployeeData() = default;
EmployeeData::~EmployeeData() = default;

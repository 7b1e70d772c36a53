#pragma once

#include "items/InventoryItem.h"

class BuildingData;
class EmployeeData;
class Skill;

struct LevelRange
{
    int bottom, top;
};

/// The item levels that an employee's skill gives now, the bonus of achievements included.
LevelRange GetProducedLevels(const EmployeeData& employee, const Skill& skill, const BuildingData* building);

/// A used cure is made anew as a fresh one.
InventoryItem FreshKind(InventoryItem kind);

#pragma once

class BuildingData;
class EmployeeData;
class InventoryItemData;
class Skill;

struct LevelRange
{
    int bottom, top;
};

/// The item levels that an employee's skill gives at that value, the bonus of achievements included.
LevelRange GetProducedLevels(const EmployeeData& employee, float skillValue, const BuildingData* building);

/// What one piece costs there: gold, or dark seeds at the botanist.
int ProductionCost(const BuildingData& building, const Skill& skill);

/// The last skill of the item's producer that makes its kind.
Skill* FindProducingSkill(const InventoryItemData& item);

/*
 * Holds the rules and small parts that employee tiles and the card share, so that both show levels
 * and work states alike.
 */
#include "employees/screens/EmployeeLooks.h"

#include "employees/EmployeeData.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

bool HasLevels(const EmployeeData& employee)
{
    return !employee.IsRoyal() || employee.royalMaxLevel > 1;
}

LevelPrefab& LevelBadgeAt(SceneObject* parent, Place place, const EmployeeData& employee, float scale)
{
    LevelPrefab& badge = EmptyAt(parent, place)->Add<LevelPrefab>();
    badge.Create(employee.level, &employee);
    badge.sceneObject->SetScale(scale);
    return badge;
}

float RoyalProgressOf(const EmployeeData& employee)
{
    // Also covers a required amount of 0, which would otherwise be a divisor below. In other cases
    // 3 of 12 gives 0.25, and a surplus stops at 1.
    if (employee.level >= employee.royalMaxLevel || employee.royalLevelMaxCollect <= 0)
        return 1.0f;
    return std::min(static_cast<float>(employee.royalLevelCollect) / employee.royalLevelMaxCollect, 1.0f);
}

ToggleSpritePrefab& WorkIndicatorAt(SceneObject* parent, Place place, const EmployeeData& employee)
{
    ToggleSpritePrefab& lamp =
        ToggleAt(parent, place,
                 { "GFX/HUD/employee_card_on_64", "GFX/HUD/employee_card_off_64", "GFX/HUD/employee_card_away_64" });
    lamp.SetVariation(WorkStateOf(employee));
    return lamp;
}

int WorkStateOf(const EmployeeData& employee)
{
    // These numbers index the pictures listed in WorkIndicatorAt, so both orders must match.
    return employee.workSpace ? 0 : employee.isAway ? 2 : 1;
}

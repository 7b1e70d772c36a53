#pragma once

#include "ui/toolkit/Layout.h"

class EmployeeData;
class LevelPrefab;

// What the tiles and the card of an employee show alike.

inline constexpr const char* TRAINING_CARD_ICON = "GFX/HUD/trainingcard";

constexpr Color Grey(float value)
{
    return { value, value, value, 1.0f };
}

/// Some royal employees have one level only, and show none.
bool HasLevels(const EmployeeData& employee);
LevelPrefab& LevelBadgeAt(SceneObject* parent, Place place, const EmployeeData& employee, float scale);
/// How much of the current royal level is done, 0 to 1; 1 at the highest.
float RoyalProgressOf(const EmployeeData& employee);

/// The lamp that says working, idle or away; working beats away.
ToggleSpritePrefab& WorkIndicatorAt(SceneObject* parent, Place place, const EmployeeData& employee);
/// The variation of that lamp.
int WorkStateOf(const EmployeeData& employee);

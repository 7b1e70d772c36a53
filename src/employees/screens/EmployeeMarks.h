#pragma once

#include "ui/toolkit/Layout.h"

class EmployeeData;

// What the small tiles and the rows show of an employee. Points, level and bar follow the employee by themselves.

/// The small portrait, standing on that place and so wide. For nobody, a faint outline.
SpriteRenderer& PortraitAt(SceneObject* parent, Place foot, const EmployeeData* employee, float width);
/// The square behind a portrait, around that place.
SpriteRenderer& PortraitBackgroundAt(SceneObject* parent, Place middle, const EmployeeData* employee, float size);
/// The colour of the employee's trade for that square; white for royals, whose square is coloured already.
Color PortraitTint(const EmployeeData& employee);
/// The same for plain surfaces, such as the squares of skills, on which the pure colour would glare.
Color TradeTint(const EmployeeData& employee);
/// That colour, darker while the employee isn't hired.
Color PortraitBackgroundColor(const EmployeeData* employee);

/// A small card and, beside it, the free training points; seen while there are any.
void TrainingPointsAt(SceneObject* parent, Place place, EmployeeData& employee, float cardScale, float fontSize);
/// The level badge, by its upper right corner; seen as soon as the employee has a level. Royals without levels have
/// none.
void EmployeeLevelAt(SceneObject* parent, Place place, EmployeeData& employee, float scale = 1.0f);
/// How far a royal employee is on the way to its next level; nothing for others.
void RoyalBarAt(SceneObject* parent, Place place, EmployeeData& employee, float w, float h);

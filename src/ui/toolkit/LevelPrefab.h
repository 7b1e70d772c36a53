#pragma once

#include "engine/Text.h"
#include "ui/toolkit/Layout.h"

#include <string>

class EmployeeData;

/// The badge with a level: a number or a short text on a plate that widens with it. Origin at the upper right.
class LevelPrefab : public Component
{
public:
    void Create(const std::string& level, bool regular = true);
    void Create(int level, bool regular = true) { Create(std::to_string(level), regular); }
    /// Royal employees have a plate of their own.
    void Create(const std::string& level, const EmployeeData* employee);
    void Create(int level, const EmployeeData* employee) { Create(std::to_string(level), employee); }
    void SetLevel(const std::string& level);
    void SetLevel(int level) { SetLevel(std::to_string(level)); }
    /// 1 as drawn, less is darker and fainter.
    void SetVivid(float value);

private:
    Link<TextRenderer> levelText;
    Link<SpriteRenderer> backgroundObject;
    int visualLevelStringLength = -1;
    bool isRoyal = false;
};

/// A regular badge.
LevelPrefab& LevelBadgeAt(SceneObject* parent, Place place, int level);

#pragma once

#include "employees/SkillTypes.h"
#include "items/InventoryItem.h"

/// What the game knows about a skill.
struct SkillRow
{
    Skills skill;
    SkillKind kind;
    int cost; // of making one item: gold, or dark seeds for plants
    InventoryItem item;
    int bonusStack;             // extra units of the item
    const char* icon = nullptr; // that of the item where there is one
};

/// Null for a value that is no skill.
const SkillRow* FindSkillRow(Skills skill);

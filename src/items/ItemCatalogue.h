#pragma once

#include "items/InventoryItem.h"

/// What the game knows about a kind of item.
struct ItemRow
{
    InventoryItem kind;
    const char* name; // text key
    const char* icon; // null for kinds that nobody makes
    int price;        // gold for one unit at level 1
    int stackSize;
    int loot; // points for finding it
};

/// A monster at level 1.
struct MonsterRow
{
    InventoryItem kind;
    float hp;
    int xp;
    float damage;
    MonsterSpecialEffect effect;
    float effectChance;
};

/// What goods do to the hero who buys them.
struct FlawRow
{
    InventoryItem kind;
    float destructionChance, drinkNeedChance;
};

/// Relics of one family have the same effect, growing with the grade, 1 to 6.
struct RelicRow
{
    InventoryItem start; // the kind of grade n is this plus n
    const char* name;    // text key
    const char* icon;
    int effect; // percent for each grade
};

// Null for kinds without a row.
const ItemRow* FindItemRow(InventoryItem kind);
const MonsterRow* FindMonsterRow(InventoryItem kind);
const FlawRow* FindFlawRow(InventoryItem kind);
const RelicRow* FindRelicRow(InventoryItem kind);
int RelicGrade(InventoryItem kind);

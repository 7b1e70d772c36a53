#pragma once

#include "items/screens/RewardTiles.h"

class ItemUnicornFood : public RewardTile
{
public:
    void Create(float w, float h, int food, float countUpTime, float touchDepth);
};

/// A reward tile with unicorn charges.
class ItemUnicornPower : public BaseItem
{
public:
    /// A full tile shows that every charge is there.
    void Create(float w, float h, int charges, bool full, bool hasBorder, float touchDepth);
};

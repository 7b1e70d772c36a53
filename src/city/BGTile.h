#pragma once

#include "engine/Sprite.h"

/// What the ground of one tile is.
enum class Tiles : int
{
    GRASS = 0,
    STREET,
    BUILDING
};

/// One tile of the plain ground that can be drawn in place of the painted one.
class BGTile : public Component
{
public:
    /// For a street the mask tells which neighbours are streets too: 2 above, 8 left, 16 right, 64 below.
    void SetTile(Tiles kind, int mask);
};

enum class Decoration : int
{
    TREE_1 = 0,
    TREE_2,
    TREE_3,
    TREE_4
};

/// A tree of the season.
class BGDecoration : public Component
{
public:
    void SetDecoration(Decoration kind);
};

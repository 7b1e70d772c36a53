#pragma once

#include "engine/Scene.h"

class TreasureData;

/// Opens a chest before the player's eyes; without one it shows what a daily challenge has won.
class TreasureCollectScreen : public Component
{
public:
    void Create(TreasureData*) {}
    void Dispose() {}
};

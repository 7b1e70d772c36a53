#pragma once

#include "engine/Scene.h"

class BuildingData;

/// The card that tells all about a building and lets the player buy, lock or store it.
class BuildingCard : public Component
{
public:
    void SetBuyOption(int) {}
    void SetOnMapOption() {}
    void Create(BuildingData*) {}
};

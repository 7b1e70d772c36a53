#pragma once

#include "buildings/BuildingType.h"

#include <array>

/// What the heroes paid and won while the player was away.
struct SimulationEarnings
{
    static constexpr int TYPES = static_cast<int>(BuildingType::MAX);

    int gold = 0;
    int ap = 0; // points that become the player's experience
    std::array<int, TYPES> buildingGoldCount = {}, buildingAPCount = {}, buildingGoldSum = {}, buildingAPSum = {};
};

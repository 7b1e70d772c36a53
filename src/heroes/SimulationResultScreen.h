#pragma once

#include "engine/Scene.h"

struct SimulationEarnings;

/// Welcomes the player back with what the town has earned meanwhile.
class SimulationResultScreen : public Component
{
public:
    void Create(const SimulationEarnings&) {}
};

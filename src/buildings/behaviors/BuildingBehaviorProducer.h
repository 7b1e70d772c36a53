#pragma once

#include "buildings/behaviors/BuildingBehavior.h"

/// A monster farm or the loot factory: its goods go to the dungeons, and its sign warns when they run out.
class BuildingBehaviorProducer : public BuildingBehavior
{
public:
    int GetWarning() const override;
};

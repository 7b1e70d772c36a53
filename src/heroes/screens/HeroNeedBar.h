#pragma once

#include "engine/Scene.h"

class HeroData;

/// Five slots with what a hero wants most.
class HeroNeedBar : public Component
{
public:
    /// From the bar's origin to the right.
    void CreateNeedBar(const HeroData* hero, float itemSize, float spacer);

private:
    void FillSlot(const HeroData& hero, int need, float x, float itemSize, int failLimit);
};

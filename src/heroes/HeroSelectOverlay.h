#pragma once

#include "engine/Scene.h"

/// The board on which the player chooses whom the unicorn brings to town.
class HeroSelectOverlay : public Component
{
public:
    void Create(int) {}
    void Dispose() {}
};

#pragma once

#include "engine/Scene.h"

/// Celebrates a new city level and shows what it brings.
class LevelUpScreen : public Component
{
public:
    void Create(int) {}
};

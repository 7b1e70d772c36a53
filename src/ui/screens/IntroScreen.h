#pragma once

#include "engine/Scene.h"

/// Tells a new player how it all began.
class IntroScreen : public Component
{
public:
    void Create() {}
};

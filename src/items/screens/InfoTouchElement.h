#pragma once

#include "engine/Scene.h"

/// What an item in a building is, with the things that can be done to it.
class InfoTouchElement : public Component
{
public:
    /// Starts closing.
    void PrepareDispose() {}
};

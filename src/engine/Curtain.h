#pragma once

#include "engine/Scene.h"

/// Stands on an object whose picture fills the screen and hides all that lies behind it, which then isn't drawn.
class Curtain : public Component
{
};

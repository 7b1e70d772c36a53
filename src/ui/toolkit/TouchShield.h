#pragma once

#include "ui/toolkit/InputControlManager.h"

/// For a screen that only cares for taps, but lets no press or drag through to what lies behind it.
class TouchShield : public InputControlElement
{
public:
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float, float, float) override { return true; }
};

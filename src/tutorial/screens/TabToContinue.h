#pragma once

#include "engine/Text.h"

/// The blinking call to tap anywhere, which appears after a while.
class TabToContinue : public Component
{
public:
    void Create(float delay);
    /// Before it has appeared it goes at once.
    void Remove();
    void OnStep(float seconds) override;

private:
    Link<TextRenderer> headerText;
    float delay = 0.0f, status = 0.0f;
    float blinkTime = 0.0f;
    bool fadeOut = false;
};

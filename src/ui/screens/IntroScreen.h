#pragma once

#include "engine/Text.h"
#include "ui/toolkit/TouchShield.h"

class SpriteRenderer;

/// Tells a new player how it all began: four texts, white on black. The game is paused until the last has gone.
class IntroScreen : public Component, public TouchShield
{
public:
    static constexpr float TEXT_FADE_SPEED = 1.0f, FADE_OUT_SPEED = 1.0f; // alpha a second
    static constexpr float TEXT_READ_DURATION = 3.0f;

    void Create();
    /// The text starts to go; one that is going makes room for the next.
    void Hurry();

    void OnStep(float seconds) override;

    bool OnClick(float x, float y) override;

private:
    enum class Phase
    {
        TEXT_COMES,
        TEXT_STAYS,
        TEXT_GOES,
        TOWN_APPEARS
    };

    void UpdateText();
    void RevealTown(float seconds);

    Link<SpriteRenderer> background;
    Link<TextRenderer> introText;
    Phase phase = Phase::TEXT_COMES;
    int introTextStep = 1;
    float introTextStatus = 0.0f; // its alpha
    float textReadDelay = 0.0f;
};

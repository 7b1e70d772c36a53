#pragma once

#include "ui/toolkit/Layout.h"

/// A yellow bar in a white frame that reads "120 / 500". Its origin is its lower left corner.
class ProgressBar : public Component
{
public:
    static constexpr float HEIGHT = 64.0f;

    void Create(float width);
    void SetProgress(int amount, int goal);
    /// Grey, for a goal that doesn't count yet.
    void SetLocked(bool locked);

private:
    Link<TiledBar> fill;
    Link<TextRenderer> text;
    float room = 0.0f;
};

ProgressBar& ProgressBarAt(SceneObject* parent, Place place, float width);

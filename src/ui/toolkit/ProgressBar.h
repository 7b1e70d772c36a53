#pragma once

#include "ui/toolkit/Layout.h"

/// A yellow bar in a white frame that reads "120 / 500". Its origin is its lower left corner.
class ProgressBar : public Component
{
public:
    static constexpr float HEIGHT = 64.0f;

    void Create(float width, float height);
    void SetProgress(int amount, int goal);
    /// The same in two steps, for other words or a fill that lags behind. 0 to 1.
    void SetShare(float share);
    void SetText(const std::string& words) { text->SetText(words); }
    /// What is still to come shows paler, up to that share.
    void SetPreview(float share);
    /// Grey, for a goal that doesn't count yet.
    void SetLocked(bool locked);

private:
    Link<TiledBar> fill, preview;
    Link<TextRenderer> text;
    float room = 0.0f;
};

ProgressBar& ProgressBarAt(SceneObject* parent, Place place, float width, float height = ProgressBar::HEIGHT);

#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <cstdint>

class ProgressBar;
class TextRenderer;

/// The box that shows the city level and how far the next one is.
class MenuComponentLevelInfo : public MenuBaseComponent
{
public:
    void AddComponents() override;
    void UpdateHeight() override { targetHeight = totalHeight; }
    void Update(float seconds) override;

private:
    void UpdateTexts();
    void UpdateBar();

    Link<TextRenderer> levelText, levelSubText;
    Link<ProgressBar> bar;
    float totalHeight = 0.0f;
    int visualLevel = 0;
    int64_t visualXP = 0, visualMaxXP = 0;
    /// Of levels that are full here and not yet left by the player; below 0 the other way round.
    int64_t rolledOverXP = 0;
    int playerLevel = 0;
};

#pragma once

#include "core/GameManager.h"
#include "ui/MenuBaseComponent.h"

#include <algorithm>

/// On a squat screen a box with many rows gets smaller ones. Answers how squat the screen is; 0 for a slim one.
inline float FitToSquatScreen(MenuBaseComponent& box)
{
    constexpr float SLIM = 1.7f;
    const float squat = std::max(SLIM - GameManager::GetScreenRatio(), 0.0f);
    box.spacer -= 8.0f * squat;
    return squat;
}

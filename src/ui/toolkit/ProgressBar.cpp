#include "ui/toolkit/ProgressBar.h"

#include "core/LocalizationManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

void ProgressBar::Create(float width)
{
    constexpr float BORDER = 4.0f, TEXT_MARGIN = 16.0f;
    room = width - 2.0f * BORDER;
    BarAt(sceneObject, {}, "HUD/default_white_outline_bar", width, HEIGHT);
    fill = &BarAt(sceneObject, { BORDER, BORDER, -0.2f }, { "HUD/default_yellow_bar2", "HUD/default_blue_gray_bar" },
                  room, HEIGHT - 2.0f * BORDER);
    text = &TextAt(sceneObject, { width / 2.0f, HEIGHT / 2.0f, -0.3f }, {},
                   LocalizationManager::instance->IsChinese() ? 31.0f : 35.0f,
                   { .face = black, .outline = white, .room = width - 2.0f * TEXT_MARGIN });
}

void ProgressBar::SetProgress(int amount, int goal)
{
    fill->SetWidth(room * std::clamp(static_cast<float>(amount) / static_cast<float>(std::max(goal, 1)), 0.0f, 1.0f));
    text->SetText(HUDManager::GetNumberText(amount) + " / " + HUDManager::GetNumberText(goal));
}

void ProgressBar::SetLocked(bool locked)
{
    fill->SetVariation(locked);
}

ProgressBar& ProgressBarAt(SceneObject* parent, Place place, float width)
{
    ProgressBar& bar = EmptyAt(parent, place)->Add<ProgressBar>();
    bar.Create(width);
    return bar;
}

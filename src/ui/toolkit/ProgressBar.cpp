/*
 * Builds a bar from a frame, a fill and a text, and shows progress by the width of the fill alone.
 * Shares are clamped, so an amount beyond the goal fills the bar but still reads as it is.
 */
#include "ui/toolkit/ProgressBar.h"

#include "core/LocalizationManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

namespace
{
constexpr float BORDER = 4.0f, TEXT_MARGIN = 16.0f;
}

void ProgressBar::Create(float width, float height)
{
    room = width - 2.0f * BORDER;
    BarAt(sceneObject, {}, "HUD/default_white_outline_bar", width, height);
    // The order matters: SetLocked passes its bool as the index, so false shows the yellow sheet
    // and true the grey one.
    fill = &BarAt(sceneObject, { BORDER, BORDER, -0.2f }, { "HUD/default_yellow_bar2", "HUD/default_blue_gray_bar" },
                  room, height - 2.0f * BORDER);
    text = &TextAt(sceneObject, { width / 2.0f, height / 2.0f, -0.3f }, {},
                   (LocalizationManager::instance->IsChinese() ? 31.0f : 35.0f) * height / HEIGHT,
                   { .face = BLACK, .outline = WHITE, .room = width - 2.0f * TEXT_MARGIN });
}

void ProgressBar::SetProgress(int amount, int goal)
{
    // A goal below 1 counts as 1 here, which avoids a division by zero.
    SetShare(static_cast<float>(amount) / static_cast<float>(std::max(goal, 1)));
    SetText(HUDManager::GetNumberText(amount) + " / " + HUDManager::GetNumberText(goal));
}

void ProgressBar::SetShare(float share)
{
    fill->SetWidth(room * std::clamp(share, 0.0f, 1.0f));
}

void ProgressBar::SetPreview(float share)
{
    // Made on first use. Its depth lies between frame and fill, so it shows only beyond the fill.
    if (!preview)
    {
        preview = &BarAt(sceneObject, { BORDER, BORDER, -0.15f }, "HUD/default_yellow_bar2", room, fill->GetHeight());
        preview->SetOpacity(0.5f);
    }
    preview->SetWidth(room * std::clamp(share, 0.0f, 1.0f));
}

void ProgressBar::SetLocked(bool locked)
{
    fill->SetVariation(locked);
}

ProgressBar& ProgressBarAt(SceneObject* parent, Place place, float width, float height)
{
    ProgressBar& bar = EmptyAt(parent, place)->Add<ProgressBar>();
    bar.Create(width, height);
    return bar;
}

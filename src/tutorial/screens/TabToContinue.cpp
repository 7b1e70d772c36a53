/*
 * Waits out its delay, then grows the prompt into view and lets it pulse until Remove shrinks it
 * away and the object is destroyed.
 */
#include "tutorial/screens/TabToContinue.h"

#include "core/LocalizationManager.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

void TabToContinue::Create(float seconds)
{
    constexpr float ROOM = 500.0f;
    delay = seconds;
    headerText = &TextAt(sceneObject, {}, ">> " + GetText("CONTINUE"), 38, { .room = ROOM });
    headerText->sceneObject->SetScale(0.0f);
}

void TabToContinue::Remove()
{
    fadeOut = true;
    if (delay > 0.0f)
        sceneObject->Destroy();
}

void TabToContinue::OnStep(float seconds)
{
    constexpr float SCALE_SPEED = 4.0f, BLINK_SPEED = 4.0f;
    if (delay > 0.0f)
    {
        delay -= seconds;
        return;
    }
    // Growing takes a quarter of a second, shrinking half of that.
    status = std::clamp(status + (fadeOut ? -2.0f : 1.0f) * SCALE_SPEED * seconds, 0.0f, 1.0f);
    headerText->sceneObject->SetScale(status * TEXT_SCALE);
    blinkTime += seconds;
    const float wave = std::sin(BLINK_SPEED * blinkTime);
    // The face's alpha swings between 0.4 and 1, the outline's between 0.2 and 1.
    headerText->SetFaceColor(WHITE.WithAlpha(wave * 0.3f + 0.7f));
    headerText->SetOutlineColor(BLACK.WithAlpha(wave * 0.4f + 0.6f));
    if (fadeOut && status <= 0.0f)
        sceneObject->Destroy();
}

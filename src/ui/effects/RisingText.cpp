/*
 * Makes a rising text that destroys itself at its end, and from it the notice of points gained.
 */
#include "ui/effects/RisingText.h"

#include "core/LocalizationManager.h"
#include "ui/hud/HUDManager.h"

namespace
{
class RisingText : public TextFX
{
    void OnStep(float seconds) override
    {
        TextFX::OnStep(seconds);
        // The base step has just updated removeMe, so the text goes in the same step in which its
        // time ends.
        if (removeMe)
            sceneObject->Destroy();
    }
};
}

TextFX& RisingTextAt(SceneObject* parent, Place place, const std::string& text, float size)
{
    TextFX& rising = EmptyAt(parent, place)->Add<RisingText>();
    rising.Create(text, size);
    return rising;
}

std::string GainedPoints(int points)
{
    return "+ " + HUDManager::GetNumberText(points) + " " + GetText("RP");
}

SceneObject* RisingPointsAt(SceneObject* parent, Vector2 place, int points, float seconds)
{
    if (points <= 0)
        return nullptr;
    TextFX& text = RisingTextAt(parent, { place.x, place.y, -2.0f }, GainedPoints(points));
    text.SetTextMode(seconds, 75.0f);
    // Set on the outer object, because TextFX::OnStep rewrites the scale of the inner one as it
    // runs.
    text.sceneObject->SetScale(0.9f);
    return text.sceneObject;
}

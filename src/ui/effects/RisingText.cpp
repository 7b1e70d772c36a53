#include "ui/effects/RisingText.h"

namespace
{
class RisingText : public TextFX
{
    void OnStep(float seconds) override
    {
        TextFX::OnStep(seconds);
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

/*
 * Draws a bar from three flat sheets: a contour, a darker ground and a fill that SetShare resizes.
 * Create must come first, since it makes the fill and starts it full.
 */
#include "ui/toolkit/Meter.h"

#include <algorithm>

namespace
{
constexpr float FRAME = 2.5f;

void Cover(SceneObject& square, const Rect& area)
{
    square.SetPosition(area.x + area.width / 2.0f, area.y + area.height / 2.0f, 0.0f);
    square.SetScale(area.width / 32.0f, area.height / 32.0f);
}
}

void Meter::Create(float w, float h, Color color)
{
    size = { w, h };
    SheetAt(sceneObject, { -FRAME, -FRAME, w + 2.0f * FRAME, h + 2.0f * FRAME }, 0.0f, CONTOUR);
    SheetAt(sceneObject, { 0.0f, 0.0f, w, h }, 0.0f, { 0.4f * color.r, 0.4f * color.g, 0.4f * color.b, 1.0f });
    fill = SheetAt(sceneObject, { 0.0f, 0.0f, w, h }, 0.0f, color).sceneObject;
}

void Meter::SetShare(float share)
{
    share = share > 0.0f ? std::min(share, 1.0f) : 0.0f; // also of nothing out of nothing
    // The longer side is the one that fills, from the left or from below: 200 x 20 at a share of
    // 0.25 covers 50 x 20.
    const bool isUpright = size.y > size.x;
    Cover(*fill, { 0.0f, 0.0f, isUpright ? size.x : size.x * share, isUpright ? size.y * share : size.y });
}

Meter& MeterAt(SceneObject* parent, Place place, float w, float h, Color color)
{
    Meter& meter = EmptyAt(parent, place)->Add<Meter>();
    meter.Create(w, h, color);
    return meter;
}

#pragma once

#include "ui/toolkit/Layout.h"

/// A small bar in a dark frame, for life and the like. It fills from the left, or from below when it stands upright.
class Meter : public Component
{
public:
    /// The fill, frame excluded, from the object's origin; what is empty shows the colour darkened.
    void Create(float w, float h, Color color);
    /// 0 to 1.
    void SetShare(float share);

private:
    Link<SceneObject> fill;
    Vector2 size;
};

Meter& MeterAt(SceneObject* parent, Place place, float w, float h, Color color);

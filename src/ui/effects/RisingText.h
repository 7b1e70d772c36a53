#pragma once

#include "ui/effects/CurrencyEffects.h"
#include "ui/toolkit/Layout.h"

/// A text that rises from there and goes by itself.
TextFX& RisingTextAt(SceneObject* parent, Place place, const std::string& text, float size = 1.0f);
/// "+ 1,250 RP"
std::string GainedPoints(int points);
/// Those words rise from there for so many seconds. None do for no points.
SceneObject* RisingPointsAt(SceneObject* parent, Vector2 place, int points, float seconds = 1.5f);

#pragma once

#include "ui/effects/CurrencyEffects.h"
#include "ui/toolkit/Layout.h"

/// A text that rises from there and goes by itself.
TextFX& RisingTextAt(SceneObject* parent, Place place, const std::string& text, float size = 1.0f);

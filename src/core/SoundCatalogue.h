/*
 * Declares the effect table that SoundManager reads for preloading and playing.
 */
#pragma once

#include "core/SoundManager.h"

#include <iterator>

struct EffectClip
{
    const char* clip;
    const char* halloweenClip;
    // 0 means that Init doesn't preload it.
    int loadStep;
};

/// By SFX.
extern const EffectClip EFFECT_CLIPS[static_cast<int>(SFX::MAX_SFX) + 1];

#pragma once

#include "core/SoundManager.h"

#include <iterator>

struct EffectClip
{
    const char* clip;
    const char* halloweenClip;
    int loadStep;
};

/// By SFX.
extern const EffectClip effectClips[static_cast<int>(SFX::MAX_SFX) + 1];

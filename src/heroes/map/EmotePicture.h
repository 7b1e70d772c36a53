#pragma once

#include "heroes/Emote.h"

#include <string>

class HeroData;

/// What stands in the thought bubble; an empty path leaves it empty.
struct EmotePicture
{
    std::string path;
    float scale = 0.7f;
};

EmotePicture GetEmotePicture(Emote emote, const HeroData& hero);

#pragma once

#include "heroes/HeroData.h"

/// One need of a hero, with all that belongs to it.
struct NeedOf
{
    NeedOf(HeroData& hero, HeroNeed need)
        : value(hero.needs[static_cast<int>(need)]), count(hero.needCount[static_cast<int>(need)]),
          modifier(hero.needModifier[static_cast<int>(need)]), fails(hero.needFails[static_cast<int>(need)])
    {
    }

    float& value;
    int& count;
    float& modifier;
    int& fails;

    /// The hero wants it now, more than anything.
    void Wake()
    {
        value = 1.0f;
        count = 1;
        modifier = 1.0f;
    }
    void Clear()
    {
        value = 0.0f;
        count = 0;
        modifier = 0.0f;
    }
};

inline int NeedCount(const HeroData& hero, HeroNeed need)
{
    return hero.needCount[static_cast<int>(need)];
}

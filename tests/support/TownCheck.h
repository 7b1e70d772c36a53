#pragma once

#include "engine/Geometry.h"

#include <cstdint>
#include <map>
#include <string>

/// What is true of every town at every moment. Ask it again and again while the town plays; it also notices who hasn't
/// moved for too long.
class TownCheck
{
public:
    /// What is wrong, or an empty text. So many seconds have passed since the last time.
    std::string Look(float seconds);

    using Belongings = std::map<std::string, int64_t>;
    /// All that can be spent, thrown away or lost, by its name.
    static Belongings CountBelongings();

private:
    std::string LookAtHeroes(float seconds);

    struct Walker
    {
        Vector2 place;
        float waiting = 0.0f, inside = 0.0f; // seconds
    };
    std::map<int, Walker> walkers;
};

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

/// Notices when the town stands still. It lives on over restarts and hears only of time that was played.
class EarningsCheck
{
public:
    /// What is wrong, or an empty text. So many seconds have been played since the last time.
    std::string Look(float seconds);
    /// What has come in since the last look wasn't earned.
    void Forget();

private:
    int gold = 0;
    int64_t points = 0;
    float idle = 0.0f; // seconds
};

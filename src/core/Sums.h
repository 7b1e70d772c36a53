#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>

/// Adds to a sum that only grows; it stays at its largest number in place of running over.
inline void Grow(int& sum, int64_t by)
{
    sum = static_cast<int>(
        std::clamp<int64_t>(sum + by, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

/// To the nearest whole number; a half goes to the even one.
inline int Round(float value)
{
    return static_cast<int>(std::nearbyint(value));
}

/// How many parts of that size it takes to hold the amount.
inline int RoundedUp(int amount, int part)
{
    return part > 0 ? amount / part + (amount % part > 0) : 0;
}

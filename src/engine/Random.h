#pragma once

#include <cstdint>

/// A generator of its own sequence; the same seed gives the same game everywhere.
class Random
{
public:
    explicit Random(uint64_t seed = 1) : state(seed) {}

    /// From lower up to, but without, upper; lower when the range is empty.
    int Range(int lower, int upper);
    float Range(float lower, float upper);
    /// 0 up to, but without, 1.
    float Value();

private:
    uint64_t Next();
    uint64_t state;
};

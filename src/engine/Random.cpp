/*
 * Turns a 64-bit counter into mixed numbers and takes whole and fractional values from their upper
 * bits.
 */
#include "engine/Random.h"

#include <cmath>

// SplitMix64: every seed, 0 included, starts a good sequence.
uint64_t Random::Next()
{
    state += 0x9E3779B97F4A7C15u;
    uint64_t mixed = state;
    mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9u;
    mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBu;
    return mixed ^ (mixed >> 31);
}

int Random::Range(int lower, int upper)
{
    if (upper <= lower)
        return lower;
    // The span stays below 2^32, so its product with 32 random bits fits 64 bits. Range(0, 6) with
    // 0x80000000 gives 3.
    const uint64_t span = static_cast<uint64_t>(static_cast<int64_t>(upper) - lower);
    return static_cast<int>(lower + static_cast<int64_t>(((Next() >> 32) * span) >> 32));
}

float Random::Range(float lower, float upper)
{
    if (!(lower < upper))
        return lower;
    // Rounding to float can reach upper, hence the step back below.
    const float value = static_cast<float>(lower + (static_cast<double>(upper) - lower) * Value());
    return value < upper ? value : std::nextafter(upper, lower);
}

float Random::Value()
{
    return static_cast<float>(Next() >> 40) * 0x1p-24f;
}

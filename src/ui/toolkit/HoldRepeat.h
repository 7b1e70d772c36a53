#pragma once

#include <algorithm>

/// Repeats something while a finger is held: first after half a second, then after whatever its user says.
class HoldRepeat
{
public:
    static constexpr float HOLD_MAX_DELAY = 0.5f;

    /// In every step in which the finger is held; true when it is time.
    bool Hold(float seconds)
    {
        holdTick = 2;
        return (holdDelay -= seconds) <= 0.0f;
    }
    float LastDelay() const { return holdMaxDelay; }
    void RepeatAfter(float delay) { holdDelay = holdMaxDelay = delay; }
    /// A little sooner than the last time.
    void RepeatSooner()
    {
        constexpr float SOONER = 0.1f, SOONEST = 0.05f;
        RepeatAfter(std::max(holdMaxDelay - SOONER, SOONEST));
    }

    /// In every step; true while no finger is held.
    bool Step()
    {
        if (holdTick > 0 && --holdTick > 0)
            return false;
        RepeatAfter(HOLD_MAX_DELAY);
        return true;
    }

private:
    int holdTick = 0;
    float holdDelay = HOLD_MAX_DELAY, holdMaxDelay = HOLD_MAX_DELAY;
};

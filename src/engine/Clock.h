#pragma once

#include <chrono>
#include <cstdint>

/// Ticks of 100 ns.
inline constexpr int64_t TICKS_PER_SECOND = 10'000'000;
inline constexpr int SECONDS_PER_DAY = 86'400;

/// Local wall-clock time and time that never jumps. Headless runs set the date themselves; it then moves with the
/// steps.
class Clock
{
public:
    /// Local time in ticks since 1970-01-01 00:00.
    int64_t Now() const;
    /// Seconds since the engine started, never going back.
    double Monotonic() const;

    /// From now on time is counted by the steps, starting at this local time.
    void SetDate(int64_t localTicks);
    bool IsSet() const { return isSet; }
    /// Called by the engine with each step; only a clock that was set moves by it.
    void Advance(double seconds);

    /// "2026-10-31 18:00" in ticks, or -1 when it isn't a date.
    static int64_t Parse(const char* text);

private:
    std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
    bool isSet = false;
    int64_t setTicks = 0;
    double advanced = 0.0, advancedWhenSet = 0.0;
};

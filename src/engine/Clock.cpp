/*
 * Tells the time from the system clocks until SetDate is called, and from then on from the seconds
 * that Advance adds up. Steps before SetDate count for nothing.
 */
#include "engine/Clock.h"

#include <cmath>
#include <cstdio>
#include <ctime>

namespace
{
constexpr int64_t TICKS_PER_MICROSECOND = TICKS_PER_SECOND / 1'000'000;
}

int64_t Clock::Now() const
{
    // If 60 seconds were added since the date was set, this gives setTicks plus 600,000,000.
    if (isSet)
        return setTicks + std::llround((advanced - advancedWhenSet) * TICKS_PER_SECOND);

    using namespace std::chrono;
    const int64_t microseconds =
        duration_cast<std::chrono::microseconds>(system_clock::now().time_since_epoch()).count();
    const std::time_t seconds = microseconds / 1'000'000;
    std::tm local{};
    localtime_r(&seconds, &local);
    // The offset from UTC makes it local time: two hours ahead adds 7200 seconds.
    return microseconds * TICKS_PER_MICROSECOND + local.tm_gmtoff * TICKS_PER_SECOND;
}

double Clock::Monotonic() const
{
    return isSet ? advanced : std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Clock::SetDate(int64_t localTicks)
{
    isSet = true;
    setTicks = localTicks;
    advancedWhenSet = advanced;
}

void Clock::Advance(double seconds)
{
    if (isSet && seconds > 0.0)
        advanced += seconds;
}

int64_t Clock::Parse(const char* text)
{
    int year, month, day, hour, minute, length = 0;
    // The length is where reading stopped; any text left after the minutes makes the date invalid.
    if (std::sscanf(text, "%4d-%2d-%2d %2d:%2d%n", &year, &month, &day, &hour, &minute, &length) != 5 || text[length])
        return -1;

    using namespace std::chrono;
    const year_month_day date{ std::chrono::year(year), std::chrono::month(month), std::chrono::day(day) };
    if (year < 1970 || month < 1 || day < 1 || !date.ok() || hour < 0 || hour > 23 || minute < 0 || minute > 59)
        return -1;
    const int64_t days = sys_days(date).time_since_epoch().count();
    // "1970-01-02 01:30" is 1 day, 1 hour and 30 minutes, or 91,800 seconds, before the change to
    // ticks.
    return ((days * 24 + hour) * 60 + minute) * 60 * TICKS_PER_SECOND;
}

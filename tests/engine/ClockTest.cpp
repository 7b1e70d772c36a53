/*
 * Checks the clock in three ways: reading dates from text, running from a set date, and giving
 * local time. Dates are counted in ticks since 1970, and -1 stands for a text that isn't a valid
 * date.
 */
#include "engine/Clock.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>
#include <string>

TEST(Clock, ReadsDates)
{
    constexpr int64_t MINUTE = 60 * TICKS_PER_SECOND;
    // The second case is 25 hours and one minute, or 1501 minutes. The refused ones include a 29
    // February outside a leap year and text after a valid date.
    const struct
    {
        const char* text;
        int64_t ticks;
    } cases[] = {
        { "1970-01-01 00:00", 0 },
        { "1970-01-02 01:01", (25 * 60 + 1) * MINUTE },
        { "2024-02-29 12:00", 19782 * 1440 * MINUTE + 720 * MINUTE },
        { "2026-02-29 12:00", -1 },
        { "2026-13-01 12:00", -1 },
        { "2026-01-01 24:00", -1 },
        { "2026-01-01 12:00 or so", -1 },
        { "2026-01-01", -1 },
        { "1969-12-31 12:00", -1 },
        { "", -1 },
    };
    for (const auto& [text, ticks] : cases)
        EXPECT_EQ(ticks, Clock::Parse(text)) << text;
}

TEST(Clock, ASetClockMovesWithTheSteps)
{
    Clock clock;
    clock.SetDate(1000);
    clock.Advance(2.5);
    // 2.5 s are 25,000,000 ticks. Setting the date back leaves the monotonic time at 2.5.
    EXPECT_EQ(1000 + 25'000'000, clock.Now());
    clock.SetDate(500);
    EXPECT_EQ(500, clock.Now());
    EXPECT_EQ(2.5, clock.Monotonic());
}

TEST(Clock, GivesLocalTime)
{
    const char* before = std::getenv("TZ");
    // Copied, because setenv may invalidate what getenv returned.
    const std::string zone = before ? before : "";
    // Summer time the whole year round: one hour more than the zone's own two.
    setenv("TZ", "TST-2TDT,0/0,J365/25", 1);
    tzset();
    const int64_t utc = std::time(nullptr) * TICKS_PER_SECOND;
    EXPECT_NEAR(3.0 * 3600, static_cast<double>(Clock().Now() - utc) / TICKS_PER_SECOND, 600.0);
    before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
    tzset();
}

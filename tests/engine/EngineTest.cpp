/*
 * Runs a headless engine, the step pacer and the command line reader against known numbers. The
 * engine tests work in a temporary folder and start from a fixed date, so the clock can be
 * compared with exact values. A component counts the steps and a listener notes the clock whenever
 * the engine goes away or comes back. The pacer is fed made-up picture lengths, and its answers
 * must add up to sixty steps a second.
 */
#include "engine/Engine.h"
#include "engine/StepPacer.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace
{
// Must be declared before the engine that uses it: locals are destroyed in reverse order, so the
// folder is removed after the engine is gone.
struct DataFolder
{
    DataFolder()
    {
        // An array, because mkdtemp writes the final name over the X's in place.
        char name[] = "/tmp/tarnwick-engine-XXXXXX";
        path = mkdtemp(name);
    }
    ~DataFolder() { std::filesystem::remove_all(path); }
    std::string path;
};

// Without a step count the tests either drive the engine through Step themselves or expect the
// constructor to throw.
StartOptions Headless(const DataFolder& folder, int steps = -1)
{
    StartOptions options;
    options.mode = RunMode::HEADLESS;
    options.dataFolder = folder.path;
    options.date = Clock::Parse("2026-10-31 18:00");
    options.steps = steps;
    return options;
}

// Counts into an integer of the test, so the count can be read without looking the component up.
struct Counter : Component
{
    explicit Counter(int& steps) : steps(steps) {}
    void OnStep(float) override { ++steps; }
    int& steps;
};

struct Listener : AppListener
{
    // Leaving and returning fill different fields, while the monotonic time is overwritten by
    // both.
    void OnApplicationPause(bool away) override
    {
        (away ? left : returned) = Engine::Get().clock.Now();
        monotonic = Engine::Get().clock.Monotonic();
    }
    void OnApplicationFocus(bool) override {}
    bool OnApplicationClose() override { return false; }
    int64_t left = 0, returned = 0;
    double monotonic = 0.0;
};
}

TEST(Engine, StartsAgainInTheSameProcess)
{
    const DataFolder folder;
    // The engine dies at the end of each round, which is what lets the next round build another
    // one.
    for (const int steps : { 0, 90 })
    {
        int counted = 0;
        Engine engine(Headless(folder, steps));
        engine.scene.Create()->Add<Counter>(counted);
        // A second engine beside a living one is refused, and the first must still run normally
        // afterwards.
        EXPECT_THROW(Engine(Headless(folder)), std::logic_error);
        engine.Run();
        EXPECT_EQ(counted, steps);
        // 90 steps are 1.5 seconds of game time; ten ticks are left for rounding.
        EXPECT_NEAR(engine.clock.Now() - *engine.options.date, steps * TICKS_PER_SECOND / 60, 10);
    }
    EXPECT_FALSE(Engine::IsRunning());
}

TEST(Engine, TakesNoStepsWhileAway)
{
    const DataFolder folder;
    Engine engine(Headless(folder));
    Listener listener;
    engine.listener = &listener;
    int steps = 0;
    engine.scene.Create()->Add<Counter>(steps);
    const int64_t start = engine.clock.Now();

    engine.GoAway();
    // The ten seconds pass on the clock although no component is stepped.
    engine.Step(10.0f);
    engine.ComeBack();
    EXPECT_EQ(steps, 0);
    EXPECT_EQ(listener.left, start);
    EXPECT_EQ(listener.returned, start + 10 * TICKS_PER_SECOND);

    engine.WakeUp(3600.0);
    // Exactly one hour, so WakeUp must report leaving anew: measured from the first leaving, the
    // ten seconds before would count as well.
    EXPECT_EQ(listener.returned - listener.left, 3600 * TICKS_PER_SECOND);
    EXPECT_EQ(listener.returned, engine.clock.Now());
    EXPECT_GE(listener.monotonic, 10.0);
    engine.Step();
    EXPECT_EQ(steps, 1);
}

TEST(StepPacer, GivesSixtyStepsASecondOnAnyDisplay)
{
    struct Case
    {
        double picturesPerSecond;
        bool displayKeepsTime;
        int tolerance;
    };
    // Ten seconds are played at each rate. At 30 a picture needs two steps; at 52 the 520 pictures
    // must still give about 600 steps, so some get two, and at 70 some of the 700 get none.
    const Case cases[] = { { 30, false, 1 }, { 75, false, 1 },  { 144, false, 1 }, { 240, false, 1 },
                           { 60, true, 0 },  { 59.9, true, 1 }, { 52, true, 1 },   { 70, true, 1 } };
    for (const Case& test : cases)
    {
        StepPacer pacer(test.displayKeepsTime);
        int steps = 0;
        for (int picture = 0; picture < 10 * test.picturesPerSecond; ++picture)
            steps += pacer.StepsFor(1.0 / test.picturesPerSecond);
        EXPECT_NEAR(steps, 600, test.tolerance) << test.picturesPerSecond;
    }
}

TEST(StepPacer, AnUnevenPictureIsOneStepAndALongOneFiveAtMost)
{
    StepPacer pacer(true);
    // 0.0166 is just short of 1/60, so merely adding up time would give no step for the first
    // picture.
    for (const double seconds : { 0.0166, 0.0190, 0.0140, 0.0170, 0.0150 })
        EXPECT_EQ(pacer.StepsFor(seconds), 1) << seconds;
    EXPECT_EQ(pacer.StepsFor(3.0), 5);
    // Three seconds would be 180 steps. The 175 beyond the limit are dropped, not carried into the
    // next picture.
    EXPECT_EQ(pacer.StepsFor(1.0 / 60.0), 1);
}

TEST(StepPacer, MakesUpForThePicturesOfAHiddenWindow)
{
    StepPacer pacer(true);
    int steps = 0;
    for (const double seconds : { 0.17, 1.0, 3.0, 1.0 })
        steps += pacer.StepsFor(seconds + 0.03, seconds);
    // The first arguments add up to 5.17 + 4 x 0.03 = 5.29 seconds. With the limit of five steps a
    // picture, four pictures could give no more than 20.
    EXPECT_NEAR(steps, 60 * 5.29, 1);
}

TEST(StartOptions, ReadsTheCommandLine)
{
    // Covers a value after a blank, a value after an equals sign and a switch without a value. The
    // seed is the largest 64-bit number, so it must not pass through a signed or floating type.
    const char* arguments[] = { "tarnwick", "--screen",         "540x960", "--offscreen", "--seed=18446744073709551615",
                                "--date",   "2026-10-31 18:00", "--steps", "20",          "--town",
                                "late" };
    StartOptions options;
    ASSERT_TRUE(options.Read(static_cast<int>(std::size(arguments)), const_cast<char**>(arguments)));
    EXPECT_EQ(options.screenWidth * options.screenHeight, 540 * 960);
    EXPECT_EQ(options.mode, RunMode::OFFSCREEN);
    EXPECT_EQ(options.seed, UINT64_MAX);
    EXPECT_EQ(options.date, Clock::Parse("2026-10-31 18:00"));
    EXPECT_EQ(options.steps, 20);
    EXPECT_EQ(options.town, "late");
}

TEST(StartOptions, RefusesWhatItDoesNotUnderstand)
{
    // A null second entry stands for an option or a word given alone.
    const char* mistakes[][2] = {
        { "--wrong", "1" },    { "--screen", "1920x1080" }, { "--screen", "540" }, { "--screen", "x960" },
        { "--steps", "-1" },   { "--steps", "5x" },         { "--seed", "" },      { "--date", "2026-02-30 10:00" },
        { "--data", nullptr }, { "town", nullptr },
    };
    for (const auto& mistake : mistakes)
    {
        const char* arguments[] = { "tarnwick", mistake[0], mistake[1] };
        StartOptions options;
        // The count leaves a null entry out, so Read is not told of it.
        EXPECT_FALSE(options.Read(mistake[1] ? 3 : 2, const_cast<char**>(arguments))) << mistake[0];
        EXPECT_TRUE(options.mistaken) << mistake[0];
    }
}

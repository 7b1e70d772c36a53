/*
 * Checks how input that arrives at any moment is handed out to the game's steps. The tests put
 * several reports in at once, then call BeginStep and read what that one step sees. Presses and
 * releases wait in line for a step of their own, while movements between two steps are added
 * together.
 */
#include "engine/Input.h"

#include <gtest/gtest.h>

#include <cmath>

TEST(Input, QuickClicksGetAStepForEachChange)
{
    Input input;
    for (const float x : { 10.0f, 20.0f })
    {
        // The pointer waits in line with the button: the press is seen at 10 and its release at
        // 13, although all was reported before the first step.
        input.PutPointer({ x, 5.0f });
        input.PutPointerButton(true);
        input.PutPointer({ x + 3.0f, 5.0f });
        input.PutPointerButton(false);
    }
    std::string seen;
    for (int step = 0; step < 5; ++step)
    {
        input.BeginStep();
        seen += input.PointerWentDown() ? "down " : input.PointerWentUp() ? "up " : "- ";
        seen += std::to_string(static_cast<int>(input.Pointer().x)) + " ";
    }
    EXPECT_EQ(seen, "down 10 up 13 down 20 up 23 - 23 ");
}

namespace
{
/// One letter for each finger's phase, steps parted by blanks.
std::string Play(Input& input, int steps)
{
    std::string seen;
    for (int step = 0; step < steps; ++step)
    {
        input.BeginStep();
        // The phase is an index into the letters, so these must keep the order of TouchPhase.
        for (const Touch& touch : input.Touches())
            seen += std::to_string(touch.finger) + "BMSEC"[static_cast<int>(touch.phase)];
        seen += " ";
    }
    return seen;
}
}

TEST(Input, QuickTapsAreNeitherLostNorTakenForTwoFingers)
{
    Input input;
    for (const int finger : { 1, 2, 1 })
    {
        input.PutFinger(finger, {}, TouchPhase::BEGAN);
        input.PutFinger(finger, {}, TouchPhase::ENDED);
    }
    // Six changes take six steps, and the seventh has no finger left. Finger 2 never shares a step
    // with finger 1.
    EXPECT_EQ(Play(input, 7), "1B 1E 2B 2E 1B 1E  ");
}

TEST(Input, TwoFingersMoveTogetherAndAThirdIsIgnored)
{
    Input input;
    for (const int finger : { 1, 2, 3 })
        input.PutFinger(finger, {}, TouchPhase::BEGAN);
    EXPECT_EQ(Play(input, 2), "1B2B 1S2S ");

    for (int reports = 1; reports <= 4; ++reports) // a screen that reports faster than the game steps
        for (const int finger : { 1, 2, 3 })
            input.PutFinger(finger, { 10.0f * reports, 0.0f }, TouchPhase::MOVED);
    EXPECT_EQ(Play(input, 1), "1M2M ");
    // Four reports of 10 each become one movement of 40 within a single step.
    EXPECT_EQ(input.Touches()[1].movement, (Vector2{ 40.0f, 0.0f }));

    input.PutFinger(1, {}, TouchPhase::ENDED);
    // Finger 1 was lifted and ends; finger 2 was still down and is cancelled in the same step.
    input.LetGo();
    EXPECT_EQ(Play(input, 2), "1E2C  ");
}

TEST(Input, ANotchOfTheWheelIsSpreadOverTenSteps)
{
    Input input;
    input.PutWheel(-1.0f);
    float sum = 0.0f;
    for (int step = 0; step < 10; ++step)
    {
        input.BeginStep();
        // No step may take a large part of the notch at once, yet the ten shares add up to exactly
        // one.
        EXPECT_LT(std::abs(input.Wheel()), 0.4f);
        sum += input.Wheel();
    }
    EXPECT_FLOAT_EQ(sum, -1.0f);
    input.BeginStep();
    EXPECT_EQ(input.Wheel(), 0.0f);
}

TEST(Input, EachPressOfAKeyIsSeenOnce)
{
    Input input;
    input.PutKey(Key::BACK);
    // Both presses come before the first step, so the second has to wait for the next one.
    input.PutKey(Key::BACK);
    std::string seen;
    for (int step = 0; step < 3; ++step)
    {
        input.BeginStep();
        seen += input.WentDown(Key::BACK) ? "x" : "-";
        EXPECT_FALSE(input.WentDown(Key::F5));
    }
    EXPECT_EQ(seen, "xx-");
}

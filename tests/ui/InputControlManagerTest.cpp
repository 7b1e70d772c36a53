/*
 * Plays taps, drags, fingers, the wheel and pinches to the input manager of a loaded game and
 * checks the log that the registered areas leave. Each area appends its letter and the name of the
 * call to one string shared by the test, so that string shows who was told and in which order. Put
 * registers an area and waits until it takes taps; tests about that waiting time or about moving
 * objects register directly. A smaller z lies further in front.
 */
#include "ui/toolkit/InputControlManager.h"
#include "support/LoadedGame.h"

#include <functional>

#include <gtest/gtest.h>

namespace
{
constexpr float FRONT = -50.0f; // before everything that the game has of its own

/// Writes down what it is told, repetitions once.
struct Area : InputControlElement
{
    Area(std::string& told, char name, bool takes = true) : told(told), name(name), takes(takes) {}
    // Repetitions collapse only while nothing else is told in between, by this area or another.
    // The result is the same for every word: false lets the areas behind be asked too.
    bool Tell(const char* what)
    {
        const std::string word = std::string(1, name) + what + " ";
        if (!told.ends_with(word))
            told += word;
        return takes;
    }
    bool OnClick(float, float) override
    {
        // Runs before the manager gets its answer, so a callback can change the registrations in
        // the middle of a click.
        if (clicked)
            clicked();
        return Tell("click");
    }
    bool OnMoveStop(float, float) override { return Tell("stop"); }
    bool OnPress(float, float) override { return Tell("press"); }
    bool OnPressCanceled(float, float) override { return Tell("cancel"); }
    bool OnMove(float dx, float dy, float) override
    {
        // Leaves no word, so the log doesn't depend on how many steps a drag takes.
        moved = moved + Vector2{ dx, dy };
        return takes;
    }
    bool OnPinchZoom(float delta, float, float speed) override
    {
        zoomed += delta;
        return Tell(speed == 10.0f ? "pinch" : "wheel");
    }

    std::string& told;
    const char name;
    const bool takes;
    std::function<void()> clicked;
    Vector2 moved;
    float zoomed = 0.0f;
};

/// One that is a screen of its own.
struct Sheet : Component, Area
{
    using Area::Area;
};

class Touching : public testing::Test
{
protected:
    InputControlManager& Input() { return *Game().inputControlManager; }
    void Put(Area& area, float z = FRONT)
    {
        // Covers x from 100 to 300 and y from 100 to 200; the places in the tests are chosen
        // against these edges.
        Input().Register(&area, 100.0f, 100.0f, 200.0f, 100.0f, z);
        game.Seconds(0.3f); // before that it takes no taps
    }
    void Finger(Vector2 from, Vector2 to)
    {
        game.engine->input.PutFinger(0, from, TouchPhase::BEGAN);
        game.Steps(1);
        // The finger jumps to its goal in one step and rests there for another, so it lifts
        // without fresh movement.
        for (const Vector2 place : { to, to })
        {
            game.engine->input.PutFinger(0, place, TouchPhase::MOVED);
            game.Steps(1);
        }
        game.engine->input.PutFinger(0, to, TouchPhase::ENDED);
        game.Steps(2);
    }

    LoadedGame game;
    std::string told;
};
}

TEST_F(Touching, EachGestureTellsItsStory)
{
    Area a(told, 'a');
    Put(a);
    // With the left edge at x = 100, a tap 10 outside still counts and one 20 outside doesn't. A
    // finger that slides 40 up, to y = 190, still clicks; sliding 100 up, to y = 250, cancels the
    // press.
    const struct
    {
        const char* what;
        std::function<void()> gesture;
        const char* told;
    } cases[] = {
        { "a click",
          [&] {
              game.Tap({ 150, 150 });
          },
          "apress aclick astop " },
        { "beside it, but near",
          [&] {
              game.Tap({ 90, 150 });
          },
          "apress aclick astop " },
        { "too far beside it",
          [&] {
              game.Tap({ 80, 150 });
          },
          "" },
        { "the mouse wanders off",
          [&] {
              game.Drag({ 150, 150 }, { 150, 400 });
          },
          "apress acancel astop " },
        { "a finger may wander further",
          [&] {
              Finger({ 150, 150 }, { 150, 190 });
          },
          "apress aclick astop " },
        { "but not that far",
          [&] {
              Finger({ 150, 150 }, { 150, 250 });
          },
          "apress acancel astop " },
        { "the wheel",
          [&] {
              game.Wheel({ 150, 150 }, 1);
          },
          "awheel " },
        { "the wheel elsewhere",
          [&] {
              game.Wheel({ 600, 150 }, 1);
          },
          "" },
        { "two fingers",
          [&] {
              game.Pinch({ 200, 150 }, 50, 150);
          },
          "apinch " },
    };
    for (const auto& c : cases)
    {
        told.clear();
        c.gesture();
        // Further words may follow the expected ones. Every string starts with an empty one, hence
        // the second half: where nothing is expected, nothing at all may be told.
        EXPECT_TRUE(told.starts_with(c.told) && (*c.told || told.empty())) << c.what << ": " << told;
    }
    // The cases above have moved the area too. Counted from zero, the way from y = 150 to 400 must
    // arrive as 250, with nothing held back for a dead zone.
    a.moved = {};
    game.Drag({ 150, 150 }, { 150, 400 });
    EXPECT_NEAR(a.moved.y, 250.0f, 0.01f);
    EXPECT_GT(a.zoomed, 0.0f);
}

TEST_F(Touching, TheFrontmostAndNewestIsAskedFirst)
{
    Area back(told, 'b'), older(told, 'o'), newer(told, 'n', false), front(told, 'f', false);
    Put(back, FRONT + 1);
    Put(older);
    Put(newer);
    Put(front, FRONT - 1);
    // front refuses the click, so the search goes on, but newer has just gone and must be skipped.
    // older then takes the click, which ends the search before back.
    front.clicked = [&] { Input().Unregister(&newer); };
    game.Tap({ 150, 150 });
    EXPECT_NE(told.find("fclick oclick "), told.npos) << told;
    // No word that an area writes contains a b, so the letter alone would betray back.
    EXPECT_EQ(told.find('b'), told.npos) << told;
}

TEST_F(Touching, WhatLiesBehindAClosedScreenIsNotClicked)
{
    Area front(told, 'f'), behind(told, 'b'), rebuilt(told, 'r');
    Put(behind, FRONT + 1);
    for (const bool isRebuilt : { false, true })
    {
        Put(front);
        game.engine->input.PutPointer({ 150, 150 });
        game.engine->input.PutPointerButton(true);
        game.Steps(3);
        // The area goes while the button is down. The release must not fall through to behind;
        // only an area put in the same place meanwhile may get the click.
        Input().Unregister(&front);
        if (isRebuilt)
            Put(rebuilt);
        game.Steps(1);
        game.engine->input.PutPointerButton(false);
        game.Steps(3);
        // The log is kept across both passes, so the pass without rebuilt has to come first.
        EXPECT_EQ(told.find("bclick"), told.npos) << told;
        EXPECT_EQ(told.find("rclick") != told.npos, isRebuilt) << told;
    }
    game.Tap({ 150, 150 });
    Input().Unregister(&rebuilt);
    game.Tap({ 150, 150 });
    // Shows that behind does take a touch that begins with nothing in front of it, so its silence
    // above means something.
    EXPECT_NE(told.find("bclick"), told.npos) << told;
}

TEST_F(Touching, HastyTapsDoNothingAndQuickOnesCount)
{
    constexpr double TO_READ = 0.3;
    // A plain screen refuses a press at 0.1 seconds and takes one at 0.2. Pressed at 0.05 and
    // released at 0.45 it still clicks, but a question doesn't, although 0.45 is past its 0.3:
    // there the press itself must come late enough.
    const struct
    {
        const char* what;
        double secondsToRead;
        float after, held; // seconds
        bool counts;
    } cases[] = {
        { "it has hardly come", 0.0, 0.1f, 0.05f, false },
        { "it can be seen", 0.0, 0.2f, 0.05f, true },
        { "a question", TO_READ, 0.2f, 0.05f, false },
        { "a question that was read", TO_READ, 0.35f, 0.05f, true },
        { "who came too early, rests", 0.0, 0.05f, 0.4f, true },
        { "on a question", TO_READ, 0.05f, 0.4f, false },
    };
    for (const auto& c : cases)
    {
        game.Seconds(0.5f);
        told.clear();
        SceneObject* screen = game.engine->scene.Create();
        Sheet& sheet = screen->Add<Sheet>(told, 's');
        if (c.secondsToRead > 0.0)
            screen->Add<AsksPlayer>(c.secondsToRead);
        // Put would add its own 0.3 seconds and spoil the early cases.
        Input().Register(&sheet, 100.0f, 100.0f, 200.0f, 100.0f, FRONT);
        game.Seconds(c.after);
        game.Hold({ 150, 150 }, c.held);
        EXPECT_EQ(told.find("sclick") != told.npos, c.counts) << c.what;
        screen->Destroy();
    }
}

TEST_F(Touching, AreasFollowTheirObjectAndEndWithTheirOwner)
{
    SceneObject* object = game.engine->scene.Create();
    {
        Area a(told, 'a');
        Input().Register(&a, object, 100.0f, 100.0f, FRONT, true);
        object->SetPosition(500.0f, 900.0f, 0.0f);
        // The object moved after registration. This place is 40 left of and below it, so it is hit
        // only if the area of 100 by 100 lies around the object instead of starting at it.
        game.Tap({ 460, 860 });
        EXPECT_NE(told.find("aclick"), told.npos);
        // Set after the first tap, which is meant to click.
        a.clicked = [&] { ADD_FAILURE() << "a long press has ended this touch"; };
        game.engine->input.PutPointer({ 500, 900 });
        game.engine->input.PutPointerButton(true);
        game.Steps(3);
        Input().InvalidateTouchClick();
        game.engine->input.PutPointerButton(false);
        game.Steps(3);
    }
    // The area was destroyed without being unregistered by hand; a registration that outlived it
    // would be called here.
    game.Tap({ 500, 900 }); // nobody is there any more
}

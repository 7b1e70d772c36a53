/*
 * Tries the driver on a small scene: a Lamp counts taps, drags, wheel turns, pinches, the back key
 * and time, and three texts stand at known places. LightLamp builds that scene for each test, the
 * driver acts on it, and the test then reads the lamp, the pointer, the clock or a written
 * picture. The tap count also goes through the preferences, which lets one test follow it over a
 * restart.
 */
#include "support/Driver.h"

#include "engine/Text.h"

#include <gtest/gtest.h>

namespace
{
/// Counts what the hands do, and remembers it in the preferences.
class Lamp : public Component
{
public:
    int taps = 0;
    float wheel = 0.0f, dragged = 0.0f, spread = 0.0f, lit = 0.0f;
    bool back = false;

    void OnAttached() override { taps = Engine::Get().preferences.GetInt("taps"); }

    void OnStep(float seconds) override
    {
        const Input& input = Engine::Get().input;
        if (input.PointerWentDown())
            from = input.Pointer();
        if (input.PointerWentUp())
        {
            dragged = input.Pointer().x - from.x;
            ++taps;
            Engine::Get().preferences.SetInt("taps", taps);
            Engine::Get().preferences.Flush();
        }
        wheel += input.Wheel();
        back = back || input.WentDown(Key::BACK);
        // The gap grows by the second finger's movement less the first's, so a pinch from 100 to
        // 300 apart adds up to 200.
        if (input.Touches().size() == 2)
            spread += input.Touches()[1].movement.x - input.Touches()[0].movement.x;
        lit += seconds;
    }

private:
    Vector2 from;
};

void AddText(Engine& engine, const char* text, Vector3 place)
{
    SceneObject* object = engine.scene.Create(text);
    object->SetPosition(place);
    object->SetScale(12.0f);
    object->Add<TextRenderer>().SetText(text);
}

void LightLamp(Engine& engine)
{
    engine.background = Color::FromHex("#204060");
    engine.scene.Create("lamp")->Add<Lamp>();
    AddText(engine, "Play again", { 500, 1500, 1 });
    AddText(engine, "<nobr>Play</nobr>", { 300, 900, 5 });
    AddText(engine, "Elsewhere", { 5000, 900, 0 });
}
}

TEST(Driver, TapsTextsAndWaits)
{
    Driver game({}, LightLamp);
    game.TapText("Play");
    game.Seconds(2);
    EXPECT_EQ(game.engine->scene.Find<Lamp>()->taps, 1);
    // The height tells which text was hit: 900 is the tagged "Play", while "Play again" stands at
    // 1500.
    EXPECT_NEAR(game.engine->input.Pointer().y, 900.0f, 30.0f);
    EXPECT_NEAR(game.engine->scene.Find<Lamp>()->lit, 2.1f, 0.1f);
    EXPECT_FALSE(game.Shows("Elsewhere"));
}

TEST(Driver, HasHands)
{
    Driver game({}, LightLamp);
    const Lamp& lamp = *game.engine->scene.Find<Lamp>();
    game.Drag({ 100, 100 }, { 400, 100 });
    EXPECT_EQ(lamp.dragged, 300.0f);
    game.Wheel({ 100, 100 }, 2.0f);
    EXPECT_NEAR(lamp.wheel, 2.0f, 0.001f);
    game.Pinch({ 500, 500 }, 100, 300);
    EXPECT_NEAR(lamp.spread, 200.0f, 0.01f);
    game.PressBack();
    EXPECT_TRUE(lamp.back);
}

TEST(Driver, TimePassesAwayAndAfterARestart)
{
    Driver game({}, LightLamp);
    const int64_t start = game.engine->clock.Now();
    // Whole minutes, so the moments that the tap takes are dropped: 3600 s give 60, and 1800 more
    // give 90.
    auto minutes = [&] { return (game.engine->clock.Now() - start) / (60 * TICKS_PER_SECOND); };
    game.Tap({ 100, 100 });
    game.Away(3600);
    EXPECT_EQ(minutes(), 60);
    // The hour away moves the clock but must not reach OnStep as played time.
    EXPECT_LT(game.engine->scene.Find<Lamp>()->lit, 1.0f);
    game.Restart(1800);
    EXPECT_EQ(minutes(), 90);
    // OnAttached has read this from the preferences, which were flushed when the finger lifted.
    EXPECT_EQ(game.engine->scene.Find<Lamp>()->taps, 1);
}

TEST(Driver, TakesPicturesWithoutAWindow)
{
    for (const RunMode mode : { RunMode::OFFSCREEN, RunMode::HEADLESS })
    {
        Driver game({ .mode = mode, .screenWidth = 540, .screenHeight = 960 }, LightLamp);
        game.Steps(2);
        const std::string file = game.engine->files.Folder() + "/picture.png";
        EXPECT_TRUE(game.Screenshot(file));
        EXPECT_GT(game.engine->files.Read("picture.png")->size(), 1000u);
    }
}

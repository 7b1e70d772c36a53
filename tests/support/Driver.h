#pragma once

#include "core/Loader.h"
#include "engine/Engine.h"

#include <memory>
#include <string>
#include <string_view>

class TextRenderer;

/// Plays the game as a person does, without waiting for the clock:
///
///     Driver game;
///     game.TapText("Play");
///     game.Seconds(2);
///     EXPECT_EQ(game.engine->scene.Find<Counter>()->value, 1);
///
/// Without other wishes it plays headless, with seed 1, at noon on 4 May 2026, in the main edition and a new data
/// folder that goes with it, and with the tutorial off. A failed test leaves its last picture and the log in
/// build/failed/.
class Driver
{
public:
    using Begin = void(Engine&);

    /// Another function than the game's own start puts something smaller into the engine.
    explicit Driver(StartOptions options = {}, Begin* begin = StartGame);
    ~Driver();
    Driver(const Driver&) = delete;
    Driver& operator=(const Driver&) = delete;

    /// The running engine; another one after Restart.
    std::unique_ptr<Engine> engine;
    /// A picture or a template that doesn't exist fails the test, unless it brings assets of its own or sets this.
    bool mayMissThings = false;

    /// Time passes. Nothing steps any more once the game has quit.
    void Steps(int count, float seconds = 1.0f / 60.0f);
    void Seconds(float seconds);

    // Places are pixels of the logical screen, origin at the bottom left.
    void Tap(Vector2 place);
    void Hold(Vector2 place, float seconds);
    void Drag(Vector2 from, Vector2 to, float seconds = 0.3f);
    /// Positive notches turn the wheel up.
    void Wheel(Vector2 place, float notches);
    /// Two fingers that lie side by side move from one distance to another.
    void Pinch(Vector2 center, float fromDistance, float toDistance, float seconds = 0.3f);
    void PressBack();

    /// The foremost text on the screen that reads so, or else one that contains it; null when there is none.
    TextRenderer* FindText(std::string_view text) const;
    bool Shows(std::string_view text) const { return FindText(text) != nullptr; }
    /// Waits until the text shows; false, and a failed test, when it doesn't within that time.
    bool WaitForText(std::string_view text, float seconds = 20.0f);
    /// Taps the middle of a text as soon as it shows.
    void TapText(std::string_view text);

    /// The window is minimised for that long.
    void Away(double seconds);
    /// The player closes the window; the game may take a few seconds for its way out.
    void Close();
    /// The program is killed without a warning and started again with the same data folder.
    void Restart(double secondsLater = 1.0);
    /// Works in every mode. False when it couldn't be written.
    bool Screenshot(const std::string& file);

private:
    void Start();
    void KeepTraces();

    StartOptions options;
    Begin* begin;
    bool ownsFolder;
};

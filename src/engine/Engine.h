#pragma once

#include "engine/AppListener.h"
#include "engine/Audio.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Font.h"
#include "engine/Input.h"
#include "engine/Renderer.h"
#include "engine/Scene.h"
#include "engine/Sprite.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

enum class RunMode
{
    WINDOW,
    OFFSCREEN,
    HEADLESS
};

/// How the program was started. Names mean nothing to the engine (edition, season, town); the game reads them.
struct StartOptions
{
    RunMode mode = RunMode::WINDOW;
    int screenWidth = 1080, screenHeight = 1920;
    std::string dataFolder;  // empty: the desktop's own place
    std::string assetFolder; // empty: beside the program
    std::string edition, season, town;
    std::optional<bool> tutorial; // off: no intro, story scenes or hints
    std::optional<uint64_t> seed;
    std::optional<int64_t> date; // local ticks
    int steps = -1;              // run that many as fast as it goes, then end
    std::string screenshot;
    std::string hostMessages; // a file
    bool mistaken = false;    // the command line couldn't be understood

    /// Fills itself from the command line; false when the program should end at once (--help, a wrong option).
    bool Read(int count, char** arguments);
    std::string AssetFolder() const;
};

/// One run of the program: window, scene, input, sound, files and time. Start and stop it as often as you like, but
/// only one at a time.
class Engine
{
public:
    explicit Engine(StartOptions options);
    ~Engine();
    Engine(const Engine&) = delete;
    Engine& operator=(const Engine&) = delete;

    /// The running engine.
    static Engine& Get();
    static bool IsRunning();

    const StartOptions options;
    const LogFile logFile;
    const FolderLock folderLock;
    Clock clock;
    Files files;
    Preferences preferences;
    SpriteStore sprites;
    Audio audio;
    Input input;
    Scene scene;
    AppListener* listener = nullptr;
    /// Null when headless.
    std::unique_ptr<Renderer> renderer;
    /// Stands after the renderer, because its textures must go first.
    FontStore fonts;

    int ScreenWidth() const { return options.screenWidth; }
    int ScreenHeight() const { return options.screenHeight; }
    /// Duration of the current step in seconds.
    float StepSeconds() const { return stepSeconds; }

    /// Plays until Quit: steps at 60 a second with their pictures, or options.steps steps as fast as it goes.
    void Run();
    void Quit() { quitting = true; }
    bool IsQuitting() const { return quitting; }
    /// What closing the window does. A signal to end and a lost display take the same way.
    void Close();
    /// What the program ends with.
    int exitStatus = 0;

    /// One step without waiting.
    void Step(float seconds = 1.0f / 60.0f);
    void Draw();
    /// The next picture, written as PNG. False without a renderer.
    bool Screenshot(const std::string& file);
    /// Colour behind everything.
    Color background = BLACK;

    /// As if the window were minimised for that long.
    void GoAway();
    void ComeBack();
    /// The computer has just woken up: the game was away for that long.
    void WakeUp(double secondsAsleep);

private:
    void ReadEvents();
    void PlayAtOnce();
    void PlayInTime();

    float stepSeconds = 0.0f;
    bool quitting = false;
    bool away = false;
};

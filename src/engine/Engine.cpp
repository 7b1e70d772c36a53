/*
 * Builds one engine out of its parts, runs its steps in real time or as fast as it goes, and turns
 * SDL events and signals into input, pauses and the way out. Run picks PlayInTime or PlayAtOnce;
 * both go round ReadEvents and Step until quitting is set or the asked number of steps is done.
 * GoAway and ComeBack flip one flag, under which Step does nothing but move a set clock. The
 * pointer to the running engine serves Get and the display handlers.
 */
#include "engine/Engine.h"

#include "engine/StepPacer.h"

#include <dlfcn.h>
#include <pwd.h>
#include <SDL.h>
#include <unistd.h>

#include <chrono>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <ctime>
#include <stdexcept>

namespace
{
Engine* running = nullptr;
// Written by the signal handler, which may do little more than set such a flag; ReadEvents acts on
// it.
volatile std::sig_atomic_t askedToEnd = false;

std::string DesktopDataFolder()
{
    // A relative path doesn't count, as it would depend on where the program was started.
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder == '/')
        return std::string(folder) + "/tarnwick";
    const char* home = std::getenv("HOME");
    if (!home || !*home)
    {
        const passwd* user = getpwuid(getuid());
        home = user ? user->pw_dir : ".";
    }
    return std::string(home) + "/.local/share/tarnwick";
}

StartOptions WithFolders(StartOptions options)
{
    // Runs for the first member, so a second engine fails before it touches the log, the lock or
    // the window.
    if (running)
        throw std::logic_error("Only one engine runs at a time");
    if (options.dataFolder.empty())
        options.dataFolder = DesktopDataFolder();
    options.assetFolder = options.AssetFolder();
    return options;
}

double Seconds()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

/// How long the computer has slept since it was switched on.
double SecondsAsleep()
{
    timespec all, awake;
    clock_gettime(CLOCK_MONOTONIC, &awake);
    clock_gettime(CLOCK_BOOTTIME, &all);
    // The boot clock counts sleep, the monotonic one doesn't. The nanoseconds may give a negative
    // part: 10.2 s and 7.9 s make 3 - 0.7 = 2.3.
    return static_cast<double>(all.tv_sec - awake.tv_sec) + 1e-9 * static_cast<double>(all.tv_nsec - awake.tv_nsec);
}

bool DisplayKeepsTime(SDL_Window* window)
{
    SDL_DisplayMode mode;
    return window && SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0 &&
           std::abs(mode.refresh_rate - StepPacer::STEPS_PER_SECOND) <= 1.0;
}

void ListenToSignals()
{
    askedToEnd = false;
    for (const int number : { SIGHUP, SIGINT, SIGTERM })
        std::signal(number, [](int) { askedToEnd = true; });
    std::signal(SIGPIPE, SIG_IGN); // after a logout nobody reads the log
}

/// Xlib ends the program when its server has gone, as soon as this handler returns. That only happens while events are
/// read or a picture is drawn, so no step is half done.
int OnDisplayLost(void*)
{
    Log("The window or its display has gone");
    if (!running)
        std::_Exit(1);
    // The listener is told as for a closed window. _Exit then runs no destructors or exit
    // handlers, so nothing more is asked of the lost display.
    running->Close();
    running->scene.Clear(); // whoever has work left beside the game finishes it
    std::_Exit(running->exitStatus);
}

/// Other errors would end the program too, as when somebody destroys its window. Nothing here may ask the display.
int OnDisplayError(void* display, void*)
{
    return running ? OnDisplayLost(display) : 0;
}

void ListenToDisplay()
{
    // RTLD_NOLOAD yields the library only when it is in the process already. Where SDL draws
    // without Xlib, both setters are skipped.
    void* xlib = dlopen("libX11.so.6", RTLD_NOW | RTLD_NOLOAD);
    const auto set = [xlib](const char* setter, auto* handler) {
        if (void* function = xlib ? dlsym(xlib, setter) : nullptr)
            reinterpret_cast<decltype(handler) (*)(decltype(handler))>(function)(handler);
    };
    set("XSetIOErrorHandler", OnDisplayLost);
    set("XSetErrorHandler", OnDisplayError);
}
}

std::string StartOptions::AssetFolder() const
{
    if (!assetFolder.empty())
        return assetFolder;
    // SDL's path ends with a separator, and the string is the caller's to free; SDL_free takes
    // null as well.
    char* base = SDL_GetBasePath();
    const std::string folder = std::string(base ? base : "./") + "assets";
    SDL_free(base);
    return folder;
}

// The order of the members matters: the log makes the data folder, which the lock then opens, and
// both come before the preferences are read from it. The last argument of audio is true only for a
// window that plays in real time.
Engine::Engine(StartOptions start)
    : options(WithFolders(std::move(start))), logFile(options.dataFolder), folderLock(options.dataFolder),
      files(options.dataFolder), preferences(options.dataFolder + "/preferences.txt"), sprites(options.assetFolder),
      audio(options.assetFolder, options.mode == RunMode::WINDOW && options.steps < 0)
{
    // Steps that don't wait for the wall clock count the time themselves.
    if (options.date || options.mode == RunMode::HEADLESS || options.steps >= 0)
        clock.SetDate(options.date.value_or(clock.Now()));
    if (options.mode != RunMode::HEADLESS)
    {
        // With these off, SDL doesn't report a touch a second time as mouse events, nor the mouse
        // as touches.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        renderer = std::make_unique<Renderer>(options, sprites);
    }
    // Comes last, so that a constructor that throws leaves no pointer to an engine that doesn't
    // exist.
    running = this;
}

Engine::~Engine()
{
    // What goes with the scene may still call Get, so the pointer is cleared afterwards.
    scene.Clear();
    running = nullptr;
}

Engine& Engine::Get()
{
    // Needs a running engine; ask IsRunning where that isn't certain.
    return *running;
}

bool Engine::IsRunning()
{
    return running != nullptr;
}

void Engine::Step(float seconds)
{
    if (clock.IsSet())
        clock.Advance(seconds);
    if (away)
        return;
    stepSeconds = seconds;
    input.BeginStep();
    scene.Step(seconds);
    audio.Step(seconds);
}

void Engine::Draw()
{
    if (renderer)
        renderer->Draw(scene, background);
}

bool Engine::Screenshot(const std::string& file)
{
    if (!renderer)
        return false;
    Draw();
    return renderer->Screenshot(file);
}

void Engine::Close()
{
    ComeBack(); // the way out may need steps
    // A listener that returns true takes over, and the engine runs on until somebody calls Quit.
    if (!listener || !listener->OnApplicationClose())
        Quit();
}

void Engine::Run()
{
    ListenToSignals();
    if (options.mode == RunMode::WINDOW)
        ListenToDisplay();
    if (options.steps >= 0 || options.mode == RunMode::HEADLESS)
        PlayAtOnce();
    else
        PlayInTime();
    // Headless there is nothing to draw, so asking for a screenshot there ends in this exception.
    if (!options.screenshot.empty() && !Screenshot(options.screenshot))
        throw std::runtime_error("The screenshot can't be written to " + options.screenshot + ".");
}

/// Pictures that are still being read cost no steps here, so that a run is the same each time.
void Engine::PlayAtOnce()
{
    // A negative number of steps means until Quit. The count goes on while away, so a minimised
    // window doesn't hold up the end.
    for (int step = 0; !quitting && (options.steps < 0 || step < options.steps); ++step)
    {
        while (renderer && !renderer->LoadPages())
            SDL_Delay(1);
        Step();
        ReadEvents();
    }
}

void Engine::PlayInTime()
{
    constexpr double LONGEST_HITCH = 10.0; // a program that stood still for longer was away
    StepPacer pacer(DisplayKeepsTime(renderer->Window()));
    double last = Seconds(), ofPicture = 0.0;
    double asleep = SecondsAsleep();

    Draw(); // before the first step is due
    while (!quitting)
    {
        ReadEvents();
        // Seconds stands still while the computer sleeps, so sleep is measured apart. Up to a
        // second of it leaves asleep as it was, and so adds up.
        if (const double now = SecondsAsleep(); now - asleep > 1.0)
        {
            WakeUp(now - asleep);
            asleep = now;
        }
        const double now = Seconds();
        const double passed = now - last;
        // Moved on before each continue, so that time spent away isn't made up in steps
        // afterwards.
        last = now;
        if (away)
        {
            if (clock.IsSet())
                clock.Advance(passed);
            // Null leaves the event in the queue for ReadEvents; the limit lets the loop notice a
            // signal within about 250 ms.
            SDL_WaitEventTimeout(nullptr, 250);
            continue;
        }
        if (passed > LONGEST_HITCH)
        {
            WakeUp(passed);
            continue;
        }
        const int steps = pacer.StepsFor(passed, ofPicture);
        // A slow machine would fall further behind with each picture.
        const auto mayStep = [&](int step) { return step < StepPacer::MAX_STEPS || Seconds() - now < passed / 2.0; };
        // Up to MAX_STEPS the time isn't looked at. Beyond that, making up may take half of what
        // has passed: after 0.4 s no new step starts once 0.2 s are used.
        for (int step = 0; step < steps && !quitting && !away && mayStep(step); ++step)
            Step();
        if (steps == 0)
        {
            SDL_Delay(static_cast<Uint32>(1000.0 * pacer.Wait()));
            continue;
        }
        const double start = steps > StepPacer::MAX_STEPS ? now : Seconds(); // making up takes time, too
        Draw();
        ofPicture = Seconds() - start;
    }
}

// A second call does nothing, so the listener hears of each pause once.
void Engine::GoAway()
{
    if (away)
        return;
    away = true;
    input.LetGo();
    audio.SetPaused(true);
    if (listener)
        listener->OnApplicationPause(true);
}

void Engine::ComeBack()
{
    if (!away)
        return;
    away = false;
    audio.SetPaused(false);
    if (listener)
        listener->OnApplicationPause(false);
}

void Engine::WakeUp(double secondsAsleep)
{
    if (clock.IsSet())
        clock.Advance(secondsAsleep);
    if (away)
        return;
    // Whoever notes when the game went away must see the time at which the computer fell asleep.
    const Clock awake = clock;
    // After an hour of sleep noticed at 12:00 this is 11:00: the listener is paused at 11:00 and
    // resumed at 12:00.
    const int64_t fellAsleep = awake.Now() - static_cast<int64_t>(secondsAsleep * TICKS_PER_SECOND);
    clock.SetDate(fellAsleep);
    // Makes up the difference between the two Monotonic readings. Advance moves the date too,
    // hence the second SetDate.
    clock.Advance(awake.Monotonic() - clock.Monotonic());
    clock.SetDate(fellAsleep);
    GoAway();
    // The copy also brings back a clock that wasn't set.
    clock = awake;
    ComeBack();
}

namespace
{
void PutFinger(Engine& engine, const SDL_TouchFingerEvent& event, TouchPhase phase)
{
    if (SDL_GetTouchDeviceType(event.touchId) != SDL_TOUCH_DEVICE_DIRECT)
        return; // a touchpad moves the pointer
    int width, height;
    SDL_GetWindowSize(engine.renderer->Window(), &width, &height);
    // SDL gives the place of a finger as a fraction of the window: 0.5 in one 800 wide is 400.
    const Vector2 place =
        engine.renderer->ToScreen(event.x * static_cast<float>(width), event.y * static_cast<float>(height));
    engine.input.PutFinger(static_cast<int>(event.fingerId), place, phase);
}

void PutKey(Input& input, SDL_Keycode key)
{
    switch (key)
    {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        return input.PutKey(Key::BACK);
    case SDLK_F5:
        return input.PutKey(Key::F5);
    case SDLK_F9:
        return input.PutKey(Key::F9);
    case SDLK_F12:
        return input.PutKey(Key::F12);
    }
}

void PutPointer(Engine& engine, int x, int y)
{
    engine.input.PutPointer(engine.renderer->ToScreen(static_cast<float>(x), static_cast<float>(y)));
}
}

void Engine::ReadEvents()
{
    if (askedToEnd)
    {
        // Cleared first, so that a further signal asks again when the listener has taken over.
        askedToEnd = false;
        Close();
    }
    SDL_Event event;
    while (renderer && SDL_PollEvent(&event))
    {
        switch (event.type)
        {
        case SDL_MOUSEMOTION:
            PutPointer(*this, event.motion.x, event.motion.y);
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT)
                break;
            // The place goes first, so that the press counts where the button was and not at the
            // last motion.
            PutPointer(*this, event.button.x, event.button.y);
            input.PutPointerButton(event.type == SDL_MOUSEBUTTONDOWN);
            break;
        case SDL_MOUSEWHEEL:
            input.PutWheel(event.wheel.preciseY);
            break;
        case SDL_FINGERDOWN:
            PutFinger(*this, event.tfinger, TouchPhase::BEGAN);
            break;
        case SDL_FINGERMOTION:
            PutFinger(*this, event.tfinger, TouchPhase::MOVED);
            break;
        case SDL_FINGERUP:
            PutFinger(*this, event.tfinger, TouchPhase::ENDED);
            break;
        case SDL_KEYDOWN:
            if (!event.key.repeat)
                PutKey(input, event.key.keysym.sym);
            break;
        case SDL_WINDOWEVENT:
            // Losing the focus is only told to the listener, and the game plays on. Any other
            // window event leads to a look at the flags; GoAway and ComeBack return at once when
            // nothing has changed.
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED || event.window.event == SDL_WINDOWEVENT_FOCUS_LOST)
            {
                if (listener)
                    listener->OnApplicationFocus(event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED);
            }
            else if (SDL_GetWindowFlags(renderer->Window()) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN))
                GoAway();
            else
                ComeBack();
            break;
        case SDL_QUIT:
            Close();
            break;
        }
    }
}

/*
 * Runs the engine step by step and feeds it pointer, finger, wheel and key input in place of a
 * person. The gestures come down to input followed by Steps, so game time passes by counted frames
 * and not by the real clock. Texts are found by a Search through the active objects of the scene,
 * and TapText joins both halves. The constructor fills in the wishes left open and starts the
 * engine; the destructor saves traces of a failed test before it takes everything down.
 */
#include "support/Driver.h"

#include "core/LocalizationManager.h"
#include "engine/Text.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <thread>

#include <gtest/gtest.h>

namespace fs = std::filesystem;

namespace
{
constexpr int TAP_STEPS = 4;

std::string NewFolder()
{
    std::string folder = (fs::temp_directory_path() / "tarnwick-XXXXXX").string();
    // Replaces the six X in place with letters that make the name unique, and creates the folder.
    if (!mkdtemp(folder.data()))
        throw std::runtime_error("No folder can be made for the test's data");
    return folder;
}

// Walks the scene and keeps the best match so far. Once a text reads exactly as wanted, those that
// merely contain it no longer count.
struct Search
{
    std::string_view text;
    float width, height;
    TextRenderer* found = nullptr;
    bool exact = false;

    bool IsVisible(const TextRenderer& text) const
    {
        // The middle decides, so a text that is partly off the screen still counts, and a tap on
        // its middle lands on the screen.
        const Vector3 center = text.GetBounds().center;
        return text.enabled && text.GetFaceColor().a > 0.0f && center.x >= 0.0f && center.x < width &&
               center.y >= 0.0f && center.y < height;
    }

    void Consider(TextRenderer& candidate)
    {
        const std::string shown = WithoutMarkup(candidate.GetText());
        const bool same = shown == text;
        if (shown.find(text) == shown.npos || (exact && !same) || !IsVisible(candidate))
            return;
        // A smaller z is nearer to the front. At equal z the later one in the scene wins.
        const bool inFront =
            !found || candidate.sceneObject->WorldPosition().z <= found->sceneObject->WorldPosition().z;
        // The first exact match wins even from behind. With "Buy" wanted, "Buy for ¥40" is kept
        // until a plain "Buy" comes, and after that another exact one must be at least as far in
        // front.
        if (inFront || (same && !exact))
            found = &candidate;
        exact = exact || same;
    }

    void LookAt(const SceneObject& object)
    {
        // An inactive object hides everything below it, so its children aren't visited.
        if (object.HasLeft() || !object.IsActive())
            return;
        for (const Ref<Component>& component : object.Components())
            if (auto* candidate = dynamic_cast<TextRenderer*>(component.Get()))
                Consider(*candidate);
        for (const Ref<SceneObject>& child : object.Children())
            LookAt(*child);
    }
};
}

Driver::Driver(StartOptions wishes, Begin* begin)
    : options(std::move(wishes)), begin(begin), ownsFolder(options.dataFolder.empty())
{
    // A test never opens a window, even when the wishes ask for one.
    if (options.mode == RunMode::WINDOW)
        options.mode = RunMode::HEADLESS;
    if (ownsFolder)
        options.dataFolder = NewFolder();
    if (options.edition.empty())
        options.edition = "main";
    options.tutorial = options.tutorial.value_or(false);
    // A fixed seed and date make each run the same unless the test wishes otherwise.
    options.seed = options.seed.value_or(1);
    options.date = options.date.value_or(Clock::Parse("2026-05-04 12:00"));
    mayMissThings = !options.assetFolder.empty();
    // Listens before the engine starts, so that things missed during the start fail the test as
    // well.
    ListenToLog([this](std::string_view line) {
        if (!mayMissThings && (line.starts_with("No such picture") || line.starts_with("Prefabs: nothing is")))
            ADD_FAILURE() << line;
    });
    Start();
}

Driver::~Driver()
{
    // Comes first, because the picture needs the engine and the log lies in the folder that is
    // removed below.
    if (testing::Test::HasFailure())
        KeepTraces();
    // The engine goes while the log is still listened to and the folder still exists. The listener
    // holds this object, so it has to be taken off before the object is gone.
    engine.reset();
    ListenToLog({});
    std::error_code ignored;
    if (ownsFolder)
        fs::remove_all(options.dataFolder, ignored);
}

void Driver::Start()
{
    engine = std::make_unique<Engine>(options);
    begin(*engine);
}

void Driver::Steps(int count, float seconds)
{
    using namespace std::chrono_literals;
    // Asks before each step, so a game that quits on the way gets no further steps.
    for (int step = 0; step < count && !engine->IsQuitting(); ++step)
    {
        // Pictures that are still being read cost no steps, so that a test is the same each time.
        while (engine->renderer && !engine->renderer->LoadPages())
            std::this_thread::sleep_for(1ms);
        engine->Step(seconds);
    }
}

void Driver::Seconds(float seconds)
{
    // Rounds to whole frames at 60 a second: 0.55 seconds become 33 steps.
    Steps(static_cast<int>(std::lround(seconds * 60.0f)));
}

void Driver::Tap(Vector2 place)
{
    Hold(place, TAP_STEPS / 60.0f);
}

void Driver::Hold(Vector2 place, float seconds)
{
    Drag(place, place, seconds);
}

void Driver::Drag(Vector2 from, Vector2 to, float seconds)
{
    // At least one move, even for a time of zero.
    const int steps = std::max(1, static_cast<int>(std::lround(seconds * 60.0f)));
    engine->input.PutPointer(from);
    engine->input.PutPointerButton(true);
    // The game sees the press at the starting place before the pointer moves.
    Steps(1);
    for (int step = 1; step <= steps; ++step)
    {
        // Worked out from the start each time, so no error adds up and the last step lands exactly
        // on the goal.
        engine->input.PutPointer(from + (to - from) * (static_cast<float>(step) / steps));
        Steps(1);
    }
    engine->input.PutPointerButton(false);
    Steps(2); // the release, and what it set off
}

void Driver::Wheel(Vector2 place, float notches)
{
    engine->input.PutPointer(place);
    engine->input.PutWheel(notches);
    Steps(12);
}

void Driver::Pinch(Vector2 center, float fromDistance, float toDistance, float seconds)
{
    const int steps = std::max(1, static_cast<int>(std::lround(seconds * 60.0f)));
    auto put = [&](float distance, TouchPhase phase) {
        // Each finger lies half the distance from the center, so the center stays still: at
        // distance 100 they are 50 to the left and to the right.
        const Vector2 half{ distance / 2.0f, 0.0f };
        engine->input.PutFinger(0, center - half, phase);
        engine->input.PutFinger(1, center + half, phase);
        Steps(1);
    };
    put(fromDistance, TouchPhase::BEGAN);
    for (int step = 1; step <= steps; ++step)
        put(fromDistance + (toDistance - fromDistance) * (static_cast<float>(step) / steps), TouchPhase::MOVED);
    put(toDistance, TouchPhase::ENDED);
    Steps(1);
}

void Driver::PressBack()
{
    engine->input.PutKey(Key::BACK);
    Steps(2);
}

TextRenderer* Driver::FindText(std::string_view text) const
{
    Search search{ text, static_cast<float>(engine->ScreenWidth()), static_cast<float>(engine->ScreenHeight()) };
    for (const Ref<SceneObject>& root : engine->scene.Roots())
        search.LookAt(*root);
    return search.found;
}

bool Driver::WaitForText(std::string_view text, float seconds)
{
    // Looks first and then waits six steps, a tenth of a second, so a text that is already there
    // costs no time.
    for (float waited = 0.0f; waited < seconds && !engine->IsQuitting(); waited += 0.1f)
    {
        if (Shows(text))
            return true;
        Steps(6);
    }
    ADD_FAILURE() << "The screen doesn't show \"" << text << "\"";
    return false;
}

void Driver::TapText(std::string_view text)
{
    // The failure has already been recorded, and without the text there is nothing to tap.
    if (!WaitForText(text))
        return;
    const Vector3 center = FindText(text)->GetBounds().center;
    Tap({ center.x, center.y });
}

void Driver::Away(double seconds)
{
    engine->GoAway();
    // The clock moves while the game is away, with no step between, so it meets the whole absence
    // on its return.
    engine->clock.Advance(seconds);
    engine->ComeBack();
    Steps(1);
}

void Driver::Close()
{
    engine->Close();
    // Steps stops as soon as the game quits, so ten seconds is the longest wait.
    Seconds(10);
    EXPECT_TRUE(engine->IsQuitting()) << "The game doesn't end when its window is closed";
}

void Driver::Restart(double secondsLater)
{
    // The time has to be read from the old engine before it goes. The other options stay, so the
    // new engine finds the same data folder.
    options.date = engine->clock.Now() + static_cast<int64_t>(secondsLater * TICKS_PER_SECOND);
    engine.reset();
    Start();
}

bool Driver::Screenshot(const std::string& file)
{
    // A headless game has no renderer, so one is made on first need and kept. From then on Steps
    // also waits for its pages.
    if (!engine->renderer)
    {
        StartOptions offscreen = options;
        offscreen.mode = RunMode::OFFSCREEN;
        engine->renderer = std::make_unique<Renderer>(offscreen, engine->sprites);
    }
    std::error_code failure; // is told with the picture's own
    fs::create_directories(fs::path(file).parent_path(), failure);
    return engine->Screenshot(file);
}

/// Beside the build, wherever the test was started from.
void Driver::KeepTraces()
try
{
    const testing::TestInfo* test = testing::UnitTest::GetInstance()->current_test_info();
    // Two folders up from the program: for /build/tests/shop that is /build/failed.
    const fs::path folder = fs::read_symlink("/proc/self/exe").parent_path().parent_path() / "failed";
    std::string name = test ? std::string(test->test_suite_name()) + "." + test->name() : "bench";
    // Names of parameterised tests contain slashes, which would otherwise count as folders.
    std::replace(name.begin(), name.end(), '/', '-');
    fs::create_directories(folder);
    if (engine)
        Screenshot((folder / (name + ".png")).string());
    fs::copy_file(options.dataFolder + "/log.txt", folder / (name + ".log"), fs::copy_options::overwrite_existing);
}
catch (const std::exception& error)
{
    // The destructor calls this, and an exception that left it would end the whole test program.
    Log(std::string("The failed test leaves no traces: ") + error.what());
}

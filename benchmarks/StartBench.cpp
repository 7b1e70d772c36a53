/*
 * Measures the start of the game as a whole process. StartTheGame runs this same program again
 * with --start and the present moment, which leads to PlayTheStart in the child. The child plays
 * until loading ends and prints five figures on one line. The parent reads them, keeps the
 * smallest of each over all rounds and compares the two work figures with the limits.
 */
#include "StartBench.h"

#include "Fail.h"

#include "core/GameManager.h"
#include "core/Loader.h"
#include "engine/Engine.h"

#include <algorithm>
#include <benchmark/benchmark.h>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <SDL.h>
#include <string>
#include <time.h>
#include <unistd.h>

namespace
{
constexpr double PICTURE_MS = 1000.0 / 60.0;
/// What must hold: the first picture after the start, and each while loading.
constexpr double FIRST_PICTURE_MS = 300.0, LOADING_PICTURE_MS = 100.0;

double Milliseconds()
{
    // The steady clock counts from the same point in all processes on Linux, so the child can
    // subtract a moment taken by its parent.
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

/// What the main thread itself has worked: the same on a busy machine.
double MillisecondsWorked()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    // Seconds and nanoseconds both become milliseconds: 2 s and 500,000 ns give 2000.5.
    return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}
}

int PlayTheStart(const char* programStart)
{
    const double start = std::atof(programStart);
    StartOptions options;
    options.mode = std::getenv("BENCH_WINDOW") ? RunMode::WINDOW : RunMode::OFFSCREEN;
    options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench";
    options.edition = "main";
    options.tutorial = false;
    Engine engine(options);
    StartGame(engine);
    engine.Draw();
    // The first figure includes creating the process, as its start was taken in the parent. The
    // work needs no subtraction, because a thread's CPU clock begins at zero with the thread.
    const double firstPicture = Milliseconds() - start, workForFirst = MillisecondsWorked();

    double slowest = 0.0, mostWork = 0.0;
    while (Game().isLoading)
    {
        // Read before Step, which may move loading on, so that the message names the step that was
        // slow.
        const int loadingStep = Game().loadingStep;
        const double before = Milliseconds(), workBefore = MillisecondsWorked();
        engine.Step();
        engine.Draw();
        const double took = Milliseconds() - before;
        if (took > LOADING_PICTURE_MS)
            std::fprintf(stderr, "%.0f ms for a picture at loading step %d\n", took, loadingStep);
        slowest = std::max(slowest, took);
        mostWork = std::max(mostWork, MillisecondsWorked() - workBefore);
        // Waits for the rest of a sixtieth of a second: after 10 ms of work, 6 ms. The lower bound
        // of zero keeps a slow picture from turning a negative number into a huge unsigned delay.
        SDL_Delay(static_cast<Uint32>(std::max(0.0, PICTURE_MS - took)));
    }
    // StartTheGame reads these by position, so the order here must match its indices.
    std::printf("%f %f %f %f %f\n", firstPicture, slowest, Milliseconds() - start, workForFirst, mostWork);
    return 0;
}

namespace
{
/// Five starts, each in a program of its own. The best of each figure counts: other programs may be busy meanwhile.
void StartTheGame(benchmark::State& state)
{
    const std::string program = "/proc/" + std::to_string(getpid()) + "/exe"; // whatever the shell makes of its path
    double best[] = { 1e9, 1e9, 1e9, 1e9, 1e9 };
    for (auto _ : state)
    {
        FILE* output = popen((program + " --start " + std::to_string(Milliseconds())).c_str(), "r");
        double times[std::size(best)];
        size_t read = 0;
        // Stops at the first figure that is missing or unreadable; fewer than five count as a
        // failed start.
        while (output && read < std::size(best) && std::fscanf(output, "%lf", &times[read]) == 1)
            ++read;
        if (!output || pclose(output) != 0 || read < std::size(best))
            return Fail(state, "The game doesn't start, or ends badly");
        for (size_t i = 0; i < std::size(best); ++i)
            best[i] = std::min(best[i], times[i]);
    }
    // Only the thread's own work is held to the limits. The elapsed times in best[0] to best[2]
    // are just reported, since they grow when the machine is busy.
    if (best[3] > FIRST_PICTURE_MS || best[4] > LOADING_PICTURE_MS)
        Fail(state, "Too slow: " + std::to_string(best[3]) + " ms of work for the first picture, up to " +
                        std::to_string(best[4]) + " ms for one while loading");
    state.counters["first_picture_ms"] = best[0];
    state.counters["slowest_loading_picture_ms"] = best[1];
    state.counters["loaded_ms"] = best[2];
}
BENCHMARK(StartTheGame)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(5);
}

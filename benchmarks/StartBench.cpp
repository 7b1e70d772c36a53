#include "StartBench.h"

#include "core/GameManager.h"
#include "core/Loader.h"

#include <algorithm>
#include <benchmark/benchmark.h>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <SDL.h>
#include <string>

namespace
{
constexpr double PICTURE_MS = 1000.0 / 60.0;
/// A picture this long is reported on its own.
constexpr double LONG_PICTURE_MS = 100.0;

double Milliseconds()
{
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
}

int PlayTheStart(const char* programStart)
{
    const double start = std::atof(programStart);
    StartOptions options;
    options.mode = std::getenv("BENCH_WINDOW") ? RunMode::WINDOW : RunMode::OFFSCREEN;
    options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench";
    options.edition = "main";
    Engine engine(options);
    StartGame(engine);
    engine.Draw();
    const double firstPicture = Milliseconds() - start;

    double slowest = 0.0;
    while (Game().isLoading)
    {
        const int loadingStep = Game().loadingStep;
        const double before = Milliseconds();
        engine.Step();
        engine.Draw();
        const double took = Milliseconds() - before;
        if (took > LONG_PICTURE_MS)
            std::fprintf(stderr, "%.0f ms for a picture at loading step %d\n", took, loadingStep);
        slowest = std::max(slowest, took);
        SDL_Delay(static_cast<Uint32>(std::max(0.0, PICTURE_MS - took)));
    }
    std::printf("%f %f %f\n", firstPicture, slowest, Milliseconds() - start);
    return 0;
}

namespace
{
/// Five starts, each in a program of its own. The best of each figure counts: other programs may be busy meanwhile.
void StartTheGame(benchmark::State& state)
{
    const std::string program = std::filesystem::read_symlink("/proc/self/exe");
    double best[] = { 1e9, 1e9, 1e9 };
    for (auto _ : state)
    {
        FILE* output = popen(("'" + program + "' --start " + std::to_string(Milliseconds())).c_str(), "r");
        double times[3];
        const bool played = output && std::fscanf(output, "%lf %lf %lf", &times[0], &times[1], &times[2]) == 3;
        if (output)
            pclose(output);
        if (!played)
            return state.SkipWithError("The game doesn't start");
        for (size_t i = 0; i < std::size(best); ++i)
            best[i] = std::min(best[i], times[i]);
    }
    state.counters["first_picture_ms"] = best[0];
    state.counters["slowest_loading_picture_ms"] = best[1];
    state.counters["loaded_ms"] = best[2];
}
BENCHMARK(StartTheGame)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(5);
}

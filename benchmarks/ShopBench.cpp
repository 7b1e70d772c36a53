#include "core/GameManager.h"
#include "core/Loader.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "shop/screens/MenuShop.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
void OpenFullestShop(benchmark::State& state)
{
    constexpr size_t ALL_BOXES = 6;
    StartOptions options;
    options.mode = RunMode::HEADLESS;
    options.dataFolder = "/tmp/tarnwick-bench-shop";
    options.edition = "main";
    options.town = "grown";
    options.tutorial = false;
    std::filesystem::remove_all(options.dataFolder);
    Engine engine(options);
    StartGame(engine);
    while (Game().isLoading || Game().playerData->sessionPlayTime < 4.0f) // until season and special offer have begun
        engine.Step();

    for (auto _ : state)
    {
        Game().CreateMenuShop();
        state.PauseTiming();
        if (Game().menuShop->Get<MenuShop>()->componentList.size() != ALL_BOXES)
            state.SkipWithError("The shop isn't full");
        Game().DisposeMenuShop();
        engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenFullestShop)->Unit(benchmark::kMillisecond)->Iterations(200);
}

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/Loader.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "engine/Engine.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <thread>

namespace
{
/// The grown town, some minutes after its first heroes came in.
struct GrownTown
{
    explicit GrownTown(RunMode mode = RunMode::HEADLESS) : engine(Options(mode))
    {
        StartGame(engine);
        while (Game().isLoading)
        {
            while (engine.renderer && !engine.renderer->LoadPages())
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            engine.Step();
        }
        Play(180);
    }

    static StartOptions Options(RunMode mode)
    {
        StartOptions options;
        options.mode = mode;
        options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench-town";
        options.edition = "main";
        options.tutorial = false;
        options.town = "grown";
        options.seed = 1;
        options.date = Clock::Parse("2026-05-04 12:00");
        std::filesystem::remove_all(options.dataFolder);
        return options;
    }

    void Play(int seconds)
    {
        for (int step = 0; step < seconds * 60; ++step)
            engine.Step();
    }

    /// As many more heroes, whatever the town has room for.
    void Invite(int count)
    {
        HeroFactory factory;
        for (int i = 0; i < count; ++i)
            Game().heroManager->AddToSpawningQueue(factory.CreateHero());
        Play(count + 30);
    }

    Engine engine;
};

/// May take 30 s.
void PlayAnHour(benchmark::State& state)
{
    GrownTown town;
    for (auto _ : state)
        town.Play(3600);
    state.counters["heroes_served"] = Game().heroManager->currentUniqueIDCount;
}
BENCHMARK(PlayAnHour)->Unit(benchmark::kSecond)->Iterations(1);

/// A step costs as much more as there are more heroes.
void StepWithMoreHeroes(benchmark::State& state)
{
    GrownTown town;
    town.Invite(static_cast<int>(state.range(0)));
    const auto heroes = Game().heroManager->heroList.size();
    for (auto _ : state)
        town.engine.Step();
    state.counters["heroes"] = static_cast<double>(heroes);
}
BENCHMARK(StepWithMoreHeroes)->Arg(0)->Arg(50)->Arg(200)->Iterations(1200)->Unit(benchmark::kMicrosecond);

/// The whole map on one screen, with twice as many heroes as the town has room for: at most 60 draw calls and 4 ms of
/// the program's own time.
void DrawWholeTown(benchmark::State& state)
{
    GrownTown town(RunMode::OFFSCREEN);
    town.Invite(25);
    Game().cityMapManager->targetScale = 0.0f; // as far away as it goes
    town.Play(3);
    double own = 0.0, driver = 0.0;
    for (auto _ : state)
    {
        town.engine.Step();
        town.engine.Draw();
        own += town.engine.renderer->LastPicture().ownSeconds;
        driver += town.engine.renderer->LastPicture().driverSeconds;
    }
    state.counters["own_ms"] = benchmark::Counter(1000.0 * own, benchmark::Counter::kAvgIterations);
    state.counters["driver_ms"] = benchmark::Counter(1000.0 * driver, benchmark::Counter::kAvgIterations);
    state.counters["draw_calls"] = town.engine.renderer->LastPicture().drawCalls;
    state.counters["quads"] = town.engine.renderer->LastPicture().quads;
    if (const char* file = std::getenv("BENCH_SCREENSHOT"))
        town.engine.Screenshot(file);
}
BENCHMARK(DrawWholeTown)->Unit(benchmark::kMillisecond)->UseRealTime();

/// The menus with the most goods, staff and things to carry in.
BuildingData* FullBuilding(const benchmark::State& state)
{
    return Game().buildingManager->GetBuildingByType(state.range(0) ? BuildingType::DUNGEON_1 : BuildingType::TAVERN);
}

/// May take 4 ms.
void OpenBuildingMenu(benchmark::State& state)
{
    GrownTown town;
    for (auto _ : state)
    {
        Game().UpdateOrCreateBuildingMenu(FullBuilding(state), true);
        state.PauseTiming();
        SendEvent(GAME_EVENT_CLOSE_BUILDING_MENU);
        town.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenBuildingMenu)->Arg(0)->Arg(1)->ArgName("dungeon")->Iterations(200)->Unit(benchmark::kMillisecond);

/// May take 0.1 ms, with the town that goes on behind it.
void StepWithBuildingMenu(benchmark::State& state)
{
    GrownTown town;
    Game().UpdateOrCreateBuildingMenu(FullBuilding(state), true);
    for (auto _ : state)
        town.engine.Step();
}
BENCHMARK(StepWithBuildingMenu)->Arg(0)->Arg(1)->ArgName("dungeon")->Iterations(3600)->Unit(benchmark::kMicrosecond);

/// May take 10 ms.
void SaveTown(benchmark::State& state)
{
    GrownTown town;
    for (auto _ : state)
        SaveGame().Save(SaveGame::SAVE_SLOT_1);
}
BENCHMARK(SaveTown)->Unit(benchmark::kMillisecond);

/// May take 60 ms.
void LoadTown(benchmark::State& state)
{
    GrownTown town;
    SaveGame().Save(SaveGame::SAVE_SLOT_1);
    for (auto _ : state)
    {
        if (!SaveGame().Load(SaveGame::SAVE_SLOT_1))
            state.SkipWithError("The save can't be loaded");
        Game().Resume();
        town.engine.Step();
    }
}
BENCHMARK(LoadTown)->Unit(benchmark::kMillisecond);
}

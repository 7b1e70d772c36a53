#include "Fail.h"
#include "GrownTown.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "support/EveryScreen.h"
#include "ui/toolkit/BaseMenu.h"

#include <benchmark/benchmark.h>

#include <cstdio>
#include <cstdlib>

namespace
{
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

/// The quickest of a few: the first makes the glyphs, and other programs may be busy meanwhile.
Renderer::Statistics SteadyPicture(Engine& engine)
{
    Renderer::Statistics best;
    for (int picture = 0; picture < 4; ++picture)
    {
        engine.Draw();
        if (picture == 0 || engine.renderer->LastPicture().ownSeconds < best.ownSeconds)
            best = engine.renderer->LastPicture();
    }
    return best;
}

/// Every screen, from its top to its end; the costliest picture of each is printed, and the worst of all counts.
void DrawEveryScreen(benchmark::State& state)
{
    GrownTown town(RunMode::OFFSCREEN);
    Renderer::Statistics worst;
    for (auto _ : state)
        for (const Screen& screen : EveryScreen())
        {
            screen.open(Game());
            town.Play(3);
            Renderer::Statistics most;
            ScrollableMenu* menu = (Game().*screen.place)->Get<ScrollableMenu>();
            for (int look = 0; look < (menu ? 8 : 1); ++look)
            {
                const Renderer::Statistics picture = SteadyPicture(town.engine);
                most.drawCalls = std::max(most.drawCalls, picture.drawCalls);
                most.ownSeconds = std::max(most.ownSeconds, picture.ownSeconds);
                town.engine.input.PutPointer({ 540, 900 });
                town.engine.input.PutWheel(menu ? -5.0f : 0.0f);
                town.Play(1);
            }
            std::printf("  %-20s %3d draw calls, %.2f ms\n", screen.name, most.drawCalls, 1000.0 * most.ownSeconds);
            worst.drawCalls = std::max(worst.drawCalls, most.drawCalls);
            worst.ownSeconds = std::max(worst.ownSeconds, most.ownSeconds);
            Game().CloseAllScreens();
            Game().ShowLoadedCity();
        }
    state.counters["most_own_ms"] = 1000.0 * worst.ownSeconds;
    state.counters["most_draw_calls"] = worst.drawCalls;
}
BENCHMARK(DrawEveryScreen)->Unit(benchmark::kSecond)->Iterations(1);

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
            return Fail(state, "The save can't be loaded");
        Game().Resume();
        town.engine.Step();
    }
}
BENCHMARK(LoadTown)->Unit(benchmark::kMillisecond);
}

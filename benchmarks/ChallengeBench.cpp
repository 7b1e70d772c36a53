#include "GrownTown.h"

#include <benchmark/benchmark.h>

namespace
{
/// At the first places, whose lines hold the most. May take 8 ms.
void OpenLadder(benchmark::State& state)
{
    GrownTown town;
    for (auto _ : state)
    {
        Game().CreateDailyChallengeRewardMenu(0);
        state.PauseTiming();
        Game().CloseAllScreens();
        town.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenLadder)->Unit(benchmark::kMillisecond)->Iterations(200);

/// With the villain and both challenges. May take 8 ms.
void OpenSocialTab(benchmark::State& state)
{
    GrownTown town;
    for (auto _ : state)
    {
        Game().CreateMenuSocial();
        state.PauseTiming();
        Game().DisposeMenuSocial();
        town.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenSocialTab)->Unit(benchmark::kMillisecond)->Iterations(200);
}

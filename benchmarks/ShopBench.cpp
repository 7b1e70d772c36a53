/*
 * Times opening the shop in a grown town.
 */
#include "Fail.h"
#include "GrownTown.h"

#include "shop/screens/MenuShop.h"

#include <benchmark/benchmark.h>

namespace
{
void OpenFullestShop(benchmark::State& state)
{
    constexpr size_t ALL_BOXES = 6;
    GrownTown town;
    for (auto _ : state)
    {
        Game().CreateMenuShop();
        state.PauseTiming();
        // Checked off the clock in each round: a shop with fewer boxes would open faster and make
        // the figure meaningless.
        if (Game().menuShop->Get<MenuShop>()->componentList.size() != ALL_BOXES)
            return Fail(state, "The shop isn't full");
        Game().DisposeMenuShop();
        town.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenFullestShop)->Unit(benchmark::kMillisecond)->Iterations(200);
}

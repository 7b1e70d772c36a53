#include "buildings/BuildingManager.h"
#include "core/GameEventManager.h"
#include "GrownTown.h"
#include "quests/achievements/AchievementManager.h"

#include <benchmark/benchmark.h>

namespace
{
/// May take 8 ms. The second card has the longest list; the last has the shop.
void OpenAchievementList(benchmark::State& state)
{
    GrownTown town;
    Game().achievementManager->statueSelectionHighlight = static_cast<int>(state.range(0));
    for (auto _ : state)
    {
        Game().UpdateOrCreateBuildingMenu(Game().buildingManager->GetBuildingByType(BuildingType::STATUE), true);
        state.PauseTiming();
        SendEvent(GAME_EVENT_CLOSE_BUILDING_MENU);
        town.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenAchievementList)->Arg(1)->Arg(4)->ArgName("card")->Iterations(200)->Unit(benchmark::kMillisecond);
}

#include "GrownTown.h"

#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"

#include <benchmark/benchmark.h>

namespace
{
/// The slowest chest wants a new employee where only a royal one is missing, whom no chest brings: it makes every
/// attempt that it may. May take 50 ms.
void RollSlowestChest(benchmark::State& state)
{
    GrownTown town;
    for (EmployeeData* employee : Game().employeeManager->employeeList)
        employee->employeeCollected = employee->uniqueID != EmployeeManager::ROYAL_TREASURE;
    for (auto _ : state)
        TreasureData().CreateUltraChest(Game().playerData->cityLevel, 0.0f);
}
BENCHMARK(RollSlowestChest)->Unit(benchmark::kMillisecond);

/// With the screen that welcomes the player back. May take 50 ms.
void CatchUpAfterAMonth(benchmark::State& state)
{
    GrownTown town;
    town.Invite(25);
    for (auto _ : state)
        Game().StartOfflineSimulation(30 * 86400.0f);
}
BENCHMARK(CatchUpAfterAMonth)->Unit(benchmark::kMillisecond)->Iterations(1);
}

/*
 * Measures how long the tab of employees takes to build and to scroll when everybody is in the
 * team. Both benchmarks start a headless game in an emptied folder, wait until it has loaded and
 * raise the city before they measure.
 */
#include "core/GameManager.h"
#include "core/Loader.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/BaseMenu.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
/// A city of the highest rank with everybody in its team, and nothing else that takes time.
struct FullTeam
{
    Engine engine{ [] {
        StartOptions options;
        options.mode = RunMode::HEADLESS;
        options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench-team";
        options.edition = "main";
        options.tutorial = false;
        // Without this, a town saved by an earlier run could be loaded and change the times.
        std::filesystem::remove_all(options.dataFolder);
        return options;
    }() };

    FullTeam()
    {
        StartGame(engine);
        while (Game().isLoading)
            engine.Step();
        Game().playerData->cityLevel = 40;
        for (EmployeeData* employee : Game().employeeManager->employeeList)
            employee->AddCollected(employee->IsRoyal() ? 0 : employee->uniqueID);
        engine.Step();
    }
};

void BuildEmployeesTab(benchmark::State& state)
{
    FullTeam game;
    for (auto _ : state)
    {
        // Clearing away the old tab, and the step after it, stay out of the measured time.
        state.PauseTiming();
        Game().DisposeMenuEmployees();
        game.engine.Step();
        state.ResumeTiming();
        Game().CreateMenuEmployees();
    }
}
BENCHMARK(BuildEmployeesTab)->Unit(benchmark::kMillisecond);

void ScrollEmployeesTab(benchmark::State& state)
{
    FullTeam game;
    Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_EMPLOYEES);
    ScrollableMenu& tab = *Game().menuEmployees->Get<ScrollableMenu>();
    for (auto _ : state)
    {
        // Turns round beyond 3000, so the tab keeps moving however many iterations run.
        tab.scrollSpeed = tab.contentY > 3000.0f ? -10.0f : 10.0f;
        game.engine.Step();
    }
}
BENCHMARK(ScrollEmployeesTab)->Unit(benchmark::kMillisecond);
}

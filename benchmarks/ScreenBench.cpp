/*
 * Measures a long menu inside a running game. RunningGame starts the game headless and steps it
 * until loading is over, and only then can Open put a FullMenu into the scene. That menu adds
 * eight boxes, and each box fills a grid with 25 tiles, 200 in all. One benchmark times the
 * opening, the other the steps of the game with the menu open.
 */
#include "core/GameManager.h"
#include "core/Loader.h"
#include "engine/Engine.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <benchmark/benchmark.h>

#include <filesystem>
#include <numeric>

namespace
{
class NumberTile : public BaseItem
{
public:
    void Write(int number)
    {
        SpriteAt(sceneObject, { 64, 76 }, "GFX/HUD/diamond", 0.6f);
        TextAt(sceneObject, { 64, 22 }, HUDManager::GetNumberText(number), 24, { .room = 120 });
    }
};

class TileBox : public MenuBaseComponent
{
public:
    void AddComponents() override
    {
        std::vector<int> numbers(25);
        // The numbers 1000 to 1024, one for each tile.
        std::iota(numbers.begin(), numbers.end(), 1000);
        AddButtons(2).AddPriceButton(50, Currency::GOLD, GAME_EVENT_NONE).AddSecondaryButton("ABORT", GAME_EVENT_NONE);
        AddGrid(128, 128).Fill<NumberTile>(numbers, [](NumberTile& tile, int number) { tile.Write(number); });
        AddParagraph("CONFIRM_BUY_EMPLOYEE_DESC");
        AddHeadline("CONFIRM_BUY_EMPLOYEE");
    }
};

/// As many boxes as the shop has, and as many tiles as a full town has employees.
class FullMenu : public ScrollableMenu
{
public:
    void InitComponents() override
    {
        for (int box = 0; box < 8; ++box)
            AddBox<TileBox>(MenuBaseComponent::MENU_WOODEN_BOX);
    }
};

struct RunningGame
{
    // The options are set in a lambda because the engine takes them in its constructor, before the
    // body of RunningGame's own constructor runs.
    Engine engine{ [] {
        StartOptions options;
        options.mode = RunMode::HEADLESS;
        options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench";
        options.edition = "main";
        options.tutorial = false;
        return options;
    }() };

    RunningGame()
    {
        StartGame(engine);
        while (Game().isLoading)
            engine.Step();
    }
    FullMenu& Open()
    {
        FullMenu& menu = engine.scene.Create("menu")->Add<FullMenu>();
        menu.Create(InputControlManager::SCROLLABLE_MENU_Z);
        return menu;
    }
};

void OpenFullMenu(benchmark::State& state)
{
    RunningGame game;
    for (auto _ : state)
    {
        FullMenu& menu = game.Open();
        // Clearing away happens off the clock, so that only the opening counts and the next round
        // doesn't start with the old menu.
        state.PauseTiming();
        menu.Dispose();
        menu.sceneObject->Destroy();
        game.engine.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenFullMenu)->Unit(benchmark::kMillisecond);

void ScrollFullMenu(benchmark::State& state)
{
    RunningGame game;
    FullMenu& menu = game.Open();
    for (auto _ : state)
    {
        // Set again before each step. The direction turns at 1000: the speed is 10 at a contentY
        // of 800 and -10 at 1200, so the menu keeps moving. With argument 0 the product is zero
        // and it rests.
        menu.scrollSpeed = state.range(0) * (menu.contentY > 1000.0f ? -10.0f : 10.0f);
        game.engine.Step();
    }
}
BENCHMARK(ScrollFullMenu)->Arg(0)->Arg(1)->ArgName("moving")->Unit(benchmark::kMillisecond);
}

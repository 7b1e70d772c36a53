/*
 * Measures drawing without a window. Both benchmarks build their own engine from the same
 * offscreen options and wait for the summer pages. One then fills the scene with sprites and texts
 * and times a picture of it again and again; the other times the building and loading themselves.
 */
#include "engine/Engine.h"
#include "engine/Text.h"

#include <benchmark/benchmark.h>
#include <cstdlib>
#include <filesystem>
#include <SDL.h>

namespace
{
StartOptions Offscreen()
{
    StartOptions options;
    options.mode = RunMode::OFFSCREEN;
    options.dataFolder = std::filesystem::temp_directory_path() / "tarnwick-bench";
    return options;
}

void LoadPages(Renderer& renderer)
{
    renderer.RequestPages("summer", "main");
    // LoadPages is asked again until it returns true, with a millisecond of sleep between calls
    // instead of a busy loop.
    while (!renderer.LoadPages())
        SDL_Delay(1);
}

void Show(Engine& engine, const std::string& path, int frame, Vector3 position)
{
    SceneObject* object = engine.scene.Create();
    object->SetPosition(position);
    const auto frames = engine.sprites.FindAll(path);
    // The frame wraps round: frame 7 of 3 sprites shows sprite 1. A path without sprites leaves a
    // bare object, and the check also keeps the remainder from dividing by zero.
    if (!frames.empty())
        object->Add<SpriteRenderer>().SetSprite(frames[frame % frames.size()]);
}

void ShowText(Engine& engine, const std::string& words, Vector3 position)
{
    SceneObject* object = engine.scene.Create();
    object->SetPosition(position);
    object->SetScale(12.0f);
    TextRenderer& text = object->Add<TextRenderer>();
    text.SetOutlined(true);
    text.SetFontSize(35);
    text.SetText(words);
}

/// 1,500 sprites that overlap on the town's map, and 60 texts among them.
void DrawBusyPicture(benchmark::State& state)
{
    Engine engine(Offscreen());
    LoadPages(*engine.renderer);
    for (int i = 0; i < 4; ++i)
        Show(engine, "GFX/Tileset/summer/map_BG_0" + std::to_string(i + 1), 0, { 0, i * 532.0f, 100 });
    const char* const paths[] = { "GFX/Heroes/sprite_sheet_weapon_bow", "GFX/Heroes/sprite_sheet_human_male_head3",
                                  "GFX/Buildings/common/goldfx44", "GFX/Items/icon_shop_beer_112",
                                  "GFX/Buildings/common/effects_generic_cloud_1" };
    // Ten sprites in a row share a path, then the next path follows. Sprite 57 takes path 57 / 10
    // % 5 = 0 and lies at x = 3, y = 1149, depth 49.43.
    for (int i = 0; i < 1500; ++i)
        Show(engine, paths[i / 10 % 5], i, { i * 379 % 1080 * 1.0f, i * 997 % 1920 * 1.0f, 50 - 0.01f * i });
    // Six columns and ten rows: text 8 lies at x = 450, y = 280. The depths run from 50 to 35.25,
    // within the sprites' range, so texts and sprites alternate in depth.
    for (int i = 0; i < 60; ++i)
        ShowText(engine, "Tavern " + std::to_string(i), { 90.0f + i % 6 * 180, 100.0f + i / 6 * 180, 50 - 0.25f * i });

    // One picture before the clock runs keeps first-time work out of the figures.
    engine.Draw();
    double own = 0.0, driver = 0.0;
    for (auto _ : state)
    {
        engine.Draw();
        own += engine.renderer->LastPicture().ownSeconds;
        driver += engine.renderer->LastPicture().driverSeconds;
    }
    state.counters["own_ms"] = benchmark::Counter(1000.0 * own, benchmark::Counter::kAvgIterations);
    state.counters["driver_ms"] = benchmark::Counter(1000.0 * driver, benchmark::Counter::kAvgIterations);
    state.counters["draw_calls"] = engine.renderer->LastPicture().drawCalls;
    if (const char* file = std::getenv("BENCH_SCREENSHOT"))
        engine.Screenshot(file);
}
BENCHMARK(DrawBusyPicture)->Unit(benchmark::kMillisecond)->UseRealTime();

/// From the program's start until all pictures of a season are on the graphics card.
void LoadPictures(benchmark::State& state)
{
    for (auto _ : state)
    {
        // Made inside the loop, so that no pages are left over from the previous round. Its
        // destruction is timed too.
        Engine engine(Offscreen());
        LoadPages(*engine.renderer);
    }
}
BENCHMARK(LoadPictures)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(2);
}

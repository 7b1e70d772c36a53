/*
 * Starts a game with the grown town and plays it for three minutes, so that benchmarks measure a
 * busy town. Seed, date and an emptied data folder are fixed, which gives each run the same start.
 */
#pragma once

#include "core/GameManager.h"
#include "core/Loader.h"
#include "engine/Engine.h"
#include "engine/Renderer.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"

#include <chrono>
#include <filesystem>
#include <thread>

/// The grown town, some minutes after its first heroes came in.
struct GrownTown
{
    explicit GrownTown(RunMode mode = RunMode::HEADLESS) : engine(Options(mode))
    {
        StartGame(engine);
        while (Game().isLoading)
        {
            // Only with a renderer: waits for its pages before each step, sleeping so as not to
            // keep the processor busy.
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
        // Sixty steps make one second of the game, run as fast as possible.
        for (int step = 0; step < seconds * 60; ++step)
            engine.Step();
    }

    /// As many more heroes, whatever the town has room for.
    void Invite(int count)
    {
        HeroFactory factory;
        for (int i = 0; i < count; ++i)
            Game().heroManager->AddToSpawningQueue(factory.CreateHero());
        // Leaves a second for each hero and half a minute more to come in.
        Play(count + 30);
    }

    Engine engine;
};

#pragma once

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SaveGame.h"
#include "support/Driver.h"

#include <stdexcept>

/// A game that has loaded and runs. Reach everything through Game().
///
///     LoadedGame game;                                         // no intro, story scene or hint
///     LoadedGame game({ .tutorial = true });                   // a new game as a player gets it
///     LoadedGame game({ .town = "small", .tutorial = true });  // hints, and the story from there on
class LoadedGame : public Driver
{
public:
    explicit LoadedGame(StartOptions options = {}, int language = LocalizationManager::ENGLISH)
        : Driver(std::move(options))
    {
        LocalizationManager::instance->currentLanguageID = language;
        Load();
    }

    /// Again after Restart.
    void Load()
    {
        constexpr int LONGEST = 2000;
        for (int step = 0; step < LONGEST && Game().isLoading; ++step)
            Steps(1);
        if (Game().isLoading)
            throw std::runtime_error("The game doesn't load: it waits at step " + std::to_string(Game().loadingStep));
    }

    /// As Restart, with everything saved just before.
    void SaveAndRestart(double secondsLater = 1.0)
    {
        SaveGame().Save(SaveGame::AUTOSAVE, true);
        Restart(secondsLater);
        Load();
    }
};

/*
 * Starts the game by creating its root objects in the scene, and checks the edition, season and
 * town of the start options, reporting the first one that is unknown.
 */
#include "core/Loader.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"

#include <algorithm>
#include <fstream>

void StartGame(Engine& engine)
{
    engine.background = { 0.251f, 0.164f, 0.106f };
    engine.scene.Create("LocalizationManager")->Add<LocalizationManager>();
    engine.scene.Create("GameEventManager")->Add<GameEventManager>();
    engine.scene.Create("GameManager")->Add<GameManager>();
}

std::string MistakeIn(const StartOptions& options)
{
    // An empty name means that nothing was chosen and counts as right.
    const auto isWrong = [](const std::string& name, const auto& known) {
        return !name.empty() && !std::ranges::count(known, name);
    };
    if (isWrong(options.edition, Edition::NAMES))
        return "There is no edition \"" + options.edition + "\".";
    if (isWrong(options.season, Edition::SEASON_NAMES))
        return "There is no season \"" + options.season + "\".";
    // A slash is refused before any file is looked for, even if the path exists.
    if (!options.town.empty() && (options.town.find('/') != std::string::npos ||
                                  !std::ifstream(options.AssetFolder() + "/towns/" + options.town + ".txt")))
        return "There is no town \"" + options.town + "\".";
    return {};
}

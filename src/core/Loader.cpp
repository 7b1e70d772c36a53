#include "core/Loader.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"

void StartGame(Engine& engine)
{
    engine.background = Color::FromHex("#1d3b4f");
    engine.scene.Create("LocalizationManager")->Add<LocalizationManager>();
    engine.scene.Create("GameEventManager")->Add<GameEventManager>();
    engine.scene.Create("GameManager")->Add<GameManager>();
}

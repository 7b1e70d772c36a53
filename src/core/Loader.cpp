#include "core/Loader.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"

void StartGame(Engine& engine)
{
    engine.background = { 0.251f, 0.164f, 0.106f };
    engine.scene.Create("LocalizationManager")->Add<LocalizationManager>();
    engine.scene.Create("GameEventManager")->Add<GameEventManager>();
    engine.scene.Create("GameManager")->Add<GameManager>();
}

/*
 * Registers the basic templates and the central events, and handles the player's answer about
 * saving to the cloud.
 */
#include "core/GameManager.h"
#include "core/LoadingScreen.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "services/ServerConfig.h"

void RegisterCore(GameManager& game)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register(PrefabFactory::EMPTY_PREFAB, [](SceneObject&) {});
    prefabs.Register<SpriteRenderer>(PrefabFactory::EMPTY_SPRITE_PREFAB);
    prefabs.Register<LoadingScreen>(PrefabFactory::LOADING_SCREEN);
    PrefabFactory::RegisterTexts();
    RegisterCentralEvents(game);

    // Both answers clear needsConfirmLogin, but only this one starts a login. The handlers keep a
    // reference to the game, which must outlive them.
    game.On(GAME_EVENT_PLAY_WITH_CLOUD_CONNECT, [&game](const GameEvent&) {
        game.serverConfig->SetAuthStatus(1, false);
        game.serverConfig->LoginForCloudSave(false);
        game.needsConfirmLogin = false;
    });
    game.On(GAME_EVENT_PLAY_WITHOUT_CLOUD_CONNECT, [&game](const GameEvent&) {
        game.serverConfig->SetAuthStatus(-1, false);
        game.needsConfirmLogin = false;
    });
}

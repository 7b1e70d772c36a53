#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "engine/Sprite.h"
#include "items/SeasonCurrencyFX.h"

void RegisterItems(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<SeasonCurrencySpawn>(PrefabFactory::SEASON_CURRENCY_SPAWN);
    prefabs.Register(PrefabFactory::SEASON_CURRENCY_FX, [](SceneObject& object) {
        object.Add<SpriteRenderer>();
        object.Add<SeasonCurrencyFX>();
    });
}

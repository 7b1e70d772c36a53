#include "city/Building.h"
#include "city/BuildingOverlays.h"
#include "city/PreparedTown.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"

namespace
{
template <class T>
void RegisterPictured(const char* path)
{
    Engine::Get().scene.prefabs.Register(path, [](SceneObject& object) {
        object.Add<SpriteRenderer>();
        object.Add<T>();
    });
}
}

void RegisterCity(GameManager&)
{
    RegisterPictured<Building>(PrefabFactory::BUILDING);
    RegisterPictured<BGTile>(PrefabFactory::BG_TILE_OBJECT);
    RegisterPictured<BGDecoration>(PrefabFactory::BG_DECORATION_OBJECT);

    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<CityMapManager>(PrefabFactory::CITY_MAP_MANAGER);
    prefabs.Register<BuildingGold>(PrefabFactory::BUILDING_GOLD);
    prefabs.Register<BuildingXp>(PrefabFactory::BUILDING_XP);
    prefabs.Register<BuildingWarning>(PrefabFactory::BUILDING_WARNING);
    prefabs.Register<BuildingAnimationOverlay>(PrefabFactory::BUILDING_ANIMATION_OVERLAY);
    PreparedTown::Open();
}

#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"

void RegisterCity(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<CityMapManager>(PrefabFactory::CITY_MAP_MANAGER);
    prefabs.Register<Building>(PrefabFactory::BUILDING);
}

/*
 * Tells the engine which components make up each prefab of the city, so that PrefabFactory can
 * create them by identifier later. It also registers two boxes of the building menu and finally
 * opens the prepared town, which does something only if the start options name one.
 */
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "city/BuildingOverlays.h"
#include "city/PreparedTown.h"
#include "city/screens/BuildingCard.h"
#include "city/screens/MenuBuildingSelect.h"
#include "city/screens/MenuComponentInfoHeader.h"
#include "city/screens/MenuComponentSpecial.h"
#include "city/screens/MenuForge.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"

void RegisterCity(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<SpriteRenderer, Building>(PrefabFactory::BUILDING);
    // BGTile and BGDecoration get the SpriteRenderer from their own object when they choose a
    // picture, so it has to be listed beside them. CityScenery creates both prefabs and then asks
    // for these components.
    prefabs.Register<SpriteRenderer, BGTile>(PrefabFactory::BG_TILE_OBJECT);
    prefabs.Register<SpriteRenderer, BGDecoration>(PrefabFactory::BG_DECORATION_OBJECT);
    prefabs.Register<CityMapManager>(PrefabFactory::CITY_MAP_MANAGER);
    prefabs.Register<BuildingGold>(PrefabFactory::BUILDING_GOLD);
    prefabs.Register<BuildingXp>(PrefabFactory::BUILDING_XP);
    prefabs.Register<BuildingWarning>(PrefabFactory::BUILDING_WARNING);
    prefabs.Register<BuildingAnimationOverlay>(PrefabFactory::BUILDING_ANIMATION_OVERLAY);
    prefabs.Register<BuildingSpecialActivate>(PrefabFactory::BUILDING_SPECIAL_ACTIVATE);
    prefabs.Register<BuildingLockActivate>(PrefabFactory::BUILDING_LOCK_ACTIVATE);
    prefabs.Register<MenuBuildingSelect>(PrefabFactory::MENU_BUILDING_SELECT);
    prefabs.Register<BuildingCard>(PrefabFactory::BUILDING_CARD);
    prefabs.Register<MenuForge>(PrefabFactory::MENU_FORGE);
    MenuForge::RegisterBox<MenuComponentInfoHeader>(MenuElements::INFO_HEADER);
    MenuForge::RegisterBox<MenuComponentSpecial>(MenuElements::SPECIAL);
    PreparedTown::Open();
}

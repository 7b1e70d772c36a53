/*
 * Ties the names of hero prefabs to the components that make them up, and menu elements to the
 * boxes that show them. RegisterHeroes fills the scene's prefab table, which code such as the hero
 * unit draws on when it creates its parts by name. It has to run before the first of these prefabs
 * is created.
 */
#include "city/screens/MenuForge.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "heroes/Inviting.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/HeroUnitEmote.h"
#include "heroes/map/HeroUnitParts.h"
#include "heroes/map/Plant.h"
#include "heroes/map/SuperVillainLevelPrefab.h"
#include "heroes/map/Unicorn.h"
#include "heroes/screens/HeroCard2.h"
#include "heroes/screens/HeroNeedBar.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "heroes/screens/ItemUnicorn.h"
#include "heroes/screens/MenuComponentCustomerList.h"
#include "heroes/screens/MenuComponentDungeonSelect.h"
#include "heroes/screens/MenuHeroList.h"
#include "heroes/screens/SimulationResultScreen.h"
#include "ui/toolkit/LevelPrefab.h"

void RegisterHeroes(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    // The types given are the components of the object. Those that draw through a SpriteRenderer
    // need it listed here: HeroUnit fetches it from its own object and uses it without a check.
    prefabs.Register<SpriteRenderer, HeroUnit>(PrefabFactory::HERO_OBJECT);
    prefabs.Register<SpriteRenderer, HeroUnitHead>(PrefabFactory::HERO_OBJECT_HEAD);
    prefabs.Register<SpriteRenderer, HeroUnitWeapon>(PrefabFactory::HERO_OBJECT_WEAPON);
    prefabs.Register<SpriteRenderer, Unicorn>(PrefabFactory::UNICORN);
    prefabs.Register<SpriteRenderer, UnicornDust>(PrefabFactory::UNICORN_DUST);
    prefabs.Register<SpriteRenderer, OldGuy>(PrefabFactory::OLD_GUY);
    // From here on the objects are registered with their own component alone.
    prefabs.Register<HeroUnitEmote>(PrefabFactory::HERO_OBJECT_EMOTE);
    prefabs.Register<Plant>(PrefabFactory::PLANT);
    prefabs.Register<Seed>(PrefabFactory::SEED);
    prefabs.Register<UnicornFeeder>(PrefabFactory::UNICORN_FEEDER);
    prefabs.Register<SuperVillainLevelPrefab>(PrefabFactory::SUPER_VILLAIN_LEVEL_PREFAB);
    prefabs.Register<HeroSelectOverlay>(PrefabFactory::HERO_SELECT_OVERLAY);
    prefabs.Register<SimulationResultScreen>(PrefabFactory::SIMULATION_RESULT_SCREEN);
    prefabs.Register<MenuHeroList>(PrefabFactory::MENU_HERO_LIST);
    prefabs.Register<HeroCard2>(PrefabFactory::HERO_CARD_2);
    prefabs.Register<HeroNeedBar>(PrefabFactory::HERO_NEED_BAR);
    prefabs.Register<ItemUnicornFood>(PrefabFactory::ITEM_UNICORN_FOOD);
    prefabs.Register<ItemUnicornPower>(PrefabFactory::ITEM_UNICORN_POWER);
    prefabs.Register<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);

    MenuForge::RegisterBox<MenuComponentCustomerList>(MenuElements::CUSTOMERS);
    // One class serves both selections. The function given here marks the box as the monster
    // variant; the loot variant is registered without it and keeps the class's default.
    MenuForge::RegisterBox<MenuComponentDungeonSelect>(MenuElements::MONSTER_SELECT,
                                                       [](auto& box) { box.isMonsterSelect = true; });
    MenuForge::RegisterBox<MenuComponentDungeonSelect>(MenuElements::LOOT_SELECT);
    RegisterInviting();
}

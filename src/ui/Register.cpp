/*
 * Ties the UI's component types to their PrefabFactory keys in the prefab table of the engine's
 * scene. The managers come first, then the level-up screen, the toolkit's parts and the effects.
 * The table is reached through Engine, so the game manager that is passed in plays no part.
 */
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/screens/LevelUpScreen.h"
#include "ui/screens/MenuConfirm.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

void RegisterUi(GameManager&)
{
    // Held by reference, so that the entries land in the scene's own table and not in a copy.
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<InputControlManager>(PrefabFactory::INPUT_CONTROL_MANAGER);
    prefabs.Register<BottomBarManager>(PrefabFactory::BOTTOM_BAR_MANAGER);
    prefabs.Register<HUDManager>(PrefabFactory::HUD_MANAGER);

    prefabs.Register<LevelUpScreen>(PrefabFactory::LEVEL_UP_SCREEN);

    // The plain and the visual layer are separate types under separate keys, so each needs its own
    // entry.
    prefabs.Register<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
    prefabs.Register<VisualBlockingLayer>(PrefabFactory::VISUAL_BLOCKING_LAYER);
    prefabs.Register<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
    prefabs.Register<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
    prefabs.Register<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
    // Here type and key differ in name: whoever wants a MenuConfirm has to ask for
    // MENU_CONFIRM_UPGRADE.
    prefabs.Register<MenuConfirm>(PrefabFactory::MENU_CONFIRM_UPGRADE);
    prefabs.Register<TiledBar>(PrefabFactory::TILED_BAR);
    prefabs.Register<TiledBox>(PrefabFactory::TILED_BOX);
    prefabs.Register<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);

    // Each effect has a key of its own, so a new effect type needs both a key in PrefabFactory and
    // a line here.
    prefabs.Register<GoldFX>(PrefabFactory::GOLD_FX);
    prefabs.Register<DiamondSpawn>(PrefabFactory::DIAMOND_SPAWN);
    prefabs.Register<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
    prefabs.Register<SeasonCurrencySpawn>(PrefabFactory::SEASON_CURRENCY_SPAWN);
    prefabs.Register<WorkerPointsSpawn>(PrefabFactory::WORKER_POINTS_SPAWN);
    prefabs.Register<TextFX>(PrefabFactory::TEXT_FX);
    prefabs.Register<ShinyFX>(PrefabFactory::SHINY_FX);
    prefabs.Register<SplashFX>(PrefabFactory::SPLASH_FX);
    prefabs.Register<CloudFX>(PrefabFactory::CLOUD_FX);
    prefabs.Register<SnowFX>(PrefabFactory::SNOW_FX);
}

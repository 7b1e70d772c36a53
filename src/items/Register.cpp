/*
 * Ties the inventory and relic boxes to their menu elements, the treasure screen to its prefab and
 * two chest events to their handlers.
 */
#include "city/screens/MenuForge.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/Reactions.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "items/screens/MenuComponentInventory.h"
#include "items/screens/MenuComponentRelics.h"
#include "items/screens/TreasureCollectScreen.h"
#include "items/TreasureData.h"
#include "items/TreasureOpening.h"

void RegisterItems(GameManager&)
{
    MenuForge::RegisterBox<MenuComponentInventory>(MenuElements::INVENTORY);
    MenuForge::RegisterBox<MenuComponentRelics>(MenuElements::RELICS);

    Engine::Get().scene.prefabs.Register<TreasureCollectScreen>(PrefabFactory::TREASURE_COLLECT_SCREEN);
    // The player data is fetched when the event arrives, not at registration, so the handler uses
    // whatever is current then.
    On<TreasureData>(GAME_EVENT_OPEN_CHEST,
                     [](TreasureData& chest) { Game().playerData->HandleOpenChestRequest(chest); });
    On<TreasureData>(GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, OpenChestEarly);
}

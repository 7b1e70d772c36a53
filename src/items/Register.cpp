#include "city/screens/MenuForge.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Subsystems.h"
#include "items/screens/MenuComponentInventory.h"
#include "items/screens/MenuComponentRelics.h"
#include "items/TreasureData.h"

void RegisterItems(GameManager& game)
{
    MenuForge::RegisterBox<MenuComponentInventory>(MenuElements::INVENTORY);
    MenuForge::RegisterBox<MenuComponentRelics>(MenuElements::RELICS);

    game.On(GAME_EVENT_OPEN_CHEST, [](const GameEvent& event) {
        if (auto* chest = dynamic_cast<TreasureData*>(event.eventObject.Get()))
            Game().playerData->HandleOpenChestRequest(*chest);
    });
}

/*
 * Registers the shop's manager, its menu and the statue offer's box in the forge, and ties the
 * purchase handlers to the game's events.
 */
#include "city/screens/MenuForge.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "shop/IAPManager.h"
#include "shop/Purchases.h"
#include "shop/screens/MenuComponentSpecialOffer.h"
#include "shop/screens/MenuShop.h"

void RegisterShop(GameManager& game)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<IAPManager>(PrefabFactory::IAP_MANAGER);
    prefabs.Register<MenuShop>(PrefabFactory::MENU_SHOP);
    // The box is set to the first statue offer as its starting value.
    MenuForge::RegisterBox<MenuComponentSpecialOffer>(
        MenuElements::STATUE_OFFER, [](auto& box) { box.offerType = UniqueOfferType::STATUE_OFFER_1; });
    RegisterPurchases(game);
}

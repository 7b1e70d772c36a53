#include "city/screens/MenuForge.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "shop/IAPManager.h"
#include "shop/Purchases.h"
#include "shop/screens/MenuComponentSpecialOffer.h"

void RegisterShop(GameManager& game)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<IAPManager>(PrefabFactory::IAP_MANAGER);
    MenuForge::RegisterBox<MenuComponentSpecialOffer>(
        MenuElements::STATUE_OFFER, [](auto& box) { box.offerType = UniqueOfferType::STATUE_OFFER_1; });
    RegisterPurchases(game);
}

#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "shop/IAPManager.h"

void RegisterShop(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<IAPManager>(PrefabFactory::IAP_MANAGER);
}

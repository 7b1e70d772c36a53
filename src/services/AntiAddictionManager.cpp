#include "services/AntiAddictionManager.h"

#include "core/GameManager.h"
#include "shop/IAPManager.h"

void AntiAddictionManager::Init() {}

void AntiAddictionManager::HandlePause(bool) {}

void AntiAddictionManager::RequestPurchase(const std::string& product)
{
    Game().iapManager->store->Buy(product);
}

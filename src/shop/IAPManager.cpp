#include "shop/IAPManager.h"

void IAPManager::Init() {}

std::string IAPManager::GetPriceString(const std::string&) const
{
    return {};
}

float IAPManager::GetPriceForOrder(const std::string&) const
{
    return 0;
}

std::string IAPManager::GetPriceStringForOrder(const std::string&) const
{
    return {};
}

bool IAPManager::HasValidPriceString(const std::string&) const
{
    return false;
}

void IAPManager::BuyProductID(const std::string&) {}

void IAPManager::ProcessPurchaseWithID(const std::string&) {}

void IAPManager::IcpLink() {}

#pragma once

#include "engine/Scene.h"

#include <string>

/// Where real money is paid. It answers each purchase once, on a later step: success by
/// IAPManager::ProcessPurchaseWithID, failure by GameManager::SetPurchasePending.
///
/// What is paid becomes an order with a rising number. The store delivers an order again, also after a restart, until
/// the player's state names it as `lastOrderGranted`; so goods and number are saved together, and nothing is lost or
/// given twice.
class Store : public Component
{
public:
    virtual void Buy(const std::string& product) = 0;
    /// Number of the order that was delivered last.
    virtual int DeliveredOrder() const = 0;
    /// The goods of all orders up to that one are saved.
    virtual void CloseOrders(int last) = 0;
    /// True when the store shows something and has taken the key.
    virtual bool OnBackKey() = 0;
};

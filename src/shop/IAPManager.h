#pragma once

#include "engine/Scene.h"
#include "services/Store.h"

#include <map>
#include <string>

/// The catalogue of everything sold for real money, and the only way into a purchase: it tells prices, hands a
/// purchase to the store and turns the store's answer into the event that grants the goods.
class IAPManager : public Component
{
public:
    static constexpr const char* IAP_DIAMOND_50 = "diamond50";
    static constexpr const char* IAP_DIAMOND_300 = "diamond300";
    static constexpr const char* IAP_DIAMOND_750 = "diamond750";
    static constexpr const char* IAP_DIAMOND_1600 = "diamond1600";
    static constexpr const char* IAP_DIAMOND_4500 = "diamond4500";
    static constexpr const char* IAP_DIAMOND_10000 = "diamond10000";
    static constexpr const char* IAP_EARLY_OFFER_2 = "earlyoffer2";
    static constexpr const char* IAP_SPECIAL_OFFER_3 = "specialoffer3";
    static constexpr const char* IAP_SPECIAL_OFFER_4 = "specialoffer4";
    static constexpr const char* IAP_SPECIAL_OFFER_5 = "specialoffer5";
    static constexpr const char* IAP_BLITZ_OFFER_1B = "blitz1b";
    static constexpr const char* IAP_BLITZ_OFFER_2 = "blitz2";
    static constexpr const char* IAP_BLITZ_OFFER_3A = "blitz3a";
    static constexpr const char* IAP_BLITZ_OFFER_4 = "blitz4";
    static constexpr const char* IAP_BLITZ_OFFER_5 = "blitz5";
    static constexpr const char* IAP_BLITZ_OFFER_6 = "blitz6";
    static constexpr const char* IAP_SPECIAL_OFFER_6 = "specialoffer6b";
    static constexpr const char* IAP_SANTA_WINTER = "winteroffer1";
    static constexpr const char* IAP_SPECIAL_OFFER_7 = "specialoffer7";
    static constexpr const char* IAP_STATUE_OFFER_1 = "statueoffer1";
    static constexpr const char* IAP_STATUE_OFFER_2 = "statueoffer2";
    static constexpr const char* IAP_STATUE_OFFER_3 = "statueoffer3";
    static constexpr const char* IAP_STATUE_OFFER_4 = "statueoffer4";
    static constexpr const char* IAP_SUPER_TRADER_1 = "supertrader1";
    static constexpr const char* IAP_SUPER_TRADER_2 = "supertrader2";
    static constexpr const char* IAP_SUPER_TRADER_3 = "supertrader3";
    static constexpr const char* IAP_SUPER_TRADER_4 = "supertrader4";
    static constexpr const char* IAP_SUPER_TRADER_5 = "supertrader5";
    static constexpr const char* IAP_SUPER_TRADER_6 = "supertrader6";
    static constexpr const char* IAP_SUPER_TRADER_7 = "supertrader7";
    static constexpr const char* IAP_SHOP_EXTRA_TIME = "shopextratime";
    static constexpr const char* IAP_SPECIAL_OFFER_8 = "specialoffer8";
    static constexpr const char* IAP_BLITZ_OFFER_8 = "blitz8";
    static constexpr const char* IAP_SKIP_50_ADS = "skip50ads";
    static constexpr const char* IAP_SANTA_SINGLE = "santa";
    static constexpr const char* IAP_TREASUREGOBLIN = "treasuregoblin";
    static constexpr const char* IAP_EARLY_OFFER_1 = "earlyoffer1";
    static constexpr const char* IAP_BLITZ_OFFER_7 = "blitz7";
    static constexpr const char* IAP_BLITZ_OFFER_1A = "blitz1a";
    static constexpr const char* IAP_BLITZ_OFFER_3B = "blitz3b";

    /// A product as a store lists it.
    struct ProductInfo
    {
        std::string id, name, desc;
        float price = 0.0f;      // yuan
        float otherPrice = 0.0f; // for reference
        int count = 1;
    };

    void Init();
    /// The catalogue is part of the game, so there is nothing to wait for.
    bool IsInitialized() const { return true; }
    /// Empty, or 0, for an id that nothing is sold under.
    std::string GetPriceString(const std::string& product) const;
    float GetPriceForOrder(const std::string& product) const;
    std::string GetPriceStringForOrder(const std::string& product) const;
    bool HasValidPriceString(const std::string& product) const;
    /// Goes through the compliance gate, which hands it on to the store or refuses it.
    void BuyProductID(const std::string& product);
    /// The store says that it is paid.
    void ProcessPurchaseWithID(const std::string& product);
    void IcpLink();

    std::map<std::string, ProductInfo> productList;
    Link<Store> store;
};

/*
 * Turns purchases and the player's return into named events with text values and hands them to the
 * attribution service, which here writes them to the log. Init must come first: it reads the key
 * and, through SetPersonalAds, starts the service if the player allows it. From then on sdkStarted
 * decides whether events go out, and purchases must pass CheckCondition as well.
 */
#include "services/AnalyticsManager.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "shop/IAPManager.h"

#include <algorithm>
#include <charconv>

namespace
{
using IAP = IAPManager;

// Needs no start, stop or user id; each event becomes one line of key=value pairs.
class LoggedAttribution : public AttributionService
{
    void Start(const std::string&) override {}
    void Stop() override {}
    void SetCustomerUserId(const std::string&) override {}
    void SendEvent(const std::string& name, const Values& values) override
    {
        std::string line = "Analytics (stays on this computer): " + name;
        for (const auto& [key, value] : values)
            line += " " + key + "=" + value;
        Log(line);
    }
};

// clang-format off
/// Purchases that count with their price in the catalogue.
constexpr std::pair<const char*, const char*> DIAMOND_PACKS[] = {
    { "diamonds50",   IAP::IAP_DIAMOND_50 },   { "diamonds300",  IAP::IAP_DIAMOND_300 },  { "diamonds750",   IAP::IAP_DIAMOND_750 },
    { "diamonds1600", IAP::IAP_DIAMOND_1600 }, { "diamonds4500", IAP::IAP_DIAMOND_4500 }, { "diamonds10000", IAP::IAP_DIAMOND_10000 },
};
constexpr std::string_view LISTED_OFFERS[] = {
    IAP::IAP_TREASUREGOBLIN,  IAP::IAP_EARLY_OFFER_1,   IAP::IAP_EARLY_OFFER_2,   IAP::IAP_SANTA_WINTER,
    IAP::IAP_SPECIAL_OFFER_3, IAP::IAP_SPECIAL_OFFER_4, IAP::IAP_SPECIAL_OFFER_5, IAP::IAP_SPECIAL_OFFER_6, IAP::IAP_SPECIAL_OFFER_7,
    IAP::IAP_BLITZ_OFFER_1B,  IAP::IAP_BLITZ_OFFER_2,   IAP::IAP_BLITZ_OFFER_3A,
    IAP::IAP_STATUE_OFFER_1,  IAP::IAP_STATUE_OFFER_2,  IAP::IAP_STATUE_OFFER_3,  IAP::IAP_STATUE_OFFER_4,
};
// clang-format on

std::string ListedProduct(const std::string& key)
{
    // The keys must match those SendEventPurchaseDiamonds puts together: 300 diamonds give
    // "diamonds300", which leads to IAP_DIAMOND_300. Offers, in contrast, are listed under their
    // product name itself.
    for (const auto& [pack, product] : DIAMOND_PACKS)
        if (key == pack)
            return product;
    return std::ranges::count(LISTED_OFFERS, key) ? key : std::string();
}

float RevenueInYuan(const std::string& key, float euros)
{
    constexpr float YUAN_FOR_A_EURO = 6.0f;
    const IAPManager* catalogue = Game().iapManager;
    const float listed = catalogue ? catalogue->GetPriceForOrder(ListedProduct(key)) : 0.0f;
    // The catalogue's price wins if there is one. Otherwise euros are converted at the fixed rate:
    // 5 euros become 30 yuan.
    return listed > 0.0f ? listed : euros * YUAN_FOR_A_EURO;
}

std::string DecimalText(float number)
{
    // Seven digits hide the inexact tail of a float, so 4.99f becomes "4.99". std::to_chars writes
    // a point in every locale, and the string is built from two pointers, so no closing zero is
    // needed.
    constexpr int DIGITS = 7;
    char text[32];
    return { text, std::to_chars(text, std::end(text), number, std::chars_format::general, DIGITS).ptr };
}
}

AnalyticsManager::AnalyticsManager() : service(std::make_unique<LoggedAttribution>()) {}

void AnalyticsManager::Init()
{
    const Preferences& preferences = Engine::Get().preferences;
    attributionKey = preferences.GetString(Game().edition.CHINESE_VERSION ? "attribution_key_zh" : "attribution_key");
    // Without a stored choice the default of 1 counts as consent.
    SetPersonalAds(USE_ATTRIBUTION && preferences.GetInt("personal_ads", 1) != 0);
}

void AnalyticsManager::SetPersonalAds(bool on)
{
    // Stores the new state and compares it with the old one, so that repeating a setting neither
    // starts nor stops the service twice.
    if (on == std::exchange(sdkStarted, on))
        return;
    if (on)
        service->Start(attributionKey);
    else
        service->Stop();
}

bool AnalyticsManager::CheckCondition() const
{
    return !Game().edition.DEBUG_GOD_MODE;
}

void AnalyticsManager::SendEventPurchaseDiamonds(float price, int diamonds)
{
    TrackAttributionPurchase("diamonds" + std::to_string(diamonds), price);
}

void AnalyticsManager::SendEventPurchaseItem(const std::string& item, float price)
{
    TrackAttributionPurchase(item, price);
}

void AnalyticsManager::TrackAttributionPurchase(const std::string& key, float price)
{
    if (!sdkStarted || !CheckCondition())
        return;
    const bool inYuan = Game().edition.CHINESE_VERSION;
    service->SendEvent("af_purchase", { { "af_content_id", "purchase" },
                                        { "af_content_type", key },
                                        { "af_revenue", DecimalText(inYuan ? RevenueInYuan(key, price) : price) },
                                        { "af_currency", inYuan ? "CNY" : "EUR" } });
}

void AnalyticsManager::TrackAttributionReEngage()
{
    // CheckCondition isn't asked, as it is about purchases only.
    if (sdkStarted)
        service->SendEvent("af_re_engage", { { "af_param_1", "CB1" } });
}

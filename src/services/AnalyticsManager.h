#pragma once

#include "engine/Scene.h"

#include <memory>
#include <string>
#include <utility>
#include <vector>

class PlayerData;

/// An outside service that counts purchases and returning players.
class AttributionService
{
public:
    using Values = std::vector<std::pair<std::string, std::string>>;

    virtual ~AttributionService() = default;
    virtual void Start(const std::string& developerKey) = 0;
    virtual void Stop() = 0;
    virtual void SetCustomerUserId(const std::string& id) = 0;
    virtual void SendEvent(const std::string& name, const Values& values) = 0;
};

/// Reports purchases and the return on the second day, unless the player has switched personalised ads off. On the
/// desktop a report is a line in the log.
class AnalyticsManager : public Component
{
public:
    static constexpr bool USE_ATTRIBUTION = true;

    AnalyticsManager();

    std::unique_ptr<AttributionService> service;
    std::string attributionKey;
    bool sdkStarted = false;

    void Init();
    void SetPersonalAds(bool on);
    /// Whether purchases count: those of a developer's game don't.
    bool CheckCondition() const;

    // Prices are in euros.
    void SendEventPurchaseDiamonds(float price, int diamonds);
    void SendEventPurchaseItem(const std::string& item, float price);
    /// The player came back on the day after the first start.
    void TrackAttributionReEngage();

    // The service of our editions has no use for these.
    void SendEventPurchaseStatueOffer(float /*price*/, int /*statue*/) {}
    void SendEventBuyProduct(const std::string& /*product*/, int /*price*/) {}
    void SendEventCollectFreeProduct(const std::string& /*product*/) {}
    void SendEventLevelUp(const PlayerData&) {}
    void SendEventVIPLevelReached(int /*level*/) {}
    void SendEventAdRewardReceived(const std::string& /*ad*/) {}
    void SendEventTrackOffer(int /*offer*/) {}
    void SetUserPropertyLevel(int /*cityLevel*/) {}

private:
    void TrackAttributionPurchase(const std::string& key, float price);
};

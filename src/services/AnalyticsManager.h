#pragma once

#include "engine/Scene.h"

#include <string>

class PlayerData;

/// Tells an outside service about purchases and returning players: it will report to a stand-in on the desktop.
class AnalyticsManager : public Component
{
public:
    void Init();
    void SetPersonalAds(bool on);
    bool CheckCondition() const;
    void SendEventPurchaseDiamonds(float price, int diamonds);
    void SendEventPurchaseItem(const std::string& item, float price);
    void SendEventPurchaseStatueOffer(float price, int statue);
    void SendEventBuyProduct(const std::string& product, int price);
    void SendEventCollectFreeProduct(const std::string& product);
    void SendEventLevelUp(const PlayerData& player);
    void SendEventVIPLevelReached(int level);
    void SendEventAdRewardReceived(const std::string& ad);
    void SendEventTrackOffer(int offer);
    void SetUserPropertyLevel(int cityLevel);
    /// The player came back on the day after the first start.
    void TrackAttributionReEngage();
};

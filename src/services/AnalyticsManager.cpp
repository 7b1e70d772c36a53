#include "services/AnalyticsManager.h"

void AnalyticsManager::Init() {}

void AnalyticsManager::SetPersonalAds(bool) {}

bool AnalyticsManager::CheckCondition() const
{
    return false;
}

void AnalyticsManager::SendEventPurchaseDiamonds(float, int) {}

void AnalyticsManager::SendEventPurchaseItem(const std::string&, float) {}

void AnalyticsManager::SendEventPurchaseStatueOffer(float, int) {}

void AnalyticsManager::SendEventBuyProduct(const std::string&, int) {}

void AnalyticsManager::SendEventCollectFreeProduct(const std::string&) {}

void AnalyticsManager::SendEventLevelUp(const PlayerData&) {}

void AnalyticsManager::SendEventVIPLevelReached(int) {}

void AnalyticsManager::SendEventAdRewardReceived(const std::string&) {}

void AnalyticsManager::SendEventTrackOffer(int) {}

void AnalyticsManager::SetUserPropertyLevel(int) {}

void AnalyticsManager::TrackAttributionReEngage() {}

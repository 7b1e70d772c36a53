#include "core/player/PlayerData.h"

#include "core/GameManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int SMALL_GOLD_SLOT = 6; // never carries the discount
constexpr int PLATINUM_CHEST_SLOT = 3;
}

void PlayerData::CreateOfferListStatic(int, int) {}

int PlayerData::RollNewOfferSlot(int end)
{
    const bool chestIsGift = Game().edition.PROMOTION_VERSION && freePromotionChest <= 0;
    int slot;
    do
        slot = Game().random.Range(1, end);
    while (slot == SMALL_GOLD_SLOT || (chestIsGift && slot == PLATINUM_CHEST_SLOT));
    return slot;
}

void PlayerData::CreateAdOfferList() {}

void PlayerData::CreateSeasonOfferList(int) {}

void PlayerData::AddBonusGoldTime(float seconds)
{
    if (bonusGoldActive)
    {
        bonusGoldTotalTime += seconds;
        return;
    }
    bonusGoldStartTime = GameManager::Now();
    bonusGoldTotalTime = seconds;
    bonusGoldActive = true;
    bonusGoldTotal = 0;
}

int PlayerData::GetBonusGoldTimeRemaining() const
{
    const double remaining = double(bonusGoldTotalTime) - SecondsSince(bonusGoldStartTime);
    return static_cast<int>(std::floor(std::clamp(remaining, -2e9, 2e9)));
}

void PlayerData::AddBonusGold(int amount)
{
    bonusGold -= amount;
    EarnGold(amount, false);
}

void PlayerData::UpdateSpecialOffers() {}

void PlayerData::AddSpecialOffer(UniqueOfferType) {}

void PlayerData::CheckSpecialOfferRunning() {}

void PlayerData::SetUniqueOfferAccepted() {}

UniqueOfferType PlayerData::IsBotanistOfferAvailable(bool) const
{
    return UniqueOfferType::NONE;
}

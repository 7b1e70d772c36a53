/*
 * Gives the methods of PlayerData bodies that leave the player's state as it is. Those without a
 * result are empty; those with one return a constant, which is zero, false, null or an empty
 * value, and don't look at their arguments. No method here calls another or shares data with it,
 * so the order of calls makes no difference to the results.
 */
#include "core/PlayerData.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "shop/VIPData.h"

PlayerData::PlayerData() = default;
PlayerData::~PlayerData() = default;

void PlayerData::Init() {}

void PlayerData::DefaultInit() {}

void PlayerData::CreateVIPData() {}

void PlayerData::PrepareSaveGame() {}

void PlayerData::CleanUpAfterPrepareJSON() {}

void PlayerData::MendAfterReading() {}

void PlayerData::PostLoadGame() {}

// The value is the same for each state of the player, so it can't tell two states apart.
int PlayerData::IntegrityValue() const
{
    return 0;
}

// Amount and flag are both ignored, so a negative or huge amount has no effect either.
void PlayerData::AddGold(int, bool) {}

void PlayerData::RemoveGold(int) {}

void PlayerData::SetGold(int) {}

int PlayerData::GetMaxGold() const
{
    return 0;
}

void PlayerData::AddDiamonds(int, bool) {}

void PlayerData::RemoveDiamonds(int) {}

void PlayerData::AddSeasonCurrency(int) {}

void PlayerData::GainXP(int64_t) {}

// Since this is false, a loop that calls DoLevelUp while a level-up is due ends before its first
// round.
bool PlayerData::HasLevelUp() const
{
    return false;
}

void PlayerData::DoLevelUp() {}

// The empty braces value-initialise the int64_t, so each level needs 0 XP, including negative
// levels.
int64_t PlayerData::GetXPForLevel(int)
{
    return {};
}

int64_t PlayerData::GetTotalXPForLevel(int)
{
    return {};
}

int PlayerData::GetDiamondsForLevel(int)
{
    return 0;
}

int PlayerData::GetUnicornsForLevel(int)
{
    return 0;
}

int PlayerData::GetMaxHeroCount() const
{
    return 0;
}

void PlayerData::AddBonusMaxHero() {}

void PlayerData::AddBonusMaxUnicornFood(int) {}

void PlayerData::AddHero() {}

void PlayerData::RemoveHero(const HeroData&) {}

int PlayerData::GetAverageHeroGoldSpent() const
{
    return 0;
}

int PlayerData::GetAverageHeroGoldMax() const
{
    return 0;
}

void PlayerData::AddToMonsterPool(InventoryItem, int) {}

void PlayerData::AddFreeBuilding(BuildingType, int) {}

void PlayerData::AddFreeInventory(BuildingType, int) {}

void PlayerData::AddFreeCustomerSlot(BuildingType, int) {}

// The answer doesn't depend on earlier calls to AddFreeBuilding or RemoveFreeBuilding.
bool PlayerData::HasFreeBuilding(BuildingType) const
{
    return false;
}

bool PlayerData::HasFreeInventory(BuildingType) const
{
    return false;
}

bool PlayerData::HasFreeCustomerSlot(BuildingType) const
{
    return false;
}

void PlayerData::RemoveFreeBuilding(BuildingType, int) {}

void PlayerData::RemoveFreeInventory(BuildingType, int) {}

void PlayerData::RemoveFreeCustomerSlot(BuildingType, int) {}

void PlayerData::SetChallengePoints(int) {}

void PlayerData::AddChallengePoints(int) {}

void PlayerData::AddOutStandingChallengePoints() {}

void PlayerData::UpdateVIPLevel() {}

void PlayerData::OnAdWatched() {}

int PlayerData::GetVIPLevelTarget(int)
{
    return 0;
}

int PlayerData::GetVIPLevelDiamondReward(int)
{
    return 0;
}

int PlayerData::GetVIPDiamondBonus(int) const
{
    return 0;
}

void PlayerData::Update(float) {}

void PlayerData::AddUnicornSend(int) {}

void PlayerData::SendUnicorn() {}

void PlayerData::AddUnicornFood(int) {}

void PlayerData::UpdateUnicornMaxCoolDownTime() {}

void PlayerData::UpdateSendUnicornMax() {}

void PlayerData::UpdateRelicEffects() {}

void PlayerData::CheckForPreviousPurchases() {}

void PlayerData::SetDailyChallengeData(int, int, InventoryItem, int, int, int, int, int) {}

void PlayerData::CreateOfferListStatic(int, int) {}

int PlayerData::RollNewOfferSlot(int)
{
    return 0;
}

void PlayerData::CreateAdOfferList() {}

void PlayerData::CreateSeasonOfferList(int) {}

void PlayerData::AddBonusGoldTime(float) {}

int PlayerData::GetBonusGoldTimeRemaining() const
{
    return 0;
}

void PlayerData::AddBonusGold(int) {}

void PlayerData::AddSpecialOffer(UniqueOfferType) {}

void PlayerData::CheckSpecialOfferRunning() {}

void PlayerData::SetUniqueOfferAccepted() {}

// The empty braces give the UniqueOfferType whose underlying value is zero, and the flag has no
// influence on it.
UniqueOfferType PlayerData::IsBotanistOfferAvailable(bool) const
{
    return {};
}

void PlayerData::AddSecondTreasureSlot() {}

// Null for each slot, so callers have to check the pointer before they use it.
TreasureData* PlayerData::GetTreasure(int) const
{
    return nullptr;
}

// Slot 0 is no promise that a treasure will be stored there: AddTreasure returns false.
int PlayerData::GetUnusedTreasureSlot() const
{
    return 0;
}

// The Ref is taken by value and destroyed when the call ends; false tells the caller that the
// treasure wasn't taken in.
bool PlayerData::AddTreasure(Ref<TreasureData>)
{
    return false;
}

bool PlayerData::RemoveTreasure(int)
{
    return false;
}

// The argument's type picks the overload: a literal 0 goes to the slot version, nullptr to this
// one.
bool PlayerData::RemoveTreasure(TreasureData*)
{
    return false;
}

void PlayerData::HandleOpenChestRequest(TreasureData&) {}

void PlayerData::UpdateEffectOnTreasureDuration() {}

std::string PlayerData::GetTreasureName(int)
{
    return {};
}

std::string PlayerData::GetTreasureDescription(int, bool)
{
    return {};
}

std::string PlayerData::GetTreasureDescriptionFull(int, bool)
{
    return {};
}

void PlayerData::CreateSeasonChest(Offer&) {}

void PlayerData::CreateSeasonDarkSeeds(Offer&) {}

void PlayerData::RechargeUnicorn() {}

void PlayerData::ReplaceBoughtOffers() {}

void PlayerData::ReplaceBoughtSeasonOffers() {}

void PlayerData::UpdateEverySecond() {}

void PlayerData::ShowReadyFeatures() {}

void PlayerData::UpdateSeason() {}

void PlayerData::StartSeason() {}

void PlayerData::EndSeason() {}

void PlayerData::ResetDailyVIP() {}

void PlayerData::PayBonusGold() {}

void PlayerData::GuardDiamonds() {}

void PlayerData::UpdateSpecialOffers() {}

void PlayerData::UpdateChallengeRank() {}

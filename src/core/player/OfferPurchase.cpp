/*
 * Sells the shop's offers for in-game currency. BuyOffer checks and pays, then FinishBuyOffer
 * grants the goods and sends the clean-up event, and Report tells the analytics. Both look up the
 * offer's type in the GOODS table, which holds the function that grants it and the name under
 * which it is reported. Chests go through OpenNewChest, which hands them to the game to be
 * collected.
 */
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"
#include "services/AnalyticsManager.h"

#include <algorithm>

// Offers that are bought with what the player has in the game.

namespace
{
void GrantTraining(const Offer& offer)
{
    if (EmployeeData* employee = Game().employeeManager->FindEmployeeById(offer.offerDetail))
    {
        // An employee not yet collected first gets the same call as in GrantEmployee, and then the
        // cards.
        if (!employee->employeeCollected)
            employee->AddCollected(0);
        employee->AddCollected(offer.offerSize);
    }
    Game().employeeManager->UpdateNotCollectedCount();
}

void GrantEmployee(const Offer& offer)
{
    if (EmployeeData* employee = Game().employeeManager->FindEmployeeById(offer.offerDetail))
        employee->AddCollected(0);
    Game().employeeManager->UpdateNotCollectedCount();
}

// Season offers use up seasonDiamondsLeft. Only ordinary purchases, neither seasonal nor from an
// ad pool, move the rating counter, and only until the player has rated.
void GrantDiamonds(const Offer& offer)
{
    PlayerData& player = *Game().playerData;
    player.AddDiamonds(offer.offerSize, false);
    if (offer.isSeasonOffer)
        --player.seasonDiamondsLeft;
    else if (offer.adOfferPool == 0 && !player.rated)
        ++player.rateMeShowCounter;
}

// Taking the chest's create method as a template argument makes each version a plain function that
// fits Goods::grant.
template <void (TreasureData::*create)(int, float)>
void GrantChest(const Offer&)
{
    OpenNewChest(create, -1.0f);
}

PlayerData& Player()
{
    return *Game().playerData;
}

/// What an offer gives, and how the purchase is reported.
struct Goods
{
    OfferType type;
    const char* product; // empty: not reported
    void (*grant)(const Offer&);
};

// clang-format off
using enum OfferType;
// One row per type that can be granted. A new type needs a row here, or its purchase grants and
// reports nothing.
constexpr Goods GOODS[] = {
    { OFFER_TYPE_GOLD,                  "buy_gold",             [](const Offer& o) { Player().AddGold(o.offerSize, true); } },
    { OFFER_TYPE_DIAMONDS,              "diamonds",             GrantDiamonds },
    { OFFER_TYPE_UNICORN_POWER,         "unicorn_power",        [](const Offer& o) { Player().AddUnicornSend(o.offerSize); } },
    { OFFER_TYPE_CARD_STACK_NORMAL,     "training_employee_t0", GrantTraining },
    { OFFER_TYPE_CARD_STACK_RARE,       "training_employee_t1", GrantTraining },
    { OFFER_TYPE_CARD_STACK_LEGENDARY,  "training_employee_t2", GrantTraining },
    { OFFER_TYPE_CHEST_GOLD,            "",                     GrantChest<&TreasureData::CreateGoldChest> },
    { OFFER_TYPE_CHEST_PLATIN,          "chest_t5",             GrantChest<&TreasureData::CreatePlatinumChest> },
    { OFFER_TYPE_CHEST_MEGA,            "chest_t6",             GrantChest<&TreasureData::CreateMegaChest> },
    { OFFER_TYPE_CHEST_ULTRA,           "chest_t7",             GrantChest<&TreasureData::CreateUltraChest> },
    { OFFER_TYPE_CHEST_SEASON,          "",                     GrantChest<&TreasureData::CreateSeasonalChest> },
    { OFFER_TYPE_CHEST_BOTANIST,        "chest_botanist",       GrantChest<&TreasureData::CreateBotanistChest> },
    { OFFER_TYPE_DOUBLE_GOLD,           "gold_x2",              [](const Offer& o) { Player().AddBonusGoldTime(o.offerSize * 60.0f); } },
    { OFFER_TYPE_DARK_SEEDS,            "",                     [](const Offer& o) { Player().AddDarkSeeds(o.offerSize); } },
    { OFFER_TYPE_UNICORN_FOOD,          "unicorn_food",         [](const Offer& o) { Player().AddUnicornFood(o.offerSize); } },
    { OFFER_TYPE_NEW_EMPLOYEE,          "",                     GrantEmployee },
    { OFFER_TYPE_BUILDING_ICE_DUNGEON,  "",                     [](const Offer&) { Game().buildingManager->UpdateDungeon1(); } },
};
// clang-format on

const Goods* GoodsOf(const Offer& offer)
{
    const auto found = std::ranges::find(GOODS, offer.offerType, &Goods::type);
    // Null for a type without a row, which both callers check.
    return found == std::end(GOODS) ? nullptr : found;
}

void FinishBuyOffer(Offer& offer)
{
    if (const Goods* sold = GoodsOf(offer))
        sold->grant(offer);
    // Set before the event goes out, so receivers already see the offer as bought, and BuyOffer
    // refuses it from now on.
    offer.purchased = true;
    offer.removeTimer = 2;

    EventType cleanUp = GAME_EVENT_BUY_AD_OFFER_CLEAN_UP;
    // Offers from an ad pool have a clean-up event of their own and count neither as free nor as
    // bought. Among the others slot 0 counts as the free one.
    if (offer.adOfferPool == 0)
    {
        ++(offer.offerSlot == 0 ? Player().freeOffersCollected : Player().offersBought);
        cleanUp = offer.isSeasonOffer ? GAME_EVENT_BUY_SEASON_OFFER_CLEAN_UP : GAME_EVENT_BUY_OFFER_CLEAN_UP;
    }
    // Report and BuyOffer still read the offer afterwards, so receivers of this event must not
    // destroy it.
    SendEvent(cleanUp, &offer);
    PlaySFX(SFX::KACHING_2);
}

void Report(const Offer& offer)
{
    AnalyticsManager* analytics = Game().analyticsManager;
    const Goods* sold = GoodsOf(offer);
    // Season offers and rows with an empty product name aren't reported.
    if (offer.isSeasonOffer || !sold || !*sold->product)
        return;
    std::string product = sold->product;
    // Gold is reported by price: up to 10 is small, 11 to 80 medium, from 81 on large. A free one
    // is therefore small too.
    if (offer.offerType == OFFER_TYPE_GOLD)
        product += offer.offerPrice <= 10 ? "_small" : offer.offerPrice <= 80 ? "_medium" : "_large";
    if (offer.offerPrice < 1)
        analytics->SendEventCollectFreeProduct(product);
    else
        analytics->SendEventBuyProduct(product, offer.offerPrice);
}
}

bool MakeSureOfferFits(const Offer& offer)
{
    // Gold is the only good checked for room here; MakeSureGoldFits shows the note.
    return offer.offerType != OFFER_TYPE_GOLD || MakeSureGoldFits(offer.offerSize);
}

void BuyOffer(Offer& offer)
{
    // A season offer that is bought while no season runs costs season currency, without asking
    // CurrencyOfOffer.
    const bool isOutOfSeason = offer.isSeasonOffer && Player().currentSeasonType == SeasonType::NONE;
    const Currency currency = isOutOfSeason ? Currency::SEASON_CURRENCY : CurrencyOfOffer(offer);
    // Pay must come last, as it takes the price: gold that doesn't fit is refused before anything
    // is paid, and an offer already bought shows no note.
    if (offer.purchased || !MakeSureOfferFits(offer) || !Pay(currency, offer.offerPrice))
        return;
    FinishBuyOffer(offer);
    Report(offer);
    // Counts platinum chests that cost nothing.
    if (offer.offerPrice == 0 && offer.offerType == OFFER_TYPE_CHEST_PLATIN)
        ++Player().freePromotionChest;
    SendEvent(GAME_EVENT_BUY_OFFER_FINISH, &offer);
}

void OpenNewChest(void (TreasureData::*create)(int, float), float bonusFactor)
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    (chest.Get()->*create)(Player().cityLevel, bonusFactor);
    Game().CreateTreasureCollect(chest);
}

Currency CurrencyOfOffer(const Offer& offer)
{
    if (!offer.isSeasonOffer)
        return Currency::DIAMONDS;
    const PlayerData& player = *Game().playerData;
    // Season offers outside Halloween and winter are paid with dark flowers.
    return player.IsHalloweenSeason() || player.IsWinterSeason() ? Currency::SEASON_CURRENCY : Currency::DARK_FLOWERS;
}

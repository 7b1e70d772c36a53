/*
 * Fills the shop's boxes of offers: for diamonds, for a video or token, for the season's currency,
 * and a placeholder for a box still to come. The three boxes with offers hand OfferBox the
 * player's list and the events that concern it, and then add their own rows around the tiles. The
 * box for videos also turns the requests and results of videos into calls on the tile concerned.
 */
#include "shop/screens/MenuComponentOffers.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "services/AdManager.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "shop/screens/ComponentOffersHeader.h"
#include "shop/screens/ProductButton.h"

#include <algorithm>

namespace
{
constexpr int AD_OFFERS = 3;
constexpr float TEXT_SIZE = 30.0f;

/// A token goes only for an offer that is still hidden, and still in the list.
bool UncoverWithToken(const Offer& offer)
{
    // Indexed by pool minus 1: pool 1 plays BOOST_1, pool 3 TREASURE_MEDIUM, and pool 0 stays
    // silent. A further pool would need another entry.
    constexpr SFX BY_POOL[] = { SFX::BOOST_1, SFX::TREASURE_SMALL, SFX::TREASURE_MEDIUM };
    PlayerData& player = *Game().playerData;
    // Paying stands last in the condition, so no token is taken when an earlier check fails. The
    // list is searched by address: it must hold this very offer, not an equal one.
    if (!offer.hasAd || std::ranges::count(player.adOfferList, &offer, &Ref<Offer>::Get) == 0 ||
        !Pay(Currency::AD_TOKEN, 1))
        return false;
    if (offer.adOfferPool > 0)
        PlaySFX(BY_POOL[offer.adOfferPool - 1]);
    return player.UncoverAdOffer(offer.offerSlot);
}

struct SeasonWords
{
    const char *headline, *lead;
};

SeasonWords WordsOfSeason()
{
    const PlayerData& player = *Game().playerData;
    // The first matching season wins, and spring is what remains when none of the three matches.
    if (player.IsHalloweenSeason())
        return { "HALLOWEEN_SHOP", "YOUR_HALLOWEEN_FREE_OFFERS_DESC" };
    if (player.IsWinterSeason())
        return { "WINTER_SHOP", "YOUR_WINTER_FREE_OFFERS_DESC" };
    return { player.IsSummerSeason() ? "SUMMER_SHOP" : "SPRING_SHOP", "YOUR_DARK_SEEDS_FREE_OFFERS_DESC" };
}
}

// ---- For diamonds

MenuComponentOffers::MenuComponentOffers()
    : OfferBox({ &PlayerData::offerList, GAME_EVENT_BUY_OFFER_CLEAN_UP, GAME_EVENT_REPLACE_OFFER_SLOT,
                 GAME_EVENT_UPDATE_OFFER_LIST })
{
}

void MenuComponentOffers::AddComponents()
{
    AddOffers(Game().edition.OFFER_LIST_SIZE);
    AddOffersHeader(*this, OfferStyle::REGULAR, "YOUR_OFFERS", "NEW_IN");
}

// ---- For a video

MenuComponentAdOffers::MenuComponentAdOffers()
    : OfferBox({ &PlayerData::adOfferList, GAME_EVENT_BUY_AD_OFFER_CLEAN_UP, GAME_EVENT_REPLACE_AD_OFFER_SLOT,
                 GAME_EVENT_UPDATE_OFFER_LIST })
{
}

void MenuComponentAdOffers::AddComponents()
{
    // Rows go in from the bottom up: the button for more tokens ends up lowest and the header on
    // top. The product is dereferenced unchecked, so it must exist.
    AddRow<ProductButton>().Create(*FindProduct(IAPManager::IAP_SKIP_50_ADS), "PURCHASE_SKIP_ADS");
    AddParagraph("YOUR_FREE_OFFERS_DESC", TEXT_SIZE);
    AddOffers(AD_OFFERS);
    AddOffersHeader(*this, OfferStyle::REGULAR, "YOUR_FREE_OFFERS", "NEW_IN").AddCurrencyView(Currency::AD_TOKEN);
}

void MenuComponentAdOffers::OnEventReceived(const GameEvent& event)
{
    OfferBox::OnEventReceived(event);
    // Events without an offer, or with one whose slot has no tile here, end after the base class
    // has dealt with them.
    const Offer* offer = event.Payload<Offer>();
    ItemOffers* tile = offer ? TileAt(offer->offerSlot) : nullptr;
    if (!tile)
        return;
    switch (event.eventType)
    {
    case GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD:
        // The tile waits only if no other video is under way; otherwise its button stays as it is.
        if (const AdManager* videos = Game().adManager; videos && !videos->HasAdInProgress())
            tile->ToggleAdWaitState(true);
        break;
    // Success and failure both end the wait. The tile turns over only on the award, which is an
    // event of its own.
    case GAME_EVENT_FINISH_REQUEST_REWARDED_SHOP_AD:
    case GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE:
        tile->ToggleAdWaitState(false);
        break;
    case GAME_EVENT_AWARD_REWARDED_SHOP_AD:
        tile->StartToggleAd();
        break;
    case GAME_EVENT_SKIP_REWARDED_SHOP_AD:
        // The offer is uncovered in the player's data before the tile turns; if that fails, the
        // mystery stays.
        if (UncoverWithToken(*offer))
            tile->StartToggleAd();
        break;
    default:
        break;
    }
}

// ---- For the season's currency

MenuComponentSeasonOffers::MenuComponentSeasonOffers()
    : OfferBox({ &PlayerData::seasonOfferList, GAME_EVENT_BUY_SEASON_OFFER_CLEAN_UP,
                 GAME_EVENT_REPLACE_SEASON_OFFER_SLOT, GAME_EVENT_UPDATE_SEASON_OFFER_LIST })
{
}

std::string MenuComponentSeasonOffers::GetShopClosesText()
{
    const int64_t seconds = ComponentOffersHeader::RemainingSeconds(OfferStyle::SEASON_SHOP);
    // Rounds up to whole days: two days and one second count as 3 and are named, exactly two days
    // count as 2 and read as closing soon.
    const int64_t days = (seconds + SECONDS_PER_DAY - 1) / SECONDS_PER_DAY;
    const Words closes = days < 3 ? "SHOP_CLOSES_SOON" : Words("SHOP_CLOSES_IN_SOME_DAYS", { { "$NUMBER", days } });
    return GetText(WordsOfSeason().lead) + Sign(" ") + closes.text;
}

void MenuComponentSeasonOffers::AddComponents()
{
    const Edition& edition = Game().edition;
    const PlayerData& player = *Game().playerData;
    const bool isWarm = player.IsFlowerSeason();
    visualSeasonDays = player.seasonDurationInDays;

    // More time is sold only while the player's season is the edition's current one, in both type
    // and year.
    if (player.currentSeasonType == edition.CURRENT_SEASON_TYPE &&
        player.currentSeasonYear == edition.CURRENT_SEASON_YEAR)
        AddRow<ProductButton>().Create(*FindProduct(IAPManager::IAP_SHOP_EXTRA_TIME),
                                       "PURCHASE_INCREASED_SHOP_DURATION");
    bottomText = &AddParagraph(GetShopClosesText(), TEXT_SIZE);
    AddOffers(edition.SEASON_OFFER_LIST_REDUCED_SIZE);
    AddOffersHeader(*this, OfferStyle::SEASON_SHOP, WordsOfSeason().headline, "ENDS_IN")
        .AddCurrencyView(isWarm ? Currency::DARK_FLOWERS : Currency::SEASON_CURRENCY);
}

void MenuComponentSeasonOffers::Update(float seconds)
{
    OfferBox::Update(seconds);
    const int days = Game().playerData->seasonDurationInDays;
    // Before the rows exist there is no text, and the remembered number must stay untouched, so
    // the link is tested first.
    if (!bottomText || std::exchange(visualSeasonDays, days) == days)
        return;
    // A new text may wrap into another number of lines, so the height has to follow, and then the
    // positions that depend on it.
    bottomText->SetText(GetShopClosesText());
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentSeasonOffers::Explain(const ItemOffers& tile)
{
    if (tile.offer->offerType != OfferType::OFFER_TYPE_NEW_EMPLOYEE)
        OfferBox::Explain(tile);
    else if (EmployeeData* employee = Game().employeeManager->FindEmployeeById(tile.offer->offerDetail))
        Game().CreateEmployeeCard(employee);
}

// ---- Not yet

void MenuComponentOfferSpoiler::SetInfo(const Words& headline, const Words& text)
{
    // Must be called before the rows are built, since AddComponents reads both texts.
    header = headline;
    desc = text;
}

void MenuComponentOfferSpoiler::AddComponents()
{
    AddParagraph(desc, 28.0f);
    AddHeadline(header, 35.0f);
}

/*
 * Builds the text that tells the player what an offer holds. A constant table gives each offer
 * type its text keys for three situations; DescribeOffer finds the row by type, picks the key by
 * situation, fills in amount and name, and appends the content of a chest if the row has one.
 * Season chests take a path of their own, because their text depends on the running season and on
 * the chests left at the first price.
 */
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"
#include "ui/toolkit/Words.h"

#include <algorithm>

namespace
{
using enum OfferType;

/// What is said of the goods where they are sold, given, or sold by the season's shop. A chest's text goes on with its
/// content.
struct OfferTexts
{
    OfferType type;
    // The table fills these by position, so their order matters. A row that stops early keeps the
    // defaults: gold has no season key.
    const char *sold = "", *given = "", *season = "";
    // Below 0 means no chest, so a chest kind numbered 0 would still count as one.
    int chest = -1;
};

// clang-format off
constexpr OfferTexts OFFER_TEXTS[] = {
    { OFFER_TYPE_GOLD,                 "OFFER_CONTAINS_GOLD",          "FREE_OFFER_CONTAINS_GOLD" },
    { OFFER_TYPE_DIAMONDS,             "",                             "FREE_OFFER_CONTAINS_DIAMONDS",      "SEASON_OFFER_CONTAINS_DIAMONDS" },
    { OFFER_TYPE_UNICORN_POWER,        "OFFER_CONTAINS_UNICORN_POWER", "FREE_OFFER_CONTAINS_UNICORN_POWER", "SEASON_OFFER_CONTAINS_UNICORN_POWER" },
    { OFFER_TYPE_DOUBLE_GOLD,          "",                             "FREE_OFFER_CONTAINS_DOUBLE_GOLD",   "SEASON_OFFER_CONTAINS_DOUBLE_GOLD" },
    { OFFER_TYPE_UNICORN_FOOD,         "OFFER_CONTAINS_UNICORN_FOOD" },
    { OFFER_TYPE_CARD_STACK_NORMAL,    "",                             "FREE_OFFER_CONTAINS_COMMON_IMPROVEMENTS" },
    { OFFER_TYPE_CARD_STACK_RARE,      "",                             "FREE_OFFER_CONTAINS_RARE_IMPROVEMENTS" },
    { OFFER_TYPE_CARD_STACK_LEGENDARY, "",                             "FREE_OFFER_CONTAINS_LEGENDARY_IMPROVEMENTS" },
    { OFFER_TYPE_CHEST_PLATIN,         "OFFER_CONTAINS_PLATIN_CHEST",  "", "", TreasureData::PLATINUM },
    { OFFER_TYPE_CHEST_MEGA,           "OFFER_CONTAINS_DEVILS_CHEST",  "", "", TreasureData::MEGA },
    { OFFER_TYPE_CHEST_ULTRA,          "OFFER_CONTAINS_UNICORN_CHEST", "", "", TreasureData::ULTRA },
    { OFFER_TYPE_CHEST_BOTANIST,       "OFFER_CONTAINS_BOTANIST_CHEST", "", "", TreasureData::BOTANIST },
    { OFFER_TYPE_NEW_EMPLOYEE,         "", "", "SEASON_OFFER_CONTAINS_EMPLOYEE" },
    { OFFER_TYPE_DARK_SEEDS,           "", "", "SEASON_OFFER_CONTAINS_DARK_SEEDS" },
};
// clang-format on

std::string DescribeSeasonChest()
{
    const PlayerData& player = *Game().playerData;
    // The note on the raised price appears once seasonChestsLeft is down to 0; with 1 left it is
    // still absent.
    return GetText(player.IsWinterSeason() ? "SEASON_OFFER_CONTAINS_WINTER_CHEST"
                                           : "SEASON_OFFER_CONTAINS_HALLOWEEN_CHEST") +
           PlayerData::GetTreasureDescription(TreasureData::SEASONAL) +
           (player.seasonChestsLeft <= 0 ? Sign(" ") + GetText("SEASON_OFFER_INCREASED_PRICE") : "");
}
}

std::string DescribeOffer(const Offer& offer)
{
    // Has to come before the lookup: this type has no row in the table and would end up with an
    // empty text.
    if (offer.offerType == OFFER_TYPE_CHEST_SEASON)
        return DescribeSeasonChest();
    const auto row = std::ranges::find(OFFER_TEXTS, offer.offerType, &OfferTexts::type);
    if (row == std::end(OFFER_TEXTS))
        return {};

    const EmployeeManager& employees = *Game().employeeManager;
    // The detail is looked up as an employee id whatever the offer type, so null is a normal
    // result and leaves $NAME empty.
    const EmployeeData* employee = employees.FindEmployeeById(offer.offerDetail);
    const bool isGiven = offer.adOfferPool > 0 || offer.offerSlot == 0;
    // The season is tested first, so a season offer in slot 0 gets the season text although
    // isGiven is true.
    std::string text = Words(offer.isSeasonOffer ? row->season
                             : isGiven           ? row->given
                                                 : row->sold,
                             { { "$NUMBER", offer.offerSize }, { "$NAME", employee ? employee->GetName() : "" } })
                           .text;
    if (row->chest >= 0)
        text += PlayerData::GetTreasureDescription(row->chest);
    // It brings one for as long as somebody is missing.
    if (offer.offerType == OFFER_TYPE_CHEST_ULTRA && employees.notCollectedCount > 0)
        text += "\n\n" + GetText("CHEST_CONTENT_NEW_EMPLOYEE");
    return text;
}

/*
 * Decides which timed offer the player sees and when it ends, with all state kept in PlayerData.
 * Santa and the super traders share one place, so neither starts while the other runs; the unique
 * offers, one-time and blitz, have a place of their own. UpdateSpecialOffers drives both: it ends
 * what has run out, then fills a free place, with one-time offers ahead of blitz ones. The moment
 * an offer ended and the play time at its start set the distance to the next, and the list of
 * shown offers keeps one-time offers from returning.
 */
#include "core/player/PlayerData.h"

#include "core/GameManager.h"
#include "core/Marks.h"
#include "employees/EmployeeManager.h"
#include "services/AnalyticsManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

namespace
{
using enum UniqueOfferType;

constexpr int64_t HOUR = 3600;

// Unlike Waited, this is not sped up by the debug flag, so running offers keep their normal
// length.
int64_t Since(int64_t stamp)
{
    return GameManager::NowCorrection(PlayerData::SecondsSince(stamp));
}

/// The waits between offers, which a developer can speed up.
int64_t Waited(int64_t stamp)
{
    // With the flag set, a wait of 16 hours, or 57,600 seconds, is over after 6 real seconds.
    return PlayerData::SecondsSince(stamp) * (Game().edition.FAST_PURCHASE_DEBUG_MORE ? 10'000 : 1);
}

/// Offers keep their distance in time played, too.
bool HasPlayedSinceOffer(const PlayerData& player, int gaps)
{
    // One gap is 2700, and the debug value is that divided by 10'000, the same factor as in
    // Waited.
    const float gap = Game().edition.FAST_PURCHASE_DEBUG_MORE ? 0.27f : 2700.0f;
    return player.totalPlayTime - player.uniqueSpecialOfferPlayTime >= gaps * gap;
}

bool WasShown(const PlayerData& player, UniqueOfferType offer)
{
    return std::ranges::count(player.uniqueSpecialOfferOfferList, offer) > 0;
}

// The range tests rely on the order in which the enumerators are declared: one inserted between
// these bounds would get the blitz lifetime too.
int LifetimeOf(UniqueOfferType offer)
{
    const bool isBlitz = (offer >= BLITZ_OFFER_UNICORN_CHEST_A && offer <= BLITZ_OFFER_DIAMONDS_1000) ||
                         (offer >= BLITZ_OFFER_4 && offer <= BLITZ_OFFER_7) || offer == BLITZ_OFFER_8;
    return isBlitz ? PlayerData::BLITZ_OFFER_TIME : PlayerData::UNIQUE_SPECIAL_OFFER_TIME;
}

void Track(UniqueOfferType offer)
{
    Game().analyticsManager->SendEventTrackOffer(static_cast<int>(offer));
}

// ---- Santa and the super traders

void EndSantaOfferInTime(PlayerData& player)
{
    if (player.santaSpecialOfferRunning && Since(player.santaSpecialOfferTimeTick) > PlayerData::SANTA_OFFER_TIME)
        player.EndSantaOffer();
}

void EndSuperTraderOfferInTime(PlayerData& player)
{
    if (player.superTraderOfferRunning && Since(player.superTraderOfferTimeTick) > PlayerData::SUPER_TRADER_OFFER_TIME)
        player.EndSuperTraderOffer();
}

/// An offer of older days that ended without a last chance gets one more day.
void OfferSanta(PlayerData& player)
{
    // EndSantaOffer sets both flags, so an offer ended there never comes back. Only one that is
    // over with its last chance unused gets past this test.
    const bool isLastChance = player.santaSpecialOfferRunningOver;
    if (player.cityLevel < 11 || (isLastChance && player.santaSpecialOfferLastChanceUsed))
        return;
    const EmployeeData* santa = Game().employeeManager->FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
    // Without a Santa left to collect, the offer is closed for good instead of started.
    if (!santa || santa->employeeCollected)
        return player.EndSantaOffer();
    player.santaSpecialOfferRunning = true;
    player.santaSpecialOfferRunningOver = false;
    player.santaSpecialOfferLastChanceUsed |= isLastChance;
    // A last chance is dated back so that just one day of SANTA_OFFER_TIME remains, and the usual
    // check in EndSantaOfferInTime then ends it.
    const int64_t gone = isLastChance ? PlayerData::SANTA_OFFER_TIME - SECONDS_PER_DAY : 0;
    player.santaSpecialOfferTimeTick = GameManager::Now() - gone * TICKS_PER_SECOND;
    Track(SANTA_WINTER_OFFER);
}

/// They take turns.
const EmployeeData* NextSuperTrader(const PlayerData& player)
{
    constexpr int FIRST = EmployeeManager::SPECIAL_START_SUPER_TRADERS,
                  LAST = EmployeeManager::SPECIAL_END_SUPER_TRADERS;
    // With no trader offered yet, the search sets out from 81; as the id moves on before it is
    // looked up, 82 is tried first if it lies within the range.
    int id = player.lastSuperTraderOffer == 0 ? 81 : player.lastSuperTraderOffer;
    for (int i = 0; i < EmployeeManager::MAX_SUPER_TRADERS; ++i)
    {
        // After LAST, or from an id outside the range, it goes on at FIRST. Traders who are
        // collected or need a higher level are passed over.
        id = id >= FIRST && id < LAST ? id + 1 : FIRST;
        const EmployeeData* trader = Game().employeeManager->FindEmployeeById(id);
        if (trader && !trader->employeeCollected && trader->minLevel <= player.cityLevel)
            return trader;
    }
    return nullptr;
}

void OfferSuperTrader(PlayerData& player)
{
    // Needs more than 20 hours since the last trader offer ended, more than an hour since any
    // purchase, and an available trader.
    if (Waited(player.superTraderOfferRemoveTimeTick) <= 20 * HOUR || Waited(player.lastPurchaseTime) <= HOUR ||
        Game().employeeManager->superTradersAvailable < 1)
        return;
    const EmployeeData* trader = NextSuperTrader(player);
    if (!trader)
        return;
    // Remembered so that NextSuperTrader goes on from here next time.
    player.lastSuperTraderOffer = trader->uniqueID;
    player.superTraderOfferRunning = true;
    player.superTraderOfferTimeTick = GameManager::Now();
    Track(OfferOfSuperTrader(trader->uniqueID));
}

// ---- Offers that come once

UniqueOfferType FirstOffer(const PlayerData& player)
{
    const double played = player.totalPlayTime;
    // Above 1 the player already has the goblin, so only the parcel without it makes sense, and
    // not soon after that purchase.
    if (player.treasureRoomUnlocker > 1)
    {
        const bool isDue =
            played > 3600 && player.chestsOpened >= 6 && played - player.playTimeAtPurchaseTreasureRoomUnlocker > 1800;
        return isDue ? ONE_TIME_OFFER_WITHOUT_GOBLIN : NONE;
    }
    if (played > 5400 && played - player.playTimeAtFirstUnlockOffer > 2700 && player.specialUnlockOfferShowCount >= 7)
        return ONE_TIME_OFFER_WITH_GOBLIN;
    // The fallback for players who don't meet the goblin offer's conditions: three hours played,
    // nine chests and level 8.
    return played > 10'800 && player.chestsOpened >= 9 && player.cityLevel >= 8 ? ONE_TIME_OFFER_WITHOUT_GOBLIN : NONE;
}

/// The next one comes sooner after an offer that was bought.
bool HasRestedSinceOffer(const PlayerData& player)
{
    const int64_t rest = Waited(player.uniqueSpecialOfferRemoveTimeTick);
    // An offer counts as bought if the last purchase and its removal lie within 300 seconds of
    // each other. Removed 3700 seconds ago and paid for 3650 seconds ago, it needs only the one
    // hour and the next may come; otherwise 16 hours are due.
    const bool wasBought = std::abs(Waited(player.lastPurchaseTime) - rest) <= 300;
    return HasPlayedSinceOffer(player, 1) && rest >= (wasBought ? HOUR : 16 * HOUR);
}

UniqueOfferType Level12Offer(const PlayerData& player)
{
    if (player.cityLevel < 12)
        return NONE;
    // Until a player who has spent less than 1 has seen this offer, the mix and the chests are
    // held back, even while it isn't due yet.
    if (player.moneySpent < 1.0f && !WasShown(player, ONE_TIME_OFFER_LEVEL_12_NON_PAYING))
    {
        const bool isDue =
            Since(player.uniqueSpecialOfferTimeTick) >= 5 * SECONDS_PER_DAY && HasPlayedSinceOffer(player, 4);
        return isDue ? ONE_TIME_OFFER_LEVEL_12_NON_PAYING : NONE;
    }
    if (!HasRestedSinceOffer(player))
        return NONE;
    const bool buysMuch = player.diamondsPurchased >= 1750;
    if (!buysMuch && !WasShown(player, ONE_TIME_OFFER_LEVEL_12_MIX))
        return ONE_TIME_OFFER_LEVEL_12_MIX;
    // Others only get here once the mix was shown, and then wait for level 16; big buyers skip the
    // mix and get the chests from level 12.
    const bool isDue = (buysMuch || player.cityLevel >= 16) && !WasShown(player, ONE_TIME_OFFER_LEVEL_12_CHESTS);
    return isDue ? ONE_TIME_OFFER_LEVEL_12_CHESTS : NONE;
}

UniqueOfferType NextOneTimeOffer(const PlayerData& player)
{
    // Blitz offers go into the same list, so any unique offer shown ends the time of FirstOffer.
    const UniqueOfferType early =
        player.uniqueSpecialOfferOfferList.empty() ? FirstOffer(player) : Level12Offer(player);
    // The order is the priority: at level 26 with no early or botanist offer, the one for level 20
    // comes before the one for 25.
    const std::pair<int, UniqueOfferType> fromLevel[] = {
        { 0, early },
        { 16, player.IsBotanistOfferAvailable(false) },
        { 20, ONE_TIME_OFFER_LEVEL_20 },
        { 25, ONE_TIME_OFFER_LEVEL_25 },
    };
    for (const auto& [level, offer] : fromLevel)
        if (offer != NONE && player.cityLevel >= level && !WasShown(player, offer))
            return offer;
    return NONE;
}

// ---- Flash offers

bool IsBlitzDue(const PlayerData& player)
{
    const int64_t rest = Waited(player.uniqueSpecialOfferRemoveTimeTick);
    // From level 17, 8 hours of rest are enough unless a blitz was bought in the last 20 hours;
    // then it takes 16. The test below can therefore only decide for levels 13 to 16.
    if (player.cityLevel >= 17 && rest >= (Waited(player.lastBlitzPurchaseTime) >= 20 * HOUR ? 8 * HOUR : 16 * HOUR))
        return true;
    return player.cityLevel >= 13 && HasPlayedSinceOffer(player, 1) && rest >= 16 * HOUR &&
           (WasShown(player, ONE_TIME_OFFER_LEVEL_12_CHESTS) || player.moneySpent <= 1.0f);
}

bool IsOfUse(const PlayerData& player, UniqueOfferType blitz)
{
    switch (blitz)
    {
    case BLITZ_OFFER_UNICORN_ENERGY_50:
        // Added in 64 bits, since two large ints could overflow.
        return int64_t(player.sendUnicorn) + player.unicornFood < 20;
    case BLITZ_OFFER_DIAMONDS_400:
        return player.diamonds < 200;
    case BLITZ_OFFER_7:
        return player.cityLevel >= 15 && player.treasureRoomUnlocker <= 1;
    default:
        return true;
    }
}

/// Never the same twice in a row. The last one, for botanists, needs two who have much to learn.
void OfferBlitz(PlayerData& player)
{
    constexpr UniqueOfferType BLITZ_OFFERS[] = { BLITZ_OFFER_UNICORN_CHEST_B,
                                                 BLITZ_OFFER_UNICORN_ENERGY_50,
                                                 BLITZ_OFFER_DIAMONDS_400,
                                                 BLITZ_OFFER_4,
                                                 BLITZ_OFFER_5,
                                                 BLITZ_OFFER_6,
                                                 BLITZ_OFFER_7,
                                                 BLITZ_OFFER_8 };
    constexpr int LAST = std::size(BLITZ_OFFERS) - 1;
    const EmployeeManager& employees = *Game().employeeManager;
    // LAST is 7. Each condition met raises the upper end by one, and draws above 7 count as 7,
    // which gives the last offer a larger share.
    const int lots = LAST + (employees.GetBotanistCount(25) >= 2) + (employees.GetBotanistCount(15) >= 2);
    int drawn;
    do
        drawn = std::min(Game().random.Range(0, lots), LAST);
    while (drawn == player.lastSpecialOfferID);
    // An offer of no use is dropped without being remembered. The blitz stays due, so the next
    // update draws again.
    if (!IsOfUse(player, BLITZ_OFFERS[drawn]))
        return;
    player.AddSpecialOffer(BLITZ_OFFERS[drawn]);
    // This is a position in BLITZ_OFFERS, not an offer type, so reordering the table changes what
    // a stored value refers to.
    player.lastSpecialOfferID = drawn;
}

/// Whoever has got the goblin in another way is offered the parcel without one later.
bool WithdrawGoblinOffer(PlayerData& player)
{
    // The erase stands last so that the entry goes only when the other conditions hold. If it was
    // the only one, the list is empty again and NextOneTimeOffer returns to FirstOffer, which then
    // picks the parcel without the goblin.
    if (player.treasureRoomUnlocker < 2 || player.uniqueSpecialOfferSelection != ONE_TIME_OFFER_WITH_GOBLIN ||
        std::erase(player.uniqueSpecialOfferOfferList, ONE_TIME_OFFER_WITH_GOBLIN) == 0)
        return false;
    player.uniqueSpecialOfferRunning = false;
    player.uniqueSpecialOfferRunningOver = true;
    return true;
}
}

// Relies on the enumerators following SUPER_EMPLOYEE_OFFER_ID_79 in the order of the employee IDs:
// the trader two after the first gets that value plus 2.
UniqueOfferType OfferOfSuperTrader(int employeeID)
{
    return static_cast<UniqueOfferType>(static_cast<int>(SUPER_EMPLOYEE_OFFER_ID_79) + employeeID -
                                        EmployeeManager::SPECIAL_START_SUPER_TRADERS);
}

void PlayerData::UpdateSpecialOffers()
{
    // Nothing starts or runs out while a purchase is under way.
    if (purchasePending)
        return;
    EndSantaOfferInTime(*this);
    // The flags are tested before each call, so a Santa offer started here already keeps the super
    // trader out.
    for (const auto offer : { OfferSanta, OfferSuperTrader })
        if (!santaSpecialOfferRunning && !superTraderOfferRunning)
            offer(*this);
    // Ended after the loop, so a trader who runs out now is replaced by the next update at the
    // earliest.
    EndSuperTraderOfferInTime(*this);

    // A withdrawn goblin offer frees the place at once, and the branches below may fill it in the
    // same pass.
    if (uniqueSpecialOfferRunning && !WithdrawGoblinOffer(*this))
        CheckSpecialOfferRunning();
    else if (const UniqueOfferType next = NextOneTimeOffer(*this); next != NONE)
        AddSpecialOffer(next);
    else if (IsBlitzDue(*this))
        OfferBlitz(*this);
}

// Only ends offers and never starts one, and unlike UpdateSpecialOffers it doesn't wait for a
// pending purchase.
void PlayerData::EndOldOffers()
{
    EndSantaOfferInTime(*this);
    EndSuperTraderOfferInTime(*this);
    CheckSpecialOfferRunning();
}

void PlayerData::AddSpecialOffer(UniqueOfferType offer)
{
    uniqueSpecialOfferSelection = offer;
    uniqueSpecialOfferRunning = true;
    uniqueSpecialOfferRunningAccepted = uniqueSpecialOfferRunningOver = false;
    uniqueSpecialOfferTimeTick = GameManager::Now();
    uniqueSpecialOfferPlayTime = static_cast<float>(totalPlayTime);
    if (!WasShown(*this, offer))
        uniqueSpecialOfferOfferList.push_back(offer);
    AddNews(TAB_SHOP);
    Track(offer);
}

void PlayerData::CheckSpecialOfferRunning()
{
    const int64_t overdue = Since(uniqueSpecialOfferTimeTick) - LifetimeOf(uniqueSpecialOfferSelection);
    if (!uniqueSpecialOfferRunning || overdue <= 0)
        return;
    uniqueSpecialOfferRunning = false;
    uniqueSpecialOfferRunningOver = true;
    // Dated back to the moment the time ran out. If that is only noticed two hours later, those
    // two hours already count towards the rest before the next offer.
    uniqueSpecialOfferRemoveTimeTick = GameManager::Now() - overdue * TICKS_TO_SECOND;
    SendEvent(GAME_EVENT_SPECIAL_OFFER_TIME_OUT);
}

void PlayerData::SetUniqueOfferAccepted()
{
    uniqueSpecialOfferRunning = false;
    uniqueSpecialOfferRunningAccepted = uniqueSpecialOfferRunningOver = true;
}

void PlayerData::EndSantaOffer()
{
    santaSpecialOfferRunning = false;
    santaSpecialOfferRunningOver = santaSpecialOfferLastChanceUsed = true;
}

void PlayerData::EndSuperTraderOffer()
{
    superTraderOfferRunning = false;
    superTraderOfferRunningOver = true;
    // The 20 hours of rest in OfferSuperTrader count from here.
    superTraderOfferRemoveTimeTick = GameManager::Now();
}

UniqueOfferType PlayerData::IsBotanistOfferAvailable(bool ignoreDuplicates) const
{
    constexpr int FIRST_YEAR = 2024;
    constexpr UniqueOfferType BY_YEAR[][2] = { { BOTANIST_SPRING_2024, BOTANIST_SUMMER_2024_BUGFIXED },
                                               { BOTANIST_SPRING_2025, BOTANIST_SUMMER_2025 },
                                               { BOTANIST_SPRING_2026, BOTANIST_SUMMER_2026 } };
    const int64_t left = int64_t(seasonDurationInDays) * SECONDS_PER_DAY - SecondsSince(seasonStartTimeTick);
    // The season has to last longer than the offer would run. The year is checked against both
    // ends of the table before it is used as an index, so years without a row give NONE.
    if (!IsFlowerSeason() || left <= UNIQUE_SPECIAL_OFFER_TIME || currentSeasonYear < FIRST_YEAR ||
        currentSeasonYear - FIRST_YEAR >= std::ssize(BY_YEAR))
        return NONE;
    // The bool picks the column, 0 for spring and 1 for summer: summer 2025 is row 1, column 1.
    const UniqueOfferType offer = BY_YEAR[currentSeasonYear - FIRST_YEAR][IsSummerSeason()];
    return ignoreDuplicates || !WasShown(*this, offer) ? offer : NONE;
}

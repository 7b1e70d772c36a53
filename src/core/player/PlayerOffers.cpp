/*
 * Builds the three offer lists of the shop, for diamonds, for videos and for the season, and keeps
 * the account of double gold. The full lists come from random draws over the constant tables here,
 * and MakeOffer turns a table row into an offer whose gold size depends on the city level.
 * CreateOfferListStatic and CreateSeasonOfferList build either a whole list or a single slot,
 * which is how bought offers are replaced. Slot numbers tie tables and lists together, so the
 * order of the rows is part of the logic.
 */
#include "core/player/PlayerData.h"

#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>

namespace
{
using enum OfferType;

// Slot 0 holds the gift, so slot n uses REGULAR_DEALS[n - 1]; slot 3 is thus the platinum chest.
// If rows are moved, these numbers have to move with them.
constexpr int FOOD_SLOT = 2, PLATINUM_CHEST_SLOT = 3, DEVILS_CHEST_SLOT = 4;
constexpr int SMALL_GOLD_SLOT = 6; // never carries the discount
constexpr int POOLS = 3;

/// What an offer is made from. Gold is given for a young city.
struct Deal
{
    OfferType type;
    int size, price;
};

// clang-format off
/// From slot 1 on.
constexpr Deal REGULAR_DEALS[] = {
    { OFFER_TYPE_UNICORN_POWER,      50,  100 },
    { OFFER_TYPE_UNICORN_POWER,     250,  400 },
    { OFFER_TYPE_CHEST_PLATIN,        0,  250 },
    { OFFER_TYPE_CHEST_MEGA,          0,  500 },
    { OFFER_TYPE_CHEST_ULTRA,         0, 1000 },
    { OFFER_TYPE_GOLD,            1'000,   10 },
    { OFFER_TYPE_GOLD,           10'000,   80 },
    { OFFER_TYPE_GOLD,          100'000,  600 },
};
// The first row is the regular deal of the slot, so the usual offer keeps a chance of one in
// three.
constexpr Deal FOOD_DEALS[] = {
    REGULAR_DEALS[FOOD_SLOT - 1],
    { OFFER_TYPE_UNICORN_FOOD,       20,   75 },
    { OFFER_TYPE_UNICORN_FOOD,       50,  150 },
};
constexpr Deal BOTANIST_DEAL =      { OFFER_TYPE_CHEST_BOTANIST,   0,  500 };
constexpr Deal SEASON_EMPLOYEE =    { OFFER_TYPE_NEW_EMPLOYEE,     0, 5000 };
constexpr Deal SEASON_DIAMONDS =    { OFFER_TYPE_DIAMONDS,       100, 2500 };
constexpr Deal SEASON_DOUBLE_GOLD = { OFFER_TYPE_DOUBLE_GOLD,     20,  500 };
constexpr Deal SEASON_CHARGES =     { OFFER_TYPE_UNICORN_POWER,   10,  250 };

/// By their numbers in freeOfferPool.
constexpr Deal GIFTS[] = {
    { OFFER_TYPE_DIAMONDS,         5, 0 },
    { OFFER_TYPE_UNICORN_POWER,    5, 0 },
    { OFFER_TYPE_GOLD,          1000, 0 },
};

/// In the order of AD_OFFER_POOL_CHANCES; by pool the size, and what a grown city gets on top.
struct FreeDeal
{
    OfferType type;
    // A size of 0, such as double gold in the first pool, requires a chance of 0 in the same place
    // of AD_OFFER_POOL_CHANCES, or an empty offer could be drawn.
    int size[POOLS], growth[POOLS];
};
constexpr FreeDeal FREE_DEALS[] = {
    { OFFER_TYPE_UNICORN_POWER,        {   1,    3,   10 }, {} },
    { OFFER_TYPE_GOLD,                 { 200, 1000, 3000 }, {} },
    { OFFER_TYPE_DOUBLE_GOLD,          {   0,   10,   30 }, {} },
    { OFFER_TYPE_DIAMONDS,             {   1,    5,   20 }, {} },
    { OFFER_TYPE_CARD_STACK_LEGENDARY, {   0,    0,    2 }, { 0,  0, 2 } },
    { OFFER_TYPE_CARD_STACK_RARE,      {   1,    2,    6 }, { 1,  3, 9 } },
    { OFFER_TYPE_CARD_STACK_NORMAL,    {   3,    8,    0 }, { 4, 12, 0 } },
};
// clang-format on

int Roll(int count)
{
    // Callers use the result as an index, from 0 to count - 1, so count has to be at least 1.
    return Game().random.Range(0, count);
}

// Draws without putting back. The list must not be empty, and the number is copied before its
// place is erased.
int TakeAny(std::vector<int>& numbers)
{
    const auto drawn = numbers.begin() + Roll(static_cast<int>(numbers.size()));
    const int number = *drawn;
    numbers.erase(drawn);
    return number;
}

int GoldFactor(int cityLevel)
{
    // Rises by one every two levels: 1 up to level 5, 4 at level 10, and 15 from level 32 on.
    return 1 + std::clamp((cityLevel - 4) / 2, 0, 14);
}

Ref<Offer> MakeOffer(const PlayerData& player, const Deal& deal, const EmployeeData* employee = nullptr)
{
    const Ref<Offer> offer = Make<Offer>();
    offer->offerType = deal.type;
    // The size is fixed when the offer is made and does not follow a later level-up. At level 10,
    // the deal with 10,000 gold brings 40,000.
    offer->offerSize = deal.type == OFFER_TYPE_GOLD ? deal.size * GoldFactor(player.cityLevel) : deal.size;
    offer->offerPrice = deal.price;
    offer->offerDetail = employee ? employee->uniqueID : 0;
    return offer;
}

void Insert(std::vector<Ref<Offer>>& list, int slot, const Ref<Offer>& offer)
{
    offer->offerSlot = slot;
    // If the list is shorter than the slot number, the offer goes to its end, while offerSlot
    // keeps the number asked for.
    list.insert(list.begin() + std::min<size_t>(slot, list.size()), offer);
}

// ---- Offers for diamonds

/// The first three lists bring one of each kind, and the larger portion.
Deal RollGift(PlayerData& player)
{
    constexpr int FIRST_KINDS[] = { 1, 0, 2 };
    if (player.freeOfferPool.empty())
        player.freeOfferPool = { 0, 1, 2 };
    // Drawn even when the early order overrides it, so the pool is used up at the same pace. It is
    // refilled once all three kinds have been taken.
    const int drawn = TakeAny(player.freeOfferPool);
    // Uses the variation rolled last time and rolls the one for the next gift.
    const bool isLarge = std::exchange(player.prerollDailyFreeVariation, Roll(2)) == 0;
    // CreateOfferListStatic has already counted the new list, so the first one arrives here with 1
    // and gets FIRST_KINDS[0], the unicorn power.
    const bool isEarly = player.offersCreated >= 1 && player.offersCreated <= std::ssize(FIRST_KINDS);
    Deal gift = GIFTS[isEarly ? FIRST_KINDS[player.offersCreated - 1] : drawn];
    // Gold keeps its size in any case, as MakeOffer scales it with the city level.
    if (gift.type != OFFER_TYPE_GOLD && (isEarly || isLarge))
        gift.size *= 2;
    return gift;
}

/// The likelier, the more the player's botanists have to learn.
bool RollBotanistChest()
{
    const EmployeeManager& employees = *Game().employeeManager;
    // Counts of 1 and 2 give 16 + 34 = 50 percent; 3 and 3 would give 99 and are cut to 66.
    const int percent = std::min(16 * employees.GetBotanistCount(29) + 17 * employees.GetBotanistCount(20), 66);
    return employees.GetBotanistCount(99) >= 2 && Roll(100) < percent;
}

Deal RollRegularDeal(const PlayerData& player, int slot)
{
    // Food joins the draw only from level 11 on and while the player has fewer than 50.
    if (slot == FOOD_SLOT && player.cityLevel >= 11 && player.unicornFood < 50)
        return FOOD_DEALS[Roll(std::size(FOOD_DEALS))];
    // The table has eight rows, so slot has to lie between 1 and 8 and a list may have nine slots
    // at most.
    return slot == DEVILS_CHEST_SLOT && RollBotanistChest() ? BOTANIST_DEAL : REGULAR_DEALS[slot - 1];
}

bool IsUnclaimedGiftChest(const Offer* offer)
{
    return offer->offerType == OFFER_TYPE_CHEST_PLATIN && offer->offerPrice == 0 && !offer->purchased;
}

// ---- Offers for a video

const FreeDeal& RollFreeDeal(int pool)
{
    // Takes the chances off the roll until it turns negative. With chances of 30 and 20, a roll of
    // 45 becomes 15, then -5, and picks the second row. Each pool's chances must add up to at
    // least 100, or the search would run past the table.
    int roll = Roll(100), row = 0;
    while ((roll -= PlayerData::AD_OFFER_POOL_CHANCES[pool][row]) >= 0)
        ++row;
    return FREE_DEALS[row];
}

OfferType TrainingFor(const EmployeeData& employee)
{
    // Indexed by qualityLevel, from 0 to 4. The last quality has no training and therefore matches
    // no card stack.
    constexpr OfferType BY_QUALITY[] = { OFFER_TYPE_CARD_STACK_NORMAL, OFFER_TYPE_CARD_STACK_RARE,
                                         OFFER_TYPE_CARD_STACK_LEGENDARY, OFFER_TYPE_CARD_STACK_LEGENDARY,
                                         OFFER_TYPE_NONE };
    return BY_QUALITY[employee.qualityLevel];
}

/// Somebody of the team who can use that training; null when nobody turns up.
const EmployeeData* RollPupil(OfferType training, int cityLevel)
{
    // Limits the random search. Null can therefore also mean that a suitable employee exists but
    // was not drawn.
    constexpr int TRIES = 100;
    const EmployeeManager& employees = *Game().employeeManager;
    const int level = std::max(cityLevel, 4), count = employees.GetEmployeeCountForSameLevelOrLower(level);
    for (int i = 0; i < TRIES; ++i)
        if (const EmployeeData* pupil = employees.GetEmployeeForLevel(level, Roll(count));
            pupil && TrainingFor(*pupil) == training && pupil->employeeCollected && pupil->level < pupil->GetMaxLevel())
            return pupil;
    return nullptr;
}

Ref<Offer> RollFreeOffer(const PlayerData& player, int pool)
{
    // Goes from 0 at level 4 to 1 at level 20 in steps of a sixteenth; level 12 gives 0.5.
    const float grown = static_cast<float>(std::clamp(player.cityLevel, 4, 20) - 4) * 0.0625f;
    // Looks at the slots filled so far, so double gold turns up at most once in a list.
    const bool hasDoubleGold = std::ranges::count(player.adOfferList, OFFER_TYPE_DOUBLE_GOLD, &Offer::offerType) > 0;
    // Rolls again until a deal can be given. A pool therefore needs some deal with a chance above
    // 0 that depends on neither a pupil nor the double gold rule.
    while (true)
    {
        const FreeDeal& deal = RollFreeDeal(pool);
        // Relies on the card stack types standing next to each other in the enum, from normal to
        // legendary.
        const bool isTraining =
            deal.type >= OFFER_TYPE_CARD_STACK_NORMAL && deal.type <= OFFER_TYPE_CARD_STACK_LEGENDARY;
        const EmployeeData* pupil = isTraining ? RollPupil(deal.type, player.cityLevel) : nullptr;
        if ((isTraining && !pupil) || (deal.type == OFFER_TYPE_DOUBLE_GOLD && hasDoubleGold))
            continue;
        // Normal cards from the second pool at level 12: 8 + 12 * 0.5 = 14.
        const int size = deal.size[pool] + Round(deal.growth[pool] * grown);
        return MakeOffer(player, { deal.type, size, 0 }, pupil);
    }
}

// ---- The season's shop

/// The first of these employees that the player lacks, or else the other deal.
Ref<Offer> EmployeeOr(const PlayerData& player, std::initializer_list<int> ids, const Deal& other)
{
    for (const int id : ids)
        if (const EmployeeData* employee = Game().employeeManager->FindEmployeeById(id);
            employee && !employee->employeeCollected)
            return MakeOffer(player, SEASON_EMPLOYEE, employee);
    return MakeOffer(player, other);
}

Ref<Offer> MakeSeasonOffer(PlayerData& player, int slot, bool isFirst)
{
    // In the first list of a flower season, each slot has its own employee: slot 1 asks for 93 in
    // spring and 97 in summer. Replacements in these seasons bring dark seeds instead.
    constexpr int FIRST_OF_SPRING = 92, FIRST_OF_SUMMER = 96;
    const bool isWarm = player.IsFlowerSeason();
    if (isWarm && isFirst)
        return EmployeeOr(player, { (player.IsSpringSeason() ? FIRST_OF_SPRING : FIRST_OF_SUMMER) + slot },
                          SEASON_DIAMONDS);
    // In the other seasons slot 1 holds the employee, slot 2 the charges, and the remaining slots
    // a season chest.
    if (!isWarm && slot == 1)
        return player.IsHalloweenSeason() ? EmployeeOr(player, { 87, 86 }, SEASON_DOUBLE_GOLD)
                                          : EmployeeOr(player, { 88 }, SEASON_DOUBLE_GOLD);
    if (!isWarm && slot == 2)
        return MakeOffer(player, SEASON_CHARGES);
    const Ref<Offer> offer = Make<Offer>();
    isWarm ? player.CreateSeasonDarkSeeds(*offer) : player.CreateSeasonChest(*offer);
    return offer;
}
}

void Offer::RollDiscount()
{
    isSpecialOffer = true;
    // Gives 10, 15, 20 or 25 percent; MendOffers accepts up to 25 when loading, so the two belong
    // together.
    specialOfferDiscount = 10 + 5 * Roll(4);
    // Rounded down: 250 at 15 percent off becomes 212. The full price is not kept, so a second
    // call would lower the reduced price again.
    offerPrice = static_cast<int>(int64_t(offerPrice) * (100 - specialOfferDiscount) / 100);
}

// Fills the slots from start up to but not including end. More than one slot counts as a new list,
// with a new start time; a single slot is a replacement and leaves the others alone.
void PlayerData::CreateOfferListStatic(int start, int end)
{
    const bool isFull = end - start > 1;
    // Has to be worked out before the list is cleared, because a gift chest nobody has claimed is
    // carried over into the new list.
    const bool chestIsGift = Game().edition.PROMOTION_VERSION
                                 ? freePromotionChest <= 0
                                 : isFull && std::ranges::any_of(offerList, IsUnclaimedGiftChest);
    if (isFull)
    {
        offerStartTime = GameManager::Now();
        offerList.clear();
        // Counted before the gift is rolled, as RollGift tells the first lists by this number.
        ++offersCreated;
    }
    if (start == 0)
        Insert(offerList, 0, MakeOffer(*this, RollGift(*this)));
    // The -1 matches no slot, so a replacement comes without a discount.
    offerSpecialOffer = isFull ? RollNewOfferSlot(end) : -1;
    for (int slot = std::max(start, 1); slot < end; ++slot)
    {
        const Ref<Offer> offer = MakeOffer(*this, RollRegularDeal(*this, slot));
        if (slot == PLATINUM_CHEST_SLOT && chestIsGift)
            offer->offerPrice = 0;
        if (slot == offerSpecialOffer)
        {
            offer->RollDiscount();
            AddNews(TAB_SHOP);
        }
        Insert(offerList, slot, offer);
    }
}

// Draws until a permitted slot comes up, so end has to leave at least one. With end at 9 these are
// 1 to 8 without 6, and without 3 while the promotion chest is free.
int PlayerData::RollNewOfferSlot(int end)
{
    const bool chestIsGift = Game().edition.PROMOTION_VERSION && freePromotionChest <= 0;
    int slot;
    do
        slot = Game().random.Range(1, end);
    while (slot == SMALL_GOLD_SLOT || (chestIsGift && slot == PLATINUM_CHEST_SLOT));
    return slot;
}

void PlayerData::CreateAdOfferList()
{
    adOfferList.clear();
    // The three pools are dealt out in random order, so every list has one offer from each.
    std::vector<int> pools = { 0, 1, 2 };
    for (int slot = 0; slot < POOLS; ++slot)
    {
        const int pool = TakeAny(pools);
        const Ref<Offer> offer = RollFreeOffer(*this, pool);
        // Stored from 1 to 3, one above the table index, which leaves 0 for offers that belong to
        // no pool.
        offer->adOfferPool = pool + 1;
        offer->hasAd = true;
        Insert(adOfferList, slot, offer);
    }
}

bool PlayerData::UncoverAdOffer(int slot)
{
    // The exchange clears hasAd and returns its old value, so a second call for the same slot
    // returns false and the video is counted once.
    if (slot < 0 || slot >= std::ssize(adOfferList) || !std::exchange(adOfferList[slot]->hasAd, false))
        return false;
    OnAdWatched();
    return true;
}

// A negative item builds the whole list; any other value fills just that slot. Without a season, a
// full build leaves an empty list.
void PlayerData::CreateSeasonOfferList(int item)
{
    const bool isFull = item < 0;
    if (isFull)
        seasonOfferList.clear();
    if (currentSeasonType == SeasonType::NONE)
        return;
    const int end = isFull ? Game().edition.SEASON_OFFER_LIST_REDUCED_SIZE : item + 1;
    for (int slot = std::max(item, 0); slot < end; ++slot)
    {
        const Ref<Offer> offer = MakeSeasonOffer(*this, slot, isFull);
        offer->isSeasonOffer = true;
        Insert(seasonOfferList, slot, offer);
    }
}

// ---- Double gold

void PlayerData::AddBonusGoldTime(float seconds)
{
    // While double gold runs, only its length grows: 20 seconds begun 5 seconds ago plus 30 more
    // leave 45. The start and the total earned so far stay.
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

// Zero or less once the time is up. The clamp comes before the conversion, since a double outside
// the range of int must not be cast to it.
int PlayerData::GetBonusGoldTimeRemaining() const
{
    const double remaining = double(bonusGoldTotalTime) - SecondsSince(bonusGoldStartTime);
    return static_cast<int>(std::floor(std::clamp(remaining, -2e9, 2e9)));
}

void PlayerData::AddBonusGold(int amount)
{
    const int before = gold;
    bonusGold -= amount;
    EarnGold(amount, false);
    // If the purse takes only 30 of 100, the other 70 come off the total, which then shows what
    // the player really got. The whole 100 has left bonusGold either way.
    bonusGoldTotal -= amount - (gold - before); // a full purse takes no more
}

/*
 * Tests that shop offers appear, change and end when they should. Each test drives a whole game
 * through Shopper, moves its clock with Pass, Seconds or Steps, and reads the PlayerData that the
 * game has changed meanwhile. Ordinary and special offers come from time passing, while the free
 * and seasonal lists are built by direct calls. Where chance picks the contents, a test gathers
 * many lists in a set and compares the whole set. The clock jumps often stop a few seconds before
 * a limit and then cross it, so both sides are checked.
 */
#include "core/ConfirmDialogs.h"
#include "shop/Shopper.h"

#include <set>

namespace
{
using enum OfferType;
using enum UniqueOfferType;

constexpr double HOUR = 3600.0, DAY = 24 * HOUR;

// Fractions of a second are cut off before the multiplication, which then stays in whole 64-bit
// ticks.
int64_t Ago(double seconds)
{
    return GameManager::Now() - static_cast<int64_t>(seconds) * TICKS_PER_SECOND;
}

/// Kind, size, employee and price of each.
std::vector<std::array<int, 4>> Contents(const std::vector<Ref<Offer>>& offers)
{
    std::vector<std::array<int, 4>> contents;
    for (const Offer* offer : offers)
        contents.push_back(
            { static_cast<int>(offer->offerType), offer->offerSize, offer->offerDetail, offer->offerPrice });
    return contents;
}

// A dollar sign left in the text means that a placeholder such as $NUMBER was not filled in.
bool IsDescribed(const Offer& offer)
{
    const std::string text = DescribeOffer(offer);
    return !text.empty() && text.find('$') == std::string::npos;
}

// The selection counts only while the running flag is set; without the flag the answer is NONE,
// whatever the selection holds.
UniqueOfferType Running()
{
    return Shopper::Player().uniqueSpecialOfferRunning ? Shopper::Player().uniqueSpecialOfferSelection : NONE;
}
}

TEST(Offers, ListsRenewEveryEightHoursWithOneGiftAndOneDiscount)
{
    // Full price by slot. Slot 0 costs nothing, as it holds the gift.
    constexpr int PRICES[] = { 0, 100, 400, 250, 500, 1000, 10, 80, 600 };
    Shopper game(1);
    PlayerData& player = game.Player();
    player.cityLevel = 6;
    std::vector<std::pair<OfferType, int>> gifts;
    std::set<int> discounted;
    for (int list = 0; list < 60; ++list)
    {
        ASSERT_EQ(player.offerList.size(), 9u);
        gifts.emplace_back(player.offerList[0]->offerType, player.offerList[0]->offerSize);
        discounted.insert(player.offerSpecialOffer);
        for (const Offer* offer : player.offerList)
        {
            EXPECT_TRUE(IsDescribed(*offer));
            EXPECT_EQ(offer->isSpecialOffer, offer->offerSlot == player.offerSpecialOffer);
            // Multiplies before it divides, in whole numbers: 250 at 15 percent off is 250 * 85 /
            // 100 = 212.
            EXPECT_EQ(offer->offerPrice, PRICES[offer->offerSlot] * (100 - offer->specialOfferDiscount) / 100);
        }
        // Five seconds before the eight hours are over the count must not have moved yet; the next
        // five seconds bring the new list that the following round examines.
        game.Pass(8 * HOUR - 5);
        EXPECT_EQ(player.offersCreated, list + 1);
        game.Pass(5);
    }
    // Slots 0 and 6 never carry the discount, and within 60 lists each of the other seven has had
    // it.
    EXPECT_EQ(discounted, std::set({ 1, 2, 3, 4, 5, 7, 8 }));
    EXPECT_EQ(gifts[0], std::pair(OFFER_TYPE_UNICORN_POWER, 10));
    EXPECT_EQ(gifts[1], std::pair(OFFER_TYPE_DIAMONDS, 10));
    EXPECT_EQ(gifts[2], std::pair(OFFER_TYPE_GOLD, 2000));
    // After the three fixed gifts just five different pairs of type and size occur, and the first
    // three of these later gifts differ in type.
    EXPECT_EQ(std::set(gifts.begin() + 3, gifts.end()).size(), 5u);
    EXPECT_EQ(std::set({ gifts[3].first, gifts[4].first, gifts[5].first }).size(), 3u);

    for (const auto& [level, gold] : { std::pair(1, 100'000), { 5, 100'000 }, { 31, 1'400'000 }, { 60, 1'500'000 } })
    {
        player.cityLevel = level;
        player.CreateOfferListStatic(0, 9);
        EXPECT_EQ(player.offerList[8]->offerSize, gold) << level;
    }
}

TEST(Offers, SpeakTheLanguageOfNow)
{
    Shopper game(6);
    // The offers already exist when the language changes. A text stored at their creation would
    // still be in the earlier language, while the expected text is looked up after the switch.
    LocalizationManager::instance->currentLanguageID = LocalizationManager::GERMAN;
    CreateMenuConfirmBuyOffer(game.Player().offerList[3]);
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows(GetText("OFFER_CONTAINS_PLATIN_CHEST")));
}

TEST(Offers, RenewAfterAClockThatWasOnceAhead)
{
    Shopper game(1);
    PlayerData& player = game.Player();
    game.Pass(30 * DAY);
    const int lists = player.offersCreated;
    // Takes the clock back to about where it began, so the start time of the current list now lies
    // some 30 days ahead.
    game.engine->clock.SetDate(Ago(30 * DAY));
    game.Seconds(59.0f);
    EXPECT_GT(player.offerStartTime, GameManager::Now()) << "The clock may be right again in a moment";
    // 61 seconds have now passed, and the start time must have been corrected. Eight more hours
    // may add exactly one list: none would mean that the offers still wait for the old date, two
    // that the correction cost an extra renewal.
    game.Seconds(2.0f);
    game.Pass(8 * HOUR);
    EXPECT_EQ(player.offersCreated, lists + 1);
}

TEST(Offers, FreeOnesComeFromThreePoolsAndTrainOnlyTheTeam)
{
    Shopper game(City::Town("grown"));
    PlayerData& player = game.Player();
    std::set<int> rareSizes;
    for (int list = 0; list < 300; ++list)
    {
        player.CreateAdOfferList();
        std::set<int> pools;
        for (const Offer* offer : player.adOfferList)
        {
            pools.insert(offer->adOfferPool);
            EXPECT_TRUE(offer->hasAd && offer->offerSize > 0 && offer->offerPrice == 0);
            EXPECT_TRUE(IsDescribed(*offer));
            // The employee checks apply to rare card stacks alone, whose offerDetail is the ID of
            // the employee they train.
            if (offer->offerType != OFFER_TYPE_CARD_STACK_RARE)
                continue;
            const EmployeeData& pupil = game.Employee(offer->offerDetail);
            EXPECT_TRUE(pupil.employeeCollected && pupil.qualityLevel == EmployeeData::QUALITY_RARE &&
                        pupil.level < 40);
            rareSizes.insert(offer->offerSize);
        }
        // The pools are collected anew for each list, so every single list has to draw on all
        // three.
        EXPECT_EQ(pools, std::set({ 1, 2, 3 }));
        EXPECT_LE(std::ranges::count(player.adOfferList, OFFER_TYPE_DOUBLE_GOLD, &Offer::offerType), 1);
    }
    EXPECT_EQ(rareSizes, std::set({ 2, 5, 15 }));
}

TEST(Offers, SeasonsSellTheirEmployeesUntilTheyAreHired)
{
    using List = std::vector<std::array<int, 4>>;
    // The columns are those of Contents: type, size, employee, price.
    constexpr std::array CHEST = { 31, 0, 0, 5000 }, CHARGES = { 3, 10, 0, 250 };
    const std::tuple<SeasonType, int, List> cases[] = {
        { SeasonType::SPRING, 93, { { 30, 0, 92, 5000 }, { 2, 100, 0, 2500 }, { 30, 0, 94, 5000 } } },
        { SeasonType::SUMMER, 96, { { 2, 100, 0, 2500 }, { 30, 0, 97, 5000 }, { 30, 0, 98, 5000 } } },
        { SeasonType::WINTER, 96, { CHEST, { 30, 0, 88, 5000 }, CHARGES } },
        { SeasonType::HALLOWEEN, 87, { CHEST, { 30, 0, 86, 5000 }, CHARGES } },
        { SeasonType::HALLOWEEN, 86, { CHEST, { 13, 20, 0, 500 }, CHARGES } },
        { SeasonType::NONE, 86, {} },
    };
    Shopper game(16);
    game.Player().seasonChestsLeft = 1;
    for (const auto& [season, hired, list] : cases)
    {
        // Hires add up, since all rows share one game, so their order matters. The second
        // Halloween row finds 87 already hired by the row before; with 86 gone too, the middle
        // place falls to { 13, 20, 0, 500 }.
        game.Employee(hired).AddCollected(0);
        game.Player().currentSeasonType = season;
        game.Player().CreateFullSeasonOfferList();
        EXPECT_EQ(Contents(game.Player().seasonOfferList), list) << hired;
        for (const Offer* offer : game.Player().seasonOfferList)
            EXPECT_TRUE(IsDescribed(*offer));
    }
}

TEST(SpecialOffers, TheFirstRuleThatHoldsChooses)
{
    // A case runs on the defaults set in the loop, and prepare then overrides just what it names.
    // With 4000 as the play time of the last offer, 10400 of the 14400 seconds remain since then,
    // which is too little for the offer that the row two above it gets.
    struct Case
    {
        int level;
        std::vector<UniqueOfferType> shown;
        void (*prepare)(PlayerData&);
        UniqueOfferType offer;
    };
    constexpr UniqueOfferType EARLY = ONE_TIME_OFFER_WITHOUT_GOBLIN, CHEAP = ONE_TIME_OFFER_LEVEL_12_NON_PAYING,
                              MIX = ONE_TIME_OFFER_LEVEL_12_MIX, CHESTS = ONE_TIME_OFFER_LEVEL_12_CHESTS;
    // Unless told otherwise: four hours played, and the last offer began six days and ended two hours ago.
    // clang-format off
    const Case cases[] = {
        {  5, {},        [](PlayerData& p) { p.specialUnlockOfferShowCount = 7; },                            ONE_TIME_OFFER_WITH_GOBLIN },
        {  5, {},        [](PlayerData& p) { p.specialUnlockOfferShowCount = 6; p.chestsOpened = 9; },        NONE },
        {  5, {},        [](PlayerData& p) { p.treasureRoomUnlocker = 2; p.chestsOpened = 6; },               EARLY },
        {  8, {},        [](PlayerData& p) { p.chestsOpened = 9; },                                           EARLY },
        {  8, { MIX },   [](PlayerData& p) { p.chestsOpened = 9; },                                           NONE },
        { 12, { EARLY }, [](PlayerData&) {},                                                                  CHEAP },
        { 12, { EARLY }, [](PlayerData& p) { p.uniqueSpecialOfferTimeTick = Ago(4 * DAY); },                  NONE },
        { 12, { EARLY }, [](PlayerData& p) { p.uniqueSpecialOfferPlayTime = 4000; },                          NONE },
        { 12, { CHEAP }, [](PlayerData&) {},                                                                  NONE },
        { 12, { CHEAP }, [](PlayerData& p) { p.uniqueSpecialOfferRemoveTimeTick = Ago(16 * HOUR); },          MIX },
        { 12, { EARLY }, [](PlayerData& p) { p.moneySpent = 5; p.lastPurchaseTime = Ago(2 * HOUR); },         MIX },
        { 12, { CHEAP }, [](PlayerData& p) { p.diamondsPurchased = 1750; p.lastPurchaseTime = Ago(2 * HOUR); }, CHESTS },
        { 15, { CHEAP, MIX }, [](PlayerData& p) { p.lastPurchaseTime = Ago(2 * HOUR); },                      NONE },
        { 16, { CHEAP, MIX }, [](PlayerData& p) { p.lastPurchaseTime = Ago(2 * HOUR); },                      CHESTS },
        { 25, { CHEAP }, [](PlayerData&) {},                                                                  ONE_TIME_OFFER_LEVEL_20 },
        { 25, { CHEAP, ONE_TIME_OFFER_LEVEL_20 }, [](PlayerData&) {},                                         ONE_TIME_OFFER_LEVEL_25 },
        { 20, { CHEAP }, [](PlayerData& p) { p.currentSeasonType = SeasonType::SUMMER; p.seasonDurationInDays = 4; }, BOTANIST_SUMMER_2025 },
        { 16, { CHEAP }, [](PlayerData& p) { p.currentSeasonType = SeasonType::SUMMER; p.seasonDurationInDays = 3; }, NONE },
    };
    // clang-format on
    Shopper game(1);
    // Special offers hold back for the first three seconds of a game, as the flash offer test
    // shows, so these have to be over before the first case.
    game.Seconds(3.1f);
    PlayerData& player = game.Player();
    for (const Case& c : cases)
    {
        // Every field that the rules read here is set again for each case, because the game and
        // the previous row have changed them.
        player.cityLevel = c.level;
        player.uniqueSpecialOfferOfferList = c.shown;
        player.uniqueSpecialOfferRunning = false;
        player.uniqueSpecialOfferTimeTick = Ago(6 * DAY);
        player.uniqueSpecialOfferRemoveTimeTick = Ago(2 * HOUR);
        player.totalPlayTime = 4 * HOUR;
        player.uniqueSpecialOfferPlayTime = player.moneySpent = 0.0f;
        player.lastPurchaseTime = player.specialUnlockOfferShowCount = player.chestsOpened = player.diamondsPurchased =
            0;
        player.treasureRoomUnlocker = 1;
        player.seasonStartTimeTick = GameManager::Now();
        player.currentSeasonYear = 2025;
        c.prepare(player);
        // A single step is enough for the game to choose, and it leaves the times just set
        // practically untouched.
        game.Steps(1);
        // The reference points into the array, so the difference is the row's index, counted from
        // 0.
        EXPECT_EQ(Running(), c.offer) << "case " << &c - cases;
    }
}

TEST(SpecialOffers, FlashOffersLastAnHourAndNeverRepeatAtOnce)
{
    Shopper game(17);
    PlayerData& player = game.Player();
    player.diamonds = 500;
    // 2.9 and then 3.4 seconds lie on either side of the three seconds before the first special
    // offer.
    game.Seconds(2.9f);
    EXPECT_EQ(Running(), NONE);
    game.Seconds(0.5f);
    std::set<UniqueOfferType> seen;
    // The count of ordinary lists serves as the clock that ends the loop. A round looks at the
    // offer at about 0:59:55, at 8:59:50 and after 9:00:05: running, gone, and replaced once the
    // eight hours of pause are over. The steps between rounds let the next one start.
    for (UniqueOfferType last = NONE; player.offersCreated < 60; game.Steps(15))
    {
        ASSERT_TRUE(Running() != NONE && Running() != last);
        seen.insert(last = Running());
        game.Pass(HOUR - 5);
        EXPECT_EQ(Running(), last);
        game.Pass(8 * HOUR - 5); // its end counts from the moment it ran out
        EXPECT_EQ(Running(), NONE);
        game.Pass(15);
    }
    EXPECT_EQ(seen, std::set({ BLITZ_OFFER_UNICORN_CHEST_B, BLITZ_OFFER_UNICORN_ENERGY_50, BLITZ_OFFER_4, BLITZ_OFFER_5,
                               BLITZ_OFFER_6, BLITZ_OFFER_7 }));

    const UniqueOfferType bought = Running();
    // The store never answers, so the purchase stays open, and an offer with an open purchase must
    // outlast its hour, here by two days.
    game.Order(FindProduct(bought)->id, Shopper::Answer::SILENCE);
    game.Pass(2 * DAY);
    EXPECT_EQ(Running(), bought);
}

TEST(SpecialOffers, SantaComesOnceAndThenTheSuperTradersTakeTurns)
{
    Shopper game(60);
    PlayerData& player = game.Player();
    // With 84 hired beforehand, the turn has to go from 83 straight to 85.
    game.Employee(84).AddCollected(0);
    Game().employeeManager->UpdateNotCollectedCount();
    game.Seconds(3.1f);
    EXPECT_TRUE(player.santaSpecialOfferRunning && !player.superTraderOfferRunning);
    game.Pass(3 * DAY + 1);
    // The turn runs upwards, goes from 85 back to 79 and reaches 82 a second time. Each trader
    // stays three days, then 20 hours pass without one; the last ten seconds cross that limit.
    for (const int trader : { 82, 83, 85, 79, 80, 81, 82 })
    {
        EXPECT_TRUE(player.superTraderOfferRunning && !player.santaSpecialOfferRunning);
        EXPECT_EQ(player.lastSuperTraderOffer, trader);
        game.Pass(3 * DAY + 1);
        game.Pass(20 * HOUR - 5);
        EXPECT_FALSE(player.superTraderOfferRunning);
        game.Pass(10);
    }
}

/*
 * Tests that buying a product grants its goods once and in full, whatever interrupts the purchase.
 * Most tests order through Shopper, which sets how the practice store answers, and compare the
 * player's belongings before and after. Holdings takes the first count when it is constructed, so
 * it has to stand after the setup and before the order. Between the store's answer and the grant a
 * purchase lives in an order file on disk, and the tests of killed games and failed writes work on
 * that file.
 */
#include "shop/Shopper.h"

#include "core/SaveGame.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/hud/HUDManager.h"

#include <cmath>
#include <filesystem>

namespace
{
using enum UniqueOfferType;
using Answer = Shopper::Answer;

/// All that a purchase can change, as words: "diamonds 50 chests 77".
class Holdings
{
public:
    // Amounts appear as differences, in the order of Count, and a loss would show as a negative
    // number. Chests are different: all that wait are listed, old ones too, so the queue has to be
    // emptied before the purchase.
    std::string Gain() const
    {
        std::string gain;
        const Amounts now = Count();
        for (size_t i = 0; i < now.size(); ++i)
            if (const int more = now[i].second - before[i].second)
                gain += now[i].first + " " + std::to_string(more) + " ";
        // A copy, so that adding the chest on screen leaves the player's queue alone. That chest
        // comes last and may be null, which adds no words.
        std::vector<Ref<TreasureData>> chests = Shopper::Player().queuedTreasureCollect;
        chests.push_back(Shopper::Player().chestOnScreen);
        for (const TreasureData* chest : chests)
            gain += chest ? "chest " + std::to_string(chest->visualChest) + " " : "";
        // Drops the last space. For an empty text the length wraps to a huge number, and substr
        // then still returns an empty text.
        return gain.substr(0, gain.size() - 1);
    }

private:
    using Amounts = std::vector<std::pair<std::string, int>>;
    // Gain compares two counts place by place, so the order and number of entries must be the same
    // each time; this rests on employeeList keeping its order.
    static Amounts Count()
    {
        const PlayerData& p = Shopper::Player();
        // Rounded, not cut: a float such as 5.99 times 100 can land just below 599.
        Amounts amounts = { { "cents", static_cast<int>(std::lround(p.moneySpent * 100.0f)) },
                            { "goblin", p.treasureRoomUnlocker },
                            { "diamonds", p.diamonds },
                            { "gold", p.gold },
                            { "charges", p.sendUnicorn },
                            { "hours", static_cast<int>(p.bonusGoldTotalTime / 3600.0f) },
                            { "flowers", p.darkFlowers },
                            { "seeds", p.darkSeeds },
                            { "days", p.seasonDurationInDays },
                            { "tokens", p.adToken },
                            { "vip", p.vipPointsSpecial } };
        for (const EmployeeData* employee : Game().employeeManager->employeeList)
        {
            // The ID itself serves as the amount: hiring 79 changes the entry from 0 to 79 and
            // reads "hires 79". Someone hired earlier makes no difference and is left out.
            amounts.emplace_back("hires", employee->employeeCollected ? employee->uniqueID : 0);
            amounts.emplace_back("training", employee->pointsAvailable);
        }
        return amounts;
    }
    // Counted as the object is constructed.
    Amounts before = Count();
};

// clang-format off
constexpr std::pair<const char*, const char*> GAINS[] = {
    { "diamond50",      "cents 99 diamonds 50" },
    { "diamond300",     "cents 499 diamonds 300" },
    { "diamond750",     "cents 999 diamonds 750" },
    { "diamond1600",    "cents 1999 diamonds 1600" },
    { "diamond4500",    "cents 4999 diamonds 4500" },
    { "diamond10000",   "cents 9999 diamonds 10000" },
    { "treasuregoblin", "cents 799 goblin 1 vip 250" },
    { "earlyoffer1",    "cents 599 goblin 1 diamonds 500 gold 50000 charges 50" },
    { "earlyoffer2",    "cents 999 diamonds 1000 gold 100000 charges 100 chest 7" },
    { "specialoffer3",  "cents 199 diamonds 150 gold 50000 charges 50 chest 5" },
    { "specialoffer4",  "cents 399 diamonds 250 gold 100000 charges 100 chest 6" },
    { "specialoffer5",  "cents 999 gold 250000 vip 250 chest 7 chest 7 chest 7" },
    { "specialoffer6b", "cents 999 diamonds 1000 charges 100 chest 7 chest 7" },
    { "specialoffer7",  "cents 999 diamonds 1000 charges 100 chest 7 chest 7" },
    { "specialoffer8",  "cents 999 diamonds 1000 flowers 5000 seeds 1000 chest 7" },
    { "blitz1b",        "cents 399 vip 100 chest 7" },
    { "blitz2",         "cents 99 charges 50 vip 50" },
    { "blitz3a",        "cents 399 diamonds 400" },
    { "blitz4",         "cents 299 diamonds 100 charges 50 hours 8 chest 5" },
    { "blitz5",         "cents 399 diamonds 150 charges 50 hours 8 chest 6" },
    { "blitz6",         "cents 499 diamonds 150 charges 50 hours 8 chest 7" },
    { "blitz7",         "cents 599 goblin 1 diamonds 250" },
    { "blitz8",         "cents 399 diamonds 250 chest 10" },
    { "statueoffer1",   "cents 299 diamonds 200 charges 50 hours 24 chest 5" },
    { "statueoffer2",   "cents 499 diamonds 350 charges 75 hours 24 chest 6" },
    { "statueoffer3",   "cents 799 diamonds 500 charges 100 hours 24 chest 7" },
    { "statueoffer4",   "cents 999 vip 250 chest 7 chest 7 chest 7 chest 7" },
    { "supertrader1",   "cents 499 diamonds 250 hours 24 hires 79 training 25" },
    { "supertrader2",   "cents 499 diamonds 250 hours 24 hires 80 training 25" },
    { "supertrader3",   "cents 499 diamonds 250 hours 24 hires 81 training 25" },
    { "supertrader4",   "cents 499 diamonds 250 hours 24 hires 82 training 25" },
    { "supertrader5",   "cents 499 diamonds 250 hours 24 hires 83 training 25" },
    { "supertrader6",   "cents 499 diamonds 250 hours 24 hires 84 training 25" },
    { "supertrader7",   "cents 499 diamonds 250 hours 24 hires 85 training 25" },
    { "santa",          "cents 599 vip 200 hires 78" },
    { "winteroffer1",   "cents 599 diamonds 250 gold 25000 training 25" }, // he was hired just before
    { "shopextratime",  "cents 499 days 7 vip 150" },
    { "skip50ads",      "cents 299 tokens 50 vip 50" },
};
// clang-format on

/// In one of the ways in which the languages write large numbers.
bool Names(const std::string& text, int amount)
{
    const std::string thousands = std::to_string(amount / 1000);
    // Chinese counts in ten thousands: 25000 becomes 2.5 and 100000 becomes 10. Half a unit is the
    // only fraction that is written.
    const std::string myriads = std::to_string(amount / 10'000) + (amount % 10'000 == 5000 ? ".5" : "");
    const std::string ways[] = { std::to_string(amount), HUDManager::GetNumberText(amount),
                                 thousands + " mil",     thousands + " 000",
                                 myriads + "万",         myriads + "萬" };
    return std::ranges::any_of(ways, [&](const std::string& way) { return text.find(way) != text.npos; });
}

// The file is there from the store's success until the goods are granted and the order is closed,
// so after a finished purchase it has to be gone.
bool HasOrders(const Driver& game)
{
    return game.engine->files.Exists(DesktopStore::ORDER_FILE);
}
}

TEST(Purchases, EachProductGrantsExactlyItsGoodsOnce)
{
    Shopper game(16);
    PlayerData& player = game.Player();
    game.StartSeason(SeasonType::SPRING);
    // Equal counts make sure that a new product also gets a row in GAINS.
    ASSERT_EQ(std::size(GAINS), Products().size());
    for (const auto& [id, gain] : GAINS)
    {
        SCOPED_TRACE(id);
        const Product& product = *FindProduct(id);
        Game().CloseAllScreens();
        // Holdings names every waiting chest, so those of the previous product have to go first.
        player.queuedTreasureCollect.clear();
        player.chestOnScreen = nullptr;
        // Several products bring the goblin, and each has to find the same state to raise from 1
        // to 2.
        player.treasureRoomUnlocker = 1;
        player.sessionPlayTime = player.gold = 0;
        const bool isTimed = product.kind == ProductKind::ONE_TIME || product.kind == ProductKind::BLITZ ||
                             product.kind == ProductKind::BOTANIST;
        // These kinds are sold as running offers, so one is started first. A product without an
        // offer of its own takes the botanist of the spring season started above.
        if (isTimed)
            player.AddSpecialOffer(product.offer == NONE ? BOTANIST_SPRING_2025 : product.offer);
        if (product.goods.gold > 0) // has to fit
        {
            // Leaves room for one coin less than the product brings: of 50000 only 49999 would
            // fit. The order must then be refused as a whole, and a full purse would mean that the
            // gold was granted and cut off.
            player.gold = player.GetMaxGold() - product.goods.gold + 1;
            game.Order(id);
            EXPECT_FALSE(HasOrders(game) || player.gold == player.GetMaxGold());
            player.gold = 0;
        }

        // Counted only now, with the gold back at 0 and the refused order behind it.
        const Holdings holdings;
        game.Order(id);
        EXPECT_EQ(holdings.Gain(), gain);
        EXPECT_FALSE(player.purchasePending || player.uniqueSpecialOfferRunning || HasOrders(game));

        // A second answer without a purchase brings nothing, and what is sold once can't be ordered again.
        SendEvent(product.FinishEvent(), Box(product.Number()));
        game.Steps(1);
        // Diamonds and the kinds from EXTRA_TIME on are not ordered a second time here. The
        // comparison relies on the order of the enumerators.
        if (product.kind != ProductKind::DIAMONDS && product.kind < ProductKind::EXTRA_TIME)
            game.Order(id);
        EXPECT_EQ(holdings.Gain(), gain);
    }
}

TEST(Purchases, TextsNameTheAmountsThatAreGrantedInEveryLanguage)
{
    Shopper game(1, "chinese");
    // Relies on SPANISH being the highest language ID; a language added after it would go
    // untested.
    for (int language = 0; language <= LocalizationManager::SPANISH; ++language)
        for (const Product& product : Products())
        {
            // Has to come before the texts are built, as they are put together in the current
            // language.
            LocalizationManager::instance->currentLanguageID = language;
            const Product::Goods& goods = product.goods;
            // An amount of 0 passes without a look at the text. A single chest counts as 0 too,
            // because its text need not contain a number.
            for (const int amount :
                 { goods.diamonds, goods.gold, goods.charges, goods.doubleGoldHours, goods.darkFlowers, goods.darkSeeds,
                   goods.training, goods.seasonDays, goods.adTokens, goods.chests > 1 ? goods.chests : 0 })
                for (const std::string& text :
                     { product.Description(), Words(product.thanks.key, { { "$NUMBER", goods.diamonds } }).text })
                    EXPECT_TRUE(amount == 0 || Names(text, amount))
                        << product.id << " gives " << amount << ": " << text;
        }
}

TEST(Purchases, AKilledGameLosesNothingAndGrantsNothingTwice)
{
    enum Moment
    {
        BEFORE_THE_ORDER,
        BEFORE_THE_GRANT,
        BEFORE_THE_ORDER_GOES,
        AFTERWARDS
    };
    // The game is killed at four points of the second purchase. Without an answer from the store
    // only the first 50 diamonds may remain; from the written order on, it has to be 50 + 300 =
    // 350.
    for (const Moment moment : { BEFORE_THE_ORDER, BEFORE_THE_GRANT, BEFORE_THE_ORDER_GOES, AFTERWARDS })
    {
        SCOPED_TRACE(moment);
        Shopper game(1);
        game.Order("diamond50");
        game.Order("diamond300", Answer::SILENCE);
        if (moment != BEFORE_THE_ORDER)
        {
            // The silent order is still open, and this answer reaches it in the next step. The
            // order file then exists while the diamonds are still at 50.
            game.Store().answer = Answer::SUCCESS;
            game.Steps(1);
            const std::optional<std::string> order = game.engine->files.Read(DesktopStore::ORDER_FILE);
            ASSERT_TRUE(order && game.Player().diamonds == 50);
            game.Steps(moment == BEFORE_THE_GRANT ? 0 : 1);
            // Puts the order back after its grant, as if the game had died before removing the
            // file. Granting it again would give 650.
            if (moment == BEFORE_THE_ORDER_GOES)
                game.engine->files.Write(DesktopStore::ORDER_FILE, *order);
        }
        // The second start shows that the first one has closed the order for good.
        for (int start = 0; start < 2; ++start)
        {
            game.Restart();
            game.Load();
            game.Steps(5);
            EXPECT_EQ(game.Player().diamonds, moment == BEFORE_THE_ORDER ? 50 : 350);
            EXPECT_FALSE(HasOrders(game) || game.Player().purchasePending);
        }
    }
}

TEST(Purchases, AnOrderThatCannotBeWrittenFails)
{
    Shopper game(1);
    // A folder with the name of the order file makes every attempt to write that file fail.
    std::filesystem::create_directory(game.engine->files.Folder() + "/" + DesktopStore::ORDER_FILE);
    game.Order("diamond50");
    EXPECT_EQ(game.Player().diamonds, 0);
    EXPECT_FALSE(game.Player().purchasePending);
}

TEST(Purchases, EveryEditionBuysThroughTheSheet)
{
    // The chat edition shows a price without a currency: 999 cents at two cents each, cut to 499.
    for (const auto& [edition, price] : { std::pair("main", "¥68"), { "chinese", "¥68" }, { "chat", "499" } })
    {
        SCOPED_TRACE(edition);
        Shopper game(4, edition);
        // This level adds 30 diamonds to the 750 of the product, and both the message and the
        // balance have to include them.
        game.Player().vipLevel = 2;
        game.OpenShop();
        game.TapText(price);
        game.WaitForText("No money is charged");
        // A tap right after the sheet opens does not buy, so the test waits a moment before it
        // taps Buy.
        game.Seconds(0.3f);
        EXPECT_TRUE(game.Shows(std::string("Price: ") + price));
        game.TapText("Buy");
        game.WaitForText("780 diamonds are yours.");
        EXPECT_EQ(game.Player().diamonds, 780);
    }
}

TEST(Purchases, EveryOtherWayOutLeavesTheNextPurchaseFree)
{
    Shopper game(4);
    game.OpenShop();
    const std::function<void()> waysOut[] = {
        [&] {
            const Vector3 buy = game.FindText("Buy")->GetBounds().center;
            game.Hold({ buy.x, buy.y }, 0.5f); // a double click's second tap comes too early to buy
            game.TapText("Cancel");
        },
        [&] { game.PressBack(); },
        [&] {
            // Takes the overlay away under the open purchase. The 21 seconds outlast the spinner,
            // which goes after 19 to 21 seconds as measured below, and cancelling must still work
            // after that.
            SendEvent(GAME_EVENT_STATIC_OVERLAY_MENU_KILL, Box(-1.0f));
            game.Tap({ 540, 100 });
            game.Seconds(21);
            game.TapText("Cancel");
        },
    };
    for (const auto& wayOut : waysOut)
    {
        game.Order("diamond50", Answer::ASK_THE_PLAYER);
        game.Seconds(0.1f);
        ASSERT_TRUE(game.Shows("Practice store"));
        wayOut();
        game.Seconds(0.3f);
        // A purchase left pending would hold back the next order, so the sheet, the flag and the
        // spinner all have to be gone before the next way out is tried.
        EXPECT_FALSE(game.Shows("Practice store") || game.Player().purchasePending || Game().pendingSpinner);
        EXPECT_TRUE(Game().showMenuShop && !Game().IsPaused());
    }
    game.Order("diamond50", Answer::FAILURE);
    EXPECT_EQ(game.Player().diamonds, 0);

    // A silent store loses its spinner, holds the next purchase back, and its late answer still counts.
    game.Order("diamond50", Answer::SILENCE);
    game.Steps(19, 1.0f);
    EXPECT_TRUE(Game().pendingSpinner);
    game.Steps(2, 1.0f);
    EXPECT_FALSE(Game().pendingSpinner);
    // The first order of 300 only meets the late answer to the 50, so the balance is 50. With that
    // purchase closed, the second order goes through and makes it 350.
    game.Order("diamond300");
    EXPECT_EQ(game.Player().diamonds, 50);
    game.Order("diamond300");
    EXPECT_EQ(game.Player().diamonds, 350);
}

TEST(Purchases, BelowLevelFourOnlyTheGoblinArrives)
{
    Shopper game(3);
    // At this level the offer grants none of its diamonds, gold or charges, and not even the money
    // spent is counted. The second product leaves no trace at all.
    const Holdings holdings;
    game.Player().AddSpecialOffer(ONE_TIME_OFFER_WITH_GOBLIN);
    game.Order("earlyoffer1");
    game.Order("skip50ads");
    EXPECT_EQ(holdings.Gain(), "goblin 1");
    EXPECT_TRUE(game.Player().uniqueSpecialOfferRunningAccepted);
}

TEST(Purchases, AnOldOrderEndsNoOtherOfferAndTakesNoTrainingAway)
{
    Shopper game(12);
    game.Employee(78).AddCollected(40);
    game.Player().AddSpecialOffer(ONE_TIME_OFFER_LEVEL_20);
    // The IDs go straight to the grant, without the store, as orders from earlier would. Diamonds
    // come from the first two, 400 + 250 = 650, and the training adds 25 to the 40 points already
    // there. The running offer belongs to none of them and must go on.
    for (const char* id : { "blitz3a", "winteroffer1", "blitz1a" })
    {
        Game().iapManager->ProcessPurchaseWithID(id);
        game.Steps(2);
    }
    EXPECT_EQ(game.Player().diamonds, 650);
    EXPECT_EQ(game.Employee(78).pointsAvailable, 65);
    EXPECT_TRUE(game.Player().uniqueSpecialOfferRunning && !game.Player().purchasePending);
}

TEST(Purchases, TheBotanistOfferKeepsItsSeasonToTheLastDay)
{
    Shopper game(16);
    game.StartSeason(SeasonType::SUMMER);
    // Fewer days than the rules accept for starting this offer, but once it runs, its purchase
    // still has to be recorded under summer.
    game.Player().seasonDurationInDays = 2;
    game.Player().AddSpecialOffer(BOTANIST_SUMMER_2025);
    game.Order("specialoffer8");
    EXPECT_EQ(game.Player().uniqueSpecialOfferPurchaseList, std::vector{ BOTANIST_SUMMER_2025 });
}

TEST(Purchases, Prices)
{
    Shopper game(1);
    const IAPManager& catalogue = *Game().iapManager;
    // IDs must match exactly, including capitals: an unknown one gives an empty price, and
    // "Blitz2" does not find blitz2. The price for an order is a plain number with two decimals
    // and no currency sign.
    EXPECT_EQ(catalogue.GetPriceString("diamond10000"), "¥648");
    EXPECT_EQ(catalogue.GetPriceStringForOrder("specialoffer3"), "12.00");
    EXPECT_EQ(catalogue.GetPriceString("blitz1a"), "");
    EXPECT_FALSE(catalogue.HasValidPriceString("Blitz2"));
    // The division of whole numbers drops the odd cent: 599 becomes 299. Santa is the exception
    // with a fixed 149.
    for (const Product& product : Products()) // two cents each, and the float must not round up
        EXPECT_EQ(product.Vossiks(),
                  product.kind == ProductKind::SANTA ? 149 : std::lround(product.countedPrice * 100.0f) / 2)
            << product.id;
}

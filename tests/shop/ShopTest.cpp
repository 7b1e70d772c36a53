/*
 * Plays the shop through whole games: a town is set up by level, edition or name, the shop is
 * opened and tapped, and then both the screen and the player's data are read. Boxes turns the
 * shop's boxes into one string and TilesIn counts the offers in a box, so that a test can compare
 * the layout directly. Several tests change the player's fields by hand and then send the event,
 * or call the update, that makes the game take notice. The last test hands rare tiles and offer
 * panels to ScreenCheck.
 */
#include "shop/Shopper.h"

#include "city/screens/MenuForge.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "services/screens/StoreSheet.h"
#include "shop/screens/MenuComponentDiamonds.h"
#include "shop/screens/MenuComponentOffers.h"
#include "shop/screens/MenuComponentSpecialOffer.h"
#include "shop/screens/MenuComponentVIP.h"
#include "shop/VIPData.h"
#include "support/ScreenCheck.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/CurrencyEffects.h"

namespace
{
using enum OfferType;
using enum UniqueOfferType;

// Places in a tile's own units, which TapOn turns into places on the screen. They hold for the
// offer tiles and for the items of the VIP grid.
constexpr Vector2 BUTTON{ 140.0f, 56.0f }, PICTURE{ 100.0f, 230.0f };

/// From top to bottom.
std::string Boxes()
{
    // Each box adds one word and a space, so the expected strings end with a space too.
    std::string boxes;
    for (const BaseMenu::ComponentListStruct& entry : Shopper::Shop().componentList)
    {
        const SceneObject& box = *entry.component;
        // The first component found names the box. One that has none of them counts as "later".
        boxes += box.Get<MenuComponentDiamonds>()       ? "diamonds "
                 : box.Get<MenuComponentSpecialOffer>() ? "special "
                 : box.Get<MenuComponentAdOffers>()     ? "free "
                 : box.Get<MenuComponentSeasonOffers>() ? "season "
                 : box.Get<MenuComponentVIP>()          ? "vip "
                 : box.Get<MenuComponentOffers>()       ? "offers "
                                                        : "later ";
    }
    return boxes;
}

// Counts the children that carry ItemOffers and passes over whatever else the list holds. The box
// must have a ComponentBaseItemList below it, as the result is used without a check for null.
int TilesIn(const MenuBaseComponent& box)
{
    const auto& children = box.sceneObject->GetInChildren<ComponentBaseItemList>()->sceneObject->Children();
    return static_cast<int>(
        std::ranges::count_if(children, [](const SceneObject* child) { return child->Get<ItemOffers>(); }));
}
}

TEST(Shop, BoxesComeWithLevelAndEdition)
{
    // Edition, level, VIP points and the boxes expected. At level 5 the VIP box needs points: 49
    // are too few, 50 are enough. At level 6 "later" has gone and the free offers are there. The
    // chat edition has no free offers at level 7 but shows the VIP box without a point.
    const std::tuple<const char*, int, int, const char*> cases[] = {
        { "main", 5, 49, "diamonds later offers " },
        { "main", 5, 50, "diamonds later vip offers " },
        { "main", 6, 0, "diamonds free offers " },
        { "chat", 7, 0, "diamonds vip offers " },
    };
    for (const auto& [edition, level, points, boxes] : cases)
    {
        // A new game for each case, with the points set before the shop is made.
        Shopper game(level, edition);
        game.Player().vipPoints = points;
        game.OpenShop();
        EXPECT_EQ(Boxes(), boxes);
    }
    StartOptions options = City::Town("");
    options.tutorial = true;
    const Shopper beginner(options);
    // Makes the shop directly instead of through the bottom bar's tab.
    Game().CreateMenuShop();
    EXPECT_EQ(Boxes(), "diamonds later ");
}

TEST(Shop, AnOpenShopFollowsTheLevelsAndFillsAfterTheTutorial)
{
    StartOptions options = City::Town("");
    options.tutorial = true;
    Shopper game(options);
    Game().CreateMenuShop();
    // The level is written straight into the player's data, so the event has to be sent by hand.
    // Two steps later the boxes are read from the same open shop.
    const auto reach = [&](int level) {
        game.Player().cityLevel = level;
        SendEvent(GAME_EVENT_LEVEL_UP);
        game.Steps(2);
        return Boxes();
    };
    EXPECT_EQ(reach(3), "diamonds later ");
    // The new box comes above "later" here, whereas a shop that is made at level 5 has it below.
    EXPECT_EQ(reach(4), "diamonds offers later ");
    // The box is there but stays empty while the tutorial runs. Its nine tiles come once the
    // tutorial has been skipped.
    EXPECT_EQ(TilesIn(*game.ShopBox<MenuComponentOffers>()), 0);
    Game().tutorialManager->SkipUpToLevel(5);
    game.Seconds(2);
    EXPECT_EQ(TilesIn(*game.ShopBox<MenuComponentOffers>()), 9);
    EXPECT_EQ(reach(6), "diamonds offers free ");
}

TEST(Shop, AGrownTownHasEverythingUntilItIsBoughtOrOver)
{
    Shopper game(City::Town("grown"));
    // This offer gives the "special" box, whose button reads ¥25 below.
    game.Player().AddSpecialOffer(BLITZ_OFFER_DIAMONDS_400);
    game.Seconds(1.1f);
    game.OpenShop();
    EXPECT_EQ(Boxes(), "diamonds special free season vip offers ");
    EXPECT_EQ(TilesIn(*game.ShopBox<MenuComponentOffers>()), 9);

    game.ScrollTo<MenuComponentSpecialOffer>();
    // The answer has to be set before the tap, since the purchase begins with it.
    game.Store().answer = Shopper::Answer::SUCCESS;
    game.TapText("Buy for ¥25");
    game.Seconds(0.5f);
    EXPECT_EQ(Boxes(), "diamonds free season vip offers ");
    // The season ends by the clock alone: the edition still names it, but after 14 days its box is
    // gone while the others stay.
    game.Pass(14 * SECONDS_PER_DAY);
    game.Seconds(1.5f);
    EXPECT_EQ(Boxes(), "diamonds free vip offers ");
}

TEST(Shop, TheGiftIsTakenOnceAndABoughtOfferComesBack)
{
    Shopper game(5);
    PlayerData& player = game.Player();
    game.Pass(PlayerData::OFFER_MAX_DURATION); // the second gift is diamonds
    game.OpenShop();
    const MenuComponentOffers& box = game.ScrollTo<MenuComponentOffers>();
    game.TapOn(*box.TileAt(0), BUTTON);
    EXPECT_TRUE(Game().menuShop->GetInChildren<DiamondSpawn>());
    // A second tap at the same place must add nothing, so the total stays at the gift's ten
    // diamonds.
    game.TapOn(*box.TileAt(0), BUTTON);
    EXPECT_EQ(player.diamonds, 10);

    // The number of the slot whose offer is discounted. The last lines of this test use it to find
    // that tile.
    const int gold = player.gold, discounted = player.offerSpecialOffer;
    // Leaves room for 999 gold, one less than the 1000 that slot 6 sells, so the purchase would
    // pass the maximum by one.
    player.SetGold(player.GetMaxGold() - 999);
    game.TapOn(*box.TileAt(6), BUTTON);
    EXPECT_TRUE(!Game().showMenuConfirm && game.Shows(GetText("INFO_PURCHASE_GOLD_FULL")));
    // This reference is to the offer in slot 6 as it is now, and the loop below changes that
    // offer's price.
    Offer& offer = *box.TileAt(6)->offer;
    // The list copies both prices before the first turn. The offer is tried at price 0, then the
    // second turn puts its real price back.
    for (const int price : { 0, offer.offerPrice }) // a gift waits, too
    {
        offer.offerPrice = price;
        // Goes past the tile and its check, so the purchase itself has to refuse when the gold
        // doesn't fit.
        SendEvent(GAME_EVENT_BUY_OFFER_CONFIRM, &offer);
        game.Seconds(2.0f);
        EXPECT_FALSE(offer.purchased);
    }
    game.Seconds(2.0f);
    // Neither refused purchase has taken any diamonds.
    EXPECT_EQ(player.diamonds, 10);
    // With the old amount back there is room for 1000 again, and the same offer can be bought.
    player.SetGold(gold);

    game.TapOn(*box.TileAt(6), BUTTON);
    game.Seconds(0.3f);
    // The purchase is confirmed by event while the menu that asks is still open, and Cancel then
    // closes that menu. The gold must rise by 1000 exactly, so the offer is paid out once.
    SendEvent(GAME_EVENT_BUY_OFFER_CONFIRM, box.TileAt(6)->offer);
    game.TapText("Cancel");
    game.WaitForText("Thank you!", 1.0f);
    EXPECT_EQ(player.gold, gold + 1000);
    // By now the thanks have gone and the tile shows the wait for its next offer.
    game.Seconds(3.5f);
    EXPECT_TRUE(game.Shows("A new gift") && !game.Shows("Thank you!"));

    // A tap on the picture instead of the button opens the details, which name the discount.
    game.TapOn(*box.TileAt(discounted), PICTURE);
    EXPECT_TRUE(game.Shows("% off)"));
}

TEST(Shop, ARenewalLeavesOneTileInEachSlot)
{
    Shopper game(6);
    game.OpenShop();
    const MenuComponentOffers& box = *game.ShopBox<MenuComponentOffers>();
    // The clock jumps by the full life of an offer, so the whole list is due for renewal.
    game.Pass(PlayerData::OFFER_MAX_DURATION);
    game.Seconds(0.55f);
    // Asks for slot 8 again while the renewal is still under way, when six tiles stand in the box.
    // The slot must not end up with two tiles.
    SendEvent(GAME_EVENT_REPLACE_OFFER_SLOT, Box(8));
    game.Steps(1);
    EXPECT_EQ(TilesIn(box), 6);
    game.Seconds(1.5f);
    // Stops the test here if the number is wrong, because the loop below uses all nine tiles
    // without a check for null.
    ASSERT_EQ(TilesIn(box), 9);
    // The tiles must show the very offers that the player's list now holds, not equal ones or
    // those from before.
    for (int slot = 0; slot < 9; ++slot)
        EXPECT_EQ(box.TileAt(slot)->offer.Get(), game.Player().offerList[slot].Get());
    EXPECT_EQ(game.ShopBox<MenuComponentAdOffers>()->TileAt(2)->offer.Get(), game.Player().adOfferList[2].Get());
}

TEST(Shop, ATokenUncoversOneFreeOffer)
{
    Shopper game(6);
    PlayerData& player = game.Player();
    // Keeps an offer of the list that the next line replaces, so that an event can still arrive
    // for it.
    const Ref<Offer> old = player.adOfferList[1];
    player.CreateAdOfferList();
    player.adToken = 2;
    game.OpenShop();
    const MenuComponentAdOffers& box = game.ScrollTo<MenuComponentAdOffers>();
    game.TapOn(*box.TileAt(0), BUTTON);
    // One event is for the offer that was just tapped, the other for an offer no longer in the
    // list. Together with the tap they may use one token, 2 - 1 = 1, and count one ad.
    for (Offer* offer : { player.adOfferList[0].Get(), old.Get() })
        SendEvent(GAME_EVENT_SKIP_REWARDED_SHOP_AD, offer);
    game.Seconds(0.5f);
    EXPECT_EQ(player.adToken, 1);
    EXPECT_EQ(player.adsWatched, 1);
    EXPECT_TRUE(player.adOfferList[1]->hasAd);
    // While a token is left, the covered tiles ask for it instead of a video. When the second is
    // spent below, they go back to the video.
    EXPECT_TRUE(game.Shows("Use a token") && !game.Shows("Watch video"));
    game.TapOn(*box.TileAt(1), BUTTON);
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows("Watch video") && !game.Shows("Use a token"));

    // The first tap uncovered this offer, so the same button now takes it.
    game.TapOn(*box.TileAt(0), BUTTON);
    EXPECT_TRUE(player.adOfferList[0]->purchased && game.Shows("A new gift"));
}

TEST(Shop, AVideoUncoversItsOfferAndNoOther)
{
    Shopper game(6);
    game.OpenShop();
    const MenuComponentAdOffers& box = game.ScrollTo<MenuComponentAdOffers>();
    game.TapOn(*box.TileAt(1), BUTTON);
    // Long enough for the video to run to its end.
    game.Seconds(8);
    EXPECT_TRUE(box.TileAt(0)->adMode && !box.TileAt(1)->adMode && box.TileAt(2)->adMode);
    game.TapOn(*box.TileAt(1), BUTTON);
    EXPECT_TRUE(game.Player().adOfferList[1]->purchased);
}

TEST(Shop, PreparedTownsFindItFilled)
{
    for (const char* town : { "small", "grown" })
    {
        StartOptions options = City::Town(town);
        // The tutorial is on as in the empty town above, yet in these towns the box must already
        // have its nine tiles.
        options.tutorial = true;
        Shopper game(options);
        game.Steps(1);
        game.OpenShop();
        ASSERT_TRUE(game.ShopBox<MenuComponentOffers>()) << town;
        EXPECT_EQ(TilesIn(*game.ShopBox<MenuComponentOffers>()), 9);
    }
}

TEST(Shop, OffersAreAlsoBoughtFromOtherMenus)
{
    Shopper game(City::Town("grown"));
    PlayerData& player = game.Player();
    AchievementManager& achievements = *Game().achievementManager;
    player.AddSpecialOffer(BLITZ_OFFER_DIAMONDS_400);
    game.Seconds(3.1f); // Santa comes
    // Buys through the offer panel in the given menu and checks that the diamonds arrive and the
    // panel goes. The menu must already be open.
    const auto buyIn = [&](const SceneObject* menu, const char* button, int diamonds) {
        SCOPED_TRACE(button);
        game.Seconds(0.5f);
        const Link<MenuComponentSpecialOffer> panel = menu->GetInChildren<MenuComponentSpecialOffer>();
        // Leaves the lambda but not the test, so the purchases that follow are still tried.
        ASSERT_TRUE(panel);
        const int before = player.diamonds;
        game.TapText(button);
        game.Seconds(0.5f);
        // "Buy" is also part of the panel's own button, but a text that reads exactly so is
        // preferred, which makes this the store's button.
        game.TapText("Buy");
        game.Seconds(0.5f);
        game.PressBack(); // the thanks
        EXPECT_EQ(player.diamonds, before + diamonds);
        // The panel may have been destroyed or only hidden. Both count as gone, and the link is
        // asked first because it may be null.
        EXPECT_TRUE(!panel || !panel->sceneObject->IsActiveInScene());
    };

    Game().bottomBarManager->SwitchTab(TAB_EMPLOYEES);
    buyIn(Game().menuEmployees, "Buy for ¥40", 250);
    Game().bottomBarManager->SwitchTab(TAB_QUESTS);
    buyIn(Game().menuQuests, "Buy for ¥25", 400);

    Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
    // Sets the running statue offer by hand, with 3 as the last one, so that the purchase below
    // can be seen to move it on to 4.
    achievements.statueOfferRunning = true;
    achievements.lastStatueOffer = 3;
    game.Enter(game.Find(BuildingType::STATUE));
    SendEvent(GAME_EVENT_SELECT_STATUE, Box(4));
    buyIn(Game().menuBuilding, "Buy for ¥50", 500);
    EXPECT_EQ(achievements.lastStatueOffer, 4) << "The next one follows at once";
    // The answer belongs to an offer other than the one now running, which must go on.
    game.Order("statueoffer2"); // a late answer
    EXPECT_TRUE(achievements.statueOfferRunning);
}

TEST(Shop, TheSeasonSellsForItsOwnCurrencyAndCanBeProlonged)
{
    Shopper game(16);
    PlayerData& player = game.Player();
    game.StartSeason(SeasonType::SPRING);
    game.OpenShop();
    const MenuComponentSeasonOffers& box = game.ScrollTo<MenuComponentSeasonOffers>();
    // The player has too few dark flowers, so a message comes instead of the question whether to
    // buy.
    game.TapOn(*box.TileAt(1), BUTTON);
    EXPECT_TRUE(game.Shows(GetText("INFO_PURCHASE_DARK_FLOWERS_MISSING")) && !Game().showMenuConfirm);
    game.Seconds(2);

    player.darkFlowers = 5000;
    SendEvent(GAME_EVENT_BUY_OFFER_CONFIRM, box.TileAt(1)->offer);
    game.Seconds(3.5f);
    EXPECT_TRUE(game.Employee(93).employeeCollected);
    // Employee 93 can be had once, so after the purchase the slot holds dark seeds instead.
    EXPECT_EQ(box.TileAt(1)->offer->offerType, OFFER_TYPE_DARK_SEEDS);

    game.Store().answer = Shopper::Answer::SUCCESS;
    // The seven days are added to what was left: 14 + 7 = 21.
    game.TapText("7 more days: ¥30");
    game.WaitForText("The shop closes in 21 days.", 1.0f);
}

TEST(Shop, VIPLevelsAreTakenOneByOneAndGiftsOnceADay)
{
    Shopper game(7);
    PlayerData& player = game.Player();
    player.vipPointsSpecial = 99;
    player.UpdateVIPLevel();
    game.OpenShop();
    game.ScrollTo<MenuComponentVIP>();
    // With 99 of 100 points the reward can't be collected yet, even when the event comes without a
    // button.
    SendEvent(GAME_EVENT_COLLECT_VIP_REWARD);
    game.Seconds(1);
    EXPECT_TRUE(game.Shows("99 / 100") && !game.Shows("Unlock VIP level"));

    // The ad brings the missing point: 99 + 1 = 100.
    player.OnAdWatched();
    game.TapText("Unlock VIP level 1!");
    game.WaitForText("100 / 750", 1.0f);
    const int charges = player.sendUnicorn;
    game.TapText("Claim");
    // The second claim follows at once and must give nothing, so the charges rise by 5 and not by
    // 10.
    SendEvent(GAME_EVENT_COLLECT_VIP_DAILY, player.vipData[0]);
    game.WaitForText("11:59:", 1.0f);
    EXPECT_EQ(player.sendUnicorn, charges + 5);
    // The countdown began at twelve hours, and after these the gift can be claimed again.
    game.Pass(12 * 3600);
    game.WaitForText("Claim", 2.0f);

    player.vipPointsSpecial = 200'000;
    player.UpdateVIPLevel();
    // Six levels are left after the first and there are nine events, so the last three must change
    // nothing.
    for (int tap = 0; tap < 9; ++tap)
        SendEvent(GAME_EVENT_COLLECT_VIP_REWARD);
    game.Steps(2);
    EXPECT_EQ(player.vipLevel, 7);
    // One summand for each of the seven levels, which shows that none was skipped or paid twice.
    EXPECT_EQ(player.diamonds, 50 + 100 + 250 + 500 + 1000 + 2500 + 5000);
    EXPECT_EQ(game.Employee(EmployeeManager::GOLDEN_UNICORN).pointsAvailable, 100);

    const ComponentBaseItemList& grid =
        *game.ShopBox<MenuComponentVIP>()->sceneObject->GetInChildren<ComponentBaseItemList>();
    for (const int tier : { 2, 3, 4 })
        game.TapOn(*grid.GetItem(tier)->Get<BaseItem>(), BUTTON);
    // Half an hour, with a second of tolerance because the clock runs on during the taps: each
    // takes ten steps, the three together half a second.
    EXPECT_NEAR(player.GetBonusGoldTimeRemaining(), 1800, 1);
    EXPECT_FALSE(player.HasVIPReward(VIPReward::IMPROVED_HERO));
    EXPECT_TRUE(player.chestOnScreen && player.chestOnScreen->visualChest == TreasureData::VIP);
}

namespace
{
/// Every kind of tile that the lists hold too rarely to be met.
void ShowRareOffers(PlayerData& player)
{
    // The offer's slot is the index, so the nine entries serve slots 0 to 8. A longer offer list
    // would read past the end.
    const std::pair<OfferType, int> kinds[] = {
        { OFFER_TYPE_CARD_STACK_NORMAL, 3 }, { OFFER_TYPE_CARD_STACK_RARE, 12 }, { OFFER_TYPE_CARD_STACK_LEGENDARY, 2 },
        { OFFER_TYPE_DOUBLE_GOLD, 30 },      { OFFER_TYPE_DARK_SEEDS, 200 },     { OFFER_TYPE_UNICORN_FOOD, 50 },
        { OFFER_TYPE_CHEST_MEGA, 0 },        { OFFER_TYPE_CHEST_BOTANIST, 0 },   { OFFER_TYPE_BUILDING_ICE_DUNGEON, 0 },
    };
    for (Offer* offer : player.offerList)
    {
        // Sets type and size together from the pair. The detail follows from the slot, so slot 3
        // gets double gold, size 30 and detail 30.
        std::tie(offer->offerType, offer->offerSize) = kinds[offer->offerSlot];
        offer->offerDetail = 10 * offer->offerSlot;
    }
}

void LookAtShop(ScreenCheck& check, const std::string& name, int firstBox, int boxes)
{
    // The old shop is thrown away first, so the new one is built from the data as the test has
    // just changed it.
    Game().DisposeMenuShop();
    Game().bottomBarManager->SwitchTab(TAB_SHOP);
    for (int box = firstBox; box < firstBox + boxes; ++box)
    {
        // Scrolls by setting the position directly. The box's index becomes part of the picture's
        // name, as in "rare2".
        Shopper::Shop().contentY = Shopper::Shop().componentList[box].y;
        check.Look(name + std::to_string(box), Game().menuShop);
    }
}
}

TEST(Shop, Fits)
{
    InEverySize([](ScreenCheck& check) {
        PlayerData& player = Shopper::Player();
        player.cityLevel = 32;
        player.vipPointsSpecial = 16'000;
        player.adToken = 150;
        player.darkFlowers = 12'345;
        player.UpdateVIPLevel();
        // Collects three levels, so that the VIP box shows tiers that are open beside others that
        // aren't.
        for (int level = 0; level < 3; ++level)
            CollectVIPLevel();
        check.game.Steps(2, 1.0f);
        // Puts a claimed gift, an uncovered offer and a bought one beside untouched tiles, so that
        // these states are looked at too.
        player.vipData[0]->Collect();
        player.UncoverAdOffer(0);
        player.offerList[0]->purchased = true;
        player.uniqueSpecialOfferRunning = false;
        player.purchasePending = true; // no special offer comes between
        LookAtShop(check, "shop", 0, 5);

        ShowRareOffers(player);
        player.currentSeasonType = SeasonType::HALLOWEEN;
        // The list is made for the current season, so the season has to be set first.
        player.CreateFullSeasonOfferList();
        LookAtShop(check, "rare", 2, 3);

        MenuShop& shop = Shopper::Shop();
        int panels = 0;
        for (const Product& product : Products())
            if (product.kind != ProductKind::DIAMONDS && product.kind < ProductKind::SANTA)
            {
                // An employee in the goods decides first, then statue and goblin share a frame,
                // and the rest get the common one.
                const char* frame = product.goods.employee > 0 ? MenuBaseComponent::MENU_EMPLOYEE_BOX
                                    : product.kind == ProductKind::STATUE || product.kind == ProductKind::GOBLIN
                                        ? MenuBaseComponent::MENU_GOBLIN_BOX
                                        : MenuBaseComponent::MENU_OFFER_BOX;
                // Counting up from 0 puts the panels above the shop's own boxes, so a panel's
                // number is also its index in componentList below.
                shop.InsertBox<MenuComponentSpecialOffer>(panels++, frame, [&](auto& box) {
                    // A product without an offer of its own still needs one to show, so a fixed
                    // one stands in.
                    box.offerType = product.offer == NONE ? BOTANIST_SPRING_2025 : product.offer;
                });
            }
        // With PICTURES set, every second panel is looked at: 0, 2, 4 and so on. Otherwise the
        // step is the whole number of panels, and the loop ends after panel 0.
        for (int panel = 0; panel < panels; panel += std::getenv("PICTURES") ? 2 : panels)
        {
            shop.contentY = shop.componentList[panel].y;
            check.Look("panel" + std::to_string(panel), Game().menuShop);
        }

        // Asks the store directly, without a panel, so that its sheet opens for the picture.
        Shopper::Store().Buy("supertrader3");
        check.game.Steps(1);
        check.Look("store", check.game.engine->scene.Find<StoreSheet>()->sceneObject);
    });
}

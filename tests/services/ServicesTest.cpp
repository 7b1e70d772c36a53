/*
 * Checks how the game deals with services outside it: videos, reminders, purchase reports,
 * play-time rules, the store, a chat host and web pages. The desktop versions of these services
 * can be told how to answer, so refusals, silence and failures are played through as well as
 * success. What went out is then read from their records or from the log. The game's own clock is
 * moved on by stepping or advancing, which lets reminders hours ahead be checked at once.
 */
#include "buildings/Town.h"
#include "core/ConfirmDialogs.h"
#include "core/player/Offer.h"
#include "core/SoundManager.h"
#include "engine/Text.h"
#include "items/TreasureData.h"
#include "services/AdManager.h"
#include "services/AnalyticsManager.h"
#include "services/AntiAddictionManager.h"
#include "services/DesktopCompliance.h"
#include "services/DesktopNotifications.h"
#include "services/DesktopStore.h"
#include "services/NotificationManager.h"
#include "services/screens/DesktopVideos.h"
#include "services/ServerConfig.h"
#include "services/VossiksApi.h"
#include "shop/IAPManager.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"

#include <fstream>

namespace
{
using Outcome = DesktopVideos::Outcome;

// The cast isn't checked at run time. It relies on the game running with the desktop's videos, as
// the two helpers below rely on its other services.
DesktopVideos& Videos()
{
    return static_cast<DesktopVideos&>(*Game().adManager->proxy);
}

DesktopCompliance& Compliance()
{
    return static_cast<DesktopCompliance&>(*Game().antiAddictionManager->service);
}

DesktopNotifications& Reminders()
{
    return static_cast<DesktopNotifications&>(*Game().notificationManager->service);
}

// Reminders are stored under the number of their kind plus one. The result is in whole seconds
// from now, and -1 means that none is scheduled.
int64_t SecondsUntil(Notification kind)
{
    const auto found = Reminders().scheduled.find(static_cast<int>(kind) + 1);
    return found == Reminders().scheduled.end() ? -1 : (found->second.fireTime - GameManager::Now()) / TICKS_PER_SECOND;
}

std::string LogOf(const Driver& game)
{
    return game.engine->files.Read("log.txt").value_or("");
}

void AskForUnicornVideo(Driver& game)
{
    // No charge and no food are left, and the refill starts counting now, so a charge found later
    // in a row comes from the video.
    Player().sendUnicorn = Player().unicornFood = 0;
    Player().sendUnicornStartTime = GameManager::Now();
    Player().unicornAvailable = false;
    CreateMenuRefillUnicorns();
    game.Seconds(0.5f);
    game.TapText(GetText("REWARDED_ADS_BUTTON_TEXT"));
}
}

TEST(Videos, HoweverOneEndsTheGameGoesOnAndTheNextOnePlays)
{
    // Each row gives the way a video ends, what the player does meanwhile and the charges
    // expected: 1 if it was watched to its end, 0 if it was closed or didn't play through. A tap
    // elsewhere must not close it, so that row still earns its charge.
    const struct
    {
        const char* what;
        Outcome outcome;
        void (*meanwhile)(Driver&);
        int charges;
    } cases[] = {
        { "watched", Outcome::PLAYS, nullptr, 1 },
        { "closed by the cross", Outcome::PLAYS,
          [](Driver& game) {
              game.Tap({ 985, 1825 });
          },
          0 },
        { "closed by the key", Outcome::PLAYS, [](Driver& game) { game.PressBack(); }, 0 },
        { "tapped elsewhere", Outcome::PLAYS,
          [](Driver& game) {
              game.Tap({ 540, 900 });
          },
          1 },
        { "not loaded", Outcome::DOES_NOT_LOAD, nullptr, 0 },
        { "not ready", Outcome::NOT_READY, nullptr, 0 },
        { "broken off", Outcome::BREAKS_OFF, nullptr, 0 },
        { "no answer", Outcome::SILENCE, nullptr, 0 },
    };
    // One game serves all rows, so a pause, a mute or an unfinished video left behind by one would
    // spoil the next.
    LoadedGame game({ .town = "small" });
    for (const auto& row : cases)
    {
        SCOPED_TRACE(row.what);
        Videos().outcome = row.outcome;
        AskForUnicornVideo(game);
        game.Seconds(1);
        EXPECT_EQ(Game().soundManager->IsMuted(), row.outcome == Outcome::PLAYS);
        if (row.meanwhile)
            row.meanwhile(game);
        // With the second before, twelve seconds are given to each case, enough for a video to end
        // or for silence to be given up on.
        game.Seconds(11);
        EXPECT_EQ(Player().sendUnicorn, row.charges);
        EXPECT_EQ(Game().showMenuConfirm, row.outcome != Outcome::PLAYS);
        if (Game().showMenuConfirm)
            game.PressBack();
        game.Seconds(1);
        EXPECT_FALSE(Game().IsPaused());
        EXPECT_FALSE(Game().soundManager->IsMuted());
        EXPECT_FALSE(Game().adManager->HasAdInProgress());
    }
}

TEST(Videos, ALateRewardGoesToWhatWasWatchedFor)
{
    LoadedGame game({ .town = "small" });
    game.Seconds(2);
    const Ref<Offer> offer = Player().adOfferList.at(0);
    ASSERT_TRUE(offer->hasAd);
    Player().sendUnicorn = 0;
    Player().sendUnicornStartTime = GameManager::Now();
    // The video lasts 12 seconds and the second request comes after 11, while the first is still
    // playing. The reward has to go to the offer that was asked for first, and no charge may come
    // from the later request.
    Videos().length = 12.0f;
    SendEvent(GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD, offer);
    game.Seconds(11);
    SendEvent(GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD);
    game.Seconds(12);
    EXPECT_FALSE(offer->hasAd);
    EXPECT_EQ(Player().sendUnicorn, 0);
    EXPECT_TRUE(Player().unicornAvailable);
    EXPECT_FALSE(Game().IsPaused());
}

TEST(StandIns, Fit)
{
    InEverySize([](ScreenCheck& check) {
        if (Game().edition.CHINESE_VERSION)
        {
            Compliance().Announce(ComplianceService::TIME_IS_UP);
            check.Look("held", Game().antiAddictionManager->sceneObject);
            // Lets the game go on, or the notice would still hold it when the video is asked for.
            Compliance().Announce(ComplianceService::MAY_PLAY);
        }
        SendEvent(GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD);
        check.game.Steps(5);
        check.Look("video", Videos().card);
    });
}

TEST(Reminders, ComeOnLeavingAndGoOnReturn)
{
    Town town;
    Player().treasures[0] = Make<TreasureData>();
    TreasureData& chest = *Player().treasures[0];
    chest.CreatePracticeChest();
    // The chest lies in place 0 but is marked as opened by 1. The reminder goes by that mark, so
    // TREASURE2 is expected and TREASURE1 isn't.
    chest.isOpening = true;
    chest.isOpenedBy = 1;
    chest.openingStartTime = GameManager::Now();
    chest.openingTime = 600;
    BuildingData* tavern = town.Build(BuildingType::TAVERN);
    EmployeeData* santa = Game().employeeManager->FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
    tavern->ReplaceEmployee(santa, 0);
    using enum InventoryItem;
    // One worker makes all four one after another. The last unicorn food is third in line, so its
    // reminder is due after three production times and not after one or two.
    for (const InventoryItem kind : { UNICORN_FOOD, FOOD_SNACK, UNICORN_FOOD, FOOD_SNACK })
    {
        InventoryItemData* item = town.Stock(tavern, kind);
        item->producedBy = santa;
        item->isReady = false;
        item->productionTime = 100.0f;
    }

    town.engine->GoAway();
    EXPECT_EQ(SecondsUntil(Notification::TREASURE1), -1);
    EXPECT_EQ(SecondsUntil(Notification::TREASURE2), 600);
    EXPECT_EQ(SecondsUntil(Notification::UNICORN_FOOD),
              static_cast<int>(3 * tavern->inventoryList[0]->GetProductionTime()));
    EXPECT_EQ(SecondsUntil(Notification::LONG_TERM), SECONDS_PER_DAY);
    EXPECT_EQ(SecondsUntil(Notification::WORKER), -1);
    town.engine->ComeBack();
    EXPECT_TRUE(Reminders().scheduled.empty());
    EXPECT_EQ(Player().notificationIDlongTerm, 0);

    // With reminders switched off, closing the game mustn't schedule a single one.
    Player().disableNotifications = true;
    town.Close();
    EXPECT_TRUE(Reminders().scheduled.empty());
}

TEST(Reminders, KeepTheirTimeWhenAMinimisedGameIsClosed)
{
    LoadedGame game({ .town = "small" });
    game.Steps(2);
    game.engine->GoAway();
    game.engine->clock.Advance(5 * 3600);
    game.Close();
    // Five hours after leaving, three remain, so the reminder was set for eight hours. If closing
    // had set it anew, eight would be left.
    EXPECT_NEAR(SecondsUntil(Notification::FREE), 3 * 3600, 2);
}

TEST(Reminders, ErrandsKeepTheirOrderAndTakeTextsAsTheyAre)
{
    LoadedGame game;
    const std::string folder = game.engine->files.Folder(), odd = "a; $(b) c";
    {
        // The inner block ends before the checks, so that the errands are destroyed, and their
        // work is done, by then. The slow one comes first and the unknown program second: neither
        // may let the move overtake the file it needs or stop the rest.
        Errands errands;
        errands.Run({ "sleep", "0.1" });
        errands.Run({ "no-such-program-anywhere" });
        errands.Run({ "touch", folder + "/first" });
        errands.Run({ "mv", folder + "/first", folder + "/" + odd });
    }
    EXPECT_TRUE(game.engine->files.Exists(odd));
    // "--" ends the options, so a title that looks like one stays a title. The tags are taken out
    // of the text, and its dollar sign is doubled.
    const std::vector<std::string> command =
        Reminders().CommandFor({ .title = "--help", .text = "<nobr>$HOME</nobr>" });
    EXPECT_EQ(std::vector(command.end() - 3, command.end()), (std::vector<std::string>{ "--", "--help", "$$HOME" }));
}

TEST(Analytics, ReportsPurchasesOnlyWhileAllowed)
{
    LoadedGame game({ .edition = "chinese" });
    Game().analyticsManager->SendEventPurchaseDiamonds(4.99f, 300);
    Game().analyticsManager->SendEventPurchaseItem("supertrader3", 4.99f);
    // In this edition revenue is reported in yuan at six times the price: 4.99 * 6 = 29.94. For
    // diamonds a round 30 is expected instead.
    EXPECT_NE(LogOf(game).find("diamonds300 af_revenue=30 af_currency=CNY"), std::string::npos);
    EXPECT_NE(LogOf(game).find("supertrader3 af_revenue=29.94 "), std::string::npos);

    game.engine->preferences.SetInt("personal_ads", 0);
    // Written out before the restart, so that the next start reads the refusal.
    game.engine->preferences.Flush();
    game.Restart();
    game.Load();
    Game().analyticsManager->SendEventPurchaseItem("treasuregoblin", 7.99f);
    EXPECT_EQ(LogOf(game).find("treasuregoblin"), std::string::npos);
}

TEST(Compliance, HoldsAndFreesTheGame)
{
    LoadedGame game({ .edition = "chinese" });
    const std::string id = Compliance().playerId;
    EXPECT_EQ(id.size(), 32u);
    game.Restart();
    game.Load();
    EXPECT_EQ(Compliance().playerId, id);

    const std::string notice = GetText("COMPLIANCE_HOLDS_THE_GAME");
    Compliance().Announce(ComplianceService::TIME_IS_UP);
    game.Seconds(10);
    EXPECT_TRUE(Game().IsPaused() && game.Shows(notice));
    Compliance().Announce(ComplianceService::CHECK_LEFT_OPEN); // logs in again
    game.Seconds(1);
    EXPECT_FALSE(Game().IsPaused() || game.Shows(notice));

    Compliance().Announce(ComplianceService::SWITCH_ACCOUNT);
    game.Steps(3);
    EXPECT_NE(Compliance().playerId, id);
    const int logins = Compliance().logins;
    // An error leads to a new login after a delay: none may have come after 1.2 seconds, and one
    // must have by 1.5.
    Compliance().Announce(0, "error, code=400");
    game.Seconds(1.2f);
    EXPECT_EQ(Compliance().logins, logins);
    game.Seconds(0.3f);
    EXPECT_EQ(Compliance().logins, logins + 1);
}

TEST(Compliance, StandsBeforeEveryPurchase)
{
    LoadedGame game({ .edition = "chinese", .town = "small" });
    // The store says yes each time, so a purchase that fails below was stopped by the spending
    // check.
    static_cast<DesktopStore&>(*Game().iapManager->store).answer = DesktopStore::Answer::SUCCESS;
    const auto buy = [&] {
        const int before = Player().diamondsPurchased;
        Game().SetPurchasePending(true);
        Game().iapManager->BuyProductID(IAPManager::IAP_DIAMOND_300);
        game.Seconds(1);
        // Must be cleared after a refusal too, not just after a sale.
        EXPECT_FALSE(Player().purchasePending);
        return Player().diamondsPurchased > before;
    };
    Compliance().spendingStatus = 1;
    EXPECT_FALSE(buy());
    Compliance().spendingStatus = 0;
    Compliance().spendingCheckFails = true;
    EXPECT_FALSE(buy());
    Compliance().spendingCheckFails = false;
    EXPECT_TRUE(buy());
    // The two refused attempts mustn't have been added to what was spent.
    EXPECT_EQ(Compliance().spent, 3000);
}

TEST(ChatHost, ItsMessagesAreRead)
{
    const std::string file = testing::TempDir() + "host-" + std::to_string(getpid());
    // The temporary stream closes at the end of the statement, so the lines are in the file before
    // the game starts. The second config line is too short and mustn't undo the first, "nine" is
    // no number and gives 0, and the last message has no line end yet.
    std::ofstream(file) << "config:true:false:0:4711:id:5:7:nine:full:Ann\nconfig:false:short\nadminmessage:Hel";
    LoadedGame game({ .edition = "chat", .hostMessages = file });
    const ServerConfig& server = *Game().serverConfig;
    VossiksApi& host = *Game().vossiksApi;
    EXPECT_TRUE(host.privacyAccepted);
    EXPECT_EQ(std::tuple(server.globalScore, server.globalRank, server.globalMaxRank, server.dailyChallengeMode),
              std::tuple(5, 7, 0, 2));
    EXPECT_EQ(LogOf(game).find("4711"), std::string::npos);
    // Completes the message begun above. Taking out the inner tag forms a new one around it, so
    // removal has to go on until none is left; the text also ends at the colon, which leaves
    // "Hello all".
    std::ofstream(file, std::ios::app) << "lo <no<nobr>br>all: and more\nadminmessage:Second\nadminmessage:Third\n";
    ASSERT_TRUE(game.WaitForText("Hello all"));
    EXPECT_EQ(game.FindText("Hello all")->GetText(), "Hello all");
    for (const char* next : { "Second", "Third" })
    {
        // Messages that arrive together are shown one at a time, so the next mustn't be visible
        // yet.
        EXPECT_FALSE(game.Shows(next));
        game.WaitForText(next, 10.0f);
    }
    std::remove(file.c_str());

    host.OnEvent("version:4");
    // A saved game counts as available only when all its parts have arrived whole. The short s1c
    // doesn't count, a full one completes the set, and changing the slot makes it unavailable
    // again.
    for (const char* key : { "s1a", "s1b", "s2", "s3", "s4", "s5", "s6", "s7" })
        host.OnEvent(std::string(key) + ":0123456789");
    host.OnEvent("s1c:too short");
    EXPECT_FALSE(host.IsSaveGameAvailable());
    host.OnEvent("s1c:0123456789");
    EXPECT_TRUE(host.IsSaveGameAvailable());
    host.OnEvent("slot:2");
    EXPECT_FALSE(host.IsSaveGameAvailable());
}

TEST(Pages, OpenOnlyWithAnAddress)
{
    LoadedGame game;
    SendEvent(GAME_EVENT_SHOW_EXTERNAL_DISCORD);
    game.WaitForText(GetText("PAGE_NOT_AVAILABLE"), 1);
    // The address is read when the page is asked for, so setting it now works without a restart.
    game.engine->preferences.SetString("address_community_chat", "https://chat.example/");
    SendEvent(GAME_EVENT_SHOW_EXTERNAL_DISCORD);
    game.Steps(2);
    EXPECT_NE(LogOf(game).find("Opening https://chat.example/"), std::string::npos);
}

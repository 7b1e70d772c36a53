/*
 * Uses the social tab as a player does, scrolling to a text and tapping it, to play the daily
 * challenge, the super-trader and the super villains. The town is stepped on while a try runs, and
 * the game is closed and loaded again in the middle of tries and rewards. After a restart objects
 * have to be fetched anew through Game(), Player() or Quests(). Buttons with lasting effects are
 * often tapped three times, and the counts checked afterwards show that just one tap took effect.
 */
#include "core/player/Prices.h"
#include "heroes/HeroManager.h"
#include "items/TreasureData.h"
#include "quests/ChallengeHelp.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "ui/toolkit/Scrolling.h"

namespace
{
/// The town works until the try is over.
void PlayTry(Driver& game)
{
    // A failed ASSERT leaves only this helper; the test that called it goes on.
    ASSERT_TRUE(Game().IsCityTabActive());
    ASSERT_TRUE(Quests().IsAnyTimerRunning());
    // 1300 steps of a quarter second make 325 seconds, after which the loop gives up on a try that
    // doesn't end.
    for (int step = 0; step < 1300 && Quests().IsAnyTimerRunning(); ++step)
    {
        Player().cityLevelXPLong = 0; // no level-up screen
        game.Steps(1, 0.25f);
    }
}

/// Past whatever welcomes the player back.
void ComeBack(LoadedGame& game, double secondsLater)
{
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    game.Restart(secondsLater);
    game.Load();
    // One screen may follow the other, so it taps until both are gone, but ten times at most.
    for (int tap = 0; tap < 10 && (Game().showSimulationResultScreen || Game().showLevelUp); ++tap)
    {
        game.Seconds(2);
        game.Tap({ 540, 300 });
        game.Seconds(1);
    }
}

void Accept(Driver& game, int price)
{
    game.Seconds(0.5f);
    ASSERT_TRUE(Game().showMenuConfirm);
    game.TapText(std::to_string(price));
    game.Seconds(0.5f);
}
}

TEST(SocialTab, ADailyChallengeIsPlayedOverMidnightToItsChest)
{
    for (const char* edition : { "main", "chat" })
    {
        SCOPED_TRACE(edition);
        LoadedGame game({ .edition = edition, .town = "grown" });
        Player().cityLevel = 17; // the only "Start" is the daily challenge's
        Player().SetChallengePoints(4990);
        game.Seconds(3);
        OpenSocialTab(game);
        TapThrice(game, GetText("START_DAILY_CHALLENGE"));
        PlayTry(game);
        EXPECT_EQ(Quests().dailyChallengeTryCount, 1);
        EXPECT_GT(Quests().dailyChallengeBestScore, 0) << "the town's own sales count";

        OpenSocialTab(game);
        TapThrice(game, GetText("NEW_TRY") + " (2/3)");
        Score(*Quests().GetDailyQuest(), 25'000);
        ComeBack(game, 13 * 3600); // the try ends while the game is closed, and so does the day
        game.Steps(1);
        ASSERT_EQ(Quests().dailyChallengeCurrentRank, 0);
        // Worked out before the prices are collected, because the day's figures start afresh after
        // that. A best score of 25,000 would make 4,990 + 2,500 = 7,490, and the three taps on the
        // button may add it only once.
        const int points = 4990 + Quests().dailyChallengeBestScore / 10, chests = Player().chestsOpened;

        OpenSocialTab(game);
        TapThrice(game, GetText("COLLECT_PRICES"));
        game.Seconds(1);
        ASSERT_TRUE(Game().showTreasureCollect);
        // Closed while the chest is on screen. It has to be there again after loading, and still
        // pay its gold at the first tap.
        ComeBack(game, 1);
        game.Seconds(1);
        ASSERT_TRUE(Player().chestOnScreen);
        EXPECT_EQ(Player().chestOnScreen->visualChest, TreasureData::PLATINUM);
        Player().gold = 0;
        game.Tap({ 690, 200 });
        EXPECT_EQ(Player().gold, 37'500);
        ComeBack(game, 1);
        // The first round taps in any case, as the screen may not be up yet right after loading.
        for (int tap = 0; tap < 40 && (tap == 0 || Game().showTreasureCollect); ++tap)
        {
            game.Steps(4, 0.25f);
            game.Tap({ 690, 200 });
        }
        game.Seconds(0.3f); // the tabs come back
        // A bound instead of an exact sum, since the town can earn meanwhile. Twice the gold of
        // the chest would mean that it paid again after the restart.
        EXPECT_LT(Player().gold, 2 * 37'500);
        EXPECT_EQ(std::pair(Player().chestsOpened - chests, Player().monsterPool.size()), std::pair(1, size_t{ 1 }));

        OpenSocialTab(game);
        game.Seconds(4);
        EXPECT_EQ(Player().challengePoints, points);
        ScrollToText(game, "League: Silver");
        EXPECT_EQ(std::pair(Quests().dailyChallengeCurrentRank, Quests().dailyChallengeTryCount), std::pair(99, 0));
        // More than 20 hours left means that the challenge belongs to the new day and isn't the
        // old one carried on.
        EXPECT_GT(Quests().GetDailyQuest()->GetSecondsToEndOfDay(), 20 * 3600);
    }
}

TEST(SocialTab, TheLadderOpensAtThePlayersPlaceAndScrollsToItsEnd)
{
    QuestTown game("grown");
    QuestData& daily = NewDaily(game, 1);
    // Index 1 matches the 1 that the challenge is made with. Against this best of 4,000 a score of
    // 5,050 gives the "+ 1,050" looked for below.
    Quests().dailyChallengePersonalBest[1] = 4000;
    Quests().StartQuest(daily);
    Score(daily, 5050);
    RunOutOfTime(game, daily);
    OpenSocialTab(game);
    game.Tap(ScrollToText(game, GetText("WATCH_PRICES")));
    game.Seconds(1);
    for (const char* text : { "50.", "Me", "+2,100", "5,050 points", "5,050 ( + 1,050)" })
        EXPECT_TRUE(game.Shows(text)) << text;
    // Place 100 is out of sight at first, so finding it after the drags proves that the list
    // really scrolled.
    EXPECT_FALSE(game.Shows("100."));
    for (int fling = 0; fling < 10; ++fling)
        game.Drag({ 540, 600 }, { 540, 1400 });
    EXPECT_TRUE(game.Shows("100."));

    game.PressBack();
    game.Seconds(1);
    game.Tap(ScrollToText(game, GetText("AWARDS_OVERVIEW")));
    EXPECT_TRUE(game.WaitForText(GetText("PLATINUM_AWARD_DESC"), 1));
}

TEST(SocialTab, ASuperTraderIsWonInSeveralTries)
{
    QuestTown game("grown");
    game.Seconds(4);
    OpenSocialTab(game);
    Quests().dailyChallengeTryCount = 3; // the only "Start" is the trader's
    game.Steps(1);
    TapThrice(game, GetText("START_SUPER_TRADER_CHALLENGE"));
    PlayTry(game);
    const int progress = Quests().GetSuperTraderQuest()->GetTask(0)->ammount;
    EXPECT_GT(progress, 0) << "the town's own sales count";
    EXPECT_EQ(Quests().superTraderLastResultValue, progress);

    ComeBack(game, 1);
    const int diamonds = Player().diamonds;
    OpenSocialTab(game);
    game.Tap(ScrollToText(game, GetText("CONTINUE_SUPER_TRADER_CHALLENGE")));
    Accept(game, 48);
    EXPECT_EQ(Player().diamonds, diamonds - 48);
    ASSERT_TRUE(Quests().GetSuperTraderQuestRunning());
    // At least, not exactly: the town may sell more as soon as the try goes on.
    EXPECT_GE(Quests().GetSuperTraderQuest()->GetTask(0)->ammount, progress);
    Solve(*Quests().GetSuperTraderQuest());

    OpenSocialTab(game);
    TapThrice(game, GetText("FINISH_QUEST"));
    // Unlike ComeBack this asks for no save, and the finish is then sent a second time. Whether or
    // not the first one was kept, the end must be the same: one challenge solved and one free
    // pick.
    game.Restart(); // killed at once
    game.Load();
    SendEvent(GAME_EVENT_FINISH_QUEST_SOLVED, Quests().GetSuperTraderQuest());
    OpenSocialTab(game);
    game.Seconds(4);
    EXPECT_EQ(std::tuple(Quests().superTraderChallengesSolved, Player().stFreePicksAvailable,
                         Player().stImprovementsAvailable),
              std::tuple(1, 1, 0));
    ScrollToText(game, "Super-trader challenge no. 2");
}

TEST(SocialTab, AVillainIsCalledAndTheWaitSkippedForDiamonds)
{
    QuestTown game("grown");
    // A function rather than a reference, because ComeBack starts the game anew and the manager
    // has to be looked up again.
    const auto heroes = []() -> HeroManager& { return *Game().heroManager; };
    const int charges = Player().sendUnicorn;
    OpenSocialTab(game);
    TapThrice(game, GetText("GET_NEXT_SUPER_VILLAIN_VILLAIN") + " (1/3)");
    EXPECT_TRUE(Game().IsCityTabActive());
    EXPECT_EQ(std::pair(heroes().superVillainCounter, Player().sendUnicorn), std::pair(2, charges - 1));
    game.Seconds(2);
    ComeBack(game, 1);
    EXPECT_TRUE(game.WaitForText(GetText("CHOOSE_ONE_SUPERVILLAIN"), 60));

    Game().CloseAllScreens();
    heroes().superVillainCounter = heroes().superVillainPickCounter = 0;
    Player().unicornAvailable = false;
    // Priced with a minute already off the cooldown, which allows for the seconds that pass before
    // the confirmation. The diamonds are noted here too, before anything is paid.
    const int diamonds = Player().diamonds, price = GetDiamondsToOpen(PlayerData::SUPER_VILLAIN_COOLDOWN - 60);
    OpenSocialTab(game);
    game.Tap(ScrollToText(game, GetText("SKIP_SUPER_VILLAIN_COOLDOWN")));
    Accept(game, price);
    // The button has confirmed already; this second confirmation mustn't take the price again.
    SendEvent(GAME_EVENT_RESET_SUPER_VILLAIN_TIMER_CONFIRM);
    game.Steps(2);
    EXPECT_EQ(std::pair(heroes().superVillainCounter, Player().diamonds), std::pair(2, diamonds - price));
    EXPECT_TRUE(Game().showMenuSocial) << "the unicorn is away";
}

TEST(SocialTab, GrowsWithTheCity)
{
    QuestTown game;
    Player().cityLevel = 9;
    OpenSocialTab(game);
    EXPECT_TRUE(game.Shows(GetText("DAILY_CHALLENGE_SPOILER")));
    // The tab stays open while the level rises, so each section has to appear by itself within
    // three seconds and be absent until then.
    for (const auto& [level, text] :
         { std::pair{ 10, "Daily challenge: " }, { 18, "Super-trader challenge" }, { 25, "Super villains" } })
    {
        EXPECT_FALSE(game.Shows(text));
        Player().cityLevel = level;
        EXPECT_TRUE(game.WaitForText(text, 3));
        EXPECT_FALSE(game.Shows(GetText("DAILY_CHALLENGE_SPOILER")));
    }
}

TEST(SocialTab, Fits)
{
    InEverySize(
        [](ScreenCheck& check) {
            // The tab is left and entered again, so that it comes up with the level and points
            // just set. "scrolled" is a speed and not a place: 1000 sends the list towards its
            // end.
            const auto lookAtTab = [&](const char* name, float scrolled) {
                Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
                Game().bottomBarManager->SwitchTab(TAB_SOCIAL);
                Game().menuSocial->Get<ScrollableMenu>()->scrollSpeed = scrolled;
                check.Look(name, Game().menuSocial);
            };
            // The overlay has to be created in the statement before the call, since its pointer is
            // read when the argument is evaluated. Going back must lead to the unpaused tab, from
            // which the next picture starts.
            const auto lookAtOverlay = [&](const char* name, SceneObject* overlay) {
                check.Look(name, overlay);
                check.game.PressBack();
                check.game.Seconds(0.3f);
                EXPECT_TRUE(Game().showMenuSocial && !Game().IsPaused());
            };
            lookAtTab("social-small", 0);
            Player().cityLevel = 30;
            QuestData& daily = NewDaily(check.game, 1, 3000);
            Quests().CreateSuperTraderChallenge();
            lookAtTab("social", 0);
            Game().CreateDailyChallengeRewardMenu(0);
            lookAtOverlay("ladder-top", Game().dailyChallengeRewardList);
            Game().CreateDailyChallengeOverviewMenu();
            lookAtOverlay("leagues", Game().dailyChallengeOverview);

            Player().SetChallengePoints(21'000);
            Quests().StartQuest(daily);
            Score(daily, 5250);
            RunOutOfTime(check.game, daily);
            Game().CreateDailyChallengeRewardMenu(0);
            lookAtOverlay("ladder", Game().dailyChallengeRewardList);
            Game().CreateDailyChallengeOverviewMenu();
            lookAtOverlay("leagues-plus", Game().dailyChallengeOverview);
            Player().SetChallengePoints(3000);
            lookAtTab("social-end", 1000);
        },
        "small");
}

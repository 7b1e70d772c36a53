/*
 * Steps the game through its loading and checks when it goes on, when it waits and what is set up
 * at the end. loadingStep tells how far it has come. Several tests stop on the way to put
 * something in, such as a block, an absence or terms to accept, and then see whether loading waits
 * for it or takes it into account.
 */
#include "core/LoadingScreen.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "services/AntiAddictionManager.h"
#include "services/ServerConfig.h"
#include "support/LoadedGame.h"
#include "ui/toolkit/BaseMenu.h"

#include <set>

#include <gtest/gtest.h>

TEST(Loading, ANewGameIsSetUpWithinSeconds)
{
    Driver game;
    EXPECT_FALSE(Game().playerData);
    int steps = 0;
    // A step may last, but the number must not go back. The limit of 600 ends the loop if loading
    // hangs.
    for (int last = -31; Game().isLoading && steps < 600; ++steps)
    {
        EXPECT_GE(Game().loadingStep, last);
        last = Game().loadingStep;
        game.Steps(1);
    }
    EXPECT_NEAR(steps, 110, 20) << "half a second of title picture, one of the bar";
    EXPECT_EQ(Game().playerData->gold, 5000);
    EXPECT_EQ(Game().playerData->diamonds, 0);
    EXPECT_FALSE(Game().IsPaused());
    game.Seconds(1.1f);
    EXPECT_FALSE(Game().loadingScreen) << "The title picture stays";
}

TEST(Loading, WaitsForWhoeverHoldsTheStart)
{
    Driver game;
    // The manager comes into being during loading, so the block can't be set any earlier.
    while (!Game().antiAddictionManager)
        game.Steps(1);
    Game().antiAddictionManager->blockStart = true;
    game.Seconds(5);
    EXPECT_EQ(Game().loadingStep, 26);
    Game().antiAddictionManager->blockStart = false;
    game.Steps(8);
    EXPECT_FALSE(Game().isLoading);
}

TEST(Loading, AnAbsenceMeanwhileCounts)
{
    LoadedGame game({ .town = "small" });
    game.Seconds(30);
    SaveGame().Save(SaveGame::AUTOSAVE, true);
    for (const double away : { 1.0, 7200.0 })
    {
        game.Restart();
        while (Game().loadingStep < 20)
            game.Steps(1);
        // The absence falls in the middle of loading. One second brings no result screen, two
        // hours do.
        game.Away(away);
        game.Load();
        EXPECT_EQ(Game().showSimulationResultScreen, away > 1.0);
    }
}

TEST(Loading, AsksAboutTheCloudAndTakesTheAnswer)
{
    for (const auto& [button, status] : { std::pair("CLOUD_SAVE_CONNECT", 1), { "CLOUD_SAVE_NO_CONNECT", -1 } })
    {
        Driver game;
        Game().edition.FIREBASE_VERSION = true;
        game.Seconds(10);
        EXPECT_TRUE(Game().isLoading);
        game.TapText(GetText(button));
        game.Seconds(0.5f);
        EXPECT_FALSE(Game().isLoading);
        EXPECT_EQ(Game().serverConfig->authStatus, status);
    }
}

TEST(Loading, WaitsUntilTheTermsAreAccepted)
{
    Driver game;
    game.engine->scene.prefabs.Register<StaticOverlayMenu>(PrefabFactory::MENU_LEGAL);
    while (Game().loadingStep < 20)
        game.Steps(1);
    Game().needsAcceptLegal = true;
    game.Seconds(5);
    EXPECT_TRUE(Game().isLoading);
    SendEvent(GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY);
    game.Seconds(1);
    EXPECT_FALSE(Game().isLoading);
    EXPECT_FALSE(Game().menuLegal);
}

TEST(Loading, TipsOpenUpWithTheLevel)
{
    const auto tips = [](int draws, bool chinese) {
        std::set<int> numbers;
        for (int draw = 0; draw < draws; ++draw)
            numbers.insert(LoadingHintNumber(draw, chinese));
        return numbers;
    };
    // The set holds what draws 0 to draws - 1 give. Eight draws reach tips 1 to 6, 12 and 13, and
    // the ninth adds 7, so a wider range opens tips without taking any away.
    EXPECT_EQ(tips(8, false), (std::set{ 1, 2, 3, 4, 5, 6, 12, 13 }));
    EXPECT_EQ(tips(9, false), (std::set{ 1, 2, 3, 4, 5, 6, 7, 12, 13 }));
    EXPECT_EQ(tips(17, false).size(), 17u);
    EXPECT_EQ(LoadingHintNumber(12, false), 11);
    EXPECT_EQ(LoadingHintNumber(12, true), 10);
}

/*
 * Fills up the experience of a level so that the level-up screen appears, then looks at it in
 * every screen size and closes it with taps. The level and its diamonds are granted when the
 * screen is closed, not when the experience is gained, and the game is paused until then.
 */
#include "ui/screens/LevelUpScreen.h"

#include "core/player/PlayerData.h"
#include "support/ScreenCheck.h"

#include <gtest/gtest.h>

namespace
{
void FillLevel()
{
    PlayerData& player = *Game().playerData;
    // Adds just what is missing, so cityLevel must be set before the call.
    player.GainXP(PlayerData::GetXPForLevel(player.cityLevel) - player.cityLevelXPLong);
}
}

TEST(LevelUpScreen, FitsInEverySize)
{
    InEverySize([](ScreenCheck& check) {
        for (const int level : { 1, 9, 19 })
        {
            Game().playerData->cityLevel = level;
            FillLevel();
            check.game.Seconds(3);
            // The picture is named after the level being reached: 9 gives "level10".
            check.Look("level" + std::to_string(level + 1), Game().levelUp);
            check.game.Tap({ 5, 5 });
            check.game.Seconds(1.5f);
            ASSERT_FALSE(Game().showLevelUp);
        }
    });
}

TEST(LevelUpScreen, ATapBesideTheCardsRaisesTheLevelOnce)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 3;
    const int diamonds = player.diamonds;
    FillLevel();
    game.Seconds(0.2f);
    ASSERT_TRUE(Game().showLevelUp);
    EXPECT_TRUE(Game().IsPaused());
    game.Tap({ 5, 5 }); // too early
    game.Seconds(2);
    // Still 3: the early tap neither closed the screen nor granted anything.
    EXPECT_EQ(player.cityLevel, 3);

    game.TapText(std::to_string(PlayerData::GetDiamondsForLevel(4))); // a card explains itself
    game.Seconds(0.5f);
    EXPECT_EQ(Game().globalInfoTextCount, 1);
    EXPECT_TRUE(game.Shows(GetText("DIAMONDS_SHOP_DESCRIPTION"))) << "The shop opens with this level";
    game.Tap({ 5, 5 }); // closes the bubble
    game.Seconds(0.5f);
    // The taps after the first one must not grant a second level or more diamonds.
    for (int i = 0; i < 3; ++i)
        game.Tap({ 5, 5 });
    game.Seconds(1);
    EXPECT_EQ(player.cityLevel, 4);
    EXPECT_EQ(player.diamonds, diamonds + PlayerData::GetDiamondsForLevel(4));
    EXPECT_FALSE(Game().showLevelUp);
    EXPECT_FALSE(Game().IsPaused());
}

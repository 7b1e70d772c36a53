/*
 * Plays the intro of a new game twice: once untouched, up to the first dialog that follows it, and
 * once hurried by the back key and a tap. Time moves only when a test asks for it, so the waits
 * decide which text is on the screen.
 */
#include "core/player/PlayerData.h"
#include "tutorial/TutorialPlay.h"

#include <gtest/gtest.h>

TEST(Intro, TellsFourTextsWhileTheGameStandsStill)
{
    LoadedGame game({ .tutorial = true });
    EXPECT_EQ(Game().playerData->gold, 40);
    for (const char* key : { "INTRO_1", "INTRO_2", "INTRO_3", "INTRO_4" })
    {
        // Looks at each text 2.5 s into its stretch of 5 s: the fourth is checked at 17.5 s.
        game.Seconds(2.5f);
        EXPECT_TRUE(game.Shows(GetText(key))) << key;
        game.Seconds(2.5f);
    }
    game.Seconds(1.5f);
    EXPECT_TRUE(Game().IsPaused());
    EXPECT_FALSE(Tutorial().currentTutorial);
    game.Seconds(1.8f);
    EXPECT_FALSE(game.engine->scene.Find<IntroScreen>());
    EXPECT_FALSE(Game().playerData->showIntro);
    EXPECT_TRUE(game.Shows(GetText("STORY_0_1")));
    EXPECT_EQ(PauseHold::Count(), 1) << "the dialog's";
}

TEST(Intro, TapsAndTheBackKeyHurryItAndReachNothingElse)
{
    LoadedGame game({ .tutorial = true });
    game.Seconds(2);
    game.PressBack();
    game.Steps(2);
    game.Tap({ 100, 100 }); // where the shop's tab will be
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows(GetText("INTRO_2")));
    EXPECT_FALSE(Game().showMenuConfig);
    EXPECT_TRUE(Game().IsCityTabActive());
}

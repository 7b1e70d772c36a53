/*
 * Operates the options menu and the legal question by touch and reads the outcome from the stored
 * preferences, the player's data and the texts on screen. Settings that ask for confirmation are
 * tried both ways, refused and accepted. Half a second passes between taps, so that a menu or
 * question can open or close before the next one.
 */
#include "services/screens/MenuConfig.h"

#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "support/ScreenCheck.h"
#include "ui/toolkit/InputRows.h"
#include "ui/toolkit/TiledBar.h"

#include <gtest/gtest.h>

TEST(Options, FitInEverySize)
{
    InEverySize([](ScreenCheck& check) {
        Game().CreateConfigMenu();
        check.Look("options", Game().menuConfig);
    });
}

TEST(Options, TheKnobFollowsTheFingerOnASquatScreen)
{
    StartOptions squat;
    squat.screenWidth = 1536;
    squat.screenHeight = 2048;
    LoadedGame game(squat);
    Game().CreateConfigMenu();
    game.Seconds(0.5f);
    const ComponentSlider& music = *Game().menuConfig->GetInChildren<ComponentSlider>();
    const Bounds knob = music.slider->GetBounds();
    const Vector2 from{ knob.center.x, knob.center.y }, right{ 1500.0f, from.y };
    game.Drag(from, right);
    EXPECT_EQ(music.sliderPosition, 1.0f);
    // Measured instead of assumed, as the knob stops at the end of its bar and not at the finger.
    // The drag back has to start where the knob now is.
    const float travelled = music.slider->GetBounds().center.x - from.x;
    game.Drag({ from.x + travelled, from.y }, from);
    EXPECT_NEAR(music.slider->GetBounds().center.x, from.x, 40.0f); // it lags by the tolerance of a tap
}

TEST(Options, SettingsStayWhenTheyAreConfirmed)
{
    LoadedGame game;
    const Preferences& preferences = game.engine->preferences;
    // The text is looked up by its key at each tap, so it matches the language in use at that
    // moment.
    const auto tap = [&](const char* key) {
        game.TapText(GetText(key));
        game.Seconds(0.5f);
    };
    Game().CreateConfigMenu();
    game.Seconds(0.5f);

    tap("PERSONALIZED_ADS");
    const ComponentDropdown& language = *Game().menuConfig->GetInChildren<ComponentDropdown>();
    // The dropdown's place is worked out from the object itself, since the open question covers
    // it. A tap there mustn't get through.
    const Vector3 hidden = language.dropdownBar->sceneObject->ToWorld({ 100.0f, 20.0f, 0.0f });
    game.Tap({ hidden.x, hidden.y });
    EXPECT_FALSE(language.isOpen) << "It lies behind the question";
    game.Seconds(0.5f);
    SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(InputControlManager::CONFIRM_SELECTION_Z));
    game.Seconds(0.5f);

    tap("PERSONALIZED_ADS");
    tap("ABORT");
    // The 1 is also the value read when nothing is stored, so refusing may leave the setting
    // unwritten.
    EXPECT_EQ(preferences.GetInt("personal_ads", 1), 1);
    tap("PERSONALIZED_ADS");
    tap("CHANGE_LANGUAGE_CONFIRM");
    EXPECT_EQ(preferences.GetInt("personal_ads", 1), 0);

    tap("ENABLE_NOTIFICATIONS");
    EXPECT_TRUE(Game().playerData->disableNotifications);

    tap("LANGUAGE_AUTOMATIC");
    tap("LANGUAGE_RU");
    tap("CHANGE_LANGUAGE_CONFIRM");
    EXPECT_EQ(preferences.GetInt("language_selected", -1), LocalizationManager::RUSSIAN);
    EXPECT_TRUE(game.Shows(GetText("LANGUAGE_RU")));
}

TEST(Options, TheLegalQuestionHoldsTheLoadingUntilItIsAccepted)
{
    Driver game;
    while (Game().loadingStep < 20)
        game.Steps(1);
    // Set in the middle of loading, at step 20. Loading must then still be waiting after 20
    // seconds, and finish within five once the question is accepted.
    Game().needsAcceptLegal = true;
    game.Seconds(20);
    ASSERT_TRUE(Game().isLoading);
    ASSERT_TRUE(Game().showMenuLegal);
    game.Tap({ 5, 5 }); // a tap beside it doesn't help
    game.Seconds(1);
    EXPECT_TRUE(Game().showMenuLegal);
    game.TapText(GetText("ACCEPT_AND_CONFIRM"));
    game.Seconds(5);
    EXPECT_FALSE(Game().isLoading);
}

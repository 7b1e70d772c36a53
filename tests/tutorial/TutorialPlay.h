/*
 * Shortcuts that bring a test through intro and dialogs as a player would, by tapping the middle
 * of the screen. Both loops give up after 100 taps, so a screen that stays open can't hang the
 * test.
 */
#pragma once

#include "core/SaveGame.h"
#include "support/LoadedGame.h"
#include "tutorial/TutorialManager.h"
#include "ui/screens/IntroScreen.h"

inline TutorialManager& Tutorial()
{
    return *Game().tutorialManager;
}

inline void TapAnywhere(Driver& game)
{
    game.Tap({ 0.5f * game.engine->ScreenWidth(), 0.5f * game.engine->ScreenHeight() });
}

inline void SkipIntro(Driver& game)
{
    for (int taps = 0; taps < 100 && game.engine->scene.Find<IntroScreen>(); ++taps)
        TapAnywhere(game);
}

/// Taps through the current script; its layer is about to fade.
inline void HearOut(Driver& game)
{
    for (int taps = 0; taps < 100 && Tutorial().currentTutorial && !Tutorial().currentTutorial->HasScriptEnded();
         ++taps)
        TapAnywhere(game);
}

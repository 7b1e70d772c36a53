/*
 * Shows four fading texts on a black sheet while the game is paused, then fades the sheet away and
 * destroys itself. OnStep drives it by phase: a text comes, stays and goes, and UpdateText then
 * puts in the next one or, after the last, starts TOWN_APPEARS, where RevealTown takes over.
 * introTextStatus is both the progress of the fade and the alpha of the text. A tap goes through
 * Hurry, which cuts the present phase short.
 */
#include "ui/screens/IntroScreen.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>

namespace
{
constexpr int LAST_TEXT = 4;
constexpr float LONGER_FOR_LAST_TEXT = 2.0f;
}

void IntroScreen::Create()
{
    const Engine& engine = Engine::Get();
    const float w = engine.ScreenWidth(), h = engine.ScreenHeight();
    background = &ScreenSheetAt(sceneObject, 0.1f);
    background->color = BLACK;
    introText = &TextAt(sceneObject, { w / 2.0f, h / 2.0f, 0.0f }, "INTRO_1", 48 * GameManager::GetDefaultScale(),
                        { .face = WHITE.WithAlpha(0.0f), .outlined = false, .wrap = 0.8f * w });
    sceneObject->Add<PausesGame>();
    Game().inputControlManager->Register(this, 0.0f, 0.0f, w, h, InputControlManager::HUD_INPUT_Z);
}

void IntroScreen::OnStep(float seconds)
{
    // The && adds to the alpha in this phase only. The checks are no else chain, so one step can
    // pass from a phase into the next.
    if (phase == Phase::TEXT_COMES && (introTextStatus += TEXT_FADE_SPEED * seconds) >= 1.0f)
    {
        phase = Phase::TEXT_STAYS;
        introTextStatus = 1.0f;
        // 3 seconds for the first three texts, 5 for the fourth.
        textReadDelay = TEXT_READ_DURATION + (introTextStep == LAST_TEXT ? LONGER_FOR_LAST_TEXT : 0.0f);
    }
    if (phase == Phase::TEXT_STAYS && (textReadDelay -= seconds) < 0.0f)
        phase = Phase::TEXT_GOES;
    if (phase == Phase::TEXT_GOES && (introTextStatus -= TEXT_FADE_SPEED * seconds) <= 0.0f)
        UpdateText();
    introText->SetFaceColor(WHITE.WithAlpha(introTextStatus));
    if (phase == Phase::TOWN_APPEARS)
        RevealTown(seconds);
}

void IntroScreen::UpdateText()
{
    introTextStatus = 0.0f;
    if (introTextStep < LAST_TEXT)
    {
        phase = Phase::TEXT_COMES;
        introText->SetText(GetText("INTRO_" + std::to_string(++introTextStep)));
        return;
    }
    phase = Phase::TOWN_APPEARS;
    Game().bottomBarManager->SetDisplayMode(HUDManager::MODE_FULL, false);
    Game().hudManager->SetDisplayMode(HUDManager::MODE_FULL, false);
    sceneObject->Get<PausesGame>()->LetGo();
}

void IntroScreen::RevealTown(float seconds)
{
    background->color.a = std::max(background->color.a - FADE_OUT_SPEED * seconds, 0.0f);
    if (background->color.a > 0.0f)
        return;
    // Cleared only at the very end, so an intro that is broken off leaves the flag as it was.
    Game().playerData->showIntro = false;
    Game().soundManager->StopMusic();
    sceneObject->Destroy();
}

// A text that is still coming turns back from the alpha it has reached, so nothing jumps.
void IntroScreen::Hurry()
{
    if (phase == Phase::TEXT_GOES)
        UpdateText();
    else if (phase != Phase::TOWN_APPEARS)
        phase = Phase::TEXT_GOES;
}

bool IntroScreen::OnClick(float, float)
{
    Hurry();
    return true;
}

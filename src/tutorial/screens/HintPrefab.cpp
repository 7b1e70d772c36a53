/*
 * Slides a tip box in from the right edge, holds it for its show time and slides it out again.
 * Create measures the text and places the box just beyond the edge; from then on OnStep moves it,
 * with fadeIn, fadeOut and blockInfo deciding between sliding in, waiting and sliding out. The
 * close button only sends an event, which comes back through OnEventReceived and starts the same
 * FadeOut as a timeout.
 */
#include "tutorial/screens/HintPrefab.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"
#include "engine/Utf8.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

namespace
{
constexpr float SPACER = 16.0f, BUTTON_SIZE = 64.0f, LOWEST_BOX = 160.0f, BESIDE_TEXT = 276.0f, RIM = 28.0f;
constexpr float BOX_TOUCH_Z = 2.0f, BUTTON_TOUCH_Z = -20.0f;
constexpr float TIME_AFTER_RETURN = 3.0f, LONGEST_LIFE = 120.0f;

/// Longer texts get more of the screen's width.
float ShareOfWidth(const std::string& text)
{
    // Up to 55 letters, or 28 in Chinese, get 0.35 of the width. Outside Chinese, 75 letters get
    // 0.35 + 0.2 = 0.55, and from 95 on the share stays at 0.75.
    const int shortText = LocalizationManager::instance->IsChinese() ? 28 : 55;
    return std::clamp(0.35f + 0.01f * (CountLetters(text) - shortText), 0.35f, 0.75f);
}
}

bool HintPrefab::AllowHintOnSelectionOverlay(HintType hint)
{
    using enum HintType;
    return hint == HINT_TUTORIAL_SELECT_HERO || hint == HINT_TUTORIAL_SELECT_HERO2 ||
           hint == HINT_SUPER_VILLAIN_TWO_MORE_CHANCES || hint == HINT_SUPER_VILLAIN_ONE_MORE_CHANCE;
}

void HintPrefab::Create(const std::string& text, float showTime, float offsetY, HintType hint)
{
    hintType = hint;
    showTimeLeft = showTime;
    scale = GameManager::GetDefaultScale();
    scaledWidth = Engine::Get().ScreenWidth() / scale;
    boxPosition = { scaledWidth, offsetY + Game().bottomBarManager->GetBottomBarHeight() / scale + SPACER / 2.0f };
    SceneObject* contentHolder = EmptyAt(sceneObject, { 0, 0, 0 });
    contentHolder->SetScale(scale);
    backgroundBox = EmptyAt(contentHolder, { boxPosition.x, boxPosition.y, 0 });

    TextRenderer& words = TextAt(backgroundBox, {}, text, 26,
                                 { .pivot = TextPivot::TOP_LEFT,
                                   .face = DARK_GREY,
                                   .outlined = false,
                                   .wrap = ShareOfWidth(text) * scaledWidth });
    // The text will start at 2 * 16 + 64 = 96, right of the close button, which leaves 180 of the
    // 276 on its other side.
    boxWidth = TextWidth(words) + BESIDE_TEXT;
    boxHeight = std::max(LOWEST_BOX, TextHeight(words) + 2.0f * RIM);

    BoxAt(backgroundBox, { 0, 0, 0 }, "Tutorial/unicorn_tip_box3", boxWidth, boxHeight);
    IconButtonAt(backgroundBox, { SPACER, boxHeight - BUTTON_SIZE - SPACER }, "GFX/Menu/button_close_64", BUTTON_SIZE,
                 BUTTON_SIZE, scale, BUTTON_TOUCH_Z, 2.0f)
        .SetClickEvent(GAME_EVENT_START_CLOSE_HINT);
    // The text hangs from its top left corner, so it starts half its height above the box's
    // middle: 120 of text in a box of 176 starts at 148 and keeps a rim of 28 above and below.
    words.sceneObject->SetPosition(2.0f * SPACER + BUTTON_SIZE, (boxHeight + TextHeight(words)) / 2.0f, -0.1f);
    SpriteAt(backgroundBox, { boxWidth + 4.0f, 8.0f }, "GFX/Tutorial/unicorn_tip_240", 0.75f);
    GameEventManager::instance->Register(this);
}

void HintPrefab::FadeOut()
{
    fadeIn = false;
    fadeOut = true;
}

void HintPrefab::Dispose()
{
    SendEvent(GAME_EVENT_FINISH_CLOSE_HINT);
    sceneObject->Destroy();
}

void HintPrefab::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_START_CLOSE_HINT)
        FadeOut();
}

void HintPrefab::OnStep(float seconds)
{
    // While something covers the hint its show time stands still, but totalLifeTime below runs on.
    if (blockInfo || fadeOut)
        SlideOut(seconds);
    else if (fadeIn)
        SlideIn(seconds);
    else if ((showTimeLeft -= seconds) <= 0.0f)
        FadeOut();
    backgroundBox->SetPosition(boxPosition.x, boxPosition.y, 0.0f);
    MakeWayOrReturn();
    totalLifeTime += seconds;
    if ((fadeOut && boxPosition.x >= scaledWidth) || totalLifeTime >= LONGEST_LIFE)
        Dispose();
}

void HintPrefab::SlideIn(float seconds)
{
    if (delay > 0.0f)
    {
        delay -= seconds;
        return;
    }
    const float resting = scaledWidth - boxWidth + INNER_BORDER_RIGHT;
    // The clamp lands exactly on the resting place, so the comparison below can end the slide. A
    // box of 700 on a width of 1200 rests at 508, its right end 8 past the edge.
    boxPosition.x = std::max(boxPosition.x - FADE_IN_SPEED * seconds, resting);
    fadeIn = boxPosition.x > resting;
    // Touches are taken only once the box is at rest, and in screen pixels, hence the scale.
    if (!fadeIn)
        Game().inputControlManager->Register(this, (scaledWidth - boxWidth) * scale, boxPosition.y * scale,
                                             boxWidth * scale, boxHeight * scale, BOX_TOUCH_Z);
}

void HintPrefab::SlideOut(float seconds)
{
    boxPosition.x = std::min(boxPosition.x + FADE_IN_SPEED * seconds, scaledWidth);
    if (boxPosition.x < scaledWidth)
        return;
    delay = INITIAL_DELAY;
    Game().inputControlManager->Unregister(this);
}

bool HintPrefab::IsCovered() const
{
    const GameManager& game = Game();
    const auto& hands = game.bottomBarManager->hasTutorialPointer; // they stand where the box does
    return hands[TAB_EMPLOYEES] || hands[TAB_QUESTS] || game.tutorialManager->tutorialScreen ||
           game.showTreasureCollect || game.showLevelUp || game.showSimulationResultScreen || !game.IsCityTabActive() ||
           (game.showHeroSelectOverlay && !AllowHintOnSelectionOverlay(hintType));
}

void HintPrefab::MakeWayOrReturn()
{
    // The old state is kept for comparison, so the code below acts only in the step in which the
    // cover goes away.
    const bool wasCovered = std::exchange(blockInfo, IsCovered());
    if (fadeOut || blockInfo || !wasCovered)
        return;
    // The first uncovering brings the hint back, the second closes it for good.
    if (++blockInfoCount > 1)
        return FadeOut();
    fadeIn = true;
    showTimeLeft = std::max(showTimeLeft, TIME_AFTER_RETURN);
}

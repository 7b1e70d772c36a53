/*
 * Plays one scripted dialog: a speaker slides in, talks part by part in a bubble and slides out.
 * Create lays a blocking layer over the whole screen, whose taps arrive as events in
 * OnEventReceived; they cut a running slide short or call for the next part. The slides themselves
 * run in OnStep through status, which PlaceSpeaker turns into a position. After the last part
 * OnStep tells the tutorial manager that the dialog is done, and then disposes of it.
 */
#include "tutorial/screens/TutorialDialog.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "engine/Utf8.h"
#include "tutorial/screens/TabToContinue.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr const char* SPEAKER_SPRITES[] = { "speaker_unicorn_1", "speaker_old_guy_1", "speaker_vampire_1",
                                            "speaker_werewolf_1" };
constexpr float SPEAKER_SCALE = 0.8f, MIRRORED = 180.0f;
constexpr float BUBBLE_BORDER = 48.0f;

/// Smaller on squat screens, but never by more than half.
float DialogScale()
{
    const float scale = GameManager::GetDefaultScale(), squat = GameManager::GetSquatness();
    // A scale of 1.5 with a squatness of 0.4 loses 1.875 * 0.16 = 0.3 and becomes 1.2. Below a
    // scale of 1 the loss shrinks with it, so 0.8 becomes 0.8 - 0.24 = 0.56.
    return scale - std::min(scale, 1.0f) * std::min(1.875f * squat * squat, 0.5f);
}

/// Until the call to tap appears: sooner in the first dialog, when the player doesn't know yet.
float PromptDelay(const std::string& text)
{
    constexpr float FIRST = 2.5f, LATER = 5.0f, PER_LETTER = 0.05f;
    // Reading the flag also clears it, so this must run just once per dialog. A later dialog whose
    // first part has 40 letters waits 5 + 2 = 7 seconds.
    const bool isFirst = std::exchange(Game().tutorialManager->firstDialogInSession, false);
    return isFirst ? FIRST : LATER + PER_LETTER * CountLetters(text);
}
}

void TutorialDialog::Create(Ref<TutorialScriptDialog> entry)
{
    constexpr float PROMPT_ABOVE_BAR = 48.0f;
    dialog = entry;
    const Engine& engine = Engine::Get();
    const float screenWidth = engine.ScreenWidth(), screenHeight = engine.ScreenHeight();
    const float scale = DialogScale();
    scaledWidth = screenWidth / scale;
    contentHolder = EmptyAt(sceneObject, { 0, 0, 0 });
    contentHolder->SetScale(scale);

    // The order matters: UpdateDialogPart needs the speaker's size and the bubble's objects. The
    // bubble then stays hidden until the speaker has arrived.
    CreateSpeaker();
    CreateBubble();
    UpdateDialogPart();
    ShowBubble(false);

    outerBlockingLayer = &EmptyAt(sceneObject, { 0, 0, 0 })->Add<BlockingLayer>();
    // The layer hangs on the unscaled sceneObject, not on contentHolder, so it takes the plain
    // screen size.
    outerBlockingLayer->Create(0, 0, screenWidth, screenHeight, InputControlManager::TUTORIAL_BLOCKING_LAYER_Z,
                               GAME_EVENT_CLICKED_DURING_TUTORIAL);

    const float promptY = Game().bottomBarManager->bottomBarHeight + PROMPT_ABOVE_BAR;
    // The prompt stands in the half away from the speaker.
    tabToContinue = &EmptyAt(contentHolder, { scaledWidth * (dialog->isLeft ? 0.75f : 0.25f), promptY, -0.5f })
                         ->Add<TabToContinue>();
    tabToContinue->Create(PromptDelay(dialog->dialogParts.front().text));
    GameEventManager::instance->Register(this);
}

void TutorialDialog::CreateSpeaker()
{
    // The speaker's enum value is the index into the table, so both must keep the same order.
    speakerSpriteName = std::string("GFX/Tutorial/") + SPEAKER_SPRITES[static_cast<int>(dialog->speaker)];
    speaker = &SpriteAt(contentHolder, {}, speakerSpriteName, SPEAKER_SCALE);
    speakerSize = Vector2{ speaker->NativeWidth(), speaker->NativeHeight() } * SPEAKER_SCALE;
    speaker->sceneObject->SetTurn(dialog->isLeft ? 0.0f : MIRRORED);
    speakerFaceOverlay = &SpriteAt(speaker->sceneObject, {}, {});
    PlaceSpeaker();
}

void TutorialDialog::CreateBubble()
{
    speechBubbleBody = &BoxAt(contentHolder, { 0, 0, -0.3f }, "Tutorial/speech_bubble_body", 96, 96);
    speechBubbleFinish = &SpriteAt(contentHolder, { 0, 0, -0.4f }, "GFX/Tutorial/speech_bubble_finish");
    speechBubbleFinish->sceneObject->SetTurn(dialog->isLeft ? 0.0f : MIRRORED);
    dialogText =
        &TextAt(contentHolder, { 0, 0, -0.5f }, std::string(), 34,
                { .pivot = TextPivot::BOTTOM_LEFT, .face = DARK_GREY, .outlined = false, .wrap = scaledWidth * 0.6f });
}

/// The bubble stands above the speaker and opens towards the middle.
void TutorialDialog::UpdateDialogPart()
{
    constexpr float GAP = 16.0f, TAIL_OVERLAP = 10.0f;
    const TutorialScriptDialog::DialogPart& part = dialog->dialogParts[currentDialogPart];
    dialogText->SetText(part.text);
    speakerFaceOverlay->enabled = part.frame != 0;
    // The frame number is appended to the whole sprite name: frame 2 of speaker_unicorn_1 is
    // speaker_unicorn_12. Frame 0 means the plain face without an overlay.
    if (part.frame != 0)
        speakerFaceOverlay->SetSprite(Engine::Get().sprites.Find(speakerSpriteName + std::to_string(part.frame)));

    // Measured only after SetText, as the bubble's size and place follow from the new text.
    const float w = TextWidth(*dialogText), h = TextHeight(*dialogText);
    // The text begins, or on the right ends, at the speaker's middle. With a width of 1200, a
    // speaker of 300 on the right and 500 of text, x is 1200 - 150 - 500 = 550.
    const float x = dialog->isLeft ? speakerSize.x / 2.0f : scaledWidth - speakerSize.x / 2.0f - w;
    const float y = speakerSize.y + GAP;
    dialogText->sceneObject->SetPosition(x, y + BUBBLE_BORDER, -0.5f);
    speechBubbleBody->SetSize(w + 2.0f * BUBBLE_BORDER, h + 2.0f * BUBBLE_BORDER);
    speechBubbleBody->sceneObject->SetPosition(x - BUBBLE_BORDER, y, -0.3f);
    speechBubbleFinish->sceneObject->SetPosition(x + w / 2.0f, y + TAIL_OVERLAP, -0.4f);
}

void TutorialDialog::ShowBubble(bool shown)
{
    speechBubbleBody->sceneObject->SetActive(shown);
    speechBubbleFinish->enabled = dialogText->enabled = shown;
}

void TutorialDialog::PlaceSpeaker()
{
    // The position is that of the sprite's middle: a speaker 300 wide goes from -150, just out of
    // view, to 150, flush with the edge.
    const float x = speakerSize.x * (status - 0.5f);
    speaker->sceneObject->SetPosition(dialog->isLeft ? x : scaledWidth - x, speakerSize.y / 2.0f, -0.1f);
}

void TutorialDialog::OnStep(float seconds)
{
    // Set at the end of the slide out and acted on in the following step.
    if (removeMe)
    {
        Game().tutorialManager->TriggerTutorialDialogDone();
        return Dispose();
    }
    if (moveIn && (status = std::min(status + MOVE_SPEED * seconds, 1.0f)) >= 1.0f)
    {
        moveIn = false;
        ShowBubble(true);
    }
    if (moveOut && (status = std::max(status - MOVE_SPEED * seconds, 0.0f)) <= 0.0f)
        removeMe = true;
    PlaceSpeaker();
}

void TutorialDialog::OnEventReceived(const GameEvent& event)
{
    // Closing by event skips the report to the tutorial manager. A tap during a slide only sets
    // status to its end value; the next OnStep finds the limit reached and does what belongs to
    // the end of the slide.
    if (event.eventType == GAME_EVENT_CLOSE_TUTORIAL_DIALOG)
        Dispose();
    else if (event.eventType != GAME_EVENT_CLICKED_DURING_TUTORIAL)
        return;
    else if (moveIn)
        status = 1.0f;
    else if (moveOut)
        status = 0.0f;
    else
        NextDialogPart();
}

void TutorialDialog::NextDialogPart()
{
    // With two parts the first tap moves the index to 1 and shows that part; the second moves it
    // to 2, past the end, and starts the slide out. From then on moveOut keeps taps away from
    // here.
    if (++currentDialogPart < dialog->dialogParts.size())
        return UpdateDialogPart();
    moveOut = true;
    ShowBubble(false);
    if (tabToContinue)
        tabToContinue->Remove();
}

void TutorialDialog::Dispose()
{
    GameEventManager::instance->Unregister(this);
    if (outerBlockingLayer)
        outerBlockingLayer->Dispose();
    sceneObject->Destroy();
}

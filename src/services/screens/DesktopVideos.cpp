/*
 * Plays the part of a video service by queueing the listener's callbacks and handing them out from
 * OnStep, one a step. A request to load or show therefore returns before the listener hears of it.
 * While answers wait, the countdown stands still, so OnShown comes before the first second is
 * counted. Init has to run before an answer falls due, since OnStep calls through the listener it
 * sets.
 */
#include "services/screens/DesktopVideos.h"

#include "core/GameManager.h"
#include "engine/Curtain.h"
#include "engine/Engine.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <cmath>

namespace
{
constexpr float CARD_Z = -40.0f, TOUCH_Z = -40.0f; // in front of everything
constexpr float WIDTH = 1080.0f, PICTURE_HEIGHT = 1920.0f;
constexpr float CLOSE_SIZE = 96.0f, CORNER = 168.0f;
}

void DesktopVideos::Init(const std::string&, RewardedAdListener& hearer)
{
    listener = &hearer;
}

void DesktopVideos::LoadRewardAd(const std::string& placement)
{
    Log("LoadRewardAd:" + placement);
    if (outcome != Outcome::SILENCE)
        answers.push_back(outcome == Outcome::DOES_NOT_LOAD ? &RewardedAdListener::OnError
                                                            : &RewardedAdListener::OnLoaded);
}

void DesktopVideos::ShowRewardAd(const std::string& placement)
{
    Log("ShowRewardAd:" + placement);
    // A second show while a card is up, or one with NOT_READY, is only logged: no answer is queued
    // for the listener.
    if (card || outcome == Outcome::NOT_READY)
        return Log("Not Ready: " + placement);
    played = 0.0f;
    OpenCard();
    answers.push_back(&RewardedAdListener::OnShown);
}

void DesktopVideos::OpenCard()
{
    constexpr float MARGIN = 48.0f, NOTE_HEIGHT = 300.0f;
    const Engine& engine = Engine::Get();
    const float scale = GameManager::GetDefaultScale(), top = engine.ScreenHeight() / scale;

    card = EmptyAt(sceneObject, { 0.0f, 0.0f, CARD_Z });
    card->SetScale(scale);
    card->Add<Curtain>();
    picture = EmptyAt(card, { WIDTH / 2.0f, top / 2.0f });
    // Covers tall screens: a height of 2340 gives 2340 / 1920 = 1.21875, while a height under 1920
    // keeps 1 and the picture runs over the edge.
    const float cover = std::max(1.0f, top / PICTURE_HEIGHT);
    SpriteAt(picture, { 0.0f, -cover * PICTURE_HEIGHT / 2.0f }, "GFX/Loading/Splash_1080x1920_tarnwick_1", cover);

    closeButton = SpriteAt(card, { WIDTH - MARGIN - CLOSE_SIZE, top - MARGIN - CLOSE_SIZE, -1.0f },
                           "GFX/Menu/button_close_64", CLOSE_SIZE / 64.0f)
                      .sceneObject;
    SceneObject* note =
        BoxAt(card, { MARGIN, MARGIN, -1.0f }, "HUD/employee_normal_box", WIDTH - 2.0f * MARGIN, NOTE_HEIGHT)
            .sceneObject;
    count = &TextAt(note, { WIDTH / 2.0f - MARGIN, NOTE_HEIGHT - 75.0f }, {}, 52, { .room = 900.0f });
    TextAt(note, { WIDTH / 2.0f - MARGIN, 110.0f }, "VIDEO_STAND_IN", 30,
           { .face = DARK_GREY, .outlined = false, .wrap = 900.0f });
    ShowTimeLeft();

    Game().inputControlManager->Register(this, 0.0f, 0.0f, engine.ScreenWidth(), engine.ScreenHeight(), TOUCH_Z);
}

void DesktopVideos::ShowTimeLeft()
{
    constexpr float DRIFT = 0.012f; // the picture comes slowly nearer
    // Rounded up, so with 4.2 of 5 seconds played it still reads 1, and 0 does not appear while
    // time is left.
    count->SetText(Words("VIDEO_REWARD_IN", { { "$NUMBER", static_cast<int>(std::ceil(length - played)) } }).text);
    picture->SetScale(1.0f + DRIFT * played);
}

void DesktopVideos::End(std::initializer_list<Answer> last)
{
    Game().inputControlManager->Unregister(this);
    card->Destroy();
    answers.insert(answers.end(), last);
}

void DesktopVideos::OnStep(float seconds)
{
    if (!answers.empty())
    {
        // Taken off the queue before the call, because the listener may ask for the next video
        // from inside it and so add to the same queue.
        const Answer answer = answers.front();
        answers.pop_front();
        return (listener->*answer)();
    }
    if (!card)
        return;
    played += seconds;
    if (outcome == Outcome::BREAKS_OFF)
        End({ &RewardedAdListener::OnVideoError });
    else if (played >= length)
        End({ &RewardedAdListener::OnReward, &RewardedAdListener::OnClosed });
    else
        ShowTimeLeft();
}

bool DesktopVideos::TakeBackKey()
{
    if (!card)
        return false;
    // Leaving early queues OnClosed alone; OnReward is queued only when the full length has run.
    End({ &RewardedAdListener::OnClosed });
    return true;
}

bool DesktopVideos::OnClick(float x, float y)
{
    const Engine& engine = Engine::Get();
    // The touch area is larger than the button: margin 48 and size 96 reach 144 units in from the
    // edges, the area 168.
    const float corner = CORNER * GameManager::GetDefaultScale();
    if (x > engine.ScreenWidth() - corner && y > engine.ScreenHeight() - corner)
        TakeBackKey();
    return true;
}

/*
 * Turns two kinds of request events into rewarded videos, one request at a time, and answers with
 * events about the outcome. StartRequest numbers the request in asked and has the proxy load;
 * OnLoaded shows the video, and OnShown copies asked into shown, pauses the game and mutes it.
 * Reward, close and video error all go through EndVideo. Since a request can time out before its
 * video ends, those answers go by shown.
 */
#include "services/AdManager.h"

#include "core/GameManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "services/screens/DesktopVideos.h"

namespace
{
std::string Placement()
{
    return Engine::Get().preferences.GetString("video_placement");
}

void RewardWithUnicorn()
{
    PlayerData& player = *Game().playerData;
    // Called even when no unicorn is available; only the sending below depends on that.
    player.AddUnicornSend(1);
    if (!player.unicornAvailable)
        return;
    player.SendUnicorn();
    player.unicornAvailable = false;
}
}

AdManager::AdManager() = default;
AdManager::~AdManager() = default;

void AdManager::Init()
{
    GameEventManager::instance->Register(this);
    proxy = &sceneObject->Add<DesktopVideos>();
    proxy->Init(Engine::Get().preferences.GetString("video_application"), *this);
}

void AdManager::Request::TellFailed() const
{
    if (adGroup == AdGroup::ENERGY_AD)
        SendEvent(GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD);
    else if (adGroup == AdGroup::SHOP_AD)
        SendEvent(GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE, shopOffer);
}

void AdManager::Request::TellOver() const
{
    if (adGroup == AdGroup::ENERGY_AD)
        SendEvent(GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD);
    else if (adGroup == AdGroup::SHOP_AD)
        SendEvent(GAME_EVENT_FINISH_REQUEST_REWARDED_SHOP_AD, shopOffer);
}

// ---- A request

void AdManager::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD && adInProgress)
        SendEvent(GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD); // or its dialog would wait for ever
    else if (event.eventType == GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD)
        StartRequest(AdGroup::ENERGY_AD, nullptr);
    else if (event.eventType == GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD && !adInProgress)
        StartRequest(AdGroup::SHOP_AD, event.Payload<Offer>());
}

void AdManager::StartRequest(AdGroup group, Offer* offer)
{
    // The new number tells this request from an older one whose video is still running.
    asked = { group, offer, asked.number + 1 };
    requestTimeout = REQUEST_TIMEOUT;
    adInProgress = hasAdSpinners = true;
    proxy->LoadRewardAd(Placement());
}

void AdManager::OnStep(float seconds)
{
    progressTick = adInProgress ? progressTick + 1 : 0;
    if (hasAdSpinners && (requestTimeout -= seconds) < 0.0f)
        RemoveAdSpinner();
}

void AdManager::RemoveAdSpinner()
{
    asked.TellFailed();
    adInProgress = hasAdSpinners = false;
}

void AdManager::OnError()
{
    asked.TellFailed();
    adInProgress = false;
}

void AdManager::OnLoaded()
{
    proxy->ShowRewardAd(Placement());
}

// ---- The video

void AdManager::OnShown()
{
    shown = asked;
    pause.emplace();
    Game().soundManager->Mute();
}

void AdManager::PayReward()
{
    // A copy, because EndVideo empties shown.
    const Request paid = shown;
    EndVideo();
    if (paid.adGroup == AdGroup::ENERGY_AD)
        RewardWithUnicorn();
    paid.TellOver();
    if (paid.adGroup != AdGroup::SHOP_AD || !paid.shopOffer)
        return;
    Game().playerData->UncoverAdOffer(paid.shopOffer->offerSlot);
    SendEvent(GAME_EVENT_AWARD_REWARDED_SHOP_AD, paid.shopOffer);
}

void AdManager::OnClosed()
{
    // After a reward shown is already empty, with the group NONE, so closing the video tells
    // nobody a second time.
    shown.TellOver();
    EndVideo();
}

void AdManager::OnVideoError()
{
    shown.TellFailed();
    EndVideo();
}

/// Once for each video, however it ends.
void AdManager::EndVideo()
{
    // The pause also marks a running video: it is set in OnShown and gone after the first end.
    if (!pause)
        return;
    pause.reset();
    Game().soundManager->Unmute();
    // If the video of request 3 ends when request 4 has already been made, request 4 stays in
    // progress and its screen goes on waiting.
    if (shown.number == asked.number)
    {
        adInProgress = hasAdSpinners = false;
        asked.adGroup = AdGroup::NONE;
    }
    shown = {};
}

#pragma once

#include "core/GameEventManager.h"
#include "core/PauseHold.h"
#include "services/RewardedAdProxy.h"

#include <optional>

class Offer;

enum class AdGroup : int
{
    ENERGY_AD = 0,
    SHOP_AD,
    NONE
};

/// Rewarded videos: shows one on request, pays its reward, and tells the screen that asked how it ended.
class AdManager : public Component, public GameEventReceiver, private RewardedAdListener
{
public:
    static constexpr float REQUEST_TIMEOUT = 10.0f;

    AdManager();
    ~AdManager() override;

    /// The stand-in, on the manager's own object.
    RewardedAdProxy* proxy = nullptr;

    void Init();
    /// From the step after a request on, so that whoever hears the same event can still begin to wait.
    bool HasAdInProgress() const { return adInProgress && progressTick > 0; }

    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;

private:
    struct Request
    {
        AdGroup adGroup = AdGroup::NONE;
        Ref<Offer> shopOffer;
        int number = 0;

        void TellFailed() const;
        void TellOver() const;
    };

    void StartRequest(AdGroup group, Offer* offer);
    void RemoveAdSpinner();
    void PayReward();
    void EndVideo();

    void OnError() override;
    void OnLoaded() override;
    void OnShown() override;
    void OnReward() override { PayReward(); }
    void OnClosed() override;
    void OnVideoError() override;

    Request asked;
    Request shown; // may be an older one: a video can outlast its request
    bool adInProgress = false;
    bool hasAdSpinners = false; // the screen that asked is waiting
    int progressTick = 0;
    float requestTimeout = 0.0f;
    std::optional<PauseHold> pause;
};

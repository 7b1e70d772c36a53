#pragma once

#include "engine/Scene.h"
#include "services/RewardedAdProxy.h"
#include "ui/toolkit/TouchShield.h"

#include <deque>

class TextRenderer;

/// Stands in for a service of videos: a picture of our own over the whole screen while some seconds are counted down.
class DesktopVideos : public Component, public RewardedAdProxy, public TouchShield
{
public:
    enum class Outcome
    {
        PLAYS,
        DOES_NOT_LOAD,
        NOT_READY,
        BREAKS_OFF,
        SILENCE
    };

    // What the next video does.
    Outcome outcome = Outcome::PLAYS;
    float length = 5.0f;

    /// While a video runs.
    Link<SceneObject> card;
    Link<SceneObject> closeButton;

    void Init(const std::string& applicationId, RewardedAdListener& listener) override;
    void LoadRewardAd(const std::string& placement) override;
    void ShowRewardAd(const std::string& placement) override;
    bool TakeBackKey() override;

    void OnStep(float seconds) override;

    // Nothing behind a video is touched.
    bool OnClick(float x, float y) override;
    bool OnPinchZoom(float, float, float) override { return true; }

private:
    using Answer = void (RewardedAdListener::*)();

    void OpenCard();
    void ShowTimeLeft();
    void End(std::initializer_list<Answer> last);

    RewardedAdListener* listener = nullptr; // on the same object
    std::deque<Answer> answers;
    float played = 0.0f;
    Link<SceneObject> picture;
    Link<TextRenderer> count;
};

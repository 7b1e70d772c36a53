#pragma once

#include <string>

/// Hears what becomes of a video that was asked for; always on a later step.
class RewardedAdListener
{
public:
    virtual ~RewardedAdListener() = default;
    virtual void OnError() = 0;
    virtual void OnLoaded() = 0;
    virtual void OnShown() = 0;
    virtual void OnReward() = 0;
    /// After the reward, or without one.
    virtual void OnClosed() = 0;
    virtual void OnVideoError() = 0;
};

/// An outside service that shows videos for a reward.
class RewardedAdProxy
{
public:
    virtual ~RewardedAdProxy() = default;
    virtual void Init(const std::string& applicationId, RewardedAdListener& listener) = 0;
    virtual void LoadRewardAd(const std::string& placement) = 0;
    /// Does nothing when the video isn't ready.
    virtual void ShowRewardAd(const std::string& placement) = 0;
    /// Whether a video was running, which the key has closed.
    virtual bool TakeBackKey() = 0;
};

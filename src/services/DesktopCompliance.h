#pragma once

#include "engine/Scene.h"
#include "services/ComplianceService.h"

#include <deque>
#include <optional>

/// Stands in for the service of age and play time: it lets everybody play and buy, and asks for no name or age. When it
/// is told to hold the game all the same, it says so for as long as that lasts.
class DesktopCompliance : public Component, public ComplianceService
{
public:
    // What it answers; nothing is silence.
    std::optional<int> loginCode = MAY_PLAY;
    std::optional<int> spendingStatus = 0;
    bool spendingCheckFails = false;

    // What it was told.
    std::string playerId;
    int logins = 0;
    int64_t spent = 0;
    bool isInGame = false;

    /// Says that by itself, as the service does when the player's time is up.
    void Announce(int code, const std::string& description = {});
    void Fail(const std::string& text);

    void Init(const Configuration& configuration, Result result, Failure failure) override;
    void StartUp(const std::string& id) override;
    void LogOut() override { playerId.clear(); }
    void EnterGame() override { isInGame = true; }
    void LeaveGame() override { isInGame = false; }
    void CheckSpendingLimit(int64_t amount, Result result, Failure failure) override;
    void ReportSpending(int64_t amount, Failure) override { spent += amount; }

    void OnStep(float seconds) override;

private:
    void ShowNotice(bool shown);

    Result onResult;
    Failure onFailure;
    std::deque<std::function<void()>> answers;
    Link<SceneObject> notice;
};

#pragma once

#include "engine/Scene.h"

#include <optional>
#include <string>

class ComplianceService;

/// In the Chinese edition a service of age and play time decides whether the player may start, play on and pay. In the
/// others all is free. The player is known to it by an anonymous id that is made once.
class AntiAddictionManager : public Component
{
public:
    bool blockStart = false; // holds the loading
    bool blockGame = false;  // counts as a pause
    bool addictionSdkActive = false;
    std::string myId;
    /// The stand-in, on the manager's own object; only while the service is active.
    ComplianceService* service = nullptr;

    void Init();
    void HandlePause(bool paused);
    bool IsBlockStart() const { return blockStart; }
    bool IsBlockGame() const { return blockGame; }
    /// The gate before a purchase: hands the product on to the store, or ends the wait for it.
    void RequestPurchase(const std::string& product);

    void OnStep(float seconds) override;

private:
    void Login();
    void SwitchLogin();
    void OnResult(int code, const std::string& description);
    void AllowPurchase(int64_t amount);
    void RefusePurchase(const std::string& reason);

    std::string requestedPurchase;
    bool hasPurchaseRequest = false;
    int loginWaitTime = 0;             // steps
    std::optional<float> restartDelay; // seconds until a forced new start
    std::string visualLog;             // the service's words, shown at the next step
};

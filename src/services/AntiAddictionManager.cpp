/*
 * Asks a compliance service whether the player of the Chinese edition may play and spend; other
 * editions only get an id and buy directly. Init connects the callbacks, OnStep counts down to
 * Login, and OnResult turns the answers into blockStart and blockGame. Texts from the callbacks
 * wait in visualLog until OnStep shows them. A purchase waits in requestedPurchase until the limit
 * check has been answered.
 */
#include "services/AntiAddictionManager.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "services/AnalyticsManager.h"
#include "services/DesktopCompliance.h"
#include "shop/IAPManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <random>

namespace
{
constexpr int LOGIN_STEP = 51;
constexpr const char *ID_PREFERENCE = "myGuid", *NO_ID = "none";

/// From the system's generator: two players with the same seed are still two players.
std::string MakeAndKeepId()
{
    constexpr int DIGITS = 32;
    std::random_device device;
    std::string id;
    while (id.size() < DIGITS)
        id += "0123456789abcdef"[device() % 16];
    Preferences& preferences = Engine::Get().preferences;
    preferences.SetString(ID_PREFERENCE, id);
    preferences.Flush();
    return id;
}
}

void AntiAddictionManager::Init()
{
    addictionSdkActive = Game().edition.CHINESE_VERSION;
    // The Chinese edition starts blocked until the service answers MAY_PLAY.
    blockStart = addictionSdkActive;
    blockGame = false;
    loginWaitTime = 0;
    if (!addictionSdkActive)
        return;
    // Init runs again after a restart, and the component must not be added twice.
    if (!service)
        service = &sceneObject->Add<DesktopCompliance>();
    service->Init(
        { Engine::Get().preferences.GetString("compliance_game_id") },
        [this](int code, const std::string& description) { OnResult(code, description); },
        [this](const std::string& text) {
            visualLog = text;
            blockGame = true;
        });
    // Starting counts as entering the game, just like coming back from a pause.
    HandlePause(false);
}

void AntiAddictionManager::HandlePause(bool paused)
{
    if (addictionSdkActive && paused)
        service->LeaveGame();
    else if (addictionSdkActive)
        service->EnterGame();
}

void AntiAddictionManager::OnStep(float seconds)
{
    if (!visualLog.empty())
        InfoTouchText::Toast(std::exchange(visualLog, {}), 0.15f, 3.0f);
    // Counts steps, not seconds: Login comes on the 51st, and the counter then rests there until
    // something sets it back to 0.
    if (loginWaitTime < LOGIN_STEP && ++loginWaitTime == LOGIN_STEP)
        Login();
    if (restartDelay && (*restartDelay -= seconds) <= 0.0f)
    {
        restartDelay.reset();
        Init();
    }
}

void AntiAddictionManager::Login()
{
    myId = Engine::Get().preferences.GetString(ID_PREFERENCE, NO_ID);
    if (myId == NO_ID)
    {
        myId = MakeAndKeepId();
        if (AnalyticsManager* analytics = Game().analyticsManager; analytics && analytics->sdkStarted)
            analytics->service->SetCustomerUserId(myId);
    }
    if (addictionSdkActive)
        service->StartUp(myId);
}

void AntiAddictionManager::SwitchLogin()
{
    // Replaces the stored id, so later logins use the new one too.
    myId = MakeAndKeepId();
    service->StartUp(myId);
}

void AntiAddictionManager::OnResult(int code, const std::string& description)
{
    constexpr float RESTART_AFTER = 0.5f;
    // Checked before the code, whatever that is. The restart is left to OnStep, so Init doesn't
    // run inside the service's own callback.
    if (description.find("code=400") != description.npos)
    {
        service->LogOut();
        restartDelay = RESTART_AFTER;
        return;
    }
    switch (code)
    {
    case ComplianceService::MAY_PLAY:
        blockStart = blockGame = false;
        break;
    case ComplianceService::LOGGED_OUT:
    case ComplianceService::SWITCH_ACCOUNT:
        SwitchLogin();
        break;
    case ComplianceService::CHECK_LEFT_OPEN:
        // Lets OnStep log in again after another 51 steps; until an answer allows play, the game
        // is blocked as when time is up.
        loginWaitTime = 0;
        [[fallthrough]];
    case ComplianceService::TIME_IS_UP:
        blockGame = true;
        break;
    }
}

// ---- Spending

void AntiAddictionManager::RequestPurchase(const std::string& product)
{
    if (!addictionSdkActive)
        return Game().iapManager->store->Buy(product);
    requestedPurchase = product;
    hasPurchaseRequest = true;
    // In hundredths: a price of 30 is checked as 3000, and the same amount is reported after the
    // purchase.
    const int64_t amount = 100 * static_cast<int64_t>(Game().iapManager->GetPriceForOrder(product));
    service->CheckSpendingLimit(
        amount,
        [this, amount](int status, const std::string& description) {
            status == 0 ? AllowPurchase(amount) : RefusePurchase(description);
        },
        [this](const std::string& text) { RefusePurchase(text); });
}

void AntiAddictionManager::AllowPurchase(int64_t amount)
{
    // Uses the request up, so a second answer to the same check buys nothing.
    if (!std::exchange(hasPurchaseRequest, false))
        return;
    Game().iapManager->store->Buy(requestedPurchase);
    service->ReportSpending(amount, [this](const std::string& text) { visualLog = text; });
}

void AntiAddictionManager::RefusePurchase(const std::string& reason)
{
    // The reason is shown in any case, but the pending state is only lifted for a request that was
    // still open.
    visualLog = reason;
    if (std::exchange(hasPurchaseRequest, false))
        Game().SetPurchasePending(false);
}

#pragma once

#include <cstdint>
#include <functional>
#include <string>

/// An outside service that decides by age and time played who may play and pay. It answers on a later step.
class ComplianceService
{
public:
    enum Code
    {
        MAY_PLAY = 500,
        LOGGED_OUT = 1000,
        SWITCH_ACCOUNT = 1001,
        TIME_IS_UP = 1030,
        CHECK_LEFT_OPEN = 9002
    };
    struct Configuration
    {
        std::string gameIdentifier;
        bool limitPlayTime = true, limitSpending = true, switchAccounts = false;
    };
    using Result = std::function<void(int code, const std::string& description)>;
    using Failure = std::function<void(const std::string& text)>;

    virtual ~ComplianceService() = default;
    virtual void Init(const Configuration& configuration, Result result, Failure failure) = 0;
    virtual void StartUp(const std::string& playerId) = 0;
    virtual void LogOut() = 0;
    virtual void EnterGame() = 0;
    virtual void LeaveGame() = 0;
    /// Amounts are hundredths of the currency. The code of the answer is 0 when the player may spend that much.
    virtual void CheckSpendingLimit(int64_t amount, Result result, Failure failure) = 0;
    virtual void ReportSpending(int64_t amount, Failure failure) = 0;
};

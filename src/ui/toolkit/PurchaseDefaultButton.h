#pragma once

#include "core/player/Currency.h"
#include "ui/toolkit/DefaultButton.h"

class AchievementData;
class EmployeeData;

/// The button of everything that costs something. It turns grey while the player can't pay, and a tap then says what is
/// missing in place of sending its event. It takes no price: whoever handles the event pays, and checks again.
class PurchaseDefaultButton : public DefaultButton
{
public:
    void SetCosts(int value, Currency c);
    /// Also needs so many of the employee's free training points.
    void SetTrainingCosts(int value, EmployeeData* employee);
    /// Also needs that the achievement is achieved and the statue stands high enough for it.
    void SetAchievementCondition(AchievementData* achievement);
    void UpdateVisibleAffordable();
    void ForceRefreshVisibleAffordable() { gfxSetUsed = -1; }

    void Update(float seconds) override;
    bool OnClick(float x, float y) override;

    int costs = 0;
    Currency currency = Currency::NONE;
    int trainingCosts = 0;
    Link<EmployeeData> employeeData;
    Link<AchievementData> achievementData;
    int gfxSetUsed = 0; // look painted last: 0 affordable, 1 not affordable, -1 none yet

private:
    bool IsAffordable() const;
    bool HasTrainingPoints() const;
    bool IsStatueHighEnough() const;
    void ExplainWhatIsMissing() const;
};

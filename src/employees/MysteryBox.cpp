/*
 * Turns spare training points into a chest. Points are first only marked on the employees and
 * summed by quality, and each change recalculates what the box would give. Collecting takes the
 * marked points away, restarts the wait and clears the marks. The wait is derived from one stored
 * start time, which a paid skip moves into the past.
 */
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <cmath>

namespace
{
// Limit for the points of all employees together, not for each one.
constexpr int MOST_POINTS = 999;

/// The counter that an employee's points go into; royal employees have none.
int* InputFor(EmployeeManager& box, const EmployeeData& employee)
{
    switch (employee.qualityLevel)
    {
    case EmployeeData::QUALITY_COMMON:
        return &box.mysteryBoxInputNormal;
    case EmployeeData::QUALITY_RARE:
        return &box.mysteryBoxInputExpert;
    case EmployeeData::QUALITY_ROYAL:
        return nullptr;
    default:
        return &box.mysteryBoxInputLegendary;
    }
}

void MovePoints(EmployeeManager& box, EmployeeData& employee, int amount)
{
    employee.markedForMysteryBox += amount;
    // Without a counter the points still count towards the total, but add nothing to the worth of
    // the box.
    if (int* input = InputFor(box, employee))
        *input += amount;
    box.mysteryBoxInputTotal += amount;
    box.UpdateMysteryBoxOutput();
}

int RoundGold(int gold)
{
    // Up to 1000 gold stays exact, above that it drops to full hundreds, and above 10000 to full
    // thousands: 1980 becomes 1900, 12340 becomes 12000.
    if (gold > 1000)
        gold = gold / 100 * 100;
    return gold > 10000 ? gold / 1000 * 1000 : gold;
}
}

void EmployeeManager::AddToMysteryBox(EmployeeData& employee, int amount)
{
    // Cuts the amount to the room left: with 995 points in the box, a request for 10 adds 4. A
    // full box gives 0 and returns without a sound.
    amount = std::min(amount, MOST_POINTS - mysteryBoxInputTotal);
    if (amount <= 0)
        return;
    MovePoints(*this, employee, amount);
    PlaySFX(SFX::PLOPP_1);
}

void EmployeeManager::RemoveFromMysteryBox(EmployeeData& employee, int amount)
{
    MovePoints(*this, employee, -amount);
}

void EmployeeManager::UpdateMysteryBoxOutput()
{
    // Each quality is paid from what the better one left over, and the integer divisions drop
    // remainders before the factor applies. With 100 normal, 20 expert and 4 legendary points the
    // worth is 420: 8400 gold, 2 legendary (4 * 0.5555), then 220 left for 5 expert (18 * 0.3333
    // stays just below 6), then 160 left for 26 normal.
    int worth = mysteryBoxInputNormal + 6 * mysteryBoxInputExpert + 50 * mysteryBoxInputLegendary;
    mysteryBoxOutputGold = RoundGold(20 * worth);
    mysteryBoxOutputLegendary = static_cast<int>(std::floor((worth / 100) * 0.5555f));
    worth -= 100 * mysteryBoxOutputLegendary;
    mysteryBoxOutputExpert = static_cast<int>(std::floor((worth / 12) * 0.3333f));
    worth -= 12 * mysteryBoxOutputExpert;
    mysteryBoxOutputNormal = static_cast<int>(std::floor((worth / 2) * 0.3333f));
}

void EmployeeManager::ResetMysteryBox()
{
    for (EmployeeData* employee : employeeList)
        employee->markedForMysteryBox = 0;
    mysteryBoxInputTotal = mysteryBoxInputNormal = mysteryBoxInputExpert = mysteryBoxInputLegendary = 0;
    UpdateMysteryBoxOutput();
}

void EmployeeManager::CollectMysteryBox()
{
    auto chest = Make<TreasureData>();
    chest->CreateMysteryChest();
    for (EmployeeData* employee : employeeList)
    {
        if (employee->markedForMysteryBox == 0)
            continue;
        // Until now the points were only marked; here the employee really loses them. The badge
        // goes only if none remain.
        employee->pointsAvailable -= employee->markedForMysteryBox;
        if (employee->pointsAvailable > 0)
            continue;
        employee->isUpgradableNotify = false;
        SendEvent(GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, employee);
    }
    mysteryBoxTimeTick = GameManager::Now();
    mysteryBoxMode = false;
    mysteryBoxNotified = false;
    // Has to follow the loop, because it clears the marks that the loop subtracts.
    ResetMysteryBox();
    Game().CreateTreasureCollect(chest);
}

std::string EmployeeManager::GetMysteryBoxOutputString() const
{
    if (mysteryBoxInputTotal == 0)
        return GetText("MYSTERY_BOX_FILL_START");
    // The first quality that yields nothing picks the text. Normal ones start at a worth of 8,
    // expert ones at 48 and legendary ones at 200, so a better quality never appears without the
    // lesser ones.
    const char* key = mysteryBoxOutputNormal == 0      ? "MYSTERY_BOX_FILL_0"
                      : mysteryBoxOutputExpert == 0    ? "MYSTERY_BOX_FILL_1"
                      : mysteryBoxOutputLegendary == 0 ? "MYSTERY_BOX_FILL_2"
                                                       : "MYSTERY_BOX_FILL_3";
    return GetText(key, { { "$NR1", HUDManager::GetNumberText(mysteryBoxInputTotal) },
                          { "$NR2", HUDManager::GetNumberText(mysteryBoxOutputNormal) },
                          { "$NR3", HUDManager::GetNumberText(mysteryBoxOutputGold) },
                          { "$NR4", HUDManager::GetNumberText(mysteryBoxOutputExpert) },
                          { "$NR5", HUDManager::GetNumberText(mysteryBoxOutputLegendary) } });
}

int EmployeeManager::GetSecondsToMysteryBox() const
{
    // Of the 28800 seconds, 10000 passed leave 18800; once the wait is over the result stays 0.
    const int64_t left = static_cast<int64_t>(MYSTERY_BOX_TIME) - PlayerData::SecondsSince(mysteryBoxTimeTick);
    return static_cast<int>(std::max<int64_t>(left, 0));
}

/// The player pays for the rest of the wait. When the wait has ended meanwhile, there is nothing to pay.
void EmployeeManager::OnEventReceived(const GameEvent& event)
{
    if (event.eventType != GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID)
        return;
    if (!Pay(Currency::DIAMONDS, GetDiamondsToSkip(GetSecondsToMysteryBox())))
        return;
    // Longer than MYSTERY_BOX_TIME, so GetSecondsToMysteryBox gives 0 afterwards. The start time
    // must move before the event is sent, or its handler would ask for payment again.
    constexpr int LONGER_THAN_ANY_WAIT = 86401; // seconds
    mysteryBoxTimeTick = GameManager::Now() - LONGER_THAN_ANY_WAIT * PlayerData::TICKS_TO_SECOND;
    SendEvent(GAME_EVENT_START_MYSTERY_CHEST);
}

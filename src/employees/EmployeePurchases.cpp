/*
 * Carries out what the player buys for an employee: hiring, a training point, the rest of a royal
 * level, or a super trader improvement. Each purchase tests its conditions before anything is
 * taken, so a refusal leaves the employee as it was. Once the price is settled the employee
 * changes, and sounds, events and reports follow. Hiring also withdraws running offers for the
 * same employee.
 */
#include "employees/EmployeePurchases.h"

#include "core/GameManager.h"
#include "core/player/Offer.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "services/AnalyticsManager.h"

namespace
{
/// Offers that the new employee makes pointless.
void CloseOffersOf(const EmployeeData& employee)
{
    PlayerData& player = *Game().playerData;
    if (employee.uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA)
    {
        SendEvent(GAME_EVENT_REMOVE_EMPLOYEE_SPECIAL_OFFER);
        player.EndSantaOffer();
    }
    else if (employee.IsSuperTrader() && employee.uniqueID == player.lastSuperTraderOffer &&
             player.superTraderOfferRunning)
    {
        SendEvent(GAME_EVENT_REMOVE_EMPLOYEE_SPECIAL_OFFER);
        player.EndSuperTraderOffer();
    }
}

void CloseSeasonOffersOf(const EmployeeData& employee)
{
    for (const Ref<Offer>& offer : Game().playerData->seasonOfferList)
        if (offer && !offer->purchased && offer->offerType == OfferType::OFFER_TYPE_NEW_EMPLOYEE &&
            offer->offerDetail == employee.uniqueID)
        {
            // The loop skips purchased offers, so setting this also keeps a later pass from
            // sending the clean-up event twice.
            offer->purchased = true;
            offer->removeTimer = 2;
            SendEvent(GAME_EVENT_BUY_SEASON_OFFER_CLEAN_UP, offer);
        }
}

bool PayToHire(EmployeeData& employee)
{
    // A free pick goes before any price: a super trader uses one up and no currency is touched, so
    // the follow-ups below, which depend on the currency, don't run.
    if (IsFreePick(employee))
    {
        --Game().playerData->stFreePicksAvailable;
        return true;
    }
    const int price = employee.GetInstantUnlockCost();
    const Currency currency = employee.GetInstantUnlockCurrency();
    if (!Pay(currency, price))
        return false;
    if (currency == Currency::DIAMONDS)
        Game().analyticsManager->SendEventBuyProduct("unlock_employee_t" + std::to_string(employee.qualityLevel),
                                                     price);
    if (currency == Currency::HONOR_POINTS)
        SendEvent(GAME_EVENT_BUY_HONOR_POINT_SHOP_EMPLOYEE_CONFIRM, &employee);
    if (currency == Currency::DARK_FLOWERS)
        CloseSeasonOffersOf(employee);
    return true;
}
}

void HireFromCard(EmployeeData& employee)
{
    // The collected test must stand first, since PayToHire already takes the price; a repeated
    // confirmation would otherwise charge again.
    if (employee.employeeCollected || !PayToHire(employee))
        return;
    employee.AddCollected(0);
    Game().employeeManager->SetEmployeeNotified(employee); // who hires somebody knows of them
    SendEvent(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH, &employee);
    PlaySFX(SFX::KACHING_2);
    PlaySFX(SFX::TREASURE_NEW);
    Game().employeeManager->UpdateNotCollectedCount();
    CloseOffersOf(employee);
}

void BuyTrainingPoint(EmployeeData& employee)
{
    const int price = employee.GetInstantBuyCost();
    // Pay stands last in the condition, so a player at the training limit isn't charged.
    if (employee.pointsAvailable >= Game().edition.MAX_TRAINING || !Pay(Currency::DIAMONDS, price))
        return;
    ++employee.pointsBought;
    ++employee.pointsAvailable;
    const std::string product = "buy_improve_employee_t" + std::to_string(employee.qualityLevel);
    Game().analyticsManager->SendEventBuyProduct(product, price);
    Game().analyticsManager->SendEventBuyProduct(product + "_" + std::to_string(price), price);
    PlaySFX(SFX::KACHING_2);
}

void BuyRoyalLevel(EmployeeData& employee, int level)
{
    const int price = EmployeeManager::GetRoyalLevelMaxDiamondCost(employee);
    // The level is the one the player was asked about. If progress has lifted the employee past it
    // meanwhile, the purchase lapses instead of paying for a different level.
    if (employee.level != level || price <= 0 || !Pay(Currency::DIAMONDS, price))
        return;
    // With 60 of 100 collected this adds 40. A castle bonus comes on top, so a little may carry
    // over into the next level.
    Game().employeeManager->AddRoyalValue(employee, employee.royalLevelMaxCollect - employee.royalLevelCollect);
    PlaySFX(SFX::KACHING_2);
}

void UseSuperTraderImprovement(EmployeeData& employee)
{
    constexpr int POINTS = 10;
    // A reference, so the decrement below changes the player's own count; using the last one also
    // switches the notification off.
    int& left = Game().playerData->stImprovementsAvailable;
    if (left <= 0)
        return;
    employee.pointsAvailable += POINTS;
    PlaySFX(SFX::KACHING_2);
    if (--left == 0)
        Game().employeeManager->SetSuperTraderNotification(false);
}

bool IsFreePick(const EmployeeData& employee)
{
    return employee.IsSuperTrader() && Game().playerData->stFreePicksAvailable > 0;
}

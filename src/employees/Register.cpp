/*
 * Connects the employee screens and events with the rest of the game at registration. Prefabs and
 * menu boxes are registered under their identifiers, so menus can create them by identifier. Card
 * events mostly open a confirmation dialog first; the purchase itself waits for a separate confirm
 * event.
 */
#include "city/screens/MenuForge.h"
#include "core/ConfirmDialogs.h"
#include "core/PrefabFactory.h"
#include "core/Reactions.h"
#include "core/Subsystems.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeePurchases.h"
#include "employees/requests/MenuComponentWorkerRequest.h"
#include "employees/requests/MenuComponentWorkerReward.h"
#include "employees/screens/EmployeeCard.h"
#include "employees/screens/MenuComponentAutoMove.h"
#include "employees/screens/MenuComponentEmployee.h"
#include "employees/screens/MenuEmployees.h"
#include "employees/screens/MenuEmployeeSelect.h"
#include "engine/Engine.h"

namespace
{
void RegisterCardEvents()
{
    On<EmployeeData>(GAME_EVENT_START_UPGRADE_EMPLOYEE,
                     [](EmployeeData& employee) { Game().CreateEmployeeCard(&employee); });
    On<EmployeeData>(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START,
                     [](EmployeeData& employee) { CreateMenuConfirmBuyEmployeeFromCard(&employee); });
    On<EmployeeData>(GAME_EVENT_BUY_ROYAL_UPGRADE_START,
                     [](EmployeeData& employee) { CreateMenuConfirmBuyRoyalUpgrade(&employee); });
    // Training starts at level 1, so an employee still there gets no question about taking it
    // back.
    On<EmployeeData>(GAME_EVENT_START_RESKILL_EMPLOYEE, [](EmployeeData& employee) {
        if (employee.level > 1)
            CreateMenuConfirmReskillEmployee(&employee);
    });
    On<EmployeeData>(GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT,
                     [](EmployeeData& employee) { CreateMenuConfirmUseSuperTraderImprovement(&employee); });
    // The one card event here that acts at once: the player has already agreed, and HireFromCard
    // checks again whether the hire is still possible.
    On<EmployeeData>(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM, HireFromCard);
}

void AskForMysteryBox()
{
    // Asks for payment only while the wait runs. The same event is sent again after a paid skip;
    // by then the seconds are 0 and no second dialog opens.
    if (const int seconds = Game().employeeManager->GetSecondsToMysteryBox(); seconds > 0)
        CreateMenuConfirmMysteryPaid(seconds);
}
}

void RegisterEmployees(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<MenuEmployees>(PrefabFactory::MENU_EMPLOYEES);
    prefabs.Register<EmployeeCard>(PrefabFactory::EMPLOYEE_CARD);
    prefabs.Register<MenuEmployeeSelect>(PrefabFactory::MENU_EMPLOYEE_SELECT);

    MenuForge::RegisterBox<MenuComponentAutoMove>(MenuElements::AUTO_MOVE);
    MenuForge::RegisterBox<MenuComponentEmployee>(MenuElements::EMPLOYEES);
    MenuForge::RegisterBox<MenuComponentWorkerRequest>(MenuElements::WORKER_REQUEST);
    MenuForge::RegisterBox<MenuComponentWorkerReward>(MenuElements::WORKER_REWARD);

    RegisterCardEvents();
    // This event carries no employee, so it uses the plain form of On.
    On(GAME_EVENT_START_MYSTERY_CHEST, AskForMysteryBox);
}

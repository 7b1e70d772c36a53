#include "city/screens/MenuForge.h"
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "employees/requests/MenuComponentWorkerRequest.h"
#include "employees/requests/MenuComponentWorkerReward.h"
#include "employees/screens/MenuComponentAutoMove.h"
#include "employees/screens/MenuComponentEmployee.h"
#include "employees/screens/MenuEmployeeSelect.h"
#include "engine/Engine.h"

void RegisterEmployees(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<MenuEmployeeSelect>(PrefabFactory::MENU_EMPLOYEE_SELECT);

    MenuForge::RegisterBox<MenuComponentAutoMove>(MenuElements::AUTO_MOVE);
    MenuForge::RegisterBox<MenuComponentEmployee>(MenuElements::EMPLOYEES);
    MenuForge::RegisterBox<MenuComponentWorkerRequest>(MenuElements::WORKER_REQUEST);
    MenuForge::RegisterBox<MenuComponentWorkerReward>(MenuElements::WORKER_REWARD);
}

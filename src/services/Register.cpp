/*
 * Registers two menu prefabs and the page events, so it has to run before either menu is created
 * or a page event is sent.
 */
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "services/Pages.h"
#include "services/screens/MenuConfig.h"
#include "services/screens/MenuLegal.h"

void RegisterServices(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    prefabs.Register<MenuConfig>(PrefabFactory::MENU_CONFIG);
    prefabs.Register<MenuLegal>(PrefabFactory::MENU_LEGAL);
    RegisterPages();
}

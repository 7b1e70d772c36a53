#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "quests/screens/MenuQuests.h"

void RegisterQuests(GameManager&)
{
    Engine::Get().scene.prefabs.Register<MenuQuests>(PrefabFactory::MENU_QUESTS);
}

/*
 * Links four quest and social menus to their prefab ids in the registry of the engine's scene, so
 * that each id stands for one menu class.
 */
#include "core/PrefabFactory.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "quests/challenges/MenuDailyChallengeOverview.h"
#include "quests/challenges/MenuDailyChallengeRewardList.h"
#include "quests/screens/MenuQuests.h"
#include "quests/screens/MenuSocial.h"

void RegisterQuests(GameManager&)
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    // Each id has to be paired with its own class here, as the pairing is made nowhere else in
    // this function.
    prefabs.Register<MenuQuests>(PrefabFactory::MENU_QUESTS);
    prefabs.Register<MenuSocial>(PrefabFactory::MENU_SOCIAL);
    prefabs.Register<MenuDailyChallengeRewardList>(PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST);
    prefabs.Register<MenuDailyChallengeOverview>(PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW);
}

/*
 * Makes the statue's three boxes known to the forge menu and, when a tab is picked there, shows or
 * hides the offer and the shop to match.
 */
#include "city/screens/MenuForge.h"
#include "core/Reactions.h"
#include "core/Subsystems.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/screens/MenuComponentAchievements.h"
#include "quests/screens/MenuComponentHonorPointsShop.h"
#include "quests/screens/MenuComponentStatueSelection.h"

namespace
{
void SelectStatue(int tab)
{
    const GameManager& game = Game();
    // The event may arrive with no forge menu open; menuBuilding is touched only once that is
    // ruled out.
    MenuForge* menu = game.IsMenuForgeActive() ? game.menuBuilding->Get<MenuForge>() : nullptr;
    if (!menu)
        return;
    const AchievementManager& achievements = *game.achievementManager;
    menu->ToggleStatueOffer(achievements.statueOfferRunning && tab == achievements.lastStatueOffer + 1);
    // Cards run from 0 to 4, so 5 is the tab after them.
    menu->ToggleHonorPointsShop(tab == AchievementManager::MAX_STATUE_LEVEL);
}
}

void RegisterStatue(GameManager&)
{
    MenuForge::RegisterBox<MenuComponentStatueSelection>(MenuElements::STATUE_SELECT);
    MenuForge::RegisterBox<MenuComponentAchievements>(MenuElements::ACHIEVEMENTS);
    MenuForge::RegisterBox<MenuComponentHonorPointsShop>(MenuElements::HONOR_POINTS_SHOP);
    On<Boxed<int>>(GAME_EVENT_SELECT_STATUE, [](const Boxed<int>& tab) { SelectStatue(tab.value); });
}

/*
 * Gives tests short ways to the honor points, achievements and shop items of the running game, and
 * a town whose statue stands at a chosen level; the ids asked for have to exist.
 */
#pragma once

#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "support/City.h"

inline AchievementManager& Honor()
{
    return *Game().achievementManager;
}

inline AchievementData& Achievement(int id)
{
    return *Honor().achievementByIDDict.at(id);
}

inline HonorPointsShopItem& ShopItem(int id)
{
    return **std::ranges::find(Honor().honorPointsShopList, id, [](const auto& item) { return item->uniqueID; });
}

/// The grown town, whose statue may be taken back to a lower level.
struct StatueTown : City
{
    StatueTown() : City(Town("grown")) { Steps(1); }
    // Building and manager each hold the level, so both are set. The last offer is put one below
    // it, 0 for level 1, and a running offer is stopped.
    explicit StatueTown(int level) : StatueTown()
    {
        Statue().level = Honor().statueLevel = Honor().statueSelected = level;
        Statue().levelXP = 0;
        Honor().lastStatueOffer = level - 1;
        Honor().StopStatueOffer();
    }

    BuildingData& Statue() const { return Find(BuildingType::STATUE); }
};

/*
 * Works out which tabs and buildings show a mark, mostly by asking the managers for their present
 * state. Two lists in the HintManager add what the state can't tell, and they work in opposite
 * ways: tabsWithNews holds tabs still to be looked at, buildingsSeen holds buildings already
 * looked at. So AddNews adds to the first list but erases from the second, and MarkAsSeen does the
 * reverse.
 */
#include "core/Marks.h"

#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

namespace
{
template <class Place>
bool Contains(const std::vector<Place>& places, Place place)
{
    return std::ranges::find(places, place) != places.end();
}

// ---- What waits on the tabs

bool HasOpenedChest()
{
    // The list may hold null for a place without a chest.
    return std::ranges::any_of(Game().playerData->treasures, [](const TreasureData* chest) {
        return chest && chest->isOpening && chest->GetSecondsToOpen() <= 0;
    });
}

bool HasSuperTraderToPick()
{
    return Game().playerData->stFreePicksAvailable > 0 && Game().employeeManager->superTradersAvailable > 0;
}

bool HasQuestReward(Tab tab)
{
    // A challenge belongs to the social tab and any other quest to the quest tab, so one reward
    // never marks both.
    return std::ranges::any_of(Game().questManager->slots, [&](const QuestData* quest) {
        return quest->HasReward() && quest->IsChallenge() == (tab == TAB_SOCIAL);
    });
}

// ---- What waits in buildings

bool HasAchievementToCollect()
{
    const AchievementManager& achievements = *Game().achievementManager;
    // An achievement above the statue's level doesn't count yet: one of level 3 brings no mark
    // while the statue is at 2.
    return std::ranges::any_of(achievements.achievementList, [&](const AchievementData* achievement) {
        return achievement->achieved && !achievement->collected && achievement->statueLevel <= achievements.statueLevel;
    });
}

bool HasNews(const BuildingData& building)
{
    if (building.bType == BuildingType::CASTLE)
        return std::ranges::any_of(building.inventoryList, [](const InventoryItemData* relic) { return relic->isNew; });
    if (building.bType == BuildingType::VAULT)
        return Game().employeeManager->workerRequestOffered;
    return building.bType == BuildingType::BOTANIST && building.specialFunctionCooldown == 0;
}
}

// ---- Tabs

bool HasMark(Tab tab)
{
    // News marks any tab, even those that the switch below doesn't know.
    if (Contains(Game().hintManager->tabsWithNews, tab))
        return true;
    switch (tab)
    {
    case TAB_EMPLOYEES:
        return Game().employeeManager->GetNotifyCount() > 0 || HasSuperTraderToPick();
    case TAB_QUESTS:
        return HasOpenedChest() || HasQuestReward(tab);
    case TAB_SOCIAL:
        return HasQuestReward(tab);
    default:
        return false;
    }
}

void AddNews(Tab tab)
{
    // The open tab gets no entry, and no tab gets a second one.
    if (std::vector<Tab>& news = Game().hintManager->tabsWithNews;
        tab != Game().GetCurrentTab() && !Contains(news, tab))
        news.push_back(tab);
}

void MarkAsSeen(Tab tab)
{
    std::erase(Game().hintManager->tabsWithNews, tab);
}

// ---- Buildings

bool BringsNews(BuildingType type)
{
    return type == BuildingType::CASTLE || type == BuildingType::STATUE || type == BuildingType::VAULT ||
           type == BuildingType::BOTANIST;
}

int GetMark(const BuildingData& building)
{
    // Such buildings have no news to remember; their behavior alone decides.
    if (!BringsNews(building.bType))
        return building.behavior->GetWarning();
    const EmployeeManager& employees = *Game().employeeManager;
    // The statue ignores buildingsSeen: its mark stays until the last reward within reach is
    // collected.
    if (building.bType == BuildingType::STATUE)
        return HasAchievementToCollect() ? 2 : 0;
    // A finished request keeps its mark even if the vault was looked at. It must be tested before
    // the list of seen buildings, which would otherwise hide it.
    if (building.bType == BuildingType::VAULT && employees.workerRequestStarted && employees.workerRequestEnded)
        return 2;
    if (!HasNews(building) || Contains(Game().hintManager->buildingsSeen, building.bType))
        return 0;
    return building.bType == BuildingType::VAULT ? 2 : 1;
}

void AddNews(BuildingType type)
{
    const BuildingData* open = Game().GetMenuForgeBuilding();
    // While the player has the menu of such a building open, it stays seen. In a paused game that
    // doesn't count, and the news is kept for later.
    if (!open || open->bType != type || Game().pauseState)
        std::erase(Game().hintManager->buildingsSeen, type);
}

void MarkAsSeen(BuildingType type)
{
    std::vector<BuildingType>& seen = Game().hintManager->buildingsSeen;
    // GetMark never looks up other types in this list, so they are left out.
    if (BringsNews(type) && !Contains(seen, type))
        seen.push_back(type);
}

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/Unicorn.h"
#include "items/TreasureData.h"
#include "support/LoadedGame.h"
#include "support/TownCheck.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace
{
/// What happens at the moment of the save, and how long it has been going on by then.
struct Moment
{
    const char* name;
    float seconds;
    void (*happens)();
};

void SendUnicorn()
{
    Unicorn& unicorn = *Game().cityMapManager->unicorn;
    unicorn.Pushed();
    unicorn.Pushed();
}

void CollectAllGold()
{
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        if (building->building && building->cachedGold > 0)
            building->building->StartGoldTransfer();
}

void SpawnVisitors()
{
    for (const NPCStyle style : { NPCStyle::CAT_BABY, NPCStyle::THIEF })
    {
        const Ref<NpcData> npc = Make<NpcData>();
        npc->npcStyle = style;
        Game().heroManager->SpawnNpc(npc, 5.5f, 6.0f);
    }
}

void BuildHouse()
{
    const Ref<BuildingData> plot = Game().buildingManager->GetFreeCitySpace();
    Game().buildingManager->RemoveBuilding(plot);
    Game().buildingManager->CreateBuilding(plot->positionX, plot->positionY, BuildingType::TEMPLE, plot->buildingSlotID,
                                           false);
}

void QueueChest()
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreatePracticeChest();
    Game().playerData->queuedTreasureCollect.push_back(chest);
}

const Moment MOMENTS[] = {
    { "heroes walk, wait, buy and fight", 0.0f, [] {} },
    { "a little later", 1.3f, [] {} },
    { "and again", 2.2f, [] {} },
    { "a villain is in the queue", 0.0f,
      [] { Game().heroManager->AddToSpawningQueue(HeroFactory().CreateHero(true)); } },
    { "the villain is in town", 20.0f, [] {} },
    { "gold flies into the purse", 0.6f, CollectAllGold },
    { "plants grow", 5.0f, [] { Game().heroManager->SpawnPlants(9, 4, 200.0f, 0.75f); } },
    { "a kitten and a thief are about", 2.0f, SpawnVisitors },
    { "a house rises", 0.5f, BuildHouse },
    { "double gold", 3.0f, [] { Game().playerData->AddBonusGoldTime(600.0f); } },
    { "a chest waits for its screen", 0.1f, QueueChest },
    { "a new level is celebrated", 1.0f, [] { Game().CreateLevelUpScreen(); } },
    { "a hero decides to leave", 0.5f, [] { Game().heroManager->heroList.front()->requestLeaveCity = true; } },
    { "the unicorn starts", 0.4f, SendUnicorn },
};

/// Without the numbers that may change in a load: how often was saved and whether in a pause, how long ago offers
/// ended, when kittens were petted, the monster of a fight that has left its dungeon already, and that the recruiter
/// begins his talk again.
std::string WithoutCounters(std::string json)
{
    for (const char* name : { "lastActionTime", "saveGameCounter", "saveGamePaused", "checkSum", "offerDuration",
                              "combatMonsterDataUniqueID", "unicornReachedHerosTrigger" })
        for (size_t at = 0; (at = json.find("\"" + std::string(name) + "\":", at)) != json.npos;)
            json.erase(at, json.find_first_of(",}", at) - at);
    return json;
}

/// Everything that the game knows about itself.
std::vector<std::pair<std::string, std::string>> Write()
{
    SaveGame save;
    EXPECT_TRUE(save.Save(SaveGame::SAVE_SLOT_1));
    return {
        { "player", WithoutCounters(save.jsonPlayerData) },
        { "buildings", WithoutCounters(save.jsonBuildings) },
        { "employees", save.jsonEmployees },
        { "heroes", WithoutCounters(save.jsonHeroData) },
        { "quests", save.jsonQuest },
        { "achievements", save.jsonAchievements },
    };
}

/// The surroundings of the first difference.
std::string Difference(const std::string& before, const std::string& after)
{
    const auto at = std::ranges::mismatch(before, after).in1 - before.begin();
    const size_t from = std::max<long>(at - 60, 0);
    return before == after ? "" : before.substr(from, 100) + "\n   is now\n" + after.substr(from, 100);
}
}

TEST(Moments, TheTownGoesOnAfterALoadAsIfNothingHadHappened)
{
    StartOptions options;
    options.town = "grown";
    LoadedGame game(options);
    game.Seconds(90);
    for (const Moment& moment : MOMENTS)
    {
        SCOPED_TRACE(moment.name);
        moment.happens();
        game.Seconds(moment.seconds);
        const auto before = Write();
        ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
        Game().Resume();
        EXPECT_TRUE(Game().inputControlManager->IsRegistered(Game().bottomBarManager.Get())) << "The tabs are back";
        const auto after = Write();
        for (size_t i = 0; i < before.size(); ++i)
            EXPECT_EQ(Difference(before[i].second, after[i].second), "") << before[i].first;
        for (int second = 0; second < 3; ++second)
        {
            game.Seconds(1);
            EXPECT_EQ(TownCheck().Look(1.0f), "");
        }
    }
}

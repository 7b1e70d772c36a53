#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/BuildingOverlays.h"
#include "city/CityMapManager.h"
#include "core/Marks.h"
#include "core/PauseHold.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "engine/Text.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/Unicorn.h"
#include "items/TreasureData.h"
#include "quests/QuestHelp.h"
#include "quests/StatueHelp.h"
#include "support/Shortcuts.h"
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

/// Something that waits for the player, and where.
struct Waiting
{
    const char* name;
    Tab tab; // of the city: over that building
    BuildingType building;
    void (*comes)();
    void (*isCollected)(); // while its place is open
};

BuildingData& Find(BuildingType type)
{
    return *Game().buildingManager->GetBuildingByType(type);
}

void FinishWorkerRequest()
{
    EmployeeManager& employees = *Game().employeeManager;
    employees.StartWorkerRequest();
    employees.workerRequestDuration = 0.0f;
}

void FightTillPlantsAreReady()
{
    BuildingData& botanist = Find(BuildingType::BOTANIST);
    botanist.specialFunctionCooldown = 1;
    botanist.ReduceSpecialFunctionCooldown();
}

void AddOpenedChest()
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreateWoodenChest(10, -1.0f);
    Game().playerData->AddTreasure(chest);
    chest->StartOpenChest(0);
    chest->openingTime = 0;
}

void EndDay()
{
    --Quests().dailyChallengeRewardDay;
    Quests().GetDailyQuest()->dailyChallengeEndTime = GameManager::Now() - 2 * TICKS_PER_SECOND;
}

template <int ID>
void Collect()
{
    SendEvent(GAME_EVENT_COMPLETE_ACHIEVEMENT, &Achievement(ID));
}

// clang-format off
constexpr Waiting WAITING[] = {
    { "an achievement",     TAB_MY_CITY,   BuildingType::STATUE, [] { Achievement(35).achieved = true; }, Collect<35> },
    { "another one",        TAB_MY_CITY,   BuildingType::STATUE, [] { Achievement(38).achieved = true; }, Collect<38> },
    { "a new relic",        TAB_MY_CITY,   BuildingType::CASTLE, [] { Game().buildingManager->AddSuperVillainRelic(HeroFactory().CreateHero(true)); }, [] {} },
    { "a finished request", TAB_MY_CITY,   BuildingType::VAULT,  FinishWorkerRequest, [] { Game().employeeManager->CollectWorkerRequestWorkerPoints(1.0f); } },
    { "plants to call",     TAB_MY_CITY,   BuildingType::BOTANIST, FightTillPlantsAreReady, [] {} },
    { "a solved quest",     TAB_QUESTS,    {}, [] { Solve(*Quests().GetRegularQuest()); }, [] { SendEvent(GAME_EVENT_CONFIRM_FINISH_QUEST, Quests().GetRegularQuest()); } },
    { "an opened chest",    TAB_QUESTS,    {}, AddOpenedChest, [] { Game().playerData->RemoveTreasure(0); } },
    { "the daily prizes",   TAB_SOCIAL,    {}, EndDay, [] { Quests().FinishQuest(*Quests().GetDailyQuest()); Game().CloseAllScreens(); } },
    { "new training",       TAB_EMPLOYEES, {}, [] { Employee(0).AddCollected(5); }, [] {} },
    { "a new offer",        TAB_SHOP,      {}, [] { Game().playerData->AddSpecialOffer(UniqueOfferType::TREASURE_GOBLIN); }, [] {} },
    { "a trader to choose", TAB_EMPLOYEES, {}, [] { Player().stFreePicksAvailable = 1; }, [] {} },
};
// clang-format on

bool HasExclamationMark(const SceneObject& object)
{
    const TextRenderer* text = object.Get<TextRenderer>();
    return object.IsActive() &&
           ((text && text->GetText() == "!") ||
            std::ranges::any_of(object.Children(), [](const auto& c) { return HasExclamationMark(*c); }));
}

bool IsMarked(const Waiting& thing)
{
    if (thing.tab != TAB_MY_CITY)
        return HasExclamationMark(*Game().bottomBarManager->sceneObject->Children()[0]->Children()[thing.tab]);
    const Vector3 place = Find(thing.building).building->sceneObject->Position();
    for (const Ref<SceneObject>& sign : Game().cityMapManager->cityMapHolder->Children())
        if (sign->Get<BuildingWarning>() && sign->Position().x == place.x && sign->Position().y == place.y + 200.0f)
        {
            const SceneObject& picture = *sign->Children()[0]; // a crate where goods are missing
            return picture.IsActive() && HasExclamationMark(picture) == BringsNews(thing.building);
        }
    return false;
}

/// Goes there, does it, waits for what comes next, and returns.
void Visit(Driver& game, const Waiting& thing, void (*does)())
{
    if (thing.tab == TAB_MY_CITY)
        Game().UpdateOrCreateBuildingMenu(&Find(thing.building), true);
    else
        Game().bottomBarManager->SwitchTab(thing.tab);
    game.Seconds(1);
    does();
    game.Seconds(8);
    if (thing.tab == TAB_MY_CITY)
        SendEvent(GAME_EVENT_CLOSE_BUILDING_MENU);
    Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
    game.Seconds(1);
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

TEST(Moments, WhatWaitsIsMarkedAlsoAfterARestart)
{
    City game(City::Town("grown"));
    game.Seconds(5);
    for (AchievementData* achievement : Honor().achievementList)
        achievement->achieved = achievement->collected = achievement->uniqueID != 35 && achievement->uniqueID != 38;
    for (EmployeeData* employee : Game().employeeManager->employeeList)
        employee->level = std::max(employee->level, employee->royalMaxLevel); // no royal level comes in between
    for (const Waiting& thing : WAITING)
        Visit(game, thing, [] {});

    // Two things at a time: the next one comes before the last one is collected.
    std::vector<const Waiting*> waiting;
    const auto check = [&](const char* when) {
        for (const Waiting& place : WAITING)
            EXPECT_EQ(IsMarked(place), std::ranges::any_of(waiting,
                                                           [&](const Waiting* thing) {
                                                               return thing->tab == place.tab &&
                                                                      thing->building == place.building;
                                                           }))
                << when << ": " << place.name;
    };
    for (const Waiting& thing : WAITING)
    {
        SCOPED_TRACE(thing.name);
        thing.comes();
        waiting.push_back(&thing);
        game.Seconds(2);
        check("it has come");
        game.SaveAndRestart();
        game.Seconds(2);
        check("after a restart");
        if (waiting.size() < 2)
            continue;
        Visit(game, *waiting[0], waiting[0]->isCollected);
        waiting.erase(waiting.begin());
        check("the one before is collected");
    }

    BuildingData& botanist = Find(BuildingType::BOTANIST);
    botanist.specialFunctionCooldown = 1;
    Game().UpdateOrCreateBuildingMenu(&botanist, true);
    game.Away(3600);
    game.Seconds(2);
    EXPECT_GT(GetMark(botanist), 0) << "Nobody saw it in the menu that was open then";
}

TEST(Moments, EmptyShelvesAreSignedAtOnceAndAfterARestart)
{
    constexpr BuildingType TYPES[] = { BuildingType::ARMOR_SMITH, BuildingType::GOBLIN_FARM, BuildingType::DUNGEON_2 };
    LoadedGame game({ .town = "grown" });
    const PauseHold hold; // nobody makes new goods
    for (const BuildingType type : TYPES)
        while (!Find(type).inventoryList.empty())
            Find(type).RemoveInventoryItem(0);
    for (const char* when : { "at once", "after a restart" })
    {
        game.Seconds(2);
        for (const BuildingType type : TYPES)
            EXPECT_TRUE(IsMarked({ .tab = TAB_MY_CITY, .building = type })) << when << ": " << static_cast<int>(type);
        game.SaveAndRestart();
    }
}

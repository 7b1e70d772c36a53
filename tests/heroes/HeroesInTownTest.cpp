/*
 * Plays heroes through a loaded town: they are queued, enter, walk along the streets, get robbed,
 * are saved and loaded, and leave again. Most tests share a fixture that keeps uninvited heroes
 * away, so the counts depend on what the test itself sends in. Time moves only when a test steps
 * the game, and conditions without a fixed moment are polled up to a limit. The later tests cover
 * the unicorn's board, super villains and what happens while the player is away.
 */
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Unicorn.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "items/InventoryItemData.h"
#include "support/LoadedGame.h"
#include "support/TownCheck.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <ranges>

namespace
{
class HeroesInTown : public testing::Test
{
protected:
    // The game is a member and therefore loaded before this body runs; only then is there player
    // data to change.
    HeroesInTown()
    {
        Game().playerData->sendUnicorn = 10; // nobody comes by himself
        Game().playerData->cityLevel = 5;
    }

    static HeroManager& Heroes() { return *Game().heroManager; }

    // Queues one hero and steps the game until he has a unit on the map. The pointer that is
    // returned doesn't own him, so a test that looks at him after he has left has to hold a Ref of
    // its own.
    HeroData* Enter(int gold = 500)
    {
        Ref<HeroData> hero = HeroFactory().CreateHero();
        hero->gold = gold;
        Heroes().AddToSpawningQueue(hero);
        while (!hero->unit)
            game.Steps(1);
        return hero;
    }

    // Looks every six steps and counts them as 0.1 seconds. The last look after the loop catches a
    // condition that came true during the final steps.
    bool PlayUntil(auto condition, float seconds)
    {
        for (float played = 0.0f; played < seconds; played += 0.1f)
        {
            if (condition())
                return true;
            game.Steps(6);
        }
        return condition();
    }

    LoadedGame game;
};

/// Whether a place of the map lies on a street, or on the way in and out.
bool IsOnStreet(float x, float y)
{
    // Rounds down instead of cutting off: half a tile left of the map is -0.5, which has to become
    // column -1. A bare cast would make it 0 and take the place for part of the map.
    const int column = static_cast<int>(std::floor(x / CityMapManager::TILESIZE));
    const int row = static_cast<int>(std::floor(y / CityMapManager::TILESIZE));
    const bool beyondEdge = column < 0 || column >= CityMapManager::sizeX;
    // Outside the columns there are no tiles to ask for, so only the row of the entrance counts as
    // street there.
    return beyondEdge ? row == CityMapManager::HERO_ENTER_Y : Game().cityMapManager->IsStreet(column, row);
}
}

TEST_F(HeroesInTown, EnterOneAfterTheOtherAndStayOnTheStreets)
{
    for (int i = 0; i < 3; ++i)
        Heroes().AddToSpawningQueue(HeroFactory().CreateHero());
    // Three are queued at once, but the entrance lets them in by turns: one after half a second,
    // the second by one and a half.
    game.Seconds(0.5f);
    EXPECT_EQ(Heroes().heroList.size(), 1u);
    game.Seconds(1.0f);
    EXPECT_EQ(Heroes().heroList.size(), 2u);
    for (int second = 0; second < 90; ++second)
    {
        game.Seconds(1.0f);
        EXPECT_EQ(Game().playerData->heroCount, static_cast<int>(Heroes().heroList.size()));
        for (const Ref<HeroData>& hero : Heroes().heroList)
            EXPECT_TRUE(IsOnStreet(hero->unit->GetPositionX(), hero->unit->GetPositionY()))
                << hero->unit->GetPositionX() << ", " << hero->unit->GetPositionY();
    }
}

TEST_F(HeroesInTown, FindEveryDoorAndTheWayOut)
{
    constexpr Vector2 BUILDINGS[] = { { 3, 7 }, { 12, 16 }, { 6, 22 }, { 12, 22 } };
    for (const Vector2 building : BUILDINGS)
    {
        HeroData* hero = Enter();
        // The door lies half a tile left of the building's position and one tile above it, so { 3,
        // 7 } gives { 2.5, 6 }.
        const Vector2 door{ building.x - 0.5f, building.y - 1.0f };
        // Without a building as his goal the hero is led by the position alone.
        hero->destinationBuilding = nullptr;
        hero->destinationPosition = door;
        // A door in the dungeon row is reached by way of the avenue, so the hero first gets a
        // point there at the height of the door.
        hero->hasPreDestinationPosition = door.y == CityMapManager::HERO_DUNGEON_Y;
        hero->preDestinationPosition = { CityMapManager::AVENUE_X, door.y };
        // The middle of the door's tile in map units: { 2.5, 6 } gives x = 3 * 112 = 336 and y =
        // 6.5 * 112 = 728. Coming within 20 of it counts as arrived.
        const float x = (door.x + 0.5f) * 112.0f, y = (door.y + 0.5f) * 112.0f;
        EXPECT_TRUE(PlayUntil(
            [&] { return std::hypot(hero->unit->GetPositionX() - x, hero->unit->GetPositionY() - y) < 20.0f; }, 60.0f))
            << door.x << ", " << door.y;

        // Keeps the hero alive after the manager has dropped him, as he is still asked whether and
        // how he left.
        const Ref<HeroData> kept = hero;
        hero->requestLeaveCity = true;
        hero->requestLeaveCityCountdown = 0.0f;
        EXPECT_TRUE(PlayUntil([&] { return kept->HasLeft(); }, 100.0f));
        // The countdown goes on below zero while he walks, so its value tells how long he needed.
        EXPECT_GT(kept->requestLeaveCityCountdown, -119.0f) << "It should walk out, not vanish";
        EXPECT_EQ(Game().playerData->heroCount, 0);
    }
}

TEST_F(HeroesInTown, LeaveForGoodReasons)
{
    struct Case
    {
        const char* reason;
        // A plain function pointer is enough because the lambdas capture nothing.
        void (*happens)(HeroData&);
    };
    for (const Case& each : { Case{ "no gold", [](HeroData& hero) { hero.gold = 0; } },
                              Case{ "tired", [](HeroData& hero) { hero.endurance = 0.0f; } },
                              Case{ "wants nothing", [](HeroData& hero) { hero.RemoveAllNeeds(); } } })
    {
        HeroData* hero = Enter();
        // A step without a reason comes first. It shows that the hero would have stayed, so the
        // request after the next step comes from the change.
        game.Steps(1);
        EXPECT_FALSE(hero->requestLeaveCity) << each.reason;
        each.happens(*hero);
        game.Steps(1);
        EXPECT_TRUE(hero->requestLeaveCity) << each.reason;
    }
}

TEST_F(HeroesInTown, AHeroWhoGoesIsNowhereAnyMore)
{
    HeroData* hero = Enter();
    const Ref<HeroData> kept = hero;
    BuildingData* dungeon = Game().buildingManager->GetBuildingByType(BuildingType::DUNGEON_1);
    // Arriving marks the hero as inside and puts him among the customers. The current customer is
    // set by hand, so that both links to him exist when he is removed.
    dungeon->CustomerArrived(hero);
    dungeon->currentCustomer = hero;
    ASSERT_TRUE(hero->inBuilding);
    hero->requestLeaveCity = true;
    hero->requestLeaveCityCountdown = -130.0f;
    game.Steps(1);
    EXPECT_FALSE(kept->HasLeft()) << "The building has to let go first";

    // Removing him has to clear the list of customers, the current customer and the hero list
    // together; a link left behind would point to somebody who is gone.
    Heroes().RemoveHero(hero);
    EXPECT_TRUE(kept->HasLeft());
    EXPECT_TRUE(dungeon->customers.empty());
    EXPECT_FALSE(dungeon->currentCustomer);
    EXPECT_TRUE(Heroes().heroList.empty());
}

TEST_F(HeroesInTown, GoOnAfterALoadAsIfNothingHadHappened)
{
    for (int i = 0; i < 4; ++i)
        Enter(1000);
    Ref<NpcData> cat = Make<NpcData>();
    Heroes().SpawnNpc(cat, 5.5f, 6.0f);
    // Needs its sign and all its digits, more than a float can hold exactly, so a save that
    // shortens numbers is noticed.
    constexpr int SEED = -1'234'567'890;
    Heroes().randomSeed = SEED;
    // Saves at eight moments 3.3 seconds apart, to meet the walkers at different points of their
    // way. Each round goes on from the town that the last one loaded.
    for (int moment = 0; moment < 8; ++moment)
    {
        game.Seconds(3.3f);
        // Holds copies of the values and no pointers, so the picture taken before the load stays
        // valid whatever the load replaces. The positions are compared exactly, without a
        // tolerance.
        struct Walker
        {
            int id, direction, gold;
            float x, y;
            bool inBuilding;
            Vector2 waypoint, destination;
            bool operator==(const Walker&) const = default;
        };
        const auto look = [] {
            std::vector<Walker> walkers;
            for (const Ref<HeroData>& hero : Heroes().heroList)
                walkers.push_back({ hero->uniqueID, hero->unit->GetDirection(), hero->gold, hero->unit->GetPositionX(),
                                    hero->unit->GetPositionY(), hero->inBuilding, hero->nextWayPoint,
                                    hero->destinationPosition });
            const HeroUnit& kitten = *Heroes().npcList.at(0)->unit;
            // The cat joins as id -1. The fields left out are zero in both pictures and so never
            // make a difference.
            walkers.push_back({ -1, kitten.GetDirection(), 0, kitten.GetPositionX(), kitten.GetPositionY() });
            return walkers;
        };
        const std::vector<Walker> before = look();
        ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
        ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
        Game().Resume();
        EXPECT_EQ(look(), before) << "moment " << moment;
        EXPECT_EQ(Heroes().randomSeed, SEED) << "A board that was lost has to come again";
        EXPECT_EQ(Game().playerData->heroCount, static_cast<int>(Heroes().heroList.size()));
        EXPECT_EQ(Game().playerData->catTotalCount, 1);
    }
}

TEST_F(HeroesInTown, WalkOnWhereverAnEditedSavePutsThem)
{
    HeroData *outside = Enter(), *misled = Enter(), *frozen = Enter();
    // One is far left of the map, one has a waypoint away from his path and one is to stand still
    // for a very long time. All three states go through a save and a restart before the town is
    // watched.
    outside->unit->SetPosition(-4500.0f, 728.0f);
    outside->unit->SetDirection(NORTH);
    misled->SetNextWaypoint(40.0f, 40.0f);
    frozen->pauseMovement = 5000.0f;
    game.SaveAndRestart();
    TownCheck check;
    for (int second = 0; second < 60; ++second)
    {
        // Four steps of a quarter second make up the one second that the check is told has passed.
        game.Steps(4, 0.25f);
        ASSERT_EQ(check.Look(1.0f), "");
    }
}

TEST_F(HeroesInTown, AreRobbedOnce)
{
    EmployeeData* master = Game().employeeManager->FindEmployeeById(EmployeeManager::ROYAL_THIEF);
    ASSERT_TRUE(master);
    master->level = 2;
    HeroData* hero = Enter(500);
    const int stolen = static_cast<int>(master->GetRoyalEffect(2)), before = Game().playerData->gold;
    ASSERT_GT(stolen, 0);
    // The second thief meets the same hero and must get nothing: his gold is 500 - stolen after
    // either round.
    for (int thieves = 0; thieves < 2; ++thieves)
    {
        Ref<NpcData> thief = Make<NpcData>();
        thief->npcStyle = NPCStyle::THIEF;
        Heroes().SpawnNpc(thief, 5.5f, 6.0f);
        // Puts the thief right on the hero, so that a single step is enough for the theft.
        thief->unit->SetPosition(hero->unit->GetPositionX(), hero->unit->GetPositionY());
        game.Steps(1);
        EXPECT_EQ(hero->gold, 500 - stolen);
    }
    EXPECT_GE(Game().playerData->gold, before + stolen);
    Heroes().RemoveNpcs(NPCStyle::THIEF);
    EXPECT_TRUE(Heroes().npcList.empty());
}

TEST_F(HeroesInTown, PlantsLeaveTwoSeedsEach)
{
    Heroes().SpawnPlants(6, 3, 200.0f, 0.75f);
    EXPECT_EQ(Heroes().plantList.size(), 3u);
    // Both have to be zero, as an empty list alone could just be the gap before the next plants.
    // Of the six plants three stand at first, and all six together leave 6 * 2 = 12 seeds.
    EXPECT_TRUE(PlayUntil([] { return Heroes().plantList.empty() && Heroes().plantsRemaining == 0; }, 30.0f));
    EXPECT_EQ(Heroes().seedsCollected, 12);
    // The seeds are counted before they are gone from the map, so the list gets three more seconds
    // to empty.
    game.Seconds(3.0f);
    EXPECT_TRUE(Heroes().seedList.empty());
}

TEST_F(HeroesInTown, LiveOnWhileThePlayerIsAway)
{
    Enter(300);
    Enter(300);
    Heroes().StartOfflineSimulation(20.0f);
    EXPECT_EQ(Heroes().heroList.size(), 2u) << "Too short for a service";
    for (const Ref<HeroData>& hero : Heroes().heroList)
        EXPECT_TRUE(IsOnStreet(hero->unit->GetPositionX(), hero->unit->GetPositionY()));
    Heroes().StartOfflineSimulation(3600.0f);
    // After an hour some may have left, so no fixed number is expected, only that the player's
    // count agrees with the list.
    EXPECT_EQ(Game().playerData->heroCount, static_cast<int>(Heroes().heroList.size()));
    game.Seconds(5.0f);
}

TEST_F(HeroesInTown, AreFetchedByTheUnicornAndChosenOnTheBoard)
{
    Unicorn& unicorn = *Game().cityMapManager->unicorn;
    Game().playerData->unicornAvailable = true;
    unicorn.Pushed();
    game.Seconds(2.5f);
    // Comes 2.5 seconds after the first tap, too late to confirm it, and counts as a first tap
    // again. The third one follows after two steps and sends the unicorn.
    unicorn.Pushed();
    game.Steps(2);
    EXPECT_TRUE(Game().playerData->unicornAvailable) << "The second tap came too late";
    unicorn.Pushed();
    ASSERT_TRUE(PlayUntil([] { return Game().showHeroSelectOverlay; }, 10.0f));
    EXPECT_EQ(Game().playerData->sendUnicorn, 9);
    EXPECT_TRUE(Game().IsPaused());

    HeroSelectOverlay& board = *Game().heroSelectOverlay->Get<HeroSelectOverlay>();
    game.Seconds(2.5f);
    std::vector<int> chosen;
    const auto choose = [&](int card) {
        game.Tap(board.GetCardCenter(card));
        game.Steps(2);
    };
    choose(1);
    choose(1); // changed my mind
    EXPECT_EQ(board.GetSelectedCount(), 0);
    for (const int card : { 0, 2 })
    {
        // The ids are noted in the order of choice, since the heroes have to enter in that same
        // order.
        chosen.push_back(board.GetHero(card)->uniqueID);
        choose(card);
    }
    game.Seconds(3.0f);
    chosen.push_back(board.GetHero(5)->uniqueID);
    const Vector2 card = board.GetCardCenter(5);
    const BuildingData& dungeon = *Game().buildingManager->GetBuildingByType(BuildingType::DUNGEON_1);
    CityMapManager& map = *Game().cityMapManager;
    // A point of the map appears at cityPosition + point * cityScale. Solved for cityPosition,
    // this moves the town until the dungeon lies exactly under the card, so a tap that fell
    // through the board would open its menu.
    map.cityPosition = card - Vector2{ dungeon.positionX * CityMapManager::TILESIZE,
                                       (dungeon.positionY + 0.5f) * CityMapManager::TILESIZE } *
                                  map.cityScale;
    choose(5);
    game.Seconds(0.4f);
    game.Tap(card);
    EXPECT_FALSE(Game().showMenuBuilding) << "The card still lies over the building";
    // With the third choice the heroes are on their way at once and the pause ends, although the
    // board is still to be seen.
    EXPECT_EQ(Heroes().spawningQueue.size() + Heroes().heroList.size(), 3u);
    EXPECT_FALSE(Game().IsPaused());
    ASSERT_TRUE(PlayUntil([] { return !Game().showHeroSelectOverlay && Heroes().heroList.size() == 3; }, 10.0f));
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(Heroes().heroList[i]->uniqueID, chosen[i]);
    EXPECT_TRUE(PlayUntil([&] { return !unicorn.returning && Game().playerData->unicornAvailable; }, 10.0f));
}

TEST_F(HeroesInTown, CostNothingWhenTheGameClosesBeforeTheChoiceIsMade)
{
    // The complete choice has to come last: its three heroes stay in town, and the rounds before
    // it expect nobody there.
    for (const size_t chosen : { 0, 2, 3 })
    {
        const int charges = Game().playerData->sendUnicorn;
        SendEvent(GAME_EVENT_UNICORN_CHECK_GET_HEROES);
        ASSERT_TRUE(PlayUntil([] { return Game().showHeroSelectOverlay; }, 10.0f));
        game.Seconds(2.5f);
        // Taps the first cards of the row: none, then 0 and 2, then 0, 2 and 5.
        for (const int card : std::vector{ 0, 2, 5 } | std::views::take(chosen))
        {
            game.Tap(Game().heroSelectOverlay->Get<HeroSelectOverlay>()->GetCardCenter(card));
            game.Seconds(card == 2 ? 3.0f : 0.4f);
        }
        ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
        ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
        Game().Resume();
        const bool isMade = chosen == 3;
        // The bool counts as 1 or 0, so one charge is gone after three choices and none after
        // fewer. Two heroes already chosen are lost with the load.
        EXPECT_EQ(Game().playerData->sendUnicorn, charges - isMade);
        EXPECT_EQ(Heroes().spawningQueue.size() + Heroes().heroList.size(), isMade ? chosen : 0);
        const Unicorn& unicorn = *Game().cityMapManager->unicorn;
        // The unicorn has to be home before the next round can send it again.
        EXPECT_TRUE(PlayUntil([&] { return !unicorn.returning && Game().playerData->unicornAvailable; }, 10.0f));
    }
}

TEST_F(HeroesInTown, CanAllBeSentAwayByAButtonThatSlidesIn)
{
    BuildingManager& buildings = *Game().buildingManager;
    buildings.CreateBuilding(3.0f, 6.0f, BuildingType::CASTLE, 0, true);
    // The button depends on this employee working in the castle, so both are set up before the
    // board opens.
    buildings.buildingList.back()->ReplaceEmployee(
        Game().employeeManager->FindEmployeeById(EmployeeManager::ROYAL_CAT_LADY), 0);
    Game().requestHeroSelectOverlay = true;
    game.Steps(1);
    ASSERT_TRUE(Game().showHeroSelectOverlay);
    EXPECT_FALSE(game.Shows(GetText("REJECT_HEROES"))) << "It flashes before it slides in";
    game.Seconds(0.3f);
    ASSERT_TRUE(game.Shows(GetText("REJECT_HEROES")));
    const float y = game.FindText(GetText("REJECT_HEROES"))->sceneObject->WorldPosition().y;
    // Presses where the button is while it has only just arrived. That must not count, whereas the
    // tap a moment later does.
    game.Hold({ game.engine->ScreenWidth() / 2.0f, y }, 0.3f);
    EXPECT_EQ(Game().playerData->rejectHeroesTimer, 0.0f) << "It has slid under a finger that was meant for the town";
    game.Seconds(0.2f);
    game.TapText(GetText("REJECT_HEROES"));
    EXPECT_TRUE(PlayUntil([] { return !Game().showHeroSelectOverlay; }, 5.0f));
    EXPECT_TRUE(Heroes().heroList.empty() && Heroes().spawningQueue.empty());
}

TEST_F(HeroesInTown, SuperVillainsComeThreeTimesACycle)
{
    PlayerData& player = *Game().playerData;
    game.Steps(1);
    EXPECT_EQ(Heroes().superVillainStatus, SuperVillainStatus::NONE) << "Not in a young city";
    player.cityLevel = 30;
    game.Steps(1);
    EXPECT_EQ(Heroes().superVillainStatus, SuperVillainStatus::READY);
    for (int call = 2; call >= 0; --call)
    {
        Heroes().SetSuperVillainPickStatus();
        // Holds the villain through his removal, because the loop still compares with him and
        // hands him over.
        const Ref<HeroData> villain = HeroFactory().CreateHero(true);
        Heroes().AddToSpawningQueue(villain);
        EXPECT_EQ(Heroes().superVillainStatus, SuperVillainStatus::CITY);
        game.Seconds(1.5f);
        EXPECT_EQ(Heroes().superVillain, villain);
        Heroes().RemoveHero(villain);
        game.Steps(1);
        // A villain is counted when he is gone, one step after the removal: 2, 1 and then 0. After
        // that the status turns to the timer.
        EXPECT_EQ(Heroes().superVillainCounter, call);
    }
    EXPECT_EQ(Heroes().superVillainStatus, SuperVillainStatus::TIMER);
    // Moves the start of the wait 72001 seconds back, one second more than twenty hours, instead
    // of playing them. The next step then fills the counter up to 3.
    Heroes().superVillainTimeTick -= 72001 * PlayerData::TICKS_TO_SECOND;
    game.Steps(1);
    EXPECT_EQ(Heroes().superVillainCounter, 3);
}

TEST(HeroesAway, BuyWhatThereIsAndTheirGoldWelcomesThePlayerBack)
{
    // Counts pieces, not stacks, and leaves out the dungeons, whose contents are not for sale to
    // heroes.
    const auto goodsInShops = [] {
        int goods = 0;
        for (const BuildingData* building : Game().buildingManager->buildingList)
            for (const InventoryItemData* item : building->inventoryList)
                goods += building->IsDungeon() ? 0 : item->stackSize;
        return goods;
    };
    StartOptions options;
    options.town = "small";
    LoadedGame game(options);
    game.Seconds(30.0f);
    PlayerData& player = *Game().playerData;
    const int gold = player.gold, goods = goodsInShops();
    const int64_t points = player.GetTotalXP();
    // The bonus covers 6 * 900 = 5400 of the 21600 seconds away, a quarter. The extra gold should
    // therefore be about a quarter of the gain, with 10 gold to spare for uneven earnings.
    player.AddBonusGoldTime(6 * 900);
    game.Away(6 * 3600);
    game.Steps(5);
    ASSERT_TRUE(Game().showSimulationResultScreen);
    EXPECT_GT(player.gold, gold);
    EXPECT_NEAR(player.bonusGold, (player.gold - gold) / 4, 10) << "Doubled only while that lasted";
    EXPECT_GT(player.GetTotalXP(), points);
    EXPECT_LT(goodsInShops(), goods);
    game.Tap({ 400.0f, 400.0f });
    EXPECT_TRUE(Game().showSimulationResultScreen) << "Not before it can be read";
    game.Seconds(1.0f);
    // The same tap as before, one second later, now closes the screen and ends the pause.
    game.Tap({ 400.0f, 400.0f });
    game.Seconds(1.0f);
    EXPECT_FALSE(Game().showSimulationResultScreen);
    EXPECT_FALSE(Game().IsPaused());
}

TEST(HeroesAway, FillThePurseAndTheScreenSaysByHowMuch)
{
    LoadedGame game({ .town = "small" });
    game.Seconds(30.0f);
    for (const BuildingData* building : Game().buildingManager->buildingList)
        for (InventoryItemData* item : building->inventoryList)
            item->reproduceMe = false; // new goods cost gold
    // Leaves room for 77 gold, less than an hour brings in. The screen has to name what fitted
    // into the purse and not what was taken in the shops.
    Game().playerData->gold = Game().playerData->GetMaxGold() - 77;
    game.Away(3600);
    game.Seconds(1.0f);
    EXPECT_TRUE(game.Shows("earned 77 gold"));
}

/*
 * Plays a whole game from the tutorial to the last level and checks it on the way out. A table
 * gets one row per level; afterwards come the growth of memory, the features that were used, the
 * time to save and load, and pictures on request. The steps share one player, and the checks
 * record failures without stopping, so that one run shows them all. Journey turns any failure into
 * an error of the benchmark.
 */
#include "JourneyBench.h"

#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "quests/QuestManager.h"
#include "support/SensiblePlayer.h"

#include <benchmark/benchmark.h>
#include <gtest/gtest.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <malloc.h>

namespace
{
// The journey ends as soon as the city has this level.
constexpr int LAST_LEVEL = 31;

/// When a journey uses a feature, whatever its seed. It fails if it hasn't.
enum class Use
{
    ALWAYS,
    WITH_VIDEOS, // in an edition that has them
    WITHOUT_VIDEOS,
    // Such a feature is printed but doesn't fail at zero, as PrintFeatures has no case for it.
    LATER, // with the fifth statue
};

struct Feature
{
    const char* name;
    EventType event;
    Use use = Use::ALWAYS;
};

// clang-format off
constexpr Feature FEATURES[] = {
    { "unicorn trips",             GAME_EVENT_UNICORN_SHOW_HERO_SELECTION },
    { "unicorn refills",           GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, Use::WITHOUT_VIDEOS },
    { "sales",                     GAME_EVENT_ITEM_SOLD },
    { "monsters beaten",           GAME_EVENT_MONSTER_DEFEATED },
    { "employees assigned",        GAME_EVENT_ASSIGN_EMPLOYEE },
    { "employees hired",           GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH },
    { "lessons",                   GAME_EVENT_FINISH_UPGRADE_EMPLOYEE },
    { "shelf slots",               GAME_EVENT_ADD_INVENTORY_SLOT },
    { "customer places",           GAME_EVENT_ADD_CUSTOMER_SLOT },
    { "workplaces",                GAME_EVENT_ADD_EMPLOYEE_SLOT },
    { "upgrades",                  GAME_EVENT_ADD_SPECIAL },
    { "goods marked",              GAME_EVENT_TOUCH_REPRODUCE },
    { "quests collected",          GAME_EVENT_FINISH_QUEST_SOLVED },
    { "quests changed",            GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE },
    { "starts tapped",             GAME_EVENT_START_TIMED_QUEST },
    { "daily challenges paid",     GAME_EVENT_FINISH_DAILY_CHALLENGE },
    { "super trader packages",     GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT },
    { "bosses",                    GAME_EVENT_CONFIRM_SET_BOSS },
    { "mystery boxes",             GAME_EVENT_ACCEPT_MYSTERY_CHEST },
    { "offers and gifts",          GAME_EVENT_BUY_OFFER_CONFIRM },
    { "VIP rewards",               GAME_EVENT_COLLECT_VIP_REWARD },
    { "achievements",              GAME_EVENT_COMPLETE_ACHIEVEMENT },
    { "donations",                 GAME_EVENT_DONATE_AT_STATUE },
    { "bought for honor",          GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM, Use::LATER },
    { "dungeon master switched",   GAME_EVENT_TOGGLE_AUTO_MOVE_FULL },
    { "villains called",           GAME_EVENT_GET_NEXT_SUPER_VILLAIN },
    { "new relics",                GAME_EVENT_RELIC_ADDED },
    { "castle rooms",              GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM },
    { "relics merged",             GAME_EVENT_TOUCH_IMRPOVE_CONFIRM },
    { "worker requests",           GAME_EVENT_COLLECT_WORKER_REQUEST },
    { "worker rewards",            GAME_EVENT_COLLECT_WORKER_REWARD_CONFIRM },
    { "stand-in: store",           GAME_EVENT_STORE_SHEET_BUY },
    { "stand-in: video, unicorn",  GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, Use::WITH_VIDEOS },
    { "stand-in: video, shop",     GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD, Use::WITH_VIDEOS },
};
// clang-format on

double MegabytesInUse()
{
    // Blocks from the heap and blocks that were mapped on their own, as malloc does with large
    // ones; either number alone would miss some. Memory that is freed but kept by malloc doesn't
    // count.
    const struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd) / 1e6;
}

struct Milliseconds
{
    // Processor time of this program. It starts so high that the first try always replaces it.
    double own = 1e9;
    double all = 1e9; // with the wait for the disk and for other programs
};

/// The quickest of some tries.
Milliseconds Measure(const std::function<void()>& deed, const std::function<void()>& afterwards = {})
{
    // The two minima are kept apart and may come from different tries.
    Milliseconds least;
    for (int attempt = 0; attempt < 30; ++attempt)
    {
        const auto start = std::chrono::steady_clock::now();
        const std::clock_t ownStart = std::clock();
        deed();
        const std::chrono::duration<double, std::milli> all = std::chrono::steady_clock::now() - start;
        least.own = std::min(least.own, 1000.0 * static_cast<double>(std::clock() - ownStart) / CLOCKS_PER_SEC);
        least.all = std::min(least.all, all.count());
        // Runs after both clocks were read, so its time isn't counted.
        if (afterwards)
            afterwards();
    }
    return least;
}

/// And fails for what should have been used.
void PrintFeatures(SensiblePlayer& player)
{
    // The edition has videos if there is an ad manager. "unicorn refills", for instance, must then
    // not be zero only where there is none.
    const Use inThisEdition = Game().adManager ? Use::WITH_VIDEOS : Use::WITHOUT_VIDEOS;
    const auto print = [&](const char* name, int times, Use use = Use::ALWAYS) {
        std::printf("%-28s %8d\n", name, times);
        if (times == 0 && (use == Use::ALWAYS || use == inThisEdition))
            ADD_FAILURE() << "Never used: " << name;
    };
    for (const Feature& feature : FEATURES)
        print(feature.name, player.heard[feature.event], feature.use);
    print("special actions", player.specialsFired);
    print("chests opened", Game().playerData->chestsOpened);
    print("super trader challenges won", Game().questManager->superTraderChallengesSolved);
}

void MeasureSaveAndLoad(SensiblePlayer& player)
{
    // Saving comes first, because the loads below read this very slot.
    const Milliseconds save = Measure([] { EXPECT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1)); });
    const Milliseconds load = Measure([] { EXPECT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1)); },
                                      [&] {
                                          // Each load is followed by a resumed game and one step,
                                          // so that the next try starts from a running town.
                                          Game().Resume();
                                          player.Steps(1);
                                      });
    std::printf("The last town is saved in %.1f ms and loaded in %.1f ms; with waiting, %.1f and %.1f ms.\n", save.own,
                load.own, save.all, load.all);
    // The times are still printed there, and saving and loading must still succeed; only the
    // limits are left out.
    if (std::getenv("CI")) // whose machine may be busy
        return;
    EXPECT_LT(save.own, 10.0);
    EXPECT_LT(load.own, 20.0);
}

/// The last town, its tabs and one building of each kind.
void TakePictures(SensiblePlayer& player, const std::string& folder)
{
    Game().ShowLoadedCity();
    for (const Tab tab : { TAB_SHOP, TAB_EMPLOYEES, TAB_QUESTS, TAB_SOCIAL, TAB_MY_CITY })
        if (player.GoTo(tab))
            player.Screenshot(folder + "/tab-" + std::to_string(tab) + ".png");
    // Kinds that the town doesn't have, or that the player can't enter, are passed over without a
    // failure.
    for (int type = static_cast<int>(BuildingType::POTION_SHOP); type < static_cast<int>(BuildingType::MAX); ++type)
        if (const BuildingData* building = Game().buildingManager->GetBuildingByType(static_cast<BuildingType>(type));
            building && player.Enter(*building))
            player.Screenshot(folder + "/building-" + std::to_string(type) + ".png");
}

void Travel()
{
    constexpr int GROWN = 20;           // from this level on the town needs no more memory to speak of
    constexpr double MOST_GROWTH = 8.0; // megabytes
    const char* seed = std::getenv("JOURNEY_SEED");
    const char* edition = std::getenv("JOURNEY_EDITION");
    // Without the variables this is seed 1 and an empty edition name. A seed that isn't a number
    // is read as 0.
    SensiblePlayer player(
        { .edition = edition ? edition : "", .tutorial = true, .seed = seed ? std::strtoull(seed, nullptr, 10) : 1 });
    const int64_t start = GameManager::Now();
    int level = 1;
    double memoryWhenGrown = 0.0;
    const auto report = [&] {
        // Runs once for each level gained since the last report, so a jump from 5 to 7 prints two
        // rows. `level` moves on inside the printf, and flushing after each row shows the progress
        // of a long run at once.
        for (const PlayerData& town = *Game().playerData; level < town.cityLevel; std::fflush(stdout))
        {
            std::printf("%5d %8.2f %7.1f %9d %9d %7.1f\n", ++level, player.played / 3600.0,
                        static_cast<double>(GameManager::Now() - start) / TICKS_PER_SECOND / 86400.0, town.gold,
                        town.diamonds, MegabytesInUse());
            // Taken once, as the level passes 20; the check at the end compares with it.
            if (level == GROWN)
                memoryWhenGrown = MegabytesInUse();
        }
    };
    std::printf("level    hours    days      gold  diamonds      MB\n");
    player.PlayTutorial(report);
    player.PlayUntil([&] {
        // The report must come before the comparison, as only the report brings `level` up to
        // date.
        report();
        return level >= LAST_LEVEL;
    });
    // Measured before saving, loading and pictures, which would add memory of their own.
    EXPECT_LT(MegabytesInUse(), memoryWhenGrown + MOST_GROWTH) << "The memory isn't flat";
    PrintFeatures(player);
    MeasureSaveAndLoad(player);
    if (const char* folder = std::getenv("PICTURES"))
        TakePictures(player, folder);
}

/// JOURNEY_SEED=7 plays another game, JOURNEY_EDITION=chat another edition; PICTURES=folder keeps pictures of its end.
void Journey(benchmark::State& state)
{
    for (auto _ : state)
        try
        {
            Travel();
        }
        catch (const std::runtime_error& error)
        {
            // A journey that breaks off counts as a failure with its reason, and the benchmark can
            // still end in order.
            ADD_FAILURE() << error.what();
        }
    // Also catches the checks that failed without an exception.
    if (testing::Test::HasFailure())
        state.SkipWithError("The journey has failed");
}
}

void RegisterJourney()
{
    // A single iteration, as one journey is a whole game and a second one would only repeat it.
    benchmark::RegisterBenchmark("Journey", Journey)->Unit(benchmark::kSecond)->Iterations(1);
}

/*
 * Plays a small town, saves or ends it in different ways, damages or blocks its files, and checks
 * what the next start finds. Most tests share a fixture whose LoadedGame owns the engine, its
 * folder and its clock; a test changes the player, a building or a file, lets simulated time pass
 * and then restarts. What is read after a restart has come back through the save files. Objects
 * fetched before it belong to the old town and have to be looked up anew.
 */
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "core/SaveTrouble.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "heroes/HeroManager.h"
#include "heroes/NpcData.h"
#include "items/InventoryItemData.h"
#include "support/LoadedGame.h"
#include "support/Shortcuts.h"

#include <csignal>
#include <filesystem>

#include <gtest/gtest.h>

namespace fs = std::filesystem;

namespace
{
class NothingLost : public testing::Test
{
protected:
    fs::path Path(const std::string& name) const { return fs::path(game.engine->files.Folder()) / name; }
    // Starts again on the same folder and steps on until the town is loaded. It saves nothing
    // itself, so a test must have caused a save before.
    void Restart()
    {
        game.Restart();
        game.Load();
    }

    LoadedGame game{ { .town = "small" } };
};
}

TEST_F(NothingLost, OnlyOneGameRunsOnAFolder)
{
    const std::string folder = game.engine->files.Folder();
    EXPECT_THROW(FolderLock{ folder }, std::runtime_error);
    // The lock goes with the engine, and so does the way to ask for the folder, which is why its
    // name was copied before.
    game.engine.reset();
    EXPECT_NO_THROW(FolderLock{ folder });
}

TEST_F(NothingLost, ASignalToEndSaves)
{
    class Sender : public Component
    {
        void OnStep(float) override { std::raise(SIGHUP); }
    };
    game.Seconds(4);
    Player().unicornFood = 7;
    game.engine->scene.Create("Sender")->Add<Sender>();
    game.engine->Run();
    // Signal handlers belong to the whole process, so the defaults are put back, or later tests
    // would keep what this run installed.
    for (const int number : { SIGHUP, SIGINT, SIGTERM, SIGPIPE })
        std::signal(number, SIG_DFL);
    Restart();
    EXPECT_EQ(Player().unicornFood, 7);
}

TEST_F(NothingLost, LeavingSavesHoweverShortAgoTheLastAutosaveWas)
{
    for (const bool closes : { false, true })
    {
        game.Seconds(4);
        ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE));
        // Changed after the autosave, so it takes a second save on leaving to carry it over.
        // Adding 7 gives each round another value, so a file from the first round can't pass for
        // one of the second.
        Player().unicornFood += 7;
        const int food = Player().unicornFood;
        game.Seconds(1);
        closes ? game.Close() : game.Away(1);
        Restart();
        EXPECT_EQ(Player().unicornFood, food) << closes;
    }
}

TEST_F(NothingLost, ClosingAMinimisedGameLeavesItToTheNextStartToTellWhatCameIn)
{
    game.Seconds(30);
    game.engine->GoAway();
    // Two hours go by while the game is away, and it closes without having come back, so the
    // result screen is still owed at the next start.
    game.engine->clock.Advance(7200);
    game.Close();
    Restart();
    EXPECT_TRUE(Game().showSimulationResultScreen);
}

TEST_F(NothingLost, ARunOfManyDaysStillSaves)
{
    // Just under seven days in seconds. All three counters get the same value, so the time since
    // the last autosave starts at zero, and four seconds must still show up in a number this
    // large.
    Player().totalPlayTime = Player().sessionPlayTime = Player().lastAutosaveUsedGameTime = 600'000;
    game.Seconds(4);
    EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE));
    Restart();
    EXPECT_NEAR(Player().totalPlayTime, 600'004, 0.5);
}

TEST_F(NothingLost, ATownThatIsOnlyWatchedSaves)
{
    Player().unicornFood = 7;
    // 1240 steps of a quarter second are 310 seconds. The test calls no save; the 300 expected
    // below is the moment of the autosave, ten seconds before the end.
    game.Steps(1240, 0.25f);
    Restart();
    EXPECT_NEAR(Player().totalPlayTime, 300, 1);
    EXPECT_EQ(Player().unicornFood, 7);
}

TEST_F(NothingLost, AUnicornThatWasSentLeavesWheneverTheGameIsSaved)
{
    // The save falls at three different moments after sending. Each time one of three charges is
    // spent and the board opens after the restart, but not again after the second one.
    for (const float seconds : { 0.05f, 0.4f, 1.0f })
    {
        Player().sendUnicorn = 3;
        SendEvent(GAME_EVENT_UNICORN_CHECK_GET_HEROES);
        game.Seconds(seconds);
        game.SaveAndRestart();
        game.Seconds(5);
        EXPECT_EQ(Player().sendUnicorn, 2);
        ASSERT_TRUE(Game().showHeroSelectOverlay) << seconds;
        game.SaveAndRestart();
        game.Seconds(8);
        ASSERT_FALSE(Game().showHeroSelectOverlay) << "It leaves once for a charge";
    }
}

TEST_F(NothingLost, AResetGivesBackEveryPointAlsoToWhoHasTheMost)
{
    const int most = Game().edition.MAX_TRAINING;
    Employee(0).skills[0]->SetSkillPoints(Employee(0), 20);
    // Collecting stops at the maximum, so exactly that many points remain. The reset then puts the
    // 20 spent ones on top, and collecting one more must neither raise nor cut the sum.
    Employee(0).AddCollected(most + 5);
    ASSERT_EQ(Employee(0).pointsAvailable, most);
    Game().employeeManager->ResetSkillpoints(Employee(0));
    const int points = Employee(0).pointsAvailable;
    ASSERT_GE(points, most + 20);
    Employee(0).AddCollected(1);
    game.SaveAndRestart();
    EXPECT_EQ(Employee(0).pointsAvailable, points);
}

TEST_F(NothingLost, AFailedSaveIsTold)
{
    for (const int file : { 0, 2, 4 })
        fs::create_directory(Path(SaveGame::FileName(file) + ".new")); // in the way, even of root
    game.Seconds(4);
    Game().OnApplicationFocus(false);
    game.WaitForText(GetText("SAVE_FAILED"), 1);
    game.Close();
    EXPECT_NE(game.engine->exitStatus, 0);
    EXPECT_EQ(SaveTrouble::Get().LastWords(), GetText("SAVE_FAILED"));
}

TEST_F(NothingLost, AFailedSaveIsTriedAgainFiveMinutesLater)
{
    const auto watch = [&](int seconds) { game.Steps(4 * seconds, 0.25f); };
    const fs::path obstacle = Path(SaveGame::FileName(2) + ".new");
    fs::create_directory(obstacle);
    watch(310);
    fs::remove(obstacle);
    // The attempt at 300 seconds failed on the directory. At 590 there is still no file although
    // the way has been free since 310, and at 610 there is one.
    watch(280);
    EXPECT_FALSE(SaveGame().Exists(2)) << "Not in every step";
    watch(20);
    EXPECT_TRUE(SaveGame().Exists(2));
}

TEST_F(NothingLost, ADamagedFileIsToldAndOneThatCantBeOpenedStays)
{
    game.engine->files.Write(SaveGame::FileName(0), "damaged");
    Restart();
    game.WaitForText(GetText("SAVE_SET_ASIDE"), 1);

    for (int saves = 0; saves < 2; ++saves)
        ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    game.engine->files.Write(SaveGame::FileName(2), "damaged");
    Restart();
    game.Seconds(1);
    EXPECT_FALSE(game.Shows(GetText("SAVE_SET_ASIDE"))) << "The newest town is there";

    fs::create_directory(Path("elsewhere"));
    // A link to a directory can't be read as a file. Creating it fails if the name is taken, so
    // the start before must have moved the damaged file away.
    fs::create_symlink(Path("elsewhere"), Path(SaveGame::FileName(2)));
    Restart();
    game.WaitForText(GetText("SAVE_NOT_OPENED"), 1);
    for (int saves = 0; saves < 4; ++saves)
        EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    EXPECT_TRUE(fs::is_symlink(Path(SaveGame::FileName(2))));
}

TEST_F(NothingLost, AClockThatIsWrongForAMomentTakesNothing)
{
    Player().cityLevel = 20;
    game.Seconds(3);
    ASSERT_NE(Player().currentSeasonType, SeasonType::NONE);
    Player().darkFlowers = 500;
    Player().AddBonusGoldTime(8 * 3600);
    const int64_t now = GameManager::Now();
    const Ref<Offer> offer = Player().offerList.at(0);
    // Thirty days back, in ticks, for one and a half seconds of play. Of the eight bonus hours,
    // more than seven must be left once the date is right again.
    game.engine->clock.SetDate(now - 30 * SECONDS_PER_DAY * TICKS_PER_SECOND);
    game.Seconds(1.5f);
    game.engine->clock.SetDate(now);
    game.Seconds(3);
    EXPECT_NE(Player().currentSeasonType, SeasonType::NONE);
    EXPECT_EQ(Player().darkFlowers, 500);
    EXPECT_EQ(Player().offerList.at(0), offer);
    EXPECT_GT(Player().GetBonusGoldTimeRemaining(), 7 * 3600);
}

TEST(WorkerOffer, OutlastsAStartWithAWrongClock)
{
    constexpr int MONTH = 30 * SECONDS_PER_DAY;
    LoadedGame game({ .town = "grown" });
    Game().employeeManager->CreateWorkerRequestOffer();
    const int64_t offered = Game().employeeManager->workerRequestOfferedTimeTick;
    game.SaveAndRestart(-MONTH);
    // A month back and then a month and 60 seconds forward leave the clock one minute after the
    // offer, whose time stamp must not move.
    game.SaveAndRestart(MONTH + 60);
    game.Seconds(1);
    EXPECT_EQ(Game().employeeManager->workerRequestOfferedTimeTick, offered);
}

TEST_F(NothingLost, ALevelEarnedWhileTheLastOnesScreenClosesIsShownToo)
{
    const int level = Player().cityLevel;
    // Enough for two levels at once. The hero board asked for meanwhile has to wait, and the point
    // gained while the first screen closes must not swallow the second level.
    Player().GainXP(PlayerData::GetXPForLevel(level) + PlayerData::GetXPForLevel(level + 1));
    game.Seconds(3);
    Game().requestHeroSelectOverlay = true;
    game.Steps(2);
    EXPECT_FALSE(Game().showHeroSelectOverlay);
    game.Tap({ 5, 5 });
    Player().GainXP(1);
    game.Seconds(5);
    game.Tap({ 5, 5 });
    EXPECT_EQ(Player().cityLevel, level + 2);
}

TEST_F(NothingLost, AnEditedCrowdOfCatsIsNotLetIn)
{
    for (int cat = 0; cat < 5000; ++cat)
        Game().heroManager->npcList.push_back(Make<NpcData>());
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    Restart();
    EXPECT_LT(Game().heroManager->npcList.size(), 100u);
}

TEST_F(NothingLost, StaffInABuildingThatTakesNoItemsDoesNoHarm)
{
    BuildingData* edited = Game().buildingManager->GetBuildingByType(BuildingType::TAVERN);
    ASSERT_FALSE(edited->inventoryList.empty());
    // The Ref keeps the meal alive beyond the restart; building and cook are remembered by their
    // ids because their objects are replaced.
    const Ref<InventoryItemData> meal = edited->inventoryList.front();
    const int id = edited->uniqueID, cook = meal->producedBy->uniqueID;
    edited->bType = BuildingType::CASTLE;
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    Restart();
    game.Seconds(3);

    edited = Game().buildingManager->FindBuildingByID(id);
    ASSERT_TRUE(edited);
    const size_t items = edited->inventoryList.size();
    meal->producedBy = Game().employeeManager->FindEmployeeById(cook);
    const int made = Game().buildingManager->currentUniqueItemIDCount;
    Game().buildingManager->ReproduceInventoryItem(edited, meal);
    // The counter shows that an item was made and numbered, the unchanged list that the building
    // didn't take it in.
    EXPECT_EQ(Game().buildingManager->currentUniqueItemIDCount, made + 1);
    EXPECT_EQ(edited->inventoryList.size(), items);
}

TEST_F(NothingLost, EditedLootIsWorthNoMoreThanASumCanHold)
{
    for (BuildingData* building : Game().buildingManager->buildingList)
        for (InventoryItemData* item : building->inventoryList)
            item->lootAP = 1e30f;
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    Restart();
    float most = 0.0f;
    for (BuildingData* building : Game().buildingManager->buildingList)
        for (InventoryItemData* item : building->inventoryList)
            most = std::max(most, item->lootAP);
    EXPECT_EQ(most, 1e6f);
}

TEST(StartOptions, WrongNamesAreMistakes)
{
    EXPECT_EQ(MistakeIn({ .edition = "chat", .season = "none", .town = "grown" }), "");
    // Each gets one field wrong and leaves the others at their defaults, so no mistake can hide
    // behind another.
    for (const StartOptions& options : { StartOptions{ .edition = "mian" }, StartOptions{ .season = "autumn" },
                                         StartOptions{ .town = "huge" }, StartOptions{ .town = "../towns/small" } })
        EXPECT_NE(MistakeIn(options), "");
}

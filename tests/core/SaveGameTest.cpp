/*
 * Checks that a game survives being saved, loaded, edited, damaged and interrupted. Most tests
 * change the player, save, and then either load into the running game or call Restart, which
 * starts a new one at a later time and loads what is on disk. Autosaves take turns in files 2, 4
 * and 0, with the current one noted in the preferences, while the manual slot stays out of that
 * turn. Files that can't be read are put aside under another name, which KeptAside counts.
 */
#include "core/SaveGame.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "shop/VIPData.h"
#include "support/LoadedGame.h"
#include "support/Regex.h"
#include "ui/hud/BottomBarManager.h"

#include <chrono>
#include <csignal>
#include <filesystem>
#include <map>
#include <sstream>
#include <thread>

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace
{
constexpr int64_t DAY = 86400;
constexpr int PLAYER_LINE = 3, HEROES_LINE = 4;

using Lines = std::vector<std::string>;

// Pointers to the members let one loop fill the currencies and another compare them.
constexpr int PlayerData::*CURRENCIES[] = { &PlayerData::gold,         &PlayerData::diamonds,
                                            &PlayerData::adToken,      &PlayerData::seasonCurrency,
                                            &PlayerData::workerPoints, &PlayerData::darkFlowers,
                                            &PlayerData::darkSeeds };

class Saving : public testing::Test
{
protected:
    explicit Saving(StartOptions options = {}) : game(std::move(options))
    {
        Game().edition.CURRENT_SEASON_TYPE = SeasonType::NONE;
    }

    // The restarted game has its own edition, so the season has to be switched off again after
    // loading.
    void Restart(int64_t secondsLater = 1)
    {
        game.Restart(secondsLater);
        game.Load();
        Game().edition.CURRENT_SEASON_TYPE = SeasonType::NONE;
    }

    PlayerData& player() { return *Game().playerData; }
    Files& files() { return game.engine->files; }

    Lines ReadLines(int file)
    {
        // A missing file reads as no lines at all.
        std::istringstream text(files().Read(SaveGame::FileName(file)).value_or(""));
        Lines lines;
        for (std::string line; std::getline(text, line);)
            lines.push_back(line);
        return lines;
    }

    void WriteLines(int file, const Lines& lines)
    {
        std::string text;
        for (const std::string& line : lines)
            text += line + "\n";
        ASSERT_TRUE(files().Write(SaveGame::FileName(file), text));
    }

    /// Saves into the manual slot, changes fields of the player there by hand, and loads it.
    void LoadWith(const std::map<std::string, std::string>& fields)
    {
        ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
        Lines lines = ReadLines(SaveGame::SAVE_SLOT_1);
        std::string json = SaveGame::Decrypt(lines.at(PLAYER_LINE), SaveGame::CryptMode::CRYPT).value();
        // The pattern replaces everything from the name up to the next comma, wherever the name
        // occurs. It suits numbers that aren't the last field of their object; a value with a
        // comma inside would be cut.
        for (const auto& [name, value] : fields)
            json = std::regex_replace(json, std::regex("\"" + name + "\":[^,]*"), "\"" + name + "\":" + value);
        // The line is encrypted again but its checksum isn't recomputed, so loading can notice the
        // change unless a test sets checkSum too.
        lines[PLAYER_LINE] = SaveGame::Crypt(json, SaveGame::CryptMode::CRYPT);
        WriteLines(SaveGame::SAVE_SLOT_1, lines);
        ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
        // The tests go on in the running game, so it must not stay paused after loading.
        Game().Resume();
    }

    int KeptAside()
    {
        int count = 0;
        // A comparison counts as 0 or 1, so this adds one per matching file.
        for (const auto& entry : std::filesystem::directory_iterator(files().Folder()))
            count += entry.path().string().find(".unreadable") != std::string::npos;
        return count;
    }

    LoadedGame game;
};
}

TEST_F(Saving, EverythingComesBack)
{
    // The amounts differ, 1,234 and upwards, so two currencies swapped in the file would be
    // noticed.
    for (int amount = 1234; int PlayerData::*currency : CURRENCIES)
        player().*currency = amount++;
    player().cityLevel = 7;
    player().GainXP(20'000);
    player().freeInventoryList = { BuildingType::TAVERN };
    player().vipData[2]->unlocked = true;
    Ref<TreasureData> chest = Make<TreasureData>();
    chest->level = 4;
    chest->visualChest = 3;
    player().treasures[1] = chest;
    player().AddToMonsterPool(InventoryItem::MONSTER_BOSS_GOLEM, 42);
    // The flag forces an autosave past the checks that could refuse it, such as the wait of three
    // seconds.
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));

    Restart();
    for (int amount = 1234; int PlayerData::*currency : CURRENCIES)
        EXPECT_EQ(player().*currency, amount++);
    EXPECT_EQ(player().cityLevel, 7);
    EXPECT_EQ(player().totalCityXPLong, 20'000);
    EXPECT_TRUE(player().HasFreeInventory(BuildingType::TAVERN));
    ASSERT_EQ(player().vipData.size(), 6u);
    EXPECT_TRUE(player().vipData[2]->unlocked);
    // Place 2 being the first free one means that the chest came back in place 1, where it was
    // put, and not in some other gap.
    EXPECT_EQ(player().GetUnusedTreasureSlot(), 2);
    ASSERT_TRUE(player().GetTreasure(1));
    EXPECT_EQ(player().GetTreasure(1)->visualChest, 3);
    ASSERT_EQ(player().monsterPool.size(), 1u);
    EXPECT_EQ(player().monsterPool[0]->level, 42);
    EXPECT_EQ(player().sessionCount, 2);
    EXPECT_FALSE(Game().IsPaused());
}

TEST_F(Saving, AChestThatIsBeingOpenedOpensAgain)
{
    Ref<TreasureData> chest = Make<TreasureData>();
    chest->level = 9;
    chest->cardStacks = 2;
    player().chestOnScreen = chest;
    // The empty entry stands for a chest already waiting and must keep its place behind the open
    // one.
    player().queuedTreasureCollect = { nullptr };
    Game().showTreasureCollect = true;
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    // Only the file gets the open chest in its queue. The running game still shows it and would
    // otherwise open it twice.
    EXPECT_EQ(player().queuedTreasureCollect.size(), 1u);
    // The screen is closed before loading, so the chest can only come from the file.
    Game().showTreasureCollect = false;

    ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
    ASSERT_EQ(player().queuedTreasureCollect.size(), 2u);
    EXPECT_EQ(player().queuedTreasureCollect[0]->level, 9);
    EXPECT_FALSE(player().queuedTreasureCollect[1]);
}

TEST_F(Saving, OldAndChangedSavesArePutRight)
{
    player().gold = 500;
    player().diamonds = 30;
    player().sendUnicorn = 10;
    player().cityLevel = 5;

    // Each LoadWith saves the present game first, so the results of one step are the start of the
    // next. With no changes, the checksum has to match.
    LoadWith({});
    EXPECT_EQ(player().gold, 500);

    // A checksum of 0 isn't compared, so the changed gold is kept.
    LoadWith({ { "gold", "600" }, { "checkSum", "0" } });
    EXPECT_EQ(player().gold, 600);

    // Here the checksum no longer fits: gold and diamonds go to 0 and the unicorn to 1, while the
    // level stays. The fresh start time keeps a recharge from raising that 1 before it is checked.
    LoadWith({ { "gold", "900000" }, { "sendUnicornStartTime", std::to_string(GameManager::Now()) } });
    EXPECT_EQ(player().gold, 0);
    EXPECT_EQ(player().diamonds, 0);
    EXPECT_EQ(player().sendUnicorn, 1);
    EXPECT_EQ(player().cityLevel, 5);

    // When the long fields are 0, the values of the older, shorter ones are taken over.
    LoadWith(
        { { "cityLevelXPLong", "0" }, { "totalCityXPLong", "0" }, { "cityLevelXP", "77" }, { "totalCityXP", "999" } });
    EXPECT_EQ(player().cityLevelXPLong, 77);
    EXPECT_EQ(player().totalCityXPLong, 999);

    // Older saves keep type and year in one number: 4 becomes winter 2021 and 1 becomes Halloween
    // 2020.
    LoadWith({ { "currentSeason", "4" }, { "lastSeasonPlayed", "1" } });
    EXPECT_TRUE(player().IsWinterSeason());
    EXPECT_EQ(player().currentSeasonYear, 2021);
    EXPECT_EQ(player().lastSeasonTypePlayed, SeasonType::HALLOWEEN);
    EXPECT_EQ(player().lastSeasonYearPlayed, 2020);

    // A current season of 2021 can't follow one already played in 2024, so it is dropped.
    LoadWith({ { "lastSeasonYearPlayed", "2024" } });
    EXPECT_EQ(player().currentSeasonType, SeasonType::NONE);
}

TEST_F(Saving, TimeAwayCounts)
{
    struct Row
    {
        int days;
        bool runs, grace;
        bool isMinimised = false;
    };
    // The season lasts 14 days. After 10 it simply runs on, after 17 it gets one grace period, and
    // after a year it is over without one. The third row repeats the second with the game in the
    // background instead of restarted.
    for (const Row& row :
         { Row{ 10, true, false }, Row{ 17, true, true }, Row{ 17, true, true, true }, Row{ 365, false, false } })
    {
        SCOPED_TRACE(row.days);
        player().seasonRunning = true;
        player().seasonGracePeriodUsed = false;
        player().currentSeasonType = SeasonType::HALLOWEEN;
        player().seasonDurationInDays = 14;
        player().seasonStartTimeTick = GameManager::Now();
        player().sendUnicorn = 2;
        player().sendUnicornStartTime = GameManager::Now();
        ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
        if (row.isMinimised)
            game.Away(row.days * DAY);
        else
            Restart(row.days * DAY);
        game.Seconds(2);
        // Even the shortest absence is long enough to fill the charges from 2 to their limit of
        // 10.
        EXPECT_EQ(player().sendUnicorn, 10);
        EXPECT_EQ(player().seasonRunning, row.runs);
        EXPECT_EQ(player().seasonGracePeriodUsed, row.grace);
        if (row.grace)
        {
            // The grace period is short: half an hour later the season has ended.
            game.engine->clock.SetDate(GameManager::Now() + 1800 * TICKS_PER_SECOND);
            game.Seconds(2);
            EXPECT_FALSE(player().seasonRunning);
        }
    }
}

TEST_F(Saving, AutosavesRotateAndFallBack)
{
    EXPECT_FALSE(SaveGame().Save(SaveGame::AUTOSAVE)) << "a city without any XP isn't saved by itself";
    game.Away(1);
    EXPECT_FALSE(SaveGame().Exists(2)) << "nor when the player leaves";
    player().GainXP(10);
    game.Seconds(4);
    // The rotation starts at 2 and returns to it after 0. The gold, 100 plus the file's number,
    // tells later which file was loaded.
    for (const int file : { 2, 4, 0, 2 })
    {
        player().SetGold(100 + file);
        EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE));
        EXPECT_FALSE(SaveGame().Save(SaveGame::AUTOSAVE)) << "not twice within three seconds";
        EXPECT_EQ(game.engine->preferences.GetInt("current_savegame_slot"), file);
        game.Seconds(4);
    }

    // The newest is damaged: the one before it loads, and the damaged one stays beside it.
    files().Write(SaveGame::FileName(2), "7\nnonsense");
    Restart();
    EXPECT_EQ(player().gold, 100);
    EXPECT_EQ(KeptAside(), 1);
    // The next save goes to 2 again, and the copy put aside must neither block it nor be
    // overwritten.
    EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    EXPECT_TRUE(SaveGame().Exists(2));
    EXPECT_EQ(KeptAside(), 1);

    // An edited preference never leads the rotation over the manual slot.
    game.engine->preferences.SetInt("current_savegame_slot", 5);
    EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    EXPECT_FALSE(SaveGame().Exists(SaveGame::SAVE_SLOT_1));
}

TEST_F(Saving, ALoadedGameShowsItsCityWhereverThePlayerWas)
{
    SendEvent(GAME_EVENT_SAVE_GAME);
    // The step lets the save happen while the city is still in front; the shop and the menu are
    // opened after it.
    game.Steps(1);
    Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_SHOP);
    Game().CreateConfigMenu();
    SendEvent(GAME_EVENT_LOAD_GAME);
    game.Steps(3);
    EXPECT_TRUE(Game().IsCityTabActive());
    EXPECT_FALSE(Game().showMenuShop || Game().showMenuConfig || Game().IsPaused());
}

TEST_F(Saving, TheTownGoesOnAfterThePlayerLeftByTheOptions)
{
    // Some XP is needed, since a city without any isn't saved when the player leaves.
    player().GainXP(10);
    game.Seconds(4);
    Game().CreateConfigMenu();
    SendEvent(GAME_EVENT_EXIT_GAME);
    game.Steps(2);
    Restart();
    EXPECT_EQ(player().totalCityXPLong, 10);
    // The options menu pauses the game, and that pause must not come back with the save.
    EXPECT_FALSE(player().saveGamePaused);
}

TEST_F(Saving, ASaveThatCantBeWrittenChangesNothing)
{
    player().GainXP(10);
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    // The reference keeps the real city alive while an empty one takes its place.
    const Ref<BuildingManager> city = Game().buildingManager;
    Game().buildingManager = Make<BuildingManager>(); // no dungeon
    EXPECT_FALSE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    Game().buildingManager = city;
    // A failed save must leave the preference at 2 and not create file 4, the next in turn, or
    // loading would look for a save that was never finished.
    EXPECT_EQ(game.engine->preferences.GetInt("current_savegame_slot"), 2);
    EXPECT_FALSE(SaveGame().Exists(4));
}

TEST_F(Saving, DamagedFilesEverywhereLeadToANewGame)
{
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    const Lines good = ReadLines(SaveGame::SAVE_SLOT_1);
    auto changed = [&](size_t line, const std::string& text) {
        Lines lines = good;
        lines.at(line) = text;
        return lines;
    };
    const std::pair<const char*, Lines> cases[] = {
        { "empty", {} },
        { "binary", { std::string("\x7f\x45\x4c\x46\0\0\xff\xfe\n\0", 10) } },
        { "cut in the middle", Lines(good.begin(), good.begin() + 5) },
        { "last line missing", Lines(good.begin(), good.end() - 1) },
        { "an empty line", changed(HEROES_LINE, "") },
        { "another version", changed(0, "8") },
        { "half a line", changed(HEROES_LINE, good[HEROES_LINE].substr(0, good[HEROES_LINE].size() / 2)) },
        { "a list in place of the heroes", changed(HEROES_LINE, SaveGame::Compress("[1,2]")) },
        { "no dungeon", changed(1, SaveGame::Compress("{}")) },
    };
    int kept = 0;
    for (const auto& [what, lines] : cases)
    {
        SCOPED_TRACE(what);
        // All three autosaves are damaged, so there is none to fall back on.
        for (const int file : { 0, 2, 4 })
            WriteLines(file, lines);
        player().gold = 77;
        EXPECT_FALSE(SaveGame().Load(SaveGame::AUTOSAVE));
        EXPECT_EQ(player().gold, 77) << "the running game stays";
        EXPECT_EQ(KeptAside(), kept += 3);

        // The failed load has moved the files away, so they are written again for the restart,
        // which puts another three aside.
        for (const int file : { 0, 2, 4 })
            WriteLines(file, lines);
        Restart();
        EXPECT_EQ(KeptAside(), kept += 3);
        EXPECT_EQ(player().cityLevel, 1);
        EXPECT_GT(player().gold, 0);
        EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true)) << "the new game can be saved";
        // The new game's save would be a good one to fall back on in the next case. The files put
        // aside stay, which is why kept goes on counting.
        for (const int file : { 0, 2, 4 })
            SaveGame().Delete(file);
    }
}

TEST_F(Saving, SurvivesBeingKilledAtAnyMoment)
{
    constexpr int KILLS = 16;
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    const auto begin = std::chrono::steady_clock::now();
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    // The length of one save sets the scale for the moments at which the child is killed.
    const auto oneSave = std::chrono::steady_clock::now() - begin;

    for (int kill = 0; kill < KILLS; ++kill)
    {
        int saved[2];
        ASSERT_EQ(pipe(saved), 0);
        const pid_t child = fork();
        if (child == 0)
        {
            // The child reports a counter only after its save has finished, so what arrives in the
            // pipe must be on disk.
            while (SaveGame().Save(SaveGame::AUTOSAVE, true))
                if (write(saved[1], &player().saveGameCounter, sizeof(int)) < 0)
                    break;
            // Leaving with _exit skips the cleanup of the test and the game, which belongs to the
            // parent.
            _exit(1);
        }
        // With the parent's writing end closed, the last read below meets the end of the pipe
        // instead of waiting forever.
        close(saved[1]);
        int counter = 0, last = 0;
        // Waits for the first finished save, so the delay is counted from a known point.
        ASSERT_EQ(read(saved[0], &last, sizeof last), static_cast<ssize_t>(sizeof last));
        // The delay grows by an eighth of a save per round, from 0 to almost two, so the kills
        // fall into different phases of writing. Round 8 waits for exactly one.
        std::this_thread::sleep_for(oneSave * kill * 2 / KILLS);
        ::kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        // Empties the pipe to find the last save that was reported before the kill.
        while (read(saved[0], &counter, sizeof counter) == sizeof counter)
            last = counter;
        close(saved[0]);

        Restart();
        // Finished saves are never lost; the one that was being written may have come through.
        EXPECT_GE(player().saveGameCounter, last);
        EXPECT_LE(player().saveGameCounter, last + 1);
        // A save cut short must not leave a damaged file under a real name.
        EXPECT_EQ(KeptAside(), 0);
    }
}

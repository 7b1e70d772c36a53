/*
 * Damages a saved town in random places and checks that the game either refuses it or plays on
 * with it. A busy town is saved once; each round takes that text, changes one of its lines and
 * loads the result, and PlayOn then opens screens, acts at random and saves. To change a line, it
 * is usually decoded, a few values in its JSON are swapped for unlikely ones, and it is encoded
 * again. The Explorer supplies the random choices and takes notes, which are printed as a report
 * when a round fails.
 */
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "services/DesktopStore.h"
#include "shop/Products.h"
#include "support/EveryScreen.h"
#include "support/Explorer.h"

#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>

namespace
{
constexpr int PLAYER_LINE = 3, RECORDS = 8;

struct Value
{
    // Offsets into the JSON. Texts count with their quotes and lists with their brackets, so that
    // a replacement covers the whole value.
    size_t begin, length;
};

/// Numbers, words, texts and whole lists, by the name of their field: the one flag of a manager is met as often as the
/// level that each of a hundred items has.
std::map<std::string_view, std::vector<Value>> FindValues(std::string_view json)
{
    // Reads one token per turn and expects JSON without blanks. In {"a":[1,2]} the numbers are
    // found at 6 and 8 with length 1, and the closing bracket adds the list at 5 with length 5,
    // all under "a". The keys are views into json, which has to outlive the map.
    std::map<std::string_view, std::vector<Value>> values;
    // Lists still open, the innermost last. Each remembers its own field, because names inside the
    // list have replaced the current one by the time it closes.
    std::vector<std::pair<std::string_view, size_t>> lists;
    std::string_view field;
    for (size_t at = 0, end; at < json.size(); at = end)
    {
        end = at + 1;
        if (json[at] == '[')
            lists.emplace_back(field, at);
        else if (json[at] == ']')
        {
            values[lists.back().first].push_back({ lists.back().second, end - lists.back().second });
            lists.pop_back();
        }
        else if (json[at] == '"')
        {
            // Stops behind the closing quote. A backslash makes it skip the next character, so an
            // escaped quote doesn't end the text.
            while (json[end++] != '"')
                end += json[end - 1] == '\\';
            if (json[end] == ':')
                field = json.substr(at, end - at);
            else
                values[field].push_back({ at, end - at });
        }
        else if (std::string_view("{}:,").find(json[at]) == json.npos)
        {
            end = json.find_first_of(",]}", at);
            values[field].push_back({ at, end - at });
        }
    }
    return values;
}

// Tells by the old text what kind of value it replaces. The new one can be of another type, such
// as null for a number or {} for a list, and may by chance equal the old one.
std::string SomethingElse(const std::string& was, Explorer& game)
{
    // clang-format off
    constexpr const char* NUMBERS[] = { "-1", "0", "1", "2", "7", "40", "99", "5000", "2147483647", "-2147483648",
                                        "9223372036854775807", "-9223372036854775807", "1e300", "-1e300", "null", "\"\"" };
    // clang-format on
    constexpr const char* LISTS[] = { "[]", "[{},{},{},{}]", "{}", "[-5,99999]", "[1,1,1,1,1,1,1,1,1,1,1,1]" };
    if (was == "true" || was == "false")
        return was == "true" ? "false" : "true";
    if (was[0] == '"')
        return "\"<b><size=99999>\"";
    if (was[0] != '[')
        return game.AnyOf(NUMBERS);
    const std::string entries = was.substr(1, was.size() - 2);
    // One in three filled lists is doubled, [1,2] becoming [1,2,1,2], so that entries meet their
    // own twins. An empty one is left out, as a lone comma would be no JSON.
    return !entries.empty() && game.random.Range(0, 3) == 0 ? "[" + entries + "," + entries + "]" : game.AnyOf(LISTS);
}

/// Changes a few values of a record.
std::string Edit(const std::string& json, Explorer& game)
{
    const auto values = FindValues(json);
    std::map<size_t, std::pair<size_t, std::string>> edits; // by where they begin
    for (int count = game.random.Range(1, 16); count > 0; --count)
    {
        const auto& [field, ofField] = game.AnyOf(values);
        const Value value = game.AnyOf(ofField);
        const std::string was = json.substr(value.begin, value.length);
        const std::string other = SomethingElse(was, game);
        // A value drawn twice keeps its last edit.
        edits[value.begin] = { value.length, other };
        game.Note("changes ", field, " from ", was.substr(0, 20), " to ", other.substr(0, 30));
    }
    std::string edited;
    size_t copied = 0;
    // The map gives the edits in the order of the text. If a list at 5 of length 5 is replaced,
    // copied becomes 10, and an edit at 6, inside it, is passed over.
    for (const auto& [begin, edit] : edits)
        if (begin >= copied) // else it lay in a list that is gone
        {
            edited += json.substr(copied, begin - copied) + edit.second;
            copied = begin + edit.first;
        }
    return edited + json.substr(copied);
}

std::string EditSave(const std::string& file, Explorer& game)
{
    Random& random = game.random;
    const int edited = random.Range(0, 4) == 0 ? PLAYER_LINE : random.Range(1, RECORDS + 1);
    const auto mode = edited == PLAYER_LINE ? SaveGame::CryptMode::CRYPT : SaveGame::CryptMode::COMPRESS;
    size_t begin = 0;
    for (int line = 0; line < edited; ++line)
        begin = file.find('\n', begin) + 1;
    const size_t end = file.find('\n', begin);
    std::string line = file.substr(begin, end - begin);
    // One time in ten a single bit of the stored form is flipped without decoding it. The load may
    // then fail, which the test accepts.
    if (random.Range(0, 10) == 0)
        line[random.Range(0, static_cast<int>(line.size()))] ^= 1 << random.Range(0, 7);
    else
        line = SaveGame::Crypt(Edit(SaveGame::Decrypt(line, mode).value(), game), mode);
    return file.substr(0, begin) + line + file.substr(end);
}

/// Orders for anything, whether it was on sale or not, and some that are none.
std::string MakeUpOrders(Explorer& game)
{
    Random& random = game.random;
    constexpr const char* NUMBERS[] = { "1", "2", "3", "4", "0", "-7", "100000000", "2147483647", "99999999999", "x" };
    std::string lines;
    for (int count = random.Range(1, 6); count > 0; --count)
    {
        lines += game.AnyOf(NUMBERS) + std::string(" ");
        lines += (random.Range(0, 8) == 0 ? "nothing" : game.AnyOf(Products()).id) + std::string("\n");
    }
    return lines;
}

/// Something is going on in every corner of the game.
void MakeBusy(Explorer& game)
{
    PlayerData& player = *Game().playerData;
    QuestManager& quests = *Game().questManager;
    EmployeeManager& employees = *Game().employeeManager;
    for (int wait = 0; wait < 6; ++wait) // heroes and quests come
    {
        game.ClearScreen();
        game.Wait(5.0f);
    }
    // A failed assertion leaves only this function, so the caller wraps it in
    // ASSERT_NO_FATAL_FAILURE to stop as well.
    ASSERT_TRUE(quests.GetRegularQuest() && quests.GetDailyQuest() && quests.GetSuperTraderQuest());
    for (QuestData* quest : quests.slots)
        if (quest->hasTimeLimit && game.random.Range(0, 3) > 0)
            quests.StartQuest(*quest);
    for (const auto create : { &TreasureData::CreateSilverChest, &TreasureData::CreateGoldChest })
    {
        const Ref<TreasureData> chest = Make<TreasureData>();
        (*chest.*create)(player.cityLevel, -1.0f);
        chest->LetsRoll(ReRollReason::NONE);
        ASSERT_TRUE(player.AddTreasure(chest));
    }
    player.GetTreasure(0)->StartOpenChest(0);
    player.AddToMonsterPool(InventoryItem::MONSTER_BOSS_ORC, 26);
    player.AddSpecialOffer(UniqueOfferType::ONE_TIME_OFFER_LEVEL_25);
    player.AddBonusGoldTime(600.0f);
    employees.CreateWorkerRequestOffer();
    ASSERT_TRUE(employees.workerRequestOffered);
    // Half of the runs save a request that has begun, the others one that is only offered.
    if (game.random.Range(0, 2) == 0)
        employees.StartWorkerRequest();
    game.Wait(5.0f);
    ASSERT_FALSE(player.offerList.empty() || player.seasonOfferList.empty());
    ASSERT_TRUE(Game().achievementManager->IsEnabled());
}

/// A third of the screens and a quarter of the buildings, each time others.
void OpenScreens(Explorer& game)
{
    for (const Screen& screen : EveryScreen())
        if (game.random.Range(0, 3) == 0 && screen.place != &GameManager::menuBuilding &&
            screen.place != &GameManager::menuLegal)
        {
            game.Note("opens ", screen.name);
            screen.open(Game());
            game.Wait(0.2f);
            Game().CloseAllScreens();
            Game().ShowLoadedCity();
        }
    // Goes over a copy because the game runs on inside the loop and may change the list itself.
    for (const Ref<BuildingData>& building : std::vector(Game().buildingManager->buildingList))
        if (building->bGroup != BuildingGroup::EMPTY && !building->isStored && game.random.Range(0, 4) == 0)
        {
            game.Note("opens building ", building->uniqueID);
            Game().UpdateOrCreateBuildingMenu(building, true);
            game.Wait(0.2f);
        }
}

void PlayOn(Explorer& game)
{
    game.ForgetTown();
    Game().ShowLoadedCity();
    game.Wait(1.2f);
    OpenScreens(game);
    if (game.random.Range(0, 4) == 0)
    {
        game.Note("is away");
        game.Away(game.random.Range(0.0f, 100'000.0f));
        game.Wait(1.2f);
    }
    for (int visit = 0; visit < 2; ++visit)
    {
        game.GoSomewhere();
        for (int tries = 0; tries < 5; ++tries)
            game.TrySomething();
    }
    // The random acts may have ended the program, and what follows needs a running game.
    if (game.engine->IsQuitting())
        game.StartAgain(false);
    // An edit can have put gold at a value like 2147483647; ten more must not make it negative.
    Game().playerData->AddGold(10);
    Game().playerData->GainXP(100);
    EXPECT_GE(Game().playerData->gold, 0);
    EXPECT_GE(Game().playerData->cityLevel, 1);
    EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
}
}

TEST(SavingTown, WhatContradictsItselfIsSettled)
{
    Explorer game({ .town = "grown" });
    game.Wait(30.0f);
    const BuildingManager& buildings = *Game().buildingManager;
    buildings.GetBuildingByType(BuildingType::TAVERN)->bType = BuildingType::EMPTY_CITY; // with its staff and guests
    Game().heroManager->heroList.at(0)->miniPortrait = "nobody";
    Game().questManager->GetSuperTraderQuest()->questType = QuestType::TUTORIAL_MISSION;
    Game().questManager->GetRegularQuest()->GetTask(0)->questKind = QuestKind::SUPER_TRADER_COLLECT;
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));

    // Loading replaces the town, so everything below is fetched from Game() again.
    ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
    EXPECT_EQ(TownCheck().Look(0.0f), "");
    EXPECT_TRUE(Game().heroManager->heroList.at(0)->miniPortrait.starts_with("HeroShopPortraits/"));
    EXPECT_EQ(Game().questManager->GetNumberOfQuests(), 1);
}

/// EDIT_ROUNDS=1000 ROBOT_SEED=7 ./test EditedSaves tries many more.
TEST(SavingTown, EditedSavesNeverBreakTheGame)
{
    const char* wished = std::getenv("EDIT_ROUNDS");
    const int rounds = wished ? std::atoi(wished) : 20;
    Explorer game({ .season = "halloween", .town = "grown", .tutorial = true });
    ASSERT_NO_FATAL_FAILURE(MakeBusy(game));
    const std::string file = SaveGame::FileName(SaveGame::SAVE_SLOT_1);
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    const std::string good = game.engine->files.Read(file).value();

    int loaded = 0;
    for (int round = 0; round < rounds && !HasFailure(); ++round)
    {
        game.Note("begins round ", round);
        if (round % 10 == 9) // the store reads its orders when the program starts
        {
            const std::string orders = MakeUpOrders(game);
            game.Note("writes the orders ", orders);
            ASSERT_TRUE(game.engine->files.Write(DesktopStore::ORDER_FILE, orders));
            game.StartAgain(true, game.random.Range(1.0f, 20'000.0f));
            game.Wait(2.0f);
        }
        // Each round starts from the untouched text, so edits don't pile up in the file.
        ASSERT_TRUE(game.engine->files.Write(file, EditSave(good, game)));
        if (!SaveGame().Load(SaveGame::SAVE_SLOT_1))
            continue;
        ++loaded;
        EXPECT_NO_THROW(PlayOn(game));
    }
    ASSERT_FALSE(HasFailure()) << game.Report();
    // A refused file is no failure, yet more than half must load, at least 11 of 20, or PlayOn
    // would hardly be tried. EDIT_ROUNDS has to be above zero, as 0 > 0 fails here.
    EXPECT_GT(loaded, rounds / 2);
}

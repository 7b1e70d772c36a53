/*
 * Writes the running game to a file and puts a saved one in its place. A file is a version line
 * followed by one line of JSON per manager, enciphered or compressed according to ModeOf. Loading
 * has two stages: ReadGame builds and checks a separate SavedGame, and only if that succeeds does
 * TakeOver take the old game apart and swap the managers. Autosaves is told of each file that was
 * read or written and picks the file for the next autosave; SaveTrouble hears of failures.
 */
#include "core/SaveGame.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/Autosaves.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveTrouble.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/HeroManager.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

/// Everything that a file holds, read and not yet part of the game.
struct SavedGame
{
    // Every record starts out as an object of its own, so a file that fails halfway is dropped
    // without a trace in the running game.
    Ref<PlayerData> player = Make<PlayerData>();
    Ref<BuildingManager> buildings = Make<BuildingManager>();
    Ref<HeroManager> heroes = Make<HeroManager>();
    Ref<EmployeeManager> employees = Make<EmployeeManager>();
    Ref<TutorialManager> tutorial = Make<TutorialManager>();
    Ref<QuestManager> quests = Make<QuestManager>();
    Ref<HintManager> hints = Make<HintManager>();
    Ref<AchievementManager> achievements; // older files have none
};

namespace
{
constexpr const char* SLOT_PREFERENCE = "current_savegame_slot"; // of the autosave written or loaded last
constexpr float SHORTEST_AUTOSAVE_INTERVAL = 3.0f;
// A longer first line is taken for data, not for a version.
constexpr size_t LONGEST_VERSION = 10;

Files& SaveFiles()
{
    return Engine::Get().files;
}

/// Older versions of the game go by that.
void RememberAutosave(int file)
{
    Preferences& preferences = Engine::Get().preferences;
    // Saves the flush when nothing changes. With no preference stored, -1 differs from every real
    // file number.
    if (preferences.GetInt(SLOT_PREFERENCE, -1) == file)
        return;
    preferences.SetInt(SLOT_PREFERENCE, file);
    preferences.Flush();
}

/// The lines of a file in their order; what lies behind its end is missing.
class Lines
{
public:
    explicit Lines(std::string_view text) : rest(text) {}

    std::optional<std::string_view> Next()
    {
        // The end of the text and an empty line are different answers: "a\n\nb" gives "a", "" and
        // "b", then nothing. ReadGame relies on this for the achievements.
        if (rest.empty())
            return {};
        // The last line may lack its line break; find then gives npos, and the minimum cuts it to
        // the end of the text.
        const size_t end = std::min(rest.find('\n'), rest.size());
        const std::string_view line = rest.substr(0, end);
        rest.remove_prefix(std::min(end + 1, rest.size()));
        return line;
    }

private:
    std::string_view rest;
};

/// Numbers at the end of their type can't be counted on from there. Real ones are never near it.
class NumberLimits final : public FieldVisitor
{
public:
    bool IsReading() const override { return false; }

protected:
    bool BeginField(const char* name) override
    {
        // Both flags hold for the values visited until the next field begins.
        const std::string_view field = name;
        mayBeEndless = field == "productionTime"; // while no production was set
        isSeed = field == "randomSeed";           // any number, and another one would bring other heroes
        return true;
    }
    void EndField() override {}
    bool BeginRecord() override { return true; }
    void EndRecord() override {}
    int BeginList(int count) override { return count; }
    void BeginElement(int) override {}
    void EndElement() override {}
    void EndList() override {}

    void Visit(bool&) override {}
    void Visit(int32_t& value) override
    {
        // Two values at this limit still add up within the type: 2'000'000'000 is below the
        // 2'147'483'647 of an int32_t. The limit for int64_t leaves the same kind of room.
        if (!isSeed)
            value = std::clamp(value, -1'000'000'000, 1'000'000'000);
    }
    void Visit(int64_t& value) override { value = std::clamp(value, -LARGEST, LARGEST); }
    void Visit(float& value) override
    {
        // An infinite time would become 1e9 here, and so look like one that was set.
        if (!mayBeEndless)
            value = std::clamp(value, -1e9f, 1e9f);
    }
    void Visit(double& value) override { value = std::clamp(value, -1e9, 1e9); }
    void Visit(std::string&) override {}

private:
    static constexpr int64_t LARGEST = 1'000'000'000'000'000'000;
    bool mayBeEndless = false, isSeed = false;
};

// Versions 1 and 2 encipher every line, 3 to 7 only the player's and compress the others;
// everything else is plain text. Write must store its lines the way this answers for
// CURRENT_SAVEGAME_VERSION, or the game couldn't read its own files.
SaveGame::CryptMode ModeOf(std::string_view version, bool isPlayer)
{
    if (version == "1" || version == "2")
        return SaveGame::CryptMode::CRYPT;
    if (version.size() == 1 && version[0] >= '3' && version[0] <= '7')
        return isPlayer ? SaveGame::CryptMode::CRYPT : SaveGame::CryptMode::COMPRESS;
    return SaveGame::CryptMode::PLAIN;
}

/// Takes the version off the text. Very old files begin without one.
std::string_view TakeVersion(std::string_view& text)
{
    // From "7\nabc" this takes "7" and leaves "abc". If the file starts with a line break, the
    // version is empty, and ReadGame refuses it.
    const std::string_view first = text.substr(0, text.find('\n'));
    if (text.empty() || first.size() > LONGEST_VERSION)
        return SaveGame::CURRENT_SAVEGAME_VERSION;
    text.remove_prefix(std::min(first.size() + 1, text.size()));
    return first;
}

/// Reads and checks a whole file; nothing of the running game changes.
std::optional<SavedGame> ReadGame(std::string_view text)
{
    const std::string_view version = TakeVersion(text);
    Lines lines(text);
    // The order of these calls is the order of the lines in the file, the same in which Write
    // appends them.
    const auto buildings = lines.Next(), employees = lines.Next(), player = lines.Next(), heroes = lines.Next(),
               tutorial = lines.Next(), quests = lines.Next(), hints = lines.Next();
    for (const auto& line : { buildings, employees, player, heroes, tutorial, quests, hints })
        if (!line)
        {
            Log("Savegame loading failed, Null-Pointer expection...");
            return {};
        }
    for (const auto& line : { buildings, employees, player, heroes, tutorial, quests, hints })
        if (line->empty() || version.empty())
        {
            Log("Something is missing...");
            return {};
        }

    SavedGame loaded;
    // The name does more than serve the log: "player" also selects the mode of the line.
    auto read = [&](std::string_view line, auto& record, const char* name) {
        const std::optional<std::string> json =
            SaveGame::Decrypt(line, ModeOf(version, name == std::string_view("player")));
        const bool done = json && SavedFields::Read(*json, record);
        if (!done)
            Log("Unable to decrypt : the " + std::string(name) + " line is damaged");
        NumberLimits limits;
        record.VisitFields(limits);
        return done;
    };
    // The first damaged line ends the reading; the records read until then go with the SavedGame.
    if (!read(*player, *loaded.player, "player") || !read(*buildings, *loaded.buildings, "buildings") ||
        !read(*heroes, *loaded.heroes, "heroes") || !read(*employees, *loaded.employees, "employees") ||
        !read(*tutorial, *loaded.tutorial, "tutorial") || !read(*quests, *loaded.quests, "quests") ||
        !read(*hints, *loaded.hints, "hints"))
        return {};
    if (version == SaveGame::CURRENT_SAVEGAME_VERSION)
    {
        // In the current format the line must be there, so its absence means a file cut short. An
        // empty line is allowed: TakeOver then starts with fresh achievements. Files of other
        // versions aren't asked for it.
        const auto achievements = lines.Next();
        if (!achievements)
        {
            Log("Unable to decrypt : the achievements line is missing");
            return {};
        }
        if (!achievements->empty())
        {
            loaded.achievements = Make<AchievementManager>();
            if (!read(*achievements, *loaded.achievements, "achievements"))
                return {};
        }
    }
    // TakeOver opens the menu of this building, and Write refuses a town without it for the same
    // reason.
    if (!loaded.buildings->GetBuildingByType(BuildingType::DUNGEON_1))
    {
        Log("Error no dungeon found");
        return {};
    }
    loaded.player->MendAfterReading();
    return loaded;
}

/// Whoever still has the town that was saved last needn't hear of an older file.
bool MayHaveBeenPlayedLast(int file)
{
    // The file itself is the default, so without a stored preference each file may have been the
    // last one.
    return file == SaveGame::SAVE_SLOT_1 || Engine::Get().preferences.GetInt(SLOT_PREFERENCE, file) == file;
}

/// The game in that file, if there is one. A file that can't be read is kept aside.
std::optional<SavedGame> ReadFile(int file)
{
    const std::string name = SaveGame::FileName(file);
    // A slot that was never used is no trouble and isn't reported.
    if (!SaveFiles().Exists(name))
        return {};
    const std::optional<std::string> text = SaveFiles().Read(name);
    // A file that can't be opened stays where it is, as its content may be fine; only one whose
    // content was read and refused is set aside below.
    if (!text)
    {
        Log("File read failed : " + name);
        SaveTrouble::Get().NoteFileNotOpened();
        return {};
    }
    std::optional<SavedGame> loaded = ReadGame(*text);
    if (loaded)
        Autosaves::Get().Note(file, *text, *loaded->player);
    else
    {
        SaveFiles().KeepAside(name);
        if (MayHaveBeenPlayedLast(file))
            SaveTrouble::Get().NoteFileSetAside();
    }
    return loaded;
}

std::optional<SavedGame> ReadNewestAutosave()
{
    std::optional<SavedGame> newest;
    int newestFile = 0;
    // All files are read even after a good one was found, so that Autosaves knows each of them and
    // damaged ones are set aside.
    for (const int file : Autosaves::FILES)
    {
        std::optional<SavedGame> loaded = ReadFile(file);
        // A later file replaces an earlier one only if it is newer; otherwise the first stays.
        if (!loaded || (newest && !Autosaves::IsNewer(*loaded->player, *newest->player)))
            continue;
        newest = std::move(loaded);
        newestFile = file;
    }
    // Only after the loop: while files are being read, MayHaveBeenPlayedLast still needs the
    // preference of the last session.
    if (newest)
        RememberAutosave(newestFile);
    return newest;
}

void TakeRunningGameApart()
{
    GameManager& game = Game();
    game.CloseAllScreens();

    // Heroes and buildings go while all managers are still there; only then are the managers
    // themselves disposed of, one by one.
    game.heroManager->RemoveAllHeroes();
    game.buildingManager->RemoveAllBuildings();
    game.heroManager->Dispose();
    game.buildingManager->Dispose();
    game.playerData->Dispose();
    game.employeeManager->Dispose();
    game.tutorialManager->Dispose();
    game.questManager->Dispose();
    game.hintManager->Dispose();
    game.achievementManager->Dispose();
    game.hudManager->Dispose();
    game.DisposeMenuEmployees();
    game.DisposeBuildingMenu();
}

/// The counters start from the loaded state; the bar alone fills up by one, to show itself whole.
void ShowLoadedState()
{
    GameManager& game = Game();
    PlayerData& player = *game.playerData;
    // Must be set before the HUD takes it over as the number of visitors below.
    player.heroCount = static_cast<int>(game.heroManager->heroList.size());
    game.AddHUDManager();
    HUDManager* hud = game.hudManager;
    hud->visualGold = player.gold;
    hud->visualDiamonds = player.diamonds;
    hud->visualVisitors = player.heroCount;
    hud->visualUnicorns = player.sendUnicorn;
    // With 500 points the bar starts at 499 with 1 missing, and the first count brings it to the
    // true value.
    hud->visualXPBar = player.cityLevelXPLong - 1;
    hud->visualXPNumber = player.totalCityXPLong - 1;
    hud->visualXPMissing = 1;
    hud->visualLevel = player.cityLevel;
    hud->UpdateUnicornBox();
}

void TakeOver(SavedGame& loaded)
{
    GameManager& game = Game();
    TakeRunningGameApart();
    GameEventManager::instance->Clear();

    // Kept before the replacement is made, because afterwards the pointer is set in either case.
    // Only fresh achievements get the initialization below.
    const bool hasAchievements = loaded.achievements;
    if (!hasAchievements)
        loaded.achievements = Make<AchievementManager>();
    // All managers are swapped before the first PostLoadGame, so that one that reaches for another
    // through Game() meets the loaded one and not the old.
    game.heroManager = loaded.heroes;
    game.buildingManager = loaded.buildings;
    game.playerData = loaded.player;
    game.employeeManager = loaded.employees;
    game.tutorialManager = loaded.tutorial;
    game.questManager = loaded.quests;
    game.hintManager = loaded.hints;
    game.achievementManager = loaded.achievements;

    if (!hasAchievements)
        game.achievementManager->InitAchievementManager();
    game.achievementManager->SetDataStructure();
    game.employeeManager->PostLoadGame();
    game.buildingManager->PostLoadGame();
    game.heroManager->PostLoadGame();
    game.tutorialManager->PostLoadGame();
    game.questManager->PostLoadGame();
    game.hintManager->PostLoadGame();
    game.achievementManager->PostLoadGame();
    game.playerData->PostLoadGame();
    // The same three clean-ups that Write does once the JSON is made.
    game.playerData->CleanUpAfterPrepareJSON();
    game.questManager->CleanUpAfterPrepareJSON();
    game.tutorialManager->CleanUpAfterPrepareJSON();

    // Both preparations come first; the buildings then go through employees and heroes.
    game.employeeManager->PrepareForVerifyEmployees();
    game.heroManager->PrepareForVerifyHeroes();
    game.buildingManager->VerifyEmployees();
    game.buildingManager->VerifyHeroes();

    ShowLoadedState();
    game.CreateMenuEmployees();
    // Never null here, as ReadGame refuses a file without this building.
    game.UpdateOrCreateBuildingMenu(game.buildingManager->GetBuildingByType(BuildingType::DUNGEON_1), false);
    game.Pause();
}
}

std::string SaveGame::FileName(int slot)
{
    return "savedGames" + std::to_string(slot) + ".gd";
}

bool SaveGame::Exists(int slot) const
{
    return SaveFiles().Exists(FileName(slot));
}

void SaveGame::Delete(int slot) const
{
    if (Exists(slot))
        SaveFiles().Delete(FileName(slot));
}

bool SaveGame::Save(int slot, bool forcePushSavegame)
{
    GameManager& game = Game();
    PlayerData& player = *game.playerData;
    // An autosave needs enough play time since the last one, a finished loading and a town with
    // some experience. After an autosave at 100.0, a call at 102.5 is turned down and one at 103.0
    // goes through. Force overrides all three conditions, and numbered slots aren't held to them.
    const bool isDue = player.sessionPlayTime - player.lastAutosaveUsedGameTime >= SHORTEST_AUTOSAVE_INTERVAL &&
                       !game.isLoading && player.totalCityXPLong != 0;
    // Turned down is not failed: SaveTrouble hears nothing of it.
    if (slot == AUTOSAVE && !isDue && !forcePushSavegame)
        return false;

    // The new time has to be set before writing, since it goes into the file; the old one is kept
    // to put back if the writing fails.
    const int64_t lastSavegameTime = player.lastSavegameTime;
    if (slot == AUTOSAVE)
        player.lastSavegameTime = GameManager::Now();
    // Autosaves may offer no file at all. That goes the same way as a failed write, so the
    // player's data is restored for both.
    const std::optional<int> file = slot == AUTOSAVE ? Autosaves::Get().FileForNextSave() : slot;
    if (!file)
        Log("Save game failed: all autosaves have changed since the start or can't be read, and are left as they are");
    const bool written = file && Write(*file);
    SaveTrouble::Get().NoteSave(written);
    if (!written)
    {
        player.lastSavegameTime = lastSavegameTime;
        player.lastFailedSaveGameTime = player.sessionPlayTime;
        return false;
    }
    if (slot == AUTOSAVE)
    {
        // Moves on only after a success, so after a failure the next autosave is due at once.
        player.lastAutosaveUsedGameTime = player.sessionPlayTime;
        player.requestFasterAutosaveOnCityTab = false;
        RememberAutosave(*file);
    }
    return true;
}

bool SaveGame::Write(int file)
{
    GameManager& game = Game();
    game.playerData->saveGameCounter = Autosaves::Get().HighestNumber(); // and from there it counts on
    // Every manager prepares before the first one is turned into JSON.
    game.playerData->PrepareSaveGame();
    game.buildingManager->PrepareSaveGame();
    game.employeeManager->PrepareSaveGame();
    game.heroManager->PrepareSaveGame();
    game.tutorialManager->PrepareSaveGame();
    game.questManager->PrepareSaveGame();
    game.hintManager->PrepareSaveGame();
    game.achievementManager->PrepareSaveGame();

    jsonPlayerData = SavedFields::Write(*game.playerData);
    jsonBuildings = SavedFields::Write(*game.buildingManager);
    jsonEmployees = SavedFields::Write(*game.employeeManager);
    jsonHeroData = SavedFields::Write(*game.heroManager);
    jsonTutorial = SavedFields::Write(*game.tutorialManager);
    jsonQuest = SavedFields::Write(*game.questManager);
    jsonHints = SavedFields::Write(*game.hintManager);
    jsonAchievements = SavedFields::Write(*game.achievementManager);

    // Stands before the checks that may return early, so the running game is cleaned up after a
    // failure as well.
    game.playerData->CleanUpAfterPrepareJSON();
    game.questManager->CleanUpAfterPrepareJSON();
    game.tutorialManager->CleanUpAfterPrepareJSON();

    // Such a file could never be loaded, and three of them would replace every good one.
    if (!game.buildingManager->GetBuildingByType(BuildingType::DUNGEON_1))
    {
        Log("Save game failed: the city has no dungeon");
        return false;
    }
    // The text is put together in memory and written in one go; if a record turns out empty, the
    // file on disk hasn't been touched. Each record must fill exactly one line, because Lines
    // splits at every line break.
    std::string text = std::string(CURRENT_SAVEGAME_VERSION) + "\n";
    for (const std::string* json : { &jsonBuildings, &jsonEmployees, &jsonPlayerData, &jsonHeroData, &jsonTutorial,
                                     &jsonQuest, &jsonHints, &jsonAchievements })
    {
        if (json->empty())
        {
            Log("WARNING: JSON IS LENGTH = 0!");
            return false;
        }
        // Recognized by its address: the player's record is the only enciphered one.
        text += Crypt(*json, json == &jsonPlayerData ? CryptMode::CRYPT : CryptMode::COMPRESS) + "\n";
    }
    if (!SaveFiles().Write(FileName(file), text))
    {
        Log("Save game failed: " + FileName(file) + " can't be written");
        return false;
    }
    // Only after a successful write, so Autosaves knows the file as it now is.
    Autosaves::Get().Note(file, text, *game.playerData);
    return true;
}

bool SaveGame::Load(int slot)
{
    // For AUTOSAVE the newest readable file is taken, else just the one asked for. If nothing can
    // be read, the running game goes on unchanged.
    std::optional<SavedGame> loaded = slot == AUTOSAVE ? ReadNewestAutosave() : ReadFile(slot);
    if (!loaded)
        return false;
    TakeOver(*loaded);
    return true;
}

std::string SaveGame::Crypt(std::string_view text, CryptMode mode)
{
    switch (mode)
    {
    case CryptMode::CRYPT:
        // The order matters to Decrypt, which undoes it backwards with the same key. Base64 comes
        // last and turns the bytes into characters that fit a text file.
        return codecs::ToBase64(codecs::Encipher(codecs::ToUtf16(text), key));
    case CryptMode::COMPRESS:
        return Compress(text);
    case CryptMode::PLAIN:
        break;
    }
    return std::string(text);
}

std::optional<std::string> SaveGame::Decrypt(std::string_view text, CryptMode mode)
{
    if (mode == CryptMode::PLAIN)
        return std::string(text);
    if (mode == CryptMode::COMPRESS)
        return Decompress(text);
    // Each step may fail on damaged input; the steps after it are skipped, and the caller gets
    // nothing instead of half a text.
    std::optional<std::string> bytes = codecs::FromBase64(text);
    if (bytes)
        bytes = codecs::Decipher(*bytes, key);
    return bytes ? codecs::FromUtf16(*bytes) : std::nullopt;
}

std::string SaveGame::Compress(std::string_view text)
{
    // UTF-16 is the form that Decompress expects after unpacking, so both must change together.
    return codecs::ToBase64(codecs::Gzip(codecs::ToUtf16(text)));
}

std::optional<std::string> SaveGame::Decompress(std::string_view text)
{
    // Runs the steps of Compress backwards and, like Decrypt, gives nothing as soon as one fails.
    std::optional<std::string> bytes = codecs::FromBase64(text);
    if (bytes)
        bytes = codecs::Gunzip(*bytes);
    return bytes ? codecs::FromUtf16(*bytes) : std::nullopt;
}

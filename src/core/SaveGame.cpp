#include "core/SaveGame.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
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
#include <charconv>
#include <vector>

/// Everything that a file holds, read and not yet part of the game.
struct SavedGame
{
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
constexpr const char* SLOT_PREFERENCE = "current_savegame_slot";
constexpr const char* NUMBER_PREFERENCE = "current_savegame_number";
constexpr int AUTOSAVES[] = { SaveGame::AUTOSAVE, SaveGame::AUTOSAVE_SLOT_2, SaveGame::AUTOSAVE_SLOT_3 };
constexpr int AUTOSAVE_FILES = std::size(AUTOSAVES);
constexpr int FILE_NUMBERS = 6; // autosaves take every second one
constexpr float SHORTEST_AUTOSAVE_INTERVAL = 3.0f;
constexpr size_t LONGEST_VERSION = 10;

Files& SaveFiles()
{
    return Engine::Get().files;
}

/// The autosave written or loaded last, as far as the preferences know it.
std::optional<int> RememberedAutosave()
{
    const int file = Engine::Get().preferences.GetInt(SLOT_PREFERENCE, -1);
    return std::ranges::count(AUTOSAVES, file) > 0 ? std::optional(file) : std::nullopt;
}

int NewestAutosave()
{
    return RememberedAutosave().value_or(SaveGame::AUTOSAVE);
}

int NextAutosave()
{
    int file = NewestAutosave();
    for (int tries = 0; tries < AUTOSAVE_FILES; ++tries)
    {
        file = (file + 2) % FILE_NUMBERS;
        if (!SaveTrouble::Get().sparedFiles.contains(file))
            break;
    }
    return file;
}

/// Autosaves are counted, whatever was loaded in between, so the newest has the highest number.
int NewestNumber()
{
    return std::clamp(Engine::Get().preferences.GetInt(NUMBER_PREFERENCE), 0, 1'000'000'000);
}

void RememberAutosave(int file)
{
    Preferences& preferences = Engine::Get().preferences;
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
        if (rest.empty())
            return {};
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
        if (!isSeed)
            value = std::clamp(value, -1'000'000'000, 1'000'000'000);
    }
    void Visit(int64_t& value) override { value = std::clamp(value, -LARGEST, LARGEST); }
    void Visit(float& value) override
    {
        if (!mayBeEndless)
            value = std::clamp(value, -1e9f, 1e9f);
    }
    void Visit(double& value) override { value = std::clamp(value, -1e9, 1e9); }
    void Visit(std::string&) override {}

private:
    static constexpr int64_t LARGEST = 1'000'000'000'000'000'000;
    bool mayBeEndless = false, isSeed = false;
};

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
    if (!read(*player, *loaded.player, "player") || !read(*buildings, *loaded.buildings, "buildings") ||
        !read(*heroes, *loaded.heroes, "heroes") || !read(*employees, *loaded.employees, "employees") ||
        !read(*tutorial, *loaded.tutorial, "tutorial") || !read(*quests, *loaded.quests, "quests") ||
        !read(*hints, *loaded.hints, "hints"))
        return {};
    if (version == SaveGame::CURRENT_SAVEGAME_VERSION)
    {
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
    if (!loaded.buildings->GetBuildingByType(BuildingType::DUNGEON_1))
    {
        Log("Error no dungeon found");
        return {};
    }
    loaded.player->MendAfterReading();
    return loaded;
}

/// The game in that file, if there is one. A file that can't be read is kept aside.
std::optional<SavedGame> ReadFile(int file)
{
    const std::string name = SaveGame::FileName(file);
    if (!SaveFiles().Exists(name))
        return {};
    const std::optional<std::string> text = SaveFiles().Read(name);
    if (!text)
    {
        Log("File read failed : " + name);
        SaveTrouble::Get().NoteFileNotOpened(file);
        return {};
    }
    std::optional<SavedGame> loaded = ReadGame(*text);
    if (!loaded)
    {
        SaveFiles().KeepAside(name);
        SaveTrouble::Get().NoteFileSetAside();
    }
    return loaded;
}

/// What tells which autosave is the newest.
struct Age
{
    int number = -1; // 0 in files of older games, which have none, and -1 when there is no file that can be read
    int counter = 0;
    int64_t time = 0;

    /// Without numbers the counter alone can mislead: it went back when the manual slot was loaded.
    bool IsNewerThan(const Age& other) const
    {
        return number != other.number ? number > other.number : counter > other.counter && time >= other.time;
    }
};

/// The number is the last line.
int NumberIn(std::string_view text)
{
    text.remove_suffix(text.ends_with('\n') ? 1 : 0);
    text.remove_prefix(text.rfind('\n') + 1);
    int number = 0;
    const char* end = text.data() + text.size();
    return std::from_chars(text.data(), end, number).ptr == end ? std::max(number, 0) : 0;
}

Age ReadAge(int file)
{
    const std::string name = SaveGame::FileName(file);
    const std::optional<std::string> text = SaveFiles().Exists(name) ? SaveFiles().Read(name) : std::nullopt;
    if (!text)
        return {};
    std::string_view managers = *text;
    const std::string_view version = TakeVersion(managers);
    Lines lines(managers);
    lines.Next();
    lines.Next();
    const std::optional<std::string> json = SaveGame::Decrypt(lines.Next().value_or(""), ModeOf(version, true));
    const Ref<PlayerData> player = Make<PlayerData>();
    if (!json || !SavedFields::Read(*json, *player))
        return {};
    return { NumberIn(*text), player->saveGameCounter, player->saveGameTime };
}

/// The files themselves tell which is the newest: the preferences may be gone, or older than the last save.
void FindNewestAutosave()
{
    const std::optional<int> remembered = RememberedAutosave();
    std::optional<int> newest = remembered;
    Age age = remembered ? ReadAge(*remembered) : Age();
    if (age.number == 0)
        age.number = NewestNumber(); // saved by an older game after this one, which left the number as it was
    for (const int file : AUTOSAVES)
        if (const Age other = ReadAge(file); other.IsNewerThan(age))
        {
            newest = file;
            age = other;
        }
    Engine::Get().preferences.SetInt(NUMBER_PREFERENCE, std::max(age.number, NewestNumber()));
    if (newest == remembered)
        return;
    for (const int file : AUTOSAVES)
        if (file != *newest)
            ReadFile(file); // a damaged one may have been newer: it is kept aside, and told
    RememberAutosave(*newest);
}

void TakeRunningGameApart()
{
    GameManager& game = Game();
    game.CloseAllScreens();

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
    player.heroCount = static_cast<int>(game.heroManager->heroList.size());
    game.AddHUDManager();
    HUDManager* hud = game.hudManager;
    hud->visualGold = player.gold;
    hud->visualDiamonds = player.diamonds;
    hud->visualVisitors = player.heroCount;
    hud->visualUnicorns = player.sendUnicorn;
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

    const bool hasAchievements = loaded.achievements;
    if (!hasAchievements)
        loaded.achievements = Make<AchievementManager>();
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
    game.playerData->CleanUpAfterPrepareJSON();
    game.questManager->CleanUpAfterPrepareJSON();
    game.tutorialManager->CleanUpAfterPrepareJSON();

    game.employeeManager->PrepareForVerifyEmployees();
    game.heroManager->PrepareForVerifyHeroes();
    game.buildingManager->VerifyEmployees();
    game.buildingManager->VerifyHeroes();

    ShowLoadedState();
    game.CreateMenuEmployees();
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
    const bool isDue = player.sessionPlayTime - player.lastAutosaveUsedGameTime >= SHORTEST_AUTOSAVE_INTERVAL &&
                       !game.isLoading && player.totalCityXPLong != 0;
    if (slot == AUTOSAVE && !isDue && !forcePushSavegame)
        return false;

    const int64_t lastSavegameTime = player.lastSavegameTime;
    if (slot == AUTOSAVE)
        player.lastSavegameTime = GameManager::Now();
    const int file = slot == AUTOSAVE ? NextAutosave() : slot;
    SaveTrouble& trouble = SaveTrouble::Get();
    const bool written = !trouble.sparedFiles.contains(file) && Write(file);
    trouble.NoteSave(written);
    if (!written)
    {
        player.lastSavegameTime = lastSavegameTime;
        player.lastFailedSaveGameTime = player.sessionPlayTime;
        return false;
    }
    if (slot == AUTOSAVE)
    {
        player.lastAutosaveUsedGameTime = player.sessionPlayTime;
        player.requestFasterAutosaveOnCityTab = false;
        Engine::Get().preferences.SetInt(NUMBER_PREFERENCE, NewestNumber() + 1);
        RememberAutosave(file);
    }
    return true;
}

bool SaveGame::Write(int file)
{
    GameManager& game = Game();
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

    game.playerData->CleanUpAfterPrepareJSON();
    game.questManager->CleanUpAfterPrepareJSON();
    game.tutorialManager->CleanUpAfterPrepareJSON();

    // Such a file could never be loaded, and three of them would replace every good one.
    if (!game.buildingManager->GetBuildingByType(BuildingType::DUNGEON_1))
    {
        Log("Save game failed: the city has no dungeon");
        return false;
    }
    std::string text = std::string(CURRENT_SAVEGAME_VERSION) + "\n";
    for (const std::string* json : { &jsonBuildings, &jsonEmployees, &jsonPlayerData, &jsonHeroData, &jsonTutorial,
                                     &jsonQuest, &jsonHints, &jsonAchievements })
    {
        if (json->empty())
        {
            Log("WARNING: JSON IS LENGTH = 0!");
            return false;
        }
        text += Crypt(*json, json == &jsonPlayerData ? CryptMode::CRYPT : CryptMode::COMPRESS) + "\n";
    }
    if (file != SAVE_SLOT_1)
        text += std::to_string(NewestNumber() + 1) + "\n";
    const bool written = SaveFiles().Write(FileName(file), text);
    if (!written)
        Log("Save game failed: " + FileName(file) + " can't be written");
    return written;
}

bool SaveGame::Load(int slot)
{
    if (slot == AUTOSAVE)
        FindNewestAutosave();
    int file = slot == AUTOSAVE ? NewestAutosave() : slot;
    for (int tries = slot == AUTOSAVE ? AUTOSAVE_FILES : 1; tries > 0; --tries)
    {
        if (std::optional<SavedGame> loaded = ReadFile(file))
        {
            TakeOver(*loaded);
            if (slot == AUTOSAVE && file != NewestAutosave())
                RememberAutosave(file);
            return true;
        }
        file = (file + 4) % FILE_NUMBERS; // the autosave before it
    }
    return false;
}

std::string SaveGame::Crypt(std::string_view text, CryptMode mode)
{
    switch (mode)
    {
    case CryptMode::CRYPT:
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
    std::optional<std::string> bytes = codecs::FromBase64(text);
    if (bytes)
        bytes = codecs::Decipher(*bytes, key);
    return bytes ? codecs::FromUtf16(*bytes) : std::nullopt;
}

std::string SaveGame::Compress(std::string_view text)
{
    return codecs::ToBase64(codecs::Gzip(codecs::ToUtf16(text)));
}

std::optional<std::string> SaveGame::Decompress(std::string_view text)
{
    std::optional<std::string> bytes = codecs::FromBase64(text);
    if (bytes)
        bytes = codecs::Gunzip(*bytes);
    return bytes ? codecs::FromUtf16(*bytes) : std::nullopt;
}

/*
 * Puts the autosave files, the preferences and the clock through mishaps and checks that the next
 * start still shows the right town. SITUATIONS is a table of scripts: for each one the fixture
 * starts with no autosaves, Happen carries out the steps in order, and a last Start loads whatever
 * the game finds. Towns are told apart by their gold alone, which Save sets from a running number.
 * The list of written names tells the steps which file is the newest and which is next in turn to
 * be replaced.
 */
#include "core/player/PlayerData.h"
#include "support/LoadedGame.h"
#include "support/Regex.h"

#include <filesystem>
#include <sstream>

#include <gtest/gtest.h>

namespace fs = std::filesystem;

namespace
{
// The steps a situation is made of. Those about the newest or oldest file go by the saves that
// succeeded so far, so they need at least one or three of them before.
enum Happening
{
    SAVE,
    RESTART,
    SAVE_BY_HAND,
    LOAD_BY_HAND,
    CLOCK_GOES_BACK,
    PREFERENCES_LOCKED, // until the next start
    PREFERENCES_LOST,
    NEWEST_DAMAGED,
    NEWEST_UNREADABLE,
    OLDEST_UNREADABLE,
    READABLE_AGAIN,
    NEWEST_EDITED, // with the highest number there is
    BACKUP_MADE,
    BACKUP_RESTORED,
    OLDEST_RESTORED,
    FILES_GONE,
    FOLDER_DELETED
};

struct Situation
{
    const char* what;
    std::vector<Happening> happenings;
    int loaded; // the SAVE that the next start shows, counted from 1
};

// In the one played meanwhile, save 3 is out of reach, so the restart goes on from an older town.
// Save 4 must leave the unreadable file alone and still win once save 3 is back. With the disk
// mounted late, save 4 belongs to a town begun without files. Then saves 1 to 3 return, and the
// later saves 5 to 7 must neither replace nor outrank save 3.
const Situation SITUATIONS[] = {
    { "all is well", { SAVE, SAVE, SAVE, SAVE }, 4 },
    { "no preferences", { SAVE, SAVE, SAVE, SAVE, PREFERENCES_LOST }, 4 },
    { "preferences older than the files", { SAVE, PREFERENCES_LOCKED, SAVE, SAVE }, 3 },
    { "and a clock that goes back", { SAVE, SAVE, PREFERENCES_LOCKED, CLOCK_GOES_BACK, SAVE }, 3 },
    { "an older town loaded by hand",
      { SAVE, SAVE_BY_HAND, SAVE, SAVE, SAVE, LOAD_BY_HAND, SAVE, PREFERENCES_LOST },
      5 },
    { "a damaged file", { SAVE, SAVE, SAVE, SAVE, NEWEST_DAMAGED }, 3 },
    { "a file that can't be read for a while", { SAVE, SAVE, SAVE, NEWEST_UNREADABLE, RESTART, READABLE_AGAIN }, 3 },
    { "and another was played meanwhile",
      { SAVE, SAVE, SAVE, NEWEST_UNREADABLE, PREFERENCES_LOST, RESTART, SAVE, READABLE_AGAIN, PREFERENCES_LOST },
      4 },
    { "files out of turn",
      { SAVE, SAVE, SAVE, SAVE, OLDEST_UNREADABLE, RESTART, SAVE, SAVE, SAVE, READABLE_AGAIN, NEWEST_DAMAGED },
      6 },
    { "an edited file", { SAVE, SAVE, NEWEST_EDITED, RESTART, SAVE, RESTART, SAVE }, 4 },
    { "a backup", { SAVE, SAVE, SAVE, SAVE, BACKUP_MADE, SAVE, BACKUP_RESTORED }, 4 },
    { "a backup of one file", { SAVE, SAVE, SAVE, BACKUP_MADE, SAVE, SAVE, OLDEST_RESTORED }, 5 },
    { "a disk that is mounted late",
      { SAVE, SAVE, SAVE, BACKUP_MADE, FILES_GONE, RESTART, SAVE, BACKUP_RESTORED, SAVE, SAVE, SAVE },
      3 },
    { "a folder deleted in play", { SAVE, SAVE, FOLDER_DELETED, SAVE }, 3 },
};

/// Each town is known by its gold: 1001 is that of the first SAVE.
class Autosaving : public testing::Test
{
protected:
    void Start()
    {
        // Ends PREFERENCES_LOCKED, which puts a folder of this name there. Nothing happens if
        // there is none.
        fs::remove(Path("preferences.txt.new"));
        game.Restart();
        game.Load();
    }

    // preferences.txt is not removed here, so a situation may begin with the slot number that the
    // one before it left.
    void StartAnew()
    {
        DeleteFiles();
        saves = 0;
        written.clear();
        Start();
    }

    void Happen(Happening happening);

    LoadedGame game;

private:
    fs::path Path(const std::string& name) const { return fs::path(game.engine->files.Folder()) / name; }
    fs::path Newest() const { return Path(written.back()); }
    // Three files take turns, so the third from the end is the one due to be replaced next. Needs
    // at least three successful saves, or at() throws.
    fs::path Oldest() const { return Path(written.at(written.size() - 3)); }

    void Save()
    {
        game.engine->clock.Advance(10);
        // The number goes up even if saving fails, so it keeps matching the count of SAVE steps in
        // the table. It also overrides the gold of a town loaded by hand: the fifth SAVE is 1005
        // whatever was loaded before.
        Game().playerData->SetGold(1000 + ++saves);
        if (SaveGame().Save(SaveGame::AUTOSAVE, true))
            written.push_back(SaveGame::FileName(game.engine->preferences.GetInt("current_savegame_slot")));
    }

    void DeleteFiles()
    {
        for (const int file : { 0, 2, 4 })
            SaveGame().Delete(file);
    }

    // Copies what exists and overwrites it at the target. A file that is missing in the source
    // leaves the one at the target as it is.
    void CopyFiles(const fs::path& from, const fs::path& to)
    {
        fs::create_directory(to);
        for (const int file : { 0, 2, 4 })
            if (const std::string name = SaveGame::FileName(file); fs::exists(from / name))
                fs::copy_file(from / name, to / name, fs::copy_options::overwrite_existing);
    }

    void MakeUnreadable(const fs::path& file)
    {
        // There is one place for a kept file, so a second file must not be made unreadable before
        // READABLE_AGAIN has put the first one back.
        unreadable = file;
        fs::rename(file, Path("kept"));
        fs::create_directory_symlink("/", file); // can't be read, even by root, but replaced
    }

    // Raises the save counter to the largest 32-bit int, after which adding one has no room left.
    // The two saves that follow in the table must still be seen as newer. The player's data is the
    // fourth line, as number starts at 0, and has to be decrypted and encrypted again around the
    // change.
    void EditNumber(const std::string& file)
    {
        constexpr int PLAYER_LINE = 3;
        std::istringstream text(game.engine->files.Read(file).value());
        std::string edited;
        int number = 0;
        for (std::string line; std::getline(text, line); ++number)
        {
            if (number == PLAYER_LINE)
            {
                const std::string player = SaveGame::Decrypt(line, SaveGame::CryptMode::CRYPT).value();
                const std::regex counter("\"saveGameCounter\":[0-9]*");
                line = SaveGame::Crypt(std::regex_replace(player, counter, "\"saveGameCounter\":2147483647"),
                                       SaveGame::CryptMode::CRYPT);
            }
            edited += line + "\n";
        }
        game.engine->files.Write(file, edited + "2147483647\n"); // some older versions ended a file with a number
    }

    int saves = 0;
    std::vector<std::string> written; // the newest last
    fs::path unreadable;
};

void Autosaving::Happen(Happening happening)
{
    switch (happening)
    {
    case SAVE:
        return Save();
    case RESTART:
        return Start();
    case SAVE_BY_HAND:
        EXPECT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
        return;
    case LOAD_BY_HAND:
        EXPECT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
        return Game().Resume();
    case CLOCK_GOES_BACK:
        // One day back, so that the next save bears an earlier date than the files already there.
        return game.engine->clock.SetDate(GameManager::Now() - SECONDS_PER_DAY * TICKS_PER_SECOND);
    case PREFERENCES_LOCKED:
        // A folder with this name stands in the way of the file that new preferences are written
        // to, so the old ones stay on the disk.
        fs::create_directory(Path("preferences.txt.new"));
        return;
    case PREFERENCES_LOST:
        fs::remove(Path("preferences.txt"));
        return;
    case NEWEST_DAMAGED:
        return fs::resize_file(Newest(), fs::file_size(Newest()) - 100);
    case NEWEST_UNREADABLE:
        return MakeUnreadable(Newest());
    case OLDEST_UNREADABLE:
        return MakeUnreadable(Oldest());
    case READABLE_AGAIN:
        // Still a link means that the game saved to another file. The rename then replaces the
        // link itself, not what it points to.
        EXPECT_TRUE(fs::is_symlink(unreadable)) << "It was written over";
        return fs::rename(Path("kept"), unreadable);
    case NEWEST_EDITED:
        return EditNumber(written.back());
    case BACKUP_MADE:
        return CopyFiles(Path(""), Path("backup"));
    case BACKUP_RESTORED:
        return CopyFiles(Path("backup"), Path(""));
    case OLDEST_RESTORED:
        // In the table this is save 3 both in the folder and in the backup. The content stays the
        // same and the copy is merely written later, which must not make it win over save 5.
        fs::copy_file(Path("backup") / Oldest().filename(), Oldest(), fs::copy_options::overwrite_existing);
        return;
    case FILES_GONE:
        return DeleteFiles();
    case FOLDER_DELETED:
        fs::remove_all(Path(""));
        return;
    }
}
}

TEST_F(Autosaving, TheNewestTownIsLoadedWhateverBecameOfTheFolder)
{
    for (const Situation& situation : SITUATIONS)
    {
        SCOPED_TRACE(situation.what);
        StartAnew();
        for (const Happening happening : situation.happenings)
            Happen(happening);
        // The start that counts, on top of any RESTART in the script, so nothing left in memory
        // can help.
        Start();
        EXPECT_EQ(Game().playerData->gold, 1000 + situation.loaded);
    }
}

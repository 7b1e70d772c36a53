#pragma once

#include "engine/Codecs.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>

/// Writes the whole game into the file of one slot and reads it back. Made anew for each save, load, check or delete.
///
/// The autosave rotates through three files, so that the one before the newest is always whole. A load reads and
/// checks a file to its end before anything of the running game changes; a file that can't be read is kept aside.
class SaveGame
{
public:
    static constexpr int AUTOSAVE = 0; // as a slot the whole rotation, as a file its third one
    static constexpr int SAVE_SLOT_1 = 1;
    static constexpr int AUTOSAVE_SLOT_2 = 2;
    static constexpr int AUTOSAVE_TMP = 3; // reserved
    static constexpr int AUTOSAVE_SLOT_3 = 4;
    static constexpr int AUTOSAVE_BACKUP_FIREBASE = 5; // reserved
    static constexpr const char* CURRENT_SAVEGAME_VERSION = "7";
    static constexpr int CURRENT_SAVEGAME_VERSION_NUMBER = 7;
    static constexpr codecs::DesKey key = { 0x01, 0x23, 0x45, 0x67, 0x89, 0xAB, 0xCD, 0xEF };
    static constexpr codecs::DesKey iv = key;

    enum class CryptMode
    {
        PLAIN = 0,
        CRYPT,
        COMPRESS
    };

    /// Whether a file was written. An autosave leaves it out soon after the last one, while the game loads and before
    /// the city has any XP, unless it is forced.
    bool Save(int slot, bool forcePushSavegame = false);
    /// Replaces the running game. False when there is nothing that can be read; the running game is then as it was.
    /// The game is paused afterwards, and the caller ends that.
    bool Load(int slot);
    bool Exists(int slot) const;
    void Delete(int slot) const;

    static std::string Crypt(std::string_view text, CryptMode mode);
    static std::optional<std::string> Decrypt(std::string_view text, CryptMode mode);
    static std::string Compress(std::string_view text);
    static std::optional<std::string> Decompress(std::string_view text);

    /// The file's name in the data folder.
    static std::string FileName(int slot);

    // What the last save wrote, before it was encoded.
    std::string jsonBuildings, jsonEmployees, jsonPlayerData, jsonHeroData, jsonTutorial, jsonQuest, jsonHints,
        jsonAchievements;

private:
    bool Write(int file);
};

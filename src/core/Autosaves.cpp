/*
 * Picks the file for the next autosave by comparing stamps, number first and time second, and by
 * checking that the file on disk still holds the text that was noted. It knows only what was
 * passed to Note; without that call after a read or a write, an existing file isn't chosen.
 */
#include "core/Autosaves.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "engine/Engine.h"

#include <algorithm>

namespace
{
std::pair<int, int64_t> StampOf(const PlayerData& saved)
{
    return { saved.saveGameCounter, saved.saveGameTime };
}
}

Autosaves& Autosaves::Get()
{
    SceneObject& game = *Game().sceneObject;
    Autosaves* autosaves = game.Get<Autosaves>();
    return autosaves ? *autosaves : game.Add<Autosaves>();
}

bool Autosaves::IsNewer(const PlayerData& saved, const PlayerData& other)
{
    return StampOf(saved) > StampOf(other);
}

void Autosaves::Note(int file, const std::string& content, const PlayerData& saved)
{
    known[file] = { StampOf(saved), content };
}

/// Files that couldn't be read may have the numbers after those that could.
int Autosaves::HighestNumber() const
{
    int highest = 0, unread = 0;
    for (const int file : FILES)
        if (const auto found = known.find(file); found != known.end())
            highest = std::max(highest, found->second.stamp.first);
        else if (SaveGame().Exists(file))
            ++unread;
    // With 7 and 8 noted and the third file unread, this gives 9.
    return highest + unread;
}

bool Autosaves::IsAsItWas(int file) const
{
    const auto found = known.find(file);
    return found != known.end() && Engine::Get().files.Read(SaveGame::FileName(file)) == found->second.content;
}

std::optional<int> Autosaves::FileForNextSave() const
{
    std::optional<int> oldest;
    for (const int file : FILES)
    {
        if (!SaveGame().Exists(file))
            return file;
        // A file that was never noted or has changed since is passed over; if all are, the result
        // is empty.
        if (IsAsItWas(file) && (!oldest || known.at(file).stamp < known.at(*oldest).stamp))
            oldest = file;
    }
    return oldest;
}

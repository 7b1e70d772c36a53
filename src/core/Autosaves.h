#pragma once

#include "engine/Scene.h"

#include <map>
#include <optional>
#include <string>
#include <utility>

class PlayerData;

/// The three files into which the town saves itself, and which of them is the newest:
///
/// - Every save has a higher number than the autosaves before it: `saveGameCounter`, which all versions count.
/// - The highest number is the newest town. A start loads the newest that can be read.
/// - A save goes over the oldest.
/// - Only what this run of the game has read or written itself is written over. Anything else may be the town of years:
///   a file that can't be opened just now, a backup, a disk that was mounted late.
///
/// The clock and the preferences have no say, because they may be wrong, gone or older than the files.
class Autosaves : public Component
{
public:
    /// In the order in which a new town takes them.
    static constexpr int FILES[] = { 2, 4, 0 };

    /// Those of the running game.
    static Autosaves& Get();

    static bool IsNewer(const PlayerData& saved, const PlayerData& other);

    /// The game has read this from that file or written it there.
    void Note(int file, const std::string& content, const PlayerData& saved);
    int HighestNumber() const;
    /// One that doesn't exist yet, or the oldest; none when there is nothing that may be written over.
    std::optional<int> FileForNextSave() const;

private:
    struct Autosave
    {
        std::pair<int, int64_t> stamp; // the number, and the time for two that have the same
        std::string content;
    };

    bool IsAsItWas(int file) const;

    std::map<int, Autosave> known;
};

#pragma once

#include "engine/Scene.h"

#include <set>

/// What has gone wrong with the save files in this run. The player is told as soon as the town is there to be seen.
class SaveTrouble : public Component
{
public:
    /// The one of the running game.
    static SaveTrouble& Get();

    bool lastSaveFailed = false;
    /// Files that couldn't be opened. They may hold a good game, so nothing is written over them.
    std::set<int> sparedFiles;

    /// Only the first failure after a good save is told.
    void NoteSave(bool written);
    void NoteFileSetAside();
    void NoteFileNotOpened(int file);

    void OnStep(float seconds) override;

private:
    const char* untold = nullptr; // key of a text
};

#pragma once

#include "engine/Scene.h"

/// What has gone wrong with the save files in this run. The player is told as soon as the town is there to be seen.
class SaveTrouble : public Component
{
public:
    /// The one of the running game.
    static SaveTrouble& Get();

    bool lastSaveFailed = false;

    /// Only the first failure after a good save is told.
    void NoteSave(bool written);
    void NoteFileSetAside();
    void NoteFileNotOpened();

    /// For after the window has closed: that the town wasn't saved at the end, or nothing.
    std::string LastWords() const;

    void OnStep(float seconds) override;

private:
    const char* untold = nullptr; // key of a text
};

/*
 * Holds one pending message about the save files and shows it as a toast once the game isn't
 * loading and no other info text is up; a newer note replaces one not yet shown.
 */
#include "core/SaveTrouble.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"
#include "ui/toolkit/InfoTouchText.h"

SaveTrouble& SaveTrouble::Get()
{
    SceneObject& game = *Game().sceneObject;
    SaveTrouble* trouble = game.Get<SaveTrouble>();
    return trouble ? *trouble : game.Add<SaveTrouble>();
}

void SaveTrouble::NoteSave(bool written)
{
    if (!written && !lastSaveFailed)
        untold = "SAVE_FAILED";
    // Set after the check above, which needs the result of the save before.
    lastSaveFailed = !written;
}

void SaveTrouble::NoteFileSetAside()
{
    untold = "SAVE_SET_ASIDE";
}

void SaveTrouble::NoteFileNotOpened()
{
    untold = "SAVE_NOT_OPENED";
}

std::string SaveTrouble::LastWords() const
{
    return Engine::Get().exitStatus == 0 ? std::string() : GetText("SAVE_FAILED");
}

void SaveTrouble::OnStep(float)
{
    constexpr float LONG_ENOUGH = 12.0f;
    if (untold && !Game().isLoading && Game().globalInfoTextCount == 0)
        InfoTouchText::Toast(std::exchange(untold, nullptr), 0.7f, LONG_ENOUGH);
}

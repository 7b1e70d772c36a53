#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "tutorial/TutorialData.h"

#include <vector>

/// Leads a new player through the first days: it will play the steps, hand out their quests and point at things.
/// Many features ask it whether a step is solved; as long as it has no steps, everything is open.
class TutorialManager : public Object, public GameEventReceiver
{
public:
    static constexpr float LEVEL_TUTORIAL_PAUSE_TIME = 0.01f;

    // --- Saved, in this order ---

    std::vector<TutorialEvent> tutorialsSolved;
    std::vector<TutorialCondition> tutorialConditionReached;
    Ref<TutorialData> currentTutorial;
    TutorialPointer currentTutorialPointer = TutorialPointer::NONE;
    int currentTutorialPointerBuildingUniqueID = 0;
    int currentTutorialTaskCounter = 0;

    // --- Not saved ---

    bool tutorialScreen = false; // the dimming layer is up
    bool firstDialogInSession = true;

    void VisitFields(FieldVisitor& visit);

    void InitTutorialManager();
    void PrepareSaveGame() {}
    void CleanUpAfterPrepareJSON();
    void PostLoadGame();
    void Dispose();
    void Update(float seconds);
    void OnEventReceived(const GameEvent&) override {}

    bool HasTutorialSolved(TutorialEvent event) const;
    bool HasTutorialConditionReached(TutorialCondition condition) const;
    void AddTutorial(TutorialEvent event);
    void AddTutorialCondition(TutorialCondition condition);
    void AddDelayedTutorialCondition(TutorialCondition condition, float seconds);
    TutorialEvent GetCurrentTutorialEvent() const;
    TutorialEvent GetTutorialEventRunning() const { return GetCurrentTutorialEvent(); }
    TutorialData* FindNextTutorial() const;
    bool HasTutorialScriptRunning() const;
    bool HasTutorialScreenRunning() const { return tutorialScreen; }
    bool WillTriggerTutorial() const;
    TutorialPointer GetCurrentTutorialPointer() const { return currentTutorialPointer; }
    /// The player did what the hand pointed at.
    void RemoveTutorialPointer(TutorialPointer pointer);
    void TriggerTutorialDialogDone();
};

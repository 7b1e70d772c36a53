#pragma once

#include "engine/SavedFields.h"
#include "tutorial/TutorialData.h"

#include <optional>
#include <vector>

class Building;
class QuestTask;
class TutorialDialog;
class VisualBlockingLayer;

/// Leads a new player through the first days and tells the story of the later ones: it plays one step after the other,
/// hands out their missions and points at what a task is about. Many features ask it whether a step is solved.
class TutorialManager : public Object
{
public:
    static constexpr float LEVEL_TUTORIAL_PAUSE_TIME = 0.01f;

    TutorialManager();
    ~TutorialManager() override;

    // --- Saved, in this order ---

    std::vector<TutorialEvent> tutorialsSolved;
    std::vector<TutorialCondition> tutorialConditionReached;
    Ref<TutorialData> currentTutorial;
    TutorialPointer currentTutorialPointer = TutorialPointer::NONE;
    int currentTutorialPointerBuildingUniqueID = 0;
    int currentTutorialTaskCounter = 0; // deeds until the hand goes

    // --- Not saved ---

    std::vector<Ref<TutorialData>> tutorials;
    bool tutorialScreen = false; // the dimming layer is up
    bool firstDialogInSession = true;

    void VisitFields(FieldVisitor& visit);

    void InitTutorialManager();
    /// All that a town of that level can have behind it counts as solved and reached.
    void SkipUpToLevel(int level);
    /// What is saved of the hand has to be up to date, or it would stay away after a restart.
    void PrepareSaveGame() { UpdateTutorialPointer(); }
    void CleanUpAfterPrepareJSON();
    void PostLoadGame();
    void Dispose();
    void Update(float seconds);

    bool HasTutorialSolved(TutorialEvent event) const;
    bool HasTutorialConditionReached(TutorialCondition condition) const;
    void AddTutorial(TutorialEvent event);
    void AddTutorialCondition(TutorialCondition condition);
    /// Only one waits at a time: the last.
    void AddDelayedTutorialCondition(TutorialCondition condition, float seconds);
    TutorialEvent GetCurrentTutorialEvent() const;
    TutorialEvent GetTutorialEventRunning() const { return GetCurrentTutorialEvent(); }
    TutorialData* FindNextTutorial() const;
    bool HasTutorialScriptRunning() const { return currentTutorial && scriptStatus > 0.0f; }
    bool HasTutorialScreenRunning() const { return tutorialScreen; }
    /// A step is on, and doesn't wait for its mission.
    bool WillTriggerTutorial() const;
    TutorialPointer GetCurrentTutorialPointer() const { return currentTutorialPointer; }
    /// The task can't go on: its shelf is full, or gold is missing.
    bool WaitsForHeroes() const;
    /// The player did what the hand pointed at.
    void RemoveTutorialPointer(TutorialPointer pointer);
    void TriggerTutorialDialogDone();

private:
    bool WaitsForQuest() const;
    bool CheckForNextTutorial(float seconds);
    void StartNextTutorial();
    void AddTutorialLayer();
    void FadeTutorialLayer(float seconds);
    void UpdateTutorialScript();
    void StartTutorialQuest();

    // --- The steps and their scripts: TutorialTable.cpp ---

    void AddTutorials();

    // --- What single steps give and do: TutorialEffects.cpp ---

    void PrepareTutorialQuest();
    void ReportWhatStands();
    void ReportFullShelves();
    void PutPracticeChestBack();
    void FinishTutorial();

    // --- The hand: TutorialPointers.cpp ---

    void UpdateTutorialPointer();
    void PlaceTutorialPointer();
    void RemoveTutorialPointer();

    // What the hand was last asked to show; the player may have done it since.
    Link<QuestTask> currentTutorialQuestTask;
    TutorialPointer wantedTutorialPointer = TutorialPointer::NONE;
    bool resumesTutorialPointer = false; // a load has brought its state, but no hand yet
    Link<Building> currentTutorialPointerBuilding;
    Link<VisualBlockingLayer> visualBlockingLayer; // holds the pause
    Link<TutorialDialog> dialogView;
    float scriptStatus = 0.0f; // how far the layer has faded in, 0 to 1
    std::optional<TutorialCondition> addDelayedCondition;
    float addDelayedConditionTimer = 0.0f;
};

#include "tutorial/TutorialManager.h"

void TutorialManager::VisitFields(FieldVisitor& visit)
{
    visit("tutorialsSolved", tutorialsSolved);
    visit("tutorialConditionReached", tutorialConditionReached);
    visit("currentTutorial", currentTutorial);
    visit("currentTutorialPointer", currentTutorialPointer);
    visit("currentTutorialPointerBuildingUniqueID", currentTutorialPointerBuildingUniqueID);
    visit("currentTutorialTaskCounter", currentTutorialTaskCounter);
}

void TutorialManager::InitTutorialManager() {}

void TutorialManager::CleanUpAfterPrepareJSON()
{
    if (currentTutorial && currentTutorial->tutorialEvent == TutorialEvent::NONE)
        currentTutorial = nullptr;
}

void TutorialManager::PostLoadGame() {}

void TutorialManager::Dispose() {}

void TutorialManager::Update(float) {}

bool TutorialManager::HasTutorialSolved(TutorialEvent) const
{
    return true;
}

bool TutorialManager::HasTutorialConditionReached(TutorialCondition) const
{
    return true;
}

void TutorialManager::AddTutorial(TutorialEvent) {}

void TutorialManager::AddTutorialCondition(TutorialCondition) {}

void TutorialManager::AddDelayedTutorialCondition(TutorialCondition, float) {}

TutorialEvent TutorialManager::GetCurrentTutorialEvent() const
{
    return {};
}

TutorialData* TutorialManager::FindNextTutorial() const
{
    return nullptr;
}

bool TutorialManager::HasTutorialScriptRunning() const
{
    return false;
}

bool TutorialManager::WillTriggerTutorial() const
{
    return false;
}

void TutorialManager::RemoveTutorialPointer(TutorialPointer) {}

void TutorialManager::TriggerTutorialDialogDone() {}

void TutorialData::VisitFields(FieldVisitor& visit)
{
    visit("tutorialEvent", tutorialEvent);
    visit("startsQuest", startsQuest);
    visit("questStarted", questStarted);
    visit("delayedNextTutorial", delayedNextTutorial);
    visit("scriptCounter", scriptCounter);
    visit("minLevel", minLevel);
    visit("minCondition", minCondition);
    visit("hasMinCondition", hasMinCondition);
}

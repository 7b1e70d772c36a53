/*
 * Builds and saves one tutorial step: Create sets its basics, and the Add methods append script
 * entries in the order of the calls.
 */
#include "tutorial/TutorialData.h"

void TutorialData::VisitFields(FieldVisitor& visit)
{
    // The scriptCounter is saved but the script isn't, so after loading the script has to be built
    // again in the same order for the counter to fit.
    visit("tutorialEvent", tutorialEvent);
    visit("startsQuest", startsQuest);
    visit("questStarted", questStarted);
    visit("delayedNextTutorial", delayedNextTutorial);
    visit("scriptCounter", scriptCounter);
    visit("minLevel", minLevel);
    visit("minCondition", minCondition);
    visit("hasMinCondition", hasMinCondition);
}

void TutorialData::Create(TutorialEvent event, bool withQuest, float delay)
{
    tutorialEvent = event;
    startsQuest = withQuest;
    delayedNextTutorial = delay;
    minLevel = 1;
}

void TutorialData::AddDialog(TutorialSpeaker speaker, std::vector<TutorialScriptDialog::DialogPart> parts, bool isLeft)
{
    const Ref<TutorialScriptDialog> dialog = Make<TutorialScriptDialog>();
    dialog->speaker = speaker;
    dialog->dialogParts = std::move(parts);
    dialog->isLeft = isLeft;
    tutorialScript.emplace_back(dialog);
}

void TutorialData::AddCameraEvent(float x, float y)
{
    tutorialScript.emplace_back(TutorialScriptCameraAction{ { x, y } });
}

void TutorialData::SetCondition(TutorialCondition condition)
{
    minCondition = condition;
    // The value of minCondition alone can't tell an unset condition from one that was set.
    hasMinCondition = true;
}

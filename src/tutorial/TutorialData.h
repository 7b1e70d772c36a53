#pragma once

#include "engine/SavedFields.h"
#include "tutorial/TutorialTypes.h"

/// One step of the tutorial: when it may start, its script and what it waits for.
class TutorialData : public Object
{
public:
    TutorialEvent tutorialEvent = TutorialEvent::NONE;
    bool startsQuest = false;
    bool questStarted = false;
    float delayedNextTutorial = 0.0f;
    int scriptCounter = 0;
    int minLevel = 0;
    TutorialCondition minCondition = {};
    bool hasMinCondition = false;

    void VisitFields(FieldVisitor& visit);
};

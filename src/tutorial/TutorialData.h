#pragma once

#include "engine/Geometry.h"
#include "engine/SavedFields.h"
#include "tutorial/TutorialTypes.h"

#include <string>
#include <variant>
#include <vector>

/// What somebody says in the tutorial, tap by tap.
class TutorialScriptDialog : public Object
{
public:
    struct DialogPart
    {
        int frame = 0; // the face: 0 as drawn, or one of the speaker's others
        std::string text;
    };

    TutorialSpeaker speaker = TutorialSpeaker::UNICORN;
    std::vector<DialogPart> dialogParts;
    bool isLeft = true; // where the speaker stands
};

/// The camera sets off to a place of the map; the script doesn't wait for it.
struct TutorialScriptCameraAction
{
    Vector2 targetPosition;
};

using TutorialScript = std::variant<Ref<TutorialScriptDialog>, TutorialScriptCameraAction>;

/// One step of the tutorial: when it may start, its script and what it waits for.
class TutorialData : public Object
{
public:
    TutorialEvent tutorialEvent = TutorialEvent::NONE;
    bool startsQuest = false;
    bool questStarted = false;
    float delayedNextTutorial = 0.0f;           // seconds of play between its end and the next step
    std::vector<TutorialScript> tutorialScript; // not saved
    int scriptCounter = 0;                      // the entry that is being played
    int minLevel = 0;
    TutorialCondition minCondition = {};
    bool hasMinCondition = false;

    void VisitFields(FieldVisitor& visit);

    void Create(TutorialEvent event, bool withQuest, float delay);
    void AddDialog(TutorialSpeaker speaker, std::vector<TutorialScriptDialog::DialogPart> parts, bool isLeft);
    void AddCameraEvent(float x, float y);
    void SetCondition(TutorialCondition condition);

    int GetScriptLength() const { return static_cast<int>(tutorialScript.size()); }
    bool HasScriptEnded() const { return scriptCounter >= GetScriptLength(); }
};

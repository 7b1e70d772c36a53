#pragma once

#include "core/GameEventManager.h"
#include "engine/Text.h"
#include "tutorial/TutorialData.h"

#include <string>

class BlockingLayer;
class TabToContinue;
class TiledBox;

/// Somebody slides in from the side and talks in a speech bubble. Each tap brings the next part; after the last one the
/// speaker slides out and the tutorial goes on.
class TutorialDialog : public Component, public GameEventReceiver
{
public:
    static constexpr float MOVE_SPEED = 5.0f; // slides a second

    void Create(Ref<TutorialScriptDialog> dialog);
    void Dispose();
    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void CreateSpeaker();
    void CreateBubble();
    void UpdateDialogPart();
    void NextDialogPart();
    void ShowBubble(bool shown);
    void PlaceSpeaker();

    Ref<TutorialScriptDialog> dialog;
    Link<SceneObject> contentHolder;
    Link<BlockingLayer> outerBlockingLayer;
    Link<SpriteRenderer> speaker, speakerFaceOverlay, speechBubbleFinish;
    Link<TiledBox> speechBubbleBody;
    Link<TextRenderer> dialogText;
    Link<TabToContinue> tabToContinue;
    std::string speakerSpriteName;
    float scaledWidth = 0.0f;
    Vector2 speakerSize;
    size_t currentDialogPart = 0;
    float status = 0.0f; // 0 beside the screen to 1 in place
    bool moveIn = true, moveOut = false, removeMe = false;
};

#pragma once

#include "core/GameEventManager.h"
#include "tutorial/HintType.h"
#include "ui/toolkit/InputControlManager.h"

#include <string>

/// The unicorn leans in from the right, above the bottom bar, with a tip. It makes way for other screens, comes back
/// once, and says when it is gone.
class HintPrefab : public Component, public GameEventReceiver, public InputControlElement
{
public:
    static constexpr float FADE_IN_SPEED = 2400.0f; // design pixels a second
    static constexpr float INNER_BORDER_RIGHT = 8.0f, INITIAL_DELAY = 0.5f;

    /// The hints that are about the hero board.
    static bool AllowHintOnSelectionOverlay(HintType hint);

    void Create(const std::string& text, float showTime, float offsetY, HintType hint);
    void FadeOut();
    void Dispose();

    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    // Taps end here; dragging and zooming reach the town.
    bool OnClick(float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }

private:
    bool IsCovered() const;
    void MakeWayOrReturn();
    void SlideIn(float seconds);
    void SlideOut(float seconds);

    HintType hintType = {};
    Link<SceneObject> backgroundBox;
    float scale = 1.0f, scaledWidth = 0.0f, boxWidth = 0.0f, boxHeight = 0.0f;
    Vector2 boxPosition;
    bool fadeIn = true, fadeOut = false;
    bool blockInfo = false; // it makes way
    int blockInfoCount = 0;
    float delay = INITIAL_DELAY, showTimeLeft = 0.0f, totalLifeTime = 0.0f;
};

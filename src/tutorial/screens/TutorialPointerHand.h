#pragma once

#include "engine/Sprite.h"
#include "ui/toolkit/InputControlManager.h"

/// Where a hand hangs, which decides when it is seen.
enum class PointerLocation : int
{
    CITY = 0,
    HUD_UNICORN_FETCH,
    SHOP,
    EMPLOYEES,
    BOTTOM_BAR,
    EMPLOYEE_CARD,
    TREASURE_ITEM,
    TUTORIAL_DIALOG,
};

/// The hand that shows the player where to tap. It bobs, is seen only where it makes sense, and shrinks away in the
/// end. A tap on itself counts for what it shows.
class TutorialPointerHand : public Component, public InputControlElement
{
public:
    /// The hand points to the right; degrees turn it counter-clockwise.
    void Create(float rotation, PointerLocation location);
    void SetVisible(bool visible);
    void TriggerRemoveMe() { removeMe = true; }
    bool IsSeen() const;
    /// The place just before its fingertip, in its own units.
    Vector2 Target() const;
    void OnStep(float seconds) override;
    bool LetsTapsThrough() const override { return true; }
    std::optional<Vector2> PointsAt() const override;

private:
    bool CheckVisibleCondition() const;

    Link<SpriteRenderer> arrow;
    PointerLocation pointerLocation = {};
    float arrowStatus = 0.0f, arrowTimer = 0.0f;
    bool removeMe = false;
};

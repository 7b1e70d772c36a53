#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/InputControlManager.h"

#include <vector>

/// Something to tap: its content gives way under the finger, and a tap, a long press (one second) or every step of
/// holding sends an event. Made by ButtonAt and IconButtonAt (ui/toolkit/Layout.h).
class DefaultButton : public Component, public InputControlElement
{
public:
    static constexpr float MIN_SCALE = 0.9f;
    static constexpr float REQUIRED_LONG_PRESS_TIME = 1.0f;

    /// The touch area follows the button. Content is a child of the button's object, at its origin: the lower left
    /// corner of the button, or its middle when centred. Lower depths are touched first.
    void CreateDynamic(SceneObject* content, float w, float h, float touchSize, float z, float border = 1.0f,
                       bool center = false);
    void CreateDynamic(SceneObject* content, float w, float h, float touchSize, float z, bool center);
    /// The touch area stays where the button stands now.
    void CreateStatic(SceneObject* content, float w, float h, bool center, float touchSize, float z,
                      float border = 1.0f);

    DefaultButton& SetClickEvent(EventType event, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
    DefaultButton& SetLongPressEvent(EventType event, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
    DefaultButton& SetHoldEvent(EventType event, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
    /// A part of the look that turns grey while the price can't be paid.
    void AddSwitchableComponent(SceneObject* part);

    /// The touch area becomes exactly this large.
    void SetSize(float w, float h);
    void SetMoveTollerancy(float tolerance) { moveTollerancy = tolerance; }
    void SetScale(float value);
    float GetScale() const { return scale; }

    virtual void Update(float seconds);
    virtual void Dispose();
    virtual void Hide();
    virtual void Show();

    bool OnClick(float x, float y) override;
    bool OnMoveStop(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float x, float y) override;
    bool OnMove(float dx, float dy, float dt) override;

    void OnStep(float seconds) override { Update(seconds); }

    std::vector<Link<SceneObject>> switchableComponents;
    Link<SceneObject> contentHolder;
    float width = 0.0f, height = 0.0f;
    bool pressed = false;
    float touchScale = 1.0f, borderScale = 1.0f;
    bool isCenter = false, isDynamicPosition = true;
    float registeredZValue = 0.0f;
    EventType clickEvent = GAME_EVENT_NONE, longPressEvent = GAME_EVENT_NONE, holdEvent = GAME_EVENT_NONE;
    Ref<Object> clickEventObject, clickEventObjectOpt;
    Ref<Object> longPressEventObject, longPressEventObjectOpt;
    Ref<Object> holdEventObject, holdEventObjectOpt;
    float minScale = MIN_SCALE;
    float moveTollerancy = 0.1f;
    float longPressTime = 0.0f;
    bool longPressTriggered = false;

protected:
    /// Whether a tap counts: at most one in a step, except while the game loads.
    bool TakeTrigger();

private:
    void Start(SceneObject* content, float w, float h, float touchSize, float border, bool center, float z);
    void Register(float z);
    void EndPress();
    void PlaceContent();

    float scale = 1.0f;
    int stepsSincePress = 0;
    bool hasTriggered = false; // in this step
};

/*
 * Turns the touches reported by the input manager into game events and shrinks the button's
 * content a little while it is pressed. The Create methods store the layout through Start and
 * register a touch area. After that the touch callbacks keep the press state and send the events,
 * while Update eases the scale in each step towards what that state asks for. Hide and Show remove
 * the area and build it again from the stored fields, so a Create method has to come first.
 */
#include "ui/toolkit/DefaultButton.h"

#include "core/GameManager.h"
#include "engine/Engine.h"

namespace
{
constexpr float SCALE_SPEED = 0.75f;
/// A press that isn't renewed for so many steps is over, whoever took its end.
constexpr int STEPS_OF_A_PRESS = 2;

/// Wide buttons give way less.
float SmallestScale(float width)
{
    // On a screen 1920 wide, a button over 960 shrinks to about 0.967, one over 480 to 0.95 and
    // the rest to 0.9.
    const int screenWidth = Engine::Get().ScreenWidth();
    if (width > screenWidth / 2)
        return (DefaultButton::MIN_SCALE + 2.0f) * 0.33334f;
    if (width > screenWidth / 4)
        return (DefaultButton::MIN_SCALE + 1.0f) * 0.5f;
    return DefaultButton::MIN_SCALE;
}
}

void DefaultButton::CreateDynamic(SceneObject* content, float w, float h, float touchSize, float z, float border,
                                  bool center)
{
    isDynamicPosition = true;
    Start(content, w, h, touchSize, border, center, z);
}

void DefaultButton::CreateDynamic(SceneObject* content, float w, float h, float touchSize, float z, bool center)
{
    CreateDynamic(content, w, h, touchSize, z, 1.0f, center);
}

void DefaultButton::CreateStatic(SceneObject* content, float w, float h, bool center, float touchSize, float z,
                                 float border)
{
    isDynamicPosition = false;
    Start(content, w, h, touchSize, touchSize * border, center, z);
}

void DefaultButton::Start(SceneObject* content, float w, float h, float touchSize, float border, bool center, float z)
{
    contentHolder = content;
    width = w;
    height = h;
    touchScale = touchSize;
    borderScale = border;
    isCenter = center;
    minScale = SmallestScale(w);
    Register(z);
}

void DefaultButton::Register(float z)
{
    registeredZValue = z;
    InputControlManager* input = Game().inputControlManager;
    const float w = touchScale * width, h = touchScale * height;
    if (isDynamicPosition)
    {
        input->Register(this, sceneObject, w, h, z, isCenter, borderScale);
        return;
    }
    // Read once, at registration: a static button that moves keeps its old touch area until Hide
    // and Show register it anew.
    const Vector3 place = sceneObject->WorldPosition();
    const float shift = isCenter ? 0.5f : 0.0f;
    input->Register(this, place.x - w * shift, place.y - h * shift, w, h, z, borderScale);
}

void DefaultButton::Dispose()
{
    Hide();
}

void DefaultButton::Hide()
{
    Game().inputControlManager->Unregister(this);
    // Once unregistered, the button hears of no release, so the press has to end here.
    EndPress();
}

void DefaultButton::Show()
{
    Register(registeredZValue);
}

DefaultButton& DefaultButton::SetClickEvent(EventType event, Ref<Object> object, Ref<Object> objectOpt)
{
    clickEvent = event;
    clickEventObject = std::move(object);
    clickEventObjectOpt = std::move(objectOpt);
    return *this;
}

DefaultButton& DefaultButton::SetLongPressEvent(EventType event, Ref<Object> object, Ref<Object> objectOpt)
{
    longPressEvent = event;
    longPressEventObject = std::move(object);
    longPressEventObjectOpt = std::move(objectOpt);
    return *this;
}

DefaultButton& DefaultButton::SetHoldEvent(EventType event, Ref<Object> object, Ref<Object> objectOpt)
{
    holdEvent = event;
    holdEventObject = std::move(object);
    holdEventObjectOpt = std::move(objectOpt);
    return *this;
}

void DefaultButton::AddSwitchableComponent(SceneObject* part)
{
    switchableComponents.emplace_back(part);
}

void DefaultButton::SetSize(float w, float h)
{
    // The manager ignores a new size for an element that isn't registered; these fields carry it
    // over to the next Show.
    width = w;
    height = h;
    touchScale = 1.0f; // the same when it is shown again
    Game().inputControlManager->SetSize(this, w, h);
}

void DefaultButton::SetScale(float value)
{
    scale = value;
    PlaceContent();
}

void DefaultButton::Update(float seconds)
{
    hasTriggered = false;
    // OnPress sets the count back to 0 in each step of holding. When it stays away, the third
    // Update ends the press.
    if (pressed && ++stepsSincePress > STEPS_OF_A_PRESS)
        EndPress();

    const bool givesWay = pressed && !longPressTriggered;
    scale = MoveTowards(scale, givesWay ? minScale : 1.0f, SCALE_SPEED * seconds);
    PlaceContent();
}

void DefaultButton::PlaceContent()
{
    if (!contentHolder)
        return;
    // Content scales from its lower left corner, so it moves in by half of what it loses: 200 wide
    // at 0.9 means 10 on each side. Centred content shrinks around its origin anyway.
    const float inset = isCenter ? 0.0f : (1.0f - scale) / 2.0f;
    contentHolder->SetPosition(inset * width, inset * height, 0.0f);
    contentHolder->SetScale(scale);
}

bool DefaultButton::TakeTrigger()
{
    return !std::exchange(hasTriggered, true) || Game().isLoading;
}

void DefaultButton::EndPress()
{
    pressed = longPressTriggered = false;
}

bool DefaultButton::OnClick(float, float)
{
    // longPressTriggered is left alone for the test below; the manager sends OnMoveStop after a
    // click, and that clears it.
    pressed = false;
    if (!longPressTriggered && TakeTrigger())
        SendEvent(clickEvent, clickEventObject, clickEventObjectOpt);
    return true;
}

bool DefaultButton::OnMoveStop(float, float)
{
    EndPress();
    return true;
}

bool DefaultButton::OnPress(float, float)
{
    stepsSincePress = 0;
    if (longPressEvent != GAME_EVENT_NONE)
    {
        // pressed still holds the state from before this call, so the countdown starts anew only
        // with the first call of a press.
        if (!pressed)
        {
            longPressTime = REQUIRED_LONG_PRESS_TIME;
            longPressTriggered = false;
        }
        longPressTime -= Engine::Get().StepSeconds();
        if (longPressTime < 0.0f && !longPressTriggered)
        {
            longPressTriggered = true;
            SendEvent(longPressEvent, longPressEventObject, longPressEventObjectOpt);
            Game().inputControlManager->InvalidateTouchClick();
        }
    }
    if (holdEvent != GAME_EVENT_NONE)
        SendEvent(holdEvent, holdEventObject, holdEventObjectOpt);
    pressed = true;
    return true;
}

bool DefaultButton::OnPressCanceled(float, float)
{
    EndPress();
    return true;
}

bool DefaultButton::OnMove(float dx, float dy, float dt)
{
    // Small movements are kept, larger ones go on to what lies behind. At 60 steps a second and a
    // tolerance of 0.1, 2 pixels give 0.067 and stay, 3 give 0.15 and pass.
    return pressed && (dx * dx + dy * dy) * dt <= moveTollerancy;
}

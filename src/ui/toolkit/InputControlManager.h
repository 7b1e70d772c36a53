#pragma once

#include "engine/Scene.h"

#include <limits>
#include <optional>
#include <vector>

/// Something that can be touched. Each operation answers whether it took the input; if not, the next one behind it is
/// asked. Points are always where the gesture started. One that goes without unregistering is touched no more.
class InputControlElement
{
public:
    virtual ~InputControlElement();
    virtual bool OnClick(float, float) { return false; }
    /// The press ends, after a click too.
    virtual bool OnMoveStop(float, float) { return false; }
    /// Each step, while held in place.
    virtual bool OnPress(float, float) { return false; }
    /// The finger has wandered off.
    virtual bool OnPressCanceled(float, float) { return false; }
    /// Movement since the step before, in pixels.
    virtual bool OnMove(float, float, float /*seconds*/) { return false; }
    /// Positive to come nearer. Speed is 10 for two fingers and 1 for the wheel.
    virtual bool OnPinchZoom(float, float /*seconds*/, float /*speed*/) { return false; }
    /// Taps go on to what lies behind, so it covers nothing.
    virtual bool LetsTapsThrough() const { return false; }
    /// A sign that shows where to tap, while it is seen: gestures on it count for that place.
    virtual std::optional<Vector2> PointsAt() const { return std::nullopt; }
};

/// On the object of a screen or a button where one tap may cost something dear. It takes presses and clicks only when
/// its screen has been there for so many seconds, and none of a row of quick taps on one spot that began before.
class AsksPlayer : public Component
{
public:
    explicit AsksPlayer(double secondsToRead = 0.3) : secondsToRead(secondsToRead) {}
    const double secondsToRead;
};

/// Turns fingers and mouse into clicks, presses, drags and zooms, and offers them to whoever lies under the start of
/// the gesture: lowest depth first, at equal depth the newest first.
///
/// Nobody can mean to tap what has only just come under the finger. So a screen takes presses and clicks once it has
/// been there for 0.15 s, and the second click of a double one, however long it is held, only counts on the screen that
/// took the first. Another finger that came too early and rests is meant after all. Drags and the wheel always work.
class InputControlManager : public Component
{
public:
    // Depths at which things register; whoever closes a screen names it by its depth, compared exactly.
    static constexpr float CONFIG_LEGAL_Z = -2.0f, HUD_INPUT_Z = 5.0f, CONFIRM_SELECTION_Z = 10.0f,
                           CONFIG_SELECTION_Z = 17.5f, EMPLOYEE_CARD_Z = 20.0f, DAILY_CHALLENGE_REWARD_LIST_Z = 20.1f,
                           DAILY_CHALLENGE_OVERVIEW_Z = 20.2f, EMPLOYEE_SELECTION_Z = 25.0f, BOTTOM_BAR_Z = 30.0f,
                           BUILDING_SELECTION_Z = 40.1f, HERO_LIST_Z = 40.2f, QUEST_CHEST_Z = 40.3f,
                           TUTORIAL_BLOCKING_LAYER_Z = 49.0f, SCROLLABLE_MENU_Z = 50.0f, TREASURE_COLLECT_Z = 50.0f,
                           SIMULATION_RESULT_Z = 50.0f, HUD_HERO_SELECTION_Z = 60.0f, CITY_MAP_INPUT_Z = 100.0f;

    static constexpr float MAX_DIST_MOUSE = 16.0f, MAX_DIST_TOUCH = 48.0f;
    /// Content scrolls only after the finger has moved that far.
    static constexpr float MAX_START_SCROLL_DISTANCE = 16.0f;

    /// Scrolling is turned round.
    bool invertYAxis = false;

    void InitControls();

    // An element that is registered already stays as it is. A rectangle either lies still or follows an object, which
    // marks its lower left corner or its centre. The border scale widens what can be touched around it.
    void Register(InputControlElement* element, float x, float y, float width, float height, float z,
                  float borderScale = 1.0f);
    void Register(InputControlElement* element, SceneObject* followed, float width, float height, float z,
                  bool isCenter = false, float borderScale = 1.0f);
    void Register(InputControlElement* element, SceneObject* followed, float width, float height, float z,
                  float borderScale)
    {
        Register(element, followed, width, height, z, false, borderScale);
    }
    void Unregister(InputControlElement* element);
    bool IsRegistered(const InputControlElement* element) const;
    void SetSize(InputControlElement* element, float width, float height);
    void SetOffsetY(InputControlElement* element, float offsetY);
    /// Another number for each press, for whoever adds up its movements.
    int Gesture() const { return gesture; }
    /// The current press ends without a click.
    void InvalidateTouchClick() { stillValidForClick = false; }
    /// A phone behind the chat platform needs more tolerance.
    void SetVossiksMobileTouchScale();

    StepStage GetStepStage() const override { return StepStage::INPUT; }
    void OnAttached() override { InitControls(); }
    void OnStep(float seconds) override;

private:
    static constexpr double NEVER = std::numeric_limits<double>::infinity();

    struct InputListener
    {
        InputControlElement* element = nullptr;
        const Component* component = nullptr; // the same, when it is one, which can leave the game
        int number = 0;
        float x = 0.0f, y = 0.0f, z = 0.0f, offsetY = 0.0f, width = 0.0f, height = 0.0f, border = 0.0f;
        Link<SceneObject> followed;
        bool isCenter = false, covers = true;
        Link<SceneObject> screen;  // the root above it
        Link<AsksPlayer> question; // the nearest above it
        double shownSince = NEVER;

        bool IsShown() const;
        bool IsHit(Vector2 point) const;
    };
    struct LastClick
    {
        double time = -NEVER;
        Link<SceneObject> screen;
    };

    void Add(InputListener listener, float borderScale);
    InputListener* Find(const InputControlElement* element);
    void FollowObjects();
    void NoteWhatIsShown();
    void BeginGesture(Vector2 point);
    void EndGesture(float tolerance);
    void FollowSign();
    void ReadPointer(float seconds);
    void ReadFinger(float seconds);
    void ReadPinch(float seconds);
    bool IsWithin(float tolerance) const;
    const InputListener* Foremost() const;
    double ShownSince(const SceneObject* screen) const;
    bool IsHasty() const;
    bool IsBehindClosedScreen(const InputListener& listener) const;
    bool Press(InputControlElement& element);
    void Click();

    /// Offers something to all that lie under the point until one takes it.
    template <class Operation>
    bool Walk(Vector2 point, Operation operation);

    std::vector<InputListener> inputListener; // by depth
    int lastNumber = 0;
    int gesture = 0;
    double time = 0.0, touchedAt = 0.0, releasedAt = -NEVER; // seconds of play
    double rowSince = 0.0;                                   // when the present row of quick taps on one spot began
    LastClick lastClick;
    int pressTaker = 0; // number of the listener that took the press
    float pressDepth = 0.0f;
    Vector2 start, last;
    Vector2 detour; // from the finger to where it counts
    bool mousePressed = false, stillValidForClick = false;
    float defaultBorder = 0.0f, maxDistTouchScaled = 0.0f, maxDistMouseScaled = 0.0f;
};

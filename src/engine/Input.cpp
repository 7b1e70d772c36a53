/*
 * Collects input as it arrives and deals it out in steps. The Put methods filter and merge events
 * into queues, and BeginStep moves just so much of them into the current state that no press,
 * release or touch change gets lost. The getters read only that state, so their answers stay the
 * same until the next BeginStep. What the device is doing now is tracked separately, since the
 * queues can lag behind it.
 */
#include "engine/Input.h"

#include <algorithm>
#include <array>
#include <deque>

namespace
{
// Ten steps of 0.1 each add up to 1 for a notch.
constexpr int WHEEL_STEPS = 10;
constexpr float WHEEL_PER_STEP = 0.1f;
constexpr size_t MAX_FINGERS = 2;

bool IsOver(TouchPhase phase)
{
    return phase == TouchPhase::ENDED || phase == TouchPhase::CANCELED;
}

struct PointerEvent
{
    enum
    {
        MOVE,
        DOWN,
        UP
    } kind;
    Vector2 position;
};

struct FingerEvent
{
    int finger;
    Vector2 position;
    TouchPhase phase;
};
}

struct Input::Data
{
    // What the current step sees.
    std::vector<Touch> touches;
    Vector2 pointer;
    bool wentDown = false, wentUp = false;
    std::array<bool, 4> keys{};
    float wheel = 0.0f;

    // What waits for the next steps.
    std::deque<PointerEvent> pointerEvents;
    std::deque<FingerEvent> fingerEvents;
    std::array<int, 4> keyPresses{};
    std::array<float, WHEEL_STEPS> wheelSteps{};

    // As the device stands, ahead of the steps.
    Vector2 newestPointer;
    bool buttonHeld = false;
    // The fingers that are down according to the latest input, though steps may not have shown
    // them yet. PutFinger judges new events by this list and not by the touches.
    std::vector<FingerEvent> fingersDown;

    void StepPointer();
    void StepFingers();
    bool Show(const FingerEvent& event, std::vector<int>& served);
};

/// Moves up to the next press or release, and that; what comes after it belongs to the next step.
void Input::Data::StepPointer()
{
    // Both flags last for one step. With a move, a press and a release waiting, this step takes
    // the move and the press, and the next one the release.
    wentDown = wentUp = false;
    while (!pointerEvents.empty() && !wentDown && !wentUp)
    {
        const PointerEvent event = pointerEvents.front();
        pointerEvents.pop_front();
        pointer = event.position;
        wentDown = event.kind == PointerEvent::DOWN;
        wentUp = event.kind == PointerEvent::UP;
    }
}

void Input::Data::StepFingers()
{
    // A finger that ended or was cancelled has been visible for one step and goes now. The others
    // count as still until an event says otherwise.
    std::erase_if(touches, [](const Touch& touch) { return IsOver(touch.phase); });
    for (Touch& touch : touches)
    {
        touch.phase = TouchPhase::STATIONARY;
        touch.movement = {};
    }
    std::vector<int> served;
    // Stops at the first event that has to wait, even if another finger's event behind it could be
    // shown, so the order is kept.
    while (!fingerEvents.empty() && Show(fingerEvents.front(), served))
        fingerEvents.pop_front();
}

/// False when the event has to wait for the next step.
bool Input::Data::Show(const FingerEvent& event, std::vector<int>& served)
{
    // One event per finger and step. Otherwise a quick tap would begin and end at once, and its
    // beginning would never be seen.
    if (std::count(served.begin(), served.end(), event.finger) > 0)
        return false;
    if (event.phase == TouchPhase::BEGAN)
    {
        // Beside a finger that is just leaving, a new one would look like two fingers at once.
        if (std::any_of(touches.begin(), touches.end(), [](const Touch& touch) { return IsOver(touch.phase); }))
            return false;
        touches.push_back({ event.finger, event.position, {}, event.phase });
    }
    // The movement is worked out from the old position before the touch is overwritten. A finger
    // that has just begun keeps a movement of zero.
    for (Touch& touch : touches)
        if (touch.finger == event.finger && event.phase != TouchPhase::BEGAN)
            touch = { event.finger, event.position, event.position - touch.position, event.phase };
    served.push_back(event.finger);
    return true;
}

Input::Input() : data(std::make_unique<Data>()) {}
Input::~Input() = default;

const std::vector<Touch>& Input::Touches() const
{
    return data->touches;
}
Vector2 Input::Pointer() const
{
    return data->pointer;
}
bool Input::PointerWentDown() const
{
    return data->wentDown;
}
bool Input::PointerWentUp() const
{
    return data->wentUp;
}
float Input::Wheel() const
{
    return data->wheel;
}
bool Input::WentDown(Key key) const
{
    return data->keys[static_cast<size_t>(key)];
}

void Input::PutPointer(Vector2 position)
{
    data->newestPointer = position;
    std::deque<PointerEvent>& events = data->pointerEvents;
    // Moves in a row become one, which keeps the queue short. A move behind a press or release
    // gets an event of its own, so the position of the click isn't changed.
    if (!events.empty() && events.back().kind == PointerEvent::MOVE)
        events.back().position = position;
    else
        events.push_back({ PointerEvent::MOVE, position });
}

void Input::PutPointerButton(bool down)
{
    // A repeated state is dropped, so LetGo may release a button that isn't held.
    if (down == data->buttonHeld)
        return;
    data->buttonHeld = down;
    data->pointerEvents.push_back({ down ? PointerEvent::DOWN : PointerEvent::UP, data->newestPointer });
}

void Input::PutWheel(float notches)
{
    // Adds to what is still running: a second notch right after the first gives 0.2 in the steps
    // that both share.
    for (float& step : data->wheelSteps)
        step += notches * WHEEL_PER_STEP;
}

void Input::PutFinger(int finger, Vector2 position, TouchPhase phase)
{
    std::vector<FingerEvent>& down = data->fingersDown;
    const auto known =
        std::find_if(down.begin(), down.end(), [&](const FingerEvent& other) { return other.finger == finger; });
    const bool begins = phase == TouchPhase::BEGAN;
    // Drops a beginning for a finger that is already down, anything else for one that isn't, and a
    // third finger. The later moves of that third finger are dropped too, as it was never listed;
    // it has to begin anew.
    if (phase == TouchPhase::STATIONARY || begins != (known == down.end()) || (begins && down.size() == MAX_FINGERS))
        return;
    const FingerEvent event{ finger, position, phase };
    if (begins)
        down.push_back(event);
    else if (IsOver(phase))
        down.erase(known);
    else
        *known = event;

    std::deque<FingerEvent>& events = data->fingerEvents;
    const auto newest =
        std::find_if(events.rbegin(), events.rend(), [&](const FingerEvent& other) { return other.finger == finger; });
    // Looks for this finger's own newest event, so moves are merged even when two fingers move in
    // turn. A beginning or an end is never overwritten.
    if (phase == TouchPhase::MOVED && newest != events.rend() && newest->phase == TouchPhase::MOVED)
        newest->position = position;
    else
        events.push_back(event);
}

void Input::PutKey(Key key)
{
    ++data->keyPresses[static_cast<size_t>(key)];
}

void Input::LetGo()
{
    PutPointerButton(false);
    // Goes through a copy, because PutFinger erases each cancelled finger from the list.
    for (const FingerEvent& finger : std::vector(data->fingersDown))
        PutFinger(finger.finger, finger.position, TouchPhase::CANCELED);
}

void Input::BeginStep()
{
    data->StepPointer();
    data->StepFingers();

    data->wheel = data->wheelSteps.front();
    std::shift_left(data->wheelSteps.begin(), data->wheelSteps.end(), 1);
    // The shift leaves the last place with its old value, which would otherwise be dealt out
    // again.
    data->wheelSteps.back() = 0.0f;

    for (size_t key = 0; key < data->keys.size(); ++key)
    {
        // Takes one press per step, so three quick presses show up in three steps in a row. The
        // bool counts as 1 or 0 in the subtraction.
        data->keys[key] = data->keyPresses[key] > 0;
        data->keyPresses[key] -= data->keys[key];
    }
}

#pragma once

#include "engine/Geometry.h"

#include <memory>
#include <vector>

enum class TouchPhase
{
    BEGAN,
    MOVED,
    STATIONARY,
    ENDED,
    CANCELED
};

struct Touch
{
    int finger = 0;
    Vector2 position;
    /// Since the step before.
    Vector2 movement;
    TouchPhase phase = TouchPhase::BEGAN;
};

enum class Key
{
    BACK,
    F5,
    F9,
    F12
};

/// What the player's hands do, as the current step sees it: at most two fingers, the mouse, the wheel and a few keys.
/// Positions are pixels of the logical screen, origin at the bottom left. Quick events wait for a step of their own:
/// a press and its release never fall into the same step.
class Input
{
public:
    Input();
    ~Input();

    const std::vector<Touch>& Touches() const;
    Vector2 Pointer() const;
    bool PointerWentDown() const;
    bool PointerWentUp() const;
    /// Positive for a turn up; one notch is spread over 10 steps.
    float Wheel() const;
    bool WentDown(Key key) const;

    // The window and whoever plays without one put events in here; they take effect with the next steps.
    void PutPointer(Vector2 position);
    void PutPointerButton(bool down);
    void PutWheel(float notches);
    void PutFinger(int finger, Vector2 position, TouchPhase phase);
    void PutKey(Key key);
    /// The player turns away: fingers are cancelled and the button is released.
    void LetGo();

    /// Called by the engine at the start of each step.
    void BeginStep();

private:
    struct Data;
    std::unique_ptr<Data> data;
};

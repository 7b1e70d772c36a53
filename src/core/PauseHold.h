#pragma once

#include "engine/Scene.h"

#include <memory>

/// Whoever pauses the game holds one of these; the game is paused while there is any.
class PauseHold
{
public:
    PauseHold();
    ~PauseHold();
    PauseHold(const PauseHold&) = delete;
    PauseHold& operator=(const PauseHold&) = delete;

    static int Count();
};

/// On the object of a screen: the game is paused while the screen is in the scene.
class PausesGame : public Component
{
public:
    /// Now, not only at the end of the step.
    void LetGo() { hold.reset(); }
    void OnDestroyed() override { LetGo(); }

private:
    std::unique_ptr<PauseHold> hold = std::make_unique<PauseHold>();
};

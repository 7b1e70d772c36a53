#pragma once

#include "engine/Scene.h"

#include <string>

/// Lets an age and play-time service decide whether the player may play and pay. As long as there is none, all is free.
class AntiAddictionManager : public Component
{
public:
    bool blockStart = false; // holds the loading
    bool blockGame = false;  // counts as a pause

    void Init();
    void HandlePause(bool paused);
    bool IsBlockStart() const { return blockStart; }
    bool IsBlockGame() const { return blockGame; }
    /// The gate before a purchase.
    void RequestPurchase(const std::string& product);
};

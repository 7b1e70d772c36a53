#pragma once

#include "engine/Scene.h"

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

/// The hand that shows the player where to tap: it will bob, show itself only where it makes sense, and shrink away.
class TutorialPointerHand : public Component
{
public:
    void Create(float rotation, PointerLocation location);
    void SetVisible(bool visible);
    void TriggerRemoveMe();
};

/// The blinking call to tap anywhere, which will appear after a while.
class TabToContinue : public Component
{
public:
    void Create(float delay);
    void Remove();
};

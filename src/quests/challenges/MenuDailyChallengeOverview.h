#pragma once

#include "ui/toolkit/BaseMenu.h"

/// Tells what the leagues around the player's own bring.
class MenuDailyChallengeOverview : public StaticOverlayMenu
{
public:
    void InitComponents() override;
};

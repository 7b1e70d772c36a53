#pragma once

#include "ui/toolkit/BaseMenu.h"

/// Asks the player to accept the privacy policy and the terms of use before the game begins.
class MenuLegal : public StaticOverlayMenu
{
public:
    void InitComponents() override;
};

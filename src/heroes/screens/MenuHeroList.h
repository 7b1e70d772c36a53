#pragma once

#include "ui/toolkit/BaseMenu.h"

class HeroData;

/// Everybody who is in town.
class MenuHeroList : public StaticOverlayMenu
{
public:
    void InitComponents() override;

    Link<HeroData> focus; // shown first; may be empty
};

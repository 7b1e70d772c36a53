#pragma once

#include "ui/toolkit/BaseMenu.h"

/// Today's ladder: the hundred places with their scores and prizes, opened at the player's own.
class MenuDailyChallengeRewardList : public StaticOverlayMenu
{
public:
    void InitComponents() override;
};

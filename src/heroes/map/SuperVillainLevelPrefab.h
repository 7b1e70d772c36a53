#pragma once

#include "engine/Scene.h"

class HeroData;

/// The badge over a super villain or its dungeon: its level, and how much time the fight has left.
class SuperVillainLevelPrefab : public Component
{
public:
    Link<HeroData> superVillain;

    /// Will show the badge.
    void Create(int level, bool hasTimer);
    void SetVisible(bool visible);
};

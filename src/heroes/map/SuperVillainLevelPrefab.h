#pragma once

#include "engine/Text.h"

class HeroData;

/// The badge over a super villain or its dungeon: its level, and how much time and life the fight has left.
class SuperVillainLevelPrefab : public Component
{
public:
    Link<HeroData> superVillain; // set by the owner

    void Create(int level, bool hasTimer);
    void SetVisible(bool visible);
    void OnStep(float seconds) override;

private:
    void UpdateLevel(float seconds);
    void UpdateTimer();

    Link<SceneObject> rootObject, timerLifeBar;
    Link<TextRenderer> levelText, timerText;
    int visualLevel = 0, visualTimer = -1;
    float visualLifePercentage = -1.0f;
    float levelScaleFX = 0.0f; // seconds that a new level still pops
};

#pragma once

#include "heroes/Direction.h"
#include "heroes/map/HeroUnit.h"

/// The head of a walking figure; it bobs, and changes in the seasons of masks and snowmen.
class HeroUnitHead : public Component
{
public:
    void CreateHead(HeroUnit* parent);
    void UpdateHeadSprite(bool rerenderHead);
    void SetVisible(bool visible);
    void SetOpacity(float alpha);
    void OnStep(float seconds) override;

private:
    void ShowFrame();

    Link<HeroUnit> parent;
    Link<SpriteRenderer> renderer;
    std::vector<const Sprite*> frames; // one for each direction
    float bobTimer = 0.0f;
    Direction direction = SOUTH;
};

/// The weapon in a walking figure's hand, in step with its body.
class HeroUnitWeapon : public Component
{
public:
    void CreateWeapon(HeroUnit* parent);
    void SetVisible(bool visible);
    void SetOpacity(float alpha);
    void OnStep(float seconds) override;

private:
    Link<HeroUnit> parent;
    Link<SpriteRenderer> renderer;
    WalkingSheet sheet;
};

#pragma once

#include "engine/Scene.h"

class HeroData;

/// The card of one hero on the hero board: who it is, what it brings and what it wants. Origin at the lower left.
class HeroCard2 : public Component
{
public:
    static constexpr float CARD_DEFAULT_WIDTH = 432.0f, CARD_DEFAULT_HEIGHT = 564.0f;

    void Create(const HeroData* hero);
    /// In pixels.
    float GetWidth() const { return CARD_DEFAULT_WIDTH * cardScaler; }
    float GetHeight() const { return CARD_DEFAULT_HEIGHT * cardScaler; }
    float GetCardScale() const { return cardScaler; }

private:
    void AddPortrait(const HeroData& hero);
    void AddTitle(const HeroData& hero);
    void AddGold(const HeroData& hero);
    void AddNeeds(const HeroData& hero);

    Link<SceneObject> heroCardHolder;
    float cardScaler = 1.0f;
};

#pragma once

#include "engine/Text.h"
#include "ui/toolkit/TouchShield.h"

#include <array>
#include <functional>
#include <string>
#include <vector>

class BaseItem;
class TabToContinue;

/// Celebrates a new city level: cards with what it gives and what it opens fly in one after another. A tap on a card
/// explains it; a tap beside them raises the level, and the screen fades.
class LevelUpScreen : public Component, public TouchShield
{
public:
    void Create(int newLevel);
    void Dispose();
    void OnStep(float seconds) override;

    bool OnClick(float x, float y) override;

private:
    enum Pool
    {
        REWARDS,
        UNLOCKS,
        POOL_COUNT
    };
    /// What a tap on a card does; it gets the place of the tap.
    using Explain = std::function<void(float x, float y)>;
    struct Card
    {
        Link<SceneObject> frame;
        Explain explain;
        Vector2 target;
        float delay = 0.0f;
    };

    void AddEmployees(int newLevel);
    void AddRewards(int newLevel);
    void AddBuildings(int newLevel);
    /// The tile is made in the frame by the given function.
    void AddCard(Pool pool, float border, const std::function<void(SceneObject*)>& addTile, Explain explain);
    int RowCount(Pool pool) const;
    void PlaceTitles(int newLevel);
    void PlaceCards(Pool pool, float& y, float& delay);
    TextRenderer& LineAt(float y, const std::string& text, float fontSize, Color face);
    void FadeTexts(float seconds);
    void MoveCard(Card& card, float seconds);
    Vector2 StartPosition() const;
    void FinishLevelUp();
    Vector3 DiamondCardCenter() const;

    float scale = 1.0f, scaledWidth = 0.0f, scaledHeight = 0.0f;
    Link<SceneObject> contentHolder, diamondSpawner;
    Link<SpriteRenderer> visualBlockingLayer, titleShine;
    Link<TabToContinue> tabToContinue;
    std::array<std::vector<Card>, POOL_COUNT> cards;
    size_t maxItemsPerRow = 1, diamondPosition = 0;
    int diamonds = 0;

    std::vector<Link<TextRenderer>> titles, commentTexts;
    Link<TextRenderer> unlockText;
    std::vector<std::string> comments; // a line for each new building
    float unlockTextDelay = 0.0f, commentTextDelay = 0.0f;
    float unlockAlpha = 0.0f, commentAlpha = 0.0f;
    float statusValue = 0.0f; // 0 gone to 1 there
    bool closing = false;
};

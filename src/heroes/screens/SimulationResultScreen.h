#pragma once

#include "engine/Sprite.h"
#include "engine/Text.h"
#include "ui/toolkit/TouchShield.h"

#include <string>
#include <vector>

class TabToContinue;
class TiledBox;
struct SimulationEarnings;

/// Welcomes the player back with what the town has earned meanwhile. A tap closes it once it has faded in.
class SimulationResultScreen : public Component, public TouchShield
{
public:
    static constexpr float FADE_SPEED = 2.0f;

    void Create(const SimulationEarnings& earnings);
    void Dispose();

    bool OnClick(float, float) override;
    void OnStep(float seconds) override;
    void OnDestroyed() override;

private:
    float AddHeadlines(const SimulationEarnings& earnings, int rows);
    void AddRows(const SimulationEarnings& earnings, float top);
    void ApplyStatus();

    Link<SceneObject> content;
    float width = 0.0f, height = 0.0f; // of the screen, in design pixels
    Link<SpriteRenderer> visualBlockingLayer;
    Link<TiledBox> resultBackground;
    Link<TabToContinue> tabToContinue;
    Link<SpriteRenderer> shine, hoard;
    std::vector<Link<TextRenderer>> texts;
    float statusValue = 0.0f; // 0 gone to 1 there
    bool closing = false;
};

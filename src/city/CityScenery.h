#pragma once

#include "engine/Sprite.h"

#include <vector>

class SnowFX;

/// What lies and grows around the plots: ground, bridge, wall and trees in the art of the season. It moves with River
/// and Snowfall, and is switched off with its object while another tab is shown.
class CityScenery : public Component
{
public:
    void Create();

private:
    void AddPaintedGround();
    void AddTiledGround();
    void AddTrees();
};

/// The river between the city and the dungeons: it swells, and light sparkles on it.
class River : public Component
{
public:
    void Create();
    void OnStep(float seconds) override;

private:
    struct WaterFX
    {
        Link<SpriteRenderer> water;
        float animT = 0.0f;
    };
    void Flow(float seconds);
    void AddSparkle();
    bool MoveSparkle(WaterFX& sparkle, float seconds);

    Link<SpriteRenderer> riverFlow, riverShore;
    double shoreAnim = 0.0;
    std::vector<WaterFX> waterParticles;
    float waterParticleSpawnTimer = -1.25f; // the river begins full of them
};

/// It snows for a while, then it doesn't.
class Snowfall : public Component
{
public:
    void Create();
    void OnStep(float seconds) override;

private:
    void SetSnowMode(bool on);
    void AddFlake();

    std::vector<Link<SnowFX>> snowParticles;
    bool snowMode = false;
    float snowChangeTimer = 0.0f, snowParticleSpawnTimer = 0.0f;
    float snowMaxIntensity = 0.0f; // seconds between two flakes at least
};

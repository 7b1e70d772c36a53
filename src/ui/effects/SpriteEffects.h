#pragma once

#include "engine/Sprite.h"

#include <vector>

class BuildingData;

/// From 0 on, drawn for looks alone.
int RandomBelow(int limit);

/// Destroys the effects that are over, and forgets those that are gone.
template <class T>
void RemoveEndedEffects(std::vector<Link<T>>& effects)
{
    for (const Link<T>& effect : effects)
        if (effect && effect->removeMe)
            effect->sceneObject->Destroy();
    std::erase_if(effects, [](const Link<T>& effect) { return !effect; });
}

/// A slowly turning, pulsing light behind cards, tiles and buildings. Who must know when it goes keeps a Link to it.
class ShinyFX : public Component
{
public:
    void Create(float size, float intensity, Color tint = WHITE);
    /// The light grows from that share of its full size.
    void SetBaseScale(float factor) { baseScale = baseTargetScale * factor; }
    /// After that time it shrinks away.
    void SetLifeTime(float seconds);
    void SetScaleSpeed(float speed) { scaleSpeed = speed; }
    void SetVisible(bool visible) { sceneObject->SetActive(visible); }
    void SetOpacity(float factor);
    void OnStep(float seconds) override;

    float scaleSpeed = 1.0f;
    bool triggerDestroy = false;

private:
    Link<SpriteRenderer> sprite;
    float baseScale = 0.0f, baseTargetScale = 1.0f;
    double animationT = 0.0;
    float lifeTime = 0.0f;
    bool hasLifeTime = false;
    float intensity = 1.0f;
};

/// One splash, which removes itself.
class SplashFX : public Component
{
public:
    void Create(float duration, float scale);
    void OnStep(float seconds) override;

private:
    Link<SpriteRenderer> sprite;
    float maxScale = 1.0f, maxDuration = 1.0f, status = 0.0f;
};

enum class CloudFXMode : int
{
    NORMAL = 0,
    GRAVEYARD = 1
};

/// Smoke over a building, or mist over the graveyard. Its building destroys it when removeMe is set.
class CloudFX : public Component
{
public:
    void Create(BuildingData* building, CloudFXMode mode);
    void OnStep(float seconds) override;

    bool removeMe = false;

private:
    Link<SpriteRenderer> sprite;
    float maxScale = 1.0f, cloudSpeed = 0.0f, cloudTimer = 0.0f;
    Vector2 pull;
};

/// A snowflake over the city. The map destroys it when removeMe is set.
class SnowFX : public Component
{
public:
    void Create(float drift, float fullSize, int variant);
    void OnStep(float seconds) override;

    bool removeMe = false;

private:
    Link<SpriteRenderer> sprite;
    float size = 1.0f, scale = 0.0f, snowSpeed = 0.0f, snowTimer = 0.0f, snowRotate = 0.0f, moveXTo = 0.0f;
};

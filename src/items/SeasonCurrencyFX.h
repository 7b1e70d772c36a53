#pragma once

#include "engine/Scene.h"

#include <vector>

class SpriteRenderer;

/// One icon of the season's currency that rises, grows and fades. Without an emitter it removes itself when it is done.
class SeasonCurrencyFX : public Component
{
public:
    void Create(float sidewaysPush, float finalScale, float startScale);
    void OnStep(float seconds) override;

    bool removeMe = false; // its life is over
    bool hasOwner = false; // an emitter removes it

private:
    Link<SpriteRenderer> mySprite;
    float size = 1.0f, scaleValue = 0.0f;
    float currencySpeed = 0.0f; // pixels a second, upwards
    float currencyTimer = 0.0f;
    float moveXTo = 0.0f; // pixels a second, sideways; dies away
};

/// Lets an amount of season currency fly up from its place, a few icons at a time, and then removes itself.
class SeasonCurrencySpawn : public Component
{
public:
    void Create(SceneObject* layer, int amount, float iconSize, float timeMultiplier);
    void OnStep(float seconds) override;

private:
    void MakeIcons(int count);

    Link<SceneObject> parentLayer;
    int currencySpawnSize = 0, currencySpawned = 0;
    std::vector<Link<SeasonCurrencyFX>> currencyFXList;
    float size = 1.0f, spawnTimer = 0.0f, spawnTimeMultiplier = 1.0f, timer = 0.0f;
};

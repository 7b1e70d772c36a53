#pragma once

#include "engine/Sprite.h"
#include "heroes/Direction.h"
#include "heroes/PlantData.h"

#include <vector>

/// An evil plant on the map.
class Plant : public Component
{
public:
    static constexpr float PLANT_SIZE = 0.9f;

    Link<PlantData> plantData;

    void SetPlant(PlantData* plant);
    void SetVisible(bool visible);
    void Shoot(HeroData* hero, Direction direction);
    void Destroy();
    void OnStep(float seconds) override;

private:
    void ShowFrame(const std::vector<const Sprite*>& sheet, int frame);
    void UpdateAttack(float seconds);
    void UpdateWithering();

    Link<SpriteRenderer> plantUnit;
    std::vector<const Sprite*> idleSprites, attackSprites, spawnSprites, despawnSprites;
    Link<HeroData> attackHero;
    Direction attackDirection = SOUTH;
    float attackTime = 0.0f;
    bool isAttacking = false;
    bool attackProjectileSpawned = false;
    int deathSeeds = 0; // direction of the next seed that falls while it withers
    float animT = 0.0f;
    bool endSoundPlayed = false;
};

enum class ProjectileType : int
{
    NONE = 0,
    SEED,
    FLOWER
};

/// What an evil plant spits: a prize for the player, flying to a hero or falling beside the plant.
class Seed : public Component
{
public:
    bool removeMe = false;

    void Create(HeroData* target, PlantData* source, Direction direction, ProjectileType type);
    void Update(float seconds);
    void SetVisible(bool visible);

private:
    void Fly(float seconds);
    void Arrive();

    Link<SpriteRenderer> seedSprite;
    ProjectileType projectileType = ProjectileType::NONE;
    Link<HeroData> targetHero;
    bool hasTarget = false;
    Direction direction = SOUTH;
    float x = 0.0f, y = 0.0f; // on the ground
    float xOffset = 0.0f, xOffsetTarget = 0.0f;
    float h = 0.0f; // above the ground
    float scale = 0.0f, alpha = 0.0f;
    bool targetReached = false;
};

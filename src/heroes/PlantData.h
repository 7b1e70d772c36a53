#pragma once

#include "engine/SavedFields.h"
#include "heroes/Direction.h"

class HeroData;
class Plant;

/// One evil plant that the botanist has called: it sprouts, spits seeds at heroes and withers.
class PlantData : public Object
{
public:
    PlantData();
    ~PlantData() override;

    // --- Saved, in this order ---

    float maxlifeTime = 0.0f; // seconds
    float lifeTime = 0.0f;
    float delay = 0.0f;       // seconds before it sprouts
    float attackRange = 0.0f; // pixels
    float attackSpeed = 0.0f; // seconds between shots
    float attackDelay = 0.0f; // seconds until it may shoot again
    int spawnCoords = 0;      // which of the nine spots
    float positionX = 0.0f;   // pixels
    float positionY = 0.0f;

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<Plant> unit;

    void Create(float x, float y, float maxLifeTime, float startDelay, float range, float speed, int spot);
    void Shoot(HeroData* hero, Direction direction);
};

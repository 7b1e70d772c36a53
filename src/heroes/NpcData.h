#pragma once

#include "engine/SavedFields.h"
#include "heroes/Direction.h"

class HeroUnit;

enum class NPCStyle : int
{
    CAT_BABY = 0,
    THIEF
};

/// One visitor who isn't a hero: a cat or the thief.
class NpcData : public Object
{
public:
    NpcData();
    ~NpcData() override;

    // --- Saved, in this order; positions in tiles ---

    NPCStyle npcStyle = NPCStyle::CAT_BABY;
    Vector2 nextWayPoint;
    Vector2 preDestinationPosition;
    Vector2 destinationPosition;
    bool hasPreDestinationPosition = false;
    float positionX = 0.0f; // of the figure on the map in pixels, written before saving
    float positionY = 0.0f;
    Direction direction = SOUTH;
    float pauseMovement = 0.0f;  // seconds it stands still
    float lastActionTime = 0.0f; // seconds of walking since the cat was petted

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<HeroUnit> unit;
    int catColor = 0; // 0 to 6, how far the petting has come

    void SetNextWaypoint(float x, float y) { nextWayPoint = { x, y }; }
    void SetDestinationPosition(float x, float y) { destinationPosition = { x, y }; }
    void SetPreDestinationPosition(float x, float y) { preDestinationPosition = { x, y }; }
    float GetDestinationPositionX() const { return destinationPosition.x; }
    float GetDestinationPositionY() const { return destinationPosition.y; }
    float GetPreDestinationPositionX() const { return preDestinationPosition.x; }
    float GetPreDestinationPositionY() const { return preDestinationPosition.y; }
};

#pragma once

#include "engine/Sprite.h"

#include <optional>
#include <string>

class BuildingData;

/// A picture that flies from one tile of the open building menu to another: a sold item to its buyer, a sword to the
/// one it hits. The boxes that show the two ends tell it where they are.
class AttackFX : public Component
{
public:
    /// Starts one and asks for its ends, two records that the menu shows. Without a picture a sword flies.
    static void Fly(Object* source, Object* target, float seconds, const std::string& picture = {});

    void Create(float seconds, const std::string& picture);
    void Create(float seconds);
    void SetSourceObject(SceneObject* tile);
    void SetTargetObject(SceneObject* tile);
    void OnStep(float seconds) override;

private:
    /// Goes with its tile, and stays where that was last.
    struct End
    {
        Link<SceneObject> tile;
        std::optional<Vector3> place;

        void Follow();
    };

    Link<SpriteRenderer> mySprite;
    Link<BuildingData> buildingData;
    End source, target;
    float maxDuration = 0.0f, animationT = 0.0f;
    float rotationSpeed = 0.0f; // degrees a second
};

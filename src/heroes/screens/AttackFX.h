#pragma once

#include "engine/Scene.h"

#include <string>

/// A picture that flies from one tile of the open building menu to another: a sold item to its buyer, a sword to the
/// one it hits. The boxes that show the two ends will tell it where they are.
class AttackFX : public Component
{
public:
    /// Starts one and asks for its ends, two records that the menu shows. Without a picture a sword flies.
    static void Fly(Object* source, Object* target, float seconds, const std::string& picture = {});

    void Create(float seconds, const std::string& picture);
    void Create(float seconds);
    void SetSourceObject(SceneObject* tile);
    void SetTargetObject(SceneObject* tile);
};

#pragma once

#include "engine/Sprite.h"

class TreasureData;

/// The lower half of the chest screen: a goblin pushes the chest into the spotlight, the lid flies open, and the chest
/// hops whenever something comes out. It moves only when it is told to.
class ChestStage : public Component
{
public:
    static constexpr float CHEST_Y = 350.0f;

    /// The chest goes from one x to the other.
    void Create(const TreasureData& chest, float startX, float targetX);
    void Update(float seconds);
    /// Once the chest can be seen well, it is in the middle at once.
    void SkipPush();
    void Bump();
    bool IsOpen() const { return isOpen; }

private:
    void Push(float seconds);
    void OpenLid();
    void Shine(float seconds);
    void Hop(float seconds);
    void PlaceChest();
    void ShowGoblin(const char* sheet, int frames, int frame);

    Link<SceneObject> body;
    Link<SpriteRenderer> lid, goldPile, shine, spotlight, goblin;
    std::string pictureNumber;
    int goblinID = 0;
    float chestX = 0.0f, chestTargetX = 0.0f, pushSpeed = 0.0f, goblinDistance = 0.0f;
    float pushTime = 0.0f, timeInMiddle = 0.0f, timeOpen = 0.0f;
    bool isOpen = false;
    float pulseTimer = 0.0f, lookUpTimer = 0.0f, hopHeight = 0.0f, hopSpeed = 0.0f;
};

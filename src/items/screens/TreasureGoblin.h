#pragma once

#include "engine/Sprite.h"

class ItemTreasure;

/// A goblin in the treasure room: it walks to a chest, sits down, picks the lock with rests in between, and waves when
/// it is done. It stands beside the tiles, in their grid.
class TreasureGoblin : public Component
{
public:
    /// The first goblin is 0.
    void Create(int goblinNumber);
    /// It has been there all along.
    void SitAt(ItemTreasure& tile);
    /// Along its row, or else in from the left.
    void WalkTo(ItemTreasure& tile);
    void OnStep(float seconds) override;

private:
    /// Its place before the chest.
    Vector3 Seat() const;
    void Walk(float seconds);
    void PickLock(float seconds);
    void Wait();
    void ShowFrame(const char* sheet, int frames, int frame);
    void ShowSitting(int frame);

    Link<ItemTreasure> workPlace;
    Link<SpriteRenderer> sprite;
    int number = 0;
    float x = 0.0f;
    float walkTime = 0.0f, sitDownTimer = 0.0f;
    float timeToBreak = 0.0f; // below 0 it rests, or waves
    float timeToOtherHand = 1.0f;
    int hand = 0;
};

#pragma once

#include "engine/Text.h"

#include <vector>

class ItemDailyChallengeReward;

/// What the daily challenge has won, as a row of tiles under two headlines on the chest screen. The boss joins the
/// player's at once; the gold waits for a tap. Its origin is the middle of the screen.
class DailyChallengeLoot : public Component
{
public:
    /// The texts have so much room.
    void Create(float room);
    /// Seconds until every bonus has been shown.
    float GetShowTime() const { return nextInfoDelay + 2.0f; }
    /// Pays the gold and fades away; false for a tap that comes before anything could be read.
    bool Take();
    void OnStep(float seconds) override;

private:
    ItemDailyChallengeReward& AddTile();
    /// When the next tile appears.
    float TileDelay() const;
    float TakeInfoDelay();
    void AddGoldTile();
    void AddBossTile();
    void AddChestTile();

    Link<TextRenderer> headerText, subText;
    std::vector<Link<ItemDailyChallengeReward>> tiles;
    float nextInfoDelay = 1.0f, fadeTimer = 0.0f;
    bool isTaken = false;
};

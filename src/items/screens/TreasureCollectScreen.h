#pragma once

#include "items/screens/ChestReward.h"
#include "ui/toolkit/TouchShield.h"

class ChestStage;
class DailyChallengeLoot;
class TabToContinue;

/// Opens a chest before the player's eyes: each tap pays a reward, puts it to the others and brings the next. What a
/// daily challenge has won is shown first, with or without a chest.
class TreasureCollectScreen : public Component, public TouchShield
{
public:
    void Create(TreasureData* chest);
    void Dispose();
    void OnStep(float seconds) override;

    bool OnClick(float x, float y) override;

private:
    void CreateChestScene();
    /// Returns the height at which the panel stands.
    float LayOutSummary();
    bool TapCard(float x, float y);
    void RevealNextReward();
    void MoveRewardToSummary();
    void Collect();
    void Prompt(float delay);
    void RemovePrompt();

    Ref<TreasureData> treasureData;
    std::vector<ChestReward> rewards;
    std::vector<Vector2> summaryPlaces;          // of every reward
    std::vector<Link<SceneObject>> summaryCards; // of those that are paid
    Link<SceneObject> contentHolder;
    Link<DailyChallengeLoot> dailyLoot; // until it is taken
    Link<ChestStage> stage;
    Link<ChestRewardPanel> panel;
    Link<TabToContinue> tabToContinue;
    float scaledWidth = 0.0f, scaledHeight = 0.0f;
};

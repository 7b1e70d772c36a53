#pragma once

#include "ui/toolkit/PopUpCard.h"

class BuildingData;
class PurchaseDefaultButton;

/// The card that tells all about a building. For one on the map it has a button that locks, opens or stores it.
class BuildingCard : public PopUpCard
{
public:
    BuildingCard();
    ~BuildingCard() override;

    // Both before Create
    void SetBuyOption(int price) { buyPrice = price; }
    void SetOnMapOption() { onMapOption = true; }
    void Create(BuildingData* building);

    /// A tap beside the card closes it; nothing gets through to what lies behind.
    bool OnClick(float x, float y) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void AddHead(SceneObject* card);
    void AddActionButton(SceneObject* card);
    void OnOpened() override;
    void OnClosing() override;
    void Store();

    Ref<BuildingData> buildingData; // the level-up screen shows records that nobody else keeps
    int buyPrice = 0;
    bool onMapOption = false;

    Link<PurchaseDefaultButton> actionButton;
    float scale = 1.0f; // less than the screen's where the card is too tall
    float cardWidth = 0.0f, cardHeight = 0.0f;
};

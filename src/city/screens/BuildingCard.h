#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/TouchShield.h"

class BuildingData;
class PurchaseDefaultButton;
class SpriteRenderer;

/// The card that tells all about a building. For one on the map it has a button that locks, opens or stores it.
/// When it has faded it sends GAME_EVENT_CLOSE_BUILDING_CARD_SCREEN and destroys itself.
class BuildingCard : public Component, public TouchShield, public GameEventReceiver
{
public:
    static constexpr float FADE_SPEED = 5.0f;

    BuildingCard();
    ~BuildingCard() override;

    // Both before Create
    void SetBuyOption(int price) { buyPrice = price; }
    void SetOnMapOption() { onMapOption = true; }
    void Create(BuildingData* building);

    /// A tap beside the card closes it; nothing gets through to what lies behind.
    bool OnClick(float x, float y) override;
    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;

private:
    void AddHead(SceneObject* card);
    void AddActionButton(SceneObject* card);
    void ApplyStatus();
    void StartClosing();
    void Store();
    void Dispose();

    Ref<BuildingData> buildingData; // the level-up screen shows records that nobody else keeps
    int buyPrice = 0;
    bool onMapOption = false;

    Link<SceneObject> contentHolder;
    Link<SpriteRenderer> visualBlockingLayer;
    Link<PurchaseDefaultButton> actionButton;
    float scale = 1.0f; // less than the screen's where the card is too tall
    float cardWidth = 0.0f, cardHeight = 0.0f;
    float statusValue = 0.0f; // 0 closed to 1 open
    bool closing = false;
};

#pragma once

#include "city/screens/SlotsBox.h"
#include "items/screens/ComponentCountHeader.h"

class InfoTouchElement;

/// Says what the slots are for and how many items are made again by themselves. When the building has learnt to make
/// more of them again, a panel unfolds over the line and tells how.
class ComponentInventoryHeader : public ComponentCountHeader
{
public:
    void Create();
    void UpdateReproductionForNewBuildingData();

    float GetHeight() override { return baseHeight + introBoxHeight * reproStatus; }
    void OnStep(float seconds) override;

private:
    BuildingData& Building() const { return *menuComponentParent->buildingData; }
    void FollowBuilding();
    bool HasNewsAboutReproduction() const;
    void OpenHint();
    void UpdateHint(float seconds);

    Link<SceneObject> reproductionIntroBar, reproductionIntroContent, reproductionIntroIcon;
    float introBoxHeight = 0.0f;
    float reproStatus = 0.0f; // how far the panel is unfolded
    bool showReproductionHint = false;
    int currentReproSlots = 0; // the most that the player has been told of
};

/// What a building holds. A tap on an item opens the ring of what can be done to it; holding it opens the ring for all
/// of its kind.
class MenuComponentInventory : public SlotsBox
{
public:
    void AddComponents() override;
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnObjectPressed(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<ComponentInventoryHeader> header;

private:
    Slots GetSlots() const override;
    void OnSlotBought() override;
    SceneObject* FindTile(const Object* record) const override;
    std::string GetInventoryLocationText() const;

    Link<InfoTouchElement> lastInfoElement;
    Link<SceneObject> heldTile;
    int holdGesture = 0;
    float elementHoldTime = 0.0f;
    bool elementHoldTriggered = false;
};

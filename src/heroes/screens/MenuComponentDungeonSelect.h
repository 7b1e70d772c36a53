#pragma once

#include "items/InventoryItemData.h"
#include "ui/toolkit/MenuBaseComponent.h"

class TutorialPointerHand;

/// What can be carried into a dungeon: the monsters of the farms that supply it and those that the player has won, or
/// the loot of the junk factory. A tap carries a stack in; a boss asks first.
class MenuComponentDungeonSelect : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    bool isMonsterSelect = false;
    Link<ComponentBaseItemList> itemListComponent;
    Link<TutorialPointerHand> tutorialPointer;

private:
    using Items = std::vector<Ref<InventoryItemData>>;

    /// Also what is still being made.
    Items GatherItems() const;
    void UpdateInventoryList();
    void UseClickedObject(Ref<InventoryItemData> item);
    void UpdateTutorialPointer();

    int lastCurrentTutorialTaskCounter = 0;
};

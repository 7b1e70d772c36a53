#pragma once

#include "ui/toolkit/ComponentBaseItemList.h"

#include <array>

class TreasureData;
class TreasureGoblin;
class TutorialPointerHand;

/// One niche of the treasure room. A chest in it shows its time and a button for whatever can be done with it.
class ItemTreasure : public BaseItem
{
public:
    /// Chests and goblins stand at this height.
    static constexpr float SHELF_Y = 112.0f;

    /// Null for an empty niche.
    void Create(TreasureData* chest, float w, float h, float scale, float touchDepth);
    void Dispose() override { Hide(); }
    void Hide() override;
    void Show() override;
    void OnStep(float seconds) override;

    Ref<TreasureData> treasureData;

private:
    void ShowPicture();
    void UpdateOpeningTimer(float seconds);
    void ShowPrice(int secondsLeft);
    void ShowReady();
    void AddSparkles(float size);
    void AddTutorialPointer();
    void UpdateTutorialPointer(float seconds);

    Link<SceneObject> rootObject;
    Link<TextRenderer> countdownText, buttonText;
    Link<DefaultButton> button;
    Link<SpriteRenderer> buttonIcon;
    Link<TutorialPointerHand> tutorialPointer;
    float itemScale = 0.5f, countdownStatus = 0.0f;
    int visualSecondsLeft = -1;
    float timeToPointAgain = 0.0f;
};

/// The treasure room: the chests that wait, and the goblins that pick their locks.
///
///     AddBox<MenuComponentTreasure>({ MenuBaseComponent::MENU_STONE_BOX, true });
class MenuComponentTreasure : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void OnObjectClicked(SceneObject* tile) override;
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    ItemTreasure* FindTile(const TreasureData* chest) const;
    void FillSlot(int slot);
    void AddTreasureToInventory(const TreasureData* chest);
    void ExtendRoom();
    TreasureGoblin& Goblin(int number);
    void SendGoblin(const TreasureData* chest);

    Link<ComponentBaseItemList> itemList;
    std::array<Link<TreasureGoblin>, 2> goblins; // made when first needed
};

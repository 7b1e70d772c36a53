#pragma once

#include "core/EventType.h"
#include "engine/Scene.h"
#include "ui/toolkit/Layout.h"

#include <string>
#include <vector>

class BuildingData;
class PurchaseDefaultButton;
class TextRenderer;
class ToggleSpritePrefab;
class TutorialPointerHand;

/// The square on which a tile of a grid stands. It gives way a little while a finger rests on it.
class ItemSlot : public Component
{
public:
    /// Sprites below "GFX/HUD/"; an empty name shows none.
    void Create(float w, float h, const std::vector<std::string>& sprites);
    void SetSprite(int variation);
    void SetOpacity(float alpha);
    void OnTouchHold();
    void OnStep(float seconds) override;

private:
    void Redraw();

    Link<ToggleSpritePrefab> slotItem;
    float width = 0.0f, height = 0.0f;
    int onTouchCount = 0;
    float onTouchScale = 0.0f;
    bool onTouchActive = false;
};

/// The plus in the last cell of a building's grid, which buys one more cell. It carries the tutorial's hand while the
/// player is asked to enlarge the building.
class AdditionalItemSlot : public Component
{
public:
    static constexpr float PICTURE_SIZE = 128.0f;
    static constexpr Place LABEL{ PICTURE_SIZE / 2.0f, 33.0f }; // on the band below the plus

    /// The list price decides the research points; with a voucher the cell costs nothing.
    void Create(EventType event, BuildingData* building, int level, int newPrice, int listPrice, float w, float h,
                float scale, float touchZ);
    void Dispose();
    void Hide();
    void Show();
    void OnStep(float seconds) override;

    int price = 0;
    bool isAvailable = false; // the building's level is high enough
    Link<PurchaseDefaultButton> button;

private:
    /// The hand comes or goes when one of its reasons changes.
    void SetReasonForHand(bool& reason, bool holds);

    EventType eventType = GAME_EVENT_NONE;
    Link<BuildingData> buildingData;
    Vector2 size;
    Link<TutorialPointerHand> tutorialPointer;
    bool pointsToExpand = false, pointsToUpgrade = false;
};

/// The research points that a purchase brings, for its button. A bare number would read as the price, so the unit is
/// left out only where it has no room.
std::string PointsLabel(int points);
/// Writes onto the picture of a plus what a purchase of that price brings the building, as long as it is shown.
TextRenderer& PointsOnPlus(SceneObject* plus, BuildingData* building, int listPrice);

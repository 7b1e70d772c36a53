#pragma once

#include "items/InventoryItemData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class LevelPrefab;
class Meter;

/// The tile of one stack of items: picture, level, count and price, a countdown while it is being made, the life of a
/// monster in a dungeon, the glow of a relic that is worn. It follows its record by itself.
class ItemInventoryItem : public BaseItem
{
public:
    void Create(InventoryItemData* item, float w, float h, float touchDepth);
    /// A light over the price or the countdown says that the staff's service has changed it.
    void UpdatePrice(bool updateForServiceChange);
    void UpdateProductionTime(bool updateForServiceChange);

    InventoryItemData* Record() const { return inventoryItemData; }
    const InventoryItemData* GetInventoryItem() const override { return inventoryItemData; }
    void OnStep(float seconds) override;

    Ref<InventoryItemData> inventoryItemData;
    Link<SpriteRenderer> itemIcon;

private:
    enum class Status
    {
        NONE,
        WAITING,
        IN_PRODUCTION,
        READY
    };

    /// A part that grows in and shrinks away; sizes are shares of its full scale.
    struct Part
    {
        Link<SceneObject> object;
        float fullScale = 1.0f, size = 0.0f, target = 0.0f;

        void SetSize(float value);
        void Ease(float seconds);
    };

    void AddPriceBar();
    void AddCountdown();
    void AddRelicMarks();

    void ShowStatus(Status status);
    void ShowStackSize();
    void UpdateIcon(float seconds);
    void UpdateCountdown();
    void UpdateHPBar();
    void UpdateReproduceIcon();
    void UpdateRelicMarks(float seconds);
    void UpdatePicture();
    int ShownPrice() const;

    Status currentStatus = Status::NONE;
    float itemScale = 0.1f, itemMaxScale = 1.0f, scaleSpeed = 5.0f, itemFocusValue = 0.0f;
    Part level, stack, gold, countdown;
    Link<LevelPrefab> levelPreview;
    Link<TextRenderer> stackSizeText, goldText, productionTimerText;
    Link<SpriteRenderer> goldIcon, reproduceIcon, selectBackground, isNewIcon;
    Link<Meter> hpBar;
    const Sprite *newBadge = nullptr, *mergeBadge = nullptr;
    int visualLevel = 0, visualStackSize = 0, visualPrice = 0, visualProductionTime = -1;
    float visualMonsterHP = 0.0f, visualSelectedAnimation = 0.0f;
};

/// The first cells of the grid follow these items; see FollowList.
void FollowItems(ComponentBaseItemList& grid, int cells, const std::vector<Ref<InventoryItemData>>& items);
/// As a building's grid is laid out anew: what is ready from the highest kind down, then what is being made.
std::vector<Ref<InventoryItemData>> InDisplayOrder(std::vector<Ref<InventoryItemData>> items);
/// The size of tiles on this screen: smaller than the given one where it is squat.
float ItemTileSize(float fullSize);

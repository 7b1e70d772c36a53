#pragma once

#include "core/EventType.h"
#include "engine/Text.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/MenuBaseComponent.h"

class AdditionalItemSlot;
class BuildingData;
class GoldFX;
class InventoryItemData;
class TextFX;
struct ItemAPInformation;
struct ItemSplashInformation;

/// A tile of a grid. Its origin is its lower left corner.
class BaseItem : public Component
{
public:
    void Create(float w, float h, float touchDepth)
    {
        width = w;
        height = h;
        touchZ = touchDepth;
    }
    virtual void SetID(int newID) { id = newID; }
    virtual int GetID() const { return id; }
    /// The item that the tile stands for, if it is one: points and splashes appear over it.
    virtual const InventoryItemData* GetInventoryItem() const { return nullptr; }
    virtual void Dispose() {}
    virtual void Hide() {}
    virtual void Show() {}

    float touchZ = 0.0f, width = 0.0f, height = 0.0f;
    int id = 0;
};

/// The row that shows tiles in a grid. Its box gets OnObjectClicked and OnObjectPressed for a tapped or held tile;
/// tiles slide when others come and go, and the last cell may be one to buy. All lengths are design pixels.
///
///     AddGrid(200, 264).Fill<ItemEmployee>(employees, [&](ItemEmployee& tile, EmployeeData* employee) { ... });
class ComponentBaseItemList : public BaseComponent, public InputControlElement
{
public:
    static constexpr float ADD_SLOT_INFO_TEXT_HEIGHT = 48.0f;
    static constexpr float MOVE_UP_DEFAULT_SPEED = 1500.0f;
    static constexpr float BACKGROUND_TOUCH_OFFSET = 3.0f;
    // How long the others wait until they close the gap.
    static constexpr float STANDARD_DELETE_DELAY = 0.15f, REMOVE_DELETE_DELAY = 0.0f, COMSUMED_DELETE_DELAY = 0.3f,
                           CUSTOMER_LEFT_DELAY = 0.3f;

    struct BaseItemStruct
    {
        Link<SceneObject> slot, item;
        Vector3 targetBasePosition, visualItemPosition;
        float blockMovingDelay = 0.0f;
    };

    /// The names are sprites below "GFX/HUD/": the first is shown, the others are variations. An empty name shows none.
    void Create(MenuBaseComponent* box, float w, float itemW, float itemH, float gap, int cells, float touchScale,
                std::vector<std::string> slotSprites = { "shop_square1_128" }, int variation = 0);

    /// A cell and a tile for each entry. The setup builds the tile and says what it shows.
    template <class Tile, class List, class Setup>
    ComponentBaseItemList& Fill(const List& list, Setup setup)
    {
        int cell = 0;
        for (const auto& entry : list)
        {
            if (cell >= CellCount())
                AddItemSlot();
            Tile& tile = EmptyAt(sceneObject, {})->template Add<Tile>();
            tile.SetID(cell);
            setup(tile, entry);
            AddItem(tile.sceneObject, cell++);
        }
        return *this;
    }

    int CellCount() const { return static_cast<int>(itemList.size()); }
    /// An empty cell at the end.
    SceneObject* AddItemSlot();
    void AddItemSlots(int count);
    void AddItem(SceneObject* tile, int index);
    /// Not for a grid whose last cell is to be bought.
    void InsertItem(SceneObject* tile, int index);
    SceneObject* GetItem(int index) const { return itemList.at(index).item; }
    /// The tile goes; with moveup the following ones close the gap after the delay.
    void RemoveItem(int index, bool moveup, float initialDelay);
    void RemoveLastSlot();
    /// Create comes next.
    void RemoveAllSlots();
    /// Where all cells would lie if laid out anew.
    std::vector<Vector3> GetPositionList() const;

    // The last cell may be one that is bought.
    void AddAdditionalItemSlot(EventType event, int level, int price, int listPrice);
    void UpdateAdditionalItemSlot(int level, int price, int listPrice);
    void RemoveAdditionalItemSlot(bool replaceWithItemSlot, int apGained);
    void UpdateFontColor(float seconds);

    // Coins, research points and splashes over single cells
    void AddGoldForGoldFX(int cell, int value);
    void AddBonusGoldForGoldFX(int cell, int value);
    void AddXpForXpFX(const ItemAPInformation& info);
    void AddSplashFX(const ItemSplashInformation& info);

    void SetTouchOnScale(bool value) { touchOnScale = value; }

    float GetHeight() override { return height; }
    void Dispose() override;
    void Show() override;
    void Hide() override;
    bool OnClick(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float x, float y) override;
    void OnStep(float seconds) override;

    std::vector<BaseItemStruct> itemList; // in reading order
    float width = 0.0f, height = 0.0f, itemWidth = 0.0f, itemHeight = 0.0f, itemScale = 1.0f, spacer = 0.0f,
          scale = 1.0f, widthPerItem = 0.0f, scaledItemWidth = 0.0f, scaledItemHeight = 0.0f;
    int itemsPerRow = 1, rows = 1;
    float moveUpPositionSpeed = MOVE_UP_DEFAULT_SPEED;
    bool touchOnScale = false;     // holding a tile also presses its cell
    bool employeeSortMode = false; // faster, slanting slides
    Link<BuildingData> buildingData;

private:
    struct CellEffects // waiting to be shown over a cell
    {
        int gold = 0, bonusGold = 0, xp = 0;
        float bonusDelay = 0.0f;
    };

    // Cells
    SceneObject* TakeSlot();
    void AppendCell(SceneObject* slot, float slotZ);
    void RemoveLastCell();
    /// All cells move by that much, at once.
    void ShiftCells(float dy);
    void SetHeight(float h);
    void DropTile(BaseItemStruct& cell);
    void PlaceTile(BaseItemStruct& cell);
    /// The tile of one cell goes over to another and slides there after the delay.
    void HandOver(BaseItemStruct& from, BaseItemStruct& to, float delay);
    void SlideTile(BaseItemStruct& cell, float seconds) const;

    // The cell to buy
    void AddInfoText(int level, int price);
    void GrowAdditionalSlot(float seconds);

    // Effects
    bool Shows(const BaseItemStruct& cell, const InventoryItemData* item) const;
    void ShowEffects(int cell, float seconds);
    void RemoveEffects(bool all);

    // Touches
    void Register();
    bool Contains(const BaseItemStruct& cell, float x, float y) const;
    void UpdateHold();

    std::vector<Link<SceneObject>> bufferSlotList; // made once, used again
    int slotsUsed = 0;
    std::vector<std::string> slotItemGFX;
    int slotItemVariation = 0;
    float currentX = 0.0f, currentY = 0.0f; // where the next cell goes

    std::vector<CellEffects> effects;
    std::vector<Link<GoldFX>> goldFXList;
    std::vector<Link<TextFX>> xpFXList;

    Link<AdditionalItemSlot> additionalItemSlot;
    float additionalItemSlotCurrentScale = 1.0f;
    EventType eventType = GAME_EVENT_NONE;
    Link<TextRenderer> slotInfoText;

    Link<SceneObject> pressedObject; // empty as soon as the held tile goes
    int pressFrameCounter = 0;
    int itemTouchID = 0, onTouchCount = 0;
};

#pragma once

#include "core/GameEventManager.h"
#include "core/player/Currency.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Words.h"

#include <string>
#include <vector>

class BuildingData;
class ComponentBaseItemList;
class ComponentFullButton;
class ComponentFullGFX;
class ComponentMultilineText;
class ComponentSpacer;
class ComponentText;
class ComponentTextPlusButton;
class ComponentTextWithCurrency;
class MenuBaseComponent;
class TiledBox;
class ToggleSpritePrefab;

/// One row of a box. Its origin is its lower left corner; sizes are design pixels.
class BaseComponent : public Component
{
public:
    virtual float GetHeight() { return 0.0f; }
    /// The row goes: it takes no more touches and events.
    virtual void Dispose() {}
    virtual void Show() {}
    virtual void Hide() {}

    Link<MenuBaseComponent> menuComponentParent; // set by AddRow
};

/// A row that takes touches over an area of its own while it is shown.
class TouchableRow : public BaseComponent, public InputControlElement
{
public:
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;

protected:
    /// From the row's lower left corner; the depth counts from the menu's.
    void SetTouchArea(float w, float h, float depth);

private:
    Vector2 touchSize;
    float touchDepth = 0.0f;
};

/// Empty room between two rows.
class ComponentSpacer : public BaseComponent
{
public:
    void Create(float h) { height = h; }
    float GetHeight() override { return height; }

    float height = 0.0f;
};

/// A framed panel of a menu that holds rows. A box of a screen derives from it and makes its rows in AddComponents,
/// from the bottom up:
///
///     void MenuComponentDoors::AddComponents()
///     {
///         AddButtons().AddPriceButton(PriceOfNextDoor(*buildingData), Currency::GOLD, GAME_EVENT_ADD_DOOR);
///         AddParagraph({ "DOORS_DESC", { { "$NUMBER", buildingData->doors } } });
///         AddHeadline("YOUR_DOORS").SetCloseButton(GAME_EVENT_CLOSE_DOORS);
///     }
class MenuBaseComponent : public Component
{
public:
    static constexpr float SPACER = 24.0f;
    static constexpr float RESIZE_SPEED = 1500.0f; // design pixels a second
    static constexpr float SCALE_SPEED = 5.0f;     // a second, for rows that pop in

    static constexpr const char* MENU_WOODEN_BOX = "HUD/shop_box_dark";
    static constexpr const char* MENU_STONE_BOX = "HUD/shop_box_dungeon_9patch";
    static constexpr const char* MENU_HERO_LIST_BOX = "HUD/hero_list_box";
    static constexpr const char* MENU_SCROLL_ALPHA_BOX = "HUD/HUD_quest_scroll_box_96";
    static constexpr const char* MENU_GOBLIN_BOX = "HUD/offer_box_goblin";
    static constexpr const char* MENU_OFFER_BOX = "HUD/offer_box_special";
    static constexpr const char* MENU_EMPLOYEE_BOX = "HUD/team_box";
    static constexpr const char* MENU_WOODEN_SCROLL_BOX = "HUD/shop_box_AP";
    static constexpr const char* MENU_VIP_BOX = "HUD/offer_box_vip";

    struct BaseComponentStruct
    {
        Link<BaseComponent> component;
        Vector3 basePosition, currentPosition;
    };

    /// Builds the box in the menu; its rows come from AddComponents.
    void CreateWithBox(BaseMenu* menu, const Sheets& sheets, float h, bool useBackground = false);

    virtual void Update(float seconds);
    virtual void AddComponents() {}
    virtual void UpdateComponents() {}
    /// Reckons the height that the rows need; the box then slides to it.
    virtual void UpdateHeight();
    /// Takes the height of the rows at once. UpdateBasePositions follows.
    virtual void ForceHeightCorrection();
    /// A tile of a grid was tapped, or is held.
    virtual void OnObjectClicked(SceneObject*) {}
    virtual void OnObjectPressed(SceneObject*) {}
    virtual void Dispose();
    virtual void Show();
    virtual void Hide();

    void UpdateBasePositions();
    void RemoveAllComponents();
    /// All rows anew, as AddComponents makes them now; the box slides to its new height.
    void RebuildComponents();
    /// Before the box is taken away: only its top row stays, and it shrinks to that.
    void PrepareRemoveMe();
    /// The same, and its menu removes it 0.3 s later. Asking again changes nothing.
    void ShrinkAway();
    void SetVariation(int variation);
    void SetTransparencyMode(bool transparent);
    float GetHeight() const { return height; }

    // --- Rows, each above the ones before ---

    /// A row of a class of its own; its Create comes next. One that is a receiver hears events.
    template <class Row>
    Row& AddRow()
    {
        Row& row = NewRowObject()->Add<Row>();
        Append(row);
        if constexpr (std::is_base_of_v<GameEventReceiver, Row>)
            GameEventManager::instance->Register(&row);
        return row;
    }
    ComponentTextPlusButton& AddHeadline(const Words& words, float fontSize = 42.0f);
    /// With the player's balance at its right end.
    ComponentTextWithCurrency& AddHeadline(const Words& words, Currency currency, float fontSize = 42.0f);
    ComponentMultilineText& AddParagraph(const Words& words, float fontSize = 32.0f);
    /// Dark text for the light boxes.
    ComponentMultilineText& AddParagraph(const Words& words, float fontSize, Color color);
    /// Room for so many buttons of equal width; add them from left to right.
    ComponentFullButton& AddButtons(int count = 1, float fontSize = 42.0f);
    /// A picture (path below "GFX/") over that share of the row's width.
    ComponentFullGFX& AddPicture(const std::string& path, float share = 1.0f);
    /// Empty cells for tiles of that size, as many in a row as fit; Fill puts a tile for each entry of a list into
    /// them. They show that sprite below "GFX/HUD/"; an empty name shows none.
    ComponentBaseItemList& AddGrid(float tileWidth, float tileHeight, int cells = 0,
                                   const std::string& slotSprite = "shop_square1_128");
    ComponentSpacer& AddSpace(float h);

    /// Room of a row between the margins, design pixels.
    float RowWidth() const { return width - 2.0f * spacer; }
    float TouchZ() const { return menuParent ? menuParent->touchBaseZ : 0.0f; }

    void OnStep(float seconds) override { Update(seconds); }

    Link<BaseMenu> menuParent;
    float height = 0.0f, targetHeight = 0.0f, width = 0.0f;
    float scale = 1.0f;
    float spacer = SPACER;              // margin below the first row
    float baseComponentSpacer = SPACER; // gap above each row
    float backgroundSpacer = 12.0f;
    bool requestHideMe = false; // asks the menu to hide the box; false again shows it
    bool hideMe = false;        // hidden, takes no room
    bool removeMe = false;      // the menu removes the box after removeMeCountdown seconds
    float removeMeCountdown = 0.0f;
    Link<TiledBox> contentBox;
    Link<ToggleSpritePrefab> contentBackgroundElement;
    Link<BuildingData> buildingData;                // the building that the box shows, if it shows one
    std::vector<BaseComponentStruct> componentList; // the bottom row first

private:
    SceneObject* NewRowObject();
    float HeadlineWidth() const;
    void Append(BaseComponent& row);
    void AddBackground(const Sheets& sheets);
    void ApplyHeight();
};

/*
 * Helpers that open a building's menu, read the item grids in it and turn items or ring buttons
 * into places to tap. They work on the menu and the ring that the game shows at that moment, so
 * OpenMenu has to come before the grid helpers, and an item must be tapped before the buttons of
 * its ring can be found.
 */
#pragma once

#include "buildings/Town.h"
#include "city/screens/MenuForge.h"
#include "items/screens/InfoTouchElement.h"
#include "items/screens/ItemInventoryItem.h"
#include "support/City.h"
#include "support/Shortcuts.h"
#include "ui/toolkit/DefaultButton.h"

// For tests that look at the grids of the building menu and touch their items.

inline MenuForge& BuildingMenu()
{
    return *Game().menuBuilding->Get<MenuForge>();
}

inline void OpenMenu(Driver& game, BuildingData* building)
{
    Game().UpdateOrCreateBuildingMenu(building, true);
    game.Seconds(0.5f);
}

inline ComponentBaseItemList& GridOf(MenuElements box)
{
    return *BuildingMenu().GetBox(box)->sceneObject->GetInChildren<ComponentBaseItemList>();
}

inline void ScrollTo(Driver& game, MenuElements box)
{
    ScrollToBox(game, BuildingMenu(), BuildingMenu().GetBox(box)->sceneObject);
}

using ItemList = std::vector<const InventoryItemData*>;

inline ItemList ItemsIn(MenuElements box)
{
    ItemList items;
    // Empty cells are skipped, so the result can be shorter than the grid and its indexes are not
    // cell numbers.
    for (const ComponentBaseItemList::BaseItemStruct& cell : GridOf(box).itemList)
        if (cell.item)
            items.push_back(cell.item->Get<BaseItem>()->GetInventoryItem());
    return items;
}

inline Vector2 PlaceOf(const SceneObject& object)
{
    return { object.WorldPosition().x, object.WorldPosition().y };
}

inline Vector2 PlaceOf(const InventoryItemData* item, MenuElements box = MenuElements::INVENTORY)
{
    // Items are matched by address, so two stacks with equal contents are still told apart.
    for (const ComponentBaseItemList::BaseItemStruct& cell : GridOf(box).itemList)
        if (const auto* tile = cell.item ? cell.item->Get<ItemInventoryItem>() : nullptr;
            tile && tile->Record() == item)
            return PlaceOf(*tile->itemIcon->sceneObject);
    throw std::runtime_error("No tile shows the item");
}

/// The button of the open ring that sends that, or null.
inline DefaultButton* RingButton(EventType event)
{
    if (const InfoTouchElement* ring = Game().currentInfoTouchElement)
        for (const InfoTouchElement::Button& entry : ring->buttons)
            if (entry.button->clickEvent == event)
                return entry.button;
    // Null stands both for no open ring and for a ring without such a button.
    return nullptr;
}

inline void TapAndWait(Driver& game, Vector2 place)
{
    game.Tap(place);
    game.Seconds(0.5f);
}

inline Vector2 PlaceOf(EventType ringEvent)
{
    const DefaultButton* button = RingButton(ringEvent);
    if (!button)
        throw std::runtime_error("The ring has no button for event " + std::to_string(ringEvent));
    return PlaceOf(*button->sceneObject);
}

/// Opens the item's ring and taps one of its buttons.
inline void UseRing(Driver& game, Vector2 item, EventType event)
{
    TapAndWait(game, item);
    // PlaceOf looks the button up when it is called, so the first tap must have had its half
    // second to open the ring.
    TapAndWait(game, PlaceOf(event));
}

/*
 * Shows the castle's relics in a grid that grows with its inventory, and a line that counts the
 * selected ones against the limit. Both read the game's data again as time passes, so no event has
 * to announce a new relic. Until the first relic exists a paragraph takes the place of the grid,
 * and Update replaces it by a rebuild. More slots are bought through events, with a confirmation
 * in between.
 */
#include "items/screens/MenuComponentRelics.h"

#include "buildings/BuildingManager.h"
#include "buildings/Relics.h"
#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "items/screens/InfoTouchElement.h"
#include "items/screens/ItemInventoryItem.h"

#include <algorithm>

namespace
{
constexpr float ITEM_SIZE = 140.0f;
constexpr int MAX_ITEM_COUNT = 36; // six families of six levels

const std::vector<Ref<InventoryItemData>>& Relics()
{
    // The function returns a reference, so the empty list has to outlive the call when there is no
    // castle.
    static const std::vector<Ref<InventoryItemData>> NO_RELICS;
    const BuildingData* castle = Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
    return castle ? castle->inventoryList : NO_RELICS;
}

int CountRelics()
{
    return static_cast<int>(Relics().size());
}

/// An empty one waits for the next relic.
int CountCells()
{
    // 0 relics give one cell, 35 give 36, and 36 still give 36.
    return std::min(CountRelics() + 1, MAX_ITEM_COUNT);
}

}

void ComponentRelicHeader::Create()
{
    ComponentCountHeader::Create("RELICS_FROM_SUPER_VILLAINS", "GFX/HUD/check2_144", 36.0f);
    OnStep(0.0f);
}

void ComponentRelicHeader::OnStep(float)
{
    SetCount(CountSelectedRelics(), RelicSelectionLimit());
    // With a limit of 3 the fourth relic brings the button. It goes when all slots are owned or
    // the relics are down to 3.
    const bool offersSlot = CountRelics() > RelicSelectionLimit() && !HasAllRelicSlots();
    if (offersSlot && !button)
        AddButton("GFX/HUD/button_rounded_diamonds", GAME_EVENT_ADD_RELIC_SLOT);
    else if (!offersSlot && button)
        RemoveButton();
}

void MenuComponentRelics::AddComponents()
{
    if (Relics().empty())
        AddParagraph("RELICS_AVAILABLE_AT_CITY_LEVEL_25");
    else
    {
        const float itemSize = ItemTileSize(ITEM_SIZE);
        itemListComponent = &AddGrid(itemSize, itemSize, CountCells(), "shop_square_item_128");
        FollowItems(*itemListComponent, CountCells(), InDisplayOrder(Relics()));
    }
    header = &AddRow<ComponentRelicHeader>();
    header->Create();
}

void MenuComponentRelics::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    if (!itemListComponent)
    {
        if (!Relics().empty())
            RebuildComponents();
        return;
    }
    // Going from 4 relics to 6 takes the cells from 5 to 7, so two are added. Cells stay when
    // relics become fewer, hence FollowItems below gets the grid's own count.
    if (const int missing = CountCells() - itemListComponent->CellCount(); missing > 0)
    {
        itemListComponent->AddItemSlots(missing);
        UpdateHeight();
        UpdateBasePositions();
    }
    FollowItems(*itemListComponent, itemListComponent->CellCount(), Relics());
}

void MenuComponentRelics::OnObjectClicked(SceneObject* tile)
{
    InfoTouchElement::Open(lastInfoElement, *this, *tile->Get<ItemInventoryItem>(), false);
}

void MenuComponentRelics::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_ADD_RELIC_SLOT)
        CreateMenuConfirmGetAdditionalRelicSlot();
    else if (event.eventType == GAME_EVENT_ADD_RELIC_SLOT_CONFIRM)
        BuyRelicSlot();
}

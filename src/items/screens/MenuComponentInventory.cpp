/*
 * Runs the box that shows a building's items: a grid of tiles and a header with the count of
 * reproduction slots, a delete button and a hint that folds out when there are slots to try.
 * UpdateComponents turns the box to its building and lays out the tiles in sorted order; after
 * that Update and the header's OnStep follow the building by polling it. Taps and long presses on
 * a tile both lead to InfoTouchElement::Open and share lastInfoElement, while events add effects
 * on top.
 */
#include "items/screens/MenuComponentInventory.h"

#include "buildings/behaviors/BuildingBehavior.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "items/screens/InfoTouchElement.h"
#include "items/screens/ItemInventoryItem.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

namespace
{
constexpr const char* REPRODUCE_ICON = "GFX/HUD/cycle2";

const char* ReproductionHint(const BuildingData& building)
{
    const bool isFarm = building.bGroup == BuildingGroup::MONSTER_FARM;
    if (building.GetReproductionSlots() < 2)
        return isFarm ? "TAG_MONSTER_FOR_REPRODUCTION" : "TAG_ITEM_FOR_REPRODUCTION";
    return isFarm ? "TAG_MORE_MONSTERS_FOR_REPRODUCTION" : "TAG_MORE_ITEMS_FOR_REPRODUCTION";
}

void ReportToTutorial(QuestTrigger trigger, TutorialPointer pointer)
{
    Game().questManager->TriggerQuestTriggerEvent(trigger);
    Game().tutorialManager->RemoveTutorialPointer(pointer);
}
}

// ---- The header

void ComponentInventoryHeader::Create()
{
    ComponentCountHeader::Create(std::string(), REPRODUCE_ICON, 28.0f);
    // Slots gained after this moment count as news; those already there don't.
    currentReproSlots = Building().GetReproductionSlots();
}

// Drops an open hint without folding it up, and takes over the building's count at once instead of
// on the next step.
void ComponentInventoryHeader::UpdateReproductionForNewBuildingData()
{
    if (reproductionIntroBar)
        reproductionIntroBar->Destroy();
    showReproductionHint = false;
    reproStatus = 0.0f;
    FollowBuilding();
}

void ComponentInventoryHeader::FollowBuilding()
{
    constexpr int DELETE_BUTTON_LEVEL = 5;
    BuildingData& building = Building();
    SetCount(building.reproductionSlotsUsed, building.GetReproductionSlots());
    const bool mayDelete = building.level >= DELETE_BUTTON_LEVEL;
    if (mayDelete && !button)
        AddButton("GFX/HUD/button_rounded_trash", GAME_EVENT_DELETE_ITEMS);
    else if (!mayDelete && button)
        RemoveButton();
    // Renewed on each call, since the button can stay while the box turns to another building.
    if (button)
        button->clickEventObject = &building;
}

void ComponentInventoryHeader::OnStep(float seconds)
{
    if (!menuComponentParent->buildingData)
        return;
    BuildingData& building = Building();
    FollowBuilding();
    if (!reproductionIntroBar && HasNewsAboutReproduction())
    {
        showReproductionHint = true;
        // Noted so that the same gain doesn't open the hint again once it has closed.
        currentReproSlots = building.GetReproductionSlots();
    }
    // Using every slot answers the hint. A level 2 building with one slot shows it at 0 of 1 and
    // folds it up at 1 of 1; the flag then keeps it away when the count falls back to 0.
    if (showReproductionHint && building.reproductionSlotsUsed == building.GetReproductionSlots())
    {
        showReproductionHint = false;
        building.hasReproductionSlotUsed = true;
    }
    if (showReproductionHint && !reproductionIntroBar)
        OpenHint();
    if (reproductionIntroBar)
        UpdateHint(seconds);
}

bool ComponentInventoryHeader::HasNewsAboutReproduction() const
{
    constexpr int MOST_SLOTS = 20;
    const BuildingData& building = Building();
    const int slots = building.GetReproductionSlots();
    const bool neverUsedFirst =
        building.level == 2 && slots >= 1 && building.reproductionSlotsUsed == 0 && !building.hasReproductionSlotUsed;
    // Gains beyond 20 slots go unmentioned: from 20 to 21 the minimum stays at 20, which isn't
    // more than before.
    return building.bType != BuildingType::BOTANIST &&
           (std::min(slots, MOST_SLOTS) > currentReproSlots || neverUsedFirst);
}

void ComponentInventoryHeader::OpenHint()
{
    constexpr float GAP = MenuBaseComponent::SPACER, ICON_SIZE = 96.0f, LEAST_TEXT_HEIGHT = 84.0f;
    TiledBar& bar = BarAt(sceneObject, { -GAP / 2.0f, baseHeight + GAP / 2.0f, 0.0f }, "HUD/default_darkblue_bar",
                          width + GAP, LEAST_TEXT_HEIGHT);
    reproductionIntroBar = bar.sceneObject;
    reproductionIntroContent = EmptyAt(bar.sceneObject, {});
    reproductionIntroIcon =
        SpriteAt(reproductionIntroContent, { GAP + 48.0f, -64.0f }, REPRODUCE_ICON, 0.75f).sceneObject;
    const TextRenderer& text =
        TextAt(reproductionIntroContent, { 2.0f * GAP + ICON_SIZE, -GAP }, ReproductionHint(Building()), 29.0f,
               { .pivot = TextPivot::TOP_LEFT, .outlined = false, .wrap = width - ICON_SIZE - 2.0f * GAP });

    // The height is known only once the wrapped text exists, so the bar starts at the least height
    // and is resized here. The content hangs down from its origin, which therefore moves to the
    // top edge.
    introBoxHeight = std::max(TextHeight(text), LEAST_TEXT_HEIGHT) + 2.0f * GAP;
    bar.SetHeight(introBoxHeight);
    reproductionIntroContent->SetPosition(0.0f, introBoxHeight, 0.0f);
}

void ComponentInventoryHeader::UpdateHint(float seconds)
{
    constexpr float SCALE_SPEED = 5.0f, HALF_TURN = 180.0f, DEGREES_PER_SECOND = 120.0f;
    // On closing, the content vanishes at once, and the empty bar folds up in a fifth of a second.
    reproductionIntroContent->SetActive(showReproductionHint);
    reproductionIntroIcon->SetRotation(
        MoveTowards(reproductionIntroIcon->Rotation(), -HALF_TURN, DEGREES_PER_SECOND * seconds));

    const float target = showReproductionHint ? 1.0f : 0.0f;
    if (reproStatus != target)
    {
        reproStatus = MoveTowards(reproStatus, target, SCALE_SPEED * seconds);
        reproductionIntroBar->SetScale(1.0f, reproStatus);
        // The menu is laid out anew with each step of the folding, so that it keeps up with the
        // bar.
        menuComponentParent->UpdateHeight();
        menuComponentParent->UpdateBasePositions();
    }
    // OnStep looks for news again only when the bar is gone.
    if (!showReproductionHint && reproStatus == 0.0f)
        reproductionIntroBar->Destroy();
}

// ---- The box

void MenuComponentInventory::AddComponents()
{
    AddSlotGrid();
    header = &AddRow<ComponentInventoryHeader>();
    header->Create();
}

void MenuComponentInventory::UpdateComponents()
{
    SlotsBox::UpdateComponents();
    header->UpdateReproductionForNewBuildingData();
    header->SetText(GetInventoryLocationText());
    // The list is sorted here alone; Update hands it over as it stands.
    FollowItems(*itemListComponent, buildingData->inventorySlotsSize, InDisplayOrder(buildingData->inventoryList));
}

void MenuComponentInventory::Update(float seconds)
{
    SlotsBox::Update(seconds);
    if (buildingData)
        FollowItems(*itemListComponent, buildingData->inventorySlotsSize, buildingData->inventoryList);
}

std::string MenuComponentInventory::GetInventoryLocationText() const
{
    const std::string count = std::to_string(buildingData->inventorySlotsSize) + " ";
    const std::string use = " " + buildingData->behavior->GetInventoryUseDescription();
    if (buildingData->IsDungeon())
        return GetText("YOUR_DUNGEON") + Sign(": ") + count + GetText("DUNGEON_SLOTS") + use;
    return count + GetText("INVENTORY_SLOTS") + use;
}

SlotsBox::Slots MenuComponentInventory::GetSlots() const
{
    // Filled in by position, so the order has to match what Slots expects. The last two entries
    // are pointers to methods, which let the shared box ask for and use up a free inventory slot.
    return { buildingData->inventorySlotsSize,
             buildingData->inventorySlotsSizeMax,
             buildingData->inventorySlotsAvailableLevelLookUp,
             buildingData->inventorySlotsAvailablePriceLookUp,
             GAME_EVENT_ADD_INVENTORY_SLOT,
             GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_INVENTORY,
             &PlayerData::HasFreeInventory,
             &PlayerData::RemoveFreeInventory };
}

void MenuComponentInventory::OnSlotBought()
{
    header->SetText(GetInventoryLocationText());
    if (buildingData->bType == BuildingType::TAVERN)
        ReportToTutorial(QuestTrigger::TUTORIAL_IMPROVE_TAVERN_INVENTORY,
                         TutorialPointer::POINT_TO_TAVERN_EXPAND_INVENTORY);
    else if (buildingData->bType == BuildingType::DUNGEON_1)
        ReportToTutorial(QuestTrigger::TUTORIAL_IMPROVE_DUNGEON_INVENTORY,
                         TutorialPointer::POINT_TO_DUNGEON_EXPAND_INVENTORY);
}

SceneObject* MenuComponentInventory::FindTile(const Object* record) const
{
    return FindTileOf<ItemInventoryItem>(record);
}

void MenuComponentInventory::OnObjectClicked(SceneObject* tile)
{
    // Lifting the finger after a long press can arrive as a click too. Without this check it would
    // call Open again for the same item, which closes the ring. The gesture number is compared as
    // well because the flag stays set until the next press.
    const bool endsHold = elementHoldTriggered && holdGesture == Game().inputControlManager->Gesture();
    if (!endsHold)
        InfoTouchElement::Open(lastInfoElement, *this, *tile->Get<ItemInventoryItem>(), false);
}

/// A tile that slides under the resting finger starts the hold anew.
void MenuComponentInventory::OnObjectPressed(SceneObject* tile)
{
    constexpr float LONG_PRESS = 1.0f;
    const int gesture = Game().inputControlManager->Gesture();
    // Only a new gesture clears the flag, while a new tile just restarts the time. So one touch
    // opens at most one ring by holding, even when tiles slide past under it.
    if (gesture != holdGesture)
        elementHoldTriggered = false;
    if (gesture != holdGesture || tile != heldTile)
        elementHoldTime = 0.0f;
    holdGesture = gesture;
    heldTile = tile;

    // Adds up over repeated calls while the finger rests, one step's length for each.
    elementHoldTime += Engine::Get().StepSeconds();
    if (elementHoldTime > LONG_PRESS && !elementHoldTriggered)
        elementHoldTriggered = InfoTouchElement::Open(lastInfoElement, *this, *tile->Get<ItemInventoryItem>(), true);
}

void MenuComponentInventory::OnEventReceived(const GameEvent& event)
{
    SlotsBox::OnEventReceived(event);
    // Takes the method as a pointer, so that both service events share one loop; empty cells are
    // skipped.
    const auto forEachTile = [&](void (ItemInventoryItem::*shine)(bool)) {
        for (const ComponentBaseItemList::BaseItemStruct& cell : itemListComponent->itemList)
            if (cell.item)
                (cell.item->Get<ItemInventoryItem>()->*shine)(true);
    };
    // A closed box plays no effects. Prices and times don't depend on them, as tiles read both
    // from their records when they step.
    if (!IsOpen())
        return;
    switch (event.eventType)
    {
    case GAME_EVENT_MONSTER_DEFEATED:
    case GAME_EVENT_LOOT_COLLECTED:
        if (const auto* reward = event.Payload<ItemAPInformation>())
            itemListComponent->AddXpForXpFX(*reward);
        break;
    case GAME_EVENT_MONSTER_SPLASH:
        if (const auto* splash = event.Payload<ItemSplashInformation>())
            itemListComponent->AddSplashFX(*splash);
        break;
    case GAME_EVENT_ON_SERVICE_MONEY_CHANGE:
        return forEachTile(&ItemInventoryItem::UpdatePrice);
    case GAME_EVENT_ON_SERVICE_SPEED_CHANGE:
        return forEachTile(&ItemInventoryItem::UpdateProductionTime);
    default:
        break;
    }
}

/*
 * Opens a ring of buttons around a touched inventory item and carries out what they ask for. Open
 * closes the current ring, then Create fills a new one with the buttons that suit the item and its
 * building. OnStep fans them out, follows the item and closes the ring when the item is gone. Taps
 * come back as game events to OnEventReceived, which picks the action and its reach: one item, its
 * whole kind, or only a marking of that kind. PrepareDispose starts the closing, and OnStep
 * destroys the ring once it has shrunk to nothing.
 */
#include "items/screens/InfoTouchElement.h"

#include "buildings/BuildingData.h"
#include "buildings/DungeonSupply.h"
#include "buildings/Relics.h"
#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "engine/Engine.h"
#include "items/screens/ItemInventoryItem.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

namespace
{
constexpr float SCALE_SPEED = 7.0f;
// The square of 16 pixels, compared with a squared distance in OnMove to save the root.
constexpr float TOUCH_TOLLERANCY = 256.0f; // squared pixels
constexpr float TOUCH_LAYER = InfoTouchText::FRONT_Z, RING_Z = -5.0f;
constexpr float BUTTON_SIZE = 128.0f;
constexpr Vector2 ABOVE{ 0.0f, BUTTON_SIZE }, BELOW{ 0.0f, -BUTTON_SIZE };

bool MayDelete(const InventoryItemData& item)
{
    return item.inventoryItem != InventoryItem::MONSTER_RAT && !item.IsSuperVillain() && !item.IsRelic() &&
           !GuardsBoss(item);
}

// Castles are left out because their items get the relic buttons in the same place.
bool Reproduces(const BuildingData& building)
{
    return !building.IsDungeon() && building.bType != BuildingType::CASTLE && building.GetReproductionSlots() > 0;
}

bool HasFreeReproductionSlot(const BuildingData& building)
{
    return building.reproductionSlotsUsed < building.GetReproductionSlots();
}

bool WorksIn(const BuildingData& building, const EmployeeData* employee)
{
    // The lookup by ID must lead to this very object; another employee under the same ID doesn't
    // count.
    return employee && building.FindEmployeeByID(employee->uniqueID) == employee;
}

/// Who made it, or else the last of the staff who can.
EmployeeData* FindReproducer(const InventoryItemData& item)
{
    if (!item.producedIn)
        return nullptr;
    if (WorksIn(*item.producedIn, item.producedBy))
        return item.producedBy;
    EmployeeData* last = nullptr;
    // There is no early exit, so with several skilled employees the one furthest back in the list
    // is taken.
    for (EmployeeData* employee : item.producedIn->employees)
        if (employee && std::ranges::count(employee->skills, item.inventoryItem, &Skill::associatedItem) > 0)
            last = employee;
    return last;
}

// Keeps the item's mark and the building's count of used slots in step. Call it only when the mark
// really changes: marking a marked item again would count its slot twice.
void SetReproduce(BuildingData& building, InventoryItemData& item, bool marked)
{
    item.reproduceMe = marked;
    building.reproductionSlotsUsed += marked ? 1 : -1;
}

// Gives the first reason that applies, in the order food, missing employee, full slots. It fits
// the cases in which AddReproduceButton shows the disabled button.
const char* WhyNoReproduction(const InventoryItemData& item, bool hasEmployee)
{
    if (item.inventoryItem == InventoryItem::UNICORN_FOOD)
        return "REPRODUCE_INFO_NO_UNICORN_FOOD";
    return hasEmployee ? "REPRODUCE_INFO_ALL_MARKS_SET" : "REPRODUCE_INFO_EMPLOYEE_LEFT";
}

bool MaySelectItem()
{
    return CountSelectedRelics() < RelicSelectionLimit();
}
}

// ---- Opening

bool InfoTouchElement::Open(Link<InfoTouchElement>& last, MenuBaseComponent& box, ItemInventoryItem& tile,
                            bool longPress)
{
    if (last && last->inventoryItemData == tile.Record())
        return false;
    // The old ring must be closed before Create runs. PrepareDispose sets the current ring to
    // null, and the other way round it would wipe out the entry of the new one.
    if (InfoTouchElement* open = Game().currentInfoTouchElement)
        open->PrepareDispose();
    last = &EmptyAt(nullptr, {})->Add<InfoTouchElement>();
    last->Create(box, tile, longPress);
    return true;
}

void InfoTouchElement::Create(MenuBaseComponent& box, ItemInventoryItem& tile, bool longPress)
{
    GameManager& game = Game();
    const float screenWidth = static_cast<float>(Engine::Get().ScreenWidth());
    parent = &box;
    inventoryItemData = tile.Record();
    itemIcon = tile.itemIcon->sceneObject;
    asLongPress = longPress;
    // Remembered so that lifting the finger from the long press that opened the ring doesn't close
    // it; see OnClick.
    openingGesture = game.inputControlManager->Gesture();
    sceneObject->SetScale(GameManager::GetDefaultScale());
    sceneObject->Add<AsksPlayer>(0.0); // its buttons fly out from under the finger that goes on tapping
    game.currentInfoTouchElement = this;
    // Covers the whole screen, so that a tap, drag or pinch anywhere reaches the ring and can
    // close it.
    game.inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, static_cast<float>(Engine::Get().ScreenHeight()),
                                       TOUCH_LAYER);
    GameEventManager::instance->Register(this);

    const BuildingData* building = inventoryItemData->currentLocation;
    if (MayDelete(*inventoryItemData))
    {
        DefaultButton& bin = AddButton(BELOW, "GFX/HUD/button_trash", GAME_EVENT_TOUCH_DELETE);
        bin.sceneObject->Add<AsksPlayer>(); // opens over the item that may be tapped next
        // Works on the button added last, so it has to follow AddButton directly.
        AddAllOfKind("GFX/HUD/button_trash", GAME_EVENT_TOUCH_DELETE_ALL, GAME_EVENT_TOUCH_DELETE_ALL_HOLD);
    }
    if (building && Reproduces(*building))
        AddReproduceButton();
    if (building && building->bType == BuildingType::CASTLE)
        AddRelicButtons();
    // The info button goes to the side with more room: on a screen 1000 wide an item at 500 has it
    // at the right, one at 600 at the left.
    const bool isRight = itemIcon->WorldPosition().x < 0.55f * screenWidth;
    infoButton = AddButton({ isRight ? BUTTON_SIZE : -BUTTON_SIZE, 0.0f }, "GFX/HUD/button_info", GAME_EVENT_TOUCH_INFO)
                     .sceneObject;
    inventoryItemData->isNew = false;
    // Puts the buttons at their starting place and size without waiting for the first step.
    PlaceButtons(0.0f);
}

// The object travels with the click event and comes back in OnEventReceived, as the employee for a
// reproduction or the flag for its explanation.
DefaultButton& InfoTouchElement::AddButton(Vector2 offset, const char* picture, EventType event, Ref<Object> object)
{
    DefaultButton& button = IconButtonAt(sceneObject, {}, picture, BUTTON_SIZE, BUTTON_SIZE,
                                         GameManager::GetDefaultScale(), TOUCH_LAYER - 1.0f);
    button.SetClickEvent(event, std::move(object));
    button.SetMoveTollerancy(10.0f);
    buttons.push_back({ .button = &button, .offset = offset, .multiSelectIcon = {} });
    return button;
}

/// Holding the last button reaches all of the kind.
void InfoTouchElement::AddAllOfKind(const char* picture, EventType longPressEvent, EventType holdEvent)
{
    DefaultButton& button = *buttons.back().button;
    // The long press carries the same object as the click, so the employee is known there too.
    button.SetLongPressEvent(longPressEvent, button.clickEventObject);
    // In a ring opened by a long press a simple tap already reaches the whole kind, so there is no
    // marking by holding.
    if (!asLongPress)
        button.SetHoldEvent(holdEvent, button.clickEventObject);
    AddSignOfKind(picture);
}

void InfoTouchElement::AddSignOfKind(const char* picture)
{
    Button& last = buttons.back();
    last.multiSelectIcon = SpriteAt(last.button->contentHolder, { 0.0f, 0.0f, 0.1f }, picture).sceneObject;
}

void InfoTouchElement::AddReproduceButton()
{
    const InventoryItemData& item = *inventoryItemData;
    EmployeeData* employee = FindReproducer(item);
    // An item that is already marked keeps its button even when the slots are full, or its mark
    // could no longer be taken off.
    const bool enabled = employee && item.inventoryItem != InventoryItem::UNICORN_FOOD &&
                         (item.reproduceMe || HasFreeReproductionSlot(*item.currentLocation));
    if (!enabled)
    {
        // Whether there is an employee is noted now, and WhyNoReproduction reads it when the
        // button is tapped.
        AddButton(ABOVE, "GFX/HUD/button_reproduce_disabled", GAME_EVENT_TOUCH_REPRODUCE_DISABLED,
                  Box(employee != nullptr));
        AddSignOfKind("GFX/HUD/button_reproduce");
        return;
    }
    const char* picture = item.reproduceMe ? "GFX/HUD/button_reproduce_stop" : "GFX/HUD/button_reproduce";
    AddButton(ABOVE, picture, GAME_EVENT_TOUCH_REPRODUCE, employee);
    AddAllOfKind("GFX/HUD/button_reproduce", GAME_EVENT_TOUCH_REPRODUCE_ALL, GAME_EVENT_TOUCH_REPRODUCE_ALL_HOLD);
}

void InfoTouchElement::AddRelicButtons()
{
    // A selected relic can be deselected even at the limit; the limit matters only for a further
    // one.
    if (inventoryItemData->selected)
        AddButton(BELOW, "GFX/HUD/button_check_stop", GAME_EVENT_TOUCH_DESELECT);
    else if (MaySelectItem())
        AddButton(BELOW, "GFX/HUD/button_check", GAME_EVENT_TOUCH_SELECT);
    else
        AddButton(BELOW, "GFX/HUD/button_check_disabled", GAME_EVENT_TOUCH_SELECT_DISABLED);

    if (CanBeMerged(*inventoryItemData))
        AddButton(ABOVE, "GFX/HUD/button_merge", GAME_EVENT_TOUCH_IMPROVE);
    else
        AddButton(ABOVE, "GFX/HUD/button_merge_disabled", GAME_EVENT_TOUCH_IMPROVE_DISABLED);
}

// ---- Fanning out and closing

void InfoTouchElement::OnStep(float seconds)
{
    // The item may be used up or moved while the ring is open, and its menu may be hidden. Calling
    // this in step after step is harmless, as only the first call has an effect.
    if (!HasItsItem() || !parent || !parent->sceneObject->IsActiveInScene())
        PrepareDispose();
    // Tested before the status moves on, so the ring is drawn once at size 0 before it goes. At a
    // speed of 7 the closing takes about a seventh of a second.
    if (fadeOut && status == 0.0f)
        return sceneObject->Destroy();
    status = MoveTowards(status, fadeOut ? 0.0f : 1.0f, SCALE_SPEED * seconds);
    PlaceButtons(seconds);
}

void InfoTouchElement::PlaceButtons(float seconds)
{
    constexpr float SIGN_DELAY = 0.5f, SIGN_SPEED = 2.0f, SIGN_SIZE = 1.25f;
    // While it closes, the ring stays where it was last, even if the item's icon is gone.
    if (itemIcon && !fadeOut)
        sceneObject->SetPosition(itemIcon->WorldPosition().x, itemIcon->WorldPosition().y, RING_Z);
    for (Button& entry : buttons)
    {
        entry.button->sceneObject->SetPosition(entry.offset.x * status, entry.offset.y * status, -0.1f);
        entry.button->sceneObject->SetScale(status);
        if (!entry.multiSelectIcon)
            continue;
        // Time counts only from the hold event on. After 0.5 seconds the size is 1 and the sign
        // still hidden; after 0.625 it is 1 + 2 * 0.125 = 1.25, where it stops.
        entry.heldTime += entry.wasHeld ? seconds : 0.0f;
        const float size = asLongPress ? SIGN_SIZE : 1.0f + SIGN_SPEED * (entry.heldTime - SIGN_DELAY);
        entry.multiSelectIcon->SetActive(size > 1.0f);
        entry.multiSelectIcon->SetScale(std::min(size, SIGN_SIZE));
    }
}

void InfoTouchElement::PrepareDispose()
{
    // Only the first call does anything. A later one, from a ring that is still fading, would
    // otherwise clear the entry of the ring opened after it.
    if (std::exchange(fadeOut, true))
        return;
    for (const Button& entry : buttons)
        entry.button->Dispose();
    // Cleared at the start of the fading, not at its end, so that another ring can take the place
    // at once.
    Game().currentInfoTouchElement = nullptr;
}

bool InfoTouchElement::HasItsItem() const
{
    const BuildingData* building = inventoryItemData->currentLocation;
    // Compares the objects themselves, so another item of the same kind in the building doesn't
    // keep the ring open.
    return building &&
           std::ranges::count(building->inventoryList, inventoryItemData.Get(), &Ref<InventoryItemData>::Get) > 0;
}

/// The finger that opened the ring by a long press is still down, or just leaving.
bool InfoTouchElement::IsOpeningGesture() const
{
    return asLongPress && Game().inputControlManager->Gesture() == openingGesture;
}

/// The tap goes on to what lies below: on another item it opens that one's ring.
bool InfoTouchElement::OnClick(float, float)
{
    // A long press ends with the finger lifting, and without this test that would close the ring
    // it has just opened.
    if (!IsOpeningGesture())
        PrepareDispose();
    return false;
}

/// A trembling finger scrolls nothing.
bool InfoTouchElement::OnMove(float dx, float dy, float)
{
    // Adds up the whole way since the ring opened, so a slow drag counts as well. A way of 10 and
    // 12 gives 244 and is swallowed; 12 and 12 give 288 and close the ring.
    dragged = dragged + Vector2{ dx, dy };
    if (dragged.x * dragged.x + dragged.y * dragged.y <= TOUCH_TOLLERANCY)
        return true;
    PrepareDispose();
    return false;
}

bool InfoTouchElement::OnPinchZoom(float, float, float)
{
    PrepareDispose();
    return false;
}

// ---- What the buttons do

void InfoTouchElement::OnEventReceived(const GameEvent& event)
{
    // Events can still arrive while the ring fades or after its item has left. The actions below
    // rely on currentLocation, which HasItsItem has found to be set.
    if (fadeOut || !HasItsItem())
        return;
    InventoryItemData& item = *inventoryItemData;
    // The same delete or reproduce button means one item after a tap and the whole kind after a
    // long press.
    const Reach reachOfTap = asLongPress ? Reach::KIND : Reach::ONE;
    OnHeld(event.eventType);
    switch (event.eventType)
    {
    case GAME_EVENT_TOUCH_DELETE:
        return DeleteItem(reachOfTap);
    case GAME_EVENT_TOUCH_DELETE_ALL:
        return DeleteItem(Reach::KIND);
    case GAME_EVENT_TOUCH_DELETE_ALL_HOLD:
        return DeleteItem(Reach::MARK_KIND);
    case GAME_EVENT_TOUCH_REPRODUCE:
        return ReproduceItem(event.Payload<EmployeeData>(), reachOfTap);
    case GAME_EVENT_TOUCH_REPRODUCE_ALL:
        return ReproduceItem(event.Payload<EmployeeData>(), Reach::KIND);
    case GAME_EVENT_TOUCH_REPRODUCE_ALL_HOLD:
        return ReproduceItem(event.Payload<EmployeeData>(), Reach::MARK_KIND);
    case GAME_EVENT_TOUCH_REPRODUCE_DISABLED:
        return Explain("REPRODUCE_INFO_SET_MARKS", WhyNoReproduction(item, Unbox<bool>(event.eventObject)));
    case GAME_EVENT_TOUCH_SELECT:
        // Asked again, because the selection may have changed since the button was made.
        if (MaySelectItem())
            SelectItem(true);
        return;
    case GAME_EVENT_TOUCH_DESELECT:
        return SelectItem(false);
    case GAME_EVENT_TOUCH_SELECT_DISABLED:
        return Explain("ACTIVATE_RELIC",
                       { "ACTIVATE_RELIC_MAX_NUMBER_REACHED", { { "$NUMBER", RelicSelectionLimit() } } });
    case GAME_EVENT_TOUCH_IMPROVE:
        CreateMenuConfirmConvertRelic(&item);
        return CloseAndClick();
    case GAME_EVENT_TOUCH_IMPROVE_DISABLED:
        return Explain("COMBINE_RELICS", item.level < PlayerData::RELIC_LEVELS ? "COMBINE_RELICS_IMPROVE_FAILED"
                                                                               : "COMBINE_RELICS_CONVERT_FAILED");
    case GAME_EVENT_TOUCH_INFO:
        return Explain(item.GetItemName(), item.GetItemDescription());
    default:
        return;
    }
}

void InfoTouchElement::OnHeld(EventType holdEvent)
{
    // Once set, the flag stays, so the sign goes on growing in PlaceButtons. GAME_EVENT_NONE is
    // left out, or it would match buttons without a hold event.
    for (Button& entry : buttons)
        entry.wasHeld |= holdEvent != GAME_EVENT_NONE && entry.button->holdEvent == holdEvent;
}

void InfoTouchElement::DeleteItem(Reach reach)
{
    if (GuardsBoss(*inventoryItemData))
        return;
    // Taken before anything is discarded, since the event at the end still needs the building.
    BuildingData& building = *inventoryItemData->currentLocation;
    // Items already on their way out and guards of a boss are passed over, even when the rest of
    // the kind goes.
    const auto goes = [&](const InventoryItemData& item) {
        const bool isMeant =
            reach == Reach::ONE ? &item == inventoryItemData : item.inventoryItem == inventoryItemData->inventoryItem;
        return isMeant && !item.deleteMe && !GuardsBoss(item);
    };
    // Gathered beforehand, so that discarding can change the building's list without upsetting the
    // loop.
    std::vector<Ref<InventoryItemData>> going;
    std::ranges::copy_if(building.inventoryList, std::back_inserter(going), [&](auto& item) { return goes(*item); });
    // Holding the button only shows which items would go. The ring stays open, so the long press
    // can still follow.
    if (reach == Reach::MARK_KIND)
    {
        std::ranges::for_each(going, &InventoryItemData::SetFocusMarker);
        return;
    }

    // First the marks, or each would be made and paid for again.
    if (reach == Reach::KIND)
        building.StopReproducing(goes);
    for (const Ref<InventoryItemData>& item : going)
    {
        // Set before the item is discarded, so that it is already known while DiscardItem runs.
        item->deletedByUser = true;
        building.DiscardItem(item);
    }
    PrepareDispose();
    Game().hintManager->SolveHint(HintType::HINT_DELETE_ITEMS);
    PlaySFX(SFX::RASCHEL_1);
    SendEvent(GAME_EVENT_INVENTORY_ITEM_REMOVED, &building, Box(ComponentBaseItemList::REMOVE_DELETE_DELAY));
}

/// The others of the kind follow the touched item's new state, as far as the slots go.
void InfoTouchElement::ReproduceItem(EmployeeData* employee, Reach reach)
{
    InventoryItemData& touched = *inventoryItemData;
    BuildingData& building = *touched.currentLocation;
    // Fixed before the first change, because change() flips the touched item's own mark and the
    // others are compared with this value.
    const bool marks = !touched.reproduceMe;
    // Taking a mark off needs no free slot, so the slots are looked at only when marking.
    if (touched.stackSize < 1 || (marks && !HasFreeReproductionSlot(building)))
        return;

    // The touched item gets the employee its button was made with. Others keep their own producer
    // as long as that one still works in the building.
    const auto change = [&](InventoryItemData& item) {
        if (reach == Reach::MARK_KIND)
            return item.SetFocusMarker();
        SetReproduce(building, item, marks);
        if (marks && (&item == &touched || !WorksIn(building, item.producedBy)))
            item.producedBy = employee;
    };
    // The touched item comes first and so is sure of a slot. With 5 slots, 3 of them used, it
    // takes the fourth, one other of its kind the fifth, and the rest stay unmarked.
    change(touched);
    // After a real change the touched item already has the new mark and is passed over here, so
    // its slot isn't counted twice.
    if (reach != Reach::ONE)
        for (const Ref<InventoryItemData>& item : building.inventoryList)
            if (FreshKind(item->inventoryItem) == FreshKind(touched.inventoryItem) && item->reproduceMe != marks &&
                (!marks || HasFreeReproductionSlot(building)))
                change(*item);
    // Focus markers alone change no slots, so there is nothing to report and the ring stays open.
    if (reach == Reach::MARK_KIND)
        return;

    // Sent once after all marks are set, so listeners see the final count of used slots.
    SendEvent(GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, &building);
    Game().hintManager->SolveHint(HintType::HINT_REPRODUCE_ITEMS);
    Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_REPRODUCE);
    CloseAndClick();
}

void InfoTouchElement::SelectItem(bool selected)
{
    inventoryItemData->selected = selected;
    PrepareDispose();
    PlaySFX(SFX::RASCHEL_1);
    SendEvent(GAME_EVENT_UPDATE_RELICS_SELECTED);
}

void InfoTouchElement::Explain(const Words& headline, const Words& description)
{
    // The text opens at the info button whichever button asked for it, and the place is read
    // before the ring starts to close.
    const Vector3 place = infoButton->WorldPosition();
    InfoTouchText::Open(headline, description, place.x, place.y, TOUCH_LAYER - 1.0f);
    CloseAndClick();
}

void InfoTouchElement::CloseAndClick()
{
    PrepareDispose();
    PlaySFX(SFX::KLICK_1);
}

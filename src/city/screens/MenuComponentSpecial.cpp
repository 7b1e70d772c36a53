/*
 * Fills the box of a building's specials, with a row for each slot that has something to show, and
 * runs the rows of the specials that are owned. The box works out a row's kind from the building's
 * data (WantedRow) and swaps the row only when that kind changes (UpdateRow), after a purchase as
 * well as after a level-up. A tap on a picture travels as a game event with building and slot, and
 * the row that matches both switches the function or fires the event. The chosen function and the
 * cooldown are kept in the building, so rows can be thrown away and rebuilt.
 */
#include "city/screens/MenuComponentSpecial.h"

#include "buildings/Special.h"
#include "city/screens/SlotOffers.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "ui/effects/RisingText.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float S = MenuBaseComponent::SPACER;
constexpr float MIDDLE = ComponentSpecial::HEIGHT / 2.0f;
constexpr float INFO_FONT = 30.0f;
constexpr Color SELECTED_DOT{ 1.0f, 0.8f, 0.1f, 1.0f };
constexpr int LEVELS_TEASED = 2;
constexpr float NEW_OFFER_SCALE = 0.25f;
}

// ---- One special

ComponentSpecial::ComponentSpecial() = default;
ComponentSpecial::~ComponentSpecial() = default;

// Such a special has slot -1 and must have a single function: a toggle would write to
// specialFunctionSelected at -1, which is out of range.
void ComponentSpecial::CreateWithFixedSpecial(BuildingData& building, Ref<Special> special)
{
    // Set before Create, which already calls GetSpecial; otherwise the lookup would go to slot -1.
    fixedSpecial = std::move(special);
    Create(building, -1);
}

void ComponentSpecial::Create(BuildingData& building, int ofSlot)
{
    buildingData = &building;
    slot = ofSlot;
    const auto& functions = GetSpecial().specialFunctions;
    isSwapable = functions.size() > 1;
    // front() needs at least one function. With several, the tap is taken by the switch, even if
    // they are events.
    isActiveSkill = !isSwapable && IsEventStyle(functions.front()->style);

    AddPicture();
    if (isSwapable)
        AddDots(static_cast<int>(functions.size()));
    const float w = menuComponentParent->RowWidth() - HEIGHT - S;
    SceneObject* bar = BarAt(sceneObject, { HEIGHT + S, 0.0f }, "HUD/default_brown_bar", w, HEIGHT).sceneObject;
    infoText = &TextAt(bar, { w / 2.0f, MIDDLE }, {}, INFO_FONT,
                       { .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .wrap = w - 2.0f * S });
    // visualCooldown starts at -1, which Describe would take for ready. ShowCooldown reads the
    // real value first and then calls UpdateContent itself.
    isActiveSkill ? ShowCooldown() : UpdateContent();
}

/// Asked anew each time: the ice dungeon gets other specials while its menu may be open.
Special& ComponentSpecial::GetSpecial() const
{
    return fixedSpecial ? *fixedSpecial : *buildingData->specials.at(slot);
}

void ComponentSpecial::AddPicture()
{
    if (isSwapable || isActiveSkill)
        button = &ButtonAt(sceneObject, {});
    // Without a button the picture hangs directly on the row, so a special with one lasting
    // function takes no tap.
    SceneObject* carrier = button ? button->sceneObject : sceneObject;
    if (isActiveSkill)
        specialImageBackground =
            &ToggleAt(carrier, {}, { "GFX/HUD/shop_button_168", "GFX/HUD/shop_button_unselected_168" });
    else
        specialImageBackground = &ToggleAt(
            carrier, {}, { isSwapable ? "GFX/HUD/shop_button_blue_168" : "GFX/HUD/default_blue_unclickable" });
    specialIcon = &SpriteAt(specialImageBackground->sceneObject, { MIDDLE, MIDDLE - (isSwapable ? 4.0f : 0.0f) }, "");
    if (!button)
        return;
    button->CreateDynamic(specialImageBackground->sceneObject, HEIGHT, HEIGHT, menuComponentParent->scale,
                          menuComponentParent->TouchZ());
    // The slot goes along because all visible rows hear the event; OnEventReceived compares it
    // with its own.
    button->SetClickEvent(isSwapable ? GAME_EVENT_TOGGLE_SPECIAL : GAME_EVENT_ACTIVATE_SPECIAL_EVENT,
                          buildingData.Get(), Box(slot));
}

// The dots end at x 140 and grow to the left: three of them stand at 86, 113 and 140. Dot i stands
// for function i, which UpdateContent relies on.
void ComponentSpecial::AddDots(int count)
{
    constexpr float LAST_X = 140.0f, Y = 146.0f, DISTANCE = 27.0f;
    for (int i = 0; i < count; ++i)
    {
        ToggleSpritePrefab& dot = ToggleAt(specialImageBackground->sceneObject,
                                           { LAST_X - DISTANCE * static_cast<float>(count - 1 - i), Y, -0.2f },
                                           { "GFX/HUD/white_dot_40", "GFX/HUD/white_dot_filled_40" });
        dot.sceneObject->SetScale(0.7f);
        toggleIndicator.emplace_back(&dot);
    }
}

std::string ComponentSpecial::Describe() const
{
    const std::string description = GetSpecial().GetDescription();
    if (!isActiveSkill)
        return description;
    // Reads the cooldown last shown, not the building's current one, so ShowCooldown has to set it
    // before the text is made.
    if (visualCooldown <= 0)
        return GetText("SPECIAL_ACTION") + Sign(": ") + description;
    return description + "\n" + DescribeSpecialCooldown(*buildingData);
}

void ComponentSpecial::UpdateContent()
{
    const Special& special = GetSpecial();
    specialIcon->SetSprite(Engine::Get().sprites.Find("GFX/" + special.GetIconFileString()));
    for (size_t i = 0; i < toggleIndicator.size(); ++i)
    {
        const bool isSelected = static_cast<int>(i) == special.selected;
        toggleIndicator[i]->SetVariation(isSelected);
        toggleIndicator[i]->SetColor(isSelected ? SELECTED_DOT : WHITE);
    }
    // ShrinkToHeight may have made the font smaller for an earlier text. Without this reset a
    // short description would keep the small size of a long one.
    infoText->SetFontSize(INFO_FONT);
    infoText->SetText(Describe());
    ShrinkToHeight(*infoText, HEIGHT - S / 2.0f);
}

// The shine exists only while the event is ready: it is told to go when a cooldown runs, and an
// effect that is already there is not made twice.
void ComponentSpecial::ShowCooldown()
{
    visualCooldown = buildingData->GetModifiedSpecialCooldown();
    const bool isReady = visualCooldown == 0;
    specialImageBackground->SetVariation(!isReady);
    UpdateContent();
    if (shinyFX && !isReady)
        shinyFX->triggerDestroy = true;
    if (shinyFX || !isReady)
        return;
    shinyFX = &EmptyAt(specialImageBackground->sceneObject, { MIDDLE, MIDDLE, -0.05f })->Add<ShinyFX>();
    shinyFX->Create(2.75f, 0.75f);
    shinyFX->SetScaleSpeed(1.5f);
    shinyFX->SetBaseScale(0.2f);
}

void ComponentSpecial::OnStep(float)
{
    // Compares with the value on show, so that picture and text are redone only when the cooldown
    // changes and not in each frame.
    if (isActiveSkill && buildingData && buildingData->GetModifiedSpecialCooldown() != visualCooldown)
        ShowCooldown();
}

void ComponentSpecial::OnEventReceived(const GameEvent& event)
{
    const bool toggles = event.eventType == GAME_EVENT_TOGGLE_SPECIAL;
    if (!toggles && event.eventType != GAME_EVENT_ACTIVATE_SPECIAL_EVENT)
        return;
    // The payload is read only once the event type is known to carry a building and a slot.
    if (!buildingData || event.Payload<BuildingData>() != buildingData || Unbox<int>(event.eventObjectOpt) != slot)
        return;
    Special& special = GetSpecial();
    if (!toggles)
        return special.OnActivate();
    special.Toggle();
    // The building keeps the choice by slot, as this row may be rebuilt at any time.
    buildingData->specialFunctionSelected.at(slot) = special.selected;
    UpdateContent();
    PlaySFX(SFX::WUUMP_1);
}

void ComponentSpecial::Show()
{
    if (button)
        button->Show();
    // Events reach the row only between Show and Hide. Dispose also goes through Hide, so it
    // unregisters too.
    GameEventManager::instance->Register(this);
}

void ComponentSpecial::Hide()
{
    if (button)
        button->Hide();
    GameEventManager::instance->Unregister(this);
}

// ---- The box

void MenuComponentSpecial::UpdateComponents()
{
    RemoveAllComponents();
    // The old rows are gone, so their kinds must be forgotten as well; UpdateRow would otherwise
    // find nothing changed and leave the box without them.
    slotRows = {};
    for (int slot = 0; slot < BuildingData::SPECIAL_SLOTS_MAX; ++slot)
        UpdateRow(slot);
    if (buildingData->bType == BuildingType::BOTANIST)
        AddCallPlants();
    // The list starts with the lowest row, so the title is added last.
    AddRow<ComponentText>().Create("YOUR_SPECIALS", 35.0f, RowWidth());
}

MenuComponentSpecial::RowKind MenuComponentSpecial::WantedRow(int slot) const
{
    const Special* special = slot < buildingData->specialSlotsSizeMax ? buildingData->specials.at(slot).Get() : nullptr;
    if (!special)
        return RowKind::NONE;
    if (special->purchased)
        return RowKind::SPECIAL;
    // Levels still to go. For a slot that opens at level 10, a building of level 10 gets the
    // offer, levels 8 and 9 the teaser, and level 7 nothing.
    const int missing = buildingData->specialSlotsAvailableLevelLookUp.at(slot) - buildingData->level;
    return missing <= 0 ? RowKind::OFFER : missing <= LEVELS_TEASED ? RowKind::TEASER : RowKind::NONE;
}

BaseComponent& MenuComponentSpecial::AddSlotRow(int slot, RowKind kind)
{
    if (kind == RowKind::SPECIAL)
        AddRow<ComponentSpecial>().Create(*buildingData, slot);
    else if (kind == RowKind::OFFER)
        AddRow<ComponentAvailableNow>().CreateSpecialAvailable(*buildingData, slot);
    else
        AddRow<ComponentAvailableSoon>().CreateSpecialTeaser(*buildingData, slot);
    // Taken before the rotation, after which back() is another row.
    BaseComponent& row = *componentList.back().component;

    // Rows of later slots come first in the list, so their number is the index of the new one. If
    // slots 2 and 3 have rows and slot 1 gets one, it goes to index 2, ahead of slot 0 and the
    // title.
    const auto below = std::count_if(slotRows.begin() + slot + 1, slotRows.end(),
                                     [](const SlotRow& later) { return later.kind != RowKind::NONE; });
    // AddRow appends; this moves the new entry to its index and keeps the order of the others.
    std::rotate(componentList.begin() + below, componentList.end() - 1, componentList.end());
    return row;
}

bool MenuComponentSpecial::UpdateRow(int slot)
{
    SlotRow& present = slotRows.at(slot);
    const RowKind wanted = WantedRow(slot);
    if (wanted == present.kind)
        return false;
    if (present.row)
        present.row->sceneObject->Destroy();
    // Destroying the row empties its link, which is how its entry is found here.
    std::erase_if(componentList, [](const BaseComponentStruct& entry) { return !entry.component; });
    present = { wanted, wanted == RowKind::NONE ? nullptr : &AddSlotRow(slot, wanted) };
    return true;
}

/// The botanist has this event from the start.
void MenuComponentSpecial::AddCallPlants()
{
    // A new object at each rebuild loses no waiting time, since the row asks the building for the
    // cooldown. The row's Ref keeps the special alive, as no slot holds it.
    const Ref<Special> call = Make<Special>();
    call->Create(buildingData, GetText("SPECIAL_BOTANIST_CALL_PLANTS"), "");
    call->AddFunction(GetText("SPECIAL_BOTANIST_CALL_PLANTS_DESC"), SpecialStyle::EVENT_CALL_PLANTS, 600.0f, {},
                      "Items/specials/icons_specials_plant_spawn");
    call->OnPurchased();
    AddRow<ComponentSpecial>().CreateWithFixedSpecial(*buildingData, call);
}

void MenuComponentSpecial::OnEventReceived(const GameEvent& event)
{
    const bool buys = event.eventType == GAME_EVENT_ADD_SPECIAL;
    if (!buys && event.eventType != GAME_EVENT_VISUAL_HOUSE_LVL_UP)
        return;
    if (hideMe || !buildingData || event.Payload<BuildingData>() != buildingData)
        return;
    buys ? Buy(Unbox<int>(event.eventObjectOpt)) : CheckForComponentUpdate();
    // A swapped row can change the height of the box, so height and positions follow each purchase
    // and level-up.
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentSpecial::Buy(int slot)
{
    BuildingData& building = *buildingData;
    const int price = building.specialSlotsAvailablePriceLookUp.at(slot);
    // Payment is tried last, so an event for a slot that is not on offer, such as a second tap
    // after the purchase, costs nothing.
    if (WantedRow(slot) != RowKind::OFFER || !Pay(Currency::GOLD, price))
        return;
    const int gained = building.GainXPOfPurchase(price);
    building.specials[slot]->OnPurchased();
    building.specialPurchased[slot] = true;
    building.specialFunctionSelected[slot] = 0;

    // Comes after the purchase is recorded, because WantedRow reads it from the special. The
    // points then rise from the new row, as the offer's row is destroyed.
    UpdateRow(slot);
    RisingPointsAt(slotRows[slot].row->sceneObject, { MIDDLE + S / 2.0f, MIDDLE + S / 2.0f }, gained);
    PlaySFX(SFX::KACHING_2);
}

void MenuComponentSpecial::CheckForComponentUpdate()
{
    // Only an offer that has just replaced another row or none starts at a quarter of its size;
    // Update lets it grow to full size.
    for (int slot = 0; slot < BuildingData::SPECIAL_SLOTS_MAX; ++slot)
        if (UpdateRow(slot) && slotRows[slot].kind == RowKind::OFFER)
            slotRows[slot].row->sceneObject->SetScale(NEW_OFFER_SCALE);
}

void MenuComponentSpecial::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    for (const SlotRow& slot : slotRows)
        if (SceneObject* row = slot.row ? slot.row->sceneObject : nullptr; row && row->Scale().x < 1.0f)
            row->SetScale(MoveTowards(row->Scale().x, 1.0f, SCALE_SPEED * seconds));
}

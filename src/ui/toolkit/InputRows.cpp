/*
 * Builds four kinds of menu row and turns touches on them into game events: a tick box, a slider,
 * a list that folds out, and a level with two buttons. Each Create lays out its parts in the row's
 * own units, while touches arrive in screen units, so the slider and the list convert by the world
 * scale. The first three answer touches themselves; the level row leaves that to its buttons and
 * acts on the events they send. Create has to run first, since later calls rely on the parts it
 * made.
 */
#include "ui/toolkit/InputRows.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float LABEL_SIZE = 38.0f;
constexpr float LABEL_GAP = 16.0f;
// The knob's centre stays this far from either end of the track, in the row's units.
constexpr float KNOB_INSET = 32.0f;
// Compared with world positions, so unlike the inset it does not follow the row's scale.
constexpr float KNOB_REACH = 64.0f;
}

// ---- A box to tick

void ComponentCheckbox::Create(const Words& words, float fontSize, float w, float spacer, bool ticked,
                               EventType onEvent, EventType offEvent)
{
    enableEvent = onEvent;
    disableEvent = offEvent;
    const float middle = iconWidth / 2.0f;
    iconObject = &ToggleAt(sceneObject, { middle, middle },
                           { "GFX/Menu/button_checkbox_checked_64", "GFX/Menu/button_checkbox_empty_64" });
    textObject = &TextAt(sceneObject, { iconWidth + spacer, middle }, words, fontSize,
                         { .pivot = TextPivot::LEFT_MIDDLE, .room = w - iconWidth - spacer });
    SetStatus(ticked);
    SetTouchArea(w, iconWidth, -1.0f);
}

void ComponentCheckbox::SetStatus(bool ticked)
{
    status = ticked;
    iconObject->SetVariation(ticked ? 0 : 1);
}

void ComponentCheckbox::Toggle()
{
    // The state before the tap picks the event: a ticked box sends disableEvent. Status changes
    // only after the event was sent.
    SendEvent(status ? disableEvent : enableEvent);
    if (toggleOnClick)
        SetStatus(!status);
}

// Leaves out the event, so an owner that ticks the box in answer to one does not set off another.
void ComponentCheckbox::ToggleWithoutEvent()
{
    SetStatus(!status);
}

bool ComponentCheckbox::OnClick(float, float)
{
    Toggle();
    return true;
}

// ---- A value

void ComponentSlider::Create(const Words& words, float ratio, float w, float h, float value, EventType event)
{
    width = w;
    height = h;
    eventType = event;
    sliderPosition = value;
    // Track and label share the row: with w 800 and ratio 0.5 the track takes 400, the label 800 -
    // 400 - 16 = 384, and the track starts at x 400.
    sliderWidth = ratio * w;
    textWidth = w - sliderWidth - LABEL_GAP;

    textObject = &TextAt(sceneObject, { 0.0f, h / 2.0f }, words, LABEL_SIZE,
                         { .pivot = TextPivot::LEFT_MIDDLE, .room = textWidth });
    sliderBar = &BarAt(sceneObject, { textWidth + LABEL_GAP, 0.0f, 0.0f }, "HUD/volume_bar_96x64", sliderWidth, h);
    slider = &SpriteAt(sceneObject, {}, "GFX/HUD/volume_toggle_80");
    if (slider->GetSprite())
        slider->sceneObject->SetScale(h / slider->NativeHeight());
    PlaceKnob();
    SetTouchArea(w, h, -1.0f);
}

void ComponentSlider::PlaceKnob()
{
    // The knob's centre runs from inset to inset: a track of 400 that starts at x 400 leaves a
    // travel of 336, and position 0.5 gives 32 + 384 + 16 + 168 = 600, the middle of the track.
    const float travel = sliderWidth - 2.0f * KNOB_INSET;
    slider->sceneObject->SetPosition(KNOB_INSET + textWidth + LABEL_GAP + travel * sliderPosition, height / 2.0f,
                                     -0.1f);
}

// Undoes PlaceKnob for a screen x. With the track at 100, scale 0.5 and width 400, an x of 200 is
// 200 on the track, and (200 - 32) / 336 = 0.5. Touches outside the travel give 0 or 1. The event
// goes out on every call, even if the value stays the same.
void ComponentSlider::SetFromScreen(float x)
{
    const SceneObject& track = *sliderBar->sceneObject;
    const float onTrack = (x - track.WorldPosition().x) / track.WorldScale().x;
    sliderPosition = std::clamp((onTrack - KNOB_INSET) / (sliderWidth - 2.0f * KNOB_INSET), 0.0f, 1.0f);
    PlaceKnob();
    SendEvent(eventType, Box(sliderPosition));
}

bool ComponentSlider::OnClick(float x, float)
{
    SetFromScreen(x);
    return true;
}

bool ComponentSlider::OnPress(float x, float)
{
    const int current = Game().inputControlManager->Gesture();
    // Presses repeat while the finger rests, so the grab is decided only at the first one of a
    // gesture.
    if (std::exchange(gesture, current) != current)
        isGrabbed = std::abs(x - slider->sceneObject->WorldPosition().x) < KNOB_REACH;
    // Zero stands for no drag: a press beside the knob makes OnMove change nothing, while a click
    // there still sets the value.
    clickX = isGrabbed ? x : 0.0f;
    return true;
}

bool ComponentSlider::OnMoveStop(float, float)
{
    clickX = 0.0f;
    return true;
}

bool ComponentSlider::OnMove(float dx, float, float)
{
    // clickX runs on past the ends while the value is clamped: a finger 50 pixels too far has to
    // come back those 50 before the knob follows again. Movement without a drag is taken too, so
    // it does not reach what lies behind.
    if (clickX > 0.0f)
        SetFromScreen(clickX += dx);
    return true;
}

// ---- A choice

void ComponentDropdown::Create(const Words& words, EventType event, const Words& chosen, float ratio, float w, float h)
{
    width = w;
    height = h;
    selectEvent = event;
    dropdownWidth = ratio * w;
    textWidth = w - dropdownWidth - LABEL_GAP;

    leftTextObject = &TextAt(sceneObject, { 0.0f, h / 2.0f }, words, LABEL_SIZE,
                             { .pivot = TextPivot::LEFT_MIDDLE, .room = textWidth });
    dropdownBar = &BarAt(sceneObject, { textWidth + LABEL_GAP, 0.0f, 0.0f },
                         { "HUD/shop_head_192x80", "HUD/shop_head_light_192x80" }, dropdownWidth, h);
    dropdownText = &TextAt(sceneObject, { textWidth + LABEL_GAP + dropdownWidth / 2.0f, h / 2.0f, -0.2f }, chosen,
                           LABEL_SIZE, { .room = dropdownWidth - 4.0f * LABEL_GAP });
    SetTouchArea(w, h, -1.25f); // before the other rows, but behind a question over the options
}

ComponentDropdown& ComponentDropdown::AddElement(const Words& words, int number)
{
    // Options hang below the row's origin: with height 80 the first starts at -80, the second at
    // -160. OnClick counts in the same steps.
    const float y = -height * (options.size() + 1);
    Option option;
    option.number = number;
    option.bar = &BarAt(sceneObject, { textWidth + 2.0f * LABEL_GAP, y, -1.0f }, "HUD/shop_bar_skills_128",
                        dropdownWidth - 2.0f * LABEL_GAP, height);
    option.text = &TextAt(sceneObject, { textWidth + LABEL_GAP + dropdownWidth / 2.0f, y + height / 2.0f, -1.1f },
                          words, LABEL_SIZE, { .room = dropdownWidth - 4.0f * LABEL_GAP });
    // An option added to an open list shows at once, but only SetOpen measures the touch area, so
    // add options before opening.
    option.bar->sceneObject->SetActive(isOpen);
    option.text->sceneObject->SetActive(isOpen);
    options.push_back(option);
    return *this;
}

void ComponentDropdown::UpdateTopElement(const std::string& text)
{
    dropdownText->SetText(text);
}

void ComponentDropdown::Open()
{
    SetOpen(true);
}

void ComponentDropdown::Close()
{
    SetOpen(false);
}

void ComponentDropdown::Hide()
{
    // Closing first keeps the row from being left marked as open, with options showing.
    Close();
    TouchableRow::Hide();
}

void ComponentDropdown::SetOpen(bool open)
{
    isOpen = open;
    for (const Option& option : options)
    {
        option.bar->sceneObject->SetActive(open);
        option.text->sceneObject->SetActive(open);
    }
    // The touch area is in screen units, hence the scale. With three options, height 80 and scale
    // 0.5 it grows from 40 to 160 high and shifts down by 120, to take in the list.
    const float scale = menuComponentParent->scale;
    const float listHeight = open ? height * options.size() : 0.0f;
    InputControlManager& input = *Game().inputControlManager;
    input.SetSize(this, width * scale, (height + listHeight) * scale);
    input.SetOffsetY(this, -listHeight * scale);
}

bool ComponentDropdown::OnPress(float, float)
{
    dropdownBar->SetVariation(1);
    return true;
}

bool ComponentDropdown::OnPressCanceled(float, float)
{
    // Answering false passes the cancelled press on to what lies behind, unlike the press itself,
    // which stops here.
    dropdownBar->SetVariation(0);
    return false;
}

bool ComponentDropdown::OnClick(float x, float y)
{
    dropdownBar->SetVariation(0);
    const bool wasOpen = isOpen;
    // A tap on an open list closes it wherever it lands, and does so before the choice is sent.
    SetOpen(!isOpen);
    if (!wasOpen)
        return true;

    const float scale = sceneObject->WorldScale().x;
    const Vector3 place = sceneObject->WorldPosition();
    // With steps of 40 and the row at y 300, a tap at 250 gives 1.25 and so index 1, the second
    // option. A tap on the bar at 310 gives -0.25, which floor turns into -1; a bare cast would
    // make it 0 and choose the first option.
    const int index = static_cast<int>(std::floor((place.y - y) / (height * scale)));
    const bool isOnList = place.x + textWidth * scale < x && x < place.x + width * scale;
    // The bar keeps its old text; showing the choice takes a call to UpdateTopElement.
    if (index >= 0 && index < static_cast<int>(options.size()) && isOnList)
        SendEvent(selectEvent, Box(options[index].number));
    return true;
}

// ---- A level

void ComponentLevelSelect::Create(BuildingData* building, float w, float spacer)
{
    buildingData = building;
    height = BUTTON_SIZE + spacer;
    const float middle = height / 2.0f, edge = BUTTON_SIZE / 2.0f + spacer / 2.0f;
    const auto buttonAt = [&](float x, const char* picture, EventType event) {
        constexpr float TOUCH_SIZE = 128.0f;
        // The lowest depth is asked first, so the buttons lie one nearer than the menu's touch
        // depth.
        DefaultButton& button = IconButtonAt(sceneObject, { x, middle, -0.2f }, picture, TOUCH_SIZE, TOUCH_SIZE,
                                             menuComponentParent->scale, menuComponentParent->TouchZ() - 1.0f);
        button.sceneObject->SetScale(0.5f);
        // The building travels with the event, and OnEventReceived reads it from there.
        button.SetClickEvent(event, building);
        return &button;
    };

    BoxAt(sceneObject, {}, "HUD/default_HUD_alpha_box", w, height);
    decreaseButton = buttonAt(edge, "GFX/HUD/button_rounded_trash_left", GAME_EVENT_DELETE_ITEMS_DECREASE_LEVEL);
    // With w 600 and spacer 16 the edge is 40, so the label gets 600 - 2 * (40 + 64) = 392 between
    // the buttons.
    textObject = &TextAt(sceneObject, { w / 2.0f, middle, -0.2f }, GetTextForBuilding(), LABEL_SIZE,
                         { .room = w - 2.0f * (edge + BUTTON_SIZE) });
    increaseButton = buttonAt(w - edge, "GFX/HUD/button_rounded_trash_right", GAME_EVENT_DELETE_ITEMS_INCREASE_LEVEL);
}

std::string ComponentLevelSelect::GetTextForBuilding() const
{
    // A border of zero or less is shown as all levels, not as a number.
    if (buildingData->deleteBorder <= 0)
        return GetText("DELETE_ITEMS_ALL_LEVELS");
    return Words("DELETE_ITEMS_MAX_LEVELS", { { "$NUMBER", buildingData->deleteBorder } }).text;
}

void ComponentLevelSelect::OnEventReceived(const GameEvent& event)
{
    auto* building = event.Payload<BuildingData>();
    if (!building)
        return;
    switch (event.eventType)
    {
    case GAME_EVENT_DELETE_ITEMS_INCREASE_LEVEL:
    case GAME_EVENT_DELETE_ITEMS_DECREASE_LEVEL:
        if (event.eventType == GAME_EVENT_DELETE_ITEMS_INCREASE_LEVEL)
            building->IncreaseDeleteBorder();
        else
            building->DecreaseDeleteBorder();
        // The label holds a finished text, so it must be written anew after the border changes.
        textObject->SetText(GetTextForBuilding());
        PlaySFX(SFX::KLICK_1);
        break;
    case GAME_EVENT_DELETE_ITEMS_CONFIRM:
        building->DeleteAllDeleteBorderItems();
        PlaySFX(SFX::RASCHEL_1);
        break;
    default:
        break;
    }
}

void ComponentLevelSelect::Dispose()
{
    decreaseButton->Dispose();
    increaseButton->Dispose();
}

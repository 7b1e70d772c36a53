/*
 * Builds one tab of the bottom bar and animates its picture, its name and its "!" mark. Create
 * makes the parts and must come first, because the other methods use them unchecked. SetSelected
 * only sets the goal; repeated calls of UpdateSelectedVisualState then move one value between 0
 * and 1, and ShowState derives width, places and label alpha from it. The press and the mark run
 * on their own in OnStep.
 */
#include "ui/hud/BottomBarObject.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/Marks.h"
#include "core/PrefabFactory.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <cmath>

namespace
{
struct Look
{
    const char* label;
    std::vector<std::string> pictures;
};
// Indexed by the value of Tab, so the order here must stay that of the enum, and NO_TAB must not
// get here.
const Look LOOKS[] = {
    { "TAB_SHOP", { "GFX/HUD/bottom_bar_icon_1" } },
    { "TAB_EMPLOYEES", { "GFX/HUD/bottom_bar_icon_2" } },
    { "TAB_MY_VILLAGE", { "GFX/HUD/bottom_bar_icon_3a", "GFX/HUD/bottom_bar_icon_3b" } },
    { "TAB_QUESTS", { "GFX/HUD/bottom_bar_icon_4" } },
    { "TAB_COMPETITION", { "GFX/HUD/bottom_bar_icon_5" } },
};
constexpr float LABEL_SCALE = 10.0f;
constexpr float DEEPEST_PRESS = 0.1f, PRESS_SPEED = 0.75f;
}

// ---- The picture

void BottomBarIcon::Create(int tab)
{
    isCity = tab == BottomBarManager::TAB_MY_CITY;
    background =
        &ToggleAt(sceneObject, { 0, 0, 0 }, { "GFX/HUD/bottom_bar_icon_bg_dark", "GFX/HUD/bottom_bar_icon_bg_light" });
    background->sceneObject->SetScale(0.9f);
    icon = &ToggleAt(sceneObject, {}, LOOKS[tab].pictures);
}

void BottomBarIcon::SetSelected(bool selected)
{
    background->SetVariation(selected ? 1 : 0);
}

void BottomBarIcon::OnStep(float seconds)
{
    constexpr float ROTATE_SPEED = 2.0f, HALF_TURN = 180.0f;
    if (!isCity)
        return;
    // A change back before the picture was swapped starts nothing yet: the running turn first gets
    // to its swap, and the next step then starts a new turn.
    if (const int wanted = Game().showMenuBuilding ? 1 : 0; wanted != targetVariation && currentVariation != wanted)
    {
        targetVariation = wanted;
        flipState = 1.0f;
    }
    if (flipState <= 0.0f)
        return;
    flipState = std::max(flipState - ROTATE_SPEED * seconds, 0.0f);
    // The swap comes halfway, when the picture has turned about 90 degrees and is seen edge-on.
    // From there the angle goes back to 0, so the new picture isn't mirrored. At 2 a second the
    // whole turn takes half a second.
    if (flipState < 0.5f && currentVariation != targetVariation)
        icon->SetVariation(currentVariation = targetVariation);
    icon->sceneObject->SetTurn(HALF_TURN * std::min(flipState, 1.0f - flipState));
}

// ---- The tab

void BottomBarObject::Create(int index, float smallest, float largest, float h, float offset, bool isSelected)
{
    tab = index;
    minWidth = smallest;
    maxWidth = largest;
    height = h;
    heightOffset = offset;
    selected = isSelected;
    // Starts at its goal, so a new tab doesn't animate.
    selectedVisualState = isSelected ? 1.0f : 0.0f;

    tile = &BarAt(sceneObject, { 0, 0, 0 }, { "HUD/bottom_bar_unselected", "HUD/bottom_bar_selected" }, smallest, h);
    tile->SetVariation(isSelected ? 1 : 0);
    icon = &EmptyAt(sceneObject, {})->Add<BottomBarIcon>();
    icon->Create(tab);

    SceneObject* text = PrefabFactory::Create(PrefabFactory::BOTTOM_BAR_TEXT, sceneObject);
    text->SetScale(LABEL_SCALE);
    label = text->Get<TextRenderer>();
    label->SetPivot(TextPivot::CENTER);
    label->SetAlign(TextAlign::CENTER);
    label->SetFontSize(Game().edition.USE_VOSSIK_AS_CURRENCY ? 44 : 40);
    // The text object is enlarged by LABEL_SCALE, so the limit is divided by it. The largest width
    // counts, as the label is only opaque on a fully grown tab.
    label->SetMaxWidth((largest - 16.0f) / LABEL_SCALE);
    label->SetText(GetText(LOOKS[tab].label));

    badge = SpriteAt(sceneObject, { 0, 0, -0.2f }, "GFX/Hud/button_notification").sceneObject;
    TextAt(badge, {}, std::string("!"), 52);
    badge->SetActive(false);
    ShowState();
}

// The tile changes at once; width, icon and label follow through UpdateSelectedVisualState.
void BottomBarObject::SetSelected(bool value)
{
    if (selected == value)
        return;
    selected = value;
    tile->SetVariation(value ? 1 : 0);
}

bool BottomBarObject::UpdateSelectedVisualState(float seconds)
{
    const float goal = selected ? 1.0f : 0.0f;
    // The exact comparison works because the clamp below ends on exactly 0 or 1. The call that
    // arrives still returns false: with steps of 0.1 s the state goes 0, 0.67, 1, and only the
    // third call returns true.
    if (selectedVisualState == goal)
        return true;
    const float change = seconds / ANIMATION_TIME;
    selectedVisualState = std::clamp(selectedVisualState + (selected ? change : -change), 0.0f, 1.0f);
    ShowState();
    return false;
}

void BottomBarObject::ShowState()
{
    const float t = selectedVisualState, middle = std::lerp(minWidth, maxWidth, t) / 2.0f;
    // With a height of 200 and an offset of 20 the room is 180: the icon rises from 110 to 128
    // when selected, and the label stays at 56.
    const float room = height - heightOffset;
    width = 2.0f * middle;
    tile->SetWidth(width);
    badge->SetPosition(middle, height - 24.0f, -0.2f); // higher up a tap on it would miss the tab
    icon->SetSelected(selected);
    icon->sceneObject->SetPosition(middle, heightOffset + room * (0.5f + 0.1f * t), -0.1f);
    label->sceneObject->SetPosition(middle, heightOffset + room * 0.2f, -0.5f);
    label->SetAlpha(t);
    // Zero seconds applies the new size without using up any of the press.
    UpdateIconScale(0.0f);
}

void BottomBarObject::OnStep(float seconds)
{
    UpdateIconScale(seconds);
    UpdateBadge(seconds);
}

void BottomBarObject::UpdateIconScale(float seconds)
{
    const float change = PRESS_SPEED * seconds;
    // OnTouchHold sets the count to 2 and each real step takes one off, so the icon stays pressed
    // only while the calls keep coming. It shrinks by 0.1 at most, from 0.7 to 0.6 on a resting
    // tab.
    selectedVisualStateTouchAdd =
        std::clamp(selectedVisualStateTouchAdd + (onTouchCount > 0 ? change : -change), 0.0f, DEEPEST_PRESS);
    if (seconds > 0.0f && onTouchCount > 0)
        --onTouchCount;
    icon->sceneObject->SetScale(0.7f + 0.1f * selectedVisualState - selectedVisualStateTouchAdd);
}

void BottomBarObject::UpdateBadge(float seconds)
{
    constexpr float TIME_BETWEEN_LOOKS = 0.2f;
    // The time runs on while the game loads, so a look that fell due is made on the first step
    // afterwards.
    if ((timeToLook -= seconds) <= 0.0f && !Game().isLoading)
    {
        timeToLook = TIME_BETWEEN_LOOKS;
        hasMark = HasMark(static_cast<Tab>(tab));
    }
    animT += seconds;
    const float change = seconds / ANIMATION_BADGE_TIME;
    badgeStatus = std::clamp(badgeStatus + (hasMark && !selected ? change : -change), 0.0f, 1.0f);
    badge->SetActive(badgeStatus > 0.0f);
    // Fully shown, the mark pulses between 0.65 and 0.75. It shrinks towards 0.2 and is switched
    // off when the status reaches 0.
    badge->SetScale((1.0f + 0.1f * std::sin(5.0f * animT)) * 0.5f * badgeStatus + 0.2f);
}

void BottomBarObject::AddTutorialPointer(PointerLocation location)
{
    if (pointer)
        return;
    SceneObject* hand = PrefabFactory::Create(PrefabFactory::TUTORIAL_POINTER, sceneObject);
    hand->SetPosition(width / 2.0f, height + 80.0f, -0.5f);
    pointer = hand->Get<TutorialPointerHand>();
    if (pointer)
        pointer->Create(270.0f, location);
}

void BottomBarObject::RemoveTutorialPointer()
{
    if (pointer)
        pointer->TriggerRemoveMe();
    // Cleared at once, so that a new pointer can be added without waiting for the old one.
    pointer = nullptr;
}

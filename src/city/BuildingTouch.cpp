/*
 * Turns taps and long presses on a building into actions: collecting its gold, switching its lock,
 * opening its menu or offering special buttons. SelectGold and SelectBuilding answer a tap and
 * serve a floating button first if there is one. MoveGold and UpdatePress then carry on, step by
 * step, what a tap or press began. The flags, timers and touch count kept in the building link
 * these calls.
 */
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "city/BuildingOverlays.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "tutorial/HintManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <cmath>
#include <string>

// ---- Gold

void Building::SelectGold()
{
    if (buildingSpecialActivate)
        StartSpecialAction();
    else if (buildingData->cachedGold > 0)
        StartGoldTransfer();
}

void Building::StartGoldTransfer()
{
    // Further taps while gold still runs must not restart the swelling or repeat the sound;
    // MoveGold clears the flag once nothing is left.
    if (goldTransfer)
        return;
    goldTransfer = true;
    goldTransferStartTimer = GOLD_TRANSFER_START_TIMER;
    PlayCitySFX(SFX::KACHING_1);
}

/// Waiting gold runs into the purse, and the bar swells for a moment.
void Building::MoveGold(float seconds)
{
    constexpr int MOST_AT_ONCE = 11;
    if (goldTransfer && buildingData->cachedGold > 0)
    {
        // A tenth of the rest plus one, at most 11 a call: 250 waiting gives 11, 25 gives 3 and 1
        // gives 1. It never exceeds what waits, so the store cannot fall below zero.
        const int amount = std::min(buildingData->cachedGold / 10 + 1, MOST_AT_ONCE);
        Game().playerData->AddGold(amount);
        buildingData->cachedGold -= amount;
    }
    if (buildingData->cachedGold <= 0)
        goldTransfer = false;
    if (goldTransferStartTimer <= 0.0f)
        return;
    constexpr float MIDDLE = GOLD_TRANSFER_START_TIMER / 2.0f;
    // The width peaks at 1.15 when half the timer has run and is back at 1.0 where the timer is
    // 0.1 away from that middle.
    if (buildingGold)
        buildingGold->sceneObject->SetScale(1.0f + 0.15f - 1.5f * std::abs(goldTransferStartTimer - MIDDLE), 1.0f);
    goldTransferStartTimer -= seconds;
}

// ---- Taps and presses

void Building::SelectBuilding()
{
    if (buildingLockActivate)
        StartLockActivate();
    else
        Game().UpdateOrCreateBuildingMenu(buildingData, true);
}

void Building::StartLockActivate()
{
    if (!buildingLockActivate)
        return;
    buildingLockActivate->TriggerRemove(true);
    buildingLockActivate = nullptr;
    // A closed building can be opened even without the lock option; closing one needs it.
    if (buildingData->isClosed || Game().buildingManager->HasLockOption(buildingData))
    {
        buildingData->isClosed = !buildingData->isClosed;
        PlaySFX(buildingData->isClosed ? SFX::LOCK : SFX::UNLOCK);
    }
    CancelSpecialAction();
}

/// A pressed building sinks a little; when the press has lasted long enough it comes up again and offers its buttons.
void Building::UpdatePress(float seconds)
{
    constexpr float PRESSED_SCALE = 0.95f, LONG_PRESS = 0.6f;
    const float scale = sceneObject->Scale().x;
    const bool isPressed = onTouchCount > 0;
    // Sinking from 1.0 to 0.95 takes 0.1 seconds, rising again 0.05.
    sceneObject->SetScale(isPressed && !onLongPressTriggered ? std::max(scale - 0.5f * seconds, PRESSED_SCALE)
                                                             : std::min(scale + seconds, 1.0f));
    if (!isPressed)
    {
        onTouchDuration = 0.0f;
        onLongPressTriggered = false;
        return;
    }
    // The count runs down by one a call, so a press ends by itself unless the count is raised
    // again meanwhile.
    --onTouchCount;
    onTouchDuration += seconds;
    if (onTouchDuration > LONG_PRESS && !onLongPressTriggered)
    {
        // Stays set until the press is over, so the buttons are offered once a press. TapGold also
        // reads it, to ignore the tap that follows.
        onLongPressTriggered = true;
        OnLongPress();
    }
}

void Building::OnLongPress()
{
    SpecialStyle style = SpecialStyle::NONE;
    bool purchased = false;
    for (const Ref<Special>& special : buildingData->specials)
    {
        if (!special)
            continue;
        for (const Ref<SpecialFunction>& function : special->specialFunctions)
            if (IsEventStyle(function->style))
            {
                style = function->style;
                purchased = special->purchased;
                // Leaves only the inner loop: a later special with an event style replaces the one
                // found before.
                break;
            }
    }
    if (buildingData->bType == BuildingType::BOTANIST)
    {
        style = SpecialStyle::EVENT_CALL_PLANTS;
        purchased = true;
    }
    if (style != SpecialStyle::NONE)
        OfferSpecial(style, purchased);
    BuildingManager& buildings = *Game().buildingManager;
    // Must come after OfferSpecial, which may clear away both kinds of button before it adds its
    // own.
    if (buildings.HasLockOption(buildingData))
        buildings.AddLockEventButton(buildingData);
}

void Building::OfferSpecial(SpecialStyle style, bool purchased)
{
    if (!purchased)
        return ShowToast(GetText("SPECIAL_NOT_AVAILABLE"), 2.0f);
    BuildingManager& buildings = *Game().buildingManager;
    buildings.RemoveSpecialAndLockButton();
    if (buildingData->GetModifiedSpecialCooldown() == 0)
        buildings.AddSpecialEventButton(buildingData, style);
    else
        ShowToast(DescribeSpecialCooldown(*buildingData), 2.5f);
    Game().hintManager->SolveHint(HintType::HINT_BUILDING_LONG_PRESS);
}

/// Over the roof, but always wholly on the screen.
void Building::ShowToast(std::string text, float seconds)
{
    const Vector3 place = sceneObject->ToWorld({ 0.0f, 280.0f, 0.0f });
    if (InfoTouchText* toast = InfoTouchText::Open(std::move(text), {}, place.x, place.y, -1.0f, 0.4f))
        toast->SetAutoTimeout(seconds);
}

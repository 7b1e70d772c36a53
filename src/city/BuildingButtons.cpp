/*
 * Runs the buttons that open over a building, wait for a while and close again. One clock,
 * duration, decides everything: up to maxDuration - closingTime the face grows to full size, after
 * that it shrinks, and past maxDuration the object destroys itself. TriggerRemove and Renew
 * therefore only move that clock. The special's button adds a lift and a ring of sparkles that
 * follow the same scale.
 */
#include "city/BuildingButtons.h"

#include "buildings/BuildingData.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"

#include <cmath>
#include <numbers>

void BuildingButton::AddBar(float w, float h)
{
    // The bar is placed by its corner; half its size back puts its middle on the face's origin,
    // about which the face is scaled.
    BarAt(face, { -w / 2.0f, -h / 2.0f, 0.0f }, GREEN_BAR, w, h);
    face->SetScale(0.0f);
}

void BuildingButton::TriggerRemove(bool wasUsed)
{
    // The first call decides: a button that was cancelled can't be turned into a used one while it
    // closes, and its time isn't stretched.
    if (duration >= maxDuration - closingTime)
        return;
    activated = wasUsed;
    duration = maxDuration - closingTime;
}

void BuildingButton::OnStep(float seconds)
{
    duration += seconds;
    // At a speed of 5 the way from 0 to 1 takes 0.2 s, at 2.5 it takes 0.4 s. Both are shorter
    // than the closing time, so the face is gone before the object is.
    currentScale = MoveTowards(currentScale, IsOpen() ? 1.0f : 0.0f, scaleSpeed * seconds);
    face->SetScale(currentScale);
    if (duration > maxDuration)
        sceneObject->Destroy();
}

// ---- The special action

void BuildingSpecialActivate::Create(Building* building)
{
    constexpr float HEIGHT = 96.0f;
    parentBuilding = building;
    face = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    const TextRenderer& label = TextAt(face, { 0.0f, 0.0f, -0.05f }, "BUILDING_START_SPECIAL", 425.0f / TEXT_SCALE);
    AddBar(TextWidth(label) + HEIGHT, HEIGHT);

    const bool isWinter = Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER; // white is lost on snow
    fxList.resize(building->buildingData->bType == BuildingType::BOTANIST ? 16 : 32);
    for (Link<ShinyFX>& sparkle : fxList)
    {
        sparkle = &EmptyAt(sceneObject, {})->Add<ShinyFX>();
        sparkle->Create(1.2f, isWinter ? 0.8f : 1.0f, isWinter ? Color{ 0.4f, 0.8f, 0.4f, 1.0f } : WHITE);
    }
    PlaceRing();
}

void BuildingSpecialActivate::OnStep(float seconds)
{
    constexpr float LIFT = 144.0f, LIFT_SPEED = 400.0f;
    if (!parentBuilding)
        return sceneObject->Destroy();
    currentY = MoveTowards(currentY, IsOpen() ? LIFT : 0.0f, LIFT_SPEED * seconds);
    face->SetPosition(0.0f, currentY, 0.0f);
    PlaceRing();
    // Comes last because it may destroy the object that the lines above still move.
    BuildingButton::OnStep(seconds);
}

/// The ring opens from the building. Used, it fades outwards; cancelled, it draws back.
void BuildingSpecialActivate::PlaceRing()
{
    constexpr float TURN_SPEED = 0.25f, BOTANIST_LIFT = 96.0f;
    const Building& building = *parentBuilding;
    const Vector3 own = sceneObject->Position(), house = building.sceneObject->Position();
    const float lift = building.buildingData->bType == BuildingType::BOTANIST ? BOTANIST_LIFT : 0.0f;
    // The sparkles hang below the button, which floats above the building, so the building's place
    // is turned into the button's own coordinates.
    const Vector2 center{ house.x - own.x + building.GetSpecialOffsetX() * currentScale,
                          house.y - own.y + building.GetSpecialOffsetY() * currentScale + lift };
    // Fully open, both cases give the whole range. As the scale falls to 0, a used ring of 100
    // grows to 125 and a cancelled one shrinks to 0.
    const float radius =
        building.GetSpecialActivationRange() * (activated ? 1.25f - 0.25f * currentScale : currentScale);

    float angle = TURN_SPEED * duration;
    for (const Link<ShinyFX>& sparkle : fxList)
    {
        sparkle->sceneObject->SetPosition(center.x + radius * std::sin(angle), center.y + radius * std::cos(angle),
                                          CityMapManager::SURFACE_Z - 2.0f - own.z);
        sparkle->SetOpacity(currentScale);
        angle += 2.0f * std::numbers::pi_v<float> / static_cast<float>(fxList.size());
    }
}

// ---- The padlock

void BuildingLockActivate::Create(Building* building)
{
    constexpr float SIZE = 112.0f;
    face = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    // The picture shows what a tap would do, not how things stand: a closed building gets the
    // unlock sign.
    SpriteAt(face, {}, building->buildingData->isClosed ? "GFX/HUD/icon_dungeon_unlock" : "GFX/HUD/icon_dungeon_lock",
             0.75f);
    AddBar(SIZE, SIZE);
}

#pragma once

#include "city/CityMapManager.h"

#include <vector>

class Building;
class ShinyFX;

/// A button that shows over a building for a while and then takes itself away. It only shows the offer: the map finds
/// out by the tapped tile what is meant.
class BuildingButton : public Component
{
public:
    void SetVisible(bool visible) { sceneObject->SetActive(visible); }
    /// It closes now, because it was used or because it wasn't; one that is closing already goes on as it is.
    void TriggerRemove(bool wasUsed);
    /// It shows for its whole time again, even if it is closing already.
    void Renew() { duration = 0.0f; }
    void OnStep(float seconds) override;

protected:
    BuildingButton(float lifetime, float closingTime, float scaleSpeed)
        : maxDuration(lifetime), closingTime(closingTime), scaleSpeed(scaleSpeed)
    {
    }
    /// The green bar that grows about its middle; what stands on it is placed from there.
    void AddBar(float w, float h);
    bool IsOpen() const { return duration <= maxDuration - closingTime; }

    Link<SceneObject> face;
    float duration = 0.0f, currentScale = 0.0f;
    bool activated = false;

private:
    const float maxDuration, closingTime, scaleSpeed;
};

/// Fires the building's special action. A ring of sparkles on the streets shows how far that reaches.
class BuildingSpecialActivate : public BuildingButton
{
public:
    static constexpr float DEFAULT_SPECIAL_ACTIVATION_RANGE = 3.9f * CityMapManager::TILESIZE;
    static constexpr float MAX_DURATION = 120.0f;

    BuildingSpecialActivate() : BuildingButton(MAX_DURATION, 1.0f, 2.5f) {}
    void Create(Building* building);
    void OnStep(float seconds) override;

private:
    void PlaceRing();

    Link<Building> parentBuilding;
    float currentY = 0.0f;
    std::vector<Link<ShinyFX>> fxList;
};

/// Closes the building, or opens it again.
class BuildingLockActivate : public BuildingButton
{
public:
    static constexpr float MAX_DURATION = 2.5f;

    BuildingLockActivate() : BuildingButton(MAX_DURATION, 0.5f, 5.0f) {}
    void Create(Building* building);
};

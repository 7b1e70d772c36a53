#pragma once

#include "buildings/SpecialStyle.h"
#include "city/CityMapManager.h"
#include "engine/Scene.h"

class BuildingData;

/// A house on the map. It will show the house with all that hangs on it and answer touches; what happens inside steps
/// with it, so a stored building stands still.
class Building : public Component
{
public:
    Link<BuildingData> buildingData;
    bool hasBuildingWarning = false;
    bool canSpecialActivateTimerCheck = false; // it shows when the special can be fired
    float showCanSpecialActivateTimer = 0.0f;  // seconds until then
    bool onLongPressTriggered = false;

    void Create(float x, float y, float z, bool instant);
    void Dispose();
    void SetVisible(bool visible);
    void OnStep(float seconds) override;

    /// Loads the picture of the record's present look.
    void SetupBuildingGFX();
    void UpdateBuildingGFX();
    void ReplaceBuildingAnimationOverlay();
    float GetVisualHeight() const { return 2.0f * CityMapManager::TILESIZE; }
    void AddVisualXp(int xp);
    /// 0 nothing, 1 a warning, 2 a strong one; nothing without the sign.
    void SetWarningLevel(int level);

    void CreateBuildingGold();
    void CreateBuildingXp();
    void CreateBuildingWarning();
    void CreateBuildingSuperVillainLevel(bool hasTimer);
    void CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale);
    void CreateLockedForDungeon();

    // Buttons over the house
    void CreateBuildingSpecialActivate(SpecialStyle style);
    void CreateBuildingLockActivate();
    void CancelSpecialAction();
    void CancelLockAction();
    float GetSpecialActivationRange() const;
};

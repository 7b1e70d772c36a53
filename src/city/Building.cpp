#include "city/Building.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"

void Building::Create(float x, float y, float z, bool)
{
    sceneObject->SetPosition(x, y, z);
}

void Building::Dispose()
{
    sceneObject->Destroy();
}

void Building::SetVisible(bool) {}

void Building::OnStep(float seconds)
{
    if (buildingData && !Game().isLoading)
        buildingData->Update(seconds);
}

void Building::SetupBuildingGFX() {}

void Building::UpdateBuildingGFX() {}

void Building::ReplaceBuildingAnimationOverlay() {}

void Building::AddVisualXp(int) {}

void Building::SetWarningLevel(int) {}

void Building::CreateBuildingGold() {}

void Building::CreateBuildingXp() {}

void Building::CreateBuildingWarning() {}

void Building::CreateBuildingSuperVillainLevel(bool) {}

void Building::CreateLockedForCityBuilding(float, float, float) {}

void Building::CreateLockedForDungeon() {}

void Building::CreateBuildingSpecialActivate(SpecialStyle) {}

void Building::CreateBuildingLockActivate() {}

void Building::CancelSpecialAction() {}

void Building::CancelLockAction() {}

float Building::GetSpecialActivationRange() const
{
    return 0.0f;
}

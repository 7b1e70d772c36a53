/*
 * Answers questions about buildings with fixed, empty results and keeps no record of what it is
 * given. Pointers and Refs come back empty, counts and prices are 0, and yes-or-no questions get
 * false. The functions without a result have empty bodies, so neither loading, events nor updates
 * change what a later query returns.
 */
#include "buildings/BuildingManager.h"
#include "buildings/BuildingBehavior.h"
#include "buildings/Special.h"

BuildingManager::BuildingManager() = default;
BuildingManager::~BuildingManager() = default;

void BuildingManager::Init() {}

void BuildingManager::Dispose() {}

void BuildingManager::SetVisible(bool) {}

void BuildingManager::PrepareSaveGame() {}

void BuildingManager::PostLoadGame() {}

void BuildingManager::VerifyEmployees() {}

void BuildingManager::VerifyHeroes() {}

// An empty Ref for each type, so the result must be tested before it is used.
Ref<BuildingData> BuildingManager::CreateBuildingDataByType(BuildingType)
{
    return {};
}

void BuildingManager::AddBehaviorByType(BuildingData*, BuildingType) {}

// Both overloads return null, whether the building is described by type or by finished data.
Building* BuildingManager::CreateBuilding(float, float, BuildingType, int, bool)
{
    return nullptr;
}

Building* BuildingManager::CreateBuilding(float, float, BuildingData*, bool)
{
    return nullptr;
}

// The pointer is neither kept nor freed, so ownership stays with the caller; RemoveBuilding
// doesn't free it either.
void BuildingManager::StoreBuilding(BuildingData*) {}

void BuildingManager::RemoveBuilding(BuildingData*) {}

void BuildingManager::RemoveAllBuildings() {}

BuildingData* BuildingManager::GetBuildingByType(BuildingType) const
{
    return nullptr;
}

// Null even for the ID of a building that was just passed to StoreBuilding.
BuildingData* BuildingManager::FindBuildingByID(int) const
{
    return nullptr;
}

int BuildingManager::GetBuildingCountByType(BuildingType) const
{
    return 0;
}

// With GetBuildingCountByType at 0 too, a test for count below maximum compares 0 with 0 and fails
// for each type.
int BuildingManager::GetMaxAvailableBuildingCountByType(BuildingType)
{
    return 0;
}

bool BuildingManager::HasActiveCastleEmployee(int) const
{
    return false;
}

Building* BuildingManager::GetBuildingByPixel(float, float) const
{
    return nullptr;
}

BuildingData* BuildingManager::GetFreeCitySpace() const
{
    return nullptr;
}

BuildingData* BuildingManager::GetFreeOutsideSpace() const
{
    return nullptr;
}

bool BuildingManager::CheckForFullInventory(BuildingType) const
{
    return false;
}

// The list stays as it came, neither cleared nor extended, and so do the lists of the two
// functions below.
void BuildingManager::AddAllCityBuildingTypes(std::vector<BuildingType>&) {}

void BuildingManager::AddAllDungeonBuildingTypes(std::vector<BuildingType>&) {}

void BuildingManager::AddAllOutsideBuildingTypes(std::vector<BuildingType>&) {}

bool BuildingManager::HasLockOption(const BuildingData*) const
{
    return false;
}

void BuildingManager::AddSpecialEventButton(BuildingData*, SpecialStyle) {}

void BuildingManager::AddLockEventButton(BuildingData*) {}

void BuildingManager::RemoveSpecialEventButton() {}

void BuildingManager::RemoveLockActivateButton() {}

void BuildingManager::RemoveSpecialAndLockButton() {}

void BuildingManager::UpdateBuildingUnlockStatus() {}

void BuildingManager::UpdateBuildingWarningStatus() {}

void BuildingManager::UpdateDungeon1() {}

void BuildingManager::UpdateCastle(bool) {}

void BuildingManager::UpdateUnicornStatue(bool) {}

BuildingData* BuildingManager::FindBuildingForHero(HeroData*)
{
    return nullptr;
}

void BuildingManager::ForgetHero(const HeroData*) {}

InventoryItemData* BuildingManager::AddInventoryItem(BuildingData*, EmployeeData*, Skill*)
{
    return nullptr;
}

// Unlike AddInventoryItem, which returns a plain pointer, this hands out a Ref; here both are
// empty.
Ref<InventoryItemData> BuildingManager::CreateInventoryItem(BuildingData*, EmployeeData*, Skill*, int)
{
    return {};
}

void BuildingManager::ReproduceInventoryItem(BuildingData*, InventoryItemData*) {}

void BuildingManager::RemoveUnicornFood(int) {}

int BuildingManager::GetMarkedForDeletionUnicornFoodCount() const
{
    return 0;
}

void BuildingManager::StartOfflineSimulation(float) {}

void BuildingManager::UpdateRoyalSpeedEffect() {}

void BuildingManager::InitSuperTraderPowerActive() {}

void BuildingManager::UpdateSuperTraderPower() {}

bool BuildingManager::HasSuperTraderPowerActive(Skills) const
{
    return false;
}

InventoryItemData* BuildingManager::AddSuperVillain(BuildingData*, HeroData*)
{
    return nullptr;
}

// Returned by value, so there is no null to test for: the caller gets an InventoryItem initialised
// with empty braces.
InventoryItem BuildingManager::AddSuperVillainRelic(HeroData*)
{
    return {};
}

void BuildingManager::ImproveRelic(InventoryItemData*) {}

void BuildingManager::OnBossDefeated(BuildingData*, int) {}

void BuildingManager::OnSuperVillainDefeated(BuildingData*, int) {}

// A price of 0 can't be told apart from a free slot by the number alone.
int BuildingManager::GetPriceForAdditionalCastleSlot() const
{
    return 0;
}

void BuildingManager::OnEventReceived(const GameEvent&) {}

void BuildingManager::OnSkillActivated(const GameEvent&) {}

void BuildingManager::LinkAfterLoad(BuildingData&) {}

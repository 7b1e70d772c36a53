/*
 * Passes the employee list to a field visitor and answers other questions about employees with
 * fixed results. Lookups return null, lists come back empty, and levels, costs and rewards are 0.
 * The remaining functions have empty bodies, so assigning, collecting or resetting doesn't alter
 * employeeList or any later answer.
 */
#include "employees/EmployeeManager.h"

EmployeeManager::EmployeeManager() = default;
EmployeeManager::~EmployeeManager() = default;

void EmployeeManager::VisitFields(FieldVisitor& visit)
{
    // The visitor gets the list together with this text as its name, so a change of the text
    // changes what the visitor sees.
    visit("employeeList", employeeList);
}

void EmployeeManager::Init() {}

void EmployeeManager::PrepareSaveGame() {}

void EmployeeManager::PostLoadGame() {}

void EmployeeManager::PrepareForVerifyEmployees() {}

void EmployeeManager::Dispose() {}

void EmployeeManager::Update(float) {}

void EmployeeManager::OnEventReceived(const GameEvent&) {}

// The caller's vector keeps whatever it held; it is not emptied first.
void EmployeeManager::FillEmployeeList(std::vector<Ref<EmployeeData>>&) {}

int EmployeeManager::GetSkillLookup(const EmployeeData&)
{
    return 0;
}

float EmployeeManager::GetSkillValue(const EmployeeData&, int) const
{
    return 0;
}

// Value and maximum are both 0, so a share worked out as value divided by maximum would be 0.0 /
// 0.0, which is not a number. Test the maximum first.
float EmployeeManager::GetMaxSkillValue(const EmployeeData&)
{
    return 0;
}

void EmployeeManager::ResetSkillpoints(EmployeeData&) {}

EmployeeData* EmployeeManager::FindEmployeeById(int) const
{
    return nullptr;
}

// An empty list, not an error: a loop over it runs zero times, but front() on it is undefined. The
// two lists below behave alike.
std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForBuildingType(BuildingType) const
{
    return {};
}

std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForBuilding(const BuildingData&) const
{
    return {};
}

std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForExactLevel(int) const
{
    return {};
}

int EmployeeManager::GetEmployeeCountForSameLevelOrLower(int) const
{
    return 0;
}

// Null agrees with the count of 0 above, so a caller that picks by index has no valid index to
// pass.
EmployeeData* EmployeeManager::GetEmployeeForLevel(int, int) const
{
    return nullptr;
}

EmployeeData* EmployeeManager::GetBotanist(int) const
{
    return nullptr;
}

int EmployeeManager::GetBotanistCount(int) const
{
    return 0;
}

void EmployeeManager::AddSkillsUnlocked(const EmployeeData&) {}

void EmployeeManager::AddSkillsAway(const EmployeeData&) {}

void EmployeeManager::UpdateNotCollectedCount() {}

void EmployeeManager::GetFreeUnitsForLevel(int) {}

void EmployeeManager::AssignEmployee(EmployeeData*, BuildingData&, int) {}

int EmployeeManager::GetNotifyCount() const
{
    return 0;
}

void EmployeeManager::ClearNotifyCount() {}

void EmployeeManager::SetEmployeeNotified(EmployeeData&) {}

void EmployeeManager::SetSuperTraderNotification(bool) {}

int EmployeeManager::GetRoyalLevelMaxCollectBaseValue(int)
{
    return 0;
}

// 0 for each level, as in the base value above; it must not serve as a divisor.
int EmployeeManager::GetRoyalLevelMaxCollectValue(int, int)
{
    return 0;
}

void EmployeeManager::UpdateRoyalProgress(int, int) {}

void EmployeeManager::AddRoyalValue(EmployeeData&, int) {}

int EmployeeManager::GetRoyalLevelMaxDiamondCost(const EmployeeData&)
{
    return 0;
}

// Both overloads give 0, whether the cost is asked for an employee or for plain numbers.
int EmployeeManager::GetRoyalLevelMaxDiamondCost(int, float)
{
    return 0;
}

void EmployeeManager::AddToMysteryBox(EmployeeData&, int) {}

void EmployeeManager::RemoveFromMysteryBox(EmployeeData&, int) {}

void EmployeeManager::UpdateMysteryBoxOutput() {}

void EmployeeManager::ResetMysteryBox() {}

void EmployeeManager::CollectMysteryBox() {}

// An empty string, so text joined to it stays as it was.
std::string EmployeeManager::GetMysteryBoxOutputString() const
{
    return {};
}

void EmployeeManager::CreateWorkerRequestOffer() {}

int EmployeeManager::GetWorkerPointsBaseReward() const
{
    return 0;
}

void EmployeeManager::StartWorkerRequest() {}

void EmployeeManager::ReturnWorkerRequestEmployees() {}

void EmployeeManager::CollectWorkerRequestEmployeeImprovementPoints(float) {}

void EmployeeManager::CollectWorkerRequestWorkerPoints(float) {}

int EmployeeManager::GetWPEarned(float) const
{
    return 0;
}

void EmployeeManager::FinishWorkerRequestEarly() {}

void EmployeeManager::ClearEmployeeHomeFlags() {}

void EmployeeManager::InitWorkerRewardData() {}

// The Ref is empty for each kind and level, so test it before reading the reward.
Ref<WorkerRewardData> EmployeeManager::CreateWorkerReward(WorkerReward, int)
{
    return {};
}

int EmployeeManager::GetWorkerRewardLevel(WorkerReward) const
{
    return 0;
}

void EmployeeManager::CreateTrainingLookup() {}

void EmployeeManager::CopyToEmployeeDict() {}

void EmployeeManager::MergeWithCatalogue() {}

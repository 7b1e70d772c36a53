#include "tutorial/HintManager.h"

#include "tutorial/HintData.h"

HintManager::HintManager() = default;
HintManager::~HintManager() = default;

void HintManager::VisitFields(FieldVisitor& visit)
{
    visit("hints", hints);
}

void HintData::VisitFields(FieldVisitor& visit)
{
    visit("hintType", hintType);
    visit("showCount", showCount);
    visit("done", done);
    visit("cooldownTime", cooldownTime);
}

void HintManager::InitHintManager() {}

void HintManager::PostLoadGame() {}

void HintManager::Dispose() {}

void HintManager::Update(float) {}

void HintManager::OnEventReceived(const GameEvent&) {}

bool HintManager::IsHintAvailable(HintType) const
{
    return false;
}

void HintManager::RequestHint(HintType) {}

void HintManager::QueueHint(HintType, float) {}

void HintManager::SolveHint(HintType) {}

void HintManager::RemoveHint() {}

void HintManager::SetTriggerMultipleSpecialHint() {}

void HintManager::ShowBossDefeatHint(const InventoryItemData&, int) {}

void HintManager::ShowSuperVillainDefeatHint(const InventoryItemData&, int) {}

void HintManager::ShowWorkerRequestFinished(int, int) {}

void HintManager::ShowSeasonEndHint(int) {}

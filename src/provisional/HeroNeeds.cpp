/*
 * Gives a hero fixed needs and no reaction to fights, loot or emote requests, and defaults
 * construction and destruction of HeroUnit and NpcData.
 */
#include "heroes/HeroData.h"
#include "heroes/HeroUnit.h"
#include "heroes/NpcData.h"

void HeroData::Init() {}
void HeroData::AddMicroLevel(float) {}
float HeroData::GetNeed(int) const { return 0.0f; }
// A need is named even though GetNeed returns 0 for each index, so this answer alone doesn't show
// that the hero wants something.
HeroNeed HeroData::GetHighestNeed() const { return HeroNeed::HEALTH_POTION; }
void HeroData::RemoveNeed(int) {}
void HeroData::RemoveAllNeeds() {}
void HeroData::RequestEmote(Emote, bool) {}
// A default value for the last flag would make calls with two arguments ambiguous with the
// overload above.
void HeroData::RequestEmote(Emote, bool, bool) {}
void HeroData::SetInBuilding(bool) {}
void HeroData::UpdateArmorNeed() {}
void HeroData::UpdateWeaponNeed() {}
void HeroData::UpdateEffectsAfterPlantDefeat(const InventoryItemData*, BuildingData*) {}
void HeroData::UpdateHappynessAfterFleeingInCombat(const InventoryItemData*) {}
void HeroData::UpdateHappynessAfterNoCombatButLoot(const InventoryItemData*) {}
void HeroData::UpdateHappynessAfterNoCombatNoLoot() {}
void HeroData::UpdateHappynessAfterVictoryAndLoot(const InventoryItemData*) {}
void HeroData::UpdateHappynessAfterVictoryAndMissingLoot() {}
void HeroData::UpdateNeedsByFailCheck() {}

HeroUnit::HeroUnit() = default;
HeroUnit::~HeroUnit() = default;
void HeroUnit::OnStep(float) {}
void HeroUnit::RemoveEmote() {}

NpcData::NpcData() = default;
NpcData::~NpcData() = default;

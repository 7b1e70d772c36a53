/*
 * Takes calls about heroes, NPCs, plants and super villains without changing any state. Searches
 * and creations return null, yes-or-no questions get false, and emotes and offline earnings are
 * initialised with empty braces. No function here calls another, so spawning a hero and then
 * searching for it still finds nothing.
 */
#include "heroes/HeroManager.h"

HeroManager::HeroManager() = default;
HeroManager::~HeroManager() = default;

void HeroManager::Init() {}

void HeroManager::PrepareSaveGame() {}

void HeroManager::PostLoadGame() {}

void HeroManager::PrepareForVerifyHeroes() {}

void HeroManager::Update(float) {}

// The Ref arrives by value and is destroyed when the call ends, so the manager holds no share in
// the hero. SpawnHero and SpawnNpc work alike.
void HeroManager::AddToSpawningQueue(Ref<HeroData>) {}

void HeroManager::SpawnHero(Ref<HeroData>) {}

// Null for each hero, so the unit must be tested before it is moved or shown.
HeroUnit* HeroManager::CreateHero(float, float, HeroData*, int)
{
    return nullptr;
}

void HeroManager::RemoveHero(HeroData*) {}

void HeroManager::RemoveAllHeroes() {}

void HeroManager::SetVisible(bool) {}

void HeroManager::UpdateHeroMovementSpeed() {}

void HeroManager::ModifyHeroNeedsInTutorial(HeroNeed, float) {}

void HeroManager::ShowFinalResultEmote(HeroData*) {}

void HeroManager::RollForSeasonHead(HeroUnit*, int) {}

void HeroManager::SetSeasonHead(HeroUnit*) {}

// An ID can't be confirmed this way: null comes back for known and unknown heroes alike.
HeroData* HeroManager::FindHeroById(int) const
{
    return nullptr;
}

HeroData* HeroManager::FindHeroByPosition(float, float, bool) const
{
    return nullptr;
}

NpcData* HeroManager::FindNpcByPosition(float, float) const
{
    return nullptr;
}

// False for each tile, negative coordinates included, as no map is read.
bool HeroManager::IsStreet(int, int) const
{
    return false;
}

// The overloads differ only in pointer type, so a bare nullptr as the argument is ambiguous and
// won't compile.
void HeroManager::FindDestination(HeroData*) {}

void HeroManager::FindDestination(NpcData*) {}

void HeroManager::UpdateWaypoint(HeroData*) {}

void HeroManager::UpdateWaypoint(NpcData*) {}

// With two arguments this overload can't be confused with the two above.
void HeroManager::UpdateWaypoint(HeroData*, NpcData*) {}

void HeroManager::DestinationReached(HeroData*) {}

void HeroManager::DestinationReached(NpcData*) {}

void HeroManager::CheckLeaveVillageCondition(HeroData*) {}

// The hero isn't read, so null does no harm here. If Emote is an enum, the empty braces give its
// zero value; the emote functions below do the same.
Emote HeroManager::GetPotionShopEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetArmorEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetTavernEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetMagicEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetWeaponEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetTrainingEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetTempleEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetArmorEffectEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetWeaponEffectEmote(const HeroData*)
{
    return {};
}

Emote HeroManager::GetTempleEffectEmote(const HeroData*)
{
    return {};
}

void HeroManager::SpawnNpc(Ref<NpcData>, float, float) {}

HeroUnit* HeroManager::CreateNpc(float, float, NpcData*, int)
{
    return nullptr;
}

void HeroManager::RemoveNpc(NpcData*) {}

void HeroManager::RemoveNpcs(NPCStyle) {}

// Stays false, with or without a call of ResetCatProgression.
bool HeroManager::HasCatProgression() const
{
    return false;
}

void HeroManager::ResetCatProgression() {}

void HeroManager::ResetCatColors() {}

void HeroManager::UpdateCatColor(NpcData*) {}

void HeroManager::SpawnPlants(int, int, float, float) {}

Plant* HeroManager::CreatePlant(float, float, PlantData*)
{
    return nullptr;
}

void HeroManager::SpawnPlantProjectile(PlantData*, HeroData*, int) {}

void HeroManager::SetSuperVillainReadyStatus() {}

void HeroManager::SetSuperVillainPickStatus() {}

void HeroManager::RefreshSuperVillainPicks() {}

void HeroManager::StartSuperVillainCombat() {}

void HeroManager::FinishSuperVillainCombat(bool) {}

// 0 also after IncreaseSuperVillainLevel, which stores nothing.
int HeroManager::GetSuperVillainLevel(const HeroData*)
{
    return 0;
}

void HeroManager::IncreaseSuperVillainLevel(const HeroData*) {}

// The result doesn't depend on the time passed in: 10 seconds and 10 hours earn the same.
SimulationEarnings HeroManager::StartOfflineSimulation(float)
{
    return {};
}

void HeroManager::LetQueuedHeroIn(float) {}

void HeroManager::CallHeroForBoss(float) {}

void HeroManager::FillEmptyTown(float) {}

void HeroManager::UpdateHero(HeroData*, float) {}

void HeroManager::SlowDownBehind(HeroData*, HeroData*) {}

void HeroManager::LeaveCity(HeroData*) {}

void HeroManager::UpdateSuperVillain(float) {}

void HeroManager::UpdateCatColors() {}

void HeroManager::UpdateThieves(HeroData*) {}

void HeroManager::UpdatePlants(float) {}

void HeroManager::UpdateSeeds(float) {}

// Null for each hero, so whoever reads the kind must test it first.
SuperVillainData* HeroManager::FindSuperVillainKind(const HeroData*) const
{
    return nullptr;
}

// The visitor isn't called, so it learns of no field of this manager.
void HeroManager::VisitFields(FieldVisitor&) {}

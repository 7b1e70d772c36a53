#include "heroes/map/SuperVillainLevelPrefab.h"

#include "heroes/HeroData.h"

void SuperVillainLevelPrefab::Create(int, bool) {}

void SuperVillainLevelPrefab::SetVisible(bool) {}

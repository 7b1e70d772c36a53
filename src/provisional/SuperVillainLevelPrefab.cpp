/*
 * Gives Create and SetVisible empty bodies, so their arguments have no effect.
 */
#include "heroes/SuperVillainLevelPrefab.h"

void SuperVillainLevelPrefab::Create(int, bool) {}
void SuperVillainLevelPrefab::SetVisible(bool) {}

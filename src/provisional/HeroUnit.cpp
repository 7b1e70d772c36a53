/*
 * Gives the effect and season head calls of HeroUnit empty bodies.
 */
#include "heroes/HeroUnit.h"

void HeroUnit::CreateFX(int, HeroUnitFx) {}
void HeroUnit::SetSeasonHead(bool) {}

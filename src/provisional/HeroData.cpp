/*
 * Defaults construction and destruction of HeroData; its methods are defined elsewhere.
 */
#include "heroes/HeroData.h"

HeroData::HeroData() = default;
HeroData::~HeroData() = default;

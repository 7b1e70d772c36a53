/*
 * Defaults the factory's constructor; CreateHero returns an empty Ref for either flag.
 */
#include "heroes/HeroFactory.h"

HeroFactory::HeroFactory() = default;

Ref<HeroData> HeroFactory::CreateHero(bool)
{
    return {};
}

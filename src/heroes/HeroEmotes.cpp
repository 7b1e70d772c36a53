/*
 * Picks the thought bubble that fits a hero and a kind of building, or a hero's broken gear or
 * ailment. The potion shop, tavern and temple methods hand MostWanted a list of pairs and get the
 * emote of the strongest need; the magic one compares needs by itself, and the rest decide by
 * class, race, city level or unlocked skills. Nothing is stored here, so the answer can differ
 * once needs or skills change.
 */
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"

#include <initializer_list>

namespace
{
struct NeedEmote
{
    HeroNeed need;
    Emote emote;
};

/// What the hero wants most of these; the first wins a tie.
Emote MostWanted(const HeroData* hero, std::initializer_list<NeedEmote> choices)
{
    // The list must not be empty, as its first entry is read at once. A later one has to be
    // greater to replace it, so the first also wins when no need is active: with DRINK and EAT
    // both at 0 the answer is the drink.
    const NeedEmote* most = choices.begin();
    float highest = hero->GetNeed(most->need);
    for (const NeedEmote& choice : choices)
        if (const float value = hero->GetNeed(choice.need); value > highest)
        {
            most = &choice;
            highest = value;
        }
    return most->emote;
}
} // namespace

Emote HeroManager::GetPotionShopEmote(const HeroData* hero)
{
    return MostWanted(hero, { { HeroNeed::HEALTH_POTION, Emote::NEED_POTION_HEALTH },
                              { HeroNeed::MANA_POTION, Emote::NEED_POTION_MANA },
                              { HeroNeed::STAMINA_POTION, Emote::NEED_POTION_STAMINA },
                              { HeroNeed::XP_POTION, Emote::NEED_POTION_XP } });
}

Emote HeroManager::GetArmorEmote(const HeroData* hero)
{
    if (Game().playerData->cityLevel < 4 || hero->heroClass == HeroClass::MAGE)
        return Emote::NEED_ARMOR_LIGHT;
    // A warrior without a heavy skill falls through to the check for medium armour, and an archer
    // starts there.
    if (hero->heroClass == HeroClass::WARRIOR &&
        IsAnySkillUnlocked({ Skills::CREATE_HEAVY_ARMOR, Skills::CREATE_HEAVY_ARMOR_IMPROVED }))
        return Emote::NEED_ARMOR_HEAVY;
    return IsAnySkillUnlocked({ Skills::CREATE_MEDIUM_ARMOR, Skills::CREATE_MEDIUM_ARMOR_IMPROVED })
               ? Emote::NEED_ARMOR_MEDIUM
               : Emote::NEED_ARMOR_LIGHT;
}

Emote HeroManager::GetTavernEmote(const HeroData* hero)
{
    return MostWanted(hero,
                      { { HeroNeed::DRINK, Emote::NEED_TAVERN_DRINK }, { HeroNeed::EAT, Emote::NEED_TAVERN_FOOD } });
}

Emote HeroManager::GetMagicEmote(const HeroData* hero)
{
    // Counts for a mage alone. For an archer with ring 0.7 and amulet 0.6 it is 0, so the first
    // test fails and the ring wins. On equal values the staff goes before the amulet and the
    // amulet before the ring.
    const float staff = hero->heroClass == HeroClass::MAGE ? hero->GetNeed(HeroNeed::WEAPON) : 0.0f;
    const float ring = hero->GetNeed(HeroNeed::RING), amulet = hero->GetNeed(HeroNeed::AMULET);
    if (staff >= ring && staff >= amulet)
        return Emote::NEED_WEAPON_STAFF;
    return amulet >= ring ? Emote::NEED_AMULET : Emote::NEED_RING;
}

Emote HeroManager::GetWeaponEmote(const HeroData* hero)
{
    const bool dwarf = hero->heroRace == HeroRace::DWARF;
    switch (hero->heroClass)
    {
    case HeroClass::WARRIOR:
        return dwarf ? Emote::NEED_WEAPON_AXE : Emote::NEED_WEAPON_SWORD;
    case HeroClass::ARCHER:
        return dwarf ? Emote::NEED_WEAPON_XBOW : Emote::NEED_WEAPON_BOW;
    default:
        return Emote::NEED_WEAPON_STAFF;
    }
}

Emote HeroManager::GetTrainingEmote(const HeroData* hero)
{
    switch (hero->heroClass)
    {
    case HeroClass::WARRIOR:
        return Emote::NEED_TRAIN_MELEE;
    case HeroClass::ARCHER:
        return Emote::NEED_TRAIN_RANGED;
    case HeroClass::MAGE:
        return Emote::NEED_TRAIN_MAGIC;
    }
    return Emote::NEED_SLEEP;
}

Emote HeroManager::GetTempleEmote(const HeroData* hero)
{
    // The ailments stand before the blessing, so they win a tie with it.
    return MostWanted(hero, { { HeroNeed::HEAL_BONE_FRACTURE, Emote::NEED_CURE_BONE_FRACTURE },
                              { HeroNeed::HEAL_BURN, Emote::NEED_CURE_BURN },
                              { HeroNeed::HEAL_DISEASE, Emote::NEED_CURE_DISEASE },
                              { HeroNeed::BLESSING, Emote::NEED_BLESSING } });
}

Emote HeroManager::GetArmorEffectEmote(const HeroData* hero)
{
    constexpr Emote BROKEN[] = { Emote::EFFECT_ARMOR_BROKE_HEAVY, Emote::EFFECT_ARMOR_BROKE_MEDIUM,
                                 Emote::EFFECT_ARMOR_BROKE_LIGHT };
    // Indexed by class, so the order must stay warrior, archer, mage. City level and skills play
    // no part, unlike in GetArmorEmote.
    return BROKEN[static_cast<int>(hero->heroClass)];
}

Emote HeroManager::GetWeaponEffectEmote(const HeroData* hero)
{
    const bool dwarf = hero->heroRace == HeroRace::DWARF;
    switch (hero->heroClass)
    {
    case HeroClass::WARRIOR:
        return dwarf ? Emote::EFFECT_WEAPON_BROKE_AXE : Emote::EFFECT_WEAPON_BROKE_SWORD;
    case HeroClass::ARCHER:
        return dwarf ? Emote::EFFECT_WEAPON_BROKE_XBOW : Emote::EFFECT_WEAPON_BROKE_BOW;
    default:
        // By the table in HeroFactory mages are elves or humans, so fire is the human's staff.
        return hero->heroRace == HeroRace::ELF ? Emote::EFFECT_WEAPON_BROKE_STAFF_ICE
                                               : Emote::EFFECT_WEAPON_BROKE_STAFF_FIRE;
    }
}

Emote HeroManager::GetTempleEffectEmote(const HeroData* hero)
{
    // The same needs in the same order as in GetTempleEmote, so both settle on the same need, ties
    // included.
    return MostWanted(hero, { { HeroNeed::HEAL_BONE_FRACTURE, Emote::EFFECT_BONE_FRACTURE },
                              { HeroNeed::HEAL_BURN, Emote::EFFECT_BURN },
                              { HeroNeed::HEAL_DISEASE, Emote::EFFECT_DISEASE },
                              { HeroNeed::BLESSING, Emote::NEED_BLESSING } });
}

/*
 * Names the races, genders, classes and needs of heroes. Race, class and need also serve as array
 * indexes, so their order matters.
 */
#pragma once

enum class HeroRace : int
{
    HUMAN = 0,
    ELF,
    DWARF
};
enum class HeroGender : int
{
    MALE = 0,
    FEMALE
};
enum class HeroClass : int
{
    WARRIOR = 0,
    ARCHER,
    MAGE
};

enum class HeroNeed : int
{
    HEALTH_POTION = 0,
    MANA_POTION,
    STAMINA_POTION,
    XP_POTION,
    DRINK,
    EAT,
    WEAPON,
    ARMOR,
    MONSTER,
    BLESSING,
    HEAL_DISEASE,
    HEAL_BONE_FRACTURE,
    HEAL_BURN,
    TRAINING,
    RING,
    AMULET,
    MAX_NEEDS,
};

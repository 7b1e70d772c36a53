/*
 * Gives every kind of item a fixed number and answers what sort of thing a kind is by comparing
 * that number with the bounds of a range. Ranges nest: undead, plants, bosses and villains all lie
 * within the monsters, so several tests can be true for one kind. A new kind belongs on a free
 * number inside the right bounds, and existing numbers have to stay. FreshKind and the list of
 * monster effects complete what the item data builds on.
 */
#pragma once

/// Every kind of item, in ranges; values that only bound a range are no item. Saves hold these numbers.
enum class InventoryItem : int
{
    // Lies outside all ranges, so each test below is false for it. It is also what a
    // value-initialised kind holds.
    NONE = 0,
    SALES_ITEM_START = 1,
    // Closes the goods from potions to magic. IsSalesItem doesn't stop here but runs on to
    // END_HEALER, to take in training, cures and blessings.
    SALES_ITEM_END = 199,
    POTION_START = 10,
    POTION_HEALTH = 11,
    POTION_HEALTH_IMPROVED = 12,
    POTION_MANA = 13,
    POTION_MANA_IMPROVED = 14,
    POTION_STAMINA = 15,
    POTION_STAMINA_IMPROVED = 16,
    POTION_LEVEL_UP = 17,
    POTION_LOVE = 18,
    POTION_END = 19,
    FOOD_START = 30,
    FOOD_MEAT = 31,
    FOOD_MEAT_IMPROVED = 32,
    FOOD_SNACK = 33,
    FOOD_END = 34,
    DRINK_START = 40,
    DRINK_BEER = 41,
    DRINK_BEER_IMPROVED = 42,
    DRINK_BOOZE = 43,
    DRINK_END = 44,
    // Weapons span 50 to 75, with ranges of their own for melee, ranged and staffs inside.
    WEAPON_START = 50,
    MELEE_START = 51,
    WEAPON_SWORD = 52,
    WEAPON_SWORD_CURSED = 53,
    WEAPON_AXE = 54,
    WEAPON_AXE_CURSED = 55,
    MELEE_END = 56,
    RANGED_START = 57,
    WEAPON_BOW = 58,
    WEAPON_BOW_IMPROVED = 59,
    WEAPON_CROSSBOW = 60,
    WEAPON_CROSSBOW_CURSED = 61,
    RANGED_STOP = 62,
    STAFF_START = 63,
    STAFF_ICE = 64,
    STAFF_FIRE = 65,
    STAFF_LIGHTNING = 66,
    STAFF_END = 67,
    // These five are weapons but lie outside the narrower ranges: the improved sword is 70, while
    // melee ends at 56. A test from MELEE_START to MELEE_END misses it.
    WEAPON_SWORD_IMPROVED = 70,
    WEAPON_AXE_IMPROVED = 71,
    WEAPON_CROSSBOW_IMPROVED = 72,
    STAFF_ICE_CURSED = 73,
    STAFF_FIRE_CURSED = 74,
    WEAPON_END = 75,
    ARMOR_START = 80,
    ARMOR_LIGHT = 81,
    ARMOR_LIGHT_IMPROVED = 82,
    ARMOR_MEDIUM = 83,
    ARMOR_MEDIUM_IMPROVED = 84,
    ARMOR_HEAVY = 85,
    ARMOR_HEAVY_IMPROVED = 86,
    // The cursed armours follow the three pairs instead of standing beside them, yet still before
    // ARMOR_END.
    ARMOR_LIGHT_CURSED = 87,
    ARMOR_MEDIUM_CURSED = 88,
    ARMOR_HEAVY_CURSED = 89,
    ARMOR_END = 90,
    MAGIC_START = 100,
    MAGIC_RING = 101,
    MAGIC_AMULET = 102,
    MAGIC_END = 103,
    START_TRAINING = 200,
    TRAIN_MELEE = 201,
    TRAIN_RANGED = 202,
    TRAIN_MAGIC = 203,
    TRAIN_UNIVERSAL = 204,
    END_TRAINING = 205,
    // Holds three ranges: cures from 211, blessings from 216 and used cures from 222.
    START_HEALER = 210,
    START_CURE = 211,
    CURE_DISEASE = 212,
    CURE_BONE_FRACTURE = 213,
    CURE_BURN = 214,
    END_CURE = 215,
    START_BLESSING = 216,
    BLESSING_HUMAN = 217,
    BLESSING_ELF = 218,
    BLESSING_DWARF = 219,
    BLESSING_ALL = 220,
    END_BLESSING = 221,
    // Same order as the fresh cures, each 11 higher: CURE_BURN is 214 and CURE_BURN_USED 225.
    START_CURE_USED = 222,
    CURE_DISEASE_USED = 223,
    CURE_BONE_FRACTURE_USED = 224,
    CURE_BURN_USED = 225,
    END_CURE_USED = 226,
    END_HEALER = 227,
    START_MONSTER = 230,
    // A monster, but outside the farm range that starts with the next number.
    MONSTER_RAT = 231,
    START_MONSTER_FARM = 232,
    MONSTER_GOBLIN = 233,
    MONSTER_ORC = 234,
    MONSTER_IMP = 235,
    END_MONSTER_FARM = 236,
    START_UNDEAD = 237,
    MONSTER_SKELETON = 238,
    MONSTER_SKELETON_IMPROVED = 239,
    MONSTER_ZOMBIE = 240,
    MONSTER_ZOMBIE_IMPROVED = 241,
    MONSTER_MUMMY = 242,
    MONSTER_MUMMY_IMPROVED = 243,
    END_UNDEAD = 244,
    START_STONE = 245,
    MONSTER_GARGOYLE = 246,
    MONSTER_GOLEM = 247,
    MONSTER_GOLEM_IMPROVED = 248,
    MONSTER_TROLL = 249,
    END_STONE = 250,
    START_FIRE = 251,
    MONSTER_FIRE_ELEMENT = 252,
    MONSTER_FIRE_DEMON = 253,
    MONSTER_FIRE_DRAGON = 254,
    MONSTER_FIRE_DRAGON_IMPROVED = 255,
    END_FIRE = 256,
    // Spring and summer alternate for normal, undead, stone and fire plants. The undead, stone and
    // fire ones lie here and not in the monster ranges of those names.
    START_PLANT = 257,
    NORMAL_PLANT_SPRING = 258,
    NORMAL_PLANT_SUMMER = 259,
    UNDEAD_PLANT_SPRING = 260,
    UNDEAD_PLANT_SUMMER = 261,
    STONE_PLANT_SPRING = 262,
    STONE_PLANT_SUMMER = 263,
    FIRE_PLANT_SPRING = 264,
    FIRE_PLANT_SUMMER = 265,
    END_PLANT = 266,
    START_BOSS = 270,
    MONSTER_BOSS_ORC = 271,
    MONSTER_BOSS_MUMMY = 272,
    MONSTER_BOSS_GOLEM = 273,
    MONSTER_BOSS_DRAGON = 274,
    MONSTER_BOSS_MUMMY_ADVANCED = 275,
    MONSTER_BOSS_GOLEM_ADVANCED = 276,
    END_BOSS = 277,
    START_VILLAIN = 290,
    VILLAIN_HUMAN_WARRIOR = 291,
    VILLAIN_HUMAN_MAGE = 292,
    VILLAIN_ELF_ARCHER = 293,
    VILLAIN_ELF_MAGE = 294,
    VILLAIN_DWARF_WARRIOR = 295,
    VILLAIN_DWARF_ARCHER = 296,
    END_VILLAIN = 297,
    // Stands behind plants, bosses and villains, which is what makes IsMonster true for them.
    END_MONSTER = 299,
    START_JUNK = 300,
    JUNK_GOBLET = 301,
    JUNK_CROWN = 302,
    JUNK_RING = 303,
    JUNK_AMULET = 304,
    JUNK_CHEST = 305,
    JUNK_CHEST_IMPROVED = 306,
    JUNK_GOLD_BAG = 307,
    JUNK_GOLD_BAG_IMPROVED = 308,
    JUNK_GIFT = 309,
    // Set apart from the other junk by a run of free numbers, but still before END_JUNK and so
    // loot.
    MIMIC_CHEST = 330,
    END_JUNK = 331,
    // Six relic types, ten numbers apart, with the grade as last digit. RELIC_BOOK_3 is the fourth
    // type at grade 3: 400 + 40 + 3 = 443.
    START_RELICS = 400,
    START_RELIC_SHIELD = 410,
    RELIC_SHIELD_1 = 411,
    RELIC_SHIELD_2 = 412,
    RELIC_SHIELD_3 = 413,
    RELIC_SHIELD_4 = 414,
    RELIC_SHIELD_5 = 415,
    RELIC_SHIELD_6 = 416,
    END_RELIC_SHIELD = 417,
    START_RELIC_SCEPTER = 420,
    RELIC_SCEPTER_1 = 421,
    RELIC_SCEPTER_2 = 422,
    RELIC_SCEPTER_3 = 423,
    RELIC_SCEPTER_4 = 424,
    RELIC_SCEPTER_5 = 425,
    RELIC_SCEPTER_6 = 426,
    END_RELIC_SCEPTER = 427,
    START_RELIC_GLOVE = 430,
    RELIC_GLOVE_1 = 431,
    RELIC_GLOVE_2 = 432,
    RELIC_GLOVE_3 = 433,
    RELIC_GLOVE_4 = 434,
    RELIC_GLOVE_5 = 435,
    RELIC_GLOVE_6 = 436,
    END_RELIC_GLOVE = 437,
    START_RELIC_BOOK = 440,
    RELIC_BOOK_1 = 441,
    RELIC_BOOK_2 = 442,
    RELIC_BOOK_3 = 443,
    RELIC_BOOK_4 = 444,
    RELIC_BOOK_5 = 445,
    RELIC_BOOK_6 = 446,
    END_RELIC_BOOK = 447,
    START_RELIC_QUIVER = 450,
    RELIC_QUIVER_1 = 451,
    RELIC_QUIVER_2 = 452,
    RELIC_QUIVER_3 = 453,
    RELIC_QUIVER_4 = 454,
    RELIC_QUIVER_5 = 455,
    RELIC_QUIVER_6 = 456,
    END_RELIC_QUIVER = 457,
    START_RELIC_HELMET = 460,
    RELIC_HELMET_1 = 461,
    RELIC_HELMET_2 = 462,
    RELIC_HELMET_3 = 463,
    RELIC_HELMET_4 = 464,
    RELIC_HELMET_5 = 465,
    RELIC_HELMET_6 = 466,
    END_RELIC_HELMET = 467,
    END_RELICS = 468,
    // Belongs to no range, so none of the tests below is true for it; code that handles it has to
    // compare with it directly.
    UNICORN_FOOD = 500,
};

/// Bosses, plants and super villains are monsters too.
constexpr bool IsMonster(InventoryItem kind)
{
    // Both bounds count, here and in the tests down to IsRelic. Bounding values and unused numbers
    // in between, such as 298, pass too, so a true result doesn't prove that the number is a real
    // item.
    return kind >= InventoryItem::START_MONSTER && kind <= InventoryItem::END_MONSTER;
}
constexpr bool IsPlant(InventoryItem kind)
{
    return kind >= InventoryItem::START_PLANT && kind <= InventoryItem::END_PLANT;
}
// True only where IsMonster is true as well, so code that treats bosses differently has to ask
// this first.
constexpr bool IsBoss(InventoryItem kind)
{
    return kind >= InventoryItem::START_BOSS && kind <= InventoryItem::END_BOSS;
}
constexpr bool IsSuperVillain(InventoryItem kind)
{
    return kind >= InventoryItem::START_VILLAIN && kind <= InventoryItem::END_VILLAIN;
}
/// What heroes find in dungeons, the mimic chest among it.
constexpr bool IsLoot(InventoryItem kind)
{
    return kind >= InventoryItem::START_JUNK && kind <= InventoryItem::END_JUNK;
}
// Covers all six relic types, including the bounds between them such as END_RELIC_SHIELD.
constexpr bool IsRelic(InventoryItem kind)
{
    return kind >= InventoryItem::START_RELICS && kind <= InventoryItem::END_RELICS;
}
/// Goods and services that heroes pay for.
constexpr bool IsSalesItem(InventoryItem kind)
{
    // Here the outer bounds are excluded, so 2 to 226 pass. Used cures are among them, as
    // CURE_BURN_USED is 225.
    return kind > InventoryItem::SALES_ITEM_START && kind < InventoryItem::END_HEALER;
}

/// The royal healer can save a cure for a second use; this is what it was before.
constexpr InventoryItem FreshKind(InventoryItem kind)
{
    switch (kind)
    {
    case InventoryItem::CURE_DISEASE_USED:
        return InventoryItem::CURE_DISEASE;
    case InventoryItem::CURE_BONE_FRACTURE_USED:
        return InventoryItem::CURE_BONE_FRACTURE;
    case InventoryItem::CURE_BURN_USED:
        return InventoryItem::CURE_BURN;
    default:
        // Other kinds come back unchanged, so this can be called without testing first, and
        // calling it twice does no harm.
        return kind;
    }
}

/// What a monster does to a hero besides the damage; from PLANT_BREAK_ARMOR on it is a plant's doing.
enum class MonsterSpecialEffect : int
{
    // The numbers count up from 0 and are saved with each monster, so a new effect in the middle
    // would change the meaning of saved ones.
    NONE = 0,
    DISEASE,
    BONE_FRACTURE,
    BURN,
    // The order matters: SetMonster lets the health of a monster with this or a later effect grow
    // more slowly.
    PLANT_BREAK_ARMOR,
    PLANT_BREAK_WEAPON,
    PLANT_NEED_POTION,
    PLANT_NEED_FOOD,
    PLANT_NEED_DRINK,
    PLANT_BURN,
    PLANT_DISEASE,
    // Has to stay last, because CompleteData resets a loaded effect beyond it to NONE.
    PLANT_TRAINING,
};

/*
 * Holds the fixed numbers and text keys for kinds of items in four constant tables, and finds the
 * row for a given kind. Goods, monsters and flaws are looked up with a shared binary search, which
 * works only while those tables stay sorted by kind. Relics are found by their distance from the
 * start of a family instead, since one row serves six kinds. The ITEM macro writes an enumerator
 * and its spelling together, so renaming an enumerator also changes the text key that
 * ItemTexts.cpp looks up. Nothing here changes at run time, and callers get pointers straight into
 * the tables.
 */
#include "items/ItemCatalogue.h"

#include "core/player/PlayerData.h"

#include <algorithm>
#include <iterator>

// Every table is in the order of the kinds.

#define ITEM(kind) InventoryItem::kind, #kind

// clang-format off

constexpr ItemRow ITEMS[] = {
    // kind                               icon                                      price, stack, loot
    { ITEM(POTION_HEALTH),                "icon_shop_potion_red_112",                 20,  4,  0 },
    { ITEM(POTION_HEALTH_IMPROVED),       "icon_shop_potion_red_plus_112",            24,  4,  0 },
    { ITEM(POTION_MANA),                  "icon_shop_potion_blue_112",                20,  4,  0 },
    { ITEM(POTION_MANA_IMPROVED),         "icon_shop_potion_blue_plus_112",           24,  4,  0 },
    { ITEM(POTION_STAMINA),               "icon_shop_potion_green_112",               20,  4,  0 },
    { ITEM(POTION_STAMINA_IMPROVED),      "icon_shop_potion_green_plus_112",          24,  4,  0 },
    { ITEM(POTION_LEVEL_UP),              "icon_shop_potion_lvl_112",                 40,  2,  0 },
    { ITEM(POTION_LOVE),                  nullptr,                                   100,  1,  0 },
    { ITEM(FOOD_MEAT),                    "icon_shop_meat_112",                       20,  6,  0 },
    { ITEM(FOOD_MEAT_IMPROVED),           "icon_shop_meat_plus_112",                  24,  6,  0 },
    { ITEM(FOOD_SNACK),                   "icon_shop_snack_112",                      10, 10,  0 },
    { ITEM(DRINK_BEER),                   "icon_shop_beer_112",                       10,  6,  0 },
    { ITEM(DRINK_BEER_IMPROVED),          "icon_shop_beer_plus_112",                  12,  6,  0 },
    { ITEM(DRINK_BOOZE),                  "icon_shop_drink_112",                      10, 10,  0 },
    { ITEM(WEAPON_SWORD),                 "icon_shop_weapon_sword2_112",              60,  1,  0 },
    { ITEM(WEAPON_SWORD_CURSED),          "icon_shop_weapon_sword_cursed_112",        60,  1,  0 },
    { ITEM(WEAPON_AXE),                   "icon_shop_weapon_axe_112",                 70,  1,  0 },
    { ITEM(WEAPON_AXE_CURSED),            "icon_shop_weapon_axe_cursed_112",          70,  1,  0 },
    { ITEM(WEAPON_BOW),                   "icon_shop_weapon_bow_112",                 80,  1,  0 },
    { ITEM(WEAPON_BOW_IMPROVED),          "icon_shop_weapon_bow_plus_a_112",         100,  1,  0 },
    { ITEM(WEAPON_CROSSBOW),              "icon_shop_weapon_crossbow_112",            80,  1,  0 },
    { ITEM(WEAPON_CROSSBOW_CURSED),       "icon_shop_weapon_crossbow_cursed_112",     80,  1,  0 },
    { ITEM(STAFF_ICE),                    "icon_shop_weapon_wand2_ice_112",          100,  1,  0 },
    { ITEM(STAFF_FIRE),                   "icon_shop_weapon_wand2_fire_112",         100,  1,  0 },
    { ITEM(STAFF_LIGHTNING),              "icon_shop_weapon_wand2_blitz_112",        120,  1,  0 },
    { ITEM(WEAPON_SWORD_IMPROVED),        "icon_shop_weapon_sword2_plus_112",        100,  1,  0 },
    { ITEM(WEAPON_AXE_IMPROVED),          "icon_shop_weapon_axe_plus_112",           100,  1,  0 },
    { ITEM(WEAPON_CROSSBOW_IMPROVED),     "icon_shop_weapon_crossbow_plus_112",      100,  1,  0 },
    { ITEM(STAFF_ICE_CURSED),             "icon_shop_weapon_wand2_ice_cursed_112",   100,  1,  0 },
    { ITEM(STAFF_FIRE_CURSED),            "icon_shop_weapon_wand2_fire_cursed_112",  100,  1,  0 },
    { ITEM(ARMOR_LIGHT),                  "icon_shop_armor1_112",                    100,  1,  0 },
    { ITEM(ARMOR_LIGHT_IMPROVED),         "icon_shop_armor2_plus_112",               120,  1,  0 },
    { ITEM(ARMOR_MEDIUM),                 "icon_shop_armor_silver1_112",             120,  1,  0 },
    { ITEM(ARMOR_MEDIUM_IMPROVED),        "icon_shop_armor_silver_plus_112",         140,  1,  0 },
    { ITEM(ARMOR_HEAVY),                  "icon_shop_armor_gold1_112",               140,  1,  0 },
    { ITEM(ARMOR_HEAVY_IMPROVED),         "icon_shop_armor_gold_plus_112",           160,  1,  0 },
    { ITEM(ARMOR_LIGHT_CURSED),           "icon_shop_armor1_cursed_112",             100,  1,  0 },
    { ITEM(ARMOR_MEDIUM_CURSED),          "icon_shop_armor_silver1_cursed_112",      120,  1,  0 },
    { ITEM(ARMOR_HEAVY_CURSED),           "icon_shop_armor_gold1_cursed_112",        140,  1,  0 },
    { ITEM(MAGIC_RING),                   "icon_shop_magic_ring_112",                 50,  3,  0 },
    { ITEM(MAGIC_AMULET),                 "icon_shop_magic_amulet_112",               60,  3,  0 },
    { ITEM(TRAIN_MELEE),                  "icon_shop_training_melee_112",             80,  1,  0 },
    { ITEM(TRAIN_RANGED),                 "icon_shop_training_range_112",             90,  1,  0 },
    { ITEM(TRAIN_MAGIC),                  "icon_shop_training_magic_112",            100,  1,  0 },
    { ITEM(TRAIN_UNIVERSAL),              "icon_shop_training_universal_112",         60,  1,  0 },
    { ITEM(CURE_DISEASE),                 "icon_shop_heal_sick_112",                  60,  1,  0 },
    { ITEM(CURE_BONE_FRACTURE),           "icon_shop_heal_fracture_112",              80,  1,  0 },
    { ITEM(CURE_BURN),                    "icon_shop_heal_burn_112",                 100,  1,  0 },
    { ITEM(BLESSING_HUMAN),               "icon_shop_bless_humans_112",               50,  1,  0 },
    { ITEM(BLESSING_ELF),                 "icon_shop_bless_elves_112",                50,  1,  0 },
    { ITEM(BLESSING_DWARF),               "icon_shop_bless_dwarfs_112",               50,  1,  0 },
    { ITEM(BLESSING_ALL),                 "icon_shop_bless_unicorn_112",              50,  1,  0 },
    { ITEM(CURE_DISEASE_USED),            "icon_shop_heal_sick_used_112",             60,  1,  0 },
    { ITEM(CURE_BONE_FRACTURE_USED),      "icon_shop_heal_fracture_used_112",         80,  1,  0 },
    { ITEM(CURE_BURN_USED),               "icon_shop_heal_burn_used_112",            100,  1,  0 },
    { ITEM(MONSTER_RAT),                  "icon_shop_rat_112",                         0,  1,  0 },
    { ITEM(MONSTER_GOBLIN),               "icon_shop_goblin_112",                      0,  4,  0 },
    { ITEM(MONSTER_ORC),                  "icon_shop_orc_112",                         0,  2,  0 },
    { ITEM(MONSTER_IMP),                  "icon_shop_imp1_112",                        0,  4,  0 },
    { ITEM(MONSTER_SKELETON),             "icon_shop_skeleton_112",                    0,  3,  0 },
    { ITEM(MONSTER_SKELETON_IMPROVED),    "icon_shop_skeleton_plus_112",               0,  3,  0 },
    { ITEM(MONSTER_ZOMBIE),               "icon_shop_zombie_112",                      0,  2,  0 },
    { ITEM(MONSTER_ZOMBIE_IMPROVED),      "icon_shop_zombie_plus_112",                 0,  2,  0 },
    { ITEM(MONSTER_MUMMY),                "icon_shop_mummy_112",                       0,  3,  0 },
    { ITEM(MONSTER_MUMMY_IMPROVED),       "icon_shop_mummy_plus_112",                  0,  3,  0 },
    { ITEM(MONSTER_GARGOYLE),             "icon_shop_gargoyle_112",                    0,  3,  0 },
    { ITEM(MONSTER_GOLEM),                "icon_shop_golem_112",                       0,  2,  0 },
    { ITEM(MONSTER_GOLEM_IMPROVED),       "icon_shop_golem_improved_112",              0,  2,  0 },
    { ITEM(MONSTER_TROLL),                "icon_shop_troll_112",                       0,  2,  0 },
    { ITEM(MONSTER_FIRE_ELEMENT),         "icon_shop_fire_element_112",                0,  4,  0 },
    { ITEM(MONSTER_FIRE_DEMON),           "icon_shop_fire_demon_112",                  0,  2,  0 },
    { ITEM(MONSTER_FIRE_DRAGON),          "icon_shop_fire_dragon_112",                 0,  1,  0 },
    { ITEM(MONSTER_FIRE_DRAGON_IMPROVED), "icon_shop_fire_dragon_improved_112",        0,  1,  0 },
    { ITEM(NORMAL_PLANT_SPRING),          "icon_shop_normal_plant_01_112",             0,  2,  0 },
    { ITEM(NORMAL_PLANT_SUMMER),          "icon_shop_normal_plant_02_112",             0,  2,  0 },
    { ITEM(UNDEAD_PLANT_SPRING),          "icon_shop_undead_plant_01_112",             0,  2,  0 },
    { ITEM(UNDEAD_PLANT_SUMMER),          "icon_shop_undead_plant_02_112",             0,  3,  0 },
    { ITEM(STONE_PLANT_SPRING),           "icon_shop_stone_plant_01_112",              0,  2,  0 },
    { ITEM(STONE_PLANT_SUMMER),           "icon_shop_stone_plant_02_112",              0,  2,  0 },
    { ITEM(FIRE_PLANT_SPRING),            "icon_shop_fire_plant_01_112",               0,  2,  0 },
    { ITEM(FIRE_PLANT_SUMMER),            "icon_shop_fire_plant_02_112",               0,  3,  0 },
    { ITEM(MONSTER_BOSS_ORC),             "icon_daily_boss_1c_112",                    0,  1,  0 },
    { ITEM(MONSTER_BOSS_MUMMY),           "icon_daily_boss_2c_112",                    0,  1,  0 },
    { ITEM(MONSTER_BOSS_GOLEM),           "icon_daily_boss_4c_112",                    0,  1,  0 },
    { ITEM(MONSTER_BOSS_DRAGON),          "icon_daily_boss_3c_112",                    0,  1,  0 },
    { ITEM(MONSTER_BOSS_MUMMY_ADVANCED),  "icon_daily_boss_5c_112",                    0,  1,  0 },
    { ITEM(MONSTER_BOSS_GOLEM_ADVANCED),  "icon_daily_boss_6c_112",                    0,  1,  0 },
    { ITEM(VILLAIN_HUMAN_WARRIOR),        "icon_shop_human_warrior_112",               0,  1,  0 },
    { ITEM(VILLAIN_HUMAN_MAGE),           "icon_shop_human_mage_112",                  0,  1,  0 },
    { ITEM(VILLAIN_ELF_ARCHER),           "icon_shop_elf_archer_112",                  0,  1,  0 },
    { ITEM(VILLAIN_ELF_MAGE),             "icon_shop_elf_mage_112",                    0,  1,  0 },
    { ITEM(VILLAIN_DWARF_WARRIOR),        "icon_shop_dwarf_warrior_112",               0,  1,  0 },
    { ITEM(VILLAIN_DWARF_ARCHER),         "icon_shop_dwarf_archer_112",                0,  1,  0 },
    { ITEM(JUNK_GOBLET),                  "icon_shop_loot1_112",                       0,  6, 20 },
    { ITEM(JUNK_CROWN),                   "icon_shop_loot2_112",                       0,  6, 20 },
    { ITEM(JUNK_CHEST),                   "icon_shop_loot3_112",                       0,  2, 40 },
    { ITEM(JUNK_CHEST_IMPROVED),          "icon_shop_loot4_112",                       0,  2, 50 },
    { ITEM(JUNK_GOLD_BAG),                "icon_shop_loot5_112",                       0,  6, 20 },
    { ITEM(JUNK_GOLD_BAG_IMPROVED),       "icon_shop_loot6_112",                       0,  6, 24 },
    { ITEM(JUNK_GIFT),                    "icon_shop_present_2_112",                   0,  4, 50 },
    { ITEM(MIMIC_CHEST),                  "icon_shop_chest_mimic_112",                 0,  2, 10 },
    { ITEM(UNICORN_FOOD),                 "icon_shop_candy_2_112",                     0,  1,  0 },
};

// The kinds here also have a row in ITEMS, which holds their icon, stack size and loot points;
// this table adds the fighting values. The improved skeleton, zombie, mummy, golem and fire dragon
// differ from the plain ones only in the chance, 0.6 instead of 0.4. Rows with the effect NONE
// have a chance of 0. The plant rows hold 1.0 or 5.0, so effectChance can't be read as a share
// between 0 and 1 throughout. MIMIC_CHEST stands last because its kind follows the villains, and
// moving it up to the monsters would break the search.
constexpr MonsterRow MONSTERS[] = {
    // kind                                         hp,  xp, damage, effect, chance
    { InventoryItem::MONSTER_RAT,                   25,  50,  5, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MONSTER_GOBLIN,                50,  50, 10, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MONSTER_ORC,                  125,  60, 25, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MONSTER_IMP,                   75,  50, 20, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MONSTER_SKELETON,              75,  50, 20, MonsterSpecialEffect::DISEASE,            0.4f },
    { InventoryItem::MONSTER_SKELETON_IMPROVED,     75,  50, 20, MonsterSpecialEffect::DISEASE,            0.6f },
    { InventoryItem::MONSTER_ZOMBIE,               125,  60, 20, MonsterSpecialEffect::DISEASE,            0.4f },
    { InventoryItem::MONSTER_ZOMBIE_IMPROVED,      125,  60, 20, MonsterSpecialEffect::DISEASE,            0.6f },
    { InventoryItem::MONSTER_MUMMY,                100,  50, 20, MonsterSpecialEffect::DISEASE,            0.4f },
    { InventoryItem::MONSTER_MUMMY_IMPROVED,       100,  50, 20, MonsterSpecialEffect::DISEASE,            0.6f },
    { InventoryItem::MONSTER_GARGOYLE,             100,  60, 25, MonsterSpecialEffect::BONE_FRACTURE,      0.4f },
    { InventoryItem::MONSTER_GOLEM,                150,  70, 30, MonsterSpecialEffect::BONE_FRACTURE,      0.4f },
    { InventoryItem::MONSTER_GOLEM_IMPROVED,       150,  70, 30, MonsterSpecialEffect::BONE_FRACTURE,      0.6f },
    { InventoryItem::MONSTER_TROLL,                125,  60, 25, MonsterSpecialEffect::BONE_FRACTURE,      0.4f },
    { InventoryItem::MONSTER_FIRE_ELEMENT,          75,  50, 20, MonsterSpecialEffect::BURN,               0.4f },
    { InventoryItem::MONSTER_FIRE_DEMON,           100,  60, 30, MonsterSpecialEffect::BURN,               0.4f },
    { InventoryItem::MONSTER_FIRE_DRAGON,          150,  80, 40, MonsterSpecialEffect::BURN,               0.4f },
    { InventoryItem::MONSTER_FIRE_DRAGON_IMPROVED, 150,  80, 40, MonsterSpecialEffect::BURN,               0.6f },
    { InventoryItem::NORMAL_PLANT_SPRING,           30, 160, 20, MonsterSpecialEffect::PLANT_NEED_DRINK,   5.0f },
    { InventoryItem::NORMAL_PLANT_SUMMER,           30, 160, 20, MonsterSpecialEffect::PLANT_NEED_FOOD,    5.0f },
    { InventoryItem::UNDEAD_PLANT_SPRING,           30, 180, 20, MonsterSpecialEffect::PLANT_TRAINING,     5.0f },
    { InventoryItem::UNDEAD_PLANT_SUMMER,           30, 180, 20, MonsterSpecialEffect::PLANT_DISEASE,      1.0f },
    { InventoryItem::STONE_PLANT_SPRING,            35, 160, 25, MonsterSpecialEffect::PLANT_BREAK_WEAPON, 1.0f },
    { InventoryItem::STONE_PLANT_SUMMER,            35, 160, 25, MonsterSpecialEffect::PLANT_BREAK_ARMOR,  1.0f },
    { InventoryItem::FIRE_PLANT_SPRING,             30, 160, 30, MonsterSpecialEffect::PLANT_BURN,         1.0f },
    { InventoryItem::FIRE_PLANT_SUMMER,             30, 160, 30, MonsterSpecialEffect::PLANT_NEED_POTION,  1.0f },
    { InventoryItem::MONSTER_BOSS_ORC,             250, 150, 25, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MONSTER_BOSS_MUMMY,           250, 175, 25, MonsterSpecialEffect::DISEASE,            0.6f },
    { InventoryItem::MONSTER_BOSS_GOLEM,           300, 200, 30, MonsterSpecialEffect::BONE_FRACTURE,      0.6f },
    { InventoryItem::MONSTER_BOSS_DRAGON,          300, 225, 40, MonsterSpecialEffect::BURN,               0.6f },
    { InventoryItem::MONSTER_BOSS_MUMMY_ADVANCED,  350, 250, 40, MonsterSpecialEffect::DISEASE,            0.68f },
    { InventoryItem::MONSTER_BOSS_GOLEM_ADVANCED,  350, 250, 40, MonsterSpecialEffect::BONE_FRACTURE,      0.68f },
    { InventoryItem::VILLAIN_HUMAN_WARRIOR,        500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::VILLAIN_HUMAN_MAGE,           500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::VILLAIN_ELF_ARCHER,           500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::VILLAIN_ELF_MAGE,             500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::VILLAIN_DWARF_WARRIOR,        500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::VILLAIN_DWARF_ARCHER,         500, 500, 50, MonsterSpecialEffect::NONE,               0.0f },
    { InventoryItem::MIMIC_CHEST,                   25,  10,  5, MonsterSpecialEffect::NONE,               0.0f },
};

// Each row sets just one of the two chances and leaves the other at 0: the improved potions cause
// thirst, the cursed goods break. For example, WEAPON_SWORD_CURSED has 0.28 for breaking and 0 for
// thirst, while POTION_MANA_IMPROVED has 0 and 0.25. The table is sparse, so a kind that isn't
// listed has no flaw row at all rather than a row of zeros. A new row must go to its place in the
// order of the kinds, not simply to the end.
constexpr FlawRow FLAWS[] = {
    // kind                                  breaks, thirst
    { InventoryItem::POTION_MANA_IMPROVED,     0.0f, 0.25f },
    { InventoryItem::POTION_STAMINA_IMPROVED,  0.0f, 0.25f },
    { InventoryItem::WEAPON_SWORD_CURSED,     0.28f, 0.0f },
    { InventoryItem::WEAPON_AXE_CURSED,       0.28f, 0.0f },
    { InventoryItem::STAFF_ICE_CURSED,        0.37f, 0.0f },
    { InventoryItem::STAFF_FIRE_CURSED,       0.37f, 0.0f },
    { InventoryItem::ARMOR_LIGHT_CURSED,      0.37f, 0.0f },
    { InventoryItem::ARMOR_MEDIUM_CURSED,     0.37f, 0.0f },
    { InventoryItem::ARMOR_HEAVY_CURSED,      0.37f, 0.0f },
};

// The start value is not a relic itself but the number just before grade 1, so the six grades of a
// family are start + 1 to start + 6. The name does double duty: it is the key for the title, and
// with "_DESC" added it is the key for the description. The effect comes from PlayerData, and the
// description multiplies it by the item's level, so an effect of 5 at level 3 would read as 15.
// FindRelicRow scans this table from the top, so it doesn't depend on sorted rows.
constexpr RelicRow RELICS[] = {
    { InventoryItem::START_RELIC_SHIELD,  "RELIC_SHIELD",  "shield",  PlayerData::RELIC_EFFECT_SHIELD },
    { InventoryItem::START_RELIC_SCEPTER, "RELIC_SCEPTER", "scepter", PlayerData::RELIC_EFFECT_SCEPTER },
    { InventoryItem::START_RELIC_GLOVE,   "RELIC_GLOVES",  "glove",   PlayerData::RELIC_EFFECT_GLOVES },
    { InventoryItem::START_RELIC_BOOK,    "RELIC_BOOK",    "book",    PlayerData::RELIC_EFFECT_BOOK },
    { InventoryItem::START_RELIC_QUIVER,  "RELIC_QUIVER",  "quiver",  PlayerData::RELIC_EFFECT_QUIVER },
    { InventoryItem::START_RELIC_HELMET,  "RELIC_HELMET",  "helmet",  PlayerData::RELIC_EFFECT_HELMET },
};

// clang-format on

namespace
{
// Shared by the three sorted tables, which have different row types but all begin with a kind. The
// table is taken by reference, so it stays an array with a known end and the result points into
// the table itself. Passing it by value would turn it into a bare pointer without a length. The
// return type follows from the row type, for example const FlawRow* for FLAWS.
template <class Table>
auto FindRow(const Table& table, InventoryItem kind)
{
    // The empty braces choose the default "less" comparison, and the lambda makes the search
    // compare only the kind of a row. The result is the first row whose kind is not below the
    // wanted one, which is not yet a match. On a table out of order the halving may skip the right
    // row, and an existing kind would then seem to have none.
    const auto row = std::ranges::lower_bound(table, kind, {}, [](const auto& r) { return r.kind; });
    // The end has to be ruled out before the row is read. Looking for UNICORN_FOOD in MONSTERS
    // runs past MIMIC_CHEST to the end, where there is no row to read. Looking for WEAPON_SWORD in
    // FLAWS stops at WEAPON_SWORD_CURSED, the next higher kind, and only the second test turns
    // that into null.
    return row != std::end(table) && row->kind == kind ? row : nullptr;
}
}

// Relic kinds have no row in ITEMS, so they give null here and must be asked for through
// FindRelicRow. A row that is found can still have a null icon, as POTION_LOVE does, so check both
// before using the icon. Prices are 0 from MONSTER_RAT on, and loot points are above 0 only for
// the JUNK kinds and MIMIC_CHEST.
const ItemRow* FindItemRow(InventoryItem kind)
{
    return FindRow(ITEMS, kind);
}

// A result that isn't null doesn't prove that the kind is an ordinary monster: plants, bosses,
// villains and MIMIC_CHEST have rows here too. The values are those of level 1, so a caller that
// wants a higher level has to scale them itself.
const MonsterRow* FindMonsterRow(InventoryItem kind)
{
    return FindRow(MONSTERS, kind);
}

// Null is the normal answer for goods without a side effect, so callers must test for it before
// reading a chance. Of the potions, for example, only the improved mana and stamina potions have a
// row.
const FlawRow* FindFlawRow(InventoryItem kind)
{
    return FindRow(FLAWS, kind);
}

// Also serves as the test for whether a kind is a relic, which is how GetItemName and
// GetItemDescription use it. The row describes the whole family, so the same pointer comes back
// for grade 1 and grade 6; the grade has to be worked out separately with RelicGrade.
const RelicRow* FindRelicRow(InventoryItem kind)
{
    // The distance from the start must be 1 to 6. A kind 3 above a start matches that family with
    // grade 3, the start itself gives 0 and is refused, and a kind below the start gives a
    // negative number and is refused too. Starts must lie at least six apart, or two families
    // would claim the same kind and the earlier row would win.
    for (const RelicRow& row : RELICS)
        if (const int grade = static_cast<int>(kind) - static_cast<int>(row.start); grade >= 1 && grade <= 6)
            return &row;
    // Reached when no family covers the kind, which is the usual case for goods, monsters and
    // loot.
    return nullptr;
}

// Takes the grade from the last decimal digit of the kind's number, without looking at RELICS.
// That agrees with the distance used in FindRelicRow only while each family starts at a multiple
// of 10: with a start at 210, kind 213 gives 3 both ways, but with a start at 215, kind 218 would
// give 8 here and 3 there. Keep this in mind when numbering a new family.
int RelicGrade(InventoryItem kind)
{
    // Other kinds get a digit too, and it means nothing. Call this only after FindRelicRow has
    // found a row, because RelicName uses the grade as an index into six names, and 0 or 7 would
    // read outside them.
    return static_cast<int>(kind) % 10;
}

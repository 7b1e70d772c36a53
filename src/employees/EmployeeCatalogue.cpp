/*
 * Turns a constant table with one row per employee into EmployeeData objects. FillEmployeeList
 * walks the table in its order, leaves out rows whose id lies above the limit of the running
 * edition, and hands the others to MakeEmployee. That creates the employee with its skills first,
 * then adds portrait and text keys, the buildings it may work in, and the ways to obtain it. Names
 * and descriptions are passed on as keys, which EmployeeData looks up when a text is wanted.
 */
#include "core/GameManager.h"
#include "employees/EmployeeManager.h"

using enum Skills;
using enum BuildingType;

namespace
{
// The numeric values matter: Create takes the quality as an int, and EmployeeData compares it with
// its QUALITY_ constants, indexes the unlock costs with it and builds sort numbers from it. Keep
// the order and the start at 0, so that COMMON picks the first cost, 100, and ROYAL the fifth,
// 500.
enum Quality
{
    // These rows have one or two skills, and the training formula treats the two cases apart. The
    // highest level is 30.
    COMMON,
    // These rows have three skills, and the highest level is 40.
    RARE,
    // Three skills are followed by a power in the fourth place, where HasLegendaryPower looks for
    // it. The highest level is 50.
    LEGENDARY,
    // Laid out like LEGENDARY and with the same highest level, but the cost by quality is 500
    // instead of 200.
    LEGENDARY_PLUS,
    // These rows have a single skill and the castle as workplace. When numbers are mended after
    // loading, royalMaxLevel, which is 10 or 1, caps the level instead of the limit by quality.
    ROYAL
};
// MakeEmployee turns this into a number of free cards: HIRE gives 0 and FREE gives 1.
enum Arrival
{
    HIRE,
    FREE
};

// A marker for the workplace column and not a building to work in. MakeEmployee catches it before
// AddQualification is reached and opens the seven shops listed in AddAllServiceQualification
// instead. Rows that use it hold service skills and, for legendary employees, a power, but no
// production skills.
constexpr BuildingType ALL_SHOPS = BuildingType::MAX;

// Rows are filled by position, so a new field belongs at the end and needs a default, or every row
// has to change. The last two fields have defaults, which is why ordinary rows stop after the
// skills.
struct EmployeeRow
{
    // Becomes uniqueID and part of the text keys, so a changed id needs changed texts as well. It
    // is no index into the table: 32 and 53 are unused, so id 33 stands at index 32 and id 54 at
    // index 52. Ids rise from row to row without duplicates.
    int id;
    Quality quality;
    // Collecting replaces these two markers with a real level: id 99, listed with 998, then counts
    // as level 4, and id 90, listed with 999, as level 30.
    int minLevel; // 998 and 999: no city level brings them
    Gender gender;
    // Also picks the colour and the sort position from QUALIFICATIONS in EmployeeData.cpp. A
    // building without an entry there would still be added as a qualification, but colour and
    // position would stay as they were.
    BuildingType workplace;
    // Only the last part of the file name. "armor_01" ends up as
    // "EmployeeCardPortraits/portrait_employee_armor_01" for the card and
    // "Employee/portrait_employee_armor_01_shop" for the shop. The numbers need not follow the
    // ids: 73 uses castle_08 and 74 uses castle_07.
    const char* portrait;
    Arrival arrival; // free employees come by themselves when the city reaches their level
    // The order counts, because the position becomes the skill slot. Earlier service skills are
    // the ones left switched on at the start, and a legendary power has to be fourth. As vectors
    // are filled at run time, the table must not be read by static initialisers of other source
    // files.
    std::vector<Skills> skills;
    // Any value but NONE makes the instant unlock cost honor points. IsInSeasonShop knows
    // HALLOWEEN_2020 and WINTER_2020, so an employee of another season needs a case there before
    // that method reports it.
    Season season = Season::NONE;
    // Comes after the season, so a botanist's row has to spell out Season::NONE to reach it. The
    // instant unlock takes dark flowers while the player's current season matches and diamonds
    // otherwise.
    SeasonType seeds = SeasonType::NONE; // season of a botanist
};

// clang-format off

const EmployeeRow EMPLOYEES[] = {
    {  0, COMMON,           1, Gender::FEMALE,  POTION_SHOP,  "sister_in_law",  FREE, { CREATE_HEALTH_POTION } },
    {  1, COMMON,           1, Gender::MALE,    GOBLIN_FARM,  "brother",        FREE, { CREATE_MONSTER_GOBLIN } },
    {  2, COMMON,           2, Gender::MALE,    JUNK_FACTORY, "nephew",         FREE, { CREATE_JUNK_GOBLET } },
    {  3, COMMON,           2, Gender::FEMALE,  TAVERN,       "sister",         FREE, { CREATE_MEAT, CREATE_BEER } },
    {  4, COMMON,           3, Gender::MALE,    ARMOR_SMITH,  "armor_01",       FREE, { CREATE_LIGHT_ARMOR } },
    {  5, COMMON,           4, Gender::MALE,    GRAVEYARD,    "graveyard_01",   HIRE, { CREATE_MONSTER_SKELETON, CREATE_MONSTER_ZOMBIE } },
    {  6, LEGENDARY,        4, Gender::FEMALE,  POTION_SHOP,  "potions_02",     HIRE, { CREATE_STAMINA_POTION_IMPROVED, CREATE_LEVEL_UP_POTION, CREATE_MANA_POTION_IMPROVED, SPECIAL_LOVE_POTION } },
    {  7, COMMON,           4, Gender::MALE,    ARMOR_SMITH,  "armor_02",       HIRE, { CREATE_MEDIUM_ARMOR, CREATE_HEAVY_ARMOR } },
    {  8, RARE,             4, Gender::FEMALE,  TAVERN,       "restaurant_02",  HIRE, { CREATE_MEAT, CREATE_BEER, CREATE_SNACK } },
    {  9, COMMON,          18, Gender::MALE,    ALL_SHOPS,    "service_04",     HIRE, { SERVICE_PRODUCTION, SERVICE_CUSTOMER } },
    { 10, COMMON,           5, Gender::FEMALE,  WEAPON_SMITH, "weapon_01",      FREE, { CREATE_SWORD, CREATE_AXE } },
    { 11, COMMON,           5, Gender::FEMALE,  MAGIC_SHOP,   "magic_01",       FREE, { CREATE_STAFF_ICE } },
    { 12, COMMON,           5, Gender::MALE,    POTION_SHOP,  "potions_03",     HIRE, { CREATE_MANA_POTION, CREATE_STAMINA_POTION } },
    { 13, RARE,             5, Gender::FEMALE,  GOBLIN_FARM,  "goblin_02",      HIRE, { CREATE_MONSTER_GOBLIN, CREATE_MONSTER_ORC, CREATE_MONSTER_IMP } },
    { 14, COMMON,           6, Gender::MALE,    ALL_SHOPS,    "service_01",     HIRE, { SERVICE_MONEY, SERVICE_CUSTOMER } },
    { 15, COMMON,           6, Gender::MALE,    POTION_SHOP,  "potions_04",     FREE, { CREATE_HEALTH_POTION, CREATE_STAMINA_POTION } },
    { 16, LEGENDARY,        6, Gender::MALE,    TAVERN,       "restaurant_03",  HIRE, { CREATE_MEAT_IMPROVED, CREATE_BEER_IMPROVED, SERVICE_CUSTOMER, SPECIAL_MONSTER_FOOD } },
    { 17, COMMON,           6, Gender::FEMALE,  JUNK_FACTORY, "junk_02",        HIRE, { CREATE_JUNK_CHEST, CREATE_JUNK_GOLD_BAG } },
    { 18, RARE,             6, Gender::MALE,    WEAPON_SMITH, "weapons_02",     HIRE, { CREATE_AXE_CURSED, CREATE_CROSSBOW, SERVICE_MONEY } },
    { 19, RARE,             6, Gender::MALE,    MAGIC_SHOP,   "magic_02",       HIRE, { CREATE_STAFF_LIGHTNING, CREATE_STAFF_FIRE, SERVICE_PRODUCTION } },
    { 20, COMMON,           7, Gender::FEMALE,  TEMPLE,       "temple_01",      FREE, { CREATE_CURE_DISEASE, BLESS_HERO_ELF } },
    { 21, RARE,             7, Gender::MALE,    ARMOR_SMITH,  "armor_03",       HIRE, { CREATE_LIGHT_ARMOR, CREATE_MEDIUM_ARMOR, CREATE_HEAVY_ARMOR_IMPROVED } },
    { 22, LEGENDARY,        7, Gender::MALE,    GRAVEYARD,    "graveyard_02",   HIRE, { CREATE_MONSTER_SKELETON_IMPROVED, CREATE_MONSTER_ZOMBIE_IMPROVED, CREATE_MONSTER_MUMMY_IMPROVED, SPECIAL_DOUBLE_DISEASE } },
    { 23, COMMON,           7, Gender::FEMALE,  WEAPON_SMITH, "weapons_03",     HIRE, { CREATE_BOW, SERVICE_PRODUCTION } },
    { 24, COMMON,           7, Gender::MALE,    MAGIC_SHOP,   "magic_03",       HIRE, { CREATE_STAFF_ICE, CREATE_STAFF_FIRE } },
    { 25, COMMON,          23, Gender::DIVERSE, ALL_SHOPS,    "service_05",     HIRE, { SERVICE_MONEY } },
    { 26, RARE,             8, Gender::MALE,    POTION_SHOP,  "potions_05",     FREE, { CREATE_HEALTH_POTION, CREATE_MANA_POTION, CREATE_LEVEL_UP_POTION } },
    { 27, COMMON,          17, Gender::MALE,    TAVERN,       "restaurant_06",  HIRE, { CREATE_BOOZE } },
    { 28, RARE,             8, Gender::MALE,    JUNK_FACTORY, "junk_03",        HIRE, { CREATE_JUNK_CROWN, CREATE_JUNK_GOLD_BAG, CREATE_JUNK_CHEST_IMPROVED } },
    { 29, LEGENDARY,        8, Gender::MALE,    WEAPON_SMITH, "weapons_04",     HIRE, { CREATE_SWORD_CURSED, CREATE_AXE_CURSED, CREATE_CROSSBOW_CURSED, SPECIAL_ALL_WEAPONS_CURSED } },
    { 30, COMMON,           8, Gender::FEMALE,  TEMPLE,       "temple_02",      HIRE, { BLESS_HERO_HUMAN, SERVICE_PRODUCTION } },
    { 31, COMMON,           9, Gender::MALE,    GOBLIN_FARM,  "goblin_03",      HIRE, { CREATE_MONSTER_ORC, SERVICE_PRODUCTION } },
    { 33, COMMON,           9, Gender::FEMALE,  GRAVEYARD,    "graveyard_03",   HIRE, { CREATE_MONSTER_ZOMBIE, CREATE_MONSTER_MUMMY } },
    { 34, RARE,             9, Gender::MALE,    TEMPLE,       "temple_03",      HIRE, { CREATE_CURE_BONE_FRACTURE, SERVICE_MONEY, SERVICE_CUSTOMER } },
    { 35, RARE,             9, Gender::MALE,    TRAINER,      "trainer_01",     FREE, { TRAIN_MAGIC, TRAIN_MELEE, SERVICE_MONEY } },
    { 36, LEGENDARY,        9, Gender::MALE,    ALL_SHOPS,    "service_02",     HIRE, { SERVICE_CUSTOMER, SERVICE_MONEY, SERVICE_PRODUCTION, SPECIAL_DOUBLE_SERVICE } },
    { 37, LEGENDARY,       10, Gender::FEMALE,  ARMOR_SMITH,  "armor_04",       HIRE, { CREATE_LIGHT_ARMOR_IMPROVED, CREATE_MEDIUM_ARMOR_IMPROVED, CREATE_HEAVY_ARMOR_IMPROVED, SPECIAL_NO_PRODUCTION_PRICE } },
    { 38, RARE,            10, Gender::FEMALE,  WEAPON_SMITH, "weapons_05",     HIRE, { CREATE_BOW_IMPROVED, SERVICE_CUSTOMER, SERVICE_MONEY } },
    { 39, COMMON,          10, Gender::MALE,    TRAINER,      "trainer_02",     HIRE, { TRAIN_RANGED } },
    { 40, COMMON,          10, Gender::MALE,    TEMPLE,       "temple_04",      HIRE, { CREATE_CURE_BONE_FRACTURE, BLESS_HERO_DWARF } },
    { 41, COMMON,          10, Gender::FEMALE,  QUARRY,       "stonepit_01",    FREE, { CREATE_MONSTER_GARGOYLE, SERVICE_PRODUCTION } },
    { 42, RARE,            11, Gender::FEMALE,  POTION_SHOP,  "potions_06",     HIRE, { CREATE_HEALTH_POTION_IMPROVED, CREATE_MANA_POTION, CREATE_STAMINA_POTION } },
    { 43, COMMON,          11, Gender::MALE,    TAVERN,       "restaurant_04",  FREE, { CREATE_BEER, CREATE_BOOZE } },
    { 44, RARE,            11, Gender::FEMALE,  TRAINER,      "trainer_03",     HIRE, { TRAIN_MELEE, TRAIN_RANGED, TRAIN_MAGIC } },
    { 45, RARE,            11, Gender::MALE,    QUARRY,       "stonepit_02",    HIRE, { CREATE_MONSTER_GARGOYLE, CREATE_MONSTER_TROLL, CREATE_MONSTER_GOLEM_IMPROVED } },
    { 46, COMMON,          12, Gender::MALE,    WEAPON_SMITH, "weapons_06",     HIRE, { CREATE_BOW, CREATE_CROSSBOW } },
    { 47, RARE,            12, Gender::FEMALE,  MAGIC_SHOP,   "magic_04",       HIRE, { CREATE_STAFF_LIGHTNING, CREATE_STAFF_FIRE, CREATE_STAFF_ICE } },
    { 48, LEGENDARY,       12, Gender::MALE,    TEMPLE,       "temple_05",      HIRE, { BLESS_HERO_ALL, CREATE_CURE_DISEASE, CREATE_CURE_BURN, SPECIAL_BLESS_ALL } },
    { 49, COMMON,          12, Gender::MALE,    FIRE_PIT,     "firepit_01",     FREE, { CREATE_MONSTER_FIRE_ELEMENT, CREATE_MONSTER_FIRE_DEMON } },
    { 50, RARE,            13, Gender::FEMALE,  JUNK_FACTORY, "junk_04",        FREE, { CREATE_JUNK_GOBLET, CREATE_JUNK_CROWN, CREATE_JUNK_GOLD_BAG_IMPROVED } },
    { 51, COMMON,          13, Gender::FEMALE,  QUARRY,       "stonepit_03",    HIRE, { CREATE_MONSTER_TROLL, CREATE_MONSTER_GOLEM } },
    { 52, RARE,            13, Gender::FEMALE,  FIRE_PIT,     "firepit_02",     HIRE, { CREATE_MONSTER_FIRE_ELEMENT, CREATE_MONSTER_FIRE_DEMON, CREATE_MONSTER_FIRE_DRAGON } },
    { 54, RARE,            14, Gender::FEMALE,  TEMPLE,       "temple_06",      FREE, { CREATE_CURE_DISEASE, CREATE_CURE_BONE_FRACTURE, CREATE_CURE_BURN } },
    { 55, COMMON,          14, Gender::MALE,    TRAINER,      "trainer_04",     HIRE, { TRAIN_MELEE, TRAIN_MAGIC } },
    { 56, LEGENDARY,       14, Gender::FEMALE,  FIRE_PIT,     "firepit_03",     HIRE, { CREATE_MONSTER_FIRE_ELEMENT, CREATE_MONSTER_FIRE_DRAGON, CREATE_MONSTER_FIRE_DRAGON_IMPROVED, SPECIAL_IMPROVED_DRAGON } },
    { 57, RARE,            15, Gender::FEMALE,  TRAINER,      "trainer_05",     FREE, { TRAIN_MELEE, TRAIN_RANGED, SERVICE_CUSTOMER } },
    { 58, COMMON,          15, Gender::MALE,    FIRE_PIT,     "firepit_04",     HIRE, { CREATE_MONSTER_FIRE_DEMON, SERVICE_PRODUCTION } },
    { 59, COMMON,          15, Gender::MALE,    ALL_SHOPS,    "service_03",     HIRE, { SERVICE_PRODUCTION, SERVICE_MONEY } },
    { 60, COMMON,          16, Gender::FEMALE,  GRAVEYARD,    "graveyard_04",   HIRE, { CREATE_MONSTER_SKELETON_PLUS_1_STACK, SERVICE_PRODUCTION } },
    { 61, COMMON,          19, Gender::MALE,    TAVERN,       "restaurant_05",  FREE, { CREATE_MEAT_PLUS_1_STACK, CREATE_SNACK } },
    { 62, COMMON,          20, Gender::MALE,    JUNK_FACTORY, "junk_05",        FREE, { CREATE_JUNK_CROWN_PLUS_1_STACK, SERVICE_PRODUCTION } },
    { 63, COMMON,          21, Gender::MALE,    TRAINER,      "trainer_06",     FREE, { TRAIN_MAGIC, SERVICE_PRODUCTION } },
    { 64, COMMON,          22, Gender::MALE,    WEAPON_SMITH, "weapons_07",     FREE, { CREATE_SWORD_CURSED } },
    { 65, LEGENDARY,       16, Gender::FEMALE,  MAGIC_SHOP,   "magic_05",       FREE, { CREATE_MAGIC_AMULET, CREATE_MAGIC_RING, SERVICE_MONEY, SPECIAL_EXTRA_GOLD } },
    { 66, COMMON,          17, Gender::DIVERSE, MAGIC_SHOP,   "magic_06",       HIRE, { CREATE_MAGIC_RING, SERVICE_CUSTOMER } },
    { 67, ROYAL,           20, Gender::FEMALE,  CASTLE,       "castle_01",      FREE, { ROYAL_UNICORN_TRAINING } },
    { 68, ROYAL,           21, Gender::MALE,    CASTLE,       "castle_02",      FREE, { ROYAL_AUTO_MOVE } },
    { 69, ROYAL,           22, Gender::FEMALE,  CASTLE,       "castle_03",      FREE, { ROYAL_SUPER_HERO } },
    { 70, ROYAL,           28, Gender::FEMALE,  CASTLE,       "castle_04",      FREE, { ROYAL_CAT_LADY } },
    { 71, ROYAL,           23, Gender::FEMALE,  CASTLE,       "castle_05",      FREE, { ROYAL_THIEF } },
    { 72, ROYAL,           24, Gender::MALE,    CASTLE,       "castle_06",      FREE, { ROYAL_CUSTOMER } },
    { 73, ROYAL,           25, Gender::MALE,    CASTLE,       "castle_08",      FREE, { ROYAL_COMBAT } },
    { 74, ROYAL,           25, Gender::MALE,    CASTLE,       "castle_07",      FREE, { ROYAL_LOOT } },
    { 75, ROYAL,           26, Gender::FEMALE,  CASTLE,       "castle_09",      FREE, { ROYAL_TREASURE_UNLOCK } },
    { 76, ROYAL,           27, Gender::MALE,    CASTLE,       "castle_10",      FREE, { ROYAL_REUSE_MEDCINE } },
    { 77, ROYAL,           30, Gender::FEMALE,  CASTLE,       "castle_11",      FREE, { ROYAL_FEMALE } },
    { 78, LEGENDARY_PLUS,  11, Gender::MALE,    JUNK_FACTORY, "junk_06",        HIRE, { CREATE_JUNK_UNICORN_FOOD, CREATE_JUNK_GIFTS, SERVICE_PRODUCTION, SPECIAL_POWER_OF_THE_REINDEER } },
    { 79, LEGENDARY_PLUS,  18, Gender::DIVERSE, ARMOR_SMITH,  "armor_05",       HIRE, { CREATE_LIGHT_ARMOR_CURSED, CREATE_MEDIUM_ARMOR_CURSED, CREATE_HEAVY_ARMOR_CURSED, SPECIAL_FASTER_ARMOR_BUILDING_SPECIAL } },
    { 80, LEGENDARY_PLUS,  18, Gender::MALE,    WEAPON_SMITH, "weapons_08",     HIRE, { CREATE_SWORD_IMPROVED, CREATE_AXE_IMPROVED, CREATE_CROSSBOW_IMPROVED, SPECIAL_LARGER_WEAPON_BUILDING_SPECIAL } },
    { 81, LEGENDARY_PLUS,  18, Gender::MALE,    MAGIC_SHOP,   "magic_07",       HIRE, { CREATE_STAFF_ICE_CURSED, CREATE_STAFF_FIRE_CURSED, SERVICE_MONEY, SPECIAL_ADVANCED_MAGIC_BUILDING_SPECIAL } },
    { 82, LEGENDARY_PLUS,  18, Gender::FEMALE,  TEMPLE,       "temple_07",      HIRE, { BLESS_HERO_ALL, SERVICE_MONEY, SERVICE_PRODUCTION, SPECIAL_FASTER_TEMPLE_BUILDING_SPECIAL } },
    { 83, LEGENDARY_PLUS,  21, Gender::MALE,    TAVERN,       "restaurant_07",  HIRE, { CREATE_BOOZE, CREATE_SNACK, SERVICE_MONEY, SPECIAL_FOOD_PRODUCTION } },
    { 84, LEGENDARY_PLUS,  22, Gender::FEMALE,  POTION_SHOP,  "potions_07",     HIRE, { SERVICE_MONEY, SERVICE_PRODUCTION, SERVICE_CUSTOMER, SPECIAL_POTION_SERVICE } },
    { 85, LEGENDARY_PLUS,  23, Gender::FEMALE,  TRAINER,      "trainer_07",     HIRE, { TRAIN_UNIVERSAL, SERVICE_MONEY, SERVICE_PRODUCTION, SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL } },
    { 86, COMMON,          12, Gender::FEMALE,  ALL_SHOPS,    "service_06",     HIRE, { SERVICE_CUSTOMER }, Season::HALLOWEEN_2020 },
    { 87, COMMON,          12, Gender::MALE,    JUNK_FACTORY, "junk_07",        HIRE, { CREATE_MIMIC_CHEST }, Season::HALLOWEEN_2020 },
    { 88, COMMON,          12, Gender::DIVERSE, ALL_SHOPS,    "service_07",     HIRE, { SERVICE_MONEY }, Season::WINTER_2020 },
    { 89, ROYAL,           29, Gender::DIVERSE, CASTLE,       "castle_12",      FREE, { ROYAL_DRAGON } },
    { 90, RARE,           999, Gender::MALE,    ALL_SHOPS,    "service_08",     HIRE, { SERVICE_CUSTOMER, SERVICE_PRODUCTION, SERVICE_MONEY } },
    { 91, COMMON,          16, Gender::MALE,    BOTANIST,     "botanic_01",     FREE, { CREATE_NORMAL_PLANT_SPRING }, Season::NONE, SeasonType::SPRING },
    { 92, COMMON,          16, Gender::FEMALE,  BOTANIST,     "botanic_02",     HIRE, { CREATE_UNDEAD_PLANT_SPRING }, Season::NONE, SeasonType::SPRING },
    { 93, COMMON,          16, Gender::MALE,    BOTANIST,     "botanic_03",     HIRE, { CREATE_STONE_PLANT_SPRING }, Season::NONE, SeasonType::SPRING },
    { 94, COMMON,          16, Gender::FEMALE,  BOTANIST,     "botanic_04",     HIRE, { CREATE_FIRE_PLANT_SPRING }, Season::NONE, SeasonType::SPRING },
    { 95, COMMON,          16, Gender::FEMALE,  BOTANIST,     "botanic_05",     FREE, { CREATE_NORMAL_PLANT_SUMMER }, Season::NONE, SeasonType::SUMMER },
    { 96, COMMON,          16, Gender::MALE,    BOTANIST,     "botanic_07",     HIRE, { CREATE_UNDEAD_PLANT_SUMMER }, Season::NONE, SeasonType::SUMMER },
    { 97, COMMON,          16, Gender::MALE,    BOTANIST,     "botanic_08",     HIRE, { CREATE_STONE_PLANT_SUMMER }, Season::NONE, SeasonType::SUMMER },
    { 98, COMMON,          16, Gender::FEMALE,  BOTANIST,     "botanic_06",     HIRE, { CREATE_FIRE_PLANT_SUMMER }, Season::NONE, SeasonType::SUMMER },
    { 99, LEGENDARY,      998, Gender::DIVERSE, ALL_SHOPS,    "service_09",     HIRE, { SERVICE_CUSTOMER, SERVICE_PRODUCTION, SERVICE_MONEY, SPECIAL_TRIPPLE_SERVICE } },
};

// clang-format on

/// Later employees came after the spring of 2024.
int LastEmployeeId(const Edition& edition)
{
    // In that edition the list ends with the spring botanists, 91 to 94; the summer botanists, 95
    // to 98, and employee 99 stay out. Other editions go up to 99, so a row with id 100 would be
    // skipped until this number is raised.
    return edition.CURRENT_SEASON_TYPE == SeasonType::SPRING && edition.CURRENT_SEASON_YEAR == 2024 ? 94 : 99;
}

// Builds one employee from its row. The checks on quality and workplace decide which optional
// texts and which buildings it gets; everything else is handed over as it stands in the table.
Ref<EmployeeData> MakeEmployee(const EmployeeRow& row)
{
    auto employee = Make<EmployeeData>();
    // Creates the skills as well and settles which service skills start switched on, for which it
    // needs the quality and the id.
    employee->Create(row.id, row.minLevel, row.quality, row.skills);

    // The text keys follow from the id: employee 6 gets EMPLOYEE_6 as name, EMPLOYEE_6_DESC as
    // description and, being legendary, EMPLOYEE_6_LEGENDARY. A new row therefore needs its texts
    // under these keys.
    const std::string key = "EMPLOYEE_" + std::to_string(row.id);
    employee->SetDetails(std::string("portrait_employee_") + row.portrait, key, key + "_DESC", row.gender);
    // Both legendary grades have a fourth skill, the power, and get a text of their own for it.
    if (row.quality == LEGENDARY || row.quality == LEGENDARY_PLUS)
        employee->SetLegendaryDescription(key + "_LEGENDARY");
    if (row.quality == ROYAL)
        employee->SetRoyalDescription(key + "_ROYAL");

    // The marker has to be tested first, because AddQualification would store it in the list like
    // a building.
    if (row.workplace == ALL_SHOPS)
        employee->AddAllServiceQualification();
    else
        employee->AddQualification(row.workplace);

    // Employee 0 gets one free card and employee 5 none.
    employee->SetFreeCards(row.arrival == FREE ? 1 : 0);
    // Called for ordinary rows too: NONE is the value by which the price methods recognise an
    // employee without a season offer.
    employee->SetAvailableForSeasonCurrency(row.season);
    employee->SetAvailableForDarkSeeds(row.seeds);
    return employee;
}
}

// Appends in table order and doesn't clear the list, so a second call on the same list would add
// each employee again.
void EmployeeManager::FillEmployeeList(std::vector<Ref<EmployeeData>>& list)
{
    // The limit is compared with the id and not with a row count, which keeps it right despite the
    // gaps in the numbering.
    const int last = LastEmployeeId(Game().edition);
    for (const EmployeeRow& row : EMPLOYEES)
        if (row.id <= last)
            list.push_back(MakeEmployee(row));
}

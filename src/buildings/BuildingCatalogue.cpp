/*
 * Holds the fixed facts about the buildings in one constant table, with a row for each listed
 * type, and finds rows by type or by name. A row points to one of the menu lists above the table,
 * and several rows share a list. Both lookups go through the table from the top and return a
 * pointer into it, or null if nothing matches. The table lasts as long as the program, so callers
 * may keep the pointer and must not free it.
 */
#include "buildings/BuildingCatalogue.h"

#include <algorithm>

namespace
{

using enum MenuElements;
// Shared by seven rows, from the potion shop to the trainer, so a change here reaches all of them.
constexpr MenuElements SHOP_MENU[] = { INFO_HEADER, CUSTOMERS, INVENTORY, EMPLOYEES, SPECIAL };
// Shared by the four dungeons. Monsters and loot are selected here, and unlike the shops there is
// no entry for employees.
constexpr MenuElements DUNGEON_MENU[] = { INFO_HEADER, CUSTOMERS, INVENTORY, MONSTER_SELECT, LOOT_SELECT, SPECIAL };
// Serves the monster farms and the loot factory alike, six rows in all. They have no CUSTOMERS
// entry, but AUTO_MOVE instead.
constexpr MenuElements PRODUCER_MENU[] = { INFO_HEADER, INVENTORY, AUTO_MOVE, EMPLOYEES, SPECIAL };
// Used by the statue alone, and the only list without SPECIAL at its end.
constexpr MenuElements STATUE_MENU[] = { INFO_HEADER, STATUE_SELECT, STATUE_OFFER, HONOR_POINTS_SHOP, ACHIEVEMENTS };
// Used by the castle alone. It has employees but neither customers nor an inventory.
constexpr MenuElements CASTLE_MENU[] = { INFO_HEADER, EMPLOYEES, RELICS, SPECIAL };
// Used by the vault alone, which has requests and rewards in place of customers, inventory and
// employees.
constexpr MenuElements VAULT_MENU[] = { INFO_HEADER, WORKER_REQUEST, WORKER_REWARD, SPECIAL };

using enum BuildingType;
using Group = BuildingGroup;

// clang-format off
constexpr BuildingRow BUILDING_ROWS[] = {
    { POTION_SHOP,  "POTION_SHOP",  Group::CITY_BUILDING, 1,  1,  1,    2.7f, 0,   "objects_buildings_potion_v2",      "effects_potion_cloud_0",  3, SHOP_MENU,     "FOR_POTIONS" },
    { TAVERN,       "TAVERN",       Group::CITY_BUILDING, 2,  1,  1,    2,    0,   "objects_buildings_Gasthaus",       "effects_generic_cloud_1", 1, SHOP_MENU,     "FOR_FOOD" },
    { ARMOR_SMITH,  "ARMOR_SMITH",  Group::CITY_BUILDING, 3,  2,  1.5f, 5,    0,   "objects_buildings_Ruestungen",     "effects_generic_cloud_1", 1, SHOP_MENU,     "FOR_ARMOR" },
    { WEAPON_SMITH, "WEAPON_SMITH", Group::CITY_BUILDING, 5,  2,  1.5f, 5,    0,   "objects_buildings_Waffenschmiede", "effects_generic_cloud_1", 1, SHOP_MENU,     "FOR_WEAPONS" },
    { MAGIC_SHOP,   "MAGIC_SHOP",   Group::CITY_BUILDING, 5,  2,  1.5f, 5,    24,  "objects_buildings_zauber",         "effects_magic_cloud_0",   3, SHOP_MENU,     "FOR_MAGIC_STAFFS" },
    { TEMPLE,       "TEMPLE",       Group::CITY_BUILDING, 7,  3,  2,    5,    12,  "objects_buildings_priester",       "",                        0, SHOP_MENU,     "FOR_CURE" },
    { TRAINER,      "TRAINER",      Group::CITY_BUILDING, 9,  3,  2,    7,    0,   "objects_buildings_trainer",        "",                        0, SHOP_MENU,     "FOR_TRAINING" },
    { DUNGEON_1,    "DUNGEON_1",    Group::DUNGEON,       1,  1,  1,    2,    0,   "objects_buildings_dungeon_1",      "",                        0, DUNGEON_MENU,  "" },
    { DUNGEON_2,    "DUNGEON_2",    Group::DUNGEON,       8,  2,  1,    2,    0,   "objects_buildings_dungeon_2",      "",                        0, DUNGEON_MENU,  "" },
    { DUNGEON_3,    "DUNGEON_3",    Group::DUNGEON,       12, 3,  1,    2,    0,   "objects_buildings_dungeon_3",      "",                        0, DUNGEON_MENU,  "" },
    { DUNGEON_4,    "DUNGEON_4",    Group::DUNGEON,       16, 5,  1,    2,    0,   "objects_buildings_dungeon_4",      "",                        0, DUNGEON_MENU,  "" },
    { GOBLIN_FARM,  "GOBLIN_FARM",  Group::MONSTER_FARM,  1,  1,  1,    5,    -24, "objects_buildings_goblinfarm",     "",                        0, PRODUCER_MENU, "FOR_MONSTER" },
    { JUNK_FACTORY, "JUNK_FACTORY", Group::LOOT_FACTORY,  2,  1,  1,    5,    0,   "objects_buildings_ramschfabrik",   "effects_generic_cloud_1", 1, PRODUCER_MENU, "FOR_LOOT" },
    { GRAVEYARD,    "GRAVEYARD",    Group::MONSTER_FARM,  4,  2,  1,    5,    -16, "objects_buildings_Friedhof",       "fx_Bodennebel_0",         2, PRODUCER_MENU, "FOR_UNDEAD_MONSTER" },
    { QUARRY,       "QUARRY",       Group::MONSTER_FARM,  10, 3,  1.5f, 5,    -8,  "objects_buildings_steinmetz",      "",                        0, PRODUCER_MENU, "FOR_STONE_MONSTER" },
    { FIRE_PIT,     "FIRE_PIT",     Group::MONSTER_FARM,  12, 5,  2,    5,    -16, "objects_buildings_lava",           "effects_generic_cloud_1", 1, PRODUCER_MENU, "FOR_FIRE_MONSTER" },
    { BOTANIST,     "BOTANIST",     Group::MONSTER_FARM,  16, 8,  2,    5,    -12, "objects_buildings_Botaniker",      "",                        0, PRODUCER_MENU, "FOR_PLANTS" },
    { STATUE,       "STATUE",       Group::CITY_BUILDING, 14, 10, 1,    5,    32,  "objects_buildings_statue",         "",                        0, STATUE_MENU,   "" },
    { CASTLE,       "CASTLE",       Group::CITY_BUILDING, 20, 25, 1,    5,    8,   "objects_buildings_schloss",        "",                        0, CASTLE_MENU,   "" },
    { VAULT,        "VAULT",        Group::VAULT,         30, 50, 1,    5,    -8,  "objects_buildings_Tresor",         "",                        0, VAULT_MENU,    "" },
};
// clang-format on

} // namespace

const BuildingRow* FindBuildingRow(BuildingType type)
{
    // A plain search from the top, as the rows are grouped by kind and not sorted by type. With
    // twenty rows that is at most twenty comparisons.
    const BuildingRow* row = std::ranges::find(BUILDING_ROWS, type, &BuildingRow::type);
    // The end of the array is no row and must not be read, so a type without a row becomes null.
    // Callers have to check for it before using the result.
    return row == std::end(BUILDING_ROWS) ? nullptr : row;
}

const BuildingRow* FindBuildingRow(std::string_view name)
{
    // The name is turned into a string_view so that the text is compared. The match is exact,
    // including case: "TAVERN" finds the tavern's row, while "Tavern" finds nothing. In the table
    // the name repeats the enumerator's spelling, but nothing ties the two together, so renaming
    // one leaves the other as it was.
    const BuildingRow* row =
        std::ranges::find(BUILDING_ROWS, name, [](const BuildingRow& r) { return std::string_view(r.name); });
    // Null here means that no building has this name, just as in the lookup by type.
    return row == std::end(BUILDING_ROWS) ? nullptr : row;
}

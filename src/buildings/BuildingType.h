/*
 * Numbers the kinds and groups of buildings; the order matters, since loading turns a type below
 * EMPTY_CITY or from MAX upwards into EMPTY_CITY.
 */
#pragma once

enum class BuildingType : int
{
    EMPTY_CITY = 0,
    EMPTY_DUNGEON,
    EMPTY_OUTSIDE,
    POTION_SHOP,
    ARMOR_SMITH,
    TAVERN,
    MAGIC_SHOP,
    WEAPON_SMITH,
    TRAINER,
    TEMPLE,
    DUNGEON_1,
    DUNGEON_2,
    DUNGEON_3,
    DUNGEON_4,
    GOBLIN_FARM,
    GRAVEYARD,
    QUARRY,
    FIRE_PIT,
    JUNK_FACTORY,
    CASTLE,
    STATUE,
    VAULT,
    BOTANIST,
    MAX,
};

enum class BuildingGroup : int
{
    NONE = 0,
    EMPTY,
    DECORATION,
    CITY_BUILDING,
    DUNGEON,
    MONSTER_FARM,
    LOOT_FACTORY,
    VAULT,
};

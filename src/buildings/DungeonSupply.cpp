/*
 * Answers from one table of farms which producers and goods belong to which dungeon, and
 * separately whether a wounded monster has to stay beside a boss. A change to a row can affect
 * both lookups at once.
 */
#include "buildings/DungeonSupply.h"

#include "buildings/BuildingData.h"
#include "items/InventoryItemData.h"

#include <algorithm>

namespace
{
using enum BuildingType;
using enum InventoryItem;

struct Farm
{
    BuildingType type;
    BuildingType dungeons[2];
    InventoryItem plants[2];
};

// clang-format off
constexpr Farm FARMS[] = {
    { GOBLIN_FARM, { DUNGEON_1, DUNGEON_4 }, { NORMAL_PLANT_SPRING, NORMAL_PLANT_SUMMER } },
    { GRAVEYARD,   { DUNGEON_1, DUNGEON_2 }, { UNDEAD_PLANT_SPRING, UNDEAD_PLANT_SUMMER } },
    { QUARRY,      { DUNGEON_2, DUNGEON_3 }, { STONE_PLANT_SPRING,  STONE_PLANT_SUMMER } },
    { FIRE_PIT,    { DUNGEON_3, DUNGEON_4 }, { FIRE_PLANT_SPRING,   FIRE_PLANT_SUMMER } },
};
// clang-format on

bool Serves(const Farm& farm, BuildingType dungeon)
{
    return std::ranges::count(farm.dungeons, dungeon) > 0;
}
}

bool SuppliesDungeon(BuildingType producer, BuildingType dungeon)
{
    return producer == BOTANIST || producer == JUNK_FACTORY ||
           std::ranges::any_of(FARMS, [&](const Farm& farm) { return farm.type == producer && Serves(farm, dungeon); });
}

bool SuitsDungeon(InventoryItem kind, BuildingType dungeon)
{
    // Monsters and loot pass whatever the dungeon; the table matters for plants, so
    // NORMAL_PLANT_SPRING suits DUNGEON_1 and DUNGEON_4 but not DUNGEON_2.
    if (!IsPlant(kind))
        return IsMonster(kind) || IsLoot(kind);
    return std::ranges::any_of(
        FARMS, [&](const Farm& farm) { return Serves(farm, dungeon) && std::ranges::count(farm.plants, kind) > 0; });
}

bool GuardsBoss(const InventoryItemData& item)
{
    // With 50 maximum points, 44 counts as wounded and 46 doesn't.
    const bool isWounded = item.IsMonster() && !item.IsBoss() && item.monsterHP < 0.9f * item.monsterMaxHP;
    return isWounded && item.currentLocation && item.currentLocation->bossCount > 0;
}

/*
 * Turns a kind and a level into a complete item stack: catalogue rows give the base values, and
 * level tables or linear growth scale them. Create fills a new record, after which
 * SetProductionTime either queues it or marks it ready. After loading, CompleteData limits the
 * saved values and builds a twin through the same Create, from which it copies what isn't saved.
 * Prices and points share one lookup, while bosses and super villains get their experience from a
 * formula of their own.
 */
#include "items/InventoryItemData.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "employees/EmployeeData.h"
#include "items/ItemCatalogue.h"

#include <algorithm>
#include <array>
#include <limits>

InventoryItemData::InventoryItemData() = default;
InventoryItemData::~InventoryItemData() = default;

namespace
{
constexpr int MAX_TABLE_LEVEL = 105; // a higher level counts as this one

using LevelTable = std::array<float, MAX_TABLE_LEVEL>;

// The first 20 levels come from the list, the rest from two straight lines: level 25 gives 6.4 and
// level 41 gives 23.0. Entry 0 belongs to level 1. A list with fewer than 20 numbers would still
// compile and leave zeros at its end.
constexpr LevelTable MakeLevelTable(std::array<double, 20> firstLevels)
{
    LevelTable table = {};
    for (int level = 1; level <= MAX_TABLE_LEVEL; ++level)
        table[level - 1] = static_cast<float>(level <= 20   ? firstLevels[level - 1]
                                              : level <= 30 ? 6.0 + 0.1 * (level - 21)
                                                            : 21.0 + 0.2 * (level - 31));
    return table;
}

constexpr LevelTable AP_LEVEL_MULTIPLIER = MakeLevelTable(
    { 1.0, 1.6, 2.1, 2.5, 2.8, 3.1, 3.35, 3.6, 3.85, 4.1, 4.3, 4.5, 4.7, 4.9, 5.1, 5.25, 5.4, 5.55, 5.7, 5.85 });
// Differs from the points table only at levels 2 to 4.
constexpr LevelTable PRICE_LEVEL_MULTIPLIER = MakeLevelTable(
    { 1.0, 1.5, 2.0, 2.4, 2.8, 3.1, 3.35, 3.6, 3.85, 4.1, 4.3, 4.5, 4.7, 4.9, 5.1, 5.25, 5.4, 5.55, 5.7, 5.85 });
constexpr float AP_LEVEL_MULTIPLIER_BOSS_BASE_LVL_25 = 20.0f;
constexpr float AP_LEVEL_MULTIPLIER_BOSS_ADD_PER_LEVEL = 0.2f;

// Cuts off the fraction: a base price of 15 at level 2 gives 22, not 22.5. Level 0 or below
// returns the base itself.
int ValueAtLevel(const LevelTable& table, int base, int level)
{
    return level <= 0 ? base : static_cast<int>(table[std::min(level, MAX_TABLE_LEVEL) - 1] * base);
}

// Relics are looked up first, as their icon also depends on the grade. A kind without a row or an
// icon gets the potion picture.
std::string IconPath(InventoryItem kind)
{
    if (const RelicRow* relic = FindRelicRow(kind))
        return "Items/relics/icon_relic_" + std::string(relic->icon) + "_" + std::to_string(RelicGrade(kind));
    const ItemRow* row = FindItemRow(kind);
    return row && row->icon ? "Items/" + std::string(row->icon) : "HeroCard/potion";
}

// Reads kind and level from the item, so Create has to set both before. Level 1 gives the plain
// row values, and lower levels count as 1.
void SetMonster(InventoryItemData& item, const MonsterRow& row)
{
    const int level = std::clamp(item.level, 1, MAX_TABLE_LEVEL);
    // Chosen by the effect, not by the kind. With 100 hit points in the row, level 5 gives 400 at
    // 0.75 and 260 at 0.4.
    const float growth = row.effect < MonsterSpecialEffect::PLANT_BREAK_ARMOR ? 0.75f : 0.4f;
    const bool givesBossXP = item.IsBoss() || item.IsSuperVillain();

    item.monsterHP = item.monsterMaxHP = row.hp + growth * row.hp * (level - 1);
    item.monsterXP = static_cast<float>(givesBossXP ? InventoryItemData::GetBossAPForLevel(row.xp, level)
                                                    : InventoryItemData::GetAPForLevel(row.xp, level));
    item.monsterDamage = row.damage + 0.25f * row.damage * (level - 1);
    item.monsterSpecialDamage = row.effect;
    item.monsterSpecialDamageChance = row.effectChance;
}

bool GetsExtraPotion(const BuildingData& building)
{
    return building.bType == BuildingType::POTION_SHOP &&
           Game().buildingManager->HasSuperTraderPowerActive(Skills::SPECIAL_POTION_SERVICE);
}
}

int InventoryItemData::GetAPForLevel(int ap, int itemLevel)
{
    return ValueAtLevel(AP_LEVEL_MULTIPLIER, ap, itemLevel);
}

int InventoryItemData::GetBossAPForLevel(int ap, int itemLevel)
{
    if (itemLevel <= 0)
        return ap;
    // Negative below level 25, which lowers the factor: 15.2 at level 1, 20 at level 25 and 36
    // from level 105 on.
    const float steps = static_cast<float>(std::min(itemLevel, MAX_TABLE_LEVEL) - 25);
    return static_cast<int>((AP_LEVEL_MULTIPLIER_BOSS_BASE_LVL_25 + AP_LEVEL_MULTIPLIER_BOSS_ADD_PER_LEVEL * steps) *
                            ap);
}

int InventoryItemData::GetBasePrice(InventoryItem kind)
{
    const ItemRow* row = FindItemRow(kind);
    // A kind without a row costs 0, and so at every level in GetPriceForLevel.
    return row ? row->price : 0;
}

int InventoryItemData::GetPriceForLevel(InventoryItem kind, int itemLevel)
{
    return ValueAtLevel(PRICE_LEVEL_MULTIPLIER, GetBasePrice(kind), itemLevel);
}

int InventoryItemData::PlantChance(int itemLevel)
{
    // Level 1 gives 70 and level 10 gives 88; from level 16 on it stays at 100.
    return std::min(2 * itemLevel + 68, 100);
}

void InventoryItemData::Create(InventoryItem kind, EmployeeData* producer, int itemLevel, int salePrice, int id,
                               int bonusStack)
{
    uniqueID = id;
    inventoryItem = kind;
    producedBy = producer;
    // Without a producer both buildings stay as they were, which is empty in a new record.
    if (producer)
        producedIn = currentLocation = producer->workSpace;
    // Tested before the bonus is used, so a preview with -1 isn't lifted to 0 by the extra potion
    // and stays apart from a real order.
    if (producedIn && bonusStack >= 0 && GetsExtraPotion(*producedIn))
        ++bonusStack;
    price = salePrice;
    level = itemLevel;
    imageFileName = IconPath(kind);
    isReady = false;
    productionTime = std::numeric_limits<float>::max();

    stackSize = 1;
    if (const ItemRow* row = FindItemRow(kind))
    {
        stackSize = row->stackSize;
        lootAP = static_cast<float>(GetAPForLevel(row->loot, level));
    }
    // Fields of monsters and flawed items are set only if the kind has such a row and aren't reset
    // otherwise, hence the need for an empty record.
    if (const MonsterRow* row = FindMonsterRow(kind))
        SetMonster(*this, *row);
    if (const FlawRow* row = FindFlawRow(kind))
    {
        destructionChance = row->destructionChance;
        drinkNeedChance = row->drinkNeedChance;
    }
    // Added last, on top of the row's stack size: a row with 3, a bonus of 1 and the extra potion
    // make 5.
    stackSize += std::max(bonusStack, 0);
}

void InventoryItemData::CompleteData()
{
    // Comes before the twin is made, so that the twin is built from the limited level.
    level = std::clamp(level, 0, 9999);
    stackSize = std::max(stackSize, 0);
    if (monsterSpecialDamage < MonsterSpecialEffect::NONE ||
        monsterSpecialDamage > MonsterSpecialEffect::PLANT_TRAINING)
        monsterSpecialDamage = MonsterSpecialEffect::NONE;

    InventoryItemData twin;
    // The price and id given here are placeholders that aren't copied. None of the values taken
    // from the twin depends on the producer, so it may be empty.
    twin.Create(inventoryItem, producedBy, level, -1, -1, -1);
    imageFileName = twin.imageFileName;
    // Worked out anew from kind and level, so a different sale price once given to Create doesn't
    // outlast a reload.
    price = GetPriceForLevel(inventoryItem, level);
    // Keeps full health from falling below the saved health: with 400 from the twin and 450 saved
    // it becomes 450.
    monsterMaxHP = std::max(twin.monsterMaxHP, monsterHP);
    destructionChance = twin.destructionChance;
    drinkNeedChance = twin.drinkNeedChance;
    constexpr float MOST_POINTS = 1e6f; // far above any real item, and a town full of them still fits a sum
    lootAP = std::clamp(lootAP, 0.0f, MOST_POINTS);
    monsterXP = std::clamp<decltype(monsterXP)>(monsterXP, 0, MOST_POINTS);
    // Runs after the clamp, so a negative saved value also ends up with the value for its kind and
    // level.
    if (lootAP == 0.0f)
        lootAP = twin.lootAP;
}

// Has to follow Create, which would set the time and the ready flag back.
void InventoryItemData::SetProductionTime(float seconds)
{
    productionTime = seconds;
    if (seconds > 0.0f)
        inProductionQueue = true;
    else
        isReady = true;
}

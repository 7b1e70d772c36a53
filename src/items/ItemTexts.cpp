/*
 * Builds the names and descriptions of items that the player reads. GetItemName and
 * GetItemDescription first ask whether the item is a relic, which has its own wording, and
 * otherwise turn the kind into a text key through the catalogue. Descriptions then gain a block of
 * values that depends on whether the item is a preview, in production or finished.
 */
#include "buildings/Production.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeData.h"
#include "items/InventoryItemData.h"
#include "items/ItemCatalogue.h"
#include "ui/hud/HUDManager.h"

namespace
{
// The cast drops the fraction, so 12.9 shows as 12.
std::string Number(float value)
{
    return HUDManager::GetNumberText(static_cast<int>(value));
}

std::string TextKey(InventoryItem kind)
{
    if (IsSuperVillain(kind))
        return "SUPER_VILLAIN";
    const ItemRow* row = FindItemRow(kind);
    // A row without an icon gives an empty key, just like a missing row.
    return row && row->icon ? row->name : "";
}

std::string RelicName(const RelicRow& relic, int grade)
{
    static constexpr const char* GRADES[] = { "RELIC_BRONZE",   "RELIC_SILVER",   "RELIC_GOLD",
                                              "RELIC_PLATINUM", "RELIC_DEVILISH", "RELIC_UNICORN" };
    // Grades count from 1 and the array from 0, so the grade must be 1 to 6.
    return GetText(relic.name) + " (" + GetText(GRADES[grade - 1]) + ")";
}

/// The lowest level at which the producer can make the plant now.
int PreviewLevel(const InventoryItemData& plant)
{
    // Without a skill the level is 1. A skill that is found must come with a producer, which is
    // dereferenced here.
    const Skill* skill = FindProducingSkill(plant);
    return skill ? GetProducedLevels(*plant.producedBy, skill->skillValue, plant.producedIn).bottom : 1;
}

std::string RelicDescription(const InventoryItemData& item, const RelicRow& relic)
{
    const std::string text =
        GetText(std::string(relic.name) + "_DESC", { { "$NUMBER", std::to_string(relic.effect * item.level) } });
    return item.selected ? text : text + " (" + GetText("RELIC_NOT_ACTIVATED") + ")";
}

std::string MonsterValues(const InventoryItemData& monster)
{
    return GetText("INVENTORY_HP") + Sign(": ") + Number(monster.monsterMaxHP) + "\n" + GetText("INVENTORY_DAMAGE") +
           Sign(": ") + Number(monster.monsterDamage) + "\n" + GetText("INVENTORY_XP_AFTER_VICTORY") + Sign(": ") +
           Number(monster.monsterXP);
}

/// What the item is worth; a preview speaks of values at level 1.
std::string Values(const InventoryItemData& item)
{
    const bool isPreview = !item.isReady;
    const InventoryItem kind = item.inventoryItem;
    // The mimic is tested before the loot, so it shows its fighting values and not its lootAP.
    if (IsMonster(kind) || kind == InventoryItem::MIMIC_CHEST)
        return (isPreview ? GetText("INVENTORY_BASE_ATTRIBUTES_LVL_1") + Sign(":") + "\n\n" : "") + MonsterValues(item);
    if (IsSalesItem(kind))
        return GetText(isPreview ? "INVENTORY_BASE_VALUE_LVL_1" : "INVENTORY_PRICE") + Sign(": ") +
               Number(isPreview ? InventoryItemData::GetBasePrice(kind) : item.price) + " " + GetText("INVENTORY_GOLD");
    if (IsLoot(kind))
        return GetText(isPreview ? "INVENTORY_XP_BASE_VALUE" : "INVENTORY_XP_AFTER_FINDING") + Sign(": ") +
               Number(item.lootAP);
    // Finished unicorn food only stays here while the player's store is full.
    return kind == InventoryItem::UNICORN_FOOD && item.isReady ? GetText("UNICORN_FOOD_FULL") : "";
}
}

std::string InventoryItemData::GetItemName() const
{
    const RelicRow* relic = FindRelicRow(inventoryItem);
    // A saved cure keeps its name, but explains itself in its own words.
    std::string text =
        relic ? RelicName(*relic, RelicGrade(inventoryItem)) : GetText(TextKey(FreshKind(inventoryItem)));
    // The count goes in front and the level at the end, as in "3x name, level 2".
    if (stackSize > 1)
        text = std::to_string(stackSize) + "x " + text;
    if (isReady && !relic && inventoryItem != InventoryItem::UNICORN_FOOD)
        text += Sign(", ") + GetText("LEVEL") + " " + std::to_string(level);
    return text;
}

std::string InventoryItemData::GetItemDescription() const
{
    if (const RelicRow* relic = FindRelicRow(inventoryItem))
        return RelicDescription(*this, *relic);

    std::string text = GetText(TextKey(inventoryItem) + "_DESC");
    // A finished plant uses its own level; otherwise the chance is that of the lowest level its
    // producer could reach.
    if (IsPlant())
        text =
            Replace(text, "$NUMBER", std::to_string(PlantChance(isReady && level > 0 ? level : PreviewLevel(*this))));
    // An unfinished item with a level is being made, and one with level 0 is a preview with base
    // values.
    const std::string values = !isReady && level > 0 ? GetText("INVENTORY_PRODUCTION_RUNNING") : Values(*this);
    return values.empty() ? text : text + "\n\n" + values;
}

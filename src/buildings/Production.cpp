/*
 * Works out the level, cost and time of goods, creates them, and moves production on by a given
 * span of seconds. AddInventoryItem takes a fresh ID, has CreateInventoryItem roll the level and
 * set the time, hands the item to the building's behavior and then charges the player.
 * ReproduceInventoryItem sends an old item's skill down the same path. StartOfflineSimulation
 * spends its seconds on each employee's items in list order. Unicorn food is taken out by marking
 * it with deleteMe, not by erasing it here.
 */
#include "buildings/Production.h"

#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{

// Seconds by the highest level that can come out, from 1.
constexpr float PRODUCTION_TIME_LOOK_UP[] = { 2,  4,     6,  8,     10, 12.5f, 15,     17.5f, 20, 22.5f, 25,
                                              27, 29,    31, 33,    35, 36,    37,     38,    39, 40,    41,
                                              42, 42.5f, 43, 43.5f, 44, 44.5f, 44.75f, 45,    45 };
// Plants get quicker with level, from 30 seconds at level 1 to 20 at level 30, while the times
// above rise.
constexpr float PLANT_CREATION_TIME_LOOK_UP[] = { 30, 29.6f, 29.2f, 28.8f, 28.4f, 28,    27.6f, 27.2f, 26.8f, 26.4f,
                                                  26, 25.6f, 25.2f, 24.8f, 24.4f, 24,    23.6f, 23.2f, 22.8f, 22.4f,
                                                  22, 21.6f, 21.4f, 21.2f, 21,    20.8f, 20.6f, 20.4f, 20.2f, 20 };

// Levels count from 1 and indexes from 0, so level 6 reads the sixth entry, 12.5 in the first
// table. Levels outside the table use its nearest end.
template <size_t SIZE>
float At(const float (&times)[SIZE], int topLevel)
{
    return times[std::clamp(topLevel, 1, static_cast<int>(SIZE)) - 1];
}

float ProductionTime(const InventoryItemData& item, const EmployeeData& employee, int topLevel)
{
    if (item.inventoryItem == InventoryItem::UNICORN_FOOD)
        return static_cast<float>(InventoryItemData::GetUnicornFoodProductionTime(employee));
    return item.IsPlant() ? At(PLANT_CREATION_TIME_LOOK_UP, topLevel) : At(PRODUCTION_TIME_LOOK_UP, topLevel);
}

bool IsRipeFood(const InventoryItemData& item)
{
    return item.inventoryItem == InventoryItem::UNICORN_FOOD && item.isReady;
}

} // namespace

int ProductionCost(const BuildingData& building, const Skill& skill)
{
    const bool free =
        building.bType == BuildingType::ARMOR_SMITH && building.HasLegendaryPower(Skills::SPECIAL_NO_PRODUCTION_PRICE);
    return free ? 0 : skill.productionCost;
}

// With skill levels 3 and 5 and a bonus of 4, the lowest becomes 7 and the result is 5 to 7.
// Sorting both ends keeps bottom at or below top for the level roll.
LevelRange GetProducedLevels(const EmployeeData& employee, float skillValue, const BuildingData* building)
{
    const int a = employee.GetProductionSkillMinLevel(skillValue, building);
    const int b = employee.GetProductionSkillMaxLevel(skillValue, building);
    // The bonus may lift the lowest level past the highest, which then follows.
    const int raised =
        std::min(a, b) + Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_PRODUCTION_MIN_LEVEL);
    const int highest = std::max(a, b);
    return { std::min(raised, highest), std::max(raised, highest) };
}

// If several skills make the same item, the last one in the list is returned; null means the
// producer is gone or lacks the skill.
Skill* FindProducingSkill(const InventoryItemData& item)
{
    Skill* found = nullptr;
    if (const EmployeeData* producer = item.producedBy)
        for (const Ref<Skill>& skill : producer->skills)
            if (skill->associatedItem == item.inventoryItem)
                found = skill;
    return found;
}

Ref<InventoryItemData> BuildingManager::CreateInventoryItem(BuildingData* building, EmployeeData* employee,
                                                            Skill* skill, int uniqueItemID)
{
    GameManager& game = Game();
    const LevelRange levels = GetProducedLevels(*employee, skill->skillValue, building);
    int level = game.random.Range(levels.bottom, levels.top + 1);
    if (building->bType == BuildingType::POTION_SHOP && levels.top >= 2 &&
        game.tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_OPEN_CHEST)
        level = 2;

    const InventoryItem kind = skill->associatedItem;
    const Ref<InventoryItemData> item = Make<InventoryItemData>();
    item->Create(kind, employee, level, InventoryItemData::GetPriceForLevel(kind, level), uniqueItemID,
                 skill->bonusStack);
    // Specials change the item before its time is set, so the time is worked out from the changed
    // item. It follows the highest possible level, not the one rolled.
    for (const Ref<Special>& special : building->specials)
        if (special)
            special->ModifyProductionItem(item);
    item->SetProductionTime(ProductionTime(*item, *employee, levels.top) * building->productionTimeMultiplier);

    if (kind == InventoryItem::FOOD_SNACK)
        game.hintManager->SolveHint(HintType::HINT_SNACKS);
    if (kind == InventoryItem::DRINK_BOOZE)
        game.hintManager->SolveHint(HintType::HINT_BOOZE);
    return item;
}

Ref<InventoryItemData> BuildingManager::AddInventoryItem(BuildingData* building, EmployeeData* employee, Skill* skill)
{
    const Ref<InventoryItemData> item = CreateInventoryItem(building, employee, skill, currentUniqueItemIDCount++);
    building->behavior->AddItem(item);

    PlayerData& player = *Game().playerData;
    // The charge is capped at what the player has: a cost of 50 with 30 gold takes 30. Goods of
    // the botanist are paid for in dark seeds instead.
    const int cost = ProductionCost(*building, *skill);
    if (cost > 0 && building->bType == BuildingType::BOTANIST)
        player.RemoveDarkSeeds(std::clamp(player.darkSeeds, 0, cost));
    else if (cost > 0)
        player.RemoveGold(std::clamp(player.gold, 0, cost));
    SendEvent(GAME_EVENT_INVENTORY_ITEM_ADDED, building);
    return item;
}

// The new item inherits the reproduceMe flag; if no skill can make it again, a flagged item gives
// its reproduction slot back.
void BuildingManager::ReproduceInventoryItem(BuildingData* building, InventoryItemData* oldItem)
{
    if (Skill* skill = FindProducingSkill(*oldItem))
        AddInventoryItem(building, oldItem->producedBy, skill)->reproduceMe = oldItem->reproduceMe;
    else if (oldItem->reproduceMe)
        building->FreeReproductionSlots();
}

int BuildingManager::GetMarkedForDeletionUnicornFoodCount() const
{
    int count = 0;
    for (const Ref<BuildingData>& building : buildingList)
        if (building->bType == BuildingType::JUNK_FACTORY)
            for (const Ref<InventoryItemData>& item : building->inventoryList)
                count += IsRipeFood(*item) && item->deleteMe;
    return count;
}

// maxAmount covers food already marked, so repeated calls don't add up: with 2 marked and a
// maximum of 5, up to 3 more are marked.
void BuildingManager::RemoveUnicornFood(int maxAmount)
{
    int marked = GetMarkedForDeletionUnicornFoodCount();
    for (const Ref<BuildingData>& building : buildingList)
        if (building->bType == BuildingType::JUNK_FACTORY)
            for (const Ref<InventoryItemData>& item : building->inventoryList)
                if (marked < maxAmount && IsRipeFood(*item) && !item->deleteMe)
                {
                    item->deleteMe = true;
                    ++marked;
                }
}

void BuildingManager::StartOfflineSimulation(float seconds)
{
    GameManager& game = Game();
    PlayerData& player = *game.playerData;
    for (const Ref<BuildingData>& building : buildingList)
        for (const Link<EmployeeData>& employee : building->employees)
        {
            if (!employee)
                continue;
            // Each employee gets the full span for their own items: 100 seconds against three
            // items of 40 finish two, and the third gets the last 20.
            float left = seconds;
            for (const Ref<InventoryItemData>& item : building->inventoryList)
            {
                const float needed = item->GetProductionTime();
                if (item->isReady || item->producedBy != employee.Get() || needed <= 0.0f || left <= 0.0f)
                    continue;
                if (left < needed)
                {
                    // Progress is scaled by the modifier, so 10 seconds at 1.5 take 15 off.
                    // Nothing is left for later items, hence the break.
                    item->productionTime -= left * item->GetProductionSpeedModifier();
                    break;
                }
                left -= needed;
                item->productionTime = 0.0f;
                item->inProductionQueue = false;
                item->inProduction = false;
                item->isReady = true;
                employee->workItem = nullptr;
                if (item->inventoryItem == InventoryItem::UNICORN_FOOD)
                {
                    // Food that still fits is marked, and the running count then includes it. With
                    // 8 of 10 in store and the count at 0, two items are marked and the third
                    // stays ready.
                    if (player.unicornFood + game.tmpUnicornFoodCount < player.GetMaxUnicornFood())
                        item->deleteMe = true;
                    ++game.tmpUnicornFoodCount;
                }
                game.questManager->TriggerProduceEvent(*item);
            }
        }
}

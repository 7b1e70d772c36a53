/*
 * Keeps the goods of a building: how items enter and leave its list, what their leaving sets off,
 * and how they are sold or cleared away. AddItem and RemoveItem go through the behaviour, while
 * the inventory versions work on the list itself. Removal by index is the core: it takes the item
 * out first, then settles reproduction, the worker's current job, seed refunds and the boss count,
 * and last may fetch a replacement for a dungeon. Marks such as reproduceMe and deletedByUser, set
 * beforehand, decide which of these steps apply.
 */
#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/DungeonSupply.h"
#include "buildings/Production.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "core/Sums.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "heroes/screens/AttackFX.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"

#include <algorithm>

namespace
{

using enum InventoryItem;

// Gives the list size when the item is not there, which removal by index rejects as out of range,
// so removing a foreign item does nothing.
int Position(const BuildingData& building, const InventoryItemData* item)
{
    const auto& list = building.inventoryList;
    return static_cast<int>(std::ranges::find(list, item, &Ref<InventoryItemData>::Get) - list.begin());
}

/// The dungeon master fetches what replaces an item: the strongest of the same kind, or else another one.
void FetchReplacement(BuildingData& dungeon, const InventoryItemData& left)
{
    // The distance from DUNGEON_1 is the bit number in automoveFlags: the third dungeon gives 2,
    // and 1 << 2 is AUTO_MOVE_DUNGEON3. This needs the dungeon types to follow one another in the
    // enum.
    const int number = static_cast<int>(dungeon.bType) - static_cast<int>(BuildingType::DUNGEON_1);
    const bool loot = IsLoot(left.inventoryItem);
    const BuildingGroup group = loot ? BuildingGroup::LOOT_FACTORY : BuildingGroup::MONSTER_FARM;

    Ref<InventoryItemData> choice;
    Ref<BuildingData> source;
    for (const Ref<BuildingData>& producer : Game().buildingManager->buildingList)
    {
        const bool supplies = producer->bGroup == group && !producer->isStored && !producer->isClosed &&
                              (producer->automoveFlags & (1 << number));
        if (!supplies)
            continue;
        for (const Ref<InventoryItemData>& item : producer->inventoryList)
        {
            if (!item->isReady || item->deleteMe || !SuitsDungeon(item->inventoryItem, dungeon.bType))
                continue;
            const bool sameKind = item->inventoryItem == left.inventoryItem;
            const bool choiceIsSameKind = choice && choice->inventoryItem == left.inventoryItem;
            // An item of the same kind beats every other kind, and among its own a higher level
            // wins: of levels 3, 7 and 7 the first 7 is kept. As long as no such item has turned
            // up, each suitable one of another kind replaces the choice, so the last of them
            // stands. While choice is null its level is not read.
            if (sameKind ? !choiceIsSameKind || item->level > choice->level : !choiceIsSameKind)
            {
                choice = item;
                source = producer;
            }
        }
    }
    if (!choice)
        return;
    // Done after the search because it changes a list that the loops walk through. The Ref in
    // choice keeps the item alive between the two buildings. The source is a farm or factory, not
    // a dungeon, so its own removal cannot start another fetch.
    source->RemoveItem(choice);
    // Cleared only after the removal, during which the producer can still act on the mark. Left
    // set, it would make the dungeon settle a reproduction when the item leaves there.
    choice->reproduceMe = false;
    dungeon.AddItem(choice);
    SendEvent(GAME_EVENT_REQUEST_DUNGEON_SELECT_UPDATE_INVENTORY_LIST);
}

void Reproduce(BuildingData& building, InventoryItemData& item)
{
    const EmployeeData* producer = item.producedBy;
    // Looking up by id is not enough; the employee found must also be the very object that made
    // the item.
    const bool producerWorksHere = producer && building.FindEmployeeByID(producer->uniqueID) == producer;
    const Skill* skill = FindProducingSkill(item);
    // Only the botanist pays dark seeds for a new item; when the player owns fewer than the skill
    // costs, nothing is started.
    const bool tooDear =
        building.bType == BuildingType::BOTANIST && skill && skill->productionCost > Game().playerData->darkSeeds;
    if (item.isReady && producerWorksHere && !tooDear)
    {
        // Set before the manager is called, so that it starts from the fresh kind. The slot stays
        // in use for the successor and is freed only in the other branch, and there only for
        // reproduceMe, not for the dragon's mark.
        item.inventoryItem = FreshKind(item.inventoryItem);
        Game().buildingManager->ReproduceInventoryItem(&building, &item);
    }
    else if (item.reproduceMe)
        building.FreeReproductionSlots();
}

void RefundSeeds(const InventoryItemData& plant)
{
    if (!plant.producedBy)
        return;
    // Pays back the cost of the first producing skill that matches the plant, then stops. Without
    // a known producer there is no refund.
    for (const Ref<Skill>& skill : plant.producedBy->skills)
        if (skill->skillKind == SkillKind::PRODUCE && skill->associatedItem == plant.inventoryItem)
            return Game().playerData->AddDarkSeeds(skill->productionCost);
}

} // namespace

bool BuildingData::RunsLow() const
{
    const Edition& edition = Game().edition;
    return inventorySlotsSize >= edition.INVENTORY_WARN_MIN_SIZE &&
           static_cast<float>(inventoryList.size()) <
               edition.INVENTORY_WARN_LIMIT * static_cast<float>(inventorySlotsSize);
}

InventoryItemData* BuildingData::FindItemByID(int id) const
{
    const auto item = std::ranges::find(inventoryList, id, [](const auto& i) { return i->uniqueID; });
    return item == inventoryList.end() ? nullptr : item->Get();
}

void BuildingData::AddItem(InventoryItemData* item)
{
    behavior->AddItem(item);
}

void BuildingData::RemoveItem(InventoryItemData* item)
{
    behavior->RemoveItem(item);
}

void BuildingData::AddInventoryItem(InventoryItemData* item)
{
    InsertInventoryItem(item, static_cast<int>(inventoryList.size()));
}

void BuildingData::InsertInventoryItem(InventoryItemData* item, int position)
{
    item->currentLocation = this;
    // The clamp turns a negative position into the front and one that is too large into the end.
    inventoryList.insert(inventoryList.begin() + std::clamp<int>(position, 0, inventoryList.size()), item);
}

void BuildingData::RemoveInventoryItem(InventoryItemData* item, bool mayReplaceByDungeonMaster)
{
    RemoveInventoryItem(Position(*this, item), mayReplaceByDungeonMaster);
}

void BuildingData::RemoveInventoryItem(int index, bool mayReplaceByDungeonMaster)
{
    if (index < 0 || index >= static_cast<int>(inventoryList.size()))
        return;
    // Holds the item through the steps below, as the list may have had the last Ref to it. It is
    // erased before them so that a successor or replacement finds its slot free.
    const Ref<InventoryItemData> item = inventoryList[index];
    inventoryList.erase(inventoryList.begin() + index);

    if (item->reproduceMe || item->reproduceByDragon)
        Reproduce(*this, *item);
    item->reproduceByDragon = false;

    // Only a job that still points to this item is cleared; the worker may have moved on to
    // another one.
    if (item->inProduction && item->producedBy && item->producedBy->workItem == item.Get())
        item->producedBy->workItem = nullptr;
    // Seeds come back for a plant that is unripe or that the player threw away. A ripe one that
    // leaves in another way, by sale for instance, gives none.
    if (bType == BuildingType::BOTANIST && item->IsPlant() && (!item->isReady || item->deletedByUser))
        RefundSeeds(*item);
    if (item->IsBoss())
        bossCount = std::max(bossCount - 1, 0);

    // What the player deletes is not replaced, or a dungeon could not be emptied while the royal
    // employee is active.
    const bool replace = IsDungeon() && mayReplaceByDungeonMaster && !item->deletedByUser &&
                         item->inventoryItem != UNICORN_FOOD &&
                         Game().buildingManager->HasActiveCastleEmployee(EmployeeManager::ROYAL_AUTOMOVE);
    if (replace)
        FetchReplacement(*this, *item);
}

void BuildingData::DiscardItem(InventoryItemData* item, bool mayReplaceByDungeonMaster)
{
    // Leave is called after the list has let go of the item, so a Ref has to keep it alive until
    // then.
    const Ref<InventoryItemData> leaving = item;
    RemoveInventoryItem(item, mayReplaceByDungeonMaster);
    leaving->Leave();
}

void BuildingData::RemoveAllItems()
{
    // First the marks, or a removal would pay for a new item that the next one throws away.
    StopReproducing([](const InventoryItemData&) { return true; });
    // Passes false so that a dungeon does not refill itself during the loop, which ends only when
    // the list is empty. Taking from the back moves no other items.
    while (!inventoryList.empty())
        DiscardItem(inventoryList.back(), false);
}

void BuildingData::FreeReproductionSlots(int count)
{
    reproductionSlotsUsed = std::max(reproductionSlotsUsed - count, 0);
    SendEvent(GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, this);
}

void BuildingData::StopReproducing(const std::function<bool(const InventoryItemData&)>& which)
{
    // Counts first and reports once, so clearing many marks sends one update instead of one per
    // item.
    int freed = 0;
    for (const Ref<InventoryItemData>& item : inventoryList)
        if (item->reproduceMe && which(*item))
        {
            item->reproduceMe = false;
            ++freed;
        }
    if (freed > 0)
        FreeReproductionSlots(freed);
}

namespace
{

int DeleteBorderCount()
{
    // The number of border values including 0: without the reward they run from 0 to 25, and each
    // reward level adds one more.
    return 26 + Game().employeeManager->GetWorkerRewardLevel(WorkerReward::ALL_ITEMS);
}

/// Whether the delete-all action takes the item; border 0 means everything, or else the highest level that goes.
bool GoesWithBorder(const BuildingData& building, const InventoryItemData& item, int border)
{
    // Super villains and whatever guards a boss stay even at border 0.
    if (item.IsSuperVillain() || GuardsBoss(item))
        return false;
    if (border == 0)
        return true;
    // Unfinished goods, unicorn food and loot lying in a dungeon have no part in the level limit.
    // At border 5 a finished item of level 5 goes and one of level 6 stays, while an unfinished
    // one stays at whatever level.
    const bool onlyWithEverything =
        !item.isReady || item.inventoryItem == UNICORN_FOOD || (building.IsDungeon() && item.IsLoot());
    return !onlyWithEverything && item.level <= border;
}

} // namespace

void BuildingData::IncreaseDeleteBorder()
{
    deleteBorder = (deleteBorder + 1) % DeleteBorderCount();
}

void BuildingData::DecreaseDeleteBorder()
{
    // Adding the count before the subtraction keeps the remainder from turning negative: with 26
    // values, 0 steps back to 25.
    deleteBorder = (deleteBorder + DeleteBorderCount() - 1) % DeleteBorderCount();
}

void BuildingData::DeleteAllDeleteBorderItems()
{
    for (const Ref<InventoryItemData>& item : inventoryList)
    {
        if (!GoesWithBorder(*this, *item, deleteBorder))
            continue;
        // Only marks the items, so the loop can walk the list undisturbed. When they are removed,
        // deletedByUser brings the seed refund and keeps the dungeon master from replacing them.
        item->deleteMe = true;
        item->deletedByUser = true;
    }
    // With a level limit the reproduction marks stay, so deleted goods can be produced again. At
    // border 0 those of the deleted items are cleared and their slots freed.
    if (deleteBorder == 0)
        StopReproducing([](const InventoryItemData& item) { return item.deletedByUser; });
}

void BuildingData::SellItemToHero(HeroData* hero, InventoryItemData* item, float salesBonus)
{
    GameManager& game = Game();
    const int price = item->price;
    const int bonus = static_cast<int>(static_cast<float>(price) * salesBonus);
    // The service bonus also applies to the sales bonus. A price of 100 with a sales bonus of 0.5
    // makes 150, a service bonus of 0.5 adds 75, and of these 225 a hero with 200 gold pays 200,
    // so his gold never drops below zero through a sale.
    const int extra = Round(currentServiceMoneyBonus * static_cast<float>(price + bonus));
    const int gold = std::min(hero->gold, price + bonus + extra);
    AddGold(gold);
    hero->gold -= gold;
    hero->serviceCounter += 1.0f;
    hero->lastServicedItem = item->inventoryItem;

    game.employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_SUPER_HERO, 1);
    game.achievementManager->AddValue(AchievementType::TOTAL_HERO_GOLD, gold);
    noServiceCounter = 0;
    ReduceSpecialFunctionCooldown();
    game.questManager->TriggerSellEvent(*hero, *item, gold);
    game.achievementManager->TriggerSellAchievement(static_cast<int>(item->inventoryItem), 1);

    const Ref<SoldItemInformation> sold = Make<SoldItemInformation>();
    sold->buildingData = this;
    sold->heroData = hero;
    sold->itemSold = item;
    // Listeners get the list price and the sales bonus, here without the service bonus and without
    // the limit of the hero's purse, whereas quests and the gold achievement receive what was
    // really paid.
    sold->goldGained = price;
    sold->bonusGold = bonus;
    SendEvent(GAME_EVENT_ITEM_SOLD, sold);

    if (game.IsMenuForgeActive(this))
    {
        AttackFX::Fly(item, hero, 0.5f, item->imageFileName);
        PlaySFX(SFX::WUUSCH_1);
    }
    // An item whose stack reaches zero stays in the list here and sends no stack event; taking it
    // out is up to the caller.
    --item->stackSize;
    if (item->stackSize > 0)
        SendEvent(GAME_EVENT_INVENTORY_ITEM_STACK_REDUCED, item);
}

void BuildingData::AddGold(int gold)
{
    // Waiting gold is not yet the player's and cannot be spent until it is collected from
    // cachedGold.
    if (Game().IsCityTabActive())
        cachedGold += gold;
    else
        Game().playerData->AddGold(gold);
}

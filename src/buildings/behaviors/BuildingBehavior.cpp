/*
 * Fills a building from its catalogue row and then drives it step by step. Update serves the
 * current customer, sends away the rejected heroes, advances the staff's work and last clears
 * used-up stock. All of this works on the BuildingData behind parent, which also holds the service
 * timer and the flags that a subclass can reset. A customer is picked, served at half time through
 * the virtual ServiceCustomer, and released when the timer runs out if that call said the hero
 * leaves. Init has to run before the first step, since it supplies the service time from which the
 * timer starts.
 */
#include "buildings/behaviors/BuildingBehavior.h"

#include "buildings/BuildingCatalogue.h"
#include "buildings/BuildingManager.h"
#include "buildings/Production.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"

#include <algorithm>

void BuildingBehavior::Init()
{
    BuildingData& building = *parent;
    // Cleared before the lookup, so that the early exit for an unknown type leaves no entries of
    // an earlier Init behind.
    building.menuElementList.clear();
    const BuildingRow* row = FindBuildingRow(building.bType);
    if (!row)
    {
        // A type without a catalogue row becomes an empty plot with a ruin sprite. The specials
        // still get their full number of slots, all null.
        building.bGroup = BuildingGroup::EMPTY;
        building.gfxFileNameUnlocked = "objects_buildings_ruins_" + std::to_string(building.GetRuinVariation());
        building.specials.assign(BuildingData::SPECIAL_SLOTS_MAX, nullptr);
        return;
    }
    building.bGroup = row->group;
    building.gfxFileNameUnlocked = row->sprite;
    building.cloudFxFileName = row->cloud;
    building.cloudFxVariations = row->cloudVariations;
    building.cloudFxSpawnEnabled = row->cloudVariations > 0;
    building.SetDefaultData(row->priceFactor, row->timeFactor);
    building.minLevel = row->minLevel;
    building.maxServiceTime = row->serviceTime;
    building.offsetY = row->offsetY;
    building.menuElementList.assign(row->menu.begin(), row->menu.end());
    // False selects the ordinary special functions; the dungeon calls this again with true after
    // its season upgrade.
    building.CreateSpecials(false);
}

int BuildingBehavior::GetMaxEmployeeSlots() const
{
    return BuildingData::EMPLOYEE_SLOTS_MAX;
}

// The base has nothing to hand over, so the service succeeds and the hero leaves when the timer
// runs out.
bool BuildingBehavior::ServiceCustomer(HeroData*)
{
    parent->noServiceDone = false;
    return true;
}

void BuildingBehavior::AddItem(InventoryItemData* item)
{
    parent->AddInventoryItem(item);
}

void BuildingBehavior::InsertItem(InventoryItemData* item, int position)
{
    parent->InsertInventoryItem(item, position);
}

void BuildingBehavior::RemoveItem(InventoryItemData* item)
{
    parent->RemoveInventoryItem(item, true);
}

int BuildingBehavior::GetBestItemPosition(HeroData*)
{
    return -1;
}

float BuildingBehavior::GetValueForHero(HeroData*)
{
    return 0.0f;
}

// Gives an empty string both for a type without a row and for a row whose text key is empty, so no
// lookup is made with an empty key.
std::string BuildingBehavior::GetInventoryUseDescription() const
{
    const BuildingRow* row = FindBuildingRow(parent->bType);
    return row && *row->inventoryUse ? GetText(row->inventoryUse) : std::string();
}

void BuildingBehavior::SetNegativeEffect(HeroData*, bool) {}

// The search goes on after an unfinished item, because a ready one further back still raises the
// result to 1. A ready item with an empty stack counts for nothing.
float BuildingBehavior::HasItem(InventoryItem kind) const
{
    float found = 0.0f;
    for (const Ref<InventoryItemData>& item : parent->inventoryList)
    {
        if (item->inventoryItem != kind)
            continue;
        if (item->isReady && item->stackSize > 0)
            return 1.0f;
        if (!item->isReady)
            found = 0.5f;
    }
    return found;
}

// Falls with the item's level and with the gap between purse and price: 100 gold for a level 4
// item at 200 gives 1/4 * 100/200 = 0.125. Level and price are raised to at least 1 to avoid a
// division by zero.
float BuildingBehavior::GetCantAffordPenalty(int heroGold, const InventoryItemData& item)
{
    return 1.0f / static_cast<float>(std::max(item.level, 1)) *
           (static_cast<float>(heroGold) / static_cast<float>(std::max(item.price, 1)));
}

// --- The step ---

void BuildingBehavior::Update(float seconds)
{
    if (Game().IsPaused())
        return;
    // Cleaning up comes last, so that stacks emptied by the service are noticed in the same step.
    ServeCustomers(seconds);
    SendRejectedAway();
    Produce(seconds);
    CleanUp();
}

void BuildingBehavior::ServeCustomers(float seconds)
{
    BuildingData& building = *parent;
    // Links to heroes who no longer exist are dropped first.
    std::erase_if(building.customers, [](const Link<HeroData>& hero) { return !hero; });
    // A customer can leave the game while it is served.
    if (!building.currentCustomer)
        building.inService = false;

    if (building.inService)
    {
        const Ref<HeroData> customer = building.currentCustomer.Get();
        building.currentServiceTime -= building.GetServiceSpeedModifier() * seconds;
        // The timer runs down from maxServiceTime, and serviceTried keeps the call to one per run.
        // With a service time of 10 it comes once less than 5 is left. A subclass that clears
        // serviceTried and turns the timer back gets another call for the same customer.
        if (building.currentServiceTime < 0.5f * building.maxServiceTime && !building.serviceTried)
        {
            customer->leaveAfterServiceDone = ServiceCustomer(customer);
            building.serviceTried = true;
        }
        constexpr float LEAVE_TIME = HeroData::LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN;
        // The hero's own countdown starts when just that much service time is left, so both end at
        // about the same moment. The flag keeps it from being restarted in each step.
        if (building.currentServiceTime < LEAVE_TIME && !building.startedVisualRemoveCustomer &&
            customer->leaveAfterServiceDone)
        {
            building.startedVisualRemoveCustomer = true;
            customer->leaveAfterServiceDoneCountdown = LEAVE_TIME;
        }
        if (building.currentServiceTime < 0.0f && building.serviceTried)
            FinishService();
    }
    // Tested again rather than as an else, so the next customer can start in the step in which the
    // last one finished.
    if (!building.inService)
        PickCustomer();
}

void BuildingBehavior::FinishService()
{
    BuildingData& building = *parent;
    const Ref<HeroData> customer = building.currentCustomer.Get();
    // The service state is reset before the checks below, so the building is free again even if
    // the hero has vanished or stays. A hero who stays remains among the customers and can be
    // picked once more.
    building.currentCustomer = nullptr;
    building.inService = false;
    building.serviceTried = false;
    if (!customer || !customer->leaveAfterServiceDone)
        return;
    Game().heroManager->FindDestination(customer);
    customer->SetInBuilding(false);
    building.ReleaseCustomers(customer);
    PlayCitySFX(SFX::DOOR_CLOSE);
}

// Takes the first customer in list order who is not busy. If there is none, inService stays false
// and the next step tries again.
void BuildingBehavior::PickCustomer()
{
    BuildingData& building = *parent;
    for (const Link<HeroData>& hero : building.customers)
    {
        if (!hero || hero->busyTimer > 0.0f)
            continue;
        building.currentCustomer = hero;
        building.currentServiceTime = building.maxServiceTime;
        building.inService = true;
        building.serviceTried = false;
        building.startedVisualRemoveCustomer = false;
        // The dungeon counts the monsters' blows here, and each service begins at none.
        building.combatCounter = 0;
        return;
    }
}

void BuildingBehavior::SendRejectedAway()
{
    while (!parent->rejected.empty())
    {
        const Ref<HeroData> hero = parent->rejected.front().Get();
        // Taken off the list before anything else happens, so the loop ends even when the link is
        // dead.
        parent->rejected.erase(parent->rejected.begin());
        if (!hero)
            continue;
        if (Game().playerData->cityLevel >= 3)
        {
            hero->EndEmote();
            hero->pauseMovement = 2.5f;
            SetNegativeEffect(hero, true);
        }
        // Set before the new destination is sought, so that it already applies to that choice.
        hero->forceRandomPositionForBadService = 1;
        Game().heroManager->FindDestination(hero);
    }
}

void BuildingBehavior::Produce(float seconds)
{
    BuildingData& building = *parent;
    const GameManager& game = Game();
    // The dragon needs at least one hero in the game and never touches the botanist's stock.
    const bool dragonWatches = building.bType != BuildingType::BOTANIST && !game.heroManager->heroList.empty() &&
                               game.buildingManager->HasActiveCastleEmployee(EmployeeManager::ROYAL_DRAGON);
    building.isProducing = false;
    for (size_t slot = 0; slot < building.employees.size(); ++slot)
    {
        EmployeeData* employee = building.employees[slot];
        if (!employee)
            continue;
        if (!employee->workItem)
        {
            // An idle employee takes the first item in inventory order that it has queued itself.
            // The item then gets its first progress in this same step.
            const auto queued = std::ranges::find_if(building.inventoryList, [&](const Ref<InventoryItemData>& item) {
                return item->producedBy == employee && item->inProductionQueue && !item->deleteMe;
            });
            if (queued != building.inventoryList.end())
                StartProduction(employee, *queued);
        }
        if (employee->workItem)
        {
            employee->workItem->UpdateProduction(seconds);
            building.isProducing = true;
        }
        else if (dragonWatches)
        {
            // One timer serves the whole building. It is rolled anew after an attempt even when no
            // item was weak enough.
            worstItemCooldownCheck -= seconds;
            if (worstItemCooldownCheck <= 0.0f)
            {
                ReplaceWorstItem(*employee);
                worstItemCooldownCheck = Game().random.Range(1.8f, 2.2f);
            }
        }
    }
}

/// The values are rolled again: the employee may have learnt since the item was queued.
void BuildingBehavior::StartProduction(EmployeeData* employee, InventoryItemData* item)
{
    employee->workItem = item;
    item->inProduction = true;
    item->inProductionQueue = false;

    const auto skill =
        std::ranges::find(employee->skills, item->inventoryItem, [](const auto& s) { return s->associatedItem; });
    // Without a matching skill the item is made with the values it had when it was queued.
    if (skill == employee->skills.end())
        return;
    // The fresh item merely lends its numbers. The queued item keeps its identity, its place in
    // the inventory and its producer.
    const Ref<InventoryItemData> fresh = Game().buildingManager->CreateInventoryItem(parent, employee, *skill, -1);
    item->level = fresh->level;
    item->price = fresh->price;
    item->monsterHP = fresh->monsterHP;
    item->monsterMaxHP = fresh->monsterMaxHP;
    item->monsterDamage = fresh->monsterDamage;
    item->monsterXP = fresh->monsterXP;
    item->monsterSpecialDamage = fresh->monsterSpecialDamage;
    item->monsterSpecialDamageChance = fresh->monsterSpecialDamageChance;
    item->lootAP = fresh->lootAP;
    item->stackSize = fresh->stackSize;
    item->destructionChance = fresh->destructionChance;
    item->drinkNeedChance = fresh->drinkNeedChance;
}

/// The royal dragon has the weakest item of an idle employee made anew.
void BuildingBehavior::ReplaceWorstItem(EmployeeData& employee)
{
    Ref<InventoryItemData> worst;
    float greatestWeakness = -999999.0f;
    for (const Ref<InventoryItemData>& item : parent->inventoryList)
    {
        if (item->producedBy != &employee || item->inventoryItem == InventoryItem::UNICORN_FOOD || item->deleteMe)
            continue;
        for (const Ref<Skill>& skill : employee.skills)
        {
            if (skill->associatedItem != FreshKind(item->inventoryItem))
                continue;
            const LevelRange levels = GetProducedLevels(employee, skill->skillValue, parent);
            // Items above the middle of the range are spared, and a range of a single level offers
            // no gain. For levels 4 to 10 an item of level 8 is passed over, as 16 > 14, while
            // level 5 is a candidate.
            if (levels.top == levels.bottom || 2 * item->level > levels.top + levels.bottom)
                continue;
            // For levels 4 to 10 and an item of level 5 this is (10 - 5) / 4 = 1.25. On a tie the
            // earlier item stays chosen.
            const float weakness = static_cast<float>(levels.top - item->level) / static_cast<float>(levels.bottom);
            if (weakness > greatestWeakness)
            {
                greatestWeakness = weakness;
                worst = item;
            }
        }
    }
    if (!worst)
        return;
    // Marked before the removal, so that whatever the next two calls set off can already see it.
    worst->reproduceByDragon = true;
    RemoveItem(worst); // a farm looks at its warning sign then
    parent->DiscardItem(worst);
    if (Game().IsMenuForgeActive(parent))
        PlaySFX(SFX::RASCHEL_1);
}

void BuildingBehavior::CleanUp()
{
    // By index: a removal can take or bring other items.
    BuildingData& building = *parent;
    PlayerData& player = *Game().playerData;
    bool removed = false;
    for (size_t i = 0; i < building.inventoryList.size();)
    {
        // The own reference is needed because the item is still read after DiscardItem.
        const Ref<InventoryItemData> item = building.inventoryList[i];
        if (item->deleteMe)
        {
            building.DiscardItem(item);
            removed = true;
            const bool ripeFood = item->inventoryItem == InventoryItem::UNICORN_FOOD && item->isReady;
            if (ripeFood && player.unicornFood < player.GetMaxUnicornFood())
            {
                player.AddUnicornFood(1);
                PlaySFX(SFX::TREASURE_SMALL);
            }
            // The index stays, because the discarded item has left the list and its successor now
            // stands in this place.
            continue;
        }
        if (item->isReady && item->stackSize <= 0)
        {
            // A sold-out stack is just marked here and discarded in the next step. The loop ends
            // at the first one, so several empty stacks go one after another over several steps.
            item->deleteMe = true;
            break;
        }
        ++i;
    }
    // One event covers all removals of the step.
    if (removed)
        SendEvent(GAME_EVENT_INVENTORY_ITEM_REMOVED, parent, Box(ComponentBaseItemList::COMSUMED_DELETE_DELAY));
}

/*
 * Keeps the lists of who is in a building, customers and staff alike, in step with the state that
 * hangs on them. A hero comes in through CustomerArrived, which takes or rejects it, and
 * ForgetHero later clears its service, villain and combat links. Staff changes run through
 * ReplaceEmployee, which deals with the leaver's goods, pulls the newcomer out of its old
 * workplace by TakeAway, starts or ends royal effects and recalculates the bonuses. Slots keep
 * their number when emptied, so code that walks the employees has to expect empty ones.
 */
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"

#include <algorithm>

namespace
{

bool IsUnfinished(const InventoryItemData& item)
{
    return item.inProduction || item.inProductionQueue;
}

/// What the employee has made at a building isn't made again once it has gone.
void StopReproducingWorkOf(BuildingData& workplace, const EmployeeData& employee)
{
    workplace.StopReproducing(
        [&](const InventoryItemData& item) { return item.producedBy == &employee && item.isReady; });
}

/// Some royal employees change what others reckon with, when they come as well as when they go.
void RefreshEffectOf(int royalEmployee)
{
    GameManager& game = Game();
    switch (royalEmployee)
    {
    case EmployeeManager::ROYAL_UNICORN_GENDER:
        game.cityMapManager->UpdateRecruiter();
        break;
    case EmployeeManager::ROYAL_SERVICE:
        game.buildingManager->UpdateRoyalSpeedEffect();
        break;
    case EmployeeManager::ROYAL_TREASURE:
        game.playerData->UpdateEffectOnTreasureDuration();
        game.questManager->UpdateEffectOnTreasureDuration();
        break;
    default:
        break;
    }
}

} // namespace

// --- Customers ---

void BuildingData::CustomerArrived(HeroData* hero)
{
    // Rejected heroes are listed but not marked as being in the building; the same holds for the
    // later refusals.
    if (isStored || isClosed)
        return AddRejectedCustomer(hero);
    // A villain in a dungeon skips the customer limit and the customer list, but just one fits; a
    // second is rejected. In other buildings it goes on below and takes an ordinary place.
    if (hero->isSuperVillain && IsDungeon())
    {
        if (hasSuperVillain)
            return AddRejectedCustomer(hero);
        AddSuperVillain(hero);
        hero->SetInBuilding(true);
        PlayCitySFX(SFX::DOOR_OPEN);
        Game().heroManager->StartSuperVillainCombat();
        return;
    }
    if (static_cast<int>(customers.size()) >= customerSlotsSize)
        return AddRejectedCustomer(hero);

    AddCustomer(hero);
    hero->SetInBuilding(true);
    if (hero->isSuperVillain)
    {
        superVillain = hero;
        hasSuperVillain = true;
    }
    // Sent after the hero is in the list, so listeners already see it there.
    SendEvent(GAME_EVENT_CUSTOMER_ENTERED_BUILDING, this);
    Game().employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 1);
    PlayCitySFX(SFX::DOOR_OPEN);
}

void BuildingData::AddCustomer(HeroData* hero)
{
    customers.push_back(hero);
}

void BuildingData::AddRejectedCustomer(HeroData* hero)
{
    rejected.push_back(hero);
}

void BuildingData::AddSuperVillain(HeroData* hero)
{
    superVillain = hero;
    hasSuperVillain = true;
    Game().buildingManager->AddSuperVillain(this, hero);
}

void BuildingData::ReleaseCustomers(HeroData* hero)
{
    // The event goes out while the hero is still listed; ForgetHero takes it off afterwards.
    SendEvent(GAME_EVENT_CUSTOMER_LEFT_BUILDING, this);
    if (hero->unit && !hero->isSuperVillain)
        Game().heroManager->RollForSeasonHead(hero->unit, 7);
    ForgetHero(hero);
}

void BuildingData::ReleaseRejectedCustomers(HeroData* hero)
{
    std::erase_if(rejected, [&](const Link<HeroData>& other) { return other == hero; });
}

void BuildingData::RemoveAllCustomers()
{
    // Gathered into a list of their own, because ForgetHero erases from the lists being emptied
    // and would upset a loop over them.
    std::vector<Ref<HeroData>> leaving;
    for (const auto* list : { &customers, &rejected })
        for (const Link<HeroData>& hero : *list)
            leaving.push_back(hero.Get());
    if (superVillain && IsDungeon()) // in a shop it is a customer like the others
        leaving.push_back(superVillain.Get());
    for (const Ref<HeroData>& hero : leaving)
    {
        if (!hero)
            continue;
        // Forgotten before a new destination is sought, so the hero no longer takes up a place
        // here.
        ForgetHero(hero);
        Game().heroManager->FindDestination(hero);
        hero->SetInBuilding(false);
    }
    customers.clear();
    rejected.clear();
    UnbindCombat();
}

// Cuts the hero's ties to the building and may be called for one that has none. Service is reset
// only if this hero was being served, and a fight ends as a whole, letting go of monster and loot
// too.
void BuildingData::ForgetHero(const HeroData* hero)
{
    const auto isHero = [&](const Link<HeroData>& other) { return other == hero; };
    std::erase_if(customers, isHero);
    std::erase_if(rejected, isHero);
    if (currentCustomer == hero)
    {
        currentCustomer = nullptr;
        inService = false;
        serviceTried = false;
    }
    if (superVillain == hero)
    {
        superVillain = nullptr;
        hasSuperVillain = false;
    }
    if (combatHeroData == hero)
        UnbindCombat();
}

void BuildingData::UnbindCombat()
{
    combatHeroData = nullptr;
    combatMonsterData = nullptr;
    combatLootData = nullptr;
}

// --- Staff ---

EmployeeData* BuildingData::FindEmployeeByID(int id) const
{
    for (const Link<EmployeeData>& employee : employees)
        if (employee && employee->uniqueID == id)
            return employee;
    return nullptr;
}

bool BuildingData::HasLegendaryPower(Skills power) const
{
    return std::ranges::any_of(
        employees, [&](const EmployeeData* employee) { return employee && employee->HasLegendaryPower(power); });
}

bool BuildingData::HasUnfinishedGoodsOf(const EmployeeData& employee) const
{
    return std::ranges::any_of(inventoryList, [&](const InventoryItemData* item) {
        return item->producedBy == &employee && IsUnfinished(*item) && !item->deleteMe;
    });
}

// Fills a slot, or empties it when employee is null. An invalid slot is ignored, as is putting
// someone where they already are. Moving A from slot 0 to slot 1, held by B, sends B away, frees
// slot 0 through TakeAway and then seats A in slot 1.
void BuildingData::ReplaceEmployee(EmployeeData* employee, int slot)
{
    if (slot < 0 || slot >= static_cast<int>(employees.size()))
        return;
    EmployeeData* leaver = employees[slot];
    if (leaver && leaver == employee)
        return;

    if (leaver)
    {
        if (BuildingData* workplace = leaver->workSpace)
        {
            // Marked rather than removed, so the list keeps its shape while it is walked.
            for (const Ref<InventoryItemData>& item : workplace->inventoryList)
                if (item->producedBy == leaver && IsUnfinished(*item))
                    item->deleteMe = true;
            StopReproducingWorkOf(*workplace, *leaver);
            workplace->UpdateServiceSkillBonus();
        }
        leaver->workItem = nullptr;
        leaver->workSpace = nullptr;
        employees[slot] = nullptr;
        if (leaver->HasLegendaryPower(Skills::SPECIAL_NO_PRODUCTION_PRICE))
            SendEvent(GAME_EVENT_UPDATE_PRODUCTION_PRICE);
        if (leaver->IsRoyal())
            RemoveRoyalEmployee(leaver);
    }

    if (employee)
    {
        // Has to precede the new workSpace, which would otherwise hide the old workplace. A
        // royal's effect ends there and starts again below.
        if (employee->workSpace)
            employee->workSpace->TakeAway(*employee, this);
        employees[slot] = employee;
        employee->workSpace = this;
        if (employee->HasLegendaryPower(Skills::SPECIAL_NO_PRODUCTION_PRICE))
            SendEvent(GAME_EVENT_UPDATE_PRODUCTION_PRICE);
        if (employee->IsRoyal())
            StartRoyalEmployee(employee);
    }

    GameManager& game = Game();
    UpdateServiceSkillBonus();
    game.playerData->UpdateUnicornMaxCoolDownTime();
    game.buildingManager->UpdateSuperTraderPower();
    game.achievementManager->UpdateSpecialFemaleAchievementResult();
    game.achievementManager->UpdateSpecialCatsAchievementResult();
}

// Removes the employee from this building at once, unfinished goods included. Its workSpace is
// left alone; the caller has to set it, as ReplaceEmployee does.
void BuildingData::TakeAway(EmployeeData& employee, const BuildingData* newWorkplace)
{
    // Goes backwards because discarding shortens the list. If five items drop to three after the
    // last is discarded, index 3 is skipped and the walk resumes at 2.
    for (int i = static_cast<int>(inventoryList.size()) - 1; i >= 0; --i)
    {
        // A removal can take or bring more than this one item.
        if (i >= static_cast<int>(inventoryList.size()))
            continue;
        // A copy, as DiscardItem changes the list the item comes from.
        const Ref<InventoryItemData> item = inventoryList[i];
        if (item->producedBy == &employee && IsUnfinished(*item))
            DiscardItem(item);
    }
    employee.workItem = nullptr;
    StopReproducingWorkOf(*this, employee);
    for (int slot = 0; slot < static_cast<int>(employees.size()); ++slot)
        if (employees[slot] == &employee)
        {
            employees[slot] = nullptr;
            if (newWorkplace == this)
                SendEvent(GAME_EVENT_UPDATE_EMPLOYEE_SLOT, this, Box(slot));
        }
    if (employee.IsRoyal())
        RemoveRoyalEmployee(&employee);
    UpdateServiceSkillBonus();
}

void BuildingData::RemoveAllEmployees()
{
    for (int slot = 0; slot < static_cast<int>(employees.size()); ++slot)
        ReplaceEmployee(nullptr, slot);
}

void BuildingData::StartRoyalEmployee(EmployeeData* employee)
{
    GameManager& game = Game();
    switch (employee->uniqueID)
    {
    case EmployeeManager::ROYAL_THIEF:
        game.heroManager->SpawnNpc(NPCStyle::THIEF, *this);
        break;
    case EmployeeManager::ROYAL_CAT_LADY:
        // Cats come with her only once CAT_BABIES is collected; taking them away later needs no
        // such check.
        if (game.employeeManager->IsCollected(EmployeeManager::CAT_BABIES))
            SpawnCats();
        break;
    default:
        RefreshEffectOf(employee->uniqueID);
    }
}

void BuildingData::RemoveRoyalEmployee(EmployeeData* employee)
{
    GameManager& game = Game();
    switch (employee->uniqueID)
    {
    case EmployeeManager::ROYAL_THIEF:
        game.heroManager->RemoveNpcs(NPCStyle::THIEF);
        break;
    case EmployeeManager::ROYAL_CAT_LADY:
        game.heroManager->RemoveNpcs(NPCStyle::CAT_BABY);
        break;
    default:
        RefreshEffectOf(employee->uniqueID);
    }
}

void BuildingData::SpawnCats()
{
    GameManager& game = Game();
    if (game.playerData->catTotalCount != 0)
        return;
    // At least 3 are spawned, so a maximum of 0 or 1 still gives 3. MAX_CATS must not be below 3,
    // or the clamp has no valid range.
    const int cats = std::clamp(game.playerData->catMaxCount, 3, game.edition.MAX_CATS);
    for (int i = 0; i < cats; ++i)
        game.heroManager->SpawnNpc(NPCStyle::CAT_BABY, *this);
    if (game.playerData->cityLevel >= 30 && game.playerData->catMaxCount <= 3)
        game.hintManager->QueueHint(HintType::HINT_CATS, 1.0f);
}

// With an employee given, switches that skill first; without one it just recalculates. The bonuses
// are summed afresh from the active service skills, not adjusted by a difference, so repeated
// calls can't pile up.
void BuildingData::UpdateServiceSkillBonus(EmployeeData* employee, Skill* skill)
{
    const float moneyBefore = currentServiceMoneyBonus;
    const float productionBefore = currentServiceProductionSpeedBonus;
    if (employee)
        employee->ToggleActiveSkill(skill);

    float money = 0.0f, production = 0.0f, customer = 0.0f;
    for (const Link<EmployeeData>& worker : employees)
    {
        if (!worker)
            continue;
        for (const Ref<Skill>& service : worker->skills)
        {
            if (service->skillKind != SkillKind::SERVICE || !service->active)
                continue;
            const float percent = service->GetServicePercent(*worker);
            if (service->skill == Skills::SERVICE_CUSTOMER)
                customer += percent;
            if (service->skill == Skills::SERVICE_MONEY)
                money += percent;
            if (service->skill == Skills::SERVICE_PRODUCTION)
                production += percent;
        }
    }
    // Percentages become fractions: two active money skills of 15 and 10 give 0.25.
    currentServiceCustomerSpeedBonus = customer / 100.0f;
    currentServiceMoneyBonus = money / 100.0f;
    currentServiceProductionSpeedBonus = production / 100.0f;
    // The sums run in slot order, so unchanged skills give the same float and the exact comparison
    // raises no needless event. The customer bonus has no event here.
    if (currentServiceMoneyBonus != moneyBefore)
        SendEvent(GAME_EVENT_ON_SERVICE_MONEY_CHANGE);
    if (currentServiceProductionSpeedBonus != productionBefore)
        SendEvent(GAME_EVENT_ON_SERVICE_SPEED_CHANGE);
}

// The bonuses add up instead of multiplying: 0.2 from service and 0.1 from royalty give 1.3, and a
// quiver effect of 5 makes it 1.35 in a tavern or potion shop.
float BuildingData::GetServiceSpeedModifier() const
{
    float speed = 1.0f + currentServiceCustomerSpeedBonus + specialEffectServiceSpeed + royalSpeedEffect;
    if (bType == BuildingType::TAVERN || bType == BuildingType::POTION_SHOP)
        speed += static_cast<float>(Game().playerData->relicEffectQuiver) * 0.01f;
    return speed;
}

void BuildingData::UpdateRoyalSpeedEffect()
{
    const float percent = Game().employeeManager->GetRoyalEffect(EmployeeManager::ROYAL_SERVICE);
    // Other groups are set to 0 outright, which clears an earlier value.
    royalSpeedEffect = bGroup == BuildingGroup::CITY_BUILDING ? percent / 100.0f : 0.0f;
}

/*
 * Keeps the employees in employeeList, with employeeDict as an index by uniqueID that has to be
 * rebuilt when the list changes. Init fills the list from the catalogue; PostLoadGame instead
 * merges the saved list with a fresh catalogue and turns saved ids back into links, the reverse of
 * PrepareSaveGame. The queries then filter the list by ownership, city level, season and
 * qualification. UpdateNotCollectedCount recomputes the cached counts and skill sets from the same
 * list, so it has to run again after a change to what they count.
 */
#include "employees/EmployeeManager.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "items/InventoryItemData.h"
#include "quests/QuestManager.h"

#include <algorithm>

namespace
{
/// In the order in which a building's list shows them.
enum class Candidate
{
    // Collected and qualified for exactly one building type, whether at work or not.
    SPECIALIST,
    IDLE,
    BUSY,
    SPECIALIST_FOR_HIRE,
    FOR_HIRE,
    COUNT,
    // Shares the value 5 with COUNT, so it can index one extra group behind those that are shown.
    NONE = COUNT
};

// Restores the links from the saved ids. The item is looked up inside the employee's building, so
// an employee whose building isn't found gets no item either.
void LinkToWork(EmployeeData& employee)
{
    employee.workSpace = Game().buildingManager->FindBuildingByID(employee.workSpaceUniqueID);
    InventoryItemData* item =
        employee.workSpace ? employee.workSpace->FindItemByID(employee.workItemUniqueID) : nullptr;
    // The item must name this employee as its producer; otherwise two employees with the same
    // saved item id would both be linked to it.
    if (item && item->producedByUniqueID == employee.uniqueID)
        employee.workItem = item;
}

/// What the city has earned already comes without the celebration.
void CollectIfEarned(EmployeeData& employee, const EmployeeData& fresh)
{
    // Asks the fresh record, because the saved freeCards is already 0 once handed out. With
    // freeCards 1 and minLevel 5, a city at level 7 has earned the employee.
    const bool isEarned = fresh.freeCards >= 1 && fresh.minLevel <= Game().playerData->GetCityLevel();
    if (isEarned && !employee.employeeCollected)
    {
        employee.employeeCollected = true;
        employee.level = 1;
    }
    // Without this, an employee at level 6 with no recorded highest level could be paid again for
    // levels it already has. An uncollected one stays at 0.
    if (employee.highestLevelReached == 0)
        employee.highestLevelReached = employee.level;
}

void MendSortMode(EmployeeSortMode& mode, EmployeeSortMode usual)
{
    // A damaged save can hold a number outside the enum, such as 7. The range check relies on NONE
    // being the first value and BY_QUALITY the last.
    if (mode < EmployeeSortMode::NONE || mode > EmployeeSortMode::BY_QUALITY)
        mode = usual;
}

bool IsQualified(const EmployeeData& employee, BuildingType type)
{
    return std::ranges::find(employee.qualificationList, type) != employee.qualificationList.end();
}

/// Event employees only show up in the season of their event.
bool FitsSeason(const EmployeeData& employee)
{
    return employee.availableForSeasonCurrency == Season::NONE ||
           employee.availableForSeasonCurrency == Game().playerData->currentSeason;
}

Candidate CandidateFor(const EmployeeData& employee, BuildingType type)
{
    if (employee.isAway || !IsQualified(employee, type))
        return Candidate::NONE;
    const bool isSpecialist = employee.qualificationList.size() == 1;
    // Being a specialist is tested before workSpace, so a specialist at work stays in the first
    // group instead of moving to BUSY.
    if (employee.employeeCollected)
        return isSpecialist ? Candidate::SPECIALIST : employee.workSpace ? Candidate::BUSY : Candidate::IDLE;
    // City level and season matter for hiring alone; collected employees have already returned
    // above. An employee with minLevel 12 is left out while the city is at level 10.
    if (employee.minLevel > Game().playerData->GetCityLevel() || !FitsSeason(employee))
        return Candidate::NONE;
    return isSpecialist ? Candidate::SPECIALIST_FOR_HIRE : Candidate::FOR_HIRE;
}

bool IsCollectedBotanist(const EmployeeData* employee)
{
    return employee->employeeCollected && employee->availableForDarkSeeds != SeasonType::NONE;
}
}

EmployeeManager::EmployeeManager()
{
    CreateTrainingLookup();
}

EmployeeManager::~EmployeeManager() = default;

// employeeDict, the counts and the two skill sets are not visited, since PostLoadGame rebuilds
// them from the list.
void EmployeeManager::VisitFields(FieldVisitor& visit)
{
    visit("employeeList", employeeList);
    visit("workerRewardData", workerRewardData);
    visit("mysteryBoxTimeTick", mysteryBoxTimeTick);
    visit("mysteryBoxNotified", mysteryBoxNotified);
    visit("workerRequestBuildingType", workerRequestBuildingType);
    visit("workerRequestPreviousBuildingType", workerRequestPreviousBuildingType);
    visit("workerRequestEmployeeID", workerRequestEmployeeID);
    visit("workerRequestLastWorkSpaceID", workerRequestLastWorkSpaceID);
    visit("workerRequestLastWorkSpaceSlot", workerRequestLastWorkSpaceSlot);
    visit("workerRequestEmployeeCount", workerRequestEmployeeCount);
    visit("workerRequestStarted", workerRequestStarted);
    visit("workerRequestStartedTimeTick", workerRequestStartedTimeTick);
    visit("workerRequestOffered", workerRequestOffered);
    visit("workerRequestOfferedTimeTick", workerRequestOfferedTimeTick);
    visit("workerRequestEnded", workerRequestEnded);
    visit("workerRequestBaseReward", workerRequestBaseReward);
    visit("workerRequestDuration", workerRequestDuration);
    visit("sortModeCollected", sortModeCollected);
    visit("sortModeUncollected", sortModeUncollected);
}

// --- Life, saving and loading ---

void EmployeeManager::Init()
{
    FillEmployeeList(employeeList);
    CopyToEmployeeDict();
    InitWorkerRewardData();
    GameEventManager::instance->Register(this);
}

void EmployeeManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
}

void EmployeeManager::CopyToEmployeeDict()
{
    // Emptied first, so that no pointer to an employee dropped from the list stays behind.
    employeeDict.clear();
    for (EmployeeData* employee : employeeList)
        employeeDict[employee->uniqueID] = employee;
}

void EmployeeManager::PrepareSaveGame()
{
    for (EmployeeData* employee : employeeList)
    {
        employee->workSpaceUniqueID = employee->workSpace ? employee->workSpace->uniqueID : -1;
        employee->workItemUniqueID = employee->workItem ? employee->workItem->uniqueID : -1;
    }
}

/// Saved employees keep their order; those the catalogue has dropped go, and new ones are added at the end.
void EmployeeManager::MergeWithCatalogue()
{
    std::vector<Ref<EmployeeData>> catalogue;
    FillEmployeeList(catalogue);
    // Fresh records not yet matched by a saved one. The pointers are plain, so catalogue has to
    // outlive this map.
    std::unordered_map<int, EmployeeData*> missing;
    for (EmployeeData* fresh : catalogue)
        missing[fresh->uniqueID] = fresh;

    std::vector<Ref<EmployeeData>> merged;
    for (EmployeeData* saved : employeeList)
        if (const auto fresh = missing.find(saved->uniqueID); fresh != missing.end())
        {
            saved->MergeWithCatalogue(*fresh->second);
            CollectIfEarned(*saved, *fresh->second);
            merged.push_back(saved);
            // What remains here at the end is new. A second saved record with the same id finds no
            // entry any more and is dropped. Saved ids 3, 1, 50 and a catalogue of 0 to 3 give 3,
            // 1, 0, 2.
            missing.erase(fresh);
        }
    // Walks the catalogue and not the map, whose order is unspecified, so new employees are added
    // in catalogue order.
    for (EmployeeData* fresh : catalogue)
        if (missing.contains(fresh->uniqueID))
        {
            CollectIfEarned(*fresh, *fresh);
            merged.push_back(fresh);
        }
    employeeList = std::move(merged);
}

void EmployeeManager::PostLoadGame()
{
    MergeWithCatalogue();
    for (EmployeeData* employee : employeeList)
        LinkToWork(*employee);
    // Has to follow the merge, or FindEmployeeById would miss the employees it added.
    CopyToEmployeeDict();
    MendWorkerRewards();
    MendWorkerRequest();
    MendSortMode(sortModeCollected, EmployeeSortMode::BY_BUILDING);
    MendSortMode(sortModeUncollected, EmployeeSortMode::BY_QUALITY);
    // Reads minLevel, qualityLevel and the season fields, which are not saved and are filled in by
    // the merge.
    UpdateNotCollectedCount();
    GameEventManager::instance->Register(this);
}

void EmployeeManager::PrepareForVerifyEmployees()
{
    // Clears the link alone; workItem and the saved ids keep their values.
    for (EmployeeData* employee : employeeList)
        employee->workSpace = nullptr;
}

// --- Who is there ---

EmployeeData* EmployeeManager::FindEmployeeById(int uniqueID) const
{
    const auto found = employeeDict.find(uniqueID);
    return found != employeeDict.end() ? found->second : nullptr;
}

bool EmployeeManager::IsCollected(int uniqueID) const
{
    const EmployeeData* employee = FindEmployeeById(uniqueID);
    return employee && employee->employeeCollected;
}

bool EmployeeManager::IsAtWork(int uniqueID) const
{
    const EmployeeData* employee = FindEmployeeById(uniqueID);
    return employee && employee->workSpace;
}

// Returns collected specialists that are not away, including those at work. An employee qualified
// for several types is left out even if this type is among them.
std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForBuildingType(BuildingType type) const
{
    std::vector<Link<EmployeeData>> list;
    for (EmployeeData* employee : employeeList)
        if (employee->employeeCollected && !employee->isAway && employee->qualificationList.size() == 1 &&
            IsQualified(*employee, type))
            list.push_back(employee);
    return list;
}

std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForBuilding(const BuildingData& building) const
{
    // Six groups: five that are shown and one that catches NONE, so each employee can be sorted in
    // without a test.
    std::array<std::vector<Link<EmployeeData>>, static_cast<int>(Candidate::COUNT) + 1> groups;
    for (EmployeeData* employee : employeeList)
        groups[static_cast<int>(CandidateFor(*employee, building.bType))].push_back(employee);
    std::vector<Link<EmployeeData>> list;
    // Stops before the NONE group. Inside a group the order of employeeList is kept.
    for (int group = 0; group < static_cast<int>(Candidate::COUNT); ++group)
        list.insert(list.end(), groups[group].begin(), groups[group].end());
    return list;
}

std::vector<Link<EmployeeData>> EmployeeManager::GetEmployeeListForExactLevel(int cityLevel) const
{
    std::vector<Link<EmployeeData>> list;
    for (EmployeeData* employee : employeeList)
        if (employee->minLevel == cityLevel && FitsSeason(*employee))
            list.push_back(employee);
    return list;
}

// Counts collected employees too and ignores seasons, the same condition as GetEmployeeForLevel,
// whose valid positions are therefore 0 to this count minus 1.
int EmployeeManager::GetEmployeeCountForSameLevelOrLower(int cityLevel) const
{
    return static_cast<int>(
        std::ranges::count_if(employeeList, [&](EmployeeData* employee) { return employee->minLevel <= cityLevel; }));
}

EmployeeData* EmployeeManager::GetEmployeeForLevel(int cityLevel, int position) const
{
    // The position counts down on matching employees alone, because && skips the decrement for the
    // others. Position 2 passes over two matches and returns the third; a negative or too large
    // one ends in null.
    for (EmployeeData* employee : employeeList)
        if (employee->minLevel <= cityLevel && position-- == 0)
            return employee;
    return nullptr;
}

EmployeeData* EmployeeManager::GetBotanist(int position) const
{
    for (EmployeeData* employee : employeeList)
        if (IsCollectedBotanist(employee) && position-- == 0)
            return employee;
    return nullptr;
}

// GetBotanist doesn't look at the level, so this count covers all its positions only if maxLevel
// is at least the highest level among them.
int EmployeeManager::GetBotanistCount(int maxLevel) const
{
    return static_cast<int>(std::ranges::count_if(employeeList, [&](EmployeeData* employee) {
        return IsCollectedBotanist(employee) && employee->level <= maxLevel;
    }));
}

bool IsAnySkillUnlocked(std::initializer_list<Skills> skills)
{
    return std::ranges::any_of(skills, [](Skills skill) { return Game().employeeManager->IsSkillUnlocked(skill); });
}

void EmployeeManager::AddSkillsUnlocked(const EmployeeData& employee)
{
    for (const Skill* skill : employee.skills)
        skillsUnlocked.insert(skill->skill);
}

void EmployeeManager::AddSkillsAway(const EmployeeData& employee)
{
    for (const Skill* skill : employee.skills)
        skillsAway.insert(skill->skill);
}

// Starts from zero each time, so repeated calls don't add up.
void EmployeeManager::UpdateNotCollectedCount()
{
    notCollectedCount = superTradersAvailable = superTradersCollected = 0;
    skillsUnlocked.clear();
    skillsAway.clear();
    const int cityLevel = Game().playerData->GetCityLevel();
    for (const EmployeeData* employee : employeeList)
    {
        if (employee->employeeCollected)
        {
            superTradersCollected += employee->IsSuperTrader();
            AddSkillsUnlocked(*employee);
            // Skills of an employee that is away stand in both sets, so skillsAway alone doesn't
            // tell that nobody at home has the skill.
            if (employee->isAway)
                AddSkillsAway(*employee);
            continue;
        }
        // Comes after the collected branch, so an owned employee counts even if its minLevel is
        // above the city level.
        if (employee->minLevel > cityLevel)
            continue;
        superTradersAvailable += employee->IsSuperTrader();
        notCollectedCount += employee->qualityLevel != EmployeeData::QUALITY_LEGENDARY_PLUS &&
                             employee->availableForSeasonCurrency == Season::NONE &&
                             employee->availableForDarkSeeds == SeasonType::NONE;
    }
}

void EmployeeManager::GetFreeUnitsForLevel(int cityLevel)
{
    for (EmployeeData* employee : employeeList)
    {
        // Compares for equality, so a skipped level is not made up for here. Free employees missed
        // that way are collected by CollectIfEarned on the next load.
        if (employee->minLevel != cityLevel || !FitsSeason(*employee))
            continue;
        if (employee->freeCards == 0)
        {
            employee->SetAvailable();
            continue;
        }
        // One card is used up by collecting; the rest become training points. A value of 1 gives 0
        // points, 3 would give 2.
        employee->AddCollected(employee->freeCards - 1);
        // Keeps the cards from being handed out again if the same level is processed twice.
        employee->freeCards = 0;
    }
    UpdateNotCollectedCount();
}

void EmployeeManager::AssignEmployee(EmployeeData* employee, BuildingData& building, int slot)
{
    static const std::unordered_map<BuildingType, QuestTrigger> TRIGGERS = {
        { BuildingType::POTION_SHOP, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP },
        { BuildingType::GOBLIN_FARM, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM },
        { BuildingType::JUNK_FACTORY, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY },
        { BuildingType::TAVERN, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_TAVERN },
        { BuildingType::ARMOR_SMITH, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_ARMORER },
    };
    // The employee is placed before the quest trigger fires, so a quest reacting to it finds the
    // slot already changed.
    building.ReplaceEmployee(employee, slot);
    const auto trigger = TRIGGERS.find(building.bType);
    if (slot == 0 && trigger != TRIGGERS.end())
        Game().questManager->TriggerQuestTriggerEvent(trigger->second);
}

// --- Badges of the employees tab ---

int EmployeeManager::GetNotifyCount() const
{
    // An employee with both badges counts once.
    return static_cast<int>(std::ranges::count_if(employeeList, [](EmployeeData* employee) {
        return employee->employeeCollected && (employee->isNewNotify || employee->isUpgradableNotify);
    }));
}

void EmployeeManager::ClearNotifyCount()
{
    for (EmployeeData* employee : employeeList)
        employee->isNewNotify = employee->isUpgradableNotify = false;
}

void EmployeeManager::SetEmployeeNotified(EmployeeData& employee)
{
    employee.isNewNotify = employee.isUpgradableNotify = false;
}

void EmployeeManager::SetSuperTraderNotification(bool on)
{
    for (EmployeeData* employee : employeeList)
    {
        if (!employee->employeeCollected || !employee->IsSuperTrader())
            continue;
        // Switching off spares employees with points left, since the same badge also marks one
        // that can be trained. The event is sent for each of the others, even if its badge was
        // already off.
        if (on)
            employee->isUpgradableNotify = true;
        else if (employee->pointsAvailable == 0)
        {
            employee->isUpgradableNotify = false;
            SendEvent(GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, employee);
        }
    }
}

/*
 * Runs the worker requests from offer to payment. An offer picks a building and all employees but
 * the last, whom the player chooses; starting it takes the team out of its buildings. When the
 * time is up, Update brings the employees back and gives them their points at once, while the
 * request stays started until the player collects the worker points. The flags offered, started
 * and ended carry this cycle, and with neither offered nor started set Update tries for a new
 * offer.
 */
#include "employees/requests/WorkerRequests.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace
{
constexpr int MIN_CITY_LEVEL = 30;
// Keeps the draw from running on when hardly any building has the employees for a request; the
// next Update tries again.
constexpr int MOST_ATTEMPTS = 50; // at an offer in one step

struct RequestRow
{
    BuildingType type;
    int employees;       // the player chooses the last one
    int neverAsked = -1; // employee id
};

constexpr RequestRow REQUESTS[] = {
    { BuildingType::GRAVEYARD, 2 },
    { BuildingType::FIRE_PIT, 2 },
    { BuildingType::JUNK_FACTORY, 3, EmployeeManager::SPECIAL_LEGENDARY_SANTA },
    { BuildingType::WEAPON_SMITH, 3 },
    { BuildingType::ARMOR_SMITH, 2 },
    { BuildingType::MAGIC_SHOP, 3, 65 },
    { BuildingType::POTION_SHOP, 3 },
    { BuildingType::TAVERN, 3 },
    { BuildingType::TRAINER, 3 },
    { BuildingType::TEMPLE, 3 },
};

/// The first who may go, from a random place of the list on; -1 for none.
template <class Condition>
int PickEmployee(const std::vector<Link<EmployeeData>>& candidates, Condition mayGo)
{
    const int count = static_cast<int>(candidates.size());
    // The start is random but the walk is in list order: with five candidates and start 3 it goes
    // 3, 4, 0, 1, 2. With an empty list the loop doesn't run, so the remainder by count is never
    // taken.
    const int start = Game().random.Range(0, count);
    for (int i = 0; i < count; ++i)
        if (const EmployeeData& employee = *candidates[(start + i) % count]; mayGo(employee))
            return employee.uniqueID;
    return -1;
}

/// Everybody but the last, or an empty list when there aren't enough.
std::vector<int> PickEmployees(const EmployeeManager& manager, const RequestRow& request)
{
    const std::vector<Link<EmployeeData>> candidates = manager.GetEmployeeListForBuildingType(request.type);
    const int first = PickEmployee(candidates, [&](const EmployeeData& e) { return e.uniqueID != request.neverAsked; });
    // A request for two needs one pick. Any other count gets two, so a row with four employees
    // would leave two places to the player.
    if (first < 0 || request.employees == 2)
        return first < 0 ? std::vector<int>{} : std::vector<int>{ first };
    // The second must differ from the first and be of common quality. If nobody fits, the whole
    // pick fails rather than giving a shorter list.
    const int second = PickEmployee(candidates, [&](const EmployeeData& e) {
        return e.uniqueID != request.neverAsked && e.uniqueID != first &&
               e.qualityLevel == EmployeeData::QUALITY_COMMON;
    });
    return second < 0 ? std::vector<int>{} : std::vector<int>{ first, second };
}

/// A quest that wants what the absent employees make pays more.
void RaiseRelatedQuestReward()
{
    QuestData* quest = Game().questManager->GetRegularQuestNotSolved();
    if (quest)
        quest->SetWorkerPointsReward();
}

/// The old place if it is still free, else the first free one; -1 for none.
int FindFreeSlot(const BuildingData& building, int oldSlot)
{
    const auto isFree = [&](int slot) { return !building.employees[slot]; };
    // Neither number alone will do: slots beyond employeeSlotsSize are not to be used, and those
    // beyond the list can't be read.
    const int slots = std::min(building.employeeSlotsSize, static_cast<int>(building.employees.size()));
    if (oldSlot >= 0 && oldSlot < slots && isFree(oldSlot))
        return oldSlot;
    for (int slot = 0; slot < slots; ++slot)
        if (isFree(slot))
            return slot;
    return -1;
}

void ReturnToWork(EmployeeData& employee, BuildingData& building, int oldSlot)
{
    const int slot = FindFreeSlot(building, oldSlot);
    // With no free place, or in a building that is stored, the employee comes home without work.
    if (slot < 0 || building.isStored)
        return;
    // At once, also behind an open menu: the next who comes back must find this place taken.
    building.ReplaceEmployee(&employee, slot);
    // The event is needed just for the open menu of this building; the assignment itself is
    // already done.
    if (Game().IsMenuForgeActive(&building))
        SendEvent(GAME_EVENT_ASSIGN_EMPLOYEE, &employee, Box(slot));
}

/// An offer stays while the player decides about it.
bool IsPlayerDeciding()
{
    return Game().showMenuConfirm || Game().showEmployeeSelectMenu;
}
}

int SecondsLeftOfWorkerOffer()
{
    // Drops below zero once the offer is overdue, so callers test for 0 or less.
    return static_cast<int>(EmployeeManager::WORKER_REQUEST_NEW_ITEM_TIME) -
           PlayerData::SecondsSince(Game().employeeManager->workerRequestOfferedTimeTick);
}

int SecondsLeftOfWorkerRequest()
{
    const EmployeeManager& manager = *Game().employeeManager;
    return static_cast<int>(manager.workerRequestDuration) -
           PlayerData::SecondsSince(manager.workerRequestStartedTimeTick);
}

float ShareOfWorkerRequestDone()
{
    // With 21600 of 28800 seconds left the share is 0.25. The clamp holds it at 1 when the time
    // has run over and at 0 when the clock stands before the start. The duration must not be 0.
    return std::clamp(1.0f - SecondsLeftOfWorkerRequest() / Game().employeeManager->workerRequestDuration, 0.0f, 1.0f);
}

bool IsWorkerRequestStaffed()
{
    const EmployeeManager& manager = *Game().employeeManager;
    return std::ssize(manager.workerRequestEmployeeID) >= manager.workerRequestEmployeeCount;
}

void ChooseForWorkerRequest(const EmployeeData& employee)
{
    EmployeeManager& manager = *Game().employeeManager;
    if (!manager.workerRequestOffered)
        return;
    // An offer starts one short of its count, so the first choice is added and each later one
    // replaces it. The employees picked by the game stay in front.
    if (IsWorkerRequestStaffed())
        manager.workerRequestEmployeeID.pop_back();
    manager.workerRequestEmployeeID.push_back(employee.uniqueID);
    // The reward depends on the quality of the team, so it has to follow each choice.
    manager.workerRequestBaseReward = manager.GetWorkerPointsBaseReward();
}

void EmployeeManager::Update(float)
{
    if (!workerRequestOffered && !workerRequestStarted)
    {
        if (Game().playerData->GetCityLevel() >= MIN_CITY_LEVEL &&
            Game().tutorialManager->HasTutorialConditionReached(
                TutorialCondition::TUTORIAL_CONDITION_PLACE_ROYAL_VAULT))
            CreateWorkerRequestOffer();
    }
    else if (!workerRequestStarted && !IsPlayerDeciding() && SecondsLeftOfWorkerOffer() <= 0)
    {
        workerRequestPreviousBuildingType = workerRequestBuildingType;
        CreateWorkerRequestOffer();
    }
    // The remaining time comes from the clock, so a request also ends here if its time ran out
    // between two calls, however long that was.
    if (workerRequestStarted && !workerRequestEnded && SecondsLeftOfWorkerRequest() <= 0)
    {
        // Keeps this block from running again while the request waits to be collected; otherwise
        // the employees would get their points on every call.
        workerRequestEnded = true;
        ReturnWorkerRequestEmployees();
        CollectWorkerRequestEmployeeImprovementPoints(1.0f);
    }
}

void EmployeeManager::CreateWorkerRequestOffer()
{
    Random& random = Game().random;
    for (int attempt = 0; attempt < MOST_ATTEMPTS; ++attempt)
    {
        const RequestRow& request = REQUESTS[random.Range(0, static_cast<int>(std::size(REQUESTS)))];
        if (request.type == workerRequestPreviousBuildingType)
            continue;
        // Picked before anything is stored, so a failed attempt leaves the previous request
        // untouched.
        std::vector<int> employees = PickEmployees(*this, request);
        if (employees.empty())
            continue;

        workerRequestEmployeeID = std::move(employees);
        workerRequestBuildingType = request.type;
        workerRequestEmployeeCount = request.employees;
        workerRequestOffered = true;
        workerRequestOfferedTimeTick = GameManager::Now();
        // Between 4 and 24 hours, in steps of 4.
        workerRequestDuration = (random.Range(0, 6) + 1) * 14400.0f;
        // Has to follow the ids and the duration, since it reads both. The player's choice is
        // still missing, so this is the reward without the last employee.
        workerRequestBaseReward = GetWorkerPointsBaseReward();
        AddNews(BuildingType::VAULT);
        return;
    }
}

int EmployeeManager::GetWorkerPointsBaseReward() const
{
    const float days = workerRequestDuration / SECONDS_PER_DAY;
    int worth = 0;
    for (const int id : workerRequestEmployeeID)
        if (const EmployeeData* employee = FindEmployeeById(id))
            worth += std::min(employee->qualityLevel, 2);
    // For half a day with a worth of 2 this gives 45 + 5 * Round(2) = 55. The quality part grows
    // in steps of five.
    return Round(90 * days) + 5 * Round(2 * worth * days);
}

void EmployeeManager::StartWorkerRequest()
{
    if (!workerRequestOffered)
        return;
    workerRequestOffered = false;
    workerRequestEnded = false;
    workerRequestStarted = true;
    workerRequestStartedTimeTick = GameManager::Now();
    workerRequestLastWorkSpaceID.clear();
    workerRequestLastWorkSpaceSlot.clear();
    for (const int id : workerRequestEmployeeID)
    {
        // Both lists get one entry for each id, -1 where there is no building or slot, because the
        // return matches them to the employees by index.
        int buildingId = -1, lastSlot = -1;
        if (EmployeeData* employee = FindEmployeeById(id))
        {
            employee->isAway = true;
            // The building is held in a variable of its own, so the loop doesn't depend on
            // employee->workSpace while the employee is being taken out.
            if (const Link<BuildingData> building = employee->workSpace)
            {
                buildingId = building->uniqueID;
                for (int slot = 0; slot < static_cast<int>(building->employees.size()); ++slot)
                    if (building->employees[slot] == employee)
                    {
                        building->ReplaceEmployee(nullptr, slot);
                        lastSlot = slot;
                    }
            }
        }
        workerRequestLastWorkSpaceID.push_back(buildingId);
        workerRequestLastWorkSpaceSlot.push_back(lastSlot);
    }
    UpdateNotCollectedCount();
    RaiseRelatedQuestReward();
}

void EmployeeManager::ReturnWorkerRequestEmployees()
{
    const size_t count = workerRequestEmployeeID.size();
    // The lists belong together by index, so with differing lengths nobody is put back into a
    // building. The away flags are cleared below in any case.
    if (workerRequestLastWorkSpaceID.size() == count && workerRequestLastWorkSpaceSlot.size() == count)
        for (size_t i = 0; i < count; ++i)
        {
            EmployeeData* employee = FindEmployeeById(workerRequestEmployeeID[i]);
            BuildingData* building = Game().buildingManager->FindBuildingByID(workerRequestLastWorkSpaceID[i]);
            if (employee && building)
                ReturnToWork(*employee, *building, workerRequestLastWorkSpaceSlot[i]);
        }
    ClearEmployeeHomeFlags();
}

void EmployeeManager::ClearEmployeeHomeFlags()
{
    // Clears the flag for all employees, not just those of the request, so nobody stays away by
    // mistake.
    for (EmployeeData* employee : employeeList)
        employee->isAway = false;
    UpdateNotCollectedCount();
}

void EmployeeManager::CollectWorkerRequestEmployeeImprovementPoints(float share)
{
    static constexpr int POINTS_PER_DAY[] = { 10, 3, 1, 1, 10 }; // by quality
    int total = 0;
    for (const int id : workerRequestEmployeeID)
    {
        EmployeeData* employee = FindEmployeeById(id);
        if (!employee)
            continue;
        const float exact = POINTS_PER_DAY[employee->qualityLevel] * (workerRequestDuration * share / SECONDS_PER_DAY);
        const float whole = std::floor(exact);
        // The fraction becomes a chance for one more point. Quality 1 earns 3 a day, so half a day
        // gives 1.5: one point for certain and a second in half of the cases. Short requests thus
        // pay the right amount on average instead of losing the rest to rounding.
        const int points = static_cast<int>(whole) + (Game().random.Value() < exact - whole ? 1 : 0);
        if (points >= 1)
            employee->AddCollected(points);
        total += points;
    }
    ClearEmployeeHomeFlags();
    // The hint tells the worker points, but they are paid by CollectWorkerRequestWorkerPoints, so
    // the share has to be the same in both calls.
    const int workerPoints = GetWPEarned(share);
    if (workerPoints >= 1)
        Game().hintManager->ShowWorkerRequestFinished(workerPoints, total);
}

int EmployeeManager::GetWPEarned(float share) const
{
    const float earned = workerRequestBaseReward * share;
    // Leaving early costs more than the missing time. With a base of 110 and a share of 0.5, 55
    // would be earned, but the factor 2.5 * 0.333 brings that down to 45.
    return static_cast<int>(std::floor(share >= 1.0f ? earned : (share + 2.0f) * 0.333f * earned));
}

void EmployeeManager::CollectWorkerRequestWorkerPoints(float share)
{
    if (!workerRequestStarted)
        return;
    Game().playerData->AddWorkerPoints(GetWPEarned(share));
    // Ends the cycle. Unless the caller sets the offer flag again, the next Update looks for a new
    // request, and the line below keeps it from being the same building.
    workerRequestStarted = false;
    workerRequestPreviousBuildingType = workerRequestBuildingType;
}

void EmployeeManager::FinishWorkerRequestEarly()
{
    if (!workerRequestStarted)
        return;
    if (workerRequestEnded) // while the question stood open: the employees are back and have their points
        return CollectWorkerRequestWorkerPoints(1.0f);
    // Taken once, so employee points and worker points are worked out from the same moment.
    const float share = ShareOfWorkerRequestDone();
    ReturnWorkerRequestEmployees();
    CollectWorkerRequestEmployeeImprovementPoints(share);
    CollectWorkerRequestWorkerPoints(share);
    // The same request stands as an offer again, with its team and its old offer time. Without
    // this, Update would try for a fresh offer at once; now the player waits for the rest of the
    // offer's time, if there is any, or pays to skip it.
    workerRequestOffered = true;
}

void EmployeeManager::MendWorkerRequest()
{
    // A start time ahead of the clock would make the request last longer than its duration, so it
    // is brought back to now.
    const int64_t now = GameManager::Now();
    for (int64_t* tick : { &mysteryBoxTimeTick, &workerRequestStartedTimeTick })
        *tick = std::clamp<int64_t>(*tick, 0, now);
    // Not brought back to now: a clock that is wrong for a moment would end the offer.
    workerRequestOfferedTimeTick = std::max<int64_t>(workerRequestOfferedTimeTick, 0);
    workerRequestDuration = std::clamp(workerRequestDuration, 0.0f, float(SECONDS_PER_DAY));
    workerRequestBaseReward = std::clamp(workerRequestBaseReward, 0, 1000);

    const auto request = std::ranges::find(REQUESTS, workerRequestBuildingType, &RequestRow::type);
    // Tested after the clamps, so a negative duration counts as none. A known building, some
    // duration and no more employees than the table allows make a request that can go on.
    const bool isWhole = request != std::end(REQUESTS) && workerRequestDuration > 0.0f &&
                         workerRequestEmployeeID.size() <= static_cast<size_t>(request->employees);
    if (isWhole)
        workerRequestEmployeeCount = request->employees;
    else
    {
        // With all flags off, Update starts again with a new offer.
        workerRequestOffered = workerRequestStarted = workerRequestEnded = false;
        workerRequestEmployeeID.clear();
    }
    // Without a running request nobody would come to bring these employees back, so none may
    // remain away.
    if (!workerRequestStarted)
        for (EmployeeData* employee : employeeList)
            employee->isAway = false;
}

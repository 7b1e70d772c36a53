/*
 * Sells levels of the worker rewards and keeps the list of these rewards in EmployeeManager. A
 * purchase runs through BuyWorkerReward, which checks level, buildings and room, pays the price
 * from GetCosts and then raises the level in the reward itself. GetWorkerRewardLevel reads that
 * level back by kind. InitWorkerRewardData builds the list afresh at level 0, and
 * MendWorkerRewards carries the levels of an existing list over into such a fresh one.
 */
#include "employees/requests/WorkerRewards.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <iterator>

namespace
{
constexpr int HIGHEST_LEVEL = 5;

// The kind of a reward, cast to int, is its index in the table below, so the rows must keep the
// order of the enum.
struct RewardRow
{
    const char* description; // text key
    const char* icon;
};

// By kind.
constexpr RewardRow REWARDS[] = {
    { "WORKER_REWARD_DUNGEON", "icon_worker_dungeons" },
    { "WORKER_REWARD_HIDDEN_BUILDINGS", "icon_worker_junk" },
    { "WORKER_REWARD_EQUIPMENT", "icon_worker_equipment" },
    { "WORKER_REWARD_CONSUMPTION", "icon_worker_consume" },
    { "WORKER_REWARD_BODY_AND_SOUL", "icon_worker_body_and_soul_01" },
    { "WORKER_REWARD_ITEMS", "icon_worker_produce" },
    { "WORKER_REWARD_HEROES", "icon_worker_heroes" },
    { "WORKER_REWARD_GOLD", "icon_worker_gold" },
};

/// Goods and heroes share one tutorial condition for each level.
void TellTutorial(int level)
{
    // Level 1 gives the first condition and level 5 the one four places on, so these conditions
    // must follow one another in the enum.
    constexpr int FIRST = static_cast<int>(TutorialCondition::TUTORIAL_CONDITION_WORKER_SKILL_1);
    const auto condition = static_cast<TutorialCondition>(FIRST + level - 1);
    if (!Game().tutorialManager->HasTutorialConditionReached(condition))
        Game().tutorialManager->AddTutorialCondition(condition);
}
}

bool IsAtHighestLevel(const WorkerRewardData& reward)
{
    constexpr int MOST_TRADES = 99999;
    return reward.level >= (reward.workerReward == WorkerReward::GOLD ? MOST_TRADES : HIGHEST_LEVEL);
}

int BuildingLevelAllowedBy(int rewardLevel)
{
    return 20 + rewardLevel;
}

bool NeedsHighBuildings(const WorkerRewardData& reward)
{
    return reward.workerReward == WorkerReward::ALL_ITEMS || reward.workerReward == WorkerReward::ALL_HEROES;
}

int MissingHighBuildings(const WorkerRewardData& reward)
{
    constexpr int NEEDED = 15;
    if (!NeedsHighBuildings(reward))
        return 0;
    const auto high = std::ranges::count_if(Game().buildingManager->buildingList, [&](const BuildingData* building) {
        return building->level > BuildingLevelAllowedBy(reward.level);
    });
    // 12 high buildings leave 3 missing; 20 leave 0, not -5.
    return std::max(NEEDED - static_cast<int>(high), 0);
}

bool MakeSureRewardFits(const WorkerRewardData& reward)
{
    return reward.workerReward != WorkerReward::GOLD || MakeSureGoldFits(EmployeeManager::GOLD_TRADE_TARGET);
}

bool BuyWorkerReward(WorkerRewardData& reward)
{
    // Payment comes last because || stops at the first check that fails, and nothing may be
    // charged then. The price is that of the level before the increase.
    if (IsAtHighestLevel(reward) || MissingHighBuildings(reward) > 0 || !MakeSureRewardFits(reward) ||
        !Pay(Currency::WORKER_POINTS, reward.GetCosts()))
        return false;
    ++reward.level;
    if (NeedsHighBuildings(reward))
        TellTutorial(reward.level);
    if (reward.workerReward == WorkerReward::GOLD)
        Game().playerData->AddGold(EmployeeManager::GOLD_TRADE_TARGET);
    return true;
}

void WorkerRewardData::VisitFields(FieldVisitor& visit)
{
    visit("workerReward", workerReward);
    visit("level", level);
}

int WorkerRewardData::GetCosts() const
{
    if (workerReward == WorkerReward::GOLD)
        return EmployeeManager::GOLD_TRADE_SOURCE;
    const int last = static_cast<int>(std::size(EmployeeManager::REWARD_COSTS)) - 1;
    // A level beyond the table keeps the last price, a negative one gets the first.
    const int costs = EmployeeManager::REWARD_COSTS[std::clamp(level, 0, last)];
    // Goods and heroes cost double: 10 in the table becomes 20.
    return workerReward < WorkerReward::ALL_ITEMS ? costs : 2 * costs;
}

std::string WorkerRewardData::GetDescription() const
{
    return REWARDS[static_cast<int>(workerReward)].description;
}

std::string WorkerRewardData::GetImage() const
{
    return std::string("GFX/Items/workerpoints/") + REWARDS[static_cast<int>(workerReward)].icon;
}

Ref<WorkerRewardData> EmployeeManager::CreateWorkerReward(WorkerReward kind, int level)
{
    auto reward = Make<WorkerRewardData>();
    reward->workerReward = kind;
    reward->level = level;
    return reward;
}

void EmployeeManager::InitWorkerRewardData()
{
    workerRewardData.clear();
    for (const WorkerReward kind :
         { WorkerReward::DUNGEONS, WorkerReward::HIDDEN_BUILDINGS, WorkerReward::EQUIPMENT, WorkerReward::CONSUMPTION,
           WorkerReward::BODY_AND_SOUL, WorkerReward::ALL_HEROES, WorkerReward::ALL_ITEMS, WorkerReward::GOLD })
        workerRewardData.push_back(CreateWorkerReward(kind, 0));
}

int EmployeeManager::GetWorkerRewardLevel(WorkerReward kind) const
{
    for (const WorkerRewardData* reward : workerRewardData)
        if (reward->workerReward == kind)
            return reward->level;
    // A kind that is not in the list counts as never bought.
    return 0;
}

// Kinds missing from the old list start at level 0, and entries of no listed kind are dropped. Of
// duplicates the first one counts.
void EmployeeManager::MendWorkerRewards()
{
    const std::vector<Ref<WorkerRewardData>> saved = std::move(workerRewardData);
    InitWorkerRewardData();
    for (WorkerRewardData* reward : workerRewardData)
        for (const WorkerRewardData* old : saved)
            if (old->workerReward == reward->workerReward)
            {
                // A level of -2 becomes 0 and 7 becomes 5, but gold keeps its 7, since its level
                // counts trades.
                reward->level = std::max(old->level, 0);
                if (reward->workerReward != WorkerReward::GOLD)
                    reward->level = std::min(reward->level, HIGHEST_LEVEL);
                break;
            }
}

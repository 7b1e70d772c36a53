#pragma once

class WorkerRewardData;

/// The trade for gold has as good as no end; every other reward has five levels.
bool IsAtHighestLevel(const WorkerRewardData& reward);
/// The level that buildings may reach with so many levels of their reward.
int BuildingLevelAllowedBy(int rewardLevel);
/// Better goods and better heroes are for towns with many buildings at the limit.
bool NeedsHighBuildings(const WorkerRewardData& reward);
/// How many more of those the next level needs.
int MissingHighBuildings(const WorkerRewardData& reward);
/// Pays for the next level and gives it; false when it can't be had now.
[[nodiscard]] bool BuyWorkerReward(WorkerRewardData& reward);
/// Whether the player can take what it gives. If not, a note says why.
[[nodiscard]] bool MakeSureRewardFits(const WorkerRewardData& reward);

#include "quests/QuestData.h"

#include "items/TreasureData.h"

#include <algorithm>

namespace
{
int AtDifficulty(const std::vector<int>& rewards, int difficulty)
{
    return difficulty >= 0 && difficulty < static_cast<int>(rewards.size()) ? rewards[difficulty] : 0;
}
}

void QuestTask::VisitFields(FieldVisitor& visit)
{
    visit("questParentSlot", questParentSlot);
    visit("isSolved", isSolved);
    visit("questTrigger", questTrigger);
    visit("tutorialPointer", tutorialPointer);
    visit("ammount", ammount);
    visit("maxAmmount", maxAmmount);
    visit("description", description);
    visit("questItem", questItem);
    visit("questKind", questKind);
    visit("positiveTargetGroup", positiveTargetGroup);
    visit("negativeTargetGroup", negativeTargetGroup);
}

int QuestTask::GetMaxAmmount() const
{
    return maxAmmount + (questParent ? questParent->difficulty * maxAmmount / 2 : 0);
}

QuestData::QuestData() = default;
QuestData::~QuestData() = default;

void QuestData::VisitFields(FieldVisitor& visit)
{
    visit("tasks", tasks);
    visit("xpReward", xpReward);
    visit("goldReward", goldReward);
    visit("treasureReward", treasureReward);
    visit("isActive", isActive);
    visit("isSolved", isSolved);
    visit("isFailed", isFailed);
    visit("isFinished", isFinished);
    visit("isChanged", isChanged);
    visit("difficulty", difficulty);
    visit("startAutoCollect", startAutoCollect);
    visit("autoCollectTimer", autoCollectTimer);
    visit("lifeTime", lifeTime);
    visit("hasTimeLimit", hasTimeLimit);
    visit("timeLimitMax", timeLimitMax);
    visit("timeLeft", timeLeft);
    visit("randomRollID", randomRollID);
    visit("dailyChallengeEndTime", dailyChallengeEndTime);
    visit("headerString", headerString);
    visit("questType", questType);
    visit("honorPointsReward", honorPointsReward);
    visit("seasonCurrencyReward", seasonCurrencyReward);
    visit("workerPointsReward", workerPointsReward);
}

QuestTask* QuestData::GetFirstUnsolvedTask() const
{
    const auto found = std::find_if(tasks.begin(), tasks.end(), [](const auto& task) { return !task->isSolved; });
    return found == tasks.end() ? nullptr : found->Get();
}

bool QuestData::HasQuestTrigger() const
{
    return std::any_of(tasks.begin(), tasks.end(),
                       [](const auto& task) { return task->questTrigger != QuestTrigger::NONE; });
}

TreasureData* QuestData::GetTreasureReward() const
{
    return difficulty >= 0 && difficulty < static_cast<int>(treasureReward.size()) ? treasureReward[difficulty].Get()
                                                                                   : nullptr;
}

int QuestData::GetHonorPointsReward() const
{
    return AtDifficulty(honorPointsReward, difficulty);
}

int QuestData::GetSeasonCurrencyReward() const
{
    return AtDifficulty(seasonCurrencyReward, difficulty);
}

int QuestData::GetWorkerPointsReward() const
{
    return AtDifficulty(workerPointsReward, difficulty);
}

std::string QuestTask::GetDescription() const
{
    return description;
}
void QuestTask::AddProgress(int) {}

int QuestTask::CheckCondition(const HeroData&) const
{
    return 0;
}

bool QuestTask::CheckItem(const InventoryItemData&) const
{
    return false;
}

int QuestData::GetXpReward() const
{
    return static_cast<int>((1.0f + 0.5f * static_cast<float>(difficulty)) * static_cast<float>(xpReward));
}

bool QuestData::IsRelatedToWorkerRequest() const
{
    return false;
}

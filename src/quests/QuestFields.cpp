/*
 * Lists the fields of tasks, quests and the quest manager that go through a FieldVisitor, each
 * under the name of its member. The visitor gets the fields themselves, one after another, and the
 * order here is the one QuestData.h promises for the save. A field added to one of these classes
 * stays out of the save until it has a line here.
 */
#include "items/TreasureData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

void QuestTask::VisitFields(FieldVisitor& visit)
{
    // The questParent link itself isn't visited; this number is all that is kept of it.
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

void QuestData::VisitFields(FieldVisitor& visit)
{
    visit("tasks", tasks);
    visit("xpReward", xpReward);
    visit("goldReward", goldReward);
    // This list and the three points lists below are visited whole, not just the entry for the
    // chosen difficulty.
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
    // Means an offset plus a row number, so a row inserted in the middle of a catalogue changes
    // which row a saved id stands for.
    visit("randomRollID", randomRollID);
    visit("dailyChallengeEndTime", dailyChallengeEndTime);
    visit("headerString", headerString);
    visit("questType", questType);
    visit("honorPointsReward", honorPointsReward);
    visit("seasonCurrencyReward", seasonCurrencyReward);
    // lockedForProgress is left out on purpose of the header's split into saved and unsaved
    // fields.
    visit("workerPointsReward", workerPointsReward);
}

void QuestManager::VisitFields(FieldVisitor& visit)
{
    visit("slots", slots);
    visit("questsSolvedRandomIDs", questsSolvedRandomIDs);
    visit("questsSolvedIndex", questsSolvedIndex);
    visit("delayedNextQuest", delayedNextQuest);
    visit("lastSolvedUntimed", lastSolvedUntimed);
    visit("lastSolvedTimed", lastSolvedTimed);
    visit("lastSolvedGold", lastSolvedGold);
    visit("lastSolvedNumber", lastSolvedNumber);
    // Picks the opening rows in QuestFactory, so losing it would start that sequence again.
    visit("totalQuestsSolved", totalQuestsSolved);
    visit("dailyChallengeCurrentRank", dailyChallengeCurrentRank);
    visit("dailyChallengeBestScore", dailyChallengeBestScore);
    visit("dailyChallengeTryCount", dailyChallengeTryCount);
    visit("dailyChallengePersonalBest", dailyChallengePersonalBest);
    visit("stopQuestTime", stopQuestTime);
    // Sets both the row and the level of the next super-trader challenge.
    visit("superTraderChallengesSolved", superTraderChallengesSolved);
    visit("superTraderMicroProgress", superTraderMicroProgress);
    visit("superTraderChallengeTimeTick", superTraderChallengeTimeTick);
    visit("superTraderChallengeNotified", superTraderChallengeNotified);
    visit("superTraderLastResultValue", superTraderLastResultValue);
    visit("superTraderStartValue", superTraderStartValue);
    visit("dailyChallengeLeague", dailyChallengeLeague);
    visit("dailyChallengeHonorPointsCollected", dailyChallengeHonorPointsCollected);
    visit("dailyChallengeRewardDay", dailyChallengeRewardDay);
    visit("bonusTimeTicker", bonusTimeTicker);
    // Keeps the wait for a related quest going across a load, instead of starting it from 0.
    visit("lastRelatedWorkerQuestCount", lastRelatedWorkerQuestCount);
    visit("lastChangeQuestTimeTick", lastChangeQuestTimeTick);
}

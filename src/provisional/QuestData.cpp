/*
 * Answers two QuestData queries with constants: false and zero XP.
 */
#include "quests/QuestData.h"

bool QuestData::IsRelatedToWorkerRequest() const
{
    return false;
}

int QuestData::GetXpReward() const
{
    return 0;
}

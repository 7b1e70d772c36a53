#include "quests/QuestData.h"

bool QuestData::IsRelatedToWorkerRequest() const
{
    return false;
}

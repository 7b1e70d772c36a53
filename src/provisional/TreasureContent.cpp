/*
 * Rolls and grants nothing, and reports ReRollReason::NONE each time.
 */
#include "items/TreasureData.h"

void TreasureData::LetsRoll(ReRollReason) {}

ReRollReason TreasureData::CheckNeedReroll() const
{
    return ReRollReason::NONE;
}

void TreasureData::GainRewards() {}

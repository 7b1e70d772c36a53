#pragma once

#include "engine/Object.h"
#include "tutorial/TutorialTypes.h"

class PlayerData;
class QuestData;

/// Makes quests of the rows of the catalogues. A quest's roll id is its catalogue's offset plus its row.
class QuestFactory
{
public:
    static constexpr int TIMED_QUEST_OFFSET = 1000;
    static constexpr int DAILY_CHALLENGE_OFFSET = 2000;
    static constexpr int TUTORIAL_QUEST_OFFET = 3000; // plus the step, which counts from 1
    static constexpr int SUPER_TRADER_CHALLENGE_OFFER = 4000;
    static constexpr float TIME_LIMIT = 300.0f;

    // Both draw a quest that fits the town and hasn't come lately.
    static Ref<QuestData> CreateRandomCollect(const PlayerData& player);
    static Ref<QuestData> CreateRandomTimed(const PlayerData& player);
    /// Today's, still without its target.
    static Ref<QuestData> CreateDailyChallenge();
    static Ref<QuestData> CreateSuperTraderChallenge();
    /// Null for a step without a mission.
    static Ref<QuestData> CreateTutorialQuest(TutorialEvent event);

    /// How many rows a city of that level has opened.
    static int GetUntimedRowCount(int cityLevel);
    static int GetTimedRowCount(int cityLevel);
    static float ReduceUntimedAmountQuest(float level);
    static float ReduceTimedAmountQuest(float level);
};

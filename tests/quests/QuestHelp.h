/*
 * Gives tests a prepared town, a quest of their choice and a way to solve it without playing.
 * OfferQuest draws from the real generators until the wanted row comes up and leaves it alone in
 * the slots; Solve then completes its tasks. Both act on the running game, so one must be loaded
 * first.
 */
#pragma once

#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "quests/QuestManager.h"
#include "support/LoadedGame.h"

/// A prepared town, past the tutorial.
class QuestTown : public LoadedGame
{
public:
    explicit QuestTown(const char* town = "small") : LoadedGame(In(town)) {}

private:
    static StartOptions In(const char* town)
    {
        StartOptions options;
        options.town = town;
        return options;
    }
};

inline QuestManager& Quests()
{
    return *Game().questManager;
}

/// The only quest in the slots is now the one of that row, as a city of that level would get it.
inline Ref<QuestData> OfferQuest(int rollID, int cityLevel)
{
    PlayerData& player = *Game().playerData;
    const int level = std::exchange(player.cityLevel, cityLevel);
    Quests().slots.clear();
    Quests().totalQuestsSolved = 100;
    // With a history of nothing but -1, no row is held back for having been solved lately.
    Quests().questsSolvedRandomIDs.assign(QuestManager::QUESTS_SOLVED_MAX_HISTORY, -1);
    for (int draw = 0; draw < 2000; ++draw)
    {
        const Ref<QuestData> quest = rollID < QuestFactory::TIMED_QUEST_OFFSET
                                         ? QuestFactory::CreateRandomCollect(player)
                                         : QuestFactory::CreateRandomTimed(player);
        if (quest->randomRollID != rollID)
            continue;
        // Only the draw sees the borrowed level; the player has the old one back before the quest
        // is used.
        player.cityLevel = level;
        Quests().slots.push_back(quest);
        return quest;
    }
    throw std::runtime_error("Quest " + std::to_string(rollID) + " isn't offered");
}

inline void Solve(QuestData& quest)
{
    for (QuestTask* task : quest.tasks)
    {
        Quests().TriggerQuestTriggerEvent(task->questTrigger);
        // The full amount is enough whatever progress the task already had.
        task->AddProgress(task->GetMaxAmmount());
        quest.UpdateSolved(*task);
    }
    SendEvent(GAME_EVENT_QUEST_PROGRESS_UPDATE, &quest);
}

/*
 * Turns events of the game into progress of the quest tasks. Most Trigger methods wrap what
 * happened in a Deed, with a worth for each task kind it can serve, and hand it to Count, which
 * finds the fitting tasks of the open quests and adds to them. TriggerQuestTriggerEvent takes no
 * amounts and solves its tasks at once. Either way the quest then checks itself through
 * UpdateSolved and a progress event goes out.
 */
#include "items/InventoryItemData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>

namespace
{
using enum QuestKind;

/// Something that happened, as tasks see it.
struct Deed
{
    struct Worth
    {
        QuestKind kind;
        int amount;
    };

    const HeroData* hero;          // null: it doesn't matter who
    const InventoryItemData* item; // null: it doesn't matter what
    // The list doesn't own its elements, so a Deed must be used up within the call that builds it
    // and never be stored.
    std::initializer_list<Worth> worths;
};

// The action must not add or remove slots or tasks, as that would break the running loops. Whether
// a quest is open is asked once, before its first task, so a quest solved by one task still has
// its remaining tasks visited.
template <class Action>
void ForEachOpenTask(QuestManager& quests, Action action)
{
    for (QuestData* quest : quests.slots)
        if (quest->isActive && !quest->lockedForProgress)
            for (QuestTask* task : quest->tasks)
                action(*quest, *task);
}

void Count(QuestManager& quests, const Deed& deed)
{
    ForEachOpenTask(quests, [&](QuestData& quest, QuestTask& task) {
        // A task has one kind and so takes at most one worth of a deed.
        const auto worth = std::ranges::find(deed.worths, task.questKind, &Deed::Worth::kind);
        if (worth == deed.worths.end() || (deed.item && !task.CheckItem(*deed.item)))
            return;
        // The hero decides the direction: 0 means that the deed doesn't count, and a negative sign
        // turns a worth of 40 into -40. Without a hero it counts as plain progress.
        const int sign = deed.hero ? task.CheckCondition(*deed.hero) : 1;
        if (sign == 0)
            return;
        if (task.questKind == SUPER_TRADER_COLLECT)
            quests.CountSuperTraderSale(task, sign, worth->amount);
        else
            task.AddProgress(int64_t{ sign } * worth->amount);
        SendEvent(GAME_EVENT_QUEST_PROGRESS_UPDATE, &quest);
        quest.UpdateSolved(task);
    });
}
}

void QuestManager::TriggerQuestTriggerEvent(QuestTrigger trigger)
{
    ForEachOpenTask(*this, [&](QuestData& quest, QuestTask& task) {
        // NONE is refused before the task is asked, so it can't solve anything.
        if (trigger == QuestTrigger::NONE || !task.CheckTrigger(trigger))
            return;
        task.isSolved = true;
        quest.UpdateSolved(task);
        SendEvent(GAME_EVENT_QUEST_PROGRESS_UPDATE, &quest);
    });
}

void QuestManager::TriggerSellEvent(const HeroData& hero, const InventoryItemData& item, int price)
{
    // A sale for 120 is worth 1 to a task that counts sales, and 120 to one that counts gold or
    // super trader sales.
    Count(*this, { &hero, &item, { { SELL_NUMBER, 1 }, { SELL_GOLD, price }, { SUPER_TRADER_COLLECT, price } } });
}

void QuestManager::TriggerDefeatEvent(const HeroData& hero, const InventoryItemData& monster, int points)
{
    Count(*this, { &hero, &monster, { { DEFEAT_NUMBER, 1 }, { DEFEAT_AP, points } } });
}

void QuestManager::TriggerFindLootEvent(const HeroData& hero, const InventoryItemData& loot, int points)
{
    Count(*this, { &hero, &loot, { { FIND_LOOT_NUMBER, 1 }, { FIND_LOOT_AP, points } } });
}

void QuestManager::TriggerDefeatHPEvent(const HeroData& hero, const InventoryItemData& monster, int hitPoints)
{
    Count(*this, { &hero, &monster, { { DEFEAT_HP, hitPoints } } });
}

void QuestManager::TriggerProduceEvent(const InventoryItemData& item)
{
    // The whole stack counts: 5 pieces made at once are worth 5. No hero is involved, so there is
    // no condition to pass.
    Count(*this, { nullptr, &item, { { PRODUCE_NUMBER, item.stackSize } } });
}

void QuestManager::TriggerPutIntoDungeonEvent(const InventoryItemData& item)
{
    Count(*this, { nullptr, &item, { { PUT_INTO_DUNGEON, item.stackSize } } });
}

void QuestManager::TriggerInviteHeroesEvent(const HeroData&)
{
    Count(*this, { nullptr, nullptr, { { INVITE_HEROES, 1 } } });
}

void QuestManager::TriggerInviteGainXpEvent(int amount)
{
    Count(*this, { nullptr, nullptr, { { COLLECT_XP, amount } } });
}

void QuestManager::TriggerLeaveHappyEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { LEAVE_HAPPY, 1 } } });
}

void QuestManager::TriggerLeavePoorEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { LEAVE_POOR, 1 } } });
}

void QuestManager::TriggerConsumePotionsEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { CONSUME_POTIONS, 1 } } });
}

void QuestManager::TriggerBreakWeaponEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { BREAK_WEAPON, 1 } } });
}

void QuestManager::TriggerDefeatTwiceEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { DEFEAT_TWICE_NUMBER, 1 } } });
}

void QuestManager::TriggerFleeEvent(const HeroData& hero)
{
    Count(*this, { &hero, nullptr, { { FLEE, 1 } } });
}

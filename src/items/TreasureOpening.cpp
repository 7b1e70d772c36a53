/*
 * Takes a chest from the treasure room to the chest screen and punishes a clock set back. A paid
 * early opening charges the price first, then unlocks the chest and has the game collect it.
 * Preparing a chest rolls stale content anew, then compares the time with the last opening kept in
 * the player data; the detection count there decides how far the curses reach.
 */
#include "items/TreasureOpening.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "items/TreasureData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "services/AnalyticsManager.h"

#include <algorithm>

namespace
{
// Players who have paid a little are trusted.
constexpr float SPENT_BY_TRUSTED = 20.0f, SPENT_BY_HALF_TRUSTED = 5.0f;

bool IsClockSetBack(const PlayerData& player)
{
    // A clock 23 hours behind the last opening still passes, one 25 hours behind doesn't.
    constexpr int64_t TOLERANCE = 24 * 3600 * TICKS_PER_SECOND;
    return player.lastChestOpenTime > 0 && player.moneySpent < SPENT_BY_TRUSTED &&
           GameManager::Now() < player.lastChestOpenTime - TOLERANCE;
}

int CursedChestsOwed(int detections, float moneySpent)
{
    // One detection owes nothing, 4 owe 4. Below SPENT_BY_HALF_TRUSTED, 5 detections owe 5 + 5 =
    // 10, and 10 owe 5 + 15 = 20.
    int chests = detections >= 2 ? std::min(detections, 5) : 0;
    if (detections >= 5 && moneySpent < SPENT_BY_HALF_TRUSTED)
        chests += detections >= 10 ? 15 : 5;
    return chests;
}

void Curse(TreasureData* chest)
{
    if (chest && !chest->HasBegunPaying())
        chest->CreateCursedWoodenChest(Game().playerData->cityLevel, 0.0f);
}

void PunishClockSetBack(TreasureData* chest)
{
    PlayerData& player = *Game().playerData;
    const int detections = ++player.chestCheatCount;
    player.badChestCount += CursedChestsOwed(detections, player.moneySpent);
    Game().enforceCheatWarning = true;
    Curse(chest);
    // The first detection costs only the chest at hand; from the second on the waiting chests and
    // the quest reward are cursed too.
    if (detections < 2)
        return;
    for (TreasureData* waiting : player.treasures)
        Curse(waiting);
    const QuestData* quest = Game().questManager->GetRegularQuest();
    if (TreasureData* reward = quest ? quest->GetTreasureReward() : nullptr)
    {
        Curse(reward);
        SendEvent(GAME_EVENT_QUEST_UPDATE_LOOT, reward);
    }
}

/// A chest that stands open needs no goblin any more, should the game end before the last reward is taken.
void Unlock(TreasureData& chest)
{
    chest.isOpening = chest.notified = true;
    chest.openingStartTime = GameManager::Now();
    chest.openingTime = 0;
}
}

bool WaitsInRoom(const TreasureData& chest)
{
    const PlayerData& player = *Game().playerData;
    const auto holds = [&](const std::vector<Ref<TreasureData>>& list) {
        return std::ranges::find(list, &chest, &Ref<TreasureData>::Get) != list.end();
    };
    return holds(player.treasures) && !holds(player.queuedTreasureCollect) && player.chestOnScreen != &chest;
}

void OpenChestEarly(TreasureData& chest)
{
    // Read before Unlock sets the opening time to 0, and kept for the analytics event.
    const int price = chest.GetDiamondsToOpenNow();
    if (!WaitsInRoom(chest) || !Pay(Currency::DIAMONDS, price))
        return;
    Unlock(chest);
    Game().analyticsManager->SendEventBuyProduct("open_chest_" + std::to_string(chest.visualChest), price);
    Game().CreateTreasureCollect(&chest);
    Game().playerData->disableSpecialUnlockOffer = false;
}

void PrepareChestForScreen(TreasureData* chest)
{
    PlayerData& player = *Game().playerData;
    if (const ReRollReason reason = chest ? chest->CheckNeedReroll() : ReRollReason::NONE; reason != ReRollReason::NONE)
    {
        chest->cardStacks = 0;
        chest->LetsRoll(reason);
    }
    if (IsClockSetBack(player))
    {
        PunishClockSetBack(chest);
        if (chest)
            Unlock(*chest);
    }
    // Also written after a detection, so the same step back isn't counted again at the next
    // opening.
    player.lastChestOpenTime = GameManager::Now();
}

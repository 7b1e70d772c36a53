/*
 * Runs the trading challenge for the quest manager: its cooldown, what a sale is worth, and the
 * prize for a win. Both a sale's worth and the prize depend on superTraderChallengesSolved, so
 * that counter may rise only after the prize of the current win is worked out. Sales pass through
 * CountSuperTraderSale into the task's progress; a win pays out, records the result and then
 * saves.
 */
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Clock.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "quests/QuestManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>

namespace
{
/// What a sale counts at first, for each row of the catalogue.
constexpr int SUPER_TRADER_QUEST_LOOKUP[] = { 5, 3, 30, 20, 15, 25, 15 };

/// How much of a sale's price counts on top of that.
int PerMilleOfPrice(int wins)
{
    // Two more for each win up to the fifth, then one: 20 at five wins and 21 at six, so the curve
    // has no jump.
    return wins <= 5 ? 10 + 2 * wins : 15 + wins;
}
}

void QuestManager::CreateSuperTraderChallenge()
{
    constexpr auto COOLDOWN = static_cast<int64_t>(SUPER_TRADER_CHALLENGE_COOLDOWN_TIME);
    AddQuest(QuestFactory::CreateSuperTraderChallenge());
    AddNews(TAB_SOCIAL);
    superTraderChallengeTimeTick = GameManager::Now() - (COOLDOWN + 1) * TICKS_PER_SECOND; // the first try is free
}

int QuestManager::GetSecondsToNextSuperTraderChallenge() const
{
    const int64_t passed = PlayerData::SecondsSince(superTraderChallengeTimeTick);
    return static_cast<int>(std::max(SUPER_TRADER_CHALLENGE_COOLDOWN_TIME - passed, 0.0f));
}

int QuestManager::GetPriceOfSuperTraderChallenge() const
{
    return GetDiamondsToSkip(GetSecondsToNextSuperTraderChallenge());
}

/// Each round through all the shops adds a fifth.
int QuestManager::GetSuperTraderAmountValue(const QuestData& quest) const
{
    // The roll must lie within the table's seven rows above the offset. After seven wins a first
    // value of 3 becomes 3.6 and is rounded up to 4.
    const int first = SUPER_TRADER_QUEST_LOOKUP[quest.randomRollID - QuestFactory::SUPER_TRADER_CHALLENGE_OFFER];
    const int rounds = superTraderChallengesSolved / static_cast<int>(std::size(SUPER_TRADER_QUEST_LOOKUP));
    return static_cast<int>(std::ceil(rounds * 0.2f * first + first));
}

int QuestManager::GetSuperTraderAward() const
{
    const int wins = superTraderChallengesSolved;
    const bool isOneLeft = Game().employeeManager->superTradersCollected + Game().playerData->stFreePicksAvailable <
                           EmployeeManager::MAX_SUPER_TRADERS;
    // Zero means a free pick instead of improvements, which is why the other branch never goes
    // below 1.
    return wins % SUPER_TRADER_WINS_PER_PICK == 0 && isOneLeft ? 0
                                                               : std::max(wins - wins / SUPER_TRADER_WINS_PER_PICK, 1);
}

void QuestManager::CountSuperTraderSale(QuestTask& task, int sign, int price)
{
    // The remainder is carried over to the next sale. With no wins yet, a price of 250 gives 2500:
    // 2 units now and 500 kept, so a second such sale gives 3. With a sign of -1 the remainder may
    // turn negative and is settled later in the same way.
    const int64_t thousandths =
        superTraderMicroProgress + int64_t{ sign } * price * PerMilleOfPrice(superTraderChallengesSolved);
    superTraderMicroProgress = static_cast<int>(thousandths % 1000);
    task.AddProgress(sign * GetSuperTraderAmountValue(*task.questParent) + thousandths / 1000);
}

void QuestManager::RecordSuperTraderResult(const QuestData& quest)
{
    superTraderLastResultValue = quest.GetTask(0)->ammount - superTraderStartValue;
}

void QuestManager::WinSuperTraderChallenge(QuestData& quest)
{
    PlayerData& player = *Game().playerData;
    // Must be read before the pick and win counters below change, as both decide the award.
    if (const int improvements = GetSuperTraderAward(); improvements > 0)
    {
        player.stImprovementsAvailable += improvements;
        Game().employeeManager->SetSuperTraderNotification(true);
    }
    else
        ++player.stFreePicksAvailable;
    AddNews(TAB_EMPLOYEES);
    ++superTraderChallengesSolved;
    RecordSuperTraderResult(quest);
    PlaySFX(SFX::TREASURE_BIG);
    ActivateDelayedCollectReward(quest, COLLECT_DELAY);
    SaveGame().Save(SaveGame::AUTOSAVE, true);
}

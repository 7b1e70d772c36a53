/*
 * Decides what a quest will pay and hands it over when the quest finishes. SetTreasureReward rolls
 * one chest per difficulty, updates the player's luck counters and fills the other reward lists.
 * The getters later pick the entry for the chosen difficulty, and FinishQuestAndCheckReward pays
 * those entries out. The rolls read the same counters that are updated after them, so that order
 * matters.
 */
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>

namespace
{
// One roll below 100 decides a quest's chest; it climbs for the chest of each further difficulty.
constexpr int ROLLS = 100, SUPER_HIGH_ROLL = 96, MEGA_ROLL = 97, UNICORN_ROLL = 99, JUNK_ROLLS = 40;

// Bounds for the first roll. A high of 100 also opens the way to super high rolls.
struct RollRange
{
    int low, high;
};
/// From city level 4 on.
constexpr RollRange CITY_LEVEL_TREASURE_LIMITS[] = { { 0, 20 },  { 0, 40 },   { 10, 50 },  { 20, 80 },
                                                     { 30, 90 }, { 30, 100 }, { 30, 100 }, { 35, 100 } };

// A row holds the lowest roll it takes, the chest it makes, and what is added to the roll for the
// next chest. Rows must run from high to low, as the first match wins, and the last must start at
// 0 so that each roll finds one.
struct Grade
{
    int from;
    void (TreasureData::*create)(int cityLevel, float bonusFactor);
    int climb;
};
// clang-format off
constexpr Grade GRADES[] = {
    { UNICORN_ROLL, &TreasureData::CreateUltraChest,     0 },
    { MEGA_ROLL,    &TreasureData::CreateMegaChest,      1 },
    { 95,           &TreasureData::CreatePlatinumChest,  1 },
    { 90,           &TreasureData::CreatePlatinumChest,  3 },
    { 85,           &TreasureData::CreateGoldChest,      3 },
    { 70,           &TreasureData::CreateGoldChest,     10 },
    { 60,           &TreasureData::CreateSilverChest,   10 },
    { 40,           &TreasureData::CreateSilverChest,   15 },
    { 20,           &TreasureData::CreateBronzeChest,   15 },
    { 0,            &TreasureData::CreateWoodenChest,   15 },
};
// clang-format on

RollRange RangeOfRoll(int cityLevel, bool timedQuest)
{
    // Levels up to 4 use the first row and levels from 11 on the last; level 7 gives row 3, which
    // is 20 to 80.
    const int row = std::clamp<int>(cityLevel - 4, 0, std::size(CITY_LEVEL_TREASURE_LIMITS) - 1);
    const RollRange range = CITY_LEVEL_TREASURE_LIMITS[row];
    // A timed quest lifts low bounds only: { 0, 20 } becomes { 20, 40 }, while { 30, 90 } stays.
    return timedQuest ? RollRange{ std::max(range.low, 20), std::max(range.high, 40) } : range;
}

/// Luck is evened out: no super high roll soon after the last one, and a sure one after a long wait.
int FirstRoll(const PlayerData& player, bool timedQuest)
{
    Random& random = Game().random;
    const Edition& edition = Game().edition;
    const RollRange range = RangeOfRoll(player.cityLevel, timedQuest);
    // Below city level 9 the range ends before 100, so the waiting counters play no part.
    if (range.high < ROLLS)
        return random.Range(range.low, range.high);
    const int waited = player.lastSuperHighRollCounter;
    // A long wait lifts the lower bound to 96, and a recent high roll brings the upper bound down
    // to 96. Between the two limits the whole range is open.
    const int roll = random.Range(waited > edition.SUPPORT_SUPER_HIGH_ROLL ? SUPER_HIGH_ROLL : range.low,
                                  waited < edition.PREVENT_SUPER_HIGH_ROLL ? SUPER_HIGH_ROLL : ROLLS);
    // An overdue unicorn still needs a super high roll; it only turns that roll into 99.
    const bool unicornIsDue = player.lastUnicornRollCounter > edition.SUPPORT_UNICORN_CHEST_ROLL;
    return roll >= SUPER_HIGH_ROLL && unicornIsDue ? UNICORN_ROLL : roll;
}

/// Returns the roll of the last and best chest, 0 for cursed ones.
int RollChests(std::vector<Ref<TreasureData>>& chests, float scale, bool timedQuest)
{
    const PlayerData& player = *Game().playerData;
    int roll = FirstRoll(player, timedQuest), best = 0;
    for (Ref<TreasureData>& chest : chests)
    {
        chest = Make<TreasureData>();
        // While badChestCount is above 0, each chest of the quest is cursed and best stays 0.
        if (player.badChestCount > 0)
            chest->CreateCursedWoodenChest(player.cityLevel, scale);
        else
        {
            // Protection swaps a junk roll for one that gives at least a gold chest.
            if (Game().achievementManager->honorPointsJunkProtection && roll < JUNK_ROLLS)
                roll = Game().random.Range(88, 95);
            // A first roll of 60 gives silver, then 70 and 80 both give gold, and 80 is returned.
            // The climbs are small enough at the top that no roll passes 99.
            const Grade& grade = *std::ranges::find_if(GRADES, [&](const Grade& row) { return roll >= row.from; });
            (chest.Get()->*grade.create)(player.cityLevel, scale);
            best = roll;
            roll += grade.climb;
        }
        // Each further chest is made with a larger bonus: from 1.0 the scales are 1.0, 1.25 and
        // 1.5.
        scale += 0.25f;
    }
    return best;
}

/// As far as the quest has difficulties.
void SetByDifficulty(std::vector<int>& rewards, std::array<int, 3> amounts)
{
    // The list's size is set elsewhere and stays as it is: an empty list gets nothing, and one
    // with a single entry gets only the first amount.
    std::copy_n(amounts.begin(), std::min(rewards.size(), amounts.size()), rewards.begin());
}

template <class T>
T AtDifficulty(const std::vector<T>& rewards, int difficulty)
{
    // A quest without an entry for this difficulty yields 0, or null for a chest.
    return difficulty >= 0 && difficulty < static_cast<int>(rewards.size()) ? rewards[difficulty] : T();
}

void PayRewards(QuestData& quest)
{
    PlayerData& player = *Game().playerData;
    AchievementManager& achievements = *Game().achievementManager;
    achievements.AddValue(AchievementType::TOTAL_QUESTS, 1);
    // Must come before the getters, which all depend on it. Difficulty 2 with a single chest
    // becomes 0, and so does any difficulty when there are no chests.
    quest.difficulty = std::max(std::min<int>(quest.difficulty, std::ssize(quest.treasureReward) - 1), 0);
    player.GainXP(quest.GetXpReward());
    player.AddGold(quest.goldReward);
    player.AddTreasure(quest.GetTreasureReward());
    player.AddSeasonCurrency(quest.GetSeasonCurrencyReward());
    player.AddWorkerPoints(quest.GetWorkerPointsReward());
    if (const int honor = quest.GetHonorPointsReward(); honor > 0)
    {
        achievements.AddHonorPoints(honor);
        PlaySFX(SFX::TREASURE_MEDIUM);
    }
    SendEvent(GAME_EVENT_TREASURE_ADDED, quest.GetTreasureReward());
}
}

int QuestData::GetXpReward() const
{
    // The factors are 1, 1.5 and 2 for difficulties 0 to 2, and fractions are cut off: 25 XP at
    // difficulty 1 pays 37.
    return static_cast<int>((1.0f + 0.5f * static_cast<float>(difficulty)) * static_cast<float>(xpReward));
}

TreasureData* QuestData::GetTreasureReward() const
{
    return AtDifficulty(treasureReward, difficulty);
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

void QuestData::SetTreasureReward(float overAverageScale, bool timedQuest)
{
    PlayerData& player = *Game().playerData;
    const int best = RollChests(treasureReward, overAverageScale, timedQuest);
    // Only a best roll of 97 or more ends the wait, as 96 still gives a platinum chest. Cursed
    // chests return 0, so both waits grow by one.
    player.lastSuperHighRollCounter = best >= MEGA_ROLL ? 0 : player.lastSuperHighRollCounter + 1;
    player.lastUnicornRollCounter = best >= UNICORN_ROLL ? 0 : player.lastUnicornRollCounter + 1;

    if (Game().achievementManager->statueLevel > 0)
    {
        // Where the chests don't get better, honor makes the harder tasks worth it.
        const int honor = treasureReward.front()->visualChest == treasureReward.back()->visualChest ? 10 : 5;
        // Needs at least one chest, since front and back are read. The easiest task gets no honor;
        // the others get 10 and 20, or 5 and 10 where the chests differ.
        SetByDifficulty(honorPointsReward, { 0, honor, 2 * honor });
    }
    if (player.currentSeasonType != SeasonType::NONE)
        SetByDifficulty(seasonCurrencyReward, { 5, 10, 20 });
    SetWorkerPointsReward();
}

void QuestData::SetWorkerPointsReward()
{
    if (workerPointsReward.empty() || !IsRelatedToWorkerRequest())
        return;
    SetByDifficulty(workerPointsReward, { 10, 15, 20 });
    // The count starts again only when a quest really offers worker points; the early return
    // leaves it alone.
    Game().questManager->lastRelatedWorkerQuestCount = 0;
}

void QuestData::FinishQuestAndCheckReward()
{
    // A changed quest skips both payouts but is still marked finished, which keeps it from being
    // collected again.
    if (!isChanged && questType == QuestType::DAILY_CHALLENGE)
        Game().questManager->PayDailyChallenge();
    else if (!isChanged)
        PayRewards(*this);
    isFinished = true;
}

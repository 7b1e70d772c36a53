/*
 * Runs the daily challenge from the making of its ladder to the payment of its prizes.
 * CreateDailyChallenge resets the day's results, and BuildLadder fills two tables indexed by
 * place, scores and prizes, with the player's own row among the scores. ClimbDailyLadder moves a
 * try's target up row by row, and RecordDailyChallengeScore stores the best result and sorts
 * again. The place found by sorting, dailyChallengeCurrentRank, picks the prize in
 * PayDailyChallenge, while league points come from the score itself.
 */
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Clock.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/challenges/League.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "quests/QuestManager.h"
#include "services/ServerConfig.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>

namespace
{
using enum InventoryItem;

/// What holds for the places of the ladder down to that one; the first place is 0.
template <class Value>
struct Band
{
    // Inclusive. AtRank takes the first band that fits, so a table has to be in rising order: with
    // { 4, 12 }, { 10, 8 } places 0 to 4 get 12 and places 5 to 10 get 8.
    int lastRank;
    Value value;
};

// clang-format off
constexpr int BASE_SCORES[] = { 100, 100, 125, 150, 50, 75, 100, 125 };
// What a place asks and pays more than the one below it
constexpr Band<int> SCORE_STEPS[]  = { { 4, 12 }, { 10, 8 }, { 18, 4 }, { 48, 2 }, { 98, 1 } };
constexpr Band<int> GOLD_STEPS[]   = { { 8, 2500 }, { 13, 1000 }, { 21, 500 }, { 29, 250 }, { 54, 100 }, { 74, 50 }, { 99, 20 } };
// RollBetterChest may add one grade and CHEST_MAKERS has six entries, so 5 is the highest grade
// that fits here.
constexpr Band<int> CHEST_GRADES[] = { { 3, 5 }, { 11, 4 }, { 23, 3 }, { 43, 2 }, { 69, 1 } };

struct Bosses
{
    InventoryItem usual, mummyDay, golemDay;
};
constexpr Band<Bosses> BOSSES[] = {
    { 14, { MONSTER_BOSS_DRAGON, MONSTER_BOSS_MUMMY_ADVANCED, MONSTER_BOSS_GOLEM_ADVANCED } },
    { 24, { MONSTER_BOSS_GOLEM,  MONSTER_BOSS_DRAGON,         MONSTER_BOSS_DRAGON } },
    { 34, { MONSTER_BOSS_MUMMY,  MONSTER_BOSS_GOLEM,          MONSTER_BOSS_MUMMY } },
    { 49, { MONSTER_BOSS_ORC,    MONSTER_BOSS_ORC,            MONSTER_BOSS_ORC } },
};

/// From grade 1 on.
constexpr void (TreasureData::*CHEST_MAKERS[])(int, float) = {
    &TreasureData::CreateWoodenChest, &TreasureData::CreateBronzeChest,   &TreasureData::CreateSilverChest,
    &TreasureData::CreateGoldChest,   &TreasureData::CreatePlatinumChest, &TreasureData::CreateMegaChest,
};
// clang-format on

/// Nothing below the last band.
template <class Value, size_t COUNT>
Value AtRank(const Band<Value> (&bands)[COUNT], int rank)
{
    const auto band = std::ranges::find_if(bands, [&](const Band<Value>& b) { return rank <= b.lastRank; });
    return band == std::end(bands) ? Value{} : band->value;
}

InventoryItem BossOfRank(int rank, int day)
{
    const Bosses bosses = AtRank(BOSSES, rank);
    // Day 21 gives a remainder of 1 and so mummyDay, day 23 gives golemDay, and days 20, 22 and 24
    // the usual boss.
    if (day % 5 == 1)
        return bosses.mummyDay;
    return day % 5 == 3 ? bosses.golemDay : bosses.usual;
}

int KindOf(const QuestData& daily)
{
    return daily.randomRollID - QuestFactory::DAILY_CHALLENGE_OFFSET;
}

/// The gap between the lowest places. The ladder is a tenth steeper in the gold league, and two tenths above it.
int ScoreStep(int kind, int hostLeague)
{
    const bool isHosted = Game().edition.USE_VOSSIK_AS_CURRENCY && hostLeague > 0;
    const int tenths = isHosted ? std::min(hostLeague - 1, PlayerData::MAX_PLATINUM_CHALLENGE_LEVEL)
                                : std::clamp(Game().playerData->challengeRank - 1, 0, 2);
    // Cut to whole points, then down to a multiple of 5: a base score of 125 with one tenth more
    // is 137.5, which becomes 137 and then 135.
    return static_cast<int>((1.0f + 0.1f * tenths) * QuestManager::GetDailyChallengeBaseScore(kind)) / 5 * 5;
}

bool IsPlayer(const DailyChallenge& row)
{
    return !row.dailyChallengeUserID.empty();
}

/// Only a chat host knows the player's name, and it may leave name and id empty.
DailyChallenge RowOfPlayer(int score)
{
    const ServerConfig& me = *Game().serverConfig;
    const bool isNamed = Game().edition.USE_VOSSIK_AS_CURRENCY && !me.userName.empty();
    // The ID must not be empty, because IsPlayer recognizes the player's row by it; hence "local"
    // when there is none.
    return { score, isNamed ? me.userName : GetText("ME"), me.userID.empty() ? "local" : me.userID };
}

/// The more league points a player has, the more of a day's points are taken for granted.
float PointsExpected(const PlayerData& player)
{
    return std::max(player.challengePoints - PlayerData::CHALLENGE_POINTS_PER_RANK, 0) / 20.0f;
}

/// From platinum on every few chests are a grade better; an achievement gives a chance in between.
bool RollBetterChest(PlayerData& player)
{
    Random& random = Game().random;
    const int league = player.challengeRank;
    // Each call from platinum on uses up one step of the wait, so call it once for each chest that
    // is paid.
    if (league >= League::PLATINUM && --player.treasureBonusCountdown <= 0)
    {
        player.treasureBonusCountdown = random.Range(0, 5) + 2;
        if (league > League::PLATINUM && random.Range(League::PLATINUM, 27) < league)
            --player.treasureBonusCountdown;
        return true;
    }
    int chance =
        Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_DAILY_CHALLENGE_TREASURE_CHANCE);
    // A chance of 10 two leagues above platinum becomes 1.27 * 10, cut to 12.
    if (league > League::PLATINUM)
        chance = static_cast<int>((1.25f + 0.01f * (league - League::PLATINUM)) * chance);
    if (random.Range(0, 100) >= chance)
        return false;
    if (league >= League::PLATINUM) // luck doesn't use up the wait
        ++player.treasureBonusCountdown;
    return true;
}

/// Null for grade 0.
Ref<TreasureData> MakeChest(int grade)
{
    if (grade < 1)
        return nullptr;
    const auto chest = Make<TreasureData>();
    const auto fill = CHEST_MAKERS[grade - 1];
    (*chest.*fill)(Game().playerData->cityLevel, -1.0f);
    return chest;
}
}

// ---- The ladder

void QuestManager::CreateDailyChallenge()
{
    const Ref<QuestData> daily = QuestFactory::CreateDailyChallenge();
    // The day and the cleared results have to be set before BuildLadder, which takes the bosses
    // from the day and the player's row from the best score.
    dailyChallengeRewardDay = GameManager::Day();
    dailyChallengeBestScore = dailyChallengeTryCount = dailyChallengeHonorPointsCollected = 0;
    BuildLadder(*daily);
    AddQuest(daily);
    AddNews(TAB_SOCIAL);
}

void QuestManager::BuildLadder(QuestData& daily)
{
    SetupDailyChallengeData(KindOf(daily), dailyChallengeRewardDay);
    // The player takes over the lowest row and sorting moves it to its place, so the table keeps
    // its length.
    dailyChallenges.back() = RowOfPlayer(dailyChallengeBestScore);
    SortDailyChallengeResults();
    // After a load too: the league, and with it the scores, may have changed since the ladder was first made.
    if (dailyChallengeCurrentRank > 0)
        daily.GetTask(0)->maxAmmount = dailyChallenges[dailyChallengeCurrentRank - 1].dailyChallengeScore;
}

int QuestManager::GetDailyChallengeBaseScore(int kind)
{
    // A kind out of range gets the first score, 100, so the callers that divide by the result
    // don't meet 0.
    return BASE_SCORES[kind >= 0 && kind < MAX_DAILY_CHALLENGES ? kind : 0];
}

void QuestManager::SetupDailyChallengeData(int kind, int day)
{
    dailyChallenges.assign(DAILY_CHALLENGE_MAX_RANK, {});
    dailyChallengePrices.assign(DAILY_CHALLENGE_MAX_RANK, {});
    const int step = ScoreStep(kind, dailyChallengeLeague);
    // Both sums run from the lowest place up, so a row holds what was gained below it: with a step
    // of 100, place 4 asks 1'200 more than place 5, and place 5 asks 800 more than place 6.
    for (int rank = DAILY_CHALLENGE_MAX_RANK - 1, score = 0, gold = 0; rank >= 0; --rank)
    {
        score += AtRank(SCORE_STEPS, rank) * step;
        gold += AtRank(GOLD_STEPS, rank);
        const InventoryItem boss = BossOfRank(rank, day);
        // Place 0 gets level 50 and place 49 level 26, as the division drops the half.
        const int bossLevel = boss == NONE ? 0 : 50 - rank / 2;
        dailyChallenges[rank].dailyChallengeScore = score;
        dailyChallengePrices[rank] = { gold, AtRank(CHEST_GRADES, rank), bossLevel, boss };
    }
    // Keeps CollectDailyChallenge from starting until the state has become READY.
    dailyChallengeRequestState = DailyChallengeRequestState::NEED_UPDATE;
}

void QuestManager::SetDailyChallengeGroup(int group, int league)
{
    dailyChallengeGroup = group;
    dailyChallengeLeague = league;
}

// An existing player's row keeps its name and ID, and its score only rises. The order isn't
// restored here, so the caller sorts afterwards.
void QuestManager::UpdateDailyChallengeResult(const std::string& userID, const std::string& name, int score)
{
    if (const auto row = std::ranges::find_if(dailyChallenges, IsPlayer); row != dailyChallenges.end())
        row->dailyChallengeScore = std::max(row->dailyChallengeScore, score);
    else if (!dailyChallenges.empty())
        dailyChallenges.front() = { score, name, userID };
}

void QuestManager::SortDailyChallengeResults()
{
    // Reaching a score wins its place, so among equals the player stands first.
    std::ranges::sort(dailyChallenges, std::greater(),
                      [](const DailyChallenge& row) { return std::pair(row.dailyChallengeScore, IsPlayer(row)); });
    // Rows now fall from high to low, so the first one not above the score gives the place. A
    // running try counts as well: with 300, 200, 100 in the table and 200 reached, the place is 1.
    const int score = GetDailyChallengeScore();
    const auto place = std::ranges::find_if(
        dailyChallenges, [&](const DailyChallenge& row) { return row.dailyChallengeScore <= score; });
    if (place != dailyChallenges.end())
        dailyChallengeCurrentRank = static_cast<int>(place - dailyChallenges.begin());
}

// ---- A try

int QuestManager::GetDailyChallengeScore() const
{
    const QuestData* running = GetDailyQuestRunning();
    return std::max(dailyChallengeBestScore, running ? running->GetTask(0)->ammount : 0);
}

void QuestManager::ClimbDailyLadder(QuestTask& task)
{
    int& rank = dailyChallengeCurrentRank;
    // Climbing onto the first place pays no honor yet; a target met while already standing there
    // does. At place 0 the loop no longer compares the score, so call this only when the target
    // has been reached.
    const bool wasFirst = rank == 0;
    while (rank > 0 && task.ammount >= task.maxAmmount)
        if (--rank > 0)
            task.maxAmmount = dailyChallenges[rank - 1].dailyChallengeScore;
    // Below, the raised target is cut to a multiple of 250: 31'250 becomes 39'062 and then 39'000.
    if (rank > 0)
        return;

    // At the top the target goes on growing by a quarter, and pays honor.
    task.maxAmmount = static_cast<int>(std::min(task.maxAmmount, QuestTask::HIGHEST_SCORE) * 1.25f) / 250 * 250;
    AchievementManager& achievements = *Game().achievementManager;
    if (!wasFirst || achievements.statueLevel <= 0)
        return;
    achievements.AddHonorPoints(AchievementManager::HONOR_PER_RANK_ONE_PLUS_DAILY);
    dailyChallengeHonorPointsCollected += AchievementManager::HONOR_PER_RANK_ONE_PLUS_DAILY;
    PlaySFX(SFX::TREASURE_MEDIUM);
    Game().bottomBarManager->AddDailyHonor();
}

void QuestManager::RecordDailyChallengeScore(const QuestData& quest)
{
    dailyChallengeBestScore = std::max(dailyChallengeBestScore, quest.GetTask(0)->ammount);
    const DailyChallenge me = RowOfPlayer(dailyChallengeBestScore);
    UpdateDailyChallengeResult(me.dailyChallengeUserID, me.dailyChallengeDisplayName, me.dailyChallengeScore);
    SortDailyChallengeResults();
}

// ---- What a result is worth

int QuestManager::GetDailyChallengePointsResult(const PlayerData& player, int score) const
{
    const QuestData* daily = GetDailyQuest();
    if (!daily || score == 0)
        return 0;
    // With a factor of 1 and a base of 100, a score of 1'250 is worth 12.5; if 5 points are
    // expected, 7 are left. The result can be negative, and PayDailyChallenge raises it to 0.
    const float worth =
        League{ player.challengeRank }.GetPointsFactor() * score / GetDailyChallengeBaseScore(KindOf(*daily));
    return static_cast<int>(std::floor(worth - PointsExpected(player)));
}

int QuestManager::GetScoreForImprovement(const PlayerData& player) const
{
    const QuestData* daily = GetDailyQuest();
    if (!daily)
        return 0;
    // The inverse of GetDailyChallengePointsResult, solved for one point more than expected: with
    // a base of 100, a factor of 1 and 5 expected, 600 is needed.
    const float scorePerPoint =
        GetDailyChallengeBaseScore(KindOf(*daily)) / League{ player.challengeRank }.GetPointsFactor();
    return static_cast<int>(std::min<float>(scorePerPoint * (PointsExpected(player) + 1.0f), QuestTask::HIGHEST_SCORE));
}

int QuestManager::GetDailyChallengeTodaysPersonalBest() const
{
    const QuestData* daily = GetDailyQuest();
    return daily ? dailyChallengePersonalBest[KindOf(*daily)] : 0;
}

void QuestManager::UpdateDailyChallengeTodayPersonalBest(int score)
{
    if (const QuestData* daily = GetDailyQuest())
        dailyChallengePersonalBest[KindOf(*daily)] = std::max(GetDailyChallengeTodaysPersonalBest(), score);
}

bool QuestManager::MayTryDailyChallenge() const
{
    const QuestData* daily = GetDailyQuest();
    // More time than the longest try takes must be left, so that a try begun now ends before the
    // day does.
    return daily && !daily->isActive && HasDailyTriesLeft() && daily->GetSecondsToEndOfDay() > daily->timeLimitMax;
}

// ---- The end of the day

void QuestManager::CheckEndOfDay(QuestData& quest)
{
    // A clock that was set back must not hold the prizes for long, nor cut the day short once it is right again.
    constexpr int64_t DAY = DAILY_CHALLENGE_INTERVAL * TICKS_PER_SECOND;
    // For reward day 20 the end is 21 * DAY. If the clock goes back to day 15, the second
    // statement lowers the end to two days from then, and once day 20 shows again this one
    // restores it.
    if (GameManager::Day() == dailyChallengeRewardDay)
        quest.dailyChallengeEndTime = (dailyChallengeRewardDay + 1) * DAY;
    quest.dailyChallengeEndTime = std::min(quest.dailyChallengeEndTime, GameManager::Now() + 2 * DAY);
}

void QuestManager::CollectDailyChallenge(QuestData& quest)
{
    // A repeated call must not restart the delay. Passing this check only arms the timer; nothing
    // is paid here.
    if (&quest != GetDailyQuest() || quest.startAutoCollect ||
        dailyChallengeRequestState != DailyChallengeRequestState::READY)
        return;
    quest.startAutoCollect = true;
    quest.autoCollectTimer = COLLECT_DELAY;
}

/// The chest screen hands out the prizes, and the league's box in the social tab the points.
void QuestManager::PayDailyChallenge()
{
    PlayerData& player = *Game().playerData;
    AchievementManager& achievements = *Game().achievementManager;
    const League league{ player.challengeRank };
    const auto [gold, grade, bossLevel, boss] = dailyChallengePrices[dailyChallengeCurrentRank];

    achievements.AddValue(AchievementType::TOTAL_QUESTS, 1);
    // Without a chest the roll is skipped, so the wait for a better one isn't used up.
    const int gradeBonus = grade > 0 && RollBetterChest(player) ? 1 : 0;
    const Ref<TreasureData> chest = MakeChest(grade + gradeBonus);
    const int points = std::max(GetDailyChallengePointsResult(player, dailyChallengeBestScore), 0);
    UpdateDailyChallengeTodayPersonalBest(dailyChallengeBestScore);
    player.SetDailyChallengeData(gold, league.GetGoldBonusPercent(), boss, bossLevel,
                                 bossLevel > 0 ? league.GetBossBonusLevels() : 0, grade, gradeBonus, points);
    if (dailyChallengeCurrentRank == 0)
        achievements.AddValue(AchievementType::TOTAL_DAILY_CHALLENGE_RANK_1, 1);
    Game().CreateTreasureCollect(chest);
}

/*
 * Plays and pays daily challenges to check their ladder, prizes, league bonuses and clock
 * handling, then checks what sales and wins earn with the super trader. A daily test starts from
 * NewDaily, which moves the clock to a day of the wanted kind and leaves that challenge alone in
 * the slots; StartQuest, Score and RunOutOfTime then play a try. Payout tests skip the play and
 * write the rank into the quest manager before PayDailyChallenge. Ranks, best score and wins live
 * in that manager and carry over between the steps of a test, while each test begins with a game
 * of its own.
 */
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"
#include "quests/ChallengeHelp.h"
#include "quests/StatueHelp.h"
#include "support/Shortcuts.h"

#include <set>

using enum InventoryItem;

namespace
{
// Places count from 1, the ladder from 0: place 50 is read at index 49, and at() throws for a
// place outside the ladder.
int ScoreOfPlace(int place)
{
    return Quests().dailyChallenges.at(place - 1).dailyChallengeScore;
}

// Rank 0 is the first place, so a newcomer's rank of 99 reads as place 100.
int OwnPlace()
{
    return Quests().dailyChallengeCurrentRank + 1;
}

/// Pays the day as if it had ended on that place, and says which chest it brought.
int PayForPlace(int place)
{
    Quests().dailyChallengeCurrentRank = place - 1;
    Quests().PayDailyChallenge();
    // The kind has to be read before the chest is disposed of; 0 stands for a day without a chest.
    const int kind = Player().chestOnScreen ? Player().chestOnScreen->visualChest : 0;
    Game().DisposeTreasureCollect();
    return kind;
}
}

TEST(DailyChallenge, TheLadderFollowsKindLeagueAndDay)
{
    LoadedGame game;
    for (const auto& [kind, league, step] :
         { std::tuple{ 1, 0, 100 }, { 2, 1, 125 }, { 2, 2, 135 }, { 3, 27, 180 }, { 4, 0, 50 }, { 5, 3, 90 } })
    {
        const QuestData& daily = NewDaily(game, kind, league * 5000);
        // The first target is one step, place 50 costs 50 steps and place 1 costs 250. Kind 2 in
        // league 1 has steps of 125, hence 6250 and 31,250 points.
        EXPECT_EQ(std::tuple(OwnPlace(), daily.GetTask(0)->maxAmmount, ScoreOfPlace(50), ScoreOfPlace(1)),
                  std::tuple(100, step, 50 * step, 250 * step));
    }

    // clang-format off
    const struct { int day, place, gold, chest, bossLevel; InventoryItem boss; } PRIZES[] = {
        { 0, 100,    20, 0,  0, NONE },
        { 0,  71,   750, 0,  0, NONE },
        { 0,  70,   800, 1,  0, NONE },
        { 0,  51,  2000, 1,  0, NONE },
        { 0,  50,  2100, 1, 26, MONSTER_BOSS_ORC },
        { 1,  35,  3600, 2, 33, MONSTER_BOSS_GOLEM },
        { 3,  24,  5750, 3, 39, MONSTER_BOSS_DRAGON },
        { 3,   5, 27500, 4, 48, MONSTER_BOSS_GOLEM_ADVANCED },
        { 6,   2, 35000, 5, 50, MONSTER_BOSS_MUMMY_ADVANCED },
        { 7,   1, 37500, 5, 50, MONSTER_BOSS_DRAGON },
    };
    // clang-format on
    for (const auto& row : PRIZES)
    {
        Quests().SetupDailyChallengeData(0, row.day);
        const auto [gold, chest, bossLevel, boss] = Quests().dailyChallengePrices[row.place - 1];
        EXPECT_EQ(std::tuple(gold, chest, bossLevel, boss), std::tuple(row.gold, row.chest, row.bossLevel, row.boss))
            << "place " << row.place;
    }
}

TEST(DailyChallenge, APlaceOnceReachedIsKeptAndTheTopPaysHonor)
{
    QuestTown game("grown");
    // Looks the quest up at each use, so that no reference taken before SaveAndRestart is used
    // after it.
    const auto daily = []() -> QuestData& { return *Quests().GetDailyQuest(); };
    const auto target = [&] { return daily().GetTask(0)->maxAmmount; };
    Quests().StartQuest(NewDaily(game, 1));
    Score(daily(), 500);
    // With steps of 100, 500 points climb five places, from 100 to 95, and the next target is 600.
    EXPECT_EQ(std::pair(OwnPlace(), target()), std::pair(95, 600));
    game.SaveAndRestart();
    EXPECT_EQ(std::pair(OwnPlace(), target()), std::pair(95, 600)) << "in the middle of a try";
    RunOutOfTime(game, daily());
    EXPECT_EQ(OwnPlace(), 95) << "level with another score";
    EXPECT_EQ(Quests().dailyChallenges[94].dailyChallengeDisplayName, "Me");

    Quests().StartQuest(daily());
    Score(daily(), 300);
    RunOutOfTime(game, daily());
    // 300 points stay below the best of 500, so place, target and best score remain as the first
    // try left them.
    EXPECT_EQ(std::tuple(OwnPlace(), target(), Quests().dailyChallengeBestScore), std::tuple(95, 600, 500));

    Quests().StartQuest(daily());
    Score(daily(), 25'000);
    // 25,000 points are the 250 steps that the first place costs. The target now lies a quarter
    // higher, at 25,000 * 1.25 = 31,250, and no honor is paid before it is reached.
    EXPECT_EQ(std::tuple(OwnPlace(), target(), Quests().dailyChallengeHonorPointsCollected), std::tuple(1, 31'250, 0));
    const int honor = Game().achievementManager->storedHonorPoints;
    // Together with the 25,000 this meets the target exactly, right before the restart. The single
    // point afterwards must neither lose the 10 honor points nor bring them twice.
    Score(daily(), 6250);
    game.SaveAndRestart();
    Score(daily(), 1);
    EXPECT_EQ(std::tuple(OwnPlace(), target(), Quests().dailyChallengeHonorPointsCollected), std::tuple(1, 39'000, 10));
    EXPECT_EQ(Game().achievementManager->storedHonorPoints, honor + 10);
}

TEST(DailyChallenge, HigherLeaguesAskMoreAndPayMore)
{
    LoadedGame game;
    Player().cityLevel = 10;
    // clang-format off
    const struct { int points, gain, needed, goldBonus, bossBonus; } LEAGUES[] = {
        {   4999, 2500,      10,   0, 0 },
        {   5000, 1450,      17,  20, 0 },
        {  10000,  800,    5976,  25, 5 },
        {  15000,  375,   14314,  30, 5 },
        {  40000,    0,   50028,  45, 6 },
        { 200000,    0,  278600, 102, 9 },
    };
    // clang-format on
    for (const auto& row : LEAGUES)
    {
        // 4999 and 5000 points lie on either side of a league border, so a single point changes
        // the gain, the score needed and the gold bonus.
        NewDaily(game, 1, row.points);
        Quests().dailyChallengeBestScore = 25'000;
        EXPECT_NEAR(Quests().GetScoreForImprovement(Player()), row.needed, 1);
        Quests().dailyChallengeCurrentRank = 0;
        Game().showLevelUp = true; // the chest screen waits, and with it all that it hands out
        Quests().PayDailyChallenge();
        EXPECT_NEAR(Player().dailyChallengeChallengeScoreGain, row.gain, row.points == 10000 ? 1 : 0);
        EXPECT_EQ(std::pair(Player().dailyChallengeGoldBonusPerc, Player().dailyChallengeBossMonsterBonusLevel),
                  std::pair(row.goldBonus, row.bossBonus));
    }
    EXPECT_EQ(Quests().GetDailyChallengeTodaysPersonalBest(), 25'000);
}

TEST(DailyChallenge, FromPlatinumOnEveryFewChestsAreBetter)
{
    QuestTown game;
    NewDaily(game, 1, 14'999);
    EXPECT_EQ(PayForPlace(1), TreasureData::PLATINUM);
    NewDaily(game, 1, 15'000);
    EXPECT_EQ(PayForPlace(71), 0);
    EXPECT_EQ(PayForPlace(1), TreasureData::MEGA) << "the first comes at once";
    std::set<int> waits;
    // The wait counts the payments since the last better chest, this one included. A bronze chest
    // on day 2 records 3; the exchange and the loop's step then make it 1 for day 3, so another on
    // day 4 records 2.
    for (int day = 0, wait = 1; day < 120; ++day, ++wait)
        if (PayForPlace(70) == TreasureData::BRONZE)
            waits.insert(std::exchange(wait, 0));
    // Equal sets mean that no wait falls outside 2 to 6 and that all five lengths turn up. At
    // about 4 days a wait, 120 days give some 30 of them.
    EXPECT_EQ(waits, (std::set{ 2, 3, 4, 5, 6 }));
}

TEST(DailyChallenge, FiftyFirstPlacesBringAChanceOfBetterChests)
{
    QuestTown game("grown");
    NewDaily(game, 1);
    AchievementData& firstPlaces = Achievement(32);
    firstPlaces.amount = 49;
    // A second place must leave the count at 49; the win after it is the fiftieth.
    PayForPlace(2);
    EXPECT_FALSE(firstPlaces.achieved);
    PayForPlace(1);
    ASSERT_TRUE(firstPlaces.achieved);

    const auto betterChestsOf = [](int days) {
        int better = 0;
        Game().showLevelUp = true; // the chest screen waits
        for (int day = 0; day < days; ++day)
        {
            PayForPlace(70);
            better += Player().dailyChallengeTreasureBonus;
        }
        return better;
    };
    // Reaching the achievement isn't enough: the bonus stays off until it is collected.
    EXPECT_EQ(betterChestsOf(100), 0);
    Honor().CollectAchievement(firstPlaces);
    // One day in ten should bring the bonus. If the days are drawn independently, the deviation
    // over 1000 of them is about 9.5, so a margin of 30 is some three deviations wide.
    EXPECT_NEAR(betterChestsOf(1000), 100, 30);
}

TEST(DailyChallenge, AWrongClockHoldsThePrizesForTwoDaysAtMostAndTakesNothing)
{
    QuestTown game;
    Quests().StartQuest(NewDaily(game, 1));
    Score(*Quests().GetDailyQuest(), 500);
    RunOutOfTime(game, *Quests().GetDailyQuest());
    const int64_t now = GameManager::Now();
    // Offsets count from the same start, not from each other. Three days ahead turn 12 hours left
    // into 12 - 72 = -60; 400 days back would leave 9612 hours, but the wait is capped at 48. Each
    // return to 0 must show 12 again.
    for (const auto& [daysAhead, hoursLeft] : { std::pair{ -400, 48 }, { 0, 12 }, { 3, -60 }, { 0, 12 } })
    {
        game.engine->clock.SetDate(now + daysAhead * int64_t{ 86400 } * TICKS_PER_SECOND);
        game.Steps(1);
        game.SaveAndRestart();
        EXPECT_NEAR(Quests().GetDailyQuest()->GetSecondsToEndOfDay(), hoursLeft * 3600, 60);
        // Place and try count survive each jump. The reward is due only while the clock stands
        // past the day's end, and is withdrawn when the clock is set back.
        EXPECT_EQ(std::tuple(OwnPlace(), Quests().dailyChallengeTryCount, Quests().GetDailyQuest()->HasReward()),
                  std::tuple(95, 1, hoursLeft < 0));
    }
}

TEST(SuperTraderChallenge, SalesAndAwardsGrowWithTheWins)
{
    LoadedGame game;
    // clang-format off
    const struct { int wins, owned, award, twoSalesOf250; } CASES[] = {
        { 0, 6, 0, 2 *  5 +  5 },
        { 0, 7, 1, 2 *  5 +  5 },
        { 3, 0, 3, 2 * 20 +  8 },
        { 4, 7, 3, 2 * 15 +  9 },
        { 5, 0, 4, 2 * 25 + 10 },
        { 6, 0, 5, 2 * 15 + 10 },
        { 8, 0, 0, 2 *  4 + 11 },
        { 9, 0, 7, 2 * 36 + 12 },
    };
    // clang-format on
    for (const auto& row : CASES)
    {
        // Wins and micro progress belong to the manager, not to the quest, so each row sets them;
        // otherwise the sales of the row before could count here.
        Quests().superTraderChallengesSolved = row.wins;
        Quests().superTraderMicroProgress = 0;
        // Free picks and collected traders count together: 7 owned are split into 3 and 4. Without
        // a win, 6 owned bring award 0 and 7 bring award 1.
        Player().stFreePicksAvailable = row.owned / 2;
        Game().employeeManager->superTradersCollected = row.owned - row.owned / 2;
        const Ref<QuestData> quest = QuestFactory::CreateSuperTraderChallenge();
        for (int sale = 0; sale < 2; ++sale)
            Quests().CountSuperTraderSale(*quest->GetTask(0), 1, 250);
        EXPECT_EQ(std::pair(Quests().GetSuperTraderAward(), quest->GetTask(0)->ammount),
                  std::pair(row.award, row.twoSalesOf250))
            << row.wins << " wins";
    }
}

/*
 * Checks the player's numbers: level and VIP tables, gold, diamonds, unicorn charges, seasons and
 * treasure chests. The table tests do without the fixture, while the others work on the player
 * data of a loaded game, so a row first sets the fields its result depends on. Time moves in two
 * ways: game.Seconds and game.Steps run the game, whereas SetClock only changes the date. A new
 * date therefore shows its effect once a step, an update or the opening of a chest has followed.
 */
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "heroes/HeroData.h"
#include "items/TreasureData.h"
#include "shop/VIPData.h"
#include "support/LoadedGame.h"

#include <gtest/gtest.h>

namespace
{
constexpr int64_t DAY = 86400;

class Player : public testing::Test
{
protected:
    // With no season set, none can start in the middle of a test and change its counts. The season
    // test chooses its own.
    Player() { Game().edition.CURRENT_SEASON_TYPE = SeasonType::NONE; }

    PlayerData& player() { return *Game().playerData; }

    void SetClock(int64_t secondsFromNow)
    {
        // The offset counts from the game's present date, so calls add up: -40 days and then 1,201
        // seconds still leaves the clock almost 40 days behind where it began.
        game.engine->clock.SetDate(GameManager::Now() + secondsFromNow * TICKS_PER_SECOND);
    }

    LoadedGame game;
};
}

TEST(PlayerTables, LevelsAskForMoreAndMoreAndGrantMore)
{
    struct Row
    {
        int level;
        int64_t xp;
        int diamonds, unicorns;
    };
    // The expected XP is a square times 1,000. Its root grows by 1 per level up to 10, by 3 up to
    // 20 and by 6 after that: level 11 gives 13² = 169, level 21 gives 46² = 2,116 and level 100
    // gives 520² = 270,400 thousand.
    const Row rows[] = {
        { 1, 1'000, 5, 5 },         { 4, 16'000, 10, 5 },          { 5, 25'000, 10, 10 },     { 10, 100'000, 15, 10 },
        { 11, 169'000, 15, 10 },    { 15, 625'000, 20, 15 },       { 20, 1'600'000, 30, 15 }, { 21, 2'116'000, 30, 15 },
        { 45, 36'100'000, 60, 25 }, { 100, 270'400'000, 130, 40 },
    };
    for (const Row& row : rows)
    {
        EXPECT_EQ(PlayerData::GetXPForLevel(row.level), row.xp) << row.level;
        EXPECT_EQ(PlayerData::GetDiamondsForLevel(row.level), row.diamonds) << row.level;
        EXPECT_EQ(PlayerData::GetUnicornsForLevel(row.level), row.unicorns) << row.level;
    }
    // The most XP that can be gathered leaves the last level one short.
    EXPECT_EQ(PlayerData::GetTotalXPForLevel(100), Edition().MAX_AP + 1);
    // The cap during the tutorial follows the same rule, one XP below the total for level 3.
    EXPECT_EQ(PlayerData::GetTotalXPForLevel(3), Edition().MAX_TUTORIAL_AP + 1);
}

TEST(PlayerTables, VIPLevels)
{
    // A level before the start of the table is answered with 0.
    EXPECT_EQ(PlayerData::GetVIPLevelTarget(-1), 0);
    EXPECT_EQ(PlayerData::GetVIPLevelTarget(5), 100'000);
    EXPECT_EQ(PlayerData::GetVIPLevelTarget(6), 200'000);
    EXPECT_EQ(PlayerData::GetVIPLevelDiamondReward(9), 5'000);
    PlayerData player;
    // The rows fit 2% per VIP level, rounded with halves going to the even number: 6% of 680 is
    // 40.8 and gives 41, 2% of 75 is 1.5 and gives 2, but 2% of 25 is 0.5 and gives 0.
    const int bonuses[][3] = { { 680, 3, 41 }, { 75, 1, 2 }, { 25, 1, 0 }, { 680, 0, 0 } };
    for (const auto& [amount, level, bonus] : bonuses)
    {
        player.vipLevel = level;
        EXPECT_EQ(player.GetVIPDiamondBonus(amount), bonus) << amount << " at " << level;
    }
}

TEST_F(Player, GoldCarriesFractionsAndStopsAtTheCap)
{
    struct Row
    {
        const char* what;
        int before, micro;
        float gloves;
        int amount, after, microAfter;
    };
    // Gloves are a percentage on top and microGold counts thousandths. 5% of 10 is half a piece,
    // kept as 500; with 500 already waiting it makes 1,000, so 11 pieces arrive and nothing is
    // left over. In the last row the sum is far beyond an int, so it has to be formed in a wider
    // type before the cap cuts it.
    const Row rows[] = {
        { "plain", 40, 0, 0.0f, 10, 50, 0 },
        { "half a piece is kept", 0, 0, 5.0f, 10, 10, 500 },
        { "and makes a whole one next time", 0, 500, 5.0f, 10, 11, 0 },
        { "cap", 9'999'990, 0, 0.0f, 100, 9'999'999, 0 },
        { "the largest sum", 9'999'990, 0, 500.0f, 2'147'483'647, 9'999'999, 0 },
    };
    for (const Row& row : rows)
    {
        SCOPED_TRACE(row.what);
        player().gold = row.before;
        player().microGold = row.micro;
        player().relicEffectGloves = row.gloves;
        player().AddGold(row.amount);
        EXPECT_EQ(player().gold, row.after);
        EXPECT_EQ(player().microGold, row.microAfter);
    }
}

TEST_F(Player, DoubleGoldIsPaidAgainAfterAQuietMoment)
{
    player().gold = 0;
    player().AddBonusGoldTime(60.0f);
    // The flag keeps these 30 out of the doubling, which is why bonusGold below holds 100 and not
    // 130.
    player().AddGold(30, true);
    player().AddGold(100);
    EXPECT_EQ(player().gold, 130);
    EXPECT_EQ(player().bonusGold, 100);
    // The second payment waits until no gold has come in for a while: it is still open after 1.5
    // seconds and made by 3.5.
    game.Seconds(1.5f);
    EXPECT_EQ(player().gold, 130);
    game.Seconds(2.0f);
    EXPECT_EQ(player().gold, 230);
    EXPECT_EQ(player().bonusGold, 0);
    game.Seconds(60.0f);
    EXPECT_FALSE(player().bonusGoldActive);

    // What came in just before the end is still paid, and never above the cap.
    Game().edition.SHOW_HINTS = true;
    // The first 100 leave room for 3 more, so the bonus of 100 shrinks to 3, and the hint has to
    // name the amount really paid.
    player().gold = player().GetMaxGold() - 103;
    player().AddBonusGoldTime(5.0f);
    player().AddGold(100);
    game.Seconds(3.5f);
    player().AddGold(50);
    game.Seconds(2.0f);
    EXPECT_TRUE(game.Shows("an extra 3 gold"));
    game.Seconds(2.0f);
    EXPECT_EQ(player().gold, player().GetMaxGold());
    EXPECT_EQ(player().bonusGold, 0);
}

TEST_F(Player, RisesOneLevelForEachScreen)
{
    // Without the XP for it, a call changes nothing, so a stray one can't give a level away.
    player().DoLevelUp();
    EXPECT_EQ(player().cityLevel, 1);
    const int diamonds = player().diamonds, unicorns = player().sendUnicorn;

    // Level 1 costs 1,000 and level 2 costs 4,000. The first rise leaves 5,100 - 1,000 = 4,100,
    // which is enough for another, but one call still raises a single level.
    player().GainXP(1'000 + 4'000 + 100);
    // Clearing the request here proves that the one seen after DoLevelUp was raised anew.
    EXPECT_TRUE(std::exchange(Game().requestShowLevelUp, false));
    player().DoLevelUp();
    EXPECT_EQ(player().cityLevel, 2);
    EXPECT_EQ(player().cityLevelXPLong, 4'100);
    EXPECT_EQ(player().diamonds, diamonds + 5);
    EXPECT_EQ(player().sendUnicorn, unicorns + 5);
    EXPECT_EQ(game.engine->preferences.GetInt("level_reached"), 2);

    EXPECT_TRUE(Game().requestShowLevelUp) << "The next level comes at once";
    player().DoLevelUp();
    EXPECT_EQ(player().cityLevel, 3);

    // Half the range of the type tests that the sum is cut at the cap, and a negative gain must
    // not lower the total.
    player().GainXP(std::numeric_limits<int64_t>::max() / 2);
    player().GainXP(-50);
    EXPECT_EQ(player().totalCityXPLong, Game().edition.MAX_AP);
    // 200 rounds are more than the 97 levels left, so ending at 100 shows that the rise stops
    // there.
    for (int i = 0; i < 200; ++i)
    {
        player().GainXP(0);
        player().DoLevelUp();
    }
    EXPECT_EQ(player().cityLevel, 100);
    EXPECT_EQ(player().sendUnicornMaxCoolDown, 1140.0f) << "The first league counts from level 10 on";
}

TEST_F(Player, RemembersWhatTheLastHeroesSpent)
{
    EXPECT_EQ(player().GetAverageHeroGoldMax(), 0);
    HeroData hero;
    for (int i = 0; i < 40; ++i)
    {
        // Only the latest heroes count: after 30 poor ones the ten rich ones no longer affect the
        // average. Each spent 100 - 25 = 75.
        hero.goldMax = i < 10 ? 100'000 : 100;
        hero.gold = 25;
        player().RemoveHero(hero);
    }
    EXPECT_EQ(player().GetAverageHeroGoldMax(), 100);
    EXPECT_EQ(player().GetAverageHeroGoldSpent(), 75);
}

TEST_F(Player, VouchersAndRanks)
{
    const BuildingType a = BuildingType::TAVERN, b = BuildingType::TEMPLE;
    player().freeBuildingList = { a, b, a };
    // The second argument is how many to take. Both entries of a go, b between them stays, and
    // asking for one more a does no harm.
    player().RemoveFreeBuilding(a, 2);
    EXPECT_EQ(player().freeBuildingList, std::vector{ b });
    player().RemoveFreeBuilding(a, 1);
    EXPECT_TRUE(player().HasFreeBuilding(b));

    player().cityLevel = 10;
    // Measured against the 1,200 seconds of a low level, the leagues shorten the recharge to 95%,
    // 80% and 56%.
    const std::pair<int, float> recharges[] = { { 0, 1140.0f }, { 15'000, 960.0f }, { 999'999, 672.0f } };
    for (const auto& [points, seconds] : recharges)
    {
        // Forgetting the rank makes each row start without what the row before had reached.
        player().challengeRank = -1;
        player().SetChallengePoints(points);
        EXPECT_NEAR(player().sendUnicornMaxCoolDown, seconds, 0.01f) << points;
    }
    EXPECT_EQ(player().challengeRank, 27);
}

TEST_F(Player, UnicornRechargesWhateverTheClockDoes)
{
    struct Row
    {
        const char* what;
        int charges;
        int64_t secondsSinceStart;
        int after;
    };
    // A charge takes 1,200 seconds and must be fully over: 7,200 seconds give five charges, 7,201
    // give six. Recharging stops at 10, but a larger number from elsewhere isn't cut down.
    const Row rows[] = {
        { "six periods, the last not over", 4, 7'200, 9 },
        { "a second later", 4, 7'201, 10 },
        { "a year away", 0, 365 * DAY, 10 },
        { "more than the maximum stays", 25, 50'000, 25 },
        { "not yet", 4, 1'100, 4 },
    };
    for (const Row& row : rows)
    {
        SCOPED_TRACE(row.what);
        player().sendUnicorn = row.charges;
        player().sendUnicornStartTime = GameManager::Now() - row.secondsSinceStart * TICKS_PER_SECOND;
        // No frame time passes, so the result comes from the dates alone.
        player().Update(0.0f);
        EXPECT_EQ(player().sendUnicorn, row.after);
        EXPECT_GE(player().sendUnicornCooldown, 0.0f);
        EXPECT_LE(player().sendUnicornStartTime, GameManager::Now());
    }

    // The clock was ahead for a while, then right again: the next charge comes as if nothing had been.
    player().sendUnicorn = 5;
    // After the jump back the start lies 40 days in the future. The step has to pull it to the
    // present, or the next charge would be 40 days away.
    player().sendUnicornStartTime = GameManager::Now();
    SetClock(-40 * DAY);
    game.Steps(1);
    EXPECT_EQ(player().sendUnicorn, 5);
    SetClock(1'201);
    game.Steps(1);
    EXPECT_EQ(player().sendUnicorn, 6);
}

TEST_F(Player, SendingTheUnicornTakesChargesFirst)
{
    player().sendUnicorn = 1;
    player().unicornFood = 2;
    // Half a period has already run, so a restarted recharge would be visible as a later start
    // time.
    player().sendUnicornStartTime = GameManager::Now() - 600 * TICKS_PER_SECOND;
    game.Steps(1);
    const int64_t start = player().sendUnicornStartTime;
    // The first call uses the one charge, the second finds none and takes a piece of food.
    player().SendUnicorn();
    player().SendUnicorn();
    EXPECT_EQ(player().sendUnicorn, 0);
    EXPECT_EQ(player().unicornFood, 1);
    EXPECT_EQ(player().sendUnicornStartTime, start) << "a recharge that runs isn't started anew";
}

TEST_F(Player, SeasonsComeAndPayOutWhatIsLeft)
{
    struct Row
    {
        SeasonType season;
        int minLevel, currency, flowers, unicorns, seeds;
    };
    // Autumn and winter pay in seasonCurrency and give unicorns, spring and summer pay in flowers
    // and give seeds. What is left is rounded down, 60 giving 3 and 50 giving 2, yet a single
    // piece still gives 1.
    const Row rows[] = {
        { SeasonType::HALLOWEEN, 12, 60, 0, 3, 0 }, { SeasonType::WINTER, 12, 50, 0, 2, 0 },
        { SeasonType::HALLOWEEN, 12, 1, 0, 1, 0 },  { SeasonType::SPRING, 16, 0, 12, 0, 3 },
        { SeasonType::SUMMER, 16, 0, 10, 0, 2 },
    };
    for (const Row& row : rows)
    {
        SCOPED_TRACE(static_cast<int>(row.season));
        // A new year makes the season a new one, so Halloween can come twice in the table.
        ++Game().edition.CURRENT_SEASON_YEAR;
        Game().edition.CURRENT_SEASON_TYPE = row.season;
        player().cityLevel = row.minLevel - 1;
        SetClock(61);
        game.Seconds(1.1f);
        EXPECT_FALSE(player().seasonRunning);
        player().cityLevel = row.minLevel;
        game.Seconds(1.1f);
        ASSERT_TRUE(player().seasonRunning);
        player().AddSeasonCurrency(row.currency + row.flowers);
        EXPECT_EQ(player().seasonCurrency, row.currency);
        EXPECT_EQ(player().darkFlowers, row.flowers);

        // 100 is above the recharge limit, so two weeks of waiting add nothing and the difference
        // is the payout.
        player().sendUnicorn = 100;
        player().darkSeeds = 0;
        SetClock(14 * DAY);
        // A purchase under way may still bring currency, so the season stays open until it is
        // settled, even past its end.
        player().purchasePending = true;
        game.Seconds(1.1f);
        EXPECT_TRUE(player().seasonRunning);
        player().purchasePending = false;
        game.Seconds(1.1f);
        EXPECT_FALSE(player().seasonRunning);
        EXPECT_EQ(player().sendUnicorn, 100 + row.unicorns);
        EXPECT_EQ(player().darkSeeds, row.seeds);
        EXPECT_EQ(player().seasonCurrency + player().darkFlowers, 0);
    }
    SetClock(DAY);
    game.Seconds(1.1f);
    EXPECT_FALSE(player().seasonRunning) << "a season that was played doesn't come again";
}

TEST_F(Player, VIPDayEndsAtMidnight)
{
    game.engine->clock.SetDate(Clock::Parse("2026-05-04 23:59"));
    game.Seconds(1.1f);
    const Ref<VIPData> tier = player().vipData.at(0);
    tier->collectedToday = true;
    // This ends at about 23:59:51, and the ten seconds after it cross midnight.
    game.Seconds(50);
    EXPECT_TRUE(tier->collectedToday);
    game.Seconds(10);
    EXPECT_FALSE(tier->collectedToday);

    // A clock that was a year ahead doesn't make the day a year long.
    tier->collectedToday = true;
    // The end must be drawn back to the coming midnight, or the flag would stay set for another
    // year.
    player().vipCycleEndTime += 365 * DAY * TICKS_PER_SECOND;
    game.Seconds(1.1f);
    SetClock(DAY);
    game.Seconds(1.1f);
    EXPECT_FALSE(tier->collectedToday);
}

TEST_F(Player, DiamondsThatNobodyGaveAreTaken)
{
    player().AddDiamonds(5'000, false);
    player().RemoveDiamonds(1'000);
    game.Steps(1);
    EXPECT_EQ(player().diamonds, 4'000);
    // Writing the field directly skips AddDiamonds and RemoveDiamonds, and the next step answers
    // this sum with 0.
    player().diamonds = 2'000'000'000;
    game.Steps(1);
    EXPECT_EQ(player().diamonds, 0);
}

TEST_F(Player, TreasureRoomKeepsItsPlaces)
{
    auto chest = [] {
        Ref<TreasureData> chest = Make<TreasureData>();
        chest->visualChest = 1;
        chest->level = 4;
        return chest;
    };
    // Good chests going in work off the count of bad ones, which stops at 0 although three are
    // added.
    player().badChestCount = 1;
    const Ref<TreasureData> first = chest(), second = chest(), third = chest(), late = chest();
    EXPECT_FALSE(player().AddTreasure(nullptr));
    for (const Ref<TreasureData>& each : { first, second, third })
        EXPECT_TRUE(player().AddTreasure(each));
    EXPECT_EQ(player().badChestCount, 0);
    EXPECT_FALSE(player().AddTreasure(late));
    // Removing leaves a gap instead of moving the others up, so the late chest lands in place 1
    // and the third keeps its index.
    EXPECT_TRUE(player().RemoveTreasure(second));
    EXPECT_FALSE(player().RemoveTreasure(second));
    EXPECT_TRUE(player().AddTreasure(late));
    EXPECT_EQ(player().GetTreasure(1), late.Get());
    EXPECT_EQ(player().GetTreasure(7), nullptr);

    player().AddSecondTreasureSlot();
    // The second call must not enlarge the room again: it stays at 6, with place 3 as the first
    // free one.
    player().AddSecondTreasureSlot();
    EXPECT_EQ(player().GetTreasureRoomSize(), 6);
    EXPECT_EQ(player().GetUnusedTreasureSlot(), 3);
}

TEST_F(Player, AClockSetBackCursesChestsThatHaventBegunToPay)
{
    // The chest in the middle has no gold left, which stands for one that has begun to pay.
    for (const int gold : { 100, 0, 100 })
    {
        const Ref<TreasureData> chest = Make<TreasureData>();
        chest->gold = gold;
        chest->cardStacks = 2;
        chest->visualChest = TreasureData::WOODEN;
        player().AddTreasure(chest);
    }
    // Moves the clock, opens and closes the chest in the slot, and returns one letter per chest, x
    // for a cursed one.
    const auto openAfter = [&](int64_t seconds, int slot) {
        SetClock(seconds);
        Game().CreateTreasureCollect(player().GetTreasure(slot));
        Game().DisposeTreasureCollect();
        std::string cursed;
        for (const TreasureData* chest : player().treasures)
            cursed += chest->cursed ? 'x' : '-';
        return cursed;
    };
    EXPECT_EQ(openAfter(0, 0), "---");
    // Going back half a day is tolerated, two days are not.
    EXPECT_EQ(openAfter(-DAY / 2, 0), "---");
    EXPECT_EQ(openAfter(-2 * DAY, 0), "x--");
    EXPECT_TRUE(Game().showMenuConfirm) << "the warning";
    // Opening the chest without gold doesn't curse it. The curse passes to the next one that still
    // has its gold, in place 2.
    EXPECT_EQ(openAfter(-2 * DAY, 1), "x-x");
    EXPECT_EQ(player().badChestCount, 2);
}

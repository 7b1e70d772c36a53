/*
 * Tests the rules behind the employees without any screen: catalogue, training, levels, rewards,
 * switches, prices, royal progress, candidates for a building, saving, mystery box and worker
 * requests. Each test of the fixture starts from a freshly loaded game and changes employees
 * directly or through EmployeeManager. Many rules are written as tables of cases, with a row for
 * each limit or jump. Numbers in one test often explain those in another, such as the 370 points
 * that bring the first skill of employee 8 to its highest value.
 */
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "support/LoadedGame.h"
#include "support/Shortcuts.h"

#include <gtest/gtest.h>

#include <vector>

namespace
{
/// The game as it stands after loading.
class Employees : public testing::Test
{
protected:
    Employees()
    {
        Player().cityLevel = 20;
        Player().gold = 1'000'000;
    }

    static EmployeeManager& Manager() { return *Game().employeeManager; }

    LoadedGame game;
};

// Keeps the order of the list, so a comparison with the result checks who is in it and also who
// comes first.
std::vector<int> Ids(const std::vector<Link<EmployeeData>>& list)
{
    std::vector<int> ids;
    for (const EmployeeData* employee : list)
        ids.push_back(employee->uniqueID);
    return ids;
}

// One entry per skill in slot order, which makes the effect of a switch on its neighbours visible.
std::vector<bool> ActiveSkills(const EmployeeData& employee)
{
    std::vector<bool> active;
    for (const Skill* skill : employee.skills)
        active.push_back(skill->IsActive());
    return active;
}
}

// Adds up the numbers of the catalogue as a kind of fingerprint. A changed, lost or added entry
// moves at least one of the sums, so whoever changes the catalogue on purpose has to adjust them
// here.
TEST_F(Employees, CatalogueIsWhole)
{
    int ids = 0, levels = 0, skills = 0, costs = 0, free = 0;
    std::vector<int> byQuality(5);
    std::vector<Ref<EmployeeData>> catalogue;
    // Fills a list of its own, so nothing the loaded game has changed on its employees gets into
    // the sums.
    EmployeeManager::FillEmployeeList(catalogue);
    for (const EmployeeData* employee : catalogue)
    {
        ids += employee->uniqueID;
        levels += employee->minLevel;
        free += employee->freeCards;
        // There are five quality levels from 0 to 4, and the level serves directly as the index.
        // The counts expected below add up to 98 employees.
        ++byQuality[employee->qualityLevel];
        for (const Skill* skill : employee->skills)
        {
            skills += static_cast<int>(skill->skill);
            costs += skill->productionCost;
            // Holds in both directions: a skill that produces names an item, and any other skill
            // names none.
            EXPECT_EQ(skill->associatedItem != InventoryItem::NONE, skill->skillKind == SkillKind::PRODUCE);
        }
    }
    EXPECT_EQ(ids, 4865);
    EXPECT_EQ(levels, 3260);
    EXPECT_EQ(skills, 15636);
    EXPECT_EQ(costs, 1900);
    EXPECT_EQ(free, 36);
    EXPECT_EQ(byQuality, (std::vector<int>{ 49, 19, 10, 8, 12 }));
}

TEST_F(Employees, NewGameHasTheFirstTwo)
{
    EXPECT_TRUE(Employee(0).employeeCollected);
    EXPECT_TRUE(Employee(1).employeeCollected);
    EXPECT_FALSE(Employee(2).employeeCollected);
    EXPECT_TRUE(Manager().IsSkillUnlocked(Skills::CREATE_HEALTH_POTION));
    EXPECT_FALSE(Manager().IsSkillUnlocked(Skills::CREATE_JUNK_GOBLET));

    // Brings employee 2 into the team as a gift of level 2, but without any points to train with.
    Manager().GetFreeUnitsForLevel(2);
    EXPECT_TRUE(Employee(2).employeeCollected);
    EXPECT_EQ(Employee(2).pointsAvailable, 0);
}

// The first point is worth 1 and the next two half a step each, so three points of employee 8 give
// 2.0. Above 370 points nothing is gained: 999 still give 24. The same value takes others a
// different number of points, 165 for employee 6 and 1413 for employee 0.
TEST_F(Employees, TrainingPointsBecomeSkillValues)
{
    const struct
    {
        int employee, points;
        float value;
    } cases[] = {
        { 8, 0, 0.0f },    { 8, 1, 1.0f }, { 8, 2, 1.5f },    { 8, 3, 2.0f },     { 8, 370, 24.0f },
        { 8, 999, 24.0f }, { 3, 2, 1.0f }, { 3, 763, 19.0f }, { 0, 1413, 24.0f }, { 6, 165, 24.0f },
    };
    for (const auto& c : cases)
        EXPECT_EQ(Manager().GetSkillValue(Employee(c.employee), c.points), c.value) << c.employee << ": " << c.points;
}

// How much a skill counts depends on the employee. One full skill takes employee 8 to level 20 and
// three take it to 40. With employee 6 the fourth skill adds no level: alone it leaves level 1,
// while the first three reach 50 without it.
TEST_F(Employees, LevelFollowsTheSkills)
{
    const struct
    {
        int employee;
        std::vector<float> values;
        int level;
    } cases[] = {
        { 0, { 24 }, 30 },         { 3, { 19, 19 }, 30 },        { 8, { 24, 0, 0 }, 20 },
        { 8, { 24, 24, 24 }, 40 }, { 6, { 24, 24, 24, 0 }, 50 }, { 6, { 0, 0, 0, 24 }, 1 },
    };
    for (const auto& c : cases)
    {
        EmployeeData& employee = Employee(c.employee);
        // The values are written directly, past the points, so UpdateLevel must be called before
        // the level is read.
        for (size_t slot = 0; slot < c.values.size(); ++slot)
            employee.skills[slot]->skillValue = c.values[slot];
        employee.UpdateLevel();
        EXPECT_EQ(employee.level, c.level) << c.employee;
        // The highest level never sinks: employee 6 falls from 50 to 1 between the last two rows.
        EXPECT_GE(employee.highestLevelReached, employee.level);
    }
}

TEST_F(Employees, TrainingPaysEachLevelOnce)
{
    EmployeeData& employee = Employee(8);
    employee.AddCollected(370);
    const int gold = Player().gold;

    // One gold short of the price of 50. The upgrade must be refused as a whole, with neither a
    // point taken nor a skill raised.
    Player().gold = 49;
    employee.UpgradeSkill(0, 1);
    EXPECT_EQ(employee.pointsAvailable, 370);
    EXPECT_EQ(employee.skills[0]->skillPoints, 0);

    Player().gold = gold;
    Player().diamonds = 0;
    int diamonds = 0;
    // Trains point by point until nothing more is possible. The reward is added up from the table
    // by hand, one level at a time, so that it can be compared with what the player really got.
    while (employee.GetCardStackMultiplier(0) > 0)
    {
        const int level = employee.highestLevelReached;
        employee.UpgradeSkill(0, 1);
        if (employee.level > level)
            diamonds += EmployeeData::GetLevelReward(employee.level).diamonds;
    }
    EXPECT_EQ(employee.level, 20);
    EXPECT_EQ(employee.pointsAvailable, 0);
    EXPECT_GT(diamonds, 10);
    EXPECT_EQ(Player().diamonds, diamonds);

    // Gives all 370 points back and drops the level to 1, but highestLevelReached remembers the
    // climb. That is why the second training below pays no diamonds.
    Manager().ResetSkillpoints(employee);
    EXPECT_EQ(employee.level, 1);
    EXPECT_EQ(employee.pointsAvailable, 370);
    employee.UpgradeSkill(0, 100);
    EXPECT_GT(employee.level, 10);
    EXPECT_EQ(Player().diamonds, diamonds);

    const struct
    {
        int level, xp, diamonds;
    } rewards[] = { { 15, 0, 3 }, { 16, 4000, 1 }, { 17, 8500, 0 }, { 20, 20000, 5 } };
    // Levels differ in what they pay: 15 gives diamonds only, 17 experience only, 16 and 20 both.
    for (const auto& reward : rewards)
    {
        EXPECT_EQ(EmployeeData::GetLevelReward(reward.level).xp, reward.xp);
        EXPECT_EQ(EmployeeData::GetLevelReward(reward.level).diamonds, reward.diamonds);
    }
}

// Each employee has a limit of services that can be on at once: one for 9, two for 36 and 84,
// three for 99. Switching on one too many turns another off, while switching off leaves the place
// empty.
TEST_F(Employees, OnlySoManyServicesAreOn)
{
    using Switches = std::vector<bool>;
    EXPECT_EQ(ActiveSkills(Employee(9)), (Switches{ true, false }));
    EXPECT_EQ(ActiveSkills(Employee(36)), (Switches{ true, true, false, false }));
    EXPECT_EQ(ActiveSkills(Employee(84)), (Switches{ true, true, false, false }));
    EXPECT_EQ(ActiveSkills(Employee(99)), (Switches{ true, true, true, false }));

    // Only one service fits, so the first goes off as the second goes on.
    Employee(9).ToggleActiveSkill(1);
    EXPECT_EQ(ActiveSkills(Employee(9)), (Switches{ false, true }));
    Employee(9).ToggleActiveSkill(1);
    EXPECT_EQ(ActiveSkills(Employee(9)), (Switches{ false, false }));
    Employee(36).ToggleActiveSkill(Employee(36).skills[2]); // the first was switched on last and stays
    EXPECT_EQ(ActiveSkills(Employee(36)), (Switches{ true, false, true, false }));
    Employee(0).ToggleActiveSkill(0);
    EXPECT_EQ(ActiveSkills(Employee(0)), (Switches{ false }));
}

TEST_F(Employees, PointsAndBadges)
{
    EmployeeData& unicorn = Employee(99);
    unicorn.AddCollected(20000);
    // The stock stops at 9999, while the total goes on counting what was collected.
    EXPECT_EQ(unicorn.pointsAvailable, 9999);
    EXPECT_EQ(unicorn.totalPointsCollected, 20000);
    EXPECT_EQ(unicorn.minLevel, 4);
    EXPECT_TRUE(unicorn.isNewNotify && unicorn.isUpgradableNotify);
    // Joining with no points sets neither badge here.
    Employee(2).AddCollected(0);
    EXPECT_FALSE(Employee(2).isNewNotify || Employee(2).isUpgradableNotify);
    // Counts employees and not badges: the unicorn carries two of them and still counts once.
    EXPECT_EQ(Manager().GetNotifyCount(), 1);
    Manager().SetEmployeeNotified(unicorn);
    EXPECT_EQ(Manager().GetNotifyCount(), 0);
}

TEST_F(Employees, ProducedLevelsAndPrices)
{
    EmployeeData& potions = Employee(0);
    EXPECT_EQ(potions.GetSkillRangeAsText(0, nullptr), "1");
    EXPECT_EQ(potions.GetSkillRangeAsText(0, nullptr, 10.0f), "5-11");
    // Three points at 50 gold each.
    EXPECT_EQ(potions.GetPriceForUpgrade(0, 3), 150);

    // Set by hand, so the table does not depend on the season that the loaded game happens to
    // have.
    Player().currentSeasonType = SeasonType::SPRING;
    const struct
    {
        int employee, price;
        Currency currency;
    } prices[] = {
        { 86, 2500, Currency::HONOR_POINTS }, { 91, 5000, Currency::DARK_FLOWERS }, { 95, 500, Currency::DIAMONDS },
        { 5, 100, Currency::DIAMONDS },       { 8, 150, Currency::DIAMONDS },       { 6, 200, Currency::DIAMONDS },
        { 78, 750, Currency::DIAMONDS },      { 79, 500, Currency::DIAMONDS },
    };
    for (const auto& price : prices)
    {
        EXPECT_EQ(Employee(price.employee).GetInstantUnlockCost(), price.price) << price.employee;
        EXPECT_EQ(Employee(price.employee).GetInstantUnlockCurrency(), price.currency) << price.employee;
    }
}

TEST_F(Employees, RoyalEmployeesRiseByTheirDeeds)
{
    EmployeeData& service = Employee(EmployeeManager::ROYAL_SERVICE);
    service.AddCollected(0);
    // Level 1 asks for 200. The later steps of this test build on it.
    EXPECT_EQ(service.royalLevelMaxCollect, 200);

    Manager().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 150); // works nowhere
    EXPECT_EQ(service.royalTotalCollect, 150);
    // Without a workplace the deeds only enter the total; the progress towards the next level
    // stays at 0.
    EXPECT_EQ(service.royalLevelCollect, 0);

    // Of the 650, level 2 takes 200 and level 3 takes 400, so 50 remain towards the 1000 of the
    // next level. One call can thus pass several levels.
    Manager().AddRoyalValue(service, 650);
    EXPECT_EQ(service.level, 3);
    EXPECT_EQ(service.royalLevelCollect, 50);
    EXPECT_EQ(service.royalLevelMaxCollect, 1000);
    EXPECT_TRUE(service.isUpgradableNotify);
    EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(4, 0.5f), 100);

    service.level = 2;
    service.royalLevelMaxCollect = 400;
    service.royalLevelCollect = 384; // 0.04 of 75 diamonds
    // 16 of 400 are missing, which is 0.04, and 0.04 times 75 is 3. A float can't hold 0.04
    // exactly, yet the price has to come out as 3.
    EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(service), 3);

    // Close to the largest value of a 32-bit int. The level stops at 10 with its bar full, and
    // there is nothing left to buy.
    Manager().AddRoyalValue(service, 2'000'000'000);
    EXPECT_EQ(service.level, 10);
    EXPECT_EQ(service.royalLevelCollect, service.royalLevelMaxCollect);
    EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(service), 0);
    EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(10, 0.0f), 0);

    const EmployeeData& loot = Employee(EmployeeManager::ROYAL_LOOT);
    // The effect grows by 3.5 per level here: 10.5 at level 3 and 7 at level 2, the latter shown
    // without decimals. The space in front keeps a text such as "17%" from matching.
    EXPECT_NE(loot.GetTextualRoyalEffect(loot.GetRoyalEffect(3)).find(" 10.5%"), std::string::npos);
    EXPECT_NE(loot.GetTextualRoyalEffect(loot.GetRoyalEffect(2)).find(" 7%"), std::string::npos);
}

// The list for a building puts the free members of the team first, then 14, who works elsewhere,
// and last 8, who has not been hired. The list for a building type is narrower and holds neither
// 14 nor 8, nor 3 while away.
TEST_F(Employees, CandidatesForABuilding)
{
    for (const int id : { 16, 3, 14, 59 })
        Employee(id).AddCollected(0);
    Player().cityLevel = 6;
    BuildingData tavern, elsewhere;
    tavern.bType = BuildingType::TAVERN;
    Employee(14).SetWorkspace(&elsewhere);
    EXPECT_EQ(Ids(Manager().GetEmployeeListForBuilding(tavern)), (std::vector<int>{ 3, 16, 59, 14, 8 }));
    Employee(3).isAway = true;
    EXPECT_EQ(Ids(Manager().GetEmployeeListForBuildingType(BuildingType::TAVERN)), (std::vector<int>{ 16 }));
}

TEST_F(Employees, SavedOnesMeetTheCatalogue)
{
    Employee(8).AddCollected(10);
    Employee(8).skills[0]->SetSkillPoints(Employee(8), 3);
    // The saved text is spoiled in several places and read into a new manager, which has to bring
    // the values back into their limits.
    std::string json = SavedFields::Write(Manager());
    // Replaces the first match only. The ASSERT makes sure that the text is really there, because
    // a replacement that finds nothing would leave the test without its broken value.
    const auto change = [&](const std::string& from, const std::string& to) {
        const size_t place = json.find(from);
        ASSERT_NE(place, std::string::npos) << from;
        json.replace(place, from.size(), to);
    };
    change(R"("uniqueID":0,)", R"("uniqueID":4711,)"); // unknown now; 0 is missing and comes for free
    change(R"("uniqueID":5,"skills":[)", R"("uniqueID":5,"skills":[{"skillPoints":2000000000},{},{},{},)");
    change(R"("pointsAvailable":0)", R"("pointsAvailable":-5)");
    change(R"("workerRewardData":[)", R"("workerRewardData":[{"workerReward":77,"level":-3},)");
    change(R"("workerRequestBuildingType":0)", R"("workerRequestBuildingType":99,"workerRequestStarted":true)");
    change(R"("sortModeCollected":1)", R"("sortModeCollected":-8)");

    Manager().Dispose();
    Game().employeeManager = Make<EmployeeManager>();
    ASSERT_TRUE(SavedFields::Read(json, Manager()));
    // Reading only fills in the fields. The checks below rely on this call, so it has to come
    // after Read.
    Manager().PostLoadGame();

    EXPECT_EQ(Manager().employeeList.size(), 98u);
    EXPECT_FALSE(Manager().FindEmployeeById(4711));
    // The unknown 4711 has been dropped, and the missing employee 0 is added from the catalogue at
    // the end of the list.
    EXPECT_EQ(Manager().employeeList.back(), &Employee(0));
    EXPECT_TRUE(Employee(0).employeeCollected);
    // The surplus skills are cut back to the two of the catalogue, and the two billion points to
    // the 763 that the skill can hold.
    EXPECT_EQ(Employee(5).skills.size(), 2u);
    EXPECT_EQ(Employee(5).skills[0]->skillPoints, 763);
    // The value is worked out anew from the 3 saved points, as in the table of training values.
    EXPECT_EQ(Employee(8).skills[0]->skillValue, 2.0f);
    EXPECT_EQ(Employee(8).skills[0]->skill, Skills::CREATE_MEAT);
    EXPECT_EQ(Employee(8).pointsAvailable, 10);
    EXPECT_EQ(Manager().workerRewardData.size(), 8u);
    // Building type 99 does not exist, so the request marked as started must not go on.
    EXPECT_FALSE(Manager().workerRequestStarted);
    EXPECT_EQ(Manager().sortModeCollected, EmployeeSortMode::BY_BUILDING);
    for (const EmployeeData* employee : Manager().employeeList)
        EXPECT_GE(employee->pointsAvailable, 0);
}

TEST_F(Employees, SparePointsFillTheMysteryBox)
{
    const struct
    {
        int points, gold, common, rare;
    } cases[] = { { 50, 1000, 6, 1 }, { 51, 1000, 6, 1 }, { 100, 2000, 12, 2 }, { 613, 12000, 0, 0 } };
    EmployeeData& employee = Employee(0);
    employee.AddCollected(2000);
    for (const auto& c : cases)
    {
        Manager().ResetMysteryBox();
        Manager().AddToMysteryBox(employee, c.points);
        EXPECT_EQ(Manager().mysteryBoxOutputGold, c.gold) << c.points;
        if (c.common > 0)
        {
            EXPECT_EQ(Manager().mysteryBoxOutputNormal, c.common) << c.points;
            EXPECT_EQ(Manager().mysteryBoxOutputExpert, c.rare) << c.points;
        }
    }
    Manager().AddToMysteryBox(employee, 5000);
    // The box holds at most 999, even though 613 were already in it and 5000 more were offered.
    EXPECT_EQ(Manager().mysteryBoxInputTotal, 999);
    // Now the whole stock lies in the box, so training with two points has to take them out of it.
    employee.pointsAvailable = 999;
    employee.UpgradeSkill(0, 2); // takes its points back out
    EXPECT_EQ(Manager().mysteryBoxInputTotal, 997);

    // Paying for a wait that ended while the question was open costs nothing and gives nothing.
    Player().diamonds = 50;
    // Sets the start of the wait back by the given seconds, accepts the payment and returns the
    // diamonds left.
    const auto payAfter = [&](int64_t seconds) {
        Manager().mysteryBoxTimeTick = GameManager::Now() - seconds * PlayerData::TICKS_TO_SECOND;
        SendEvent(GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID);
        game.Steps(2);
        return Player().diamonds;
    };
    EXPECT_EQ(payAfter(100'000), 50);
    // With the whole wait still ahead the price is 49 of the 50 diamonds.
    EXPECT_EQ(payAfter(0), 1);
}

TEST_F(Employees, WorkerRequestsTakeAndReturnThem)
{
    for (EmployeeData* employee : Manager().employeeList)
        employee->AddCollected(0);
    // Offers are drawn by chance, so fifty are made. None may repeat the building type of the one
    // before, and those who are asked for have a single qualification.
    for (int i = 0; i < 50; ++i)
    {
        const BuildingType before = Manager().workerRequestPreviousBuildingType = Manager().workerRequestBuildingType;
        Manager().CreateWorkerRequestOffer();
        ASSERT_NE(Manager().workerRequestBuildingType, before);
        ASSERT_EQ(static_cast<int>(Manager().workerRequestEmployeeID.size()), Manager().workerRequestEmployeeCount - 1);
        for (const int id : Manager().workerRequestEmployeeID)
            ASSERT_TRUE(id != 78 && id != 65 && Employee(id).qualificationList.size() == 1);
    }

    // Replaces the drawn offer with a fixed one, a common and a rare employee for one day, so that
    // the reward can be foretold.
    Manager().workerRequestEmployeeID = { 5, 8 };
    Manager().workerRequestDuration = 86400.0f;
    Manager().workerRequestBaseReward = Manager().GetWorkerPointsBaseReward();
    EXPECT_EQ(Manager().workerRequestBaseReward, 100);
    const int common = Employee(5).pointsAvailable, rare = Employee(8).pointsAvailable;
    Manager().StartWorkerRequest();
    EXPECT_TRUE(Employee(5).isAway && Manager().IsSkillAway(Skills::CREATE_MONSTER_SKELETON));
    // Puts the start back by the full 86400 seconds. Update then finds the request finished
    // although no time has passed in the game.
    Manager().workerRequestStartedTimeTick -= 86400 * PlayerData::TICKS_TO_SECOND;
    Manager().Update(0.0f);
    EXPECT_TRUE(Manager().workerRequestEnded && !Employee(5).isAway);
    EXPECT_EQ(Employee(5).pointsAvailable, common + 10);
    EXPECT_EQ(Employee(8).pointsAvailable, rare + 3);

    Manager().workerRequestDuration = 14400.0f;
    Manager().workerRequestBaseReward = 15;
    EXPECT_EQ(Manager().GetWPEarned(0.5f), 6);
}

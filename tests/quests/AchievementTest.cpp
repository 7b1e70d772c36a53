/*
 * Plays small towns to check how achievements are counted, won and paid, and how the statue
 * handles honor points, donations and offers. The tests drive the live managers directly or
 * through game steps, move the clock by hand, and save and restart the town to see what survives.
 * Measure takes the same readings with and without the collected bonuses, so that each bonus is
 * compared with its own baseline. A town is a local object, and one is gone before the next is
 * built.
 */
#include "buildings/Production.h"
#include "city/Building.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/QuestHelp.h"
#include "quests/StatueHelp.h"
#include "tutorial/TutorialManager.h"

#include <gtest/gtest.h>

#include <cmath>
#include <map>

namespace
{
using enum AchievementType;
using enum BuildingType;

int AmountOf(AchievementType type)
{
    // A type can have a list of achievements; the first one speaks for it here. A type without an
    // entry makes at() throw.
    return Honor().achievementByTypeDict.at(type).front()->amount;
}

void CollectAllButTheLast()
{
    // Number 39 is left out because it is won by collecting these 38. Setting the flag skips the
    // real goals.
    for (int id = 1; id <= 38; ++id)
    {
        Achievement(id).achieved = true;
        Honor().CollectAchievement(Achievement(id));
    }
}

void Pass(int64_t seconds)
{
    Clock& clock = Engine::Get().clock;
    // Only the date moves; no game step runs, so callers that wait for a reaction must step the
    // town afterwards.
    clock.SetDate(clock.Now() + seconds * TICKS_PER_SECOND);
}

/// What the last monster and the last piece of loot brought.
struct DungeonRewards : GameEventReceiver
{
    DungeonRewards() { GameEventManager::instance->Register(this); }
    void OnEventReceived(const GameEvent& event) override
    {
        // Events with another payload give null and are passed over, as are rewards from outside a
        // dungeon. The conditional picks the member to assign: loot for collected loot, monster
        // for other events with this payload.
        if (const ItemAPInformation* reward = event.Payload<ItemAPInformation>();
            reward && reward->buildingData->IsDungeon())
            (event.eventType == GAME_EVENT_LOOT_COLLECTED ? loot : monster) = reward->apGained;
    }
    // Zero means that no such reward has come yet, which keeps the loop in Measure running.
    int monster = 0, loot = 0;
};

/// The longest step that the first hero takes in two seconds.
float WalkingSpeed(Driver& game)
{
    const SceneObject& hero = *Game().heroManager->heroList.at(0)->unit->sceneObject;
    float longest = 0.0f;
    // The longest step counts because the hero may stand still or turn for part of the time.
    for (int step = 0; step < 120; ++step)
    {
        const Vector3 from = hero.Position();
        game.Steps(1);
        longest = std::max(longest, std::hypot(hero.Position().x - from.x, hero.Position().y - from.y));
    }
    return longest;
}

/// The numbers that the bonuses promise to change, in a small town.
std::map<std::string, double> Measure(bool withBonuses)
{
    City city(City::Town("small"));
    city.Seconds(2.0f); // the first hero is on the way
    if (withBonuses)
        CollectAllButTheLast();
    std::map<std::string, double> numbers;
    PlayerData& player = *Game().playerData;
    BuildingData& shop = city.Find(POTION_SHOP);

    // Starting from zero, the gold read below is what the 1000 really brought: 1100 with a bonus
    // of 10%.
    player.gold = 0;
    player.AddGold(1000);
    TreasureData chest;
    chest.CreateGoldChest(20, 0.5f);
    numbers["gold"] = player.gold;
    numbers["chest time"] = chest.GetSecondsToOpen();
    numbers["unicorn"] = player.sendUnicornMax;
    numbers["walking"] = WalkingSpeed(city);
    numbers["production"] = shop.inventoryList.front()->GetProductionSpeedModifier();
    numbers["lowest goods"] = GetProducedLevels(*shop.employees[0], 30.0f, &shop).bottom;
    numbers["repeat marks"] = shop.GetReproductionSlots();
    numbers["range"] = shop.building->GetSpecialActivationRange();

    HeroFactory factory;
    // Heroes are random, so the minimum of many draws is used to find the lower bound. The start
    // value is far above what a hero can reach.
    numbers["lowest hero"] = numbers["poorest hero"] = 1e9;
    for (int i = 0; i < 500; ++i)
    {
        const Ref<HeroData> hero = factory.CreateHero();
        if (hero->isSuperHero)
            continue;
        numbers["lowest hero"] = std::min<double>(numbers["lowest hero"], hero->level);
        // Taking off 50 gold per level separates the gold bonus from the level bonus, which would
        // otherwise raise this number as well.
        numbers["poorest hero"] = std::min<double>(numbers["poorest hero"], hero->gold - 50 * hero->level);
    }

    const DungeonRewards rewards;
    // Ends as soon as both rewards have come, or after 4000 * 0.1 = 400 seconds. In the latter
    // case a zero stays and fails the test.
    for (int step = 0; step < 4000 && !(rewards.monster && rewards.loot); ++step)
    {
        // Repeated before each step because new items appear while the town runs. With the same
        // base of 100, rewards do not depend on which monster or loot came last.
        for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
            for (InventoryItemData* item : building->inventoryList)
                item->monsterXP = item->lootAP = 100;
        city.Steps(1, 0.1f);
    }
    numbers["monster"] = rewards.monster;
    numbers["loot"] = rewards.loot;
    return numbers;
}
}

TEST(Achievements, EveryBonusChangesItsNumber)
{
    const struct
    {
        const char* number;
        double times, plus;
    } CASES[] = {
        { "monster", 1.09, 0 },   { "loot", 1.09, 0 },       { "production", 1, 0.2 }, { "lowest goods", 1, 3 },
        { "repeat marks", 1, 5 }, { "gold", 1.1, 0 },        { "lowest hero", 1, 4 },  { "poorest hero", 1, 450 },
        { "walking", 1.2, 0 },    { "chest time", 0.88, 0 }, { "unicorn", 1, 4 },      { "range", 1.15, 0 },
    };
    // The first town is closed when its Measure returns, so the two runs do not share a game.
    const auto without = Measure(false), with = Measure(true);
    for (const auto& bonus : CASES)
    {
        const double before = without.at(bonus.number);
        // A baseline of zero would let a factor pass unnoticed, since 0 * 1.1 is still 0.
        EXPECT_GT(before, 0) << bonus.number;
        EXPECT_NEAR(with.at(bonus.number), before * bonus.times + bonus.plus, 0.01 * before) << bonus.number;
    }
}

TEST(Achievements, TheLastIsWonByAllOthersAndPaysOnce)
{
    StatueTown town;
    const int diamonds = Game().playerData->diamonds;
    CollectAllButTheLast();
    // 9 + 10 + 10 + 9 are the 38 collected achievements, worth 8450 points together.
    EXPECT_EQ(Honor().storedHonorPoints, 9 * 50 + 10 * 100 + 10 * 250 + 9 * 500);
    town.SaveAndRestart();
    // Read after the restart, so the bonuses have to survive saving. They match the table above: 9
    // is the factor 1.09, 12 the factor 0.88 and 450 the extra gold of the poorest hero.
    EXPECT_EQ(Honor().rewardTypeBonus, (std::vector{ 9, 9, 20, 3, 5, 10, 4, 450, 20, 12, 4, 10, 15, 0 }));
    ASSERT_TRUE(Achievement(39).achieved);
    // The second event must not pay again: the diamonds rise by 2000 once.
    for (int tap = 0; tap < 2; ++tap)
        SendEvent(GAME_EVENT_COMPLETE_ACHIEVEMENT, &Achievement(39));
    town.Steps(1);
    EXPECT_EQ(Game().playerData->diamonds, diamonds + 2000);
    EXPECT_EQ(Achievement(39).amount, 38);
    town.SaveAndRestart();
    EXPECT_EQ(Achievement(39).amount, 38);
}

TEST(Achievements, ATownAtWorkCountsOnlyWithAStatue)
{
    {
        // The inner block closes this town before the one with the statue is built.
        City city(City::Town("small"));
        city.Steps(600, 0.1f);
        for (const AchievementData* achievement : Honor().achievementList)
            EXPECT_EQ(achievement->amount, 0) << achievement->descriptionText;
    }
    StatueTown town;
    town.Steps(3000, 0.1f);
    for (const AchievementType type : { DEFEAT_MONSTER, COLLECT_LOOT, SELL_FOOD_AND_DRINKS, SELL_POTIONS, SELL_WEAPONS,
                                        SELL_ARMORS, SELL_STUFF, TOTAL_HEROES, TOTAL_HERO_GOLD, SPECIAL_QUEST_RICH })
        EXPECT_GT(AmountOf(type), 0) << static_cast<int>(type);
}

TEST(Achievements, SalesCountForTheirKinds)
{
    const std::pair<int, std::vector<AchievementType>> CASES[] = {
        { 12, { SELL_POTIONS } },
        { 41, { SELL_FOOD_AND_DRINKS } },
        { 52, { SELL_WEAPONS } },
        { 64, { SELL_WEAPONS, SELL_MAGIC_STUFF } },
        { 74, { SELL_WEAPONS, SELL_MAGIC_STUFF } },
        { 88, { SELL_ARMORS } },
        { 101, { SELL_MAGIC_STUFF } },
        { 202, { SELL_TRAINING } },
        { 212, { SELL_CURES } },
        { 218, { SELL_BLESSINGS } },
        { 224, { SELL_CURES } },
    };
    StatueTown town;
    for (const auto& [item, kinds] : CASES)
    {
        // Reset for each case, so a count left by the previous item cannot hide a missing or extra
        // one.
        for (AchievementData* achievement : Honor().achievementList)
            achievement->amount = 0;
        Honor().TriggerSellAchievement(item, 3);
        // The condition reads as (SELL_STUFF or a listed kind) ? 3 : 0. Item 64 must therefore
        // raise weapons, magic stuff and the general count by 3 and leave the rest at 0.
        for (const auto& [type, achievements] : Honor().achievementByTypeDict)
            EXPECT_EQ(AmountOf(type), type == SELL_STUFF || std::ranges::count(kinds, type) ? 3 : 0) << item;
    }
}

TEST(Achievements, LevelsAreCountedAsTheyAre)
{
    constexpr int LOOT_FACTORY = 16, EMPLOYEES_25 = 22, DUNGEONS = 23, CITY_40 = 37, BUILDINGS = 36;
    StatueTown town;
    EXPECT_TRUE(Achievement(CITY_40).achieved);
    EXPECT_FALSE(Achievement(LOOT_FACTORY).achieved);
    for (const BuildingType type : { JUNK_FACTORY, DUNGEON_1 })
        town.Find(type).GainXP(town.Find(type).GetCurrentLevelMaxXP());
    EXPECT_TRUE(Achievement(LOOT_FACTORY).achieved);
    EXPECT_EQ(Achievement(DUNGEONS).amount, 1);

    for (const BuildingType type : { TAVERN, DUNGEON_1 })
    {
        // The level is set directly, but the last step goes through GainXP so that the
        // achievements hear of it.
        town.Find(type).level = 19;
        town.Find(type).GainXP(town.Find(type).GetCurrentLevelMaxXP());
    }
    EXPECT_EQ(Achievement(BUILDINGS).amount, 2) << "A dungeon is a building, too";

    EmployeeManager& employees = *Game().employeeManager;
    EmployeeData& cook = *employees.FindEmployeeById(0);
    // The comparison is worth 1 if the cook already counts, so others is the number without him.
    const int others = Achievement(EMPLOYEES_25).amount - (cook.level >= 25);
    // The second round shows that the count goes up and down with the level and does not drift.
    for (int round = 0; round < 2; ++round)
    {
        for (const Ref<Skill>& skill : cook.skills)
            skill->AddSkillPoints(cook, 1000);
        cook.UpdateLevel();
        EXPECT_EQ(Achievement(EMPLOYEES_25).amount, others + 1);
        employees.ResetSkillpoints(cook);
        EXPECT_EQ(Achievement(EMPLOYEES_25).amount, others);
    }
}

TEST(Achievements, QuestsAreTimedAndTheirGoldIsSummed)
{
    StatueTown town;
    const Ref<QuestData> quest = Quests().GetRegularQuestRunning();
    ASSERT_TRUE(quest);
    quest->questType = QuestType::NORMAL;
    // 60 seconds are still fast, 61 are not. Shop gold does not count as earned, so the second
    // quest passes as one without gold. The rich amount follows the latest quest, 100 and then 0,
    // but once it has reached 300'000 a poorer quest no longer lowers it.
    const struct
    {
        int seconds, gold;
        bool shopGold;
        int fast, poor, rich; // so far
    } CASES[] = { { 61, 100, false, 0, 0, 100 },
                  { 60, 100, true, 1, 1, 0 },
                  { 90, 300'000, false, 1, 1, 300'000 },
                  { 90, 100, false, 1, 1, 300'000 } };
    for (const auto& run : CASES)
    {
        // Has to come before the gold and the passing time, as both are measured from the start of
        // the quest.
        Honor().OnQuestStarted();
        Game().playerData->AddGold(run.gold, run.shopGold);
        Pass(run.seconds);
        Honor().OnQuestFinished(*quest);
        EXPECT_EQ(
            std::tuple(AmountOf(SPECIAL_QUEST_FAST), AmountOf(SPECIAL_QUEST_NO_GOLD), AmountOf(SPECIAL_QUEST_RICH)),
            std::tuple(run.fast, run.poor, run.rich));
    }
}

TEST(Achievements, OneManSpoilsTheTownOfWomen)
{
    StatueTown town;
    EmployeeManager& employees = *Game().employeeManager;
    town.Seconds(5.0f);
    int women = 2 + static_cast<int>(Game().heroManager->heroList.size());
    for (HeroData* hero : Game().heroManager->heroList)
        hero->heroGender = HeroGender::FEMALE;
    EmployeeData* unicorn = employees.FindEmployeeById(EmployeeManager::ROYAL_UNICORN_GENDER);
    unicorn->AddCollected(0);
    // Assigned before the loop below, so that the unicorn has a work space and is counted there.
    employees.AssignEmployee(unicorn, town.Find(CASTLE), 0);
    for (EmployeeData* employee : employees.employeeList)
    {
        employee->gender = Gender::FEMALE;
        women += employee->workSpace != nullptr;
    }
    Honor().UpdateSpecialFemaleAchievementResult();
    // Put back to open, so the next update is tried on an achievement that is not yet won.
    Achievement(38).achieved = false;
    EXPECT_EQ(AmountOf(SPECIAL_WOMEN_ONLY), women);
    Game().heroManager->heroList.back()->heroGender = HeroGender::MALE;
    Honor().UpdateSpecialFemaleAchievementResult();
    // One man brings the result down to 0, not merely one lower.
    EXPECT_EQ(AmountOf(SPECIAL_WOMEN_ONLY), 0);
}

TEST(Achievements, ASaveOfAnotherCatalogueIsMerged)
{
    StatueTown town;
    Achievement(2).amount = 77;
    // The list now has an unknown number 99, lacks 1 and holds 2 twice. Loading must drop the
    // stranger and the duplicate and add number 1 at the end: 40 - 2 + 1 = 39.
    Achievement(1).uniqueID = 99;
    Honor().achievementList.push_back(&Achievement(2));
    ShopItem(8).collected = true;
    Honor().honorPointsShopList.erase(Honor().honorPointsShopList.begin() + 1);
    // Too short for the four cards and with values that cannot be goals; loading must give usable
    // ones again.
    Honor().currentDonationMaxGold = { 0, -5 };
    Honor().statueSelectionHighlight = 17;
    town.SaveAndRestart();

    ASSERT_EQ(Honor().achievementList.size(), 39u);
    EXPECT_EQ(Honor().achievementList.back()->uniqueID, 1);
    EXPECT_EQ(Achievement(2).amount, 77);
    EXPECT_EQ(Honor().honorPointsShopList[1]->uniqueID, 12);
    EXPECT_TRUE(ShopItem(8).collected);
    EXPECT_EQ(Honor().GetMaxGold(1), 20'000);
    EXPECT_EQ(Honor().statueSelectionHighlight, 4);
}

TEST(Statue, TheHelmetCarriesItsFractionsOver)
{
    StatueTown town;
    Game().playerData->relicEffectHelmet = 25.0f;
    // 3 points plus 25% are 3.75. 3 are credited and 0.75 is kept, then 4.5 gives 4, 4.25 gives 4
    // and 4.0 gives 4, so 12 points become exactly 15.
    for (const int credited : { 3, 4, 4, 4 })
        EXPECT_EQ(Honor().AddHonorPoints(3), credited);
    EXPECT_EQ(Honor().storedHonorPoints, 15);
}

TEST(Statue, GoalsGrowUpToTheirLimit)
{
    StatueTown town;
    // The first pair names its type so that the others can be plain braces.
    for (const auto& [card, raises] : { std::pair(0, 35), { 1, 30 }, { 2, 26 }, { 3, 24 } })
    {
        int donations = 0;
        for (; Honor().GetMaxGold(card) < 400'000; ++donations)
            Honor().AddGold(card, Honor().GetDonationSize(card));
        // Each raise of the goal takes ten donations and brings 20 honor points, so card 0 needs
        // 350 donations and yields 700 points.
        EXPECT_EQ(donations, 10 * raises);
        EXPECT_EQ(Honor().GetMaxGold(card), 400'000);
        // Reads the points and clears them in one go, so the next card starts from zero.
        EXPECT_EQ(std::exchange(Honor().storedHonorPoints, 0), 20 * raises);
    }
}

TEST(Statue, TellsItsStoryAlsoWhenTheGameWasClosedAtOnce)
{
    constexpr TutorialCondition PLACED = TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1;
    StatueTown town;
    // Removed first, or the check at the end would pass on an old entry.
    std::erase(Game().tutorialManager->tutorialConditionReached, PLACED);
    Honor().SetStatueSelected(1);
    // No step runs between the choice and the save, so the condition must be reached without one.
    town.SaveAndRestart();
    EXPECT_TRUE(Game().tutorialManager->HasTutorialConditionReached(PLACED));
}

TEST(Statue, OffersFollowEachOtherAndOutliveAWrongClock)
{
    constexpr int DAY = SECONDS_PER_DAY;
    StatueTown town(1);
    town.Steps(1);
    EXPECT_FALSE(Honor().HasStatueOffer());
    for (int level = 1; level < 3; ++level)
        town.Statue().GainXP(town.Statue().GetCurrentLevelMaxXP());
    town.Steps(2);
    const int64_t start = Honor().statueOfferTimeTick;
    // The clock jumps back 30 days and then forward 32, so 2 days have really passed. The first
    // offer must still be there with its original start.
    town.SaveAndRestart(-30.0 * DAY);
    Pass(32 * DAY);
    town.Steps(2);
    EXPECT_EQ(std::tuple(Honor().lastStatueOffer, Honor().statueOfferTimeTick), std::tuple(1, start));
    // Each round passes three days and a second. The first leads to offer 2, the second ends it,
    // and no third offer follows.
    for (const bool isRunning : { true, false })
    {
        Pass(3 * DAY + 1);
        town.Steps(2);
        EXPECT_EQ(std::tuple(Honor().lastStatueOffer, Honor().HasStatueOffer()), std::tuple(2, isRunning));
    }
}

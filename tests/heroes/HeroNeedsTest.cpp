/*
 * Checks when a hero gives up a need and what the factory puts into new heroes. The needs tests
 * write a hero's arrays by hand, run one of the update methods and look at what is left. The
 * factory tests draw many heroes, or the same seed twice, and compare level, gold, needs and
 * portraits. City level, unlocked skills and the running tutorial are shared game state that
 * steers the results, so each case sets them before it asks.
 */
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "shop/VIPData.h"
#include "support/LoadedGame.h"
#include "tutorial/TutorialManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

namespace
{
// Leaves out the factory and its random draws, so a test starts from the values that Init gives.
Ref<HeroData> MakeHero()
{
    Ref<HeroData> hero = Make<HeroData>();
    hero->Init();
    return hero;
}

// A need is spread over three arrays that share one index, and all three have to be set together.
// The modifier of 1 lets GetNeed give back the plain value, as the 0.7 for the mana potion shows.
void Want(HeroData& hero, HeroNeed need, float value = 1.0f, int count = 1)
{
    const int index = static_cast<int>(need);
    hero.needs[index] = value;
    hero.needCount[index] = count;
    hero.needModifier[index] = 1.0f;
}

// The need for monsters is taken off again. A hero with three positive counts, one of them
// MONSTER, gives 3 - 1 = 2.
int CountNeeds(const HeroData& hero)
{
    return static_cast<int>(std::count_if(hero.needCount.begin(), hero.needCount.end(), [](int n) { return n > 0; })) -
           (hero.needCount[static_cast<int>(HeroNeed::MONSTER)] > 0);
}
}

TEST(HeroNeeds, EndWithoutMoneyPatienceOrAnybodyWhoServesThem)
{
    LoadedGame game;
    Ref<HeroData> hero = MakeHero();
    EXPECT_EQ(hero->GetHighestNeed(), HeroNeed::HEALTH_POTION);

    struct Case
    {
        int gold;
        HeroNeed need;
        bool kept;
    };
    // Armor needs 100 gold, so 99 drops it while the weapon is still kept at 99. A hero without
    // any gold still wants monsters.
    for (const Case& each :
         { Case{ 100, HeroNeed::ARMOR, true }, Case{ 99, HeroNeed::ARMOR, false }, Case{ 99, HeroNeed::WEAPON, true },
           Case{ 9, HeroNeed::DRINK, false }, Case{ 0, HeroNeed::MONSTER, true } })
    {
        hero->gold = each.gold;
        Want(*hero, each.need);
        hero->UpdateNeedsByGoldCheck();
        EXPECT_EQ(hero->needCount[static_cast<int>(each.need)] > 0, each.kept) << each.gold;
    }

    // Patience depends on the city: nine fails are forgiven at level 2, three but not four at
    // level 3, and at level 4 two are already too many.
    for (const auto& [cityLevel, fails, kept] :
         { std::tuple{ 2, 9, true }, { 3, 3, true }, { 3, 4, false }, { 4, 2, false } })
    {
        Game().playerData->cityLevel = cityLevel;
        Want(*hero, HeroNeed::EAT);
        hero->needFails[static_cast<int>(HeroNeed::EAT)] = fails;
        hero->UpdateNeedsByFailCheck();
        EXPECT_EQ(hero->GetNeed(HeroNeed::EAT) > 0.0f, kept) << "city " << cityLevel << ", fails " << fails;
    }

    // The tutorial waits for gold or for room in town, and there is only beer.
    using enum TutorialEvent;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 2;
    Game().tutorialManager->currentTutorial = Make<TutorialData>();
    Game().questManager->CreateTutorialQuest(TUTORIAL_INVITE_MORE_HEROES);
    const Ref<QuestData> mission = Game().questManager->GetTutorialQuestRunning();
    // Level 2 forgave nine fails above, so a need that is dropped here after four goes because of
    // the tutorial. While heroes are to be invited it is kept as long as one place is free,
    // dropped when the town is full, and kept again once the mission is solved.
    for (const auto& [step, isSolved, room, kept] : { std::tuple{ TUTORIAL_EARN_GOLD, false, 1, false },
                                                      { TUTORIAL_INVITE_MORE_HEROES, false, 1, true },
                                                      { TUTORIAL_INVITE_MORE_HEROES, false, 0, false },
                                                      { TUTORIAL_INVITE_MORE_HEROES, true, 0, true } })
    {
        mission->isSolved = isSolved;
        Game().tutorialManager->currentTutorial->tutorialEvent = step;
        // Turns the free places into a hero count: room 1 means one below the maximum, room 0 a
        // full town.
        player.heroCount = player.GetMaxHeroCount() - room;
        Want(*hero, HeroNeed::EAT);
        hero->needFails[static_cast<int>(HeroNeed::EAT)] = 4;
        hero->UpdateNeedsByFailCheck();
        EXPECT_EQ(hero->GetNeed(HeroNeed::EAT) > 0.0f, kept);
    }

    // The stored need stays at 0.7 the whole time; GetNeed reports 0 until the skill is there.
    // Unlocking is enough, the need isn't set again.
    Game().employeeManager->skillsUnlocked.clear();
    Want(*hero, HeroNeed::MANA_POTION, 0.7f);
    EXPECT_EQ(hero->GetNeed(HeroNeed::MANA_POTION), 0.0f);
    Game().employeeManager->skillsUnlocked.insert(Skills::CREATE_MANA_POTION);
    EXPECT_EQ(hero->GetNeed(HeroNeed::MANA_POTION), 0.7f);
}

TEST(HeroNeeds, VillainsLearnUpToTheHighestLevel)
{
    Ref<HeroData> villain = MakeHero();
    villain->level = 98;
    villain->AddMicroLevel(2500.0f);
    EXPECT_EQ(villain->level, 98) << "Only super villains learn so";
    villain->isSuperVillain = true;
    villain->AddMicroLevel(2500.0f);
    EXPECT_EQ(villain->level, 99);
    // The rest of the points is carried over into the new level instead of being lost.
    EXPECT_EQ(villain->microLevel, 500.0f);
}

TEST(HeroFactory, MakesHeroesWhoFitTheCity)
{
    LoadedGame game;
    HeroManager& heroes = *Game().heroManager;
    struct Case
    {
        int cityLevel, lowest, highest, mostGold;
    };
    for (const Case& city : { Case{ 1, 1, 2, 150 }, Case{ 10, 5, 12, 2000 }, Case{ 40, 13, 28, 4500 } })
    {
        Game().playerData->cityLevel = city.cityLevel;
        HeroFactory factory;
        // The draws are random, so the limits are tried on 300 heroes for each city.
        for (int i = 0; i < 300; ++i)
        {
            const Ref<HeroData> hero = factory.CreateHero();
            EXPECT_GE(hero->level, city.lowest);
            EXPECT_LE(hero->level, city.highest);
            EXPECT_LE(hero->gold, city.mostGold);
            EXPECT_GE(hero->gold, 50);
            EXPECT_EQ(hero->gold % 50, 0);
            EXPECT_LE(CountNeeds(*hero), 4);
            EXPECT_LE(hero->healthPotions, hero->healthPotionsMax);
        }
    }

    // The very first ones are known to the tutorial.
    Game().playerData->cityLevel = 1;
    // With the count back at 0 the next heroes are the first ones again. The count lives in the
    // manager, which is why a new factory for each hero still goes on through the list.
    heroes.currentUniqueIDCount = 0;
    constexpr int GOLD[] = { 150, 100, 100, 150, 100, 150 };
    for (const int expected : GOLD)
        EXPECT_EQ(HeroFactory().CreateHero()->gold, expected);
}

TEST(HeroFactory, TheSameSeedBringsTheSameBoard)
{
    LoadedGame game;
    Game().playerData->cityLevel = 20;
    const auto draw = [](int seed) {
        HeroFactory factory;
        factory.SetSeed(seed);
        std::string board;
        for (int i = 0; i < 6; ++i)
        {
            const Ref<HeroData> hero = factory.CreateHero();
            // Joins portrait, gold and one need of six heroes into one text, so a single differing
            // draw makes two boards unequal.
            board += hero->cardPortrait + std::to_string(hero->gold) + std::to_string(hero->needs[6]) + "\n";
        }
        return board;
    };
    const std::string first = draw(77);
    Game().random.Range(0, 100); // the town goes on meanwhile
    EXPECT_EQ(draw(77), first);
    EXPECT_NE(draw(78), first);

    const auto goldOfTheFirst = [] {
        HeroFactory factory;
        factory.SetSeed(77);
        return factory.CreateHero()->gold;
    };
    const int gold = goldOfTheFirst();
    Game().playerData->vipData[3]->unlocked = true;
    // Gold comes in steps of 50, which a quarter more seldom hits: 150 * 1.25 = 187.5 can only
    // become 150 or 200. The tolerance of one step allows for either.
    EXPECT_NEAR(goldOfTheFirst(), gold * 1.25f, 50.0f) << "A VIP's heroes bring more";
}

TEST(HeroFactory, SuperVillainsComeInFourKindsAndWithoutEndlessDraws)
{
    LoadedGame game;
    Game().playerData->cityLevel = 30;
    HeroManager& heroes = *Game().heroManager;
    for (const bool potions : { false, true })
    {
        Game().employeeManager->skillsUnlocked.clear();
        if (potions)
            Game().employeeManager->skillsUnlocked = { Skills::CREATE_MANA_POTION, Skills::CREATE_STAMINA_POTION };
        // Renews the picks for each round, since the four villains of one round must all differ.
        heroes.RefreshSuperVillainPicks();
        HeroFactory factory;
        std::set<std::string> kinds;
        for (int i = 0; i < 4; ++i)
        {
            const Ref<HeroData> villain = factory.CreateHero(true);
            kinds.insert(villain->cardPortrait);
            // Two potion skills are unlocked together, yet they add just one need: 4 instead of 3.
            EXPECT_EQ(CountNeeds(*villain), potions ? 4 : 3);
            EXPECT_EQ(villain->gold % 250, 0);
            EXPECT_EQ(villain->level, 20);
        }
        EXPECT_EQ(kinds.size(), 4u);
    }
}

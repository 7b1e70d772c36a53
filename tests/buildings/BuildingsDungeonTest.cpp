/*
 * Plays visits to a dungeon in small steps of time and checks what they leave behind in the hero,
 * the monsters and the loot. The fixture builds the dungeon and one hero who wants a monster; a
 * test then adds the stock, lets the hero enter and moves time on with Work. The last test leaves
 * the hero out and compares the sign with the mix of the stock.
 */
#include "buildings/Town.h"
#include "core/Marks.h"

using enum BuildingType;
using enum InventoryItem;
using enum HeroNeed;

namespace
{

/// A hero in a dungeon with one weak monster and one piece of loot.
struct Dungeon : Town
{
    // Puts nothing into the dungeon; the stock is left to the tests, so one of them can start with
    // an empty one.
    Dungeon()
    {
        dungeon = Build(DUNGEON_1);
        Player().cityLevel = 6; // no ailments
        hero = Visitor();
        Wants(hero, MONSTER);
    }
    void Enter() { dungeon->CustomerArrived(hero); }

    BuildingData* dungeon;
    HeroData* hero;
};

} // namespace

TEST(BuildingsDungeon, AHeroFightsLootsAndLeaves)
{
    Dungeon d;
    d.Stock(d.dungeon, MONSTER_RAT, 1);
    d.Stock(d.dungeon, JUNK_GOBLET, 3);
    const int64_t xp = d.Player().totalCityXPLong;
    d.Enter();
    d.Work(d.dungeon, 2.0f);
    // After 20 steps the rat is dead but the hero is still inside, because the loot comes after
    // the kill.
    EXPECT_TRUE(d.dungeon->monsterKilled);
    EXPECT_TRUE(d.hero->inBuilding);
    d.Work(d.dungeon, 4.0f);
    EXPECT_FALSE(d.hero->inBuilding);
    EXPECT_EQ(d.hero->monsterBeaten, 1);
    EXPECT_EQ(d.hero->treasuresLooted, 1);
    EXPECT_GT(d.Player().totalCityXPLong, xp);
    EXPECT_TRUE(d.dungeon->inventoryList.empty());
    EXPECT_FALSE(d.dungeon->combatHeroData || d.dungeon->combatMonsterData);
}

TEST(BuildingsDungeon, AStrongMonsterDrivesTheHeroAway)
{
    Dungeon d;
    InventoryItemData* orc = d.Stock(d.dungeon, MONSTER_ORC, 50);
    // The orc outlasts the hero: 5000 damage stands against the visitor's 1000 health, while the
    // hero takes just 165 of its 100000 HP. Hero level and weapon level are fixed because that 165
    // depends on the hero's strength.
    orc->monsterHP = orc->monsterMaxHP = 100000.0f;
    orc->monsterDamage = 5000.0f;
    d.hero->level = 11;
    d.hero->weaponLevel = 2;
    d.Enter();
    d.Work(d.dungeon, 6.0f);
    EXPECT_FALSE(d.hero->inBuilding);
    EXPECT_FLOAT_EQ(orc->monsterHP, 100000.0f - 165.0f);
    EXPECT_EQ(orc->monsterKills, 1);
}

TEST(BuildingsDungeon, AMimicComesAfterTheMonster)
{
    Dungeon d;
    d.Stock(d.dungeon, MONSTER_RAT, 1);
    d.Stock(d.dungeon, MIMIC_CHEST, 1);
    d.Enter();
    d.Work(d.dungeon, 12.0f);
    EXPECT_FALSE(d.hero->inBuilding);
    EXPECT_TRUE(d.dungeon->inventoryList.empty());
    // The mimic counts as a beaten monster too, hence two.
    EXPECT_EQ(d.hero->monsterBeaten, 2);
}

TEST(BuildingsDungeon, WithoutAnythingTheHeroIsDisappointed)
{
    Dungeon d;
    d.Enter();
    d.Work(d.dungeon, 1.5f);
    EXPECT_TRUE(d.dungeon->noServiceDone);
    EXPECT_EQ(d.hero->forceRandomPositionForBadService, 2);
    EXPECT_EQ(NeedOf(*d.hero, MONSTER).fails, 2);
}

TEST(BuildingsDungeon, TheFightLetsGoOfAHeroWhoIsGone)
{
    Dungeon d;
    // With this much HP the fight can't be over after 1.5 seconds, so the hero is released in the
    // middle of it.
    d.Stock(d.dungeon, MONSTER_ORC, 50)->monsterHP = 1e6f;
    d.Enter();
    d.Work(d.dungeon, 1.5f);
    ASSERT_EQ(d.dungeon->combatHeroData, d.hero);
    d.dungeon->ReleaseCustomers(d.hero);
    EXPECT_FALSE(d.dungeon->combatHeroData || d.dungeon->combatMonsterData || d.dungeon->inService);
    HeroData* next = d.Visitor();
    d.dungeon->CustomerArrived(next);
    d.Work(d.dungeon, 1.5f);
    EXPECT_EQ(d.dungeon->combatHeroData, next);
}

TEST(BuildingsDungeon, TheSignCountsMonstersAndLootButNotTheirKinds)
{
    Dungeon d;
    // Replaces the 20 slots from Build, so that 4 + 4 pieces fill the dungeon. The same even mix
    // with 2 + 2 leaves it half empty and gives sign 1 instead of 0.
    d.dungeon->inventorySlotsSize = 8;
    struct Case
    {
        int monsters, loot, sign;
    };
    for (const auto& [monsters, loot, sign] : { Case{ 4, 4, 0 }, { 2, 2, 1 }, { 1, 7, 1 }, { 7, 1, 1 }, { 0, 8, 2 } })
    {
        while (!d.dungeon->inventoryList.empty())
            d.dungeon->RemoveInventoryItem(0);
        // Monsters go in first: for { 1, 7 } index 0 is a goblin and 1 to 7 are goblets.
        for (int i = 0; i < monsters + loot; ++i)
            d.Stock(d.dungeon, i < monsters ? MONSTER_GOBLIN : JUNK_GOBLET);
        EXPECT_EQ(GetMark(*d.dungeon), sign) << monsters << " monsters, " << loot << " pieces of loot";
    }
}

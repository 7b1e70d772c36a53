/*
 * Checks items and treasure chests against fixed numbers, inside a game that has just been loaded.
 * The fixture builds that game and then raises the city level, so the tests work on the live
 * player, employee and achievement managers. Items come from MakeItem, which prices them by kind
 * and level, while chests are filled by their own factory methods. Some tests set a bonus midway
 * and repeat a reading, so the order of statements within a test matters.
 */
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "support/LoadedGame.h"
#include "support/Shortcuts.h"

#include <gtest/gtest.h>

#include <limits>
#include <set>

using enum InventoryItem;

namespace
{
/// The game as it stands after loading.
class Items : public testing::Test
{
protected:
    // The member game is constructed before this body runs, so there is already a player to
    // change.
    Items() { Player().cityLevel = 20; }

    static EmployeeManager& Employees() { return *Game().employeeManager; }

    LoadedGame game;
};

// Deriving from Items keeps the same setup but gives the chests a suite of their own, as
// GoogleTest wants one fixture class per suite.
class Chests : public Items
{
};

// The price is worked out for the same kind and level as the item, so the two cannot disagree.
InventoryItemData MakeItem(InventoryItem kind, int level, int bonusStack = 0)
{
    InventoryItemData item;
    item.Create(kind, nullptr, level, InventoryItemData::GetPriceForLevel(kind, level), 1, bonusStack);
    return item;
}
}

// The totals act as a checksum: a changed price, stack or monster value shifts one of them. The
// loop counts through the enum's numbers, so a kind placed after UNICORN_FOOD would not be
// covered.
TEST_F(Items, CatalogueIsWhole)
{
    int prices = 0, units = 0, withIcon = 0;
    float hp = 0.0f, xp = 0.0f, damage = 0.0f, chances = 0.0f, loot = 0.0f;
    std::set<std::string> icons;
    for (int kind = 0; kind <= static_cast<int>(UNICORN_FOOD); ++kind)
    {
        const InventoryItemData item = MakeItem(static_cast<InventoryItem>(kind), 1);
        // This picture marks a number that has no item of its own; counting it would distort the
        // totals.
        if (item.imageFileName == "HeroCard/potion")
            continue;
        ++withIcon;
        icons.insert(item.imageFileName);
        prices += item.price;
        units += item.stackSize;
        hp += item.monsterMaxHP;
        xp += item.monsterXP;
        damage += item.monsterDamage;
        loot += item.lootAP;
        chances += item.monsterSpecialDamageChance + item.destructionChance + item.drinkNeedChance;
    }
    EXPECT_EQ(withIcon, 101 + 36);
    // A set drops duplicates, so equal counts mean that no two items share an icon.
    EXPECT_EQ(icons.size(), 101u + 36u);
    EXPECT_EQ(prices, 3938);
    EXPECT_EQ(units, 260);
    EXPECT_EQ(hp, 6950);
    EXPECT_EQ(xp, 66990);
    EXPECT_EQ(damage, 1115);
    EXPECT_EQ(loot, 234);
    EXPECT_NEAR(chances, 32.67f, 0.01f);
}

TEST_F(Items, ValuesGrowWithTheLevel)
{
    // Hit points fit a gain of 75% of the level 1 value per level, and damage a gain of 25%. The
    // orc boss at level 25 has 250 * (1 + 0.75 * 24) = 4750 hit points and 25 * (1 + 0.25 * 24) =
    // 175 damage. Level 0 counts as level 1, and a rat of level 2'000'000'000 gets the values of
    // level 105.
    const struct
    {
        InventoryItem kind;
        int level;
        float hp, damage, xp;
    } monsters[] = {
        { MONSTER_GOBLIN, 3, 125, 15, 104 },
        { MONSTER_GOBLIN, 0, 50, 10, 50 },
        { NORMAL_PLANT_SPRING, 2, 42, 25, 256 },
        { MONSTER_ZOMBIE, 2, 218.75f, 25, 96 },
        { MONSTER_BOSS_ORC, 25, 4750, 175, 3000 },
        { MONSTER_BOSS_ORC, 30, 5687.5f, 206.25f, 3150 },
        { VILLAIN_ELF_MAGE, 1, 500, 50, 7600 },
        { MONSTER_RAT, 105, 1975, 135, 1790 },
        { MONSTER_RAT, 2'000'000'000, 1975, 135, 1790 },
    };
    for (const auto& c : monsters)
    {
        const InventoryItemData monster = MakeItem(c.kind, c.level);
        EXPECT_EQ(monster.monsterHP, c.hp) << static_cast<int>(c.kind) << ": " << c.level;
        EXPECT_EQ(monster.monsterDamage, c.damage) << static_cast<int>(c.kind) << ": " << c.level;
        EXPECT_EQ(monster.monsterXP, c.xp) << static_cast<int>(c.kind) << ": " << c.level;
    }
    EXPECT_EQ(MakeItem(JUNK_GOBLET, 0).lootAP, 20);

    // Prices stop growing at level 105 as well. Heavy armor jumps between levels 30 and 31, and a
    // goblin has no price.
    const struct
    {
        InventoryItem kind;
        int level, price;
    } prices[] = { { POTION_HEALTH, 0, 20 },   { POTION_HEALTH, 2, 30 },  { POTION_HEALTH, 3, 40 },
                   { ARMOR_HEAVY, 30, 966 },   { ARMOR_HEAVY, 31, 2940 }, { ARMOR_HEAVY, 105, 5012 },
                   { ARMOR_HEAVY, 106, 5012 }, { MONSTER_GOBLIN, 50, 0 } };
    for (const auto& c : prices)
        EXPECT_EQ(InventoryItemData::GetPriceForLevel(c.kind, c.level), c.price) << static_cast<int>(c.kind);

    // The plain stack is 4: a bonus of 2 makes 6, while a negative bonus is ignored instead of
    // subtracted.
    EXPECT_EQ(MakeItem(POTION_HEALTH, 1, 2).stackSize, 6);
    EXPECT_EQ(MakeItem(POTION_HEALTH, 1, -1).stackSize, 4);
    EXPECT_EQ(InventoryItemData::PlantChance(1), 70);
    EXPECT_EQ(InventoryItemData::PlantChance(17), 100);
}

TEST_F(Items, LoadedOnesAreCompletedAndMended)
{
    InventoryItemData orc = MakeItem(MONSTER_ORC, 1);
    orc.monsterHP = 30;
    InventoryItemData loaded;
    ASSERT_TRUE(SavedFields::Read(SavedFields::Write(orc), loaded));
    loaded.CompleteData();
    // The wounded orc keeps its 30 hit points; CompleteData sets the maximum for its kind and
    // level without healing it.
    EXPECT_EQ(loaded.monsterHP, 30);
    EXPECT_EQ(loaded.monsterMaxHP, 125);
    EXPECT_EQ(loaded.imageFileName, orc.imageFileName);

    loaded.monsterHP = 400; // a special had raised it
    // Out-of-range values must be brought back: the negative stack becomes 0, the unknown effect
    // becomes NONE, and the largest int as level still gives a plant chance of 100.
    loaded.level = std::numeric_limits<int>::max();
    loaded.stackSize = -4;
    loaded.monsterSpecialDamage = static_cast<MonsterSpecialEffect>(99);
    loaded.CompleteData();
    EXPECT_GE(loaded.monsterMaxHP, 400);
    EXPECT_EQ(loaded.stackSize, 0);
    EXPECT_EQ(loaded.monsterSpecialDamage, MonsterSpecialEffect::NONE);
    EXPECT_EQ(loaded.GetPlantChance(), 100);
}

TEST_F(Items, ProductionTakesItsTime)
{
    EmployeeData& cook = *Employees().FindEmployeeById(0);
    BuildingData shop;
    shop.bType = BuildingType::POTION_SHOP;
    shop.level = 11;
    InventoryItemData item = MakeItem(POTION_HEALTH, 1);
    item.producedBy = &cook;
    item.currentLocation = &shop;
    item.SetProductionTime(11.0f);
    cook.workItem = &item;
    // Level 11 gives a speed of 1.1, so 11 seconds of work take 11 / 1.1 = 10 seconds.
    EXPECT_FLOAT_EQ(item.GetProductionSpeedModifier(), 1.1f);
    EXPECT_FLOAT_EQ(item.GetProductionTime(), 10.0f);

    Game().Pause();
    // The step is longer than the whole job, yet a paused game must not use up any of it.
    item.UpdateProduction(20.0f);
    EXPECT_EQ(item.productionTime, 11.0f);
    Game().Resume();
    item.UpdateProduction(9.0f);
    EXPECT_FALSE(item.isReady);
    EXPECT_TRUE(cook.workItem);
    // 9 + 1.01 seconds is just past the 10 needed; the surplus keeps float rounding from leaving a
    // rest.
    item.UpdateProduction(1.01f);
    EXPECT_TRUE(item.isReady);
    // Finishing clears the cook's link, so it no longer points to this local item.
    EXPECT_FALSE(cook.workItem);

    const EmployeeData& keeper = *Employees().FindEmployeeById(56);
    shop.employees = { const_cast<EmployeeData*>(&keeper) };
    InventoryItemData dragon = MakeItem(MONSTER_FIRE_DRAGON, 1);
    dragon.currentLocation = dragon.producedIn = &shop;
    // Twice the 1.1 that the shop gave the potion; the achievement bonus doubles it again to 4.4.
    EXPECT_FLOAT_EQ(dragon.GetProductionSpeedModifier(), 2.2f);
    Game().achievementManager->honorPointsDoubleProduction = true;
    EXPECT_FLOAT_EQ(dragon.GetProductionSpeedModifier(), 4.4f);

    EmployeeData& santa = *Employees().FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
    EXPECT_EQ(InventoryItemData::GetUnicornFoodProductionTime(santa), 3600);
    santa.skills[0]->skillValue = 24.0f;
    santa.level = 50;
    // 45 * 39 = 1755 comes off 3690, which leaves 1935.
    EXPECT_EQ(InventoryItemData::GetUnicornFoodProductionTime(santa), 3690 - 45 * (14 + 25));
}

TEST_F(Items, TellWhatTheyAre)
{
    InventoryItemData potions = MakeItem(POTION_HEALTH, 4);
    EXPECT_EQ(potions.GetItemName(), "4x " + GetText("POTION_HEALTH"));
    // With a production time of 0 the name carries the level too, and the count follows the
    // current stack size.
    potions.SetProductionTime(0.0f);
    potions.stackSize = 3;
    EXPECT_EQ(potions.GetItemName(), "3x " + GetText("POTION_HEALTH") + ", " + GetText("LEVEL") + " 4");
    EXPECT_TRUE(potions.GetItemDescription().ends_with(": 48 " + GetText("INVENTORY_GOLD")));

    InventoryItemData food = MakeItem(UNICORN_FOOD, 1);
    food.SetProductionTime(0.0f);
    EXPECT_EQ(food.GetItemName(), GetText("UNICORN_FOOD"));
    EXPECT_EQ(MakeItem(CURE_BURN_USED, 0).GetItemName(), GetText("CURE_BURN"));

    const InventoryItemData book = MakeItem(RELIC_BOOK_2, 2);
    EXPECT_EQ(book.GetItemName(), GetText("RELIC_BOOK") + " (" + GetText("RELIC_SILVER") + ")");
    EXPECT_EQ(book.GetItemDescription(),
              GetText("RELIC_BOOK_DESC", { { "$NUMBER", "10" } }) + " (" + GetText("RELIC_NOT_ACTIVATED") + ")");
    EXPECT_TRUE(MakeItem(NORMAL_PLANT_SPRING, 0)
                    .GetItemDescription()
                    .starts_with(GetText("NORMAL_PLANT_SPRING_DESC", { { "$NUMBER", "70" } })));

    // Every item that can be made has a name and an explanation.
    for (int kind = 0; kind <= static_cast<int>(UNICORN_FOOD); ++kind)
        if (const InventoryItemData item = MakeItem(static_cast<InventoryItem>(kind), 0);
            item.imageFileName != "HeroCard/potion")
        {
            EXPECT_EQ(item.GetItemName().find("Undefined"), std::string::npos) << kind;
            EXPECT_EQ(item.GetItemDescription().find("Undefined"), std::string::npos) << kind;
        }
}

TEST_F(Chests, FactoriesFillThem)
{
    TreasureData chest;
    chest.CreateWoodenChest(2, 0.0f);
    EXPECT_EQ(chest.level, 4);
    EXPECT_EQ(chest.minGold, 1000);
    EXPECT_EQ(chest.maxGold, 1200);
    const int id = chest.uniqueTreasureID;
    chest.CreateGoldChest(20, 0.5f);
    // Refilling the same object still takes a new id, the next in sequence.
    EXPECT_EQ(chest.uniqueTreasureID, id + 1);
    EXPECT_EQ(chest.minGold, 10200);
    EXPECT_EQ(chest.openingTime, 25200);

    Game().achievementManager->honorPointsChestsXXL = true;
    chest.CreateSilverChest(20, 0.0f);
    // Without the bonus this chest takes 9000 seconds; with it, a quarter more: 9000 * 1.25 =
    // 11250.
    EXPECT_EQ(chest.openingTime, 11250);
    chest.CreateUltraChest(20, -1.0f);
    EXPECT_EQ(chest.openingTime, 172800);

    Employees().mysteryBoxOutputGold = 1000;
    chest.CreateMysteryChest();
    EXPECT_EQ(chest.maxGold, 1400);
    chest.CreatePracticeChest();
    EXPECT_EQ(chest.employeeRewards.size(), 3u);
}

TEST_F(Chests, ClockKeepsTheSecondsLeftWhenEffectsChange)
{
    const Ref<TreasureData> owned = Make<TreasureData>();
    TreasureData& chest = *owned;
    chest.CreateSilverChest(20, 0.0f);
    chest.royalOpeningTimeEffect = 0.1f;
    chest.achievementOpeningTimeEffect = 0.05f;
    // The effects are added before they are applied: 9000 * (1 - 0.15) = 7650. One after the other
    // they would give 7695.
    EXPECT_EQ(chest.GetSecondsToOpen(), 7650);

    chest.achievementOpeningTimeEffect = 0.0f;
    chest.StartOpenChest(1);
    // Moving the start back stands in for waiting. 9000 * 0.9 = 8100 seconds less 7100 leave 1000.
    // The 64-bit factor keeps the tick product from being computed in int.
    chest.openingStartTime -= int64_t{ 7100 } * PlayerData::TICKS_TO_SECOND;
    EXPECT_NEAR(chest.GetSecondsToOpen(), 1000, 1);
    // The 1000 seconds left are turned back into an unshortened time, 1000 / 0.9 = 1111, and the
    // clock starts anew from there.
    chest.ModifySecondsToOpen();
    EXPECT_NEAR(chest.openingTime, 1111, 1);
    EXPECT_EQ(chest.GetSecondsToOpen(), chest.openingTime); // nobody shortens it now
    chest.openingStartTime -= int64_t{ 5000 } * PlayerData::TICKS_TO_SECOND;
    EXPECT_LT(chest.GetSecondsToOpen(), 1);
}

TEST_F(Chests, PayWhatIsLeft)
{
    TreasureData chest;
    chest.CreatePracticeChest();
    chest.employeeRewards[0]->remainingPayouts = 1;
    // Taken before GainRewards, which changes the player's gold.
    const int gold = Player().gold + chest.gold;
    chest.GainRewards();
    EXPECT_EQ(Player().gold, gold);
    EXPECT_EQ(Employees().FindEmployeeById(3)->pointsAvailable, 1);
    EXPECT_TRUE(Employees().FindEmployeeById(5)->employeeCollected);
}

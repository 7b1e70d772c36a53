/*
 * Saves and loads a town in the middle of its work and checks that the work goes on where it
 * stopped. Loading gives the tests new objects to look at, so they keep ids and plain values from
 * before and find buildings by type and heroes by id afterwards. The last test skips the save
 * slot: it spoils the fields between PrepareSaveGame and PostLoadGame and checks how they are
 * mended.
 */
#include "buildings/Town.h"

#include "buildings/Special.h"
#include "core/SaveGame.h"

using enum BuildingType;
using enum InventoryItem;
using enum HeroNeed;

namespace
{

// A failed ASSERT leaves just this helper; the calling test runs on. Pointers taken before the
// call must be looked up again after it.
void SaveAndLoad()
{
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1, true));
    ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
    Game().Resume();
}

} // namespace

TEST(BuildingsSaving, AFightGoesOnFromEveryMoment)
{
    // Waiting, between the strikes, after the kill, without the monster, taking the loot.
    for (const float moment : { 0.1f, 1.2f, 1.8f, 2.4f, 3.0f, 3.4f, 4.0f })
    {
        // A new town for each moment, so no round inherits a fight from the one before.
        Town town;
        town.Player().cityLevel = 6;
        BuildingData* dungeon = town.Build(DUNGEON_1);
        town.Stock(dungeon, MONSTER_RAT, 1);
        town.Stock(dungeon, JUNK_GOBLET, 3);
        HeroData* hero = town.Visitor();
        const int id = hero->uniqueID;
        town.Wants(hero, MONSTER);
        dungeon->CustomerArrived(hero);
        town.Work(dungeon, moment);

        SaveAndLoad();
        dungeon = town.Buildings().GetBuildingByType(DUNGEON_1);
        hero = Game().heroManager->FindHeroById(id);
        ASSERT_TRUE(hero);
        town.Work(dungeon, 8.0f);
        EXPECT_FALSE(hero->inBuilding) << moment;
        // Exactly one: the kill is neither lost nor counted again when the save falls after it.
        EXPECT_EQ(hero->monsterBeaten, 1) << moment;
        EXPECT_EQ(hero->treasuresLooted, 1) << moment;
        EXPECT_TRUE(dungeon->inventoryList.empty()) << moment;
    }
}

TEST(BuildingsSaving, AFightEndsWithoutItsMonster)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    InventoryItemData* orc = town.Stock(dungeon, MONSTER_ORC, 50);
    orc->monsterHP = 1e6f;
    town.Stock(dungeon, JUNK_GOBLET, 3);
    HeroData* hero = town.Visitor();
    const int id = hero->uniqueID;
    town.Wants(hero, MONSTER);
    dungeon->CustomerArrived(hero);
    town.Work(dungeon, 1.5f);
    // Takes the monster out in the middle of the fight. The save then holds a hero in combat whose
    // opponent is no longer in the inventory, and the hero must still find the way out.
    dungeon->RemoveItem(orc);

    SaveAndLoad();
    town.Work(town.Buildings().GetBuildingByType(DUNGEON_1), 8.0f);
    EXPECT_FALSE(Game().heroManager->FindHeroById(id)->inBuilding);
}

TEST(BuildingsSaving, ServiceAndProductionGoOn)
{
    Town town;
    town.Build(DUNGEON_1);
    BuildingData* tavern = town.Build(TAVERN);
    EmployeeData* employee = town.Employ(tavern, DRINK_BEER);
    InventoryItemData* beer = town.Buildings().AddInventoryItem(tavern, employee, town.FindSkill(employee, DRINK_BEER));
    beer->reproduceMe = true;
    tavern->reproductionSlotsUsed = 1;
    tavern->specials[3]->OnPurchased();
    tavern->specialPurchased[3] = true;
    const int heroId = town.Visitor()->uniqueID;
    tavern->CustomerArrived(Game().heroManager->FindHeroById(heroId));
    town.Work(tavern, 0.5f);
    // Copied as numbers, because the values are compared with the loaded objects later.
    const float time = beer->productionTime, service = tavern->currentServiceTime;

    SaveAndLoad();
    tavern = town.Buildings().GetBuildingByType(TAVERN);
    employee = tavern->employees[0];
    ASSERT_TRUE(employee && employee->workItem);
    EXPECT_EQ(employee->workSpace, tavern);
    // Compares pointers: the employee must work on the very item in the inventory, not on a second
    // copy of it.
    EXPECT_EQ(employee->workItem, tavern->inventoryList.front());
    EXPECT_FLOAT_EQ(employee->workItem->productionTime, time);
    EXPECT_EQ(tavern->currentCustomer->uniqueID, heroId);
    EXPECT_FLOAT_EQ(tavern->currentServiceTime, service);
    EXPECT_EQ(tavern->reproductionSlotsUsed, 1);
    // The effect of the special bought above has to be there again after loading.
    EXPECT_FLOAT_EQ(tavern->specialEffectProuctionSpeed, 0.5f);
}

TEST(BuildingsSaving, MendsWhatAFileGotWrong)
{
    Town town;
    town.Build(DUNGEON_1);
    BuildingData* shop = town.Build(POTION_SHOP);
    BuildingData* old = town.Build(TAVERN);
    BuildingData* lost = town.Build(TEMPLE);
    // A position in units of 112 to a field: 7 * 112 = 784 has to come back as 7.
    old->positionX = 3 * 112;
    old->positionY = 7 * 112;
    // This one can't be put on the map, so the temple goes to the store and loses its employee.
    lost->positionX = 40;
    town.Employ(lost, BLESSING_ALL);
    // Has to come before the changes below, since it fills the saved fields from the live ones and
    // would overwrite them.
    town.Buildings().PrepareSaveGame();
    // No hero has this id, so both the queue and the running service must be dropped.
    shop->customersUniqueID = { 4711 };
    shop->currentCustomerUniqueID = 4711;
    shop->inService = true;
    shop->level = -5;
    shop->specialPurchased[1] = true;
    shop->specialFunctionSelected[1] = 99;
    shop->employeesUniqueIDs = { 12345 };
    town.Buildings().PostLoadGame();
    EXPECT_TRUE(shop->customers.empty());
    EXPECT_FALSE(shop->inService);
    EXPECT_EQ(shop->level, 1);
    EXPECT_EQ(shop->specialFunctionSelected[1], 0);
    // One unknown id was given, yet the shop has its three places again.
    EXPECT_EQ(shop->employees.size(), 3u);
    EXPECT_EQ(old->positionY, 7.0f);
    EXPECT_TRUE(lost->isStored);
    EXPECT_FALSE(lost->employees[0]);
}

/*
 * Follows goods from the order to their sale, removal or transport, and the staff that makes them.
 * Orders go through the building manager, which takes the price and puts an unfinished item into
 * the building; Update or the offline simulation then brings it to ready. Items made with Stock
 * skip that path, so tests that need a producer or a reproduction slot for them set those fields
 * by hand. The staff tests check that moving an employee leaves no work, slot or second thief
 * behind.
 */
#include "buildings/Town.h"

#include <algorithm>

using enum BuildingType;
using enum InventoryItem;

TEST(BuildingsProduction, MakesQueuedItemsOneAfterTheOther)
{
    Town town;
    BuildingData* farm = town.Build(GOBLIN_FARM);
    EmployeeData* employee = town.Employ(farm, MONSTER_GOBLIN);
    Skill* skill = town.FindSkill(employee, MONSTER_GOBLIN);
    // Enough for one goblin and 1 gold over. The first order leaves 1, the second takes that last
    // coin and is accepted all the same, so gold stops at 0 instead of going negative.
    town.Player().gold = skill->productionCost + 1;
    const InventoryItemData* first = town.Buildings().AddInventoryItem(farm, employee, skill);
    EXPECT_EQ(town.Player().gold, 1);
    const InventoryItemData* second = town.Buildings().AddInventoryItem(farm, employee, skill);
    EXPECT_EQ(town.Player().gold, 0) << "What is there is enough";
    // One step is enough to start the first item; the second has to wait, as one employee works on
    // one item at a time.
    farm->Update(0.1f);
    EXPECT_TRUE(first->inProduction && second->inProductionQueue);
    town.Work(farm, 100.0f);
    EXPECT_TRUE(first->isReady && second->isReady);
    EXPECT_FALSE(employee->workItem);
}

TEST(BuildingsProduction, ReproducesWhatIsSoldOut)
{
    for (const bool producerStays : { true, false })
    {
        Town town;
        BuildingData* shop = town.Build(POTION_SHOP);
        EmployeeData* employee = town.Employ(shop, POTION_HEALTH);
        InventoryItemData* potion = town.Stock(shop, POTION_HEALTH);
        potion->producedBy = employee;
        potion->reproduceMe = true;
        // The flag was set directly, so the count of used slots has to be raised by hand to match
        // it.
        shop->reproductionSlotsUsed = 1;
        // Empties slot 0, so the potion's producer no longer works here when it is sold.
        if (!producerStays)
            shop->ReplaceEmployee(nullptr, 0);
        shop->SellItemToHero(town.Visitor(), potion);
        town.Work(shop, 0.2f);
        // With the producer present, a new potion takes the place of the sold one and the slot
        // stays in use. Without, the list ends up empty and the slot is given back.
        EXPECT_EQ(shop->inventoryList.size(), producerStays ? 1u : 0u);
        EXPECT_EQ(shop->reproductionSlotsUsed, producerStays ? 1 : 0);
    }
}

TEST(BuildingsProduction, RefundsThePlantsThatNeverGrew)
{
    for (const bool ready : { false, true })
    {
        Town town;
        BuildingData* botanist = town.Build(BOTANIST);
        EmployeeData* employee = town.Employ(botanist, NORMAL_PLANT_SPRING);
        town.Player().darkSeeds = 500;
        InventoryItemData* plant =
            town.Buildings().AddInventoryItem(botanist, employee, town.FindSkill(employee, NORMAL_PLANT_SPRING));
        EXPECT_LT(town.Player().darkSeeds, 500);
        plant->isReady = ready;
        botanist->RemoveItem(plant);
        // Compares two truths: the seeds are back at 500 exactly when the plant wasn't ready. A
        // grown plant is removed without a refund.
        EXPECT_EQ(town.Player().darkSeeds == 500, !ready);
    }
}

TEST(BuildingsProduction, DeletesUpToABorder)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    dungeon->bossCount = 1;
    // The order of stocking gives the order of the marks below: wounded orc, villain, goblin 5,
    // goblin 6, goblet.
    InventoryItemData* wounded = town.Stock(dungeon, MONSTER_ORC, 3);
    wounded->monsterHP = 1.0f;
    town.Stock(dungeon, VILLAIN_ELF_MAGE, 3);
    town.Stock(dungeon, MONSTER_GOBLIN, 5);
    town.Stock(dungeon, MONSTER_GOBLIN, 6);
    town.Stock(dungeon, JUNK_GOBLET, 1);
    // Clears both flags after reading them, so the second call doesn't see marks from the first.
    const auto marked = [&](int border) {
        dungeon->deleteBorder = border;
        dungeon->DeleteAllDeleteBorderItems();
        std::string marks;
        for (const Ref<InventoryItemData>& item : dungeon->inventoryList)
        {
            marks += item->deleteMe ? 'x' : '-';
            item->deleteMe = item->deletedByUser = false;
        }
        return marks;
    };
    // Border 5 takes the goblin of level 5 and spares the one of level 6. The goblet stays despite
    // its level 1.
    EXPECT_EQ(marked(5), "--x--");
    // Border 0 means no limit by level: the goblet and both goblins go. The wounded orc and the
    // villain are spared either way.
    EXPECT_EQ(marked(0), "--xxx");
    dungeon->deleteBorder = 0;
    dungeon->DecreaseDeleteBorder();
    // The border runs in a ring: one step down from 0 lands on 25, and one step up from there is 0
    // again.
    EXPECT_EQ(dungeon->deleteBorder, 25);
    dungeon->IncreaseDeleteBorder();
    EXPECT_EQ(dungeon->deleteBorder, 0);
}

TEST(BuildingsProduction, TheDungeonMasterFetchesTheBestOfTheKind)
{
    Town town;
    BuildingData* castle = town.Build(CASTLE);
    castle->ReplaceEmployee(Game().employeeManager->FindEmployeeById(EmployeeManager::ROYAL_AUTOMOVE), 0);
    BuildingData* farm = town.Build(GOBLIN_FARM);
    BuildingData* dungeon = town.Build(DUNGEON_2);
    farm->automoveFlags = BuildingData::AUTO_MOVE_DUNGEON2;
    town.Stock(farm, MONSTER_ORC, 9);
    town.Stock(farm, MONSTER_GOBLIN, 2);
    town.Stock(farm, MONSTER_GOBLIN, 4);
    town.Stock(farm, MONSTER_IMP, 9);
    // A sold-out goblin tells the dungeon which kind to fetch. The stack is emptied after
    // stocking, so the item is still in the list.
    town.Stock(dungeon, MONSTER_GOBLIN, 1)->stackSize = 0;
    // Only the dungeon is stepped, so it is the dungeon that pulls the goods over, not the farm
    // that sends them.
    town.Work(dungeon, 0.2f);
    ASSERT_EQ(dungeon->inventoryList.size(), 1u);
    EXPECT_EQ(dungeon->inventoryList[0]->inventoryItem, MONSTER_GOBLIN);
    // Of the goblins with levels 2 and 4 the better one comes. The orc and the imp have level 9
    // but are of another kind.
    EXPECT_EQ(dungeon->inventoryList[0]->level, 4);
    EXPECT_EQ(dungeon->inventoryList[0]->currentLocation, dungeon);
    EXPECT_EQ(farm->inventoryList.size(), 3u);
}

TEST(BuildingsProduction, GoesOnWhileThePlayerIsAway)
{
    Town town;
    BuildingData* farm = town.Build(GOBLIN_FARM);
    EmployeeData* employee = town.Employ(farm, MONSTER_GOBLIN);
    for (int i = 0; i < 3; ++i)
        town.Buildings()
            .AddInventoryItem(farm, employee, town.FindSkill(employee, MONSTER_GOBLIN))
            ->SetProductionTime(10);
    // Three items of 10 seconds need 30. The first 25 seconds finish two and leave 5 on the third;
    // the next 25 finish that one as well, and its time stops at 0.
    for (const auto& [left, ready] : { std::pair(5.0f, 2), { 0.0f, 3 } })
    {
        town.Buildings().StartOfflineSimulation(25.0f);
        EXPECT_EQ(std::ranges::count_if(farm->inventoryList, [](const auto& i) { return i->isReady; }), ready);
        EXPECT_FLOAT_EQ(farm->inventoryList[2]->GetProductionTime(), left);
    }

    BuildingData* factory = town.Build(JUNK_FACTORY);
    employee = town.Employ(factory, UNICORN_FOOD);
    for (int i = 0; i < 3; ++i)
        town.Buildings()
            .AddInventoryItem(factory, employee, town.FindSkill(employee, UNICORN_FOOD))
            ->SetProductionTime(1);
    // One below the maximum, while 25 seconds are enough for all three pieces of 1 second. So one
    // piece is used up and marked for deletion, and the other two stay.
    town.Player().unicornFood = town.Player().GetMaxUnicornFood() - 1;
    town.Buildings().StartOfflineSimulation(25.0f);
    EXPECT_EQ(std::ranges::count_if(factory->inventoryList, [](const auto& i) { return i->deleteMe; }), 1)
        << "The unicorn's box has room for one more";
}

TEST(BuildingsStaff, MovesWithoutLeavingWorkBehind)
{
    Town town;
    BuildingData* farm = town.Build(GOBLIN_FARM);
    EmployeeData* employee = town.Employ(farm, MONSTER_GOBLIN);
    for (int i = 0; i < 2; ++i)
        town.Buildings().AddInventoryItem(farm, employee, town.FindSkill(employee, MONSTER_GOBLIN));
    InventoryItemData* ready = town.Stock(farm, MONSTER_GOBLIN);
    ready->producedBy = employee;
    ready->reproduceMe = true;
    farm->reproductionSlotsUsed = 1;
    // Starts the first goblin, so the move meets one item in production and one in the queue.
    farm->Update(0.1f);

    farm->ReplaceEmployee(employee, 1);
    EXPECT_FALSE(farm->employees[0]);
    EXPECT_EQ(farm->employees[1], employee);
    // Both unfinished goblins are gone and the finished one stays, but it is no longer reproduced
    // and its slot is free.
    EXPECT_EQ(farm->inventoryList.size(), 1u);
    EXPECT_FALSE(employee->workItem || ready->reproduceMe);
    EXPECT_EQ(farm->reproductionSlotsUsed, 0);
}

TEST(BuildingsStaff, TheThiefMovesWithItsEmployer)
{
    Town town;
    BuildingData* castle = town.Build(CASTLE);
    EmployeeData* thief = Game().employeeManager->FindEmployeeById(EmployeeManager::ROYAL_THIEF);
    // The same thief is placed again without being taken out first; a figure left over from the
    // former slot would make the count 2.
    for (const int slot : { 0, 3, 6 })
    {
        castle->ReplaceEmployee(thief, slot);
        EXPECT_EQ(Game().heroManager->npcList.size(), 1u);
    }
    castle->RemoveAllEmployees();
    EXPECT_TRUE(Game().heroManager->npcList.empty());
}

/*
 * Checks the buildings themselves: the catalogue they are made from, their levels, their specials
 * and what the manager may do with them. Levels grow through GainXP, and specials work through
 * OnPurchased or, when the bought flags are already set, through RestoreSpecials. Their effects
 * are read back from fields of the building or by passing a base value through
 * ModifyValueBySpecial.
 */
#include "buildings/Town.h"

#include "buildings/Special.h"
#include "buildings/SpecialCatalogue.h"
#include "core/LocalizationManager.h"

#include <algorithm>

using enum BuildingType;
using enum InventoryItem;

TEST(BuildingsCatalogue, EveryTypeIsComplete)
{
    Town town;
    // Sums over the whole catalogue stand in for a check of each entry. Whoever changes a price, a
    // minimum level or the number of functions has to adapt the totals below.
    int price = 0, level = 0, functions = 0;
    for (int type = static_cast<int>(POTION_SHOP); type < static_cast<int>(MAX); ++type)
    {
        const BuildingData* building = town.Build(static_cast<BuildingType>(type));
        price += building->purchasePrice;
        level += building->minLevel;
        EXPECT_FALSE(building->menuElementList.empty());
        EXPECT_NE(building->GetBuildingName(), "Undefined");
        EXPECT_NE(building->GetBuildingDescription(), "Undefined");
        for (const Ref<Special>& special : building->specials)
        {
            // The statue is the one type whose places for specials are empty; elsewhere a gap is
            // an error.
            ASSERT_EQ(special == nullptr, building->bType == STATUE);
            if (!special)
                continue;
            EXPECT_NE(special->name, "Undefined");
            for (const Ref<SpecialFunction>& function : special->specialFunctions)
            {
                EXPECT_NE(function->description, "Undefined") << special->name;
                // The placeholder must have been replaced by its value in the finished text.
                EXPECT_EQ(function->description.find("$NUMBER"), std::string::npos) << function->description;
                ++functions;
            }
        }
    }
    EXPECT_EQ(price, 141000);
    EXPECT_EQ(level, 178);
    EXPECT_EQ(functions, 153);
    EXPECT_EQ(SpecialFunctionCatalogue(true).size(), 13u);
    EXPECT_EQ(town.Build(EMPTY_OUTSIDE)->GetBuildingName(), "unknown");
}

TEST(BuildingsLevels, GrowOneAtATimeUpToTheirCap)
{
    Town town;
    BuildingData* shop = town.Build(POTION_SHOP);
    EXPECT_EQ(shop->GetBuyXPProgressPrice(), 50);
    // Level 1 takes 500 of the 2600, which leaves 2100. That would pay for the 2000 of level 2 as
    // well, but the second rise waits for the next grant: 2101 - 2000 = 101.
    EXPECT_EQ(shop->GainXP(500 + 2000 + 100), 2600);
    EXPECT_EQ(shop->level, 2) << "One grant gives one level";
    EXPECT_EQ(shop->reproductionSlots, 1);
    shop->GainXP(1);
    EXPECT_EQ(shop->level, 3);
    EXPECT_EQ(shop->levelXP, 101);

    shop->level = 20;
    shop->levelXP = shop->GetXPForLevel(20) + 5; // a surplus from the level before
    EXPECT_EQ(shop->GainXP(1000), 0);
    EXPECT_EQ(shop->level, 20);
    // At the cap nothing is granted, and the surplus is cut to one point below the threshold, so
    // the level can't rise again.
    EXPECT_EQ(shop->levelXP, shop->GetXPForLevel(20) - 1);
}

TEST(BuildingsLevels, GiveReproductionSlots)
{
    Town town;
    BuildingData* botanist = town.Build(BOTANIST);
    EXPECT_EQ(botanist->GetReproductionSlots(), 0);
    botanist->GainXP(botanist->GetXPForLevel(1));
    EXPECT_EQ(botanist->GetReproductionSlots(), 2);
    // Sets the level directly, without GainXP, so the stored number of slots stays as it was. The
    // result is made from both: 13 here, and 20 once the stored number is 17.
    botanist->level = 20;
    EXPECT_EQ(botanist->GetReproductionSlots(), 13);
    botanist->reproductionSlots = 17;
    EXPECT_EQ(botanist->GetReproductionSlots(), 20);
}

TEST(BuildingsSpecials, ActOnceBoughtAndSwitch)
{
    Town town;
    BuildingData* shop = town.Build(POTION_SHOP);
    Special& slots = *shop->specials[1];
    slots.OnPurchased();
    // The second call must change nothing, or the slots would be added twice.
    slots.OnPurchased();
    EXPECT_EQ(shop->reproductionSlots, 4) << "A special is bought once";
    shop->specials[2]->OnPurchased();
    EXPECT_FLOAT_EQ(shop->specialEffectProuctionSpeed, 0.5f);

    BuildingData* temple = town.Build(TEMPLE);
    Special& cure = *temple->specials[1];
    EXPECT_EQ(cure.GetName(), GetText("SPECIAL_TEMPLE_S2"));
    cure.OnPurchased();
    // Switches from the first function to the second. The first then leaves the base value 0 as it
    // is, and the second adds its 0.5.
    cure.Toggle();
    EXPECT_EQ(cure.GetName(), GetText("SPECIAL_TEMPLE_S2") + "  [2/2]");
    EXPECT_FLOAT_EQ(temple->ModifyValueBySpecial(SpecialStyle::POST_NEED_CURE_HEALTH_POTION, nullptr, 0.0f), 0.0f);
    EXPECT_FLOAT_EQ(temple->ModifyValueBySpecial(SpecialStyle::POST_NEED_CURE_MANA_STAMINA_POTION, nullptr, 0.0f),
                    0.5f);
}

TEST(BuildingsSpecials, OfTheFirstDungeonSurviveItsUpgrade)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    const InventoryItemData* zombie = town.Stock(dungeon, MONSTER_ZOMBIE);
    // Asks anew at each call, so the same question can be put before and after the upgrade.
    const auto disease = [&] {
        return dungeon->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, zombie, 0.0f);
    };
    // Sets the flag and restores, instead of buying, so the effect has to come from the flag
    // alone.
    dungeon->specialPurchased[1] = true;
    dungeon->RestoreSpecials();
    EXPECT_FLOAT_EQ(disease(), 0.1f);
    town.Buildings().UpdateDungeon1();
    // The bought special stays in force but now has the strength of the new dungeon, 0.25 instead
    // of 0.1. The building is still the same object.
    EXPECT_FLOAT_EQ(disease(), 0.25f);
    EXPECT_EQ(dungeon->GetBuildingName(), GetText("ICE_DUNGEON"));
}

TEST(BuildingsManager, KnowsWhatMayBeLocked)
{
    Town town;
    BuildingData* dungeons[] = { town.Build(DUNGEON_1), town.Build(DUNGEON_2), town.Build(DUNGEON_3) };
    const auto lockable = [&](int i) { return town.Buildings().HasLockOption(dungeons[i]); };
    EXPECT_TRUE(lockable(0)) << "the second stays open";
    dungeons[1]->isClosed = true;
    EXPECT_FALSE(lockable(0)) << "the third isn't reached yet";
    EXPECT_TRUE(lockable(1));
    dungeons[1]->isClosed = false;
    // The second dungeon is open again, as in the first check, so the boss alone makes the
    // difference.
    dungeons[0]->bossCount = 1;
    EXPECT_FALSE(lockable(0));
}

TEST(BuildingsManager, StoresABuilding)
{
    Town town;
    BuildingData* shop = town.Build(POTION_SHOP);
    EmployeeData* employee = town.Employ(shop, POTION_HEALTH);
    HeroData* hero = town.Visitor();
    shop->CustomerArrived(hero);
    EXPECT_TRUE(hero->inBuilding);
    town.Buildings().AddInventoryItem(shop, employee, town.FindSkill(employee, POTION_HEALTH))->reproduceMe = true;
    // Read after the potion was paid for. Storing the shop must neither give that price back nor
    // pay for a new potion, though the item is marked for reproduction.
    const int gold = town.Player().gold;

    town.Buildings().StoreBuilding(shop);
    EXPECT_TRUE(shop->isStored && shop->customers.empty() && shop->inventoryList.empty());
    EXPECT_FALSE(hero->inBuilding);
    EXPECT_FALSE(employee->workSpace || employee->workItem);
    EXPECT_EQ(town.Player().gold, gold) << "Nothing is produced for the bin";
    // An empty lot takes the place in the list. The shop can still be found by its type, but it no
    // longer counts as standing in the city.
    EXPECT_EQ(town.Buildings().buildingList.back()->bType, EMPTY_CITY);
    EXPECT_EQ(town.Buildings().GetBuildingByType(POTION_SHOP), shop);
    EXPECT_EQ(town.Buildings().GetBuildingCountByType(POTION_SHOP), 0);
}

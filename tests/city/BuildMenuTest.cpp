/*
 * Plays the choice of a new building as a player would: a plot is entered, tiles are tapped and
 * time runs on, and then gold, building counts and the state of the menus are checked. TileOf
 * finds the tile to tap and needs the select menu to be open, so entering a plot comes first. One
 * tap may only select a tile and the next one buys, which is why some tests tap twice or stop once
 * the building count has changed.
 */
#include "city/screens/ItemBuildingSelect.h"
#include "city/screens/MenuComponentInfoHeader.h"
#include "core/player/PlayerData.h"
#include "quests/StatueHelp.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/DefaultButton.h"

#include <gtest/gtest.h>

namespace
{
using enum BuildingType;

ItemBuildingSelect* TileOf(BuildingType type)
{
    // Cells without an item are passed over. A type that has no tile in the open list gives null,
    // which the first test uses to show that the temple isn't offered.
    for (const auto& cell : Game().buildingSelect->GetInChildren<ComponentBaseItemList>()->itemList)
        if (cell.item && cell.item->Get<ItemBuildingSelect>()->buildingData->bType == type)
            return cell.item->Get<ItemBuildingSelect>();
    return nullptr;
}

int CountOf(BuildingType type)
{
    return Game().buildingManager->GetBuildingCountByType(type);
}
}

TEST(BuildMenu, ABuildingIsPaidOnceHoweverOftenThePlayerTaps)
{
    City city;
    PlayerData& player = *Game().playerData;
    player.freeBuildingList.clear();
    city.Enter(*Game().buildingManager->GetFreeCitySpace());
    EXPECT_FALSE(TileOf(TEMPLE)) << "Not at this level";
    const int price = TileOf(POTION_SHOP)->buildingData->purchasePrice;
    const size_t places = Game().buildingManager->buildingList.size();

    player.gold = 3 * price;
    city.TapOn(*TileOf(POTION_SHOP));
    EXPECT_EQ(CountOf(POTION_SHOP), 0) << "It was selected from the start, and one tap only looks";
    player.gold = price - 1;
    city.TapOn(*TileOf(POTION_SHOP));
    EXPECT_EQ(CountOf(POTION_SHOP), 0);

    // Gold for three would let each event and the tap pay once. Just one price may go, so 2 *
    // price must remain.
    player.gold = 3 * price;
    SendEvent(GAME_EVENT_SELECT_BUILDING);
    SendEvent(GAME_EVENT_SELECT_BUILDING);
    city.TapOn(*TileOf(POTION_SHOP));
    city.Seconds(1.0f);
    EXPECT_EQ(CountOf(POTION_SHOP), 1);
    EXPECT_EQ(player.gold, 2 * price);
    EXPECT_EQ(Game().buildingManager->buildingList.size(), places) << "It has taken the plot's place";
    EXPECT_FALSE(Game().showBuildingSelectMenu || Game().IsPaused());
}

TEST(BuildMenu, AGiftIsPreselectedAndAGreatBuildingWaitsForItsLevel)
{
    City city;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 10;
    player.gold = 1'000'000;
    player.freeBuildingList.clear();
    player.AddFreeBuilding(JUNK_FACTORY, 1);
    city.Enter(*Game().buildingManager->GetFreeOutsideSpace());
    EXPECT_TRUE(city.Shows(GetText("BUY_FOR_FREE")));
    city.TapOn(*TileOf(VAULT));
    city.TapText("Unlocks at level");
    EXPECT_TRUE(city.WaitForText(GetText("INFO_PURCHASE_LEVEL_TOO_LOW"), 1.0f));
    city.Seconds(2.0f);
    // The first tap on the factory only selects it again, as the vault had taken over the
    // selection, and the second builds it. The vault stays refused and the gift pays for the
    // factory, so the gold doesn't move.
    for (const BuildingType type : { VAULT, JUNK_FACTORY, JUNK_FACTORY })
        city.TapOn(*TileOf(type));
    EXPECT_EQ(CountOf(VAULT), 0);
    EXPECT_EQ(CountOf(JUNK_FACTORY), 1);
    EXPECT_EQ(player.gold, 1'000'000);
    EXPECT_FALSE(player.HasFreeBuilding(JUNK_FACTORY));
}

TEST(BuildMenu, TheStatueStartsTheAchievementsAndItsStory)
{
    constexpr int TOWN_LEVEL_30 = 24, TEN_CATS = 29;
    City city;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 30;
    player.gold = 1'000'000;
    city.Enter(*Game().buildingManager->GetFreeCitySpace());
    // The statue's tile may or may not be selected when the menu opens. Asking for the count
    // before each tap ends the loop once the statue stands, so no tile is looked up in a menu that
    // has closed.
    for (int tap = 0; tap < 2 && CountOf(STATUE) == 0; ++tap)
        city.TapOn(*TileOf(STATUE));
    city.Seconds(5.0f);
    EXPECT_TRUE(
        Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1));
    EXPECT_TRUE(Achievement(TOWN_LEVEL_30).achieved) << "What the town has reached before counts";
    player.catTotalCount = 10;
    Honor().UpdateSpecialCatsAchievementResult();
    EXPECT_TRUE(Achievement(TEN_CATS).achieved);
}

TEST(BuildMenu, ANewShopServesAsFastAsTheOthers)
{
    City city(City::Town("grown"));
    EmployeeData& service = Employee(EmployeeManager::ROYAL_SERVICE);
    service.AddCollected(0);
    // The effect is in force before the shop exists, so the new shop has to take it over when it's
    // built. The raised value further down must reach it as well.
    Game().employeeManager->AssignEmployee(&service, city.Find(CASTLE), 0);
    city.Enter(*Game().buildingManager->GetFreeCitySpace());
    for (int tap = 0; tap < 2 && CountOf(MAGIC_SHOP) == 1; ++tap)
        city.TapOn(*TileOf(MAGIC_SHOP));
    const BuildingData& shop = *Game().buildingManager->buildingList.back();
    ASSERT_EQ(shop.bType, MAGIC_SHOP);
    EXPECT_FLOAT_EQ(shop.royalSpeedEffect, 0.05f);
    Game().employeeManager->AddRoyalValue(service, 200);
    EXPECT_FLOAT_EQ(shop.royalSpeedEffect, 0.1f);
}

TEST(BuildMenu, AStoredBuildingComesBackAsItWasAndBringsNothingTwice)
{
    City city(City::Town("grown"));
    BuildingData& botanist = city.Find(BOTANIST);
    // Kept now, as the building leaves this place when it's stored and the empty plot must be
    // found again.
    const Vector2 plot = City::PlaceOf(botanist, 0.5f);
    city.Enter(botanist);
    city.TapOn(*Game().menuBuilding->GetInChildren<MenuComponentInfoHeader>()->buildingButton);
    city.Seconds(0.5f);
    city.TapText(GetText("BUILDING_STORE_BUILDING"));
    city.Seconds(0.5f);
    EXPECT_TRUE(botanist.isStored);
    EXPECT_FALSE(Game().showMenuBuilding || Game().showBuildingCard || Game().IsPaused());

    city.Tap(city.LookAt(plot));
    city.Seconds(1.5f);
    // Read right before the building is put back, so that seeds handed out for building it anew
    // would show as a difference.
    const int seeds = Game().playerData->darkSeeds;
    city.TapOn(*TileOf(BOTANIST));
    city.TapText(GetText("BUILDING_IS_STORED"));
    city.Steps(3);
    EXPECT_EQ(City::PlaceOf(botanist, 0.5f), plot);
    EXPECT_EQ(botanist.level, 6);
    EXPECT_EQ(Game().playerData->darkSeeds, seeds);
}

TEST(BuildMenu, Fits)
{
    InEverySize([](ScreenCheck& check) {
        Game().playerData->cityLevel = 12;
        for (const BuildingType plot : { EMPTY_CITY, EMPTY_OUTSIDE })
        {
            Game().CreateBuildingSelectMenu(0, 0, Game().buildingManager->GetBuildingByType(plot));
            check.Look(plot == EMPTY_CITY ? "build-city" : "build-outside", Game().buildingSelect);
            check.game.PressBack();
            check.game.Seconds(0.5f);
        }
    });
}

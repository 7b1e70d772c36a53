/*
 * Works the statue's menu by touch: achievements are collected, donations made, looks chosen and
 * items bought with honor points, and the results are read from the managers and the screen. The
 * helpers find a row by the record it is linked to, scroll to it and tap it. Menu() looks up the
 * building menu at each call, so that menu has to be open first, and opened again after a restart.
 * Quieten keeps sales and level-ups from changing the sums that are checked.
 */
#include "city/screens/MenuForge.h"
#include "employees/EmployeeManager.h"
#include "quests/screens/MenuComponentAchievements.h"
#include "quests/screens/MenuComponentHonorPointsShop.h"
#include "quests/screens/MenuComponentStatueSelection.h"
#include "quests/StatueHelp.h"
#include "support/ScreenCheck.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

namespace
{
constexpr int POTIONS = 3, CURES = 10;                                        // achievements
constexpr int GOLDEN_PALACE = 1, UNICORN_ENERGY = 2, COUNTESS = 11, ICE = 14; // of the shop

MenuForge& Menu()
{
    return *Game().menuBuilding->Get<MenuForge>();
}

MenuComponentStatueSelection& Chooser()
{
    return static_cast<MenuComponentStatueSelection&>(*Menu().GetBox(MenuElements::STATUE_SELECT));
}

// "field" names the link to compare, so one search serves achievements and shop alike. It compares
// addresses, not contents, skips components of another kind and returns null if no row shows the
// record.
template <class Row, class Record>
Row* RowOf(MenuElements box, Link<Record> Row::*field, const Record& record)
{
    for (const auto& entry : Menu().GetBox(box)->componentList)
        if (Row* row = entry.component->sceneObject->Get<Row>(); row && row->*field == &record)
            return row;
    return nullptr;
}

// Takes it for granted that the row is there. ShopRow returns the pointer instead, because a
// missing row is a result that the tests ask for.
ComponentAchievement& AchievementRow(int id)
{
    return *RowOf(MenuElements::ACHIEVEMENTS, &ComponentAchievement::achievementData, Achievement(id));
}

ComponentHonorPointsShop* ShopRow(int id)
{
    return RowOf(MenuElements::HONOR_POINTS_SHOP, &ComponentHonorPointsShop::honorPointsShopItem, ShopItem(id));
}

/// Scrolls to it, and says where to touch it.
Vector2 Reach(Driver& game, const SceneObject& thing)
{
    // Shifts the content by the distance to the middle of the screen: with a height of 1920 and
    // the thing at 300, by 660. The move by zero applies the new position, and the place is read
    // only after the steps, once the content has moved.
    Menu().contentY += static_cast<float>(game.engine->ScreenHeight()) / 2.0f - thing.WorldPosition().y;
    Menu().MoveContentPosition(0.0f);
    game.Steps(30);
    const Vector3 place = thing.ToWorld({ 40.0f, 32.0f, 0.0f });
    return { place.x, place.y };
}

void TapAt(Driver& game, const SceneObject& thing, int times = 1)
{
    // Looked up once, so that repeated taps hit the same spot even if the first one removes the
    // button.
    const Vector2 place = Reach(game, thing);
    for (int tap = 0; tap < times; ++tap)
        game.Tap(place);
    game.Seconds(0.4f);
}

void TapCard(Driver& game, int card)
{
    TapAt(game, *Chooser().itemList->GetItem(card));
}

/// The heroes buy nothing, and the city has no level to gain.
void Quieten()
{
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
    {
        building->RemoveAllItems();
        building->cachedGold = 0;
    }
    Game().playerData->cityLevel = 60;
}
}

TEST(StatueMenu, FromASaleToAPurchaseInTheShop)
{
    StatueTown town;
    town.Statue().levelXP = 2450;
    // Just short of the goal, so that a sale in the running town completes it. The loop waits 300
    // seconds at most.
    Achievement(POTIONS).amount = 1999;
    for (int second = 0; second < 300 && !Achievement(POTIONS).achieved; ++second)
        town.Steps(10, 0.1f);
    Quieten();
    town.Enter(town.Statue());
    // Three taps but one reward: 2,450 + 50 = 2,500, which is just the price paid for the
    // unicorn's energy further down.
    TapAt(town, *AchievementRow(POTIONS).collectButton->sceneObject, 3);
    EXPECT_EQ(Honor().GetHonorPoints(), 2500);
    EXPECT_EQ(Honor().GetAchievementReward(AchievementReward::BONUS_PRODUCTION_SPEED), 5);

    town.SaveAndRestart();
    town.Enter(town.Statue());
    // The button must stay away after loading, or the reward could be collected a second time.
    EXPECT_FALSE(AchievementRow(POTIONS).collectButton);
    TapCard(town, 4);
    TapAt(town, *ShopRow(GOLDEN_PALACE)->sceneObject);
    EXPECT_TRUE(town.Shows(GetText("INFO_PURCHASE_HONOR_POINTS_MISSING")));
    town.Seconds(2.0f);

    const int charges = Game().playerData->sendUnicornMax;
    TapAt(town, *ShopRow(UNICORN_ENERGY)->sceneObject);
    town.TapText("2,500");
    town.Seconds(1.0f);
    EXPECT_EQ(Honor().GetHonorPoints(), 0);
    EXPECT_FALSE(ShopRow(UNICORN_ENERGY)->button);
    EXPECT_TRUE(ShopRow(UNICORN_ENERGY + 1)) << "The next step";
    EXPECT_FALSE(ShopRow(UNICORN_ENERGY + 2));
    town.SaveAndRestart();
    EXPECT_EQ(Game().playerData->sendUnicornMax, charges + 1);
}

TEST(StatueMenu, ANewLevelOpensItsTier)
{
    StatueTown town(1);
    Quieten();
    // One point below the 500 that the next level takes. Cards count from 0 and levels from 1, so
    // card 1 stands for level 2 and can't be selected yet, however often it is tapped.
    town.Statue().levelXP = 499;
    Honor().AddValue(AchievementType::SELL_CURES, 1500);
    town.Enter(town.Statue());
    TapCard(town, 1);
    TapCard(town, 1);
    EXPECT_EQ(Honor().statueSelected, 1);
    TapAt(town, *AchievementRow(CURES).collectButton->sceneObject);
    EXPECT_TRUE(town.Shows(GetText("INFO_ACHIEVEMENT_STATUE_TOO_LOW")));
    town.Seconds(4.0f);

    TapCard(town, 0);
    // A single donation is enough to pass the 500, and the statue takes on its new look at once.
    // Tapping card 0 afterwards brings back the old look.
    TapAt(town, *Chooser().donation->donationButton->sceneObject);
    EXPECT_EQ(town.Statue().GetPictureName(), "objects_buildings_statue2");
    TapCard(town, 0);
    EXPECT_EQ(town.Statue().GetPictureName(), "objects_buildings_statue1");
    TapCard(town, 1);
    EXPECT_TRUE(town.Shows(GetText("SPECIAL_OFFER_STATUE_1")));
    TapAt(town, *AchievementRow(CURES).collectButton->sceneObject);
    EXPECT_EQ(Honor().GetHonorPoints(), 100);

    town.SaveAndRestart();
    town.Enter(town.Statue());
    EXPECT_TRUE(town.Shows(GetText("SPECIAL_OFFER_STATUE_1"))) << "The menu opens on the card of the offer";
}

TEST(StatueMenu, FollowsHonorThatIsWonBehindIt)
{
    StatueTown town(1);
    Quieten();
    town.Statue().levelXP = 490;
    town.Enter(town.Statue());
    // 490 + 25 = 515: the level uses up 500, and the other 15 count towards the next goal. The
    // open menu has to show this without being touched.
    Honor().AddHonorPoints(25);
    EXPECT_TRUE(town.WaitForText("15 / 2,000", 3.0f));
}

TEST(StatueMenu, HeldDonationsNeverOverdrawTheGold)
{
    StatueTown town(1);
    Quieten();
    Game().playerData->gold = 11'050; // a whole goal, and too little for a tenth of the next
    town.Enter(town.Statue());
    // Holding the button repeats the donation. Ten tenths of 1,000 fill the first goal and leave
    // 1,050 gold; a tenth of the next goal, 11,000, would be 1,100, so the repeating has to stop
    // there.
    town.Hold(Reach(town, *Chooser().donation->donationButton->sceneObject), 3.0f);
    town.Seconds(2.0f);
    EXPECT_EQ(Game().playerData->gold, 1050);
    EXPECT_EQ(Honor().GetHonorPoints(), 20);
    EXPECT_TRUE(town.Shows("0 / 11,000"));
    EXPECT_TRUE(town.Shows("20 / 500"));
}

TEST(StatueMenu, TheShopSellsOnceAndSwitchesLooks)
{
    StatueTown town;
    Quieten();
    town.Statue().levelXP = 50'000;
    // Gives the list of reached conditions four entries; buying the palace must be recorded
    // whatever length the list has at that moment.
    Game().tutorialManager->tutorialConditionReached.resize(4);
    town.Enter(town.Statue());
    TapCard(town, 4);
    // The palace is confirmed twice and paid once: together with the other item it costs 50,000 -
    // 27,500 = 22,500.
    for (const int id : { GOLDEN_PALACE, GOLDEN_PALACE, ICE })
        SendEvent(GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM, &ShopItem(id));
    town.Steps(2);
    EXPECT_EQ(Honor().GetHonorPoints(), 27'500);
    EXPECT_TRUE(Game().buildingManager->dungeon1SeasonUpgrade);
    EXPECT_TRUE(
        Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_BUY_GOLDEN_PALACE));
    // The purchase has put the golden look on, so the first tap takes it off and the second brings
    // it back. The notice may show only after the first.
    for (const bool isGolden : { false, true })
    {
        TapAt(town, *ShopRow(GOLDEN_PALACE)->sceneObject);
        EXPECT_EQ(Game().buildingManager->castleGoldUpgrade, isGolden);
        EXPECT_NE(town.Shows(GetText("HONOR_POINTS_SHOP_ITEM_GOLDEN_PALACE_DISABLED")), isGolden);
    }

    TapAt(town, *ShopRow(COUNTESS)->sceneObject);
    // Hiring takes two buttons, one after the other, before 27,500 points become 25,000.
    for (const char* button : { "Hire for 2,500", "2,500" })
    {
        town.TapText(button);
        town.Seconds(1.0f);
    }
    EXPECT_EQ(Honor().GetHonorPoints(), 25'000);
    EXPECT_TRUE(ShopItem(COUNTESS).collected);
}

TEST(StatueMenu, Fits)
{
    InEverySize(
        [](ScreenCheck& check) {
            const auto look = [&](const char* name, int card) {
                Chooser().SelectStatue(card);
                check.game.Steps(3);
                check.Look(name, Game().menuBuilding);
            };
            Quieten();
            Honor().CollectAchievement(Achievement(5));
            // A large sum and bought items are set up before the menu is built, so that the
            // pictures show long numbers and purchased rows.
            Honor().AddValue(AchievementType::TOTAL_HERO_GOLD, 48'888'888);
            Honor().BuyShopItem(ShopItem(UNICORN_ENERGY));
            Honor().BuyShopItem(ShopItem(8));
            Game().UpdateOrCreateBuildingMenu(Game().buildingManager->GetBuildingByType(BuildingType::STATUE), true);
            look("statue-devilish", 4);
            Menu().contentY = 1200.0f * Menu().scale;
            check.Look("statue-shop", Game().menuBuilding);
            Menu().contentY = 0.0f;
            look("statue-bronze", 0);
            look("statue-platinum", 3);
            // With level 2 reached, card 2 stands for level 3 and is drawn locked.
            Honor().statueLevel = 2;
            look("statue-locked", 2);
        },
        "grown");
}

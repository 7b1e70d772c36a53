/*
 * Plays the card of a single employee through taps and holds at screen positions, then compares
 * the texts on it with the data behind it: points, levels, gold, diamonds and whether the game is
 * paused. The fixture loads a game with known funds, opens a card and taps its buttons, and the
 * sums expected later are worked out from those funds. Seconds, Steps and Hold let game time pass,
 * so the length of a pause between two taps is part of what is tested. Two tests do without the
 * fixture: one looks at the card in several screen sizes, the other plays in a shop of a grown
 * town.
 */
#include "employees/screens/EmployeeCard.h"

#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/CardLevel.h"
#include "employees/screens/CardSkillSlot.h"
#include "employees/screens/CardTraining.h"
#include "employees/screens/EmployeeCardOption.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

namespace
{
constexpr int TRADER = EmployeeManager::SPECIAL_START_SUPER_TRADERS;

// Finds the world position at which a tap hits the middle of a button. With isCenter the origin
// already lies in the middle and nothing is added. Otherwise half the size is added: a button of
// 200 by 100 gives the local point (100, 50), which ToWorld then turns into a place on the screen.
Vector2 MiddleOf(const DefaultButton& button)
{
    const float half = button.isCenter ? 0.0f : 0.5f;
    const Vector3 place = button.sceneObject->ToWorld({ half * button.width, half * button.height, 0.0f });
    return { place.x, place.y };
}

class EmployeeCards : public testing::Test
{
protected:
    EmployeeCards()
    {
        // The member game is built before this body runs, so Player() and Game() already reach the
        // loaded game. Later expectations subtract from these sums, such as 1000 - 40 diamonds.
        Player().cityLevel = 30;
        Player().gold = 1'000'000;
        Player().diamonds = 1000;
        Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_EMPLOYEES);
    }

    // Waits 0.3 seconds because a card that has just been created does not yet react to a tap
    // beside it. The returned reference must not be used once this card is closed.
    EmployeeCard& Open(EmployeeData& employee)
    {
        Game().CreateEmployeeCard(&employee);
        game.Seconds(0.3f);
        return *Game().employeeCard->Get<EmployeeCard>();
    }
    // The position is worked out at the moment of the tap, so a button that has moved in the
    // meantime is still hit. The button must still exist.
    void Tap(const DefaultButton* button)
    {
        game.Tap(MiddleOf(*button));
        game.Seconds(0.3f);
    }
    void Accept()
    {
        // A failed ASSERT leaves only this helper; the calling test goes on with its next line.
        ASSERT_TRUE(Game().showMenuConfirm);
        Tap(&Game().menuConfirm->GetInChildren<ComponentFullButton>()->GetButton(0));
    }

    LoadedGame game;
};

// Shows one employee's card in one mode and closes it again, so that the next call starts without
// a screen. The mode becomes part of the name: employee 84 with "hire" gives "card-84-hire".
void LookAtCard(ScreenCheck& check, EmployeeData& employee, const std::string& mode, EmployeeCardOption option)
{
    // Only SELECT is about a workplace, so the other options get no building.
    BuildingData* building = option == EmployeeCardOption::SELECT
                                 ? Game().buildingManager->GetBuildingByType(BuildingType::POTION_SHOP)
                                 : nullptr;
    Game().CreateEmployeeCard(&employee, building, 0, option);
    // Moves the card on by a whole second in one step, without running the rest of the game that
    // long.
    Game().employeeCard->Get<EmployeeCard>()->OnStep(1.0f);
    check.Glance("card-" + std::to_string(employee.uniqueID) + "-" + mode, *Game().employeeCard);
    Game().CloseAllScreens();
}
}

/// A card only grows and shrinks with the screen, so each run takes a quarter of the employees: everybody is seen in
/// every language and in every size.
TEST(EmployeeCardLooks, EverybodyFitsInEveryMode)
{
    int run = 0;
    InEverySize(
        [&](ScreenCheck& check) {
            // run lives outside the lambda and counts its calls, so the quarters go 0, 1, 2, 3 and
            // then start again. Employee 86 belongs to quarter 2, as 86 % 4 is 2.
            const int quarter = run++ % 4;
            Game().bottomBarManager->SwitchTab(BottomBarManager::TAB_EMPLOYEES);
            check.game.Seconds(0.5f);
            for (EmployeeData* employee : Game().employeeManager->employeeList)
            {
                if (employee->uniqueID % 4 != quarter)
                    continue;
                // The hiring card needs somebody who is not in the team yet. The true state is
                // kept here and put back before AddCollected below.
                const bool isInTeam = std::exchange(employee->employeeCollected, false);
                LookAtCard(check, *employee, "hire", EmployeeCardOption::BUY);
                // The free pick is granted for everybody, but only super traders are looked at
                // with it. It is taken away again right after, so that the next employee's "hire"
                // card is seen without one.
                if (Player().stFreePicksAvailable = 1; employee->IsSuperTrader())
                    LookAtCard(check, *employee, "pick", EmployeeCardOption::BUY);
                Player().stFreePicksAvailable = 0;

                employee->employeeCollected = isInTeam;
                employee->AddCollected(employee->IsRoyal() ? 0 : 120);
                Player().stImprovementsAvailable = 12;
                LookAtCard(check, *employee, "read", EmployeeCardOption::NONE);
                LookAtCard(check, *employee, "assign", EmployeeCardOption::SELECT);
                check.game.Steps(1);
            }
        },
        "grown");
}

TEST_F(EmployeeCards, TapsTrainAndTheLevelIsCelebrated)
{
    EmployeeData& employee = Employee(0);
    // Three points are enough for level 2, which takes two, and for one step towards the next
    // level, which takes four.
    employee.pointsAvailable = 3;
    EmployeeCard& card = Open(employee);
    const DefaultButton* train = card.skillSlots[0]->upgrade.button;
    EXPECT_TRUE(Game().IsPaused());
    EXPECT_TRUE(game.Shows("0/2"));

    Tap(train);
    EXPECT_TRUE(game.Shows("1/2"));
    Tap(train);
    // The level on the card follows later than the data, so the celebration gets an extra second
    // before visible.level is read.
    game.Seconds(1.0f);
    EXPECT_TRUE(game.Shows("0/4"));
    EXPECT_EQ(card.level->visible.level, 2);
    EXPECT_EQ(game.FindText("+ 500 " + GetText("RP"))->GetText(), "+ 500 " + GetText("RP")) << "rises from the bar";
    // Reaching level 2 pays one diamond on top of the 1000 from the fixture.
    EXPECT_EQ(Player().diamonds, 1001);

    Tap(train);
    Tap(train); // without a point
    EXPECT_EQ(employee.skills[0]->skillPoints, 3);
    // Three points at 50 gold each were paid; the fourth tap found no point and cost nothing.
    EXPECT_EQ(Player().gold, 1'000'000 - 3 * 50);
    EXPECT_EQ(card.training->visibleCardCount, 0);
}

TEST_F(EmployeeCards, HoldingTrainsEverFasterUpToTheMaximumAndResettingGivesAllBack)
{
    EmployeeData& trader = Employee(TRADER);
    trader.AddCollected(600);
    EmployeeCard& card = Open(trader);
    // The waits shrink from 0.5 to 0.4 to 0.3 seconds. A hold of 1.35 seconds therefore trains
    // three times, and letting go adds the fourth point.
    game.Hold(MiddleOf(*card.skillSlots[0]->upgrade.button), 1.35f);
    game.Seconds(0.1f);
    EXPECT_EQ(trader.pointsAvailable, 600 - 4) << "after 0.5, 0.9 and 1.2 s, and on letting go";

    for (const CardSkillSlot* slot : card.skillSlots)
        game.Hold(MiddleOf(*slot->upgrade.button), 13.0f);
    game.Seconds(2.0f);
    EXPECT_EQ(card.level->visible.level, trader.GetMaxLevel());
    EXPECT_TRUE(game.Shows(GetText("MAXIMUM_LEVEL_REACHED")));
    EXPECT_EQ(card.skillSlots[2]->upgrade.text->GetText(), GetText("MAX"));

    Tap(card.level->reskillButton);
    Accept();
    game.Seconds(4.0f);
    EXPECT_EQ(card.training->visibleCardCount, 600);
    EXPECT_EQ(card.skillSlots[2]->upgrade.text->GetText(), "50");
    EXPECT_TRUE(game.Shows(Words("NEXT_BONUS_LEVEL_TARGET", { { "$NUMBER", 50 } }).text));
    // Read after the reset, so that only the second climb to level 2 is measured.
    const int diamonds = Player().diamonds;
    Tap(card.skillSlots[0]->upgrade.button);
    EXPECT_EQ(trader.level, 2);
    EXPECT_EQ(Player().diamonds, diamonds) << "a level pays once";
}

TEST_F(EmployeeCards, PointsAreBoughtAtRisingPrices)
{
    EmployeeData& employee = Employee(0);
    // The points go straight into the skill, past the card and its price. UpdateLevel has to
    // follow to bring the level in line, and the stock is then emptied so that each point must be
    // bought.
    employee.skills[0]->AddSkillPoints(employee, 4);
    employee.UpdateLevel();
    employee.pointsAvailable = 0;
    const EmployeeCard& card = Open(employee);
    const CardTraining& training = *card.training;
    const Vector2 round = MiddleOf(*training.instantButton);
    // No time passes between these two taps, so the second arrives while the box is still opening.
    game.Tap(round);
    game.Tap(round);
    game.Seconds(0.3f);
    EXPECT_FALSE(training.buyButton.button) << "a double tap opens and closes, and buys nothing";

    Tap(training.instantButton);
    for (int i = 0; i < 3; ++i)
        Tap(training.buyButton.button);
    EXPECT_EQ(employee.pointsAvailable, 3);
    // The first two points cost one diamond each, the third costs two.
    EXPECT_EQ(Player().diamonds, 1000 - 1 - 1 - 2);
    EXPECT_EQ(employee.skills[0]->skillPoints, 4) << "the box covers the skills";

    Tap(card.level->reskillButton);
    ASSERT_TRUE(Game().showMenuConfirm);
    // The tap lands where the buy button is, but the open question takes it, so the stock stays at
    // 3.
    Tap(training.buyButton.button);
    EXPECT_EQ(employee.pointsAvailable, 3) << "the question lies in front of the box";
}

TEST_F(EmployeeCards, HiringAFreePickAndItsImprovements)
{
    Player().stFreePicksAvailable = Player().stImprovementsAvailable = 1;
    // The single free pick pays for the first trader, which leaves all 1000 diamonds. The second
    // has to be paid with 500.
    for (const auto& [id, diamondsLeft] : { std::pair{ TRADER, 1000 }, { TRADER + 1, 500 } })
    {
        Tap(Open(Employee(id)).insertButton.button);
        Accept();
        EXPECT_TRUE(Employee(id).employeeCollected);
        EXPECT_EQ(Player().diamonds, diamondsLeft);
        EXPECT_FALSE(Game().IsPaused()) << "card and question have gone";
    }

    const DefaultButton* improve = Open(Employee(TRADER)).insertButton.button;
    Tap(improve);
    Accept();
    // The one improvement has been used up by now, so the same button no longer opens a question
    // and the points stay at 10.
    Tap(improve);
    EXPECT_FALSE(Game().showMenuConfirm);
    EXPECT_EQ(Employee(TRADER).pointsAvailable, 10);
}

TEST_F(EmployeeCards, SantaIsSoldInTheStoreToo)
{
    EmployeeData& santa = Employee(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
    const DefaultButton& forDiamonds = *Open(santa).insertButton.button;
    // The store's button is reached by its place, one button width to the right of the one for
    // diamonds. The diamonds staying at 1000 shows which of the two was hit.
    game.Tap(MiddleOf(forDiamonds) + Vector2{ forDiamonds.width, 0.0f });
    game.Seconds(0.5f);
    game.TapText(GetText("BUY"));
    game.Seconds(1.0f);
    EXPECT_TRUE(santa.employeeCollected);
    EXPECT_EQ(Player().diamonds, 1000);
    EXPECT_FALSE(Game().showEmployeeCard);
}

TEST(EmployeeCardInAShop, AssignsOnceAndClosesWithTheSelection)
{
    City city(City::Town("grown"));
    BuildingData& shop = city.Find(BuildingType::WEAPON_SMITH);
    EmployeeData* worker = shop.employees[0];
    // Slot 0 is emptied first, so that the worker found there can be assigned to it anew.
    Game().employeeManager->AssignEmployee(nullptr, shop, 0);
    city.Enter(shop);
    Game().CreateEmployeeSelectMenu(&shop, 0);
    Game().CreateEmployeeCard(worker, &shop, 0, EmployeeCardOption::SELECT);
    city.Seconds(0.3f);
    // Kept as a plain position, because the first tap may take the card and its button away before
    // the second tap comes.
    const Vector2 assign = MiddleOf(*Game().employeeCard->Get<EmployeeCard>()->insertButton.button);
    city.Tap(assign);
    city.Tap(assign);
    city.Seconds(0.5f);
    EXPECT_EQ(shop.employees[0], worker);
    EXPECT_FALSE(Game().IsPaused() || Game().showEmployeeSelectMenu);
}

// The price covers what is still missing: with 5 of 25 collected, level 2 costs 40 diamonds. If
// the level is reached by itself while the question is open, accepting must neither take diamonds
// nor add a further level.
TEST_F(EmployeeCards, ARoyalLevelIsBoughtOnlyAtThePriceThatWasShown)
{
    EmployeeData& thief = Employee(EmployeeManager::ROYAL_THIEF);
    thief.AddCollected(0);
    Game().employeeManager->AddRoyalValue(thief, 5);
    const DefaultButton* buy = Open(thief).royalLevel->buyButton.button;
    EXPECT_TRUE(game.Shows("5/25"));
    Tap(buy);
    Accept();
    game.Seconds(1.5f);
    EXPECT_EQ(Player().diamonds, 1000 - 40);
    EXPECT_TRUE(game.Shows("0/50"));

    Tap(buy);
    // Fills the 50 that level 3 needs while the question is still open.
    Game().employeeManager->AddRoyalValue(thief, 50);
    Accept();
    EXPECT_EQ(thief.level, 3);
    EXPECT_EQ(Player().diamonds, 1000 - 40);
}

TEST_F(EmployeeCards, ItExplainsItselfAndClosesOnlyWhenItIsOpen)
{
    const Vector2 beside{ 20.0f, 900.0f };
    Game().CreateEmployeeCard(&Employee(0));
    // Comes without any wait after the creation, so it must not close the card. The half second
    // after it would reveal a late closing.
    game.Tap(beside);
    game.Seconds(0.5f);
    ASSERT_TRUE(Game().showEmployeeCard);

    // A point inside the skill slot, given in the slot's own coordinates.
    const Vector3 skill = Game().employeeCard->Get<EmployeeCard>()->skillSlots[0]->sceneObject->ToWorld({ 90, 240, 0 });
    game.Tap({ skill.x, skill.y });
    game.Seconds(0.3f);
    EXPECT_TRUE(game.Shows(Employee(0).skills[0]->GetSkillName(&Employee(0))));
    // Back closes just the explanation; the card needs the tap beside it that follows.
    game.PressBack();
    game.Seconds(0.3f);
    game.Tap(beside);
    game.Seconds(0.3f);
    EXPECT_FALSE(Game().IsPaused());

    Game().CreateEmployeeCard(&Employee(0));
    // The event arrives before the new card has had a single step, and the card must still go away
    // and end the pause.
    SendEvent(GAME_EVENT_STATIC_OVERLAY_MENU_KILL);
    game.Steps(3);
    EXPECT_FALSE(Game().showEmployeeCard || Game().IsPaused());
}

TEST_F(EmployeeCards, QuickFingersCloseItAndTrain)
{
    EmployeeData& employee = Employee(0);
    employee.pointsAvailable = 3;
    const DefaultButton* train = Open(employee).skillSlots[0]->upgrade.button;
    // The position is taken now, because the button goes away with this card while the next one
    // shows its button at the same place.
    const Vector2 place = MiddleOf(*train), beside{ 20.0f, 900.0f };
    game.Tap(beside);
    game.Seconds(0.5f);
    ASSERT_FALSE(Game().showEmployeeCard);

    Game().CreateEmployeeCard(&employee);
    game.Seconds(0.1f);
    // Begins 0.1 seconds after the opening. A finger that is down too early and stays there must
    // still train.
    game.Hold(place, 1.0f);
    EXPECT_LT(employee.pointsAvailable, 3) << "who came too early, and rests";
}

TEST_F(EmployeeCards, TheHandStaysUntilTheFirstEmployeeIsTrained)
{
    constexpr TutorialCondition TRAINED = TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL;
    // A condition that the loaded game had already reached would keep the hand from appearing.
    Game().tutorialManager->tutorialConditionReached.clear();
    Employee(0).pointsAvailable = 8;
    EmployeeCard& card = Open(Employee(0));
    // Two points lead to level 2 and four more to level 3, which makes six. Before each of these
    // taps the hand must still be there, and two of the eight points are left over.
    for (int point = 0; point < 6; ++point)
    {
        EXPECT_TRUE(card.sceneObject->GetInChildren<TutorialPointerHand>());
        EXPECT_FALSE(Game().tutorialManager->HasTutorialConditionReached(TRAINED));
        Tap(card.skillSlots[0]->upgrade.button);
    }
    game.Seconds(0.3f);
    EXPECT_FALSE(card.sceneObject->GetInChildren<TutorialPointerHand>());
    EXPECT_TRUE(Game().tutorialManager->HasTutorialConditionReached(TRAINED));
}

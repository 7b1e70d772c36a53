/*
 * Plays the staffing parts of building menus as a player would: taps go into a town loaded from
 * "grown", and the tests then compare the rows on screen with the game's own data. The free
 * helpers look up the open building menu or the open employee selection through Game() on each
 * call, so the right screen must be open first. The fixture adds taps that scroll, wait and answer
 * questions. Some tests send events or change data directly to reach states that taps can't
 * produce quickly. The last test has the same menus looked at in a series of screen sizes.
 */
#include "buildings/BuildingManager.h"
#include "city/screens/MenuForge.h"
#include "city/screens/SlotOffers.h"
#include "employees/EmployeeManager.h"
#include "employees/requests/MenuComponentWorkerRequest.h"
#include "employees/screens/ComponentEmployee.h"
#include "employees/screens/EmployeeCard.h"
#include "employees/screens/ItemEmployeeSelect.h"
#include "employees/screens/MenuComponentAutoMove.h"
#include "employees/screens/MenuComponentEmployee.h"
#include "employees/screens/MenuEmployeeSelect.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/screens/MenuConfirm.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

namespace
{
using enum BuildingType;

EmployeeManager& Manager()
{
    return *Game().employeeManager;
}

// Creates the menu directly instead of tapping the house in the town. The town must contain a
// building of this type, since the result of the search is dereferenced unchecked.
BuildingData& Open(BuildingType type)
{
    BuildingData* building = Game().buildingManager->GetBuildingByType(type);
    Game().UpdateOrCreateBuildingMenu(building, true);
    return *building;
}

// Searches below the open building menu anew on each call, so a caller gets the present component
// even after the menu has been rebuilt. Nothing found gives null, which some tests check for.
template <class T>
T* InMenu()
{
    return Game().menuBuilding->GetInChildren<T>();
}

// Only for slots that have a row: SlotRow gives null for a slot not bought yet, and this
// dereferences it.
ComponentEmployee& Row(int slot)
{
    return *InMenu<MenuComponentEmployee>()->SlotRow(slot);
}

// Brings the part to half the screen's height. On a screen 1000 high, a part at y 300 raises
// contentY by 200. The step before it lets a fresh menu take its place before the position is
// read, and the step after it applies the new offset.
void ScrollTo(Driver& game, const SceneObject& part)
{
    game.Steps(1);
    InMenu<MenuForge>()->contentY += game.engine->ScreenHeight() / 2.0f - part.WorldPosition().y;
    game.Steps(1);
}

ComponentBaseItemList& Candidates()
{
    return *Game().employeeSelect->GetInChildren<MenuComponentEmployeeSelect>()->itemList;
}

// A null entry stands for the tile that leaves the slot empty. Cells without an item are skipped,
// so an index into this list fits Candidates().GetItem() only while such cells come after the
// filled ones.
std::vector<EmployeeData*> OnTiles()
{
    std::vector<EmployeeData*> employees;
    for (const auto& cell : Candidates().itemList)
        if (cell.item)
            employees.push_back(cell.item->Get<ItemEmployeeSelect>()->employeeData);
    return employees;
}

// The staff leaves before the number of slots shrinks, so nobody is left in a slot that no longer
// exists.
void SetBackToOneSlot(BuildingData& building, int level)
{
    building.RemoveAllEmployees();
    building.employeeSlotsSize = 1;
    building.level = level;
}

class StaffBoxes : public testing::Test
{
protected:
    // The town is a member and therefore loaded before this body runs; each test gets its own.
    // Three seconds let it settle before the first tap.
    StaffBoxes() { game.Seconds(3); }

    /// A little inside from the origin of a button or a tile.
    Vector2 Reach(const SceneObject& part)
    {
        game.Seconds(0.3f); // before that, what has just opened takes no taps
        // Tiles of the open selection don't scroll with the building menu, so moving that menu
        // would not bring them closer.
        if (!Game().showEmployeeSelectMenu)
            ScrollTo(game, part);
        // The offset is in the part's own coordinates, so it follows the part's position and
        // scale.
        const Vector3 place = part.ToWorld({ 20, 20, 0 });
        return { place.x, place.y };
    }
    void Tap(const SceneObject* part)
    {
        game.Tap(Reach(*part));
        game.Seconds(0.5f);
    }
    // Finds the button by its text in the current language, so it must be visible already; unlike
    // Tap, this doesn't scroll.
    void TapKey(const char* key)
    {
        game.TapText(GetText(key));
        game.Seconds(0.5f);
    }
    /// Three taps, as fast as they can come.
    void Hammer(const SceneObject& button)
    {
        // The place is worked out once, before the first tap, because that tap may already remove
        // the button. The other two then hit whatever lies there, which shows whether something is
        // paid or started twice.
        const Vector3 place = button.ToWorld({ 20, 20, 0 });
        for (int tap = 0; tap < 3; ++tap)
            game.Tap({ place.x, place.y });
        game.Seconds(0.5f);
    }
    /// The open question, impatiently.
    void Accept()
    {
        // A failed ASSERT leaves only this helper, not the test that called it.
        ASSERT_TRUE(Game().showMenuConfirm);
        const auto& buttons = *Game().menuConfirm->GetInChildren<ComponentFullButton>();
        // The accepting button can be the first or the second, so it is recognised by its event:
        // if button 0 doesn't carry acceptEvent, button 1 is taken.
        const bool isFirst = buttons.GetButton(0).clickEvent == Game().menuConfirm->Get<MenuConfirm>()->acceptEvent;
        Hammer(*buttons.GetButton(isFirst ? 0 : 1).sceneObject);
    }

    static SceneObject* LastPlace() { return InMenu<MenuComponentWorkerRequest>()->itemList->itemList.back().item; }
    // Fills the last place of the request, sends it off and confirms. The vault must have an offer
    // whose last place still has a candidate.
    void StartRequest()
    {
        Open(VAULT);
        Tap(LastPlace());
        TapKey("WORKER_REQUEST_SELECT");
        TapKey("WORKER_REQUEST_ACCEPT");
        Accept();
        ASSERT_TRUE(Manager().workerRequestStarted);
    }
    // Moves the clock in a single leap instead of playing the time through; the steps afterwards
    // let the game notice what has come due.
    void LetPass(float seconds)
    {
        game.engine->clock.Advance(seconds);
        game.Steps(3);
    }

    static PurchaseDefaultButton& RewardButton(WorkerReward kind)
    {
        // Components are stored from the bottom row up, with the heading last, so rewards count
        // backwards from the one before it. With five components, kind 0 is at index 3 and kind 2
        // at index 1. A row that isn't there makes at() throw, even when the subtraction wraps
        // around, and a test below relies on that.
        const auto& rows = InMenu<MenuForge>()->GetBox(MenuElements::WORKER_REWARD)->componentList;
        return *rows.at(rows.size() - 2 - static_cast<size_t>(kind))
                    .component->sceneObject->GetInChildren<PurchaseDefaultButton>();
    }

    City game{ City::Town("grown") };
};
}

TEST_F(StaffBoxes, AShopIsStaffedAndPutToWorkByTaps)
{
    BuildingData& shop = game.Find(WEAPON_SMITH);
    // Leaves room in the inventory, so that a full one can't hold up the work started below.
    shop.inventorySlotsSize += 2;
    game.Enter(shop);
    EmployeeData* first = shop.employees[0];
    Tap(Row(0).employeeButton->sceneObject);
    const std::vector<EmployeeData*> tiles = OnTiles();
    // Whoever holds the slot is listed first.
    EXPECT_EQ(tiles.front(), first);
    EXPECT_EQ(std::ranges::count(tiles, shop.employees[1].Get()), 0) << "A specialist at work isn't offered";
    EXPECT_TRUE(game.Shows(GetText("INSPECT_EMPLOYEES")));

    // The last tile is the one for nobody. The first tap only chooses it, and the second tap on
    // the same tile carries out the choice.
    ASSERT_EQ(tiles.back(), nullptr);
    Tap(Candidates().GetItem(tiles.size() - 1));
    Tap(Candidates().GetItem(tiles.size() - 1));
    // Data, row and pause are checked together: the slot is empty, the menu shows it, and the
    // closed selection has let the game run on.
    EXPECT_FALSE(shop.employees[0] || Row(0).employeeData || Game().IsPaused());

    // The link is taken before the change and must still hold afterwards, which it would not if
    // the whole box were rebuilt for one changed slot.
    const Link<ComponentEmployee> neighbour = &Row(1);
    TapKey("ASSIGN_EMPLOYEES"); // on the empty row
    ASSERT_TRUE(Game().showEmployeeSelectMenu);
    // The selection's main button bears the same words as the button on the empty row. It takes
    // the candidate chosen from the start, here the one who has just left.
    TapKey("ASSIGN_EMPLOYEES");
    ASSERT_EQ(Row(0).employeeData, first);
    EXPECT_TRUE(neighbour) << "The other rows stay";

    Tap(Row(0).actionButtonList[0]->sceneObject);
    EXPECT_TRUE(first->workItem);

    Tap(Row(0).employeeButton->sceneObject);
    EXPECT_FALSE(game.Shows(GetText("EMPLOYEE_GOODS_LOST"))) << "Who stays finishes the work";
    const std::vector<EmployeeData*> others = OnTiles();
    ASSERT_TRUE(others.at(1));
    // Makes the second candidate one of the player's own, so the button offers a change rather
    // than a hiring.
    others[1]->AddCollected(0);
    Tap(Candidates().GetItem(1));
    EXPECT_TRUE(game.Shows(GetText("CHANGE_EMPLOYEES")) && game.Shows(GetText("EMPLOYEE_GOODS_LOST")));
    game.PressBack();
    game.Seconds(0.5f);

    // A long press shows what the skill makes and must not start it as well. The list may get
    // shorter meanwhile, but a longer one would mean that the press counted as a tap.
    const size_t goods = shop.inventoryList.size();
    game.Hold(Reach(*Row(0).actionButtonList[0]->sceneObject), 1.3f);
    EXPECT_TRUE(game.Shows("Makes: Sword (Level 4 - 7)"));
    EXPECT_LE(shop.inventoryList.size(), goods);
}

TEST_F(StaffBoxes, SomebodyIsHiredAndAssignedOnTheCard)
{
    // Enough for whatever the stranger costs.
    Player().diamonds = 5000;
    const BuildingData& tavern = Open(TAVERN);
    Tap(Row(0).employeeButton->sceneObject);
    const std::vector<EmployeeData*> tiles = OnTiles();
    // The tile for nobody has no employee, so the pointer is checked before its flag.
    const auto stranger = std::ranges::find_if(tiles, [](EmployeeData* e) { return e && !e->employeeCollected; });
    ASSERT_NE(stranger, tiles.end());
    // The same tile object is tapped again after the hiring, so the list has to keep its tiles
    // when someone is bought.
    const SceneObject* tile = Candidates().GetItem(stranger - tiles.begin());
    // The card's one main button hires a stranger and assigns somebody already hired, so the same
    // lambda serves for both steps. The card is looked up at each call.
    const auto tapMainButton = [&] { Tap(Game().employeeCard->Get<EmployeeCard>()->insertButton.button->sceneObject); };

    Tap(tile);
    TapKey("INSPECT_EMPLOYEES");
    tapMainButton();
    Accept();
    ASSERT_TRUE((*stranger)->employeeCollected);
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows(GetText("CHANGE_EMPLOYEES")));

    Tap(tile);
    tapMainButton();
    EXPECT_EQ(tavern.employees[0], *stranger);
    EXPECT_EQ(Row(0).employeeData, *stranger);
    EXPECT_FALSE(Game().IsPaused());
}

TEST_F(StaffBoxes, TheOnlyCandidateStartsAtOnceIfHired)
{
    BuildingData& pit = Open(FIRE_PIT);
    EmployeeData* only = pit.employees[0];
    pit.RemoveAllEmployees();
    // Everybody else who could work here is sent away, which leaves exactly one candidate.
    for (EmployeeData* other : Manager().GetEmployeeListForBuilding(pit))
        other->isAway = other != only;

    // A sole candidate who isn't hired yet must not be taken without asking, so the selection
    // opens.
    only->employeeCollected = false;
    game.Steps(1);
    Tap(Row(0).employeeButton->sceneObject);
    EXPECT_TRUE(Game().showEmployeeSelectMenu && game.Shows(GetText("INSPECT_EMPLOYEES")));
    EXPECT_FALSE(pit.employees[0]);
    game.PressBack();
    game.Seconds(0.5f);

    only->employeeCollected = true;
    Tap(Row(0).employeeButton->sceneObject);
    EXPECT_FALSE(Game().showEmployeeSelectMenu);
    EXPECT_EQ(Row(0).employeeData, only);

    // The sole candidate now works in slot 0. Assigning him at once to slot 1 would pull him out
    // of there, so the selection has to open instead.
    Tap(Row(1).employeeButton->sceneObject);
    EXPECT_TRUE(Game().showEmployeeSelectMenu);
    EXPECT_EQ(pit.employees[0], only) << "Nobody is taken from the work in hand";
}

TEST_F(StaffBoxes, AllCatsComeBackWithTheirLady)
{
    BuildingData& castle = game.Find(CASTLE);
    // Both must be hired first: the lady for the slot, the babies for the cats that come with her.
    Employee(EmployeeManager::CAT_BABIES).AddCollected(0);
    Employee(EmployeeManager::ROYAL_CAT_LADY).AddCollected(0);
    // These are the cats expected when the lady arrives. The first time she brings 3, and the loop
    // spawns more up to 9. Her leaving takes the count to 0, and her second arrival must bring
    // back all 9, so the loop has nothing to do then.
    for (const int cats : { 3, 9 })
    {
        castle.ReplaceEmployee(&Employee(EmployeeManager::ROYAL_CAT_LADY), 0);
        EXPECT_EQ(Player().catTotalCount, cats);
        while (Player().catTotalCount < 9)
            Game().heroManager->SpawnNpc(NPCStyle::CAT_BABY, castle);
        castle.ReplaceEmployee(nullptr, 0);
        EXPECT_EQ(Player().catTotalCount, 0);
    }
}

TEST_F(StaffBoxes, SlotsOpenWithTheLevelAndAreBoughtInOrder)
{
    BuildingData& quarry = game.Find(QUARRY);
    SetBackToOneSlot(quarry, 1);
    Open(QUARRY);
    const MenuComponentEmployee& box = *InMenu<MenuComponentEmployee>();
    // Rows are stored from the bottom up, so the front is the offer below the slots. It is fetched
    // anew each time, because a purchase replaces it.
    const auto lowestRow = [&] { return box.componentList.front().component->sceneObject; };
    EXPECT_EQ(lowestRow()->Get<ComponentAvailableSoon>()->availableAtLevel, 3);

    // Writing the level tells nobody, so the event has to follow for the open menu to swap "soon"
    // for "now".
    quarry.level = 8;
    SendEvent(GAME_EVENT_VISUAL_HOUSE_LVL_UP, &quarry);
    game.Seconds(0.5f);
    // Holds the game paused to the end of the test, so no sale in the town changes the gold being
    // compared.
    const PauseHold nobodyBuys;
    // The price list is indexed by slot, so entry 1 is for the second slot. The player gets just
    // the price of the third but buys the second, which leaves too little for the third.
    const int price = quarry.employeeSlotsAvailablePriceLookUp[1];
    Player().SetGold(quarry.employeeSlotsAvailablePriceLookUp[2]);
    const int gold = Player().gold;
    Tap(lowestRow());
    EXPECT_EQ(Player().gold, gold - price);
    EXPECT_TRUE(box.SlotRow(1) && !box.SlotRow(2) && lowestRow()->Get<ComponentAvailableNow>());

    // Asks for the third slot past the menu, so the purchase itself has to check the gold.
    SendEvent(GAME_EVENT_ADD_EMPLOYEE_SLOT, &quarry, Box(2));
    game.Steps(1);
    EXPECT_EQ(quarry.employeeSlotsSize, 2) << "Too little gold";
    Player().SetGold(2 * gold);
    // The gold would pay for the slot twice. Both requests arrive before the next step, yet only
    // one may count: 2 * gold less one price leaves gold.
    for (int twice = 0; twice < 2; ++twice)
        SendEvent(GAME_EVENT_ADD_EMPLOYEE_SLOT, &quarry, Box(2));
    game.Steps(1);
    EXPECT_EQ(quarry.employeeSlotsSize, 3);
    EXPECT_EQ(Player().gold, gold);
}

TEST_F(StaffBoxes, TheCastleSellsFourSlotsForDiamonds)
{
    Player().diamonds = 5000;
    // The number of slots after each of three purchases. Accept taps three times, so a slot sold
    // more than once per question would show up here and in the diamonds.
    for (const int slots : { 5, 6, 7 })
    {
        const BuildingData& castle = Open(CASTLE);
        Tap(InMenu<MenuComponentEmployee>()->sceneObject->GetInChildren<ComponentAvailableNow>()->sceneObject);
        Accept();
        ASSERT_EQ(castle.employeeSlotsSize, slots);
        EXPECT_TRUE(InMenu<MenuComponentEmployee>()->SlotRow(slots - 1));
        game.PressBack(); // the last of the fast taps may have opened the selection
        game.Seconds(0.5f);
    }
    // 5000 less 3600 leaves 1400.
    EXPECT_EQ(Player().diamonds, 5000 - 800 - 1200 - 1600);
    Open(CASTLE);
    EXPECT_FALSE(InMenu<MenuComponentEmployee>()->sceneObject->GetInChildren<ComponentAvailableNow>());
}

TEST_F(StaffBoxes, TheChoiceNamesLevelsOnlyOfThoseWhoHaveThem)
{
    Open(CASTLE);
    for (const int id : { EmployeeManager::ROYAL_COMBAT, EmployeeManager::ROYAL_CAT_LADY })
    {
        EmployeeData& employee = *Manager().FindEmployeeById(id);
        employee.AddCollected(0);
        game.Find(CASTLE).ReplaceEmployee(&employee, 0); // the holder is chosen at first
        // Opens the selection for slot 0 directly; its holder is the one whose name is shown.
        Game().CreateEmployeeSelectMenu(&game.Find(CASTLE), 0);
        game.Seconds(0.5f);
        EXPECT_TRUE(game.Shows(employee.GetName()));
        // Compares two truths instead of expecting one: the level must appear exactly when
        // HasRoyalLevels says so, and be absent otherwise.
        EXPECT_EQ(game.Shows(employee.GetName() + ", Level 1"), EmployeeManager::HasRoyalLevels(id));
        game.PressBack();
        game.Seconds(0.5f);
    }
}

TEST_F(StaffBoxes, TheTutorialsHandGoesFromPortraitToSkill)
{
    // Null while no hand is in the first row, so the same lambda checks for its presence and its
    // absence.
    const auto hand = [] { return Row(0).sceneObject->GetInChildren<TutorialPointerHand>(); };
    Game().tutorialManager->currentTutorialPointer = TutorialPointer::POINT_TO_TAVERN_EMPLOYEE;
    // This menu has a first row as well, but the pointer is meant for the tavern.
    Open(POTION_SHOP);
    game.Steps(1);
    EXPECT_FALSE(hand());
    Open(TAVERN);
    game.Steps(1);
    ASSERT_TRUE(hand());
    // The portrait takes up the left end of the row, about as wide as the row is high, so a
    // smaller x means the portrait and a larger one the skill buttons.
    EXPECT_LT(hand()->sceneObject->Position().x, StaffRow::HEIGHT);

    // The menu stays open: the hand has to follow the changed pointer, and later vanish, without a
    // reopening.
    Game().tutorialManager->currentTutorialPointer = TutorialPointer::POINT_TO_TAVERN_PRODUCE;
    game.Seconds(1);
    ASSERT_TRUE(hand());
    EXPECT_GT(hand()->sceneObject->Position().x, StaffRow::HEIGHT);
    Game().tutorialManager->currentTutorialPointer = TutorialPointer::NONE;
    game.Seconds(1);
    EXPECT_FALSE(hand());
}

TEST_F(StaffBoxes, AFarmSuppliesOnlyItsOwnDungeons)
{
    // Marks the portrait in the table, since it isn't one of the action buttons.
    constexpr int PORTRAIT = -1;
    BuildingData& graveyard = Open(GRAVEYARD);
    graveyard.automoveFlags = 0;
    const ComponentAutoMove& row = *InMenu<ComponentAutoMove>();
    // Each pair is a tap and the flags after it: 0, 3, 1, 1, 0, 2. The portrait switches both
    // dungeons on, or everything off if anything was on. Button 1 toggles the bit of value 2, and
    // button 2 belongs to a dungeon this farm doesn't supply, so it changes nothing.
    constexpr std::pair<int, int> TAPS[] = { { PORTRAIT, 3 }, { 1, 1 }, { 2, 1 }, { PORTRAIT, 0 }, { 1, 2 } };
    for (const auto& [button, flags] : TAPS)
    {
        Tap((button == PORTRAIT ? row.employeeButton : row.actionButtonList[button])->sceneObject);
        EXPECT_EQ(graveyard.automoveFlags, flags) << "after button " << button;
    }
}

TEST_F(StaffBoxes, AWorkerRequestGoesFromOfferToRewardOverARestart)
{
    game.Enter(game.Find(VAULT));
    TapKey("WORKER_REQUEST_ACCEPT");
    EXPECT_FALSE(Game().showMenuConfirm) << "The last place is empty";
    Tap(LastPlace());
    TapKey("WORKER_REQUEST_SELECT");
    StartRequest(); // chooses again
    // Copies, because the manager's lists have to be compared after it has been closed and loaded
    // again. Both lists share their index: homes[i] is where ids[i] worked.
    const std::vector<int> ids = Manager().workerRequestEmployeeID, homes = Manager().workerRequestLastWorkSpaceID;
    ASSERT_EQ(std::ssize(ids), Manager().workerRequestEmployeeCount);
    // The expected total is fixed before the restart, so a reward lost or changed by saving would
    // be noticed.
    const int points = Player().workerPoints + Manager().workerRequestBaseReward;

    game.Close();
    game.Restart();
    game.Load();
    game.Seconds(3);
    EXPECT_TRUE(Manager().FindEmployeeById(ids[0])->isAway);
    // The workers are due back only now; each must return to the building he came from.
    LetPass(Manager().workerRequestDuration);
    for (size_t i = 0; i < ids.size(); ++i)
        EXPECT_EQ(Manager().FindEmployeeById(ids[i])->workSpace, Game().buildingManager->FindBuildingByID(homes[i]));

    game.Enter(game.Find(VAULT));
    ASSERT_TRUE(game.WaitForText(GetText("WORKER_REQUEST_COLLECT")));
    // Three quick taps on the collecting button must pay the reward once, and the next offer
    // follows straight away.
    Hammer(*InMenu<MenuComponentWorkerRequest>()->componentList.front().component->sceneObject);
    EXPECT_EQ(Player().workerPoints, points);
    EXPECT_TRUE(Manager().workerRequestOffered);

    Tap(RewardButton(WorkerReward::DUNGEONS).sceneObject);
    Accept();
    EXPECT_EQ(Manager().GetWorkerRewardLevel(WorkerReward::DUNGEONS), 1);
    EXPECT_EQ(Player().workerPoints, points - 100);
    EXPECT_TRUE(game.Shows("Dungeons can reach level 21. Buy this to allow level 22."));
}

TEST_F(StaffBoxes, FinishingEarlyPaysForTheTimeUntilTheAnswer)
{
    // The request lasts 24 hours. After 12 it is cut short for a part of the reward; after 24 it
    // has run out while the question was open, so the answer brings the whole.
    for (const auto& [hours, share] : { std::pair(12, 0.416f), std::pair(24, 1.0f) })
    {
        SCOPED_TRACE(hours);
        Manager().workerRequestDuration = 86400.0f;
        StartRequest();
        const EmployeeData& worker = *Manager().FindEmployeeById(Manager().workerRequestEmployeeID[0]);
        const int points = Player().workerPoints, untrained = worker.pointsAvailable;
        const float reward = share * Manager().workerRequestBaseReward;
        // The last component is the heading, which holds the button for finishing early.
        const auto& header = *InMenu<MenuComponentWorkerRequest>()->componentList.back().component;
        Tap(header.sceneObject->GetInChildren<DefaultButton>()->sceneObject);
        // The time passes between question and answer, so a reward worked out when the question
        // opened would be wrong.
        LetPass(hours * 3600.0f);
        const int trained = worker.pointsAvailable;
        // After 24 hours the worker has come back and gained his points before the answer. After
        // 12 he gains them only through it, as the next check shows.
        ASSERT_EQ(trained > untrained, hours == 24) << "Who is back has learnt already";
        Accept();
        EXPECT_EQ(worker.pointsAvailable > trained, hours == 12);
        // One point of tolerance takes up the rounding of the share.
        EXPECT_NEAR(Player().workerPoints, points + reward, 1.0f);
    }
}

TEST_F(StaffBoxes, AnOfferWaitsForTheChoiceAndIsSkippedForDiamonds)
{
    Open(VAULT);
    const BuildingType first = Manager().workerRequestBuildingType;
    // While the selection is open the offer must not change under the player's hands, even when
    // its time is up. Closing it lets the overdue change happen.
    Tap(LastPlace());
    LetPass(EmployeeManager::WORKER_REQUEST_NEW_ITEM_TIME);
    EXPECT_EQ(Manager().workerRequestBuildingType, first);
    game.PressBack();
    game.Seconds(0.5f);
    const BuildingType second = Manager().workerRequestBuildingType;
    EXPECT_NE(second, first);

    LetPass(3600);
    const int diamonds = Player().diamonds;
    TapKey("WORKER_REQUEST_SKIP");
    Accept();
    EXPECT_EQ(Player().diamonds, diamonds - 18);
    EXPECT_NE(Manager().workerRequestBuildingType, second);
}

TEST_F(StaffBoxes, ARequestWithoutCandidatesStaysUnstaffed)
{
    // Only those already in the request remain hired, so nobody is left for its last place.
    for (EmployeeData* employee : Manager().GetEmployeeListForBuildingType(Manager().workerRequestBuildingType))
        employee->employeeCollected = std::ranges::count(Manager().workerRequestEmployeeID, employee->uniqueID) > 0;
    Open(VAULT);
    Tap(LastPlace());
    // Not even the tile for nobody is offered, only the message.
    EXPECT_TRUE(OnTiles().empty() && game.Shows(GetText("EMPLOYEE_SLOT_NO_SELECTION")));
    TapKey("WORKER_REQUEST_SELECT");
    EXPECT_FALSE(Game().showEmployeeSelectMenu);
    // The list stays one short of the needed number, so the place counts as unfilled.
    EXPECT_EQ(std::ssize(Manager().workerRequestEmployeeID), Manager().workerRequestEmployeeCount - 1);
}

TEST_F(StaffBoxes, WorkersComeBackIntoAnOpenMenuWithoutPushingEachOtherOut)
{
    BuildingData& smith = Open(WEAPON_SMITH);
    // A copy of the staff in its first order, since the slots change below.
    const std::vector<Link<EmployeeData>> staff = smith.employees;
    // Sends the first two away without going through the selection, which empties slots 0 and 1.
    Manager().workerRequestEmployeeID = { staff[0]->uniqueID, staff[1]->uniqueID };
    Manager().StartWorkerRequest();
    // Moves the third worker from slot 2 to slot 0, so somebody returning finds his old slot
    // taken.
    smith.ReplaceEmployee(staff[2], 0);
    game.Steps(1);
    EXPECT_FALSE(Row(1).employeeData || Row(2).employeeData);

    LetPass(Manager().workerRequestDuration);
    // Who is there keeps slot 0, and the others fill up behind him: slots 0, 1 and 2 hold staff 2,
    // 0 and 1.
    for (int slot = 0; slot < 3; ++slot)
        EXPECT_EQ(Row(slot).employeeData, staff[(slot + 2) % 3]) << slot;
}

TEST_F(StaffBoxes, RewardsKeepToTheirConditions)
{
    Player().workerPoints = 10'000;
    Manager().FindEmployeeById(EmployeeManager::WEREWOLF_LEADER)->employeeCollected = false;
    Open(VAULT);
    // Without the leader the gold reward has no row at all, so the lookup runs out of the list.
    EXPECT_THROW(RewardButton(WorkerReward::GOLD), std::out_of_range);
    Manager().FindEmployeeById(EmployeeManager::WEREWOLF_LEADER)->AddCollected(0);
    Open(VAULT);

    const PauseHold nobodyBuys;
    Player().SetGold(0);
    Tap(RewardButton(WorkerReward::GOLD).sceneObject);
    Accept();
    // The gold costs 1000 points and brings at least 50,000.
    EXPECT_EQ(Player().workerPoints, 9000);
    EXPECT_GE(Player().gold, 50'000);
    // Leaves room for one coin less than the reward brings, so it has to be refused rather than
    // cut.
    Player().SetGold(Player().GetMaxGold() - 49'999);
    Tap(RewardButton(WorkerReward::GOLD).sceneObject);
    EXPECT_TRUE(!Game().showMenuConfirm && game.Shows(GetText("INFO_PURCHASE_GOLD_FULL")));
    // Sends the confirmation without the button, which must not cost points either.
    SendEvent(GAME_EVENT_COLLECT_WORKER_REWARD_CONFIRM, Manager().workerRewardData.back().Get());
    game.Seconds(4.0f);
    EXPECT_EQ(Player().workerPoints, 9000);

    const auto& buildings = Game().buildingManager->buildingList;
    // Fourteen buildings at the level leave exactly one to go, the one raised further down.
    for (int i = 0; i < 14; ++i)
        buildings[i]->level = 21;
    Tap(RewardButton(WorkerReward::ALL_ITEMS).sceneObject);
    EXPECT_TRUE(!Game().showMenuConfirm && game.Shows("must first reach level 21. Still to go: 1."));
    buildings[14]->level = 21;
    Tap(RewardButton(WorkerReward::ALL_ITEMS).sceneObject);
    Accept();
    EXPECT_EQ(Manager().GetWorkerRewardLevel(WorkerReward::ALL_ITEMS), 1);
    // This reward costs 200 points.
    EXPECT_EQ(Player().workerPoints, 8800);

    // Puts the reward at its highest level, where a tap explains instead of asking.
    Manager().workerRewardData.front()->level = 5;
    Tap(RewardButton(WorkerReward::DUNGEONS).sceneObject);
    EXPECT_TRUE(!Game().showMenuConfirm && game.Shows(GetText("MAX")));
}

TEST(StaffScreens, Fit)
{
    const auto visit = [](ScreenCheck& check) {
        const auto look = [&](const char* name, BuildingType type, MenuElements kind) {
            for (EmployeeData* employee : Manager().employeeList)
                employee->royalXPCollectedVisual = 0; // it would fly over the other texts
            Open(type);
            // The second component from the bottom is scrolled to the middle, so that the box and
            // not the top of the menu is looked at.
            ScrollTo(check.game, *InMenu<MenuForge>()->GetBox(kind)->componentList[1].component->sceneObject);
            check.Look(name, Game().menuBuilding);
        };
        const PauseHold nothingFlies;
        Manager().FindEmployeeById(EmployeeManager::WEREWOLF_LEADER)->AddCollected(0);
        look("castle", CASTLE, MenuElements::EMPLOYEES);
        look("botanist", BOTANIST, MenuElements::EMPLOYEES);
        look("request", VAULT, MenuElements::WORKER_REQUEST);
        // Comes after the look at the request, which is meant to show the offer still open.
        Manager().StartWorkerRequest();
        look("rewards", VAULT, MenuElements::WORKER_REWARD);

        BuildingData& tavern = Open(TAVERN);
        for (EmployeeData* employee : Manager().GetEmployeeListForBuilding(tavern))
        {
            employee->AddCollected(12);
            // Gives slot 0 a legendary employee with a single qualification; if several fit, the
            // last one stays. Slot 1 is emptied below, so the same picture also shows a row
            // without anybody.
            if (employee->qualityLevel == EmployeeData::QUALITY_LEGENDARY && employee->qualificationList.size() == 1)
                tavern.ReplaceEmployee(employee, 0);
        }
        tavern.ReplaceEmployee(nullptr, 1);
        look("tavern", TAVERN, MenuElements::EMPLOYEES);
        InventoryItemData& unfinished = *tavern.inventoryList.at(0);
        // Gives the holder of slot 0 unfinished work, so that choosing another tile brings up the
        // warning about lost goods as well.
        unfinished.producedBy = tavern.employees[0];
        unfinished.inProduction = true;
        Game().CreateEmployeeSelectMenu(&tavern, 0);
        // Calls the handler directly, so no tap has to find the tile in each screen size.
        Game().employeeSelect->GetInChildren<MenuComponentEmployeeSelect>()->OnObjectClicked(Candidates().GetItem(2));
        check.Look("select", Game().employeeSelect);
    };
    InEverySize(visit, "grown");
}

/*
 * Tries the shelf in a building's menu and the ring of buttons that opens around a tapped item:
 * sorting, buying places, marking for reproduction and deleting. The Shelf fixture builds a bare
 * town with one tavern, which the tests stock and then show with Open. Taps and holds go to places
 * worked out from what is on the screen, and results are read from the grid through ItemsIn as
 * well as from the building's own records. The last two tests run a grown town, in which heroes
 * buy and fight while the menu is open.
 */
#include "core/SaveGame.h"
#include "heroes/screens/AttackFX.h"
#include "heroes/screens/MenuComponentCustomerList.h"
#include "items/screens/MenuComponentInventory.h"
#include "items/ShelfHelp.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/ItemSlot.h"

#include <algorithm>

using enum BuildingType;
using enum InventoryItem;
using enum MenuElements;

namespace
{
/// A tavern with a brewer and three reproduction slots.
class Shelf : public testing::Test
{
protected:
    // The members are made in this order, and it matters: the tavern is built in the town, and the
    // brewer is employed in the tavern.
    Town town;
    BuildingData* tavern = town.Build(TAVERN);
    EmployeeData* brewer = town.Employ(tavern, DRINK_BEER);

    Shelf()
    {
        tavern->inventorySlotsSize = 10;
        tavern->reproductionSlots = 3;
    }

    // A beer that knows its maker and its building. Without them it can't be marked for
    // reproduction, as the orphan in a later test shows.
    InventoryItemData* Beer()
    {
        InventoryItemData* beer = town.Stock(tavern, DRINK_BEER);
        beer->producedBy = brewer;
        beer->producedIn = tavern;
        return beer;
    }

    void Open()
    {
        OpenMenu(town, tavern);
        ScrollTo(town, INVENTORY);
    }

    // Counts the marks on the items themselves, which checks the tavern's own
    // reproductionSlotsUsed from another side.
    int CountMarks() const
    {
        return static_cast<int>(std::ranges::count_if(tavern->inventoryList, &InventoryItemData::reproduceMe));
    }
};
}

TEST_F(Shelf, IsSortedWhenOpenedAndThenMovesOnlyToCloseGaps)
{
    InventoryItemData* waiting = town.Stock(tavern, FOOD_MEAT);
    // An item that isn't ready has to stand behind the finished ones.
    waiting->isReady = false;
    InventoryItemData* beer = town.Stock(tavern, DRINK_BEER, 9);
    InventoryItemData* weak = town.Stock(tavern, FOOD_MEAT, 2, 9);
    InventoryItemData* few = town.Stock(tavern, FOOD_MEAT, 4, 2);
    InventoryItemData* many = town.Stock(tavern, FOOD_MEAT, 4, 3);
    beer->price = 99;
    // Half as much again turns the beer's price of 99 into 148.5, which is shown as 148.
    tavern->currentServiceMoneyBonus = 0.5f;
    Open();
    // Within a kind the higher level comes first, and at the same level the larger stack: 4 with 3
    // pieces, 4 with 2, then 2 with 9.
    EXPECT_EQ(ItemsIn(INVENTORY), (ItemList{ many, few, weak, beer, waiting }));
    EXPECT_TRUE(town.Shows("148"));
    EXPECT_TRUE(town.Shows("×9"));
    EXPECT_FALSE(town.Shows("×1"));

    const Vector2 second = PlaceOf(few);
    few->stackSize = 0;
    // At level 20 it would come first in a new sorting. While the shelf is open it has to go to
    // the end, and the items behind the gap move up by one.
    InventoryItemData* best = town.Stock(tavern, FOOD_MEAT, 20);
    town.Seconds(1.0f);
    EXPECT_EQ(ItemsIn(INVENTORY), (ItemList{ many, weak, beer, waiting, best }));
    EXPECT_EQ(PlaceOf(weak), second);
}

TEST_F(Shelf, SlotsAreBoughtWithGoldAndLevelOrWithAVoucher)
{
    // What differs between places for items and places for customers. The owned count is a
    // reference, so the test sets and reads the tavern's own field.
    struct Kind
    {
        MenuElements box;
        EventType event;
        int& owned;
        int most, price, level;
        void (PlayerData::*giveVoucher)(BuildingType, int);
        std::vector<BuildingType> PlayerData::*vouchers;
    };
    // The lookups are indexed by the number of places owned: 20 - 2 = 18 for the shelf and 10 - 2
    // = 8 for the customers. Each is thus the price and level of the last place but one.
    const Kind kinds[] = {
        { INVENTORY, GAME_EVENT_ADD_INVENTORY_SLOT, tavern->inventorySlotsSize, 20,
          tavern->inventorySlotsAvailablePriceLookUp[18], tavern->inventorySlotsAvailableLevelLookUp[18],
          &PlayerData::AddFreeInventory, &PlayerData::freeInventoryList },
        { CUSTOMERS, GAME_EVENT_ADD_CUSTOMER_SLOT, tavern->customerSlotsSize, 10,
          tavern->customerSlotsAvailablePriceLookUp[8], tavern->customerSlotsAvailableLevelLookUp[8],
          &PlayerData::AddFreeCustomerSlot, &PlayerData::freeCustomerSlotList },
    };
    PlayerData& player = town.Player();
    player.cityLevel = 40;
    for (const Kind& kind : kinds)
    {
        const auto tapPlus = [&] {
            ScrollTo(town, kind.box);
            const SceneObject* plus = GridOf(kind.box).sceneObject->GetInChildren<AdditionalItemSlot>()->sceneObject;
            // The tile's position is moved by 60 in both directions to hit the plus inside it.
            TapAndWait(town, PlaceOf(*plus) + Vector2{ 60.0f, 60.0f });
        };
        kind.owned = kind.most - 2;
        // One level too low, with exactly enough gold, so a refusal can come only from the level.
        tavern->level = kind.level - 1;
        tavern->levelXP = 0;
        player.gold = kind.price;
        Open();
        tapPlus();
        EXPECT_EQ(player.gold, kind.price) << "The building isn't high enough";

        tavern->level = kind.level;
        // The level was changed directly, so the open menu has to be told before it makes the
        // place available.
        SendEvent(GAME_EVENT_VISUAL_HOUSE_LVL_UP);
        town.Seconds(0.5f);
        EXPECT_TRUE(GridOf(kind.box).sceneObject->GetInChildren<AdditionalItemSlot>()->isAvailable);
        tapPlus();
        // Asks once more after the tap. The gold covers one place, so the count may rise by one
        // only.
        SendEvent(kind.event);
        town.Steps(2);
        EXPECT_EQ(kind.owned, kind.most - 1);
        EXPECT_EQ(player.gold, 0);
        EXPECT_EQ(tavern->levelXP, kind.price / 2);

        // Level 1 and no gold show that a voucher asks for neither. Two vouchers meet one last
        // place, so one has to be left over.
        tavern->level = 1;
        (player.*kind.giveVoucher)(TAVERN, 2);
        SendEvent(kind.event);
        SendEvent(kind.event);
        town.Seconds(0.5f);
        EXPECT_EQ(kind.owned, kind.most);
        EXPECT_EQ(GridOf(kind.box).CellCount(), kind.most);
        EXPECT_EQ(std::ranges::count(player.*kind.vouchers, TAVERN), 1)
            << "One has paid, and the other has nothing left to pay";
    }
}

TEST_F(Shelf, TellsOfNewMarksUntilAllAreUsed)
{
    InventoryItemData* beer = Beer();
    tavern->reproductionSlots = 0;
    Open();
    const MenuBaseComponent& box = *BuildingMenu().GetBox(INVENTORY);
    // The height without the hint, to which the box has to return once the mark is used.
    const float height = box.GetHeight();
    const std::string hint = GetText("TAG_ITEM_FOR_REPRODUCTION");
    EXPECT_FALSE(town.Shows(hint));

    tavern->level = 2;
    tavern->reproductionSlots = 1;
    town.Seconds(0.5f);
    EXPECT_TRUE(town.Shows(hint));
    EXPECT_GT(box.GetHeight(), height + 100.0f);

    UseRing(town, PlaceOf(beer), GAME_EVENT_TOUCH_REPRODUCE);
    EXPECT_TRUE(town.Shows("1/1"));
    EXPECT_FALSE(town.Shows(hint));
    EXPECT_FLOAT_EQ(box.GetHeight(), height);
    EXPECT_TRUE(tavern->hasReproductionSlotUsed);
}

TEST_F(Shelf, RingMarksOneOrAllOfAKindAsFarAsTheSlotsGo)
{
    InventoryItemData* beers[] = { Beer(), Beer(), Beer(), Beer() };
    // Stocked without a maker, so the ring shows the disabled button and explains why.
    InventoryItemData* orphan = town.Stock(tavern, DRINK_BOOZE);
    Open();
    UseRing(town, PlaceOf(orphan), GAME_EVENT_TOUCH_REPRODUCE_DISABLED);
    EXPECT_TRUE(town.Shows(GetText("REPRODUCE_INFO_EMPLOYEE_LEFT")));
    town.PressBack();
    town.Seconds(0.5f);

    TapAndWait(town, PlaceOf(beers[3]));
    // A long press on the button means the whole kind. Four beers meet three slots, and the tapped
    // one is served first, so beers[3] is marked and beers[2] goes without.
    town.Hold(PlaceOf(GAME_EVENT_TOUCH_REPRODUCE), 1.2f);
    town.Seconds(0.5f);
    EXPECT_TRUE(beers[3]->reproduceMe);
    EXPECT_FALSE(beers[2]->reproduceMe);
    EXPECT_EQ(tavern->reproductionSlotsUsed, 3);

    // This beer is already marked, so the same button takes its mark away and leaves two.
    UseRing(town, PlaceOf(beers[0]), GAME_EVENT_TOUCH_REPRODUCE);
    EXPECT_EQ(CountMarks(), 2);
    // A long press on the item opens the ring for the whole kind, so one tap on the button then
    // clears the remaining marks.
    town.Hold(PlaceOf(beers[1]), 1.3f);
    town.Seconds(0.3f);
    TapAndWait(town, PlaceOf(GAME_EVENT_TOUCH_REPRODUCE));
    EXPECT_EQ(CountMarks(), 0);
    EXPECT_EQ(tavern->reproductionSlotsUsed, 0);
}

TEST_F(Shelf, OneMarkedItemThatIsDeletedIsMadeAgainButAWholeKindIsNot)
{
    InventoryItemData *first = Beer(), *second = Beer();
    InventoryItemData* meat = town.Stock(tavern, FOOD_MEAT);
    first->reproduceMe = second->reproduceMe = true;
    tavern->reproductionSlotsUsed = 2;
    Open();
    // Two beers and the meat are still three items, because the deleted beer is made again at once
    // and paid for with gold.
    UseRing(town, PlaceOf(first), GAME_EVENT_TOUCH_DELETE);
    EXPECT_EQ(ItemsIn(INVENTORY).size(), 3u);
    const int gold = town.Player().gold;
    EXPECT_LT(gold, 100000);

    TapAndWait(town, PlaceOf(second));
    // The long press deletes the whole kind. Nothing is made again, so the gold stays as it is and
    // both slots become free.
    town.Hold(PlaceOf(GAME_EVENT_TOUCH_DELETE), 1.2f);
    town.Seconds(0.5f);
    EXPECT_EQ(ItemsIn(INVENTORY), ItemList{ meat });
    EXPECT_EQ(town.Player().gold, gold);
    EXPECT_EQ(tavern->reproductionSlotsUsed, 0);
}

TEST_F(Shelf, RingIsNotSetOffByTheFingerThatOpenedIt)
{
    InventoryItemData* beer = Beer();
    Open();
    const Vector2 lowerEdge = PlaceOf(beer) - Vector2{ 0.0f, 75.0f }; // where the dustbin comes to stand
    // The ring opens under the finger while it is held down. Letting go over the dustbin must not
    // delete the beer.
    town.Hold(lowerEdge, 2.5f);
    town.Seconds(0.3f);
    EXPECT_TRUE(Game().currentInfoTouchElement);
    town.PressBack();
    town.Seconds(0.3f);
    EXPECT_TRUE(Game().IsMenuForgeActive());

    // The taps come 0.15 seconds apart, so some of them fall where the dustbin appears while the
    // ring opens.
    for (int tap = 0; tap < 4; ++tap)
    {
        town.Tap(lowerEdge);
        town.Seconds(0.15f);
    }
    town.Seconds(0.5f);
    EXPECT_EQ(ItemsIn(INVENTORY), ItemList{ beer });
}

TEST_F(Shelf, TheBinTakesNoQuickTapMeantForTheItemThatItCovers)
{
    // Ten beers fill the shelf, so there is a second row and the search below finds an item. A
    // smaller y is further down.
    for (int i = 0; i < 10; ++i)
        Beer();
    Open();
    const ItemList beers = ItemsIn(INVENTORY);
    const Vector2 first = PlaceOf(beers.front());
    const auto below = std::ranges::find_if(beers, [&](auto* beer) { return PlaceOf(beer).y < first.y; });
    town.Tap(first);
    town.Seconds(0.2f);
    // A quick tap 0.2 seconds after the ring was opened was meant for the lower item, so the bin
    // that covers it has to ignore it. The slower tap further down does delete one.
    town.Hold(PlaceOf(*below), 0.2f);
    town.Seconds(0.3f);
    EXPECT_EQ(ItemsIn(INVENTORY), beers);
    TapAndWait(town, PlaceOf(GAME_EVENT_TOUCH_DELETE));
    EXPECT_EQ(ItemsIn(INVENTORY).size(), 9u);
}

TEST_F(Shelf, ADoubleClickThatClosesABubbleBuysNoPlaceBehindIt)
{
    Open();
    const int gold = town.Player().gold;
    // Free places were left out at first. With three owned places the plus tile is there to be
    // tapped.
    tavern->inventorySlotsSize = 3;
    town.Seconds(0.5f);
    const SceneObject* plus = GridOf(INVENTORY).sceneObject->GetInChildren<AdditionalItemSlot>()->sceneObject;
    const Vector2 place = PlaceOf(*plus) + Vector2{ 60.0f, 60.0f };
    // The bubble is opened from the very place of the plus, so a tap that closes it is also a tap
    // on the tile behind.
    InfoTouchText::Open("OPTIONS", "SERVICE_EMAIL", place.x, place.y);
    town.Seconds(0.5f);
    // The first tap closes the bubble, and the second follows at once as in a double click. It
    // must not buy, while the later third tap does.
    town.Tap(place);
    TapAndWait(town, place);
    EXPECT_FALSE(Game().currentInfoTouchText);
    EXPECT_EQ(town.Player().gold, gold);
    TapAndWait(town, place);
    EXPECT_LT(town.Player().gold, gold);
}

TEST_F(Shelf, RingStaysWithItsItemAndGoesWithIt)
{
    InventoryItemData* meat = town.Stock(tavern, FOOD_MEAT);
    // Held by a Ref because the tavern drops the beer below while the ring still belongs to it.
    const Ref<InventoryItemData> beer = Beer();
    Open();
    TapAndWait(town, PlaceOf(beer));
    // The meat vanishes and the beer moves up into the gap, so the ring has to move along with it.
    meat->stackSize = 0;
    town.Seconds(1.0f);
    EXPECT_EQ(PlaceOf(GAME_EVENT_TOUCH_DELETE).x, PlaceOf(beer).x);

    tavern->DiscardItem(beer);
    // Arrives after the item is gone and before the game has made another step, so it must not use
    // up a slot.
    SendEvent(GAME_EVENT_TOUCH_REPRODUCE, brewer);
    town.Seconds(0.3f);
    EXPECT_EQ(tavern->reproductionSlotsUsed, 0);
    EXPECT_FALSE(town.engine->scene.Find<InfoTouchElement>());
}

TEST_F(Shelf, RatsAndWoundedGuardsOfABossStay)
{
    BuildingData* dungeon = town.Build(DUNGEON_1);
    InventoryItemData *rat = town.Stock(dungeon, MONSTER_RAT), *fresh = town.Stock(dungeon, MONSTER_ORC),
                      *wounded = town.Stock(dungeon, MONSTER_ORC);
    wounded->monsterHP *= 0.5f;
    // Set by hand, as the guard rule asks whether the dungeon has a boss and not who he is.
    dungeon->bossCount = 1;
    OpenMenu(town, dungeon);
    ScrollTo(town, INVENTORY);
    for (const InventoryItemData* stays : { rat, wounded })
    {
        TapAndWait(town, PlaceOf(stays));
        EXPECT_TRUE(RingButton(GAME_EVENT_TOUCH_INFO));
        EXPECT_FALSE(RingButton(GAME_EVENT_TOUCH_DELETE));
        // A second tap on the same item closes its ring, which makes room for the next one.
        TapAndWait(town, PlaceOf(stays));
        EXPECT_FALSE(Game().currentInfoTouchElement);
    }
    // Deletes the whole kind, but the wounded orc of the same kind has to stay.
    town.Hold(PlaceOf(fresh), 1.3f);
    town.Seconds(0.3f);
    TapAndWait(town, PlaceOf(GAME_EVENT_TOUCH_DELETE));
    EXPECT_EQ(ItemsIn(INVENTORY), (ItemList{ wounded, rat }));
}

TEST(ShelfInTown, FollowsTheTownWithoutAStaleTileOrAJump)
{
    LoadedGame game(City::Town("grown"));
    game.Seconds(30.0f);
    for (const BuildingType type : { TAVERN, DUNGEON_1 })
    {
        BuildingData* building = Game().buildingManager->GetBuildingByType(type);
        OpenMenu(game, building);
        ScrollTo(game, INVENTORY);
        const Vector2 shelf = PlaceOf(*GridOf(INVENTORY).sceneObject);
        // Counted to prove that the minute of play held sales or fights and customers who left.
        // Otherwise the checks in the loop could pass in a quiet building.
        int flights = 0, departures = 0;
        size_t customers = 0;
        for (int look = 0; look < 300; ++look)
        {
            game.Steps(2, 0.1f);
            flights += game.engine->scene.Find<AttackFX>() != nullptr;
            // Compares with the look before. The count starts at 0, so the first look can't be
            // taken for a departure.
            departures += building->customers.size() < customers;
            customers = building->customers.size();

            Game().Pause(); // for a step, in which the boxes catch up
            game.Steps(1);
            // The shelf keeps its own order, so only the content has to match that of the
            // building.
            ASSERT_TRUE(std::ranges::is_permutation(ItemsIn(INVENTORY), building->inventoryList, {}, {},
                                                    &Ref<InventoryItemData>::Get));
            // Goes one cell past the last customer, where a tile that was left behind would show.
            // The second condition keeps it within the grid when every place is taken.
            for (size_t cell = 0; cell <= building->customers.size() && cell < GridOf(CUSTOMERS).itemList.size();
                 ++cell)
            {
                const SceneObject* tile = GridOf(CUSTOMERS).itemList[cell].item;
                ASSERT_EQ(tile ? tile->Get<ItemCustomer>()->Record() : nullptr,
                          cell < building->customers.size() ? building->customers[cell].Get() : nullptr);
            }
            // The customers' box may change, but the shelf must not move under the player's
            // finger.
            ASSERT_EQ(PlaceOf(*GridOf(INVENTORY).sceneObject), shelf);
            Game().Resume();
        }
        EXPECT_GT(flights, 0);
        EXPECT_GT(departures, 0);
    }

    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1, true));
    // A ring is open while the save is loaded into the running game. It belongs to an item of the
    // old town and has to go with it.
    TapAndWait(game, PlaceOf(ItemsIn(INVENTORY).back()));
    ASSERT_TRUE(Game().currentInfoTouchElement);
    Game().triggerLoadSaveGame = true;
    Game().triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
    game.Seconds(1.0f);
    EXPECT_FALSE(game.engine->scene.Find<InfoTouchElement>());
    EXPECT_FALSE(game.engine->scene.Find<AttackFX>());
    // The building is looked up again, because loading replaces the objects and the old pointer
    // can't be used.
    BuildingData* loaded = Game().buildingManager->GetBuildingByType(TAVERN);
    OpenMenu(game, loaded);
    EXPECT_EQ(ItemsIn(INVENTORY).size(), loaded->inventoryList.size());
}

TEST(ShelfInTown, AHeroLeavesTheGameInTheMiddleOfASaleOrAFight)
{
    LoadedGame game(City::Town("grown"));
    game.Seconds(30.0f);
    for (const BuildingType type : { TAVERN, DUNGEON_1 })
    {
        BuildingData* building = Game().buildingManager->GetBuildingByType(type);
        OpenMenu(game, building);
        // Something is in flight and a customer is there to be taken away, which is the moment
        // this test needs.
        const auto isBusy = [&] { return game.engine->scene.Find<AttackFX>() && !building->customers.empty(); };
        for (int look = 0; look < 3000 && !isBusy(); ++look)
            game.Steps(1, 0.1f);
        ASSERT_TRUE(isBusy());

        // Ends because RemoveHero also takes the hero out of the building's list, so front() is
        // another one each time.
        while (!building->customers.empty())
            Game().heroManager->RemoveHero(building->customers.front());
        // Closed before the next step, so that no new customer fills the tiles that have to be
        // empty.
        building->isClosed = true;
        game.Steps(2);
        EXPECT_FALSE(GridOf(CUSTOMERS).sceneObject->GetInChildren<ItemCustomer>());
        // Gives whatever is still in flight time to land without the hero it belonged to.
        game.Seconds(2.0f);
        EXPECT_EQ(ItemsIn(INVENTORY).size(), building->inventoryList.size());
    }
}

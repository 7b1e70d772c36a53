/*
 * Plays the start of a town as a player would: buy a plot, hire, produce, save and load, invite a
 * hero, collect the gold and move goblins into the dungeon. Mayor wraps the screens into such
 * steps, and the test strings them together, reading the game's data only to find things and to
 * check results. The order matters, as each step needs what the one before it left behind: a
 * workplace needs its building, an order needs an employee, and the dungeon needs the goblins from
 * the farm.
 */
#include "city/screens/MenuComponentInfoHeader.h"
#include "city/screens/MenuForge.h"
#include "core/player/PlayerData.h"
#include "employees/screens/ComponentEmployee.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "items/InventoryItemData.h"
#include "support/City.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

#include <functional>

namespace
{
using enum BuildingType;

/// Changes nothing but by taps.
struct Mayor : City
{
    // A building's menu must be open and must hold a box of that kind, as the result is
    // dereferenced at once.
    MenuBaseComponent& BoxOf(MenuElements kind) const { return *Game().menuBuilding->Get<MenuForge>()->GetBox(kind); }

    // Asks before each step of 0.1 seconds and once more at the end, so a condition that comes
    // true in the very last step still counts. With 20 seconds that makes about 200 steps.
    bool WaitUntil(const std::function<bool()>& isDone, float seconds)
    {
        for (; seconds > 0.0f && !isDone(); seconds -= 0.1f)
            Steps(1, 0.1f);
        return isDone();
    }

    /// Turns the wheel until it lies clear of the bottom bar.
    void ScrollToAndTap(const Component& thing, Vector2 place = { 32.0f, 32.0f })
    {
        // Gives up after 20 turns and taps anyway, so a thing that can't be scrolled higher
        // doesn't hang the test.
        for (int turn = 0; turn < 20 && thing.sceneObject->WorldPosition().y < 320.0f; ++turn)
        {
            Wheel({ 540.0f, 900.0f }, -1.0f);
            // The list needs time to come to rest, or the loop would judge a position that is
            // still changing.
            Seconds(1.2f);
        }
        TapOn(thing, place);
    }

    // The building isn't chosen here but taken as offered. The test relies on getting a
    // POTION_SHOP on the city plot and a GOBLIN_FARM outside.
    void Build(const BuildingData& plot)
    {
        Enter(plot);
        TapText(GetText("BUY_FOR"));
        Seconds(4.0f);
    }

    ComponentEmployee& Workplace() const
    {
        return *BoxOf(MenuElements::EMPLOYEES).sceneObject->GetInChildren<ComponentEmployee>();
    }

    void Staff()
    {
        ScrollToAndTap(*Workplace().employeeButton);
        Seconds(1.0f);
        if (!Game().showEmployeeSelectMenu)
            return; // there was only one
        TapText(GetText("ASSIGN_EMPLOYEES"));
        Seconds(1.0f);
    }

    void Produce(int orders)
    {
        // The button is looked up and scrolled to afresh for each order, so a list that moved
        // after the last tap does no harm.
        for (int order = 0; order < orders; ++order)
            ScrollToAndTap(*Workplace().actionButtonList.at(0), {});
    }

    void Leave()
    {
        TapText(GetText("TAB_MY_VILLAGE"));
        Seconds(1.0f);
    }

    void Invite()
    {
        TapText(GetText("INVITE"));
        // A failed ASSERT leaves only this method. The test goes on, but is marked as failed.
        ASSERT_TRUE(WaitUntil([] { return Game().showHeroSelectOverlay; }, 20.0f));
        // Goes round the six cards up to four times: tap 7 hits card 1 again. The overlay is
        // tested once more after the wait, because it may have closed in the meantime.
        for (int card = 0; card < 24 && Game().showHeroSelectOverlay; ++card)
        {
            Seconds(1.5f);
            if (Game().showHeroSelectOverlay)
                Tap(Game().heroSelectOverlay->Get<HeroSelectOverlay>()->GetCardCenter(card % 6));
        }
    }
};
}

TEST(RunningTheTown, FromEmptyPlotsToGoldAndAStockedDungeonByTapsAlone)
{
    Mayor mayor;
    mayor.Build(*Game().buildingManager->GetFreeCitySpace());
    mayor.Enter(mayor.Find(POTION_SHOP));
    mayor.TapOn(*Game().menuBuilding->GetInChildren<MenuComponentInfoHeader>()->addButton); // no points, no save
    mayor.Staff();
    ASSERT_TRUE(mayor.Find(POTION_SHOP).employees[0]);
    mayor.Produce(2);
    ASSERT_EQ(mayor.Find(POTION_SHOP).inventoryList.size(), 2u);

    mayor.Close();
    mayor.Restart();
    mayor.Load();
    mayor.Seconds(4.0f);
    ASSERT_TRUE(Game().buildingManager->GetBuildingByType(POTION_SHOP));
    // Bound only after the load, so that it refers to the shop of the loaded town.
    const BuildingData& shop = mayor.Find(POTION_SHOP);
    ASSERT_TRUE(shop.employees[0] && shop.inventoryList.size() == 2);

    mayor.Invite();
    ASSERT_TRUE(mayor.WaitUntil([&] { return shop.cachedGold > 0; }, 180.0f));
    const int purse = Game().playerData->gold, takings = shop.cachedGold;
    mayor.Tap(mayor.LookAt(City::PlaceOf(shop, 2.5f)));
    mayor.Seconds(2.0f);
    // At least, not exactly, as more gold may come in during the two seconds. With 500 in the
    // purse and takings of 30, anything from 530 is right.
    EXPECT_GE(Game().playerData->gold, purse + takings);

    mayor.Build(*Game().buildingManager->GetFreeOutsideSpace());
    const BuildingData& farm = mayor.Find(GOBLIN_FARM);
    mayor.Enter(farm);
    mayor.Staff();
    mayor.Produce(1);
    ASSERT_EQ(farm.inventoryList.size(), 1u);
    // Held by its own Ref, because the farm's list must be empty at the end and the same item must
    // then be found in the dungeon.
    const Ref<InventoryItemData> goblins = farm.inventoryList.front();
    mayor.Leave();

    BuildingData& dungeon = mayor.Find(DUNGEON_1);
    mayor.Enter(dungeon);
    const auto& monsters =
        *mayor.BoxOf(MenuElements::MONSTER_SELECT).sceneObject->GetInChildren<ComponentBaseItemList>();
    // The count is asked first, so that GetItem(0) isn't called on an empty list.
    ASSERT_TRUE(mayor.WaitUntil([&] { return monsters.CellCount() > 0 && monsters.GetItem(0); }, 120.0f));
    mayor.Seconds(1.0f);
    mayor.ScrollToAndTap(*monsters.GetItem(0)->Get<BaseItem>());
    EXPECT_EQ(goblins->currentLocation, &dungeon);
    EXPECT_TRUE(farm.inventoryList.empty());
}

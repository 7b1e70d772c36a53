/*
 * Drives the menu of a single building in whole towns: tests open it by a tap or directly, buy
 * points, slots and specials, and compare gold, points and the text on the screen. QuietShop first
 * stops trade and clears points, so that a change in gold or points can be put down to the
 * purchase under test. Purchases go in either as taps on buttons or as events sent straight to the
 * game, which also reaches offers that are off, already bought or out of view. SpecialRows, BarOf
 * and PointsOf turn the state of menu and building into values that can be compared.
 */
#include "buildings/Special.h"
#include "city/Building.h"
#include "city/screens/MenuComponentInfoHeader.h"
#include "city/screens/MenuComponentSpecial.h"
#include "city/screens/MenuForge.h"
#include "city/screens/SlotOffers.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/Toolkit.h"

#include <gtest/gtest.h>

#include <set>

namespace
{
using enum BuildingType;

MenuForge& Menu()
{
    return *Game().menuBuilding->Get<MenuForge>();
}

MenuComponentInfoHeader& Header()
{
    return static_cast<MenuComponentInfoHeader&>(*Menu().GetBox(MenuElements::INFO_HEADER));
}

/// From the top: S for a special, O for an offer, t for a teaser.
std::string SpecialRows()
{
    // The component list runs from the bottom up, so each letter goes in at the front: rows t, S,
    // O in the list give "t", "St" and then "OSt". A row of no known kind adds nothing.
    std::string rows;
    for (const auto& entry : Menu().GetBox(MenuElements::SPECIAL)->componentList)
    {
        const SceneObject& row = *entry.component->sceneObject;
        rows.insert(0, row.Get<ComponentSpecial>()         ? "S"
                       : row.Get<ComponentAvailableNow>()  ? "O"
                       : row.Get<ComponentAvailableSoon>() ? "t"
                                                           : "");
    }
    return rows;
}

void TapSpecial(City& city, int fromTop)
{
    Menu().contentY = 10'000.0f;
    city.Seconds(0.3f);
    const auto& rows = Menu().GetBox(MenuElements::SPECIAL)->componentList;
    // The last entry is the topmost one and isn't a special, hence the 2: of six entries, fromTop
    // 0 picks index 4 and fromTop 1 picks index 3.
    city.TapOn(*rows[rows.size() - 2 - fromTop].component, { 84.0f, 84.0f });
}

std::string BarOf(const BuildingData& building)
{
    return HUDManager::GetNumberText(building.levelXP) + " / " +
           HUDManager::GetNumberText(building.GetCurrentLevelMaxXP());
}

/// Nobody buys, and the city's level-up screen stays away.
BuildingData& QuietShop(City& city, BuildingType type, int level)
{
    BuildingData& shop = city.Find(type);
    shop.RemoveAllCustomers();
    shop.isClosed = true;
    shop.cachedGold = shop.levelXP = 0;
    shop.level = level;
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        building->RemoveAllItems();
    Game().playerData->cityLevel = 60;
    return shop;
}

/// The first button on the screen that buys this; null when there is none.
PurchaseDefaultButton* FindPurchase(EventType event, const SceneObject& root)
{
    // An object that is inactive or leaving takes its whole subtree out of the search, so a button
    // in a closing part isn't found. Otherwise the object's own button comes before those of its
    // children, depth first.
    if (!root.IsActive() || root.HasLeft())
        return nullptr;
    if (auto* button = root.Get<PurchaseDefaultButton>(); button && button->clickEvent == event)
        return button;
    for (const Ref<SceneObject>& child : root.Children())
        if (PurchaseDefaultButton* button = FindPurchase(event, *child))
            return button;
    return nullptr;
}

/// "+ 1,250 RP"
int NumberIn(std::string text)
{
    // Everything but digits goes, the thousands comma included, so the example becomes "1250". A
    // minus would be lost too, and a text without digits counts as 0.
    std::erase_if(text, [](char letter) { return letter < '0' || letter > '9'; });
    return text.empty() ? 0 : std::stoi(text);
}

/// All research points that the building has ever got.
int PointsOf(const BuildingData& building)
{
    // levelXP holds only the points within the current level, so those of the finished levels are
    // added: level 3 with 40 points gives 40 plus the needs of levels 1 and 2. The sum therefore
    // doesn't drop when a level-up starts the bar anew.
    int points = building.levelXP;
    for (int level = 1; level < building.level; ++level)
        points += building.GetXPForLevel(level);
    return points;
}

// Registers itself when it's made and counts from then on, so it has to exist before the action
// whose events it should see.
struct Counter : GameEventReceiver
{
    explicit Counter(EventType type) : type(type) { GameEventManager::instance->Register(this); }
    void OnEventReceived(const GameEvent& event) override { count += event.eventType == type; }

    EventType type;
    int count = 0;
};
}

TEST(BuildingMenu, EveryBuildingKeepsItsPlaceInTheList)
{
    City city(City::Town("grown"));
    city.Enter(city.Find(TAVERN));
    city.Drag({ 540, 600 }, { 540, 900 });
    city.Seconds(3.0f);
    const float place = Menu().contentY;
    ASSERT_GT(place, 0.0f);
    city.PressBack();
    city.Seconds(0.5f);

    city.Enter(city.Find(STATUE));
    EXPECT_EQ(Menu().contentY, 0.0f);
    EXPECT_TRUE(Menu().GetBox(MenuElements::SPECIAL)->hideMe);
    city.TapOn(*Header().exitButton);
    EXPECT_FALSE(Game().showMenuBuilding);

    city.Close();
    city.Restart();
    city.Load();
    Game().UpdateOrCreateBuildingMenu(&city.Find(TAVERN), true);
    city.Steps(2);
    EXPECT_EQ(Menu().contentY, place);
    EXPECT_EQ(SpecialRows(), "SSSSO") << "A prepared town keeps its specials over a restart";

    Menu().UpdateComponents(nullptr);
    city.Steps(2);
    EXPECT_EQ(Menu().contentHeight, 0.0f);
}

TEST(BuildingMenu, ADoubleClickOpensOrClosesItAndDoesNothingElse)
{
    City city(City::Town("grown"));
    BuildingData& shop = QuietShop(city, DUNGEON_4, 5); // far enough to the right
    const auto middleOf = [](const Component& button) {
        const Vector3 middle = button.sceneObject->ToWorld({ 32.0f, 32.0f, 0.0f });
        return Vector2{ middle.x, middle.y };
    };
    city.Enter(shop);
    // Both places are taken while the menu is open, because later they're touched as bare screen
    // points when the menu isn't there yet or has gone.
    const Vector2 add = middleOf(*Header().addButton), exit = middleOf(*Header().exitButton);
    city.TapOn(*Header().exitButton);
    city.Seconds(1.0f);

    const PlayerData& player = *Game().playerData;
    const int gold = player.gold, charges = player.sendUnicorn;
    const Vector2 door = City::PlaceOf(shop, 0.5f);
    for (const float held : { 0.05f, 0.5f }) // the second time
    {
        // Puts the shop's door right under the add button, as a place on the screen is
        // cityPosition plus the map place times the scale. With the button at x 900, the door at
        // 1200 and a scale of 0.5, cityPosition.x becomes 300, and 300 + 600 is 900 again.
        city.Map().cityPosition = add - door * city.Map().cityScale;
        city.Steps(1);
        // The map may refuse a position that would show its edge. The taps would then miss the
        // shop and the rest would prove nothing.
        ASSERT_NEAR(city.Map().ToMap(add.x, add.y).x, door.x, 1.0f);
        city.Tap(add);
        // The tap has opened the menu, so this second press falls on the add button. It must not
        // buy, whether it's short or held for half a second.
        city.Hold(add, held);
        EXPECT_TRUE(Game().showMenuBuilding);
        EXPECT_GT(player.gold, gold - 1000) << held;
        city.Drag({ 540, 600 }, { 540, 900 }, 0.1f);
        EXPECT_GT(Menu().contentY, 0.0f) << "It scrolls at once";
        Menu().contentY = Menu().scrollSpeed = 0.0f;

        city.Seconds(1.0f);
        city.Tap(exit);
        city.Hold(exit, held);
        city.Seconds(1.0f);
        EXPECT_FALSE(Game().showMenuBuilding);
        EXPECT_EQ(player.sendUnicorn, charges) << held;
    }
}

TEST(BuildingMenu, TheTownGoesOnBehindItAndTheListStaysStill)
{
    City city(City::Town("grown"));
    city.Enter(city.Find(DUNGEON_1));
    MenuBaseComponent& specials = *Menu().GetBox(MenuElements::SPECIAL);
    const MenuBaseComponent& customers = *Menu().GetBox(MenuElements::CUSTOMERS);
    Menu().contentY = Menu().contentHeight - specials.GetHeight() - 500.0f;
    city.Steps(2);
    const float place = specials.sceneObject->WorldPosition().y, heightBefore = customers.GetHeight();

    for (int step = 0; step < 100; ++step)
    {
        // Ten events in a hundred steps, at 0, 10 and so on up to 90. The place is checked after
        // each step, so that a jump of a single frame is caught.
        if (step % 10 == 0)
            SendEvent(GAME_EVENT_ADD_CUSTOMER_SLOT); // the last one takes the price line away
        city.Steps(1);
        ASSERT_NEAR(specials.sceneObject->WorldPosition().y, place, 1.0f) << step;
    }
    // Without a change in height the list would have had no reason to move.
    EXPECT_NE(customers.GetHeight(), heightBefore);

    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    // The load is only requested here and happens during the steps that follow. It replaces the
    // buildings, so the menu must point to the dungeon of the loaded town afterwards.
    Game().triggerLoadSaveGame = true;
    Game().triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
    city.Seconds(1.0f);
    EXPECT_FALSE(Game().showMenuBuilding);
    EXPECT_EQ(Menu().data, &city.Find(DUNGEON_1));
}

TEST(BuildingMenu, BoughtPointsAreCountedUpAndOpenTheNextSpecial)
{
    City city(City::Town("small"));
    BuildingData& shop = QuietShop(city, POTION_SHOP, 1);
    int& gold = Game().playerData->gold;
    // Enough for the whole first level and one tenth of the second. If they took 1,000 and 2,000
    // points, the gold would be 1,200: ten taps at 100 fill level 1, and a single one at 200
    // empties the purse.
    gold = shop.GetXPForLevel(1) + shop.GetXPForLevel(2) / 10;
    city.Enter(shop);
    EXPECT_EQ(SpecialRows(), "t");
    const Counter levels(GAME_EVENT_VISUAL_HOUSE_LVL_UP);

    const auto pay = [&] {
        const int before = gold;
        city.TapOn(*Header().addButton);
        return before - gold;
    };
    const int price = Header().addButton->costs;
    for (int tap = 0; tap < 10; ++tap)
        EXPECT_EQ(pay(), price) << "at tap " << tap;
    for (int tap = 0; tap < 10; ++tap, city.Seconds(0.2f))
        EXPECT_EQ(pay(), 0) << "Whoever taps on hasn't seen what the next level's points cost";
    city.Seconds(1.0f);
    EXPECT_EQ(pay(), shop.GetBuyXPProgressPrice());
    EXPECT_EQ(pay(), 0) << "There's no gold left";
    city.Seconds(2.0f);
    EXPECT_EQ(gold, 0);
    EXPECT_EQ(shop.level, 2);
    EXPECT_EQ(levels.count, 1);
    EXPECT_TRUE(city.Shows(BarOf(shop)));
    EXPECT_EQ(SpecialRows(), "Ot");

    shop.level = 7; // levels that the bar skips leave no teaser behind
    SendEvent(GAME_EVENT_UPDATE_HOUSE_XP_BAR, Box(1));
    city.TapOn(*Header().addButton);
    EXPECT_TRUE(city.Shows(GetText("INFO_PURCHASE_GOLD_MISSING"))) << "A new price doesn't keep that back";
    city.Seconds(1.0f);
    EXPECT_EQ(SpecialRows(), "OOOt");
}

TEST(BuildingMenu, AtTheHighestLevelOnlyThePointsThatFitArePaid)
{
    City city(City::Town("grown"));
    BuildingData& castle = QuietShop(city, CASTLE, city.Find(CASTLE).GetMaxLevel());
    const int price = castle.GetBuyXPProgressPrice(), room = price / 2;
    // Leaves room for exactly half a purchase, as points stop one short of the level's maximum.
    // With a maximum of 10,000 and a price of 500, room is 250 and levelXP starts at 9,749.
    castle.levelXP = castle.GetCurrentLevelMaxXP() - 1 - room;
    Game().playerData->gold = price;
    city.Enter(castle);
    EXPECT_TRUE(city.Shows(GetText("MAX")));
    city.TapOn(*Header().addButton);
    EXPECT_EQ(Game().playerData->gold, price) << "The button is off";

    SendEvent(GAME_EVENT_BUY_HOUSE_XP, &castle); // a tap while the bar was still counting
    city.Steps(2);
    EXPECT_EQ(Game().playerData->gold, price - room);

    BuildingData& shop = QuietShop(city, TAVERN, city.Find(TAVERN).GetMaxLevel());
    shop.levelXP = shop.GetCurrentLevelMaxXP() - 1 - 77;
    shop.inventorySlotsSize = 10;
    Game().playerData->SetGold(1'000'000);
    Game().UpdateOrCreateBuildingMenu(&shop, true);
    city.Seconds(1.0f);
    EXPECT_TRUE(city.Shows("77 RP"));
    // The slot's points are cut to the 77 that still fit, and the next slot offered then has 0 to
    // give.
    SendEvent(GAME_EVENT_ADD_INVENTORY_SLOT);
    city.Steps(3);
    EXPECT_TRUE(city.Shows("+ 77 RP") && city.Shows("0 RP"));
    EXPECT_EQ(shop.levelXP, shop.GetCurrentLevelMaxXP() - 1);
}

TEST(BuildingMenu, EveryPurchaseTakesAndGivesWhatItsButtonShows)
{
    City city(City::Town("grown"));
    int& gold = Game().playerData->gold;
    int bought = 0;
    for (const BuildingType type : { TAVERN, DUNGEON_1, GOBLIN_FARM })
        for (const int belowTop : { 17, 10, 1, 0 })
        {
            BuildingData& building = QuietShop(city, type, city.Find(type).GetMaxLevel() - belowTop);
            // Close to the end of a level, so that purchases cross into the next one or, at the
            // highest level, run into the limit.
            building.levelXP = building.GetCurrentLevelMaxXP() - 1000;
            building.RemoveAllEmployees();
            building.inventorySlotsSize = building.customerSlotsSize = 4;
            building.employeeSlotsSize = 1;
            building.specialPurchased.fill(false);
            Game().UpdateOrCreateBuildingMenu(&building, true);
            for (int purchase = 0; purchase < 20; ++purchase)
            {
                constexpr EventType EVENTS[] = { GAME_EVENT_ADD_INVENTORY_SLOT, GAME_EVENT_BUY_HOUSE_XP,
                                                 GAME_EVENT_ADD_CUSTOMER_SLOT, GAME_EVENT_ADD_SPECIAL,
                                                 GAME_EVENT_ADD_EMPLOYEE_SLOT };
                // Refilled before each purchase, so what was paid is simply the difference to
                // 9,000,000. The step lets the menu take in the new amount.
                gold = 9'000'000;
                city.Steps(1);
                const EventType event = EVENTS[purchase % std::size(EVENTS)];
                const PurchaseDefaultButton* button = FindPurchase(event, *Game().menuBuilding);
                if (!button || button->currency != Currency::GOLD)
                    continue;
                // Read before the event goes out, as the purchase may change or remove the button.
                const int price = button->costs, before = PointsOf(building);
                const int points = NumberIn(button->sceneObject->GetInChildren<TextRenderer>()->GetText());
                SendEvent(event, button->clickEventObject, button->clickEventObjectOpt);
                city.Steps(1);
                const int paid = 9'000'000 - gold;
                if (paid == 0) // the building's level is too low
                    continue;
                ++bought;
                EXPECT_EQ(paid, price) << building.GetBuildingName() << " " << building.level << ", event " << event;
                EXPECT_EQ(PointsOf(building) - before, points)
                    << building.GetBuildingName() << " " << building.level << ", event " << event;
            }
        }
    EXPECT_GT(bought, 100);
}

TEST(BuildingMenu, ManyWaitingHonorPointsAnnounceOneLevel)
{
    City city(City::Town("grown"));
    BuildingData& statue = QuietShop(city, STATUE, 1);
    Game().achievementManager->statueLevel = 1;
    // The first level takes 500 of the 3,000 and 2,500 are left, which is more than the 2,000 of
    // the next. Still just one level-up may be announced, and the bar stays overfull at 2,500 /
    // 2,000.
    Game().achievementManager->storedHonorPoints = 3000; // enough for two
    city.Steps(1);
    const Counter levels(GAME_EVENT_VISUAL_STATUE_LVL_UP);
    city.Enter(statue);
    EXPECT_TRUE(city.Shows("0 (+3,000) / 500"));
    city.Seconds(10.0f);
    EXPECT_EQ(levels.count, 1);
    EXPECT_TRUE(city.Shows("2,500 / 2,000"));

    statue.levelXP = 100;
    city.Seconds(3.0f);
    EXPECT_TRUE(city.Shows("100 / 2,000")) << "What is spent is counted down";
}

TEST(BuildingMenu, ASpecialIsPaidOnce)
{
    City city(City::Town("small"));
    BuildingData& shop = QuietShop(city, POTION_SHOP, 4);
    const int price = shop.specialSlotsAvailablePriceLookUp[1];
    Game().playerData->gold = 20 * price;
    city.Enter(shop);
    TapSpecial(city, 1);
    // The events go past the buttons. If they were charged as well, 17 prices would be left of the
    // 20 instead of 19.
    for (const int slot : { 1, 2 }) // bought already, and not open yet
        SendEvent(GAME_EVENT_ADD_SPECIAL, &shop, Box(slot));
    city.Seconds(3.0f);
    EXPECT_EQ(Game().playerData->gold, 19 * price);
    EXPECT_EQ(shop.levelXP, price / 2);
    EXPECT_TRUE(shop.specialPurchased[1]);
    EXPECT_EQ(SpecialRows(), "OSt");
}

TEST(BuildingMenu, SpecialsAreSwitchedAndFired)
{
    City city(City::Town("grown"));
    int switched = 0, fired = 0;
    for (const BuildingType type : { TAVERN, DUNGEON_1, GOBLIN_FARM })
        for (int slot = 0; slot < 4; ++slot)
        {
            BuildingData& building = QuietShop(city, type, 10);
            const Special& special = *building.specials[slot];
            building.specialFunctionCooldown = 0;
            Game().UpdateOrCreateBuildingMenu(&building, true);
            TapSpecial(city, slot);
            const bool isEvent = IsEventStyle(special.specialFunctions.front()->style);
            EXPECT_EQ(Game().showMenuBuilding, !isEvent);
            fired += isEvent && building.building->buildingSpecialActivate;
            // Turn 0 taps a special that's already waiting, turn 1 one whose waiting was called
            // off. Both must end with it waiting and the menu closed. For the other styles the
            // loop doesn't run at all.
            for (int turn = 0; isEvent && turn < 2; ++turn)
            {
                if (turn == 1) // the player has tapped the street, and wants it after all
                    Game().buildingManager->RemoveSpecialAndLockButton();
                Game().UpdateOrCreateBuildingMenu(&building, true);
                TapSpecial(city, slot);
                city.Seconds(1.5f);
                EXPECT_TRUE(building.building->buildingSpecialActivate) << "It goes on waiting";
                EXPECT_FALSE(Game().showMenuBuilding);
            }
            if (special.specialFunctions.size() < 2)
                continue;
            ++switched;
            EXPECT_EQ(building.specialFunctionSelected[slot], 1);
            EXPECT_TRUE(city.Shows(special.specialFunctions[1]->description));
        }
    // Both kinds must have turned up, or checks in the loop would have passed by not being
    // reached.
    EXPECT_GT(switched, 0);
    EXPECT_GT(fired, 0);
}

TEST(BuildingMenu, ThePadlockClosesAllButADungeonWithABoss)
{
    City city(City::Town("grown"));
    BuildingData& dungeon = city.Find(DUNGEON_2);
    city.Enter(dungeon);
    city.TapOn(*Header().lockButton);
    EXPECT_TRUE(dungeon.isClosed);

    city.TapOn(*Header().buildingButton);
    city.Seconds(0.5f);
    city.TapText(GetText("BUILDING_UNLOCK_DUNGEON"));
    city.Seconds(0.5f);
    EXPECT_FALSE(dungeon.isClosed || Game().showBuildingCard || Game().IsPaused());

    dungeon.bossCount = 1;
    city.TapOn(*Header().lockButton);
    EXPECT_FALSE(dungeon.isClosed);
}

TEST(BuildingMenu, TheHandShowsTheFreeCellThatTheTutorialAsksFor)
{
    City city(City::Town("small"));
    Game().UpdateOrCreateBuildingMenu(&city.Find(TAVERN), true);
    // The first case is the one that gets the hand. Each of the others differs from it in one
    // respect: the price, the event or the building.
    struct Case
    {
        BuildingType type;
        EventType event;
        int price;
        bool hasHand;
    };
    for (const Case& c : { Case{ TAVERN, GAME_EVENT_ADD_INVENTORY_SLOT, 0, true },
                           { TAVERN, GAME_EVENT_ADD_INVENTORY_SLOT, 50, false },
                           { TAVERN, GAME_EVENT_ADD_CUSTOMER_SLOT, 0, false },
                           { DUNGEON_1, GAME_EVENT_ADD_INVENTORY_SLOT, 0, false } })
    {
        auto& cell = city.engine->scene.Create()->Add<AdditionalItemSlot>();
        cell.Create(c.event, &city.Find(c.type), 1, c.price, 10, 128.0f, 128.0f, 1.0f, 50.0f);
        Game().tutorialManager->currentTutorialPointer = TutorialPointer::POINT_TO_TAVERN_EXPAND_INVENTORY;
        // A step of no length is enough for the cell to read the pointer set just before. Taking
        // the hand away needs time, hence the second below.
        cell.OnStep(0.0f);
        EXPECT_EQ(cell.sceneObject->GetInChildren<TutorialPointerHand>() != nullptr, c.hasHand);
        Game().tutorialManager->currentTutorialPointer = TutorialPointer::NONE;
        city.Seconds(1.0f);
        EXPECT_FALSE(cell.sceneObject->GetInChildren<TutorialPointerHand>());
    }
}

TEST(BuildingMenu, TheHandShowsCheapCellsWhileThePlayerCanPayThem)
{
    City city(City::Town("small"));
    Game().questManager->CreateTutorialQuest(TutorialEvent::TUTORIAL_BUILD_TAVERN);
    // 299 still gets a hand and 300 no longer does. isSolved chooses how the hand is made to
    // leave: the tutorial moves on, or the gold runs out.
    for (const auto& [price, isSolved] : { std::pair{ 299, false }, { 299, true }, { 300, false } })
    {
        auto& cell = city.engine->scene.Create()->Add<AdditionalItemSlot>();
        cell.Create(GAME_EVENT_ADD_CUSTOMER_SLOT, &city.Find(TAVERN), 1, price, 10, 128.0f, 128.0f, 1.0f, 50.0f);
        Game().tutorialManager->currentTutorialPointer = TutorialPointer::POINT_TO_IMPROVE_BUILDINGS;
        Game().playerData->gold = price;
        cell.OnStep(0.0f);
        EXPECT_EQ(cell.sceneObject->GetInChildren<TutorialPointerHand>() != nullptr, price < 300);
        if (isSolved)
            Game().tutorialManager->currentTutorialPointer = TutorialPointer::NONE;
        else
            Game().playerData->gold = 0;
        city.Seconds(0.5f);
        EXPECT_FALSE(cell.sceneObject->GetInChildren<TutorialPointerHand>());
    }
}

TEST(BuildingMenu, EveryTypeFitsFullAndEmpty)
{
    InEverySize(
        [](ScreenCheck& check) {
            GameManager& game = Game();
            const PauseHold still; // no coins fly over the texts
            std::set<BuildingType> seen;
            // Works on a copy of the list, so that buildings made or removed in the loop can't
            // disturb it.
            for (const Ref<BuildingData>& full : std::vector(game.buildingManager->buildingList))
            {
                // insert reports false for a type that was there before, so each type is looked at
                // once, with its first building in the list.
                if (full->bGroup == BuildingGroup::EMPTY || !seen.insert(full->bType).second)
                    continue;
                const std::string name = std::to_string(static_cast<int>(full->bType));
                game.UpdateOrCreateBuildingMenu(full, true);
                check.Look("full" + name, game.menuBuilding);
                game.CreateBuildingCard(full, 0, false, true);
                check.Look("card" + name, game.buildingCard);
                SendEvent(GAME_EVENT_STATIC_OVERLAY_MENU_KILL);
                check.game.Steps(3);

                const Ref<BuildingData> empty = game.buildingManager->CreateBuildingDataByType(full->bType);
                empty->Init();
                game.UpdateOrCreateBuildingMenu(empty, true);
                check.Look("empty" + name, game.menuBuilding);
                // The menu goes back to the full building before the reference to the empty one
                // ends with this round.
                game.UpdateOrCreateBuildingMenu(full, true);
            }
        },
        "grown");
}

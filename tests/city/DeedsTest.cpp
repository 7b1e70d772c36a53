/*
 * Checks that building, buying slots, using the ring on items and storing a building solve quest
 * tasks, count up hints and move the tutorial on. The tests share one pattern: a state is put
 * straight into the managers behind Game(), the deed is done through City or SendEvent, some game
 * time passes, and then the task, the hint counter or the tutorial is read. Await prepares the
 * quest side and TimesFollowed reads the hint side. Hint counters add up within a test, so a check
 * also sees the deeds done before it.
 */
#include "city/screens/ItemBuildingSelect.h"
#include "items/ShelfHelp.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

// What the player does in the town's menus is heard by the missions, the tutorial and the hints.

using enum BuildingType;
using enum HintType;
using enum QuestTrigger;

namespace
{
/// The only task of the only quest waits for that.
Ref<QuestTask> Await(QuestTrigger trigger)
{
    const auto quest = Make<QuestData>();
    const auto task = Make<QuestTask>();
    task->questParent = quest;
    task->questTrigger = trigger;
    quest->isActive = true;
    quest->tasks = { task };
    // The slots are replaced, not extended, so a quest from an earlier call can't be mistaken for
    // this one. The returned Ref keeps the task readable even if the manager drops the quest.
    Game().questManager->slots = { quest };
    return task;
}

// Gives the counter of the first hint of that type, or -1 if there is none. A missing hint can't
// pass for a followed one: -1 before and -1 after fails the check for before + 1, which is 0.
int TimesFollowed(HintType type)
{
    for (const Ref<HintData>& hint : Game().hintManager->hints)
        if (hint->hintType == type)
            return hint->done;
    return -1;
}

void BuildByTaps(City& city, BuildingType type)
{
    BuildingManager& buildings = *Game().buildingManager;
    std::vector<BuildingType> inCity;
    BuildingManager::AddAllCityBuildingTypes(inCity);
    // Filled up again on each call, so the price of one building can't keep the next from being
    // bought.
    Game().playerData->gold = 100'000'000;
    // The menu is opened for a free plot of the right kind: a type that is missing from inCity
    // gets a plot outside the city.
    Game().CreateBuildingSelectMenu(
        0, 0, std::ranges::count(inCity, type) > 0 ? buildings.GetFreeCitySpace() : buildings.GetFreeOutsideSpace());
    city.Seconds(1.1f);
    // A cell may be empty, so its item is tested before use. The tap picks the card, and the event
    // after the loop completes the choice.
    for (const auto& cell : Game().buildingSelect->GetInChildren<ComponentBaseItemList>()->itemList)
        if (cell.item && cell.item->Get<ItemBuildingSelect>()->buildingData->bType == type)
            city.TapOn(*cell.item->Get<ItemBuildingSelect>());
    SendEvent(GAME_EVENT_SELECT_BUILDING);
    city.Seconds(0.5f);
}
}

TEST(Deeds, BuildingIsHeard)
{
    City city;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 40;
    for (const auto& [type, trigger] : { std::pair{ POTION_SHOP, TUTORIAL_BUILD_POTION_SHOP },
                                         { GOBLIN_FARM, TUTORIAL_BUILD_GOBLIN_FARM },
                                         { JUNK_FACTORY, TUTORIAL_BUILD_JUNK_FACTORY },
                                         { TAVERN, TUTORIAL_BUILD_TAVERN },
                                         { ARMOR_SMITH, TUTORIAL_BUILD_ARMOR_SMITH } })
    {
        // The task is put in place just before the build, so an earlier building can't have solved
        // it.
        const Ref<QuestTask> task = Await(trigger);
        BuildByTaps(city, type);
        EXPECT_TRUE(task->isSolved) << static_cast<int>(type);
    }

    // Read after the first five buildings, so the 100 dark seeds checked below must come from the
    // eight that follow.
    const int seeds = player.darkSeeds;
    // The first loop has already built a TAVERN, so the last row builds a second one, and that
    // must count for HINT_MULTIPLE_BUILDINGS.
    for (const auto& [type, hint] : { std::pair{ GRAVEYARD, HINT_GRAVEYARD },
                                      { WEAPON_SMITH, HINT_WEAPON_SMITH },
                                      { TEMPLE, HINT_TEMPLE },
                                      { TRAINER, HINT_TRAINER },
                                      { CASTLE, HINT_CASTLE },
                                      { STATUE, HINT_STATUE },
                                      { BOTANIST, HINT_BOTANIST },
                                      { TAVERN, HINT_MULTIPLE_BUILDINGS } })
    {
        const int before = TimesFollowed(hint);
        BuildByTaps(city, type);
        EXPECT_EQ(TimesFollowed(hint), before + 1) << static_cast<int>(type);
    }
    EXPECT_EQ(player.darkSeeds, seeds + 100);
    EXPECT_TRUE(
        Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_BOTANIST_BUILT));
}

TEST(Deeds, BuyingSlotsIsHeard)
{
    struct Case
    {
        BuildingType type;
        EventType event;
        QuestTrigger trigger;
        // Set as the current pointer before the purchase. Afterwards it must have changed, no
        // matter to what.
        TutorialPointer hand;
    };
    // clang-format off
    constexpr Case CASES[] = {
        { TAVERN,    GAME_EVENT_ADD_INVENTORY_SLOT, TUTORIAL_IMPROVE_TAVERN_INVENTORY,     TutorialPointer::POINT_TO_TAVERN_EXPAND_INVENTORY },
        { TAVERN,    GAME_EVENT_ADD_CUSTOMER_SLOT,  TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT, TutorialPointer::POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT },
        { DUNGEON_1, GAME_EVENT_ADD_INVENTORY_SLOT, TUTORIAL_IMPROVE_DUNGEON_INVENTORY,    TutorialPointer::POINT_TO_DUNGEON_EXPAND_INVENTORY },
    };
    // clang-format on
    City city(City::Town("small"));
    Game().playerData->cityLevel = 40;
    Game().playerData->gold = 100'000;
    city.Find(TAVERN).level = city.Find(DUNGEON_1).level = 10;
    for (const Case& wanted : CASES)
    {
        // The event names no building. GAME_EVENT_ADD_INVENTORY_SLOT must solve the tavern's task
        // in the first row and the dungeon's in the third, so the menu opened here makes the
        // difference.
        OpenMenu(city, &city.Find(wanted.type));
        const Ref<QuestTask> task = Await(wanted.trigger);
        Game().tutorialManager->currentTutorialPointer = wanted.hand;
        SendEvent(wanted.event);
        city.Steps(2);
        EXPECT_TRUE(task->isSolved);
        EXPECT_NE(Game().tutorialManager->currentTutorialPointer, wanted.hand);
    }
    // Two slot events went to the tavern, but the hint counts just one of them: more room for
    // items is not more room for customers.
    EXPECT_EQ(TimesFollowed(HINT_FULL_TAVERN), 1) << "It has room for four now";

    city.Find(DUNGEON_1).customerSlotsSize = 2;
    OpenMenu(city, &city.Find(DUNGEON_1));
    SendEvent(GAME_EVENT_ADD_CUSTOMER_SLOT);
    city.Steps(2);
    EXPECT_EQ(TimesFollowed(HINT_FULL_DUNGEON), 1);
}

TEST(Deeds, TheRingAndTheCardAreHeard)
{
    City city(City::Town("small"));
    BuildingData& tavern = city.Find(TAVERN);
    tavern.isClosed = true;
    // Emptied so that TUTORIAL_CONDITION_REPRODUCE, checked at the end, must be reached by this
    // test and not by the loaded town.
    Game().tutorialManager->tutorialConditionReached.clear();
    OpenMenu(city, &tavern);
    ScrollTo(city, MenuElements::INVENTORY);
    UseRing(city, PlaceOf(tavern.inventoryList.front()), GAME_EVENT_TOUCH_REPRODUCE);
    // The place of the front item is asked for again, as the first use of the ring may have
    // changed the list.
    UseRing(city, PlaceOf(tavern.inventoryList.front()), GAME_EVENT_TOUCH_DELETE);
    tavern.isClosed = false;
    Game().CreateBuildingCard(&tavern, 0, false, true);
    city.Seconds(0.5f);
    city.TapText(GetText("BUILDING_STORE_BUILDING"));
    city.Steps(3);

    for (const HintType hint : { HINT_REPRODUCE_ITEMS, HINT_DELETE_ITEMS, HINT_STORE_BUILDING })
        EXPECT_EQ(TimesFollowed(hint), 1) << static_cast<int>(hint);
    EXPECT_TRUE(Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_REPRODUCE));
}

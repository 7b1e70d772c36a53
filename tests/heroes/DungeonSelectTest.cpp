/*
 * Builds a town, fills its buildings with goods and compares what the dungeon menu lists for
 * monsters, loot and its own inventory. One test skips the menu and looks at which buildings
 * supply a dungeon in a prepared town. The tap tests then check the traces a move leaves
 * elsewhere: on the item, the quest, the hint, the pointer hand and the boss count.
 */
#include "heroes/screens/MenuComponentDungeonSelect.h"
#include "items/ShelfHelp.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"

#include <set>

using enum BuildingType;
using enum InventoryItem;
using enum MenuElements;

TEST(DungeonSelect, OffersWhatIsReadyAndBelongsToTheDungeon)
{
    Town town;
    BuildingData *farm = town.Build(GOBLIN_FARM), *botanist = town.Build(BOTANIST);
    InventoryItemData *orc = town.Stock(farm, MONSTER_ORC), *weak = town.Stock(farm, MONSTER_GOBLIN, 2),
                      *strong = town.Stock(farm, MONSTER_GOBLIN, 7), *imp = town.Stock(farm, MONSTER_IMP);
    imp->isReady = false;
    town.Stock(farm, UNICORN_FOOD);
    town.Stock(town.Build(GRAVEYARD), MONSTER_ZOMBIE);
    town.Stock(botanist, STONE_PLANT_SPRING);
    InventoryItemData* plant = town.Stock(botanist, FIRE_PLANT_SUMMER);
    InventoryItemData* goblet = town.Stock(town.Build(JUNK_FACTORY), JUNK_GOBLET);

    OpenMenu(town, town.Build(DUNGEON_4));
    // Strong stands before weak although weak was stocked first. The unready imp, the zombie, the
    // unicorn food and the spring plant are in town too but must not be offered.
    EXPECT_EQ(ItemsIn(MONSTER_SELECT), (ItemList{ strong, weak, orc, plant }));
    // The grid holds one cell more than it has items: four items give 5 cells here, and the single
    // goblet gives 2.
    EXPECT_EQ(GridOf(MONSTER_SELECT).CellCount(), 5);
    EXPECT_EQ(ItemsIn(LOOT_SELECT), ItemList{ goblet });
    EXPECT_EQ(GridOf(LOOT_SELECT).CellCount(), 2);

    imp->isReady = true;
    farm->DiscardItem(weak);
    // The menu stays open through both changes and has two steps to catch up. The imp is appended
    // behind the plant, not sorted in beside the orc.
    town.Steps(2);
    EXPECT_EQ(ItemsIn(MONSTER_SELECT), (ItemList{ strong, orc, plant, imp }));
}

TEST(DungeonSelect, APreparedTownStocksEachDungeonFromItsOwnFarmsAndTheFactory)
{
    City city(City::Town("grown"));
    std::set<BuildingType> suppliers;
    for (const InventoryItemData* item : city.Find(DUNGEON_3).inventoryList)
        suppliers.insert(item->producedIn->bType);
    EXPECT_EQ(suppliers, (std::set{ QUARRY, FIRE_PIT, JUNK_FACTORY }));
}

TEST(DungeonSelect, ATapCarriesAStackInWhileThereIsRoom)
{
    Town town;
    BuildingData *farm = town.Build(GOBLIN_FARM), *dungeon = town.Build(DUNGEON_1);
    // A stack takes one slot whatever its size, so the three goblins fill the dungeon and the orc
    // has to stay out.
    dungeon->inventorySlotsSize = 1;
    InventoryItemData *goblins = town.Stock(farm, MONSTER_GOBLIN, 5, 3), *orc = town.Stock(farm, MONSTER_ORC);
    goblins->reproduceMe = true;
    const auto quest = Make<QuestData>();
    const auto task = Make<QuestTask>();
    task->questParent = quest;
    task->questKind = QuestKind::PUT_INTO_DUNGEON;
    task->questItem = QuestItem::ALL_MONSTER;
    quest->isActive = true;
    task->maxAmmount = 10;
    quest->tasks = { task };
    Game().questManager->slots = { quest };
    Game().edition.SHOW_HINTS = true;
    Game().hintManager->QueueHint(HintType::HINT_FILL_DUNGEON_WITH_MONSTER, 0.0f);
    town.Seconds(1.0f);
    const Link<HintData> hint = Game().hintManager->currentHintShowing;
    Game().tutorialManager->currentTutorialPointer = TutorialPointer::POINT_TO_DUNGEON_PLACE_MONSTER;
    OpenMenu(town, dungeon);
    ScrollTo(town, MONSTER_SELECT);
    const auto hand = [](MenuElements box) { return GridOf(box).sceneObject->GetInChildren<TutorialPointerHand>(); };
    EXPECT_TRUE(hand(MONSTER_SELECT));
    EXPECT_FALSE(hand(LOOT_SELECT));

    // Taken before the first tap, because afterwards the goblins are no longer in this grid. The
    // second tap on the same place must bring nothing more in.
    const Vector2 firstCell = PlaceOf(goblins, MONSTER_SELECT);
    TapAndWait(town, firstCell);
    TapAndWait(town, firstCell);
    EXPECT_EQ(ItemsIn(INVENTORY), ItemList{ goblins });
    EXPECT_EQ(ItemsIn(MONSTER_SELECT), ItemList{ orc });
    EXPECT_EQ(goblins->currentLocation, dungeon);
    EXPECT_FALSE(goblins->reproduceMe);
    // The quest counts the heads in the stack, not the stack as one.
    EXPECT_EQ(task->ammount, 3);
    EXPECT_FALSE(hand(MONSTER_SELECT));
    town.Seconds(1.0f);
    EXPECT_TRUE(hint && !Game().hintManager->currentHintShowing) << "The player has followed it";
}

TEST(DungeonSelect, ABossAsksFirstAndComesOnce)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    dungeon->isClosed = true;
    const auto boss = Make<InventoryItemData>();
    boss->Create(MONSTER_BOSS_ORC, nullptr, 25, 0, 999, 0);
    boss->isReady = true;
    town.Player().monsterPool = { boss };
    OpenMenu(town, dungeon);
    ScrollTo(town, MONSTER_SELECT);
    TapAndWait(town, PlaceOf(boss, MONSTER_SELECT));
    // The tap on the boss only opens the question; nothing moves before the answer.
    EXPECT_TRUE(dungeon->inventoryList.empty());

    town.TapText(GetText("BOSS_CONFIRM_SET"));
    // Confirms a second time before any time passes. The boss must still be listed once and
    // counted once.
    SendEvent(GAME_EVENT_CONFIRM_SET_BOSS, boss);
    town.Seconds(0.5f);
    EXPECT_EQ(ItemsIn(INVENTORY), ItemList{ boss });
    EXPECT_TRUE(town.Player().monsterPool.empty());
    EXPECT_EQ(dungeon->bossCount, 1);
    EXPECT_FALSE(dungeon->isClosed);
}

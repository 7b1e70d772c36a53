/*
 * Lists what can be carried into the chosen dungeon and moves it there. On each Update the items
 * are gathered afresh from the producers, and for monsters also from the player's pool, and the
 * grid is made to follow them. A tap on an ordinary item goes straight to UseClickedObject, while
 * a boss first raises a question and comes back through OnEventReceived. Both ways end in the same
 * transfer, which takes the item out of its old place before the dungeon gets it.
 */
#include "heroes/screens/MenuComponentDungeonSelect.h"

#include "buildings/BuildingManager.h"
#include "buildings/DungeonSupply.h"
#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "heroes/HeroManager.h"
#include "items/screens/ItemInventoryItem.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>
#include <tuple>

namespace
{
constexpr float ITEM_SIZE = 120.0f;
constexpr int LEAST_CELLS = 2;

TutorialPointer PointerOf(bool isMonsterSelect)
{
    return isMonsterSelect ? TutorialPointer::POINT_TO_DUNGEON_PLACE_MONSTER
                           : TutorialPointer::POINT_TO_DUNGEON_PLACE_JUNK;
}

bool IsInPool(const InventoryItemData* item)
{
    // The projection turns each Ref into its plain pointer, so this looks for the same object and
    // not for an equal one.
    return std::ranges::count(Game().playerData->monsterPool, item, &Ref<InventoryItemData>::Get) > 0;
}

/// A boss opens its dungeon, and the heroes soon hear of it.
void WelcomeBoss(BuildingData& dungeon)
{
    ++dungeon.bossCount;
    dungeon.isClosed = false;
    Game().heroManager->spawnForBossCheckDelay = 1.0f;
    Game().hintManager->SolveHint(HintType::HINT_BOSSMONSTER_FULL);
    PlaySFX(SFX::BOOST_2);
}
}

void MenuComponentDungeonSelect::AddComponents()
{
    itemListComponent = &AddGrid(ItemTileSize(ITEM_SIZE), ItemTileSize(ITEM_SIZE));
    AddHeadline(isMonsterSelect ? "YOUR_MONSTER" : "YOUR_LOOT", 35.0f);
}

void MenuComponentDungeonSelect::UpdateComponents()
{
    const float itemSize = ItemTileSize(ITEM_SIZE);
    // The grid starts again from LEAST_CELLS, and UpdateInventoryList at the end adds the cells
    // that the items need.
    itemListComponent->RemoveAllSlots();
    itemListComponent->Create(this, RowWidth(), itemSize, itemSize, spacer, LEAST_CELLS, scale);
    // The hand was placed by the old grid's measures, so it goes with them.
    if (tutorialPointer)
        tutorialPointer->sceneObject->Destroy();
    UpdateInventoryList();
}

void MenuComponentDungeonSelect::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    if (!buildingData)
        return;
    UpdateInventoryList();
    UpdateTutorialPointer();
}

/// The player's own first, the newest in front; then by kind, the strongest of each first.
MenuComponentDungeonSelect::Items MenuComponentDungeonSelect::GatherItems() const
{
    Items items;
    for (const Ref<BuildingData>& producer : Game().buildingManager->buildingList)
    {
        const bool makesLoot = producer->bType == BuildingType::JUNK_FACTORY;
        // The first test keeps the two lists apart: the monster list skips the junk factory and
        // the loot list skips everything else.
        if (makesLoot == isMonsterSelect || !SuppliesDungeon(producer->bType, buildingData->bType))
            continue;
        for (const Ref<InventoryItemData>& item : producer->inventoryList)
            if (SuitsDungeon(item->inventoryItem, buildingData->bType))
                items.push_back(item);
    }
    // Level and stack size are negated to put the largest first: of one kind, level 5 x1 comes
    // before level 3 x9, and that before level 3 x5. The sort is stable, so equal items keep their
    // gathered order and do not swap cells between updates.
    std::ranges::stable_sort(items, {}, [](const Ref<InventoryItemData>& item) {
        return std::tuple(item->inventoryItem, -item->level, -item->stackSize);
    });
    // Added after the sort, which would otherwise mix the pool in by kind. Going backwards puts
    // the last one of the pool in front.
    if (isMonsterSelect)
        items.insert(items.begin(), Game().playerData->monsterPool.rbegin(), Game().playerData->monsterPool.rend());
    return items;
}

/// Cells stay when their items go, so that nothing moves under the finger.
void MenuComponentDungeonSelect::UpdateInventoryList()
{
    Items items = GatherItems();
    // Cells are counted before the unfinished items are dropped below, so there is room for them
    // already. With 2 cells and 5 items, 2 of them unfinished, 3 cells are added and 3 items
    // shown.
    if (const int missing = static_cast<int>(items.size()) - itemListComponent->CellCount(); missing > 0)
    {
        itemListComponent->AddItemSlots(missing);
        // More cells may make the grid taller, so the height comes first and the positions that
        // rest on it after.
        UpdateHeight();
        UpdateBasePositions();
    }
    std::erase_if(items, [](const Ref<InventoryItemData>& item) { return !item->isReady || item->deleteMe; });
    FollowItems(*itemListComponent, itemListComponent->CellCount(), items);
}

void MenuComponentDungeonSelect::OnObjectClicked(SceneObject* tile)
{
    InventoryItemData* item = tile->Get<ItemInventoryItem>()->Record();
    if (buildingData->IsFull())
        return;
    if (item->IsBoss())
        CreateMenuConfirmSetBoss(item);
    else
        UseClickedObject(item);
}

void MenuComponentDungeonSelect::OnEventReceived(const GameEvent& event)
{
    // Just the monster list acts on the answer, so a loot list that hears the same event does not
    // carry the boss in as well.
    if (event.eventType != GAME_EVENT_CONFIRM_SET_BOSS || !isMonsterSelect || !buildingData ||
        !buildingData->IsDungeon())
        return;
    // The boss may have left the pool while the question was open, so it is looked up again.
    if (auto* boss = event.Payload<InventoryItemData>(); IsInPool(boss))
        UseClickedObject(boss);
}

// The Ref is taken by value: it must still name the item after the pool or the producer has
// dropped its own entry, as AddItem needs it then.
void MenuComponentDungeonSelect::UseClickedObject(Ref<InventoryItemData> item)
{
    BuildingData& dungeon = *buildingData;
    // Tested here too because a confirmed boss comes some time after the tap, and the dungeon may
    // have filled up meanwhile.
    if (!item->isReady || item->HasLeft() || dungeon.IsFull())
        return;
    if (IsInPool(item))
    {
        std::erase(Game().playerData->monsterPool, item);
        if (item->IsBoss())
            WelcomeBoss(dungeon);
    }
    else if (item->currentLocation && !item->currentLocation->IsDungeon())
    {
        item->currentLocation->RemoveItem(item);
        item->reproduceMe = false;
    }
    else
        return; // the dungeon master was quicker

    dungeon.AddItem(item);
    // Refreshes the tiles at once instead of at the next Update, as the item is no longer on
    // offer.
    UpdateInventoryList();
    SendEvent(GAME_EVENT_INVENTORY_ITEM_ADDED, &dungeon);
    Game().tutorialManager->RemoveTutorialPointer(PointerOf(isMonsterSelect));
    Game().hintManager->SolveHint(isMonsterSelect ? HintType::HINT_FILL_DUNGEON_WITH_MONSTER
                                                  : HintType::HINT_FILL_DUNGEON_WITH_LOOT);
    PlaySFX(SFX::PLOPP_1);
    Game().questManager->TriggerPutIntoDungeonEvent(*item);
}

void MenuComponentDungeonSelect::UpdateTutorialPointer()
{
    const TutorialManager& tutorial = *Game().tutorialManager;
    // The monster list also serves the pointer for filling slots; the loot list answers to its own
    // alone.
    const bool isWanted =
        tutorial.currentTutorialPointer == PointerOf(isMonsterSelect) ||
        (isMonsterSelect && tutorial.currentTutorialPointer == TutorialPointer::POINT_TO_DUNGEON_FILL_SLOTS);
    // A new task counter replaces the hand even if the same pointer is still wanted. The exchange
    // empties the link, so the code below can make the new hand in this same call.
    if (tutorialPointer && (!isWanted || tutorial.currentTutorialTaskCounter != lastCurrentTutorialTaskCounter))
        std::exchange(tutorialPointer, nullptr)->TriggerRemoveMe();
    if (tutorialPointer || !isWanted)
        return;

    const ComponentBaseItemList& grid = *itemListComponent;
    // Measured from the middle of the top row, 160 higher: a grid 260 high with items of 100 gives
    // 260 - 50 + 160 = 370.
    const Place overFirstCell{ grid.scaledItemWidth / 2.0f, grid.height - grid.scaledItemHeight / 2.0f + 160.0f,
                               -5.0f };
    tutorialPointer = &EmptyAt(grid.sceneObject, overFirstCell)->Add<TutorialPointerHand>();
    tutorialPointer->Create(270.0f, PointerLocation::SHOP);
    lastCurrentTutorialTaskCounter = tutorial.currentTutorialTaskCounter;
}

/*
 * Carries out what single tutorial steps do to the game besides their script. PrepareTutorialQuest
 * hands out what a step's quest needs, the Report methods tell the quest manager about tasks that
 * the town already fulfils, and FinishTutorial applies what follows from a step.
 * PrepareTutorialQuest, ReportWhatStands and FinishTutorial choose by GetCurrentTutorialEvent, so
 * they must be called while the step in question is still the current one. Two tables pair steps
 * and buildings with their quest triggers.
 */
#include "tutorial/TutorialManager.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"

namespace
{
using enum BuildingType;
using Step = TutorialEvent;
using Trigger = QuestTrigger;
using enum TutorialPointer;

/// A mission that gives a building and waits for it to be built and staffed.
struct BuildMission
{
    Step step;
    BuildingType type;
    // Reported separately by ReportWhatStands, since the building may stand while nobody works
    // there.
    Trigger built, hired;
};

struct Shelf
{
    BuildingType type;
    Trigger filled;
    // Points at this shelf and is taken away once the shelf is full.
    TutorialPointer pointer;
};

// clang-format off
constexpr BuildMission BUILD_MISSIONS[] = {
    { Step::TUTORIAL_BUILD_POTION_SHOP,  POTION_SHOP,  Trigger::TUTORIAL_BUILD_POTION_SHOP,  Trigger::TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP },
    { Step::TUTORIAL_BUILD_GOBLIN_FARM,  GOBLIN_FARM,  Trigger::TUTORIAL_BUILD_GOBLIN_FARM,  Trigger::TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM },
    { Step::TUTORIAL_BUILD_JUNK_FACTORY, JUNK_FACTORY, Trigger::TUTORIAL_BUILD_JUNK_FACTORY, Trigger::TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY },
    { Step::TUTORIAL_BUILD_TAVERN,       TAVERN,       Trigger::TUTORIAL_BUILD_TAVERN,       Trigger::TUTORIAL_HIRE_EMPLOYEE_TAVERN },
    { Step::TUTORIAL_BUILD_ARMOR_SMITH,  ARMOR_SMITH,  Trigger::TUTORIAL_BUILD_ARMOR_SMITH,  Trigger::TUTORIAL_HIRE_EMPLOYEE_ARMORER },
};

constexpr Shelf SHELVES[] = {
    { TAVERN,       Trigger::TUTORIAL_FILL_SLOTS_IN_TAVERN,       POINT_TO_TAVERN_FILL_SLOTS },
    { POTION_SHOP,  Trigger::TUTORIAL_FILL_SLOTS_IN_POTION_SHOP,  POINT_TO_POTION_SHOP_FILL_SLOTS },
    { DUNGEON_1,    Trigger::TUTORIAL_FILL_SLOTS_IN_DUNGEON,      POINT_TO_DUNGEON_FILL_SLOTS },
    { GOBLIN_FARM,  Trigger::TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM, POINT_TO_MONSTER_FARM_FILL_SLOTS },
    { JUNK_FACTORY, Trigger::TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY, POINT_TO_JUNK_FACTORY_FILL_SLOTS },
};
// clang-format on

constexpr float EXTRA_NEED = 0.5f;
constexpr int WEREWOLF_TRAINING = 25;

// Gives null for a step that isn't in the table, so the callers test the result.
const BuildMission* FindBuildMission(Step step)
{
    for (const BuildMission& mission : BUILD_MISSIONS)
        if (mission.step == step)
            return &mission;
    return nullptr;
}

void GivePracticeChest()
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreatePracticeChest();
    Game().playerData->AddTreasure(chest);
}

/// A task that asks for one more slot is solved when there is none left to add.
void ReportAllSlotsBought(const BuildingData& building)
{
    QuestManager& quests = *Game().questManager;
    const bool hasAllShelves = building.inventorySlotsSize >= building.inventorySlotsSizeMax;
    if (building.bType == DUNGEON_1 && hasAllShelves)
        quests.TriggerQuestTriggerEvent(Trigger::TUTORIAL_IMPROVE_DUNGEON_INVENTORY);
    if (building.bType == TAVERN && hasAllShelves)
        quests.TriggerQuestTriggerEvent(Trigger::TUTORIAL_IMPROVE_TAVERN_INVENTORY);
    // The tavern has two kinds of slots, each with its own task; one kind can be complete while
    // the other still grows.
    if (building.bType == TAVERN && building.customerSlotsSize >= building.customerSlotsSizeMax)
        quests.TriggerQuestTriggerEvent(Trigger::TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT);
}

void MakeRoomForPotion()
{
    BuildingData* shop = Game().buildingManager->GetBuildingByType(POTION_SHOP);
    // Only a full shop loses something, and just its last item. The test for an empty list guards
    // back(); without a potion shop nothing happens.
    if (shop && shop->IsFull() && !shop->inventoryList.empty())
        shop->DiscardItem(shop->inventoryList.back());
}
}

void TutorialManager::PrepareTutorialQuest()
{
    PlayerData& player = *Game().playerData;
    // The free building comes from the table, so the switch below adds just the extras. The junk
    // factory mission gets both: its building here and a dungeon slot there.
    if (const BuildMission* mission = FindBuildMission(GetCurrentTutorialEvent()))
        player.AddFreeBuilding(mission->type, 1);
    switch (GetCurrentTutorialEvent())
    {
    case Step::TUTORIAL_PUT_RATS_INTO_DUNGEON:
        player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
        player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
        break;
    case Step::TUTORIAL_BUILD_JUNK_FACTORY:
        player.AddFreeInventory(DUNGEON_1, 1);
        break;
    case Step::TUTORIAL_EXPAND_TAVERN:
        player.AddFreeCustomerSlot(TAVERN, 1);
        player.AddFreeInventory(TAVERN, 1);
        break;
    case Step::TUTORIAL_INVITE_MORE_HEROES:
        // This tip can fail to appear: RequestHint drops it while another box is up or too little
        // quiet time has passed.
        Game().hintManager->RequestHint(HintType::HINT_TUTORIAL_HERO_LEAVES);
        break;
    case Step::TUTORIAL_COLLECT_XP:
        Game().hintManager->RequestHint(HintType::HINT_TUTORIAL_AP);
        break;
    case Step::TUTORIAL_OPEN_CHEST:
        GivePracticeChest();
        MakeRoomForPotion();
        break;
    default:
        break;
    }
}

/// Who has built ahead of the missions may have no way to do it once more.
void TutorialManager::ReportWhatStands()
{
    // Null in steps without a build mission; bought slots are reported even then.
    const BuildMission* mission = FindBuildMission(GetCurrentTutorialEvent());
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
    {
        ReportAllSlotsBought(*building);
        // A building in storage doesn't count as built.
        if (!mission || building->bType != mission->type || building->isStored)
            continue;
        Game().questManager->TriggerQuestTriggerEvent(mission->built);
        // The first place of the list may hold nobody, so both the list and its entry are tested.
        if (!building->employees.empty() && building->employees.front())
            Game().questManager->TriggerQuestTriggerEvent(mission->hired);
    }
}

void TutorialManager::ReportFullShelves()
{
    for (const Shelf& shelf : SHELVES)
    {
        // The shelves are checked in every step, whatever the current quest asks for.
        if (!Game().buildingManager->CheckForFullInventory(shelf.type))
            continue;
        Game().questManager->TriggerQuestTriggerEvent(shelf.filled);
        RemoveTutorialPointer(shelf.pointer);
    }
}

void TutorialManager::PutPracticeChestBack()
{
    const PlayerData& player = *Game().playerData;
    // The practice chest is given again just when the first place is empty and no chest has been
    // opened yet. Without the count, a player who had opened it would get another.
    if (!player.GetTreasure(0) && player.chestsOpened == 0)
        GivePracticeChest();
}

void TutorialManager::FinishTutorial()
{
    GameManager& game = Game();
    switch (GetCurrentTutorialEvent())
    {
    case Step::TUTORIAL_BUILD_POTION_SHOP:
        for (const HeroNeed need : { HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION })
            game.heroManager->ModifyHeroNeedsInTutorial(need, EXTRA_NEED);
        break;
    case Step::TUTORIAL_BUILD_JUNK_FACTORY:
        game.heroManager->ModifyHeroNeedsInTutorial(HeroNeed::MONSTER, EXTRA_NEED);
        break;
    case Step::TUTORIAL_EARN_GOLD:
        // With a maxDone of 1 in the hint table, one call retires the tip; if its box is up, it
        // fades out.
        game.hintManager->SolveHint(HintType::HINT_TUTORIAL_EARN_GOLD);
        break;
    case Step::TUTORIAL_GET_QUEST:
        game.questManager->RemoveNextQuestDelay();
        break;
    case Step::TUTORIAL_WORKER_REQUEST_5:
        game.employeeManager->FindEmployeeById(EmployeeManager::WEREWOLF_LEADER)->AddCollected(WEREWOLF_TRAINING);
        break;
    default:
        break;
    }
}

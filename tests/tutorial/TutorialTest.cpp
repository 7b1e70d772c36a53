/*
 * Plays the tutorial in a running game: its dialogs, the missions after them, the pointing hand,
 * restarts, and the story scenes of later levels. GameAtStep adds the earlier steps so that the
 * wanted one comes next; GetMission then gets through intro and dialog and hands out the quest.
 * Tests usually change buildings, player data and tasks directly instead of playing, so a few
 * steps of the game have to pass before quest and hand follow.
 */
#include "buildings/Town.h"
#include "city/CityMapManager.h"
#include "heroes/HeroFactory.h"
#include "items/TreasureData.h"
#include "quests/QuestHelp.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/TutorialDialog.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialPlay.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <map>

#include <gtest/gtest.h>

namespace
{
using enum TutorialEvent;
using enum BuildingType;

// The steps that give the player a building for free. The restart test expects exactly this one
// type in freeBuildingList and then builds it.
const std::map<TutorialEvent, BuildingType> GIVEN_BUILDINGS = {
    { TUTORIAL_BUILD_POTION_SHOP, POTION_SHOP },   { TUTORIAL_BUILD_GOBLIN_FARM, GOBLIN_FARM },
    { TUTORIAL_BUILD_JUNK_FACTORY, JUNK_FACTORY }, { TUTORIAL_BUILD_TAVERN, TAVERN },
    { TUTORIAL_BUILD_ARMOR_SMITH, ARMOR_SMITH },
};

// Replaces a free plot by a building of this type, which takes over the plot's position and slot
// ID. It doesn't tell a running quest about it.
BuildingData* Build(BuildingType type)
{
    BuildingManager& buildings = *Game().buildingManager;
    // These two stand outside the town and need a plot from there.
    const bool hidden = type == GOBLIN_FARM || type == JUNK_FACTORY;
    // Held by a Ref because the plot is still read after RemoveBuilding has taken it away.
    const Ref<BuildingData> plot = hidden ? buildings.GetFreeOutsideSpace() : buildings.GetFreeCitySpace();
    buildings.RemoveBuilding(plot);
    buildings.CreateBuilding(plot->positionX, plot->positionY, type, plot->buildingSlotID, true);
    return buildings.GetBuildingByType(type);
}

/// Level-up screens on the way are tapped away.
void WaitForScript(Driver& game)
{
    // Gives up after 100 rounds of two quarter-second steps, 50 s of play, so the caller has to
    // check that a script really came.
    for (int round = 0; round < 100 && !Tutorial().tutorialScreen; ++round)
    {
        game.Steps(2, 0.25f);
        if (Game().showLevelUp)
            game.Tap({ 20.0f, 600.0f });                                   // beside its cards
        else if (Game().showMenuBuilding || Game().showBuildingSelectMenu) // one tap too many
            game.PressBack();
    }
}

/// A new game whose next step is that one.
struct GameAtStep : LoadedGame
{
    explicit GameAtStep(TutorialEvent step) : LoadedGame({ .tutorial = true })
    {
        // Steps count from 1, and the wanted one is left out: for step 3, only 1 and 2 are added.
        for (int before = 1; before < static_cast<int>(step); ++before)
            Tutorial().AddTutorial(static_cast<TutorialEvent>(before));
    }

    // Null if no tutorial quest runs by then. HearOut only ends the script; the second after it
    // lets the layer fade and the quest begin.
    QuestData* GetMission()
    {
        SkipIntro(*this);
        HearOut(*this);
        Seconds(1);
        return Quests().GetTutorialQuestRunning();
    }

    /// What comes before "Put 6 pieces of loot into the dungeon" is done.
    void AskForLoot()
    {
        const QuestData& mission = *GetMission();
        // The loot is the fifth task, so tasks 0 to 3 are ticked off without being played.
        for (int before = 0; before < 4; ++before)
            mission.GetTask(before)->isSolved = true;
        Steps(2);
    }
};

int CountChests()
{
    // Places in the list can be empty, so its size would count too many.
    return static_cast<int>(std::ranges::count_if(Game().playerData->treasures, [](const auto& c) { return !!c; }));
}
}

TEST(Tutorial, EveryLineHasItsTextAndItsFace)
{
    LoadedGame game;
    // The enum's last entry is a limit and no step, and 0 isn't one either: a limit of 10 would
    // mean 9 steps. The loop then demands that they stand in the order of the enum without a gap.
    ASSERT_EQ(Tutorial().tutorials.size(), static_cast<size_t>(TUTORIAL_MAX_TUTORIAL) - 1);
    int number = 0;
    for (const TutorialData* step : Tutorial().tutorials)
    {
        EXPECT_EQ(static_cast<int>(step->tutorialEvent), ++number);
        for (const TutorialScript& entry : step->tutorialScript)
        {
            const auto* dialog = std::get_if<Ref<TutorialScriptDialog>>(&entry);
            if (!dialog)
                continue;
            // The view is driven by hand, with one click for each part, so no part of the dialog
            // is left out and no mission has to be played.
            TutorialDialog& view = game.engine->scene.Create("dialog")->Add<TutorialDialog>();
            view.Create(*dialog);
            view.OnStep(1.0f);
            for (const TutorialScriptDialog::DialogPart& part : (*dialog)->dialogParts)
            {
                EXPECT_NE(part.text, "Undefined") << "step " << number;
                view.OnEventReceived({ GAME_EVENT_CLICKED_DURING_TUTORIAL, {}, {} }); // a missing face fails the test
            }
            view.Dispose();
        }
    }
}

/// The game ends in the middle of each script, while its layer fades, and during its mission.
TEST(Tutorial, LeadsToTheFirstQuestThroughARestartAtEveryTurn)
{
    LoadedGame game({ .tutorial = true });
    SkipIntro(game);
    // Each round solves its quest at the end, which is what brings the next script. The steps can
    // therefore only be played in order, in one long game.
    for (int number = 1; number <= static_cast<int>(TUTORIAL_OPEN_CHEST); ++number)
    {
        SCOPED_TRACE(number);
        const auto step = static_cast<TutorialEvent>(number);
        WaitForScript(game);
        TapAnywhere(game);
        game.SaveAndRestart();
        game.Steps(2);
        // A script that was cut short doesn't count as heard: the same step comes back and pauses
        // the game again.
        ASSERT_EQ(Tutorial().GetCurrentTutorialEvent(), step);
        EXPECT_TRUE(Game().IsPaused());
        // Compares two truths, so it fails both when the unicorn is there in step 1 and when it is
        // away in a later one.
        EXPECT_EQ(Game().hudManager->unicornFetchStatus == UnicornFetchStatus::AWAY, number == 1);
        HearOut(game);
        // The script has ended but the quest doesn't exist yet, so the save that follows catches
        // the game between the two. The quest still has to come up after the restart.
        EXPECT_TRUE(Quests().slots.empty());
        game.SaveAndRestart();
        game.Steps(2);
        game.SaveAndRestart();
        game.Steps(40, 0.25f);

        ASSERT_EQ(Quests().slots.size(), 1u);
        // The ID holds the number of the step, which tells this quest from that of a neighbouring
        // step.
        EXPECT_EQ(Quests().slots[0]->randomRollID, QuestFactory::TUTORIAL_QUEST_OFFET + number);
        EXPECT_FALSE(Game().IsPaused());
        // The comparison serves as a number: 1 in the chest step, 0 before. A gift handed out
        // again by one of the three restarts would show here or in the next line.
        EXPECT_EQ(CountChests(), step == TUTORIAL_OPEN_CHEST);
        EXPECT_EQ(Game().playerData->monsterPool.size(), step >= TUTORIAL_PUT_RATS_INTO_DUNGEON ? 2u : 0u);
        if (const auto given = GIVEN_BUILDINGS.find(step); given != GIVEN_BUILDINGS.end())
        {
            // Empties the list while checking it, so that the next step with a gift finds only its
            // own building there.
            EXPECT_EQ(std::exchange(Game().playerData->freeBuildingList, {}), std::vector{ given->second });
            Build(given->second);
        }
        // The mission is solved without being played, so this condition has to be added by hand.
        if (step == TUTORIAL_OPEN_CHEST)
            Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD);
        Solve(*Quests().slots[0]);
    }
    WaitForScript(game);
    EXPECT_EQ(Tutorial().GetCurrentTutorialEvent(), TUTORIAL_GET_QUEST);
    EXPECT_EQ(Game().playerData->cityLevel, 4);
    HearOut(game);
    game.Seconds(2);
    EXPECT_TRUE(Quests().GetRegularQuest());
    EXPECT_FALSE(Tutorial().currentTutorial);
}

TEST(Tutorial, WhatWasBuiltAndStaffedAheadCounts)
{
    // Shop and worker are in place before the mission exists, so the new quest has to notice them
    // by itself. The shop alone settles task 0 and leaves task 1 open; with the worker, task 2 is
    // the first one left.
    for (const bool staffed : { false, true })
    {
        GameAtStep game(TUTORIAL_BUILD_POTION_SHOP);
        BuildingData* shop = Build(POTION_SHOP);
        if (staffed)
            Game().employeeManager->AssignEmployee(Game().employeeManager->FindEmployeeById(0), *shop, 0);
        const QuestData* mission = game.GetMission();
        ASSERT_TRUE(mission);
        EXPECT_EQ(mission->GetFirstUnsolvedTask(), mission->GetTask(staffed ? 2 : 1));
    }
}

TEST(Tutorial, TheHandFollowsTheTasksAndGoesWhenItIsUnderstood)
{
    GameAtStep game(TUTORIAL_BUILD_POTION_SHOP);
    // Each call also restarts the game, since what the player has understood must survive a save.
    // Nothing taken from the old game may be used after a call, which is why Quests() and
    // Tutorial() are asked anew below.
    const auto hasHand = [&] {
        game.Seconds(1);
        const bool isThere = game.engine->scene.Find<TutorialPointerHand>();
        game.SaveAndRestart();
        game.Seconds(1);
        EXPECT_EQ(game.engine->scene.Find<TutorialPointerHand>() != nullptr, isThere) << "after a restart";
        return isThere;
    };
    game.GetMission();
    EXPECT_TRUE(hasHand());
    Build(POTION_SHOP);
    // The mission is already running here, so the deed is reported to it through its trigger.
    Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_BUILD_POTION_SHOP);
    EXPECT_TRUE(hasHand());
    // Removing the pointer stands for having understood it: the task is still open, yet the hand
    // stays away, even after the restart.
    Tutorial().RemoveTutorialPointer(TutorialPointer::POINT_TO_POTION_SHOP_EMPLOYEE);
    EXPECT_FALSE(hasHand());
    Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP);
    // This hand has to be removed twice. It is there at first, still there after one removal and
    // gone after the second.
    for (const bool stays : { true, true, false })
    {
        EXPECT_EQ(hasHand(), stays);
        Tutorial().RemoveTutorialPointer(TutorialPointer::POINT_TO_POTION_SHOP_PRODUCE);
    }
}

TEST(Tutorial, GoodsMadeElsewhereDontUseUpTheHand)
{
    GameAtStep game(TUTORIAL_BUILD_TAVERN);
    BuildingData *shop = Build(POTION_SHOP), *tavern = Build(TAVERN);
    const QuestData& mission = *game.GetMission();
    mission.GetTask(0)->isSolved = mission.GetTask(1)->isSolved = true;
    EmployeeData* rosie = Game().employeeManager->FindEmployeeById(0);
    // The same worker goes to the shop first. If the goods made there were counted, the hand would
    // be used up before the tavern's turn.
    for (BuildingData* building : { shop, tavern })
    {
        Game().employeeManager->AssignEmployee(rosie, *building, 0);
        for (const bool isFirst : { true, false })
        {
            SendEvent(GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL,
                      Make<BuildingManager::EmployeeSkillHelper>(rosie, rosie->skills.front()));
            game.Steps(2);
            // In the shop the hand stays after both skills. In the tavern it outlasts the first
            // one and goes with the second.
            EXPECT_EQ(Tutorial().GetCurrentTutorialPointer() == TutorialPointer::POINT_TO_TAVERN_PRODUCE,
                      isFirst || building == shop);
        }
    }
}

TEST(Tutorial, TheHandAtTheUnicornStaysUntilEnoughHeroesCome)
{
    for (const TutorialEvent step : { TUTORIAL_SEND_UNICORN, TUTORIAL_INVITE_MORE_HEROES })
    {
        GameAtStep game(step);
        game.GetMission();
        // The hand can be in the scene without being visible, so finding it isn't enough.
        const auto isSeen = [&] {
            game.Seconds(0.5f);
            const auto* hand = game.engine->scene.Find<TutorialPointerHand>();
            return hand && hand->IsSeen();
        };
        EXPECT_TRUE(isSeen());
        const int charges = Game().playerData->sendUnicorn;
        SendEvent(GAME_EVENT_UNICORN_CHECK_GET_HEROES);
        // The unicorn needs a while to come back; the loop ends as soon as heroes can be chosen,
        // or after 20 s. The hand must not lie over that choice.
        for (int seconds = 0; seconds < 20 && !Game().showHeroSelectOverlay; ++seconds)
            game.Seconds(1);
        EXPECT_FALSE(isSeen());
        game.SaveAndRestart();
        EXPECT_TRUE(isSeen()) << "nobody was chosen";
        EXPECT_EQ(Game().playerData->sendUnicorn, charges) << "a choice that nobody could make costs nothing";
        Game().playerData->sendUnicorn = 0;
        EXPECT_FALSE(isSeen()) << "a tap would only ask for diamonds";
        // With a charge at hand again, only the three waiting heroes can be the reason why the
        // hand goes.
        Game().playerData->sendUnicorn = 1;
        for (int hero = 0; hero < 3; ++hero)
            Game().heroManager->AddToSpawningQueue(HeroFactory().CreateHero());
        EXPECT_FALSE(isSeen());
    }
}

TEST(Tutorial, TheHandPointsIntoABuildingThatStandsHighOnItsPlot)
{
    GameAtStep game(TUTORIAL_BUILD_JUNK_FACTORY);
    // Has to come before Build, which takes whatever free plot the manager offers. Lowering the
    // minimum level moves the plot at 12, 27 to the front.
    for (const Ref<BuildingData>& plot : Game().buildingManager->buildingList)
        if (plot->positionX == 12.0f && plot->positionY == 27.0f)
            plot->minLevel = -1; // the first to be built on
    Build(JUNK_FACTORY);
    game.AskForLoot();
    const TutorialPointerHand& hand = *game.engine->scene.Find<TutorialPointerHand>();
    // Target is an offset from the hand's own place on the map. Their sum is divided by the tile
    // size because IsBuilding asks for a tile.
    const Vector3 place = hand.sceneObject->Position();
    const Vector2 target = hand.Target();
    EXPECT_TRUE(Game().cityMapManager->IsBuilding(static_cast<int>(place.x + target.x) / CityMapManager::TILESIZE,
                                                  static_cast<int>(place.y + target.y) / CityMapManager::TILESIZE));
}

/// A tap on the hand counts for what it shows, but not for a tab that covers that.
TEST(Tutorial, TheHandIsNoWayThroughTheBottomBar)
{
    for (const bool isCovered : { true, false })
    {
        GameAtStep game(TUTORIAL_BUILD_POTION_SHOP);
        game.GetMission();
        game.Seconds(1);
        const TutorialPointerHand& hand = *game.engine->scene.Find<TutorialPointerHand>();
        // Turns a point of the hand into a height on the screen: an empty point gives the hand
        // itself, Target() the spot it shows.
        const auto heightOf = [&](Vector2 point) { return hand.sceneObject->ToWorld({ point.x, point.y, 0.0f }).y; };
        const float barHeight = Game().bottomBarManager->GetBottomBarHeight();
        Game().cityMapManager->cityPosition.x = -250.0f; // over another tab than the town's
        // Moves the map until the target lies 20 below the bar's upper edge or 200 above it. If
        // the bar were 190 high and the target at 500, the covered case would shift by 190 - 20 -
        // 500 = -330, to 170.
        Game().cityMapManager->cityPosition.y += barHeight + (isCovered ? -20 : 200) - heightOf(hand.Target());
        game.Steps(1);
        // The hand itself has to stick out above the bar in both cases. Otherwise the tap would
        // hit the bar directly and prove nothing about the hand.
        ASSERT_GT(heightOf({}), barHeight);
        game.Tap({ hand.sceneObject->WorldPosition().x, heightOf({}) });
        game.Seconds(0.5f);
        EXPECT_EQ(Game().GetCurrentTab(), TAB_MY_CITY);
        EXPECT_EQ(Game().showBuildingSelectMenu, !isCovered);
    }
}

TEST(Tutorial, TheHandLeadsToWhatCanBeDone)
{
    using enum TutorialPointer;
    GameAtStep game(TUTORIAL_BUILD_JUNK_FACTORY);
    BuildingData *factory = Build(JUNK_FACTORY), *dungeon = Game().buildingManager->GetBuildingByType(DUNGEON_1);
    game.AskForLoot();
    // The pointer is chosen anew while the game runs, so each change of a stock needs one step
    // before it is asked for.
    const auto pointer = [&] {
        game.Steps(1);
        return Tutorial().GetCurrentTutorialPointer();
    };
    EXPECT_EQ(pointer(), POINT_TO_JUNK_FACTORY_PRODUCE) << "the loot was thrown away";
    InventoryItemData* loot = Town::Stock(factory, InventoryItem::JUNK_GOBLET);
    EXPECT_EQ(pointer(), POINT_TO_DUNGEON_PLACE_JUNK);
    // Loot is in stock, so none has to be made, but the dungeon has no room for it: there is
    // nothing to do and nothing to point at.
    dungeon->inventorySlotsSize = 0;
    EXPECT_EQ(pointer(), NONE);
    dungeon->inventorySlotsSize = 1;
    EXPECT_EQ(pointer(), POINT_TO_DUNGEON_PLACE_JUNK);
    factory->DiscardItem(loot);
    EXPECT_EQ(pointer(), POINT_TO_JUNK_FACTORY_PRODUCE);
}

TEST(Tutorial, WhoStraysFromTheLastMissionIsLedBack)
{
    GameAtStep game(TUTORIAL_OPEN_CHEST);
    const QuestData& mission = *game.GetMission();
    // The quests' tab is marked only while the player is somewhere else, and the mark has to
    // return when he leaves again.
    for (const Tab tab : { TAB_MY_CITY, TAB_QUESTS, TAB_MY_CITY })
    {
        Game().bottomBarManager->SwitchTab(tab);
        game.Steps(3);
        EXPECT_EQ(Game().bottomBarManager->hasTutorialPointer[TAB_QUESTS], tab == TAB_MY_CITY);
    }

    const auto pointer = [&] {
        game.Steps(2);
        return Tutorial().GetCurrentTutorialPointer();
    };
    BuildingData* shop = Build(POTION_SHOP);
    EmployeeData& rosie = *Game().employeeManager->FindEmployeeById(0);
    // Enough for both rounds below, so that gold alone decides: without it the training can't be
    // paid and no hand shows.
    rosie.pointsAvailable = 2;
    mission.GetTask(0)->isSolved = mission.GetTask(1)->isSolved = true;
    for (const int trained : { 0, 1 })
    {
        Game().playerData->gold = 0;
        EXPECT_EQ(pointer(), TutorialPointer::NONE);
        Game().playerData->gold = 100;
        EXPECT_EQ(pointer(), TutorialPointer::POINT_TO_EMPLOYEE_TAB) << "trained only " << trained << " times";
        rosie.UpgradeSkill(0, 1);
    }
    // Without slots the shop can't take any goods, so the hand goes; it has to come back once
    // there is room again.
    for (const int slots : { 2, 0, 2 })
    {
        shop->inventorySlotsSize = slots;
        EXPECT_EQ(pointer() == TutorialPointer::POINT_TO_POTION_SHOP_PRODUCE, slots > 0);
    }
    // No hand may show here, or there would be no reason for a hint. The 35 s give the hint
    // manager time to bring one up.
    shop->inventorySlotsSize = 0;
    Game().playerData->cityLevel = 3;
    game.Seconds(35);
    const HintData* hint = Game().hintManager->currentHintShowing;
    EXPECT_TRUE(hint && hint->hintType == HintType::HINT_SEND_UNICORN) << "somebody has to buy first";
}

TEST(Tutorial, HeroesMakeRoomForWhatIsAskedFor)
{
    // The mission wants room in the dungeon, which is filled to the last slot with one kind of
    // goods, once monsters and once loot.
    for (const InventoryItem tooMany : { InventoryItem::MONSTER_GOBLIN, InventoryItem::JUNK_GOBLET })
    {
        GameAtStep game(TUTORIAL_BUILD_JUNK_FACTORY);
        game.AskForLoot();
        BuildingData* dungeon = Game().buildingManager->GetBuildingByType(DUNGEON_1);
        while (!dungeon->IsFull())
            Town::Stock(dungeon, tooMany, 1);
        const Ref<HeroData> hero = HeroFactory().CreateHero();
        // Takes away whatever wish for monsters the hero was created with, so that the room made
        // doesn't hang on chance.
        NeedOf(*hero, HeroNeed::MONSTER).Clear();
        Game().heroManager->SpawnHero(hero);
        // Each round is 4 x 0.25 = 1 s, so the hero has three minutes; the loop ends with the
        // first thing he takes.
        for (int seconds = 0; seconds < 180 && dungeon->IsFull(); ++seconds)
            game.Steps(4, 0.25f);
        EXPECT_FALSE(dungeon->IsFull());
    }
}

TEST(Tutorial, FullShelvesCountByThemselves)
{
    GameAtStep game(TUTORIAL_REFILL_SLOTS);
    BuildingData* shop = Build(POTION_SHOP);
    const QuestData* mission = game.GetMission();
    EXPECT_EQ(Tutorial().GetCurrentTutorialPointer(), TutorialPointer::POINT_TO_POTION_SHOP_FILL_SLOTS);
    // No slots means nothing left to fill. The task is ticked off without a trigger, and the hand
    // moves on to the tavern.
    shop->inventorySlotsSize = 0;
    game.Steps(2);
    EXPECT_EQ(mission->GetFirstUnsolvedTask(), mission->GetTask(1));
    EXPECT_EQ(Tutorial().GetCurrentTutorialPointer(), TutorialPointer::POINT_TO_TAVERN_FILL_SLOTS);

    // Only the dungeon's task is left. Its hand leads to the farm while there is no monster to
    // place, and to the dungeon as soon as the farm has one in stock.
    for (int before = 1; before < 4; ++before)
        mission->GetTask(before)->isSolved = true;
    game.Steps(2);
    EXPECT_EQ(Tutorial().GetCurrentTutorialPointer(), TutorialPointer::POINT_TO_MONSTER_FARM_PRODUCE)
        << "nothing is left for the dungeon";
    Town::Stock(Build(GOBLIN_FARM), InventoryItem::MONSTER_GOBLIN);
    game.Steps(2);
    EXPECT_EQ(Tutorial().GetCurrentTutorialPointer(), TutorialPointer::POINT_TO_DUNGEON_FILL_SLOTS);
}

TEST(Tutorial, AStepEndsOnlyOverTheTownAndShowsTheWayThere)
{
    GameAtStep game(TUTORIAL_EARN_GOLD);
    Solve(*game.GetMission());
    Game().UpdateOrCreateBuildingMenu(Game().buildingManager->GetBuildingByType(DUNGEON_1), true);
    // Fifteen seconds in a building's menu: the quest is solved, but the step has to wait, and the
    // town's tab is marked meanwhile.
    game.Steps(60, 0.25f);
    EXPECT_FALSE(Tutorial().HasTutorialSolved(TUTORIAL_EARN_GOLD));
    EXPECT_TRUE(Game().bottomBarManager->hasTutorialPointer[TAB_MY_CITY]);
    game.PressBack();
    game.Steps(3);
    EXPECT_TRUE(Tutorial().HasTutorialSolved(TUTORIAL_EARN_GOLD));
    EXPECT_FALSE(Game().bottomBarManager->hasTutorialPointer[TAB_MY_CITY]) << "it would point out of the next menu";
}

TEST(Tutorial, NobodyWithSevenHeroesIsAskedToInviteMore)
{
    for (const int heroes : { 6, 7 })
    {
        GameAtStep game(TUTORIAL_INVITE_MORE_HEROES);
        // Set before the intro is skipped, because the step is chosen by the time it ends. Six
        // heroes still get the invitation; with seven, the next step comes instead.
        Game().playerData->heroCount = heroes;
        SkipIntro(game);
        EXPECT_EQ(Tutorial().GetCurrentTutorialEvent(),
                  heroes == 6 ? TUTORIAL_INVITE_MORE_HEROES : TUTORIAL_REFILL_SLOTS);
    }
}

TEST(Tutorial, ALostPracticeChestComesBackUntilOneWasOpened)
{
    GameAtStep game(TUTORIAL_OPEN_CHEST);
    game.GetMission();
    for (const int opened : { 0, 1 })
    {
        Game().playerData->RemoveTreasure(0);
        Game().playerData->chestsOpened = opened;
        SaveGame().Save(SaveGame::AUTOSAVE, true);
        // The chest is back by the time the autosave returns, but only while none was opened: 1 -
        // 0 = 1, then 1 - 1 = 0.
        EXPECT_EQ(CountChests(), 1 - opened);
    }
}

TEST(Tutorial, ALoadClosesTheDialogAndLetsGoOfItsPause)
{
    LoadedGame game({ .town = "small", .tutorial = true });
    // Saved before the level is raised, so the slot holds a town in which no scene is due. A
    // dialog left after loading could only come from the old game.
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    Game().playerData->cityLevel = 6;
    WaitForScript(game);
    ASSERT_TRUE(game.engine->scene.Find<TutorialDialog>());
    Game().triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
    Game().triggerLoadSaveGame = true;
    game.Steps(3);
    EXPECT_FALSE(game.engine->scene.Find<TutorialDialog>());
    EXPECT_FALSE(Game().IsPaused());
}

TEST(Story, ASceneSharesTheScreenWithNothingElse)
{
    LoadedGame game({ .town = "small", .tutorial = true });
    PlayerData& player = *Game().playerData;
    player.cityLevel = 6;
    WaitForScript(game);
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreatePracticeChest();
    player.queuedTreasureCollect.push_back(chest);
    // The chest is queued while the scene is open and has to wait for its end.
    game.Seconds(0.5f);
    EXPECT_TRUE(Tutorial().tutorialScreen && !Game().showTreasureCollect);
    HearOut(game);
    game.Seconds(0.1f);
    game.Tap({ 300, 1100 }); // the town is still dimmed
    EXPECT_FALSE(Game().showMenuBuilding || Game().showBuildingSelectMenu);

    // No chest may be left over, as its own screen could come between the two that are compared
    // here.
    player.treasures.clear();
    player.queuedTreasureCollect.clear();
    // Back to the first line, so that the scene is unfinished when the game is saved. Two hours
    // away then bring up the result screen as well, which goes first.
    Tutorial().currentTutorial->scriptCounter = 0;
    game.SaveAndRestart(7200.0);
    game.Steps(5);
    EXPECT_TRUE(Game().showSimulationResultScreen && !Tutorial().tutorialScreen);
    for (int tap = 0; tap < 20 && !Tutorial().tutorialScreen; ++tap, game.Seconds(0.5f))
        game.Tap({ 20, 600 });
    EXPECT_TRUE(Tutorial().tutorialScreen && !Game().showSimulationResultScreen);
}

TEST(Story, ScenesWaitForTheirLevelAndTheirDeed)
{
    LoadedGame game({ .town = "small", .tutorial = true });
    // Waits a second, notes the scene and taps it through, so that calls in a row return the
    // scenes in their order, or NONE when nothing is due.
    const auto next = [&] {
        game.Seconds(1);
        const TutorialEvent scene = Tutorial().GetCurrentTutorialEvent();
        HearOut(game);
        return scene;
    };
    EXPECT_EQ(next(), NONE);
    Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_BOTANIST_BUILT);
    // The level jumps past 6, yet its scene isn't lost: it comes before that of level 7.
    Game().playerData->cityLevel = 7;
    for (const TutorialEvent scene : { TUTORIAL_LEVEL_6, TUTORIAL_LEVEL_7, NONE })
        EXPECT_EQ(next(), scene);

    Tutorial().SkipUpToLevel(29);
    // The skip ends at 29, so the scene of level 30 is added separately. Only the two conditions
    // below can then bring up a scene.
    Tutorial().AddTutorial(TUTORIAL_LEVEL_30);
    Game().playerData->cityLevel = 30;
    // Each call of next() waits 1 s. At 1 s only the first condition is met, which brings no
    // scene; at 2 s the second one, due at 1.5 s, has brought its own.
    Tutorial().AddDelayedTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_WORKER_SKILL_1, 0.5f);
    Tutorial().AddDelayedTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_WORKER_SKILL_5, 1.5f);
    for (const TutorialEvent scene : { NONE, TUTORIAL_WORKER_REQUEST_5, NONE })
        EXPECT_EQ(next(), scene);
    EXPECT_TRUE(Game().employeeManager->FindEmployeeById(EmployeeManager::WEREWOLF_LEADER)->employeeCollected);
}

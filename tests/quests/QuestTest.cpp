/*
 * Drives quests in a running town by sending sales, defeats and dialog events to the quest manager
 * and then reading the quest's own counters and clock. A QuestTown comes first in each test, since
 * the shortcuts reach into the game that it runs. Steps build on what earlier ones left, so their
 * order matters. Chance is checked by bounds over many draws, and loading by spoiling quests
 * before a restart.
 */
#include "quests/QuestManager.h"

#include "buildings/BuildingData.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestFactory.h"
#include "quests/QuestHelp.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

namespace
{
Ref<HeroData> Hero(HeroRace race)
{
    const auto hero = Make<HeroData>();
    hero->heroRace = race;
    return hero;
}

Ref<InventoryItemData> Item(InventoryItem kind, int stack = 1)
{
    const auto item = Make<InventoryItemData>();
    item->inventoryItem = kind;
    item->stackSize = stack;
    return item;
}

constexpr int DWARFS_ONLY = 29, DRINKS_AND_MEALS = 3, TIMED_DRINKS = 1001;
}

TEST(Quests, OnlyTheRightHeroesAndGoodsCount)
{
    QuestTown game;
    const QuestTask& task = *OfferQuest(DWARFS_ONLY, 18)->GetTask(0);
    // The rows are played in order on one task, so "then" is the running total. The dwarf's beer
    // makes 100; the elf and the training add nothing; a ring for 30 takes that off again, giving
    // 70, and one for 500 stops at 0 instead of -430. The huge sale is cut to the maximum, and the
    // last ring takes nothing away from the full task.
    const struct
    {
        HeroRace race;
        InventoryItem item;
        int price, then;
    } sales[] = {
        { HeroRace::DWARF, InventoryItem::DRINK_BEER, 100, 100 },
        { HeroRace::ELF, InventoryItem::DRINK_BEER, 100, 100 },
        { HeroRace::DWARF, InventoryItem::TRAIN_MELEE, 100, 100 },
        { HeroRace::HUMAN, InventoryItem::MAGIC_RING, 30, 70 },
        { HeroRace::HUMAN, InventoryItem::MAGIC_RING, 500, 0 },
        { HeroRace::DWARF, InventoryItem::DRINK_BEER, 2'000'000'000, task.GetMaxAmmount() },
        { HeroRace::HUMAN, InventoryItem::MAGIC_RING, 500, task.GetMaxAmmount() },
    };
    for (const auto& sale : sales)
    {
        Quests().TriggerSellEvent(*Hero(sale.race), *Item(sale.item), sale.price);
        EXPECT_EQ(task.ammount, sale.then);
    }
    EXPECT_TRUE(task.questParent->isSolved);
}

TEST(Quests, AClockRunsFromTheStartHoldsInAPauseAndTakesBonusSeconds)
{
    QuestTown game;
    const Ref<QuestData> quest = OfferQuest(TIMED_DRINKS, 5);
    const auto sell = [] { Quests().TriggerSellEvent(*Hero(HeroRace::ELF), *Item(InventoryItem::DRINK_BEER), 5); };
    const auto pass = [](int seconds) {
        // Twenty updates of 0.05 make one second, so pass(10) is 200 updates.
        for (int i = 0; i < 20 * seconds; ++i)
            Quests().Update(0.05f);
    };
    sell();
    pass(10);
    EXPECT_EQ(quest->GetTask(0)->ammount, 0);
    EXPECT_EQ(quest->timeLeft, 300.0f);

    Quests().StartQuest(*quest);
    // The bonus goes onto the running clock: 300 + 5 - 10 = 295. Of the 620 seconds in the pause
    // only 20 may be lost, which leaves 275, so the clock is held for 600 of them and then runs
    // on.
    Quests().AddBonusTime(5);
    sell();
    pass(10);
    EXPECT_NEAR(quest->timeLeft, 295.0f, 0.1f);
    Game().Pause();
    pass(620);
    Game().Resume();
    EXPECT_NEAR(quest->timeLeft, 275.0f, 0.5f);
    // One second more than is left. The sale after it is too late, and the amount stays at the 1
    // that was sold in time.
    pass(276);
    sell();
    EXPECT_TRUE(quest->isFailed);
    EXPECT_EQ(quest->GetTask(0)->ammount, 1);
}

TEST(Quests, AChangeCostsWhatIsLeftOfTheWaitAndNeverASolvedQuest)
{
    const struct
    {
        int secondsLeft, diamonds;
        bool solved;
        int diamondsThen;
        bool changed;
    } cases[] = { { 650, 5, false, 3, true },
                  { 590, 5, false, 4, true },
                  { -5000, 5, false, 5, true },
                  { 650, 1, false, 1, false },
                  { 650, 5, true, 5, false } };
    QuestTown game;
    PlayerData& player = *Game().playerData;
    for (const auto& c : cases)
    {
        const Ref<QuestData> quest = OfferQuest(DRINKS_AND_MEALS, 5);
        if (c.solved)
            Solve(*quest);
        player.diamonds = c.diamonds;
        // Puts the last change so far back that secondsLeft of the 28800 seconds, eight hours,
        // remain: for 650 it was 28150 seconds ago. That costs two diamonds, 590 seconds cost one,
        // and with -5000 the wait is long over and the change is free.
        Quests().lastChangeQuestTimeTick = GameManager::Now() - (28800 - c.secondsLeft) * TICKS_PER_SECOND;
        const int64_t xp = player.totalCityXPLong;
        // Confirmed twice but paid once: with 650 seconds left, 5 diamonds become 3 and not 1. The
        // quest must also go without paying out, hence the checks of experience and chest.
        SendEvent(GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID, quest);
        SendEvent(GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID, quest);
        game.Seconds(1);
        EXPECT_EQ(player.diamonds, c.diamondsThen);
        EXPECT_EQ(Quests().IsInSlots(*quest), !c.changed);
        EXPECT_EQ(player.totalCityXPLong, xp);
        EXPECT_EQ(player.GetTreasure(0), nullptr);
    }
}

TEST(Quests, AMissionPaysByItselfAndHurriesHeroesToTheDungeon)
{
    QuestTown game;
    const auto isAbout = [](const HeroData* hero) { return !hero->inBuilding && !hero->leaveCity; };
    // Waits up to a minute for three heroes who are free to walk, so that the two counted below
    // come from the stack of two rats and not from a lack of heroes.
    for (int second = 0; second < 60 && std::ranges::count_if(Game().heroManager->heroList, isAbout) < 3; ++second)
        game.Seconds(1);
    Game().bottomBarManager->SwitchTab(TAB_SHOP);
    Quests().slots.clear();
    Quests().CreateTutorialQuest(TutorialEvent::TUTORIAL_LEVEL_5);
    ASSERT_EQ(Quests().GetNumberOfQuests(), 0);
    Quests().CreateTutorialQuest(TutorialEvent::TUTORIAL_PUT_RATS_INTO_DUNGEON);
    // Old destinations are cleared, or they would be counted with those the event hands out.
    for (HeroData* hero : Game().heroManager->heroList)
        hero->destinationBuilding = nullptr;

    Quests().TriggerPutIntoDungeonEvent(*Item(InventoryItem::MONSTER_RAT, 2));
    EXPECT_EQ(std::ranges::count_if(Game().heroManager->heroList,
                                    [](const HeroData* hero) { return hero->destinationBuilding.Get(); }),
              2);
    const int64_t xp = Game().playerData->totalCityXPLong;
    for (int i = 0; i < 2; ++i)
        Quests().TriggerDefeatEvent(*Hero(HeroRace::ELF), *Item(InventoryItem::MONSTER_RAT), 1);
    // Nobody collects anything: the update alone has to close the mission and pay its 200
    // experience.
    Quests().Update(0.6f);
    EXPECT_FALSE(Quests().CheckOnTutorialQuestRunning());
    EXPECT_EQ(Game().playerData->totalCityXPLong, xp + 200);
}

TEST(Quests, LuckWithChestsIsEvenedOut)
{
    QuestTown game;
    PlayerData& player = *Game().playerData;
    player.cityLevel = 12;
    int megas = 0, ultras = 0;
    for (int i = 0; i < 600; ++i)
    {
        // Read before the draw, which may change both counters. With the first above 44 the chest
        // is at least a 5, or a 7 if the second is above 75 too; with the first below 22 it is at
        // most a 5.
        const int waited = player.lastSuperHighRollCounter, waitedForUltra = player.lastUnicornRollCounter;
        const int kind = QuestFactory::CreateRandomCollect(player)->GetTreasureReward()->visualChest;
        EXPECT_GE(kind, waited > 44 ? (waitedForUltra > 75 ? 7 : 5) : 2);
        EXPECT_LE(kind, waited < 22 ? 5 : 7);
        megas += kind == 6;
        ultras += kind == 7;
    }
    EXPECT_GE(megas, 3);
    EXPECT_GE(ultras, 4);

    player.cityLevel = 4;
    Game().achievementManager->honorPointsJunkProtection = true;
    EXPECT_GE(QuestFactory::CreateRandomCollect(player)->GetTreasureReward()->visualChest, TreasureData::GOLDEN);

    player.cityLevel = 12;
    Game().achievementManager->statueLevel = 1;
    player.badChestCount = 1;
    const Ref<QuestData> cursed = QuestFactory::CreateRandomTimed(player);
    EXPECT_TRUE(cursed->treasureReward[2]->cursed);
    EXPECT_EQ(cursed->honorPointsReward, (std::vector{ 0, 10, 20 }));
}

TEST(Quests, ALoadBringsBackChestsTextsAndSaneNumbers)
{
    QuestTown game;
    const Ref<QuestData> saved = OfferQuest(1010, 10);
    Quests().CreateTutorialQuest(TutorialEvent::TUTORIAL_SEND_UNICORN);
    const auto drawn = Make<QuestData>(); // one with some of its row's tasks
    drawn->CreateNormal({});
    drawn->randomRollID = 25;
    for (const QuestTarget heroes : { QuestTarget::ALL, QuestTarget::RACE_ELF })
    {
        const auto task = Make<QuestTask>();
        task->questKind = QuestKind::DEFEAT_AP;
        task->questItem = QuestItem::MONSTER_TROLL;
        task->positiveTargetGroup = { heroes };
        drawn->AddTask(task);
    }
    Quests().slots.push_back(drawn);
    // This empty quest fills a fourth slot. Three are expected after the restart, so loading has
    // to drop it.
    Quests().slots.push_back(Make<QuestData>());
    // Spoils what gets saved: an absurd difficulty, texts that don't belong there, a reward
    // without content and a negative index. The old quest is still held after the restart, so its
    // reward list, longer by the empty entry, can be compared with the loaded one.
    saved->difficulty = 77;
    saved->headerString = saved->GetTask(0)->description = "in another language";
    saved->treasureReward[2]->employeeRewards.push_back(Make<EmployeeReward>());
    Quests().questsSolvedRandomIDs = { 4 };
    Quests().questsSolvedIndex = -3;
    game.SaveAndRestart();

    ASSERT_EQ(Quests().GetNumberOfQuests(), 3);
    const QuestData& quest = *Quests().GetQuest(0);
    EXPECT_EQ(quest.headerString, "Quest: Ladies' Night");
    EXPECT_TRUE(quest.GetTask(0)->GetDescription().starts_with("Earn 6,000 gold from female"));
    EXPECT_EQ(quest.GetTreasureReward()->employeeRewards.size(), saved->treasureReward[2]->employeeRewards.size() - 1);
    EXPECT_EQ(Quests().GetQuest(1)->headerString, "Mission: The First Guests");
    EXPECT_EQ(Quests().GetQuest(1)->GetTreasureReward(), nullptr);
    EXPECT_EQ(Quests().GetQuest(2)->GetTask(0)->description, GetText("QUEST_N26E"));
    EXPECT_EQ(Quests().GetQuest(2)->GetTask(1)->description, "") << "The row asks no elves for the same";
    EXPECT_TRUE(Quests().CheckOnRandomNumberIDPreviouslyUsed(4, 20));
}

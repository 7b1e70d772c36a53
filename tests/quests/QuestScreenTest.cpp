/*
 * Plays the quest tab with taps, text searches and events, and compares what the screen shows with
 * what the game holds. A test usually loads a QuestTown, puts a known quest into the slots with
 * OfferQuest and waits a few seconds, then plays it or jumps to its end with Solve. Events sent
 * directly stand in for moments that taps would hardly hit, such as a confirmation that comes
 * twice or too late. The last test plays nothing: it lays out prepared quests for the screen check
 * in several sizes.
 */
#include "quests/screens/MenuQuests.h"

#include "engine/Text.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestCatalogue.h"
#include "quests/QuestHelp.h"
#include "quests/screens/MenuComponentQuest.h"
#include "shop/screens/MenuComponentSpecialOffer.h"
#include "support/ScreenCheck.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

namespace
{
// Row IDs for OfferQuest, which picks the timed or the untimed generator by comparing them with
// TIMED_QUEST_OFFSET.
constexpr int DRINKS_AND_MEALS = 3, TIMED_DRINKS = 1001;

// A text that isn't on screen gives a default Vector2 instead of a null access, so the test goes
// on to its own checks.
Vector2 Middle(const TextRenderer* text)
{
    return text ? Vector2{ text->GetBounds().center.x, text->GetBounds().center.y } : Vector2{};
}

void OpenTab(Driver& game)
{
    game.Tap({ 792, 96 });
    game.Seconds(1);
}

/// At the right end of the title.
void TapRoundButton(Driver& game)
{
    // The height comes from the title found on screen, as the card's position can vary; only the
    // horizontal place is fixed.
    game.Tap({ 1000, Middle(game.FindText("Quest: ")).y });
    game.Seconds(0.5f);
}

// The offer is a component among the quest menu's boxes, so it is found by type rather than by its
// text.
bool ShowsOffer()
{
    return std::ranges::any_of(Game().menuQuests->Get<BaseMenu>()->componentList, [](const auto& box) {
        return box.component->template Get<MenuComponentSpecialOffer>() != nullptr;
    });
}

int ChestsInRoom()
{
    return Game().playerData->GetTreasureRoomSize() - Game().playerData->GetUnusedTreasureSlot();
}

/// With all the tasks that the row has, as large as they get.
Ref<QuestData> Largest(const QuestRow& row, bool hasClock)
{
    const auto quest = Make<QuestData>();
    // Both branches fill the same quest; the clock gets 300 seconds.
    hasClock ? quest->CreateWithTimeLimit(row.GetTitle(), 300) : quest->CreateNormal(row.GetTitle());
    quest->isActive = true;
    quest->lifeTime = quest->xpReward = 17'000;
    for (size_t i = 0; i < row.tasks.size(); ++i)
    {
        quest->AddTask(Make<QuestTask>());
        quest->tasks[i]->description = row.GetTaskText(i);
        // Progress equals the maximum, so both numbers of the counter are at their widest.
        quest->tasks[i]->ammount = quest->tasks[i]->maxAmmount = row.tasks[i].amount.At({ 24, 17.4f });
    }
    return quest;
}
}

TEST(QuestTab, AQuestIsPlayedByTapsAndPaidOnceThroughRestarts)
{
    QuestTown game;
    // Read before the difficulty changes, as the base for the payout: the hard quest pays 1.5
    // times as much.
    const int xp = OfferQuest(TIMED_DRINKS, 7)->xpReward;
    game.Seconds(4);
    game.TapText("Start");
    game.Seconds(1);
    game.TapText("Difficulty: Normal");
    game.WaitForText("Difficulty: Hard");
    // At level 7 the normal quest asks for 29 drinks; 29 * 1.5 = 43.5 becomes 43.
    EXPECT_TRUE(game.Shows("0 / 43"));
    game.TapText("Start");
    game.Seconds(60);
    EXPECT_TRUE(Game().IsCityTabActive());
    const int sold = Quests().GetQuest(0)->GetTask(0)->ammount;
    ASSERT_GT(sold, 0) << "the town's own sales count";
    EXPECT_TRUE(game.Shows("Sell 43 drinks ("));

    game.SaveAndRestart();
    // Fetched again from the manager, since the restart came after the quest was offered.
    QuestData& quest = *Quests().GetQuest(0);
    EXPECT_GE(quest.GetTask(0)->ammount, sold);
    // 60 of the 300 seconds are played, and the restart must neither refill the clock nor use it
    // up.
    EXPECT_NEAR(quest.timeLeft, 240, 5);
    // Noted while the quest still exists, to compare with the chest that ends up in the room.
    const int kind = quest.GetTreasureReward()->visualChest;
    Solve(quest);
    game.Seconds(5);
    game.TapText("Quest done!");
    game.Seconds(1);
    game.TapText("Collect");
    game.Steps(5);
    game.TapText("Collect");
    game.Steps(2);
    game.SaveAndRestart(); // between the tap and the payout
    // Taken after the restart, so the experience counted below has to come from a payout that the
    // restart interrupted.
    const int64_t before = Game().playerData->totalCityXPLong;
    game.Seconds(1);
    EXPECT_NEAR(Game().playerData->totalCityXPLong - before, 1.5 * xp, 100);
    game.SaveAndRestart();
    game.Seconds(5);
    // Exactly one chest after the second restart: the reward was neither lost nor handed out
    // again.
    ASSERT_EQ(ChestsInRoom(), 1);
    EXPECT_EQ(Game().playerData->GetTreasure(0)->visualChest, kind);
    EXPECT_NE(Quests().GetRegularQuestNotSolved()->randomRollID, TIMED_DRINKS);
}

TEST(QuestTab, AFailedTryCountsForNoOtherDifficulty)
{
    QuestTown game;
    QuestData& quest = *OfferQuest(TIMED_DRINKS, 7);
    Quests().StartQuest(quest);
    // One short of the 29 that the normal difficulty asks for, so the failed try leaves a visible
    // count that must not move on to the hard one.
    quest.GetTask(0)->ammount = 28;
    quest.SetFailed();
    game.Seconds(4);
    OpenTab(game);
    EXPECT_TRUE(game.Shows("28 / 29"));
    game.TapText("Difficulty: Normal");
    game.WaitForText("Difficulty: Hard");
    EXPECT_TRUE(game.Shows("0 / 43"));
}

TEST(QuestTab, TheRoundButtonStopsOrChangesAQuestButNeverASolvedOne)
{
    QuestTown game;
    Ref<QuestData> quest = OfferQuest(TIMED_DRINKS, 5);
    Quests().StartQuest(*quest);
    game.Seconds(4);
    OpenTab(game);
    TapRoundButton(game);
    game.TapText("Start over");
    game.Seconds(1);
    EXPECT_FALSE(quest->isActive);
    EXPECT_TRUE(game.Shows("Difficulty"));

    TapRoundButton(game);
    game.TapText("Change");
    game.Seconds(5);
    EXPECT_FALSE(game.Shows("Dry Throats"));
    // The change brings another quest, so the Ref is renewed; until here it kept the first one
    // readable.
    quest = Quests().GetRegularQuest();
    EXPECT_TRUE(game.Shows(quest->headerString));

    Quests().StartQuest(*quest);
    Solve(*quest);
    // Acts as a restart confirmed too late, when the quest is already solved. It must stay active
    // and keep its reward, and the round button may no longer ask.
    SendEvent(GAME_EVENT_CONFIRM_RESTART_QUEST, quest);
    game.Seconds(1);
    TapRoundButton(game);
    EXPECT_FALSE(Game().showMenuConfirm);
    EXPECT_TRUE(quest->isActive);
    EXPECT_TRUE(game.Shows("Collect"));
}

TEST(QuestTab, AFullRoomBringsTheGoblinAndAQuestionBeforeTheChestIsLost)
{
    QuestTown game;
    PlayerData& player = *Game().playerData;
    const Ref<QuestData> quest = OfferQuest(DRINKS_AND_MEALS, 5);
    game.Seconds(4);
    OpenTab(game);
    // The chest has no text of its own to search for, so the tap goes 100 below the reward line.
    game.Tap(Middle(game.FindText("+ 2,000 RP")) + Vector2{ 0, 100 });
    game.WaitForText("This chest is your reward");
    game.Tap({ 100, 400 });
    // Fills the room to the last slot, since the offer and the question depend on there being no
    // place for the chest.
    while (player.GetUnusedTreasureSlot() > 0)
        player.AddTreasure(QuestFactory::CreateRandomCollect(player)->GetTreasureReward());
    // A full room alone brings no offer; it appears once the quest is solved and its chest has
    // nowhere to go.
    EXPECT_FALSE(ShowsOffer());
    Solve(*quest);
    game.Seconds(1);
    EXPECT_TRUE(ShowsOffer());
    SendEvent(GAME_EVENT_CLOSE_SPECIAL_OFFER);
    game.Seconds(1);
    EXPECT_FALSE(ShowsOffer());

    game.TapText("Collect");
    game.Seconds(1);
    // The first tap must only ask. Collecting begins after the confirmation, which gives up the
    // chest and finishes the quest.
    EXPECT_FALSE(quest->startAutoCollect);
    game.TapText(GetText("CONFIRM_FINISH"));
    game.Seconds(1.5f);
    EXPECT_TRUE(quest->isFinished);
    EXPECT_FALSE(game.Shows(quest->headerString));
}

TEST(QuestTab, AChallengeIsStartedEarlyForWhatIsLeftOfTheWait)
{
    QuestTown game;
    for (const auto& [secondsLeft, price] : { std::pair{ 650, 2 }, { -5000, 0 } })
    {
        const Ref<QuestData> quest = QuestFactory::CreateSuperTraderChallenge();
        // The wait lasts 28,800 seconds, or 8 hours. With 650 left it began 28,150 seconds ago and
        // costs 2 diamonds to skip; with -5000 it began 33,800 seconds ago, is over and costs
        // nothing.
        Quests().superTraderChallengeTimeTick = GameManager::Now() - (28800 - secondsLeft) * TICKS_PER_SECOND;
        Game().bottomBarManager->SwitchTab(TAB_QUESTS);
        // This quest was never put into the slots, so its box is added by hand.
        InsertQuestBox(*Game().menuQuests->Get<BaseMenu>(), 0, *quest);
        const int diamonds = Game().playerData->diamonds;
        SendEvent(GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID, quest);
        // The second confirmation finds the quest already started and must not charge again.
        SendEvent(GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID, quest);
        game.Steps(2);
        EXPECT_TRUE(quest->isActive);
        EXPECT_EQ(Game().playerData->diamonds, diamonds - price);
    }
}

TEST(QuestTab, ATapOnTheChestTellsWhatItHoldsOrThatItIsCursed)
{
    QuestTown game;
    for (const bool cursed : { false, true })
    {
        Game().playerData->badChestCount = cursed;
        OfferQuest(DRINKS_AND_MEALS, 5);
        OpenTab(game);
        game.Tap(Middle(game.FindText("+ 2,000 RP")) + Vector2{ 0, 100 });
        game.Seconds(0.5f);
        EXPECT_TRUE(game.Shows("Contains at least"));
        EXPECT_EQ(game.Shows("a curse!"), cursed);
        // Closes the bubble and leaves the tab, so that the round with the curse opens both anew.
        game.Tap({ 100, 1500 });
        Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
        game.Seconds(1);
    }
}

TEST(QuestTab, PreparedTownsHaveAQuest)
{
    for (const char* town : { "small", "grown" })
    {
        QuestTown game(town);
        game.Seconds(2);
        // Has to stop the test here, because the next line uses the quest.
        ASSERT_TRUE(Quests().GetRegularQuest());
        EXPECT_TRUE(game.Shows(Quests().GetRegularQuest()->GetTask(0)->GetDescription()));
    }
}

TEST(QuestTab, Fits)
{
    InEverySize(
        [](ScreenCheck& check) {
            const auto look = [&](const char* name, const std::vector<Ref<QuestData>>& quests) {
                // The slots change while another tab is open, so coming back shows the new quests.
                Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
                Quests().slots = quests;
                Game().bottomBarManager->SwitchTab(TAB_QUESTS);
                // Boxes for IDs in the 2000s and 4000s are inserted by hand: 4000 / 1000 is 4,
                // while 1001 / 1000 is 1 and gets none here.
                for (QuestData* quest : quests)
                    if (quest->randomRollID / 1000 == 2 || quest->randomRollID / 1000 == 4)
                        InsertQuestBox(*Game().menuQuests->Get<BaseMenu>(), 0, *quest);
                check.Look(name, Game().menuQuests);
            };
            // The second OfferQuest clears the slots, but the Ref keeps the first quest for the
            // look below.
            const Ref<QuestData> plain = OfferQuest(DRINKS_AND_MEALS, 5), timed = OfferQuest(TIMED_DRINKS, 12);
            plain->GetTask(1)->ammount = 1;
            plain->GetTask(0)->AddProgress(99);
            plain->UpdateSolved(*plain->GetTask(0));
            Game().achievementManager->statueLevel = 1;
            Game().playerData->currentSeasonType = SeasonType::SPRING;
            timed->honorPointsReward = timed->seasonCurrencyReward = timed->workerPointsReward = { 5, 10, 20 };
            timed->difficulty = 2;
            timed->SetFailed();
            look("quests", { timed, plain });
            look("mission", { QuestFactory::CreateTutorialQuest(TutorialEvent::TUTORIAL_BUILD_JUNK_FACTORY) });

            Quests().dailyChallengePrices = { { 31'250, 5, 50, InventoryItem::MONSTER_BOSS_DRAGON } };
            Quests().dailyChallengeBestScore = Quests().superTraderLastResultValue = 25'500;
            Quests().dailyChallengeHonorPointsCollected = Quests().dailyChallengeTryCount = 3;
            // The wait starts now, so the card has the full 8 hours ahead of it.
            Quests().superTraderChallengeTimeTick = GameManager::Now();
            const Ref<QuestData> trader = QuestFactory::CreateSuperTraderChallenge();
            trader->GetTask(0)->ammount = 700;
            trader->SetFailed();
            look("challenges", { trader, QuestFactory::CreateDailyChallenge() });

            if (Engine::Get().ScreenWidth() != 720) // cards are equally wide in every size
                return;
            std::vector<Ref<QuestData>> all;
            for (const auto* rows : { &UNTIMED_QUESTS, &TUTORIAL_MISSIONS, &TIMED_QUESTS, &DAILY_CHALLENGES })
                for (const QuestRow& row : *rows)
                    all.push_back(Largest(row, rows == &TIMED_QUESTS || rows == &DAILY_CHALLENGES));
            // The reference counts up the manager's own wins, so each challenge is created for the
            // next number of wins, up to 6.
            for (int& wins = Quests().superTraderChallengesSolved; wins < 7; ++wins)
                all.push_back(QuestFactory::CreateSuperTraderChallenge());
            look("all", all);
        },
        "small");
}

/*
 * Checks the counters, quest box and bottom bar over a running game: how they fit, how they follow
 * the player's numbers, and which taps they take or let through. Tests write balances, levels and
 * quests straight into the player's data and the managers and then let time pass, because the HUD
 * keeps visual values of its own that catch up step by step. Heights count from the bottom of the
 * screen, with the tabs at 96 and the counters above 1700.
 */
#include "ui/hud/HUDManager.h"

#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/screens/MenuComponentLevelInfo.h"
#include "ui/toolkit/InputControlManager.h"

#include <gtest/gtest.h>

namespace
{
using Bar = BottomBarManager;

/// The middle of a tab while the city is the current one.
Vector2 PlaceOfTab(int index)
{
    // The middles are 192 or 252 apart: four tabs of 192 and the city's of 312 in between, which
    // makes 1080. With another tab open these places don't hold, so tests go back to the city
    // first.
    constexpr float MIDDLES[] = { 96, 288, 540, 792, 984 };
    return { MIDDLES[index], 96 };
}

// Puts an active quest with a single open task straight into the manager's slots. Its 500 s are
// longer than a test runs, so time is up only where a test sets timeLeft itself.
Ref<QuestData> RunningQuest(QuestType type, const std::string& task, int amount)
{
    const Ref<QuestData> quest = Make<QuestData>();
    quest->questType = type;
    quest->isActive = true;
    quest->hasTimeLimit = type != QuestType::NORMAL;
    quest->timeLeft = 500.0f;
    quest->tasks.push_back(Make<QuestTask>());
    quest->tasks[0]->questParent = quest;
    quest->tasks[0]->description = task;
    quest->tasks[0]->maxAmmount = amount;
    Game().questManager->slots.push_back(quest);
    return quest;
}

// A menu with nothing but the level panel, to look at it without the screen around it.
class LevelMenu : public ScrollableMenu
{
    void InitComponents() override { AddBox<MenuComponentLevelInfo>(MenuBaseComponent::MENU_WOODEN_SCROLL_BOX); }
};
}

TEST(Hud, FitsInEverySize)
{
    InEverySize([](ScreenCheck& check) {
        PlayerData& player = *Game().playerData;
        player.gold = 9'999'999;
        player.diamonds = 123'456;
        player.sendUnicorn = 9;
        player.AddBonusGoldTime(100'000);
        player.bonusGold = 12'345;
        RunningQuest(QuestType::WITH_TIME_LIMIT, "A task that takes several lines because it says a lot", 20);
        Game().hudManager->Dispose();
        Game().AddHUDManager(); // in the language that is looked at
        HUDManager& hud = *Game().hudManager;
        // One short of the balance, so the counters still have something to roll when they are
        // looked at.
        hud.visualGold = player.gold - 1;
        hud.visualDiamonds = player.diamonds - 1;
        player.unicornAvailable = false;
        check.Look("hud", hud.sceneObject);
        Game().bottomBarManager->SwitchTab(Bar::TAB_SOCIAL);
        check.Look("bar", Game().bottomBarManager->sceneObject);
    });
}

TEST(Hud, NumbersRollToTheBalance)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    HUDManager& hud = *Game().hudManager;
    struct
    {
        // The values fit a step of a seventeenth of the distance, rounded down, plus one: 16 gives
        // 0 + 1, 17 gives 1 + 1 and 1000 gives 58 + 1. For 5,000,000 the step is 13,378, far less
        // than a seventeenth, so big jumps are capped. Without a distance nothing moves.
        int from, to, next;
    } const steps[] = {
        { 0, 16, 1 }, { 0, 17, 2 }, { 0, 5'000'000, 13'378 }, { 1000, 0, 1000 - 59 }, { 7, 7, 7 },
    };
    for (const auto& [from, to, next] : steps)
    {
        hud.visualGold = from;
        player.gold = to;
        game.Steps(1);
        EXPECT_EQ(hud.visualGold, next) << from << " to " << to;
        game.Seconds(10);
        EXPECT_EQ(hud.visualGold, to);
    }
}

TEST(Hud, LevelBarGoesOnInTheNextLevelAndEndsWhereThePlayerStands)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    HUDManager& hud = *Game().hudManager;
    game.Seconds(1);
    // 200 more than the level needs, so the bar has to fill up, start again and stop in the next
    // level.
    player.GainXP(PlayerData::GetXPForLevel(player.cityLevel) + 200);
    game.Steps(3);
    player.DoLevelUp(); // while the bar still fills
    game.Seconds(10);
    EXPECT_EQ(hud.visualLevel, player.cityLevel);
    EXPECT_EQ(hud.visualXPBar, player.cityLevelXPLong);
    EXPECT_EQ(hud.visualXPNumber, player.totalCityXPLong);

    // Enough for this level and the one after it, so a single level-up leaves another one due at
    // once.
    player.GainXP(PlayerData::GetXPForLevel(player.cityLevel) + PlayerData::GetXPForLevel(player.cityLevel + 1));
    Game().requestShowLevelUp = false; // it is open
    player.DoLevelUp();
    EXPECT_TRUE(Game().requestShowLevelUp); // the next one
}

TEST(Hud, CountersFollowTheirLimits)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    player.heroCount = player.GetMaxHeroCount();
    player.sendUnicorn = 2;
    player.sendUnicornStartTime = GameManager::Now();
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("Full (4/4)"));
    EXPECT_TRUE(game.Shows("2/" + std::to_string(player.sendUnicornMax)));
    // Both limits are raised while the counts stay the same: the heroes are no longer full, and
    // the unicorn's counter has to show its new maximum.
    player.AddBonusMaxHero();
    Game().achievementManager->honorPointsUnicornEnergy = 1;
    player.UpdateSendUnicornMax();
    game.Seconds(0.5f);
    EXPECT_FALSE(game.Shows("Full"));
    EXPECT_TRUE(game.Shows("2/" + std::to_string(player.sendUnicornMax)));

    player.SendUnicorn();
    player.unicornAvailable = false;
    game.Seconds(1);
    EXPECT_TRUE(game.Shows("On its way"));
    // No time passes between save and start, so the unicorn must still be on its way.
    game.SaveAndRestart(0.0);
    game.Steps(30);
    EXPECT_TRUE(game.Shows("On its way"));
}

TEST(Hud, ManyDiamondsPulseClearOfThePlus)
{
    constexpr float PLUS = 634.0f; // its left edge
    LoadedGame game;
    game.Seconds(1);
    for (const int balance : { 99'999, 199'999, 9'999'999 })
    {
        // Starts 20 below the balance, so that the number rolls and pulses during the 24 steps.
        Game().hudManager->visualDiamonds = balance - 20;
        Game().playerData->diamonds = balance;
        Game().playerData->diamondsFree = balance; // honest ones
        float end = 0.0f;
        for (int step = 0; step < 24; ++step)
        {
            game.Steps(1);
            // The text changes while it rolls, so it is looked up by the number shown at the
            // moment. The furthest right edge of all steps counts, since the pulse widens it only
            // for a while.
            const TextRenderer* text = game.FindText(HUDManager::GetNumberText(Game().hudManager->visualDiamonds));
            ASSERT_TRUE(text);
            end = std::max(end, text->sceneObject->ToWorld({ text->Width(), 0.0f, 0.0f }).x);
        }
        EXPECT_LT(end, PLUS) << balance;
    }
}

TEST(Hud, LevelPanelCountsFullLevelsOff)
{
    LoadedGame game;
    SceneObject* object = game.engine->scene.Create();
    object->SetPosition(0, 1800, 0);
    object->Add<LevelMenu>().Create(InputControlManager::SCROLLABLE_MENU_Z);
    // The first level takes 1,000 of these, which leaves 200 of the 4,000 for the next. After the
    // level-up the same 200 are stored as such, and the panel has to read the same.
    Game().playerData->cityLevelXPLong = 1'200;
    game.Seconds(5);
    EXPECT_TRUE(game.Shows("200 / 4,000"));
    Game().playerData->cityLevelXPLong = 200; // the level-up screen was seen
    Game().playerData->cityLevel = 2;
    game.Seconds(5);
    EXPECT_TRUE(game.Shows("200 / 4,000"));
}

TEST(Hud, QuestBoxShowsEachRunningQuestAndItsTick)
{
    LoadedGame game({ .screenWidth = 540, .screenHeight = 960 });
    Game().questManager->slots.clear();
    RunningQuest(QuestType::WITH_TIME_LIMIT, "Timed task", 20);
    const Ref<QuestData> normal = RunningQuest(QuestType::NORMAL, "Plain task", 1);
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("Timed task (0/20)"));
    Game().bottomBarManager->SwitchTab(Bar::TAB_SHOP);
    for (int step = 0; step < 20; ++step)
    {
        game.Steps(1);
        EXPECT_FALSE(game.Shows("Timed task")) << "a ghost in picture " << step;
    }
    game.PressBack();
    game.Seconds(1);

    Game().playerData->cityLevel = 4; // which knows the quests
    // Noted while the text is visible, because the taps below go to this place whether the box is
    // there or not.
    const Vector3 corner = game.FindText("Timed task")->sceneObject->WorldPosition();
    const Vector2 onText{ corner.x + 60.0f, corner.y - 10.0f };
    Game().CreateConfigMenu();
    game.Seconds(0.5f);
    game.Tap(onText); // has faded away, so the tap goes beside the options
    game.Seconds(1);
    EXPECT_FALSE(Game().showMenuQuests || Game().showMenuConfig);
    SendEvent(GAME_EVENT_SHOW_QUESTS_TOGGLE);
    game.Seconds(1);
    EXPECT_TRUE(game.Shows("Plain task"));
    game.Tap(onText);
    game.Seconds(0.5f);
    EXPECT_TRUE(Game().showMenuQuests);
    game.PressBack();
    game.Seconds(1);

    // The solved quest is still shown after 0.5 s, so that its tick can be seen; only later does
    // the box turn to the other one.
    normal->tasks[0]->isSolved = normal->isSolved = true;
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows("Plain task"));
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("Timed task"));
}

TEST(Hud, QuestBoxAsksForTheRewardFirstAndLeadsToIt)
{
    LoadedGame game({ .town = "small" });
    QuestManager& quests = *Game().questManager;
    Game().playerData->cityLevel = QuestManager::DAILY_CHALLENGE_MIN_LEVEL;
    quests.slots.clear();
    quests.CreateDailyChallenge();
    // Keeps the manager from starting a quest of its own, which would take the place of the
    // invitations checked below.
    quests.delayedNextQuest = 1000.0f;
    const Ref<QuestData> timed = RunningQuest(QuestType::WITH_TIME_LIMIT, "Timed task", 20);
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("Timed task"));
    timed->timeLeft = 0.0f;
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("Start a quest or the daily challenge!"));
    // With its tries used up, the daily challenge is no longer offered and the box speaks of a
    // quest alone.
    quests.dailyChallengeTryCount = QuestManager::DAILY_CHALLENGE_MAX_TRYS;
    game.Seconds(2);
    EXPECT_TRUE(game.Shows("A quest is waiting."));

    // A reward goes before the invitations. The tap leads to the social menu, where this kind of
    // quest belongs, and not to the quests.
    const Ref<QuestData> challenge = RunningQuest(QuestType::SUPER_TRADER_CHALLENGE, "Sell", 1);
    challenge->tasks[0]->isSolved = challenge->isSolved = true;
    game.Seconds(2);
    game.TapText("Quest done! Collect your reward.");
    game.Seconds(0.5f);
    EXPECT_TRUE(Game().showMenuSocial);
}

TEST(Hud, DoubleGoldLeavesTheCloseButtonsFree)
{
    constexpr void (*OPEN[])() = { [] { Game().CreateHeroListMenu(nullptr); }, [] { Game().CreateConfigMenu(); } };
    LoadedGame game;
    // 598 s are 9:58. The test takes about two seconds, so "9:5" matches throughout without
    // hanging on the exact second.
    Game().playerData->AddBonusGoldTime(598.0f);
    for (const auto open : OPEN)
    {
        game.Seconds(0.5f);
        EXPECT_TRUE(game.Shows("9:5"));
        open();
        game.Seconds(0.5f);
        EXPECT_FALSE(game.Shows("9:5"));
        game.PressBack();
    }
}

TEST(Hud, TabsChangeTheScreen)
{
    LoadedGame game;
    GameManager& running = Game();
    const Bar& bar = *running.bottomBarManager;
    game.Seconds(1);
    // The flags are held by reference, so each check reads what the game says at that moment and
    // not a copy from before the tap.
    const struct
    {
        Tab tab;
        const bool& shown;
    } tabs[] = { { Bar::TAB_SHOP, running.showMenuShop },
                 { Bar::TAB_EMPLOYEES, running.showMenuEmployees },
                 { Bar::TAB_QUESTS, running.showMenuQuests },
                 { Bar::TAB_SOCIAL, running.showMenuSocial } };
    for (const auto& [tab, shown] : tabs)
    {
        game.Tap(PlaceOfTab(tab));
        game.Seconds(0.5f);
        EXPECT_EQ(bar.currentTab, tab);
        EXPECT_TRUE(shown);
        EXPECT_EQ(running.hudManager->displayMode, 1);
        game.PressBack();
        game.Seconds(0.5f);
        EXPECT_EQ(bar.currentTab, Bar::TAB_MY_CITY);
        EXPECT_FALSE(shown);
        EXPECT_EQ(running.hudManager->displayMode, 0);
    }

    AddNews(Bar::TAB_QUESTS);
    game.Seconds(0.5f);
    const Vector3 mark = game.FindText("!")->GetBounds().center;
    game.Tap({ mark.x, mark.y + 32.0f }); // its upper edge
    EXPECT_EQ(bar.currentTab, Bar::TAB_QUESTS);
    game.PressBack();
    game.Seconds(0.5f);

    const Vector2 settings{ 60, 1864 }, moreDiamonds{ 665, 1844 };
    game.Tap(settings);
    game.Seconds(0.5f);
    EXPECT_TRUE(running.showMenuConfig);
    game.Tap(moreDiamonds); // lies in front of the options, which go with the tab
    game.Seconds(0.5f);
    EXPECT_TRUE(running.showMenuShop);
    EXPECT_FALSE(running.showMenuConfig);
    // The options were closed by the change of tab and not by their own button, and still no pause
    // may be left behind.
    EXPECT_FALSE(running.IsPaused());
}

TEST(Hud, ATapOnACounterStaysOffTheBuildingUnderIt)
{
    City game(City::Town("small"));
    const Vector2 goldCounter{ 520, 1740 }, below{ 520, 1400 };
    for (const Vector2 place : { goldCounter, below })
    {
        const Vector2 door = City::PlaceOf(game.Find(BuildingType::DUNGEON_1), 0.5f);
        // Solves place = cityPosition + door * cityScale for the position, which puts the
        // dungeon's door exactly under the point to be tapped.
        game.Map().cityPosition = place - door * game.Map().cityScale;
        game.Seconds(0.5f);
        // Without this a map that didn't stay where it was put would let the tap on the counter
        // pass for the wrong reason.
        ASSERT_NEAR(game.Map().ToMap(place.x, place.y).y, door.y, 1.0f);
        game.Tap(place);
        game.Seconds(0.5f);
        // The same door is tapped both times: under the counter nothing may open, further down the
        // building's menu has to.
        EXPECT_EQ(Game().IsMenuForgeActive(), place.y == below.y);
    }
}

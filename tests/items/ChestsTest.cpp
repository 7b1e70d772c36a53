/*
 * Checks treasure chests from what their texts promise, through what is rolled, to what the player
 * owns once the cards are tapped away. MakeChest rolls for the current city level and season, so
 * tests set these first. Owned and OwnedWith turn the player's goods into a map, and one
 * comparison of the two finds a reward that was lost as well as one that was paid twice. The
 * screen tests show a chest with CreateTreasureCollect and tap until showTreasureCollect falls,
 * some with a save, restart and load in between. The room tests put chests into slots and tap the
 * niches.
 */
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "items/InventoryItemData.h"
#include "items/screens/ChestReward.h"
#include "items/screens/ChestStage.h"
#include "items/screens/MenuComponentTreasure.h"
#include "items/screens/TreasureGoblin.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "support/Regex.h"
#include "support/ScreenCheck.h"
#include "support/Shortcuts.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace
{
using Chest = TreasureData;
using Factory = void (Chest::*)(int, float);

// A place on the screen that hits no card, so a tap here moves the chest on instead of opening an
// employee's card.
constexpr Vector2 BESIDE_THE_CARDS{ 690.0f, 200.0f };

// Calls one of the Create methods through a member pointer, which needs the plain pointer from
// Get(). The city level is read at the time of the call, so a test that changes it has to do so
// before.
Ref<Chest> MakeChest(Factory create, float bonus = 0.0f)
{
    Ref<Chest> chest = Make<Chest>();
    (chest.Get()->*create)(Player().cityLevel, bonus);
    return chest;
}

/// The numbers of an English text, in their order: gold, then common, rare and legendary cards.
std::array<int, 4> NumbersOf(std::string text)
{
    // Without its commas "30,000" is read as one number and not as 30 and 0.
    std::erase(text, ',');
    std::array<int, 4> numbers = {};
    const std::regex digits("[0-9]+");
    // Numbers that the text doesn't name stay 0. A fifth number makes at() throw, so a text of
    // another form fails instead of being cut short.
    size_t next = 0;
    for (std::sregex_iterator match(text.begin(), text.end(), digits), end; match != end; ++match)
        numbers.at(next++) = std::stoi(match->str());
    return numbers;
}

// Checks one rolled chest against the promised numbers and against the rules for its kind. The
// fatal checks leave only this function, so callers wrap it in ASSERT_NO_FATAL_FAILURE to stop as
// well.
void ExpectPromiseKept(const Chest& chest, const std::array<int, 4>& promised)
{
    // Gold takes the first place and the three sums of cards start at 0.
    std::array<int, 4> held = { chest.gold };
    std::set<std::pair<int, bool>> rows;
    bool hasSomebodyNew = false;
    for (const EmployeeReward* row : chest.employeeRewards)
    {
        const EmployeeData& employee = *row->employeeData;
        // Qualities above legendary are counted with the legendary cards, which keeps the index
        // within the four numbers.
        held[1 + std::min<int>(employee.qualityLevel, EmployeeData::QUALITY_LEGENDARY)] += row->ammount;
        hasSomebodyNew |= row->isNew;
        // An employee may have two rows, one that announces somebody new and one with further
        // points, but not two of the same sort.
        ASSERT_TRUE(rows.insert({ employee.uniqueID, row->isNew }).second) << "rows are merged";
        // The rows are checked in their order, so for somebody who isn't collected yet the row
        // marked as new has to come before the one with points.
        ASSERT_TRUE(employee.employeeCollected || rows.contains({ employee.uniqueID, true })) << "announced first";
        ASSERT_TRUE(chest.visualChest != Chest::BOTANIST || employee.availableForDarkSeeds != SeasonType::NONE);
    }
    // The text gives lower bounds, so a chest may hold more than it says but not less.
    for (size_t i = 0; i < held.size(); ++i)
        ASSERT_GE(held[i], promised[i]) << "number " << i;
    const int kind = chest.visualChest;
    const bool isSeason = Player().currentSeasonType != SeasonType::NONE;
    const bool promisesSomebody = kind == Chest::ULTRA || kind == Chest::SEASONAL;
    // Ultra and seasonal chests have to bring somebody new, unless there is nobody left to
    // collect.
    ASSERT_TRUE(hasSomebodyNew || !promisesSomebody || Game().employeeManager->notCollectedCount == 0);
    // Season currency is expected exactly when a season runs and the kind is one of those up to
    // ULTRA or the botanist's. In other chests it has to be 0.
    ASSERT_EQ(chest.seasonCurrency > 0, isSeason && (kind <= Chest::ULTRA || kind == Chest::BOTANIST));
    ASSERT_EQ(chest.vipPoints >= 50, kind == Chest::VIP);
    ASSERT_LE(ChestReward::UnpaidOf(chest).size(), 8u);
    // A chest that has just been rolled must not ask to be rolled again.
    ASSERT_EQ(chest.CheckNeedReroll(), ReRollReason::NONE);
}

/// All that a chest can bring, by name.
using Goods = std::map<std::string, int>;

Goods Owned()
{
    const PlayerData& player = Player();
    Goods goods = { { "gold", player.gold },
                    { "food", player.unicornFood },
                    { "vip", player.vipPointsFromVIPChest },
                    { "season", player.seasonCurrency },
                    { "chests", player.chestsOpened } };
    // Employees who aren't collected are left out, so an employee who joins with 0 points still
    // makes a difference between two maps.
    for (const EmployeeData* employee : Game().employeeManager->employeeList)
        if (employee->employeeCollected)
            goods[std::to_string(employee->uniqueID)] = employee->totalPointsCollected;
    return goods;
}

// What the player has to own after the chest is paid. It has to be taken before the first payment,
// or what is already paid would be counted twice. The [] operator adds a missing employee with 0
// points, so a newcomer gets an entry even if the row brings no points.
Goods OwnedWith(const Chest& chest)
{
    Goods goods = Owned();
    goods["gold"] += chest.gold;
    goods["food"] += chest.unicornFood;
    goods["vip"] += chest.vipPoints;
    goods["season"] += chest.seasonCurrency;
    ++goods["chests"];
    for (const EmployeeReward* row : chest.employeeRewards)
        goods[std::to_string(row->employeeData->uniqueID)] += row->ammount;
    return goods;
}

// Waits up to 25 seconds of game time, 100 steps of a quarter, until the lid is open. A tap before
// that might not count for a card.
void WaitForTheLid(Driver& game)
{
    const ChestStage* stage = game.engine->scene.Find<ChestStage>();
    ASSERT_TRUE(stage);
    for (int i = 0; i < 100 && !stage->IsOpen(); ++i)
        game.Steps(1, 0.25f);
}

// Taps the cards away until the screen closes or the taps are used up. With a small number it
// stops in the middle of paying, which the save tests need.
void TapThrough(Driver& game, int taps = 20)
{
    WaitForTheLid(game);
    for (int tap = 0; tap < taps && Game().showTreasureCollect; ++tap)
    {
        game.Tap(BESIDE_THE_CARDS);
        game.Steps(3); // some of the next card's points are paid by now
    }
}

// Sets a won daily challenge as the player data holds it: gold with a bonus in percent, and a boss
// whose level is raised by bossBonus. The boss is the first kind after START_BOSS.
void Win(int gold, int goldBonus, int bossLevel, int bossBonus, int grade)
{
    const auto boss = static_cast<InventoryItem>(static_cast<int>(InventoryItem::START_BOSS) + 1);
    Player().SetDailyChallengeData(gold, goldBonus, boss, bossLevel, bossBonus, grade, grade > 0, 0);
}

void ShowRoom(Driver& game)
{
    Game().bottomBarManager->SwitchTab(TAB_QUESTS);
    game.Seconds(0.5f);
}

// The place is given in the tile's own coordinates and turned into a point on the screen, so it
// holds for each slot wherever the grid has put it.
void TapNiche(Driver& game, size_t slot, Vector2 place)
{
    const SceneObject* tile = Game().menuQuests->GetInChildren<ComponentBaseItemList>()->GetItem(slot);
    const Vector3 point = tile->ToWorld({ place.x, place.y, 0.0f });
    game.Tap({ point.x, point.y });
    game.Seconds(0.4f);
}

// Places within a niche: the button below and the picture above it.
constexpr Vector2 BUTTON{ 130.0f, 50.0f }, PICTURE{ 130.0f, 240.0f };
}

TEST(ChestContent, IsWhatTheTextPromises)
{
    constexpr Factory FACTORIES[] = { &Chest::CreateWoodenChest,   &Chest::CreateBronzeChest,
                                      &Chest::CreateSilverChest,   &Chest::CreateGoldChest,
                                      &Chest::CreatePlatinumChest, &Chest::CreateMegaChest,
                                      &Chest::CreateUltraChest,    &Chest::CreateSeasonalChest,
                                      &Chest::CreateVIPChest,      &Chest::CreateBotanistChest };
    LoadedGame game;
    // The levels rise within one game, so whoever was collected at a lower level is still there at
    // the next.
    for (const int level : { 4, 6, 12, 19, 60 })
    {
        // The town has whom its levels give for nothing, one botanist, and in the end everybody.
        Player().cityLevel = level;
        for (EmployeeData* employee : Game().employeeManager->employeeList)
            if ((employee->minLevel <= level && employee->freeCards > 0) || employee->uniqueID == 91 || level == 60)
                employee->AddCollected(0);
        for (const SeasonType season : { SeasonType::NONE, SeasonType::WINTER })
            for (const Factory create : FACTORIES)
                for (const bool isXXL : { false, true })
                {
                    Player().currentSeasonType = season;
                    // The size is a switch of the achievement manager and not an argument, so it
                    // has to be set before a chest is made.
                    Game().achievementManager->honorPointsChestsXXL = isXXL;
                    // One chest is made just to learn its kind, which the text is asked for.
                    const int kind = MakeChest(create)->visualChest;
                    const std::array<int, 4> promised = NumbersOf(PlayerData::GetTreasureDescriptionFull(kind, isXXL));
                    SCOPED_TRACE(testing::Message() << "kind " << kind << ", level " << level << ", XXL " << isXXL);
                    // A text without numbers would give four zeros, which any chest fulfils, so
                    // the promise itself is checked first.
                    ASSERT_GE(promised[1], 4);
                    // The content is random, so one chest would prove little. With 5 levels, 2
                    // seasons, 10 kinds and 2 sizes, 15 rounds make 3000 chests.
                    for (int round = 0; round < 15; ++round)
                        ASSERT_NO_FATAL_FAILURE(ExpectPromiseKept(*MakeChest(create), promised));
                }
    }
}

TEST(ChestContent, OfTheMysteryBoxIsWhatTheBoxPromises)
{
    LoadedGame game;
    EmployeeManager& box = *Game().employeeManager;
    // The youngest town that has the box, with nobody but those whom its levels give.
    for (int level = 2; level <= 22; ++level)
        box.GetFreeUnitsForLevel(Player().cityLevel = level);
    // Ids of the employees whose cards go into the box, one for each quality.
    constexpr int COMMON = 0, RARE = 26, LEGENDARY = 65;
    for (const SeasonType season : { SeasonType::NONE, SeasonType::WINTER })
        for (const int giver : { COMMON, RARE, LEGENDARY })
            for (const int points : { 1, 7, 50, 200, 999 })
            {
                Player().currentSeasonType = season;
                // Emptied first, or the points of the round before would add to those put in now.
                box.ResetMysteryBox();
                box.AddToMysteryBox(*box.FindEmployeeById(giver), points);
                const std::string text = box.GetMysteryBoxOutputString();
                // The first sentence tells what was put in, and its numbers would be taken for the
                // promise.
                const std::array<int, 4> promised = NumbersOf(text.substr(text.find('.'))); // after what is in
                SCOPED_TRACE(text);
                ASSERT_GE(promised[0], 20);
                for (int round = 0; round < 15; ++round)
                {
                    Chest chest;
                    chest.CreateMysteryChest();
                    ASSERT_NO_FATAL_FAILURE(ExpectPromiseKept(chest, promised));
                    // The box gives cards for employees whom the player has, so no row may
                    // announce a newcomer.
                    ASSERT_TRUE(std::ranges::none_of(chest.employeeRewards, &EmployeeReward::isNew));
                }
            }
}

TEST(ChestContent, IsToldInWords)
{
    using Numbers = std::array<int, 4>;
    LoadedGame game;
    EXPECT_EQ(NumbersOf(PlayerData::GetTreasureDescription(Chest::WOODEN, true)), (Numbers{ 1250, 5, 0, 0 }));
    EXPECT_EQ(NumbersOf(PlayerData::GetTreasureDescription(Chest::GOLDEN)), (Numbers{ 5000, 40, 7, 1 }));
    // The numbers depend on the city level, so the level is fixed before the mega chest is
    // described.
    Player().cityLevel = 15;
    EXPECT_EQ(NumbersOf(PlayerData::GetTreasureDescription(Chest::MEGA)), (Numbers{ 30000, 120, 50, 8 }));
    EXPECT_EQ(PlayerData::GetTreasureDescription(Chest::CURSED, true), GetText("HINT_TIME_CHEAT"));
    EXPECT_EQ(PlayerData::GetTreasureName(Chest::VIP), "");

    Offer offer;
    Player().currentSeasonType = SeasonType::WINTER;
    Player().seasonChestsLeft = 1;
    // Fills the offer with the season's chest, so the season and the number of chests left have to
    // be set before.
    Player().CreateSeasonChest(offer);
    EXPECT_EQ(offer.offerPrice, 5000);
    EXPECT_EQ(NumbersOf(DescribeOffer(offer)), (Numbers{ 85000, 200, 125, 25 }));
}

TEST(ChestContent, IsRolledAnewOnlyWhileNothingIsPaid)
{
    LoadedGame game({ .town = "grown" });
    Player().currentSeasonType = SeasonType::NONE;
    // Both chests are made outside a season, so neither holds season currency when winter begins
    // below.
    const Ref<Chest> chest = MakeChest(&Chest::CreateSilverChest), practice = Make<Chest>();
    practice->CreatePracticeChest();
    Player().currentSeasonType = SeasonType::WINTER;
    EXPECT_EQ(chest->CheckNeedReroll(), ReRollReason::NO_SEASON_CURRENCY);
    EXPECT_EQ(practice->CheckNeedReroll(), ReRollReason::NONE);
    // A chest without its gold counts as partly paid. Rolling it again would pay twice, so the
    // missing season currency no longer matters.
    chest->gold = 0;
    EXPECT_EQ(chest->CheckNeedReroll(), ReRollReason::NONE);

    // The roll ends where nobody can take the cards, and a chest of gold alone counts as rolled.
    for (EmployeeData* employee : Game().employeeManager->employeeList)
        employee->employeeCollected = false;
    // With nobody collected a botanist's chest has no one to give cards to and must end its roll
    // empty. An ultra chest can still bring somebody new.
    EXPECT_TRUE(MakeChest(&Chest::CreateBotanistChest)->employeeRewards.empty());
    EXPECT_FALSE(MakeChest(&Chest::CreateUltraChest)->employeeRewards.empty());
    Game().employeeManager->mysteryBoxOutputGold = 100;
    chest->CreateMysteryChest();
    chest->GainRewards();
    EXPECT_TRUE(chest->HasBegunPaying());
}

TEST(ChestContent, OfAnEditedSaveIsPutRight)
{
    LoadedGame game;
    const Ref<Chest> chest = Make<Chest>();
    chest->CreatePracticeChest();
    // Three values are spoiled as an edited save might hold them: a kind, a goblin and an
    // employee's id.
    chest->visualChest = 12;
    chest->isOpenedBy = 2;
    chest->employeeRewards[0]->employeeDataUniqueID = 4711;
    // Called in the order of loading: the chest's own values are put right first, and then the
    // rows look for their employees. The row that finds nobody is dropped, which leaves two.
    chest->MendAfterReading();
    chest->LinkEmployees();
    EXPECT_EQ(chest->visualChest, Chest::WOODEN);
    EXPECT_EQ(chest->isOpenedBy, -1);
    EXPECT_EQ(chest->employeeRewards.size(), 2u);
}

TEST(ChestScreen, PaysEverythingOnceWheneverTheGameEnds)
{
    // A way to make a chest, whether it also lies in the treasure room, and the one extra reward
    // that is set by hand, reached through a member pointer.
    struct Case
    {
        Factory create;
        bool isInRoom;
        int Chest::*extra;
    };
    for (const Case& kind : { Case{ &Chest::CreateVIPChest, false, &Chest::vipPoints },
                              Case{ &Chest::CreateGoldChest, true, &Chest::unicornFood },
                              Case{ &Chest::CreateSilverChest, false, &Chest::seasonCurrency } })
    {
        LoadedGame game;
        Player().cityLevel = 3; // nothing is earned meanwhile
        for (int level = 1; level <= 3; ++level)
            Game().employeeManager->GetFreeUnitsForLevel(level);
        // The game ends after 0 to 8 taps, which covers a closed chest, the stages of paying and a
        // chest that is already done.
        for (int taps = 0; taps <= 8; ++taps)
        {
            SCOPED_TRACE(taps);
            Player().gold = 0;
            const Ref<Chest> chest = MakeChest(kind.create);
            chest.Get()->*kind.extra = 3;
            chest->gold = 900;
            // Taken after the last change to the chest and before anything is paid.
            const Goods expected = OwnedWith(*chest);
            // A chest of the room is in its slot and on the screen at the same time, so it could
            // be paid from both after loading.
            if (kind.isInRoom)
                Player().AddTreasure(chest);
            Game().CreateTreasureCollect(chest);
            TapThrough(game, taps);

            ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
            game.Restart();
            game.Load();
            game.Steps(2);
            // A chest that is still in the room has to be opened again by hand. One that didn't
            // come from the room has to return to the screen by itself.
            if (Chest* waiting = Player().GetTreasure(0))
                Game().CreateTreasureCollect(waiting);
            if (Game().showTreasureCollect)
                TapThrough(game);
            game.Steps(2);
            ASSERT_FALSE(Game().showTreasureCollect);
            ASSERT_EQ(Player().GetUnusedTreasureSlot(), 3);
            // Compares the whole map, so a reward that is paid twice fails just like one that is
            // lost.
            ASSERT_EQ(Owned(), expected);
        }
    }
}

TEST(ChestScreen, ATapOnACardShowsItsEmployeeAndGoesNoFurther)
{
    LoadedGame game;
    const Ref<Chest> chest = Make<Chest>();
    chest->CreatePracticeChest();
    Game().CreateTreasureCollect(chest);
    TapThrough(game, 1);
    game.Seconds(1.5f);
    // The link turns empty when the card is destroyed, which shows whether a tap has moved the
    // chest on.
    const Link<SceneObject> card = game.engine->scene.Find<ChestRewardPanel>()->card;
    game.Tap({ 200.0f, 1300.0f }); // the gold, which has flown up
    ASSERT_TRUE(card);
    const Vector3 middle = card->ToWorld({ 100.0f, 130.0f, 0.0f });
    game.Tap({ middle.x, middle.y });
    game.Seconds(0.5f);
    EXPECT_TRUE(card);
    EXPECT_TRUE(Game().showEmployeeCard);
}

TEST(ChestScreen, AChestOfTheRoomThatWaitsForItIsSavedOnce)
{
    LoadedGame game({ .town = "small" });
    Player().diamonds = 100;
    Player().AddTreasure(MakeChest(&Chest::CreateSilverChest));
    // An open menu keeps the chest from showing, so it has to wait in the queue.
    Game().CreateHeroListMenu(nullptr);
    SendEvent(GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, Player().GetTreasure(0));
    game.Steps(2);
    ASSERT_EQ(Player().queuedTreasureCollect.size(), 1u);
    ASSERT_TRUE(SaveGame().Save(SaveGame::SAVE_SLOT_1));
    ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
    // The chest is in its slot and in the queue when the game is saved, but it may come back only
    // once. It returns in the room with its waiting time gone, so the diamonds aren't lost.
    EXPECT_TRUE(Player().queuedTreasureCollect.empty());
    EXPECT_LT(Player().GetTreasure(0)->GetSecondsToOpen(), 1);
}

TEST(ChestScreen, PaysTheDailyChallenge)
{
    LoadedGame game({ .town = "small" });
    Player().cityLevel = 10;
    Player().gold = 0;
    // 1234 gold with 25 percent more is 1542.5, of which 1542 are paid. The boss of level 7 with a
    // bonus of 3 arrives at level 10.
    Win(1234, 25, 7, 3, 0);
    // Without a chest the screen shows the daily challenge alone.
    Game().CreateTreasureCollect(nullptr);
    game.Tap(BESIDE_THE_CARDS);
    EXPECT_EQ(Player().gold, 0) << "too early to be meant";

    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    game.Restart();
    game.Load();
    game.Seconds(6.0f);
    EXPECT_TRUE(game.Shows("1,542"));
    game.Tap(BESIDE_THE_CARDS);
    EXPECT_FALSE(Game().showTreasureCollect);
    EXPECT_EQ(Player().gold, 1542);
    ASSERT_EQ(Player().monsterPool.size(), 1u);
    EXPECT_EQ(Player().monsterPool[0]->level, 10);

    // Fills the pool to its limit, so the next boss that is won finds no place and the error text
    // has to appear.
    while (static_cast<int>(Player().monsterPool.size()) < Player().GetMaxBosses())
        Player().AddToMonsterPool(Player().dailyChallengeBossMonsterKind, 1);
    Win(100, 0, 7, 0, 1);
    const Ref<Chest> chest = MakeChest(&Chest::CreateBronzeChest);
    Goods expected = OwnedWith(*chest);
    expected["gold"] += 100;
    Game().CreateTreasureCollect(chest);
    game.Seconds(3.0f);
    EXPECT_TRUE(game.Shows(GetText("BOSS_REWARD_ERROR")));
    // The first tap closes the daily challenge, and the chest follows it on the same screen.
    game.Tap(BESIDE_THE_CARDS);
    TapThrough(game);
    EXPECT_EQ(Owned(), expected);
    EXPECT_EQ(static_cast<int>(Player().monsterPool.size()), Player().GetMaxBosses());
}

TEST(TreasureRoom, AGoblinOpensOneChestAtATime)
{
    LoadedGame game({ .town = "small" });
    Player().diamonds = 100;
    Player().chestsOpened = Player().treasuresCreated = 5;
    Player().AddTreasure(MakeChest(&Chest::CreateWoodenChest));
    ShowRoom(game);
    // Added while the room is open, so the event is needed to tell the screen of the new chest.
    Player().AddTreasure(MakeChest(&Chest::CreateSilverChest));
    SendEvent(GAME_EVENT_TREASURE_ADDED, Player().GetTreasure(1));
    const Ref<Chest> wooden = Player().GetTreasure(0), silver = Player().GetTreasure(1);

    TapNiche(game, 0, BUTTON);
    EXPECT_EQ(wooden->isOpenedBy, 0);
    // Leaving the room and coming back shows the goblin afresh while he is at work. His picture
    // must be the right one at once and not change half a second later.
    Game().bottomBarManager->SwitchTab(TAB_SHOP);
    Game().bottomBarManager->SwitchTab(TAB_QUESTS);
    const auto* goblin = game.engine->scene.Find<TreasureGoblin>()->sceneObject->GetInChildren<SpriteRenderer>();
    const Sprite* const atFirst = goblin->GetSprite();
    game.Seconds(0.5f);
    EXPECT_EQ(goblin->GetSprite(), atFirst) << "It works as soon as it is seen";
    // The one goblin is busy, so the button of the second chest offers diamonds instead of
    // starting to open it.
    TapNiche(game, 1, BUTTON);
    EXPECT_FALSE(silver->isOpening);
    EXPECT_TRUE(Game().showMenuConfirm) << "diamonds could do it";
    game.PressBack();
    // 1250 steps of a quarter make 312.5 seconds, enough for the wooden chest to be ready.
    game.Steps(1250, 0.25f);
    EXPECT_TRUE(game.Shows(GetText("OPEN_CHEST")));

    // A finished chest gives its goblin back, so he can start on the silver one and the wooden one
    // loses its mark.
    TapNiche(game, 1, BUTTON);
    EXPECT_EQ(silver->isOpenedBy, 0);
    EXPECT_EQ(wooden->isOpenedBy, -1);
    TapNiche(game, 0, BUTTON);
    // A second request for the same chest must not show it again, so the screen has to stay closed
    // after the cards are tapped through.
    SendEvent(GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, wooden); // it stands open
    TapThrough(game);
    game.Seconds(0.5f);
    EXPECT_FALSE(Game().showTreasureCollect);
    EXPECT_FALSE(Player().GetTreasure(0));
    EXPECT_TRUE(
        Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_CHEST_OPENED));

    const int diamonds = Player().diamonds;
    // An hour less leaves about ninety minutes, for which 9 diamonds are asked.
    game.engine->clock.Advance(3600.0); // of two and a half hours
    TapNiche(game, 1, BUTTON);
    ASSERT_TRUE(Game().showMenuConfirm);
    game.TapText("9");
    game.Seconds(1.0f);
    EXPECT_EQ(Player().diamonds, diamonds - 9);
    EXPECT_EQ(Player().chestOnScreen, silver);
}

TEST(TreasureRoom, GrowsOnceAndGetsASecondGoblin)
{
    LoadedGame game({ .town = "small" });
    Player().treasuresCreated = 5;
    for (int i = 0; i < 2; ++i)
        Player().AddTreasure(MakeChest(&Chest::CreateGoldChest));
    // Read before the level rises, because the chests were filled at the old level and the niche
    // has to show that promise.
    const std::string promise = PlayerData::GetTreasureDescription(Chest::GOLDEN);
    Player().cityLevel = 9;
    ShowRoom(game);
    TapNiche(game, 0, BUTTON);
    Player().AddSecondTreasureSlot();
    // Both events report a purchase, but the room may grow for one of them only, so the count has
    // to stop at 6 niches.
    for (const EventType event : { GAME_EVENT_FINISH_BUY_TREASURESLOT, GAME_EVENT_FINISH_BUY_BLITZ_7 })
        Game().menuQuests->GetInChildren<MenuComponentTreasure>()->OnEventReceived({ event, nullptr, nullptr });
    EXPECT_EQ(Game().menuQuests->GetInChildren<ComponentBaseItemList>()->CellCount(), 6);
    // The first goblin is busy with the first chest, so the new one, number 1, takes this.
    TapNiche(game, 1, BUTTON);
    EXPECT_EQ(Player().GetTreasure(1)->isOpenedBy, 1);
    TapNiche(game, 1, PICTURE);
    EXPECT_TRUE(game.Shows(promise)) << "as it was filled, before the town grew";
}

TEST(ChestScreens, Fit)
{
    InEverySize(
        [](ScreenCheck& check) {
            Driver& game = check.game;
            Player().treasuresCreated = 5;
            // The larger room comes first, as four chests are put into it.
            Player().AddSecondTreasureSlot();
            for (const Factory create : { &Chest::CreateWoodenChest, &Chest::CreateUltraChest, &Chest::CreateMegaChest,
                                          &Chest::CreateCursedWoodenChest })
                Player().AddTreasure(MakeChest(create));
            // The first chest is ready and the second is still being opened, while the others
            // wait. One picture of the room thus shows several states.
            Player().GetTreasure(0)->StartOpenChest(0);
            Player().GetTreasure(0)->openingTime = 0;
            Player().GetTreasure(1)->StartOpenChest(1);
            ShowRoom(game);
            check.Look("room", Game().menuQuests);

            Win(12345, 25, 7, 3, 5);
            // The won challenge is shown before the chest, so it gets its own picture after six
            // seconds and is then tapped away.
            Game().CreateTreasureCollect(Player().GetTreasure(1));
            game.Steps(24, 0.25f);
            check.Look("daily", Game().treasureCollect);
            const Vector2 corner{ 20.0f, 20.0f };
            game.Tap(corner);
            WaitForTheLid(game);
            // The number of cards is left open. Each gets four seconds to settle and a numbered
            // picture, until the last tap closes the screen.
            for (int card = 0; Game().showTreasureCollect; ++card)
            {
                game.Steps(16, 0.25f);
                check.Look("chest-" + std::to_string(card), Game().treasureCollect);
                game.Tap(corner);
            }
        },
        "small");
}

/*
 * Checks when the hint box comes, what it says and what makes it go. Hints reach it in three ways:
 * by the timer in Update, by RequestHint, which may refuse, and by QueueHint, which brings even a
 * hint that a request is refused. The tests move time on, either through the whole game with Wait
 * or Steps or through the hint manager alone with Update, and then read the current hint with
 * Shown. Hints must be switched on in the edition first, and again after a restart.
 */
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroManager.h"
#include "support/City.h"
#include "support/ScreenCheck.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/HintPrefab.h"
#include "tutorial/TutorialPlay.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/DefaultButton.h"

#include <gtest/gtest.h>

namespace
{
using enum HintType;

// The end value of the enum is also the number of hints, as the load test checks, so it can stand
// for none.
constexpr HintType NO_HINT = HINT_MAX_HINT;

HintManager& Hints()
{
    return *Game().hintManager;
}

HintType Shown()
{
    return Hints().currentHintShowing ? Hints().currentHintShowing->hintType : NO_HINT;
}

// Lets one second pass after the removal, so that the box is gone before the next hint is asked
// for. Tests that count time have to add this second.
void Close(Driver& game)
{
    Hints().RemoveHint();
    game.Steps(4, 0.25f);
}

struct GameWithHints : LoadedGame
{
    // The base has loaded the game by now, so Game() can be used here.
    GameWithHints() { Game().edition.SHOW_HINTS = true; }
    // Goes in quarters of a second and cuts off the rest: 20.5 makes 82 steps, but 0.2 makes none.
    void Wait(float seconds) { Steps(static_cast<int>(seconds * 4), 0.25f); }
};
}

TEST(Hints, TheFirstThatFitsComesAfterHalfAMinute)
{
    // The rows stand in pairs around the limits: 4 charges are too few and 5 enough, 4,000 gold
    // too little and 4,001 enough. Where several hints fit, the row shows which goes first: with
    // 4,001 gold and 10 charges it is the unicorn, at level 10 the deleting of items.
    const struct
    {
        int level, gold, charges;
        HintType expected;
    } cases[] = {
        { 1, 9'000, 10, NO_HINT },
        { 2, 0, 4, NO_HINT },
        { 2, 0, 5, HINT_SEND_UNICORN },
        { 4, 4'000, 0, NO_HINT },
        { 4, 4'001, 0, HINT_IMPROVE_BUILDING_TO_LEVEL_2 },
        { 4, 4'001, 10, HINT_SEND_UNICORN },
        { 10, 0, 10, HINT_DELETE_ITEMS },
    };
    for (const auto& c : cases)
    {
        // A new game for each row, since time and counters of the row before would change the
        // result. The two updates end at 29.5 and 30.5 seconds, on either side of the half minute.
        GameWithHints game;
        PlayerData& player = *Game().playerData;
        player.cityLevel = c.level;
        player.gold = c.gold;
        player.sendUnicorn = c.charges;
        Hints().Update(29.5f);
        EXPECT_EQ(Shown(), NO_HINT);
        Hints().Update(1.0f);
        EXPECT_EQ(Shown(), c.expected) << "level " << c.level << ", gold " << c.gold << ", charges " << c.charges;
    }
}

TEST(Hints, RequestsMindTheCountersAndTheQueueDoesNot)
{
    GameWithHints game;
    // Closes the box even when the request was refused, so a hint left standing can't spoil the
    // next answer.
    const auto request = [&](HintType hint) {
        Hints().RequestHint(hint);
        const bool shown = Shown() == hint;
        Close(game);
        return shown;
    };
    EXPECT_FALSE(request(HINT_FULL_TAVERN)) << "too early";
    game.Wait(5);
    EXPECT_TRUE(request(HINT_FULL_TAVERN));
    EXPECT_FALSE(request(HINT_FULL_TAVERN)) << "it rests";
    Hints().Update(120);
    EXPECT_TRUE(request(HINT_FULL_TAVERN));
    Hints().SolveHint(HINT_FULL_TAVERN);
    EXPECT_TRUE(request(HINT_BLESSING));

    game.SaveAndRestart();
    Game().edition.SHOW_HINTS = true;
    // Far more than the 120 seconds that ended the rest above, so the refusals that follow come
    // from the saved counters and not from resting.
    Hints().Update(2'000);
    EXPECT_FALSE(request(HINT_FULL_TAVERN)) << "followed";
    EXPECT_FALSE(request(HINT_BLESSING)) << "shown often enough";
    EXPECT_TRUE(request(HINT_FULL_DUNGEON));

    Game().bottomBarManager->SwitchTab(TAB_EMPLOYEES);
    // Just refused as a request, the same hint comes through the queue. Three seconds in another
    // tab don't bring it, and back in town it still takes more than half a second.
    Hints().QueueHint(HINT_BLESSING, 1);
    game.Wait(3);
    Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
    game.Wait(0.5f);
    EXPECT_EQ(Shown(), NO_HINT);
    game.Wait(2);
    EXPECT_TRUE(game.Shows(GetText("HINT_BLESSING")));
}

TEST(Hints, ALoadMendsTheListAndTakesTheBoxAway)
{
    LoadedGame game({ .town = "grown" });
    Game().edition.SHOW_HINTS = true;
    Hints().QueueHint(HINT_CATS, 0);
    game.Steps(2);
    // A type that no hint has, as a damaged save might hold. The load is expected to drop this
    // entry and to append the missing type, which is why the unicorn is looked for at the back.
    Hints().hints.front()->hintType = static_cast<HintType>(500);
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    ASSERT_TRUE(SaveGame().Load(SaveGame::AUTOSAVE));
    game.Steps(1);
    EXPECT_FALSE(game.engine->scene.Find<HintPrefab>());
    EXPECT_EQ(Hints().hints.size(), static_cast<size_t>(HINT_MAX_HINT));
    EXPECT_EQ(Hints().hints.back()->hintType, HINT_SEND_UNICORN);
    EXPECT_FALSE(Hints().IsHintAvailable(HINT_TEMPLE)) << "one stands";
}

TEST(Hints, TheBotanistsActionIsNoUpgrade)
{
    City city(City::Town("grown"));
    Game().edition.SHOW_HINTS = true;
    for (const auto& [type, hint] : { std::pair{ BuildingType::TAVERN, HINT_BUILDING_SPECIAL_ACTION },
                                      { BuildingType::BOTANIST, HINT_BUILDING_LONG_PRESS } })
    {
        BuildingData& building = city.Find(type);
        building.specialFunctionCooldown = 0;
        building.WatchSpecialCooldown();
        // Gets past the early time in which requests are refused. It has to come before the
        // cooldown is reduced, as the hint is looked for right after that.
        Hints().Update(6);
        building.ReduceSpecialFunctionCooldown();
        EXPECT_EQ(Shown(), hint);
        Close(city);
    }
}

TEST(Hints, ComposedOnesNameTheirNumbers)
{
    GameWithHints game;
    PlayerData& player = *Game().playerData;
    // Closes each box after reading it, so that the next text can't be hidden behind it.
    const auto says = [&](const char* text) {
        game.Wait(2);
        EXPECT_TRUE(game.Shows(text)) << text;
        Close(game);
    };
    // Must be set before the hint is composed, because the text names the season's own currency,
    // here pumpkins.
    player.lastSeasonTypePlayed = SeasonType::HALLOWEEN;
    Hints().ShowSeasonEndHint(60);
    says("the last 60 of your pumpkins, and my charges are up by 3");
    // The bonus goes into the number shown: with 2 more the limit reads 12.
    player.AddBonusMaxBosses(2);
    Hints().QueueHint(HINT_BOSSMONSTER_FULL, 0);
    says("(12/12)");
    Hints().ShowWorkerRequestFinished(1'200, 7);
    says("Worker points for the vault: 1,200. Training points: 7.");
}

TEST(HintBox, GoesByItselfByItsButtonOrBeforeItHasCome)
{
    GameWithHints game;
    Hints().QueueHint(HINT_CATS, 0);
    // Still there after 20.5 seconds and gone after 22.5, so the box closes itself in between.
    game.Wait(20.5f);
    EXPECT_EQ(Shown(), HINT_CATS);
    game.Wait(2);
    EXPECT_EQ(Shown(), NO_HINT);

    Hints().QueueHint(HINT_CATS, 0);
    game.Seconds(1.5f);
    const Bounds text = game.FindText(GetText("HINT_CATS"))->GetBounds();
    game.Tap({ text.center.x, text.center.y });
    game.Seconds(1);
    EXPECT_EQ(Shown(), HINT_CATS);
    // The button is found from the text: 48 to the left of its edge and 32 off its centre in y.
    // With a centre at x 500 and an extent of 300 the tap lands at x 152. A change to the box's
    // layout has to be followed here.
    game.Tap({ text.center.x - text.extents.x - 48, text.center.y + 32 });
    game.Seconds(1);
    EXPECT_EQ(Shown(), NO_HINT);

    Hints().QueueHint(HINT_CATS, 0);
    game.Steps(2);
    Hints().RemoveHint();
    game.Steps(2);
    EXPECT_EQ(Shown(), NO_HINT);
}

TEST(HintBox, GoesWhenItsAdviceIsFollowed)
{
    GameWithHints game;
    const struct
    {
        HintType hint;
        void (*follow)();
    } cases[] = {
        { HINT_COLLECT_FREE_SHIT, [] { BuyOffer(*Game().playerData->offerList.front()); } },
        { HINT_SEASON_HEAD, [] { Hints().SolveHint(HINT_SEASON_HEAD); } },
    };
    for (const auto& [hint, follow] : cases)
    {
        Hints().QueueHint(hint, 0);
        game.Wait(2);
        // Stops the test if the box never came, since its absence after following would then prove
        // nothing.
        ASSERT_EQ(Shown(), hint);
        follow();
        game.Wait(2);
        EXPECT_EQ(Shown(), NO_HINT) << static_cast<int>(hint);
    }

    Hints().QueueHint(HINT_BOSSMONSTER_FULL, 1);
    Hints().SolveHint(HINT_BOSSMONSTER_FULL);
    game.Wait(3);
    EXPECT_EQ(Shown(), NO_HINT) << "It was followed before it could come";
}

TEST(HintBox, MakesWayAndComesBackOnce)
{
    GameWithHints game;
    const auto lookElsewhere = [&] {
        Game().bottomBarManager->SwitchTab(TAB_EMPLOYEES);
        game.Wait(10);
        EXPECT_FALSE(game.Shows(GetText("HINT_CATS")));
        Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
    };
    Hints().QueueHint(HINT_CATS, 0);
    // Close to the end of the box's time, as the test of its closing shows, and yet one look
    // elsewhere doesn't use it up.
    game.Wait(20.5f);
    lookElsewhere();
    game.Wait(3.5f);
    EXPECT_TRUE(game.Shows(GetText("HINT_CATS")));
    lookElsewhere();
    game.Steps(2);
    EXPECT_EQ(Shown(), NO_HINT);
}

TEST(HintBox, TheLongestHintFits)
{
    InEverySize([](ScreenCheck& check) {
        const auto length = [](const Ref<HintData>& hint) { return hint->text.size(); };
        Game().edition.SHOW_HINTS = true;
        // Longest goes by the size of the text, not by its drawn width; among equals the first is
        // taken.
        Hints().QueueHint((*std::ranges::max_element(Hints().hints, {}, length))->hintType, 0);
        // Gives the box 1.25 seconds to come, as the next line needs its object to exist.
        check.game.Steps(5, 0.25f);
        check.Look("hint", Hints().currentHintShowingObject->sceneObject);
    });
}

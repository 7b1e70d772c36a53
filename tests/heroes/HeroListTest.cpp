/*
 * Fills the town with heroes, opens the hero list by an event and checks its lines, its scrolling
 * and its layout in several screen sizes. Heroes enter through the spawning queue, so the town has
 * to be filled before the list is opened.
 */
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "support/ScreenCheck.h"
#include "ui/toolkit/Scrolling.h"

#include <gtest/gtest.h>

namespace
{
void FillTown(Driver& game, size_t heroes)
{
    HeroManager& manager = *Game().heroManager;
    // Those still queued count as well, otherwise the loop would go on adding while they wait to
    // enter.
    while (manager.heroList.size() + manager.spawningQueue.size() < heroes)
        manager.AddToSpawningQueue(HeroFactory().CreateHero());
    // The limit of 400 steps lets a stuck queue end in a failed check instead of a hang.
    for (int i = 0; i < 400 && manager.heroList.size() < heroes; ++i)
        game.Steps(1, 0.1f);
}

ComponentScrollList& OpenList(Driver& game, HeroData* focus)
{
    SendEvent(GAME_EVENT_SHOW_HERO_LIST, focus);
    game.Seconds(0.5f);
    return *Game().heroList->GetInChildren<ComponentScrollList>();
}
}

TEST(HeroList, ShowsTheTappedHeroAndScrolls)
{
    constexpr Vector2 MIDDLE{ 540.0f, 900.0f };
    LoadedGame game;
    OpenList(game, nullptr);
    EXPECT_TRUE(game.Shows(GetText("HINT_SEND_UNICORN")));
    // The same event sent again closes the list.
    SendEvent(GAME_EVENT_SHOW_HERO_LIST);
    game.Seconds(0.5f);
    ASSERT_FALSE(Game().showHeroList);

    FillTown(game, 12);
    ComponentScrollList& list = OpenList(game, Game().heroManager->heroList.front());
    ASSERT_EQ(list.lines.size(), 12u);
    EXPECT_EQ(list.scrollOffsetY, 424.0f) << "the first hero stands at the bottom";
    EXPECT_FALSE(list.lines.front()->IsActive());

    game.Drag(MIDDLE, MIDDLE - Vector2{ 0.0f, 60.0f });
    // Read at the moment of release, so that any further fall comes from coasting and not from the
    // drag.
    const float letGo = list.scrollOffsetY;
    game.Seconds(2.0f);
    EXPECT_LT(list.scrollOffsetY, letGo) << "it coasts";
    game.Wheel(MIDDLE, 1.0f);
    const float beforeWheel = list.scrollOffsetY;
    game.Seconds(2.0f);
    EXPECT_LT(list.scrollOffsetY, beforeWheel - 50.0f);
    EXPECT_TRUE(Game().IsPaused());
}

TEST(HeroList, Fits)
{
    InEverySize(
        [](ScreenCheck& check) {
            FillTown(check.game, 11);
            OpenList(check.game, Game().heroManager->heroList[9]);
            check.Look("heroes", Game().heroList);
        },
        "small");
}

/*
 * Checks how dates are corrected, how pauses are counted and how screens open and close. An
 * overlay closes by a pair of events: the start event names it by its depth, and the overlay
 * answers with a finish event before it destroys itself. PlainOverlay plays that part for the
 * config menu, so the back key can be tested without the real one.
 */
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "items/TreasureData.h"
#include "support/LoadedGame.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/InputControlManager.h"

#include <gtest/gtest.h>

namespace
{
/// From the year 1 to 1970, in seconds.
constexpr int64_t ERA = 62'135'596'800;

/// Closes when it is told to, and says so, as every screen over others does.
class PlainOverlay : public StaticOverlayMenu
{
public:
    void Create(float depth) override
    {
        touchBaseZ = depth;
        GameEventManager::instance->Register(this);
    }
    void Update(float) override {}
    void Dispose() override { GameEventManager::instance->Unregister(this); }
    void OnEventReceived(const GameEvent& event) override
    {
        // The event reaches overlays at other depths too, and only the one it names may close. The
        // depth is handed on unchanged, so comparing the floats exactly works.
        if (event.eventType != GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START ||
            Unbox<float>(event.eventObject) != touchBaseZ)
            return;
        SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_FINISH, Box(touchBaseZ));
        sceneObject->Destroy();
    }
};
}

TEST(GameClock, RepairsOnlyTheOneKnownOffset)
{
    // Values beyond the offset are moved by it and keep their sign: ERA + 200 becomes 200, -(ERA +
    // 100) becomes -100. The small ones stay.
    for (const auto& [seconds, corrected] :
         { std::pair<int64_t, int64_t>{ ERA + 200, 200 }, { -(ERA + 100), -100 }, { 86'400, 86'400 }, { -5, -5 } })
        EXPECT_EQ(GameManager::NowCorrection(seconds), corrected);
    // Days count from 0, so hour 25 lies in day 1.
    EXPECT_EQ(GameManager::Day(25 * 3600 * TICKS_PER_SECOND), 1);
}

TEST(GamePause, CountsWhoHoldsIt)
{
    LoadedGame game;
    Game().Pause();
    Game().Pause();
    for (int i = 0; i < 3; ++i)
        Game().Resume();
    EXPECT_FALSE(Game().IsPaused());
    // Two pauses and three resumes must have ended at zero. From -1, this pause would only get
    // back to zero and the game would run on.
    Game().Pause();
    EXPECT_TRUE(Game().IsPaused()) << "One resume too many must not be saved up";
}

TEST(GameScreens, OpenPauseAndCloseByTheBackKey)
{
    LoadedGame game;
    Prefabs& prefabs = game.engine->scene.prefabs;
    prefabs.Register<PlainOverlay>(PrefabFactory::MENU_CONFIG);
    game.PressBack(); // nothing is open: the options
    EXPECT_TRUE(Game().showMenuConfig);
    EXPECT_TRUE(Game().IsPaused());
    game.PressBack();
    // The start event and the answer to it each take a step to arrive.
    game.Steps(2);
    EXPECT_FALSE(Game().showMenuConfig);
    EXPECT_FALSE(Game().IsPaused());

    Game().CreateConfigMenu();
    Game().requestShowLevelUp = true;
    Game().CloseAllScreens();
    EXPECT_FALSE(Game().IsPaused()) << "at once, not at the end of the step";
    EXPECT_FALSE(Game().showMenuConfig || Game().requestShowLevelUp);
}

TEST(GameScreens, TheHeroBoardComesBackAfterAChest)
{
    LoadedGame game;
    Game().CreateHeroSelectOverlay();
    Game().CreateTreasureCollect(nullptr);
    EXPECT_FALSE(Game().heroSelectOverlay->IsActiveInScene());
    Game().DisposeTreasureCollect();
    EXPECT_TRUE(Game().heroSelectOverlay->IsActiveInScene()) << "it holds the pause until a hero is chosen";
}

TEST(GameScreens, ALoadedGameGoesOnAfterTheClockWasChanged)
{
    LoadedGame game;
    const int64_t start = GameManager::Now();
    for (const int64_t hours : { -48, 24 * 365, -24 * 366 })
    {
        // Counted from the same start each time, so the last change jumps back about two years at
        // once.
        game.engine->clock.SetDate(start + hours * 3600 * TICKS_PER_SECOND);
        game.Seconds(3);
        game.Away(3600);
        game.Seconds(3);
        EXPECT_GE(Game().playerData->gold, 0);
        EXPECT_GE(Game().playerData->sendUnicornCooldown, 0.0f);
        EXPECT_FALSE(Game().IsPaused());
    }
}

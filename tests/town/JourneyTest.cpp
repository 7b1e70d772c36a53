#include "core/player/PlayerData.h"
#include "support/SensiblePlayer.h"

#include <gtest/gtest.h>

/// The whole of it is ./bench Journey.
TEST(Journey, LeadsToTheFifthLevelByTaps)
{
    SensiblePlayer player({ .tutorial = true });
    player.PlayTutorial();
    player.PlayUpToLevel(5);
    EXPECT_LT(player.played, 2 * 3600.0);
    for (const EventType deed : { GAME_EVENT_FINISH_QUEST_SOLVED, GAME_EVENT_BUY_OFFER_CONFIRM })
        EXPECT_GT(player.heard[deed], 0) << deed;
}

TEST(Journey, GoesOnInTheGrownTown)
{
    constexpr double STRETCH = 900.0; // seconds
    SensiblePlayer player({ .season = "winter", .town = "grown" });
    const int64_t points = Game().playerData->GetTotalXP();
    player.PlayUntil([&] { return player.played > STRETCH; });
    EXPECT_GT(Game().playerData->GetTotalXP(), points);
    for (const EventType deed : { GAME_EVENT_START_TIMED_QUEST, GAME_EVENT_GET_NEXT_SUPER_VILLAIN,
                                  GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM })
        EXPECT_GT(player.heard[deed], 0) << deed;
}

/*
 * Opens the screens one after another in a single game per window size and checks that they fit.
 */
#include "support/EveryScreen.h"
#include "support/ScreenCheck.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

TEST(ScreenFactory, EveryScreenFitsInEverySize)
{
    InEverySize(
        [](ScreenCheck& check) {
            for (const Screen& screen : EveryScreen())
            {
                screen.open(Game());
                check.game.Seconds(3.0f); // some come in slowly
                check.Look(screen.name, Game().*screen.place);
                // Returning to the city gives the next screen the same start, and a pause left
                // behind is noticed here.
                Game().CloseAllScreens();
                Game().bottomBarManager->SwitchTab(TAB_MY_CITY);
                check.game.Seconds(0.5f);
                EXPECT_FALSE(Game().IsPaused()) << screen.name;
            }
        },
        "grown");
}

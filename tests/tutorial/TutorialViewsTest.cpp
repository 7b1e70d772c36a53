/*
 * Shows tutorial dialogs without the tutorial behind them: Say makes the view from its prefab and
 * hands it the parts directly. One test checks the layout on either side in every screen size, the
 * other taps from part to part until the dialog closes.
 */
#include "core/PrefabFactory.h"
#include "support/ScreenCheck.h"
#include "tutorial/screens/TutorialDialog.h"
#include "tutorial/screens/TutorialPointerHand.h"

#include <gtest/gtest.h>

namespace
{
SceneObject* Say(bool isLeft, std::vector<TutorialScriptDialog::DialogPart> parts)
{
    const Ref<TutorialScriptDialog> dialog = Make<TutorialScriptDialog>();
    dialog->isLeft = isLeft;
    dialog->dialogParts = std::move(parts);
    SceneObject* view = PrefabFactory::Create(PrefabFactory::TUTORIAL_DIALOG);
    view->SetPosition(0, 0, 15);
    view->Get<TutorialDialog>()->Create(dialog);
    return view;
}
}

TEST(TutorialViews, DialogsFitInEverySize)
{
    const std::string longText =
        "Heroes have no idea how much a potion costs. That is why we sell them so many of them, "
        "and why the town grows and grows until the river stops it.";
    InEverySize([&](ScreenCheck& check) {
        for (const bool isLeft : { true, false })
        {
            const Link<SceneObject> view = Say(isLeft, { { 0, longText } });
            // Leaves the long text time to be there in full before it is looked at.
            check.game.Seconds(10);
            check.Look(isLeft ? "dialog-left" : "dialog-right", view);
            SendEvent(GAME_EVENT_CLOSE_TUTORIAL_DIALOG);
            check.game.Steps(2);
        }
    });
}

TEST(TutorialViews, TapsLeadThroughADialog)
{
    LoadedGame game;
    // The link turns false when its object is destroyed, which is how the end of the dialog is
    // noticed below.
    const Link<SceneObject> view = Say(true, { { 0, "First part" }, { 1, "Second part" } });
    const Vector2 anywhere{ 700, 1000 };
    game.Tap(anywhere); // ends the sliding
    game.Seconds(0.1f);
    EXPECT_TRUE(game.Shows("First part"));
    game.Tap(anywhere);
    game.Seconds(0.1f);
    EXPECT_TRUE(game.Shows("Second part"));
    game.Tap(anywhere);
    game.Seconds(0.5f);
    EXPECT_FALSE(view);
}

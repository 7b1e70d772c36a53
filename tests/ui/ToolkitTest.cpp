/*
 * Builds a scrollable menu from boxes that hold one of each kind of row, drives it with simulated
 * input and checks scrolling, buttons, tiles, sliders, lists and layout. ShowBox keeps links to
 * its rows, so the tests can find them on the screen, and records the tiles clicked; Ear records
 * the events that the rows send. Most tests share a fixture that loads the game, opens the menu
 * and then starts listening, in this order. The last tests check how numbers and remaining times
 * are written.
 */
#include "ui/toolkit/Toolkit.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "support/ScreenCheck.h"
#include "ui/hud/HUDManager.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace
{
/// Hears every event.
class Ear : public GameEventReceiver
{
public:
    // Needs the event manager to exist already, so an Ear has to be created after the game.
    Ear() { GameEventManager::instance->Register(this); }
    void OnEventReceived(const GameEvent& event) override { heard.push_back(event.eventType); }
    int Count(EventType type) const { return static_cast<int>(std::ranges::count(heard, type)); }

    std::vector<EventType> heard;
};

class NumberTile : public BaseItem
{
public:
    void Write(int number)
    {
        SpriteAt(sceneObject, { 64, 76 }, "GFX/HUD/diamond", 0.6f);
        // The text may take 120 of the cell's 128, which keeps longer numbers inside the tile.
        TextAt(sceneObject, { 64, 22 }, HUDManager::GetNumberText(number), 24, { .room = 120 });
    }
};

class ShowBox : public MenuBaseComponent
{
public:
    std::vector<SceneObject*> clicked;
    Link<ComponentBaseItemList> grid;
    Link<ComponentFullButton> buttons;
    Link<ComponentSlider> slider;
    Link<ComponentDropdown> dropdown;

    // Runs again when the box is rebuilt and then points the links at the new rows. Tests should
    // therefore go through the box each time instead of keeping a row across a rebuild.
    void AddComponents() override
    {
        // Seven tiles at six in a row make a second row with a single tile; the test of the grid
        // relies on both numbers.
        const int amounts[] = { 50, 300, 750, 1600, 4500, 10000, 25000 };
        buttons = &AddButtons(2)
                       .AddPriceButton(50, Currency::DIAMONDS, GAME_EVENT_BUY_HOUSE_XP)
                       .AddSecondaryButton("ABORT", GAME_EVENT_BUILD_HOUSE);
        slider = &AddRow<ComponentSlider>();
        slider->Create("MUSIC", 0.6f, RowWidth(), 64.0f, 0.5f, GAME_EVENT_TOGGLE_MUSIC_VOLUME);
        dropdown = &AddRow<ComponentDropdown>();
        dropdown->Create("LANGUAGE", GAME_EVENT_ICP_LINK, "LANGUAGE_EN", 0.6f, RowWidth(), 80.0f);
        dropdown->AddElement("LANGUAGE_DE", 0).AddElement("LANGUAGE_RU", 3);
        AddRow<ComponentCheckbox>().Create("ENABLE_NOTIFICATIONS", 38.0f, RowWidth(), spacer, true,
                                           GAME_EVENT_ENABLE_NOTIFICATIONS, GAME_EVENT_DISABLE_NOTIFICATIONS);
        grid = &AddGrid(128, 128).Fill<NumberTile>(amounts, [](NumberTile& tile, int amount) { tile.Write(amount); });
        AddParagraph("CONFIRM_BUY_EMPLOYEE_DESC").SetPicture("HUD/diamond", 0.5f);
        AddHeadline("CONFIRM_BUY_EMPLOYEE").SetCloseButton(GAME_EVENT_BUILD_HOUSE);
    }
    // Keeps the order of the clicks and any repetitions, so comparing the whole list also shows
    // that no other tile was hit.
    void OnObjectClicked(SceneObject* tile) override { clicked.push_back(tile); }
};

/// Too tall for any screen.
class TallOverlay : public StaticOverlayMenu
{
    void InitComponents() override
    {
        // Four full boxes force the overlay to shrink its content, which its test requires.
        for (int i = 0; i < 4; ++i)
            AddBox<ShowBox>(MenuBaseComponent::MENU_WOODEN_BOX);
    }
};

class ShowMenu : public ScrollableMenu
{
public:
    void InitComponents() override
    {
        AddBox<ShowBox>({ MenuBaseComponent::MENU_WOODEN_BOX, true });
        AddBox<ShowBox>({ MenuBaseComponent::MENU_STONE_BOX, true });
        AddBox<ShowBox>(MenuBaseComponent::MENU_EMPLOYEE_BOX);
    }
};

// Works with whatever engine is current, so tests without the fixture can use it too, as long as a
// game is loaded. No step is run here: the caller sees the menu as it was created.
ShowMenu& OpenShowMenu()
{
    const Engine& engine = Engine::Get();
    SceneObject* object = Engine::Get().scene.Create("menu");
    ShowMenu& menu = object->Add<ShowMenu>();
    menu.Create(InputControlManager::SCROLLABLE_MENU_Z);
    object->SetPosition(0.0f, engine.ScreenHeight() - menu.upperHudHeight, 0.0f);
    return menu;
}

class Toolkit : public testing::Test
{
protected:
    // The order of these members matters: the menu needs the loaded game, box points into the
    // menu, and ear comes last, so it is also the first to go.
    LoadedGame game;
    ShowMenu& menu = OpenShowMenu();
    ShowBox& box = *menu.componentList.front().component->Get<ShowBox>();
    Ear ear;

    void SetUp() override { game.Steps(2); }
    // A world position is the lower left corner. Scrolling moves it, so the result holds only
    // until the content moves.
    Vector2 MiddleOf(const DefaultButton& button) const
    {
        const Vector3 corner = button.sceneObject->WorldPosition();
        return { corner.x + button.width / 2.0f, corner.y + button.height / 2.0f };
    }
    Vector2 MiddleOfTile(int cell) const
    {
        const Vector3 corner = box.grid->GetItem(cell)->WorldPosition();
        // Half of the 128 wide cell; this fits only content that isn't scaled.
        return { corner.x + 64.0f, corner.y + 64.0f };
    }
};
}

TEST_F(Toolkit, ContentFollowsTheFingerCoastsAndStops)
{
    const Vector2 from = MiddleOf(box.buttons->GetButton(1));
    game.engine->input.PutPointer(from);
    game.engine->input.PutPointerButton(true);
    game.Steps(1);
    for (int step = 1; step <= 10; ++step)
    {
        // The first 20 already cross the dead zone and count in full: contentY is 20 after one
        // step and 200 after ten, with no jump and nothing subtracted.
        game.engine->input.PutPointer(from + Vector2{ 0.0f, 20.0f * step });
        game.Steps(1);
        EXPECT_FLOAT_EQ(menu.contentY, 20.0f * step) << "one to one, from the first movement beyond the dead zone";
    }
    game.engine->input.PutPointerButton(false);
    game.Steps(30);
    const float coasted = menu.contentY;
    // The finger covered 200, so at least 50 must come from coasting. Half of the checks below
    // need the content to be still moving at this moment.
    EXPECT_GT(coasted, 250.0f);
    game.Seconds(3);
    EXPECT_EQ(menu.scrollSpeed, 0.0f);
    EXPECT_GT(menu.contentY, coasted);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUILD_HOUSE), 0) << "a drag that starts on a button doesn't press it";

    const float before = menu.contentY;
    // 10 stays within the dead zone, though the first step of 20 above left it. A zone that wasn't
    // reset after the earlier drag would let this one scroll.
    game.Drag(from, from + Vector2{ 0.0f, 10.0f });
    EXPECT_EQ(menu.contentY, before) << "every drag has its own dead zone";
    game.Drag(from, from + Vector2{ 0.0f, -900.0f });
    game.Seconds(2);
    // Pulling down by 900 goes beyond the beginning; the content has to come to rest at exactly 0.
    EXPECT_EQ(menu.contentY, 0.0f);
    game.Wheel(from, -1.0f);
    const float speedOfOneNotch = menu.scrollSpeed;
    EXPECT_GT(menu.contentY, 0.0f);
    game.Wheel(from, -3.0f);
    EXPECT_GT(menu.scrollSpeed, 2.0f * speedOfOneNotch) << "notches add up";
    game.Wheel(from, 1.0f);
    // The speed left from the notches before is dropped, not merely reduced: one notch back
    // outweighs three forward.
    EXPECT_LT(menu.scrollSpeed, 0.0f) << "a notch back turns it round at once";
}

TEST_F(Toolkit, ButtonsSendTheirEventOnce)
{
    DefaultButton& button = box.buttons->GetButton(1);
    button.SetLongPressEvent(GAME_EVENT_SHOW_QUESTS).SetHoldEvent(GAME_EVENT_DONATE_AT_STATUE_HOLD);
    const Vector2 place = MiddleOf(button);

    // Short enough for a click, which is sent once on top of the hold events. Those repeat while
    // the finger is down, so at least 17 arrive in 0.3 seconds.
    game.Hold(place, 0.3f);
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUILD_HOUSE), 1);
    EXPECT_GE(ear.Count(GAME_EVENT_DONATE_AT_STATUE_HOLD), 17);

    // Long enough for the long press, which takes the place of the click: the count of clicks
    // stays at 1.
    game.Hold(place, 1.3f);
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_SHOW_QUESTS), 1);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUILD_HOUSE), 1) << "a long press is no click";
    game.Tap(place);
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUILD_HOUSE), 2) << "and doesn't swallow the next one";
}

TEST_F(Toolkit, ButtonsGiveWayUnderTheFinger)
{
    DefaultButton& button = box.buttons->GetButton(1);
    game.engine->input.PutPointer(MiddleOf(button));
    game.engine->input.PutPointerButton(true);
    game.Steps(1);
    EXPECT_LT(button.GetScale(), 1.0f) << "with the next picture";
    game.Seconds(0.3f);
    // By now the movement has ended, so the exact final scale can be compared.
    EXPECT_FLOAT_EQ(button.GetScale(), 0.95f) << "a wide one less than a small one";
    game.engine->input.PutPointerButton(false);
    game.Seconds(0.3f);
    EXPECT_FLOAT_EQ(button.GetScale(), 1.0f);
}

TEST_F(Toolkit, APriceThatCantBePaidIsExplained)
{
    const Vector2 place = MiddleOf(box.buttons->GetButton(0));
    Game().playerData->diamonds = 49;
    // Gives the button a step to notice the changed amount before it is tapped.
    game.Steps(1);
    game.Tap(place);
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUY_HOUSE_XP), 0);
    EXPECT_TRUE(game.Shows(GetText("INFO_PURCHASE_DIAMONDS_MISSING")));
    game.Seconds(3);
    EXPECT_FALSE(game.Shows(GetText("INFO_PURCHASE_DIAMONDS_MISSING")));
    EXPECT_EQ(Game().globalInfoTextCount, 0);

    // Exactly the price is enough: 49 was refused, 50 pays.
    Game().playerData->diamonds = 50;
    game.Steps(1);
    game.Tap(place);
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_BUY_HOUSE_XP), 1);
}

TEST_F(Toolkit, TilesCloseTheGapAndMakeRoom)
{
    ComponentBaseItemList& grid = *box.grid;
    ASSERT_EQ(grid.itemsPerRow, 6);
    const float twoRows = grid.height;
    SceneObject* second = grid.GetItem(1);
    // A copy of the places before anything moves. Only x is compared with it later, as y depends
    // on the number of rows.
    const std::vector<Vector3> cells = grid.GetPositionList();

    // Tile 1 takes index 0 at once, while its picture is still on the way. Six tiles now fill
    // cells 0 to 5, and cell 6 stays behind empty.
    grid.RemoveItem(0, true, ComponentBaseItemList::STANDARD_DELETE_DELAY);
    EXPECT_EQ(grid.GetItem(0), second);
    EXPECT_NE(second->Position().x, cells[0].x) << "it slides";
    game.Seconds(1.5f);
    for (int cell = 0; cell < 6; ++cell)
        EXPECT_FLOAT_EQ(grid.GetItem(cell)->Position().x, cells[cell].x);
    EXPECT_EQ(grid.GetItem(6), nullptr);

    // The empty cell was alone in the second row, so the height loses one row and one gap.
    grid.RemoveLastSlot();
    EXPECT_FLOAT_EQ(grid.height, twoRows - grid.scaledItemHeight - grid.spacer);
    SceneObject* added = game.engine->scene.Create("tile");
    added->Add<NumberTile>();
    // Seven tiles need the second row again. The one that slid to index 0 moves on to 1, and the
    // last tile wraps into the lower row, whose y is 0.
    grid.InsertItem(added, 0);
    EXPECT_FLOAT_EQ(grid.height, twoRows);
    EXPECT_EQ(grid.GetItem(1), second);
    game.Seconds(1.5f);
    EXPECT_FLOAT_EQ(grid.GetItem(6)->Position().y, 0.0f);

    // Leaves cells 0 to 4, so the new slot is number 5 and must end the first row instead of
    // opening another.
    grid.RemoveLastSlot();
    grid.RemoveLastSlot();
    grid.AddItemSlot();
    EXPECT_FLOAT_EQ(grid.itemList[5].targetBasePosition.x, cells[5].x);
}

TEST_F(Toolkit, TappedTilesReachTheBoxWhateverItDoes)
{
    game.Tap(MiddleOfTile(2));
    ASSERT_EQ(box.clicked, std::vector{ box.grid->GetItem(2) });

    const Vector2 place = MiddleOfTile(3);
    game.engine->input.PutPointer(place);
    game.engine->input.PutPointerButton(true);
    game.Steps(3);
    box.RebuildComponents(); // the tile goes under the finger
    game.Steps(3);
    game.engine->input.PutPointerButton(false);
    game.Steps(2);
    // The tile pressed at first no longer exists. The click has to arrive with the new tile in the
    // same cell, which is why the grid is asked again here.
    EXPECT_EQ(box.clicked.back(), box.grid->GetItem(3));
}

TEST_F(Toolkit, AShrunkOverlayHitsOneTile)
{
    auto& overlay = game.engine->scene.Create("overlay")->Add<TallOverlay>();
    overlay.Create(InputControlManager::CONFIRM_SELECTION_Z);
    // Waits until the new screen takes taps.
    game.Seconds(0.5f);
    ASSERT_LT(overlay.maxContentScale, 0.8f);
    ShowBox& shrunk = *overlay.componentList.front().component->Get<ShowBox>();
    const Vector3 corner = shrunk.grid->GetItem(1)->WorldPosition();
    // A place just inside the corner is the telling one: below a scale of 0.8, a touch area of
    // tile 0 that had kept its full width could reach over it.
    game.Tap({ corner.x + 5.0f, corner.y + 5.0f });
    EXPECT_EQ(shrunk.clicked, std::vector{ shrunk.grid->GetItem(1) });
}

TEST_F(Toolkit, InputRowsTellWhatWasChosen)
{
    const Vector3 slider = box.slider->sliderBar->sceneObject->WorldPosition();
    // The middle of the bar; 32 is half the height of 64 given in AddComponents.
    const Vector2 knob{ slider.x + box.slider->sliderWidth / 2.0f, slider.y + 32.0f };
    game.Drag(knob, knob + Vector2{ 2000.0f, 0.0f });
    // Far more than the bar is long, so the position has to stop at 1. The tap that follows shows
    // that the bar can also be set without dragging.
    EXPECT_EQ(box.slider->sliderPosition, 1.0f);
    game.Tap(knob);
    EXPECT_NEAR(box.slider->sliderPosition, 0.5f, 0.01f);

    const Vector3 list = box.dropdown->sceneObject->WorldPosition();
    game.Tap({ list.x + 700.0f, list.y + 40.0f });
    EXPECT_TRUE(box.dropdown->isOpen);
    // The open list hangs below its row and lies over what is there. A tap on an entry must close
    // it and send the event once.
    game.Tap({ list.x + 700.0f, list.y - 120.0f });
    game.Steps(2);
    EXPECT_FALSE(box.dropdown->isOpen);
    EXPECT_EQ(ear.Count(GAME_EVENT_ICP_LINK), 1);

    // The box starts ticked, so the first tap sends the event for switching off. All three boxes
    // show this text, but ear hears them all, so it doesn't matter which one is hit.
    game.TapText(GetText("ENABLE_NOTIFICATIONS"));
    game.Steps(2);
    EXPECT_EQ(ear.Count(GAME_EVENT_DISABLE_NOTIFICATIONS), 1);
}

TEST_F(Toolkit, AHiddenBoxLeavesNoGapAndTakesNoTouches)
{
    const float full = menu.contentHeight;
    box.requestHideMe = true;
    // The wish to hide is carried out in the next step, not at once.
    game.Steps(1);
    // The box keeps its height while hidden and stays in the list, so index 1 is still the second
    // box; that one now moves up to 0.
    EXPECT_FLOAT_EQ(menu.contentHeight, full - box.GetHeight() - BaseMenu::SPACE_Y);
    EXPECT_FLOAT_EQ(menu.componentList[1].y, 0.0f);
    EXPECT_FALSE(Game().inputControlManager->IsRegistered(box.slider));
    box.requestHideMe = false;
    game.Steps(1);
    EXPECT_FLOAT_EQ(menu.contentHeight, full);
    EXPECT_TRUE(Game().inputControlManager->IsRegistered(box.slider));
}

TEST_F(Toolkit, TheBoardsBeginBehindTheLastBoxInEveryPicture)
{
    // No step follows, here or after the removal below, so the boards must be right as soon as the
    // menu is created or changed.
    ShowMenu& fresh = OpenShowMenu(); // is drawn before its first step
    const SceneObject& boards = *fresh.contentHolder->Children().front();
    for (const char* when : { "at first", "without the last box" })
    {
        // Asked for again in each pass, because the box at the end is removed below.
        const BaseMenu::ComponentListStruct& last = fresh.componentList.back();
        const float bottom = last.component->Position().y;
        EXPECT_GT(boards.Position().z, last.component->Position().z) << when;
        EXPECT_GT(boards.Position().y, bottom) << when;
        // The boards start in the lower half of the last box: higher they could stand out beside
        // it, lower they would leave a gap. The larger z keeps them behind it.
        EXPECT_LT(boards.Position().y, bottom + last.height / 2.0f) << when;
        fresh.RemoveComponent(last.component);
    }
}

TEST(ToolkitRows, FitEveryScreen)
{
    InEverySize([](ScreenCheck& check) { check.Look("rows", OpenShowMenu().sceneObject); });
}

TEST(NumberText, ReadsAsPlayersWriteIt)
{
    LoadedGame game;
    // The first entry names the type for the rest. The sign gets no separator after it, and at
    // most three separators are set, so a million millions keeps four digits in front.
    for (const auto& [number, text] : { std::pair<int64_t, const char*>{ 999, "999" },
                                        { -1234, "-1,234" },
                                        { -100000, "-100,000" },
                                        { 2147483647, "2,147,483,647" },
                                        { 1'000'000'000'000, "1000,000,000,000" } })
        EXPECT_EQ(HUDManager::GetNumberText(number), text);
    // From here on the separator is a dot.
    LocalizationManager::instance->currentLanguageID = LocalizationManager::GERMAN;
    EXPECT_EQ(HUDManager::GetNumberText(10'000'000), "10.000.000");

    // Parts of a second are dropped and negative times count as zero. The short form never turns
    // to hours: 3665 seconds are 61:05 there and 1:01:05 in the long form.
    for (const auto& [seconds, shortText, longText] : { std::tuple{ -5.0f, "0:00", "0:00" },
                                                        { 59.9f, "0:59", "0:59" },
                                                        { 3665.0f, "61:05", "1:01:05" },
                                                        { 259199.0f, "4319:59", "71:59:59" } })
    {
        EXPECT_EQ(HUDManager::CountdownToString(seconds), shortText);
        EXPECT_EQ(HUDManager::CountdownToLongString(seconds), longText);
    }
    // Three days are 259200 seconds. One second more leaves the clock form and is rounded up to 4.
    EXPECT_TRUE(HUDManager::CountdownToLongString(259201.0f).starts_with("4 "));
}

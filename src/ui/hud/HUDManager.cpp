/*
 * Builds the HUD under one scaled holder and slides its blocks between four display modes.
 * Creation has a fixed order: the screen is measured, the places of the blocks follow from that
 * width and height, and only then are the boxes built on them. A mode change merely records a
 * target; the update then blends the blocks from the places of the shown mode to those of the
 * target, which becomes the shown mode on arrival. What belongs to the city view alone is switched
 * off and on along with these changes.
 */
#include "ui/hud/HUDManager.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDDoubleGold.h"
#include "ui/hud/HUDQuestBox.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float CITY_WIDTH = 300.0f, CURRENCY_WIDTH = 300.0f, GOLD_EXTRA_WIDTH = 20.0f, MORE_DIAMONDS_WIDTH = 50.0f,
                UNICORN_WIDTH = 300.0f;
constexpr float HERO_BAR_HEIGHT = 64.0f, CURRENCY_HEIGHT = 88.0f, UNICORN_HEIGHT = 192.0f;
constexpr float MARGIN = 32.0f;
constexpr float CITY_HEIGHT[] = { 112.0f, 80.0f, 112.0f, 80.0f }; // by display mode
constexpr float TOUCH_Z = InputControlManager::HUD_INPUT_Z;

/// Keeps a tap on a counter from the building that lies under it. The town can still be dragged from there.
class TapShield : public Component, public InputControlElement
{
public:
    bool OnClick(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
};

TextStyle LeftText(float room)
{
    return { .pivot = TextPivot::LEFT_MIDDLE, .room = room };
}

/// A round button whose middle lies there.
DefaultButton& RoundButtonAt(SceneObject* parent, Place place, const char* picture, float size, float scale,
                             float touchScale, float border)
{
    DefaultButton& button = ButtonAt(parent, place);
    // The drawn scale and the touch scale are separate: the config button passes 0.6 for drawing
    // and hudScale for touches.
    button.sceneObject->SetScale(scale);
    SceneObject* icon = SpriteAt(button.sceneObject, { 0, 0, 0 }, picture).sceneObject;
    button.CreateStatic(icon, size, size, true, touchScale, TOUCH_Z, border);
    button.AddSwitchableComponent(icon);
    return button;
}
}

// ---- Layout

void HUDManager::Create()
{
    // The counters start at the present balances, so gold and diamonds don't roll up from zero
    // when the HUD appears. This has to come before the boxes, which write these numbers into
    // their texts.
    playerData = Game().playerData;
    visualLevel = playerData->cityLevel;
    visualGold = playerData->gold;
    visualDiamonds = playerData->diamonds;

    MeasureScreen();
    PlaceBlocks();
    CreateCityBox();
    CreateHeroBox();
    CreateCurrencyBars();
    CreateUnicornBox();
    doubleGold = &EmptyAt(hudHolder, { 0, 0, 0 })->Add<HUDDoubleGold>();
    doubleGold->Create(*this, hudWidth, hudHeight);
    questBox = &EmptyAt(hudHolder, { 0, 0, 0 })->Add<HUDQuestBox>();
    questBox->Create(*this, hudWidth, hudUpperSpacing, hudScale);
    // Comes last, so that no event reaches the HUD before its texts and buttons exist.
    GameEventManager::instance->Register(this);
}

/// Squat screens get a smaller HUD.
void HUDManager::MeasureScreen()
{
    constexpr float NOTCH = 68.0f;
    hudScale = GameManager::GetDefaultScale() - 0.5f * GameManager::GetSquatness();
    // The width in HUD units: a screen of 1920 pixels at a scale of 1.5 is 1280 wide. Places
    // inside the holder are in these units; touch areas are multiplied by hudScale again.
    hudWidth = Engine::Get().ScreenWidth() / hudScale;
    hudUpperSpacing = Game().IsIPhoneXGeneration() ? NOTCH * hudScale : 0.0f;
    hudHeight = HUD_DEFAULT_HEIGHT + hudUpperSpacing;

    const float y = Engine::Get().ScreenHeight() - hudHeight * hudScale - hudUpperSpacing;
    hudHolder = EmptyAt(sceneObject, { 0.0f, y, CityMapManager::HUD_Z });
    hudHolder->SetScale(hudScale);
}

// Needs the width and height from MeasureScreen, and has to run before HoldBlock reads the first
// place. y grows upwards, and without a notch h is the upper edge of the screen. The places out of
// view are the full ones raised by 224 and, for city, diamonds and gold, the compact ones raised
// by 128.
void HUDManager::PlaceBlocks()
{
    const float w = hudWidth, h = hudHeight;
    // What the blocks and four margins leave over is split evenly to both sides of the currency
    // column. With w = 1278 it is 200, so currencyX = 300 + 64 + 100 = 464.
    const float freeWidth = w - CITY_WIDTH - CURRENCY_WIDTH - MORE_DIAMONDS_WIDTH - UNICORN_WIDTH - 4 * MARGIN;
    const float currencyX = CITY_WIDTH + 2 * MARGIN + freeWidth / 2;
    // In the compact modes gold stands beside the diamonds, in the room that the unicorn box has
    // left. With w = 1278 this is 926, and the bar of 320 ends at 1246, one margin from the edge.
    const float secondCurrencyX =
        currencyX + CURRENCY_WIDTH + MORE_DIAMONDS_WIDTH + MARGIN - GOLD_EXTRA_WIDTH + freeWidth / 2;
    const float unicornX = w - UNICORN_WIDTH - MARGIN;

    // full, compact, and both moved up out of view
    blocks[CITY].places = { { { MARGIN, h - 144 }, { MARGIN, h - 100 }, { MARGIN, h + 80 }, { MARGIN, h + 28 } } };
    // In both compact modes the bar waits a whole screen width to the left, so only its x differs
    // from the other modes.
    blocks[HEROES].places = { { { MARGIN, h - 224 }, { -w, h - 224 }, { MARGIN, h }, { -w, h } } };
    blocks[DIAMONDS].places = {
        { { currencyX, h - 120 }, { currencyX, h - 104 }, { currencyX, h + 104 }, { currencyX, h + 24 } }
    };
    blocks[GOLD].places = {
        { { currencyX, h - 224 }, { secondCurrencyX, h - 104 }, { currencyX, h }, { secondCurrencyX, h + 24 } }
    };
    blocks[UNICORN].places = {
        { { unicornX, h - 224 }, { w + MARGIN, h - 224 }, { unicornX, h }, { w + MARGIN, h - 96 } }
    };
}

// Makes the empty object that carries a block, at its place in the full mode; ShowBlocks moves it
// later with all that hangs below it. The shield is measured in screen pixels, hence the factor
// hudScale.
SceneObject* HUDManager::HoldBlock(BlockName name, float width, float height)
{
    const Vector2 place = blocks[name].places[0];
    SceneObject* block = EmptyAt(hudHolder, { place.x, place.y, 0.0f });
    Game().inputControlManager->Register(&block->Add<TapShield>(), block, width * hudScale, height * hudScale,
                                         InputControlManager::CITY_MAP_INPUT_Z - 1.0f);
    return blocks[name].object = block;
}

void HUDManager::CreateCityBox()
{
    const float top = CITY_HEIGHT[0];
    SceneObject* box = HoldBlock(CITY, CITY_WIDTH, top);
    cityBox = &BoxAt(box, { 0, 0, 0 }, "HUD/default_HUD_alpha_box", CITY_WIDTH, top);
    configButton = &RoundButtonAt(box, { 28, top - 24, -1.5f }, "GFX/HUD/button_rounded_option", 64, 0.6f, hudScale, 4);
    configButton->SetClickEvent(GAME_EVENT_OPEN_CONFIG_MENU);
    cityHeaderText = &TextAt(box, { 164, top - 26, -0.3f }, std::string(), 30, { .room = 196 });

    // The falling z values of bar, fill and text stack them in that order, with the text in front.
    BarAt(box, { 16, 16, -1.1f }, "HUD/default_white_outline_bar", CITY_WIDTH - MARGIN, 48);
    levelFill = &SpriteAt(box, { 20, 40, -1.2f }, "GFX/HUD/yellow32x32");
    const bool isChinese = LocalizationManager::instance->IsChinese();
    levelText = &TextAt(box, { 150, 39, -1.3f }, std::string(), isChinese ? 23 : 26,
                        { .face = BLACK, .outline = WHITE.WithAlpha(0.75f), .room = 224 });
    UpdateLevelText();

    // Without SHOW_FPS fpsText stays unset, so code that writes to it has to check first.
    if (Game().edition.SHOW_FPS)
        fpsText = &TextAt(box, { hudWidth - 100, -100, 0 }, std::string(), 35);
}

void HUDManager::CreateHeroBox()
{
    SceneObject* box = HoldBlock(HEROES, CITY_WIDTH, HERO_BAR_HEIGHT);
    BarAt(box, { 0, 0, 0 }, "HUD/default_HUD_alpha_bar", CITY_WIDTH, HERO_BAR_HEIGHT);
    SceneObject* icon = SpriteAt(box, { 48, 32, -0.4f }, "GFX/HUD/people", 0.75f).sceneObject;
    bossModeIcon = PrefabFactory::Create(PrefabFactory::SHINY_FX, icon)->Get<ShinyFX>();
    bossModeIcon->sceneObject->SetPosition(0, 0, 0.1f);
    bossModeIcon->Create(3.0f, 0.7f);
    bossModeIcon->SetVisible(false);

    heroCountText = &TextAt(box, { 150, 32, -0.3f }, std::string(), 34);
    maxHeroText = &TextAt(box, { 150, 32, -0.3f }, std::string(), 34);
    UpdateHeroCount();

    // Starts at scale 0, like heroListScale, and can't be seen until it is scaled up.
    heroListButton = &RoundButtonAt(box, { 276, 32, -0.2f }, "GFX/HUD/button_rounded_list", 64, 0, hudScale, 4);
    heroListButton->SetClickEvent(GAME_EVENT_SHOW_HERO_LIST);
}

void HUDManager::CreateCurrencyBars()
{
    constexpr int DIAMONDS_ASKED_FOR = 100;
    SceneObject* diamonds = HoldBlock(DIAMONDS, CURRENCY_WIDTH, CURRENCY_HEIGHT);
    BarAt(diamonds, { 0, 0, 0 }, "HUD/default_HUD_alpha_bar_h88", CURRENCY_WIDTH, CURRENCY_HEIGHT);
    SpriteAt(diamonds, { 44, 44 }, "GFX/HUD/diamond", 0.55f);
    diamondText = &TextAt(diamonds, { 104, 44 }, GetNumberText(visualDiamonds), 35, LeftText(160));
    // The middle of the button sits on the right end of the bar. At 88 * 0.7 it is about 62 wide
    // and sticks out by 31, which the 50 of MORE_DIAMONDS_WIDTH leave room for.
    addDiamondsButton = &RoundButtonAt(diamonds, { 300, 44 }, "GFX/HUD/button_diamonds", 88, 0.7f, hudScale, 1);
    addDiamondsButton->SetClickEvent(GAME_EVENT_ADD_DIAMONDS, Box(DIAMONDS_ASKED_FOR));

    SceneObject* gold = HoldBlock(GOLD, CURRENCY_WIDTH + GOLD_EXTRA_WIDTH, CURRENCY_HEIGHT);
    BarAt(gold, { 0, 0, 0 }, "HUD/default_HUD_alpha_bar_h88", CURRENCY_WIDTH + GOLD_EXTRA_WIDTH, CURRENCY_HEIGHT);
    SpriteAt(gold, { 44, 44 }, "GFX/HUD/gold_128", 0.5f);
    goldText = &TextAt(gold, { 104, 44 }, GetNumberText(visualGold), 35, LeftText(200));
}

void HUDManager::CreateUnicornBox()
{
    constexpr float SMALL_TEXT_SCALE = 10.0f;
    SceneObject* block = HoldBlock(UNICORN, UNICORN_WIDTH, UNICORN_HEIGHT);
    unicornButton = &ButtonAt(block, { 0, 0, 0 });
    SceneObject* box =
        BoxAt(unicornButton->sceneObject, { 0, 0, 0 }, "HUD/default_HUD_alpha_box", UNICORN_WIDTH, UNICORN_HEIGHT)
            .sceneObject;
    unicornButton->CreateDynamic(box, UNICORN_WIDTH, UNICORN_HEIGHT, hudScale, TOUCH_Z);
    unicornButton->AddSwitchableComponent(box);
    unicornButton->SetClickEvent(GAME_EVENT_UNICORN_CHECK_GET_HEROES);

    unicornImage = &SpriteAt(box, { 64, 128, -0.2f }, "GFX/HUD/unicorn", 0.75f);
    unicornFoodImage = &SpriteAt(box, { 74, 140, -0.2f }, "GFX/HUD/hud_candy_112", 0.8f);
    unicornCountText = &TextAt(box, { 120, 146, -0.3f }, std::string(), 47, LeftText(164));
    const auto smallText = [&](float x, const std::string& text, float room) {
        // The renderer gets a scale of its own below, so the room is converted by the inverse
        // ratio. Otherwise the text would be fitted to a width other than the one asked for.
        TextStyle style = LeftText(room * TEXT_SCALE / SMALL_TEXT_SCALE);
        style.face = LIGHT_GREY;
        TextRenderer& renderer = TextAt(box, { x, 101, -0.3f }, text, 35, style);
        renderer.sceneObject->SetScale(SMALL_TEXT_SCALE);
        return &renderer;
    };
    unicornCooldownText = smallText(112, {}, 176);
    unicornZeroText = smallText(58, "0", 50);

    unicornInviteBar = &BarAt(box, { 16, 16 }, { "HUD/default_green_bar2", GREY_BAR }, 268, 56);
    unicornInviteIcon = &SpriteAt(box, { 48, 46, -0.2f }, "GFX/HUD/people", 0.5f);
    unicornInviteText = &TextAt(box, { 88, 44, -0.3f }, "INVITE", 28, LeftText(188));
    UpdateUnicornBox();
}

// Takes the HUD off the event list first, so that no event meets half of it. The buttons and the
// quest box hang below sceneObject and have to be disposed of before it is destroyed.
void HUDManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
    for (const Link<DefaultButton>& button : { configButton, heroListButton, addDiamondsButton, unicornButton })
        button->Dispose();
    questBox->Dispose();
    sceneObject->Destroy();
}

// ---- Display modes

void HUDManager::SetDisplayMode(DisplayMode mode, bool instant)
{
    // Asking again for the same target must not restart a change that is under way.
    if (mode == targetDisplayMode)
        return;
    // Nothing moves here yet. An instant change starts with a status of 1, so the next update
    // arrives at once.
    targetDisplayMode = mode;
    toggleDisplayModeStatus = instant ? 1.0f : 0.0f;
    // The city elements go as soon as a change to a compact mode starts, but come back only on
    // arrival in the full mode.
    if (mode == MODE_COMPACT || mode == MODE_AWAY_COMPACT)
        SetCityElementsVisible(false);
}

void HUDManager::UpdateDisplayMode(float seconds)
{
    if (targetDisplayMode != displayMode)
    {
        // The status grows from 0 to 1 within 0.15 seconds: a step of 0.05 adds a third. The cap
        // keeps a long step from carrying the blocks past their places.
        toggleDisplayModeStatus = std::min(toggleDisplayModeStatus + seconds / TOGGLE_DISPLAY_MODE_STATUS_TIME, 1.0f);
        ShowBlocks(displayMode, targetDisplayMode, toggleDisplayModeStatus);
        if (toggleDisplayModeStatus < 1.0f)
            return;
        // Until now displayMode was the starting point of the blend, so it may change only on
        // arrival.
        displayMode = targetDisplayMode;
    }
    else if (toggleDisplayModeStatus < 1.0f) // just made, or back before the change was over
    {
        // With the status at 1 this branch runs just once. The blocks jump to their places instead
        // of sliding back.
        toggleDisplayModeStatus = 1.0f;
        ShowBlocks(displayMode, displayMode, 1.0f);
    }
    else
        return;
    SetCityElementsVisible(displayMode == MODE_FULL);
}

// Both modes serve as indexes into the places and CITY_HEIGHT. Halfway from full to compact the
// city block is at h - 122, between h - 144 and h - 100, and its box is 96 high, between 112 and
// 80.
void HUDManager::ShowBlocks(int from, int to, float blend)
{
    for (const Block& block : blocks)
    {
        const Vector2 place = block.places[from] * (1.0f - blend) + block.places[to] * blend;
        block.object->SetPosition(place.x, place.y, 0.0f);
    }
    cityBox->SetHeight(CITY_HEIGHT[from] * (1.0f - blend) + CITY_HEIGHT[to] * blend);
}

/// What is of use in the city view alone.
void HUDManager::SetCityElementsVisible(bool visible)
{
    configButton->contentHolder->SetActive(visible);
    heroListButton->contentHolder->SetActive(visible);
    cityHeaderText->sceneObject->SetActive(visible);
    for (DefaultButton* button : { configButton.Get(), heroListButton.Get() })
        visible ? button->Show() : button->Hide();
    questBox->SetTouchable(visible);
}

// ---- Tutorial

void HUDManager::AddTutorialPointer()
{
    // The flag is set even if the hand turns out to have no pointer component, so a second call
    // adds no second hand.
    if (std::exchange(hasTutorialPointer, true))
        return;
    // As a child of the unicorn block the hand travels with it when the mode changes.
    SceneObject* hand = PrefabFactory::Create(PrefabFactory::TUTORIAL_POINTER, blocks[UNICORN].object);
    hand->SetPosition(UNICORN_WIDTH / 2, -48, -0.5f);
    tutorialPointer = hand->Get<TutorialPointerHand>();
    if (tutorialPointer)
        tutorialPointer->Create(90, PointerLocation::HUD_UNICORN_FETCH);
}

void HUDManager::RemoveTutorialPointer()
{
    // Clearing the flag lets a new hand be added at once, even while the old one is still on its
    // way out.
    hasTutorialPointer = false;
    if (tutorialPointer)
        tutorialPointer->TriggerRemoveMe();
}

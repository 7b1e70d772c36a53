/*
 * Shows the head of a building's menu: picture, name, lock, level, progress bar and the button
 * that sells points. The building itself changes at once, while visualLevel, visualXP and
 * addVisualXP hold what is on display and follow it from frame to frame. UpdateComponents aligns
 * the two, events and purchases add to the waiting points, and Update counts them down, passing a
 * level when the bar gets there. Statues share this path but take honor, can't buy points and show
 * a preview of their next look.
 */
#include "city/screens/MenuComponentInfoHeader.h"

#include "buildings/BuildingManager.h"
#include "city/screens/SlotOffers.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/effects/RisingText.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr float S = MenuBaseComponent::SPACER;
constexpr float PICTURE_SIZE = 200.0f, FRAME_SIZE = 168.0f, TOTAL_HEIGHT = PICTURE_SIZE + 2.0f * S;
constexpr float CENTER_START_X = PICTURE_SIZE + 2.0f * S;
constexpr float NAME_Y = TOTAL_HEIGHT - 52.0f, LEVEL_Y = TOTAL_HEIGHT - 104.0f;
constexpr float LOCK_SIZE = 108.0f, EXIT_INSET = 2.0f * S + 48.0f;
constexpr float BAR_HEIGHT = 64.0f, INNER_BAR_BORDER = 4.0f;
constexpr float ADD_BUTTON_WIDTH = 216.0f, ADD_BUTTON_HEIGHT = 64.0f, PREVIE_STATUE_WIDTH = 80.0f;
constexpr const char* PICTURES = "GFX/Buildings/common/";

constexpr int LAST_STATUE_LEVEL = AchievementManager::MAX_STATUE_LEVEL;
constexpr float BEFORE_RISING_Z = -2.1f; // bought points rise behind what one has to read
constexpr float HONOR_DELAY = 1.5f, HONOR_TICK = 0.05f;

/// Large amounts run fast, and the last points one by one.
int StepOf(int rest)
{
    // With 170 points left a step is 11, with 16 or fewer it is 1. For any rest above zero the
    // step is at least 1 and no larger than the rest, so a count comes to its end without
    // overshooting.
    return rest / 17 + 1;
}

/// How far the building has come beyond so many points of that level.
int PointsAhead(const BuildingData& building, int level, int points)
{
    // If the display stands at level 3 with 80 points, level 3 takes 100, and the building has 10
    // points at level 4, it is 10 - 80 + 100 = 30 ahead. Points that were lost would make this
    // negative; they give 0 here, and Count deals with them separately.
    int ahead = building.levelXP - points;
    for (; level < building.level; ++level)
        ahead += building.GetXPForLevel(level);
    return std::max(ahead, 0);
}

std::string Number(int value)
{
    return HUDManager::GetNumberText(value);
}

float FontOfAmount(int points)
{
    const float size = LocalizationManager::instance->IsChinese() ? 27.0f : 32.0f;
    // Long numbers get smaller letters to fit the button: 32 becomes 30 from 100,000 points and 26
    // from a million.
    return size - (points >= 1'000'000 ? 6.0f : points >= 100'000 ? 2.0f : 0.0f);
}
}

// ---- What it is made of

void MenuComponentInfoHeader::AddComponents()
{
    // Several texts and pictures are made empty and without a place. UpdateComponents fills them
    // in, because their position depends on the building.
    AddPictureButton();
    AddLockButton();
    buildingText = &TextAt(sceneObject, {}, {}, 45.0f, { .pivot = TextPivot::LEFT_MIDDLE });
    buildingSubText = &TextAt(sceneObject, {}, {}, 34.0f, { .pivot = TextPivot::LEFT_MIDDLE });
    exitButton = &IconButtonAt(sceneObject, { width - EXIT_INSET, TOTAL_HEIGHT - EXIT_INSET },
                               "GFX/Menu/button_close_64", 80.0f, 80.0f, scale, TouchZ() + 1.0f, 2.5f);
    exitButton->sceneObject->SetScale(1.25f);
    AddBar();
    AddBuyButton();
    buildingIconPreview = &SpriteAt(sceneObject, { width - S - PREVIE_STATUE_WIDTH / 2.0f, S }, "", 0.4f);
}

void MenuComponentInfoHeader::AddPictureButton()
{
    constexpr float MIDDLE = FRAME_SIZE / 2.0f, CORNER = FRAME_SIZE - S / 2.0f;
    buildingButton = &ButtonAt(sceneObject, { S, S });
    SceneObject* content = EmptyAt(buildingButton->sceneObject, {});
    // The frame is enlarged from 168 to 200, and its children with it. Their places are therefore
    // given in the frame's own measure.
    SceneObject* frame =
        SpriteAt(content, {}, "GFX/HUD/button_brown_focus_168x168", PICTURE_SIZE / FRAME_SIZE).sceneObject;
    buildingIcon = &SpriteAt(frame, { MIDDLE, S / 2.0f }, "");
    // Scaled to nothing at first; lockedStatus later drives this scale between 0 and 1.
    buildingLocked = &SpriteAt(frame, { MIDDLE, MIDDLE, -0.2f }, "GFX/HUD/icon_dungeon_lock", 0.0f);
    buildingLevel = &LevelBadgeAt(frame, { CORNER, CORNER, -0.3f }, 1);
    buildingLevel->sceneObject->SetScale(1.45f);
    SpriteAt(frame, { 34.0f, 36.0f, -0.3f }, "GFX/HUD/button_rounded_list", 0.4f);
    buildingButton->CreateDynamic(content, PICTURE_SIZE, PICTURE_SIZE, scale, TouchZ() + 1.0f);
}

void MenuComponentInfoHeader::AddLockButton()
{
    lockButton = &ButtonAt(sceneObject, { CENTER_START_X, TOTAL_HEIGHT - LOCK_SIZE - S });
    SceneObject* bar = BarAt(lockButton->sceneObject, {}, GREEN_BAR, LOCK_SIZE, LOCK_SIZE).sceneObject;
    // The order matters, since isClosed picks the variation: an open building shows the lock and a
    // closed one the unlock icon, which is what a tap would do.
    lockButtonIcon = &ToggleAt(bar, { LOCK_SIZE / 2.0f, LOCK_SIZE / 2.0f },
                               { "GFX/HUD/icon_dungeon_lock", "GFX/HUD/icon_dungeon_unlock" });
    lockButtonIcon->sceneObject->SetScale(0.6f);
    lockButton->CreateDynamic(bar, LOCK_SIZE, LOCK_SIZE, scale, TouchZ() + 1.0f);
}

void MenuComponentInfoHeader::AddBar()
{
    const float fontSize = LocalizationManager::instance->IsChinese() ? 31.0f : 35.0f;
    // The widths of both bars are provisional. ShowLevel sets the outer one and ShowBar the inner
    // one.
    outerBar = &BarAt(sceneObject, { CENTER_START_X, S }, "HUD/default_white_outline_bar", width / 2.0f, BAR_HEIGHT);
    innerBar = &BarAt(outerBar->sceneObject, { INNER_BAR_BORDER, INNER_BAR_BORDER }, "HUD/default_yellow_bar2",
                      width / 2.0f, BAR_HEIGHT - 2.0f * INNER_BAR_BORDER);
    xpText = &TextAt(outerBar->sceneObject, {}, {}, fontSize, { .face = BLACK, .outline = WHITE });
    xpTextIcon = &SpriteAt(outerBar->sceneObject, {}, "GFX/HUD/honor_64", 0.7f);
}

void MenuComponentInfoHeader::AddBuyButton()
{
    constexpr float TEXT_X = 68.0f;
    addPriceText = &TextAt(sceneObject, { width - S, S + ADD_BUTTON_HEIGHT + 26.0f, BEFORE_RISING_Z }, {}, 28.0f,
                           { .pivot = TextPivot::RIGHT_MIDDLE, .outline = DARK_GREY, .room = 400.0f });
    addButton = &GreenButtonAt(sceneObject, { width - S - ADD_BUTTON_WIDTH, S }, ADD_BUTTON_WIDTH, ADD_BUTTON_HEIGHT,
                               scale, TouchZ() + 1.0f);
    SceneObject* bar = addButton->contentHolder;
    SceneObject* plus = SpriteAt(bar, { 36.0f, 34.0f }, "GFX/Menu/plus", 0.7f).sceneObject;
    addText = &TextAt(
        bar, { TEXT_X, 34.0f }, {}, 32.0f,
        { .pivot = TextPivot::LEFT_MIDDLE, .outline = DARK_GREY, .room = ADD_BUTTON_WIDTH - TEXT_X - S / 2.0f });
    // Plus sign and text are handed to the button so that they follow its enabled or disabled
    // state.
    for (SceneObject* part : { plus, addText->sceneObject })
        addButton->AddSwitchableComponent(part);
}

void MenuComponentInfoHeader::UpdateHeight()
{
    targetHeight = TOTAL_HEIGHT;
}

// ---- What it shows

bool MenuComponentInfoHeader::IsStatue() const
{
    return buildingData->bType == BuildingType::STATUE;
}

bool MenuComponentInfoHeader::IsAtTop() const
{
    // Goes by the level on display, so the bar doesn't say that the top is reached before it has
    // been counted up to it.
    return visualLevel >= (IsStatue() ? LAST_STATUE_LEVEL : buildingData->GetMaxLevel());
}

void MenuComponentInfoHeader::UpdateComponents()
{
    BuildingData* building = buildingData;
    // What is displayed has to be noted before waiting honor is added to the statue below, or
    // there would be no difference left to count up.
    visualXP = building->levelXP;
    visualLevel = building->level;
    addVisualXP = 0;
    timeToReadPrice = visualChangeDelay = 0.0f;
    showVisualChangeDif = visualCountdownRunning = false;
    UpdateBuildingIcon(); // a statue that rises by waiting honor keeps its old look until the bar gets there
    if (IsStatue())
        TakeStoredHonorPoints();

    buildingButton->SetClickEvent(GAME_EVENT_SHOW_MORE_BUILDING_INFO, building);
    lockButton->SetClickEvent(GAME_EVENT_TOGGLE_BUILDING_LOCK, building);
    exitButton->SetClickEvent(GAME_EVENT_CLOSE_BUILDING_MENU, building);
    addButton->SetClickEvent(GAME_EVENT_BUY_HOUSE_XP, building);
    buildingText->SetText(building->GetBuildingName());
    UpdateForLockedState();
    // ShowLevel goes first: it sets the width of the outer bar, and ShowBar measures the inner bar
    // and the text by it.
    ShowLevel();
    ShowBar();
}

void MenuComponentInfoHeader::UpdateBuildingIcon()
{
    auto& sprites = Engine::Get().sprites;
    buildingIcon->SetSprite(sprites.Find(PICTURES + buildingData->GetPictureName()));
    // Fits the longer side into the frame. The 1 keeps the division valid when the sprite has no
    // size.
    const float size = std::max({ buildingIcon->NativeWidth(), buildingIcon->NativeHeight(), 1.0f });
    // Target and resting scale are set together, which also ends a pulse that was under way for
    // the former picture.
    buildingIconTargetScale = buildingScale = (FRAME_SIZE - S) / size;
    buildingIcon->sceneObject->SetScale(buildingScale);
}

void MenuComponentInfoHeader::UpdateForLockedState()
{
    const bool canLock = Game().buildingManager->HasLockOption(buildingData);
    lockButton->sceneObject->SetActive(canLock);
    lockButtonIcon->SetVariation(buildingData->isClosed);
    // Set to its end value directly, so that the lock doesn't grow into view when the menu opens;
    // MoveLock animates later changes.
    lockedStatus = buildingData->isClosed ? 1.0f : 0.0f;
    buildingLocked->enabled = canLock;
    buildingLocked->sceneObject->SetScale(lockedStatus);

    // Name and level move right to make room for the lock button, and take its place when the
    // building has none.
    const float x = CENTER_START_X + (canLock ? LOCK_SIZE + S / 2.0f : 0.0f);
    buildingText->sceneObject->SetPosition(x, NAME_Y, -0.1f);
    buildingText->SetMaxWidth((width - EXIT_INSET - S / 2.0f - x) / TEXT_SCALE);
    buildingSubText->sceneObject->SetPosition(x, LEVEL_Y, BEFORE_RISING_Z);
}

void MenuComponentInfoHeader::ShowLevel()
{
    buildingSubText->SetText(GetText("LEVEL") + " " + std::to_string(visualLevel));
    buildingLevel->SetLevel(visualLevel);
    ShowBuyButton();

    const bool hasNextStatue = IsStatue() && !IsAtTop();
    buildingIconPreview->enabled = hasNextStatue;
    if (hasNextStatue)
        buildingIconPreview->SetSprite(
            Engine::Get().sprites.Find(PICTURES + buildingData->gfxFileNameUnlocked + std::to_string(visualLevel + 1)));
    // The bar ends before whatever stands to its right: the buy button, the preview of a statue,
    // or nothing for a statue at its top level.
    const float beside = !IsStatue() ? ADD_BUTTON_WIDTH + S : hasNextStatue ? PREVIE_STATUE_WIDTH + S : 0.0f;
    outerBar->SetWidth(width - S - CENTER_START_X - beside);
}

int MenuComponentInfoHeader::PriceOfPoints() const
{
    // Asks for the real level and not the displayed one, so selling stops as soon as the building
    // is full, even if the bar is still counting. A result of 0 means that nothing is for sale.
    const bool sells = !IsStatue() && buildingData->level < buildingData->GetMaxLevel();
    return sells ? buildingData->GetBuyXPProgressPrice() : 0;
}

void MenuComponentInfoHeader::ShowBuyButton()
{
    // Noting the price here is what lets WatchPrice see that it has changed since the button was
    // last drawn.
    const int value = buildingData->GetBuyXPProgressValue(), price = shownPrice = PriceOfPoints();
    // Who couldn't pay anyway hears of it at once.
    const bool isForSale = price > 0 && (timeToReadPrice <= 0.0f || BalanceOf(Currency::GOLD) < price);
    addButton->sceneObject->SetActive(!IsStatue());
    addButton->SetCosts(price, isForSale ? Currency::GOLD : Currency::CONDITIONAL_ALWAYS_DISABLED);
    addText->SetText(PointsLabel(value));
    addText->SetFontSize(FontOfAmount(value));
    addPriceText->SetText(price > 0 ? GetText("COSTS") + Sign(": ") + Number(price) + " " + GetText("GOLD") : "");
}

void MenuComponentInfoHeader::ShowBar()
{
    // At least 1, because it divides the points below.
    const int needed = std::max(buildingData->GetXPForLevel(visualLevel), 1);
    const float barWidth = outerBar->GetWidth();
    // The points on display can exceed what the level needs until PassLevel takes them off, so the
    // share is capped: 40 of 160 fill a quarter, 170 of 160 the whole bar.
    const float share = IsAtTop() ? 1.0f : std::min(static_cast<float>(visualXP) / static_cast<float>(needed), 1.0f);
    innerBar->SetWidth((barWidth - 2.0f * INNER_BAR_BORDER) * share);

    const std::string waiting = showVisualChangeDif && addVisualXP > 0 ? " (+" + Number(addVisualXP) + ")" : "";
    const std::string points = Number(visualXP) + waiting + (IsAtTop() ? "" : " / " + Number(needed));
    xpText->SetText(IsStatue() ? points : IsAtTop() ? GetText("MAX") : points + " " + GetText("RP"));

    // For a statue the text moves left by half of this, and the honor icon stands right behind it
    // in place of the letters.
    const float iconRoom = IsStatue() ? 2.0f * S : 0.0f;
    xpText->SetMaxWidth((barWidth - S - iconRoom) / TEXT_SCALE);
    xpText->sceneObject->SetPosition((barWidth - iconRoom) / 2.0f, BAR_HEIGHT / 2.0f, -0.2f);
    xpTextIcon->enabled = IsStatue();
    xpTextIcon->sceneObject->SetPosition((barWidth + TextWidth(*xpText)) / 2.0f + 4.0f, BAR_HEIGHT / 2.0f, -0.2f);
}

// ---- What happens

void MenuComponentInfoHeader::OnEventReceived(const GameEvent& event)
{
    if (!buildingData)
        return;
    switch (event.eventType)
    {
    case GAME_EVENT_BUY_HOUSE_XP:
        // The event names its building, and a purchase meant for another one is ignored.
        if (event.Payload<BuildingData>() == buildingData)
            BuyPoints(*buildingData);
        break;
    case GAME_EVENT_UPDATE_HOUSE_XP_BAR:
        // Here the points are just queued for display; nothing is added to the building.
        if (!IsStatue())
            AddPointsWithPulse(Unbox<int>(event.eventObject));
        break;
    case GAME_EVENT_TOGGLE_BUILDING_LOCK:
        ToggleLock();
        break;
    case GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_UNLOCK:
    case GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK:
        // The card has its own handler that writes isClosed, so this one changes the icon and
        // plays the sound without toggling anything.
        ShowLockTurned(event.eventType == GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK);
        break;
    case GAME_EVENT_SHOW_MORE_BUILDING_INFO:
        Game().CreateBuildingCard(buildingData, 0, false, true);
        break;
    case GAME_EVENT_CHOOSE_STATUE:
        // PassLevel sends this event as well, which is how the statue changes its look when the
        // bar reaches the new level.
        if (IsStatue())
            UpdateBuildingIcon();
        break;
    default:
        break;
    }
}

/// At the highest level fewer points fit than a purchase brings, and only those are paid for.
void MenuComponentInfoHeader::BuyPoints(BuildingData& building)
{
    constexpr float TEXT_SECONDS = 1.25f;
    const int value = building.GetBuyXPProgressValue(), price = building.GetBuyXPProgressPrice();
    // The full price must be at hand before GainXP, because the points are on the building before
    // Pay is called and aren't taken back.
    if (BalanceOf(Currency::GOLD) < price)
        return;
    const int gained = building.GainXP(value);
    // If 30 of 100 points fit and the full price is 500, this costs 30 * 500 / 100 = 150. The
    // product is formed in 64 bits, as two large int values could overflow.
    if (gained > 0 && Pay(Currency::GOLD, static_cast<int>(int64_t{ gained } * price / value)))
        AddPointsWithPulse(gained);

    // Texts that have finished rising leave empty links behind, which are dropped here so that the
    // list doesn't grow with every purchase.
    std::erase(xpFXList, nullptr);
    const float besideLevel = buildingSubText->sceneObject->Position().x + TextWidth(*buildingSubText);
    // The price text is aligned to the right, so its left end is its position less its width. The
    // points rise halfway between that and the end of the level text.
    const float besidePrice = addPriceText->sceneObject->Position().x - TextWidth(*addPriceText);
    const Vector2 place{ (besideLevel + besidePrice) / 2.0f, S + ADD_BUTTON_HEIGHT };
    xpFXList.emplace_back(RisingPointsAt(sceneObject, place, gained, TEXT_SECONDS));
    PlaySFX(SFX::BOOST_1);
}

void MenuComponentInfoHeader::AddPointsWithPulse(int points)
{
    addVisualXP += points;
    // Pulse grows the icon to this size and then lets it return to buildingScale.
    buildingIconTargetScale = 1.1f * buildingScale;
}

void MenuComponentInfoHeader::TakeStoredHonorPoints()
{
    // Taking the points and setting the store to zero in one step keeps them from being credited
    // again the next time the menu is filled.
    const int stored = std::exchange(Game().achievementManager->storedHonorPoints, 0);
    if (stored <= 0)
        return;
    buildingData->GainXP(stored);
    addVisualXP = stored;
    showVisualChangeDif = true;
    // The player sees the old state and the waiting amount for a moment before the count begins.
    visualChangeDelay = HONOR_DELAY;
}

void MenuComponentInfoHeader::ToggleLock()
{
    // An open building closes just when its bossCount is 0, while a closed one can be opened
    // regardless of it.
    buildingData->isClosed = !buildingData->isClosed && buildingData->bossCount == 0;
    ShowLockTurned(buildingData->isClosed);
}

void MenuComponentInfoHeader::ShowLockTurned(bool closed)
{
    lockButtonIcon->SetVariation(closed);
    PlaySFX(closed ? SFX::LOCK : SFX::UNLOCK);
}

// ---- What moves

void MenuComponentInfoHeader::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    if (!buildingData)
        return;
    WatchPrice(seconds);
    Count(seconds);
    Pulse(seconds);
    MoveLock(seconds);
}

/// Ten purchases fill a level, and the next one costs up to four times as much. Whoever taps quickly would pay that
/// unseen, so it waits until the taps have stopped.
void MenuComponentInfoHeader::WatchPrice(float seconds)
{
    constexpr float TIME_TO_READ = 0.8f, BETWEEN_TAPS = 0.5f;
    const int gesture = Game().inputControlManager->Gesture();
    // The gesture has to be noted in every frame, also when the method returns early below.
    // Otherwise an old touch would later pass for a new one.
    const bool isTouched = std::exchange(lastGesture, gesture) != gesture;
    const bool hasChanged = PriceOfPoints() != shownPrice; // the building is ahead of its bar
    if (!hasChanged && timeToReadPrice <= 0.0f)
        return;
    // A new price starts the full 0.8 seconds. A touch during the wait raises what is left to at
    // least 0.5, so 0.2 becomes 0.5 and 0.7 stays.
    timeToReadPrice = hasChanged  ? TIME_TO_READ
                      : isTouched ? std::max(timeToReadPrice, BETWEEN_TAPS)
                                  : timeToReadPrice - seconds;
    // Redrawn throughout the wait, so that the call in which the time runs out is the one that
    // enables the button.
    ShowBuyButton();
}

void MenuComponentInfoHeader::Count(float seconds)
{
    // Honor also comes from fights behind the open menu, and a relic adds to it, so the statue itself is asked.
    if (IsStatue())
        addVisualXP = PointsAhead(*buildingData, visualLevel, visualXP);
    // Points can also go down, but this is followed just within the same level: with 50 on display
    // and 20 on the building, 30 are counted back.
    const int spent = visualLevel == buildingData->level ? visualXP - buildingData->levelXP : 0;
    if (addVisualXP <= 0 && spent <= 0)
        return;
    // The count of waiting points holds back until the player has scrolled to it.
    const bool isInView = menuParent->contentY < 0.2f * static_cast<float>(Engine::Get().ScreenHeight());
    // Out of view the wait runs at a tenth of its speed, so 1.5 seconds become 15. Once the count
    // has begun, scrolling away doesn't slow it.
    if (visualChangeDelay > 0.0f)
        visualChangeDelay -= isInView || visualCountdownRunning ? seconds : 0.1f * seconds;
    if (visualChangeDelay > 0.0f)
        return;

    if (addVisualXP > 0)
        CountUp();
    else
        visualXP -= StepOf(spent);
    ShowBar();
    if (IsStatue())
        PlaySFX(SFX::KLICK_1);
}

void MenuComponentInfoHeader::CountUp()
{
    // With 170 waiting, 11 move to the bar and 159 remain.
    const int step = StepOf(addVisualXP);
    addVisualXP -= step;
    visualXP += step;
    if (showVisualChangeDif)
    {
        visualCountdownRunning = true;
        // Added and not assigned, so that the time by which the last frame overran is made up for
        // in the next wait.
        visualChangeDelay += HONOR_TICK;
    }

    const bool isDone = addVisualXP <= 0;
    // The end of the count forces the level as well, so that the display can't stay behind the
    // building if the steps don't add up to a full bar.
    if (buildingData->level > visualLevel && (isDone || visualXP >= buildingData->GetXPForLevel(visualLevel)))
        PassLevel();
    if (!isDone)
        return;
    // Takes the building's own number, which settles any difference left by passing several levels
    // at once.
    visualXP = buildingData->levelXP;
    showVisualChangeDif = false;
}

void MenuComponentInfoHeader::PassLevel()
{
    // The level is raised after its need has been read: 105 points at a level that takes 100 leave
    // 5 for the next. All missing levels are passed in one go, and the limit of 0 covers those for
    // which the points on display don't suffice.
    while (visualLevel < buildingData->level)
        visualXP = std::max(visualXP - buildingData->GetXPForLevel(visualLevel++), 0);
    ShowLevel();
    // Sent when the display gets there, which can be well after the building itself has risen.
    SendEvent(IsStatue() ? GAME_EVENT_VISUAL_STATUE_LVL_UP : GAME_EVENT_VISUAL_HOUSE_LVL_UP, buildingData.Get());
    if (IsStatue())
        SendEvent(GAME_EVENT_CHOOSE_STATUE, Box(visualLevel));
    PlaySFX(SFX::BOOST_LVL_UP);
}

void MenuComponentInfoHeader::Pulse(float seconds)
{
    SceneObject& icon = *buildingIcon->sceneObject;
    icon.SetScale(MoveTowards(icon.Scale().x, buildingIconTargetScale, seconds));
    // On reaching the enlarged size the target becomes the resting one, so the same line brings
    // the icon back. The comparison relies on MoveTowards ending exactly on its target.
    if (icon.Scale().x == buildingIconTargetScale)
        buildingIconTargetScale = buildingScale;
}

void MenuComponentInfoHeader::MoveLock(float seconds)
{
    constexpr float SPEED = 5.0f;
    // At this speed the lock takes 0.2 seconds to appear or vanish. It follows isClosed itself, so
    // it doesn't matter who changed it.
    lockedStatus = MoveTowards(lockedStatus, buildingData->isClosed ? 1.0f : 0.0f, SPEED * seconds);
    buildingLocked->sceneObject->SetScale(lockedStatus);
}

// ---- Life

void MenuComponentInfoHeader::Show()
{
    for (DefaultButton* button : { buildingButton.Get(), lockButton.Get(), exitButton.Get() })
        button->Show();
    addButton->Show();
}

void MenuComponentInfoHeader::Hide()
{
    for (DefaultButton* button : { buildingButton.Get(), lockButton.Get(), exitButton.Get() })
        button->Hide();
    addButton->Hide();
    // The list is emptied before its texts are destroyed, and those that have already ended are
    // skipped.
    for (const Link<SceneObject>& text : std::exchange(xpFXList, {}))
        if (text)
            text->Destroy();
}

void MenuComponentInfoHeader::Dispose()
{
    // Buttons and rising texts go first, then the events stop, so that no purchase or lock reaches
    // a header that has been put away.
    Hide();
    GameEventManager::instance->Unregister(this);
}

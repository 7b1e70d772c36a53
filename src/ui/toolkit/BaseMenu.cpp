/*
 * Stacks boxes from top to bottom and gives the stack two frames: a screen that scrolls between
 * the HUD bars, and an overlay that grows in over a dimmed screen. Adding, removing or hiding a
 * box calls UpdateHeight, which places the boxes anew. The derived classes must make contentHolder
 * before InitComponents, as the boxes are hung into it. ScrollableMenu moves this holder by
 * contentY; StaticOverlayMenu scales it by statusValue and closes in stages, from StartClosing
 * through the fade in Update to Finish.
 */
#include "ui/toolkit/BaseMenu.h"

#include "core/GameManager.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/Scrolling.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float FIRST_BOX_HEIGHT = 256.0f; // until the rows are there
constexpr float MENU_Z = 50.0f;
constexpr float HUD_MASK_Z = 10.0f;
constexpr float HUD_MASK_OVERLAP = 8.0f; // the strip's lower edge is round
constexpr float SCROLL_TOUCH_OFFSET = 5.0f;

// Added to the menu's touch depth, where the smaller number is in front: the exit button lies
// before the inner layer, and that before the outer one.
constexpr float EXIT_BUTTON_OFFSET = 5.98f, INNER_LAYER_OFFSET = 5.99f, OUTER_LAYER_OFFSET = 6.0f;
constexpr float CLOSED_LAYER_OFFSET = -3.0f; // in front of every row
constexpr float EXIT_BUTTON_ROOM = 72.0f;
constexpr float DIMMING = 0.5f;

float ScreenWidth()
{
    return static_cast<float>(Engine::Get().ScreenWidth());
}

float ScreenHeight()
{
    return static_cast<float>(Engine::Get().ScreenHeight());
}

MenuBaseComponent* BoxOf(const BaseMenu::ComponentListStruct& entry)
{
    return entry.component ? entry.component->Get<MenuBaseComponent>() : nullptr;
}

/// Boxes may add and remove others while they are asked.
template <class Operation>
void ForEachBox(const std::vector<BaseMenu::ComponentListStruct>& list, Operation operation)
{
    // Runs over a copy, so a change to the list does not upset the loop. An entry whose link is
    // empty is passed over.
    for (const BaseMenu::ComponentListStruct& entry : std::vector(list))
        if (MenuBaseComponent* box = BoxOf(entry))
            operation(*box);
}
}

// ---- The stack of boxes

void BaseMenu::Create(float touchZ)
{
    scale = Game().GetDefaultScale();
    touchBaseZ = touchZ;
    lowerHudHeight = Game().bottomBarManager->GetBottomBarHeight();
    upperHudHeight = Game().hudManager->GetMinimizedHudHeight();
}

void BaseMenu::BuildBox(MenuBaseComponent& box, const BoxStyle& style, int position)
{
    box.CreateWithBox(this, style.sheets, FIRST_BOX_HEIGHT, style.texture);
    InsertComponent(box.sceneObject, position);
}

void BaseMenu::AddComponent(SceneObject* box)
{
    InsertComponent(box, static_cast<int>(componentList.size()));
}

void BaseMenu::InsertComponent(SceneObject* box, int position)
{
    // A position out of range is moved to the nearest end: with 3 boxes, -1 becomes 0 and 99
    // becomes 3.
    const int place = std::clamp(position, 0, static_cast<int>(componentList.size()));
    componentList.insert(componentList.begin() + place, { box });
    box->SetParent(contentHolder);
    box->SetScale(scale, scale, scale);
    UpdateHeight();
}

void BaseMenu::RemoveComponent(SceneObject* box)
{
    const auto entry = std::ranges::find(componentList, box, [](const auto& e) { return e.component.Get(); });
    if (entry != componentList.end())
    {
        // Holds the object while its entry is erased, since Dispose and Destroy still need it.
        const Ref<SceneObject> going = box;
        componentList.erase(entry);
        if (MenuBaseComponent* component = going->Get<MenuBaseComponent>())
            component->Dispose();
        going->Destroy();
    }
    UpdateHeight();
}

void BaseMenu::UpdateHeight()
{
    // With a gap of 10, boxes of 100 and 200 get y 0 and 110, are placed at -110 and -320, and
    // contentHeight ends at 320. The gap lies above its box. A hidden box takes no room, and its
    // entry keeps the old values.
    contentHeight = 0.0f;
    for (ComponentListStruct& entry : componentList)
        if (const MenuBaseComponent* box = BoxOf(entry); box && !box->hideMe)
        {
            entry.y = contentHeight;
            entry.height = box->GetHeight() * scale;
            contentHeight += entry.height + SPACE_Y * scale;
            entry.component->SetPosition(MenuBaseComponent::SPACER * scale, -contentHeight, 0.0f);
        }
}

void BaseMenu::Update(float seconds)
{
    for (const ComponentListStruct& entry : std::vector(componentList))
    {
        MenuBaseComponent* box = BoxOf(entry);
        if (!box)
            continue;
        // The countdown runs only after removal has been asked for. One box at most goes in a
        // step; the boxes behind it wait for the next.
        if (box->removeMe && (box->removeMeCountdown -= seconds) < 0.0f)
        {
            RemoveComponent(entry.component);
            return;
        }
        // A wish to hide or show is carried out here, not where it is made. hideMe has to change
        // before UpdateHeight, which leaves boxes out by it.
        if (box->requestHideMe != box->hideMe)
        {
            box->hideMe = box->requestHideMe;
            entry.component->SetActive(!box->hideMe);
            box->hideMe ? box->Hide() : box->Show();
            UpdateHeight();
        }
    }
}

void BaseMenu::Dispose()
{
    ForEachBox(componentList, [](MenuBaseComponent& box) { box.Dispose(); });
}

void BaseMenu::Hide()
{
    ForEachBox(componentList, [](MenuBaseComponent& box) { box.Hide(); });
}

void BaseMenu::Show()
{
    // A box that was hidden on its own account stays hidden when the menu comes back.
    ForEachBox(componentList, [](MenuBaseComponent& box) {
        if (!box.hideMe)
            box.Show();
    });
}

// ---- A tab's screen

void ScrollableMenu::Create(float touchZ)
{
    BaseMenu::Create(touchZ);
    width = ScreenWidth();
    contentHolder = EmptyAt(sceneObject, { 0.0f, 0.0f, MENU_Z });
    // The boards come before InitComponents, because UpdateHeight moves them whenever a box is
    // added.
    AddBoards();
    constexpr float SOFT_EDGE = 2.0f; // lies beyond the screen, or what has scrolled away would show through it
    hudOverlayBar =
        BarAt(sceneObject, { 0.0f, 0.0f, HUD_MASK_Z }, "HUD/default_brown_bar", width, upperHudHeight + SOFT_EDGE)
            .sceneObject;

    // The layer lies 1 in front of the menu's depth, so a tap on the HUD strip does not go to a
    // row that has scrolled behind it. At a HUD height of 100 it is 92 high.
    const float maskHeight = upperHudHeight - HUD_MASK_OVERLAP;
    BlockingLayer& mask = EmptyAt(sceneObject, {})->Add<BlockingLayer>();
    mask.Create(0.0f, ScreenHeight() - maskHeight, width, maskHeight, touchZ - 1.0f);
    blockingLayer = mask.sceneObject;

    RegisterTouch();
    InitComponents();
}

/// A wall of wood fills what the boxes leave free. Every second piece is mirrored, or its knots would stand in rows.
void ScrollableMenu::AddBoards()
{
    constexpr Color SHADE{ 0.37f, 0.4f, 0.47f, 0.6f }; // on average as dark as the background
    boards = EmptyAt(contentHolder, {});
    bool mirrored = false;
    // Goes down until the room below the HUD is covered: with a limit of -1500 and pieces 512 high
    // it places three, the last at -1536.
    for (float y = 0.0f; y > upperHudHeight - ScreenHeight(); mirrored = !mirrored)
    {
        SpriteRenderer& piece = SpriteAt(boards, {}, "GFX/HUD/hud_texture_wood1_512x256");
        const float size = width / piece.NativeWidth();
        y -= size * piece.NativeHeight();
        // A turn of 180 degrees swings a piece to the left of its origin, so a mirrored one is
        // placed at the right edge.
        piece.sceneObject->SetPosition(mirrored ? width : 0.0f, y, 0.0f);
        piece.sceneObject->SetScale(size);
        piece.sceneObject->SetTurn(mirrored ? 180.0f : 0.0f);
        piece.color = SHADE;
    }
}

void ScrollableMenu::RegisterTouch()
{
    Game().inputControlManager->Register(this, 0.0f, 0.0f, ScreenWidth(), ScreenHeight(),
                                         touchBaseZ + SCROLL_TOUCH_OFFSET);
}

void ScrollableMenu::Dispose()
{
    BaseMenu::Dispose();
    Game().inputControlManager->Unregister(this);
    if (blockingLayer)
        blockingLayer->Destroy();
}

void ScrollableMenu::Hide()
{
    BaseMenu::Hide();
    // A hidden tab must not take drags meant for another screen. Show registers the same area
    // again.
    Game().inputControlManager->Unregister(this);
    blockingLayer->Get<BlockingLayer>()->Hide();
}

void ScrollableMenu::Show()
{
    BaseMenu::Show();
    RegisterTouch();
    blockingLayer->Get<BlockingLayer>()->Show();
}

void ScrollableMenu::Update(float seconds)
{
    BaseMenu::Update(seconds);
    const float visible = ScreenHeight() - upperHudHeight - lowerHudHeight;
    // How far the content can move up: 2000 of content, a gap of 20 and 1300 visible give 720. The
    // max holds short content at the top and keeps the clamp's limits in order.
    const float lowest = std::max(contentHeight + SPACE_Y * scale - visible, 0.0f);
    contentY = std::clamp(contentY + scrollSpeed, 0.0f, lowest);
    // Only the shown position is cut to whole units. contentY keeps its fraction, or a speed below
    // 1 would get nowhere.
    contentHolder->SetPosition(0.0f, std::trunc(contentY), MENU_Z);
    scrollSpeed = Coast(scrollSpeed, seconds);
}

void ScrollableMenu::UpdateHeight()
{
    BaseMenu::UpdateHeight();
    boards->SetPosition(0.0f, SPACE_Y * scale - contentHeight, 1.0f); // from behind the lower corners of the last box
}

void ScrollableMenu::ResetScrollPosition()
{
    // The speed goes too, or the next Update would scroll on from the top.
    contentY = scrollSpeed = 0.0f;
}

void ScrollableMenu::MoveContentPosition(float dy)
{
    scrollSpeed = ScrollSpeedOfDrag(dy);
}

bool ScrollableMenu::OnMove(float dx, float dy, float)
{
    const InputControlManager& input = *Game().inputControlManager;
    // The end of the last drag may have gone to a row in front of the menu.
    if (std::exchange(lastGesture, input.Gesture()) != input.Gesture())
        totalMoveX = totalMoveY = 0.0f;
    // The sums are signed, so a trembling finger cancels itself out. Sideways movement counts
    // toward the threshold, but only dy scrolls.
    totalMoveX += dx;
    totalMoveY += dy;
    if (std::abs(totalMoveX) + std::abs(totalMoveY) > InputControlManager::MAX_START_SCROLL_DISTANCE * scale)
        MoveContentPosition(dy);
    return true;
}

bool ScrollableMenu::OnPinchZoom(float delta, float, float speed)
{
    scrollSpeed = ScrollSpeedOfWheel(scrollSpeed, delta, speed, scale);
    return true;
}

// ---- A screen over the others

void StaticOverlayMenu::Create(float touchZ)
{
    Build(touchZ, true);
}

void StaticOverlayMenu::CreateWithNoExit(float touchZ)
{
    // Set before Build, which chooses the outer layer's event by it.
    dontCloseOnClickOutside = true;
    Build(touchZ, false);
}

void StaticOverlayMenu::Build(float touchZ, bool withExit)
{
    BaseMenu::Create(touchZ);
    spacer = SPACE_Y * scale;
    width = ScreenWidth() - 4.0f * spacer;
    contentHolder = EmptyAt(sceneObject, {});
    // Replaces the minimized height from BaseMenu::Create; PlaceContent works with this one.
    upperHudHeight = Game().hudManager->GetHudHeight();

    dimmingSheet = &ScreenSheetAt(sceneObject, 1.0f);
    outerBlockingLayer = EmptyAt(sceneObject, {});
    outerBlockingLayer->Add<BlockingLayer>().Create(
        0.0f, 0.0f, ScreenWidth(), ScreenHeight(), touchZ + OUTER_LAYER_OFFSET,
        dontCloseOnClickOutside ? GAME_EVENT_NONE : GAME_EVENT_CLICKED_ON_MENU_OUTER_BLOCKING_LAYER);

    exitButtonRoom = withExit ? EXIT_BUTTON_ROOM : 0.0f;
    // The boxes give contentHeight, PlaceContent turns it into a position, and the inner layer
    // needs both, so this order must stay.
    InitComponents();
    PlaceContent();

    // Catches taps on the content that no row takes, so they do not reach the outer layer and its
    // event.
    innerBlockingLayer = EmptyAt(sceneObject, {});
    innerBlockingLayer->Add<BlockingLayer>().Create(2.0f * spacer, contentPosition.y - contentHeight, width,
                                                    contentHeight, touchZ + INNER_LAYER_OFFSET);
    if (withExit)
        AddExitButton();
    ApplyStatus();
    GameEventManager::instance->Register(this);
}

/// In the middle of the screen, below the HUD, and smaller where the room is too short.
void StaticOverlayMenu::PlaceContent()
{
    const float screen = ScreenHeight();
    // y is the upper edge of the content: 800 on a screen of 1600 reach from 1200 down to 400.
    contentPosition = { 2.0f * spacer, contentHeight / 2.0f + std::floor(screen / 2.0f), 0.0f };

    if (Game().hudManager->displayMode == HUDManager::MODE_FULL && contentPosition.y > screen - 0.75f * upperHudHeight)
    {
        // On a screen of 1600 with a HUD of 200 the upper edge comes down to 1450. Content of 1775
        // is more than the room of 1600 - 180 = 1420 and is shown at 0.8.
        contentPosition.y = screen - 0.75f * upperHudHeight;
        if (const float room = screen - 0.9f * upperHudHeight; contentHeight > room)
            maxContentScale = room / contentHeight;
    }
}

void StaticOverlayMenu::AddExitButton()
{
    constexpr float INSET = 104.0f, SIZE = 64.0f;
    DefaultButton& button =
        IconButtonAt(contentHolder, { width - INSET * scale, -INSET * scale }, "GFX/Menu/button_close_64", SIZE, SIZE,
                     scale, touchBaseZ + EXIT_BUTTON_OFFSET, 2.0f);
    button.sceneObject->SetScale(scale);
    // Carries this menu's depth, by which OnEventReceived knows that it is meant.
    button.SetClickEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(touchBaseZ));
    exitButton = button.sceneObject;
}

void StaticOverlayMenu::Update(float seconds)
{
    BaseMenu::Update(seconds);
    const float change = FADE_SPEED * seconds;
    // statusValue is dimming and size in one, so it grows no further than maxContentScale.
    if (!closing && statusValue < maxContentScale)
    {
        statusValue = std::min(statusValue + change, maxContentScale);
        ApplyStatus();
    }
    if (closing)
    {
        statusValue = std::max(statusValue - change, 0.0f);
        ApplyStatus();
        // The comparison is exact because the max above ends at 0.
        if (statusValue == 0.0f)
            Finish();
    }
}

void StaticOverlayMenu::ApplyStatus()
{
    dimmingSheet->color = BLACK.WithAlpha(DIMMING * statusValue);
    contentHolder->SetScale(statusValue);
    // Keeps the middle of the upper edge in place: at 0.8 a width of 1000 leaves 200 free, so the
    // left edge moves in by 100.
    contentHolder->SetPosition(contentPosition.x + (1.0f - statusValue) * width * 0.5f, contentPosition.y, 0.0f);
}

void StaticOverlayMenu::Finish()
{
    // The layers and registrations are gone before the event goes out, and the object is destroyed
    // after its last use.
    Dispose();
    SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_FINISH, Box(touchBaseZ));
    sceneObject->Destroy();
}

void StaticOverlayMenu::Dispose()
{
    BaseMenu::Dispose();
    // A menu from CreateWithNoExit has no exit button, hence the test.
    for (const Link<SceneObject>& part : { outerBlockingLayer, innerBlockingLayer, exitButton })
        if (part)
            part->Destroy();
    GameEventManager::instance->Unregister(this);
}

void StaticOverlayMenu::OnEventReceived(const GameEvent& event)
{
    const float depth = Unbox<float>(event.eventObject);
    // A negative depth is meant for every overlay, whatever its own: -1 reaches them all, 55 just
    // those created with 55.
    const bool isMeant = depth < 0.0f || depth == touchBaseZ;

    // Without an exit button, a tap outside the content is ignored.
    if (event.eventType == GAME_EVENT_CLICKED_ON_MENU_OUTER_BLOCKING_LAYER && statusValue >= 1.0f && exitButton)
        StartClosing();
    else if (event.eventType == GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START && isMeant)
    {
        StartClosing();
        PlaySFX(SFX::WUUMP_1);
    }
    else if (event.eventType == GAME_EVENT_STATIC_OVERLAY_MENU_KILL && isMeant)
    {
        StartClosing();
        // The next Update then calls Finish without a fade, so the menu is not destroyed in the
        // middle of this event.
        statusValue = 0.0f;
    }
}

/// Whatever has been decided, a closing screen takes no more taps.
void StaticOverlayMenu::StartClosing()
{
    // Closing may be asked for more than once, and the layer is to be set up anew only the first
    // time.
    if (std::exchange(closing, true))
        return;
    BlockingLayer& layer = *outerBlockingLayer->Get<BlockingLayer>();
    layer.Hide();
    // The layer moves from behind the content to 3 in front of the menu's depth and covers the
    // whole screen.
    layer.Create(0.0f, 0.0f, ScreenWidth(), ScreenHeight(), touchBaseZ + CLOSED_LAYER_OFFSET);
}

#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/Layout.h"

#include <string>
#include <type_traits>
#include <vector>

class BlockingLayer;
class DefaultButton;
class MenuBaseComponent;
class SpriteRenderer;

/// How a box looks: the sheets of its frame, and whether the texture that belongs to the frame lies in it.
struct BoxStyle
{
    Sheets sheets;
    bool texture = false;

    BoxStyle(Sheets sheets, bool texture = false) : sheets(std::move(sheets)), texture(texture) {}
    BoxStyle(const char* sheet, bool texture = false) : sheets(sheet), texture(texture) {}
    BoxStyle(std::string sheet, bool texture = false) : sheets(std::move(sheet)), texture(texture) {}
};

/// A stack of boxes, from top to bottom. A screen derives from ScrollableMenu or StaticOverlayMenu and makes its boxes
/// in InitComponents.
class BaseMenu : public Component
{
public:
    static constexpr float SPACE_Y = 24.0f;

    struct ComponentListStruct
    {
        Link<SceneObject> component;
        float y = 0.0f, height = 0.0f; // from the top of the content, in pixels
    };

    /// Builds the menu; the depth is where its touch areas lie (InputControlManager).
    virtual void Create(float touchZ);
    virtual void Update(float seconds);
    virtual void AddComponent(SceneObject* box);
    virtual void InsertComponent(SceneObject* box, int position);
    /// The box goes at once.
    virtual void RemoveComponent(SceneObject* box);
    /// Places every box anew.
    virtual void UpdateHeight();
    virtual void InitComponents() {}
    virtual void Dispose();
    virtual void Hide();
    virtual void Show();

    /// Makes a box below the others; one that is a receiver hears events. What it shows is set before it makes its
    /// rows:
    ///
    ///     AddBox<MenuComponentDoors>(style, [&](auto& box) { box.buildingData = tavern; });
    template <class Box>
    Box& AddBox(const BoxStyle& style)
    {
        return AddBox<Box>(style, [](Box&) {});
    }
    template <class Box, class Prepare>
    Box& AddBox(const BoxStyle& style, Prepare prepare)
    {
        return InsertBox<Box>(static_cast<int>(componentList.size()), style, prepare);
    }
    /// The same at a place in the stack; 0 is the top.
    template <class Box, class Prepare>
    Box& InsertBox(int position, const BoxStyle& style, Prepare prepare)
    {
        Box& box = EmptyAt(contentHolder, {})->template Add<Box>();
        prepare(box);
        BuildBox(box, style, position);
        if constexpr (std::is_base_of_v<GameEventReceiver, Box>)
            GameEventManager::instance->Register(&box);
        return box;
    }

    void OnStep(float seconds) override { Update(seconds); }

    Link<SceneObject> contentHolder; // its origin is the top left corner of the content
    std::vector<ComponentListStruct> componentList;
    float contentHeight = 0.0f, contentY = 0.0f;
    Vector3 contentPosition;
    float scale = 1.0f; // pixels for each design pixel
    float touchBaseZ = 0.0f;
    float width = 0.0f; // of the content, in pixels
    float upperHudHeight = 0.0f, lowerHudHeight = 0.0f;
    float exitButtonRoom = 0.0f; // what the close button takes of a headline's row, design pixels

private:
    void BuildBox(MenuBaseComponent& box, const BoxStyle& style, int position);
};

/// A tab's screen: as large as the room between HUD and bottom bar, scrolled by finger or wheel.
class ScrollableMenu : public BaseMenu, public InputControlElement
{
public:
    void Create(float touchZ) override;
    void Update(float seconds) override;
    void UpdateHeight() override;
    void Dispose() override;
    void Hide() override;
    void Show() override;
    virtual void ResetScrollPosition();
    void MoveContentPosition(float dy);

    bool OnClick(float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float dx, float dy, float dt) override;
    /// The wheel scrolls; a pinch is swallowed.
    bool OnPinchZoom(float delta, float dt, float speed) override;

    Link<SceneObject> blockingLayer, hudOverlayBar;
    float scrollSpeed = 0.0f; // pixels a step

private:
    void AddBoards();
    void RegisterTouch();

    Link<SceneObject> boards;
    int lastGesture = 0;
    float totalMoveX = 0.0f, totalMoveY = 0.0f; // in this gesture
};

/// A screen over the others: dims them, zooms in, and goes by its close button, a tap beside it, the back key or an
/// event. When it is gone it says so by GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_FINISH and destroys itself.
class StaticOverlayMenu : public BaseMenu, public GameEventReceiver
{
public:
    static constexpr float FADE_SPEED = 5.0f;

    void Create(float touchZ) override;
    /// Without a close button, and a tap beside it doesn't close it.
    void CreateWithNoExit(float touchZ);
    void Update(float seconds) override;
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

    Link<SpriteRenderer> dimmingSheet;
    Link<SceneObject> outerBlockingLayer, innerBlockingLayer, exitButton;
    float spacer = 0.0f;
    float maxContentScale = 1.0f; // less when the content is too tall
    bool closing = false;
    float statusValue = 0.0f;             // 0 closed to maxContentScale
    bool dontCloseOnClickOutside = false; // set before Create

private:
    void Build(float touchZ, bool withExit);
    void PlaceContent();
    void StartClosing();
    void AddExitButton();
    void ApplyStatus();
    void Finish();
};

#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/Words.h"

#include <vector>

class DefaultButton;
class EmployeeData;
class InventoryItemData;
class ItemInventoryItem;
class MenuBaseComponent;

/// The ring of buttons that fans out around an item: delete, reproduce, wear, merge, explain. One button acts, and the
/// ring closes; so it does with a touch anywhere else, and when its item goes. It stays with its tile when that slides.
class InfoTouchElement : public Component, public InputControlElement, public GameEventReceiver
{
public:
    /// Opens a ring and notes it in `last`, unless that one is still there for the same item: a second tap closes a
    /// ring. After a long press its buttons act on all items of the kind.
    static bool Open(Link<InfoTouchElement>& last, MenuBaseComponent& box, ItemInventoryItem& tile, bool longPress);
    /// Starts closing.
    void PrepareDispose();

    bool OnClick(float x, float y) override;
    bool OnMove(float dx, float dy, float dt) override;
    bool OnPinchZoom(float delta, float dt, float speed) override;
    bool LetsTapsThrough() const override { return true; }
    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;

    struct Button
    {
        Link<DefaultButton> button;
        Vector2 offset;
        Link<SceneObject> multiSelectIcon; // a larger copy behind it: the sign for all of the kind
        float heldTime = 0.0f;
        bool wasHeld = false;
    };
    std::vector<Button> buttons;

private:
    enum class Reach
    {
        ONE,
        KIND,
        MARK_KIND
    }; // the last only shows which items it would reach

    void Create(MenuBaseComponent& box, ItemInventoryItem& tile, bool longPress);
    DefaultButton& AddButton(Vector2 offset, const char* picture, EventType event, Ref<Object> object = nullptr);
    void AddAllOfKind(const char* picture, EventType longPressEvent, EventType holdEvent);
    void AddSignOfKind(const char* picture);
    void AddReproduceButton();
    void AddRelicButtons();
    void PlaceButtons(float seconds);
    void OnHeld(EventType holdEvent);
    bool HasItsItem() const;
    bool IsOpeningGesture() const;

    void DeleteItem(Reach reach);
    void ReproduceItem(EmployeeData* employee, Reach reach);
    void SelectItem(bool selected);
    void Explain(const Words& headline, const Words& description);
    void CloseAndClick();

    Ref<InventoryItemData> inventoryItemData;
    Link<MenuBaseComponent> parent;
    Link<SceneObject> itemIcon, infoButton;
    bool asLongPress = false, fadeOut = false;
    int openingGesture = 0;
    float status = 0.0f; // how far the buttons have fanned out
    Vector2 dragged;
};

#pragma once

#include "core/GameEventManager.h"
#include "engine/Text.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;
class TiledBar;
class ToggleSpritePrefab;

/// A box to tick, with its label.
class ComponentCheckbox : public TouchableRow
{
public:
    static constexpr float iconWidth = 64.0f;

    void Create(const Words& words, float fontSize, float w, float spacer, bool ticked, EventType onEvent,
                EventType offEvent);
    void Toggle();
    void ToggleWithoutEvent();

    float GetHeight() override { return iconWidth; }
    bool OnClick(float x, float y) override;
    bool OnPress(float, float) override { return true; }
    bool OnMove(float, float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }

    Link<TextRenderer> textObject;
    Link<ToggleSpritePrefab> iconObject;
    EventType enableEvent = GAME_EVENT_NONE, disableEvent = GAME_EVENT_NONE;
    bool status = false;
    /// Off: a tap only asks by its event, and the owner ticks the box when it is done.
    bool toggleOnClick = true;

private:
    void SetStatus(bool ticked);
};

/// A value from 0 to 1, set by a tap on the track or by dragging the knob. The event carries it as a boxed float.
class ComponentSlider : public TouchableRow
{
public:
    /// Ratio: the track's share of the row's width.
    void Create(const Words& words, float ratio, float w, float h, float value, EventType event);

    float GetHeight() override { return height; }
    bool OnClick(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnMove(float dx, float dy, float dt) override;
    bool OnMoveStop(float x, float y) override;

    Link<TiledBar> sliderBar;
    Link<SpriteRenderer> slider;
    Link<TextRenderer> textObject;
    float sliderPosition = 0.0f;
    float height = 0.0f, width = 0.0f, sliderWidth = 0.0f, textWidth = 0.0f;
    float clickX = 0.0f; // where a drag of the knob stands; 0 without one
    EventType eventType = GAME_EVENT_NONE;

private:
    void SetFromScreen(float x);
    void PlaceKnob();

    int gesture = 0;
    bool isGrabbed = false; // this gesture began on the knob
};

/// A choice that opens its list below itself. The event carries the chosen option's number as a boxed int.
class ComponentDropdown : public TouchableRow
{
public:
    void Create(const Words& words, EventType event, const Words& chosen, float ratio, float w, float h);
    ComponentDropdown& AddElement(const Words& words, int option);
    /// What the closed bar shows.
    void UpdateTopElement(const std::string& text);
    void Open();
    void Close();

    float GetHeight() override { return height; }
    void Hide() override;
    bool OnClick(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float x, float y) override;
    bool OnMove(float, float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }

    Link<TiledBar> dropdownBar;
    Link<TextRenderer> dropdownText, leftTextObject;
    float height = 0.0f, width = 0.0f, dropdownWidth = 0.0f, textWidth = 0.0f;
    bool isOpen = false;
    EventType selectEvent = GAME_EVENT_NONE;

private:
    struct Option
    {
        Link<TiledBar> bar;
        Link<TextRenderer> text;
        int number = 0;
    };
    void SetOpen(bool open);

    std::vector<Option> options;
};

/// Up to which level a building's items get deleted: two buttons step the level.
class ComponentLevelSelect : public BaseComponent, public GameEventReceiver
{
public:
    static constexpr float BUTTON_SIZE = 64.0f;

    void Create(BuildingData* building, float w, float spacer);
    std::string GetTextForBuilding() const;

    float GetHeight() override { return height; }
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

    Link<BuildingData> buildingData;
    Link<TextRenderer> textObject;
    Link<DefaultButton> decreaseButton, increaseButton;
    float height = 0.0f;
};

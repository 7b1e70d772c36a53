#pragma once

#include "engine/Scene.h"

class TextRenderer;
class TiledBar;
class ToggleSpritePrefab;
class TutorialPointerHand;
enum class PointerLocation : int;

/// The picture on a tab. The one of the city turns round and shows a lit house while a building's menu is open.
class BottomBarIcon : public Component
{
public:
    void Create(int tab);
    void SetSelected(bool selected);
    void OnStep(float seconds) override;

private:
    Link<ToggleSpritePrefab> icon, background;
    bool isCity = false;
    int currentVariation = 0, targetVariation = 0;
    float flipState = 0.0f; // 1 at the start of a turn
};

/// One tab of the bottom bar: it grows and shows its name while it is the current one.
class BottomBarObject : public Component
{
public:
    static constexpr float ANIMATION_TIME = 0.15f, ANIMATION_BADGE_TIME = 0.3f;
    static constexpr float BADGE_OVERHANG = 12.0f; // how far the "!" stands out above the tab

    /// Height without the room below the tab, and that room.
    void Create(int tab, float minWidth, float maxWidth, float height, float heightOffset, bool selected);
    void SetSelected(bool selected);
    /// True when it is at rest.
    bool UpdateSelectedVisualState(float seconds);
    void OnTouchHold() { onTouchCount = 2; }
    void AddTutorialPointer(PointerLocation location);
    void RemoveTutorialPointer();
    float GetWidth() const { return width; }
    void OnStep(float seconds) override;

private:
    void ShowState();
    void UpdateIconScale(float seconds);
    void UpdateBadge(float seconds);

    Link<TiledBar> tile;
    Link<BottomBarIcon> icon;
    Link<TextRenderer> label;
    Link<SceneObject> badge;
    Link<TutorialPointerHand> pointer;
    float width = 0.0f, minWidth = 0.0f, maxWidth = 0.0f, height = 0.0f, heightOffset = 0.0f;
    bool selected = false;
    float selectedVisualState = 0.0f;         // 0 resting to 1 selected
    float selectedVisualStateTouchAdd = 0.0f; // how far the icon gives way
    int onTouchCount = 0;                     // steps that a press lasts
    int tab = 0;
    bool hasMark = false;
    float timeToLook = 0.0f;  // for what waits there
    float badgeStatus = 0.0f; // 0 to 1, size of the mark
    double animT = 0.0;
};

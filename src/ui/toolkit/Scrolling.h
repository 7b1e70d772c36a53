#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Whatever scrolls has a speed in units a step. The finger or the wheel sets it, and then it coasts.

float ScrollSpeedOfDrag(float dy);
/// From the arguments of OnPinchZoom. A pinch leaves the speed as it is.
float ScrollSpeedOfWheel(float scrollSpeed, float delta, float pinchSpeed, float scale);
/// What is left of the speed after that time.
float Coast(float scrollSpeed, float seconds);

/// A row that fills an overlay: lines of equal height that scroll in a window between a head and a foot.
///
///     Create();
///     TextAt(head, { 0, 80 }, "HERO_LIST", 34, { .pivot = TextPivot::LEFT_MIDDLE });
///     for (const HeroData* hero : heroes)
///         FillLine(AddLine(), *hero);
class ComponentScrollList : public BaseComponent, public InputControlElement
{
public:
    /// Head and foot are as high as a line.
    static constexpr float LINE_HEIGHT = 108.0f, LINE_GAP = 16.0f;

    void Create();
    /// An empty one below the others. Its origin is its lower left corner.
    SceneObject* AddLine();
    /// A bar of that sheet lies behind it.
    void Underlay(SceneObject* line, const char* sheet) const;
    /// As near to that place of the window as the list allows; both count from the top.
    void ScrollTo(int line, int place);
    /// Head or foot hide a part of that line.
    bool IsCovered(const SceneObject& line) const;

    float GetHeight() override { return windowHeight + 2.0f * LINE_HEIGHT; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;
    void OnStep(float seconds) override;

    bool OnClick(float, float) override { return true; }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float dx, float dy, float dt) override;
    bool OnPinchZoom(float delta, float dt, float speed) override;

    Link<SceneObject> head, window, foot; // each with its origin at its lower left corner
    std::vector<Link<SceneObject>> lines;
    float width = 0.0f, windowHeight = 0.0f;
    float scrollOffsetY = 0.0f, scrollSpeed = 0.0f;

private:
    /// Of the line's lower edge, in the window.
    float HeightOf(const SceneObject& line) const;

    Link<SceneObject> scrollArea;
};

/*
 * Scrolls a column of lines by moving their common parent and switching off lines that lie wholly
 * outside the window. Drag and wheel only set scrollSpeed; OnStep then adds it to scrollOffsetY,
 * clamps that, lets the speed fade and places the lines. Create must come first, since it makes
 * that parent and registers the touch area.
 */
#include "ui/toolkit/Scrolling.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float LINE_DISTANCE = ComponentScrollList::LINE_HEIGHT + ComponentScrollList::LINE_GAP;
}

float ScrollSpeedOfDrag(float dy)
{
    return Game().inputControlManager->invertYAxis ? -dy : dy;
}

float ScrollSpeedOfWheel(float scrollSpeed, float delta, float pinchSpeed, float scale)
{
    constexpr float WHEEL = 1.0f, LEAST_SPEED = 6.0f, SPEED_PER_NOTCH = 10.0f;
    if (pinchSpeed != WHEEL)
        return scrollSpeed;
    // Notches add up, so that a long list goes by as fast as the wheel is spun.
    const float direction = delta > 0.0f ? -1.0f : 1.0f;
    const float push = SPEED_PER_NOTCH * std::abs(Engine::Get().input.Wheel()) * scale;
    // Multiplying by direction makes the wanted way positive, so one max serves both ways. With
    // scale 1, direction -1 and one notch, a speed of 0 becomes -10. A speed of 30 the other way
    // gives max(-30 + 10, 6) and so -6: the list turns round at once.
    return direction * std::max(direction * scrollSpeed + push, LEAST_SPEED * scale);
}

float Coast(float scrollSpeed, float seconds)
{
    constexpr float SLOWEST = 0.25f;
    // The loss follows the length of the step: after 0.02 seconds about 94 percent is left.
    // Without the cut to 0 the speed would shrink on and on.
    const float left = scrollSpeed * std::pow(1.0f - seconds, 3.0f);
    return std::abs(left) < SLOWEST ? 0.0f : left;
}

// ---- The list

void ComponentScrollList::Create()
{
    constexpr Color STRIP{ 0.5f, 0.32f, 0.2f }, PANEL{ 0.25f, 0.16f, 0.1f };
    width = menuComponentParent->RowWidth();
    windowHeight = 1080.0f - 880.0f * GameManager::GetSquatness();

    // Nothing is clipped, so head and foot cover the lines. All of it is pressed flat between box and close button.
    sceneObject->SetScale(1.0f, 1.0f, 0.01f);
    head = EmptyAt(sceneObject, { 0, LINE_HEIGHT + windowHeight, 3 });
    window = EmptyAt(sceneObject, { 0, LINE_HEIGHT, 6 });
    foot = EmptyAt(sceneObject, { 0, 0, 3 });
    SheetAt(head, { -LINE_GAP, 0, width + 2 * LINE_GAP, LINE_DISTANCE }, 0, STRIP);
    SheetAt(window, { -LINE_GAP, 0, width + 2 * LINE_GAP, windowHeight }, 0, PANEL);
    SheetAt(foot, { -LINE_GAP, -LINE_GAP, width + 2 * LINE_GAP, LINE_DISTANCE }, 0, STRIP);
    // Starts at the window's upper edge, so lines hang below it at negative heights: the first at
    // -124, which leaves a gap of 16 above it.
    scrollArea = EmptyAt(window, { 0, windowHeight, -1 });
    Show();
}

SceneObject* ComponentScrollList::AddLine()
{
    SceneObject* line = EmptyAt(scrollArea, { 0, -LINE_DISTANCE * (lines.size() + 1), 0 });
    line->SetActive(HeightOf(*line) > -LINE_HEIGHT);
    return lines.emplace_back(line);
}

void ComponentScrollList::Underlay(SceneObject* line, const char* sheet) const
{
    BarAt(line, { -4, -4, 0.1f }, sheet, width + 8.0f, LINE_HEIGHT + 8.0f);
}

void ComponentScrollList::ScrollTo(int line, int place)
{
    scrollOffsetY = LINE_DISTANCE * (line - place);
    // Clamps the offset and places the lines at once, without waiting for the next step.
    OnStep(0.0f);
}

float ComponentScrollList::HeightOf(const SceneObject& line) const
{
    return scrollArea->Position().y + line.Position().y;
}

bool ComponentScrollList::IsCovered(const SceneObject& line) const
{
    // A line that was moved to another parent has no height in this window, so it doesn't count as
    // covered.
    return line.Parent() == scrollArea && (HeightOf(line) < 0.0f || HeightOf(line) + LINE_HEIGHT > windowHeight);
}

void ComponentScrollList::Show()
{
    const MenuBaseComponent& box = *menuComponentParent;
    Game().inputControlManager->Register(this, window, width * box.scale, windowHeight * box.scale,
                                         box.TouchZ() + 2.0f);
}

void ComponentScrollList::Hide()
{
    Game().inputControlManager->Unregister(this);
}

void ComponentScrollList::OnStep(float seconds)
{
    // Ten lines in a window of 800 give 16 + 1240 - 800 = 456. A list that fits gives 0 and can't
    // scroll.
    const float furthest = std::max(LINE_GAP + LINE_DISTANCE * lines.size() - windowHeight, 0.0f);
    scrollOffsetY = std::clamp(scrollOffsetY + scrollSpeed, 0.0f, furthest);
    scrollSpeed = Coast(scrollSpeed, seconds);
    // Must come before the loop, because HeightOf reads this position.
    scrollArea->SetPosition(0.0f, windowHeight + std::trunc(scrollOffsetY), -1.0f);
    for (SceneObject* line : lines)
        line->SetActive(HeightOf(*line) > -LINE_HEIGHT && HeightOf(*line) < windowHeight);
}

bool ComponentScrollList::OnMove(float, float dy, float)
{
    // The touch area is as large as the scaled box, so dividing by the scale turns the drag into
    // the list's own units.
    scrollSpeed = ScrollSpeedOfDrag(dy) / menuComponentParent->scale;
    return true;
}

bool ComponentScrollList::OnPinchZoom(float delta, float, float speed)
{
    scrollSpeed = ScrollSpeedOfWheel(scrollSpeed, delta, speed, 1.0f);
    return true;
}

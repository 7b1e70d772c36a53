/*
 * Draws the small pieces that tiles and rows show of an employee: portrait, coloured square,
 * training points, level badge and royal bar. Portrait and square are drawn once, from the
 * employee's state at the call. Points, level and bar are built on Mark, which reads one number in
 * each step and redraws when it differs from the last. Their functions first put the sprites under
 * the mark's content and then call Follow, which draws the first number.
 */
#include "employees/screens/EmployeeMarks.h"

#include "employees/EmployeeData.h"
#include "employees/screens/EmployeeLooks.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <optional>

namespace
{
/// Shows one number of an employee: at once, and again whenever it changes. Below 1 nothing is seen.
class Mark : public Component
{
public:
    using Read = int (*)(const EmployeeData&);

    Mark(EmployeeData& employee, Read read) : employee(&employee), read(read) {}

    void OnAttached() override { content = EmptyAt(sceneObject, { 0, 0, 0 }); }
    void Follow(std::function<void(int)> drawNumber)
    {
        // OnStep needs draw, so Follow has to be called before the mark gets its first regular
        // step.
        draw = std::move(drawNumber);
        OnStep(0.0f);
    }
    void OnStep(float) override
    {
        // An empty optional equals no number, so the first call gets past this even when the
        // number is 0.
        if (!employee || shown == read(*employee))
            return;
        shown = read(*employee);
        // Hides the content and not the mark's own object, which must go on stepping to notice
        // when the number rises above 0 again.
        content->SetActive(*shown > 0);
        draw(*shown);
    }

    SceneObject* content = nullptr;

private:
    Link<EmployeeData> employee;
    Read read;
    std::function<void(int)> draw;
    std::optional<int> shown;
};

constexpr int FULL_BAR = 1000;

/// 1 for an empty bar, so that its outline is seen.
int RoyalProgress(const EmployeeData& employee)
{
    // A progress of 0.25 gives 250 and one of 0 gives 1. The result 0 is left for employees below
    // level 1, whose bar the mark then hides.
    return employee.level < 1 ? 0 : std::max(static_cast<int>(RoyalProgressOf(employee) * FULL_BAR), 1);
}
}

SpriteRenderer& PortraitAt(SceneObject* parent, Place foot, const EmployeeData* employee, float width)
{
    SpriteRenderer& portrait = SpriteAt(
        parent, foot, employee ? "GFX/" + employee->imageFileNameSmall : "GFX/Employee/portrait_shop_employee_empty2");
    if (portrait.GetSprite())
        portrait.sceneObject->SetScale(width / portrait.NativeWidth());
    return portrait;
}

SpriteRenderer& PortraitBackgroundAt(SceneObject* parent, Place middle, const EmployeeData* employee, float size)
{
    constexpr float SHEET_SIZE = 192.0f;
    SpriteRenderer& background = SpriteAt(parent, middle,
                                          employee && employee->IsRoyal() ? "GFX/Employee/shop_employee_BG_castle_192"
                                                                          : "GFX/Employee/shop_employee_BG_192",
                                          size / SHEET_SIZE);
    background.color = PortraitBackgroundColor(employee);
    return background;
}

Color PortraitTint(const EmployeeData& employee)
{
    constexpr float PALENESS = 0.25f; // the trades' pure colours would outshine the faces
    const Color full = employee.IsRoyal() ? WHITE : employee.bgColor;
    // Moves a channel a quarter of the way to 1: 0.2 becomes 0.4, while 1 stays 1, so the white of
    // royals isn't changed.
    const auto pale = [](float channel) { return channel + (1.0f - channel) * PALENESS; };
    return { pale(full.r), pale(full.g), pale(full.b), 1.0f };
}

Color TradeTint(const EmployeeData& employee)
{
    constexpr Color HAZE{ 0.8f, 0.76f, 0.84f };
    const Color full = employee.bgColor;
    // Moves a channel 42 percent of the way to the haze: a red of 1 becomes 0.916, a red of 0
    // becomes 0.336.
    const auto hazy = [](float channel, float haze) { return std::lerp(channel, haze, 0.42f); };
    return { hazy(full.r, HAZE.r), hazy(full.g, HAZE.g), hazy(full.b, HAZE.b), 1.0f };
}

Color PortraitBackgroundColor(const EmployeeData* employee)
{
    if (!employee)
        return Grey(0.75f);
    const Color full = PortraitTint(*employee);
    const bool isLit = employee->employeeCollected || employee->IsRoyal();
    // Halves the channels but keeps the square opaque. Royals stay lit even before they are hired.
    return isLit ? full : Color{ full.r / 2.0f, full.g / 2.0f, full.b / 2.0f, 1.0f };
}

void TrainingPointsAt(SceneObject* parent, Place place, EmployeeData& employee, float cardScale, float fontSize)
{
    constexpr Color FAINT{ 1.0f, 1.0f, 1.0f, 0.75f };
    Mark& mark = EmptyAt(parent, place)->Add<Mark>(employee, [](const EmployeeData& e) { return e.pointsAvailable; });
    SpriteAt(mark.content, { 0, 0, 0 }, TRAINING_CARD_ICON, cardScale).color = FAINT;
    TextRenderer& count = TextAt(mark.content, { 8.0f + 20.0f * cardScale, 0, 0 }, std::string(), fontSize,
                                 { .pivot = TextPivot::LEFT_MIDDLE, .face = FAINT, .outline = BLACK.WithAlpha(0.75f) });
    // The mark keeps a reference to the text, so the text must live as long as the mark does.
    mark.Follow([&count](int points) { count.SetText(HUDManager::GetNumberText(points)); });
}

void EmployeeLevelAt(SceneObject* parent, Place place, EmployeeData& employee, float scale)
{
    if (!HasLevels(employee))
        return;
    Mark& mark = EmptyAt(parent, place)->Add<Mark>(employee, [](const EmployeeData& e) { return e.level; });
    LevelPrefab& badge = LevelBadgeAt(mark.content, { 0, 0, 0 }, employee, scale);
    mark.Follow([&badge](int level) { badge.SetLevel(level); });
}

void RoyalBarAt(SceneObject* parent, Place place, EmployeeData& employee, float w, float h)
{
    constexpr float INSET = 2.0f, FILL_SIZE = 32.0f;
    if (!employee.IsRoyal() || !HasLevels(employee))
        return;
    Mark& mark = EmptyAt(parent, place)->Add<Mark>(employee, RoyalProgress);
    BarAt(mark.content, { 0, 0, 0 }, "HUD/default_white_outline_bar", w, h).SetOpacity(0.4f);
    SpriteRenderer& fill = SpriteAt(mark.content, {}, "GFX/HUD/yellow32x32");
    fill.color = WHITE.WithAlpha(0.8f);
    mark.Follow([&fill, w, h](int progress) {
        // With w = 104 and progress = 250 the fill is 25 long. It scales about its middle, so it
        // is placed at 2 + 12.5 = 14.5 to keep its left end at the inset.
        const float length = (w - 2.0f * INSET) * progress / FULL_BAR;
        fill.sceneObject->SetPosition(INSET + length / 2.0f, h / 2.0f, -0.1f);
        fill.sceneObject->SetScale(length / FILL_SIZE, (h - 2.0f * INSET) / FILL_SIZE);
    });
}

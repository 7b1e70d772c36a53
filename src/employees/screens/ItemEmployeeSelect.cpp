#include "employees/screens/ItemEmployeeSelect.h"

#include "core/PrefabFactory.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

namespace
{
constexpr float BORDER = 8.0f, ROYAL_BAR_INSET = 12.0f;
constexpr Color FAINT{ 1.0f, 1.0f, 1.0f, 0.75f }, SHADED{ 0.75f, 0.75f, 0.75f, 0.75f };

bool HasLevels(const EmployeeData& employee)
{
    return !employee.IsRoyal() || employee.royalMaxLevel > 1;
}

Color BackgroundOf(const EmployeeData* employee)
{
    if (!employee)
        return SHADED.WithAlpha(1.0f);
    if (employee->IsRoyal())
        return white;
    const Color full = employee->bgColor;
    return employee->employeeCollected ? full : Color{ full.r / 2.0f, full.g / 2.0f, full.b / 2.0f, 1.0f };
}
}

void ItemEmployeeSelect::Create(EmployeeData* employee, float w, float h, float touchDepth)
{
    constexpr float SHEET_SIZE = 192.0f, FRAME_SIZE = 128.0f;
    BaseItem::Create(w, h, touchDepth);
    employeeData = employee;
    const float innerWidth = w - 2.0f * BORDER, innerHeight = h - 2.0f * BORDER;

    background = &SpriteAt(sceneObject, { w / 2.0f, h / 2.0f, -0.05f },
                           employee && employee->IsRoyal() ? "GFX/Employee/shop_employee_BG_castle_192"
                                                           : "GFX/Employee/shop_employee_BG_192");
    background->sceneObject->SetScale(innerWidth / SHEET_SIZE, innerHeight / SHEET_SIZE);
    background->color = BackgroundOf(employee);
    portrait =
        &SpriteAt(sceneObject, { w / 2.0f, BORDER, -0.2f },
                  employee ? "GFX/" + employee->imageFileNameSmall : "GFX/Employee/portrait_shop_employee_empty2");
    if (portrait->GetSprite())
        portrait->sceneObject->SetScale(innerWidth / portrait->NativeWidth());

    selectedIndicator = &SpriteAt(sceneObject, { 0, 0, 0 }, "GFX/HUD/shop_square_overlay_alpha_128");
    selectedIndicator->sceneObject->SetScale(w / FRAME_SIZE, h / FRAME_SIZE);
    SetSelectedIndicator(false);
    if (!employee)
    {
        portrait->color = white.WithAlpha(0.25f);
        return;
    }

    showsCollected = employee->employeeCollected;
    if (!showsCollected)
        portrait->color = SHADED;
    if (employee->workSpace)
        SpriteAt(sceneObject, { 24, h - 24, -0.3f }, "GFX/HUD/employee_card_on_64", 0.5f);
    if (employee->pointsAvailable > 0)
        AddTrainingPoints();
    if (employee->level > 0)
        AddLevel();
}

void ItemEmployeeSelect::AddTrainingPoints()
{
    trainingIcon = &SpriteAt(sceneObject, { 22, 22, -0.3f }, "GFX/HUD/trainingcard", 0.4f);
    trainingIcon->color = FAINT;
    trainingText = &TextAt(sceneObject, { 38, 22, -0.3f }, std::string(), 18,
                           { .pivot = TextPivot::LEFT_MIDDLE, .face = FAINT, .outline = black.WithAlpha(0.75f) });
}

void ItemEmployeeSelect::AddLevel()
{
    if (!HasLevels(*employeeData))
        return;
    SceneObject* badge = PrefabFactory::Create(PrefabFactory::LEVEL_PREFAB, sceneObject);
    badge->SetPosition(width - 12.0f, height - 12.0f, -0.3f);
    levelBadge = badge->Get<LevelPrefab>();
    levelBadge->Create(employeeData->level, employeeData);
    if (employeeData->IsRoyal())
        AddRoyalBar();
}

void ItemEmployeeSelect::AddRoyalBar()
{
    BarAt(sceneObject, { ROYAL_BAR_INSET, ROYAL_BAR_INSET, -1.1f }, "HUD/default_white_outline_bar",
          width - 2.0f * ROYAL_BAR_INSET, 22)
        .SetOpacity(0.4f);
    royalFill = &SpriteAt(sceneObject, {}, "GFX/HUD/yellow32x32");
    royalFill->color = white.WithAlpha(0.8f);
    UpdateRoyalBar();
}

void ItemEmployeeSelect::UpdateRoyalBar()
{
    constexpr float FILL_SIZE = 32.0f;
    const EmployeeData& employee = *employeeData;
    if (!royalFill || std::exchange(visualRoyalProgress, employee.royalLevelCollect) == employee.royalLevelCollect)
        return;
    const bool isGrowing = employee.level < employee.royalMaxLevel && employee.royalLevelMaxCollect > 0;
    const float progress =
        isGrowing ? std::min(1.0f * employee.royalLevelCollect / employee.royalLevelMaxCollect, 1.0f) : 1.0f;
    const float fill = (width - 28.0f) * progress;
    royalFill->sceneObject->SetPosition(14.0f + fill / 2.0f, 23.0f, -1.2f);
    royalFill->sceneObject->SetScale(fill / FILL_SIZE, 18.0f / FILL_SIZE);
}

/// Hired on the card while the tile shows.
void ItemEmployeeSelect::ShowCollected()
{
    showsCollected = true;
    portrait->color = white;
    background->color = BackgroundOf(employeeData);
    if (!levelBadge)
        AddLevel();
}

void ItemEmployeeSelect::SetSelectedIndicator(bool selected)
{
    selectedIndicator->enabled = selected;
}

void ItemEmployeeSelect::OnStep(float)
{
    if (!employeeData)
        return;
    const EmployeeData& employee = *employeeData;
    if (employee.employeeCollected && !showsCollected)
        ShowCollected();
    if (trainingText && std::exchange(visualTrainingPoints, employee.pointsAvailable) != employee.pointsAvailable)
    {
        trainingText->SetText(HUDManager::GetNumberText(employee.pointsAvailable));
        trainingText->enabled = trainingIcon->enabled = employee.pointsAvailable > 0;
    }
    if (levelBadge && std::exchange(visualLevel, employee.level) != employee.level)
        levelBadge->SetLevel(employee.level);
    UpdateRoyalBar();
}

/*
 * Builds the small portrait tile for choosing an employee and lights it up once that employee is
 * hired. Create draws background, portrait and a hidden selection frame; for nobody it stops
 * there, otherwise it adds marks that update themselves.
 */
#include "employees/screens/ItemEmployeeSelect.h"

#include "employees/screens/EmployeeMarks.h"

namespace
{
constexpr Color SHADED{ 0.75f, 0.75f, 0.75f, 0.75f };
}

void ItemEmployeeSelect::Create(EmployeeData* employee, float w, float h, float touchDepth)
{
    constexpr float BORDER = 8.0f, FRAME_SIZE = 128.0f;
    BaseItem::Create(w, h, touchDepth);
    employeeData = employee;

    background = &PortraitBackgroundAt(sceneObject, { w / 2.0f, h / 2.0f, -0.05f }, employee, w - 2.0f * BORDER);
    portrait = &PortraitAt(sceneObject, { w / 2.0f, BORDER, -0.2f }, employee, w - 2.0f * BORDER);
    selectedIndicator = &SpriteAt(sceneObject, { 0, 0, 0 }, "GFX/HUD/shop_square_overlay_alpha_128");
    selectedIndicator->sceneObject->SetScale(w / FRAME_SIZE, h / FRAME_SIZE);
    SetSelectedIndicator(false);
    if (!employee)
        return;

    showsCollected = employee->employeeCollected;
    // The background needs nothing here, as PortraitBackgroundAt has already darkened it.
    if (!showsCollected)
        portrait->color = SHADED;
    if (employee->workSpace)
        SpriteAt(sceneObject, { 24, h - 24, -0.3f }, "GFX/HUD/employee_card_on_64", 0.5f);
    EmployeeLevelAt(sceneObject, { w - 12, h - 12, -0.3f }, *employee);
    TrainingPointsAt(sceneObject, { 22, 22, -0.3f }, *employee, 0.4f, 18);
    RoyalBarAt(sceneObject, { 12, 12, -1.1f }, *employee, w - 24, 22);
}

void ItemEmployeeSelect::SetSelectedIndicator(bool selected)
{
    selectedIndicator->enabled = selected;
}

void ItemEmployeeSelect::MarkAsFromOtherBuilding()
{
    // Those not hired are shaded already. showsCollected stays true, so OnStep doesn't light the
    // portrait up again.
    if (showsCollected)
        portrait->color = SHADED;
}

void ItemEmployeeSelect::LightUp()
{
    // Ends the watching in OnStep. The tile must have an employee, whose tint is read below.
    showsCollected = true;
    portrait->color = WHITE;
    background->color = PortraitTint(*employeeData);
}

/// The employee can be hired on its card while the tile shows.
void ItemEmployeeSelect::OnStep(float)
{
    if (!showsCollected && employeeData && employeeData->employeeCollected)
        LightUp();
}

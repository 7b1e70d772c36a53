/*
 * Builds the employee cards for lists and chests and keeps them in line with the employee's data.
 * CreateCard makes what both kinds of tile share, all under rootObject, so that one scale serves
 * for growing in and for the press. After that, ItemEmployee adds badges, work indicator and
 * training or royal bar. Its OnStep compares the employee with the values last shown and redraws
 * what differs, then moves the mystery box marks and the dimming towards their targets. Parts that
 * an employee doesn't need stay null, and the update methods test for that.
 */
#include "employees/screens/ItemEmployee.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeLooks.h"
#include "employees/screens/EmployeeMarks.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

namespace
{
constexpr float MARGIN = 16.0f, PORTRAIT_Y = 80.0f, BAR_Y = 48.0f;
constexpr float PLUS_AT_REST = 1.0f, PLUS_PRESSED = 0.75f;

// One row for each quality. The table is indexed with qualityLevel itself, so its order has to
// match those values.
struct QualityLook
{
    const char* frame;
    Color label;
};

// clang-format off
constexpr QualityLook QUALITY_LOOKS[] = {
    { "GFX/HUD/employee_box_normal_200x264",      { 1.0f, 0.97f, 0.92f } },
    { "GFX/HUD/employee_box_rare_2_200x264",      { 0.4f, 0.75f, 1.0f } },
    { "GFX/HUD/employee_box_legendary_2_200x264", { 0.8f, 0.4f,  1.0f } },
    { "GFX/HUD/employee_box_santa_200x264",       { 0.8f, 0.4f,  1.0f } },
    { "GFX/HUD/employee_box_castle_200x264",      WHITE },
};
// clang-format on

bool IsCommonBotanist(const EmployeeData& employee)
{
    return employee.qualityLevel == EmployeeData::QUALITY_COMMON && employee.availableForDarkSeeds != SeasonType::NONE;
}

Color BackgroundOf(const EmployeeData& employee, float dimming)
{
    const Color full = PortraitTint(employee);
    // Moves a channel towards 0.5: at full dimming 0.8 becomes 0.5, at half dimming 0.65. With
    // dimming 0 the colour stays as it is.
    const auto dim = [&](float channel) { return channel * (1.0f - dimming) + 0.5f * dimming; };
    return { dim(full.r), dim(full.g), dim(full.b), 1.0f };
}

float FontSize(float size)
{
    return LocalizationManager::instance->IsChinese() ? size - 3.0f : size;
}
}

// ---- The card

void EmployeeTile::CreateCard(EmployeeData* employee, float w, float h, int gain, float touchDepth, bool showsBotanist)
{
    // Comes first, because SetCardScale works with the tile's width and height.
    BaseItem::Create(w, h, touchDepth);
    employeeData = employee;
    stackSizeGain = gain;
    rootObject = EmptyAt(sceneObject, {});
    SetCardScale(itemScale);

    borderBox = &SpriteAt(rootObject, { 0, 0, 0.05f },
                          showsBotanist && IsCommonBotanist(*employee) ? "GFX/HUD/employee_box_botanics_200x264"
                                                                       : QUALITY_LOOKS[employee->qualityLevel].frame);

    const float window = w - 2.0f * MARGIN;
    employeeIconBackground =
        &PortraitBackgroundAt(rootObject, { w / 2.0f, PORTRAIT_Y + window / 2.0f, -0.05f }, employee, window);
    // Replaces the colour from PortraitBackgroundAt, which is halved for those not hired; on a
    // card everybody has the full tint.
    employeeIconBackground->color = BackgroundOf(*employee, 0.0f);
    employeeIcon = &PortraitAt(rootObject, { w / 2.0f, PORTRAIT_Y }, employee, window);
}

void EmployeeTile::SetCardScale(float scale)
{
    rootObject->SetScale(scale);
    // Scaling works from the lower left corner, so the card is shifted by half of what it loses.
    // At scale 0.5 a tile of 200 x 264 moves by 50 and 66 and stays centred.
    rootObject->SetPosition((1.0f - scale) * width / 2.0f, (1.0f - scale) * height / 2.0f, -0.1f);
}

void EmployeeTile::OnStep(float seconds)
{
    constexpr float SCALE_SPEED_UP = 7.0f;
    // From 0.5 to 1 at 7 per second takes about 0.07 seconds. The cap keeps a long step from
    // overshooting, and at exactly 1 the growing ends.
    if (itemScale < 1.0f)
        SetCardScale(itemScale = std::min(itemScale + SCALE_SPEED_UP * seconds, 1.0f));
}

void ItemEmployeeNew::Create(EmployeeData* employee, float w, float h, int gain, float touchDepth)
{
    CreateCard(employee, w, h, gain, touchDepth, false);
    TextAt(rootObject, { w / 2.0f, BAR_Y, -0.15f }, "EMPLOYEE_NEW", 40, { .room = w - 2.0f * MARGIN });
    for (const float share : { 0.2f, 0.5f, 0.8f })
        EmptyAt(rootObject, { share * w, BAR_Y, -0.05f })->Add<ShinyFX>().Create(1.25f, 0.5f);
}

// ---- Badges and bars

void ItemEmployee::Create(EmployeeData* employee, float w, float h, int gain, float touchDepth)
{
    CreateCard(employee, w, h, gain, touchDepth, true);
    if (employee->isNewNotify)
        AddNewBadge(true);
    if (employee->employeeCollected && HasLevels(*employee))
        levelBadge = &LevelBadgeAt(rootObject, { w - 20.0f, h - 20.0f, -0.15f }, *employee, 1.2f);
    if (employee->employeeCollected)
        inWorkIndicator = &WorkIndicatorAt(rootObject, { w - 48.0f, BAR_Y, -1.3f }, *employee);
    if (gain > 0)
        UpdateStackSize();
    AddTrainingBar();
}

void ItemEmployee::AddNewBadge(bool reallyNew)
{
    // A badge that is already there stays, even if the other kind is asked for.
    if (!newBadge)
        newBadge = &SpriteAt(rootObject, { MARGIN, height - MARGIN, -0.25f },
                             reallyNew ? "GFX/Employee/new" : "GFX/Employee/new_level", 0.5f);
}

void ItemEmployee::RemoveNewBadge()
{
    if (newBadge)
        newBadge->sceneObject->Destroy();
}

void ItemEmployee::UpdateLevel()
{
    if (levelBadge)
        levelBadge->SetLevel(employeeData->level);
}

void ItemEmployee::AddTrainingBar()
{
    progressBarOuter = &ToggleAt(rootObject, { 20, 22, -1.1f },
                                 { "GFX/HUD/employee_green_bar_160x52", "GFX/HUD/employee_white_bar_160x52" });
    // Royals get no number or icon, so progressText and progressIcon stay null for them. Their bar
    // is filled by progress if they have levels, and stays empty otherwise.
    if (!employeeData->IsRoyal())
    {
        progressText = &TextAt(rootObject, {}, std::string(), FontSize(32), { .pivot = TextPivot::LEFT_MIDDLE });
        progressIcon = &SpriteAt(rootObject, {}, TRAINING_CARD_ICON, 0.5f);
    }
    else if (HasLevels(*employeeData))
        royalProgressBarInner = &SpriteAt(rootObject, {}, "GFX/HUD/yellow32x32");
    // The remembered values start at -1, so these first calls draw the bars.
    UpdateTrainingBar();
    UpdateRoyalBar();
}

void ItemEmployee::UpdateTrainingBar()
{
    constexpr int MOST_SHOWN = 999;
    const EmployeeData& employee = *employeeData;
    const int shown = employee.pointsAvailable - (followsMysteryBox ? employee.markedForMysteryBox : 0);
    // Both numbers are compared, because the colours depend on pointsAvailable alone. If 3 of 10
    // points are marked and then given away, 7 are shown before and after, though the points have
    // changed.
    if (shown == visibleTrainingPoints && employee.pointsAvailable == visiblePointsAvailable)
        return;
    visibleTrainingPoints = shown;
    visiblePointsAvailable = employee.pointsAvailable;
    const bool hasPoints = employee.pointsAvailable > 0;
    progressBarOuter->SetVariation(hasPoints ? 0 : 1);
    if (!progressText)
        return;

    progressText->SetFaceColor(hasPoints ? WHITE : Grey(0.2f));
    progressText->SetOutlineColor(hasPoints ? BLACK : WHITE.WithAlpha(0.0f));
    progressText->SetText(employee.employeeCollected ? std::to_string(std::min(shown, MOST_SHOWN)) : "?");
    progressIcon->enabled = employee.employeeCollected;

    // Measured after SetText, as the layout depends on the new text. On a tile 200 wide besideLamp
    // is 84; a number 40 wide then runs from 44 to 84, and the icon sits at 104. The "?" of those
    // not hired is centred on the tile instead.
    const float half = TextWidth(*progressText) / 2.0f, besideLamp = MARGIN + (width - 64.0f) / 2.0f;
    const float middle = employee.employeeCollected ? besideLamp - 20.0f : width / 2.0f;
    progressText->sceneObject->SetPosition(middle - half, BAR_Y, -1.3f);
    progressIcon->sceneObject->SetPosition(besideLamp + half, BAR_Y - 1.0f, -1.3f);
    // Marking points for the box changes the shown number, so the label over the tile is refreshed
    // from here.
    if (IsFillingMysteryBox() && stackSizeBox)
        UpdateStackSize();
}

void ItemEmployee::UpdateRoyalBar()
{
    constexpr float INSET = 25.0f, FILL_HEIGHT = 42.0f, FILL_SIZE = 32.0f;
    if (!royalProgressBarInner)
        return;
    const float progress = RoyalProgressOf(*employeeData);
    if (std::exchange(visibleRoyalProgress, progress) == progress)
        return;
    const float fill = (width - 2.0f * INSET) * progress;
    // The fill scales about its middle. On a tile 200 wide a progress of 0.5 gives a fill of 75,
    // placed at 25 + 37.5 = 62.5, so that its left end stays at the inset.
    royalProgressBarInner->sceneObject->SetPosition(INSET + fill / 2.0f, BAR_Y, -1.2f);
    royalProgressBarInner->sceneObject->SetScale(fill / FILL_SIZE, FILL_HEIGHT / FILL_SIZE);
}

void ItemEmployee::CreateStackSize()
{
    // Decides size and place when the label is made; later updates change just the text and the
    // icon's place.
    const bool isSmall = IsFillingMysteryBox();
    stackSizeBox = &SpriteAt(rootObject, { width / 2.0f, height + (isSmall ? -8.0f : 8.0f), -0.3f },
                             "GFX/HUD/price_bar_skill2", isSmall ? 1.0f : 1.4f);
    stackSizeBox->color = QUALITY_LOOKS[employeeData->qualityLevel].label;
    stackSizeText =
        &TextAt(stackSizeBox->sceneObject, { -16.72f, 0, -0.05f }, std::string(), FontSize(26), { .room = 58.0f });
    stackSizeIcon = &SpriteAt(stackSizeBox->sceneObject, {}, TRAINING_CARD_ICON, 0.46f);
}

void ItemEmployee::UpdateStackSize()
{
    if (!stackSizeBox)
        CreateStackSize();
    stackSizeText->SetText(IsFillingMysteryBox() ? std::to_string(employeeData->markedForMysteryBox)
                                                 : "+" + std::to_string(stackSizeGain));
    // The text is centred, so half its width leads to its right end. It has to be set before it is
    // measured.
    stackSizeIcon->sceneObject->SetPosition(TextWidth(*stackSizeText) / 2.0f + 2.0f, 0.0f, -0.05f);
    // Each change of the label also makes the plus jump to its pressed size, from which
    // UpdateMysteryMarks lets it recover.
    plusScale = PLUS_PRESSED;
}

// ---- Steps

void ItemEmployee::OnStep(float seconds)
{
    if (!employeeData)
        return;
    // Growing and pressing both set the card's scale, so the press has to wait until the card is
    // fully grown.
    if (itemScale < 1.0f)
        EmployeeTile::OnStep(seconds);
    else
        UpdatePress(seconds);
    UpdateTrainingBar();
    UpdateRoyalBar();
    // The indicator is tested first, so a state is remembered only if there is something to show
    // it on.
    if (const int state = WorkStateOf(*employeeData);
        inWorkIndicator && std::exchange(visibleWorkState, state) != state)
        inWorkIndicator->SetVariation(state);
    UpdateMysteryMarks(seconds);
    UpdateDimming(seconds);
}

void ItemEmployee::UpdatePress(float seconds)
{
    constexpr float DEEPEST = 0.05f, SPEED = 0.75f;
    const float target = onTouchCount > 0 ? DEEPEST : 0.0f;
    // OnTouchHold sets the count to 2 and each step takes 1 away. A single step without a touch
    // call therefore doesn't let the card spring back.
    onTouchCount = std::max(onTouchCount - 1, 0);
    if (pressedIn == target)
        return;
    pressedIn = MoveTowards(pressedIn, target, SPEED * seconds);
    SetCardScale(1.0f - pressedIn);
}

bool ItemEmployee::IsFillingMysteryBox() const
{
    return followsMysteryBox && Game().employeeManager->mysteryBoxMode;
}

/// A plus on whoever has something to give, and over it how much has been given.
void ItemEmployee::UpdateMysteryMarks(float seconds)
{
    const EmployeeData& employee = *employeeData;
    if (!IsFillingMysteryBox())
    {
        // The label is used for gained cards too, so tiles that don't follow the mystery box keep
        // theirs.
        for (SpriteRenderer* mark : { plusOverlay.Get(), stackSizeBox.Get() })
            if (mark && followsMysteryBox)
                mark->sceneObject->Destroy();
        return;
    }
    if (!plusOverlay && employee.pointsAvailable > 0 && employee.totalPointsCollected > 0)
    {
        plusOverlay =
            &SpriteAt(rootObject, { width / 2.0f, height / 2.0f + 30.0f, -0.15f }, "GFX/Menu/mystery_plus8_128");
        plusOverlay->color.a = 0.7f;
        UpdateStackSize();
    }
    if (!plusOverlay)
        return;
    plusOverlay->sceneObject->SetScale(1.2f * plusScale);
    // While points are left to give, the plus grows back from 0.75 to 1 in about an eighth of a
    // second. Once all are marked it shrinks to nothing; the object stays, so it can return if
    // points are unmarked.
    plusScale = employee.markedForMysteryBox < employee.pointsAvailable
                    ? MoveTowards(plusScale, PLUS_AT_REST, 2.0f * seconds)
                    : MoveTowards(plusScale, 0.0f, 4.0f * seconds);
}

/// Whoever has nothing for the box steps back.
void ItemEmployee::UpdateDimming(float seconds)
{
    const float target = employeeData->pointsAvailable == 0 && IsFillingMysteryBox() ? 1.0f : 0.0f;
    // The exact comparison needs MoveTowards to land on the target itself. From then on no colours
    // are set, until the target changes.
    if (dimming == target)
        return;
    dimming = MoveTowards(dimming, target, 2.0f * seconds);
    // Goes from 1 down to 0.5 within half a second.
    const float brightness = 1.0f - 0.5f * dimming;
    for (SpriteRenderer* part : { borderBox.Get(), royalProgressBarInner.Get(), progressIcon.Get() })
        if (part)
            part->color = Grey(brightness);
    for (ToggleSpritePrefab* part : { progressBarOuter.Get(), inWorkIndicator.Get() })
        if (part)
            part->SetColor(Grey(brightness));
    employeeIconBackground->color = BackgroundOf(*employeeData, dimming);
    employeeIcon->color = WHITE.WithAlpha(1.0f - 0.25f * dimming);
    if (levelBadge)
        levelBadge->SetVivid(brightness);
}

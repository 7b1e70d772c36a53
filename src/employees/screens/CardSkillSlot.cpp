/*
 * Draws and animates one trainable skill of an employee: its picture, a bar of spent points and
 * the button that pays for more. Create builds the parts and ends in Reset, which copies the state
 * computed by Target into visible and fills in the texts. After that the employee's data leads and
 * visible runs behind it: OnStep compares the two and moves the bar until they agree. ShowUpgrade
 * and ShowBoost present changes already made to the data; nothing here spends a point itself.
 */
#include "employees/screens/CardSkillSlot.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeLooks.h"
#include "employees/screens/EmployeeMarks.h"
#include "ui/effects/RisingText.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float BAR_Y = 96.0f, BAR_HEIGHT = 48.0f;
constexpr Place VALUE{ CardSkillSlot::WIDTH - 4.0f, CardSkillSlot::HEIGHT - 4.0f, -0.4f };

/// Points spent towards a whole skill value, of those that it needs.
struct Gain
{
    int spent, needed;
};

// The table holds running totals, so the size of a step is the difference of two neighbours. With
// totals of 10 and 30, 18 points and fromValue 1, this gives 8 spent of 20 needed. From value 0
// there is no earlier total to take off. fromValue must be a valid index of the table.
Gain GainOf(const EmployeeData& employee, const Skill& skill, int fromValue)
{
    const auto& total = Game().employeeManager->cardsPerSkillLevelTotal[EmployeeManager::GetSkillLookup(employee)];
    const int before = fromValue < 1 ? 0 : static_cast<int>(total[fromValue - 1]);
    return { skill.skillPoints - before, static_cast<int>(total[fromValue]) - before };
}

// The fraction is dropped: 3.7 counts as 3, and the bar shows the progress beyond it.
int WholeValueOf(const EmployeeData& employee, const Skill& skill)
{
    return static_cast<int>(Game().employeeManager->GetSkillValue(employee, skill.skillPoints));
}

}

void CardSkillSlot::Create(EmployeeData* employee, int skillSlot, CardTouch touch)
{
    // Both must be set before the parts are built, since GetSkill reads them. Reset comes last
    // because it writes into all the parts.
    employeeData = employee;
    slot = skillSlot;
    AddPicture();
    AddBar();
    AddButton(touch);
    Reset();
}

void CardSkillSlot::AddPicture()
{
    constexpr float BOX_SIZE = 112.0f, ICON_WIDTH = 156.0f, MIDDLE = WIDTH / 2.0f;
    const Skill& skill = GetSkill();
    const bool isService = skill.skillKind == SkillKind::SERVICE;
    SpriteRenderer& box = SpriteAt(
        sceneObject, { 0, PICTURE_Y },
        skill.MakesUnicornFood() ? "GFX/HUD/icon_bg_santa_112" : "GFX/HUD/shop_employee_skill_112", WIDTH / BOX_SIZE);
    box.color = skill.MakesUnicornFood() ? WHITE : TradeTint(*employeeData);
    SkillIconAt(sceneObject, { MIDDLE, PICTURE_Y + MIDDLE - (isService ? 8.0f : 0.0f), -0.2f }, skill.imageFileName,
                isService ? ICON_WIDTH - 16.0f : ICON_WIDTH);

    // Either percentText or badge is made, not both, and a null badge later tells that the skill
    // is a service. They hang in a holder of their own so that UpdatePulse can scale the value
    // without disturbing the badge's own scale of 1.5.
    valueHolder = EmptyAt(sceneObject, VALUE);
    if (isService)
        percentText = &TextAt(valueHolder, { -8, -22 }, std::string(), 26, { .pivot = TextPivot::RIGHT_MIDDLE });
    else
    {
        badge = &LevelBadgeAt(valueHolder, {}, 0);
        badge->sceneObject->SetScale(1.5f);
    }
}

void CardSkillSlot::AddBar()
{
    const Color color = GetSkill().MakesUnicornFood() ? Color{ 1.0f, 1.0f, 0.75f } : TradeTint(*employeeData);
    TiledBar& bar = BarAt(sceneObject, { 0, BAR_Y }, "HUD/default_white_outline_bar", WIDTH, BAR_HEIGHT);
    bar.SetColor({ 0.55f * color.r, 0.55f * color.g, 0.55f * color.b });
    fillBar = &BarAt(bar.sceneObject, {}, "HUD/default_white_outline_bar", WIDTH, BAR_HEIGHT);
    fillBar->SetColor(color);
    gainText = &TextAt(bar.sceneObject, { 0, 0, -0.2f }, std::string(), 32, { .room = WIDTH - 56.0f });
    gainIcon = &SpriteAt(bar.sceneObject, { 0, 0, -0.2f }, TRAINING_CARD_ICON, 0.5f);
}

void CardSkillSlot::AddButton(CardTouch touch)
{
    // The button is wider than the picture: it starts at (180 - 228) / 2 = -24 and sticks out
    // equally on both sides.
    upgrade.Create(sceneObject, { (WIDTH - BUTTON_WIDTH) / 2.0f, 0 }, BUTTON_WIDTH, BUTTON_HEIGHT, 28,
                   touch.InFront(1));
    PurchaseDefaultButton& button = *upgrade.button;
    button.SetClickEvent(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, Box(slot))
        .SetHoldEvent(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD, Box(slot));
    pointsText = &TextAt(button.contentHolder, {}, std::string(), 28);
    pointsIcon = &SpriteAt(button.contentHolder, {}, TRAINING_CARD_ICON, 0.5f);
    button.AddSwitchableComponent(pointsText->sceneObject);
    button.AddSwitchableComponent(pointsIcon->sceneObject);
}

// ---- What it shows

const Skill& CardSkillSlot::GetSkill() const
{
    return *employeeData->skills[slot];
}

// The multiplier is also the number of points the next purchase is priced for, so below 1 there is
// nothing left to buy.
bool CardSkillSlot::IsFull() const
{
    return employeeData->GetCardStackMultiplier(slot) < 1;
}

// The whole value becomes the level, and the share of the next step the fill: 8 of 20 points give
// 0.4. A full skill returns early, so that GainOf isn't asked for a step beyond the last; ShowFill
// makes up for its fill of zero.
RisingBar CardSkillSlot::Target() const
{
    const int value = WholeValueOf(*employeeData, GetSkill());
    if (IsFull())
        return { value, 0.0f };
    const Gain gain = GainOf(*employeeData, GetSkill(), value);
    return { value, static_cast<float>(gain.spent) / gain.needed };
}

void CardSkillSlot::Reset()
{
    // With visible equal to the target, OnStep finds no difference and the bar doesn't run.
    visible = Target();
    UpdateSkillSlot();
    ShowGain(true);
    ShowFill();
}

void CardSkillSlot::UpdateCosts()
{
    const int points = employeeData->GetCardStackMultiplier(slot);
    upgrade.button->SetTrainingCosts(points, employeeData);
    upgrade.button->SetCosts(employeeData->GetPriceForUpgrade(slot, points), Currency::GOLD);
}

void CardSkillSlot::UpdateSkillSlot()
{
    constexpr float GOLD_SCALE = 0.6f, PRICE_ROOM = 76.0f;
    const EmployeeData& employee = *employeeData;
    const Skill& skill = GetSkill();
    const int percent = static_cast<int>(skill.GetServicePercent(employee));
    if (badge)
        badge->SetLevel(employee.GetSkillRangeAsText(slot, employee.workSpace));
    else
        percentText->SetText("+" + std::to_string(percent) + "%");

    const int points = employee.GetCardStackMultiplier(slot);
    pointsText->enabled = pointsIcon->enabled = !IsFull();
    upgrade.text->SetFontSize(IsFull() ? 34 : 28);
    upgrade.text->SetFaceColor(IsFull() ? Color{ 1.0f, 0.92f, 0.02f } : WHITE);
    if (IsFull())
        upgrade.Show("MAX");
    else
    {
        // The price goes in as words with an amount of 0; the real amount is given to the button
        // by UpdateCosts at the end.
        upgrade.Show(HUDManager::GetNumberText(employee.GetPriceForUpgrade(slot, points)), 0, Currency::GOLD);
        upgrade.text->SetMaxWidth(PRICE_ROOM / TEXT_SCALE);
        upgrade.icon->sceneObject->SetScale(GOLD_SCALE);
        pointsText->SetText("+ " + std::to_string(points));
        // This has to follow the texts and the icon's scale, because the parts are placed by their
        // widths.
        LineUp({ BUTTON_WIDTH / 2.0f, upgrade.text->sceneObject->Position().y }, 3.0f,
               { upgrade.text, upgrade.icon, pointsText, pointsIcon });
    }
    upgrade.button->ForceRefreshVisibleAffordable();
    UpdateCosts();
}

/// A bar that is still running to its end reads full.
void CardSkillSlot::ShowGain(bool showNextLevel)
{
    const RisingBar target = Target();
    // The last point of a step already makes the target the next level with a fill of 0. Until the
    // bar gets there, the text stays on the finished step, such as 20/20, instead of jumping to 0
    // of the next one. This also keeps the text visible for a skill that has just become full.
    const bool readsFull = !showNextLevel && target.level > 0 && target.fill == 0.0f;
    gainText->enabled = gainIcon->enabled = readsFull || !IsFull();
    if (!gainText->enabled)
        return;
    const Gain gain = GainOf(*employeeData, GetSkill(), target.level - (readsFull ? 1 : 0));
    gainText->SetText(std::to_string(gain.spent) + "/" + std::to_string(gain.needed));
    LineUp({ WIDTH / 2.0f, BAR_HEIGHT / 2.0f }, 2.0f, { gainText, gainIcon });
}

void CardSkillSlot::ShowFill()
{
    // The visible level decides, not the target's, so the bar jumps to full only once its run has
    // reached the highest value.
    const float fill = visible.level >= EmployeeManager::GetMaxSkillValue(*employeeData) ? 1.0f : visible.fill;
    fillBar->sceneObject->SetActive(fill > 0.0f);
    fillBar->SetWidth(WIDTH * std::min(fill, 1.0f));
}

void CardSkillSlot::Explain(Vector2 tap) const
{
    if (IsOn(*sceneObject, { 0, PICTURE_Y, WIDTH, WIDTH }, tap))
        InfoTouchText::Open(employeeData->GetSkillTitle(slot), GetSkill().GetSkillDescription(employeeData), tap.x,
                            tap.y);
}

// ---- Training

void CardSkillSlot::ShowUpgrade()
{
    // Costs and the count change at once, but the value itself waits until OnStep sees the bar
    // arrive at the new level. A fill of 0 means that this point completed a step, and only then
    // are other listeners told.
    UpdateCosts();
    ShowGain(false);
    if (Target().fill == 0.0f)
        SendEvent(GAME_EVENT_IMPROVE_EMPLOYEE_SKILL, employeeData.Get(), Box(slot));
}

void CardSkillSlot::ShowBoost()
{
    UpdateSkillSlot();
    SendEvent(GAME_EVENT_IMPROVE_EMPLOYEE_SKILL, employeeData.Get(), Box(slot));
    const char* gain = badge ? " +1" : GetSkill().skill == Skills::SERVICE_MONEY ? " +2%" : " +4%";
    RisingTextAt(sceneObject, { WIDTH / 2.0f, PICTURE_Y + 24.0f, -2.0f }, GetText("BOOST") + gain, 0.9f)
        .SetTextMode(2.0f, 50.0f);
    FlashAt(sceneObject, { WIDTH / 2.0f, PICTURE_Y + WIDTH / 2.0f, -0.15f }, 2.0f, 0.9f);
    skillLevelScaleUp = true;
}

void CardSkillSlot::OnStep(float seconds)
{
    constexpr float SPEED = 10.0f;
    // The target is computed anew at each step, so points spent during a run simply lengthen it.
    if (const RisingBar target = Target(); visible != target)
    {
        if (visible.Rise(target, SPEED, seconds))
        {
            skillLevelScaleUp = true;
            // At levels passed on the way the text isn't yet allowed to show the next step; it is
            // at the last one.
            ShowGain(visible.level == target.level);
            UpdateSkillSlot();
            PlaySFX(SFX::BOOST_1);
        }
        ShowFill();
    }
    UpdatePulse(seconds);
}

void CardSkillSlot::UpdatePulse(float seconds)
{
    constexpr float LARGEST = 1.4f, SPEED = 2.0f;
    if (!skillLevelScaleUp && skillLevelScale == 1.0f)
        return;
    skillLevelScale = MoveTowards(skillLevelScale, skillLevelScaleUp ? LARGEST : 1.0f, SPEED * seconds);
    // The flag falls when the largest scale is reached, and the value then shrinks back to 1. At a
    // speed of 2 each way takes 0.2 seconds. Setting the flag again while it shrinks makes it
    // swell from where it is.
    skillLevelScaleUp = skillLevelScaleUp && skillLevelScale < LARGEST;
    const float swell = skillLevelScale - 1.0f;
    valueHolder->SetScale(skillLevelScale);
    // The value also drifts outwards as it grows: at 1.4 it stands 12.8 to the right of its
    // resting place and 6.4 above it.
    valueHolder->SetPosition(VALUE.x + 32.0f * swell, VALUE.y + 16.0f * swell, VALUE.z);
}

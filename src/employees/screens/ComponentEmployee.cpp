/*
 * Builds and updates the row for one place of work in a building. Create looks at who holds the
 * place: without an employee it makes a frame and a bar that both open the selection, otherwise a
 * portrait with a button for each skill. The parts are laid out once, and UpdateTexts later
 * rewrites values, prices and the royal description, from Create, from Show and on certain events.
 * OnStep moves only the glow of services on top of what the base row does. The skills list keeps
 * the order of the employee's own skills, which UpdateTexts depends on.
 */
#include "employees/screens/ComponentEmployee.h"

#include "buildings/BuildingManager.h"
#include "buildings/Production.h"
#include "employees/EmployeeData.h"
#include "employees/screens/EmployeeLooks.h"
#include "employees/screens/EmployeeMarks.h"
#include "ui/effects/RisingText.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/LevelPrefab.h"

#include <cmath>

namespace
{
constexpr float ROYAL_FONT_SIZE = 32.0f;

struct Background
{
    const char* picture;
    Color tint = WHITE;
};

// The order of the tests is the order of precedence: unicorn food wins even for a royal employee,
// and the castle comes before the ordinary special picture. The first two keep their own colours;
// only the last is tinted by trade.
Background BackgroundOf(const EmployeeData& employee, const Skill& skill)
{
    const bool isSpecial = skill.skillKind == SkillKind::SPECIAL;
    if (skill.MakesUnicornFood())
        return { "GFX/HUD/icon_bg_santa_112" };
    if (employee.IsRoyal() || (isSpecial && employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS))
        return { "GFX/HUD/icon_skill_castle_112" };
    return { isSpecial ? "GFX/HUD/icon_shop_legendary_112" : "GFX/HUD/shop_employee_skill_112", TradeTint(employee) };
}

/// Powers only explain themselves; other skills work at a tap and explain themselves when held.
void SetEvents(DefaultButton& button, EmployeeData& employee, Skill& skill, SceneObject* icon)
{
    // The icon goes along with the events as the place they concern.
    const Ref<Object> place = Box(Link<SceneObject>(icon));
    if (employee.IsRoyal() || skill.skillKind == SkillKind::SPECIAL)
    {
        const EventType explain = employee.IsRoyal() ? GAME_EVENT_SHOW_ROYAL_SKILL : GAME_EVENT_SHOW_SPECIAL_SKILL;
        // Tap and long press send the same event here, so a power explains itself either way.
        button.SetClickEvent(explain, &employee, place).SetLongPressEvent(explain, &employee, place);
        return;
    }
    button.SetClickEvent(GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL,
                         Make<BuildingManager::EmployeeSkillHelper>(&employee, &skill), place);
    button.SetLongPressEvent(GAME_EVENT_SHOW_EMPLOYEE_SKILL, &skill, place);
}

// The percentage is cut, not rounded: 12.9 reads +12%.
std::string ServicePercent(const EmployeeData& employee, const Skill& skill)
{
    const float percent = skill.GetServicePercent(employee);
    return "+" + std::to_string(static_cast<int>(percent)) + "%";
}
}

void ComponentEmployee::Create(BuildingData& building, int slot)
{
    const float width = menuComponentParent->RowWidth();
    // A null entry means that the place is free; the rest of the method depends on it.
    employeeData = building.employees.at(slot);
    AddPortrait("GFX/HUD/button_employee_168x168", employeeData, employeeData ? 0.0f : 1.0f)
        .SetClickEvent(GAME_EVENT_START_EMPLOYEE_SELECTION, &building, Box(slot));
    if (!employeeData)
    {
        // The bar looks like a button, so it does what the empty frame does.
        const float barWidth = width - HEIGHT - SPACER;
        DefaultButton& bar = ButtonAt(sceneObject, { HEIGHT + SPACER, 0 });
        SceneObject* label = EmptyAt(bar.sceneObject, {});
        TextAt(label, { barWidth / 2, HEIGHT / 2 }, "ASSIGN_EMPLOYEES", 35,
               { .outline = BLACK.WithAlpha(0.5f), .room = barWidth - 2 * SPACER });
        // The label is built first because the button is made around it. Its width leaves out the
        // portrait and one spacer, so the bar ends at the row's right edge.
        bar.CreateDynamic(label, barWidth, HEIGHT, menuComponentParent->scale, menuComponentParent->TouchZ() + 1);
        bar.SetClickEvent(GAME_EVENT_START_EMPLOYEE_SELECTION, &building, Box(slot));
        return;
    }

    // Level, points and royal bar hang in the portrait's content, so they move with it.
    SceneObject* frame = employeeButton->contentHolder;
    EmployeeLevelAt(frame, { HEIGHT - 10, HEIGHT - 10, -0.2f }, *employeeData, 1.25f);
    TrainingPointsAt(frame, { 28, 28, -0.2f }, *employeeData, 0.5f, 24);
    RoyalBarAt(frame, { 12, 12, -1.1f }, *employeeData, HEIGHT - 24, 26);
    for (Skill* skill : employeeData->skills)
        AddSkill(*skill);
    if (employeeData->IsRoyal())
    {
        // The text is centred at HEIGHT + width / 2 and wraps so that it runs from 2 * HEIGHT +
        // 1.5 * SPACER to width - 1.5 * SPACER. That keeps it clear of the portrait and of one
        // button beside it.
        royalText = &TextAt(sceneObject, { HEIGHT + width / 2, HEIGHT / 2 }, std::string(), ROYAL_FONT_SIZE,
                            { .wrap = width - 2 * HEIGHT - 3 * SPACER });
        AddRoyalGain(slot);
    }
    // This comes after all the parts have been made, since values, prices and royal text were
    // created empty.
    UpdateTexts();
}

void ComponentEmployee::AddSkill(Skill& skill)
{
    // The index is taken before the new entry is added, so the first skill gets place 0.
    const int place = static_cast<int>(skills.size());
    const auto [picture, tint] = BackgroundOf(*employeeData, skill);
    // The reference holds only until the next skill is added, as the vector may then move its
    // entries. It mustn't be stored.
    SkillLook& look = skills.emplace_back();
    look.skill = &skill;
    look.background = &AddActionButton(place, picture);
    look.background->color = tint;

    const float lowered = skill.skillKind == SkillKind::SERVICE ? 10 / ART_SCALE : 0.0f;
    SpriteRenderer& icon = SpriteAt(look.background->sceneObject, { ART_SIZE / 2, ART_SIZE / 2 - lowered },
                                    "GFX/" + skill.imageFileName, 0.9f);
    // The last button in the list is the one AddActionButton has just made, so no other may be
    // added in between.
    SetEvents(*actionButtonList.back(), *employeeData, skill, icon.sceneObject);
    AddSkillValue(look, MiddleOfButton(place));
    // A skill without a production cost gets no price label, and UpdateTexts skips it by the null
    // link.
    if (skill.productionCost > 0)
        AddPrice(look, MiddleOfButton(place));
}

void ComponentEmployee::AddSkillValue(SkillLook& look, Vector2 middle)
{
    SceneObject* button = look.background->sceneObject;
    const SkillKind kind = look.skill->skillKind;
    // Special skills get neither badge nor glow. A service gets both, and its badge shows a
    // percentage.
    if (kind == SkillKind::PRODUCE || kind == SkillKind::SERVICE)
    {
        look.value = &LevelBadgeAt(button, { 108, 108, -1 }, 0);
        look.value->sceneObject->SetScale(1.25f / ART_SCALE);
    }
    if (kind == SkillKind::SERVICE)
    {
        look.glow = &SpriteAt(sceneObject, { middle.x, middle.y, -0.05f }, "GFX/HUD/generic_overlay_alpha_128");
        // The glow starts transparent, so a service already running fades in when the row appears.
        look.glow->color = { 1.0f, 1.0f, 0.2f, 0.0f };
    }
}

void ComponentEmployee::AddPrice(SkillLook& look, Vector2 middle)
{
    const bool costsSeeds = employeeData->availableForDarkSeeds != SeasonType::NONE;
    SpriteRenderer& label = SpriteAt(sceneObject, { middle.x, SPACER / 2, -1.1f }, "GFX/HUD/price_bar_skill2");
    const float shade = costsSeeds ? 1.0f : 0.45f; // a golden coin needs a dark ground, dark seeds a light one
    const Color tint = look.skill->MakesUnicornFood() ? Color{ 1.0f, 1.0f, 0.0f } : TradeTint(*employeeData);
    // Multiplying by the shade darkens the tint without changing its hue: yellow at 0.45 becomes
    // (0.45, 0.45, 0).
    label.color = { shade * tint.r, shade * tint.g, shade * tint.b };
    look.price = &TextAt(label.sceneObject, { -16, 0 }, std::string(), 24, { .room = 72 });
    look.priceIcon =
        &SpriteAt(label.sceneObject, {}, costsSeeds ? "GFX/HUD/dark_seeds_spend_64" : "GFX/HUD/gold_spend_64", 0.5f);
}

/// What has come since the player last looked rises from the portrait, once.
void ComponentEmployee::AddRoyalGain(int slot)
{
    // Reading the gain also clears it in the employee's data, so a row made again for the same
    // employee doesn't repeat it.
    const int gain = std::exchange(employeeData->royalXPCollectedVisual, 0);
    if (gain <= 0)
        return;
    royalXP = &RisingTextAt(employeeButton->contentHolder, { HEIGHT / 2, 0.1f * HEIGHT, -1.5f },
                            "+ " + HUDManager::GetNumberText(gain));
    royalXP->SetTextMode(3.0f, 75.0f);
    // Each further place starts 0.2 later, so that the gains of several rows rise one after
    // another.
    royalXP->SetTextDelay(0.2f * slot);
}

void ComponentEmployee::UpdateTexts()
{
    // A free place has nothing to update, and the production cost can't be computed without a
    // workplace.
    if (!employeeData || !employeeData->workSpace)
        return;
    const EmployeeData& employee = *employeeData;
    int index = 0;
    for (const SkillLook& look : skills)
    {
        if (look.value)
            look.value->SetLevel(look.skill->skillKind == SkillKind::SERVICE
                                     ? ServicePercent(employee, *look.skill)
                                     : employee.GetSkillRangeAsText(index, employee.workSpace));
        if (look.price)
        {
            look.price->SetText(HUDManager::GetNumberText(ProductionCost(*employee.workSpace, *look.skill)));
            // The text is centred on its label, so half its width leads to its end: the coin of a
            // text 40 wide goes to 22. It has to be moved whenever the price changes.
            look.priceIcon->sceneObject->SetPosition(TextWidth(*look.price) / 2 + 2, 0, -0.1f);
        }
        // The index counts skills without a badge too, because GetSkillRangeAsText expects the
        // position among all the employee's skills.
        ++index;
    }
    if (!royalText)
        return;
    // The full size is restored before shrinking; otherwise a text once made small would stay
    // small when a shorter one follows.
    royalText->SetFontSize(ROYAL_FONT_SIZE);
    royalText->SetText(employee.GetRoyalDescription(false));
    ShrinkToHeight(*royalText, HEIGHT - SPACER);
}

void ComponentEmployee::Show()
{
    // The numbers may have changed while the row was hidden.
    UpdateTexts();
}

void ComponentEmployee::Hide()
{
    // A gain still rising is removed with the row, and the link may already be empty if there was
    // none.
    if (royalXP)
        royalXP->sceneObject->Destroy();
}

void ComponentEmployee::OnStep(float seconds)
{
    StaffRow::OnStep(seconds);
    // This is the phase of a sine, so one pulse takes about 2.1 seconds. All services of the row
    // share it and pulse together.
    serviceSkillT += 3.0f * seconds;
    for (const SkillLook& look : skills)
        if (look.glow && look.skill)
            UpdateGlow(look, seconds);
}

/// A service that is switched on shines, and its light pulses.
void ComponentEmployee::UpdateGlow(const SkillLook& look, float seconds) const
{
    constexpr float FADE_SPEED = 5.0f, GLOW_SCALE = (BUTTON_SIZE + 1.5f * SPACER) / 128.0f;
    const bool isOn = look.skill->active;
    // This replaces the tint from AddSkill at every step, so a service's background shows its
    // state: full brightness when on, 0.75 when off.
    look.background->color = Grey(isOn ? 1.0f : 0.75f);
    look.glow->color.a = MoveTowards(look.glow->color.a, isOn ? 1.0f : 0.0f, FADE_SPEED * seconds);
    // The size swings between 0.95 and 1.01 of the glow's scale, even while it is transparent.
    look.glow->sceneObject->SetScale(GLOW_SCALE * (0.98f + 0.03f * std::sin(serviceSkillT)));
}

void ComponentEmployee::OnEventReceived(const GameEvent& event)
{
    // The events aren't checked for whom they concern: any of these rewrites the whole row,
    // because a change to one employee can affect the numbers of another.
    switch (event.eventType)
    {
    case GAME_EVENT_UPDATE_PRODUCTION_PRICE:
    case GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL:
    case GAME_EVENT_IMPROVE_EMPLOYEE_SKILL:
    case GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN: // training may have been taken back there
        UpdateTexts();
        break;
    default:
        break;
    }
}

/*
 * Fills a skill from its catalogue row and turns training points into the numbers and texts shown
 * for it. Create comes first, because the names, descriptions and service percentages are looked
 * up by the skill, kind and item it stores. SetSkillPoints then keeps the points and the value
 * they reach in step. The service value isn't stored but worked out on each call from that value
 * and the employee's level.
 */
#include "employees/Skill.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "employees/SkillCatalogue.h"
#include "items/InventoryItemData.h"
#include "ui/toolkit/Words.h"

#include <cmath>

Skill::Skill() = default;
Skill::~Skill() = default;

void Skill::Create(Skills kind)
{
    const SkillRow* row = FindSkillRow(kind);
    skill = kind;
    // A skill without a row counts as PRODUCE with item NONE, no cost and no bonus, so the fields
    // are defined in that case too.
    skillKind = row ? row->kind : SkillKind::PRODUCE;
    skillPoints = 0;
    skillValue = 0.0f;
    productionCost = row ? row->cost : 0;
    bonusStack = row ? row->bonusStack : 0;
    associatedItem = row ? row->item : InventoryItem::NONE;
    if (row && row->icon)
        imageFileName = std::string("Items/") + row->icon;
    else
    {
        // A row without an icon borrows the picture of the item; this local item exists just to
        // read the file name from it.
        InventoryItemData item;
        item.Create(associatedItem, nullptr, 0, 0, -1, -1);
        imageFileName = item.imageFileName;
    }
}

void Skill::SetSkillPoints(const EmployeeData& employee, int points)
{
    // The points are kept as given, while the value lookup stops at the end of its table, so
    // points beyond the maximum raise skillPoints but not skillValue.
    skillPoints = points;
    skillValue = Game().employeeManager->GetSkillValue(employee, points);
}

namespace
{
struct Service
{
    Skills skill;
    int base;    // percent
    int perStep; // percent for each whole skill value, and twice that for every ten levels
    const char* name;
    const char* description;
};

constexpr Service SERVICES[] = {
    { Skills::SERVICE_MONEY, 10, 1, "SERVICE_MONEY", "SERVICE_MONEY_DESC" },
    { Skills::SERVICE_PRODUCTION, 20, 2, "SERVICE_SPEED", "SERVICE_SPEED_DESC" },
    { Skills::SERVICE_CUSTOMER, 20, 2, "SERVICE_CUSTOMER", "SERVICE_CUSTOMER_DESC" },
};

const Service* FindService(Skills skill)
{
    for (const Service& service : SERVICES)
        if (service.skill == skill)
            return &service;
    return nullptr;
}

Ref<InventoryItemData> MakePreview(const Skill& skill, EmployeeData* employee)
{
    auto item = Make<InventoryItemData>();
    item->Create(skill.associatedItem, employee, 0, 0, -1, skill.bonusStack);
    return item;
}
}

float Skill::GetServiceSkillBaseValue() const
{
    const Service* service = FindService(skill);
    return service ? static_cast<float>(service->base) : 0.0f;
}

float Skill::GetServiceSkillValue(const EmployeeData& employee) const
{
    const Service* service = FindService(skill);
    if (!service)
        return 0.0f;
    // Adding 5 before the integer division puts the level steps at 5, 15, 25 and so on, and floor
    // drops a partly trained value. SERVICE_PRODUCTION at level 15 with skill value 3.7 gives 2 *
    // (2 * 2 + 3) = 14, on top of its base of 20.
    return service->perStep * (2 * ((employee.level + 5) / 10) + std::floor(skillValue));
}

std::string Skill::GetSkillName(EmployeeData* employee) const
{
    if (skillKind == SkillKind::PRODUCE)
        return GetText("PRODUCES") + Sign(": ") + MakePreview(*this, employee)->GetItemName();
    // Kinds that have no entry in SERVICES end up with an empty name.
    const Service* service = FindService(skill);
    return service ? GetText("SERVICE") + Sign(": ") + GetText(service->name) : "";
}

std::string Skill::GetSkillDescription(EmployeeData* employee) const
{
    if (skillKind != SkillKind::PRODUCE)
    {
        const Service* service = FindService(skill);
        return service ? GetText(service->description) : "";
    }
    std::string text = MakePreview(*this, employee)->GetItemDescription();
    // The production time is worked out for a particular employee, so the line is left out when
    // there is none.
    if (associatedItem == InventoryItem::UNICORN_FOOD && employee)
        text += "\n\n" + MinutesLine("UNICORN_FOOD_INFO", InventoryItemData::GetUnicornFoodProductionTime(*employee));
    return text;
}

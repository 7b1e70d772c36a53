#pragma once

#include "employees/SkillTypes.h"
#include "engine/SavedFields.h"
#include "items/InventoryItem.h"

#include <string>

class EmployeeData;

/// One skill of one employee. Everything but points, value and the switch comes from the skill catalogue.
class Skill : public Object
{
public:
    Skill();
    ~Skill() override;

    /// Everything that the catalogue says about that skill.
    void Create(Skills kind);
    void SetSkillPoints(const EmployeeData& employee, int points);
    void AddSkillPoints(const EmployeeData& employee, int points) { SetSkillPoints(employee, skillPoints + points); }
    bool IsActive() const { return active; }
    void SetActive(bool on) { active = on; }

    /// Percent that a service skill gives by itself, and what its employee adds; 0 for other kinds.
    float GetServiceSkillBaseValue() const;
    float GetServiceSkillValue(const EmployeeData& employee) const;
    float GetServicePercent(const EmployeeData& employee) const
    {
        return GetServiceSkillBaseValue() + GetServiceSkillValue(employee);
    }
    bool MakesUnicornFood() const { return associatedItem == InventoryItem::UNICORN_FOOD; }
    std::string GetSkillName(EmployeeData* employee) const;
    std::string GetSkillDescription(EmployeeData* employee) const;

    // --- Saved, in this order ---

    int skillPoints = 0;     // training points spent on the skill
    float skillValue = 0.0f; // skill value reached with those points, 0 up to 19 or 24
    bool active = false;     // a service skill is switched on (only active service skills count for the building)

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    int bonusStack = 0; // extra items per production (1 for the four skills whose names end in PLUS_1_STACK, else 0)
    int productionCost = 0;            // what producing one item costs the player (gold; dark seeds at the botanist)
    Skills skill = {};                 // which skill
    SkillKind skillKind = {};          // PRODUCE 0, SERVICE 1, SPECIAL 2, ROYAL 3
    std::string imageFileName;         // icon path
    InventoryItem associatedItem = {}; // item a produce skill makes; NONE otherwise
};

#pragma once

#include "employees/screens/StaffRow.h"

class LevelPrefab;
class Skill;
class TextFX;
class TextRenderer;

/// One place of work in a building: the employee with a button for each skill, or the call to put somebody there.
/// It shows whoever held the place when it was made; for another one the box makes a new row.
class ComponentEmployee : public StaffRow, public GameEventReceiver
{
public:
    void Create(BuildingData& building, int slot);
    void Show() override;
    void Hide() override;
    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<EmployeeData> employeeData;

private:
    /// A skill's button has those of these parts that its kind needs.
    struct SkillLook
    {
        Link<Skill> skill;
        Link<SpriteRenderer> background, glow, priceIcon;
        Link<LevelPrefab> value; // the levels of a product, or the percentage of a service
        Link<TextRenderer> price;
    };

    void AddSkill(Skill& skill);
    void AddSkillValue(SkillLook& look, Vector2 middle);
    void AddPrice(SkillLook& look, Vector2 middle);
    void AddRoyalGain(int slot);
    /// Everything that training, achievements or colleagues can change.
    void UpdateTexts();
    void UpdateGlow(const SkillLook& look, float seconds) const;

    std::vector<SkillLook> skills;
    Link<TextRenderer> royalText;
    Link<TextFX> royalXP;
    float serviceSkillT = 0.0f; // phase of the glow's pulse
};

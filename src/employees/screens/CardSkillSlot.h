#pragma once

#include "employees/screens/CardParts.h"

class LevelPrefab;
class Skill;

/// One skill on the employee card: its picture with what it gives, the bar to its next step, and the button that
/// trains it. Origin below the picture's left edge, at the foot of the button.
class CardSkillSlot : public Component
{
public:
    static constexpr float WIDTH = 180.0f, BUTTON_WIDTH = 228.0f, BUTTON_HEIGHT = 84.0f, PICTURE_Y = 156.0f,
                           HEIGHT = PICTURE_Y + WIDTH;

    void Create(EmployeeData* employee, int skillSlot, CardTouch touch);
    /// A point has been spent on the skill.
    void ShowUpgrade();
    /// The employee's level has lifted the skill.
    void ShowBoost();
    /// Shows the skill as it is now, without any movement.
    void Reset();
    /// Tells what the skill does, if that tap lies on its picture.
    void Explain(Vector2 tap) const;
    void OnStep(float seconds) override;

    CardButton upgrade;

private:
    const Skill& GetSkill() const;
    RisingBar Target() const;
    bool IsFull() const;
    void AddPicture();
    void AddBar();
    void AddButton(CardTouch touch);
    void UpdateCosts();
    void UpdateSkillSlot();
    void ShowGain(bool showNextLevel);
    void ShowFill();
    void UpdatePulse(float seconds);

    Link<EmployeeData> employeeData;
    int slot = 0;
    RisingBar visible;
    Link<SceneObject> valueHolder;
    Link<LevelPrefab> badge;
    Link<TextRenderer> percentText, gainText, pointsText;
    Link<SpriteRenderer> gainIcon, pointsIcon;
    Link<TiledBar> fillBar;
    float skillLevelScale = 1.0f;
    bool skillLevelScaleUp = false;
};

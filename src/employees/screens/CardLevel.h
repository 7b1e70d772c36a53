#pragma once

#include "employees/EmployeeData.h"
#include "employees/screens/CardParts.h"

class LevelPrefab;

/// The level on the portrait of the employee card: the badge, the bar with what the next level pays, and the joy when
/// it is reached. Origin at the portrait's lower left corner.
class CardLevel : public Component
{
public:
    void Create(EmployeeData* employee, SceneObject* portrait, float portraitHeight, CardTouch touch);
    /// The bar runs after the employee; true when it has just reached another level.
    bool Rise(float seconds);
    void StartPulse();
    /// Gives how far the badge has swollen, 0 to 0.75.
    float Pulse(float seconds);
    /// The training has been taken back.
    void Reset();

    RisingBar visible;
    Link<DefaultButton> reskillButton;

private:
    RisingBar Target() const;
    void AddBar(CardTouch touch);
    void ShowLevel();
    void ShowFill();
    /// What the next level pays, unless it has been reached before.
    EmployeeData::LevelReward NextReward() const;
    void UpdateProgressText();
    void Celebrate(EmployeeData::LevelReward reward);

    Link<EmployeeData> employeeData;
    Link<SceneObject> portrait;
    Link<LevelPrefab> badge;
    Link<TiledBar> frame, fillBar, glare;
    Link<TextRenderer> rewardText;
    Link<SpriteRenderer> rewardIcon;
    float top = 0.0f, portraitScale = 1.0f;
    int visibleHighestLevel = 0; // the employee's runs ahead of the bar
    float levelUpStatusValue = 0.0f;
};

/// The way of a royal employee to the next level: ten crowns, and below them the bar with the button that buys its
/// rest.
class CardRoyalLevel : public Component
{
public:
    static constexpr float BAR_HEIGHT = 80.0f, CROWNS_HEIGHT = 64.0f,
                           HEIGHT = BAR_HEIGHT + Card::SPACER + CROWNS_HEIGHT;

    void Create(EmployeeData* employee, CardTouch touch);
    void UpdateRoyalProgress(const RisingBar& visible);
    void ShowPulse(float pulse);

    CardButton buyButton;

private:
    Link<EmployeeData> employeeData;
    std::vector<Link<ToggleSpritePrefab>> crowns;
    Link<TiledBar> frame, fillBar;
    Link<TextRenderer> scoreText;
    RisingBar shown{ -1 };
};

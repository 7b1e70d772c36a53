#pragma once

#include "core/player/Currency.h"
#include "employees/screens/CardParts.h"
#include "ui/toolkit/HoldRepeat.h"
#include "ui/toolkit/PopUpCard.h"

class BuildingData;
class CardLevel;
class CardRoyalLevel;
class CardSkillSlot;
class CardTraining;
class TutorialPointerHand;

/// The card of one employee, over everything else: to read, to train, to hire or to assign. GameManager opens it.
class EmployeeCard : public PopUpCard
{
public:
    EmployeeCard();

    // At most one of the two, before Create
    void SetBuyOption(EmployeeData* employee);
    void SetSelectOption(BuildingData* building, int employeeSlot);
    void Create(EmployeeData* employee);

    /// Beside the card a tap closes it, on a skill or the training bar it explains them.
    bool OnClick(float x, float y) override;
    /// A pinch goes through; the wheel doesn't scroll what lies behind.
    bool OnPinchZoom(float, float, float speed) override { return speed == 1.0f; }
    void OnEventReceived(const GameEvent& event) override;

    Link<EmployeeData> employeeData;
    Link<TiledBox> cardBox;
    std::vector<Link<CardSkillSlot>> skillSlots;
    Link<CardTraining> training;
    Link<CardLevel> level;
    Link<CardRoyalLevel> royalLevel;
    CardButton insertButton; // the main button, if there is one

private:
    // --- What it shows: EmployeeCardLayout.cpp ---

    struct Row;
    void Build();
    void Stack(const std::vector<Row>& rows);
    void FitToScreen(float cardHeight);
    void AddHeader();
    void AddPortrait(SceneObject* row, float height);
    void AddSkillSlots(SceneObject* row);
    bool OffersImprovement() const;
    bool HasMainButton() const;
    void AddMainButton(SceneObject* row);
    void AddHireButton(SceneObject* row);
    void UpdateImprovementButton();

    // --- What it does ---

    void OnClosing() override;
    void Update(float seconds) override;
    void RegisterTouch(float z);
    void ExplainRoyalSkill(Vector2 tap) const;
    void OnTrainingEvent(const GameEvent& event);
    void UpgradeEmployeeSkill(int skillSlot);
    void HoldUpgradeButton(int skillSlot);
    void UpdateTutorialPointer();
    void ResetTraining();
    void UpdateLevel(float seconds);
    void ShowNewLevel(int newLevel);

    Link<BuildingData> buildingData;
    int slot = -1;
    int buyPrice = 0;
    Currency buyCurrency = Currency::NONE;
    bool freePick = false;

    CardTouch touch;
    Link<SceneObject> royalSkillIcon;
    Link<TextRenderer> royalSkillText;
    Link<TutorialPointerHand> tutorialPointer;
    HoldRepeat hold;
    int royalLevelAsked = 0; // the level whose price the open question names
};

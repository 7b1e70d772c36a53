#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class ComponentEmployee;
class EmployeeData;
class Skill;
class TutorialPointerHand;

/// The staff in a building's menu: a row for each place of work, then the places that can be bought now or soon.
/// Events change the building; the rows follow it while the box is seen.
class MenuComponentEmployee : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    /// Null for a slot that the building doesn't have.
    ComponentEmployee* SlotRow(int slot) const;

private:
    struct Line
    {
        enum Kind
        {
            SLOT,
            FOR_GOLD,
            FOR_DIAMONDS,
            TEASER
        };
        Kind kind = SLOT;
        int slot = 0;
        Link<EmployeeData> employee = nullptr;
        Link<BaseComponent> row = nullptr;
    };
    enum class Pointing
    {
        NOWHERE,
        AT_PORTRAIT,
        AT_SKILL
    };

    // Rows
    std::vector<Line> WantedLines() const;
    BaseComponent& MakeRow(const Line& line);
    /// Rows that are still right stay as they are.
    void UpdateRows();
    bool ShowsOtherStaff() const;

    // What the rows ask for
    void BuySlotForGold();
    void BuySlotForDiamonds();
    void StartSelection(BuildingData& building, int slot) const;
    void ExplainSkill(const Skill& skill, const SceneObject& icon) const;

    // The tutorial's hand
    Pointing WantedPointing() const;
    void UpdateTutorialPointer();

    std::vector<Line> lines; // from the top
    Link<BaseComponent> headerText;
    bool hasLevelledUp = false;
    bool offersDiamondSlot = false; // one for each opening of the menu

    Link<TutorialPointerHand> tutorialPointer;
    Pointing pointing = Pointing::NOWHERE;
    int lastCurrentTutorialTaskCounter = 0;
};

#pragma once

#include "employees/screens/EmployeeGrid.h"
#include "ui/toolkit/HoldRepeat.h"

class TutorialPointerHand;

/// The box of the employees tab with the player's team, and below it those who can still join. A tap opens a card, or
/// puts a training point into the mystery box while that is being filled.
class MenuComponentEmployeeList : public MenuBaseComponent, public GameEventReceiver
{
public:
    /// A headline with its sort button, and the tiles. Without employees it has no rows.
    struct Section
    {
        EmployeeGrid::Employees employees;
        EmployeeSortMode sortMode = EmployeeSortMode::NONE;
        bool needsSorting = false;
        Link<ComponentTextPlusButton> header;
        Link<EmployeeGrid> grid;

        bool Has(const EmployeeData* employee) const;
    };

    /// Before the box is built: the city levels whose employees are listed although they aren't in the team.
    void SetEmployeeRange(int minLevel, int maxLevel);

    void AddComponents() override;
    void Update(float seconds) override;
    void Show() override;
    void Hide() override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnObjectPressed(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Section collected, notCollected;

private:
    void AddRows(Section& section);
    void UpdateSortButtons();
    void ToggleSorting(Section& section, EmployeeSortMode& savedMode);
    void Add(Section& section, EmployeeData* employee);
    void Remove(Section& section, const EmployeeData* employee);
    void MoveEmployeeToTeam(EmployeeData* employee);
    void MoveEmployeeToNotInTeam(EmployeeData* employee);
    void UpdateNotCollectedList();
    void UpdateTutorialPointer();

    bool isShown = true;
    Link<TutorialPointerHand> tutorialPointer;
    HoldRepeat hold;
    float holdItemSizeBonus = 0.0f;
};

#pragma once

#include "employees/screens/EmployeeGrid.h"

#include <array>

/// The box of the employees tab with the super traders who can still be had, and how to get them.
class MenuComponentSuperEmployeeList : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<EmployeeGrid> grid;

private:
    Link<ComponentMultilineText> descriptionText;
    std::array<int, 3> visualNumbers{}; // that the description names
};

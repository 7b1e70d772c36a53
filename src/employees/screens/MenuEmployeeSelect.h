#pragma once

#include "buildings/BuildingType.h"
#include "ui/toolkit/MenuBaseComponent.h"

class EmployeeData;
class ItemEmployeeSelect;

/// What an employee is looked for: a slot of a building, or else the last place of a worker request.
struct Vacancy
{
    Link<BuildingData> building;
    int slot = 0;
    BuildingType requestType = BuildingType::EMPTY_CITY;

    bool IsRequest() const { return requestType != BuildingType::EMPTY_CITY; }
    /// Who works in the slot now.
    EmployeeData* Holder() const;
};

/// The candidates as tiles, a few words about the chosen one, and the button that takes it.
class MenuComponentEmployeeSelect : public MenuBaseComponent, public GameEventReceiver
{
public:
    static constexpr int HARD_LIMIT = 16; // tiles

    void AddComponents() override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Vacancy vacancy;
    Link<ComponentBaseItemList> itemList;

private:
    /// Null when there are no tiles.
    ItemEmployeeSelect* SelectedTile() const;
    EmployeeData* SelectedEmployee() const;
    void SelectEmployee(int index);
    void UpdateTexts();
    void ConfirmSelection();
    void OpenCard(EmployeeData& employee) const;
    void Close() const;

    Link<ComponentMultilineText> selectText, detailText; // many tiles leave a squat screen no room for details
    Link<ComponentFullButton> buttonComponent;
    int selectedId = 0;
};

/// Who shall work at a place, or on a worker request.
class MenuEmployeeSelect : public StaticOverlayMenu
{
public:
    void SetData(BuildingData* building, int slot);
    void SetData(int buildingType);
    void InitComponents() override;

private:
    Vacancy vacancy;
};

/*
 * Shows employees as tiles and finds each tile again by its employee. AddTo creates the grid and
 * fills it; later changes go through Append, Remove and Arrange, which look tiles up with IndexOf
 * where needed. Events about badges and levels update just the tile of the employee they carry.
 */
#include "employees/screens/EmployeeGrid.h"

#include <algorithm>

EmployeeGrid& EmployeeGrid::AddTo(MenuBaseComponent& box, const Employees& employees)
{
    EmployeeGrid& grid = box.AddRow<EmployeeGrid>();
    grid.Create(&box, box.RowWidth(), EmployeeTile::WIDTH, EmployeeTile::HEIGHT, box.spacer,
                static_cast<int>(employees.size()), box.scale, { "" });
    grid.Fill<ItemEmployee>(employees, [&](ItemEmployee& tile, EmployeeData* employee) { grid.Build(tile, employee); });
    return grid;
}

void EmployeeGrid::Build(ItemEmployee& tile, EmployeeData* employee) const
{
    tile.followsMysteryBox = true;
    tile.Create(employee, itemWidth, itemHeight, 0, menuComponentParent->TouchZ());
}

int EmployeeGrid::IndexOf(const EmployeeData* employee) const
{
    // Compares pointers, so it finds the same object, not an equal one.
    for (int i = 0; i < CellCount(); ++i)
        if (GetItem(i)->Get<ItemEmployee>()->employeeData == employee)
            return i;
    return -1;
}

ItemEmployee* EmployeeGrid::FindTile(const EmployeeData* employee) const
{
    const int index = IndexOf(employee);
    return index < 0 ? nullptr : GetItem(index)->Get<ItemEmployee>();
}

void EmployeeGrid::Append(EmployeeData* employee)
{
    ItemEmployee& tile = EmptyAt(sceneObject, {})->Add<ItemEmployee>();
    Build(tile, employee);
    // The count is the index just after the last tile.
    InsertItem(tile.sceneObject, CellCount());
}

void EmployeeGrid::Remove(const EmployeeData* employee)
{
    const int index = IndexOf(employee);
    if (index < 0)
        return;
    RemoveItem(index, true, STANDARD_DELETE_DELAY);
    // The box can be measured and its rows placed anew only after the slot is gone.
    RemoveLastSlot();
    menuComponentParent->UpdateHeight();
    menuComponentParent->UpdateBasePositions();
}

void EmployeeGrid::Arrange(const Employees& employees)
{
    // Copies come first, as writing straight into itemList would overwrite cells still to be
    // moved. Each tile takes its current visual position along, so it glides from there. Every
    // listed employee needs a tile: IndexOf gives -1 otherwise, which at() rejects.
    std::vector<BaseItemStruct> arranged;
    for (const EmployeeData* employee : employees)
        arranged.push_back(itemList.at(IndexOf(employee)));
    for (size_t i = 0; i < arranged.size(); ++i)
    {
        itemList[i].item = arranged[i].item;
        itemList[i].visualItemPosition = arranged[i].visualItemPosition;
    }
    employeeSortMode = true;
}

void EmployeeGrid::Show()
{
    ComponentBaseItemList::Show();
    for (const BaseItemStruct& cell : itemList)
        if (ItemEmployee* tile = cell.item->Get<ItemEmployee>(); tile->employeeData->isUpgradableNotify)
            tile->AddNewBadge(false);
}

void EmployeeGrid::OnEventReceived(const GameEvent& event)
{
    const bool losesBadge = event.eventType == GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE;
    const bool changesLevel = event.eventType == GAME_EVENT_FINISH_UPGRADE_EMPLOYEE ||
                              event.eventType == GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL ||
                              event.eventType == GAME_EVENT_LEVEL_UP_ROYAL_EMPLOYEE;
    // The payload is read only for these events, as others may carry something else. Employees
    // without a tile here are ignored.
    ItemEmployee* tile = losesBadge || changesLevel ? FindTile(event.Payload<EmployeeData>()) : nullptr;
    if (tile && losesBadge)
        tile->RemoveNewBadge();
    else if (tile)
        tile->UpdateLevel();
}

#pragma once

#include "employees/screens/ItemEmployee.h"

/// A row of the employees tab with a tile for each of some employees. It keeps their levels and badges up to date.
class EmployeeGrid : public ComponentBaseItemList, public GameEventReceiver
{
public:
    using Employees = std::vector<Link<EmployeeData>>;

    /// Above the rows that the box has.
    static EmployeeGrid& AddTo(MenuBaseComponent& box, const Employees& employees);

    ItemEmployee* FindTile(const EmployeeData* employee) const;
    /// After the last tile.
    void Append(EmployeeData* employee);
    /// The others close the gap.
    void Remove(const EmployeeData* employee);
    /// The tiles glide to the places that their employees have in that list.
    void Arrange(const Employees& employees);

    void Show() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    int IndexOf(const EmployeeData* employee) const;
    void Build(ItemEmployee& tile, EmployeeData* employee) const;
};

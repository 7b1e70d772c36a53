#pragma once

class EmployeeData;

// What the player buys on an employee's card. Each looks again whether it still may, and takes all of its price or
// nothing.

/// For the price, or as a free pick.
void HireFromCard(EmployeeData& employee);
void BuyTrainingPoint(EmployeeData& employee);
/// The rest of that royal level; nothing once the employee has left it.
void BuyRoyalLevel(EmployeeData& employee, int level);
void UseSuperTraderImprovement(EmployeeData& employee);
/// The player may take this super trader without paying.
bool IsFreePick(const EmployeeData& employee);

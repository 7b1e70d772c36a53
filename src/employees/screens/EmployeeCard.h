#pragma once

#include "engine/Scene.h"

class BuildingData;
class EmployeeData;

/// The card of one employee, with skills, training and hiring.
class EmployeeCard : public Component
{
public:
    void SetBuyOption(EmployeeData*) {}
    void SetSelectOption(BuildingData*, int /*slot*/) {}
    void Create(EmployeeData*) {}
};

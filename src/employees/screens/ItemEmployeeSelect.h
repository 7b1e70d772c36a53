#pragma once

#include "employees/EmployeeData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class SpriteRenderer;

/// A tile with the portrait of an employee, or an empty one for nobody.
class ItemEmployeeSelect : public BaseItem
{
public:
    void Create(EmployeeData* employee, float w, float h, float touchDepth);
    void SetSelectedIndicator(bool selected);
    /// Dims a hired employee who would have to leave another building.
    void MarkAsFromOtherBuilding();
    /// In full colour, hired or not.
    void LightUp();
    void OnStep(float seconds) override;

    Link<EmployeeData> employeeData;

private:
    Link<SpriteRenderer> portrait, background, selectedIndicator;
    bool showsCollected = false;
};

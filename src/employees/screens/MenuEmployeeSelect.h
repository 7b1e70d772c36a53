#pragma once

#include "ui/toolkit/BaseMenu.h"

class BuildingData;

/// Who shall work at a place, or on a worker request.
class MenuEmployeeSelect : public StaticOverlayMenu
{
public:
    void SetData(BuildingData*, int /*slot*/) {}
    void SetData(int /*buildingType*/) {}
};

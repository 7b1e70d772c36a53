#pragma once

#include "ui/toolkit/BaseMenu.h"

class BuildingData;

/// What can be built on a free plot.
class MenuBuildingSelect : public StaticOverlayMenu
{
public:
    Link<BuildingData> buildingData; // the plot
};

#pragma once

#include "ui/toolkit/BaseMenu.h"

class BuildingData;

/// What can be built on a free plot: the player chooses a type and buys it, or puts a stored building back.
class MenuBuildingSelect : public StaticOverlayMenu
{
public:
    /// Whether anything can stand on that kind of plot.
    static bool HasChoicesFor(const BuildingData& plot);

    void InitComponents() override;

    Link<BuildingData> buildingData; // the plot
};

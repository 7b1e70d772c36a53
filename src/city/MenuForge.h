#pragma once

#include "ui/BaseMenu.h"

class BuildingData;

/// The menu of one building; the same object serves all of them.
class MenuForge : public ScrollableMenu
{
public:
    Link<BuildingData> data;

    /// Shows another building.
    virtual void UpdateComponents(BuildingData* building) { data = building; }
};

#pragma once

#include "ui/toolkit/BaseMenu.h"

class BuildingData;

/// The menu of one building; the same object serves all of them.
class MenuForge : public ScrollableMenu
{
public:
    Link<BuildingData> data;

    int statueOfferTabSelection = 0;

    /// It will show or hide the offer for the chosen statue, or the honor points shop.
    virtual void ToggleStatueOffer(bool) {}
    virtual void ToggleHonorPointsShop(bool) {}
    /// Shows another building.
    virtual void UpdateComponents(BuildingData* building) { data = building; }
};

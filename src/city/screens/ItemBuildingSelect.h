#pragma once

#include "ui/toolkit/ComponentBaseItemList.h"

class SpriteRenderer;

/// A tile with the picture of a type of building.
class ItemBuildingSelect : public BaseItem
{
public:
    /// A building that the city can't have yet is drawn faintly, unless its level is ignored. The tile keeps the
    /// record.
    void Create(Ref<BuildingData> building, float w, float h, float touchDepth, bool ignoreLevelForTransparency);
    void SetSelectedIndicator(bool selected);

    Ref<BuildingData> buildingData;

private:
    Link<SpriteRenderer> selectedIndicator;
};

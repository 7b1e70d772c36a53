/*
 * Draws one tile of the building choice: picture, level badge or faint look, and a selection frame
 * that is made hidden and switched by the menu owning the tile. Create has to run before
 * SetSelectedIndicator, which uses the frame made there.
 */
#include "city/screens/ItemBuildingSelect.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/LevelPrefab.h"

void ItemBuildingSelect::Create(Ref<BuildingData> building, float w, float h, float touchDepth, bool ignoreLevel)
{
    constexpr float FRAME_SIZE = 128.0f, BORDER = 8.0f;
    BaseItem::Create(w, h, touchDepth);
    buildingData = building;

    SpriteRenderer& picture =
        SpriteAt(sceneObject, { w / 2.0f, BORDER }, "GFX/Buildings/common/" + building->GetPictureName());
    // Without a sprite there is no width to divide by. A picture 268 wide on a tile of 150 gets
    // (150 - 16) / 268 = 0.5.
    if (picture.GetSprite())
        picture.sceneObject->SetScale((w - 2.0f * BORDER) / picture.NativeWidth());
    // The badge means that the city has reached the building's level. With ignoreLevel a building
    // still out of reach has neither badge nor faint look.
    if (Game().playerData->cityLevel >= building->minLevel)
        LevelBadgeAt(sceneObject, { w - 4.0f, h - 4.0f, -1.1f }, building->level).sceneObject->SetScale(1.1f);
    else if (!ignoreLevel)
        picture.color.a = 0.5f;

    selectedIndicator = &SpriteAt(sceneObject, { 0, 0, 0 }, "GFX/HUD/shop_square_overlay_alpha_128");
    // Stretches the overlay from 128 to the size of the tile, in both directions separately.
    selectedIndicator->sceneObject->SetScale(w / FRAME_SIZE, h / FRAME_SIZE);
    SetSelectedIndicator(false);
}

void ItemBuildingSelect::SetSelectedIndicator(bool selected)
{
    selectedIndicator->enabled = selected;
}

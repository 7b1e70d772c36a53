/*
 * Puts a building on the city map, shows, hides and removes it, and runs its step. Create needs
 * buildingData to be set and fetches the renderer, without which SetVisible can't work. The
 * picture follows from the record and the season and is kept in unlockedSprite before it goes to
 * the renderer. The things that hang on the building are links that may be empty, so they are
 * tested before they are hidden or destroyed.
 */
#include "city/Building.h"

#include "buildings/BuildingData.h"
#include "city/BuildingButtons.h"
#include "city/BuildingOverlays.h"
#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "heroes/map/SuperVillainLevelPrefab.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <string>

namespace
{
// Serves both the empty plot and the ground of a building site, so a plot and a site with the same
// variation look alike. Variation 2 gives the name ending in "ruins_2".
const Sprite* LoadRuin(int variation)
{
    return Engine::Get().sprites.Find("GFX/Buildings/common/objects_buildings_ruins_" + std::to_string(variation));
}

/// Some buildings have their own picture under snow.
std::string BuildingArt(const std::string& name)
{
    // Folder and ending change together: "mill" becomes "winter/mill_snow" or "common/mill". The
    // season is read at each call, so a standing building keeps its picture until SetupBuildingGFX
    // runs again.
    const bool snow = Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER;
    return snow ? "GFX/Buildings/winter/" + name + "_snow" : "GFX/Buildings/common/" + name;
}

// Takes the whole scene object along, not just the component. The link is const here, so a caller
// that wants it null has to reset it.
template <class T>
void DestroyObject(const Link<T>& component)
{
    if (component)
        component->sceneObject->Destroy();
}

template <class T>
void DestroyObjects(std::vector<Link<T>>& list)
{
    for (const Link<T>& component : list)
        DestroyObject(component);
    // Without this the list would keep links to destroyed objects.
    list.clear();
}
}

// ---- Looks

void Building::Create(float x, float y, float z, bool instant)
{
    // Comes first, because UpdateBuildingGFX silently skips a missing renderer and the building
    // would get no picture.
    renderer = sceneObject->Get<SpriteRenderer>();
    SetupBuildingGFX();
    ReplaceBuildingAnimationOverlay();
    AddGround();

    SceneObject* holder = Game().cityMapManager->cityMapHolder;
    sceneObject->SetParent(holder);
    sceneObject->SetPosition(x, y, z);
    if (instant)
    {
        // Makes IsBuilt true at once. On the other path the status stays at its start of -1 and
        // the steps have to bring it to 1.
        constructionStatus = 1.0f;
        return;
    }
    sceneObject->SetScale(0.0f);
    // Hangs below the map's holder and not below the building, whose scale has just become 0. With
    // y 300, offsetY 20 and z 5 it lies at 280 and 5.2. ClearSite has to remove it separately.
    constructionBackground = &SpriteAt(holder, { x, y - buildingData->offsetY, z + 0.2f }, {});
    constructionBackground->SetSprite(LoadRuin(buildingData->GetRuinVariation()));
    PlaySFX(SFX::STONE_RAIN);
}

void Building::SetupBuildingGFX()
{
    // Ruins of empty plots bypass BuildingArt, so they look the same in winter.
    if (buildingData->bGroup == BuildingGroup::EMPTY)
        unlockedSprite = LoadRuin(buildingData->GetRuinVariation());
    else
        unlockedSprite = Engine::Get().sprites.Find(BuildingArt(buildingData->GetPictureName()));
    UpdateBuildingGFX();
}

void Building::UpdateBuildingGFX()
{
    if (renderer)
        renderer->SetSprite(unlockedSprite);
}

void Building::ReplaceBuildingAnimationOverlay()
{
    DestroyObject(buildingAnimationOverlay);
    // Set to null before the early return, so a building whose new look has no animation keeps no
    // link to the old overlay.
    buildingAnimationOverlay = nullptr;
    if (!BuildingAnimationOverlay::HasAnimation(*buildingData))
        return;
    SceneObject* overlay = PrefabFactory::Create(PrefabFactory::BUILDING_ANIMATION_OVERLAY, sceneObject);
    overlay->SetPosition(0.0f, 0.0f, -0.1f);
    buildingAnimationOverlay = overlay->Get<BuildingAnimationOverlay>();
    buildingAnimationOverlay->Create(buildingData);
    // SetVisible reaches only the overlay that exists when it is called, so one made while the
    // building is hidden has to be switched off here.
    overlay->SetActive(isVisible);
}

void Building::AddGround()
{
    // The grounds hang below the building itself and so move and grow with it. Types other than
    // these two leave buildingBackground empty.
    if (buildingData->bType == BuildingType::EMPTY_OUTSIDE)
    {
        buildingBackground =
            &SpriteAt(sceneObject, { 0.0f, 10.0f, 0.2f }, "GFX/Buildings/common/objects_buildings_Ruins_ground", 0.75f);
        buildingBackground->color = WHITE.WithAlpha(0.5f);
    }
    if (buildingData->bType == BuildingType::GRAVEYARD)
        buildingBackground =
            &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.2f }, BuildingArt("objects_buildings_Friedhof_ground"));
}

void Building::SetVisible(bool visible)
{
    isVisible = visible;
    // Switches off the drawing alone and leaves the scene object active.
    renderer->enabled = visible;
    const auto show = [visible](const auto& part) {
        if (part)
            part->SetVisible(visible);
    };
    show(buildingGold);
    show(buildingXp);
    show(buildingWarning);
    show(buildingSpecialActivate);
    show(buildingCanSpecialActivate);
    show(buildingLockActivate);
    show(tutorialPointer);

    const auto activate = [](const auto& part, bool active) {
        if (part)
            part->sceneObject->SetActive(active);
    };
    // A sign whose status is 0 stays off even when the building is shown again.
    activate(buildingSuperVillainLevel, visible && superVillainStatus > 0.0f);
    activate(buildingLocked, visible && lockedStatus > 0.0f);
    activate(buildingBackground, visible);
    activate(buildingAnimationOverlay, visible);
    for (const Link<CloudFX>& cloud : cloudFXList)
        if (cloud)
            cloud->sceneObject->Get<SpriteRenderer>()->enabled = visible;
    // Ruin, stones and dust are destroyed rather than hidden, so showing the building again
    // doesn't bring them back.
    if (!visible)
        ClearSite();
}

/// Ruin, stones and dust of the building site.
void Building::ClearSite()
{
    DestroyObjects(buildStoneFXList);
    DestroyObjects(buildCloudFXList);
    DestroyObject(constructionBackground);
}

void Building::Dispose()
{
    ClearSite();
    DestroyObjects(cloudFXList);
    DestroyObject(buildingGold);
    DestroyObject(buildingXp);
    DestroyObject(buildingWarning);
    DestroyObject(buildingSuperVillainLevel);
    DestroyObject(buildingSpecialActivate);
    DestroyObject(buildingLockActivate);
    DestroyObject(tutorialPointer);
    // Comes last, since the links and lists used above are fields of a component on this very
    // object.
    sceneObject->Destroy();
}

// ---- A step

void Building::OnStep(float seconds)
{
    // Stops the record's own update too, so nothing inside the building advances while the game
    // loads.
    if (Game().isLoading || !buildingData)
        return;
    MoveGold(seconds);
    UpdateClouds(seconds);
    UpdateLock(seconds);
    UpdateSuperVillain(seconds);
    UpdateConstruction(seconds);
    UpdateShine(seconds);
    UpdateStonesAndDust(seconds);
    constexpr float SMALLEST_TO_PRESS = 0.5f;
    // A rising building starts at scale 0 and takes no presses until it is half grown: at 0.4 it
    // ignores them, at 0.5 it reacts.
    if (sceneObject->Scale().x >= SMALLEST_TO_PRESS)
        UpdatePress(seconds);
    buildingData->Update(seconds);
}

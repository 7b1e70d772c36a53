/*
 * Gives a building on the map its extras: gold bar, points, warning, lock, villain badge, buttons,
 * tutorial hand, shine, smoke and the building site. CreateOverlays chooses by group and type
 * which of the lasting ones a building gets; the Create methods for buttons and pointers are
 * separate and do nothing while their object is still there. The Update methods then move what
 * exists towards what buildingData says, and those for the lock and the badge return at once if
 * there is none. isVisible is applied when a part is made, and buildingData has to be set before
 * that.
 */
#include "buildings/BuildingData.h"
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "city/BuildingOverlays.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "heroes/map/SuperVillainLevelPrefab.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <cmath>
#include <string>

namespace
{
/// Where the chains of a closed shop hang.
struct LockChain
{
    BuildingType type;
    // Offsets move the whole lock, sign and chains together; the scale sets the chains' size and
    // how far they hang from the middle.
    float offsetX, offsetY, scale;
};
constexpr LockChain LOCK_CHAINS[] = {
    { BuildingType::POTION_SHOP, -4, 18, 0.725f },  { BuildingType::ARMOR_SMITH, 0, 0, 0.65f },
    { BuildingType::TAVERN, 26, 0, 0.625f },        { BuildingType::MAGIC_SHOP, 0, 18, 0.675f },
    { BuildingType::WEAPON_SMITH, -36, 0, 0.635f }, { BuildingType::TRAINER, 0, 16, 0.65f },
    { BuildingType::TEMPLE, 0, -20, 0.75f },
};

LockChain GetLockChain(BuildingType type)
{
    const LockChain* chain = std::ranges::find(LOCK_CHAINS, type, &LockChain::type);
    // A type without a row gets a centred lock with chains of 0.7, so a new shop works without an
    // entry.
    return chain == std::end(LOCK_CHAINS) ? LockChain{ type, 0, 0, 0.7f } : *chain;
}

/// Beside the building below the map's holder, so that it doesn't shrink with it.
template <class T>
T* CreateBeside(const Building& building, const char* prefab, float above, float inFront)
{
    SceneObject* object = PrefabFactory::Create(prefab, Game().cityMapManager->cityMapHolder);
    const Vector3 place = building.sceneObject->Position();
    // A smaller z is nearer to the viewer, so a negative inFront puts the object behind the
    // building. The place is read once; the object doesn't follow if the building is moved later.
    object->SetPosition(place.x, place.y + above, place.z - inFront);
    return object->Get<T>();
}
}

// ---- Gold, points and warnings

void Building::CreateBuildingGold()
{
    // Put behind the building, so that the bar can sink out of sight behind the roof when its
    // height goes back to 0.
    buildingGold = CreateBeside<BuildingGold>(*this, PrefabFactory::BUILDING_GOLD, 140.0f, -0.1f);
    buildingGold->Create(this, buildingData->bType == BuildingType::TRAINER ? 140.0f : 128.0f);
    buildingGold->SetVisible(isVisible);
}

void Building::CreateBuildingXp()
{
    buildingXp = CreateBeside<BuildingXp>(*this, PrefabFactory::BUILDING_XP, 240.0f, 0.1f);
    buildingXp->Create(this);
    buildingXp->SetVisible(isVisible);
}

void Building::CreateBuildingWarning()
{
    const float inFront = BringsNews(buildingData->bType) ? 0.22f : 0.1f; // also of the castle's flag
    buildingWarning = CreateBeside<BuildingWarning>(*this, PrefabFactory::BUILDING_WARNING, 200.0f, inFront);
    buildingWarning->Create(this);
    buildingWarning->SetVisible(isVisible);
}

void Building::AddVisualXp(int xp)
{
    // Not every group has a points overlay, the vault for one, and then the call does nothing.
    // Points gained while loading or out of sight are not shown later.
    if (buildingXp && isVisible && !Game().isLoading)
        buildingXp->SpawnXp(xp);
}

// ---- The lock

void Building::AddLock(SceneObject* sign, float chainX, float chainY, float chainScale)
{
    constexpr const char* CHAIN = "GFX/HUD/icon_dungeon_chain";
    SpriteAt(sign, { -chainX, chainY, 0.1f }, CHAIN, chainScale);
    // The same picture with a negative width scale is mirrored, which gives the chain on the other
    // side.
    SpriteAt(sign, { chainX, chainY, 0.1f }, CHAIN).sceneObject->SetScale(-chainScale, chainScale);
    // lockedStatus has to be set by now. The lock appears at its final size straight away and only
    // later changes are animated by UpdateLock.
    sign->SetScale(lockedStatus);
    sign->SetActive(isVisible && lockedStatus > 0.0f);
}

void Building::CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale)
{
    lockedStatus = buildingData->isClosed ? 1.0f : 0.0f;
    buildingLocked =
        &ToggleAt(sceneObject, { offsetX, CityMapManager::TILESIZE + offsetY, -0.2f }, { "GFX/HUD/icon_dungeon_lock" });
    // Distances shrink with the chains. The common scale of 0.7 gives 50.4 and 28, the same
    // numbers that the dungeon's lock uses.
    AddLock(buildingLocked->sceneObject, 72.0f * chainScale, 40.0f * chainScale, chainScale);
}

// A dungeon is locked for two reasons: it was closed, or the city's level is still below minLevel.
// The second shows another sign with the needed level on it.
void Building::CreateLockedForDungeon()
{
    const bool isTooEarly = Game().playerData->cityLevel < buildingData->minLevel;
    lockedStatus = buildingData->isClosed || isTooEarly ? 1.0f : 0.0f;
    buildingLocked = &ToggleAt(sceneObject, { 0.0f, GetVisualHeight() / 2.0f - 6.0f, -0.2f },
                               { "GFX/HUD/icon_dungeon_lock", "GFX/HUD/icon_dungeon_sign" });
    if (isTooEarly)
    {
        buildingLocked->SetVariation(1);
        // Hangs below the sign, so it grows, shrinks and hides with it.
        buildingLockedText =
            &TextAt(buildingLocked->sceneObject, { 0.0f, 0.0f, -0.1f }, std::to_string(buildingData->minLevel), 38.0f);
    }
    AddLock(buildingLocked->sceneObject, 50.4f, 28.0f, 0.7f);
}

void Building::UpdateLock(float seconds)
{
    if (!buildingLocked)
        return;
    const bool isTooEarly = Game().playerData->cityLevel < buildingData->minLevel;
    // Once the level is reached the number goes and the sign turns into the plain padlock. That
    // padlock then shrinks away, or stays if the dungeon is closed as well.
    if (buildingLockedText && !isTooEarly)
    {
        buildingLocked->SetVariation(0);
        buildingLockedText->sceneObject->Destroy();
    }
    // Moves by 5 a second, so opening or closing takes 0.2 s.
    const float status = MoveTowards(lockedStatus, buildingData->isClosed || isTooEarly ? 1.0f : 0.0f, 5.0f * seconds);
    if (status == lockedStatus)
        return;
    lockedStatus = status;
    buildingLocked->sceneObject->SetScale(status);
    buildingLocked->sceneObject->SetActive(isVisible && status > 0.0f);
}

// ---- The super villain inside

void Building::CreateBuildingSuperVillainLevel(bool hasTimer)
{
    buildingSuperVillainLevel =
        CreateBeside<SuperVillainLevelPrefab>(*this, PrefabFactory::SUPER_VILLAIN_LEVEL_PREFAB, 180.0f, 0.1f);
    buildingSuperVillainLevel->Create(0, hasTimer);
    // Starts at nothing and hidden; UpdateSuperVillain lets it grow when hasSuperVillain is set.
    buildingSuperVillainLevel->sceneObject->SetScale(0.0f);
    buildingSuperVillainLevel->sceneObject->SetActive(false);
}

void Building::UpdateSuperVillain(float seconds)
{
    constexpr float FULL_SIZE = 1.8f;
    if (!buildingSuperVillainLevel)
        return;
    if (buildingSuperVillainLevel->superVillain != buildingData->superVillain)
        buildingSuperVillainLevel->superVillain = buildingData->superVillain;
    // Goes back to 0 gradually too, so a badge whose villain has left shrinks for up to 1.8 / 5 =
    // 0.36 s before it is switched off.
    superVillainStatus =
        MoveTowards(superVillainStatus, buildingData->hasSuperVillain ? FULL_SIZE : 0.0f, 5.0f * seconds);
    // The clock of the pulse stands still for dungeons, so their badge keeps a steady size.
    // Elsewhere it swings by a twentieth, between 1.71 and 1.89 at full size.
    if (!buildingData->IsDungeon())
        superVillainAnimT += seconds;
    SceneObject& badge = *buildingSuperVillainLevel->sceneObject;
    badge.SetActive(isVisible && superVillainStatus > 0.0f);
    if (superVillainStatus > 0.0f)
        badge.SetScale(superVillainStatus * (1.0f + 0.05f * static_cast<float>(std::sin(3.0 * superVillainAnimT))));
}

// ---- Buttons and pointers

void Building::CreateBuildingSpecialActivate(SpecialStyle style)
{
    // While a button exists, even one that is closing, a further call changes neither it nor
    // specialActionStyle.
    if (buildingSpecialActivate)
        return;
    buildingSpecialActivate =
        CreateBeside<BuildingSpecialActivate>(*this, PrefabFactory::BUILDING_SPECIAL_ACTIVATE, 108.0f, 0.2f);
    buildingSpecialActivate->Create(this);
    buildingSpecialActivate->SetVisible(isVisible);
    specialActionStyle = style;
    // The shine makes way for the button. With its timer at 0 it may come back as soon as the
    // button is gone and the special is still ready.
    showCanSpecialActivateTimer = 0.0f;
    if (buildingCanSpecialActivate)
        buildingCanSpecialActivate->SetLifeTime(0.0f);
}

void Building::CreateBuildingLockActivate()
{
    if (buildingLockActivate)
        return;
    buildingLockActivate =
        CreateBeside<BuildingLockActivate>(*this, PrefabFactory::BUILDING_LOCK_ACTIVATE, 96.0f, 0.6f);
    buildingLockActivate->Create(this);
    buildingLockActivate->SetVisible(isVisible);
}

void Building::CancelSpecialAction()
{
    if (buildingSpecialActivate)
        buildingSpecialActivate->TriggerRemove(false);
}

void Building::CancelLockAction()
{
    if (buildingLockActivate)
        buildingLockActivate->TriggerRemove(false);
}

void Building::AddTutorialPointer(float offsetY)
{
    if (tutorialPointer)
        return;
    tutorialPointer = CreateBeside<TutorialPointerHand>(*this, PrefabFactory::TUTORIAL_POINTER, offsetY, 0.2f);
    tutorialPointer->Create(270.0f, PointerLocation::CITY);
    // On a building site the hand waits at size 0, and UpdateConstruction lets it grow once the
    // building stands.
    tutorialPointer->sceneObject->SetScale(IsBuilt() ? 1.0f : 0.0f);
}

void Building::RemoveTutorialPointer()
{
    if (tutorialPointer)
        tutorialPointer->TriggerRemoveMe();
    // The link is dropped at once, though the hand is only asked to go, so that AddTutorialPointer
    // can make a new one right away.
    tutorialPointer = nullptr;
}

/// A light behind the building says that its special can be fired.
void Building::UpdateShine(float seconds)
{
    struct Offset
    {
        BuildingType type;
        float x, y;
    };
    constexpr Offset OFFSETS[] = {
        { BuildingType::WEAPON_SMITH, -32.0f, 252.0f },
        { BuildingType::MAGIC_SHOP, 24.0f, 248.0f },
        { BuildingType::TAVERN, 48.0f, 240.0f },
        { BuildingType::TRAINER, 0.0f, 264.0f },
    };
    constexpr float LIFETIME = 19.0f, PAUSE = 20.0f;

    // The timer doesn't run during the cooldown, so what is left of the pause is kept until the
    // special is ready.
    if (!canSpecialActivateTimerCheck || buildingData->GetModifiedSpecialCooldown() > 0)
        return;
    showCanSpecialActivateTimer -= seconds;
    // The timer has been lowered already and goes on falling below 0 while something else forbids
    // the light. It then appears in the first step in which nothing does.
    if (showCanSpecialActivateTimer >= 0.0f || buildingCanSpecialActivate || buildingSpecialActivate ||
        !Game().IsCityTabActive() || Game().showTreasureCollect)
        return;
    // One second longer than the light's lifetime of 19, so there is a short gap between two
    // lights.
    showCanSpecialActivateTimer = PAUSE;

    const Offset* offset = std::ranges::find(OFFSETS, buildingData->bType, &Offset::type);
    const Vector2 place = offset == std::end(OFFSETS) ? Vector2{ 0.0f, 240.0f } : Vector2{ offset->x, offset->y };
    SceneObject* object = PrefabFactory::Create(PrefabFactory::SHINY_FX, sceneObject);
    object->SetPosition(place.x, place.y, 0.12f); // behind the gold bar too
    buildingCanSpecialActivate = object->Get<ShinyFX>();
    if (Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER)
        buildingCanSpecialActivate->Create(3.0f, 0.6f, { 0.4f, 0.8f, 0.4f, 1.0f });
    else
        buildingCanSpecialActivate->Create(2.5f, 0.55f);
    buildingCanSpecialActivate->SetScaleSpeed(1.5f);
    buildingCanSpecialActivate->SetBaseScale(0.2f);
    buildingCanSpecialActivate->SetLifeTime(LIFETIME);
}

// ---- Smoke

void Building::UpdateClouds(float seconds)
{
    // Stands before the tests, so smoke that has ended is cleared away even in a pause or out of
    // sight.
    RemoveEndedEffects(cloudFXList);
    if (!buildingData->cloudFxSpawnEnabled || !isVisible || Game().IsPaused())
        return;
    // Changes how fast the time to the next cloud passes, not the time drawn. A wait of 2 s lasts
    // 2 s while producing, 10 s when idle and about 0.67 s at the graveyard.
    const float pace = buildingData->bType == BuildingType::GRAVEYARD ? 3.0f : buildingData->isProducing ? 1.0f : 0.2f;
    cloudFxSpawnTimer -= pace * seconds;
    if (cloudFxSpawnTimer >= 0.0f)
        return;
    CreateCloudFX();
    // Gives 0.5 s and up to about 2 s more, so that chimneys don't puff in step.
    cloudFxSpawnTimer = 0.5f + 0.01f * Game().decorationRandom.Range(0, 200);
}

void Building::CreateCloudFX()
{
    struct Chimney
    {
        BuildingType type;
        Vector3 top;
    };
    constexpr Chimney CHIMNEYS[] = {
        { BuildingType::TAVERN, { -20.0f, 240.0f, 0.0f } },
        { BuildingType::MAGIC_SHOP, { 0.0f, 160.0f, 0.0f } },
        { BuildingType::FIRE_PIT, { 0.0f, 210.0f, 0.0f } },
        { BuildingType::JUNK_FACTORY, { 60.0f, 250.0f, 0.0f } },
    };
    const bool isMist = buildingData->bType == BuildingType::GRAVEYARD;
    const Chimney* chimney = std::ranges::find(CHIMNEYS, buildingData->bType, &Chimney::type);
    // Types without a row get a common place well in front of the building. For the graveyard this
    // is replaced below by a random spot just behind it.
    Vector3 place = chimney == std::end(CHIMNEYS) ? Vector3{ 75.0f, 230.0f, -10.0f } : chimney->top;
    if (isMist)
    {
        Random& random = Game().decorationRandom;
        place = { static_cast<float>(random.Range(-70, 80)), static_cast<float>(random.Range(40, 180)), 0.1f };
    }
    SceneObject* object = PrefabFactory::Create(PrefabFactory::CLOUD_FX, Game().cityMapManager->cityMapHolder);
    // The cloud hangs below the map's holder and not below the building, so the building's place
    // has to be added.
    object->SetPosition(sceneObject->Position() + place);
    CloudFX* cloud = object->Get<CloudFX>();
    cloud->Create(buildingData, isMist ? CloudFXMode::GRAVEYARD : CloudFXMode::NORMAL);
    cloudFXList.push_back(cloud);
}

// ---- Building site

/// Stones fall for a while, then the building grows out of the fading ruin.
void Building::UpdateConstruction(float seconds)
{
    constexpr float STONES_END = 0.5f;
    if (!IsBuilt())
    {
        // The status starts below 0 for the time in which only stones fall. They go on until the
        // building has half its size and then stop.
        if (constructionStatus < STONES_END)
            DropStones(seconds);
        constructionStatus = std::min(constructionStatus + seconds, 1.0f);
        // As long as the status is negative the scale is left alone, since a negative one would
        // mirror the building.
        if (constructionStatus >= 0.0f)
            sceneObject->SetScale(constructionStatus);
        // Opaque while the status is negative, where 1 - status is above 1 and gets cut. At 0.25
        // the ruin is down to 0.75.
        if (constructionBackground)
            constructionBackground->color.a = std::min(1.0f - constructionStatus, 1.0f);
        // The bar isn't a child of the building and doesn't shrink with it, so it is held at 0
        // until the building stands. IsBuilt is asked again because the status has just moved.
        if (buildingGold)
            buildingGold->sceneObject->SetScale(IsBuilt() ? 1.0f : 0.0f);
        if (IsBuilt() && constructionBackground)
            constructionBackground->sceneObject->Destroy();
    }
    else if (tutorialPointer && tutorialPointer->sceneObject->Scale().x < 1.0f)
        tutorialPointer->sceneObject->SetScale(
            std::min(tutorialPointer->sceneObject->Scale().x + 2.0f * seconds, 1.0f));
}

void Building::DropStones(float seconds)
{
    constexpr float INTERVAL = 0.025f, HEIGHT = 1800.0f;
    Random& random = Game().decorationRandom;
    // One stone for every 0.025 s, however long the step: with the delay at 0, a step of 0.05 s
    // drops two. The remainder is carried over.
    for (stoneSpawnDelay -= seconds; stoneSpawnDelay < 0.0f; stoneSpawnDelay += INTERVAL)
    {
        // Skips the stone but still pays for its time, so none pile up to fall at once when the
        // building comes into sight.
        if (!isVisible)
            continue;
        const Vector3 place = sceneObject->Position();
        // Put beside the building, whose scale may be 0 at this time and would swallow a child.
        SpriteRenderer& stone =
            SpriteAt(sceneObject->Parent(), { place.x + random.Range(-25, 25), place.y + HEIGHT, place.z - 1.0f },
                     "GFX/Buildings/common/fx_rocks2");
        stone.sceneObject->SetRotation(static_cast<float>(random.Range(0, 360)));
        buildStoneFXList.push_back(&stone);
    }
}

// Has to go on after the building is finished: a stone falls 1760 at 1800 a second, about 0.98 s,
// and the last ones are dropped only half a second before the end.
void Building::UpdateStonesAndDust(float seconds)
{
    constexpr float FALL_SPEED = 1800.0f, GROUND = 40.0f, GROWTH = 2.5f, FULL_CLOUD = 2.0f;
    const Vector3 place = sceneObject->Position();
    Random& random = Game().decorationRandom;
    // The test does the work as well: it moves the stone and, once it has reached the ground,
    // swaps it for a puff of dust and reports it for removal.
    std::erase_if(buildStoneFXList, [&](const Link<SpriteRenderer>& stone) {
        SceneObject& object = *stone->sceneObject;
        const Vector3 at = object.Position();
        object.SetPosition(at.x, at.y - FALL_SPEED * seconds, at.z);
        if (object.Position().y >= place.y + GROUND)
            return false;
        SpriteRenderer& cloud =
            SpriteAt(object.Parent(),
                     { at.x + random.Range(-75, 75), object.Position().y + random.Range(0, 150), place.z - 1.2f },
                     "GFX/Buildings/common/fx_construct_cloud", 0.25f);
        cloud.sceneObject->SetRotation(static_cast<float>(random.Range(0, 360)));
        // Goes to the other list, not the one being walked through here. The loop below handles
        // the new puff in this same step.
        buildCloudFXList.push_back(&cloud);
        object.Destroy();
        return true;
    });
    std::erase_if(buildCloudFXList, [&](const Link<SpriteRenderer>& cloud) {
        const float scale = cloud->sceneObject->Scale().x + GROWTH * seconds;
        cloud->sceneObject->SetScale(scale);
        // Full up to a scale of 1, then fading: 0.6 at 1.4 and nothing at 2, so a puff is already
        // invisible when it is destroyed.
        cloud->color.a = std::clamp(FULL_CLOUD - scale, 0.0f, 1.0f);
        if (scale > FULL_CLOUD)
            cloud->sceneObject->Destroy();
        return scale > FULL_CLOUD;
    });
}

void Building::CreateOverlays()
{
    const BuildingData& building = *buildingData;
    // Castle and statue sell nothing, so they get no gold bar, badge or lock. Code that uses these
    // parts has to reckon with empty links.
    const bool trades = building.bType != BuildingType::CASTLE && building.bType != BuildingType::STATUE;
    switch (building.bGroup)
    {
    case BuildingGroup::CITY_BUILDING:
        if (trades)
        {
            CreateBuildingGold();
            CreateBuildingSuperVillainLevel(false);
        }
        CreateBuildingWarning();
        CreateBuildingXp();
        if (trades)
        {
            const LockChain chain = GetLockChain(building.bType);
            CreateLockedForCityBuilding(chain.offsetX, chain.offsetY, chain.scale);
        }
        break;
    case BuildingGroup::DUNGEON:
        CreateBuildingXp();
        CreateBuildingWarning();
        CreateLockedForDungeon();
        // The badge in a dungeon has a timer, the one in a shop hasn't.
        CreateBuildingSuperVillainLevel(true);
        break;
    case BuildingGroup::MONSTER_FARM:
    case BuildingGroup::LOOT_FACTORY:
        CreateBuildingWarning();
        CreateBuildingXp();
        break;
    case BuildingGroup::VAULT:
        CreateBuildingWarning();
        break;
    // Any other group gets no overlays, and a new one has to be added here to have them.
    default:
        break;
    }
}

#pragma once

#include "buildings/SpecialStyle.h"
#include "city/CityMapManager.h"
#include "engine/Sprite.h"

#include <vector>

class BuildingAnimationOverlay;
class BuildingData;
class BuildingGold;
class BuildingLockActivate;
class BuildingSpecialActivate;
class BuildingWarning;
class BuildingXp;
class CloudFX;
class ShinyFX;
class SuperVillainLevelPrefab;
class TextRenderer;
class ToggleSpritePrefab;
class TutorialPointerHand;

/// A building or an empty plot on the map, with all that hangs on it: waiting gold, warnings, locks, smoke and buttons.
/// What happens inside steps with it, so a stored building stands still.
class Building : public Component
{
public:
    static constexpr float GOLD_TRANSFER_START_TIMER = 0.3f;
    static constexpr float PAUSE_MOVEMENT_DURATION = 2.0f; // of heroes after a special action
    static constexpr float TEXT_DEFAULT_SCALE = 12.0f;

    Link<BuildingData> buildingData;
    const Sprite* unlockedSprite = nullptr;
    bool canSpecialActivateTimerCheck = false; // a light shows when the special can be fired
    float showCanSpecialActivateTimer = 0.0f;  // seconds until then
    bool onLongPressTriggered = false;         // the tap that ends such a press isn't one

    // Buttons over the building take themselves away.
    Link<BuildingSpecialActivate> buildingSpecialActivate;
    Link<BuildingLockActivate> buildingLockActivate;
    SpecialStyle specialActionStyle = SpecialStyle::NONE;

    // --- Making and looks: Building.cpp ---

    /// Stands there below the map's holder; not instant: the building rises under falling stones.
    void Create(float x, float y, float z, bool instant);
    void Dispose();
    void SetVisible(bool visible);
    bool IsBuilt() const { return constructionStatus >= 1.0f; }
    /// Loads the picture of the record's present look.
    void SetupBuildingGFX();
    void UpdateBuildingGFX();
    /// The signs, bars and chains that this kind of building has.
    void CreateOverlays();
    void ReplaceBuildingAnimationOverlay();
    float GetVisualHeight() const { return 2.0f * CityMapManager::TILESIZE; }

    // --- What hangs on it: BuildingParts.cpp ---

    void CreateBuildingGold();
    void CreateBuildingXp();
    void CreateBuildingWarning();
    void CreateBuildingSuperVillainLevel(bool hasTimer);
    void CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale);
    void CreateLockedForDungeon();
    void CreateBuildingSpecialActivate(SpecialStyle style);
    void CreateBuildingLockActivate();
    void CancelSpecialAction();
    void CancelLockAction();
    void AddTutorialPointer(float offsetY);
    void RemoveTutorialPointer();
    /// Building XP rises over the building, if anybody looks.
    void AddVisualXp(int xp);

    // --- Touches: BuildingTouch.cpp ---

    /// Each step while a finger rests on the building.
    void OnTouchHold() { onTouchCount = 2; }
    void OnTouchStop() { onTouchCount = 0; }
    /// Opens its menu, or turns the lock while that button shows.
    void SelectBuilding();
    /// The row above it was tapped: fires the special while that button shows, or else collects the gold.
    void SelectGold();
    void StartGoldTransfer();
    void StartLockActivate();

    // --- The special action on the heroes around: SpecialActions.cpp ---

    /// Only while its button shows.
    void StartSpecialAction();
    /// Where the action's circle lies, from the building: near the edge of the town it leans towards the middle.
    float GetSpecialOffsetX() const;
    float GetSpecialOffsetY() const;
    float GetSpecialActivationRange() const;

    void OnStep(float seconds) override;

private:
    void AddGround();
    void AddLock(SceneObject* sign, float chainX, float chainY, float chainScale);
    void ClearSite();

    void MoveGold(float seconds);
    void UpdateClouds(float seconds);
    void CreateCloudFX();
    void UpdateLock(float seconds);
    void UpdateSuperVillain(float seconds);
    void UpdateConstruction(float seconds);
    void DropStones(float seconds);
    void UpdateStonesAndDust(float seconds);
    void UpdateShine(float seconds);
    void UpdatePress(float seconds);
    void OnLongPress();
    void OfferSpecial(SpecialStyle style, bool purchased);
    void ShowToast(std::string text, float seconds);
    void CallPlants();
    void ActOnHeroes();

    Link<SpriteRenderer> renderer;
    Link<BuildingGold> buildingGold;
    Link<BuildingXp> buildingXp;
    Link<BuildingWarning> buildingWarning;
    Link<BuildingAnimationOverlay> buildingAnimationOverlay;
    Link<SpriteRenderer> buildingBackground, constructionBackground;
    Link<ShinyFX> buildingCanSpecialActivate;
    Link<TutorialPointerHand> tutorialPointer;

    Link<ToggleSpritePrefab> buildingLocked;
    Link<TextRenderer> buildingLockedText; // the city level that opens a dungeon
    float lockedStatus = 0.0f;             // 0 to 1, size of the sign

    Link<SuperVillainLevelPrefab> buildingSuperVillainLevel;
    float superVillainStatus = 0.0f;
    double superVillainAnimT = 0.0;

    std::vector<Link<CloudFX>> cloudFXList;
    float cloudFxSpawnTimer = 0.0f;
    std::vector<Link<SpriteRenderer>> buildStoneFXList, buildCloudFXList;
    float stoneSpawnDelay = 0.0f;
    float constructionStatus = -1.0f; // -1 to 1, then it is built

    bool isVisible = true;
    bool goldTransfer = false;
    float goldTransferStartTimer = 0.0f;
    int onTouchCount = 0; // steps that the press lives on without a new one
    float onTouchDuration = 0.0f;
};

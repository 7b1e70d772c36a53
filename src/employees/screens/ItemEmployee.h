#pragma once

#include "employees/EmployeeData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class LevelPrefab;

/// What both tiles of an employee have: a card with frame and portrait that grows in from half its size.
class EmployeeTile : public BaseItem
{
public:
    static constexpr float WIDTH = 200.0f, HEIGHT = 264.0f;

    void OnStep(float seconds) override;
    /// For a tile that takes another's place.
    void SkipGrowing() { SetCardScale(itemScale = 1.0f); }

    Link<EmployeeData> employeeData;
    int stackSizeGain = 0; // cards just gained

protected:
    void CreateCard(EmployeeData* employee, float w, float h, int gain, float touchDepth, bool showsBotanist);
    /// About its middle.
    void SetCardScale(float scale);

    Link<SceneObject> rootObject;
    Link<SpriteRenderer> borderBox, employeeIcon, employeeIconBackground;
    float itemScale = 0.5f;
};

/// An employee in a list or out of a chest, with level, work and training points. It follows the employee by itself.
class ItemEmployee : public EmployeeTile
{
public:
    void Create(EmployeeData* employee, float w, float h, int gain, float touchDepth);
    /// "New", or the arrow of one who can be trained.
    void AddNewBadge(bool reallyNew);
    void RemoveNewBadge();
    bool HasNewBadge() const { return newBadge; }
    /// Shows stackSizeGain on the label over the tile.
    void UpdateStackSize();
    void UpdateLevel();
    /// In every step in which the tile is held.
    void OnTouchHold() { onTouchCount = 2; }
    void OnStep(float seconds) override;

    /// For the tiles of the employees tab: a chest may be opened while the box is half filled.
    bool followsMysteryBox = false;

private:
    void AddTrainingBar();
    void UpdateTrainingBar();
    void UpdateRoyalBar();
    void UpdatePress(float seconds);
    void CreateStackSize();
    bool IsFillingMysteryBox() const;
    void UpdateMysteryMarks(float seconds);
    void UpdateDimming(float seconds);

    Link<LevelPrefab> levelBadge;
    Link<ToggleSpritePrefab> inWorkIndicator, progressBarOuter;
    Link<SpriteRenderer> newBadge, progressIcon, royalProgressBarInner, plusOverlay, stackSizeBox, stackSizeIcon;
    Link<TextRenderer> progressText, stackSizeText;
    int visibleTrainingPoints = -1, visiblePointsAvailable = -1, visibleWorkState = -1;
    float visibleRoyalProgress = -1.0f;
    float plusScale = 0.0f, dimming = 0.0f;
    int onTouchCount = 0;
    float pressedIn = 0.0f;
};

/// An employee whom a chest brings for the first time.
class ItemEmployeeNew : public EmployeeTile
{
public:
    void Create(EmployeeData* employee, float w, float h, int gain, float touchDepth);
};

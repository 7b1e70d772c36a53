#pragma once

#include "employees/EmployeeData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class LevelPrefab;
class SpriteRenderer;
class TextRenderer;

/// A tile with the portrait of an employee, or an empty one for nobody.
class ItemEmployeeSelect : public BaseItem
{
public:
    using BaseItem::Create;
    void Create(EmployeeData* employee, float w, float h, float touchDepth);
    void SetSelectedIndicator(bool selected);
    void OnStep(float seconds) override;

    Link<EmployeeData> employeeData;

private:
    void AddTrainingPoints();
    void AddLevel();
    void AddRoyalBar();
    void ShowCollected();
    void UpdateRoyalBar();

    Link<SpriteRenderer> portrait, background, selectedIndicator, trainingIcon, royalFill;
    Link<TextRenderer> trainingText;
    Link<LevelPrefab> levelBadge;
    bool showsCollected = false;
    int visualTrainingPoints = -1, visualLevel = -1, visualRoyalProgress = -1;
};

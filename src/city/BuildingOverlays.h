#pragma once

#include "engine/Sprite.h"

#include <vector>

class Building;
class BuildingData;
class GoldFX;
class TextFX;
class TextRenderer;
class TiledBar;
class ToggleSpritePrefab;

/// The bar over a shop with the gold that waits there. It counts towards the shop's gold, throws coins when gold
/// leaves, and has the gold collected when nothing more comes in.
class BuildingGold : public Component
{
public:
    static constexpr int POOL_SIZE_LIMIT = 35;

    /// The lift is how high it floats while there is gold.
    void Create(Building* parent, float lift);
    void SetVisible(bool visible);
    void OnStep(float seconds) override;
    void OnDestroyed() override;

private:
    void Count();
    void CreateGoldFX(int value);
    GoldFX* TakeCoin();
    void UpdateLayout(float seconds);
    void PlaceParts();

    Link<Building> parentBuilding;
    Link<TiledBar> goldBar;
    Link<SpriteRenderer> goldIcon;
    Link<TextRenderer> goldNumberText;
    int gold = 0;   // as shown
    int digits = 1; // with separators
    float noGoldChangeTimer = 0.0f;
    float showHeight = 0.0f, currentY = 0.0f, width = 0.0f, targetWidth = 0.0f;
    std::vector<Link<GoldFX>> goldFXList; // made once and used again
    int goldCreationCount = 0;            // gold counted towards the next coin
};

/// Lets the points that a building gains rise over it.
class BuildingXp : public Component
{
public:
    void Create(Building* parent);
    void SpawnXp(int xp);
    void SetVisible(bool visible);
    void OnStep(float seconds) override;
    void OnDestroyed() override { RemoveAll(); }

private:
    void RemoveAll();

    Link<Building> parentBuilding;
    std::vector<Link<TextFX>> xpFXList;
};

/// The bobbing sign over a building that lacks something, or where something waits.
class BuildingWarning : public Component
{
public:
    void Create(Building* parent);
    void SetVisible(bool visible) { sceneObject->SetActive(visible); }
    void OnStep(float seconds) override;

private:
    void SetWarningLevel(int level);
    bool IsSuppressed() const;

    Link<Building> parentBuilding;
    Link<SpriteRenderer> warning;
    bool bringsNews = false;
    int warnLevel = -1;
    float scale = 0.0f, warningTargetScale = 0.0f;
    float timeToLook = 0.0f; // for what the building lacks, or has to show
    double animationT = 0.0;
};

/// How the moving parts of a building run.
struct BuildingAnimation;

/// The moving parts of five buildings: hammer, bones, bubbles, cogwheels and flags.
class BuildingAnimationOverlay : public Component
{
public:
    static bool HasAnimation(const BuildingData& data);
    void Create(BuildingData* data);
    void OnStep(float seconds) override;

private:
    bool IsRunning() const;
    void StartRun();

    Link<BuildingData> buildingData;
    const BuildingAnimation* animation = nullptr;
    std::vector<Link<ToggleSpritePrefab>> strips;
    size_t current = 0; // the strip that plays
    float toggleDT = 0.0f, nextAnimationDelay = 0.0f;
};

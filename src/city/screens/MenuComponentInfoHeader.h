#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;
class LevelPrefab;
class PurchaseDefaultButton;
class TiledBar;

/// The top box of every building's menu: picture, name and level, the bar of research points with the button that buys
/// more, the padlock and the cross. The bar counts up what other boxes report and announces the levels that it passes.
/// For the statue it shows honor points.
class MenuComponentInfoHeader : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void UpdateComponents() override;
    void UpdateHeight() override;
    void Update(float seconds) override;
    void Dispose() override;
    void Show() override;
    void Hide() override;
    void OnEventReceived(const GameEvent& event) override;

    Link<DefaultButton> buildingButton, lockButton, exitButton;
    Link<PurchaseDefaultButton> addButton;

private:
    void AddPictureButton();
    void AddLockButton();
    void AddBar();
    void AddBuyButton();

    bool IsStatue() const;
    bool IsAtTop() const;
    void UpdateBuildingIcon();
    void UpdateForLockedState();
    /// All that depends on the level that the bar has reached.
    void ShowLevel();
    void ShowBuyButton();
    /// In gold; 0 when it sells none.
    int PriceOfPoints() const;
    void ShowBar();

    void BuyPoints(BuildingData& building);
    void ToggleLock();
    void ShowLockTurned(bool closed);
    void TakeStoredHonorPoints();
    void AddPointsWithPulse(int points);

    void WatchPrice(float seconds);
    void Count(float seconds);
    void CountUp();
    void PassLevel();
    void Pulse(float seconds);
    void MoveLock(float seconds);

    Link<SpriteRenderer> buildingIcon, buildingLocked, buildingIconPreview, xpTextIcon;
    Link<LevelPrefab> buildingLevel;
    Link<TextRenderer> buildingText, buildingSubText, xpText, addText, addPriceText;
    Link<ToggleSpritePrefab> lockButtonIcon;
    Link<TiledBar> outerBar, innerBar;
    std::vector<Link<SceneObject>> xpFXList;

    float buildingScale = 1.0f, buildingIconTargetScale = 1.0f;
    float lockedStatus = 0.0f; // 0 open to 1 closed

    int shownPrice = 0;                  // of the points
    float timeToReadPrice = 0.0f;        // seconds in which the button takes no tap
    int lastGesture = 0;                 // so that each new press is noticed
    int visualXP = 0, visualLevel = 0;   // what the bar shows
    int addVisualXP = 0;                 // still to be counted
    float visualChangeDelay = 0.0f;      // seconds until the count goes on
    bool showVisualChangeDif = false;    // honor points that waited are shown apart, and counted in ticks
    bool visualCountdownRunning = false; // the first of them has been counted
};

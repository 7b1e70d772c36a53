#pragma once

#include "ui/toolkit/Layout.h"
#include "ui/toolkit/MenuBaseComponent.h"

class AchievementData;
class ProgressBar;

/// One achievement: what it asks, how far the town has come, what it brings, and the button that collects it.
class ComponentAchievement : public BaseComponent
{
public:
    void Create(AchievementData& achievement);

    float GetHeight() override { return height; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;
    void OnStep(float seconds) override;

    Link<AchievementData> achievementData;
    Link<PurchaseDefaultButton> collectButton; // gone once it is collected

private:
    /// What the row is drawn from.
    struct State
    {
        int progress = 0;
        bool unlocked = false, achieved = false, collected = false;

        bool operator==(const State&) const = default;
    };

    float AddBonusLine(float y, float width);
    void AddCollectButton(Place place);
    void AddPicture();
    State StateNow() const;
    void ShowState();
    void Celebrate();
    void Pulse(float seconds);

    Link<ToggleSpritePrefab> frame, rewardIcon;
    Link<SpriteRenderer> icon, highlight, collectCheckMark;
    Link<ProgressBar> bar;
    State shown;
    float height = 0.0f, scaleUpCounter = 0.0f;
};

/// The achievements of the statue whose card is highlighted.
class MenuComponentAchievements : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    int levelSelection = 1; // the tier shown
    int slots = 0, completed = 0;

private:
    int CountCompleted() const;
    void ShowHeader();

    Link<ComponentText> headerText;
    bool isLocked = false;
};

/// The headline of what a higher statue will open reads "... (locked)" and is pale.
void ShowLockableHeadline(ComponentText& headline, const std::string& text, bool locked);

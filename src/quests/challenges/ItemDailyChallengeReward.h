#pragma once

#include "items/InventoryItem.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class LevelPrefab;

/// One prize of the daily challenge. It zooms in after a delay; a bonus is then told in a line under it, and takes
/// effect on the tile meanwhile. It only shows: nothing is paid here.
class ItemDailyChallengeReward : public BaseItem
{
public:
    void CreateGold(float w, float h, int amount, float appearDelay);
    /// Before the boss joins the player's.
    void CreateBoss(float w, float h, InventoryItem kind, int level, float appearDelay);
    void CreateChest(float w, float h, int grade, float appearDelay);

    // The delays count from when the tile appears.
    void SetGoldInfo(int percent, float infoDelay);
    /// Where there is no room for the boss, that is told instead.
    void SetBossInfo(int levels, float infoDelay);
    void SetTreasureInfo(int grades, float infoDelay);
    /// Places the line, which is wider than the tile. It stays within that room around the x, which counts from the
    /// tile.
    void FitInfoText(float x, float room);

    void SetFadeOut(float fadeDelay);
    void OnStep(float seconds) override;

private:
    enum class InfoPhase
    {
        FADE_IN,
        HOLD,
        FADE_OUT,
    };

    void CreateBox(float w, float h, float appearDelay);
    void CreateInfoText(const Words& words, bool isPositive, float infoDelay);
    void ShowChest();
    void UpdateZoom(float seconds);
    void UpdateVisualGold();
    void UpdateInfo(float seconds);
    void HoldInfo(float seconds);

    Link<SceneObject> dummyBox;
    Link<SpriteRenderer> chestIcon;
    Link<LevelPrefab> levelBadge;
    Link<TextRenderer> goldText, detailText;
    int gold = 0, visualGold = 0, goldBonus = 0;
    int bossLevel = 0, bossBonus = 0;
    int chestRank = 0, chestBonus = 0;
    bool monsterPoolFull = false;
    float delay = 0.0f, scale = 0.0f;
    bool fadeOut = false;
    float delayedFadeOut = 0.0f;
    InfoPhase infoPhase = InfoPhase::FADE_IN;
    float detailTextDelay = 0.0f, detailTextFadeStatus = 0.0f, detailTextShow = 1.0f;
};

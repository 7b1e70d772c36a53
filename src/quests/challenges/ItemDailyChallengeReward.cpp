/*
 * Plays one prize tile through time: it waits, zooms in, counts its gold up and tells a bonus in a
 * line that fades in, holds for a second and fades out. One of CreateGold, CreateBoss and
 * CreateChest comes first, since the Set...Info methods work with what it stored; FitInfoText
 * comes after those, as it measures their text. OnStep drives the rest, and SetFadeOut may cut in
 * at any stage.
 */
#include "quests/challenges/ItemDailyChallengeReward.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "core/SpriteResourceManager.h"
#include "items/InventoryItemData.h"
#include "items/screens/RewardTiles.h"
#include "items/TreasureData.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float ZOOM_SPEED = 6.0f, TEXT_FADE_SPEED = 2.0f, CHEST_SCALE = 1.6f, INFO_TOP = -16.0f;
constexpr Color RED{ 1.0f, 0.3f, 0.25f }, PALE_YELLOW{ 1.0f, 1.0f, 0.5f };
}

void ItemDailyChallengeReward::CreateBox(float w, float h, float appearDelay)
{
    BaseItem::Create(w, h, 0.0f);
    delay = appearDelay;
    dummyBox = PrizeCardAt(sceneObject, w, h, gold > 0);
    // Hidden until UpdateZoom gives it a scale above 0, so nothing shows during the delay.
    dummyBox->SetActive(false);
}

void ItemDailyChallengeReward::CreateGold(float w, float h, int amount, float appearDelay)
{
    // Has to be set before CreateBox, which chooses the card by gold > 0.
    gold = amount;
    CreateBox(w, h, appearDelay);
    SpriteAt(dummyBox, { w / 2, h / 2 + 24, -0.05f }, "GFX/HUD/gold_128", 1.25f);
    goldText = &TextAt(dummyBox, { w / 2, 48 }, std::string("0"), 35, { .room = w - 16 });
}

void ItemDailyChallengeReward::CreateBoss(float w, float h, InventoryItem kind, int level, float appearDelay)
{
    CreateBox(w, h, appearDelay);
    InventoryItemData boss;
    boss.Create(kind, nullptr, level, 0, -1, 0);
    const int most = Game().playerData->GetMaxBosses(), held = static_cast<int>(Game().playerData->monsterPool.size());
    bossLevel = level;
    // Kept for later: it decides which line SetBossInfo tells and which sound goes with it.
    monsterPoolFull = held >= most;

    SpriteAt(dummyBox, { w / 2, h / 2 + 32, -0.05f }, "GFX/" + boss.imageFileName, 1.5f);
    levelBadge = &LevelBadgeAt(dummyBox, { w - 8, h - 8, -0.06f }, level);
    levelBadge->sceneObject->SetScale(2.0f);
    // Counts the new boss in, but not past the limit: 4 held of 5 show 5/5 in white, 5 held show
    // 5/5 in red.
    TextAt(dummyBox, { w / 2, 48 }, std::to_string(std::min(held + 1, most)) + "/" + std::to_string(most), 35,
           { .face = monsterPoolFull ? RED : WHITE });
}

void ItemDailyChallengeReward::CreateChest(float w, float h, int grade, float appearDelay)
{
    CreateBox(w, h, appearDelay);
    chestRank = grade;
    chestIcon = &SpriteAt(dummyBox, { w / 2, h / 2 - 84, -0.05f }, {}, CHEST_SCALE);
    ShowChest();
}

void ItemDailyChallengeReward::ShowChest()
{
    // Just the picture is limited; chestRank itself may rise past the best chest, which then stays
    // on show.
    const int grade = std::clamp(chestRank, TreasureData::WOODEN, TreasureData::ULTRA);
    chestIcon->SetSprite(Game().srm->Load("GFX/Chests/icon_daily_chest_" + std::to_string(grade) + "_112"));
}

void ItemDailyChallengeReward::CreateInfoText(const Words& words, bool isPositive, float infoDelay)
{
    detailText = &TextAt(sceneObject, {}, words, 42, { .face = isPositive ? PALE_YELLOW : RED });
    detailText->SetAlpha(0.0f);
    detailTextDelay = infoDelay;
}

void ItemDailyChallengeReward::FitInfoText(float x, float room)
{
    if (!detailText)
        return;
    // The container's width is measured before TEXT_SCALE is applied, hence the division.
    if (TextWidth(*detailText) > room)
        detailText->SetContainerWidth(room / TEXT_SCALE);
    const float slack = std::max(room - detailText->BoxWidth() * TEXT_SCALE, 0.0f) / 2.0f;
    detailText->sceneObject->SetPosition(std::clamp(width / 2.0f, x - slack, x + slack),
                                         INFO_TOP - TextHeight(*detailText) / 2.0f, -0.1f);
}

void ItemDailyChallengeReward::SetGoldInfo(int percent, float infoDelay)
{
    // Rounded down like the payment in DailyChallengeLoot::Take: 15 percent of 250 are 37, and the
    // tile ends at 287.
    goldBonus = static_cast<int>(int64_t{ percent } * gold / 100);
    CreateInfoText({ "GOLD_REWARD_BONUS", { { "$NUMBER", percent } } }, true, infoDelay);
}

void ItemDailyChallengeReward::SetBossInfo(int levels, float infoDelay)
{
    // bossBonus stays 0 here, so HoldInfo leaves the badge as it is.
    if (monsterPoolFull)
        return CreateInfoText("BOSS_REWARD_ERROR", false, infoDelay);
    bossBonus = levels;
    CreateInfoText({ "BOSS_REWARD_BONUS", { { "$NUMBER", levels } } }, true, infoDelay);
}

void ItemDailyChallengeReward::SetTreasureInfo(int grades, float infoDelay)
{
    chestBonus = grades;
    CreateInfoText("TREASURE_REWARD_BONUS", true, infoDelay);
}

void ItemDailyChallengeReward::SetFadeOut(float fadeDelay)
{
    fadeOut = true;
    delayedFadeOut = fadeDelay;
    // Also ends a line that hasn't been told yet: its alpha stays 0, and a bonus that hasn't
    // landed is no longer shown on the tile.
    infoPhase = InfoPhase::FADE_OUT;
}

void ItemDailyChallengeReward::OnStep(float seconds)
{
    // The step that uses up the delay still ends here, and the zoom begins with the next one.
    // detailTextDelay doesn't run before that either.
    if (delay > 0.0f)
    {
        if ((delay -= seconds) <= 0.0f && !fadeOut)
            PlaySFX(SFX::WUUSCH_1);
        return;
    }
    UpdateZoom(seconds);
    UpdateVisualGold();
    if (detailText && (detailTextDelay -= seconds) <= 0.0f)
        UpdateInfo(seconds);
}

void ItemDailyChallengeReward::UpdateZoom(float seconds)
{
    // Until its turn to leave comes, the tile keeps the scale it has.
    if (fadeOut && (delayedFadeOut -= seconds) >= 0.0f)
        return;
    // The scale is still 1 just before the first shrinking step, so the sound comes once, and not
    // for a tile caught in the middle of its zoom.
    if (fadeOut && scale == 1.0f)
        PlaySFX(SFX::WUUMP_1);
    scale = MoveTowards(scale, fadeOut ? 0.0f : 1.0f, ZOOM_SPEED * seconds);
    dummyBox->SetActive(scale > 0.0f);
    dummyBox->SetScale(scale);
    // The box is placed by its corner, so it moves as it scales to keep its middle still: 200 wide
    // at scale 0.5, it is shifted by 50.
    dummyBox->SetPosition(width / 2.0f * (1.0f - scale), height / 2.0f * (1.0f - scale), 0.0f);
}

void ItemDailyChallengeReward::UpdateVisualGold()
{
    // Boss and chest tiles have no goldText; their gold is 0, so they leave here.
    if (visualGold >= gold)
        return;
    // Goes by steps, not by seconds. An eighth of the rest makes it slow down, and the fixed part
    // carries it over the end, where the eighth is 0: for 250 it shows 34, then 64.
    visualGold = std::min(visualGold + (gold - visualGold) / 8 + (gold <= 50 ? 1 : 3), gold);
    goldText->SetText(HUDManager::GetNumberText(visualGold));
}

void ItemDailyChallengeReward::UpdateInfo(float seconds)
{
    if (infoPhase == InfoPhase::HOLD)
        return HoldInfo(seconds);
    const bool fadesIn = infoPhase == InfoPhase::FADE_IN;
    detailTextFadeStatus = MoveTowards(detailTextFadeStatus, fadesIn ? 1.0f : 0.0f, TEXT_FADE_SPEED * seconds);
    detailText->SetAlpha(detailTextFadeStatus);
    if (!fadesIn || detailTextFadeStatus < 1.0f)
        return;
    infoPhase = InfoPhase::HOLD;
    // Reached once, when the line is fully visible. Raising the target is enough to make
    // UpdateVisualGold count on.
    gold += goldBonus;
    if (goldBonus > 0)
        PlaySFX(SFX::KACHING_2);
    if (monsterPoolFull)
        PlaySFX(SFX::DWARF_2);
}

/// The boss's levels land in the last tenths of this second; the chest shrinks away and grows back as a better one.
void ItemDailyChallengeReward::HoldInfo(float seconds)
{
    detailTextShow = std::max(detailTextShow - seconds, 0.0f);
    if (detailTextShow == 0.0f)
        infoPhase = InfoPhase::FADE_OUT;
    if (bossBonus > 0 && detailTextShow <= 0.1f * bossBonus)
    {
        // One level per step as the time left falls below 0.3, 0.2 and 0.1 for a bonus of 3. When
        // the second is over, whatever remains is added at once, so a long step loses no level.
        const int levels = detailTextShow > 0.0f ? 1 : bossBonus;
        bossBonus -= levels;
        levelBadge->SetLevel(bossLevel += levels);
        PlaySFX(bossBonus > 0 ? SFX::KLICK_1 : SFX::BOOST_1);
    }
    if (!chestIcon)
        return;
    // The factor runs from 1 down to 0 at half time and back to 1, so the picture is changed
    // around the point where the chest is smallest.
    chestIcon->sceneObject->SetScale(CHEST_SCALE * std::abs(detailTextShow - 0.5f) * 2.0f);
    if (chestBonus > 0 && detailTextShow <= 0.5f)
    {
        chestRank += std::exchange(chestBonus, 0);
        ShowChest();
        PlaySFX(SFX::BOOST_2);
    }
}

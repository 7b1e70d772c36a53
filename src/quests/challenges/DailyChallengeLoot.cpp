/*
 * Turns the daily challenge fields of the player data into a row of prize tiles, and pays the gold
 * when Take succeeds. Building the row already consumes the boss and the chest: their fields are
 * zeroed as they are read, so a second Create would show neither. The tiles get their timing from
 * two running values, the number of tiles so far and nextInfoDelay, so the order of the three Add
 * calls is also the order on the screen.
 */
#include "quests/challenges/DailyChallengeLoot.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "quests/challenges/ItemDailyChallengeReward.h"
#include "tutorial/HintManager.h"

#include <algorithm>
#include <limits>

namespace
{
constexpr float TILE_WIDTH = 200.0f, TILE_HEIGHT = 264.0f, SPACER = 24.0f;
constexpr float SUB_TEXT_DELAY = 0.5f;

int CountBosses()
{
    return static_cast<int>(Game().playerData->monsterPool.size());
}
}

void DailyChallengeLoot::Create(float room)
{
    headerText = &TextAt(sceneObject, { 0, 260 }, "DAILY_CHALLENGE", 65, { .face = TITLE_GOLD, .room = room });
    subText = &TextAt(sceneObject, { 0, 148 }, "YOUR_REWARDS", 42, { .room = room });
    AddGoldTile();
    AddBossTile();
    AddChestTile();

    // The whole row is centred on x = 0, and x is the left edge of a tile. Three tiles give (24 -
    // 224 * 3) / 2 = -324, then -100 and 124.
    float x = (SPACER - (TILE_WIDTH + SPACER) * tiles.size()) / 2.0f;
    for (ItemDailyChallengeReward* tile : tiles)
    {
        tile->sceneObject->SetPosition(x, -180.0f, -0.1f);
        // Seen from the tile, the middle of the screen lies at -x.
        tile->FitInfoText(-x, room);
        x += TILE_WIDTH + SPACER;
    }
    // Applies alpha 0 to both headlines now, so that they don't stand there fully visible before
    // the first real step.
    OnStep(0.0f);
}

ItemDailyChallengeReward& DailyChallengeLoot::AddTile()
{
    return *tiles.emplace_back(&EmptyAt(sceneObject, {})->Add<ItemDailyChallengeReward>());
}

float DailyChallengeLoot::TileDelay() const
{
    // Must be asked before AddTile, as it counts the tiles there are: 1.0 for the first, then 1.25
    // and 1.5.
    return 1.0f + 0.25f * tiles.size();
}

float DailyChallengeLoot::TakeInfoDelay()
{
    // Hands out 1.0, 2.5, 4.0 and so on, one slot for each line that is really told. GetShowTime
    // builds on the slot after the last one.
    return std::exchange(nextInfoDelay, nextInfoDelay + 1.5f);
}

void DailyChallengeLoot::AddGoldTile()
{
    const PlayerData& player = *Game().playerData;
    const float delay = TileDelay();
    ItemDailyChallengeReward& tile = AddTile();
    tile.CreateGold(TILE_WIDTH, TILE_HEIGHT, player.dailyChallengeGold, delay);
    if (player.dailyChallengeGoldBonusPerc >= 1)
        tile.SetGoldInfo(player.dailyChallengeGoldBonusPerc, TakeInfoDelay());
}

void DailyChallengeLoot::AddBossTile()
{
    PlayerData& player = *Game().playerData;
    const int level = std::exchange(player.dailyChallengeBossMonsterLevel, 0);
    const int bonus = std::exchange(player.dailyChallengeBossMonsterBonusLevel, 0);
    if (level + bonus < 1)
        return;
    // Asked before the boss is added. CreateBoss counts the pool as well and relies on the same
    // order.
    const bool hasRoom = CountBosses() < player.GetMaxBosses();
    const float delay = TileDelay();
    ItemDailyChallengeReward& tile = AddTile();
    tile.CreateBoss(TILE_WIDTH, TILE_HEIGHT, player.dailyChallengeBossMonsterKind, level, delay);
    if (bonus >= 1 || !hasRoom)
        tile.SetBossInfo(bonus, TakeInfoDelay());
    if (hasRoom)
        player.AddToMonsterPool(player.dailyChallengeBossMonsterKind, level + bonus);
    HintManager& hints = *Game().hintManager;
    // Counts anew, so the hint also comes when this boss has just taken the last place.
    if (CountBosses() == player.GetMaxBosses() && hints.IsHintAvailable(HintType::HINT_BOSSMONSTER_FULL))
        hints.QueueHint(HintType::HINT_BOSSMONSTER_FULL, 0.0f);
}

void DailyChallengeLoot::AddChestTile()
{
    PlayerData& player = *Game().playerData;
    const int grade = std::exchange(player.dailyChallengeTreasure, 0);
    if (grade <= 0)
        return;
    const float delay = TileDelay();
    ItemDailyChallengeReward& tile = AddTile();
    tile.CreateChest(TILE_WIDTH, TILE_HEIGHT, grade, delay);
    if (player.dailyChallengeTreasureBonus > 0)
        tile.SetTreasureInfo(player.dailyChallengeTreasureBonus, TakeInfoDelay());
}

bool DailyChallengeLoot::Take()
{
    if (fadeTimer <= SUB_TEXT_DELAY)
        return false;
    PlayerData& player = *Game().playerData;
    // Multiplied in 64 bits and rounded down: 250 gold with 15 percent make 28750 / 100 = 287. The
    // field is zeroed on the way, so calling this again pays nothing more.
    const int64_t gold =
        std::exchange(player.dailyChallengeGold, 0) * (int64_t{ 100 } + player.dailyChallengeGoldBonusPerc) / 100;
    player.AddGold(static_cast<int>(std::min<int64_t>(gold, std::numeric_limits<int>::max())));
    player.dailyChallengeLootAvailable = false;
    PlaySFX(SFX::GOLD_GAIN);
    isTaken = true;
    // The last tile leaves first: three tiles wait 0.2, 0.1 and 0 seconds.
    for (size_t i = 0; i < tiles.size(); ++i)
        tiles[i]->SetFadeOut(0.1f * (tiles.size() - 1 - i));
    return true;
}

void DailyChallengeLoot::OnStep(float seconds)
{
    // The timer runs up to 1.5, where the second headline, half a second behind the first, is
    // fully visible too. Once taken, it runs back four times as fast.
    fadeTimer = std::clamp(fadeTimer + (isTaken ? -4.0f : 1.0f) * seconds, 0.0f, 1.0f + SUB_TEXT_DELAY);
    headerText->SetAlpha(std::min(fadeTimer, 1.0f));
    subText->SetAlpha(std::max(fadeTimer - SUB_TEXT_DELAY, 0.0f));
}

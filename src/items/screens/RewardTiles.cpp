/*
 * Builds the tiles that show a reward as a picture with a number. Each kind sets up its base item,
 * then its ground, and hands a Look with picture and measures to RewardTile::Create. From there
 * the shared code runs the count: OnStep moves the time on and ShowNumber turns the elapsed share
 * into the text.
 */
#include "items/screens/RewardTiles.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

namespace
{
constexpr const char* BORDER = "HUD/default_HUD_alpha_box";

const char* SeasonPicture()
{
    switch (Game().playerData->currentSeasonType)
    {
    case SeasonType::SPRING:
    case SeasonType::SUMMER:
        return "GFX/HUD/icon_dark_flowers_112";
    case SeasonType::WINTER:
        return "GFX/HUD/icon_ice_crystal_112";
    case SeasonType::HALLOWEEN:
        return "GFX/HUD/icon_pumpkin_112";
    // A season without a picture of its own here shows gold.
    default:
        return "GFX/HUD/gold";
    }
}
}

SceneObject* PrizeCardAt(SceneObject* parent, float w, float h, bool isGolden)
{
    constexpr float RIM = 15.0f;
    constexpr Color SKY{ 0.5f, 0.75f, 1.0f };
    SceneObject* card = BoxAt(parent, { 0, 0, 0 }, "HUD/offer_box_vip", w, h).sceneObject;
    SpriteRenderer& rays = SpriteAt(card, { w / 2, h / 2, -0.02f }, "GFX/Employee/shop_employee_BG_192");
    // The two axes are stretched separately to fill the card inside its rim: a width of 260 leaves
    // 230 for the rays.
    rays.sceneObject->SetScale((w - 2 * RIM) / rays.NativeWidth(), (h - 2 * RIM) / rays.NativeHeight());
    rays.color = isGolden ? SKY : TITLE_GOLD;
    return card;
}

void RewardTile::Create(SceneObject* holder, const Look& look, int number, float countUpTime)
{
    amount = number;
    maxShowTime = countUpTime;
    groupsDigits = look.groupsDigits;
    // The width comes from BaseItem::Create, so every kind of tile must call that first.
    const float middle = width / 2.0f;
    SpriteAt(holder, { middle, look.y, -0.05f }, look.picture, look.scale);
    text = &TextAt(holder, { middle, look.textY }, std::string(), look.fontSize, { .room = 0.82f * width });
    ShowNumber();
}

void RewardTile::ShowNumber()
{
    const float share = maxShowTime > 0.0f ? showTime / maxShowTime : 1.0f;
    // With an amount of 500 and 2 seconds, 0.5 seconds give a share of 0.25 and show 125. The full
    // share takes the amount itself, so rounding cannot leave the last number short. A time of 0
    // counts as the full share and is never divided by.
    const int shown = share < 1.0f ? static_cast<int>(share * amount) : amount;
    text->SetText(groupsDigits ? HUDManager::GetNumberText(shown) : std::to_string(shown));
}

void RewardTile::OnStep(float seconds)
{
    if (showTime >= maxShowTime)
        return;
    // The cap makes the last share exactly 1; after that the tile needs no more updates.
    showTime = std::min(showTime + seconds, maxShowTime);
    ShowNumber();
}

void ItemGold::Create(float w, float h, int gold, float countUpTime, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    PrizeCardAt(sceneObject, w, h, true);
    RewardTile::Create(sceneObject, { "GFX/HUD/gold_128", 152, 1.25f, 35, 48 }, gold, countUpTime);
}

void ItemDiamonds::Create(float w, float h, int diamonds, float countUpTime, bool hasBorder, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    SceneObject* root = EmptyAt(sceneObject, {});
    if (hasBorder)
        BoxAt(root, { 0, 0, 0.05f }, BORDER, w, h);
    // The picture's place follows the height of the tile, while the other kinds use a fixed one.
    // The digits stay ungrouped.
    RewardTile::Create(root, { "GFX/HUD/diamond", h / 2.0f + 16.0f, 0.75f, 35, 32, false }, diamonds, countUpTime);
}

void ItemSeasonCurrency::Create(float w, float h, int number, float countUpTime, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    PrizeCardAt(sceneObject, w, h);
    RewardTile::Create(sceneObject, { SeasonPicture(), 152, 1.5f, 45, 52 }, number, countUpTime);
}

void ItemVipPoints::Create(float w, float h, int points, float countUpTime, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    PrizeCardAt(sceneObject, w, h);
    RewardTile::Create(sceneObject, { "GFX/HUD/icon_hud_vipy_160", 160, 1.0f, 45, 52 }, points, countUpTime);
}

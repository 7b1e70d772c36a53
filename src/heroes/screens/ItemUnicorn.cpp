/*
 * Builds two reward tiles, one for an amount of food and one for unicorn charges, each on top of
 * BaseItem, whose Create has to run first to set up the tile.
 */
#include "heroes/screens/ItemUnicorn.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "ui/toolkit/Layout.h"

void ItemUnicornFood::Create(float w, float h, int food, float countUpTime, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    PrizeCardAt(sceneObject, w, h);
    RewardTile::Create(sceneObject, { "GFX/HUD/hud_candy_112", 152, 1.5f, 45, 52 }, food, countUpTime);
}

void ItemUnicornPower::Create(float w, float h, int charges, bool full, bool hasBorder, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    SceneObject* root = EmptyAt(sceneObject, { 0.0f, 0.0f, -0.1f });
    if (hasBorder)
        BoxAt(root, { 0.0f, 0.0f, 0.05f }, "HUD/default_HUD_alpha_box", w, h);
    SpriteAt(root, { w / 2.0f, h / 2.0f + 20.0f, -0.05f }, "GFX/HUD/unicorn", 0.75f);
    // A full tile leaves charges aside and shows the player's maximum twice, as 5/5 for a maximum
    // of 5.
    const std::string most = std::to_string(Game().playerData->sendUnicornMax);
    TextAt(root, { w / 2.0f, 32.0f, -0.1f }, full ? most + "/" + most : std::to_string(charges), 35);
}

/*
 * Builds two reward tiles, one for unicorn food and one for charges. The food tile is animated:
 * OnStep advances showTime up to maxShowTime, and UpdateVisualFood turns that share into the
 * number shown.
 */
#include "heroes/ItemUnicorn.h"

#include "core/GameManager.h"
#include "core/PlayerData.h"
#include "ui/HUDManager.h"
#include "ui/Layout.h"

#include <algorithm>

void ItemUnicornFood::Create(float w, float h, int amount, float countUpTime, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    food = amount;
    maxShowTime = countUpTime;
    BoxAt(sceneObject, { 0.0f, 0.0f, 0.0f }, "HUD/default_HUD_alpha_box", w, h);
    SpriteAt(sceneObject, { w / 2.0f, 152.0f, -0.05f }, "GFX/HUD/hud_candy_112", 1.5f);
    foodText = &TextAt(sceneObject, { w / 2.0f, 52.0f, -0.1f }, HUDManager::GetNumberText(food), 45);
    UpdateVisualFood();
}

void ItemUnicornFood::UpdateVisualFood()
{
    // After 1 of 4 seconds, 200 food shows as 50. Without a count-up time the text from Create
    // stays, which also avoids dividing by 0.
    if (maxShowTime > 0.0f)
        foodText->SetText(HUDManager::GetNumberText(static_cast<int>(showTime / maxShowTime * food)));
}

void ItemUnicornFood::OnStep(float seconds)
{
    if (showTime >= maxShowTime)
        return;
    // Capped so that the last step shows the exact amount.
    showTime = std::min(showTime + seconds, maxShowTime);
    UpdateVisualFood();
}

void ItemUnicornPower::Create(float w, float h, int charges, bool full, bool hasBorder, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    SceneObject* root = EmptyAt(sceneObject, { 0.0f, 0.0f, -0.1f });
    if (hasBorder)
        BoxAt(root, { 0.0f, 0.0f, 0.05f }, "HUD/default_HUD_alpha_box", w, h);
    SpriteAt(root, { w / 2.0f, h / 2.0f + 20.0f, -0.05f }, "GFX/HUD/unicorn", 0.75f);
    // A full tile ignores charges and reads like 5/5.
    const std::string most = std::to_string(Game().playerData->sendUnicornMax);
    TextAt(root, { w / 2.0f, 32.0f, -0.1f }, full ? most + "/" + most : std::to_string(charges), 35);
}

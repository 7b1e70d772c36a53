#include "ui/toolkit/ItemSlot.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

// ---- The square under a tile

void ItemSlot::Create(float w, float h, const std::vector<std::string>& sprites)
{
    width = w;
    height = h;
    if (sprites.front().empty())
        return;
    std::vector<std::string> paths;
    for (const std::string& sprite : sprites)
        paths.push_back("GFX/HUD/" + sprite);
    slotItem = &ToggleAt(sceneObject, { 0.0f, 0.0f, 0.0f }, paths);
    Redraw();
}

void ItemSlot::SetSprite(int variation)
{
    if (slotItem)
        slotItem->SetVariation(variation);
}

void ItemSlot::OnTouchHold()
{
    onTouchCount = 2;
    onTouchActive = slotItem;
}

void ItemSlot::OnStep(float seconds)
{
    constexpr float MOST = 0.035f, SPEED = 0.5f;
    if (!onTouchActive)
        return;
    const bool held = onTouchCount > 0;
    onTouchScale = std::clamp(onTouchScale + (held ? SPEED : -SPEED) * seconds, 0.0f, MOST);
    onTouchCount = std::max(onTouchCount - 1, 0);
    onTouchActive = held || onTouchScale > 0.0f;
    Redraw();
}

void ItemSlot::Redraw()
{
    slotItem->SetSize(width * (1.0f - onTouchScale), height * (1.0f - onTouchScale));
    slotItem->sceneObject->SetPosition(width * onTouchScale / 2.0f, height * onTouchScale / 2.0f, 0.0f);
}

// ---- The plus

void AdditionalItemSlot::Create(EventType event, BuildingData* building, int level, int newPrice, int newAp, float w,
                                float h, float scale, float touchZ)
{
    constexpr float PICTURE_SIZE = 128.0f;
    price = newPrice;
    ap = newAp;
    isAvailable = building && building->level >= level;

    button = &PurchaseButtonAt(sceneObject, {});
    button->sceneObject->SetScale(w / PICTURE_SIZE, h / PICTURE_SIZE);
    const char* disabled = "GFX/HUD/shop_plus2_disabled1_128";
    ToggleSpritePrefab& plus = ToggleAt(button->sceneObject, { 0.0f, 0.0f, 0.0f },
                                        { isAvailable ? "GFX/HUD/shop_plus2_128" : disabled,
                                          isAvailable ? "GFX/HUD/shop_plus2_unselected_128" : disabled });

    const bool isChinese = LocalizationManager::instance->IsChinese(), isLong = ap >= 100'000;
    const std::string points = HUDManager::GetNumberText(ap) + (ap < 1000 ? " " + GetText("RP") : "");
    TextRenderer& text =
        TextAt(plus.sceneObject, { PICTURE_SIZE / 2.0f, 26.0f }, points,
               isChinese ? (isLong ? 17.0f : 20.0f) : (isLong ? 20.0f : 24.0f),
               { .face = { 0.9f, 0.9f, 0.9f, 1.0f }, .outline = { 0.1f, 0.1f, 0.1f, isChinese ? 1.0f : 0.75f } });

    button->CreateDynamic(plus.sceneObject, w, h, scale, touchZ + 1.0f);
    button->SetClickEvent(event);
    button->AddSwitchableComponent(plus.sceneObject);
    button->AddSwitchableComponent(text.sceneObject);
    button->SetCosts(price, Currency::GOLD);
    if (!Game().IsMenuForgeActive(building))
        button->Hide();
}

void AdditionalItemSlot::Dispose()
{
    button->Dispose();
}

void AdditionalItemSlot::Hide()
{
    button->Hide();
}

void AdditionalItemSlot::Show()
{
    button->Show();
}

#pragma once

#include "ui/toolkit/Layout.h"
#include "ui/toolkit/MenuBaseComponent.h"

class HonorPointsShopItem;

/// One thing that honor points buy. A tap on its picture buys it, opens its employee's card, or switches it.
class ComponentHonorPointsShop : public BaseComponent, public GameEventReceiver
{
public:
    static constexpr float HEIGHT = 168.0f;

    void Create(HonorPointsShopItem& item, bool unlocked);

    float GetHeight() override { return HEIGHT; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;
    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<HonorPointsShopItem> honorPointsShopItem;
    Link<DefaultButton> button; // none while there is nothing to do

private:
    void AddPicture(SceneObject* parent, bool unlocked);
    void SetTapEvent();
    void AddTexts();
    bool IsTooDear() const;

    Link<ToggleSpritePrefab> background;
};

/// The shop of the last statue.
class MenuComponentHonorPointsShop : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void OnEventReceived(const GameEvent& event) override;
};

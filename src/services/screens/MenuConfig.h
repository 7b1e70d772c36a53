#pragma once

#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentCheckbox;
class ComponentDropdown;
class DefaultButton;
class TextRenderer;

/// The options: sound, language, notifications, the legal pages and the way out.
class MenuConfig : public StaticOverlayMenu
{
public:
    void InitComponents() override;
};

class MenuComponentConfig : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void AddLegalLinks();
    void AddCloudSave();
    void AddLanguages();
    void AddSound();
    void SetPersonalAds(bool on);

    float fontSize = 42.0f, controlHeight = 80.0f;
    Link<ComponentCheckbox> personalAdsCheckbox;
    Link<ComponentDropdown> languageSelection;
};

/// The way to the pages of the players' community: two buttons and a text.
class ComponentExternalLinks : public BaseComponent
{
public:
    void Create(float width, float fontSize, float spacer, float scale);
    float GetHeight() override { return height; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;

private:
    Link<DefaultButton> communityButton, chatButton;
    float height = 0.0f;
};

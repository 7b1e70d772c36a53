#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// The mystery box on the employees tab: here its filling starts, and is turned into a chest or given up.
class MenuComponentMysteryChest : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void Show() override;
    void Hide() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void SetFilling(bool filling);
    void UpdateInfoText();
    void Accept();

    Link<ComponentMultilineText> infoText;
    Link<ComponentFullButton> buttons;
};

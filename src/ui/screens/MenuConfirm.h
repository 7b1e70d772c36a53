#pragma once

#include "core/player/Currency.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <string>

class ComponentFullButton;

/// The one question dialog of the game. Accepting sends its event with its object; whoever handles that event acts, and
/// the dialog closes when it sees the event with the same object come by. The questions stand in
/// core/ConfirmDialogs.cpp.
class MenuConfirm : public StaticOverlayMenu
{
public:
    std::string headline, question;
    std::string image;      // path below "GFX/"; empty: none
    std::string box;        // empty: the wooden box
    std::string acceptText; // empty: the button shows the price
    EventType acceptEvent = GAME_EVENT_NONE;
    Ref<Object> acceptObject;
    int acceptPrice = 0;
    Currency acceptCurrency = Currency::NONE;
    bool isNegativeAccept = false;
    bool showAds = false;                   // a second way to pay: watching a video
    Link<BuildingData> levelSelectBuilding; // adds the choice up to which level its items go
    bool invertDeclineButton = false;       // the other button accepts, too

    void InitComponents() override;
};

/// The dialog's box.
class MenuComponentConfirm : public MenuBaseComponent, public GameEventReceiver
{
public:
    Link<MenuConfirm> dialog; // whose question it shows

    void AddComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    std::string GetTextForLevelSelect() const;

private:
    void AddAcceptButton(ComponentFullButton& buttons);
    void Close();
    void SetAdButton(const char* key, Currency state, bool waits);

    Link<ComponentFullButton> buttonComponent, optionalButtonComponent;
    Link<ComponentMultilineText> levelSelectSubText;
    bool pleaseWaitButtonState = false;
    float pleaseWaitButtonStateTimer = 0.0f;
    int visualLevelSelect = 0;
};

/*
 * Shows one of two faces, chosen by the employee manager's mysteryBoxMode: a single start button,
 * or accept and abort buttons with the manager's output text. The buttons' events arrive in
 * OnEventReceived, which changes the manager and then rebuilds the component. It listens for
 * events only between Show and Hide, so Show refreshes the text to catch up with what it missed.
 */
#include "items/screens/MenuComponentMysteryChest.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "shop/screens/ComponentOffersHeader.h"
#include "ui/toolkit/Toolkit.h"

namespace
{
std::string InfoText()
{
    const EmployeeManager& employees = *Game().employeeManager;
    return employees.mysteryBoxMode ? employees.GetMysteryBoxOutputString() : GetText("MYSTERY_BOX_DESC");
}
}

void MenuComponentMysteryChest::AddComponents()
{
    if (Game().employeeManager->mysteryBoxMode)
        buttons = &AddButtons(2, 38)
                       .AddButton("START_MYSTERY_BOX", GAME_EVENT_ACCEPT_MYSTERY_CHEST)
                       .AddNegativeButton("ABORT", GAME_EVENT_CANCEL_MYSTERY_CHEST);
    else
        buttons = &AddButtons(1, 38).AddButton("FILL_MYSTERY_BOX", GAME_EVENT_START_MYSTERY_CHEST);
    infoText = &AddParagraph(InfoText()).SetPicture("Chests/chest_8_cropped");
    AddOffersHeader(*this, OfferStyle::MYSTERY_BOX, "MYSTERY_BOX", "READY_IN");
}

void MenuComponentMysteryChest::Show()
{
    MenuBaseComponent::Show();
    GameEventManager::instance->Register(this);
    UpdateInfoText(); // training elsewhere may have taken points out of the box
}

void MenuComponentMysteryChest::Hide()
{
    MenuBaseComponent::Hide();
    GameEventManager::instance->Unregister(this);
}

void MenuComponentMysteryChest::UpdateInfoText()
{
    // The new text may need more or fewer lines, so height and positions are worked out again
    // after it is set.
    infoText->SetText(InfoText());
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentMysteryChest::SetFilling(bool filling)
{
    // The mode has to change before the rebuild, because AddComponents picks the buttons and the
    // text by it.
    Game().employeeManager->SetMysteryBoxMode(filling);
    RebuildComponents();
}

void MenuComponentMysteryChest::Accept()
{
    EmployeeManager& employees = *Game().employeeManager;
    // With an input of 0 the mode stays on and nothing is collected; only a note appears for three
    // seconds.
    if (employees.mysteryBoxInputTotal > 0)
    {
        SetFilling(false); // first, because the chest hides the tab
        employees.CollectMysteryBox();
        return;
    }
    const Vector3 place = buttons->sceneObject->ToWorld({ width / 4.0f, 4.0f * spacer, 0.0f });
    if (InfoTouchText* note = InfoTouchText::Open("MYSTERY_BOX_NOT_FILLED", {}, place.x, place.y))
        note->SetAutoTimeout(3.0f);
}

void MenuComponentMysteryChest::OnEventReceived(const GameEvent& event)
{
    EmployeeManager& employees = *Game().employeeManager;
    // A start is ignored while there are still seconds to wait.
    if (event.eventType == GAME_EVENT_START_MYSTERY_CHEST && employees.GetSecondsToMysteryBox() == 0)
        SetFilling(true);
    else if (event.eventType == GAME_EVENT_UPDATE_MYSTERY_CHEST)
        UpdateInfoText();
    else if (event.eventType == GAME_EVENT_ACCEPT_MYSTERY_CHEST)
        Accept();
    else if (event.eventType == GAME_EVENT_CANCEL_MYSTERY_CHEST)
    {
        employees.ResetMysteryBox();
        SetFilling(false);
    }
}

/*
 * Fills the question dialog with a single box and closes it once it is answered. InitComponents
 * picks the box and gives it the dialog, from which AddComponents reads the buttons, texts and
 * picture. The buttons do not act here: they send events, and OnEventReceived watches for the
 * accepting one and for those of the ad request. Closing goes through an event too, which carries
 * the menu's touch depth so that StaticOverlayMenu can tell whether it is meant.
 */
#include "ui/screens/MenuConfirm.h"

#include "buildings/BuildingData.h"
#include "core/LocalizationManager.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/InputRows.h"

#include <algorithm>
#include <cmath>

namespace
{
/// The dialog closes when its own accept event of one of these kinds comes by. The others close it by other means.
constexpr EventType EVENTS_THAT_CLOSE[] = {
    GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM,
    GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID,
    GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE,
    GAME_EVENT_CONFIRM_RESTART_QUEST,
    GAME_EVENT_CONFIRM_FINISH_QUEST,
    GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS,
    GAME_EVENT_START_BUY_TREASURESLOT,
    GAME_EVENT_FINISH_UPGRADE_EMPLOYEE,
    GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM,
    GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM,
    GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE,
    GAME_EVENT_CONFIRM_SET_BOSS,
    GAME_EVENT_CHANGE_LANGUAGE_CONFIRM,
    GAME_EVENT_BUY_OFFER_CONFIRM,
    GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM,
    GAME_EVENT_TOUCH_IMRPOVE_CONFIRM,
    GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID,
    GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID,
    GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT,
    GAME_EVENT_DELETE_ITEMS_CONFIRM,
    GAME_EVENT_DISABLE_PERSONALIZED_ADS_CONFIRM,
    GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM,
    GAME_EVENT_RESET_SUPER_VILLAIN_TIMER_CONFIRM,
    GAME_EVENT_ADD_RELIC_SLOT_CONFIRM,
    GAME_EVENT_START_WORKER_REQUEST_CONFIRM,
    GAME_EVENT_CANCEL_WORKER_REQUEST_CONFIRM,
    GAME_EVENT_COLLECT_WORKER_REWARD_CONFIRM,
    GAME_EVENT_FINISH_WORKER_REQUEST_EARLY_CONFIRM,
};

/// What is deleted, up to which level.
struct DeleteTexts
{
    BuildingGroup group;
    const char *allLevels, *maxLevels;
};
constexpr DeleteTexts DELETE_TEXTS[] = {
    { BuildingGroup::DUNGEON, "DELETE_DUNGEON_ITEMS_ALL_LEVELS_DESC", "DELETE_DUNGEON_ITEMS_MAX_LEVELS_DESC" },
    { BuildingGroup::MONSTER_FARM, "DELETE_MONSTER_ALL_LEVELS_DESC", "DELETE_MONSTER_MAX_LEVELS_DESC" },
};
// The group stays empty because this entry is used only when the search in DELETE_TEXTS finds
// nothing.
constexpr DeleteTexts OTHER_DELETE_TEXTS{ {}, "DELETE_ITEMS_ALL_LEVELS_DESC", "DELETE_ITEMS_MAX_LEVELS_DESC" };
}

void MenuConfirm::InitComponents()
{
    const std::string style = box.empty() ? MenuBaseComponent::MENU_WOODEN_BOX : box;
    // AddComponents, Update and the event handler read the question through dialog, so the box
    // gets it right here in its setup function.
    AddBox<MenuComponentConfirm>(style, [&](MenuComponentConfirm& component) { component.dialog = this; });
}

void MenuComponentConfirm::AddComponents()
{
    const MenuConfirm& ask = *dialog;
    // Without ads optionalButtonComponent stays empty, which is why OnEventReceived tests it
    // before it turns to the ad events.
    if (ask.showAds)
    {
        optionalButtonComponent = &AddButtons();
        optionalButtonComponent->AddPurchaseButton("REWARDED_ADS_BUTTON_TEXT", 0, Currency::CONDITIONAL_ALWAYS_ENABLED,
                                                   GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, ask.acceptObject);
    }
    buttonComponent = &AddButtons(2);
    AddAcceptButton(*buttonComponent);
    // invertDeclineButton changes only the label: in both cases the button sends the closing
    // event, not acceptEvent.
    buttonComponent->AddSecondaryButton(ask.invertDeclineButton ? "ACCEPT" : "ABORT",
                                        GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(ask.touchBaseZ));

    const bool isLight = ask.box == MENU_GOBLIN_BOX || ask.box == MENU_OFFER_BOX;
    const auto addParagraph = [&](const std::string& text) -> ComponentMultilineText& {
        return isLight ? AddParagraph(text, 32.0f, DARK_GREY) : AddParagraph(text);
    };
    if (ask.levelSelectBuilding)
    {
        // Remembers the limit for which the text is made, so that Update can notice a change.
        visualLevelSelect = ask.levelSelectBuilding->deleteBorder;
        levelSelectSubText = &addParagraph(GetTextForLevelSelect());
        AddRow<ComponentLevelSelect>().Create(ask.levelSelectBuilding, RowWidth(), spacer);
    }
    addParagraph(ask.question);
    if (!ask.image.empty())
        AddPicture(ask.image);
    AddHeadline(ask.headline);
}

void MenuComponentConfirm::AddAcceptButton(ComponentFullButton& buttons)
{
    const MenuConfirm& ask = *dialog;
    // An empty text counts before isNegativeAccept: at a price of 50 the button shows the price,
    // at 0 it reads FREE_UPPER_CASE. With a text, the negative button gets no price, while the
    // purchase button gets both.
    if (ask.acceptText.empty() && ask.acceptPrice > 0)
        buttons.AddPriceButton(ask.acceptPrice, ask.acceptCurrency, ask.acceptEvent, ask.acceptObject);
    else if (ask.acceptText.empty())
        buttons.AddButton("FREE_UPPER_CASE", ask.acceptEvent, ask.acceptObject);
    else if (ask.isNegativeAccept)
        buttons.AddNegativeButton(ask.acceptText, ask.acceptEvent, ask.acceptObject);
    else
        buttons.AddPurchaseButton(ask.acceptText, ask.acceptPrice, ask.acceptCurrency, ask.acceptEvent,
                                  ask.acceptObject);
}

std::string MenuComponentConfirm::GetTextForLevelSelect() const
{
    const BuildingData& building = *dialog->levelSelectBuilding;
    // A group that is not in the table gets the general texts. A limit of 0 or less stands for all
    // levels, while 20 is put in for $NUMBER.
    const auto found = std::ranges::find(DELETE_TEXTS, building.bGroup, &DeleteTexts::group);
    const DeleteTexts& texts = found == std::end(DELETE_TEXTS) ? OTHER_DELETE_TEXTS : *found;
    if (building.deleteBorder <= 0)
        return GetText(texts.allLevels);
    return Words(texts.maxLevels, { { "$NUMBER", building.deleteBorder } }).text;
}

void MenuComponentConfirm::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    if (pleaseWaitButtonState)
    {
        pleaseWaitButtonStateTimer += seconds;
        // The alpha swings between 0.6 and 1.0, once in about 3.1 seconds.
        optionalButtonComponent->SetAlpha(0, 0.8f + 0.2f * std::sin(2.0f * pleaseWaitButtonStateTimer));
    }
    const BuildingData* building = dialog ? dialog->levelSelectBuilding.Get() : nullptr;
    // The limit is compared at each step. A new text may wrap into another number of lines, so the
    // height is worked out again.
    if (building && building->deleteBorder != visualLevelSelect)
    {
        visualLevelSelect = building->deleteBorder;
        levelSelectSubText->SetText(GetTextForLevelSelect());
        UpdateHeight();
    }
}

void MenuComponentConfirm::Close()
{
    // The menu compares this value with its own touchBaseZ, so overlays at other depths stay open.
    SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(menuParent->touchBaseZ));
}

void MenuComponentConfirm::SetAdButton(const char* key, Currency state, bool waits)
{
    optionalButtonComponent->SetText(0, GetText(key));
    optionalButtonComponent->SetPrice(0, 0, state);
    pleaseWaitButtonState = waits;
    // The swing in Update starts at 0.8 again, as the sine of 0 is 0.
    pleaseWaitButtonStateTimer = 0.0f;
}

void MenuComponentConfirm::OnEventReceived(const GameEvent& event)
{
    // Kind and object must both match, since an event of the same kind may concern something else.
    if (event.eventType == dialog->acceptEvent && event.eventObject == dialog->acceptObject)
    {
        buttonComponent->Hide(); // one answer only
        // For a kind that is not in the list the buttons are hidden, but the dialog stays until
        // something else closes it.
        if (std::ranges::find(EVENTS_THAT_CLOSE, event.eventType) != std::end(EVENTS_THAT_CLOSE))
            Close();
    }
    if (!optionalButtonComponent)
        return;
    // These are told apart by their kind alone, without a look at the object. Only the reset makes
    // the button usable again; an ad that is over or cannot be had closes the dialog.
    switch (event.eventType)
    {
    case GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD:
        SetAdButton("AD_PLEASE_WAIT", Currency::CONDITIONAL_ALWAYS_DISABLED, true);
        break;
    case GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD:
        SetAdButton("REWARDED_ADS_BUTTON_TEXT", Currency::CONDITIONAL_ALWAYS_ENABLED, false);
        break;
    case GAME_EVENT_REQUEST_REWARDED_ENERGY_AD_NOT_AVAILABLE:
        SetAdButton("AD_NOT_AVAILABLE", Currency::CONDITIONAL_ALWAYS_DISABLED, false);
        Close();
        break;
    case GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD:
        Close();
        break;
    default:
        break;
    }
}

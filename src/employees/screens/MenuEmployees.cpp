/*
 * Fills a scrolling menu with a permanent team list and boxes that come and go. Update compares
 * those boxes with the player data and the employee manager, shrinks the ones whose reason has
 * ended and then tries to add what is due; events shrink a box without waiting for that. The Link
 * to a box guards against a second one, so a new box enters only once its Link is empty.
 */
#include "employees/screens/MenuEmployees.h"

#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/MenuComponentEmployeeList.h"
#include "employees/screens/MenuComponentSuperEmployeeList.h"
#include "items/screens/MenuComponentMysteryChest.h"
#include "quests/QuestManager.h"
#include "shop/screens/MenuComponentSpecialOffer.h"

namespace
{
constexpr const char* FRAME = MenuBaseComponent::MENU_EMPLOYEE_BOX;

/// Santa goes before the super traders.
UniqueOfferType RunningOffer()
{
    const PlayerData& player = *Game().playerData;
    if (player.santaSpecialOfferRunning)
        return UniqueOfferType::SANTA_WINTER_OFFER;
    return player.superTraderOfferRunning ? OfferOfSuperTrader(player.lastSuperTraderOffer) : UniqueOfferType::NONE;
}
}

void MenuEmployees::InitComponents()
{
    employeeList = &AddBox<MenuComponentEmployeeList>(
        { FRAME, true }, [](auto& box) { box.SetEmployeeRange(1, Game().playerData->cityLevel); });
    AddSpecialOfferIfAvailable();
    AddMysteryBoxIfAvailable();
}

void MenuEmployees::AddSpecialOfferIfAvailable()
{
    const UniqueOfferType type = RunningOffer();
    if (specialOffer || type == UniqueOfferType::NONE)
        return;
    specialOffer = &InsertBox<MenuComponentSpecialOffer>(0, FRAME, [&](auto& box) { box.offerType = type; });
}

void MenuEmployees::AddMysteryBoxIfAvailable()
{
    // Index 1 puts it below an offer that is present. An offer that comes later is inserted at 0
    // and pushes it down.
    if (!mysteryBox && Game().playerData->cityLevel >= EmployeeManager::MYSTERY_BOX_MIN_LEVEL)
        mysteryBox = &InsertBox<MenuComponentMysteryChest>(specialOffer ? 1 : 0, FRAME, [](auto&) {});
}

void MenuEmployees::AddSuperEmployeeListIfAvailable()
{
    // After a closing, more than 172800 seconds (48 hours) must pass before the box may return.
    if (superEmployeeList || Game().playerData->cityLevel < QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL ||
        Game().employeeManager->superTradersAvailable <= 0 ||
        PlayerData::SecondsSince(superEmployeeListClosedLastTime) <= OFFER_SHOW_AGAIN_IN)
        return;
    // The team stays last, so with an offer and a mystery box the size is 3 and index 2 lies just
    // above the team.
    const int aboveTeam = static_cast<int>(componentList.size()) - 1;
    superEmployeeList = &InsertBox<MenuComponentSuperEmployeeList>(aboveTeam, FRAME, [](auto&) {});
}

void MenuEmployees::Update(float seconds)
{
    ScrollableMenu::Update(seconds);
    // A switch to another offer shrinks the old box too, as its type no longer matches.
    if (specialOffer && specialOffer->offerType != RunningOffer())
        specialOffer->ShrinkAway();
    if (superEmployeeList && Game().employeeManager->superTradersAvailable <= 0)
        superEmployeeList->ShrinkAway();
    AddSpecialOfferIfAvailable();
    AddMysteryBoxIfAvailable();
    AddSuperEmployeeListIfAvailable();
}

void MenuEmployees::Show()
{
    ScrollableMenu::Show();
    GameEventManager::instance->Register(this);
}

void MenuEmployees::Hide()
{
    ScrollableMenu::Hide();
    GameEventManager::instance->Unregister(this);
}

void MenuEmployees::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_FINISH_BUY_SANTA_WINTER:
    case GAME_EVENT_REMOVE_EMPLOYEE_SPECIAL_OFFER:
    case GAME_EVENT_CLOSE_SPECIAL_OFFER:
        if (specialOffer)
            specialOffer->ShrinkAway();
        break;
    case GAME_EVENT_CLOSE_SUPER_TRADER_LIST:
    case GAME_EVENT_REMOVE_SUPER_TRADER_LIST:
        if (!superEmployeeList)
            break;
        // Without this time, Update would add the box again once its Link is empty, while traders
        // are still available.
        superEmployeeListClosedLastTime = GameManager::Now();
        superEmployeeList->ShrinkAway();
        break;
    default:
        break;
    }
}

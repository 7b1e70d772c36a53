/*
 * Decides which boxes the shop tab holds. InitComponents builds them from the tutorial, the city
 * level, the VIP points and the running offers; later events add boxes at two level-ups and shrink
 * the special offer or the season shop away. The links to the optional boxes are shared by both
 * phases: a set link means that there is such a box to count, replace or remove.
 */
#include "shop/screens/MenuShop.h"

#include "core/GameManager.h"
#include "shop/screens/MenuComponentDiamonds.h"
#include "shop/screens/MenuComponentOffers.h"
#include "shop/screens/MenuComponentSpecialOffer.h"
#include "shop/screens/MenuComponentVIP.h"
#include "tutorial/TutorialManager.h"

namespace
{
constexpr int OFFERS_LEVEL = PlayerData::FIRST_LEVEL_AFTER_TUTORIAL, AD_OFFERS_LEVEL = 6, VIP_LEVEL = 7;
constexpr int POINTS_FOR_EARLY_VIP = 50;

BoxStyle Wood()
{
    return { MenuBaseComponent::MENU_WOODEN_BOX, true };
}
}

void MenuShop::InitComponents()
{
    // Comes before the early return, so that a shop with just diamonds and a spoiler still hears
    // of the level-up that fills it.
    GameEventManager::instance->Register(this);
    AddBox<MenuComponentDiamonds>(Wood());
    if (!Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
        return AddSpoiler("YOUR_OFFERS", "SHOP_STARTS_AT_LEVEL_4");

    const PlayerData& player = *Game().playerData;
    if (player.uniqueSpecialOfferRunning)
        AddSpecialOffer(1, player.uniqueSpecialOfferSelection);
    AddAdOffers();
    // At level 5, 50 points bring the box and 49 do not; from level 7 the points no longer matter.
    if (player.cityLevel >= VIP_LEVEL || player.vipPoints >= POINTS_FOR_EARLY_VIP)
        vipObject = &AddBox<MenuComponentVIP>(MenuBaseComponent::MENU_VIP_BOX);
    // Has to follow the blocks that set the two links, since they are counted: the position is 3
    // with both boxes and 1, behind the diamonds, with neither.
    if (player.seasonRunning)
        AddSeasonShop(1 + (specialOffer ? 1 : 0) + (vipObject ? 1 : 0));
    AddBox<MenuComponentOffers>(Wood());
}

void MenuShop::AddSpecialOffer(int position, UniqueOfferType offer)
{
    specialOffer = &InsertBox<MenuComponentSpecialOffer>(position, MenuBaseComponent::MENU_OFFER_BOX,
                                                         [&](auto& box) { box.offerType = offer; });
}

void MenuShop::AddSeasonShop(int position)
{
    seasonShop = &InsertBox<MenuComponentSeasonOffers>(position, MenuBaseComponent::MENU_WOODEN_BOX, [](auto&) {});
}

void MenuShop::AddSpoiler(const char* headline, const char* text)
{
    spoilerObject = &AddBox<MenuComponentOfferSpoiler>(MenuBaseComponent::MENU_WOODEN_BOX,
                                                       [&](auto& box) { box.SetInfo(headline, text); });
}

void MenuShop::AddAdOffers()
{
    if (Game().edition.USE_VOSSIK_AS_CURRENCY)
        return;
    if (Game().playerData->cityLevel >= AD_OFFERS_LEVEL)
        AddBox<MenuComponentAdOffers>(Wood());
    else
        AddSpoiler("MORE_OFFERS", "MORE_OFFERS_AT_LEVEL_6");
}

void MenuShop::OnLevelUp(int level)
{
    if (level != OFFERS_LEVEL && level != AD_OFFERS_LEVEL)
        return;
    // Goes first, because AddAdOffers may put the next spoiler into the same link. Reaching
    // OFFERS_LEVEL below level 6 thus swaps one spoiler for another, and level 6 swaps that for
    // the ad offers.
    if (spoilerObject)
        RemoveComponent(spoilerObject->sceneObject);
    // The searches for existing boxes keep a level-up from adding a second one.
    if (level == OFFERS_LEVEL && !contentHolder->GetInChildren<MenuComponentOffers>())
        AddBox<MenuComponentOffers>(Wood());
    if (!contentHolder->GetInChildren<MenuComponentAdOffers>())
        AddAdOffers();
}

void MenuShop::OnEventReceived(const GameEvent& event)
{
    const EventType type = event.eventType;
    if (type == GAME_EVENT_LEVEL_UP)
        OnLevelUp(Game().playerData->cityLevel);
    else if (seasonShop && type == GAME_EVENT_SEASON_SHOP_TIME_OUT)
        seasonShop->ShrinkAway();
    else if (specialOffer && (type == GAME_EVENT_SPECIAL_OFFER_TIME_OUT || type == GAME_EVENT_FINISH_BUY_TREASURESLOT ||
                              specialOffer->IsBoughtBy(event)))
        specialOffer->ShrinkAway();
}

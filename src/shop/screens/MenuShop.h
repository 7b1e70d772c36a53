#pragma once

#include "core/player/Offer.h"
#include "ui/toolkit/BaseMenu.h"

class MenuComponentSpecialOffer;

/// The shop tab. It decides which boxes there are and in which order; what starts while it is open shows the next time.
class MenuShop : public ScrollableMenu, public GameEventReceiver
{
public:
    void InitComponents() override;
    void OnEventReceived(const GameEvent& event) override;

    Link<MenuComponentSpecialOffer> specialOffer;
    Link<MenuBaseComponent> seasonShop, vipObject, spoilerObject;

private:
    void AddSpecialOffer(int position, UniqueOfferType offer);
    void AddSeasonShop(int position);
    void AddSpoiler(const char* headline, const char* text);
    /// Or the word that they come later; nothing in an edition without videos.
    void AddAdOffers();
    void OnLevelUp(int level);
};

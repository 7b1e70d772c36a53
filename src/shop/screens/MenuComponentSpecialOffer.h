#pragma once

#include "core/player/Offer.h"
#include "ui/toolkit/MenuBaseComponent.h"

/// The box that shows one offer for real money. Its menu says which, and takes the box away again:
///
///     auto& panel = InsertBox<MenuComponentSpecialOffer>(1, MenuBaseComponent::MENU_OFFER_BOX,
///                                                        [&](auto& box) { box.offerType = type; });
///     panel.ShrinkAway();
class MenuComponentSpecialOffer : public MenuBaseComponent
{
public:
    UniqueOfferType offerType = UniqueOfferType::NONE;

    /// Whether the event says that the panel's offer has been bought.
    bool IsBoughtBy(const GameEvent& event) const;

    void AddComponents() override;
    /// In the statue's menu it becomes the statue's offer of now.
    void UpdateComponents() override;
};

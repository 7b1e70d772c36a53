#pragma once

#include "core/player/Offer.h"
#include "shop/screens/ShopTile.h"

/// The tile of one offer: its goods with a price, a mystery until a video has been watched, or a word of thanks. For
/// an offer that has changed in any other way, its box makes a new tile.
class ItemOffers : public ShopTile
{
public:
    /// It grows from that scale to its full size.
    void Create(Offer& shown, float startScale);
    /// The mystery turns over and shows the goods.
    void StartToggleAd();
    void ToggleAdWaitState(bool waiting);
    /// Shrinks to nothing.
    void SetScaleDown() { scaleDown = true; }
    void OnStep(float seconds) override;

    Ref<Offer> offer;
    std::string headerString;
    bool adMode = false;

private:
    void BuildFace();
    void AddThanks();
    void AddMystery();
    void AddGoods();
    void AddBadge();
    void AddPrice(bool isForSale);
    void UpdateMystery(float seconds);
    void ShowWayToUncover();

    Link<SceneObject> holder, face; // the holder stands in the middle, to be scaled
    Link<SceneObject> badge, spinner;
    Link<ToggleSpritePrefab> mysteryIcon;
    Link<PurchaseDefaultButton> adButton;
    Link<TextRenderer> adText;
    float itemScale = 1.0f, flip = 1.0f; // of both sides, and of the width alone
    float badgeScale = 0.0f;
    double age = 0.0;
    bool scaleDown = false, fadeOut = false, visualSkipAd = false;
};

#pragma once

#include "core/player/PlayerData.h"
#include "shop/screens/ItemOffers.h"

/// A box that shows one of the player's lists of offers as tiles, and follows it when offers are bought or replaced.
class OfferBox : public MenuBaseComponent, public GameEventReceiver
{
public:
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    /// Null for an empty slot.
    ItemOffers* TileAt(int slot) const;

protected:
    struct List
    {
        std::vector<Ref<Offer>> PlayerData::*offers;
        EventType bought, replaced, renewed; // of one offer, of one slot, of all
    };
    explicit OfferBox(const List& list) : list(list) {}

    void AddOffers(int slots);
    /// A tap beside the button of an offer that is still to be had.
    virtual void Explain(const ItemOffers& tile);

private:
    void PutTile(int slot, float startScale);
    void PutAllTiles(float startScale);
    void ShrinkTile(int slot);
    void BurstDiamonds(const Offer& offer);

    const List list;
    Link<ComponentBaseItemList> grid;
    int replaceItems = -1;     // tiles that a renewal still has to take away; -1 without one
    float replaceCount = 0.0f; // seconds until its next move
};

/*
 * Keeps a grid of tiles in step with one of the player's lists of offers, where the slot number is
 * the index in both. Single purchases and replacements swap one tile at once through PutTile. A
 * renewal of the whole list runs over time: OnEventReceived starts it, and Update takes the tiles
 * away by means of replaceItems and replaceCount before it fills the grid again.
 */
#include "shop/screens/OfferBox.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"

namespace
{
constexpr float RENEWAL_STEP = 0.15f;
}

void OfferBox::AddOffers(int slots)
{
    grid = &AddGrid(ShopTile::WIDTH, ShopTile::HEIGHT, slots, "");
    PutAllTiles(1.0f);
}

ItemOffers* OfferBox::TileAt(int slot) const
{
    const SceneObject* tile = grid && slot >= 0 && slot < grid->CellCount() ? grid->GetItem(slot) : nullptr;
    return tile ? tile->Get<ItemOffers>() : nullptr;
}

void OfferBox::PutTile(int slot, float startScale)
{
    const std::vector<Ref<Offer>>& offers = (*Game().playerData).*list.offers;
    // Also catches the -1 that stands for an event without a slot number.
    if (slot < 0 || slot >= grid->CellCount())
        return;
    // The cell is cleared before the list is checked, so a slot beyond its end stays empty: with 6
    // cells and 4 offers, slots 4 and 5.
    grid->RemoveItem(slot, false, 0.0f);
    if (slot >= std::ssize(offers))
        return;
    ItemOffers& tile = EmptyAt(grid->sceneObject, {})->Add<ItemOffers>();
    tile.StandIn(*grid);
    tile.Create(*offers[slot], startScale);
    grid->AddItem(tile.sceneObject, slot);
}

void OfferBox::PutAllTiles(float startScale)
{
    for (int slot = 0; slot < grid->CellCount(); ++slot)
        PutTile(slot, startScale);
}

/// The old tiles go one by one from the last, and the new ones grow in together.
void OfferBox::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // The countdown comes last in the test, so it runs only during a renewal.
    if (!grid || replaceItems < 0 || (replaceCount -= seconds) > 0.0f)
        return;
    // Two cells take three waits: tile 1 goes, tile 0 goes, then the count drops to -1, which
    // fills the grid and ends the renewal.
    if (--replaceItems < 0)
        return PutAllTiles(0.0f);
    grid->RemoveItem(replaceItems, false, 0.0f);
    ShrinkTile(replaceItems - 1);
}

void OfferBox::ShrinkTile(int slot)
{
    // Set even when the slot is empty, so that gaps keep the same rhythm.
    replaceCount = RENEWAL_STEP;
    if (ItemOffers* tile = TileAt(slot))
        tile->SetScaleDown();
}

void OfferBox::OnEventReceived(const GameEvent& event)
{
    if (!grid)
        return;
    const Offer* offer = event.Payload<Offer>();
    // During a renewal single changes are skipped, since PutAllTiles reads the whole list again at
    // its end.
    const bool isRenewing = replaceItems >= 0;
    if (event.eventType == list.renewed)
    {
        replaceItems = grid->CellCount();
        ShrinkTile(replaceItems - 1);
    }
    else if (event.eventType == list.replaced && !isRenewing)
        PutTile(Unbox<int>(event.eventObject, -1), 0.0f);
    else if (event.eventType == list.bought && offer && !isRenewing)
        PutTile(offer->offerSlot, 0.0f);
    else if (event.eventType == GAME_EVENT_BUY_OFFER_FINISH && offer)
        BurstDiamonds(*offer);
}

void OfferBox::BurstDiamonds(const Offer& offer)
{
    const ItemOffers* tile = TileAt(offer.offerSlot);
    // Another list can have an offer with the same slot number, so the tile must show this very
    // offer.
    if (tile && tile->offer == &offer && offer.offerType == OfferType::OFFER_TYPE_DIAMONDS && !offer.isSeasonOffer)
        DiamondBurstAt(tile->sceneObject, { ShopTile::WIDTH / 2.0f, 0.9f * ShopTile::HEIGHT }, offer.offerSize);
}

void OfferBox::OnObjectClicked(SceneObject* tile)
{
    if (const ItemOffers* tapped = tile->Get<ItemOffers>(); !tapped->offer->purchased)
        Explain(*tapped);
}

void OfferBox::Explain(const ItemOffers& tile)
{
    const Offer& offer = *tile.offer;
    const std::string discount =
        " <nobr>(" + std::to_string(offer.specialOfferDiscount) + "% " + GetText("REDUCED") + ")</nobr>";
    if (tile.adMode)
        tile.Explain("YOUR_FREE_OFFERS_UNKNOWN_DESC", {});
    else
        tile.Explain(tile.headerString + (offer.isSpecialOffer ? discount : ""), DescribeOffer(offer));
}

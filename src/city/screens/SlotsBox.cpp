/*
 * Fills a grid with a cell for each owned slot and keeps the plus behind them up to date. Derived
 * boxes say through GetSlots which slots are meant; its `owned` is a reference, so BuySlot raises
 * the building's own count. Events drive the rest: the buy event buys, and a voucher or a level-up
 * refreshes the plus.
 */
#include "city/screens/SlotsBox.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "heroes/screens/AttackFX.h"
#include "items/screens/ItemInventoryItem.h"

namespace
{
constexpr float ITEM_SIZE = 140.0f;
}

void SlotsBox::AddSlotGrid()
{
    itemListComponent = &AddGrid(ITEM_SIZE, ITEM_SIZE);
}

void SlotsBox::UpdateComponents()
{
    const float itemSize = ItemTileSize(ITEM_SIZE);
    const int variation = buildingData->IsDungeon() ? 1 : 0;
    SetVariation(variation);
    // The grid serves one building after another, so the old cells go before the new ones are
    // made.
    itemListComponent->RemoveAllSlots();
    itemListComponent->Create(this, RowWidth(), itemSize, itemSize, spacer, GetSlots().owned, scale,
                              { "shop_square_item_128", "shop_square_item_dungeon_128" }, variation);
    AddBuyCell();
}

void SlotsBox::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    if (height == targetHeight)
        itemListComponent->UpdateFontColor(seconds);
}

bool SlotsBox::IsOpen() const
{
    return !hideMe && buildingData && Game().IsMenuForgeActive(buildingData);
}

SlotsBox::Offer SlotsBox::NextSlot(const Slots& slots) const
{
    const bool hasVoucher = (*Game().playerData.*slots.hasVoucher)(buildingData->bType);
    // `owned` is also the index of the next slot, as slots count from zero: with 3 owned,
    // prices[3] belongs to the fourth. Callers must make sure that `owned` is below `most`.
    const int listPrice = slots.prices[slots.owned];
    return { .level = slots.levels[slots.owned],
             .listPrice = listPrice,
             .price = hasVoucher ? 0 : listPrice,
             .hasVoucher = hasVoucher };
}

void SlotsBox::AddBuyCell()
{
    const Slots slots = GetSlots();
    if (slots.owned >= slots.most)
        return;
    const Offer offer = NextSlot(slots);
    itemListComponent->AddAdditionalItemSlot(slots.buyEvent, offer.level, offer.price, offer.listPrice);
}

void SlotsBox::BuySlot()
{
    const Slots slots = GetSlots();
    const Offer offer = NextSlot(slots);
    // A voucher skips both the level and the gold. Pay comes last in the condition, so that a
    // level that is too low costs nothing.
    if (offer.hasVoucher)
        (*Game().playerData.*slots.removeVoucher)(buildingData->bType, 1);
    else if (buildingData->level < offer.level || !Pay(Currency::GOLD, offer.price))
        return;

    // The XP goes by the list price, also when a voucher has made the price 0.
    itemListComponent->RemoveAdditionalItemSlot(true, buildingData->GainXPOfPurchase(offer.listPrice));
    ++slots.owned;
    // Reads the slots anew and so must follow the increase.
    AddBuyCell();
    OnSlotBought();
    UpdateHeight();
    UpdateBasePositions();
    PlaySFX(SFX::KACHING_2);
}

void SlotsBox::AnchorAttack(const GameEvent& event) const
{
    auto* effect = event.OptPayload<AttackFX>();
    SceneObject* tile = FindTile(event.eventObject);
    if (!effect || !tile)
        return;
    if (event.eventType == GAME_EVENT_ATTACK_SOURCE_REQUEST)
        effect->SetSourceObject(tile);
    else
        effect->SetTargetObject(tile);
}

void SlotsBox::OnEventReceived(const GameEvent& event)
{
    if (hideMe || !buildingData)
        return;
    const EventType type = event.eventType;
    // Comes before the check for a full set, since attacks also concern boxes without a plus.
    if (type == GAME_EVENT_ATTACK_SOURCE_REQUEST || type == GAME_EVENT_ATTACK_TARGET_REQUEST)
        return AnchorAttack(event);

    const Slots slots = GetSlots();
    if (slots.owned >= slots.most)
        return;
    if (type == slots.buyEvent)
        BuySlot();
    else if (type == slots.voucherEvent || type == GAME_EVENT_VISUAL_HOUSE_LVL_UP)
    {
        const Offer offer = NextSlot(slots);
        itemListComponent->UpdateAdditionalItemSlot(offer.level, offer.price, offer.listPrice);
    }
}

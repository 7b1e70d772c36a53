#pragma once

#include "buildings/BuildingData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

#include <span>

class PlayerData;

/// A box of the building menu whose grid has a cell for each slot that the building owns, of goods or of customers, and
/// a plus that buys one more. In a dungeon it is of stone.
class SlotsBox : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<ComponentBaseItemList> itemListComponent;

protected:
    /// The slots of one kind in the building that is shown.
    struct Slots
    {
        int& owned;
        int most;
        std::span<const int> levels, prices; // of slot n
        EventType buyEvent, voucherEvent;
        bool (PlayerData::*hasVoucher)(BuildingType) const;
        void (PlayerData::*removeVoucher)(BuildingType, int);
    };

    virtual Slots GetSlots() const = 0;
    virtual void OnSlotBought() = 0;
    /// The tile that shows that record, or null.
    virtual SceneObject* FindTile(const Object* record) const = 0;

    /// The bottom row.
    void AddSlotGrid();
    /// The player has it before their eyes.
    bool IsOpen() const;

    template <class Tile>
    SceneObject* FindTileOf(const Object* record) const
    {
        for (const ComponentBaseItemList::BaseItemStruct& cell : itemListComponent->itemList)
            if (cell.item && cell.item->Get<Tile>()->Record() == record)
                return cell.item;
        return nullptr;
    }

private:
    struct Offer
    {
        int level = 0, listPrice = 0, price = 0;
        bool hasVoucher = false;
    };

    Offer NextSlot(const Slots& slots) const;
    void AddBuyCell();
    void BuySlot();
    void AnchorAttack(const GameEvent& event) const;
};

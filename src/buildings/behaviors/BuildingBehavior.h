#pragma once

#include "engine/Object.h"

#include <string>

class BuildingData;
class EmployeeData;
class HeroData;
class InventoryItemData;
enum class InventoryItem : int;

/// What a building does. The base serves the customers one at a time, lets the staff produce and clears away what is
/// used up; shops, producers, dungeons and the statue differ from it in the operations they override.
class BuildingBehavior : public Object
{
public:
    static constexpr float STACK_SIZE_PENALTY = 0.001f; // score lost for each item of a stack

    BuildingData* parent = nullptr; // the building that encloses this behaviour

    /// Writes the catalogue row and the specials into the building; runs again after every load.
    virtual void Init();
    virtual int GetMaxEmployeeSlots() const;
    virtual void Update(float seconds);
    /// Half-way through the service; true when the hero leaves after it.
    virtual bool ServiceCustomer(HeroData* hero);
    virtual void AddItem(InventoryItemData* item);
    virtual void InsertItem(InventoryItemData* item, int position);
    virtual void RemoveItem(InventoryItemData* item);
    /// Where in the inventory lies what the hero would take, or -1.
    virtual int GetBestItemPosition(HeroData* hero);
    /// How well the building meets the hero's needs now.
    virtual float GetValueForHero(HeroData* hero);
    virtual std::string GetInventoryUseDescription() const;
    /// What the sign over the building says of its goods: 0 nothing, 1 that they run low, 2 that there are none.
    virtual int GetWarning() const { return 0; }
    /// The hero's reaction to not being served.
    virtual void SetNegativeEffect(HeroData* hero, bool buildingFull);

    /// 1 for a ready item of the kind, 0.5 for one that is still being made, else 0.
    float HasItem(InventoryItem kind) const;
    static float GetCantAffordPenalty(int heroGold, const InventoryItemData& item);

private:
    void ServeCustomers(float seconds);
    void PickCustomer();
    void FinishService();
    void SendRejectedAway();
    void Produce(float seconds);
    void StartProduction(EmployeeData* employee, InventoryItemData* item);
    void ReplaceWorstItem(EmployeeData& employee);
    void CleanUp();

    float worstItemCooldownCheck = 0.0f; // seconds until the royal dragon may replace the next weak item
};

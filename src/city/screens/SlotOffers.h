#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class PurchaseDefaultButton;

// The rows that offer what a building doesn't have yet. They never change; their box replaces them:
//
//     AddRow<ComponentAvailableNow>().CreateEmployeeAvailableGoldPurchase(*buildingData, slot);

/// A place that can be bought now: a plus to tap, and the price and what it brings beside it. The plus sends its event
/// with the building and the boxed slot; whoever handles that pays.
class ComponentAvailableNow : public BaseComponent
{
public:
    static constexpr float HEIGHT = 168.0f;

    /// GAME_EVENT_ADD_SPECIAL
    void CreateSpecialAvailable(BuildingData& building, int slot);
    /// GAME_EVENT_ADD_EMPLOYEE_SLOT
    void CreateEmployeeAvailableGoldPurchase(BuildingData& building, int slot);
    /// GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START
    void CreateEmployeeAvailableDiamondPurchase(BuildingData& castle, int slot);

    float GetHeight() override { return HEIGHT; }
    void Dispose() override;
    void Show() override;
    void Hide() override;

    Link<PurchaseDefaultButton> purchaseButton;
    int price = 0;
    Currency currency = Currency::NONE;

private:
    void Create(EventType event, BuildingData& building, int slot, const Words& info, int cost, Currency paidIn);
    void AddPlus(BuildingData& building);
    void AddTexts(const Words& info);
};

/// A thin line for a place that opens at a later level of the building.
class ComponentAvailableSoon : public BaseComponent
{
public:
    static constexpr float HEIGHT = 48.0f;

    void CreateSpecialTeaser(const BuildingData& building, int slot);
    void CreateEmployeeTeaser(const BuildingData& building, int slot);

    float GetHeight() override { return HEIGHT; }

    int availableAtLevel = 0;

private:
    void Create(const std::string& place, int level);
};

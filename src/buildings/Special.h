#pragma once

#include "buildings/SpecialStyle.h"
#include "engine/Object.h"
#include "items/InventoryItem.h"

#include <string>
#include <vector>

class BuildingData;
class InventoryItemData;
class Special;

/// One effect of a special: what it does, how much, and to which kinds of item.
class SpecialFunction : public Object
{
public:
    std::string description;
    SpecialStyle style = SpecialStyle::NONE;
    Special* parent = nullptr; // encloses this function
    float value = 0.0f;
    std::string iconGfx;                  // path below "GFX/"
    std::vector<InventoryItem> itemArray; // empty: every kind

    void Create(Special* owner, std::string text, SpecialStyle newStyle, float newValue,
                std::vector<InventoryItem> items, std::string icon);
    bool HasItem(const InventoryItemData* item) const;
    void OnPurchased();
    void OnSelect();
    void OnDeselect();
    /// Offers the button over the building that fires a timed event.
    void OnActivate();
    void ModifyProductionItem(InventoryItemData* item) const;
    float ModifyValueBySpecial(SpecialStyle asked, const InventoryItemData* item, float amount) const;
};

/// One of a building's five upgrades. Once bought, exactly one of its functions is selected and acts.
class Special : public Object
{
public:
    BuildingData* buildingData = nullptr; // encloses this special
    bool purchased = false;
    int selected = -1; // index of the selected function, -1 before the purchase
    std::string name;
    std::string additionalDescription; // shown for a special with several functions before it is bought
    std::vector<Ref<SpecialFunction>> specialFunctions;

    void Create(BuildingData* building, std::string newName, std::string description);
    void AddFunction(std::string description, SpecialStyle style, float value, std::vector<InventoryItem> items,
                     std::string icon);
    SpecialFunction* GetSelected() const;
    std::string GetName() const;
    std::string GetDescription() const;
    std::string GetIconFileString() const;
    /// Once only: a special that is bought already stays as it is.
    void OnPurchased();
    void OnSelect(int position);
    void Toggle();
    void OnActivate();
    void ModifyProductionItem(InventoryItemData* item) const;
    float ModifyValueBySpecial(SpecialStyle style, const InventoryItemData* item, float value) const;
};

/// How many sales or fights are still to come until the building's event can be fired again.
std::string DescribeSpecialCooldown(const BuildingData& building);

#pragma once

#include "engine/SavedFields.h"
#include "items/InventoryItem.h"

#include <string>

class BuildingData;
class EmployeeData;

/// One stack of one kind of item at one level: goods, services, monsters, loot, relics.
class InventoryItemData : public Object
{
public:
    InventoryItemData();
    ~InventoryItemData() override;

    /// Fills an empty record. A negative bonus stack means a preview: no extra units at all.
    void Create(InventoryItem kind, EmployeeData* producer, int itemLevel, int salePrice, int id, int bonusStack);
    /// After loading: what isn't saved comes back from kind and level.
    void CompleteData();
    /// Seconds at normal speed; with 0 the item is ready.
    void SetProductionTime(float seconds);
    void SetFocusMarker() { focusMarkerCount = 2; }

    bool IsRelic() const { return ::IsRelic(inventoryItem); }
    bool IsSuperVillain() const { return ::IsSuperVillain(inventoryItem); }
    bool IsPlant() const { return ::IsPlant(inventoryItem); }
    bool IsBoss() const { return ::IsBoss(inventoryItem); }
    bool IsMonster() const { return ::IsMonster(inventoryItem); }
    bool IsLoot() const { return ::IsLoot(inventoryItem); }
    /// Percent.
    int GetPlantChance() const { return PlantChance(level); }
    static int PlantChance(int itemLevel);

    /// Experience or points of a base value at a level.
    static int GetAPForLevel(int ap, int itemLevel);
    static int GetBossAPForLevel(int ap, int itemLevel);
    static int GetBasePrice(InventoryItem kind);
    static int GetPriceForLevel(InventoryItem kind, int itemLevel);

    /// One frame of production by its employee.
    void UpdateProduction(float seconds);
    /// 1 is normal speed.
    float GetProductionSpeedModifier() const;
    /// Seconds still to go at the current speed.
    float GetProductionTime() const;
    static int GetUnicornFoodProductionTime(const EmployeeData& employee);

    std::string GetItemName() const;
    std::string GetItemDescription() const;

    // --- Saved, in this order ---

    // id of the stack, given by the creator (the building manager's item counter; previews pass 0 or -1)
    int uniqueID = 0;
    InventoryItem inventoryItem = {}; // kind
    int producedByUniqueID = -1;      // id of producedBy
    int producedInUniqueID = -1;      // id of producedIn
    int currentLocationUniqueID = -1; // id of currentLocation
    int level = 0;                    // item level; for relics the relic level 1..6
    // production seconds still to go at speed 1; the largest finite single-precision value (3.4028235e38) while no
    // production was set
    float productionTime = 0.0f;
    bool isReady = false;           // finished and usable (in stock)
    bool inProduction = false;      // being made by its employee right now
    bool inProductionQueue = false; // waiting in its building's production queue
    bool deleteMe = false;          // to be removed by its owner at the next pass
    int stackSize = 0;              // units in the stack
    bool isNew = false;             // shown with the new-item mark
    float monsterHP = 0.0f;         // current hit points of a monster
    // experience value of defeating it (a whole number); the dungeon derives the hero's XP and the building's points
    // from it
    float monsterXP = 0.0f;
    float monsterDamage = 0.0f;                     // damage per hit
    MonsterSpecialEffect monsterSpecialDamage = {}; // effect inflicted
    float monsterSpecialDamageChance = 0.0f; // chance of the effect (see the monster table: 0.4, 0.6, 0.68, 1 or 5)
    int monsterKills = 0;                    // heroes this monster has defeated
    float lootAP = 0.0f;                     // point value of finding this loot
    // marked for reproduction: when the ready stack leaves its building, the producer makes a new one
    bool reproduceMe = false;
    bool selected = false; // relic chosen as active

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    // employee who made it (none for monsters from the pool, villains, relics, previews)
    Link<EmployeeData> producedBy;
    Link<BuildingData> producedIn;      // building where it was made
    Link<BuildingData> currentLocation; // building whose inventory holds it now
    int price = 0;                      // sale price of one unit
    std::string imageFileName;          // sprite path of the icon
    bool deletedByUser = false;         // removed by the player's action (used by the owner when it removes the stack)
    float monsterMaxHP = 0.0f;          // hit points at full health
    float destructionChance = 0.0f;     // breaking chance of a cursed weapon or armour, handed to the hero who buys it
    // chance, handed to the hero who buys it, that a later fight raises the hero's drink need
    float drinkNeedChance = 0.0f;
    bool reproduceByDragon = false;   // made anew once, for the royal dragon
    bool requestVisualUpdate = false; // the item tile showing it redraws once and clears the flag
    int focusMarkerCount = 0;         // pulses of the focus marker still to show on its tile
};

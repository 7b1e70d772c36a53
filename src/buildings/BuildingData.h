#pragma once

#include "buildings/BuildingType.h"
#include "city/MenuElements.h"
#include "engine/SavedFields.h"
#include "items/InventoryItem.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class BuildingBehavior;
class Building;
class EmployeeData;
class HeroData;
class InventoryItemData;
class Special;

/// One building of the city, or one empty plot. Its behaviour and specials are rebuilt from the catalogue; the scene
/// object exists while the building stands on the map.
class BuildingData : public Object
{
public:
    BuildingData();
    ~BuildingData() override;

    // --- Saved, in this order ---

    int uniqueID = 0;                                  // unique id of the building; links to it are saved as this id
    BuildingGroup bGroup = {};                         // group of the type
    BuildingType bType = {};                           // type; selects the behaviour
    int cachedGold = 0;                                // sale gold waiting in the building until the player taps it
    int level = 0;                                     // building level, from 1
    int levelXP = 0;                                   // XP gathered within the current level
    int minLevelPrio = 0;                              // order among empty slots of equal minLevel
    int inventorySlotsSize = 0;                        // inventory slots owned (starts 2)
    int customerSlotsSize = 0;                         // customer slots owned (starts 2)
    int employeeSlotsSize = 0;                         // employee slots owned (starts 1)
    int reproductionSlots = 0;                         // reproduction slots earned by levels and specials
    int reproductionSlotsUsed = 0;                     // items currently marked for reproduction (recounted on load)
    bool hasReproductionSlotUsed = false;              // set once the player has used a reproduction slot
    std::vector<int> customersUniqueID;                // ids of customers (filled before saving)
    std::vector<int> rejectedUniqueID;                 // ids of rejected
    int currentCustomerUniqueID = -1;                  // its id, -1 for none
    int maxCustomers = 0;                              // written to the save, read by no operation (always 0)
    int superVillainID = 0;                            // its id
    bool hasSuperVillain = false;                      // a super villain is inside
    std::vector<int> employeesUniqueIDs;               // employee id per slot, -1 for an empty slot
    std::vector<Ref<InventoryItemData>> inventoryList; // the building's items in slot order
    std::array<bool, 5> specialPurchased = {};         // special n bought
    std::array<int, 5> specialFunctionSelected = {};   // chosen function of special n
    int specialFunctionCooldown = 0;                   // sales or fights left before an event special can fire again
    int specialFunctionMaxCooldown = 0;                // cooldown of the building's event special
    // boxes of the building menu in order (rebuilt by the catalogue row on load)
    std::vector<MenuElements> menuElementList;
    float currentServiceTime = 0.0f;                 // service countdown
    bool inService = false;                          // a customer is being served
    float currentServiceMoneyBonus = 0.0f;           // sale gold bonus as a fraction
    float currentServiceCustomerSpeedBonus = 0.0f;   // service speed bonus as a fraction
    float currentServiceProductionSpeedBonus = 0.0f; // production speed bonus as a fraction
    bool noServiceDone = false;                      // the last service found nothing to sell
    int noServiceCounter = 0;                        // failed services since the last sale
    bool serviceTried = false;                       // the current customer has been served
    bool startedVisualRemoveCustomer = false;        // the leave countdown of the current customer has started
    bool isProducing = false;                        // some employee produced in the last frame
    float productionTimeMultiplier = 0.0f;           // the row's production time multiplier (reset by the row on load)
    bool isStored = false;                           // taken off the map
    bool isClosed = false;                           // closed by the player
    int bossCount = 0;                               // boss items in a dungeon
    float positionX = 0.0f;                          // tile column
    float positionY = 0.0f;                          // tile row
    float offsetY = 0.0f;                            // vertical sprite offset of the row
    int buildingSlotID = 0;                          // id of the map slot it stands on
    float lastScrollPositionY = 0.0f;                // scroll position of its building menu
    int combatHeroDataUniqueID = -1;                 // its id
    int combatMonsterDataUniqueID = -1;              // its id
    int combatLootDataUniqueID = -1;                 // its id
    bool monsterKilled = false;                      // outcome flags of the current fight
    bool monsterAttacked = false;
    bool monsterLooted = false;
    bool heroDown = false;
    bool heroLostWeapon = false;
    bool heroLostArmor = false;
    bool heroNeedsTemple = false;
    bool heroHasLevelUp = false;
    bool heroHasThirst = false;
    bool heroHasHunger = false;
    bool heroHasPotionNeed = false;
    int combatCounter = 0;      // fights of the current customer (reset when a customer is taken)
    float combatTimer = 0.0f;   // fight phase timer
    float maxCombatTime = 0.0f; // fight length
    int damageTaken = 0;        // damage the hero took
    int damageMade = 0;         // damage the hero made
    int combatPhase = 0;        // fight phase 0..5
    bool mimicCombat = false;   // the fight is against a mimic chest
    int automoveFlags = 0;      // bit set of AUTO_MOVE_DUNGEON1 to AUTO_MOVE_DUNGEON4: dungeons this producer supplies
    int deleteBorder = 0;       // level limit of the delete-all action of the inventory

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<Building> building;               // the building object on the map; none while stored
    int minLevel = 0;                      // city level that unlocks the type (catalogue row)
    int purchasePrice = 0;                 // gold price to build (catalogue)
    float priceMultiplier = 0.0f;          // the row's price multiplier
    float levelUpValue = 0.0f;             // player XP per reached level, times the new level
    float goldToPlayerXPMultiplier = 0.0f; // building XP granted per gold spent on slots and specials
    int inventorySlotsSizeMax = 0;         // 20
    int customerSlotsSizeMax = 0;          // 10
    int specialSlotsSizeMax = 0;           // 5
    std::array<int, 20> inventorySlotsAvailableLevelLookUp = {}; // building level needed to buy inventory slot n
    std::array<int, 12> customerSlotsAvailableLevelLookUp = {};  // building level needed to buy customer slot n
    std::array<int, 3> employeeSlotsAvailableLevelLookUp = {};   // building level needed to buy employee slot n
    std::array<int, 5> specialSlotsAvailableLevelLookUp = {};    // building level needed to buy special n
    int employeesSlotsSizeMax = 0; // employee slots the type can have (behaviour's GetMaxEmployeeSlots)
    std::array<int, 20> inventorySlotsAvailablePriceLookUp = {}; // gold price of inventory slot n
    std::array<int, 10> customerSlotsAvailablePriceLookUp = {};  // gold price of customer slot n
    std::array<int, 3> employeeSlotsAvailablePriceLookUp = {};   // gold price of employee slot n
    std::array<int, 5> specialSlotsAvailablePriceLookUp = {};    // gold price of special n
    std::vector<Link<HeroData>> customers;                       // heroes admitted to the building, in arrival order
    std::vector<Link<HeroData>> rejected;                        // heroes turned away this frame
    Link<HeroData> currentCustomer;                              // hero being served
    Link<HeroData> superVillain;                                 // super villain inside (dungeons)
    std::vector<Link<EmployeeData>> employees;                   // employee per slot, empty slots hold none
    std::vector<Ref<Special>> specials;                          // the specials (catalogue)
    float maxServiceTime = 0.0f;                                 // seconds per service (5 until the row sets it)
    std::string gfxFileNameUnlocked;                             // sprite name of the built building
    std::string cloudFxFileName;                                 // sprite of the cloud effect the building object emits
    int cloudFxVariations = 0;                                   // number of cloud sprites
    bool cloudFxSpawnEnabled = false;                            // the building emits clouds
    float specialEffectProuctionSpeed = 0.0f;                    // production speed added by selected specials
    float specialEffectServiceSpeed = 0.0f;                      // service speed added by selected specials
    Link<HeroData> combatHeroData;                               // hero fighting in a dungeon
    Link<InventoryItemData> combatMonsterData;                   // monster of the fight
    Link<InventoryItemData> combatLootData;                      // loot of the fight
    Link<BuildingBehavior> behavior;                             // the type's behaviour
    float royalSpeedEffect = 0.0f;                               // service speed of the royal service employee
};

#pragma once

#include "buildings/BuildingType.h"
#include "buildings/SpecialStyle.h"
#include "city/screens/MenuElements.h"
#include "employees/SkillTypes.h"
#include "engine/SavedFields.h"
#include "items/InventoryItem.h"

#include <array>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

class BuildingBehavior;
class Building;
class EmployeeData;
class HeroData;
class InventoryItemData;
class Skill;
class Special;

/// How far one exchange of blows has come.
enum class CombatPhase : int
{
    BEGIN,
    HERO_SWINGS,
    HERO_HAS_HIT,
    MONSTER_SWINGS,
    MONSTER_HAS_HIT,
    OVER
};

/// One building of the city, or one empty plot. Its behaviour and specials are rebuilt from the catalogue; the scene
/// object exists while the building stands on the map.
class BuildingData : public Object
{
public:
    /// XP that finishes statue level 0 to 5; the last is out of reach.
    static constexpr int STATUE_LEVEL_BORDER[] = { 0, 500, 2000, 7500, 15000, 999999999 };
    static constexpr int BUILDING_MAX_LEVEL = 20;
    static constexpr int VAULT_LEVEL_INCREASE_MAX_GOLD = 1000000;
    static constexpr int VAULT_LEVEL_INCREASE_HERO_GOLD = 50;
    static constexpr int BAD_SERVICE_WARN_LIMIT = 3;
    static constexpr int SPECIAL_SLOTS_MAX = 5;
    static constexpr int EMPLOYEE_SLOTS_MAX = 3;
    static constexpr int EMPLOYEE_SLOTS_CASTLE_ADDITIONAL = 4;
    static constexpr int BUILDING_BONUS_BASE_LEVEL = 10;
    static constexpr int BUILDING_BASE_LVL_XP = 500;
    static constexpr float DEFAULT_GOLD_TO_XP_MULTIPLIER = 0.5f;
    static constexpr int AUTO_MOVE_DUNGEON1 = 1;
    static constexpr int AUTO_MOVE_DUNGEON2 = 2;
    static constexpr int AUTO_MOVE_DUNGEON3 = 4;
    static constexpr int AUTO_MOVE_DUNGEON4 = 8;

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
    CombatPhase combatPhase = CombatPhase::BEGIN;
    bool mimicCombat = false; // the fight is against a mimic chest
    int automoveFlags = 0;    // bit set of AUTO_MOVE_DUNGEON1 to AUTO_MOVE_DUNGEON4: dungeons this producer supplies
    int deleteBorder = 0;     // level limit of the delete-all action of the inventory

    void VisitFields(FieldVisitor& visit);
    /// Puts right whatever a damaged or edited file may hold.
    void MendAfterReading();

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
    float maxServiceTime = 5.0f;                                 // seconds per service
    std::string gfxFileNameUnlocked;                             // sprite name of the built building
    std::string cloudFxFileName;                                 // sprite of the cloud effect the building object emits
    int cloudFxVariations = 0;                                   // number of cloud sprites
    bool cloudFxSpawnEnabled = false;                            // the building emits clouds
    float specialEffectProuctionSpeed = 0.0f;                    // production speed added by selected specials
    float specialEffectServiceSpeed = 0.0f;                      // service speed added by selected specials
    Link<HeroData> combatHeroData;                               // hero fighting in a dungeon
    // A fight goes on reading its monster and loot after they have left the inventory.
    Ref<InventoryItemData> combatMonsterData; // monster of the fight
    Ref<InventoryItemData> combatLootData;    // loot of the fight
    Ref<BuildingBehavior> behavior;           // the type's behaviour
    float royalSpeedEffect = 0.0f;            // service speed of the royal service employee

    // --- Catalogue, levels and texts: BuildingData.cpp ---

    /// Prepares a new building of the type in bType.
    void Init();
    /// What a catalogue row starts from; both multipliers are the row's.
    void SetDefaultData(float priceFactor, float productionTimeFactor);
    void SetMinLevel(int cityLevel, int priority);
    void Update(float seconds);

    int GetXPForLevel(int ofLevel) const;
    int GetCurrentLevelMaxXP() const { return GetXPForLevel(level); }
    int GetBuyXPProgressPrice() const { return GetXPForLevel(level) / 10; }
    int GetBuyXPProgressValue() const { return GetXPForLevel(level) / 10; }
    int GetMaxLevel() const;
    /// Building XP, and the same for the player; at most one level up. Returns what was granted.
    int GainXP(int xp);
    /// What it gains when something of that price in gold is built into it: a slot or a special.
    int GetXPOfPurchase(int price) const;
    /// Gains it, tells the bar of its menu, and returns it.
    int GainXPOfPurchase(int price);
    /// XP of a fight: the player's alone, shown rising over the building.
    void AddPlayerXP(int xp);
    void UpdateMaxCombatTime();
    void GainVaultLevelUpBonus();
    int GetReproductionSlots() const;
    /// Which ruin stands on an empty plot, and still there while a house rises on it.
    int GetRuinVariation() const;
    std::string GetBuildingName() const;
    std::string GetBuildingDescription() const;
    /// Without folder; the statue is the one that the player has chosen.
    std::string GetPictureName() const;
    bool IsDungeon() const { return bGroup == BuildingGroup::DUNGEON; }

    // --- Goods: BuildingInventory.cpp ---

    bool IsFull() const { return static_cast<int>(inventoryList.size()) >= inventorySlotsSize; }
    /// Too little for its slots.
    bool RunsLow() const;
    InventoryItemData* FindItemByID(int id) const;
    /// Through the type's behaviour, which may have more to do than the plain list operations below.
    void AddItem(InventoryItemData* item);
    /// Takes an item out that goes on elsewhere.
    void RemoveItem(InventoryItemData* item);
    /// The one way out of the game for an item: sold, eaten, beaten or thrown away. Every link to it is empty then.
    void DiscardItem(InventoryItemData* item, bool mayReplaceByDungeonMaster = true);
    void AddInventoryItem(InventoryItemData* item);
    void InsertInventoryItem(InventoryItemData* item, int position);
    /// The item leaves the inventory, with all that this sets off: reproduction, refunds, the dungeon master.
    /// Whoever moves the item elsewhere holds a Ref meanwhile.
    void RemoveInventoryItem(InventoryItemData* item, bool mayReplaceByDungeonMaster = true);
    void RemoveInventoryItem(int index, bool mayReplaceByDungeonMaster = true);
    void RemoveAllItems();
    /// Items that were to be produced again no longer are.
    void FreeReproductionSlots(int count = 1);
    /// Those of the items that were to be produced again no longer are.
    void StopReproducing(const std::function<bool(const InventoryItemData&)>& which);
    void IncreaseDeleteBorder();
    void DecreaseDeleteBorder();
    void DeleteAllDeleteBorderItems();

    // --- Sales ---

    void SellItemToHero(HeroData* hero, InventoryItemData* item, float salesBonus = 0.0f);
    /// Sale gold waits in the building while the plain city view is on screen, or else goes to the player.
    void AddGold(int gold);

    // --- Specials ---

    /// From the catalogue, in five slots; the first dungeon's season upgrade brings stronger ones.
    void CreateSpecials(bool upgraded);
    /// Gives the new specials what was bought and chosen.
    void RestoreSpecials();

    float ModifyValueBySpecial(SpecialStyle style, const InventoryItemData* item, float value) const;
    /// One sale or fight has passed.
    void ReduceSpecialFunctionCooldown();
    int GetModifiedSpecialCooldown() const;
    /// A bought special offers a timed event, or the building is the botanist.
    bool HasSpecialEvent() const;
    /// The scene object shows from now on when the special can be fired.
    void WatchSpecialCooldown();

    // --- Customers and staff: BuildingStaff.cpp ---

    void CustomerArrived(HeroData* hero);
    void AddCustomer(HeroData* hero);
    void AddRejectedCustomer(HeroData* hero);
    void AddSuperVillain(HeroData* hero);
    void ReleaseCustomers(HeroData* hero);
    void ReleaseRejectedCustomers(HeroData* hero);
    void RemoveAllCustomers();
    /// Clears the hero from every place it can have here: customer, served, rejected, villain, fighter.
    void ForgetHero(const HeroData* hero);
    /// Monster, hero and loot go free.
    void UnbindCombat();

    EmployeeData* FindEmployeeByID(int id) const;
    /// Whether somebody with that power works here.
    bool HasLegendaryPower(Skills power) const;
    /// They are lost when the employee leaves.
    bool HasUnfinishedGoodsOf(const EmployeeData& employee) const;
    void ReplaceEmployee(EmployeeData* employee, int slot);
    void RemoveAllEmployees();
    void RemoveRoyalEmployee(EmployeeData* employee);
    void SpawnCats();
    /// Toggles the skill when an employee is given, then sums up the staff's service skills.
    void UpdateServiceSkillBonus(EmployeeData* employee = nullptr, Skill* skill = nullptr);
    float GetServiceSpeedModifier() const;
    void UpdateRoyalSpeedEffect();

private:
    /// Of so many points, those that still fit at the highest level.
    int LimitToRoomAtTop(int xp) const;
    void GainLevel();
    /// The employee moves to another slot, here or in another building.
    void TakeAway(EmployeeData& employee, const BuildingData* newWorkplace);
    void StartRoyalEmployee(EmployeeData* employee);
};

/// An item was sold; goldGained is its list price, also when the hero paid less.
struct SoldItemInformation : Object
{
    Ref<BuildingData> buildingData;
    Ref<HeroData> heroData;
    Ref<InventoryItemData> itemSold;
    int goldGained = 0;
    int bonusGold = 0;
};

/// A monster was defeated or loot was taken.
struct ItemAPInformation : Object
{
    Ref<BuildingData> buildingData;
    Ref<InventoryItemData> inventoryItemData;
    int apGained = 0;
};

/// A hero has hit a monster; a big splash is the last.
struct ItemSplashInformation : Object
{
    Ref<BuildingData> buildingData;
    Ref<InventoryItemData> inventoryItemData;
    bool bigSplash = false;
};

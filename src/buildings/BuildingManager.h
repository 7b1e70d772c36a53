#pragma once

#include "buildings/BuildingData.h"
#include "core/GameEventManager.h"
#include "employees/SkillTypes.h"
#include "engine/SavedFields.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class Building;
class EmployeeData;
class HeroData;
class InventoryItemData;
class Skill;

/// Owns every building of the city, hands out the ids of buildings and items, and answers what the rest of the game
/// asks about them.
class BuildingManager : public Object, public GameEventReceiver
{
public:
    static constexpr int MAX_BUILDINGS_PER_TYPE = 2;

    /// Payload of GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL.
    struct EmployeeSkillHelper : Object
    {
        EmployeeSkillHelper(EmployeeData* employee, Skill* skill);
        ~EmployeeSkillHelper() override;
        Ref<EmployeeData> employeeData;
        Ref<Skill> skill;
    };

    BuildingManager();
    ~BuildingManager() override;

    // --- Saved, in this order ---

    std::vector<Ref<BuildingData>> buildingList; // every building and empty plot, placed or stored, as they came
    int currentUniqueItemIDCount = 0;            // next unique id for an inventory item
    int currentUniqueBuildingIDCount = 0;        // next unique id for a building
    int castleEmployeeSlotsBought = 0;           // extra castle employee slots bought
    bool dungeon1SeasonUpgrade = false;          // the first dungeon is the ice dungeon
    bool castleGoldUpgrade = false;              // the castle is golden
    bool unicornStatueUpgrade = false;           // the statue has its unicorn look

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    std::map<Skills, bool> superTraderPowerActive; // the seven powers of super traders

    // --- Life, saving and loading: BuildingManager.cpp, BuildingSaving.cpp ---

    void Init();
    void Dispose();
    void SetVisible(bool visible);
    void PrepareSaveGame();
    void PostLoadGame();
    /// Sets the employees' way back to their buildings, after the employee manager has cleared it.
    void VerifyEmployees();
    void VerifyHeroes();

    // --- Building, storing, removing ---

    Ref<BuildingData> CreateBuildingDataByType(BuildingType type);
    void AddBehaviorByType(BuildingData* building, BuildingType type);
    /// A new building at a tile.
    Building* CreateBuilding(float x, float y, BuildingType type, int slotID, bool instant);
    /// The scene object of an existing building at a tile.
    Building* CreateBuilding(float x, float y, BuildingData* building, bool instant);
    /// Takes the building off the map and leaves an empty plot.
    void StoreBuilding(BuildingData* building);
    void RemoveBuilding(BuildingData* building);
    void RemoveAllBuildings();

    // --- Lookups ---

    /// The first of the type, a stored one too.
    BuildingData* GetBuildingByType(BuildingType type) const;
    BuildingData* FindBuildingByID(int id) const;
    /// Those that aren't stored.
    int GetBuildingCountByType(BuildingType type) const;
    static int GetMaxAvailableBuildingCountByType(BuildingType type);
    bool HasActiveCastleEmployee(int employeeId) const;
    /// The placed building under a point of the map, in pixels.
    Building* GetBuildingByPixel(float x, float y) const;
    BuildingData* GetFreeCitySpace() const;
    BuildingData* GetFreeOutsideSpace() const;
    bool CheckForFullInventory(BuildingType type) const;
    static void AddAllCityBuildingTypes(std::vector<BuildingType>& list);
    static void AddAllDungeonBuildingTypes(std::vector<BuildingType>& list);
    static void AddAllOutsideBuildingTypes(std::vector<BuildingType>& list);
    /// Whether the player may close or reopen the building.
    bool HasLockOption(const BuildingData* building) const;

    // --- Buttons over buildings: one of each kind at a time ---

    void AddSpecialEventButton(BuildingData* building, SpecialStyle style);
    void AddLockEventButton(BuildingData* building);
    void RemoveSpecialEventButton();
    void RemoveLockActivateButton();
    void RemoveSpecialAndLockButton();

    // --- Looks and upgrades ---

    void UpdateBuildingUnlockStatus();
    void UpdateDungeon1();
    void UpdateCastle(bool improved);
    void UpdateUnicornStatue(bool improved);

    // --- Heroes: HeroRouting.cpp ---

    /// Where the hero's most pressing need takes it, or none for a walk.
    BuildingData* FindBuildingForHero(HeroData* hero);
    /// The hero leaves the game: no building knows it any more.
    void ForgetHero(const HeroData* hero);

    // --- Production: Production.cpp ---

    Ref<InventoryItemData> AddInventoryItem(BuildingData* building, EmployeeData* employee, Skill* skill);
    Ref<InventoryItemData> CreateInventoryItem(BuildingData* building, EmployeeData* employee, Skill* skill,
                                               int uniqueItemID);
    void ReproduceInventoryItem(BuildingData* building, InventoryItemData* oldItem);
    /// Collects finished unicorn food until so much is marked.
    void RemoveUnicornFood(int maxAmount);
    int GetMarkedForDeletionUnicornFoodCount() const;
    /// What the staff makes while the player is away.
    void StartOfflineSimulation(float seconds);

    // --- Staff ---

    void UpdateRoyalSpeedEffect();
    void InitSuperTraderPowerActive();
    void UpdateSuperTraderPower();
    bool HasSuperTraderPowerActive(Skills power) const;

    // --- Relics and rewards: Relics.cpp ---

    /// Puts the villain's monster into the dungeon that it enters.
    InventoryItemData* AddSuperVillain(BuildingData* building, HeroData* hero);
    InventoryItem AddSuperVillainRelic(HeroData* hero);
    /// Merges three pieces into one of the next level.
    void ImproveRelic(InventoryItemData* relic);
    void OnBossDefeated(BuildingData* building, int rp);
    void OnSuperVillainDefeated(BuildingData* building, int rp);
    int GetPriceForAdditionalCastleSlot() const;

    void OnEventReceived(const GameEvent& event) override;

private:
    void OnSkillActivated(const GameEvent& event);
    void PlaceAfterLoad(BuildingData& building);
    void LinkHeroes(BuildingData& building, std::set<int>& admitted);
    void LinkStaff(BuildingData& building, std::set<int>& placed);
    void LinkItems(BuildingData& building);

    Link<BuildingData> buildingSpecialActivate; // shows the special-action button
    Link<BuildingData> buildingLockActivate;    // shows the lock button
};

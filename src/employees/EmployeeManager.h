#pragma once

#include "core/GameEventManager.h"
#include "employees/EmployeeData.h"

#include <array>
#include <cstdint>
#include <initializer_list>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

/// What worker points can raise for good.
enum class WorkerReward : int
{
    DUNGEONS = 0,
    HIDDEN_BUILDINGS,
    EQUIPMENT,
    CONSUMPTION,
    BODY_AND_SOUL,
    ALL_ITEMS,
    ALL_HEROES,
    GOLD,
};

/// One worker reward and how often it has been bought.
class WorkerRewardData : public Object
{
public:
    WorkerReward workerReward = WorkerReward::DUNGEONS;
    int level = 0;

    void VisitFields(FieldVisitor& visit);

    /// Worker points for the next level.
    int GetCosts() const;
    std::string GetDescription() const; // text key
    std::string GetImage() const;
};

/// All employees with what the player has made of them: who is there, who works where, what training gives, and what
/// royal employees have achieved.
class EmployeeManager : public Object, public GameEventReceiver
{
public:
    static constexpr int CAT_BABIES = 25;
    static constexpr int ROYAL_UNICORN_TRAINING = 67;
    static constexpr int ROYAL_AUTOMOVE = 68;
    static constexpr int ROYAL_SUPER_HERO = 69;
    static constexpr int ROYAL_CAT_LADY = 70;
    static constexpr int ROYAL_THIEF = 71;
    static constexpr int ROYAL_SERVICE = 72;
    static constexpr int ROYAL_COMBAT = 73;
    static constexpr int ROYAL_LOOT = 74;
    static constexpr int ROYAL_TREASURE = 75;
    static constexpr int ROYAL_TEMPLE = 76;
    static constexpr int ROYAL_UNICORN_GENDER = 77;
    static constexpr int SPECIAL_LEGENDARY_SANTA = 78;
    static constexpr int SPECIAL_START_SUPER_TRADERS = 79;
    static constexpr int SPECIAL_END_SUPER_TRADERS = 85;
    static constexpr int ROYAL_DRAGON = 89;
    static constexpr int WEREWOLF_LEADER = 90;
    static constexpr int GOLDEN_UNICORN = 99;

    static constexpr int MAX_SUPER_TRADERS = 7;
    static constexpr int ROYAL_THIEF_STEAL_CHANCE_DEVISOR = 5;
    static constexpr float REJECT_HERO_TIMER = 60.0f;
    static constexpr int MYSTERY_BOX_MIN_LEVEL = 22;
    static constexpr float MYSTERY_BOX_TIME = 28800.0f;
    static constexpr float WORKER_REQUEST_NEW_ITEM_TIME = 14400.0f;
    static constexpr int REWARD_COSTS[] = { 100, 300, 600, 1000, 1500, 9999 };
    static constexpr int GOLD_TRADE_SOURCE = 1000;
    static constexpr int GOLD_TRADE_TARGET = 50000;

    EmployeeManager();
    ~EmployeeManager() override;

    // --- Saved, in this order ---

    std::vector<Ref<EmployeeData>> employeeList;
    std::vector<Ref<WorkerRewardData>> workerRewardData;
    int64_t mysteryBoxTimeTick = 0;  // start of the wait for the next filling
    bool mysteryBoxNotified = false; // the badge for a ready box was shown
    BuildingType workerRequestBuildingType = {};
    BuildingType workerRequestPreviousBuildingType = {}; // the next offer never has this type
    std::vector<int> workerRequestEmployeeID;            // in slot order
    std::vector<int> workerRequestLastWorkSpaceID;       // where each of them worked before, -1 for nowhere
    std::vector<int> workerRequestLastWorkSpaceSlot;
    int workerRequestEmployeeCount = 0; // places of the request; the player fills the last one
    bool workerRequestStarted = false;  // running, or over and not collected
    int64_t workerRequestStartedTimeTick = 0;
    bool workerRequestOffered = false;
    int64_t workerRequestOfferedTimeTick = 0;
    bool workerRequestEnded = false;
    int workerRequestBaseReward = 0;
    float workerRequestDuration = 0.0f; // seconds
    EmployeeSortMode sortModeCollected = EmployeeSortMode::BY_BUILDING;
    EmployeeSortMode sortModeUncollected = EmployeeSortMode::BY_QUALITY;

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    std::set<Skills> skillsUnlocked; // of all collected employees
    std::set<Skills> skillsAway;     // of those on a worker request
    /// By lookup table: the skill value after so many training points, and the points up to each whole value.
    std::array<std::vector<float>, 4> skillLevelAtTrainingPoint, cardsPerSkillLevelTotal;
    int notCollectedCount = 0;
    int superTradersAvailable = 0;
    int superTradersCollected = 0;

    bool mysteryBoxMode = false; // taps on employees fill the box
    int mysteryBoxInputTotal = 0, mysteryBoxInputNormal = 0, mysteryBoxInputExpert = 0, mysteryBoxInputLegendary = 0;
    int mysteryBoxOutputGold = 0, mysteryBoxOutputNormal = 0, mysteryBoxOutputExpert = 0, mysteryBoxOutputLegendary = 0;

    // --- Life ---

    void Init();
    void PrepareSaveGame();
    /// Before all other managers: the saved employees meet the catalogue of this version.
    void PostLoadGame();
    /// Nobody works anywhere, until the buildings say who does.
    void PrepareForVerifyEmployees();
    void Dispose();
    void Update(float seconds);
    void OnEventReceived(const GameEvent& event) override;
    static void FillEmployeeList(std::vector<Ref<EmployeeData>>& list);

    // --- Training ---

    static int GetSkillLookup(const EmployeeData& employee);
    float GetSkillValue(const EmployeeData& employee, int points) const;
    static float GetMaxSkillValue(const EmployeeData& employee);
    /// Points that fill one skill.
    static int GetMaxSkillPoints(const EmployeeData& employee);
    /// Takes all training back; the points can be spent again.
    void ResetSkillpoints(EmployeeData& employee);

    // --- Who is there ---

    EmployeeData* FindEmployeeById(int uniqueID) const;
    bool IsCollected(int uniqueID) const;
    bool IsAtWork(int uniqueID) const;
    /// Collected, not away, and qualified for nothing else.
    std::vector<Link<EmployeeData>> GetEmployeeListForBuildingType(BuildingType type) const;
    /// Everybody who can work there, the most fitting first, then those who can be hired.
    std::vector<Link<EmployeeData>> GetEmployeeListForBuilding(const BuildingData& building) const;
    std::vector<Link<EmployeeData>> GetEmployeeListForExactLevel(int cityLevel) const;
    int GetEmployeeCountForSameLevelOrLower(int cityLevel) const;
    EmployeeData* GetEmployeeForLevel(int cityLevel, int position) const;
    EmployeeData* GetBotanist(int position) const;
    int GetBotanistCount(int maxLevel) const;
    bool IsSkillUnlocked(Skills skill) const { return skillsUnlocked.contains(skill); }
    bool IsSkillAway(Skills skill) const { return skillsAway.contains(skill); }
    int GetNotCollectedCount() const { return notCollectedCount; }
    int GetSuperTradersAvailable() const { return superTradersAvailable; }

    void AddSkillsUnlocked(const EmployeeData& employee);
    void AddSkillsAway(const EmployeeData& employee);
    void UpdateNotCollectedCount();
    /// The employees that a city of that level gets without paying, and those it can hire from now on.
    void GetFreeUnitsForLevel(int cityLevel);
    /// Puts the employee into that slot of the building; null empties the slot.
    void AssignEmployee(EmployeeData* employee, BuildingData& building, int slot);

    // --- Badges of the employees tab ---

    int GetNotifyCount() const;
    void ClearNotifyCount();
    void SetEmployeeNotified(EmployeeData& employee);
    void SetSuperTraderNotification(bool on);

    // --- Royal employees ---

    /// Some royal powers have no levels; they work while their owner is in the castle.
    static bool HasRoyalLevels(int id);
    static int GetRoyalLevelMaxCollectBaseValue(int id);
    static int GetRoyalLevelMaxCollectValue(int id, int level);
    /// Percent that the employee gives now; 0 unless it works.
    float GetRoyalEffect(int royalId) const;
    /// Progress from what happens in the game; it counts towards the level only while the employee works.
    void UpdateRoyalProgress(int royalId, int value);
    void AddRoyalValue(EmployeeData& employee, int value);
    /// Diamonds that finish the current royal level; 0 at the highest.
    static int GetRoyalLevelMaxDiamondCost(const EmployeeData& employee);
    static int GetRoyalLevelMaxDiamondCost(int level, float progress);

    // --- Mystery box: spare training points become a chest ---

    void AddToMysteryBox(EmployeeData& employee, int amount);
    void RemoveFromMysteryBox(EmployeeData& employee, int amount);
    void UpdateMysteryBoxOutput();
    void ResetMysteryBox();
    void CollectMysteryBox();
    void SetMysteryBoxMode(bool on) { mysteryBoxMode = on; }
    std::string GetMysteryBoxOutputString() const;
    /// Until it can be filled again; 0 when it can.
    int GetSecondsToMysteryBox() const;

    // --- Worker requests: employees go away for hours and bring points back ---

    void CreateWorkerRequestOffer();
    int GetWorkerPointsBaseReward() const;
    void StartWorkerRequest();
    void ReturnWorkerRequestEmployees();
    void CollectWorkerRequestEmployeeImprovementPoints(float share);
    void CollectWorkerRequestWorkerPoints(float share);
    int GetWPEarned(float share) const;
    void FinishWorkerRequestEarly();
    void ClearEmployeeHomeFlags();

    // --- Worker rewards ---

    void InitWorkerRewardData();
    static Ref<WorkerRewardData> CreateWorkerReward(WorkerReward kind, int level);
    int GetWorkerRewardLevel(WorkerReward kind) const;

private:
    void CreateTrainingLookup();
    void CopyToEmployeeDict();
    void MergeWithCatalogue();
    void MendWorkerRewards();
    void MendWorkerRequest();
    void PayRoyalLevel(EmployeeData& employee);

    std::unordered_map<int, EmployeeData*> employeeDict;
};

/// Whether the player has somebody with one of these skills.
bool IsAnySkillUnlocked(std::initializer_list<Skills> skills);

#pragma once

#include "buildings/BuildingType.h"
#include "core/player/PlayerData.h"
#include "employees/Skill.h"
#include "engine/Geometry.h"

#include <string>
#include <vector>

enum class Gender : int
{
    MALE = 0,
    FEMALE,
    DIVERSE
};
enum class EmployeeSortMode : int
{
    NONE = 0,
    BY_BUILDING,
    BY_QUALITY
};

class BuildingData;
class InventoryItemData;

/// One employee of the catalogue, with what the player has made of it.
class EmployeeData : public Object
{
public:
    static constexpr int QUALITY_COMMON = 0, QUALITY_RARE = 1, QUALITY_LEGENDARY = 2, QUALITY_LEGENDARY_PLUS = 3,
                         QUALITY_ROYAL = 4;

    EmployeeData();
    ~EmployeeData() override;

    // --- Saved, in this order ---

    int uniqueID = 0;               // catalogue id 0 to 99; the key of every link to the employee and of the load merge
    std::vector<Ref<Skill>> skills; // 1 to 4 skills in slot order
    int lastServiceSkillActivated = -1; // slot of the service skill switched on last, -1 for none
    int totalPointsCollected = 0;       // all training points ever received
    int pointsAvailable = 0;            // training points not yet spent
    int level = 0;                      // current level; 0 until collected
    int highestLevelReached = 0;        // highest level ever reached; level rewards are paid only above it
    float levelProgress = 0.0f;         // fraction 0 to below 1 of the way to the next level (level bar)
    int freeCards = 0;                  // 1 = handed out free when the city reaches minLevel; 0 once handed out
    bool isAway = false;                // on a worker request
    int pointsBought = 0;               // instant training points bought so far (raises their price)
    bool employeeCollected = false;     // the player owns the employee
    int workSpaceUniqueID = -1;         // id of workSpace written before a save, -1 for none
    int workItemUniqueID = -1;          // id of workItem written before a save, -1 for none
    bool isNewNotify = false;           // badge for a newly collected employee
    bool isUpgradableNotify = false;    // badge for an employee that can be trained or has a new royal level
    int royalTotalCollect = 0;          // royal progress ever received
    int royalLevelCollect = 0;          // royal progress inside the current royal level
    int royalMicroCollect = 0;          // hundredths of progress carried by the castle bonus

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    int qualityLevel = QUALITY_COMMON;
    Gender gender = {};
    // city level from which the employee can be collected; 998 and 999 mark employees that no city level unlocks
    int minLevel = 0;
    int sortIndex = 0;                // order of the qualification in lists
    Link<BuildingData> workSpace;     // building the employee works in; null = not assigned
    Link<InventoryItemData> workItem; // item the employee is producing now
    std::string name;                 // text keys
    std::string description;
    std::string legendaryDescription;
    std::string royalDescription;
    std::string imageFileNameSmall; // portrait sprite paths
    std::string imageFileNameLarge;
    Color bgColor; // card colour of the qualification (AddQualification); white for the all-shop service employees
    std::vector<BuildingType> qualificationList; // building types the employee may work in
    bool showLevelUpOnEnter = false;             // a royal level-up waits to be shown when the card opens
    bool tmpCheckAvailable = false;              // mark used by the load merge
    int royalLevelMaxCollect = 0;                // progress the current royal level needs
    int royalMaxLevel = 0;                       // 10, or 1 for royal employees without levels
    // progress gained since the employee list last showed it ("+ N", then reset to 0 by the list)
    int royalXPCollectedVisual = 0;
    int markedForMysteryBox = 0;            // training points of this employee put into the mystery box
    Season availableForSeasonCurrency = {}; // NONE, or the event season in which the employee can be hired
    SeasonType availableForDarkSeeds = {};  // NONE, or the season type of a botanist employee

    /// After loading: damaged numbers are put right, and everything that isn't saved comes from the fresh record that
    /// the catalogue made.
    void MergeWithCatalogue(const EmployeeData& fresh);

    // --- Set-up by the catalogue ---

    void Create(int id, int cityLevel, int quality, const std::vector<Skills>& skillList);
    void SetDetails(const std::string& portrait, const std::string& nameKey, const std::string& descriptionKey,
                    Gender employeeGender);
    void SetLegendaryDescription(const std::string& key) { legendaryDescription = key; }
    void SetRoyalDescription(const std::string& key) { royalDescription = key; }
    void SetAvailableForSeasonCurrency(Season season) { availableForSeasonCurrency = season; }
    void SetAvailableForDarkSeeds(SeasonType season) { availableForDarkSeeds = season; }
    void SetFreeCards(int cards) { freeCards = cards; }
    void SetWorkspace(BuildingData* building);
    void AddQualification(BuildingType type);
    /// May serve in all seven shops of the city.
    void AddAllServiceQualification();

    // --- Collecting and training ---

    /// Collects the employee if the player doesn't have it yet, and gives it that many training points.
    void AddCollected(int points);
    /// Tells the game that the employee can be hired from now on.
    void SetAvailable();
    struct LevelReward
    {
        int xp = 0;
        int diamonds = 0;
    };
    /// What training to a level for the first time pays.
    static LevelReward GetLevelReward(int newLevel);
    /// Trains a skill with points and gold, and pays what a level reached for the first time gives.
    void UpgradeSkill(int slot, int points);
    /// Points that one press on the training button spends; 0 or less when the skill is full.
    int GetCardStackMultiplier(int slot) const;
    void UpdateLevel();
    int GetMaxLevel() const;

    /// Switches a service skill on or off; only so many may be on at once.
    void ToggleActiveSkill(int slot);
    void ToggleActiveSkill(const Skill* skill);

    // --- Produced item levels: the building plays no part in them today ---

    float GetProductionSkillMinLevelFloat(float skillValue, const BuildingData* building) const;
    float GetProductionSkillMaxLevelFloat(float skillValue, const BuildingData* building) const;
    int GetProductionSkillMinLevel(float skillValue, const BuildingData* building) const;
    int GetProductionSkillMaxLevel(float skillValue, const BuildingData* building) const;
    int GetProductionSkillMinLevel(const Skill* skill, const BuildingData* building) const;
    int GetProductionSkillMaxLevel(const Skill* skill, const BuildingData* building) const;
    std::string GetSkillRangeAsText(int slot, const BuildingData* building, float skillValue) const;
    std::string GetSkillRangeAsText(int slot, const BuildingData* building) const;
    /// "Healing potion (Level 2 - 4)"
    std::string GetSkillTitle(int slot);

    // --- Prices ---

    /// Gold for training a skill by that many points.
    int GetPriceForUpgrade(int slot, int points) const;
    /// There is a point to spend, and the gold for it.
    bool CanTrain(int slot) const;
    /// Diamonds for one training point.
    int GetInstantBuyCost() const;
    int GetInstantUnlockCost() const;
    Currency GetInstantUnlockCurrency() const;
    /// The running season sells this employee for its own currency.
    bool IsInSeasonShop() const;

    // --- Power ---

    /// Whether that is what makes this legendary employee special.
    bool HasLegendaryPower(Skills power) const;
    bool IsRoyal() const { return qualityLevel == QUALITY_ROYAL; }
    bool IsSuperTrader() const;
    /// Percent, or an amount for the thief.
    float GetRoyalEffect(int royalLevel) const;
    std::string GetTextualRoyalEffect(float effect) const;
    std::string GetRoyalDescription(bool newline) const;
    /// What the next royal level gives, or that there is none.
    std::string DescribeNextRoyalLevel() const;

    // --- Texts and order ---

    const std::string& GetName() const;
    const std::string& GetDescription() const;
    const std::string& GetLegendaryDescription() const;
    /// Lists show employees by this, ascending.
    int GetSortIndex(EmployeeSortMode mode) const;

private:
    void Collect();
    void MendNumbers();
};

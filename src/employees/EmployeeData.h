#pragma once

#include "buildings/BuildingType.h"
#include "core/PlayerData.h"
#include "employees/Skill.h"
#include "engine/Geometry.h"

#include <array>
#include <cstdint>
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
    EmployeeData();
    ~EmployeeData() override;

    // --- Saved, in this order ---

    int uniqueID = 0;               // catalogue id 0 to 99; the key of every link to the employee and of the load merge
    std::vector<Ref<Skill>> skills; // 1 to 4 skills in slot order
    // the service skill switched on most recently (a link into skills); the load does not relink it
    int lastServiceSkillActivated = -1; // slot of the service skill switched on most recently
    int totalPointsCollected = 0;    // all training points ever received
    int pointsAvailable = 0;         // training points not yet spent
    int level = 0;                   // current level; 0 until collected
    int highestLevelReached = 0;     // highest level ever reached; level rewards are paid only above it
    float levelProgress = 0.0f;      // fraction 0 to below 1 of the way to the next level (level bar)
    int freeCards = 0;               // 1 = handed out free when the city reaches minLevel; 0 once handed out
    bool isAway = false;             // on a worker request
    int pointsBought = 0;            // instant training points bought so far (raises their price)
    bool employeeCollected = false;  // the player owns the employee
    int workSpaceUniqueID = -1;      // id of workSpace written before a save, -1 for none
    int workItemUniqueID = -1;       // id of workItem written before a save, -1 for none
    bool isNewNotify = false;        // badge for a newly collected employee
    bool isUpgradableNotify = false; // badge for an employee that can be trained or has a new royal level
    int royalTotalCollect = 0;       // royal progress ever received
    int royalLevelCollect = 0;       // royal progress inside the current royal level
    int royalMicroCollect = 0;       // hundredths of progress carried by the castle bonus

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    int qualityLevel = 0; // 0 to 4 as above
    Gender gender = {};
    // city level from which the employee can be collected; 998 and 999 mark employees that no city level unlocks
    int minLevel = 0;
    int sortIndex = 0;                // from the qualification, see below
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
};

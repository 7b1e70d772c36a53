/*
 * Hands the saved fields of one employee to a FieldVisitor by name, in the order the header
 * declares them. The links workSpace and workItem are left out and their ids go in their place, so
 * those ids must be brought up to date before a save.
 */
#include "employees/EmployeeData.h"

void EmployeeData::VisitFields(FieldVisitor& visit)
{
    visit("uniqueID", uniqueID);
    visit("skills", skills);
    visit("lastServiceSkillActivated", lastServiceSkillActivated);
    visit("totalPointsCollected", totalPointsCollected);
    visit("pointsAvailable", pointsAvailable);
    visit("level", level);
    visit("highestLevelReached", highestLevelReached);
    visit("levelProgress", levelProgress);
    visit("freeCards", freeCards);
    visit("isAway", isAway);
    visit("pointsBought", pointsBought);
    visit("employeeCollected", employeeCollected);
    visit("workSpaceUniqueID", workSpaceUniqueID);
    visit("workItemUniqueID", workItemUniqueID);
    visit("isNewNotify", isNewNotify);
    visit("isUpgradableNotify", isUpgradableNotify);
    visit("royalTotalCollect", royalTotalCollect);
    visit("royalLevelCollect", royalLevelCollect);
    visit("royalMicroCollect", royalMicroCollect);
}

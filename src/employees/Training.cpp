/*
 * Turns training points into skill values by way of four cost tables. CreateTrainingLookup walks
 * the tables point by point and stores the value reached at each one; GetSkillValue then just
 * reads that store, so it has to be filled before a skill gets its points. The employee's quality
 * and number of skills choose the table. ResetSkillpoints goes the other way and hands spent
 * points back.
 */
#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace
{
/// Training points that each whole skill value costs, by lookup table.
const std::vector<int>& CardsPerSkillLevel(int lookup)
{
    static const std::vector<int> TABLES[] = {
        { 2, 4, 6, 8, 12, 16, 20, 25, 30, 35, 40, 45, 50, 58, 66, 74, 82, 90, 100, 110, 120, 130, 140, 150 }, // common
        { 2, 4, 6, 8, 12, 16, 20, 25, 30, 35, 40, 45, 50, 58, 66, 74, 82, 90, 100 },             // common, two skills
        { 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 23, 26, 29, 32, 36, 40, 44 }, // rare
        { 1, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16 },       // legendary, royal
    };
    return TABLES[lookup];
}

/// Each point raises the value by its share of the whole value it is in; whole values are met exactly.
float AddOnePoint(float value, const std::vector<int>& cards)
{
    // The whole part of the value picks the cost, so value must be below the table's size. From
    // 1.0 in the first table, where the next value costs 4, the points lead to 1.25, 1.5, 1.75 and
    // 2.0.
    value += 1.0f / cards[static_cast<int>(value)];
    // Sums of fractions such as 1/6 may end just under a whole number, and the cast above would
    // then charge the old cost once more. The tolerance is far below the smallest step, 1/150.
    const float nearest = std::nearbyint(value);
    return std::abs(value - nearest) < 0.001f ? nearest : value;
}
}

int EmployeeManager::GetSkillLookup(const EmployeeData& employee)
{
    if (employee.qualityLevel >= EmployeeData::QUALITY_LEGENDARY)
        return 3;
    if (employee.qualityLevel == EmployeeData::QUALITY_RARE)
        return 2;
    // Two skills shorten the table to 19 values for employees below rare; the better qualities
    // keep 24 whatever their number of skills.
    return employee.skills.size() == 2 ? 1 : 0;
}

float EmployeeManager::GetMaxSkillValue(const EmployeeData& employee)
{
    return static_cast<float>(CardsPerSkillLevel(GetSkillLookup(employee)).size());
}

int EmployeeManager::GetMaxSkillPoints(const EmployeeData& employee)
{
    const std::vector<int>& cards = CardsPerSkillLevel(GetSkillLookup(employee));
    return std::accumulate(cards.begin(), cards.end(), 0);
}

void EmployeeManager::CreateTrainingLookup()
{
    for (int lookup = 0; lookup < 4; ++lookup)
    {
        const std::vector<int>& cards = CardsPerSkillLevel(lookup);
        std::vector<float>& total = cardsPerSkillLevelTotal[lookup];
        total.resize(cards.size());
        // Running totals: costs of 2, 4, 6, 8 become 2, 6, 12, 20.
        std::partial_sum(cards.begin(), cards.end(), total.begin());

        std::vector<float>& values = skillLevelAtTrainingPoint[lookup];
        // One entry more than there are points, because index 0 stands for no training. The last
        // table costs 165 points in all and so gets 166 entries, the last of them 24.0.
        values.assign(1 + static_cast<size_t>(total.back()), 0.0f);
        for (size_t point = 1; point < values.size(); ++point)
            values[point] = AddOnePoint(values[point - 1], cards);
    }
}

float EmployeeManager::GetSkillValue(const EmployeeData& employee, int points) const
{
    const std::vector<float>& values = skillLevelAtTrainingPoint[GetSkillLookup(employee)];
    // Negative points read as 0, and points above the maximum give the highest value.
    return values[std::clamp(points, 0, static_cast<int>(values.size()) - 1)];
}

void EmployeeManager::ResetSkillpoints(EmployeeData& employee)
{
    employee.level = 1;
    for (int slot = 0; slot < static_cast<int>(employee.skills.size()); ++slot)
    {
        // The points must be handed back before SetSkillPoints sets them to 0. The event goes out
        // after both, so a receiver finds the skill already reset.
        employee.pointsAvailable += employee.skills[slot]->skillPoints;
        employee.skills[slot]->SetSkillPoints(employee, 0);
        SendEvent(GAME_EVENT_IMPROVE_EMPLOYEE_SKILL, &employee, Box(slot));
    }
    employee.levelProgress = 0.0f;
    // Comes after the loop, when the level and all the skill values are back at their start.
    if (employee.workSpace)
        employee.workSpace->UpdateServiceSkillBonus();
    Game().achievementManager->UpdateLevelStatus();
    SendEvent(GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, &employee);
}

/*
 * Holds the rules for royal employees: how much progress a level needs, what it gives, what
 * finishing it costs and how it is described. Game events report progress through
 * UpdateRoyalProgress, which passes it to AddRoyalValue if the employee works; a bought level
 * enters there directly. AddRoyalValue adds the castle bonus, raises as many levels as the
 * progress covers and lets PayRoyalLevel announce each one. Effects aren't stored but computed
 * from level and table row, so a level change shows at once in GetRoyalEffect and the texts.
 */
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <sstream>

namespace
{
// One royal employee with levels. An id without a row has no levels, no effect and no effect text.
struct RoyalRow
{
    int id;
    int requirement; // progress for the second level
    float effect;    // for each level
    const char* effectText;
};

// Those without levels aren't here.
constexpr RoyalRow ROYALS[] = {
    { EmployeeManager::ROYAL_UNICORN_TRAINING, 50, 2.0f, "EMPLOYEE_ROYAL_BONUS" },
    { EmployeeManager::ROYAL_SUPER_HERO, 500, 2.0f, "EMPLOYEE_ROYAL_CHANCE" },
    { EmployeeManager::ROYAL_THIEF, 25, 25.0f, "EMPLOYEE_ROYAL_LOOT_NEW" },
    { EmployeeManager::ROYAL_SERVICE, 200, 5.0f, "EMPLOYEE_ROYAL_BONUS" },
    { EmployeeManager::ROYAL_COMBAT, 50, 2.0f, "EMPLOYEE_ROYAL_CHANCE" },
    { EmployeeManager::ROYAL_LOOT, 50, 3.5f, "EMPLOYEE_ROYAL_CHANCE" },
    { EmployeeManager::ROYAL_TREASURE, 100000, 2.0f, "EMPLOYEE_ROYAL_REDUCTION" },
    { EmployeeManager::ROYAL_TEMPLE, 50, 10.0f, "EMPLOYEE_ROYAL_CHANCE" },
};

// Stands in for ids without a row, so the requirement is never 0.
constexpr int DEFAULT_REQUIREMENT = 50;

// By current royal level.
constexpr int ROYAL_REQUIREMENT_TRAINING_MULTIPLIER_ON_LEVEL[] = { 1, 1, 2, 5, 10, 20, 40, 75, 125, 200, 200 };
// Also by current royal level, for a level with no progress yet. Levels beyond the table cost 0,
// which buyers must read as not for sale.
constexpr int ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL[] = { 0, 50, 75, 125, 200, 275, 350, 450, 600, 800 };

const RoyalRow* FindRoyal(int id)
{
    const auto row = std::ranges::find(ROYALS, id, &RoyalRow::id);
    return row != std::end(ROYALS) ? row : nullptr;
}

/// A high castle adds hundredths to every gain; whole points come out, the rest is kept for the next time.
int64_t CastleBonus(EmployeeData& employee, int value)
{
    const BuildingData* castle = Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
    if (!castle || castle->level < BuildingData::BUILDING_BONUS_BASE_LEVEL)
        return 0;
    // 5 percent at the base level and 5 more for each level above it. At 15 percent a gain of 7
    // makes 105 hundredths; with 20 kept from before that is 125, so 1 point comes out and 25
    // stay.
    const int64_t percent = 5 * (castle->level - BuildingData::BUILDING_BONUS_BASE_LEVEL) + 5;
    const int64_t hundredths = percent * value + employee.royalMicroCollect;
    employee.royalMicroCollect = static_cast<int>(hundredths % 100);
    return hundredths / 100;
}

/// Diamonds for the share of the level that is missing.
int DiamondsFor(int level, float missing)
{
    if (level < 0 || level >= static_cast<int>(std::size(ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL)))
        return 0;
    // Rounds up, so a small remainder still costs at least one diamond where the level has a
    // price.
    return static_cast<int>(std::ceil(missing * ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL[level]));
}

/// The cat lady speaks of her cats once there are more than the first ones.
std::string CatLadyDescription(const std::string& usual)
{
    const int cats = Game().playerData->catMaxCount;
    const int most = Game().edition.MAX_CATS;
    // The full number has its own text and must be tested first; 4 cats up to one below it are
    // counted, and other numbers keep the usual text.
    if (cats == most)
        return GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL_MAX");
    if (cats > 3 && cats < most)
        return GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL", { { "$NUMBER", std::to_string(cats) } });
    return usual;
}
}

bool EmployeeManager::HasRoyalLevels(int id)
{
    return FindRoyal(id);
}

int EmployeeManager::GetRoyalLevelMaxCollectBaseValue(int id)
{
    const RoyalRow* royal = FindRoyal(id);
    return royal ? royal->requirement : DEFAULT_REQUIREMENT;
}

int EmployeeManager::GetRoyalLevelMaxCollectValue(int id, int level)
{
    // The clamp keeps the index within the eleven multipliers. The thief needs 25 at level 1 and
    // 10 * 25 = 250 at level 4.
    return ROYAL_REQUIREMENT_TRAINING_MULTIPLIER_ON_LEVEL[std::clamp(level, 0, 10)] *
           GetRoyalLevelMaxCollectBaseValue(id);
}

float EmployeeManager::GetRoyalEffect(int royalId) const
{
    const EmployeeData* employee = FindEmployeeById(royalId);
    return employee && employee->workSpace ? employee->GetRoyalEffect(employee->level) : 0.0f;
}

void EmployeeManager::UpdateRoyalProgress(int royalId, int value)
{
    EmployeeData* employee = FindEmployeeById(royalId);
    if (!employee)
        return;
    // The lifetime total grows even while the employee is idle; only the progress towards the
    // level depends on a work space.
    Grow(employee->royalTotalCollect, value);
    if (employee->workSpace)
        AddRoyalValue(*employee, value);
}

// Runs once for each level gained, after level and requirement are already the new ones, so the
// managers told here recalculate with the new effect. The sound is left out while an employee card
// is open.
void EmployeeManager::PayRoyalLevel(EmployeeData& employee)
{
    employee.isUpgradableNotify = true;
    employee.showLevelUpOnEnter = true;
    SendEvent(GAME_EVENT_LEVEL_UP_ROYAL_EMPLOYEE, &employee);
    if (!Game().showEmployeeCard)
        PlaySFX(SFX::BOOST_LVL_UP);
    Game().achievementManager->UpdateLevelStatus();
    if (employee.uniqueID == ROYAL_UNICORN_TRAINING)
        Game().playerData->UpdateUnicornMaxCoolDownTime();
    if (employee.uniqueID == ROYAL_SERVICE)
        Game().buildingManager->UpdateRoyalSpeedEffect();
    if (employee.uniqueID == ROYAL_TREASURE)
    {
        Game().playerData->UpdateEffectOnTreasureDuration();
        Game().questManager->UpdateEffectOnTreasureDuration();
    }
}

void EmployeeManager::AddRoyalValue(EmployeeData& employee, int value)
{
    const int64_t gain = value + CastleBonus(employee, value);
    Grow(employee.royalLevelCollect, gain);
    Grow(employee.royalXPCollectedVisual, gain);
    // One gain can cover several levels. The thief at level 1 with 20 of 25 gains 60: 80 - 25
    // leaves 55 at level 2, which needs 50, so level 3 starts with 5 of 125, if the highest level
    // allows it.
    while (employee.royalLevelCollect >= employee.royalLevelMaxCollect)
    {
        if (employee.level >= employee.royalMaxLevel)
        {
            // At the highest level the bar stays full and the surplus is dropped; returning here
            // also ends the loop.
            employee.royalLevelCollect = employee.royalLevelMaxCollect;
            return;
        }
        // The old requirement has to be subtracted before the next line moves on to the new level
        // and its requirement.
        employee.royalLevelCollect -= employee.royalLevelMaxCollect;
        ++employee.level;
        employee.royalLevelMaxCollect = GetRoyalLevelMaxCollectValue(employee.uniqueID, employee.level);
        PayRoyalLevel(employee);
    }
}

int EmployeeManager::GetRoyalLevelMaxDiamondCost(const EmployeeData& employee)
{
    if (employee.level >= employee.royalMaxLevel)
        return 0;
    const float missing = static_cast<float>(employee.royalLevelMaxCollect - employee.royalLevelCollect);
    // With 150 of 200 collected at level 1, a quarter is missing: 12.5 of 50 diamonds, rounded up
    // to 13.
    return DiamondsFor(employee.level, missing / employee.royalLevelMaxCollect);
}

int EmployeeManager::GetRoyalLevelMaxDiamondCost(int level, float progress)
{
    // Takes progress as a share from 0 to 1. It knows no employee, so the employee's highest level
    // isn't considered here, only the price table.
    return DiamondsFor(level, 1.0f - progress);
}

// --- What an employee says about its power ---

float EmployeeData::GetRoyalEffect(int royalLevel) const
{
    const RoyalRow* royal = FindRoyal(uniqueID);
    // Grows in a straight line with the level: the thief gives 25 at level 1 and 75 at level 3.
    return royal ? royalLevel * royal->effect : 0.0f;
}

std::string EmployeeData::GetTextualRoyalEffect(float effect) const
{
    const RoyalRow* royal = FindRoyal(uniqueID);
    if (!royal)
        return {};
    if (uniqueID == EmployeeManager::ROYAL_THIEF)
    {
        // The thief's effect is an amount of gold, not a percentage, and the chance follows from
        // it: 75 gold gives 75 / 5 = 15.
        const int gold = static_cast<int>(effect);
        const int chance = gold / EmployeeManager::ROYAL_THIEF_STEAL_CHANCE_DEVISOR;
        return GetText(royal->effectText,
                       { { "$NR1", HUDManager::GetNumberText(gold) }, { "$NR2", HUDManager::GetNumberText(chance) } });
    }
    std::ostringstream number; // without trailing zeros
    number << effect;
    return GetText(royal->effectText) + " " + number.str() + "%";
}

std::string EmployeeData::GetRoyalDescription(bool newline) const
{
    std::string text = GetText(royalDescription);
    if (uniqueID == EmployeeManager::ROYAL_CAT_LADY)
        text = CatLadyDescription(text);
    // Employees without a table row have effect 0, so no effect text is added for them.
    if (const float effect = GetRoyalEffect(level); effect > 0.0f)
        text += (newline ? "\n\n" : Sign(" ")) + GetTextualRoyalEffect(effect);
    if (uniqueID == EmployeeManager::ROYAL_CAT_LADY || uniqueID == EmployeeManager::ROYAL_UNICORN_GENDER)
        text += Sign(" ") + GetText("ROYAL_EMPLOYEES_DECLINE_HEROES");
    return text;
}

std::string EmployeeData::DescribeNextRoyalLevel() const
{
    // A highest level of 1 or less means there is nothing to train, so it gets the same text as a
    // finished employee.
    if (royalMaxLevel <= 1 || level >= royalMaxLevel)
        return GetText("ROYAL_SKILL_NO_MORE_TRAINING");
    return GetText("NEXT_LEVEL") + ":\n" + GetTextualRoyalEffect(GetRoyalEffect(level + 1));
}

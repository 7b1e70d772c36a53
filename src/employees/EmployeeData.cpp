/*
 * Keeps an employee's fixed data together with the progress the player has made. Create and the
 * setters fill it from the catalogue; MergeWithCatalogue renews the fixed data of a saved employee
 * and brings its progress back into range. AddCollected supplies training points, UpgradeSkill
 * spends them and gold on a skill, and UpdateLevel then derives the level from the skill values.
 * Skill value and level together decide which item levels the employee produces. Prices,
 * currencies and sort numbers are worked out on demand.
 */
#include "employees/EmployeeData.h"

#include "buildings/BuildingManager.h"
#include "buildings/Production.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <array>
#include <cmath>

EmployeeData::EmployeeData() = default;
EmployeeData::~EmployeeData() = default;

// --- Set-up by the catalogue ---

void EmployeeData::Create(int id, int cityLevel, int quality, const std::vector<Skills>& skillList)
{
    // Id and quality have to be set before the toggling below, since ToggleActiveSkill reads both
    // to find how many service skills may be on.
    uniqueID = id;
    minLevel = cityLevel;
    qualityLevel = quality;
    for (const Skills kind : skillList)
    {
        // Skills are appended, so Create expects an employee that has none yet.
        skills.push_back(Make<Skill>());
        skills.back()->Create(kind);
    }
    // From the last to the first, so that the first service skills are the ones that stay on.
    for (int slot = static_cast<int>(skills.size()) - 1; slot >= 0; --slot)
        ToggleActiveSkill(slot);

    if (IsRoyal())
    {
        // Royals without levels stay at a maximum of 1 and have nothing to collect. The others
        // start with the amount for level 1.
        const bool hasLevels = EmployeeManager::HasRoyalLevels(id);
        royalMaxLevel = hasLevels ? 10 : 1;
        royalLevelMaxCollect = hasLevels ? EmployeeManager::GetRoyalLevelMaxCollectValue(id, 1) : 0;
    }
}

void EmployeeData::SetDetails(const std::string& portrait, const std::string& nameKey,
                              const std::string& descriptionKey, Gender employeeGender)
{
    imageFileNameLarge = "EmployeeCardPortraits/" + portrait;
    imageFileNameSmall = "Employee/" + portrait + "_shop";
    name = nameKey;
    description = descriptionKey;
    gender = employeeGender;
}

void EmployeeData::SetWorkspace(BuildingData* building)
{
    workSpace = building;
}

namespace
{
struct Qualification
{
    BuildingType type;
    const char* color;
    // Steps of at least 10 leave room for the quality, which GetSortIndex subtracts. The castle
    // shares 0 with the potion shop, but the higher quality of royals puts them in front.
    int sortIndex;
};

constexpr Qualification QUALIFICATIONS[] = {
    { BuildingType::POTION_SHOP, "#01cfff", 0 },   { BuildingType::TAVERN, "#f0573b", 10 },
    { BuildingType::ARMOR_SMITH, "#ff9311", 20 },  { BuildingType::WEAPON_SMITH, "#ff042e", 30 },
    { BuildingType::MAGIC_SHOP, "#d52bae", 40 },   { BuildingType::TEMPLE, "#2d2aff", 50 },
    { BuildingType::TRAINER, "#9600f3", 60 },      { BuildingType::JUNK_FACTORY, "#97c230", 100 },
    { BuildingType::GOBLIN_FARM, "#d67443", 200 }, { BuildingType::GRAVEYARD, "#8b4893", 210 },
    { BuildingType::QUARRY, "#525cc7", 220 },      { BuildingType::FIRE_PIT, "#ad3d3d", 230 },
    { BuildingType::BOTANIST, "#5ac192", 240 },    { BuildingType::CASTLE, "#ffef40", 0 },
};

/// Employees whom no city level brings belong to a level once they are there.
int LevelOnceCollected(int minLevel)
{
    return minLevel == 998 ? 4 : minLevel == 999 ? 30 : minLevel;
}

/// How far the training of an employee has come, 0 to 1.
float TrainingShare(const EmployeeData& employee)
{
    const auto valueOf = [&](size_t slot) {
        // A missing slot counts as 0, so the formulas can ask for more skills than the employee
        // has.
        return slot < employee.skills.size() ? employee.skills[slot]->skillValue : 0.0f;
    };
    if (employee.qualityLevel == EmployeeData::QUALITY_COMMON)
    {
        // A single skill reaches the full share at a value of 24.
        if (employee.skills.size() < 2)
            return valueOf(0) / 24.0f;
        const auto [smaller, larger] = std::minmax({ valueOf(0), valueOf(1) });
        // The weaker skill counts half: two skills at 19 give (19 + 9.5) / 28.5 = 1.
        return (larger + 0.5f * smaller) / 28.5f;
    }
    // The fourth skill is a power and is never trained.
    std::array<float, 3> values = { valueOf(0), valueOf(1), valueOf(2) };
    std::ranges::sort(values);
    // After sorting, the best skill counts fully, the second 0.67 and the weakest 0.33. The
    // weights add up to 2, so three skills at 24 give 48 / 48 = 1.
    return (0.33f * values[0] + (values[2] + 0.67f * values[1])) / 48.0f;
}

int BonusOnItemLevels()
{
    return Game().employeeManager->GetWorkerRewardLevel(WorkerReward::ALL_ITEMS);
}
}

void EmployeeData::AddQualification(BuildingType type)
{
    // Adds to the list, so an employee can have several buildings; colour and position come from
    // the one added last that has an entry in the table.
    qualificationList.push_back(type);
    for (const Qualification& row : QUALIFICATIONS)
        if (row.type == type)
        {
            bgColor = Color::FromHex(row.color);
            sortIndex = row.sortIndex;
        }
}

void EmployeeData::AddAllServiceQualification()
{
    qualificationList = { BuildingType::POTION_SHOP, BuildingType::ARMOR_SMITH, BuildingType::TAVERN,
                          BuildingType::TEMPLE,      BuildingType::TRAINER,     BuildingType::WEAPON_SMITH,
                          BuildingType::MAGIC_SHOP };
    bgColor = Color::FromHex("#ffffff");
    // Places them after the trainer at 60 and before the junk factory at 100.
    sortIndex = 90;
}

// --- Loading ---

void EmployeeData::MendNumbers()
{
    // What a reset gives back and what a package adds comes on top of what can be collected.
    const int mostPoints = 2 * Game().edition.MAX_TRAINING;
    for (int* count : { &totalPointsCollected, &pointsBought, &royalTotalCollect, &royalLevelCollect })
        *count = std::max(*count, 0);
    pointsAvailable = std::clamp(pointsAvailable, 0, mostPoints);
    royalMicroCollect = std::clamp(royalMicroCollect, 0, 99);
    levelProgress = std::clamp(levelProgress, 0.0f, 1.0f);
    // A collected employee has at least level 1. This must precede the next line, which uses the
    // mended level as its lower bound.
    level = std::clamp(level, employeeCollected ? 1 : 0, IsRoyal() ? royalMaxLevel : GetMaxLevel());
    highestLevelReached = std::clamp(highestLevelReached, level, std::max(level, GetMaxLevel()));
    // -1 means that no service skill was switched on last.
    if (lastServiceSkillActivated < -1 || lastServiceSkillActivated >= static_cast<int>(skills.size()))
        lastServiceSkillActivated = -1;
}

// Overwrites what the catalogue defines and keeps what the player has earned. Both employees are
// expected to have the same id, as uniqueID is not copied.
void EmployeeData::MergeWithCatalogue(const EmployeeData& fresh)
{
    qualityLevel = fresh.qualityLevel;
    gender = fresh.gender;
    // The catalogue still holds 998 or 999, so a collected employee needs the replacement again,
    // or it would fall back to a level no city reaches.
    minLevel = employeeCollected ? LevelOnceCollected(fresh.minLevel) : fresh.minLevel;
    sortIndex = fresh.sortIndex;
    name = fresh.name;
    description = fresh.description;
    legendaryDescription = fresh.legendaryDescription;
    royalDescription = fresh.royalDescription;
    imageFileNameSmall = fresh.imageFileNameSmall;
    imageFileNameLarge = fresh.imageFileNameLarge;
    bgColor = fresh.bgColor;
    qualificationList = fresh.qualificationList;
    royalMaxLevel = fresh.royalMaxLevel;
    availableForSeasonCurrency = fresh.availableForSeasonCurrency;
    availableForDarkSeeds = fresh.availableForDarkSeeds;

    // Saved progress goes into fresh skills, slot by slot; what the catalogue doesn't have any more is dropped.
    std::vector<Ref<Skill>> saved = std::move(skills);
    skills = fresh.skills;
    // Worked out from this employee, so the catalogue's quality and skills have to be in place by
    // now.
    const int mostPoints = EmployeeManager::GetMaxSkillPoints(*this);
    for (size_t slot = 0; slot < std::min(saved.size(), skills.size()); ++slot)
    {
        skills[slot]->skillPoints = std::clamp(saved[slot]->skillPoints, 0, mostPoints);
        skills[slot]->skillValue = std::clamp(saved[slot]->skillValue, 0.0f, EmployeeManager::GetMaxSkillValue(*this));
        // The switch is kept for service skills only; in other slots it is cleared.
        skills[slot]->active = saved[slot]->active && skills[slot]->skillKind == SkillKind::SERVICE;
    }
    // Must follow the copying above: the level limit reads royalMaxLevel and the quality, and the
    // last activated slot is checked against the new number of skills.
    MendNumbers();
    if (IsRoyal())
        royalLevelMaxCollect =
            royalMaxLevel > 1 ? EmployeeManager::GetRoyalLevelMaxCollectValue(uniqueID, std::max(level, 1)) : 0;
}

// --- Collecting and training ---

void EmployeeData::Collect()
{
    EmployeeManager& employees = *Game().employeeManager;
    // Tested before the level markers are replaced, so 998 and 999 are compared as they stand in
    // the catalogue.
    if (minLevel >= PlayerData::FIRST_LEVEL_AFTER_TUTORIAL)
        isNewNotify = true;
    minLevel = LevelOnceCollected(minLevel);
    employeeCollected = true;
    level = 1;
    highestLevelReached = 1;
    employees.AddSkillsUnlocked(*this);

    if (uniqueID == EmployeeManager::CAT_BABIES)
    {
        BuildingData* castle = Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
        if (castle && castle->FindEmployeeByID(EmployeeManager::ROYAL_CAT_LADY))
            castle->SpawnCats();
    }
    const int trader = uniqueID - EmployeeManager::SPECIAL_START_SUPER_TRADERS;
    if (trader >= 0 && trader < EmployeeManager::MAX_SUPER_TRADERS)
    {
        const int first = static_cast<int>(TutorialCondition::TUTORIAL_CONDITION_EMPLOYEE_79);
        // Trader ids and tutorial conditions run in parallel: the third trader gets the condition
        // two places after TUTORIAL_CONDITION_EMPLOYEE_79. Both sequences have to stay unbroken
        // and in the same order.
        Game().tutorialManager->AddTutorialCondition(static_cast<TutorialCondition>(first + trader));
        if (employees.superTradersAvailable <= 1)
            SendEvent(GAME_EVENT_REMOVE_SUPER_TRADER_LIST);
    }
}

void EmployeeData::AddCollected(int points)
{
    if (!employeeCollected)
        Collect();
    const auto isUpgradable = [&] { return pointsAvailable >= 1 && level < GetMaxLevel(); };
    // Taken before the points are added, so the notice is raised only when the employee becomes
    // upgradable and not again with each further card.
    const bool wasUpgradable = isUpgradable();
    Grow(totalPointsCollected, points);
    // The unspent points are filled up to MAX_TRAINING: with 3 missing, 10 new points add 3.
    // Points above the limit, as after a reset, are left alone, because the inner maximum turns a
    // negative gap into 0.
    Grow(pointsAvailable, std::min(points, std::max(Game().edition.MAX_TRAINING - pointsAvailable, 0)));
    if (!wasUpgradable && isUpgradable())
        isUpgradableNotify = true;
    Game().achievementManager->AddValue(AchievementType::TOTAL_IMPROVEMENT_POINTS, points);
    SendEvent(GAME_EVENT_MODIFY_EMPLOYEE, this);
}

void EmployeeData::SetAvailable()
{
    SendEvent(GAME_EVENT_SET_EMPLOYEE_AVAILABLE, this);
}

int EmployeeData::GetCardStackMultiplier(int slot) const
{
    // Gives 1 while the skill can still take a point and 0 once it is full.
    return std::min(EmployeeManager::GetMaxSkillPoints(*this) - skills.at(slot)->skillPoints, 1);
}

EmployeeData::LevelReward EmployeeData::GetLevelReward(int newLevel)
{
    // Levels ending in 5 must be caught before the odd ones. Level 15 gives 0 and 3, level 20
    // gives 20000 and 5, level 7 gives 3500 and 0, level 8 gives 2000 and 1.
    if (newLevel % 10 == 5)
        return { 0, 3 };
    if (newLevel % 10 == 0)
        return { 1000 * newLevel, 5 };
    return newLevel % 2 == 1 ? LevelReward{ 500 * newLevel, 0 } : LevelReward{ 250 * newLevel, 1 };
}

void EmployeeData::UpgradeSkill(int slot, int points)
{
    EmployeeManager& employees = *Game().employeeManager;
    PlayerData& player = *Game().playerData;
    const int price = GetPriceForUpgrade(slot, points);
    // Payment is tested last, so gold is only asked for when there are enough points to spend.
    if (points < 1 || pointsAvailable < points || !Pay(Currency::GOLD, price))
        return;

    pointsAvailable -= points;
    // No more points may be marked for the mystery box than are left: with 5 available and 4
    // marked, spending 3 leaves 2, so 2 marks are removed.
    if (pointsAvailable < markedForMysteryBox)
        employees.RemoveFromMysteryBox(*this, markedForMysteryBox - pointsAvailable);
    skills[slot]->AddSkillPoints(*this, points);
    player.requestFasterAutosaveOnCityTab = true;

    // Remembered before UpdateLevel raises it. Rewards depend on this highest level, so reaching
    // an old level again after a drop pays nothing.
    const int highestBefore = highestLevelReached;
    UpdateLevel();
    if (workSpace)
        workSpace->UpdateServiceSkillBonus();
    if (level > highestBefore)
    {
        const LevelReward reward = GetLevelReward(level);
        player.GainXP(reward.xp);
        player.AddDiamonds(reward.diamonds, false);
    }
    if (uniqueID == 0)
        Game().questManager->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2);
}

int EmployeeData::GetMaxLevel() const
{
    if (qualityLevel == QUALITY_LEGENDARY || qualityLevel == QUALITY_LEGENDARY_PLUS)
        return 50;
    return qualityLevel == QUALITY_RARE ? 40 : 30;
}

void EmployeeData::UpdateLevel()
{
    // A share of 0 gives level 1 and a share of 1 the highest level. With 50 levels, a share of
    // 0.5 gives 25.5, which is level 25 with a progress of 0.5.
    const float exact = TrainingShare(*this) * static_cast<float>(GetMaxLevel() - 1) + 1.0f;
    level = static_cast<int>(exact);
    levelProgress = exact - std::floor(exact);
    highestLevelReached = std::max(highestLevelReached, level);
    Game().achievementManager->UpdateLevelStatus();
}

void EmployeeData::ToggleActiveSkill(int slot)
{
    const auto isService = [](const Skill* skill) { return skill->skillKind == SkillKind::SERVICE; };
    if (slot < 0 || slot >= static_cast<int>(skills.size()) || !isService(skills[slot]))
        return;
    // Switching off needs no limit check and leaves lastServiceSkillActivated as it was.
    if (skills[slot]->IsActive())
    {
        skills[slot]->SetActive(false);
        return;
    }
    skills[slot]->SetActive(true);

    const auto services = std::ranges::count_if(skills, isService);
    const auto switchedOn =
        std::ranges::count_if(skills, [&](Skill* skill) { return isService(skill) && skill->active; });
    // Legendary and higher employees with three service skills may use two at once; a rare one
    // with three is held to one.
    const bool keepsTwo = services == 3 && qualityLevel >= QUALITY_LEGENDARY;
    const int allowed = uniqueID == EmployeeManager::GOLDEN_UNICORN ? 3 : keepsTwo ? 2 : 1;
    if (switchedOn > allowed)
        for (int other = 0; other < static_cast<int>(skills.size()); ++other)
        {
            // With slots 0 and 1 on and 1 switched on last, turning on slot 2 switches off slot 0.
            // If no last slot is known, the break below still keeps one of the other two on.
            if (other == slot || !isService(skills[other]) || (keepsTwo && other == lastServiceSkillActivated))
                continue;
            skills[other]->SetActive(false);
            if (keepsTwo)
                break;
        }
    lastServiceSkillActivated = slot;
}

void EmployeeData::ToggleActiveSkill(const Skill* skill)
{
    for (int slot = 0; slot < static_cast<int>(skills.size()); ++slot)
        if (skills[slot] == skill)
            ToggleActiveSkill(slot);
}

// --- Produced item levels ---

float EmployeeData::GetProductionSkillMinLevelFloat(float skillValue, const BuildingData*) const
{
    // The level part is a whole-number division: levels 1 to 4 add 0, 5 to 14 add 1, 15 to 24 add
    // 2. Skill value 4 at level 5 gives 2 + 1 = 3 before the bonus.
    return (skillValue + 2.0f) / 3.0f + (level + 5) / 10 + BonusOnItemLevels();
}

float EmployeeData::GetProductionSkillMaxLevelFloat(float skillValue, const BuildingData*) const
{
    return BonusOnItemLevels() + skillValue + 1.0f;
}

int EmployeeData::GetProductionSkillMinLevel(float skillValue, const BuildingData* building) const
{
    // Rounds down and adds 1, so the 3 from skill value 4 at level 5 becomes a lowest item level
    // of 4, against a highest of 5.
    return static_cast<int>(std::floor(GetProductionSkillMinLevelFloat(skillValue, building))) + 1;
}

int EmployeeData::GetProductionSkillMaxLevel(float skillValue, const BuildingData* building) const
{
    // An untrained skill stays at 1 whatever the bonus is.
    return skillValue == 0.0f ? 1 : static_cast<int>(GetProductionSkillMaxLevelFloat(skillValue, building));
}

int EmployeeData::GetProductionSkillMinLevel(const Skill* skill, const BuildingData* building) const
{
    return GetProductionSkillMinLevel(skill->skillValue, building);
}

int EmployeeData::GetProductionSkillMaxLevel(const Skill* skill, const BuildingData* building) const
{
    return GetProductionSkillMaxLevel(skill->skillValue, building);
}

std::string EmployeeData::GetSkillRangeAsText(int slot, const BuildingData* building, float skillValue) const
{
    if (uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA && slot == 0)
    {
        // Sorted because the minimum can exceed the maximum: skill value 1 at level 5 gives 3 and
        // 2 without a bonus.
        const auto [lowest, highest] = std::minmax(
            { GetProductionSkillMinLevel(skillValue, building), GetProductionSkillMaxLevel(skillValue, building) });
        return std::to_string(lowest + std::min(highest, 25) - 1);
    }
    const auto [lowest, highest] = GetProducedLevels(*this, skillValue, building);
    return lowest == highest ? std::to_string(lowest) : std::to_string(lowest) + "-" + std::to_string(highest);
}

std::string EmployeeData::GetSkillRangeAsText(int slot, const BuildingData* building) const
{
    return GetSkillRangeAsText(slot, building, skills.at(slot)->skillValue);
}

std::string EmployeeData::GetSkillTitle(int slot)
{
    const std::string levels = Replace(GetSkillRangeAsText(slot, workSpace), "-", " - ");
    return skills[slot]->GetSkillName(this) + " <nobr>(" + GetText("LEVEL") + " " + levels + ")</nobr>";
}

bool EmployeeData::HasLegendaryPower(Skills power) const
{
    constexpr size_t POWER_SLOT = 3; // nobody else has a fourth skill
    return skills.size() > POWER_SLOT && skills[POWER_SLOT]->skill == power;
}

bool EmployeeData::IsSuperTrader() const
{
    return qualityLevel == QUALITY_LEGENDARY_PLUS && uniqueID != EmployeeManager::SPECIAL_LEGENDARY_SANTA;
}

// --- Prices ---

int EmployeeData::GetPriceForUpgrade(int slot, int points) const
{
    // Gold for each point, by whole skill value.
    static constexpr int TRAINING_PRICE_ON_SKILL_LEVEL[] = { 50,  50,  75,  75,  100,  100,  125,  125,  150,
                                                             150, 200, 200, 250, 250,  300,  300,  400,  400,
                                                             500, 500, 750, 750, 1000, 1000, 1000, 1000, 1000 };
    // The fraction is cut off, and all points are charged at the value before training: at 7.9 the
    // price is 125, so 3 points cost 375. The table has 27 entries, so the value must stay below
    // 27.
    return TRAINING_PRICE_ON_SKILL_LEVEL[static_cast<int>(skills.at(slot)->skillValue)] * points;
}

bool EmployeeData::CanTrain(int slot) const
{
    return pointsAvailable > 0 && Game().playerData->gold >= GetPriceForUpgrade(slot, 1);
}

int EmployeeData::GetInstantBuyCost() const
{
    // Capped before the multiplications so that they can't overflow. The prices start at 1, 4 and
    // 20 and reach their limits of 5, 20 and 100 after 8 purchases.
    const int bought = std::min(pointsBought, 1000);
    switch (qualityLevel)
    {
    case QUALITY_COMMON:
        return std::min(bought / 2 + 1, 5);
    case QUALITY_RARE:
        return std::min(2 * bought + 4, 20);
    default:
        return std::min(10 * bought + 20, 100);
    }
}

int EmployeeData::GetInstantUnlockCost() const
{
    static constexpr int COSTS[] = { 100, 150, 200, 500, 500 }; // by quality
    // Checked in the same order as in GetInstantUnlockCurrency, so that amount and currency belong
    // together: 2500 is in honor points, 5000 in dark flowers and the rest in diamonds.
    if (availableForSeasonCurrency != Season::NONE)
        return 2500;
    if (availableForDarkSeeds != SeasonType::NONE)
        return GetInstantUnlockCurrency() == Currency::DARK_FLOWERS ? 5000 : 500;
    return uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA ? 750 : COSTS[qualityLevel];
}

Currency EmployeeData::GetInstantUnlockCurrency() const
{
    if (availableForSeasonCurrency != Season::NONE)
        return Currency::HONOR_POINTS;
    const bool isBotanistInSeason =
        availableForDarkSeeds != SeasonType::NONE && availableForDarkSeeds == Game().playerData->currentSeasonType;
    return isBotanistInSeason ? Currency::DARK_FLOWERS : Currency::DIAMONDS;
}

bool EmployeeData::IsInSeasonShop() const
{
    const PlayerData& player = *Game().playerData;
    return (availableForSeasonCurrency == Season::HALLOWEEN_2020 && player.IsHalloweenSeason()) ||
           (availableForSeasonCurrency == Season::WINTER_2020 && player.IsWinterSeason());
}

// --- Texts and order ---

const std::string& EmployeeData::GetName() const
{
    return GetText(name);
}

const std::string& EmployeeData::GetDescription() const
{
    return GetText(description);
}

const std::string& EmployeeData::GetLegendaryDescription() const
{
    return GetText(legendaryDescription);
}

int EmployeeData::GetSortIndex(EmployeeSortMode mode) const
{
    // Higher quality gives smaller numbers, then the building decides, then the id. Employee 6,
    // legendary in the potion shop, gets 300006, and employee 48, legendary in the temple, gets
    // 305048.
    if (mode == EmployeeSortMode::BY_QUALITY)
        return 500000 - 100000 * qualityLevel + 100 * sortIndex + uniqueID;
    // Here the building comes first and quality only orders within it: employee 6 gets 30006 and
    // employee 0, common in the same shop, 50000. The added 50000 keeps royals above zero.
    return 10000 * (sortIndex - qualityLevel) + uniqueID + 50000;
}

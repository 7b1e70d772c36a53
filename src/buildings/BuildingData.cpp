/*
 * Sets up a building's numbers, carries its XP and levels, and derives the names and sprites that
 * depend on its type and slot. SetDefaultData stores the two factors of a catalogue row and scales
 * the base prices, and the same price factor later decides how much XP a level takes. Building XP
 * passes through GainXP, which trims it at the highest level and hands over to GainLevel when the
 * level is full; GainLevel then gives out slots, bonuses and hints. Init needs the behaviour to be
 * in place, and GetXPForLevel needs the factor from SetDefaultData.
 */
#include "buildings/BuildingData.h"

#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingCatalogue.h"
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/HintManager.h"

#include <algorithm>
#include <climits>

namespace
{

// The next slot costs what stands at the number of slots owned; specials go by their position.
constexpr std::array INVENTORY_LEVELS = { 0, 0, 1, 1, 1, 1, 2, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8 };
// Base prices, before the factor of the row. A new building owns two slots, so its third costs
// entry 2, which is 100 gold times the factor.
constexpr std::array INVENTORY_PRICES = { 0,    0,    100,  200,  300,   500,   750,   1000,  1500,  2000,
                                          3000, 4000, 5000, 7500, 10000, 12500, 15000, 17500, 20000, 25000 };
constexpr std::array CUSTOMER_LEVELS = { 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7 };
constexpr std::array CUSTOMER_PRICES = { 0, 0, 250, 500, 750, 1500, 2500, 4000, 7000, 10000 };
constexpr std::array EMPLOYEE_LEVELS = { 0, 3, 7 };
// Init gives the first slot for free; the second takes building level 3 and 5000 gold, the third
// level 7 and 40000, both prices before the factor.
constexpr std::array EMPLOYEE_PRICES = { 0, 5000, 40000 };
constexpr std::array EXTRA_CASTLE_EMPLOYEE_PRICES = { 400, 800, 1200, 1600 }; // diamonds, by the number bought before
constexpr std::array SPECIAL_LEVELS = { 2, 4, 6, 8, 10 };
constexpr std::array SPECIAL_PRICES = { 2500, 10000, 20000, 60000, 100000 };

// The array comes by value, so the constant tables stay as they are. Fractions are cut off, not
// rounded: 250 at a factor of 0.25 gives 62.
template <size_t SIZE>
std::array<int, SIZE> Times(float factor, std::array<int, SIZE> prices)
{
    for (int& price : prices)
        price = static_cast<int>(factor * price);
    return prices;
}

/// Which worker reward raises the highest level of a building.
int ExtraLevels(const BuildingData& building)
{
    const auto level = [](WorkerReward reward) { return Game().employeeManager->GetWorkerRewardLevel(reward); };
    switch (building.bType)
    {
    case BuildingType::ARMOR_SMITH:
    case BuildingType::MAGIC_SHOP:
    case BuildingType::WEAPON_SMITH:
        return level(WorkerReward::EQUIPMENT);
    case BuildingType::TAVERN:
    case BuildingType::POTION_SHOP:
        return level(WorkerReward::CONSUMPTION);
    case BuildingType::TRAINER:
    case BuildingType::TEMPLE:
        return level(WorkerReward::BODY_AND_SOUL);
    default:
        break;
    }
    // Only types that the switch does not name get this far, so a building profits from one reward
    // at most and the rewards never add up.
    if (building.IsDungeon())
        return level(WorkerReward::DUNGEONS);
    if (building.bGroup == BuildingGroup::MONSTER_FARM || building.bGroup == BuildingGroup::LOOT_FACTORY)
        return level(WorkerReward::HIDDEN_BUILDINGS);
    return 0;
}

} // namespace

// Defined here because the header only forward-declares the types that the Ref and Link members
// point to, while their headers are included above.
BuildingData::BuildingData() = default;
BuildingData::~BuildingData() = default;

void BuildingData::Init()
{
    // The behaviour must have been created for bType before this call. Its slot limit comes first
    // because the employee list is sized by it, with one empty entry per possible slot, owned or
    // not.
    employeesSlotsSizeMax = behavior->GetMaxEmployeeSlots();
    customers.clear();
    rejected.clear();
    employees.assign(employeesSlotsSizeMax, nullptr);
    inventoryList.clear();
    specialPurchased = {};
    specialFunctionSelected = {};
    inventorySlotsSize = 2;
    customerSlotsSize = 2;
    employeeSlotsSize = 1;
    level = 1;
    levelXP = 0;
    behavior->Init();
}

// The level tables are copied unchanged; only prices follow the factor. At a factor of 2 the
// building costs 2000 gold and its third inventory slot 200.
void BuildingData::SetDefaultData(float priceFactor, float productionTimeFactor)
{
    priceMultiplier = priceFactor;
    productionTimeMultiplier = productionTimeFactor;
    inventorySlotsSizeMax = 20;
    customerSlotsSizeMax = 10;
    specialSlotsSizeMax = SPECIAL_SLOTS_MAX;
    levelUpValue = 100.0f;
    purchasePrice = static_cast<int>(priceFactor * 1000.0f);
    offsetY = 0.0f;
    goldToPlayerXPMultiplier = DEFAULT_GOLD_TO_XP_MULTIPLIER;

    inventorySlotsAvailableLevelLookUp = INVENTORY_LEVELS;
    customerSlotsAvailableLevelLookUp = CUSTOMER_LEVELS;
    employeeSlotsAvailableLevelLookUp = EMPLOYEE_LEVELS;
    specialSlotsAvailableLevelLookUp = SPECIAL_LEVELS;
    inventorySlotsAvailablePriceLookUp = Times(priceFactor, INVENTORY_PRICES);
    customerSlotsAvailablePriceLookUp = Times(priceFactor, CUSTOMER_PRICES);
    employeeSlotsAvailablePriceLookUp = Times(priceFactor, EMPLOYEE_PRICES);
    specialSlotsAvailablePriceLookUp = Times(priceFactor, SPECIAL_PRICES);
}

int BuildingManager::GetPriceForAdditionalCastleSlot() const
{
    // From the fifth purchase on the price stays at the last entry, 1600 diamonds; the clamp also
    // keeps a negative count inside the table.
    constexpr int LAST = std::size(EXTRA_CASTLE_EMPLOYEE_PRICES) - 1;
    return EXTRA_CASTLE_EMPLOYEE_PRICES[std::clamp(castleEmployeeSlotsBought, 0, LAST)];
}

void BuildingData::SetMinLevel(int cityLevel, int priority)
{
    minLevel = cityLevel;
    minLevelPrio = priority;
}

void BuildingData::Update(float seconds)
{
    behavior->Update(seconds);
}

// XP needed to finish the given level, growing with its square: level 3 at a multiplier of 1 takes
// 3 * 3 * 500 = 4500. With the multiplier still 0 the result is 0, and GainXP would then raise the
// level on every call. The statue reads its own table, clamped at both ends.
int BuildingData::GetXPForLevel(int ofLevel) const
{
    if (bType == BuildingType::STATUE)
        return STATUE_LEVEL_BORDER[std::clamp(ofLevel, 0, static_cast<int>(std::size(STATUE_LEVEL_BORDER)) - 1)];
    return static_cast<int>(static_cast<float>(ofLevel * ofLevel * BUILDING_BASE_LVL_XP) * priceMultiplier);
}

int BuildingData::GetMaxLevel() const
{
    return BUILDING_MAX_LEVEL + ExtraLevels(*this);
}

int BuildingData::LimitToRoomAtTop(int xp) const
{
    // At the top the bar stops one point short of full, so GainLevel is never reached there. With
    // 200000 needed and 199990 gathered, a gain of 50 is cut to 9. The inner max yields 0 when
    // levelXP already lies above that mark.
    return level < GetMaxLevel() ? xp : std::min(xp, std::max(GetXPForLevel(level) - 1 - levelXP, 0));
}

int BuildingData::GainXP(int xp)
{
    // Taken before levelXP changes, and used both for the cap and for the level check below.
    const int needed = GetXPForLevel(level);
    xp = LimitToRoomAtTop(xp);
    // A surplus from before the cap was reached must not lift the building over it.
    if (level >= GetMaxLevel())
        levelXP = std::min(levelXP, needed - 1);
    levelXP += xp;
    // A stored building has no scene object; it still gains the XP, only nothing is shown.
    if (building)
        building->AddVisualXp(xp);
    Game().playerData->GainXP(xp);
    // A single check, no loop: a surplus that would fill the next level too stays in levelXP until
    // the next call.
    if (levelXP >= needed)
        GainLevel();
    return xp;
}

// Lets a caller learn the gain in advance. GainXPOfPurchase passes the result through GainXP,
// where the second trimming changes nothing because levelXP is still the same.
int BuildingData::GetXPOfPurchase(int price) const
{
    return LimitToRoomAtTop(static_cast<int>(goldToPlayerXPMultiplier * price));
}

int BuildingData::GainXPOfPurchase(int price)
{
    const int gained = GainXP(GetXPOfPurchase(price));
    if (gained > 0)
        SendEvent(GAME_EVENT_UPDATE_HOUSE_XP_BAR, Box(gained));
    return gained;
}

void BuildingData::GainLevel()
{
    GameManager& game = Game();
    // Must come before the increment, since the XP to pay off is that of the level just finished;
    // what is left over counts towards the next one.
    levelXP -= GetXPForLevel(level);
    ++level;

    if (bType == BuildingType::STATUE)
        game.achievementManager->LevelUpStatue();
    else
        game.playerData->GainXP(static_cast<int>(levelUpValue * level));

    // Levels 2, 5 and 9 each bring one slot, three in all. Dungeons, castle and statue get none
    // from levels.
    const bool mayReproduce = !IsDungeon() && bType != BuildingType::CASTLE && bType != BuildingType::STATUE;
    if (mayReproduce && (level == 2 || level == 5 || level == 9))
    {
        ++reproductionSlots;
        SendEvent(GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, this);
    }
    // From level 10 the botanist's extra slots follow from the level itself in
    // GetReproductionSlots, so the displays are told although reproductionSlots has not changed.
    if (bType == BuildingType::BOTANIST && level >= BUILDING_BONUS_BASE_LEVEL)
        SendEvent(GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, this);

    if (level == 2)
        game.hintManager->SolveHint(HintType::HINT_IMPROVE_BUILDING_TO_LEVEL_2);
    if (level == 3)
        game.hintManager->SolveHint(HintType::HINT_IMPROVE_BUILDING_TO_LEVEL_3);
    if (IsDungeon() && level >= BUILDING_BONUS_BASE_LEVEL)
        UpdateMaxCombatTime();
    if (level >= 5 && game.hintManager->IsHintAvailable(HintType::HINT_DELETE_MULTIPLE_ITEMS))
        game.hintManager->RequestHint(HintType::HINT_DELETE_MULTIPLE_ITEMS);
    if (bType == BuildingType::VAULT)
        GainVaultLevelUpBonus();
    game.achievementManager->UpdateLevelStatus();
}

void BuildingData::AddPlayerXP(int xp)
{
    Game().playerData->GainXP(xp);
    if (building)
        building->AddVisualXp(xp);
}

void BuildingData::UpdateMaxCombatTime()
{
    maxCombatTime = maxServiceTime;
    // Each level from 10 on adds 3 % fighting speed: with 5 seconds of service time, level 10
    // divides by 1.03 and gives about 4.85 seconds, level 20 divides by 1.33 and gives about 3.76.
    if (level >= BUILDING_BONUS_BASE_LEVEL)
        maxCombatTime = maxServiceTime / (static_cast<float>(level - BUILDING_BONUS_BASE_LEVEL + 1) * 0.03f + 1.0f);
}

void BuildingData::GainVaultLevelUpBonus()
{
    Game().playerData->AddBonusMaxGold(VAULT_LEVEL_INCREASE_MAX_GOLD);
    Game().playerData->AddBonusHeroGold(VAULT_LEVEL_INCREASE_HERO_GOLD);
}

int BuildingData::GetReproductionSlots() const
{
    // A building that has earned no slot gets no bonus slots either.
    if (reproductionSlots == 0)
        return 0;
    int slots = reproductionSlots;
    // The botanist gets 1 extra below level 10, 2 at level 10 and 12 from level 20 on. The
    // achievement reward comes on top, and the sum is capped at 20.
    if (bType == BuildingType::BOTANIST)
        slots += 1 + std::clamp(level - BUILDING_BONUS_BASE_LEVEL + 1, 0, 11);
    slots += Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_PRODUCTION_REPRODUCTION);
    return std::min(slots, 20);
}

int BuildingData::GetRuinVariation() const
{
    const int slot = std::max(buildingSlotID, 0);
    const bool isInTown = bType == BuildingType::EMPTY_CITY || bGroup == BuildingGroup::CITY_BUILDING;
    // In town the pattern shifts by one after every four slots, so neighbouring rows of four
    // differ: slots 0 to 3 give 1, 2, 3, 4 and slots 4 to 7 give 2, 3, 4, 1. Elsewhere the result
    // runs from 2 to 4. A negative slot id counts as 0.
    return isInTown ? (slot + slot / 4) % 4 + 1 : slot % 3 + 2;
}

std::string BuildingData::GetBuildingName() const
{
    const BuildingRow* row = FindBuildingRow(bType);
    if (!row)
        return "unknown";
    // The season upgrade changes only the name; GetBuildingDescription keeps using the key of the
    // row.
    if (bType == BuildingType::DUNGEON_1 && Game().buildingManager->dungeon1SeasonUpgrade)
        return GetText("ICE_DUNGEON");
    return GetText(row->name);
}

std::string BuildingData::GetBuildingDescription() const
{
    const BuildingRow* row = FindBuildingRow(bType);
    if (!row)
        return "unknown";
    return GetText(std::string(row->name) + (bType == BuildingType::CASTLE ? "_DESCRIPTION_NEW" : "_DESCRIPTION"));
}

std::string BuildingData::GetPictureName() const
{
    if (bType != BuildingType::STATUE)
        return gfxFileNameUnlocked;
    // The statue's sprite name ends in a number from the achievement manager, so it has to be
    // asked for anew after the player picks another look.
    return gfxFileNameUnlocked + std::to_string(Game().achievementManager->GetStatueOpticalID(false));
}

/*
 * Counts what the player does towards the achievements and marks them as achieved. Running totals
 * come in through AddValue, highest values through SetValue, and counts that can fall again
 * through FollowCount; all of them end in SetAmount, which compares with the required amount.
 * Level goals are counted anew from the buildings, employees and city. For quests, the gold earned
 * and the start time are kept between OnQuestStarted and OnQuestFinished, so these have to be
 * called in pairs.
 */
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItem.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{
using enum AchievementType;
using Item = InventoryItem;

// Inclusive: a quest of exactly 60 seconds still counts as fast.
constexpr int FAST_QUEST_SECONDS = 60;

struct Sale
{
    // Both ends belong to the range. This relies on the order of the InventoryItem enum, so an
    // item added between two ends counts for that sale too.
    InventoryItem first, last;
    AchievementType type;
};

// clang-format off
constexpr Sale SALES[] = {
    { Item::FOOD_START,       Item::DRINK_END,         SELL_FOOD_AND_DRINKS },
    { Item::POTION_START,     Item::POTION_END,        SELL_POTIONS },
    { Item::START_CURE,       Item::END_CURE,          SELL_CURES },
    { Item::START_CURE_USED,  Item::END_CURE_USED,     SELL_CURES },
    { Item::START_BLESSING,   Item::END_BLESSING,      SELL_BLESSINGS },
    { Item::WEAPON_START,     Item::WEAPON_END,        SELL_WEAPONS },
    { Item::ARMOR_START,      Item::ARMOR_END,         SELL_ARMORS },
    { Item::STAFF_START,      Item::STAFF_END,         SELL_MAGIC_STUFF },
    { Item::STAFF_ICE_CURSED, Item::STAFF_FIRE_CURSED, SELL_MAGIC_STUFF },
    { Item::MAGIC_START,      Item::MAGIC_END,         SELL_MAGIC_STUFF },
    { Item::START_TRAINING,   Item::END_TRAINING,      SELL_TRAINING },
};

constexpr std::pair<BuildingType, AchievementType> LEVELS_OF_TYPES[] = {
    { BuildingType::TRAINER,      LEVEL_TRAINER },
    { BuildingType::TEMPLE,       LEVEL_TEMPLE },
    { BuildingType::JUNK_FACTORY, LEVEL_LOOT_FACTORY },
    { BuildingType::GRAVEYARD,    LEVEL_GRAVEYARD },
    { BuildingType::CASTLE,       LEVEL_CASTLE },
};
// clang-format on

bool CountsFor(AchievementType type, const BuildingData& building)
{
    // These two go by the group of a building, so different building types can count for one goal.
    if (type == LEVEL_MONSTERFARM)
        return building.bGroup == BuildingGroup::MONSTER_FARM;
    if (type == LEVEL_DUNGEONS)
        return building.bGroup == BuildingGroup::DUNGEON;
    // LEVEL_BUILDINGS takes each building; other types need their exact pair in the table, and a
    // type without one matches nothing.
    return type == LEVEL_BUILDINGS || std::ranges::count(LEVELS_OF_TYPES, std::pair(building.bType, type)) > 0;
}

bool CountsLevels(AchievementType type)
{
    // Relies on the enum: the level types must stand together, with LEVEL_TRAINER first and
    // LEVEL_BUILDINGS last.
    return type >= LEVEL_TRAINER && type <= LEVEL_BUILDINGS;
}

/// How many of what the achievement counts have reached its level.
int CountAtLevel(const AchievementData& achievement)
{
    const GameManager& game = Game();
    const AchievementType type = achievement.achievementType;
    const int level = achievement.levelRequirement;
    // Gives 1 or 0, which suits the required amount of 1 in the rows for the city.
    if (type == LEVEL_CITY)
        return game.playerData->cityLevel >= level;
    if (type == LEVEL_EMPLOYEES || type == LEVEL_ROYAL_EMPLOYEES)
        return static_cast<int>(std::ranges::count_if(game.employeeManager->employeeList, [&](const auto& employee) {
            // Royal and other employees are counted apart: a royal one at level 30 doesn't help a
            // goal for 10 employees at level 25.
            return employee->level >= level && employee->IsRoyal() == (type == LEVEL_ROYAL_EMPLOYEES);
        }));
    return static_cast<int>(std::ranges::count_if(game.buildingManager->buildingList, [&](const auto& building) {
        return building->level >= level && CountsFor(type, *building);
    }));
}

/// The women at work and in town; a single man spoils it.
int CountWomenOnly()
{
    if (!Game().employeeManager->IsAtWork(EmployeeManager::ROYAL_UNICORN_GENDER))
        return 0;
    // The count starts at 2 before anybody is looked at, so 10 women at work and 28 women among
    // the heroes make the 40 that the achievement needs.
    int women = 2;
    for (const EmployeeData* employee : Game().employeeManager->employeeList)
    {
        // Only a man with a work space spoils it; one without is ignored, just as a woman without
        // isn't counted.
        if (employee->workSpace && employee->gender == Gender::MALE)
            return 0;
        women += employee->workSpace && employee->gender == Gender::FEMALE;
    }
    for (const HeroData* hero : Game().heroManager->heroList)
    {
        if (hero->heroGender == HeroGender::MALE)
            return 0;
        ++women;
    }
    return women;
}

/// A quest with a time limit knows its own time, which stands still while the game does.
int64_t SecondsTaken(const QuestData& quest, int64_t startTick)
{
    const int64_t seconds = PlayerData::SecondsSince(startTick);
    if (quest.questType != QuestType::WITH_TIME_LIMIT)
        return seconds;
    // The smaller time wins. With a limit of 300 and 255.5 left, 44.5 is rounded down to 44, even
    // if 200 seconds have passed on the clock.
    return std::min(seconds, static_cast<int64_t>(std::floor(quest.timeLimitMax - quest.timeLeft)));
}
}

const std::vector<AchievementData*>& AchievementManager::Counting(AchievementType type) const
{
    // Static, because a reference to it is returned. Callers can loop over the result without
    // asking whether achievements are enabled or the type is known.
    static const std::vector<AchievementData*> NONE;
    const auto found = achievementByTypeDict.find(type);
    return IsEnabled() && found != achievementByTypeDict.end() ? found->second : NONE;
}

void AchievementManager::SetAmount(AchievementData& achievement, int amount)
{
    achievement.amount = amount;
    // Only ever sets the mark: an amount that falls later doesn't take the achievement back.
    achievement.achieved |= amount >= achievement.amountRequirement;
}

void AchievementManager::AddValue(AchievementType type, int value)
{
    for (AchievementData* achievement : Counting(type))
    {
        Grow(achievement->amount, value);
        // The amount has already grown in place; this call is for the comparison with the
        // requirement.
        SetAmount(*achievement, achievement->amount);
    }
}

void AchievementManager::SetValue(AchievementType type, int value)
{
    // Keeps the best value: after 30, a 20 changes nothing.
    for (AchievementData* achievement : Counting(type))
        SetAmount(*achievement, std::max(achievement->amount, value));
}

void AchievementManager::TriggerSellAchievement(int item, int count)
{
    const auto sold = static_cast<InventoryItem>(item);
    // There is no break, so an item in several ranges would count for each. Three potions add 3 to
    // SELL_POTIONS and, like any sale, 3 to SELL_STUFF.
    for (const Sale& sale : SALES)
        if (sold >= sale.first && sold <= sale.last)
            AddValue(sale.type, count);
    AddValue(SELL_STUFF, count);
}

// ---- Levels

void AchievementManager::UpdateLevelStatus()
{
    if (!IsEnabled())
        return;
    // Goes through the whole list, so goals without levels are handed their own amount: it stays
    // the same, but is compared with the requirement once more.
    for (AchievementData* achievement : achievementList)
        SetAmount(*achievement,
                  CountsLevels(achievement->achievementType) ? CountAtLevel(*achievement) : achievement->amount);
}

// ---- Who is in town

void AchievementManager::FollowCount(AchievementType type, int count)
{
    // Until it is achieved, the amount follows the count down as well, say from 12 to 0.
    // Afterwards it keeps the highest value, so a finished 40 stays 40 when the count drops to 5.
    for (AchievementData* achievement : Counting(type))
        SetAmount(*achievement, achievement->achieved ? std::max(achievement->amount, count) : count);
}

void AchievementManager::UpdateSpecialFemaleAchievementResult()
{
    // Asked here although Counting asks too, because the argument would otherwise be worked out
    // for nothing.
    if (IsEnabled())
        FollowCount(SPECIAL_WOMEN_ONLY, CountWomenOnly());
}

void AchievementManager::UpdateSpecialCatsAchievementResult()
{
    constexpr int KITTENS = 4;
    // The kittens count only while they are at work: 6 cats and 4 kittens reach the required 10.
    if (IsEnabled())
        FollowCount(SPECIAL_CATS, Game().playerData->catTotalCount +
                                      (Game().employeeManager->IsAtWork(EmployeeManager::CAT_BABIES) ? KITTENS : 0));
}

// ---- Quests

void AchievementManager::OnQuestStarted()
{
    goldInQuest = 0;
    questStartTimeTick = GameManager::Now();
    // Earns nothing, but shows the fresh 0 in the achievement for rich quests, so the gold has to
    // be reset before.
    OnGoldEarned(0, false);
}

void AchievementManager::OnGoldEarned(int gold, bool shopGold)
{
    if (!IsEnabled())
        return;
    // Shop gold and gold earned without a regular quest are left out, so neither spoils the
    // achievement for a quest without gold.
    if (!shopGold && Game().questManager->GetRegularQuestRunning())
        Grow(goldInQuest, gold);
    // Marked before FollowCount runs, which then already keeps the larger amount.
    for (AchievementData* achievement : Counting(SPECIAL_QUEST_RICH))
        achievement->achieved |= goldInQuest >= achievement->amountRequirement;
    FollowCount(SPECIAL_QUEST_RICH, goldInQuest);
}

void AchievementManager::OnQuestFinished(const QuestData& quest)
{
    if (goldInQuest == 0)
        AddValue(SPECIAL_QUEST_NO_GOLD, 1);
    if (SecondsTaken(quest, questStartTimeTick) <= FAST_QUEST_SECONDS)
        AddValue(SPECIAL_QUEST_FAST, 1);
}

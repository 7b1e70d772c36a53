/*
 * Moves an item's production forward and works out how fast it runs. UpdateProduction takes time
 * off productionTime, scaled by GetProductionSpeedModifier, and at zero marks the item ready,
 * releases its producer and tells the quests and other listeners. The remaining time is kept as if
 * the speed were 1, so a bonus that changes halfway counts at once.
 */
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{
void ReportFirstImprovedPotion()
{
    Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD);
    Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL);
    Game().questManager->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM);
}

// Food already marked for the store counts as stored, so two finished at nearly the same time
// can't both take the last place. With room for 10, 8 stored and 1 marked, 9 < 10 still lets one
// in.
bool HasRoomForUnicornFood()
{
    const PlayerData& player = *Game().playerData;
    return player.unicornFood + Game().buildingManager->GetMarkedForDeletionUnicornFoodCount() <
           player.GetMaxUnicornFood();
}

bool IsDragon(InventoryItem kind)
{
    return kind == InventoryItem::MONSTER_FIRE_DRAGON || kind == InventoryItem::MONSTER_FIRE_DRAGON_IMPROVED;
}

/// Relics speed up training and cures, and monsters.
float RelicSpeed(InventoryItem kind)
{
    const PlayerData& player = *Game().playerData;
    // The training bounds are markers outside the range, while the cure bounds belong to it.
    const bool isTraining = kind > InventoryItem::START_TRAINING && kind < InventoryItem::END_TRAINING;
    const bool isHealing = kind >= InventoryItem::START_CURE && kind <= InventoryItem::END_CURE_USED;
    if (isTraining || isHealing)
        return 0.01f * player.relicEffectShield;
    return IsMonster(kind) ? 0.01f * player.relicEffectBook : 0.0f;
}
}

void InventoryItemData::UpdateProduction(float seconds)
{
    // The isReady test makes the steps below run only once for an item.
    if (Game().IsPaused() || isReady)
        return;
    productionTime -= GetProductionSpeedModifier() * seconds;
    if (productionTime > 0.0f)
        return;

    // The state is settled before the events go out, so listeners see a finished item.
    productionTime = 0.0f;
    isReady = true;
    inProduction = false;
    if (producedBy)
        producedBy->workItem = nullptr;

    if (IsMonster())
        SendEvent(GAME_EVENT_ITEM_MONSTER_READY);
    else if (IsLoot())
        SendEvent(GAME_EVENT_ITEM_JUNK_READY);
    Game().questManager->TriggerProduceEvent(*this);
    if (inventoryItem == InventoryItem::POTION_HEALTH && level >= 2)
        ReportFirstImprovedPotion();
    if (producedIn && Game().IsMenuForgeActive(producedIn))
        PlaySFX(SFX::BLING_2);

    // The building moves a marked one into the player's store.
    if (inventoryItem == InventoryItem::UNICORN_FOOD && HasRoomForUnicornFood())
        deleteMe = true;
}

float InventoryItemData::GetProductionSpeedModifier() const
{
    if (!currentLocation)
        return 1.0f;
    const BuildingData& building = *currentLocation;
    const AchievementManager* achievements = Game().achievementManager;

    float speed = 1.0f;
    // The bonus starts at the base level itself: 0.05 there, 0.15 two levels above.
    if (building.level >= BuildingData::BUILDING_BONUS_BASE_LEVEL)
        speed += 0.05f * (building.level - BuildingData::BUILDING_BONUS_BASE_LEVEL + 1);
    speed += 0.01f * achievements->GetAchievementReward(AchievementReward::BONUS_PRODUCTION_SPEED);
    speed += RelicSpeed(inventoryItem);
    if (building.bType == BuildingType::TAVERN &&
        Game().buildingManager->HasSuperTraderPowerActive(Skills::SPECIAL_FOOD_PRODUCTION))
        speed += 0.25f;
    speed += building.currentServiceProductionSpeedBonus + building.specialEffectProuctionSpeed;

    // Doubling comes after the sums, so it also doubles the bonuses: 1.3 becomes 2.6, and 5.2 if
    // the quiet town applies too.
    if (IsDragon(inventoryItem) && producedIn && producedIn->HasLegendaryPower(Skills::SPECIAL_IMPROVED_DRAGON))
        speed *= 2.0f;
    const bool quietTown = Game().heroManager->heroList.size() <= 1;
    if (achievements->honorPointsDoubleProduction && quietTown && inventoryItem != InventoryItem::UNICORN_FOOD)
        speed *= 2.0f;
    return speed;
}

float InventoryItemData::GetProductionTime() const
{
    // Turns the stored time into real time: 60 left at speed 1.5 takes 40.
    return productionTime / GetProductionSpeedModifier();
}

int InventoryItemData::GetUnicornFoodProductionTime(const EmployeeData& employee)
{
    const Skill* skill = employee.skills.front();
    const int lowest = employee.GetProductionSkillMinLevel(skill, employee.workSpace);
    const int highest = employee.GetProductionSkillMaxLevel(skill, employee.workSpace);
    // The highest level counts only up to 25. Levels 5 and 30 give 3690 - 45 * 30 = 2340. The
    // employee needs at least one skill, since the first is read unchecked.
    return 3690 - 45 * (lowest + std::min(highest, 25));
}

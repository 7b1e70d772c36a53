/*
 * Picks the building a hero walks to next. FindBuildingForHero applies the tutorial's wishes, then
 * lets an owed walk replace the visit, and otherwise takes the hero's strongest need and compares
 * the buildings that serve it by Appeal. A need that no building serves is removed and the next
 * one is tried. A null result means that no building was chosen; the walk counters on the hero
 * carry disappointment over to later calls.
 */
#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "heroes/NeedOf.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{

bool Serves(const BuildingData& building, HeroNeed need, const HeroData& hero)
{
    switch (need)
    {
    case HeroNeed::HEALTH_POTION:
    case HeroNeed::MANA_POTION:
    case HeroNeed::STAMINA_POTION:
    case HeroNeed::XP_POTION:
        return building.bType == BuildingType::POTION_SHOP;
    case HeroNeed::DRINK:
    case HeroNeed::EAT:
        return building.bType == BuildingType::TAVERN;
    case HeroNeed::WEAPON:
        // Mages get weapons at the magic shop, which serves rings and amulets whatever the class.
        return building.bType ==
               (hero.heroClass == HeroClass::MAGE ? BuildingType::MAGIC_SHOP : BuildingType::WEAPON_SMITH);
    case HeroNeed::ARMOR:
        return building.bType == BuildingType::ARMOR_SMITH;
    case HeroNeed::MONSTER:
        return building.IsDungeon();
    case HeroNeed::BLESSING:
    case HeroNeed::HEAL_DISEASE:
    case HeroNeed::HEAL_BONE_FRACTURE:
    case HeroNeed::HEAL_BURN:
        return building.bType == BuildingType::TEMPLE;
    case HeroNeed::TRAINING:
        return building.bType == BuildingType::TRAINER;
    case HeroNeed::RING:
    case HeroNeed::AMULET:
        return building.bType == BuildingType::MAGIC_SHOP;
    default:
        return false;
    }
}

/// What the building offers this hero; free places and a full stock break near ties.
float Appeal(const BuildingData& building, HeroData* hero)
{
    Random& random = Game().random;
    float value = building.behavior->GetValueForHero(hero);
    const int free = building.customerSlotsSize - static_cast<int>(building.customers.size());
    const int items = static_cast<int>(building.inventoryList.size());
    if (building.IsDungeon())
    {
        value += 0.001f * static_cast<float>(random.Range(0, 5));
        if (free >= 1 && (building.bossCount > 0 || building.hasSuperVillain))
            value += 0.005f * static_cast<float>(random.Range(5, 10));
    }
    // A building with no free place or no goods gets none of the bonuses below.
    if (free < 1 || items == 0)
        return value;

    // With 4 slots and 2 free, the scale is 5 and the bonus is 0.006 times a draw from Range(1,
    // 4). Eight items in 10 slots add 0.0025 times a draw from Range(2, 10).
    const int places = std::min(free, 5);
    const auto placeScale = static_cast<float>(std::clamp(building.customerSlotsSize + 1, 3, 6));
    value += 0.03f / placeScale * static_cast<float>(random.Range((places + 1) / 2, places + 2));
    const int stock = std::min(items, 10);
    const auto stockScale = static_cast<float>(std::clamp(building.inventorySlotsSize + 2, 4, 12));
    value += 0.03f / stockScale * static_cast<float>(random.Range(stock / 4, stock + 2));
    return value;
}

/// Fights are what the task is about, or what makes room for it: nothing else empties a dungeon.
bool NeedsFights(const QuestTask& task)
{
    return task.questKind == QuestKind::DEFEAT_NUMBER || task.questKind == QuestKind::FIND_LOOT_NUMBER ||
           (task.questKind == QuestKind::PUT_INTO_DUNGEON &&
            Game().buildingManager->CheckForFullInventory(BuildingType::DUNGEON_1));
}

/// While the tutorial needs fights, every hero wants to fight and is fit for it.
void FollowTutorial(HeroData& hero)
{
    const GameManager& game = Game();
    if (game.tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::NONE)
        return;
    const QuestData* quest = game.questManager->GetTutorialQuestRunning();
    const QuestTask* task = quest ? quest->GetFirstUnsolvedTask() : nullptr;
    if (!task || !NeedsFights(*task))
        return;
    NeedOf fight(hero, HeroNeed::MONSTER);
    fight.count = std::max(fight.count, 1);
    fight.value = fight.modifier = 1.0f;
    hero.health = hero.maxHealth;
    hero.mana = hero.maxMana;
    hero.stamina = hero.maxStamina;
    // Drops the debt of a walk unless the hero is already bound for DUNGEON_1.
    if (!hero.destinationBuilding || hero.destinationBuilding->bType != BuildingType::DUNGEON_1)
        hero.forceRandomPositionForBadService = 0;
}

/// A walk that a hero owes after good or bad service takes the place of a visit.
bool TakesOwedWalk(HeroData& hero)
{
    // Read before the counters change, so the tutorial may wipe the debt and this walk still takes
    // place. Both counters drop in one call: 2 and 1 owed make two walks, not three.
    const bool badService = hero.forceRandomPositionForBadService > 0;
    if (!badService && hero.forceRandomPositionAfterService <= 0)
        return false;
    if (badService)
    {
        --hero.forceRandomPositionForBadService;
        if (Game().tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EXPAND_TAVERN)
            hero.forceRandomPositionForBadService = 0;
    }
    if (hero.forceRandomPositionAfterService > 0)
        --hero.forceRandomPositionAfterService;
    hero.lastDestinationBuilding = nullptr;
    return true;
}

} // namespace

BuildingData* BuildingManager::FindBuildingForHero(HeroData* hero)
{
    FollowTutorial(*hero);
    if (TakesOwedWalk(*hero))
        return nullptr;

    float best = -0.1f;
    // A further pass follows only when no building serves the need; the first need that is served
    // ends the search, even without a choice.
    for (int pass = 0; pass < 5; ++pass)
    {
        const HeroNeed need = hero->GetHighestNeed();
        const bool worthTheWay = hero->GetNeed(need) >= hero->motivationCut;
        BuildingData* choice = nullptr;
        bool served = false;
        for (const Ref<BuildingData>& building : buildingList)
        {
            if (!Serves(*building, need, *hero))
                continue;
            served = true;
            const float value = Appeal(*building, hero);
            // A closed building holds the choice only until an open one turns up, which then wins
            // at any value: closed at 0.8 followed by open at 0.3 gives the open one. Once there
            // is a choice, closed buildings can't replace it.
            const bool better = value > best || (choice && choice->isClosed);
            if (better && worthTheWay && !(choice && building->isClosed))
            {
                choice = building;
                best = value;
            }
        }

        const bool closed = choice && choice->isClosed;
        const bool shut = closed || (choice && choice->isStored);
        if (shut)
        {
            // The hero gets nowhere to go now and owes two walks for the closed or stored
            // building.
            hero->forceRandomPositionForBadService = 2;
            choice->behavior->SetNegativeEffect(hero, false);
        }
        if (closed || !served)
        {
            // The need goes so that the next pass can look at another one. A closed building also
            // removes it, but a stored one that isn't closed leaves it.
            hero->RemoveNeed(need);
            if (hero->forceRandomPositionForBadService <= 0)
                hero->forceRandomPositionForBadService = 1;
        }
        if (served)
            return shut ? nullptr : choice;
    }
    return nullptr;
}

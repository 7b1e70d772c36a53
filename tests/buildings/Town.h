/*
 * Gives the building tests a small town and short ways to fill it with buildings, staff, goods and
 * heroes. The helpers work on the managers of the loaded game, so whatever they create is also
 * found by the game's own code. Build comes first, since Employ, Stock and Work need its building.
 * Objects are handed out as plain pointers, while the game's lists hold them.
 */
#pragma once

#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/NeedOf.h"
#include "items/InventoryItemData.h"
#include "support/LoadedGame.h"

#include <gtest/gtest.h>

/// A loaded game with an empty map and plenty of gold, in which a test puts what it needs. Buildings only step when the
/// test says so.
class Town : public LoadedGame
{
public:
    // The base class has loaded the game by now, so the player and the managers can be used here.
    Town()
    {
        Player().cityLevel = 10;
        Player().gold = 100000;
        Buildings().RemoveAllBuildings();
    }

    static BuildingManager& Buildings() { return *Game().buildingManager; }
    static PlayerData& Player() { return *Game().playerData; }

    BuildingData* Build(BuildingType type)
    {
        // Each entry in the list moves the next building one field to the right: x is 3 for the
        // first, 4 for the second.
        const float place = static_cast<float>(Buildings().buildingList.size());
        Buildings().CreateBuilding(3.0f + place, 6.0f, type, 0, true);
        // Relies on CreateBuilding adding the new building at the end of the list.
        BuildingData* building = Buildings().buildingList.back();
        building->inventorySlotsSize = 20;
        return building;
    }

    /// Somebody who can make that kind starts to work there.
    EmployeeData* Employ(BuildingData* building, InventoryItem kind, int slot = 0)
    {
        // Takes the first one who is free and has the skill, so a second call never pulls somebody
        // away from another building.
        for (const Ref<EmployeeData>& employee : Game().employeeManager->employeeList)
            if (!employee->workSpace && FindSkill(employee, kind))
            {
                employee->employeeCollected = true;
                building->ReplaceEmployee(employee, slot);
                return employee;
            }
        // Marks the test as failed but doesn't stop it; the caller goes on with a null pointer.
        ADD_FAILURE() << "Nobody makes " << static_cast<int>(kind);
        return nullptr;
    }

    // Returns null if the employee can't make that kind.
    static Skill* FindSkill(const EmployeeData* employee, InventoryItem kind)
    {
        for (const Ref<Skill>& skill : employee->skills)
            if (skill->associatedItem == kind)
                return skill;
        return nullptr;
    }

    // Puts finished goods straight into the building: no producer, no cost and no production time.
    // A test that needs a producer sets producedBy itself.
    static InventoryItemData* Stock(BuildingData* building, InventoryItem kind, int level = 5, int pieces = 1)
    {
        const Ref<InventoryItemData> item = Make<InventoryItemData>();
        item->Create(kind, nullptr, level, InventoryItemData::GetPriceForLevel(kind, level),
                     Buildings().currentUniqueItemIDCount++, 0);
        item->currentLocation = building;
        item->isReady = true;
        item->stackSize = pieces;
        building->AddInventoryItem(item);
        return item;
    }

    // Strong and rich by default, so that a purchase doesn't fail for lack of gold or level. Gold
    // starts at goldMax, which lets a test read the amount spent as the difference.
    HeroData* Visitor(HeroClass heroClass = HeroClass::WARRIOR, HeroRace race = HeroRace::HUMAN)
    {
        const Ref<HeroData> hero = Make<HeroData>();
        hero->Init();
        hero->uniqueID = Game().heroManager->currentUniqueIDCount++;
        hero->heroClass = heroClass;
        hero->heroRace = race;
        hero->miniPortrait = "HeroShopPortraits/portrait_shop_heroes_human_male_mage_5";
        hero->level = 99;
        hero->gold = hero->goldMax = 100000;
        hero->health = hero->maxHealth = 1000.0f;
        hero->missingXP = 100000.0f;
        hero->motivationCut = 0.5f;
        hero->endurance = 100.0f;
        // From here on the hero manager can find the hero by its id, also after loading.
        Game().heroManager->heroList.push_back(hero);
        return hero;
    }

    static void Wants(HeroData* hero, HeroNeed need, int count = 1, float value = 0.9f)
    {
        // Writes through to the hero: what is set on the wish is the hero's own need.
        NeedOf wish(*hero, need);
        wish.count = count;
        wish.value = value;
        wish.modifier = 1.0f;
    }

    /// The buildings alone, in steps of a tenth of a second.
    static void Work(BuildingData* building, float seconds)
    {
        // Adding 0.5 rounds to the nearest step. Without it, a product that falls just below a
        // whole number would lose a step; 0.9 seconds must give 9.
        for (int i = 0; i < static_cast<int>(seconds * 10.0f + 0.5f); ++i)
            building->Update(0.1f);
    }
};

/*
 * Fires the special actions of buildings and checks whom they reach, what needs and effects they
 * leave on the heroes, and how the player sets them off. The first four tests use Crowd, which
 * puts the heroes into a known state with Gather and then fires from the tavern with Fire, without
 * any taps. The last three go through the screen instead: a long press on a building brings up the
 * buttons, and a tap on the text starts the action and its cooldown. Gather must come before Fire,
 * as the needs and effects of earlier actions would otherwise still be there.
 */
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "employees/EmployeeManager.h"
#include "engine/Text.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/NeedOf.h"
#include "support/City.h"

#include <gtest/gtest.h>

namespace
{
using enum SpecialStyle;

struct Crowd : City
{
    // Lets up to 60 seconds pass in steps of a quarter second until eight heroes have come. It
    // doesn't fail if fewer do, so a test that needs all eight must check that itself.
    Crowd() : City(Town("grown"))
    {
        for (int wait = 0; wait < 60 && Heroes().size() < 8; ++wait)
            Steps(4, 0.25f);
    }

    std::vector<Ref<HeroData>>& Heroes() const { return Game().heroManager->heroList; }

    /// All heroes stand before the tavern, want nothing, and are of that class.
    void Gather(HeroClass heroClass)
    {
        // One spot for all, so that they are in reach of the tavern together. A test that wants
        // one out of reach moves it after Gather.
        const Vector2 street = PlaceOf(Find(BuildingType::TAVERN), -0.5f);
        for (const Ref<HeroData>& hero : Heroes())
        {
            // Takes back what an action may have left, so that a test can fire many times from the
            // same start. isSuperVillain is not touched and so outlasts repeated calls.
            hero->RemoveAllNeeds();
            hero->heroClass = heroClass;
            hero->inBuilding = hero->leaveCity = false;
            hero->gold = 1000;
            hero->pauseMovement = hero->armorDestructionChance = hero->xpBoost = 0.0f;
            hero->unit->SetPosition(street.x, street.y);
        }
    }

    // The action always starts at the tavern, whatever the style, since the heroes were gathered
    // there. SelectGold stands for the tap on the button.
    void Fire(SpecialStyle style)
    {
        Building& tavern = *Find(BuildingType::TAVERN).building;
        tavern.CreateBuildingSpecialActivate(style);
        tavern.SelectGold();
    }
};
}

TEST(SpecialActions, EachGivesItsNeedToThoseItIsFor)
{
    struct Case
    {
        SpecialStyle style;
        HeroClass heroClass;
        HeroNeed need;
        // How many such needs the first hero must have afterwards. Zero marks a class that the
        // action isn't meant for.
        int count;
    };
    Crowd town;
    for (const Case& c : { Case{ EVENT_BACON_FLAVOR, HeroClass::MAGE, HeroNeed::EAT, 1 },
                           { EVENT_HEALTH_PANIC, HeroClass::ARCHER, HeroNeed::HEALTH_POTION, 1 },
                           { EVENT_WEAPON_CHECK, HeroClass::WARRIOR, HeroNeed::WEAPON, 1 },
                           { EVENT_WEAPON_CHECK, HeroClass::MAGE, HeroNeed::WEAPON, 0 },
                           { EVENT_MAGIC_CHECK, HeroClass::MAGE, HeroNeed::WEAPON, 1 },
                           { EVENT_MAGIC_CHECK, HeroClass::WARRIOR, HeroNeed::WEAPON, 0 } })
    {
        town.Gather(c.heroClass);
        town.Fire(c.style);
        EXPECT_EQ(NeedCount(*town.Heroes().front(), c.need), c.count) << static_cast<int>(c.style);
        // Also holds for the rows with a count of 0: a mage is stopped by the weapon check even
        // though he gets no need from it.
        EXPECT_EQ(town.Heroes().front()->pauseMovement, 2.0f);
    }
}

TEST(SpecialActions, EveryFourthOfThoseInReachStaysWell)
{
    Crowd town;
    town.Gather(HeroClass::WARRIOR);
    const auto& heroes = town.Heroes();
    ASSERT_GE(heroes.size(), 8u);
    // The first three are ruled out in different ways: one is inside a building, one stands 700
    // lower and out of reach, and one is leaving the city without gold.
    heroes[0]->inBuilding = true;
    heroes[1]->unit->SetPosition(heroes[1]->unit->GetPositionX(), heroes[1]->unit->GetPositionY() - 700.0f);
    heroes[2]->leaveCity = true;
    heroes[2]->gold = 0;
    town.Fire(EVENT_HYPOCHONDER);

    std::string ill;
    // One digit for each hero, the sum of the three kinds of ailment, so it doesn't matter which
    // one was picked. Heroes 0 to 2 stay at 0 and aren't counted. Of those in reach, 3, 4 and 5
    // fall ill, 6 is the fourth and stays well, and 7 falls ill again.
    for (int i = 0; i < 8; ++i)
        ill +=
            std::to_string(NeedCount(*heroes[i], HeroNeed::HEAL_DISEASE) + NeedCount(*heroes[i], HeroNeed::HEAL_BURN) +
                           NeedCount(*heroes[i], HeroNeed::HEAL_BONE_FRACTURE));
    EXPECT_EQ(ill, "00011101");
}

TEST(SpecialActions, CurseAndBoostSendMostIntoAFightAndSpareTheVillain)
{
    Crowd town;
    HeroData &hero = *town.Heroes()[0], &villain = *town.Heroes()[1];
    // Set once before the rounds, as Gather leaves it alone.
    villain.isSuperVillain = true;
    for (const SpecialStyle style : { EVENT_ARMOR_CURSE, EVENT_XP_BOOST })
    {
        const bool isCurse = style == EVENT_ARMOR_CURSE;
        int fights = 0;
        for (int round = 0; round < 100; ++round)
        {
            town.Gather(HeroClass::WARRIOR);
            town.Fire(style);
            fights += NeedCount(hero, HeroNeed::MONSTER);
            ASSERT_EQ(NeedCount(villain, HeroNeed::MONSTER), 0);
        }
        // The fight is a matter of chance, three in four. Over 100 rounds the usual spread is a
        // little over 4, so a margin of 15 rarely fails by bad luck but still tells 75 from 50 or
        // 100.
        EXPECT_NEAR(fights, 75, 15);
        // Read after the last round, in which the fight may not have come. The effect must be
        // there all the same, so it doesn't hang on that chance.
        EXPECT_EQ(hero.armorDestructionChance, isCurse ? 0.66f : 0.0f);
        EXPECT_EQ(hero.xpBoost, isCurse ? 0.0f : 1.0f);
        EXPECT_EQ(villain.armorDestructionChance + villain.xpBoost, 0.0f);
        // The villain is stopped by the curse like the others, but the boost passes him by
        // entirely.
        EXPECT_EQ(villain.pauseMovement, isCurse ? 2.0f : 0.0f);
    }
}

TEST(SpecialActions, SuperTradersSellJewelsToAllAndReachFurther)
{
    Crowd town;
    const Building& smith = *town.Find(BuildingType::WEAPON_SMITH).building;
    // Measured before the traders start work, as the value to compare with. The trainer, who gets
    // no trader, must still have it afterwards.
    const float range = smith.GetSpecialActivationRange();
    for (const auto& [trader, workplace] :
         { std::pair{ 80, BuildingType::WEAPON_SMITH }, { 81, BuildingType::MAGIC_SHOP } })
    {
        EmployeeData* employee = Game().employeeManager->FindEmployeeById(trader);
        employee->AddCollected(0);
        Game().employeeManager->AssignEmployee(employee, town.Find(workplace), 0);
    }
    town.Steps(2);
    EXPECT_FLOAT_EQ(smith.GetSpecialActivationRange(), 1.25f * range);
    EXPECT_FLOAT_EQ(town.Find(BuildingType::TRAINER).building->GetSpecialActivationRange(), range);

    town.Gather(HeroClass::WARRIOR);
    // Gather isn't repeated between the two rounds, so the needs add up from 1 to 2. All heroes
    // are checked, though they are warriors, who get no weapon need from this action.
    for (const int jewels : { 1, 2 }) // the second time it is the other one
    {
        town.Fire(EVENT_MAGIC_CHECK);
        for (const Ref<HeroData>& hero : town.Heroes())
            EXPECT_EQ(NeedCount(*hero, HeroNeed::RING) + NeedCount(*hero, HeroNeed::AMULET), jewels);
    }
}

TEST(SpecialActions, ALongPressOffersTheButtonsAndATapUsesThem)
{
    City city(City::Town("grown"));
    BuildingData& tavern = city.Find(BuildingType::TAVERN);
    tavern.specialFunctionCooldown = 0;
    const Vector2 door = city.LookAt(City::PlaceOf(tavern, 0.5f));
    city.Hold(door, 0.8f);
    city.Seconds(0.5f);
    // A Link can still be asked after its object is gone, so the same variable shows later that
    // the button has disappeared.
    const Link<BuildingSpecialActivate> button = tavern.building->buildingSpecialActivate;
    ASSERT_TRUE(button && tavern.building->buildingLockActivate);
    city.TapText(GetText("BUILDING_START_SPECIAL"));
    EXPECT_EQ(tavern.specialFunctionCooldown, tavern.specialFunctionMaxCooldown);
    city.Seconds(1.1f);
    EXPECT_FALSE(button || tavern.building->buildingLockActivate);

    // The same press as before, but now during the cooldown, so the button must not come.
    city.Hold(door, 0.8f);
    city.Steps(5);
    EXPECT_FALSE(tavern.building->buildingSpecialActivate) << "It cools down";
    city.Seconds(1.0f);
    city.Tap(door); // takes the note away
    city.Seconds(0.3f);
    EXPECT_TRUE(tavern.isClosed);
    // The tap was used up by the note and must not open the tavern's menu as well.
    EXPECT_FALSE(Game().showMenuBuilding);
}

TEST(SpecialActions, TheWholeButtonCounts)
{
    City city(City::Town("grown"));
    BuildingData& shop = city.Find(BuildingType::MAGIC_SHOP); // a plot lies behind it
    shop.specialFunctionCooldown = 0;
    city.Hold(city.LookAt(City::PlaceOf(shop, 0.5f)), 0.8f);
    city.Seconds(0.8f);
    const Vector3 middle = city.FindText(GetText("BUILDING_START_SPECIAL"))->GetBounds().center;
    // Hits the button well above its text. The distance shrinks and grows with the map: at a scale
    // of 0.5 it is 22.
    city.Tap({ middle.x, middle.y + 44.0f * city.Map().cityScale });
    EXPECT_EQ(shop.specialFunctionCooldown, shop.specialFunctionMaxCooldown);
}

TEST(SpecialActions, TheBotanistCallsPlants)
{
    City city(City::Town("grown"));
    BuildingData& botanist = city.Find(BuildingType::BOTANIST);
    botanist.specialFunctionCooldown = 0;
    city.Hold(city.LookAt(City::PlaceOf(botanist, 0.5f)), 0.8f);
    city.Seconds(0.5f);
    city.TapText(GetText("BUILDING_START_SPECIAL"));
    city.Seconds(5.0f);
    EXPECT_EQ(Game().heroManager->plantList.size(), 3u);
    // Not compared with the maximum as in the tests above, since five seconds have passed and the
    // cooldown may have run down a little.
    EXPECT_GT(botanist.specialFunctionCooldown, 0);
}

/*
 * Checks how buildings serve heroes, from choosing a house to paying and leaving.
 * FindBuildingForHero picks the house, CustomerArrived puts the hero in line, and Update runs the
 * service, in which the behavior chooses an item and sells it. Some tests go through the whole
 * visit with Work; others call the behavior or SellItemToHero directly to look at a single step.
 * What a visit leaves behind is read from the hero's gold and needs and from the building's stock
 * and flags.
 */
#include "buildings/Town.h"

#include <algorithm>

using enum BuildingType;
using enum InventoryItem;
using enum HeroNeed;
using enum HeroClass;
using enum HeroRace;

TEST(BuildingsService, SellsHalfWayAndLetsTheHeroGo)
{
    Town town;
    BuildingData* tavern = town.Build(TAVERN); // 2 seconds
    town.Stock(tavern, DRINK_BEER, 5, 2);
    HeroData* hero = town.Visitor();
    town.Wants(hero, DRINK);
    tavern->CustomerArrived(hero);
    // 9 steps stay below half of the 2 seconds, so nothing is paid yet. With 4 more the service is
    // at 1.3 seconds and the sale is done, but the hero stays until the full time is over.
    town.Work(tavern, 0.9f);
    EXPECT_EQ(hero->gold, hero->goldMax);
    town.Work(tavern, 0.4f);
    EXPECT_LT(hero->gold, hero->goldMax);
    EXPECT_EQ(tavern->cachedGold, hero->goldMax - hero->gold) << "The gold waits over the house";
    EXPECT_TRUE(hero->inBuilding);
    town.Work(tavern, 1.0f);
    EXPECT_FALSE(hero->inBuilding);
    EXPECT_TRUE(tavern->customers.empty());
}

TEST(BuildingsService, GoesOnWhenACustomerLeavesTheGame)
{
    Town town;
    BuildingData* tavern = town.Build(TAVERN);
    HeroData* first = town.Visitor();
    HeroData* second = town.Visitor();
    tavern->CustomerArrived(first);
    tavern->CustomerArrived(second);
    // The third visitor finds both places taken and is noted as rejected; the note is gone after a
    // few steps.
    tavern->CustomerArrived(town.Visitor());
    EXPECT_EQ(tavern->rejected.size(), 1u) << "Two slots";
    town.Work(tavern, 0.5f);
    EXPECT_TRUE(tavern->rejected.empty());
    ASSERT_EQ(tavern->currentCustomer, first);
    // The hero disappears while being served. The tavern has to drop it from its queue by itself
    // and go on with the second one in the next step.
    Game().heroManager->RemoveHero(first);
    town.Work(tavern, 0.1f);
    EXPECT_EQ(tavern->currentCustomer, second);
    EXPECT_EQ(tavern->customers.size(), 1u);
}

TEST(BuildingsService, ReckonsThePrice)
{
    struct Case
    {
        int heroGold;
        float moneyBonus, salesBonus;
        int paid;
    };
    // The bonuses multiply: 100 * 1.25 * 1.2 = 150, where adding them would give 145. A hero with
    // 10 gold pays those 10 and still gets the sword.
    for (const Case& c : { Case{ 1000, 0.25f, 0.2f, 150 }, { 10, 0.25f, 0.2f, 10 }, { 1000, 0.0f, 0.0f, 100 } })
    {
        Town town;
        BuildingData* shop = town.Build(WEAPON_SMITH);
        shop->currentServiceMoneyBonus = c.moneyBonus;
        InventoryItemData* sword = town.Stock(shop, WEAPON_SWORD);
        sword->price = 100;
        HeroData* hero = town.Visitor();
        hero->gold = c.heroGold;
        shop->SellItemToHero(hero, sword, c.salesBonus);
        EXPECT_EQ(hero->gold, c.heroGold - c.paid);
        EXPECT_EQ(shop->cachedGold, c.paid);
        // The sale empties the stack but leaves the item in the list, so it can still be read
        // here. The shop clears it away in its next steps.
        EXPECT_EQ(sword->stackSize, 0);
        town.Work(shop, 0.3f);
        EXPECT_TRUE(shop->inventoryList.empty());
    }
}

TEST(BuildingsShops, OfferWhatSuitsTheHero)
{
    struct Offer
    {
        InventoryItem kind;
        int level;
        int pieces = 1;
    };
    struct Case
    {
        const char* why;
        BuildingType shop;
        HeroClass heroClass;
        HeroRace race;
        HeroNeed need;
        int count;
        std::vector<Offer> offers;
        // Position in the offers, or -1 if the hero takes nothing.
        int chosen;
    };
    // Pairs of cases differ in little, to show what decides. The same sword of level 10 and axe of
    // level 12 give 0 for the human and 1 for the dwarf, so race can outweigh level. For the
    // fracture of 20 the cure of 15 is too weak and 50 is more than needed, which leaves 30 at
    // position 1.
    const Case cases[] = {
        { "humans like swords",
          WEAPON_SMITH,
          WARRIOR,
          HUMAN,
          WEAPON,
          1,
          { { WEAPON_SWORD, 10, 5 }, { WEAPON_AXE, 12 } },
          0 },
        { "dwarves like axes",
          WEAPON_SMITH,
          WARRIOR,
          DWARF,
          WEAPON,
          1,
          { { WEAPON_SWORD, 10, 5 }, { WEAPON_AXE, 12 } },
          1 },
        { "nothing for mages", WEAPON_SMITH, MAGE, HUMAN, WEAPON, 1, { { WEAPON_SWORD, 10 } }, -1 },
        { "no need", WEAPON_SMITH, WARRIOR, HUMAN, WEAPON, 0, { { WEAPON_SWORD, 10 } }, -1 },
        { "the later of equals",
          POTION_SHOP,
          MAGE,
          ELF,
          HEALTH_POTION,
          1,
          { { POTION_HEALTH, 5 }, { POTION_HEALTH, 5 } },
          1 },
        { "heavy for warriors", ARMOR_SMITH, WARRIOR, ELF, ARMOR, 1, { { ARMOR_HEAVY, 5 }, { ARMOR_LIGHT, 9 } }, 0 },
        { "light for mages", ARMOR_SMITH, MAGE, ELF, ARMOR, 1, { { ARMOR_HEAVY, 5 }, { ARMOR_LIGHT, 1 } }, 1 },
        { "the weakest cure that heals",
          TEMPLE,
          MAGE,
          ELF,
          HEAL_BONE_FRACTURE,
          20,
          { { CURE_BONE_FRACTURE, 15 }, { CURE_BONE_FRACTURE, 30 }, { CURE_BONE_FRACTURE, 50 } },
          1 },
        { "own lessons", TRAINER, ARCHER, ELF, TRAINING, 1, { { TRAIN_MELEE, 9 }, { TRAIN_RANGED, 2 } }, 1 },
        { "staffs for mages only", MAGIC_SHOP, ARCHER, ELF, RING, 1, { { STAFF_ICE, 9 }, { MAGIC_RING, 2 } }, 1 },
    };
    Town town;
    Game().employeeManager->skillsUnlocked.insert(Skills::CREATE_CURE_BONE_FRACTURE);
    for (const Case& c : cases)
    {
        // Each case gets a shop of its own, even for a type that was built before. So the
        // inventory holds just these offers, in this order, and a position in one is a position in
        // the other.
        BuildingData* shop = town.Build(c.shop);
        for (const Offer& offer : c.offers)
            town.Stock(shop, offer.kind, offer.level, offer.pieces);
        HeroData* hero = town.Visitor(c.heroClass, c.race);
        town.Wants(hero, c.need, c.count);
        EXPECT_EQ(shop->behavior->GetBestItemPosition(hero), c.chosen) << c.why;
        // Same shop and same wish, but no gold: the choice must now be -1 in each case.
        hero->gold = 0;
        EXPECT_EQ(shop->behavior->GetBestItemPosition(hero), -1) << c.why;
    }
}

TEST(BuildingsShops, ServeUntilTheHeroIsContent)
{
    Town town;
    BuildingData* shop = town.Build(POTION_SHOP);
    town.Stock(shop, POTION_HEALTH, 5, 2);
    HeroData* hero = town.Visitor();
    town.Wants(hero, HEALTH_POTION, 3);
    // False means that the hero isn't finished and wants to be served again; true ends the visit.
    // Three potions are wanted and two are there, so the third call finds nothing and ends it with
    // one failure.
    EXPECT_FALSE(shop->behavior->ServiceCustomer(hero));
    EXPECT_FALSE(shop->behavior->ServiceCustomer(hero));
    EXPECT_TRUE(shop->behavior->ServiceCustomer(hero)) << "Sold out";
    EXPECT_EQ(hero->healthPotions, 2);
    EXPECT_FALSE(shop->noServiceDone) << "The hero got something";
    EXPECT_EQ(NeedOf(*hero, HEALTH_POTION).fails, 1);

    HeroData* next = town.Visitor();
    town.Wants(next, HEALTH_POTION, 3);
    // This hero comes to an empty shop and gets nothing at all, so the visit counts as bad
    // service, unlike the one before.
    EXPECT_TRUE(shop->behavior->ServiceCustomer(next));
    EXPECT_TRUE(shop->noServiceDone);
    EXPECT_EQ(next->forceRandomPositionForBadService, 2);
}

TEST(BuildingsShops, AFinePotionCanMakeItsBuyerThirsty)
{
    Town town;
    BuildingData* shop = town.Build(POTION_SHOP);
    town.Stock(shop, POTION_STAMINA_IMPROVED);
    HeroData* hero = town.Visitor();
    town.Wants(hero, STAMINA_POTION);
    shop->CustomerArrived(hero);
    town.Work(shop, 10.0f);
    // The effect comes with the purchase of the improved potion; the hero was made without a wish
    // to drink.
    EXPECT_FLOAT_EQ(hero->drinkNeedChance, 0.25f);
}

TEST(BuildingsShops, HealWhateverTheCuresLevel)
{
    Town town;
    Game().employeeManager->skillsUnlocked.insert(Skills::CREATE_CURE_BURN);
    BuildingData* temple = town.Build(TEMPLE);
    // Level 1 against a burn of 40: the cure still removes all of it. The level matters for which
    // cure is chosen, not for how much it heals.
    town.Stock(temple, CURE_BURN, 1);
    HeroData* hero = town.Visitor();
    town.Wants(hero, HEAL_BURN, 40);
    // False although the burn is gone, because the healing has raised a new need that the temple
    // can serve as well.
    EXPECT_FALSE(temple->behavior->ServiceCustomer(hero)) << "Now it wants a blessing";
    EXPECT_EQ(NeedCount(*hero, HEAL_BURN), 0);
    EXPECT_EQ(NeedCount(*hero, BLESSING), 1);
}

TEST(BuildingsRouting, SendsHeroesWhereTheyAreServed)
{
    enum State
    {
        OPEN,
        STORED,
        CLOSED,
        MISSING
    };
    struct Case
    {
        State state;
        float need;
        bool sent, keepsNeed;
        // The value expected in forceRandomPositionForBadService after the search.
        int walksOwed;
    };
    // A need of 0.2 is too weak to send the hero, but it costs nothing. A stored tavern costs 2
    // walks and the need stays; a closed one costs 2 and the need is dropped; without a tavern it
    // is dropped for 1.
    for (const Case& c : { Case{ OPEN, 0.9f, true, true, 0 },
                           { OPEN, 0.2f, false, true, 0 },
                           { STORED, 0.9f, false, true, 2 },
                           { CLOSED, 0.9f, false, false, 2 },
                           { MISSING, 0.9f, false, false, 1 } })
    {
        Town town;
        town.Player().cityLevel = 2; // heroes don't give up yet
        BuildingData* tavern = c.state == MISSING ? nullptr : town.Build(TAVERN);
        if (tavern)
        {
            // There is beer in each tavern, so an empty stock can't be the reason for a refusal.
            town.Stock(tavern, DRINK_BEER);
            tavern->isStored = c.state == STORED;
            tavern->isClosed = c.state == CLOSED;
        }
        HeroData* hero = town.Visitor();
        town.Wants(hero, DRINK, 1, c.need);
        EXPECT_EQ(town.Buildings().FindBuildingForHero(hero), c.sent ? tavern : nullptr) << c.state;
        EXPECT_EQ(NeedCount(*hero, DRINK) > 0, c.keepsNeed) << c.state;
        EXPECT_EQ(hero->forceRandomPositionForBadService, c.walksOwed) << c.state;
    }
}

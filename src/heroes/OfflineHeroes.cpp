/*
 * Replays the time away for every hero in the list: StartOfflineSimulation takes them one after
 * another, SimulateHero walks through the pressing needs, and a Service object carries out one
 * visit to one building. Money and points are gathered in a SimulationEarnings that is returned to
 * the caller, while quests, achievements and royal progress are updated at once. QuestClocks locks
 * timed quests as soon as a hero's simulated time passes their end, so BeginHero must run before
 * each hero and End once after the last. Afterwards heroes leave or are put on a random street,
 * and the botanist's plants are harvested.
 */
#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Plant.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <optional>

// A coarse picture of the time away: each hero gets one service for each pressing need, as long as the time lasts.

namespace
{
using Map = CityMapManager;

/// Quests against the clock: progress counts only as long as their own time lasts.
class QuestClocks
{
public:
    // Quests that are not running come back as null and are skipped, so the list may stay empty.
    // The budget means nothing until BeginHero fills it.
    QuestClocks()
    {
        const QuestManager& manager = *Game().questManager;
        for (QuestData* quest :
             { manager.GetTimedQuestRunning(), manager.GetDailyQuestRunning(), manager.GetSuperTraderQuestRunning() })
            if (quest)
                quests.push_back({ quest, 0.0f });
    }

    void BeginHero()
    {
        // The heroes are simulated one by one but live through the same absence, so each starts
        // with the full time that the quest has left, and a lock caused by the hero before is
        // lifted.
        for (auto& [quest, budget] : quests)
        {
            budget = quest->timeLeft;
            quest->lockedForProgress = false;
        }
    }

    void Spend(float seconds)
    {
        for (auto& [quest, budget] : quests)
        {
            // With 50 seconds left, a first service of 30 leaves 20 and progress still counts; a
            // second leaves -10 and locks the quest. The lock then holds until BeginHero or End.
            budget -= seconds;
            quest->lockedForProgress = quest->lockedForProgress || budget < 0.0f;
        }
    }

    void End(float seconds)
    {
        for (auto& [quest, budget] : quests)
        {
            // The absence is taken off once for all heroes, not once per hero. This has to wait
            // until the last hero is done, because BeginHero reads timeLeft.
            quest->timeLeft = std::max(quest->timeLeft - seconds, 0.0f);
            quest->lockedForProgress = false;
        }
    }

private:
    struct Clock
    {
        Ref<QuestData> quest;
        float budget;
    };
    std::vector<Clock> quests;
};

/// How much a hero wants of what a shop sells, and what a super villain learns from it.
struct Order
{
    // An empty Order therefore means one piece that teaches nothing.
    int count = 1;
    float microLevel = 0.0f;
};

Order GetOrder(const BuildingData& building, const HeroData& hero, HeroNeed need)
{
    constexpr float FROM_POTIONS = 300.0f, FROM_EQUIPMENT = 2000.0f;
    // A need with no count still asks for one piece.
    const int wanted = std::max(hero.needCount[static_cast<int>(need)], 1);
    const bool villain = hero.isSuperVillain;
    switch (building.bType)
    {
    case BuildingType::TAVERN:
        return { need == HeroNeed::DRINK || need == HeroNeed::EAT ? wanted : 1 };
    case BuildingType::POTION_SHOP:
        // A super villain who wants three health potions gets { 3, 300 }, another hero { 3, 0 }.
        // For a need that is no potion the shop sells a single piece.
        if (need == HeroNeed::HEALTH_POTION || need == HeroNeed::MANA_POTION || need == HeroNeed::STAMINA_POTION)
            return { wanted, villain ? FROM_POTIONS : 0.0f };
        return {};
    case BuildingType::WEAPON_SMITH:
    case BuildingType::ARMOR_SMITH:
        // Only super villains buy equipment in numbers and learn from it; others take one piece.
        return villain ? Order{ wanted, FROM_EQUIPMENT } : Order{};
    case BuildingType::MAGIC_SHOP:
        return villain && need == HeroNeed::WEAPON ? Order{ wanted, FROM_EQUIPMENT } : Order{};
    default:
        return {};
    }
}

void AddRoyalProgress(int royalId, int value)
{
    Game().employeeManager->UpdateRoyalProgress(royalId, value);
}

/// One item of a stack is used up.
void TakeFromStack(BuildingData& building, InventoryItemData* item, int count = 1)
{
    // The stack may leave the building here, so callers keep their own Ref to the item and do this
    // last.
    item->stackSize -= count;
    if (item->stackSize <= 0)
        building.DiscardItem(item);
}

/// Bosses and super villains lose a share of their strength to each visitor and fall in the end.
bool IsDefeated(InventoryItemData& monster)
{
    // Ordinary monsters fall to the first visitor and their health is not touched.
    if (!monster.IsBoss() && !monster.IsSuperVillain())
        return true;
    // The share shrinks with the level: 0.1 up to level 25, 0.1 - 0.001 * 20 = 0.08 at level 45,
    // and 0.05 from level 75 on. A higher boss thus withstands more visitors.
    const float share = 0.1f - 0.001f * std::clamp(monster.level - 25, 0, 50);
    monster.monsterHP -= monster.monsterMaxHP * share;
    return monster.monsterHP < 0.0f;
}

// One visit of one hero to one building for one need. It keeps references only, so it must not
// outlive the hero, the building or the earnings; SimulateHero uses it as a temporary.
class Service
{
public:
    Service(SimulationEarnings& earnings, BuildingData& building, HeroData& hero, HeroNeed need)
        : earnings(earnings), building(building), hero(hero), need(need), type(static_cast<int>(building.bType))
    {
    }

    void Run()
    {
        // What an earlier visit left behind is cleared first, because Fight reads the building's
        // bound monster and loot after the choice below.
        building.inService = false;
        building.monsterKilled = building.monsterLooted = false;
        building.UnbindCombat();
        const int position = building.behavior->GetBestItemPosition(&hero);
        if (position < 0)
            return;
        // In a dungeon the position only tells that there is something to do; in a shop it is the
        // index into the inventory and is checked against its size.
        if (building.IsDungeon())
            Fight();
        else if (position < static_cast<int>(building.inventoryList.size()))
            Buy(building.inventoryList[position]);
        building.UnbindCombat();
    }

private:
    void AddPoints(float points)
    {
        // One call is one event: the count rises by one, and the points go into both the building
        // type's sum and the total, with the fraction cut off.
        ++earnings.buildingAPCount[type];
        Grow(earnings.buildingAPSum[type], static_cast<int64_t>(points));
        Grow(earnings.ap, static_cast<int64_t>(points));
    }

    void Fight()
    {
        // Both are held here for the whole fight, since Defeat and Loot may discard them from the
        // building.
        const Ref<InventoryItemData> monster = building.combatMonsterData, loot = building.combatLootData;
        // IsDefeated also deals the damage to bosses and super villains, so it must be called just
        // once per visit.
        const bool isDefeated = monster && monster->IsMonster() && IsDefeated(*monster);
        // The villain's own health follows the monster's, but stops at zero where the monster's
        // may drop below.
        if (monster && monster->IsSuperVillain() && building.superVillain)
            building.superVillain->health = std::max(monster->monsterHP, 0.0f);
        if (isDefeated)
            Defeat(monster);
        // Loot is collected whether or not the monster fell in this visit.
        if (loot && IsLoot(loot->inventoryItem))
            Loot(loot);
    }

    void Defeat(InventoryItemData* monster)
    {
        // The quest and building events take whole points: 12.7 becomes 12.
        const int rp = static_cast<int>(monster->monsterXP);
        Game().questManager->TriggerDefeatEvent(hero, *monster, rp);
        AddPoints(monster->monsterXP);
        Game().achievementManager->AddValue(AchievementType::DEFEAT_MONSTER, 1);
        AddRoyalProgress(EmployeeManager::ROYAL_COMBAT, 1);

        BuildingManager& buildings = *Game().buildingManager;
        if (monster->IsBoss())
            buildings.OnBossDefeated(&building, rp);
        if (monster->IsSuperVillain())
            buildings.OnSuperVillainDefeated(&building, rp);
        // Every defeat brings the botanist's special function closer, provided the town has one.
        if (BuildingData* botanist = buildings.GetBuildingByType(BuildingType::BOTANIST))
            botanist->ReduceSpecialFunctionCooldown();
        // Comes last, as the calls above still read the monster.
        TakeFromStack(building, monster);
    }

    void Loot(InventoryItemData* loot)
    {
        Game().questManager->TriggerFindLootEvent(hero, *loot, static_cast<int>(loot->lootAP));
        AddPoints(loot->lootAP);
        Game().achievementManager->AddValue(AchievementType::COLLECT_LOOT, 1);
        AddRoyalProgress(EmployeeManager::ROYAL_LOOT, 1);
        TakeFromStack(building, loot);
    }

    void Buy(Ref<InventoryItemData> item)
    {
        if (need == HeroNeed::HEAL_DISEASE || need == HeroNeed::HEAL_BONE_FRACTURE || need == HeroNeed::HEAL_BURN)
            AddRoyalProgress(EmployeeManager::ROYAL_TEMPLE, 1);
        const Order order = GetOrder(building, hero, need);
        int count = std::min(item->stackSize, order.count);
        // With 100 gold, three pieces at 40 would cost 120, so the hero takes two for 80. The loop
        // stops at one piece, even if that one is too dear.
        while (count >= 2 && hero.gold < item->price * count)
            --count;
        const int cost = item->price * count;
        // A hero may overspend on a single piece, up to just under twice the gold: with 100 gold a
        // price of 150 passes (75 < 100), while 200 is refused (100 >= 100).
        if (count < 1 || cost * 0.5f >= hero.gold)
            return;

        // After such an overspend the purse stops at zero, while the earnings below still receive
        // the full price.
        hero.gold = std::max(hero.gold - cost, 0);
        ++earnings.buildingGoldCount[type];
        earnings.buildingGoldSum[type] += cost;
        earnings.gold += cost;
        // Points from sales go into the total only; the sums per building type come from fights
        // and loot.
        Grow(earnings.ap, static_cast<int64_t>(count * item->lootAP));
        AddRoyalProgress(EmployeeManager::ROYAL_SUPER_HERO, count);
        AddRoyalProgress(EmployeeManager::ROYAL_SERVICE, 1);
        AddRoyalProgress(EmployeeManager::ROYAL_TREASURE, cost);
        Game().achievementManager->TriggerSellAchievement(static_cast<int>(item->inventoryItem), count);
        // Quests hear of each piece separately, with the price of one piece.
        if (IsSalesItem(item->inventoryItem))
            for (int i = 0; i < count; ++i)
                Game().questManager->TriggerSellEvent(hero, *item, item->price);
        // Scaled by item level, with 25 as one: two potions of level 50 give 300 * 2 * 2 = 1200.
        // For ordinary heroes the order holds 0 and nothing is added.
        hero.AddMicroLevel(order.microLevel * (item->level / 25.0f) * count);
        TakeFromStack(building, item, count);
    }

    SimulationEarnings& earnings;
    BuildingData& building;
    HeroData& hero;
    const HeroNeed need;
    const int type;
};

/// Whoever was inside comes out of the door.
void ReleaseFromBuildings(HeroData* hero)
{
    BuildingManager& buildings = *Game().buildingManager;
    for (const Ref<BuildingData>& building : buildings.buildingList)
    {
        // The customer lists decide which buildings are concerned, so every list that still holds
        // the hero is cleared, not just one.
        if (std::find(building->customers.begin(), building->customers.end(), hero) == building->customers.end())
            continue;
        building->inService = false;
        building->ReleaseCustomers(hero);
    }
    buildings.ForgetHero(hero);
    hero->SetInBuilding(false);
}

// Returns a tile, not pixels. It guesses at random until a street is hit; after 1000 misses a
// fixed tile is used, so the search ends on any map.
Vector2 FindStreet(const HeroManager& heroes)
{
    constexpr int TRIES = 1000;
    for (int i = 0; i < TRIES; ++i)
    {
        const int x = Game().random.Range(Map::BORDER_LEFT, heroes.mapSizeX - Map::BORDER_RIGHT);
        const int y = Game().random.Range(Map::BORDER_BOTTOM + 3, Map::BORDER_BOTTOM + Map::CITY_MAIN_FIELD_HEIGHT + 4);
        if (heroes.IsStreet(x, y))
            return { static_cast<float>(x), static_cast<float>(y) };
    }
    return { 7.0f, 12.0f };
}

// Serves heroes and NPCs alike. The walker must have a unit, which the callers make sure of.
template <class Walker>
void PutElsewhere(HeroManager& heroes, Walker& walker)
{
    const Vector2 place = FindStreet(heroes);
    const float half = heroes.tileSize * 0.5f;
    // From tile to pixels, at the tile's centre: tile 7 lies at 7.5 times the tile size.
    walker.unit->SetPosition(place.x * heroes.tileSize + half, place.y * heroes.tileSize + half);
    walker.hasPreDestinationPosition = false;
    walker.destinationPosition = FindStreet(heroes);
    // Called once the new position and destination are in place, so that the way is planned from
    // there.
    heroes.UpdateWaypoint(&walker);
}
} // namespace

/// Gives the hero what it presses for, and tells whether it is content and goes.
bool HeroManager::SimulateHero(HeroData* hero, float seconds, SimulationEarnings& earnings, QuestTime spend)
{
    hero->UpdateNeedsByGoldCheck();
    const std::array<HeroNeed, 16> needs = hero->GetHightestNeedsList();
    // The first entries of the list are taken as the pressing ones, as many as reach the hero's
    // motivation cut. This relies on the list running from the strongest need down.
    const int pressing = static_cast<int>(std::count_if(
        needs.begin(), needs.end(), [&](HeroNeed need) { return hero->GetNeed(need) >= hero->motivationCut; }));
    hero->forceRandomPositionForBadService = hero->forceRandomPositionAfterService = 0;

    float left = seconds;
    int unserved = pressing;
    // Three pressing needs and time for two and a half services give two visits and one need
    // unserved, so the hero is not content.
    for (int i = 0; i < pressing && left >= SIMULATION_SERVICE_TIME; ++i)
    {
        // Time is spent before the visit, so a quest whose time runs out during this service is
        // already locked when the visit reports its events.
        spend(SIMULATION_SERVICE_TIME);
        left -= SIMULATION_SERVICE_TIME;
        // For a super villain this need costs time but stays unserved, which keeps him from being
        // content while it presses.
        if (hero->isSuperVillain && needs[i] == HeroNeed::MONSTER)
            continue;
        --unserved;
        if (BuildingData* building = Game().buildingManager->FindBuildingForHero(hero))
        {
            Service(earnings, *building, *hero, needs[i]).Run();
            hero->RemoveNeed(needs[i]);
        }
    }
    // Content means that all pressing needs had their turn, or that there were none and more than
    // 30 seconds are left.
    return (pressing > 0 && unserved < 1) || (pressing == 0 && left > 30.0f);
}

SimulationEarnings HeroManager::StartOfflineSimulation(float seconds)
{
    PlayerData& player = *Game().playerData;
    SimulationEarnings earnings;
    QuestClocks clocks;

    const int inTown = static_cast<int>(heroList.size());
    // An empty town gets a visitor after more than 10 minutes, a town with one hero after more
    // than 20. The newcomer joins before the list is copied, so it is simulated as well.
    if (player.sendUnicorn + player.unicornFood <= 4 &&
        ((inTown == 0 && seconds > 600.0f) || (inTown == 1 && seconds > 1200.0f)))
    {
        heroList.push_back(HeroFactory().CreateHero());
        player.AddHero();
    }
    // Counted before anyone leaves; the harvest below depends on it.
    const int visitors = static_cast<int>(heroList.size());

    const bool mayLeave = Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_TAVERN);
    // A copy, because LeaveCity may change heroList during the loop. It runs from the last entry
    // to the first.
    const std::vector<Ref<HeroData>> heroes(heroList.rbegin(), heroList.rend());
    for (const Ref<HeroData>& hero : heroes)
    {
        clocks.BeginHero();
        const bool content = SimulateHero(hero, seconds, earnings, [&](float spent) { clocks.Spend(spent); });
        // A super villain inside a building stays there, and whoever has already left needs no new
        // place.
        if (hero->HasLeft() || (hero->isSuperVillain && hero->inBuilding))
            continue;
        if (content && mayLeave)
        {
            // Must come before leaving, or the building would keep a customer who is no longer in
            // town.
            if (hero->inBuilding)
                ReleaseFromBuildings(hero);
            CheckLeaveVillageCondition(hero);
            LeaveCity(hero);
        }
        else if (seconds > SIMULATION_SERVICE_TIME * 0.3f)
        {
            if (!hero->unit) // came while the player was away
                CreateHero(0.0f, 0.0f, hero, SOUTH);
            if (hero->inBuilding)
                ReleaseFromBuildings(hero);
            hero->destinationBuilding = nullptr;
            hero->leaveCity = false; // decides again where it stands now
            PutElsewhere(*this, *hero);
        }
    }
    // Shorter absences leave everybody where they stood, so a brief switch away does not make
    // people jump.
    if (seconds > SIMULATION_SERVICE_TIME * 0.25f)
        for (const Ref<NpcData>& npc : npcList)
            if (npc->unit)
                PutElsewhere(*this, *npc);
    if (seconds >= 5.0f)
        HarvestPlants(seconds, visitors);

    clocks.End(seconds);
    if (superVillainStatus == SuperVillainStatus::COMBAT)
        superVillainCombatTimeLeft = std::max(superVillainCombatTimeLeft - seconds, 0.0f);
    return earnings;
}

/// The botanist's wave goes on without anybody watching.
void HeroManager::HarvestPlants(float seconds, int visitors)
{
    constexpr float EACH_TAKES = 2.0f;
    const BuildingData* botanist = Game().buildingManager->GetBuildingByType(BuildingType::BOTANIST);
    // Without a botanist there is no wave to continue.
    if (!botanist)
        return;
    const auto& bought = botanist->specialPurchased;
    // Four visitors and three purchased specials give 4 * 3 * 0.075 + 2 = 2.9 seeds per plant.
    const float perPlant = visitors * std::count(bought.begin(), bought.end(), true) * 0.075f + 2.0f;
    float left = seconds, harvest = 0.0f;
    // Plants still to come are used up first, then those standing on the map, both from the same
    // remaining time. Ten seconds are enough for four plants, as the last two seconds do not
    // exceed EACH_TAKES.
    for (; left > EACH_TAKES && plantsRemaining > 0; left -= EACH_TAKES)
    {
        --plantsRemaining;
        harvest += perPlant;
    }
    for (; left > EACH_TAKES && !plantList.empty(); left -= EACH_TAKES)
    {
        RemovePlant(plantList.front());
        harvest += perPlant;
    }
    ListPlantSpots();

    // Rounded once for the whole harvest, so fractions add up: four plants at 2.9 give 11.6 and
    // thus 12 seeds.
    const int seeds = Round(harvest);
    PlayerData& player = *Game().playerData;
    seedsCollected += seeds;
    player.AddDarkSeeds(seeds);
    if (player.IsFlowerSeason())
    {
        // In the flower season each seed brings a flower as well.
        flowersCollected += seeds;
        player.AddDarkFlowers(seeds);
    }
}

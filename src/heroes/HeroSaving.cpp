/*
 * Saves the heroes, visitors and plants on the map and brings them back. PrepareSaveGame has to
 * run before writing: it copies positions from the figures into the data and turns links to
 * buildings into ids. The VisitFields methods list what is stored, for both directions. After
 * reading, PostLoadGame first has MendAfterReading force the values into range, then creates the
 * figures and restores the links to buildings and to the super villain.
 */
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Plant.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <set>

namespace
{
/// A super villain whose time is over isn't kept for the next visit.
bool IsOver(const HeroManager& heroes)
{
    // All conditions must hold: a villain who is defeated while the counter is still above 0 is
    // kept.
    return heroes.superVillain && heroes.superVillainCounter <= 0 &&
           (heroes.superVillainStatus == SuperVillainStatus::DEFEATED ||
            heroes.superVillainStatus == SuperVillainStatus::FAILED);
}

template <class Walker>
void SavePlace(Walker& walker)
{
    // Without a figure there is nothing to copy, and the position already stored is kept.
    if (!walker.unit)
        return;
    walker.positionX = walker.unit->GetPositionX();
    walker.positionY = walker.unit->GetPositionY();
    walker.direction = walker.unit->GetDirection();
}

/// Heroes find their way only from the streets. What counts is where this stretch ends: a plant may push one across a
/// block.
bool IsLost(const HeroData& hero)
{
    // Going up or down, a hero keeps its column and the waypoint gives the row; going sideways it
    // is the other way round. At 3.5 tiles from the left, heading down to row 7, the tile asked
    // for is (3, 7). Positions are in pixels, hence the division, while waypoints are in tiles. A
    // hero leaving along the gate's row is not lost, even off the street.
    const bool vertical = IsVertical(hero.direction);
    const int column = static_cast<int>(vertical ? hero.positionX / CityMapManager::TILESIZE : hero.nextWayPoint.x);
    const int row = static_cast<int>(vertical ? hero.nextWayPoint.y : hero.positionY / CityMapManager::TILESIZE);
    return !Game().cityMapManager->IsStreet(column, row) && !(hero.leaveCity && row == CityMapManager::HERO_ENTER_Y);
}

void PutAtGate(HeroData& hero)
{
    // One tile left of the map's edge, with the half tile putting the hero in the middle of the
    // gate's row. Direction and waypoint must agree with that row, so the hero walks straight in
    // to the avenue.
    hero.positionX = -CityMapManager::TILESIZE;
    hero.positionY = (CityMapManager::HERO_ENTER_Y + 0.5f) * CityMapManager::TILESIZE;
    hero.direction = EAST;
    hero.SetNextWaypoint(CityMapManager::AVENUE_X, CityMapManager::HERO_ENTER_Y);
}

void Mend(NpcData& npc)
{
    constexpr float FARTHEST = 10000.0f;
    // The clamps on enums rely on CAT_BABY and THIEF, and SOUTH and WEST, being the first and last
    // values allowed.
    npc.npcStyle = std::clamp(npc.npcStyle, NPCStyle::CAT_BABY, NPCStyle::THIEF);
    npc.direction = std::clamp(npc.direction, SOUTH, WEST);
    for (float* place :
         { &npc.positionX, &npc.positionY, &npc.nextWayPoint.x, &npc.nextWayPoint.y, &npc.preDestinationPosition.x,
           &npc.preDestinationPosition.y, &npc.destinationPosition.x, &npc.destinationPosition.y })
        *place = std::clamp(*place, -FARTHEST, FARTHEST);
}

void Mend(PlantData& plant)
{
    constexpr float LONGEST_LIFE = 60.0f;
    // The longest life goes first, since it is the upper bound for the next line and must not be
    // negative there. A stored 90 with 75 lived becomes 60 and 60.
    plant.maxlifeTime = std::clamp(plant.maxlifeTime, 0.0f, LONGEST_LIFE);
    plant.lifeTime = std::clamp(plant.lifeTime, 0.0f, plant.maxlifeTime);
    plant.delay = std::clamp(plant.delay, 0.0f, LONGEST_LIFE);
    plant.spawnCoords = std::clamp(plant.spawnCoords, 0, HeroManager::PLANT_SPOTS - 1);
    // The place follows from the spot, so whatever position was read is replaced and can't
    // disagree with it.
    const Vector2 place = HeroManager::GetPlantPlace(plant.spawnCoords);
    plant.positionX = place.x;
    plant.positionY = place.y;
}

void Mend(SuperVillainData& kind)
{
    kind.heroClass = std::clamp(kind.heroClass, HeroClass::WARRIOR, HeroClass::MAGE);
    kind.heroGender = std::clamp(kind.heroGender, HeroGender::MALE, HeroGender::FEMALE);
    // Gender and class have to be in range before the race is derived from them; the race that was
    // read is dropped.
    kind.heroRace = HeroFactory::GetRace(kind.heroGender, kind.heroClass);
    kind.level = std::clamp(kind.level, 1, 60);
}
}

// One list serves writing and reading, so a field left out here is lost with the next load.
void HeroManager::VisitFields(FieldVisitor& visit)
{
    visit("randomSeed", randomSeed);
    visit("heroList", heroList);
    visit("spawningQueue", spawningQueue);
    visit("npcList", npcList);
    visit("plantList", plantList);
    visit("superVillainList", superVillainList);
    // Writing passes the villain along, but reading fills a local that is then dropped.
    // PostLoadGame picks the villain from the loaded heroes instead, so that superVillain and the
    // list share one object.
    Ref<HeroData> copy = visit.IsReading() ? nullptr : superVillain.Get(); // the id links it
    visit("superVillain", copy);
    visit("superVillainID", superVillainID);
    visit("hasSuperVillain", hasSuperVillain);
    visit("superVillainTimeTick", superVillainTimeTick);
    visit("superVillainPickCounter", superVillainPickCounter);
    visit("superVillainCounter", superVillainCounter);
    visit("superVillainCombatTimeLeft", superVillainCombatTimeLeft);
    visit("superVillainStatus", superVillainStatus);
    visit("superVillainIDQueue", superVillainIDQueue);
    visit("spawnT", spawnT);
    visit("spawnRequests", spawnRequests);
    visit("currentUniqueIDCount", currentUniqueIDCount);
    visit("freeSpawnTimer", freeSpawnTimer);
    visit("freeSpawnEnabled", freeSpawnEnabled);
    visit("spawnForBossCheckDelay", spawnForBossCheckDelay);
    visit("heroSeasonHeadAvailable", heroSeasonHeadAvailable);
    visit("heroSeasonHeadBlockCounter", heroSeasonHeadBlockCounter);
    visit("plantsRemaining", plantsRemaining);
    visit("plantsMax", plantsMax);
    visit("plantsMaxLifeTime", plantsMaxLifeTime);
    visit("plantsAttackSpeed", plantsAttackSpeed);
    visit("plantsAttackRange", plantsAttackRange);
    visit("plantsSpawnCoords", plantsSpawnCoords);
    visit("plantLastSpawnCoord", plantLastSpawnCoord);
    visit("seedsCollected", seedsCollected);
    visit("flowersCollected", flowersCollected);
}

void SuperVillainData::VisitFields(FieldVisitor& visit)
{
    visit("heroClass", heroClass);
    visit("heroGender", heroGender);
    visit("heroRace", heroRace);
    visit("level", level);
}

// Defined here because the header only declares HeroUnit, which the link to the figure refers to.
NpcData::NpcData() = default;
NpcData::~NpcData() = default;

// The figure and catColor are left out: PostLoadGame creates a new figure, and the petting starts
// again at 0.
void NpcData::VisitFields(FieldVisitor& visit)
{
    visit("npcStyle", npcStyle);
    visit("nextWayPoint", nextWayPoint);
    visit("preDestinationPosition", preDestinationPosition);
    visit("destinationPosition", destinationPosition);
    visit("hasPreDestinationPosition", hasPreDestinationPosition);
    visit("positionX", positionX);
    visit("positionY", positionY);
    visit("direction", direction);
    visit("pauseMovement", pauseMovement);
    visit("lastActionTime", lastActionTime);
}

PlantData::PlantData() = default;
PlantData::~PlantData() = default;

void PlantData::VisitFields(FieldVisitor& visit)
{
    visit("maxlifeTime", maxlifeTime);
    visit("lifeTime", lifeTime);
    visit("delay", delay);
    visit("attackRange", attackRange);
    visit("attackSpeed", attackSpeed);
    visit("attackDelay", attackDelay);
    visit("spawnCoords", spawnCoords);
    visit("positionX", positionX);
    visit("positionY", positionY);
}

void HeroManager::Init()
{
    mapSizeX = CityMapManager::sizeX;
    mapSizeY = CityMapManager::sizeY;
    tileSize = CityMapManager::TILESIZE;
}

void HeroManager::PrepareForVerifyHeroes()
{
    for (const Ref<HeroData>& hero : heroList)
        hero->inBuilding = false;
}

void HeroManager::PrepareSaveGame()
{
    // The villain goes before the heroes are counted and their places saved. The lookup makes sure
    // that the id still leads to this very hero.
    if (IsOver(*this) && FindHeroById(superVillainID) == superVillain.Get())
        RemoveHero(superVillain);
    Game().playerData->heroCount = static_cast<int>(heroList.size());
    Game().hudManager->UpdateHeroCount();

    for (const Ref<HeroData>& hero : heroList)
    {
        SavePlace(*hero);
        // Links can't be stored, so the building's id stands in for them, with -1 for none.
        // PostLoadGame looks them up again.
        hero->destinationBuildingUniqueID = hero->destinationBuilding ? hero->destinationBuilding->uniqueID : -1;
        hero->lastDestinationBuildingUniqueID =
            hero->lastDestinationBuilding ? hero->lastDestinationBuilding->uniqueID : -1;
    }
    for (const Ref<NpcData>& npc : npcList)
        SavePlace(*npc);
}

/// Puts right whatever a damaged or edited file may hold.
void HeroManager::MendAfterReading()
{
    const auto mend = [](auto& value, auto lowest, auto highest) { value = std::clamp(value, lowest, highest); };
    mend(currentUniqueIDCount, 0, HeroData::HIGHEST_ID);
    // Taking the smaller size means a short list is never filled up with empty entries.
    const auto shorten = [](auto& list, size_t longest) { list.resize(std::min(list.size(), longest)); };
    constexpr size_t MOST_HEROES = 500, MOST_VISITORS = 50;
    shorten(heroList, MOST_HEROES);
    shorten(spawningQueue, MOST_HEROES);
    shorten(npcList, MOST_VISITORS);
    shorten(plantList, PLANT_SPOTS);
    // Shared by both lists, so an id may occur once in the two together. Since heroList goes
    // first, a hero on the map wins over a queued one with the same id.
    std::set<int> ids;
    for (auto* list : { &heroList, &spawningQueue })
    {
        for (const Ref<HeroData>& hero : *list)
        {
            hero->MendAfterReading();
            // Keeps the counter above the ids in use: with a counter of 5 and a hero 9 it becomes
            // 10.
            currentUniqueIDCount = std::max(currentUniqueIDCount, hero->uniqueID + 1);
        }
        // Runs after the heroes are mended, so the ids compared are the final ones. A failed
        // insert marks a duplicate.
        std::erase_if(*list, [&](const Ref<HeroData>& hero) { return !ids.insert(hero->uniqueID).second; });
    }
    // Queued heroes are left out, as they aren't on the map yet.
    for (const Ref<HeroData>& hero : heroList)
        if (IsLost(*hero))
            PutAtGate(*hero);
    for (const Ref<NpcData>& npc : npcList)
        Mend(*npc);
    for (const Ref<PlantData>& plant : plantList)
        Mend(*plant);
    for (const Ref<SuperVillainData>& kind : superVillainList)
        Mend(*kind);

    mend(superVillainStatus, SuperVillainStatus::NONE, SuperVillainStatus::FAILED);
    mend(superVillainPickCounter, 0, PlayerData::SUPER_VILLAIN_MAX_PICK_COUNTER);
    mend(superVillainCounter, 0, PlayerData::SUPER_VILLAIN_MAX_COUNTER);
    mend(superVillainCombatTimeLeft, 0.0f, static_cast<float>(PlayerData::SUPER_VILLAIN_COMBAT_TIME));
    // Entries out of range are dropped rather than clamped, which would turn them into another
    // villain.
    std::erase_if(superVillainIDQueue, [](int kind) { return kind < 0 || kind > 5; });
    mend(spawnT, -1.0f, 1.0f);
    mend(freeSpawnTimer, -1.0f, 70.0f);
    mend(spawnForBossCheckDelay, -1.0f, 12.0f);
    mend(heroSeasonHeadAvailable, 0, 999);
    mend(heroSeasonHeadBlockCounter, -1.0f, 30.0f);
    mend(plantsRemaining, 0, 99);
    mend(plantsMax, 0, PLANT_SPOTS - 1);
    mend(plantsMaxLifeTime, 0.0f, 60.0f);
    mend(seedsCollected, 0, 9999);
    mend(flowersCollected, 0, 9999);
    ListPlantSpots();
}

void HeroManager::PostLoadGame()
{
    // Has to come first, as the figures below are created from these positions and directions.
    MendAfterReading();
    Init();
    superVillain = nullptr;
    const BuildingManager& buildings = *Game().buildingManager;
    for (const Ref<HeroData>& hero : heroList)
    {
        HeroUnit* unit = CreateHero(hero->positionX, hero->positionY, hero, hero->direction);
        // The buildings must be loaded by now for their ids to be found.
        hero->destinationBuilding = buildings.FindBuildingByID(hero->destinationBuildingUniqueID);
        hero->lastDestinationBuilding = buildings.FindBuildingByID(hero->lastDestinationBuildingUniqueID);
        // A hero inside a building still gets a figure, only an invisible one.
        if (hero->inBuilding)
            unit->SetOpacity(0.0f);
        if (hero->isSuperVillain)
            superVillain = hero;
    }
    // The villain may still be waiting to enter. If several heroes carry the mark, the last one
    // found wins, and the queue comes after the map.
    for (const Ref<HeroData>& hero : spawningQueue)
        if (hero->isSuperVillain)
            superVillain = hero;
    // The flag and the hero need each other: if either is missing, both are cleared and the id
    // becomes -1.
    hasSuperVillain = hasSuperVillain && superVillain;
    if (!hasSuperVillain)
        superVillain = nullptr;
    superVillainID = superVillain ? superVillain->uniqueID : -1;

    for (const Ref<NpcData>& npc : npcList)
        CreateNpc(npc->positionX, npc->positionY, npc, npc->direction);
    for (const Ref<PlantData>& plant : plantList)
        CreatePlant(plant->positionX, plant->positionY, plant);
    // Seeds aren't saved, so none may remain from before the load.
    seedList.clear();
}

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/PlayerData.h"
#include "heroes/HeroManager.h"
#include "heroes/HeroUnit.h"
#include "heroes/Plant.h"

#include <algorithm>

void HeroManager::VisitFields(FieldVisitor& visit)
{
    visit("randomSeed", randomSeed);
    visit("heroList", heroList);
    visit("spawningQueue", spawningQueue);
    visit("npcList", npcList);
    visit("plantList", plantList);
    visit("superVillainList", superVillainList);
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

NpcData::NpcData() = default;
NpcData::~NpcData() = default;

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

/// A super villain whose time is over isn't kept for the next visit.
static bool IsOver(const HeroManager& heroes)
{
    return heroes.superVillain && heroes.superVillainCounter <= 0 &&
           (heroes.superVillainStatus == SuperVillainStatus::DEFEATED ||
            heroes.superVillainStatus == SuperVillainStatus::FAILED);
}

template <class Walker>
static void SavePlace(Walker& walker)
{
    if (!walker.unit)
        return;
    walker.positionX = walker.unit->GetPositionX();
    walker.positionY = walker.unit->GetPositionY();
    walker.direction = walker.unit->GetDirection();
}

void HeroManager::PrepareSaveGame()
{
    if (IsOver(*this) && FindHeroById(superVillainID) == superVillain.Get())
        RemoveHero(superVillain);
    Game().playerData->heroCount = static_cast<int>(heroList.size());

    for (const Ref<HeroData>& hero : heroList)
    {
        SavePlace(*hero);
        hero->destinationBuildingUniqueID = hero->destinationBuilding ? hero->destinationBuilding->uniqueID : -1;
        hero->lastDestinationBuildingUniqueID =
            hero->lastDestinationBuilding ? hero->lastDestinationBuilding->uniqueID : -1;
    }
    for (const Ref<NpcData>& npc : npcList)
        SavePlace(*npc);
}

static void MendAfterReading(HeroManager& heroes)
{
    for (auto* list : { &heroes.heroList, &heroes.spawningQueue })
        for (const Ref<HeroData>& hero : *list)
        {
            hero->MendAfterReading();
            heroes.currentUniqueIDCount = std::max(heroes.currentUniqueIDCount, hero->uniqueID + 1);
        }
    for (const Ref<NpcData>& npc : heroes.npcList)
        npc->direction = std::clamp(npc->direction, 0, 3);
    std::erase_if(heroes.superVillainIDQueue, [](int kind) { return kind < 0 || kind > 5; });
    heroes.superVillainStatus =
        std::clamp(heroes.superVillainStatus, SuperVillainStatus::NONE, SuperVillainStatus::FAILED);
}

void HeroManager::PostLoadGame()
{
    MendAfterReading(*this);
    Init();
    superVillain = nullptr;
    const BuildingManager& buildings = *Game().buildingManager;
    for (const Ref<HeroData>& hero : heroList)
    {
        HeroUnit* unit = CreateHero(hero->positionX, hero->positionY, hero, hero->direction);
        hero->destinationBuilding = buildings.FindBuildingByID(hero->destinationBuildingUniqueID);
        hero->lastDestinationBuilding = buildings.FindBuildingByID(hero->lastDestinationBuildingUniqueID);
        if (hero->inBuilding)
            unit->SetOpacity(0.0f);
        if (hero->isSuperVillain)
            superVillain = hero;
    }
    for (const Ref<HeroData>& hero : spawningQueue)
        if (hero->isSuperVillain)
            superVillain = hero;
    hasSuperVillain = hasSuperVillain && superVillain;
    if (!hasSuperVillain)
        superVillain = nullptr;
    superVillainID = superVillain ? superVillain->uniqueID : -1;

    for (const Ref<NpcData>& npc : npcList)
        CreateNpc(npc->positionX, npc->positionY, npc, npc->direction);
    for (const Ref<PlantData>& plant : plantList)
        CreatePlant(plant->positionX, plant->positionY, plant);
    seedList.clear();
}

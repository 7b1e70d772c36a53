/*
 * Runs a wave of plants that sprout in the city, shoot at passing heroes and wither. SpawnPlants
 * sets the numbers of the wave and places the first plants; after that UpdatePlants ages them,
 * lets them shoot, removes the old and sprouts replacements while some are still owed. plantList
 * holds the living plants and plantsSpawnCoords their spots, so PlacePlant and RemovePlant change
 * both together. Shots become seeds in seedList, which UpdateSeeds moves and clears separately.
 */
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Plant.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"

#include <algorithm>
#include <cmath>

namespace
{
/// A plant sees along the four streets that meet where it stands.
void ShootAtHeroes(const HeroManager& heroes, PlantData& plant)
{
    constexpr float TOO_NEAR = 36.0f;
    // With a life of 5 seconds a plant shoots between 0.3 and 4.5 seconds of age, and not until
    // attackDelay has fallen below 0.
    const bool mayShoot =
        plant.attackDelay < 0.0f && plant.lifeTime > 0.3f && plant.lifeTime < plant.maxlifeTime - 0.5f;
    if (!mayShoot)
        return;
    auto isInSight = [&](float distance) { return distance > TOO_NEAR && distance < plant.attackRange; };
    for (const Ref<HeroData>& hero : heroes.heroList)
    {
        if (hero->inBuilding || !hero->unit)
            continue;
        const float dx = hero->unit->GetPositionX() - plant.positionX;
        const float dy = hero->unit->GetPositionY() - plant.positionY;
        if (!isInSight(std::fabs(dx) + std::fabs(dy)))
            continue;
        // A hero 80 pixels to the east gives EAST 80 and WEST -80; the negative one fails
        // isInSight, so the plant doesn't shoot west.
        const float distances[] = { -dy, dy, dx, -dx }; // by direction
        for (Direction direction : { WEST, EAST, SOUTH, NORTH })
            if (isInSight(distances[direction]))
            {
                plant.Shoot(hero, direction);
                // mayShoot was settled before the loop, so this delay counts from the next update
                // on and other heroes in sight are still shot at now.
                plant.attackDelay = plant.attackSpeed;
            }
    }
}
}

void HeroManager::SpawnPlants(int total, int atOnce, float attackRange, float attackSpeed)
{
    plantsRemaining = total;
    // One spot fewer than there are, because PlacePlant also bars the spot that was freed last.
    plantsMax = std::min(atOnce, PLANT_SPOTS - 1);
    plantsAttackRange = attackRange;
    plantsAttackSpeed = attackSpeed;
    plantsMaxLifeTime = 5.0f;
    seedsCollected = flowersCollected = 0;
    plantLastSpawnCoord = -1;
    ListPlantSpots(); // some can be left of a wave before
    for (int i = 0; i < plantsMax && plantsRemaining > 0; ++i)
        PlacePlant(i + 1.0f);

    CityMapManager& map = *Game().cityMapManager;
    const Engine& engine = Engine::Get();
    // 7.5 and 12.5 tiles are where GetPlantPlace puts spot 4, the middle one, so the wave appears
    // centred.
    map.SetTutorialCameraPosition(engine.ScreenWidth() / 2 - map.cityScale * 7.5f * tileSize,
                                  engine.ScreenHeight() / 2 - map.cityScale * 12.5f * tileSize);
    HintManager* hints = Game().hintManager;
    if (hints->currentHintShowing && hints->currentHintShowing->hintType == HintType::HINT_CALL_EVIL_PLANTS_READY)
        hints->RemoveHint();
}

void HeroManager::ListPlantSpots()
{
    plantsSpawnCoords.clear();
    for (const Ref<PlantData>& plant : plantList)
        plantsSpawnCoords.push_back(plant->spawnCoords);
}

Vector2 HeroManager::GetPlantPlace(int spot)
{
    // Three by three, three tiles apart: spot 5 is column 2 of row 1, so it lies at 10.5 and 12.5
    // tiles.
    return { CityMapManager::TILESIZE * (3.0f * (spot % 3) + 4.5f),
             CityMapManager::TILESIZE * (3.0f * (spot / 3) + 9.5f) };
}

/// On one of nine spots in the middle of the city that is free and wasn't freed last.
void HeroManager::PlacePlant(float delay)
{
    std::vector<int> free;
    for (int spot = 0; spot < PLANT_SPOTS; ++spot)
        if (spot != plantLastSpawnCoord &&
            std::find(plantsSpawnCoords.begin(), plantsSpawnCoords.end(), spot) == plantsSpawnCoords.end())
            free.push_back(spot);
    // Returns before the count goes down, so the plant is still owed and UpdatePlants can try
    // again.
    if (free.empty())
        return;
    --plantsRemaining;
    const int spot = free[Game().random.Range(0, static_cast<int>(free.size()))];
    const Vector2 place = GetPlantPlace(spot);
    Ref<PlantData> plant = Make<PlantData>();
    plant->Create(place.x, place.y, plantsMaxLifeTime, delay, plantsAttackRange, plantsAttackSpeed, spot);
    CreatePlant(place.x, place.y, plant);
    plantList.push_back(plant);
    plantsSpawnCoords.push_back(spot);
}

Plant* HeroManager::CreatePlant(float x, float y, PlantData* plant)
{
    Plant* unit = CityMapManager::CreateOnMap(PrefabFactory::PLANT, { x, y })->Get<Plant>();
    unit->SetPlant(plant);
    if (!Game().IsCityTabActive())
        unit->SetVisible(false);
    return unit;
}

void HeroManager::UpdatePlants(float seconds)
{
    // A copy, because RemovePlant erases from plantList during the loop.
    const std::vector<Ref<PlantData>> plants = plantList;
    for (const Ref<PlantData>& plant : plants)
    {
        if (plant->delay > 0.0f)
        {
            plant->delay = std::max(plant->delay - seconds, 0.0f);
            if (plant->delay <= 0.0f)
                PlayCitySFX(SFX::PLANT_START);
            continue;
        }
        plant->attackDelay -= seconds;
        plant->lifeTime += seconds;
        ShootAtHeroes(*this, *plant);
        if (plant->lifeTime < plant->maxlifeTime)
            continue;
        // Noted before PlacePlant runs below, so that the replacement comes up elsewhere.
        plantLastSpawnCoord = plant->spawnCoords;
        RemovePlant(plant);
        if (plantsRemaining <= 0 && plantList.empty())
            Game().hintManager->QueueHint(HintType::HINT_CALL_EVIL_PLANTS_FINISHED, 0.0f);
    }
    // At most one per update. Its delay is 0, so the branch above won't play the starting sound
    // for it and it is played here.
    if (plantsRemaining >= 1 && static_cast<int>(plantsSpawnCoords.size()) < plantsMax)
    {
        PlacePlant(0.0f);
        PlayCitySFX(SFX::PLANT_START);
    }
}

void HeroManager::RemovePlant(PlantData* plant)
{
    // Keeps the plant alive until Leave, since plantList may hold the last other reference.
    const Ref<PlantData> leaving = plant;
    if (leaving->unit)
        leaving->unit->Destroy();
    std::erase(plantsSpawnCoords, leaving->spawnCoords);
    std::erase(plantList, leaving);
    leaving->Leave();
}

void HeroManager::SpawnPlantProjectile(PlantData* plant, HeroData* target, Direction direction)
{
    auto spit = [&](ProjectileType type) {
        Seed* seed =
            CityMapManager::CreateOnMap(PrefabFactory::SEED, { plant->positionX, plant->positionY })->Get<Seed>();
        seed->Create(target, plant, direction, type);
        if (!Game().IsCityTabActive())
            seed->SetVisible(false);
        seedList.push_back(seed);
    };
    spit(ProjectileType::SEED);
    if (target)
        PlayCitySFX(SFX::PLANT_HIT);
    if (Game().playerData->IsFlowerSeason())
        spit(ProjectileType::FLOWER);
}

void HeroManager::UpdateSeeds(float seconds)
{
    for (const Link<Seed>& seed : seedList)
        if (seed)
            seed->Update(seconds);
    // Done after the loop, so that nothing is erased while the list is iterated; empty links go
    // too.
    std::erase_if(seedList, [](const Link<Seed>& seed) { return !seed || seed->removeMe; });
}

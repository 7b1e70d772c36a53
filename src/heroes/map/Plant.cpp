/*
 * Runs a plant that grows, idles, attacks and withers, and the prizes it spits. PlantData holds
 * the clock and position, and SetPlant ties it to its Plant both ways, so that PlantData::Shoot
 * can reach the unit. OnStep only reads lifeTime to choose a phase, and a running attack goes
 * before growing and withering. Attacks and withering ask the HeroManager for projectiles. A Seed
 * pays the player in Create; the flight, rise and fading that Update then plays are only for show.
 */
#include "heroes/map/Plant.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <array>
#include <cmath>

void PlantData::Create(float x, float y, float maxLifeTime, float startDelay, float range, float speed, int spot)
{
    positionX = x;
    positionY = y;
    maxlifeTime = maxLifeTime;
    delay = startDelay;
    attackRange = range;
    attackSpeed = speed;
    spawnCoords = spot;
    // The unit link is left alone here. Plant::SetPlant fills it, and until then Shoot does
    // nothing.
    lifeTime = attackDelay = 0.0f;
}

void PlantData::Shoot(HeroData* hero, Direction direction)
{
    if (unit)
        unit->Shoot(hero, direction);
}

// --- The plant ---

void Plant::SetPlant(PlantData* plant)
{
    SpriteStore& sprites = Engine::Get().sprites;
    plantData = plant;
    plant->unit = this;
    idleSprites = sprites.FindAll("GFX/Heroes/unit_dark_plant_idle_01");
    attackSprites = sprites.FindAll("GFX/Heroes/unit_dark_plant_attack_01");
    spawnSprites = sprites.FindAll("GFX/Heroes/unit_dark_plant_spawn_01");
    despawnSprites = sprites.FindAll("GFX/Heroes/unit_dark_plant_despawn_01");
    // Starts at scale 0. OnStep brings the plant up to PLANT_SIZE during its first 0.3 seconds.
    plantUnit = &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.0f }, "GFX/Heroes/unit_dark_plant_idle_01", 0.0f);
}

void Plant::SetVisible(bool visible)
{
    plantUnit->enabled = visible;
}

void Plant::Destroy()
{
    sceneObject->Destroy();
}

void Plant::Shoot(HeroData* hero, Direction direction)
{
    attackHero = hero;
    attackDirection = direction;
    // Only arms the attack. UpdateAttack plays it from the next step that is neither paused nor
    // delayed, and a new call starts a running attack over.
    attackTime = 0.0f;
    isAttacking = true;
    attackProjectileSpawned = false;
}

void Plant::ShowFrame(const std::vector<const Sprite*>& sheet, int frame)
{
    // A frame outside the sheet keeps the last picture, so a short or empty sheet does no harm.
    if (frame >= 0 && frame < static_cast<int>(sheet.size()))
        plantUnit->SetSprite(sheet[frame]);
}

void Plant::OnStep(float seconds)
{
    constexpr float GROWING = 0.3f, STEP = 0.15f;
    if (Game().IsPaused() || !plantData || plantData->delay > 0.0f)
        return;
    const float lifeTime = plantData->lifeTime;
    // At a lifeTime of 0.15 the factor is 0.5, which gives a scale of 0.45.
    plantUnit->sceneObject->SetScale(PLANT_SIZE * std::min(lifeTime / GROWING, 1.0f));
    if (isAttacking)
        UpdateAttack(seconds);
    else if (lifeTime < GROWING)
        ShowFrame(spawnSprites, static_cast<int>(lifeTime / 0.1f));
    else if (lifeTime > plantData->maxlifeTime - GROWING)
        UpdateWithering();
    else
    {
        animT += seconds;
        const int frame = static_cast<int>(animT / STEP) % 3;
        // The idle loop has three beats of 0.15 seconds: idle frames 0 and 1, then the first
        // attack frame.
        if (frame == 2)
            ShowFrame(attackSprites, 0);
        else
            ShowFrame(idleSprites, frame);
    }
}

void Plant::UpdateAttack(float seconds)
{
    constexpr float STEP = 0.15f, BITING = 0.45f, WHOLE = 1.0f;
    attackTime += seconds;
    if (attackTime >= WHOLE)
    {
        isAttacking = false;
        animT = 0.0f;
    }
    // Shows the first frame of the direction again from 0.45 to 1 second, as a rest before the
    // next phase.
    if (attackTime >= BITING)
    {
        // The attack sheet holds three frames for each direction, so direction 2 starts at frame
        // 6.
        ShowFrame(attackSprites, 3 * attackDirection);
        // Holds the life at the point where withering starts, so that an attack can't swallow it.
        // With a maximum of 10, a life of 9.9 goes back to 9.7.
        plantData->lifeTime = std::min(plantData->lifeTime, plantData->maxlifeTime - 0.3f);
        return;
    }
    const int frame = static_cast<int>(attackTime / STEP);
    ShowFrame(attackSprites, frame + 3 * attackDirection);
    // The projectile leaves on the third frame, from 0.30 seconds on, once for each attack and
    // only while the hero still has a unit.
    if (frame < 2 || attackProjectileSpawned || !attackHero || !attackHero->unit)
        return;
    attackProjectileSpawned = true;
    Game().heroManager->SpawnPlantProjectile(plantData, attackHero, attackDirection);
    // Indexed by the attack direction, so its order has to match the Direction enum. A hero who
    // faces the plant is turned round to look the way the shot flies.
    constexpr Direction OPPOSITE[] = { NORTH, SOUTH, WEST, EAST };
    if (attackHero->unit->GetDirection() == OPPOSITE[attackDirection])
        attackHero->unit->ForceDirection(attackDirection);
}

/// It drops a seed to the front and one to the right.
void Plant::UpdateWithering()
{
    const float left = plantData->maxlifeTime - plantData->lifeTime;
    // With 0.25 seconds left this gives 3 - 2 = 1, with 0.15 left 3 - 1 = 2. The clamp keeps the
    // last frame when the time has run out.
    const int frame = std::clamp(3 - static_cast<int>(left / 0.1f), 0, 2);
    ShowFrame(despawnSprites, frame);
    if (!endSoundPlayed)
        PlayCitySFX(SFX::PLANT_END);
    endSoundPlayed = true;
    // deathSeeds is both the next direction and the frame it waits for: 0 falls at once, 2 falls
    // at frame 2, and 4 is out of reach, which ends it.
    if (frame < deathSeeds)
        return;
    Game().heroManager->SpawnPlantProjectile(plantData, nullptr, static_cast<Direction>(deathSeeds));
    deathSeeds += 2;
}

// --- What it spits ---

void Seed::Create(HeroData* target, PlantData* source, Direction way, ProjectileType type)
{
    targetHero = target;
    // Remembered on its own, because Arrive still needs to know whether there was a hero when the
    // unit is gone.
    hasTarget = target != nullptr;
    direction = way;
    projectileType = type;
    x = source->positionX;
    y = source->positionY;
    h = 88.0f;
    scale = 0.25f;
    alpha = 1.0f;
    seedSprite = &SpriteAt(sceneObject, { 0.0f, h, 0.0f },
                           type == ProjectileType::FLOWER ? "GFX/HUD/dark_flowers_64" : "GFX/HUD/dark_seeds_64", scale);

    HeroManager& heroes = *Game().heroManager;
    PlayerData& player = *Game().playerData;
    if (type == ProjectileType::FLOWER)
    {
        ++heroes.flowersCollected;
        player.AddDarkFlowers(1);
    }
    else
    {
        ++heroes.seedsCollected;
        player.AddDarkSeeds(1);
    }
}

void Seed::SetVisible(bool visible)
{
    seedSprite->enabled = visible;
}

void Seed::Arrive()
{
    targetReached = true;
    xOffsetTarget = static_cast<float>(Game().decorationRandom.Range(-48, 48));
    // Without a hero the seed starts its rise lower for a higher direction: 96 for 0, 48 for 2.
    h = hasTarget ? 128.0f : 96.0f - 24.0f * static_cast<int>(direction);
}

/// Flies along one axis until it has reached the hero there.
void Seed::Fly(float seconds)
{
    // A seed without a hero, or whose hero loses the unit in flight, arrives where it is.
    const HeroUnit* target = targetHero ? targetHero->unit.Get() : nullptr;
    if (!target)
        return Arrive();
    const float way = 800.0f * seconds;
    const bool vertical = IsVertical(direction), rising = direction == NORTH || direction == EAST;
    const float goal = vertical ? target->GetPositionY() : target->GetPositionX();
    float& place = vertical ? y : x;
    place += rising ? way : -way;
    // Compares along the direction of flight, so a seed that is already past the hero arrives on
    // its first step. The place is then set to the goal to undo the overshoot.
    if (rising ? place < goal : place > goal)
        return;
    place = goal;
    Arrive();
}

void Seed::Update(float seconds)
{
    constexpr float VANISHING_HEIGHT = 178.0f;
    if (!targetReached)
        Fly(seconds);
    else
    {
        scale = std::min(scale + 2.0f * seconds, 1.0f);
        h += 100.0f * seconds;
        // The scale grows from 0.25 to 1 in 0.375 seconds, and the drift sideways begins once it
        // passes 0.5.
        if (scale > 0.5f)
            xOffset += (xOffsetTarget - xOffset) * 2.0f * seconds;
        if (h > VANISHING_HEIGHT)
            alpha -= 1.5f * seconds;
    }
    // The depth comes from the ground position y, not from the height h, so rising doesn't change
    // what the seed stands behind.
    sceneObject->SetPosition(x, y, CityMapManager::GetObjectZOrder(y));
    seedSprite->sceneObject->SetPosition(xOffset, h, 0.0f);
    seedSprite->sceneObject->SetScale(scale);
    seedSprite->color.a = std::max(alpha, 0.0f);
    if (alpha > 0.0f)
        return;
    removeMe = true;
    sceneObject->Destroy();
}

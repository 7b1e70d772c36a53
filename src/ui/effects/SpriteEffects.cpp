/*
 * Drives decorative sprites: light, splash, clouds and snow. Each effect gets its sprite and
 * starting values in Create, and OnStep then animates it by elapsed time. The light and the splash
 * destroy themselves, while clouds and snow only raise removeMe and wait for their owner.
 */
#include "ui/effects/SpriteEffects.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "engine/Engine.h"

#include <algorithm>
#include <cmath>
#include <string>

namespace
{
constexpr float START_SCALE = 0.05f;

SpriteRenderer& AddSprite(SceneObject& object, const std::string& path)
{
    SpriteRenderer& sprite = object.Add<SpriteRenderer>();
    sprite.SetSprite(Engine::Get().sprites.Find(path));
    return sprite;
}
}

int RandomBelow(int limit)
{
    return Game().decorationRandom.Range(0, limit);
}

// ---- Light

void ShinyFX::Create(float size, float strength, Color tint)
{
    sprite = &AddSprite(*sceneObject, "GFX/HeroCard/FX_shine_5");
    sprite->color = tint.WithAlpha(strength);
    intensity = strength;
    baseTargetScale = size;
    // The light grows in from half its size; at a scaleSpeed of 1 and a size of 1 that takes half
    // a second. SetBaseScale replaces this start and so has to follow Create.
    baseScale = size / 2.0f;
    sceneObject->SetScale(0.0f);
}

void ShinyFX::SetLifeTime(float seconds)
{
    hasLifeTime = true;
    lifeTime = seconds;
}

void ShinyFX::SetOpacity(float factor)
{
    sprite->color.a = intensity * factor;
}

void ShinyFX::OnStep(float seconds)
{
    constexpr float PULSE = 0.15f, DEGREES_PER_SECOND = 15.0f;
    // One clock serves both the age and the pulse, which swings between 0.85 and 1.15 of baseScale
    // about every 6.3 s.
    animationT += seconds;
    const bool isOver = hasLifeTime && animationT > lifeTime;
    const float change = scaleSpeed * seconds;
    baseScale = isOver ? std::max(baseScale - change, 0.0f) : std::min(baseScale + change, baseTargetScale);
    sceneObject->SetScale(baseScale * (1.0f + PULSE * std::sin(animationT)));
    sceneObject->SetRotation(sceneObject->Rotation() + DEGREES_PER_SECOND * seconds);
    // The max() above ends at exactly 0, so this comparison is reached.
    if (triggerDestroy || (isOver && baseScale == 0.0f))
        sceneObject->Destroy();
}

// ---- Splash

void SplashFX::Create(float duration, float scale)
{
    maxDuration = duration;
    maxScale = scale;
    sprite = &AddSprite(*sceneObject, "GFX/HUD/splash");
    sceneObject->SetScale(0.4f * scale);
}

void SplashFX::OnStep(float seconds)
{
    // Capped so that left ends at 0; squared, a negative value would bring the splash back.
    // Halfway, left is 0.5, the scale 0.85 of maxScale and the alpha 0.25. The duration divides,
    // so it must be above 0.
    status = std::min(status + seconds, maxDuration);
    const float left = (maxDuration - status) / maxDuration;
    sceneObject->SetScale(maxScale * (0.4f + 0.6f * (1.0f - left * left)));
    sprite->color.a = left * left;
    if (status >= maxDuration)
        sceneObject->Destroy();
}

// ---- Clouds

void CloudFX::Create(BuildingData* building, CloudFXMode mode)
{
    std::string name = building->cloudFxFileName;
    // Several pictures are numbered from 1; a single one has no number in its name.
    if (building->cloudFxVariations > 1)
        name += std::to_string(1 + RandomBelow(building->cloudFxVariations));
    sprite = &AddSprite(*sceneObject, "GFX/Buildings/common/" + name);
    sceneObject->SetScale(START_SCALE);

    pull = { RandomBelow(50) - 25.0f, -50.0f };
    cloudSpeed = 75.0f + RandomBelow(50);
    cloudTimer = 2.0f + 0.01f * RandomBelow(100);
    // At 0.5 a second the scale needs 4.9 s to get from 0.05 to 2.5, which fits into the longer
    // life set here.
    if (mode == CloudFXMode::GRAVEYARD)
    {
        pull.y = RandomBelow(50) - 25.0f;
        cloudSpeed = 5.0f;
        cloudTimer = 6.0f + 0.01f * RandomBelow(100);
        maxScale = 2.5f;
    }
}

void CloudFX::OnStep(float seconds)
{
    // The timer stands still as well, so a pause costs the cloud none of its life.
    if (Game().IsPaused())
        return;
    const Vector3 place = sceneObject->Position();
    // Only a tenth of pull counts: -50 takes 5 units a second off the climb, and less as pull
    // decays.
    sceneObject->SetPosition(place.x + pull.x * 0.1f * seconds, place.y + (cloudSpeed + pull.y * 0.1f) * seconds,
                             place.z);
    pull = pull * (1.0f - 0.1f * seconds);
    sceneObject->SetScale(std::min(sceneObject->Scale().x + 0.5f * seconds, maxScale));
    sprite->color.a = std::clamp(cloudTimer, 0.0f, 1.0f);
    cloudTimer -= seconds;
    removeMe = cloudTimer < 0.0f;
}

// ---- Snow

void SnowFX::Create(float drift, float fullSize, int variant)
{
    // Variants count from 0, the files from 1.
    sprite = &AddSprite(*sceneObject, "GFX/Tileset/winter/snow_" + std::to_string(variant + 1));
    size = variant == 2 ? fullSize + 0.15f : fullSize;
    scale = START_SCALE;
    sceneObject->SetScale(scale);
    snowSpeed = 55.0f + RandomBelow(10);
    snowTimer = 6.0f + 0.02f * RandomBelow(50);
    snowRotate = static_cast<float>(RandomBelow(5));
    moveXTo = drift * 5.0f;
}

void SnowFX::OnStep(float seconds)
{
    if (Game().IsPaused() || !Game().IsCityTabActive())
        return;
    const Vector3 place = sceneObject->Position();
    // The time left is the phase of the sway, so flakes with different lifetimes do not swing in
    // step. One that falls at 60 sways by up to 30 units a second.
    const float sideways = std::sin(2.0f * snowTimer) * snowSpeed * 0.5f + moveXTo;
    sceneObject->SetPosition(place.x + sideways * seconds, place.y - snowSpeed * seconds, place.z);
    moveXTo -= moveXTo * seconds;
    snowRotate += 0.3f * seconds;
    sceneObject->SetRotation(sceneObject->Rotation() + snowRotate);
    scale = std::min(scale + 2.0f * seconds, size);
    sceneObject->SetScale(scale);
    sprite->color.a = std::clamp(snowTimer / 2.0f, 0.0f, 1.0f);
    snowTimer -= seconds;
    removeMe = snowTimer < 0.0f;
}

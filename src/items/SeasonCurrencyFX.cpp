/*
 * Shows gained currency as icons that rise, drift sideways and fade. SeasonCurrencySpawn releases
 * them in bursts through MakeIcons and keeps them in a list; SeasonCurrencyFX moves one icon and
 * sets removeMe when its time is up. The spawner then destroys the icon, and itself once
 * everything has been shown and the list is empty.
 */
#include "items/SeasonCurrencyFX.h"

#include "core/GameManager.h"
#include "core/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SpriteResourceManager.h"
#include "engine/Sprite.h"

#include <algorithm>

static const char* SeasonSprite(const PlayerData& player)
{
    if (player.IsSpringSeason() || player.IsSummerSeason())
        return "GFX/HUD/currency_dark_flowers";
    if (player.IsWinterSeason())
        return "GFX/HUD/currency_ice";
    return player.IsHalloweenSeason() ? "GFX/HUD/currency_pumpkin" : "GFX/HUD/gold";
}

void SeasonCurrencyFX::Create(float sidewaysPush, float finalScale, float startScale)
{
    Random& random = Game().decorationRandom;
    mySprite = sceneObject->Get<SpriteRenderer>();
    mySprite->SetSprite(Game().srm->Load(SeasonSprite(*Game().playerData)));
    sceneObject->SetScale(0.05f);
    scaleValue = startScale;
    size = finalScale;
    currencySpeed = 135.0f + random.Range(0, 12);
    currencyTimer = 1.25f + 0.01f * random.Range(0, 25);
    moveXTo = 5.0f * sidewaysPush;
}

void SeasonCurrencyFX::OnStep(float seconds)
{
    Vector3 position = sceneObject->Position();
    position.y += currencySpeed * seconds;
    position.x += moveXTo * seconds;
    // The drift slows down as it goes: x gains just what moveXTo loses, so the icon nears but
    // doesn't pass 5 times the push.
    moveXTo -= moveXTo * seconds;
    sceneObject->SetPosition(position);

    if (scaleValue < size)
    {
        scaleValue = std::min(scaleValue + 2.0f * seconds, size);
        sceneObject->SetScale(scaleValue);
    }
    // Stays solid until about 0.67 is left, because 1.5 * 0.75 is clamped to 1; at 0.3 the alpha
    // is 0.45.
    if (currencyTimer < 0.75f)
        mySprite->color.a = std::clamp(1.5f * currencyTimer, 0.0f, 1.0f);
    currencyTimer -= seconds;
    if (currencyTimer >= 0.0f)
        return;
    removeMe = true;
    // An owned icon must leave this to the spawner, which still has it in its list.
    if (!hasOwner)
        sceneObject->Destroy();
}

void SeasonCurrencySpawn::Create(SceneObject* layer, int amount, float iconSize, float timeMultiplier)
{
    parentLayer = layer;
    currencySpawnSize = amount;
    size = iconSize;
    spawnTimeMultiplier = timeMultiplier;
    spawnTimer = amount > 50 ? 0.06f : amount > 10 ? 0.075f : 0.1f;
}

namespace
{
/// The more there is to show, the more an icon stands for.
struct Burst
{
    int from; // units still to show
    int units, icons;
};

// The first row that fits wins, so the largest must come first. No row shows more units than its
// threshold, so the total is never overshot: 12 units go as 4, 2, 2, 2, 1, 1.
constexpr Burst bursts[] = { { 41, 10, 3 }, { 11, 4, 2 }, { 3, 2, 1 }, { 1, 1, 1 } };
}

void SeasonCurrencySpawn::OnStep(float seconds)
{
    timer -= seconds;
    if (timer < 0.0f)
    {
        const int left = currencySpawnSize - currencySpawned;
        for (const Burst& burst : bursts)
            if (left >= burst.from)
            {
                currencySpawned += burst.units;
                MakeIcons(burst.icons);
                break;
            }
        // Adding instead of setting keeps the overshoot, so the pace doesn't drift with the frame
        // rate.
        timer += spawnTimer * spawnTimeMultiplier;
    }
    std::erase_if(currencyFXList, [](SeasonCurrencyFX* icon) {
        if (icon && icon->removeMe)
            icon->sceneObject->Destroy();
        return !icon || icon->removeMe;
    });
    if (currencyFXList.empty() && currencySpawned >= currencySpawnSize)
        sceneObject->Destroy();
}

void SeasonCurrencySpawn::MakeIcons(int count)
{
    constexpr float widestStart = 20.0f; // what the spread has beyond it becomes a push
    SceneObject* layer = parentLayer ? parentLayer.Get() : sceneObject->Parent();
    for (; count > 0; --count)
    {
        const int range = 3 * count + 25;
        float spread = static_cast<float>(Game().decorationRandom.Range(-range, range));
        if (currencySpawnSize == 1)
            spread = 0.0f;
        else if (currencySpawnSize < 20)
            spread *= 0.75f;
        // A spread of 30 starts at 20 and leaves a push of 10.
        const float start = std::clamp(spread, -widestStart, widestStart);

        SceneObject* object = PrefabFactory::Create(PrefabFactory::SEASON_CURRENCY_FX, layer);
        auto* icon = object->Get<SeasonCurrencyFX>();
        icon->hasOwner = true;
        icon->Create(spread - start, size, 0.05f);
        const Vector3 place = sceneObject->Position();
        object->SetPosition(place.x + start, place.y, place.z - 0.1f);
        currencyFXList.push_back(icon);
    }
}

/*
 * Plays small picture strips on a building, either in a loop or as single runs with rests between
 * them. A constant table holds the looks; Create picks the row that fits the building and makes a
 * sprite for each of its strips. After that a call of OnStep either counts down the rest or moves
 * the frame on, and StartRun shows the next strip once the rest is over. HasAnimation has to be
 * true before Create is called, because Create uses the row it finds without a test.
 */
#include "buildings/BuildingManager.h"
#include "city/BuildingOverlays.h"
#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <cmath>
#include <string>

/// Moving parts run in a loop, or once and then rest for a while.
struct BuildingAnimation
{
    enum class When
    {
        ALWAYS,
        SLOW_WHEN_IDLE,
        PRODUCING,
        HAS_GOODS
    };
    struct Strip
    {
        const char* picture;
        int frames;
    };

    BuildingType type;
    bool golden; // the castle's better look
    float frameTime;
    Vector2 offset;
    When when;
    // Seconds, drawn anew after each run: the farm's bone strip plays 11 * 0.1 = 1.1 s and then
    // rests for 5 to 15 s. It is longestRest alone that makes a loop; the sparkle has a
    // shortestRest of 0 and still rests.
    float shortestRest, longestRest; // 0: runs in a loop
    int jitter;                      // each run starts somewhere else
    // Filled from the front: Create skips empty places, and OnStep uses one index for this array
    // and for the sprites made from it.
    Strip strips[2];                 // one of them plays
};

namespace
{
using enum BuildingType;
using When = BuildingAnimation::When;

constexpr BuildingAnimation ANIMATIONS[] = {
    { WEAPON_SMITH,
      false,
      0.1f,
      { 0, 0 },
      When::SLOW_WHEN_IDLE,
      0,
      0,
      0,
      { { "animation_buildings_Waffenschmiede", 5 } } },
    { GOBLIN_FARM,
      false,
      0.1f,
      { 0, 68 },
      When::HAS_GOODS,
      5,
      15,
      0,
      { { "tw_animation_monsterfarm_skull_01", 9 }, { "tw_animation_monsterfarm_bone_01", 11 } } },
    { FIRE_PIT,
      false,
      0.1f,
      { 0, 200 },
      When::ALWAYS,
      0.6f,
      1.1f,
      15,
      { { "tw_animation_flammenschmiede_bubble_01", 5 } } },
    { JUNK_FACTORY, false, 0.2f, { 0, 0 }, When::PRODUCING, 0, 0, 0, { { "animation_buildings_ramschfabrik", 3 } } },
    { CASTLE, false, 0.3f, { -1, -10 }, When::ALWAYS, 0, 0, 0, { { "objects_castle_flag", 3 } } },
    { CASTLE, true, 0.15f, { 0, 0 }, When::ALWAYS, 0, 2.5f, 0, { { "objects_castle_sparkle", 6 } } },
};

// The castle has two rows that only golden tells apart. The row lives as long as the program, so
// its address can be kept.
const BuildingAnimation* AnimationOf(const BuildingData& data)
{
    const bool golden = data.bType == CASTLE && Game().buildingManager->castleGoldUpgrade;
    const auto* found = std::ranges::find_if(
        ANIMATIONS, [&](const BuildingAnimation& a) { return a.type == data.bType && a.golden == golden; });
    return found == std::end(ANIMATIONS) ? nullptr : found;
}
}

bool BuildingAnimationOverlay::HasAnimation(const BuildingData& data)
{
    return AnimationOf(data) != nullptr;
}

void BuildingAnimationOverlay::Create(BuildingData* data)
{
    buildingData = data;
    animation = AnimationOf(*data);
    for (const BuildingAnimation::Strip& strip : animation->strips)
    {
        if (!strip.picture)
            continue;
        SceneObject* object = PrefabFactory::Create(PrefabFactory::TOGGLE_SPRITE_PREFAB, sceneObject);
        object->SetPosition(animation->offset.x, animation->offset.y, -0.1f);
        // Asked before the push, so the first strip shows and a second one stays hidden until
        // StartRun picks it.
        object->SetActive(strips.empty());
        strips.push_back(object->Get<ToggleSpritePrefab>());
        strips.back()->CreateFromStrip(std::string("GFX/Buildings/common/") + strip.picture);
    }
}

// While this is false OnStep returns early: the strip stays on its last frame and a rest doesn't
// get shorter.
bool BuildingAnimationOverlay::IsRunning() const
{
    if (animation->when == When::PRODUCING)
        return buildingData->isProducing;
    return animation->when != When::HAS_GOODS || !buildingData->inventoryList.empty();
}

void BuildingAnimationOverlay::OnStep(float seconds)
{
    if (Game().isLoading || !buildingData || !IsRunning())
        return;
    if (nextAnimationDelay > 0.0f)
    {
        const bool isHurried = animation->when == When::HAS_GOODS && buildingData->isProducing;
        nextAnimationDelay -= isHurried ? 2.0f * seconds : seconds;
        if (nextAnimationDelay <= 0.0f)
            StartRun();
        return;
    }
    const bool isIdle = animation->when == When::SLOW_WHEN_IDLE && !buildingData->isProducing;
    // An idle smith holds a frame for 0.4 s instead of 0.1 s.
    toggleDT += isIdle ? seconds / 4.0f : seconds;
    const int frames = animation->strips[current].frames;
    // At 0.37 s with 0.1 s a frame this gives picture 3. The remainder keeps the index in range in
    // the step that passes the strip's end.
    strips[current]->SetVariation(static_cast<int>(toggleDT / animation->frameTime) % frames);
    const float length = animation->frameTime * frames;
    if (animation->longestRest == 0.0f) // it never ends, and a float that only grows comes to a halt
        toggleDT = std::fmod(toggleDT, length);
    if (toggleDT < length)
        return;
    strips[current]->sceneObject->SetActive(false);
    toggleDT = 0.0f;
    nextAnimationDelay = Game().decorationRandom.Range(animation->shortestRest, animation->longestRest);
}

void BuildingAnimationOverlay::StartRun()
{
    Random& random = Game().decorationRandom;
    current = static_cast<size_t>(random.Range(0, static_cast<int>(strips.size())));
    SceneObject& strip = *strips[current]->sceneObject;
    // Measured from the table's offset and not from the last place, so the runs don't wander off.
    strip.SetPosition(animation->offset.x + random.Range(-animation->jitter, animation->jitter),
                      animation->offset.y + random.Range(-animation->jitter, animation->jitter), -0.1f);
    strip.SetActive(true);
}

/*
 * Puts a thought bubble over a hero and runs it until its time is up. CreateEmote has to come
 * first, since it makes the sprites the other methods use. After that OnStep drives growth, sway,
 * lean and the end from one clock, duration. SetOpacity at 0 merely moves that clock to its limit,
 * so the bubble is taken away by a later step and not in the middle of the call.
 */
#include "heroes/map/HeroUnitEmote.h"

#include "core/GameManager.h"
#include "core/SoundManager.h"
#include "heroes/map/EmotePicture.h"
#include "heroes/map/HeroUnit.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float LEAN_ANGLE = 50.0f, LEAN_SHIFT = 26.0f, LEAN_DROP = 22.0f, LEAN_SPEED = 3.0f;
constexpr float BUBBLE_Z = -2.5f; // in front of the houses and the gate that its hero passes

/// Upright, the bubble would hide whoever is next in a file that walks up or down: there it leans aside.
float LeanOf(const HeroUnit& unit)
{
    return !IsVertical(unit.GetDirection()) ? 0.0f : unit.GetDirection() == NORTH ? 1.0f : -1.0f;
}

bool IsTownShown()
{
    return Game().IsCityTabActive() && !Game().showTreasureCollect;
}

bool HasVoice(Emote emote, bool isPositive)
{
    // Bad news is voiced whatever it is about; good news stays silent apart from these three.
    return !isPositive || emote == Emote::RESULT_HAPPY || emote == Emote::RESULT_VERY_HAPPY ||
           emote == Emote::NEED_HAPPY_SERVICE;
}
}

void HeroUnitEmote::CreateEmote(Emote emote, bool isPositive, HeroUnit* unit)
{
    // The unit must carry hero data here, because it is dereferenced unchecked; a visitor with
    // only NpcData can't have a bubble.
    const HeroData& hero = *unit->heroData;
    parent = unit;
    lean = LeanOf(*unit);
    const char* kind = hero.isSuperVillain ? "_evil2" : isPositive ? "" : "_negativ";
    bubble = &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.0f }, std::string("GFX/Heroes/Needs/think_bubble") + kind, 0.0f);
    if (const EmotePicture picture = GetEmotePicture(emote, hero); !picture.path.empty())
        content = &SpriteAt(bubble->sceneObject, { 0.0f, 86.0f, -0.01f }, picture.path, picture.scale);
    // Relies on the order of the Emote values: RESULT_ANGRY and whatever follows it stay 35
    // seconds instead of 3.5.
    maxDuration = emote >= Emote::RESULT_ANGRY ? FINAL_RESULT_MAX_DURATION : DEFAULT_MAX_DURATION;

    SetVisible(IsTownShown());
    if (currentVisibilty && HasVoice(emote, isPositive))
        Game().soundManager->PlayHeroSound(hero, isPositive);
}

void HeroUnitEmote::SetVisible(bool visible)
{
    currentVisibilty = visible;
    bubble->sceneObject->SetActive(visible);
}

void HeroUnitEmote::SetOpacity(float alpha)
{
    bubble->color.a = alpha;
    if (content)
        content->color.a = alpha;
    if (alpha <= 0.0f)
        ForceRemove();
}

void HeroUnitEmote::OnStep(float seconds)
{
    // Comes before the pause check, so that the bubble also hides or returns when the player
    // changes tabs in a paused game.
    if (IsTownShown() != currentVisibilty)
        SetVisible(!currentVisibilty);
    if (Game().IsPaused() || !parent || !parent->heroData || parent->heroData->inBuilding)
        return;
    duration += seconds;
    if (duration > maxDuration)
    {
        // The hero must drop its link before the object goes, or GetEmote would still offer a
        // bubble that has ended.
        parent->NotifyEmoteRemoved();
        sceneObject->Destroy();
        return;
    }
    // Grows to full size in 0.4 seconds and shrinks in the last third of a second: 0.1 seconds
    // before the end the scale is 0.3.
    const float scale = std::min({ duration * 2.5f, (maxDuration - duration) * 3.0f, 1.0f });
    bubble->sceneObject->SetScale(scale);
    // At 3 per second, going from upright to a full lean takes a third of a second, and swinging
    // from one side to the other twice that.
    lean = MoveTowards(lean, LeanOf(*parent), LEAN_SPEED * seconds);
    bubble->sceneObject->SetPosition(LEAN_SHIFT * lean,
                                     10.0f * std::sin(2.5f * duration) - 5.0f - LEAN_DROP * std::abs(lean), BUBBLE_Z);
    bubble->sceneObject->SetRotation(-LEAN_ANGLE * lean);
    // The picture hangs on the bubble and would tilt with it; the opposite angle keeps it upright.
    if (content)
        content->sceneObject->SetRotation(LEAN_ANGLE * lean);
}

/*
 * Moves one goblin between chests and picks the frame it shows. SitAt and WalkTo set the chest and
 * the timers, then call OnStep with 0 seconds so that position and frame are right at once. OnStep
 * compares x with the seat: while they differ the goblin walks, and once they match it sits down,
 * then picks or waits depending on the chest's remaining time. Both seated states count down
 * timeToBreak.
 */
#include "items/screens/TreasureGoblin.h"

#include "core/GameManager.h"
#include "core/SoundManager.h"
#include "core/SpriteResourceManager.h"
#include "items/screens/MenuComponentTreasure.h"
#include "items/TreasureData.h"

#include <algorithm>

namespace
{
constexpr float ENTRANCE_X = -128.0f;
constexpr float WALK_SPEED = 200.0f, FRAME_TIME = 0.2f;
constexpr float REST_TIME = 1.5f, WAVE_TIME = 0.2f, LONGEST_WAIT = 5.0f;
constexpr int SITS_DOWN = 0, PICKS = 1, RESTS = 3, WAVES = 4; // frames

float RandomTenths(int least, int most)
{
    return Game().decorationRandom.Range(least, most) * 0.1f;
}

float TimeToFirstRest()
{
    return static_cast<float>(Game().decorationRandom.Range(8, 15));
}

float TimeToWave()
{
    return RandomTenths(8, 40);
}
}

void TreasureGoblin::Create(int goblinNumber)
{
    number = goblinNumber;
    sprite = &SpriteAt(sceneObject, { 0, 0, 0 }, {}, 0.8f);
    ShowSitting(RESTS);
}

Vector3 TreasureGoblin::Seat() const
{
    const SceneObject& tile = *workPlace->sceneObject;
    // The offset grows with the tile's scale, so the goblin keeps its place on a resized tile.
    // Before scaling, goblin 0 has depth -5 and goblin 2 has -7.
    const Vector3 onShelf{ workPlace->width / 2.0f - 60.0f, ItemTreasure::SHELF_Y - 8.0f, -5.0f - number };
    return tile.Position() + onShelf * tile.Scale().x;
}

void TreasureGoblin::SitAt(ItemTreasure& tile)
{
    workPlace = &tile;
    x = Seat().x;
    timeToBreak = tile.treasureData->GetSecondsToOpen() > 0 ? TimeToFirstRest() : TimeToWave();
    OnStep(0.0f);
}

void TreasureGoblin::WalkTo(ItemTreasure& tile)
{
    // This reads the old chest, so it must come before workPlace changes. Only within a row does
    // the goblin go on from where it is.
    if (!workPlace || workPlace->sceneObject->Position().y != tile.sceneObject->Position().y)
        x = ENTRANCE_X;
    workPlace = &tile;
    // Runs down only after arrival, since OnStep returns through Walk before it reaches this
    // timer.
    sitDownTimer = FRAME_TIME;
    timeToBreak = TimeToFirstRest();
    OnStep(0.0f);
    PlaySFX(SFX::KOBOLD_1);
}

void TreasureGoblin::OnStep(float seconds)
{
    if (!workPlace)
        return;
    // Worked out anew at each step, so the goblin follows a tile that moves; a sideways shift
    // makes it walk there.
    const Vector3 seat = Seat();
    // Whoever walks passes in front of who sits.
    sceneObject->SetPosition(x, seat.y, x == seat.x ? seat.z : seat.z - 5.0f);
    if (Game().IsPaused())
        return;
    if (x != seat.x)
        return Walk(seconds);
    if (sitDownTimer > 0.0f)
    {
        sitDownTimer -= seconds;
        sprite->sceneObject->SetTurn(0.0f);
        return ShowSitting(SITS_DOWN);
    }
    timeToBreak -= seconds;
    workPlace->treasureData->GetSecondsToOpen() < 1 ? Wait() : PickLock(seconds);
}

void TreasureGoblin::Walk(float seconds)
{
    constexpr int FRAMES = 4;
    const float target = Seat().x;
    sprite->sceneObject->SetTurn(target < x ? 180.0f : 0.0f);
    x = MoveTowards(x, target, WALK_SPEED * seconds);
    walkTime += seconds;
    ShowFrame("GFX/ChestGoblin/sprite_sheet_Truhenkobold_walk", FRAMES,
              static_cast<int>(walkTime / FRAME_TIME) % FRAMES);
    if (x == target)
        PlaySFX(SFX::KOBOLD_2);
}

void TreasureGoblin::PickLock(float seconds)
{
    // A rest lasts while the timer falls from 0 to -1.5; then 5 to about 20 seconds of work are
    // drawn.
    if (timeToBreak < -REST_TIME)
        timeToBreak = RandomTenths(50, 200);
    if (timeToBreak < 0.0f)
        return ShowSitting(RESTS);
    if ((timeToOtherHand -= seconds) < 0.0f)
    {
        hand = 1 - hand;
        timeToOtherHand = RandomTenths(3, 12);
        if (const int mutter = Game().decorationRandom.Range(0, 10); mutter < 2)
            PlaySFX(mutter == 0 ? SFX::KOBOLD_3 : SFX::KOBOLD_4);
    }
    ShowSitting(PICKS + hand);
}

void TreasureGoblin::Wait()
{
    // The time left over from picking can be far longer than a wait should be, so 12 seconds
    // become 5.
    timeToBreak = timeToBreak < -WAVE_TIME ? TimeToWave() : std::min(timeToBreak, LONGEST_WAIT);
    ShowSitting(timeToBreak < 0.0f ? WAVES : RESTS);
}

void TreasureGoblin::ShowFrame(const char* sheet, int frames, int frame)
{
    // The sheet holds the goblins one after another: goblin 1 with 5 sitting frames shows its
    // wave, frame 4, from sprite 9.
    sprite->SetSprite(Game().srm->LoadAll(sheet).at(number * frames + frame));
}

void TreasureGoblin::ShowSitting(int frame)
{
    ShowFrame("GFX/ChestGoblin/sprite_sheet_Truhenkobold_sit", 5, frame);
}

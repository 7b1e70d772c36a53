/*
 * Moves and draws one walker on the city map, either a hero or an NPC. SetHero or SetNpc binds the
 * data and loads the sheet; from then on OnStep runs the emote, the speed, the fade at doors, the
 * walk to the next waypoint, the level badge and the coins, in that order. Timers and waypoints
 * live in the hero or NPC data, while position, speed and the visible parts belong to the unit.
 * Visibility comes from two flags, one set from outside and one by opacity, which ShowParts joins.
 */
#include "heroes/map/HeroUnit.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnitEmote.h"
#include "heroes/map/HeroUnitParts.h"
#include "heroes/map/SuperVillainLevelPrefab.h"
#include "quests/achievements/AchievementManager.h"
#include "shop/VIPData.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/effects/SpriteEffects.h"

#include <algorithm>
#include <cmath>

namespace
{
// The row is the hero's class, the column the gender: class 2 and gender 1 as a super villain give
// "GFX/Heroes/sprite_sheet_elf_female_mage_body_evil". Race plays no part.
std::string BodySheet(const HeroData& hero)
{
    constexpr const char* BODIES[3][2] = {
        { "dwarf_male_melee", "human_female_melee" },
        { "dwarf_male_range", "elf_female_archer" },
        { "human_male_mage", "elf_female_mage" },
    };
    const std::string body = BODIES[static_cast<int>(hero.heroClass)][static_cast<int>(hero.heroGender)];
    return "GFX/Heroes/sprite_sheet_" + body + (hero.isSuperVillain ? "_body_evil" : "_body");
}

// Makes a child object from a prefab and returns its component T, so the prefab must have been
// registered with T.
template <class T>
T* CreatePart(const char* prefab, SceneObject* parent, Vector3 place = {})
{
    SceneObject* object = PrefabFactory::Create(prefab, parent);
    object->SetPosition(place);
    return object->Get<T>();
}
}

// --- The sheets ---

void WalkingSheet::Load(const std::string& path)
{
    frames = Engine::Get().sprites.FindAll(path);
}

int WalkingSheet::StepAt(double animationTimer)
{
    // Two strides with the standing frame between them, so three frames make a cycle of four
    // steps.
    constexpr int STEPS[] = { 0, 1, 0, 2 };
    return STEPS[static_cast<int>(animationTimer / STEP_TIME) % 4];
}

const Sprite* WalkingSheet::At(int step, Direction direction) const
{
    // The sheet holds three frames per direction in a row: step 2 in direction 3 is frame 11. A
    // sheet that is too short gives null instead of reading past its end.
    const size_t frame = step + 3 * direction;
    return frame < frames.size() ? frames[frame] : nullptr;
}

// --- Making one ---

HeroUnit::HeroUnit() = default;
HeroUnit::~HeroUnit() = default;

void HeroUnit::SetHero(HeroData* hero)
{
    // Data and unit point to each other, and the NPC side is cleared: OnStep and Move take a unit
    // to have one of the two.
    hero->unit = this;
    heroData = hero;
    npcData = nullptr;
    if (hero->isSuperVillain)
    {
        heroShine = CreatePart<ShinyFX>(PrefabFactory::SHINY_FX, sceneObject, { 0.0f, 60.0f, 0.2f });
        heroShine->Create(3.1f, 0.5f, BLACK);
        heroShine->SetScaleSpeed(1.5f);
        heroShine->SetBaseScale(0.5f);
        heroLevel = CreatePart<SuperVillainLevelPrefab>(PrefabFactory::SUPER_VILLAIN_LEVEL_PREFAB, sceneObject,
                                                        { 0.0f, 220.0f, -0.2f });
        heroLevel->Create(hero->level, false);
        heroLevel->superVillain = hero;
        // The badge starts at nothing; UpdateLevelBadge lets it grow.
        heroLevel->sceneObject->SetScale(0.0f);
    }
    // The speed must be set before SetRenderer, which takes it over as the maximum.
    movementSpeed = HeroMovementSpeed();
    SetRenderer(BodySheet(*hero));
}

void HeroUnit::SetNpc(NpcData* npc)
{
    npc->unit = this;
    npcData = npc;
    heroData = nullptr;
    if (npc->npcStyle == NPCStyle::THIEF)
    {
        movementSpeed = 120.0f;
        SetRenderer("GFX/Heroes/sprite_sheet_thief_body");
        return;
    }
    // A small random extra keeps several of them from walking in step.
    movementSpeed = 105.0f + Game().decorationRandom.Range(0, 10);
    SetRenderer("GFX/Heroes/sprite_sheet_kitten_walk");
    // Moves the picture down only; y itself and the depth order stay as they are.
    offsetY = -8.0f;
}

void HeroUnit::SetRenderer(const std::string& sheetPath)
{
    sheet.Load(sheetPath);
    renderer = sceneObject->Get<SpriteRenderer>();
    renderer->SetSprite(sheet.At(0, SOUTH));
    // Kept for the emote, which is placed at this height above the unit.
    height = renderer->NativeHeight();
    maxMovementSpeed = movementSpeed;
    movementSpeedDelay = 0.0f;
}

void HeroUnit::SetKittenSheet(bool grey)
{
    // Only the frames are exchanged. The next step shows them, so no sprite is set here.
    if (npcData && npcData->npcStyle == NPCStyle::CAT_BABY)
        sheet.Load(grey ? "GFX/Heroes/sprite_sheet_kitten_grey_walk" : "GFX/Heroes/sprite_sheet_kitten_walk");
}

void HeroUnit::AddHeadToHero()
{
    heroHead = CreatePart<HeroUnitHead>(PrefabFactory::HERO_OBJECT_HEAD, sceneObject);
    heroHead->CreateHead(this);
}

void HeroUnit::AddWeaponToHero()
{
    heroWeapon = CreatePart<HeroUnitWeapon>(PrefabFactory::HERO_OBJECT_WEAPON, sceneObject);
    heroWeapon->CreateWeapon(this);
}

void HeroUnit::Dispose()
{
    sceneObject->Destroy(); // with all its parts
}

// --- Place and speed ---

void HeroUnit::SetPosition(float newX, float newY)
{
    x = newX;
    y = newY;
    PlaceObject();
}

void HeroUnit::PlaceObject()
{
    const int id = heroData ? heroData->uniqueID : 0;
    // Depth is taken from y without the offset, so shifting a picture does not change who stands
    // in front. NPCs pass 0 as id.
    sceneObject->SetPosition(x, y + offsetY, CityMapManager::GetObjectZOrder(y, id));
}

void HeroUnit::ForceDirection(Direction value)
{
    // Indexed by direction, in tiles: 0 lowers y, 1 raises it, 2 raises x, 3 lowers it. Move
    // relies on the same numbering.
    constexpr Vector2 WAYS[] = { { 0.0f, -3.0f }, { 0.0f, 3.0f }, { 3.0f, 0.0f }, { -3.0f, 0.0f } };
    if (!heroData)
        return;
    const Vector2 pushed = heroData->nextWayPoint + WAYS[value];
    // The push is three tiles but stays within the given bounds: from x = 12 in direction 2 it
    // ends at 13, not 15.
    heroData->SetNextWaypoint(std::clamp(pushed.x, 1.0f, 13.0f), std::clamp(pushed.y, 6.0f, 18.0f));
    direction = value;
}

float HeroUnit::HeroMovementSpeed()
{
    constexpr int USUAL = 150;
    const int bonus = Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_HERO_MOVEMENT_SPEED);
    const bool improvedHeroes = Game().playerData->HasVIPReward(VIPReward::IMPROVED_HERO);
    // Whole numbers throughout: a bonus of 5 percent gives 5 * 150 / 100 = 7, so 157, or 197 with
    // the VIP reward.
    return static_cast<float>(USUAL + bonus * USUAL / 100 + (improvedHeroes ? 40 : 0));
}

void HeroUnit::UpdateHeroMovementSpeed()
{
    maxMovementSpeed = HeroMovementSpeed();
    // A slowed hero keeps the slow speed for now; UpdateSlowDown restores the new maximum when the
    // delay is over.
    if (!IsSlowedDown())
        movementSpeed = maxMovementSpeed;
}

void HeroUnit::SlowDown(float factor, float seconds)
{
    // Reckoned from the maximum, so repeated calls do not multiply. The last call sets both the
    // factor and the time.
    movementSpeed = maxMovementSpeed * factor;
    movementSpeedDelay = seconds;
}

// --- Looks ---

void HeroUnit::SetVisible(bool value)
{
    visible = value;
    ShowParts();
    if (heroEmote)
        heroEmote->SetVisible(value);
    if (value)
        return;
    for (const Link<GoldFX>& effect : goldFXList)
        if (effect)
        {
            // Running coins are ended and released for reuse, so none are left in the air when the
            // unit is hidden.
            effect->animationDone = effect->markedAsUnused = true;
            effect->sceneObject->SetActive(false);
        }
}

void HeroUnit::ShowParts()
{
    // Both flags must agree: a unit faded out at a door stays hidden even if SetVisible(true) is
    // called, and the other way round.
    const bool shown = visible && visualHero;
    renderer->enabled = shown;
    if (heroHead)
        heroHead->SetVisible(shown);
    if (heroWeapon)
        heroWeapon->SetVisible(shown);
    if (heroShine)
        heroShine->SetVisible(shown);
    if (heroLevel)
        heroLevel->SetVisible(shown);
}

void HeroUnit::SetOpacity(float alpha)
{
    // At zero the parts are switched off altogether; any higher value brings them back if the unit
    // is visible.
    visualHero = alpha > 0.0f;
    ShowParts();
    renderer->color.a = alpha;
    if (heroHead)
        heroHead->SetOpacity(alpha);
    if (heroWeapon)
        heroWeapon->SetOpacity(alpha);
    if (heroShine)
        heroShine->SetOpacity(alpha);
    if (heroEmote)
        heroEmote->SetOpacity(alpha);
}

void HeroUnit::SetTint(Color tint)
{
    // Keeps the current alpha, which belongs to SetOpacity and the door fades.
    renderer->color = tint.WithAlpha(renderer->color.a);
}

void HeroUnit::SetSeasonHead(bool on)
{
    if (!heroHead || !heroData)
        return;
    // The flag is stored first, because the head is refreshed right after.
    heroData->seasonHead = on;
    heroHead->UpdateHeadSprite(true);
}

void HeroUnit::RemoveEmote()
{
    if (heroEmote)
        heroEmote->ForceRemove();
}

// --- Each step ---

void HeroUnit::OnStep(float seconds)
{
    if (Game().IsPaused() || (!heroData && !npcData))
        return;
    const Ref<HeroData> hero = heroData.Get(); // may leave the city in this step
    if (hero)
    {
        // The emote's time stands still while the hero is inside.
        if (!hero->inBuilding)
            hero->emoteDuration -= seconds;
        ShowQueuedEmote();
    }
    UpdateSlowDown(seconds);
    // A reference into the data, so the pause counts down there and not in a copy.
    float& pause = hero ? hero->pauseMovement : npcData->pauseMovement;
    if (pause > 0.0f)
    {
        pause -= seconds;
        // Whoever pauses stands still and faces south. The door timers wait too, as they run in
        // Animate.
        renderer->SetSprite(sheet.At(0, SOUTH));
    }
    else
    {
        Animate(seconds);
        Move(seconds);
    }
    // The local Ref may outlast heroData if the hero left in Move; UpdateLevelBadge checks
    // heroData itself.
    if (hero)
        UpdateLevelBadge(seconds);
    ReleaseCoins();
    for (const Link<GoldFX>& effect : goldFXList)
        if (effect && effect->animationDone)
            effect->markedAsUnused = true;
}

void HeroUnit::ShowQueuedEmote()
{
    constexpr float FIRST_DURATION = 11.0f;
    HeroData& hero = *heroData;
    // One emote at a time, and none during the fade at a door, except in the last quarter second
    // of coming out. Until then it stays queued.
    if (heroEmote || hero.queuedEmote == Emote::NONE || hero.enterBuildingTimer > 0.0f ||
        hero.leaveBuildingTimer > 0.25f)
        return;
    heroEmote = CreatePart<HeroUnitEmote>(PrefabFactory::HERO_OBJECT_EMOTE, sceneObject, { 0.0f, height, 0.0f });
    heroEmote->sceneObject->SetScale(hero.heroRace == HeroRace::DWARF ? 1.1f : 1.0f);
    heroEmote->CreateEmote(hero.queuedEmote, hero.queuedEmotePosivite, this);
    if (!hero.firstEmoteDone)
        heroEmote->SetMaxDuration(FIRST_DURATION);
    hero.firstEmoteDone = true;
    hero.emoteDuration = heroEmote->GetDuration();
    // Emptied only now that the emote is shown, so the same one does not appear again.
    hero.queuedEmote = Emote::NONE;
}

void HeroUnit::UpdateSlowDown(float seconds)
{
    if (movementSpeedDelay <= 0.0f)
        return;
    movementSpeedDelay -= seconds;
    if (movementSpeedDelay <= 0.0f)
        movementSpeed = maxMovementSpeed;
}

/// Shows the right step, and fades at doors: in with the back turned, out facing the street.
void HeroUnit::Animate(float seconds)
{
    // Slowed walkers also step more slowly: at half speed the timer runs at half pace.
    animationTimer += seconds * movementSpeed / maxMovementSpeed;
    int step = WalkingSheet::StepAt(animationTimer);
    HeroData* hero = heroData;
    if (hero && hero->enterBuildingTimer > 0.0f)
    {
        hero->enterBuildingTimer = std::max(hero->enterBuildingTimer - seconds, 0.0f);
        // Runs from 1 down to 0 as the timer ends, and leaves the hero hidden while inside.
        SetOpacity(hero->enterBuildingTimer / ENTER_BUILDING_TIME);
        direction = NORTH;
        step = 0;
    }
    else if (hero && hero->leaveBuildingTimer > 0.0f)
    {
        hero->leaveBuildingTimer = std::max(hero->leaveBuildingTimer - seconds, 0.0f);
        // The reverse: the hero appears as the timer runs out.
        SetOpacity(1.0f - hero->leaveBuildingTimer / ENTER_BUILDING_TIME);
        direction = SOUTH;
        step = 0;
    }
    else if (hero && !hero->inBuilding && renderer->color.a < 1.0f)
        SetOpacity(1.0f); // a load found no building that the hero is in
    renderer->SetSprite(sheet.At(step, direction));
}

void HeroUnit::Move(float seconds)
{
    // No walking inside a building or during the fade, so the hero stays at the door.
    if (heroData &&
        (heroData->inBuilding || heroData->enterBuildingTimer > 0.0f || heroData->leaveBuildingTimer > 0.0f))
        return;
    const float way = seconds * movementSpeed;
    // Whoever turns at a waypoint walks on in the same step if the new direction is still to come.
    for (int tried = 0; tried < 4; ++tried)
    {
        // The direction may change within the loop. A turn from 0 to 2 is walked in the same step;
        // a turn from 2 to 0 waits for the next one.
        if (tried != direction)
            continue;
        const Vector2 waypoint = heroData ? heroData->nextWayPoint : npcData->nextWayPoint;
        const bool vertical = tried < 2, rising = tried == 1 || tried == 2;
        // Waypoints are tiles and the unit aims at their centre: tile 4 lies at 4.5 times
        // TILESIZE.
        const float target = ((vertical ? waypoint.y : waypoint.x) + 0.5f) * CityMapManager::TILESIZE;
        float& place = vertical ? y : x;
        if (rising ? place < target : place > target)
        {
            // Stops at the target instead of overshooting, however long the step was.
            place = rising ? std::min(place + way, target) : std::max(place - way, target);
            continue;
        }
        place = target;
        HeroManager& heroes = *Game().heroManager;
        heroes.UpdateWaypoint(heroData, npcData);
        // The new waypoint may have ended the visit and unbound the unit, so nothing below may
        // touch the data.
        if (!heroData && !npcData)
            return;
        if (heroData && heroData->inBuilding)
            break;
    }
    if (npcData)
        npcData->lastActionTime += seconds;
    PlaceObject();
}

void HeroUnit::UpdateLevelBadge(float seconds)
{
    constexpr float SPEED = 3.0f;
    if (!heroLevel || !heroData)
        return;
    const bool hidden = heroEmote || heroData->inBuilding;
    // Grows or shrinks fully in a third of a second, making room for an emote and vanishing
    // indoors.
    levelScale = std::clamp(levelScale + (hidden ? -SPEED : SPEED) * seconds, 0.0f, 1.0f);
    heroLevel->sceneObject->SetPosition(0.0f, 200.0f, -0.2f);
    heroLevel->sceneObject->SetScale(LEVEL_DEFAULT_SCALE * levelScale);
}

// --- Coins and hearts ---

void HeroUnit::ReleaseCoins()
{
    if (targetFx <= 0)
        return;
    // A large payment is spread over several steps: 25 releases 3, then 22 another 3, and never
    // more than 10 at once. The rest cannot fall below zero.
    const int amount = std::min(targetFx / 10 + 1, 10);
    targetFx -= amount;
    // On other tabs the amount is still used up, so no coins pile up for the return.
    if (Game().IsCityTabActive())
        CreateFX(amount, HeroUnitFx::FX_GOLD);
}

GoldFX* HeroUnit::TakeEffect(HeroUnitFx kind)
{
    // A spent effect is used again before a new one is made, which keeps the list short.
    for (const Link<GoldFX>& effect : goldFXList)
        if (effect && effect->markedAsUnused)
            return effect;
    GoldFX* effect = CreatePart<GoldFX>(PrefabFactory::GOLD_FX, sceneObject);
    if (kind == HeroUnitFx::FX_LOVE)
        effect->CreateLove();
    else
        effect->CreateGold();
    goldFXList.push_back(effect);
    return effect;
}

void HeroUnit::CreateFX(int value, HeroUnitFx kind)
{
    constexpr int PER_EFFECT = 5, WIDEST = 30;
    // Values gather until they reach five: a count of 12 gives two effects and leaves 2 for the
    // next call.
    for (fxCreationCount += value; fxCreationCount >= PER_EFFECT; fxCreationCount -= PER_EFFECT)
    {
        GoldFX* effect = TakeEffect(kind);
        float place = 0.0f;
        if (kind == HeroUnitFx::FX_LOVE)
            effect->SetupForLove();
        else
        {
            const int spread = 4 * fxCreationCount + 20;
            // The more is still to come, the wider the spread: 12 draws from -68 to 68, 7 from -48
            // to 48. The start is kept within 30 of the middle and the rest goes to the effect: 50
            // becomes 30 and 20.
            const int drawn = Game().decorationRandom.Range(-spread, spread), kept = std::clamp(drawn, -WIDEST, WIDEST);
            effect->SetupForCityMap(static_cast<float>(drawn - kept));
            place = static_cast<float>(kept);
        }
        effect->sceneObject->SetPosition(place, 40.0f, -0.1f);
        effect->sceneObject->SetScale(0.05f);
    }
}

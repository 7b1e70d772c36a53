/*
 * Dresses a walking figure with a head and a weapon, each a component of its own that follows the
 * HeroUnit it was created for. CreateHead and CreateWeapon pick the sheet from the hero's race,
 * class and looks, or the thief's for other visitors. From then on each OnStep reads the unit's
 * direction and pause and chooses the picture; a figure that stands still faces south.
 */
#include "heroes/map/HeroUnitParts.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"

#include <cmath>

namespace
{
bool StandsStill(const HeroUnit& unit)
{
    // The pause comes from whichever data is set; a unit with neither counts as walking.
    return (unit.heroData ? unit.heroData->pauseMovement : unit.npcData ? unit.npcData->pauseMovement : 0.0f) > 0.0f;
}

/// Mages, elf archers and dwarf archers have theirs behind the first five of their people.
std::string HeadSheet(const HeroData& hero)
{
    constexpr const char* HEADS[] = { "human", "elf", "dwarf" };
    // Sheets count from 1, so variation 0 is head1 for most, but head6 for an elf mage or a dwarf
    // archer.
    const bool second = hero.heroRace == HeroRace::ELF     ? hero.heroClass == HeroClass::MAGE
                        : hero.heroRace == HeroRace::DWARF ? hero.heroClass == HeroClass::ARCHER
                                                           : false;
    return std::string("GFX/Heroes/sprite_sheet_") + HEADS[static_cast<int>(hero.heroRace)] +
           (hero.heroGender == HeroGender::FEMALE ? "_female_head" : "_male_head") +
           std::to_string(hero.visualVariation + (second ? 6 : 1));
}

std::string WeaponSheet(const HeroUnit& unit)
{
    constexpr const char* WEAPONS[3][3] = {
        // by class and race: human, elf, dwarf
        { "sword", "sword", "axe" },
        { "crossbow", "bow", "crossbow" },
        { "wand1", "wand2", "wand1" },
    };
    const HeroData* hero = unit.heroData;
    return std::string("GFX/Heroes/sprite_sheet_weapon_") +
           (hero ? WEAPONS[static_cast<int>(hero->heroClass)][static_cast<int>(hero->heroRace)] : "thief");
}
}

// --- Head ---

void HeroUnitHead::CreateHead(HeroUnit* unit)
{
    parent = unit;
    renderer = sceneObject->Get<SpriteRenderer>();
    // No redraw yet: direction is set just below, and ShowFrame then draws the first picture for
    // heroes and visitors alike.
    if (unit->heroData)
        UpdateHeadSprite(false);
    else
        frames = Engine::Get().sprites.FindAll("GFX/Heroes/sprite_sheet_thief_head1");
    direction = SOUTH;
    ShowFrame();
    sceneObject->SetPosition(0.0f, 0.0f, -0.0001f);
}

void HeroUnitHead::ShowFrame()
{
    // A sheet with too few pictures leaves the previous sprite in place instead of reading past
    // the end.
    if (direction < static_cast<int>(frames.size()))
        renderer->SetSprite(frames[direction]);
}

void HeroUnitHead::UpdateHeadSprite(bool rerenderHead)
{
    // Works for heroes only; the hero data is dereferenced unchecked.
    HeroData& hero = *parent->heroData;
    const PlayerData& player = *Game().playerData;
    // Written back to the hero, so a season head is lost for good once neither season is on, and
    // has to be granted anew next time. Halloween wins if both are on.
    hero.seasonHead = hero.seasonHead && (player.IsHalloweenSeason() || player.IsWinterSeason());
    const std::string sheet = !hero.seasonHead             ? HeadSheet(hero)
                              : player.IsHalloweenSeason() ? "GFX/Heroes/sprite_sheet_pumpkin_head1"
                                                           : "GFX/Heroes/sprite_sheet_snowman_head1";
    frames = Engine::Get().sprites.FindAll(sheet);
    if (rerenderHead)
        ShowFrame();
}

void HeroUnitHead::SetVisible(bool visible)
{
    renderer->enabled = visible;
}

void HeroUnitHead::SetOpacity(float alpha)
{
    renderer->color.a = alpha;
}

void HeroUnitHead::OnStep(float seconds)
{
    if (Game().IsPaused() || !parent)
        return;
    Direction wanted = SOUTH;
    if (!StandsStill(*parent))
    {
        bobTimer += seconds;
        // The head moves 3 units up and down, about 2.4 times a second. While the figure stands,
        // the timer rests too, and the bobbing goes on from the same height without a jump.
        sceneObject->SetPosition(0.0f, -3.0f * std::sin(15.0f * bobTimer), -0.0001f);
        wanted = parent->GetDirection();
    }
    if (wanted == direction)
        return;
    direction = wanted;
    ShowFrame();
}

// --- Weapon ---

void HeroUnitWeapon::CreateWeapon(HeroUnit* unit)
{
    parent = unit;
    renderer = sceneObject->Get<SpriteRenderer>();
    sheet.Load(WeaponSheet(*unit));
    renderer->SetSprite(sheet.At(0, SOUTH));
    sceneObject->SetPosition(0.0f, 0.0f, -0.00015f);
}

void HeroUnitWeapon::SetVisible(bool visible)
{
    renderer->enabled = visible;
}

void HeroUnitWeapon::SetOpacity(float alpha)
{
    renderer->color.a = alpha;
}

void HeroUnitWeapon::OnStep(float)
{
    if (Game().IsPaused() || !parent)
        return;
    constexpr float IN_FRONT = -0.0015f, BEHIND = 0.001f;
    const HeroData* hero = parent->heroData;
    const bool stands = StandsStill(*parent);
    const Direction direction = stands ? SOUTH : parent->GetDirection();
    // The figure is held at a door while one of these timers runs, so the weapon keeps to step 0.
    const bool atDoor = hero && (hero->enterBuildingTimer > 0.0f || hero->leaveBuildingTimer > 0.0f);
    // Uses the unit's own timer rather than one kept here; a second clock could drift away from
    // the body's steps.
    const int step = stands || atDoor ? 0 : WalkingSheet::StepAt(parent->animationTimer);
    // Smaller z is nearer to the viewer. The head lies at -0.0001, so the weapon covers it at
    // -0.0015 and vanishes behind body and head at 0.001.
    sceneObject->SetPosition(0.0f, 0.0f, direction == NORTH || direction == EAST ? BEHIND : IN_FRONT);
    renderer->SetSprite(sheet.At(step, direction));
}

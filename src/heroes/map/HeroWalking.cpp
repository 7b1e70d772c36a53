/*
 * Steers heroes and other visitors through the streets, one crossing at a time. UpdateWaypoint
 * measures how far the walker is from its target; on arrival DestinationReached decides what
 * follows, often through FindDestination, and then a Wayfinder picks the next waypoint in a
 * straight line. A walker may have an intermediate target, the pre-destination, which is used up
 * before the real destination counts. No whole route is stored: each call decides afresh from the
 * place and target of that moment.
 */
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/HeroUnitEmote.h"
#include "quests/QuestManager.h"

#include <algorithm>
#include <cmath>
#include <optional>

using Map = CityMapManager;

namespace
{
// A snapshot for one decision: place and target are copies, so it must be built after arrival has
// been dealt with. The search methods return nothing if the street ends before a crossing or the
// target.
struct Wayfinder
{
    const HeroManager& heroes;
    Vector2 place, target; // in tiles
    bool goesStraightToExit;

    int Column() const { return static_cast<int>(place.x); }
    int Row() const { return static_cast<int>(place.y); }

    bool IsCloser(Direction direction) const
    {
        const Vector2 way = target - place;
        // Indexed by Direction, in the order south, north, east, west. With the target 3 tiles
        // right and 2 down, south gives 2 and east 3, while north and west are negative.
        const float ahead[] = { -way.y, way.y, way.x, -way.x };
        return ahead[direction] > 0.0f;
    }

    /// Up or down the column to the next crossing.
    std::optional<Vector2> AlongColumn(int step) const
    {
        const int column = Column();
        if (place.x < 0.0f || place.x > heroes.mapSizeX - 1)
            return std::nullopt;
        for (int row = Row() + step; row >= 0 && row < heroes.mapSizeY; row += step)
        {
            // Tested before the street, so a target may lie on a tile that isn't one.
            if (place.x == target.x && row == target.y)
                return target;
            if (!heroes.IsStreet(column, row))
                return std::nullopt;
            // One side street is enough to stop here, since the walker may have to turn off. The
            // edge tests keep the lookup inside the map.
            if ((place.x > 0.0f && heroes.IsStreet(column - 1, row)) ||
                (place.x < heroes.mapSizeX - 1 && heroes.IsStreet(column + 1, row)))
                return Vector2{ place.x, static_cast<float>(row) };
        }
        return std::nullopt;
    }

    /// Doors lie between two tiles, so a target counts as soon as the walk passes it.
    bool PassesTarget(int column, int step) const
    {
        if (place.y != target.y)
            return false;
        // With a door at 7.5, a walk east finds it at column 8 (7 < 7.5 <= 8) and a walk west at
        // column 7 (7 <= 7.5 < 8).
        return step > 0 ? column - 1 < target.x && target.x <= column : column <= target.x && target.x < column + 1;
    }

    std::optional<Vector2> AlongRow(int step) const
    {
        const int row = Row();
        if (place.y < 0.0f || place.y > heroes.mapSizeY - 1)
            return std::nullopt;
        // The exit lies beyond the last column, where the loop below can't get to, so this skips
        // the search and the street tests.
        if (step > 0 && goesStraightToExit)
            return target;
        for (int column = Column() + step; column >= 0 && column < heroes.mapSizeX; column += step)
        {
            if (PassesTarget(column, step))
                return target;
            if (!heroes.IsStreet(column, row))
                return std::nullopt;
            if ((place.y > 0.0f && heroes.IsStreet(column, row - 1)) ||
                (place.y < heroes.mapSizeY - 1 && heroes.IsStreet(column, row + 1)))
                return Vector2{ static_cast<float>(column), place.y };
        }
        return std::nullopt;
    }

    std::optional<Vector2> Along(Direction direction) const
    {
        return IsVertical(direction) ? AlongColumn(direction == SOUTH ? -1 : 1) : AlongRow(direction == EAST ? 1 : -1);
    }

    Direction FirstDirection() const
    {
        if (goesStraightToExit)
            return EAST;
        const float dx = std::fabs(place.x - target.x), dy = std::fabs(place.y - target.y);
        // Starts with the axis on which more is left to go. The caller tries the four values in
        // turn from there: south, north, east, west, or east, west, south, north.
        return dx < dy ? SOUTH : dx > dy ? EAST : static_cast<Direction>(Game().random.Range(0, 4));
    }
};

Emote WantedIn(const BuildingData& building, const HeroData* hero)
{
    switch (building.bType)
    {
    case BuildingType::POTION_SHOP:
        return HeroManager::GetPotionShopEmote(hero);
    case BuildingType::ARMOR_SMITH:
        return HeroManager::GetArmorEmote(hero);
    case BuildingType::TAVERN:
        return HeroManager::GetTavernEmote(hero);
    case BuildingType::MAGIC_SHOP:
        return HeroManager::GetMagicEmote(hero);
    case BuildingType::WEAPON_SMITH:
        return HeroManager::GetWeaponEmote(hero);
    case BuildingType::TRAINER:
        return HeroManager::GetTrainingEmote(hero);
    case BuildingType::TEMPLE:
        return HeroManager::GetTempleEmote(hero);
    default:
        return building.IsDungeon() ? Emote::NEED_FIGHT : Emote::NONE;
    }
}

void GoToExit(HeroData& hero, int mapSizeX)
{
    hero.leaveCity = true;
    hero.destinationBuilding = nullptr;
    // Leaving takes two legs: first to the avenue on the entrance row, then east along that row
    // and off the map.
    hero.hasPreDestinationPosition = true;
    hero.preDestinationPosition = { Map::AVENUE_X, Map::HERO_ENTER_Y };
    hero.SetDestinationPosition(mapSizeX + 1, Map::HERO_ENTER_Y);
}

void GoToBuilding(HeroData& hero, BuildingData& building)
{
    // The door is on the row below the building, half a tile left of its position: a building at
    // 8, 5 has its door at 7.5, 4.
    const int x = static_cast<int>(building.positionX), doorRow = static_cast<int>(building.positionY) - 1;
    hero.destinationBuilding = &building;
    hero.SetDestinationPosition(x - 0.5f, doorRow);
    // On these two rows the walker goes by way of the avenue first, unless the building stands at
    // the avenue itself.
    if (x != Map::AVENUE_X && (doorRow == Map::HERO_DUNGEON_Y || doorRow == Map::HERO_ENTER_Y))
    {
        hero.hasPreDestinationPosition = true;
        hero.preDestinationPosition = { Map::AVENUE_X, static_cast<float>(doorRow) };
    }
    if (const Emote emote = WantedIn(building, &hero); emote != Emote::NONE)
        hero.RequestEmote(emote, true);
}

/// A crossing somewhere in the city, so many tiles away from its left, right and upper edge.
std::optional<Vector2> FindCrossing(const HeroManager& heroes, int inset)
{
    // Random picks may keep missing, or the city may have no crossing; the limit makes sure that
    // the search ends.
    constexpr int TRIES = 1000;
    auto isStreet = [&](int x, int y) { return heroes.IsStreet(x, y); };
    for (int i = 0; i < TRIES; ++i)
    {
        const int x = Game().random.Range(Map::BORDER_LEFT + inset, heroes.mapSizeX - inset - Map::BORDER_RIGHT);
        const int y =
            Game().random.Range(Map::BORDER_BOTTOM + 3, Map::BORDER_BOTTOM + Map::CITY_MAIN_FIELD_HEIGHT - inset + 4);
        // A street tile with a neighbour along the row and one along the column, so a plain bend
        // counts as well.
        if (isStreet(x, y) && (isStreet(x - 1, y) || isStreet(x + 1, y)) && (isStreet(x, y - 1) || isStreet(x, y + 1)))
            return Vector2{ static_cast<float>(x), static_cast<float>(y) };
    }
    return std::nullopt;
}

template <class Walker>
Vector2 TargetOf(const Walker& walker)
{
    return walker.hasPreDestinationPosition ? walker.preDestinationPosition : walker.destinationPosition;
}

bool IsInside(const HeroData& hero)
{
    return hero.inBuilding;
}

bool IsInside(const NpcData&)
{
    return false;
}

// The flag leaving is a reference on purpose: DestinationReached may set leaveCity during this
// call, and the Wayfinder below has to see the new value.
template <class Walker>
void FindWaypoint(HeroManager& heroes, Walker* walker, const bool& leaving)
{
    HeroUnit* unit = walker->unit;
    if (!unit)
        return;
    const float tile = static_cast<float>(heroes.tileSize), half = tile * 0.5f;
    // Half a tile is taken off so that the middle of a tile gives a whole number: with tiles of
    // 100, position 250 is column 2.
    const Vector2 place{ (unit->GetPositionX() - half) / tile, (unit->GetPositionY() - half) / tile };
    const Vector2 distance = place - TargetOf(*walker);
    // The distance is squared, so arrival counts from about 0.32 tiles away.
    if (distance.x * distance.x + distance.y * distance.y < 0.1f)
    {
        heroes.DestinationReached(walker);
        // Arrival may have taken the unit away or put the hero into a building; neither needs a
        // waypoint.
        if (!walker->unit || IsInside(*walker))
            return;
    }

    // The target is read again, because arrival may have replaced it.
    const Wayfinder way{ heroes, place, TargetOf(*walker), leaving && static_cast<int>(place.y) == Map::HERO_ENTER_Y };
    // The first round takes only directions that bring the target closer; the second allows
    // detours, so that a walker gets out of a dead end. If both fail, the old waypoint stays.
    for (const bool onlyCloser : { true, false })
    {
        const Direction first = way.FirstDirection();
        for (int i = 0; i < 4; ++i)
        {
            const Direction direction = static_cast<Direction>((first + i) % 4);
            if (onlyCloser && !way.IsCloser(direction))
                continue;
            if (const std::optional<Vector2> waypoint = way.Along(direction))
            {
                walker->nextWayPoint = *waypoint;
                unit->SetDirection(direction);
                return;
            }
        }
    }
}
} // namespace

// --- Where to ---

void HeroManager::FindDestination(HeroData* hero)
{
    hero->UpdateNeedsByGoldCheck();
    // Must be cleared before a new choice, or a leftover intermediate target would be walked to
    // first; GoToExit and GoToBuilding set it again where needed.
    hero->hasPreDestinationPosition = false;
    // A due departure goes before any building the hero might still want.
    if (hero->requestLeaveCity && hero->requestLeaveCityCountdown <= 0.0f)
        return GoToExit(*hero, mapSizeX);
    if (BuildingData* building = Game().buildingManager->FindBuildingForHero(hero))
        return GoToBuilding(*hero, *building);
    hero->destinationBuilding = nullptr;
    // Without a crossing the old destination stays, and the next arrival tries again.
    if (const std::optional<Vector2> crossing = FindCrossing(*this, 0))
        hero->destinationPosition = *crossing;
}

void HeroManager::FindDestination(NpcData* npc)
{
    // Thieves keep three tiles further in from the edges.
    if (const std::optional<Vector2> crossing = FindCrossing(*this, npc->npcStyle == NPCStyle::THIEF ? 3 : 0))
        npc->destinationPosition = *crossing;
}

// --- Arriving ---

void HeroManager::DestinationReached(HeroData* hero)
{
    if (hero->hasPreDestinationPosition)
    {
        // Clearing the flag is enough to start the second leg, since TargetOf then returns the
        // real destination.
        hero->hasPreDestinationPosition = false;
        if (!hero->leaveCity)
            return;
        if (HeroUnitEmote* emote = hero->unit ? hero->unit->GetEmote() : nullptr)
            emote->SetLifeTime(4.0f);
        CheckLeaveVillageCondition(hero);
        return;
    }
    // A building may have been closed or stored while the hero was on its way; then the last
    // branch looks for something else.
    if (BuildingData* building = hero->destinationBuilding; building && !building->isClosed && !building->isStored)
        building->CustomerArrived(hero);
    else if (hero->leaveCity && !building)
        LeaveCity(hero);
    else
        FindDestination(hero);
}

void HeroManager::DestinationReached(NpcData* npc)
{
    if (npc->hasPreDestinationPosition)
        npc->hasPreDestinationPosition = false;
    else
        FindDestination(npc);
}

void HeroManager::CheckLeaveVillageCondition(HeroData* hero)
{
    QuestManager* quests = Game().questManager;
    // A hero without any recorded needs counts as happy too. Both events can fire: no failures and
    // 99 gold trigger the two of them.
    if (std::none_of(hero->needFails.begin(), hero->needFails.end(), [](int fails) { return fails > 0; }))
        quests->TriggerLeaveHappyEvent(*hero);
    if (hero->gold < 100)
        quests->TriggerLeavePoorEvent(*hero);
}

// --- The way there: from crossing to crossing ---

void HeroManager::UpdateWaypoint(HeroData* hero)
{
    const Ref<HeroData> kept = hero; // may leave the city on arrival
    FindWaypoint(*this, hero, hero->leaveCity);
}

void HeroManager::UpdateWaypoint(NpcData* npc)
{
    FindWaypoint(*this, npc, false);
}

void HeroManager::UpdateWaypoint(HeroData* hero, NpcData* npc)
{
    // The hero goes first if both are given; with neither, nothing happens.
    if (hero)
        UpdateWaypoint(hero);
    else if (npc)
        UpdateWaypoint(npc);
}

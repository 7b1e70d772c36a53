#pragma once

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "support/LoadedGame.h"

/// A game in which the player finds the way around the map.
struct City : LoadedGame
{
    explicit City(StartOptions options = {}) : LoadedGame(std::move(options)) {}

    static StartOptions Town(const char* name)
    {
        StartOptions options;
        options.mode = RunMode::HEADLESS;
        options.town = name;
        return options;
    }

    CityMapManager& Map() const { return *Game().cityMapManager; }
    BuildingData& Find(BuildingType type) const { return *Game().buildingManager->GetBuildingByType(type); }

    /// Scrolls there and says where it is on the screen.
    Vector2 LookAt(Vector2 place)
    {
        CityMapManager& map = Map();
        const Vector2 middle{ engine->ScreenWidth() / 2.0f, engine->ScreenHeight() / 2.0f };
        map.cityPosition = middle - place * map.cityScale;
        Steps(1);
        return map.cityPosition + place * map.cityScale;
    }
    /// A place over the door of a building, or so many tiles above it.
    static Vector2 PlaceOf(const BuildingData& building, float tilesAbove)
    {
        return { building.positionX * CityMapManager::TILESIZE,
                 (building.positionY + tilesAbove) * CityMapManager::TILESIZE };
    }
    /// Its menu opens, or for a plot the choice of what to build.
    void Enter(const BuildingData& building)
    {
        Tap(LookAt(PlaceOf(building, 0.5f)));
        Seconds(0.3f);
    }
    /// Taps a place in that object's own units, and lets the answer come.
    void TapOn(const Component& thing, Vector2 place = { 32.0f, 32.0f })
    {
        const Vector3 world = thing.sceneObject->ToWorld({ place.x, place.y, 0.0f });
        Tap({ world.x, world.y });
        Steps(3);
    }
};

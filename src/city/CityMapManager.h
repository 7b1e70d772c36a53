#pragma once

#include "city/BGTile.h"
#include "engine/Scene.h"
#include "ui/toolkit/InputControlManager.h"

#include <array>
#include <vector>

class BuildingData;
class OldGuy;
class Unicorn;
class UnicornFeeder;
enum class BuildingType : int;

/// The map of the city: streets, plots and scenery, the camera over them, and what a touch on them does.
///
/// Everything on the map hangs below the holder, whose position and scale are the camera. Map places are pixels from
/// the lower left corner; whoever walks on a tile stands in its middle.
class CityMapManager : public Component, public InputControlElement
{
public:
    // Depths of the scene; smaller ones lie in front.
    static constexpr float SURFACE_Z = 500.0f, OBJECT_Z = 250.0f, INTRO_Z = 50.0f, MENU_Z = 50.0f, BOTTOM_BAR_Z = 20.0f,
                           MENU_OVERLAY_Z = 17.5f, MENU_OVERLAY_PCARD_Z = 15.0f, TUTORIAL_OVERLAY_Z = 15.0f,
                           MENU_CONFIG_Z = 12.5f, MENU_CONFIRM_Z = 10.0f, HUD_Z = 5.0f;

    // The grid in tiles, from the bottom to the top and from left to right
    static constexpr int TILESIZE = 112; // pixels of the map
    static constexpr int BORDER_LEFT = 1, CITY_MAIN_FIELD_WIDTH = 13, BORDER_RIGHT = 1;
    static constexpr int BORDER_BOTTOM = 3, HERO_ENTER_CITY_HEIGHT = 1, CITY_BORDER_BOTTOM = 2,
                         CITY_MAIN_FIELD_HEIGHT = 13, CITY_BORDER_TOP = 2, DUNGEON_MAIN_FIELD_HEIGHT = 3,
                         DUNGEON_BORDER_HEIGHT = 3, HIDDEN_AREA_FIELD_HEIGHT = 7, BORDER_TOP = 4;
    static constexpr int HERO_ENTER_Y = BORDER_BOTTOM; // the street on which heroes come and go
    static constexpr int CITY_BOTTOM_Y = HERO_ENTER_Y + HERO_ENTER_CITY_HEIGHT + CITY_BORDER_BOTTOM;
    static constexpr int HERO_DUNGEON_Y = CITY_BOTTOM_Y + CITY_MAIN_FIELD_HEIGHT + CITY_BORDER_TOP;
    static constexpr int AVENUE_X = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH / 2; // joins all streets
    /// Where the position of a building can be, both ends included.
    static constexpr int BUILDING_AREA_MIN_X = BORDER_LEFT, BUILDING_AREA_MAX_X = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH,
                         BUILDING_AREA_MIN_Y = BORDER_BOTTOM,
                         BUILDING_AREA_MAX_Y = HERO_DUNGEON_Y + DUNGEON_MAIN_FIELD_HEIGHT + DUNGEON_BORDER_HEIGHT +
                                               HIDDEN_AREA_FIELD_HEIGHT;
    static constexpr int sizeX = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH + BORDER_RIGHT;
    static constexpr int sizeY = BUILDING_AREA_MAX_Y + BORDER_TOP;

    /// A plot of 2 x 2 tiles; its position is the middle of its lower edge, in pixels.
    struct BuildingSlot
    {
        Vector3 position;
        int slotID = 0;
        int width = 0, height = 0;
    };

    Link<SceneObject> cityMapHolder;
    Link<OldGuy> oldGuy;
    Link<Unicorn> unicorn;
    Link<UnicornFeeder> unicornFeeder;
    std::vector<BuildingSlot> buildingSlotList;

    // The camera: where the map's corner lies on the screen, and pixels of the screen for one of the map. The scale
    // glides to its target.
    Vector2 cityPosition;
    float cityScale = 1.0f, targetScale = 1.0f;

    // --- The map: CityMapManager.cpp ---

    void CreateCityNew();
    /// Makes a plot whose lower left tile is x, y, with an empty building on it.
    BuildingData* CreateBuildingSlot(int x, int y, BuildingType emptyType, int slotID);
    /// The four dungeons that every city begins with.
    void BuildRegBuildings();
    /// The box of unicorn food appears with the first food.
    void CreateUnicornFeeder();
    /// Ground, scenery and the figures at the entrance; buildings and heroes have owners of their own.
    void SetVisible(bool visible);
    /// The recruiter and the unicorn change with the royal employees at work.
    void UpdateRecruiter();

    /// Both answer false outside the grid.
    bool IsStreet(int x, int y) const;
    bool IsBuilding(int x, int y) const;
    /// The id of the plot at a place of the map, in pixels; 0 for none.
    int GetBuildingSlotIDByPosition(float x, float y) const;
    /// All zero for an unknown id.
    BuildingSlot GetBuildingSlotBySlotID(int slotID) const;
    /// A new object that stands at that place.
    static SceneObject* CreateOnMap(const char* prefab, Vector2 place);
    /// Depth of what stands on the map at that height; of two on one row the id decides.
    static float GetObjectZOrder(float y, int id = 0) { return OBJECT_Z + y * 0.01f + (id % 100) * 0.0001f; }

    // --- The camera: CityMapCamera.cpp ---

    /// Shows what the camera showed on a screen of that size.
    void RestoreView(Vector2 position, float scale, Vector2 screenThen);
    /// The camera glides there for at most two seconds; a position of the holder.
    void SetTutorialCameraPosition(float x, float y);
    /// Scrolls on with that speed, in pixels of the screen for each step.
    void MoveCityPosition(float dx, float dy);
    /// A point of the screen on the map.
    Vector2 ToMap(float x, float y) const;
    void OnStep(float seconds) override;

    // --- Touches: CityMapTouch.cpp ---

    bool OnClick(float x, float y) override;
    bool OnMoveStop(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float dx, float dy, float seconds) override;
    bool OnPinchZoom(float distance, float seconds, float speed) override;
    /// Kittens want to be petted in one go: after too long a pause the player starts anew.
    void CheckOnCatReset();

private:
    Tiles TileAt(int x, int y) const;
    void LayStreets();
    void LayPlots();
    void CreateFigures();

    void SetStartView();
    void MoveCamera(float seconds);
    Vector2 FollowTutorial(float seconds);

    void TapPlot(Vector2 place, float x, float y);
    void TapGold(Vector2 place);
    void TapUnicorn(Vector2 place);
    void TapCat(Vector2 place);

    std::array<std::array<Tiles, sizeY>, sizeX> cityTileGrid = {};
    Link<SceneObject> scenery;

    Vector2 tutorialCameraPosition;
    float followTutorialCameraPosition = 0.0f; // seconds left
    float targetScaleSpeed = 1.0f;
    float scrollSpeedX = 0.0f, scrollSpeedY = 0.0f, totalMoveX = 0.0f, totalMoveY = 0.0f;
};

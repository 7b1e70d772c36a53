#pragma once

#include "engine/Scene.h"

class Unicorn;

/// The map of the city: ground, plots, scenery and who looks at it.
class CityMapManager : public Component
{
public:
    // Depths of the scene; smaller ones lie in front.
    static constexpr float SURFACE_Z = 500.0f, OBJECT_Z = 250.0f, INTRO_Z = 50.0f, MENU_Z = 50.0f, BOTTOM_BAR_Z = 20.0f,
                           MENU_OVERLAY_Z = 17.5f, MENU_OVERLAY_PCARD_Z = 15.0f, TUTORIAL_OVERLAY_Z = 15.0f,
                           MENU_CONFIG_Z = 12.5f, MENU_CONFIRM_Z = 10.0f, HUD_Z = 5.0f;

    // The grid, in tiles: rows and columns from the lower left corner
    static constexpr int TILESIZE = 112; // pixels of the map
    static constexpr int BORDER_LEFT = 1, BORDER_RIGHT = 1, BORDER_BOTTOM = 3;
    static constexpr int CITY_MAIN_FIELD_WIDTH = 13, CITY_MAIN_FIELD_HEIGHT = 13;
    static constexpr int HERO_ENTER_Y = 3, HERO_DUNGEON_Y = 21; // the two long streets
    int sizeX = 15, sizeY = 38;

    /// Everything on the map hangs below it.
    Link<SceneObject> cityMapHolder;

    // What the player looks at
    Vector2 cityPosition;
    float cityScale = 1.0f, targetScale = 1.0f;
    Link<Unicorn> unicorn;

    // Where houses may stand
    static constexpr int BUILDING_AREA_MIN_X = 1, BUILDING_AREA_MAX_X = 14;
    static constexpr int BUILDING_AREA_MIN_Y = 3, BUILDING_AREA_MAX_Y = 34;
    /// One plot of two by two tiles; id 0 is none.
    struct BuildingSlot
    {
        Vector3 position; // pixels of the map
        int slotID = 0;
        int width = 0, height = 0;
    };
    BuildingSlot GetBuildingSlotBySlotID(int id) const;
    /// The plot there, in pixels of the map; 0 for none.
    int GetBuildingSlotIDByPosition(float x, float y) const;

    void CreateCityNew();
    /// The four dungeons that every city begins with.
    void BuildRegBuildings();
    void SetVisible(bool visible);
    void UpdateRecruiter();
    /// The camera goes to that position of the holder.
    void SetTutorialCameraPosition(float x, float y);

    /// False outside the grid.
    bool IsStreet(int x, int y) const;
    /// Depth of what stands on the map at that height; of two on one row the id decides.
    static float GetObjectZOrder(float y, int id = 0) { return OBJECT_Z + y * 0.01f + (id % 100) * 0.0001f; }
};

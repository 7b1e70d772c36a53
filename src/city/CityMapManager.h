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

    // What the player looks at
    Vector2 cityPosition;
    float cityScale = 1.0f, targetScale = 1.0f;
    Link<Unicorn> unicorn;

    void CreateCityNew();
    /// The four dungeons that every city begins with.
    void BuildRegBuildings();
    void SetVisible(bool visible);
    void UpdateRecruiter();
};

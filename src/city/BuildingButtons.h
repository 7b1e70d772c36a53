#pragma once

#include "buildings/SpecialStyle.h"
#include "city/CityMapManager.h"

class Building;

/// The button over a building that fires its special action. It will show what it does and how far it reaches.
class BuildingSpecialActivate : public Component
{
public:
    static constexpr float DEFAULT_SPECIAL_ACTIVATION_RANGE = 3.9f * CityMapManager::TILESIZE;

    void Create(Building*, SpecialStyle, float /*offsetX*/, float /*offsetY*/) {}
    void SetVisible(bool) {}
    void TriggerRemove(bool /*activated*/) {}
};

/// The button over a building that closes or opens it. It will show a padlock for a while.
class BuildingLockActivate : public Component
{
public:
    void Create(Building*) {}
    void SetVisible(bool) {}
    void TriggerRemove(bool /*activated*/) {}
};

#pragma once

#include "engine/Scene.h"

#include <span>

class GameManager;

/// A screen that the game manager opens, and how to get it in the grown town.
struct Screen
{
    const char* name;
    Link<SceneObject> GameManager::*place;
    void (*open)(GameManager&);
};

std::span<const Screen> EveryScreen();

#include "core/Loader.h"

#include "engine/Engine.h"

void StartGame(Engine& engine)
{
    engine.background = Color::FromHex("#1d3b4f");
}

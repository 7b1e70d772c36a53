/*
 * RegisterBuildings has an empty body, so calling it changes nothing.
 */
#include "core/Subsystems.h"

void RegisterBuildings(GameManager&) {}

#include "core/Subsystems.h"

void RegisterHeroes(GameManager&) {}

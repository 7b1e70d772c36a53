#include "core/Subsystems.h"

void RegisterItems(GameManager&) {}

#include "core/Subsystems.h"

void RegisterServices(GameManager&) {}

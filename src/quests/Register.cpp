#include "core/Subsystems.h"

void RegisterQuests(GameManager&) {}

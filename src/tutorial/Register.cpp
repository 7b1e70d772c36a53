#include "core/Subsystems.h"

void RegisterTutorial(GameManager&) {}

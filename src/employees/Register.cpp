#include "core/Subsystems.h"

void RegisterEmployees(GameManager&) {}

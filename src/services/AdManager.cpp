#include "services/AdManager.h"

void AdManager::Init() {}

bool AdManager::HasAdInProgress() const
{
    return false;
}

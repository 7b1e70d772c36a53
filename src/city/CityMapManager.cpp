#include "city/CityMapManager.h"

void CityMapManager::CreateCityNew() {}

void CityMapManager::BuildRegBuildings() {}

void CityMapManager::SetVisible(bool) {}

void CityMapManager::UpdateRecruiter() {}

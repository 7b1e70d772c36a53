#include "city/CityMapManager.h"

CityMapManager::BuildingSlot CityMapManager::GetBuildingSlotBySlotID(int) const
{
    return {};
}

int CityMapManager::GetBuildingSlotIDByPosition(float, float) const
{
    return 0;
}

void CityMapManager::CreateCityNew() {}

void CityMapManager::BuildRegBuildings() {}

void CityMapManager::SetVisible(bool) {}

void CityMapManager::UpdateRecruiter() {}

void CityMapManager::SetTutorialCameraPosition(float, float) {}

bool CityMapManager::IsStreet(int x, int y) const
{
    constexpr int avenue = BORDER_LEFT + CITY_MAIN_FIELD_WIDTH / 2, cityBottom = BORDER_BOTTOM + 3;
    if (x < 0 || x >= sizeX || y < 0 || y >= sizeY)
        return false;
    if (y == HERO_ENTER_Y)
        return true;
    if (y == HERO_DUNGEON_Y)
        return x > BORDER_LEFT && x < sizeX - BORDER_RIGHT - 1;
    if (x == avenue && y > HERO_ENTER_Y && y < HERO_DUNGEON_Y)
        return true;
    const int column = x - BORDER_LEFT, row = y - cityBottom;
    return column >= 0 && column < CITY_MAIN_FIELD_WIDTH && row >= 0 && row < CITY_MAIN_FIELD_HEIGHT &&
           (column % 3 == 0 || row % 3 == 0);
}

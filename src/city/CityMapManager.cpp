/*
 * Builds the city and answers what lies where on it. CreateCityNew sets up the camera holder,
 * fills the tile grid with streets and plots, then adds scenery and the figures at the entrance
 * and registers for touches. The grid says what kind of ground a tile is, while the slot list ties
 * places to plot ids; CreateBuildingSlot writes to both, so they agree. Later calls only look
 * things up, exchange buildings, or refresh and hide what was made here.
 */
#include "city/CityMapManager.h"

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/CityScenery.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "heroes/map/Unicorn.h"

#include <algorithm>

namespace
{
/// Pixels of a place in the row above the entry street, from the left edge of the city field.
Vector2 AtEntrance(float tileX, float tileY)
{
    // For example, 7.5 and 0.5 give (1 + 7.5) * 112 = 952 and (3 + 1 + 0.5) * 112 = 504.
    return { (CityMapManager::BORDER_LEFT + tileX) * CityMapManager::TILESIZE,
             (CityMapManager::HERO_ENTER_Y + 1 + tileY) * CityMapManager::TILESIZE };
}
}

void CityMapManager::CreateCityNew()
{
    sceneObject->SetPosition(0.0f, 0.0f, 0.0f);
    // Must run before the holder is made, because the holder takes its first position and scale
    // from the values set here.
    SetStartView();
    cityMapHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB, sceneObject);
    cityMapHolder->SetName("City");
    cityMapHolder->SetPosition(cityPosition.x, cityPosition.y, 0.0f);
    cityMapHolder->SetScale(cityScale);

    // Streets come before plots: LayStreets writes the whole grid and would wipe out the building
    // tiles that LayPlots enters.
    LayStreets();
    LayPlots();
    scenery = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB, cityMapHolder);
    scenery->SetName("Scenery");
    scenery->Add<CityScenery>().Create();
    CreateFigures();
    Game().buildingManager->UpdateBuildingUnlockStatus();

    const Engine& engine = Engine::Get();
    Game().inputControlManager->Register(this, 0.0f, 0.0f, static_cast<float>(engine.ScreenWidth()),
                                         static_cast<float>(engine.ScreenHeight()),
                                         InputControlManager::CITY_MAP_INPUT_Z);
}

// ---- Streets and plots

void CityMapManager::LayStreets()
{
    constexpr int BLOCK_SIZE = 3; // a street and two tiles of plots
    const auto isStreet = [](int x, int y) {
        if (y == HERO_ENTER_Y)
            return true;
        // The dungeon street stops short of both edges: with 15 columns it covers x from 2 to 12,
        // whereas the entry street runs the whole width.
        if (y == HERO_DUNGEON_Y)
            return x > BORDER_LEFT && x < sizeX - BORDER_LEFT - 1;
        // Inside the main field this column is a street anyway. The rule matters for rows 4, 5, 19
        // and 20, which link the field to the entry street below and the dungeon street above.
        if (x == AVENUE_X && y > HERO_ENTER_Y && y < HERO_DUNGEON_Y)
            return true;
        const int column = x - BORDER_LEFT, row = y - CITY_BOTTOM_Y;
        // Streets fall on x = 1, 4, 7, 10, 13 and y = 6, 9, 12, 15, 18, which leaves squares of 2
        // x 2 tiles between them.
        return column >= 0 && column < CITY_MAIN_FIELD_WIDTH && row >= 0 && row < CITY_MAIN_FIELD_HEIGHT &&
               (column % BLOCK_SIZE == 0 || row % BLOCK_SIZE == 0);
    };
    for (int x = 0; x < sizeX; ++x)
        for (int y = 0; y < sizeY; ++y)
            cityTileGrid[x][y] = isStreet(x, y) ? Tiles::STREET : Tiles::GRASS;
}

void CityMapManager::LayPlots()
{
    struct Plot
    {
        int slotID, x, y; // the lower left tile
        BuildingType emptyType;
        int priority; // free plots are offered by it, the smallest first
    };
    using enum BuildingType;
    // City plots have to fit the squares that LayStreets leaves, such as x = 2 and y = 7 between
    // the streets at 1 and 4, and at 6 and 9. The ids must be unique and not 0, since 0 stands for
    // no plot in GetBuildingSlotIDByPosition.
    constexpr Plot PLOTS[] = {
        { 70, 2, 27, EMPTY_OUTSIDE, 7 },  { 71, 2, 30, EMPTY_OUTSIDE, 12 },  { 72, 5, 27, EMPTY_OUTSIDE, 2 },
        { 73, 5, 30, EMPTY_OUTSIDE, 12 }, { 74, 8, 27, EMPTY_OUTSIDE, 4 },   { 75, 8, 30, EMPTY_OUTSIDE, 10 },
        { 76, 11, 27, EMPTY_OUTSIDE, 8 }, { 77, 11, 30, EMPTY_OUTSIDE, 10 },

        { 50, 2, 22, EMPTY_DUNGEON, 11 }, { 51, 5, 22, EMPTY_DUNGEON, 8 },   { 52, 8, 22, EMPTY_DUNGEON, 1 },
        { 53, 11, 22, EMPTY_DUNGEON, 1 },

        { 10, 2, 7, EMPTY_CITY, 7 },      { 11, 2, 10, EMPTY_CITY, 5 },      { 12, 2, 13, EMPTY_CITY, 5 },
        { 13, 2, 16, EMPTY_CITY, 13 },    { 14, 5, 7, EMPTY_CITY, 7 },       { 15, 5, 10, EMPTY_CITY, 1 },
        { 16, 5, 13, EMPTY_CITY, 3 },     { 17, 5, 16, EMPTY_CITY, 13 },     { 18, 8, 7, EMPTY_CITY, 7 },
        { 19, 8, 10, EMPTY_CITY, 2 },     { 20, 8, 13, EMPTY_CITY, 3 },      { 21, 8, 16, EMPTY_CITY, 13 },
        { 22, 11, 7, EMPTY_CITY, 9 },     { 23, 11, 10, EMPTY_CITY, 9 },     { 24, 11, 13, EMPTY_CITY, 9 },
        { 25, 11, 16, EMPTY_CITY, 13 },
    };
    for (const Plot& plot : PLOTS)
        CreateBuildingSlot(plot.x, plot.y, plot.emptyType, plot.slotID)->SetMinLevel(0, plot.priority);
}

BuildingData* CityMapManager::CreateBuildingSlot(int x, int y, BuildingType emptyType, int slotID)
{
    constexpr int SIZE = 2;
    // The grid is written without a range check, so the whole 2 x 2 square must lie inside it.
    for (int column = x; column < x + SIZE; ++column)
        for (int row = y; row < y + SIZE; ++row)
            cityTileGrid[column][row] = Tiles::BUILDING;
    // One tile to the right of the corner is the middle of the lower edge: plot 10 at tile 2, 7
    // gets pixels 336, 784. The building is created at the same place in tiles, so its position
    // leads back to this slot.
    const Vector3 position{ (x + 1.0f) * TILESIZE, static_cast<float>(y) * TILESIZE, 0.0f };
    buildingSlotList.push_back({ position, slotID, SIZE, SIZE });
    return Game()
        .buildingManager->CreateBuilding(x + 1.0f, static_cast<float>(y), emptyType, slotID, true)
        ->buildingData;
}

void CityMapManager::BuildRegBuildings()
{
    // The row of the dungeon plots, which must have been laid before. The x values are the middles
    // of those plots: 3 belongs to the plot whose left tile is 2.
    constexpr int Y = HERO_DUNGEON_Y + 1;
    constexpr std::pair<int, BuildingType> DUNGEONS[] = {
        { 3, BuildingType::DUNGEON_3 },
        { 6, BuildingType::DUNGEON_1 },
        { 9, BuildingType::DUNGEON_2 },
        { 12, BuildingType::DUNGEON_4 },
    };
    BuildingManager& buildings = *Game().buildingManager;
    for (const auto& [x, type] : DUNGEONS)
    {
        const float pixelX = static_cast<float>(x) * TILESIZE, pixelY = static_cast<float>(Y) * TILESIZE;
        // Whatever stands there, such as the empty building from LayPlots, has to go before the
        // dungeon takes the plot.
        if (const Building* standing = buildings.GetBuildingByPixel(pixelX, pixelY))
            buildings.RemoveBuilding(standing->buildingData);
        buildings.CreateBuilding(static_cast<float>(x), static_cast<float>(Y), type,
                                 GetBuildingSlotIDByPosition(pixelX, pixelY), true);
    }
}

Tiles CityMapManager::TileAt(int x, int y) const
{
    // Callers may ask beyond the edge, as OnClick does with the tile below the bottom row; grass
    // makes both questions below answer false.
    return x >= 0 && x < sizeX && y >= 0 && y < sizeY ? cityTileGrid[x][y] : Tiles::GRASS;
}

bool CityMapManager::IsStreet(int x, int y) const
{
    return TileAt(x, y) == Tiles::STREET;
}

bool CityMapManager::IsBuilding(int x, int y) const
{
    return TileAt(x, y) == Tiles::BUILDING;
}

int CityMapManager::GetBuildingSlotIDByPosition(float x, float y) const
{
    // A slot matches if it lies within a tile to either side and from 0 to 2 tiles above the given
    // point. The position of a building therefore finds its own plot, and the first match in the
    // list wins.
    for (const BuildingSlot& slot : buildingSlotList)
        if (slot.position.x >= x - TILESIZE && slot.position.x <= x + TILESIZE && slot.position.y >= y &&
            slot.position.y <= y + 2 * TILESIZE)
            return slot.slotID;
    return 0;
}

CityMapManager::BuildingSlot CityMapManager::GetBuildingSlotBySlotID(int slotID) const
{
    const auto found = std::ranges::find(buildingSlotList, slotID, &BuildingSlot::slotID);
    // The caller gets a copy, so changes to it don't reach the list.
    return found == buildingSlotList.end() ? BuildingSlot() : *found;
}

SceneObject* CityMapManager::CreateOnMap(const char* prefab, Vector2 place)
{
    SceneObject* object = PrefabFactory::Create(prefab, Game().cityMapManager->cityMapHolder);
    // Depth follows height, so what stands further up lies behind: y = 504 gives 255.04, y = 1000
    // gives 260.
    object->SetPosition(place.x, place.y, GetObjectZOrder(place.y));
    return object;
}

// ---- The figures at the entrance

void CityMapManager::CreateFigures()
{
    oldGuy = CreateOnMap(PrefabFactory::OLD_GUY, AtEntrance(7.5f, 0.5f))->Get<OldGuy>();
    oldGuy->Create(true);
    const Vector2 place = AtEntrance(8.7f, 0.15f);
    unicorn = CreateOnMap(PrefabFactory::UNICORN, place)->Get<Unicorn>();
    unicorn->Create(true);
    unicorn->SetOriginPosition(place.x, place.y, GetObjectZOrder(place.y));
    if (Game().playerData->unicornFood > 0)
        CreateUnicornFeeder();
}

void CityMapManager::CreateUnicornFeeder()
{
    // OnStep calls this in each step while there is food, so it must do nothing once the box
    // exists.
    if (unicornFeeder)
        return;
    unicornFeeder = CreateOnMap(PrefabFactory::UNICORN_FEEDER, AtEntrance(9.7f, 0.5f))->Get<UnicornFeeder>();
    unicornFeeder->sceneObject->SetScale(1.1f);
    unicornFeeder->Create();
    // The first food may arrive while another tab is open, and the box must not show up there.
    unicornFeeder->SetVisible(Game().IsCityTabActive());
}

void CityMapManager::UpdateRecruiter()
{
    if (oldGuy)
        oldGuy->UpdateSprites();
    if (unicorn)
        unicorn->UpdateSprites();
}

void CityMapManager::SetVisible(bool visible)
{
    // Each link is tested because parts can be absent; the feeder, for one, does not exist before
    // the first food.
    if (scenery)
        scenery->SetActive(visible);
    if (oldGuy)
        oldGuy->SetVisible(visible);
    if (unicorn)
        unicorn->SetVisible(visible);
    if (unicornFeeder)
        unicornFeeder->SetVisible(visible);
}

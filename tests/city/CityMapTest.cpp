/*
 * Checks the town map as ground, as a view and as something to touch. The first test compares
 * tiles, slots and buildings with each other; others drag, pinch and reload to see that the camera
 * stays within the map and returns to its place, and tap or hold buildings to tell a tap from
 * other touches. The rest follow the making and removal of a building and the two prepared towns,
 * small and grown. Touches on a building go through LookAt first, which gives the screen point to
 * use.
 */
#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "support/City.h"
#include "ui/effects/CurrencyEffects.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

namespace
{
constexpr float TILE = CityMapManager::TILESIZE;
}

TEST(CityMap, StreetsAndPlotsShareTheGround)
{
    City city;
    const CityMapManager& map = city.Map();
    struct Case
    {
        int x, y;
        bool street, building;
    };
    // Neighbours such as 1 and 2 or 12 and 13 in row 21 lie on both sides of a street's edge. A
    // tile may be neither street nor building, as at 0, 10, and one off the map, as at -1, 3,
    // answers false to both.
    for (const Case& c : { Case{ 0, 3, true, false },
                           { 14, 3, true, false },
                           { 7, 4, true, false },
                           { 7, 20, true, false },
                           { 1, 21, false, false },
                           { 2, 21, true, false },
                           { 12, 21, true, false },
                           { 13, 21, false, false },
                           { 3, 7, false, true },
                           { 4, 7, true, false },
                           { 3, 30, false, true },
                           { 0, 10, false, false },
                           { -1, 3, false, false },
                           { 15, 5, false, false },
                           { 7, 38, false, false } })
    {
        EXPECT_EQ(map.IsStreet(c.x, c.y), c.street) << c.x << ", " << c.y;
        EXPECT_EQ(map.IsBuilding(c.x, c.y), c.building) << c.x << ", " << c.y;
    }
    ASSERT_EQ(map.buildingSlotList.size(), 28u);
    for (const CityMapManager::BuildingSlot& slot : map.buildingSlotList)
    {
        // Position and ID have to lead to each other, and something has to stand on each slot: an
        // empty plot counts as a building too.
        EXPECT_EQ(map.GetBuildingSlotIDByPosition(slot.position.x, slot.position.y), slot.slotID);
        EXPECT_EQ(map.GetBuildingSlotBySlotID(slot.slotID).position, slot.position);
        const Building* standing = Game().buildingManager->GetBuildingByPixel(slot.position.x, slot.position.y);
        ASSERT_TRUE(standing) << slot.slotID;
        EXPECT_EQ(standing->buildingData->buildingSlotID, slot.slotID);
    }
    EXPECT_EQ(map.GetBuildingSlotIDByPosition(0.0f, 0.0f), 0);
    EXPECT_EQ(map.GetBuildingSlotBySlotID(99).slotID, 0);
    EXPECT_EQ(Game().buildingManager->GetFreeCitySpace()->buildingSlotID, 15);
    EXPECT_EQ(city.Find(BuildingType::DUNGEON_1).buildingSlotID, 51);
}

TEST(CityMap, TheCameraNeverLeavesTheMap)
{
    City city;
    const CityMapManager& map = city.Map();
    const float width = map.sizeX * TILE, height = map.sizeY * TILE;
    const Vector2 screen{ 1080.0f, 1920.0f }, middle = screen * 0.5f;
    // cityPosition is where the map's origin lies on the screen, so it may not be above zero, and
    // the far edge may not fall short of the screen. At x -200 a scaled width of 1,280 just
    // reaches 1,080. The slack takes up rounding.
    const auto coversScreen = [&] {
        constexpr float SLACK = 0.01f;
        return map.cityPosition.x <= 0 && map.cityPosition.y <= 0 &&
               map.cityPosition.x + map.cityScale * width >= screen.x - SLACK &&
               map.cityPosition.y + map.cityScale * height >= screen.y - SLACK;
    };
    for (int i = 0; i < 12; ++i)
    {
        city.Drag(middle, i < 6 ? Vector2{ 1000, 1900 } : Vector2{ 50, 50 }, 0.1f);
        EXPECT_TRUE(coversScreen()) << i;
    }
    EXPECT_LT(map.cityPosition.y, -1000.0f) << "The drags have moved the map";

    for (int i = 0; i < 8; ++i)
        city.Pinch(middle, 900, 100);
    city.Seconds(1.0f);
    EXPECT_FLOAT_EQ(map.cityScale, screen.x / width);
    // If the target kept the excess, a pinch the other way would first have to work it off before
    // anything moved.
    EXPECT_FLOAT_EQ(map.targetScale, map.cityScale) << "A pinch beyond the limit is forgotten";
    EXPECT_TRUE(coversScreen());
    for (int i = 0; i < 8; ++i)
        city.Pinch(middle, 100, 900);
    city.Seconds(1.0f);
    EXPECT_FLOAT_EQ(map.cityScale, 1.5f);
    EXPECT_TRUE(coversScreen());

    const Vector2 before = map.cityPosition;
    city.Drag(middle, middle + Vector2{ 3, 0 });
    EXPECT_EQ(map.cityPosition, before) << "A finger that trembles doesn't scroll";
}

TEST(CityMap, ALoadShowsTheSamePlaceOnAScreenOfAnotherSize)
{
    StartOptions options{ .dataFolder = testing::TempDir() + "tarnwick-view-" + std::to_string(getpid()) };
    const Vector2 place{ 900.0f, 1700.0f };
    for (const float scale : { 0.5f, 1.5f })
    {
        options.screenWidth = 540;
        options.screenHeight = 960;
        {
            // The inner scope ends this city before the next one opens the same data folder.
            City city(options);
            // Both are set, or the map would go on moving from the new scale to its former target.
            city.Map().cityScale = city.Map().targetScale = scale;
            city.LookAt(place);
            SaveGame().Save(SaveGame::AUTOSAVE, true);
        }
        options.screenWidth = 1080;
        options.screenHeight = 1920;
        City city(options);
        city.Steps(1);
        EXPECT_NEAR(city.Map().ToMap(540.0f, 960.0f).x, place.x, 1.0f) << scale;
        EXPECT_NEAR(city.Map().ToMap(540.0f, 960.0f).y, place.y, 1.0f) << scale;
        // The screen is twice as wide, so the scale doubles to show the same part of the town: 0.5
        // becomes 1, while 3 is cut to the limit of 1.5.
        EXPECT_FLOAT_EQ(city.Map().cityScale, std::min(2.0f * scale, 1.5f)) << "It comes no nearer";
    }
    std::filesystem::remove_all(options.dataFolder);
}

TEST(CityMap, GoldIsCollectedFromTheRowAboveAShop)
{
    City city(City::Town("small"));
    BuildingData& shop = city.Find(BuildingType::TAVERN);
    shop.isClosed = true; // nobody buys meanwhile
    shop.RemoveAllCustomers();
    const Vector2 above = city.LookAt(City::PlaceOf(shop, 2.5f));
    const int purse = Game().playerData->gold;
    shop.cachedGold = 25;
    std::vector<int> moved;
    city.Tap(above);
    // last takes the new amount after each step, so moved holds what left the shop at a time: 25,
    // 21, 18 gives 4 and 3. Steps in which nothing moved are left out, and equal amounts in a row
    // still count as sorted.
    for (int last = 25; shop.cachedGold > 0 && moved.size() < 100; last = shop.cachedGold)
    {
        city.Steps(1);
        if (shop.cachedGold < last)
            moved.push_back(last - shop.cachedGold);
    }
    EXPECT_EQ(shop.cachedGold, 0);
    EXPECT_GE(Game().playerData->gold, purse + 25);
    EXPECT_TRUE(std::ranges::is_sorted(moved, std::greater())) << "It runs slower towards the end";
}

TEST(CityMap, APressIsNoTap)
{
    City city(City::Town("small"));
    BuildingData& shop = city.Find(BuildingType::POTION_SHOP);
    Building& building = *shop.building;
    const Vector2 door = city.LookAt(City::PlaceOf(shop, 0.5f));
    city.Hold(door, 0.4f);
    EXPECT_TRUE(Game().showMenuBuilding) << "A short one is";
    city.PressBack();
    city.Seconds(1.0f);
    city.Hold(door, 1.0f);
    EXPECT_FALSE(Game().showMenuBuilding) << "The end of a long press opens nothing";
    city.Seconds(1.0f);
    EXPECT_EQ(building.sceneObject->Scale().x, 1.0f);

    // Sets the fingers and runs one step; a distance of 0 leaves the second one out. Finger 0
    // rests on the door while the calls below let finger 1 come down, move 50 further away and
    // lift, so the last release would look like a tap if the zoom were forgotten.
    const auto fingers = [&](TouchPhase resting, TouchPhase moving, float distance) {
        city.engine->input.PutFinger(0, door, resting);
        if (distance > 0.0f)
            city.engine->input.PutFinger(1, door + Vector2{ distance, 0.0f }, moving);
        city.Steps(1);
    };
    fingers(TouchPhase::BEGAN, TouchPhase::BEGAN, 0.0f);
    fingers(TouchPhase::STATIONARY, TouchPhase::BEGAN, 100.0f);
    fingers(TouchPhase::STATIONARY, TouchPhase::MOVED, 150.0f);
    fingers(TouchPhase::STATIONARY, TouchPhase::ENDED, 150.0f);
    fingers(TouchPhase::ENDED, TouchPhase::ENDED, 0.0f);
    city.Steps(3);
    EXPECT_FALSE(Game().showMenuBuilding) << "Nor is the finger that rested while the other one zoomed";
}

TEST(CityMap, ANewBuildingRisesAndLeavesNothingBehind)
{
    City city;
    BuildingManager& buildings = *Game().buildingManager;
    const BuildingData* plot = buildings.GetFreeCitySpace();
    // What's needed of the plot is copied now, because it's removed before the new building is
    // made in its place.
    const float x = plot->positionX, y = plot->positionY;
    const int slot = plot->buildingSlotID;
    const Vector3 place = plot->building->sceneObject->Position();
    const Sprite* ruin = plot->building->sceneObject->Get<SpriteRenderer>()->GetSprite();
    buildings.RemoveBuilding(buildings.GetFreeCitySpace());
    city.Steps(1);
    // Counted with the plot gone and nothing built yet, which is the state that removing the new
    // building must restore.
    const size_t before = city.Map().cityMapHolder->Children().size();

    Link<Building> building = buildings.CreateBuilding(x, y, BuildingType::MAGIC_SHOP, slot, false);
    city.Seconds(0.5f);
    EXPECT_EQ(building->sceneObject->Scale().x, 0.0f) << "Stones fall first";
    EXPECT_TRUE(std::ranges::any_of(city.Map().cityMapHolder->Children(), [&](const Ref<SceneObject>& object) {
        const auto* sprite = object->Get<SpriteRenderer>();
        return sprite && sprite->GetSprite() == ruin && object->Position().x == place.x &&
               object->Position().y == place.y;
    })) << "The ruin that stood there still does";
    // That makes 1.4 seconds, still within the building work, so the removal has to clear away
    // ruin, stones and signs itself.
    city.Seconds(0.9f);
    EXPECT_FALSE(building->IsBuilt());
    buildings.RemoveBuilding(building->buildingData);
    city.Steps(2);
    EXPECT_EQ(city.Map().cityMapHolder->Children().size(), before) << "Ruin, stones and signs go with the building";
}

TEST(CityMap, PreparedTownsStand)
{
    struct Case
    {
        const char* town;
        int level;
        size_t employees, buildings;
    };
    for (const Case& c : { Case{ "small", 5, 6, 9 }, { "grown", 40, 40, 22 } })
    {
        City city(City::Town(c.town));
        EXPECT_EQ(Game().playerData->cityLevel, c.level);
        size_t working = 0, standing = 0;
        for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        {
            standing += building->bGroup != BuildingGroup::EMPTY;
            // An employee place that's free holds null and isn't counted.
            working += std::ranges::count_if(building->employees, [](const auto& e) { return e != nullptr; });
        }
        EXPECT_EQ(standing, c.buildings) << c.town;
        EXPECT_GE(working, c.employees) << c.town;
        EXPECT_FALSE(city.Find(BuildingType::DUNGEON_1).inventoryList.empty());
        EXPECT_FALSE(city.engine->scene.Find<TextFX>()) << "the points of the building work rise over " << c.town;
    }
}

TEST(CityMap, APreparedTownIsPreparedOnlyOnce)
{
    City city(City::Town("small"));
    city.Seconds(5.0f);
    EXPECT_GT(Game().playerData->heroCount, 0) << "Heroes come by themselves";
    // The changed level is the mark: preparing the town a second time would set it back or add
    // another tavern.
    city.Find(BuildingType::TAVERN).level = 7;
    city.Away(1.0);
    city.Restart();
    city.Load();
    EXPECT_EQ(city.Find(BuildingType::TAVERN).level, 7);
    EXPECT_EQ(Game().buildingManager->GetBuildingCountByType(BuildingType::TAVERN), 1);
}

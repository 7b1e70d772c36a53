/*
 * Builds the city's backdrop and keeps it moving. CityScenery lays ground and trees one time; with
 * painted ground it also adds River, and in winter Snowfall, as further components of its own
 * scene object. From then on both live by OnStep, which does nothing while the game loads or
 * another tab is shown, and draw their chances from the shared decorationRandom. World y grows
 * upwards, so heights taken from the top of the map are subtracted from MAP_HEIGHT.
 */
#include "city/CityScenery.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>
#include <string>

namespace
{
constexpr int TILESIZE = CityMapManager::TILESIZE;
// Eight stripes of 4.75 tiles cover 38 tiles of height. The river starts at the foot of the fifth
// stripe from below, 4 * 4.75 = 19 tiles up.
constexpr float STRIPE_HEIGHT = 4.75f * TILESIZE;
constexpr int STRIPES = 8;
constexpr float RIVER_Y = 4 * STRIPE_HEIGHT;
constexpr float MAP_HEIGHT = static_cast<float>(CityMapManager::sizeY) * TILESIZE;

/// "GFX/Tileset/" and "map_BG_01" give "GFX/Tileset/winter/map_BG_01_winter"; summer has no ending.
std::string SeasonArt(const std::string& folder, const std::string& name)
{
    const std::string season = Game().edition.SeasonName();
    // An edition without a season name gets the summer art too, so the path never has an empty
    // folder in it.
    if (season.empty() || season == "summer")
        return folder + "summer/" + name;
    return folder + season + "/" + name + "_" + season;
}

std::string GroundArt(const std::string& name)
{
    return SeasonArt("GFX/Tileset/", name);
}
}

void CityScenery::Create()
{
    if (Game().edition.SHOW_TILED_BASED_MAP)
        AddTiledGround();
    else
    {
        AddPaintedGround();
        sceneObject->Add<River>().Create();
        if (Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER)
            sceneObject->Add<Snowfall>().Create();
    }
    AddTrees();
}

void CityScenery::AddPaintedGround()
{
    constexpr float SURFACE = CityMapManager::SURFACE_Z;
    // Stripes are laid from the bottom up, but the art is numbered from the top down: i = 0 takes
    // map_BG_08 and i = 7 takes map_BG_01.
    for (int i = 0; i < STRIPES; ++i)
        SpriteAt(sceneObject, { 0.0f, i * STRIPE_HEIGHT, SURFACE },
                 GroundArt("map_BG_0" + std::to_string(STRIPES - i)));
    // The bridge belongs to stripe 04, which lies at the same height. The depths around the river
    // are flow +4, shore +2, sparkles +1, ground 0 and bridge -8, relative to SURFACE_Z; keep that
    // order when adding a layer.
    SpriteAt(sceneObject, { 0.0f, RIVER_Y, SURFACE - 8.0f }, GroundArt("map_BG_04_bridge"));
    // The wall's depth is taken 32 above its own position, so it sorts among trees and other
    // objects by its foot and not by the lower edge of its picture.
    constexpr float WALL_FOOT = STRIPE_HEIGHT + 32.0f;
    SpriteAt(sceneObject, { 0.0f, STRIPE_HEIGHT, CityMapManager::GetObjectZOrder(WALL_FOOT) },
             GroundArt("map_BG_07_wall"));
}

void CityScenery::AddTiledGround()
{
    const CityMapManager& map = *Game().cityMapManager;
    // Columns beyond the left and right edge count as street, so a road that meets the edge runs
    // on out of the map. Rows aren't tested here: IsStreet itself answers for y = -1 and y =
    // sizeY.
    const auto isStreet = [&](int x, int y) { return x < 0 || x >= map.sizeX || map.IsStreet(x, y); };
    for (int x = 0; x < map.sizeX; ++x)
        for (int y = 0; y < map.sizeY; ++y)
        {
            SceneObject* tile = PrefabFactory::Create(PrefabFactory::BG_TILE_OBJECT, sceneObject);
            tile->SetPosition(static_cast<float>(x) * TILESIZE, static_cast<float>(y) * TILESIZE,
                              CityMapManager::SURFACE_Z);
            // One bit for each straight neighbour: 2 above, 8 left, 16 right, 64 below. A street
            // with neighbours left and right gets 8 + 16 = 24, which SetTile turns into the side
            // piece.
            const int mask =
                2 * isStreet(x, y + 1) + 8 * isStreet(x - 1, y) + 16 * isStreet(x + 1, y) + 64 * isStreet(x, y - 1);
            tile->Get<BGTile>()->SetTile(map.IsStreet(x, y) ? Tiles::STREET : Tiles::GRASS, mask);
        }
}

void CityScenery::AddTrees()
{
    struct Tree
    {
        Decoration kind;
        float x, fromTop;
    };
    using enum Decoration;
    constexpr Tree TREES[] = {
        { TREE_2, 61, 2232 },   { TREE_2, 0, 2337 },    { TREE_4, 47, 2461 },   { TREE_1, 38, 2894 },
        { TREE_2, -24, 2970 },  { TREE_2, 55, 3077 },   { TREE_2, 35, 3406 },   { TREE_4, -5, 3470 },
        { TREE_2, 304, 3739 },  { TREE_4, 122, 3734 },  { TREE_4, 35, 3762 },   { TREE_4, 1377, 2127 },
        { TREE_2, 1710, 2971 }, { TREE_2, 1639, 3058 }, { TREE_4, 1656, 3156 }, { TREE_4, 1644, 3439 },
        { TREE_3, 1667, 3584 }, { TREE_2, 1341, 3786 }, { TREE_4, 1480, 3750 }, { TREE_1, 1594, 3788 },
        { TREE_2, 1696, 3723 },
    };
    for (const Tree& tree : TREES)
    {
        SceneObject* object = PrefabFactory::Create(PrefabFactory::BG_DECORATION_OBJECT, sceneObject);
        // Less 4, a draw below 16 moves a tree slightly, on each axis by itself. The depth below
        // uses the shifted y, so that trees overlap according to where they really stand.
        const float x = tree.x + RandomBelow(16) - 4.0f, y = MAP_HEIGHT - tree.fromTop + RandomBelow(16) - 4.0f;
        object->SetPosition(x, y, CityMapManager::GetObjectZOrder(y));
        object->SetScale(1.1f);
        object->Get<BGDecoration>()->SetDecoration(tree.kind);
    }
}

void BGTile::SetTile(Tiles kind, int mask)
{
    // The names tell the side that is closed. Mask 8 has a neighbour on the left alone and so is
    // the right end; 26 = 2 + 8 + 16 is open above, left and right, thus T_down.
    const auto street = [](int neighbours) {
        switch (neighbours)
        {
        case 8:
            return "tile_street_end_right";
        case 10:
            return "tile_street_corner_down_right";
        case 16:
            return "tile_street_end_left";
        case 18:
            return "tile_street_corner_down_left";
        case 24:
            return "tile_street_side";
        case 26:
            return "tile_street_T_down";
        case 66:
            return "tile_street_up";
        case 72:
            return "tile_street_corner_up_right";
        case 74:
            return "tile_street_T_right";
        case 80:
            return "tile_street_corner_up_left";
        case 82:
            return "tile_street_T_left";
        case 88:
            return "tile_street_T_up";
        // Of the sums that the four bits can make, 90 (all neighbours), 0, 2 and 64 end up here.
        default:
            return "tile_street_cross";
        }
    };
    const std::string name = kind == Tiles::STREET ? street(mask) : "tile_grass";
    sceneObject->Get<SpriteRenderer>()->SetSprite(Engine::Get().sprites.Find("GFX/Tileset/" + name + "_v7"));
}

void BGDecoration::SetDecoration(Decoration kind)
{
    // The art is numbered one above the enumerator's value, so the order of Decoration decides
    // which picture a tree gets.
    const std::string name = "tw_objects_tree_" + std::to_string(static_cast<int>(kind) + 1);
    sceneObject->Get<SpriteRenderer>()->SetSprite(Engine::Get().sprites.Find(SeasonArt("GFX/Decoration/", name)));
}

// ---- The river

void River::Create()
{
    constexpr float SURFACE = CityMapManager::SURFACE_Z;
    // Flow uses both links without a test, so Create has to come before the first OnStep.
    riverFlow = &SpriteAt(sceneObject, { 0.0f, RIVER_Y, SURFACE + 4.0f }, "GFX/Tileset/common/map_river_01");
    riverShore = &SpriteAt(sceneObject, { 0.0f, RIVER_Y, SURFACE + 2.0f }, "GFX/Tileset/common/map_river_02");
}

void River::OnStep(float seconds)
{
    if (Game().isLoading || !Game().IsCityTabActive())
        return;
    // The water goes on swelling while the game is paused; sparkles stand still then.
    Flow(seconds);
    if (Game().IsPaused())
        return;
    waterParticleSpawnTimer -= seconds;
    // At most one sparkle a step. The timer starts at -1.25 and gets back 0.125 for each, so the
    // first ten steps or more all add one. After that it is about eight a second, which with a
    // life of two seconds keeps some sixteen alive.
    if (waterParticleSpawnTimer < 0.0f)
    {
        waterParticleSpawnTimer += 0.125f;
        AddSparkle();
    }
    // The test also does the work: it is called once for each sparkle, moves it, and drops the
    // entry in the same pass in which its object is destroyed.
    std::erase_if(waterParticles, [&](WaterFX& sparkle) { return !MoveSparkle(sparkle, seconds); });
}

void River::Flow(float seconds)
{
    shoreAnim += seconds;
    riverShore->color = WHITE.WithAlpha(0.75f + 0.25f * std::sin(shoreAnim));
    const float tint = std::sin(shoreAnim / 4.0f);
    riverFlow->color = { 0.9f + 0.1f * tint, 0.95f + 0.05f * tint, 1.0f, 1.0f };

    // The sprite stretches upwards and sinks by height * growth, so the line that lies height
    // above RIVER_Y stays where it is. The flow grows by 0 to 0.14 around the line at 105 and
    // sinks by 14.7 at most.
    const auto swell = [](SpriteRenderer& water, float growth, float height) {
        SceneObject& object = *water.sceneObject;
        object.SetScale(1.0f, 1.0f + growth);
        object.SetPosition(0.0f, RIVER_Y - height * growth, object.Position().z);
    };
    swell(*riverFlow, 0.07f + 0.07f * std::sin(0.73f * shoreAnim), 105.0f);
    swell(*riverShore, 0.05f + 0.05f * std::cos(shoreAnim), 120.0f);
}

void River::AddSparkle()
{
    constexpr float CLOSEST = 50.0f, MIRROR = 1480.0f;
    Random& random = Game().decorationRandom;
    float x = static_cast<float>(random.Range(50, 1480));
    const float y = random.Range(RIVER_Y + 50.0f, RIVER_Y + 200.0f);
    // Only the distance in x counts. A sparkle too near to another is mirrored, 300 becoming 1180;
    // the new place isn't tested again.
    if (std::ranges::any_of(waterParticles, [&](const WaterFX& other) {
            return other.water && std::abs(other.water->sceneObject->Position().x - x) < CLOSEST;
        }))
        x = MIRROR - x;
    SpriteRenderer& water = SpriteAt(sceneObject, { x, y, CityMapManager::SURFACE_Z + 1.0f },
                                     "GFX/Tileset/common/effects_water_sparcle_01", 0.5f + random.Range(0.1f, 0.4f));
    water.color = WHITE.WithAlpha(0.0f);
    waterParticles.push_back({ &water });
}

/// Sparkles drift towards the river's middle. False at their end.
bool River::MoveSparkle(WaterFX& sparkle, float seconds)
{
    constexpr float FADE = 0.5f, LIFETIME = 2.0f;
    SceneObject& object = *sparkle.water->sceneObject;
    const Vector3 place = object.Position();
    const float height = place.y - RIVER_Y;
    const float speed = height >= 75.0f && height <= 175.0f ? 25.0f : 15.0f;
    // Heights start between 50 and 200, so 125 is the middle. In its two seconds a sparkle drifts
    // 8 up or down, and 30 to 50 to the left.
    object.SetPosition(place.x - speed * seconds, place.y + (height > 125.0f ? -4.0f : 4.0f) * seconds, place.z);
    // Alpha rises for half a second, stays at 0.5 and falls in the last half second: 0.25 at 0.25
    // s, 0.5 at 1 s, 0.2 at 1.8 s. It is set before animT grows, so it can't become negative.
    sparkle.water->color.a = std::min({ sparkle.animT, LIFETIME - sparkle.animT, FADE });
    sparkle.animT += seconds;
    if (sparkle.animT <= LIFETIME)
        return true;
    object.Destroy();
    return false;
}

// ---- Snow

void Snowfall::Create()
{
    SetSnowMode(true);
    // SetSnowMode has just set the timer, so this has to follow it: the first snow lasts 35 to 55
    // seconds instead of 20 to 40.
    snowChangeTimer += 15.0f;
}

void Snowfall::SetSnowMode(bool on)
{
    Random& random = Game().decorationRandom;
    snowMode = on;
    snowChangeTimer = static_cast<float>(on ? random.Range(20, 40) : random.Range(10, 30));
    snowMaxIntensity = random.Range(30, 70) * 0.001f;
}

void Snowfall::OnStep(float seconds)
{
    if (Game().isLoading || !Game().IsCityTabActive() || Game().IsPaused())
        return;
    snowChangeTimer -= seconds;
    if (snowMode)
        snowParticleSpawnTimer -= seconds;
    if (snowMode && snowParticleSpawnTimer < 0.0f)
    {
        AddFlake();
        // The gap is never shorter than two steps, so a slow frame rate brings fewer flakes. With
        // steps of 1/60 s an intensity of 0.05 holds; with 1/30 s the gap becomes 0.067.
        snowParticleSpawnTimer += std::max(2.0f * seconds, snowMaxIntensity);
    }
    if (snowChangeTimer < 0.0f)
        SetSnowMode(!snowMode);
    // Outside the test for snowMode, as flakes are still falling when the snow has stopped.
    RemoveEndedEffects(snowParticles);
}

void Snowfall::AddFlake()
{
    Random& random = Game().decorationRandom;
    SceneObject* object = PrefabFactory::Create(PrefabFactory::SNOW_FX, sceneObject);
    object->SetPosition(static_cast<float>(random.Range(0, CityMapManager::sizeX * TILESIZE)),
                        random.Range(0.2f * MAP_HEIGHT, MAP_HEIGHT), CityMapManager::OBJECT_Z - 1.0f);
    SnowFX* flake = object->Get<SnowFX>();
    flake->Create(random.Range(0, 40) - 20.0f, random.Range(45, 55) * 0.01f, random.Range(0, 4));
    snowParticles.push_back(flake);
}

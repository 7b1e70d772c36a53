/*
 * Decides what a touch on the city map means. OnClick turns the screen point into a map place and
 * a tile, then passes it to the one handler that fits: plot, gold, unicorn or hero; unless a plot
 * took it, kittens get their chance as well. Presses go to the building under the finger. Drags
 * and pinches only set the scroll speed and the target scale, which the camera works off in its
 * next steps. Petting kittens is counted in the player data across several taps.
 */
#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Unicorn.h"
#include "tutorial/HintManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/toolkit/InfoTouchText.h"

#include <cmath>

namespace
{
/// Collects the season's currency from a hero's head.
void CollectSeasonHead(HeroData* hero)
{
    Game().playerData->AddSeasonCurrency(1);
    Game().hintManager->SolveHint(HintType::HINT_SEASON_HEAD);
    PlaySFX(SFX::SEASON_COLLECT);
    // What follows needs a figure on the map to carry the effect.
    if (!hero->unit)
        return;
    hero->unit->SetSeasonHead(false);
    SceneObject* effect = PrefabFactory::Create(PrefabFactory::SEASON_CURRENCY_SPAWN, hero->unit->sceneObject);
    effect->SetPosition(0.0f, 104.0f, -1.4f);
    effect->Get<SeasonCurrencySpawn>()->Create(nullptr, 1, 1.0f, 1.0f);
    effect->Get<SeasonCurrencySpawn>()->SetStartScale(0.4f);
}

/// All kittens were petted in one go; after some rounds a new one comes out of the castle.
void FinishCatRound()
{
    constexpr int FEW_CATS = 6;
    PlayerData& player = *Game().playerData;
    HeroManager& heroes = *Game().heroManager;
    heroes.ResetCatProgression();
    ++player.catTouchCount;
    const BuildingData* castle = Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
    // With a catTotalCount of 5, the third completed round brings the new kitten. Without a castle
    // there is no place for it to come from, and the rounds go on counting.
    if (!castle || player.catTouchCount < player.catTotalCount - 2)
        return;
    heroes.SpawnNpc(NPCStyle::CAT_BABY, *castle);
    PlaySFX(SFX::TREASURE_SMALL);
    player.catTouchCount = 0;
    player.lastCatProgression = 0.0f;
    heroes.ResetCatColors();
    if (player.catMaxCount <= FEW_CATS)
        Game().hintManager->RequestHint(HintType::HINT_CATS_NEW_CATS);
}
}

/// Plots come first, then the row above a building, where its gold and its buttons float, then who walks there. Only a
/// hero with a seasonal head comes before the buildings.
bool CityMapManager::OnClick(float x, float y)
{
    const Vector2 place = ToMap(x, y);
    // A plot that covers rows 7 and 8 takes taps there itself; row 9 belongs to its gold and
    // buttons, found by asking for the tile below.
    const int tileX = static_cast<int>(place.x / TILESIZE), tileY = static_cast<int>(place.y / TILESIZE);
    HeroData* hero = Game().heroManager->FindHeroByPosition(place.x, place.y, true);
    if (hero && hero->seasonHead)
        CollectSeasonHead(hero);
    else if (IsBuilding(tileX, tileY))
    {
        TapPlot(place, x, y);
        return true;
    }
    else if (IsBuilding(tileX, tileY - 1))
        TapGold(place);
    else if (!hero)
        TapUnicorn(place);
    else if (Game().MayShowHeroListButton())
        SendEvent(GAME_EVENT_SHOW_HERO_LIST, hero);
    TapCat(place);
    return true;
}

void CityMapManager::TapPlot(Vector2 place, float x, float y)
{
    const Link<Building> building = Game().buildingManager->GetBuildingByPixel(place.x, place.y);
    if (!building || !building->buildingData)
        return;
    BuildingData* data = building->buildingData;
    const bool isOpen = Game().playerData->cityLevel >= data->minLevel;
    // Free plots are dealt with before the long press is looked at, so they open the choice of
    // buildings even then. A free plot above the city's level goes on to the message that names
    // the level needed.
    if (data->bGroup == BuildingGroup::EMPTY && isOpen)
        return Game().CreateBuildingSelectMenu(static_cast<int>(x), static_cast<int>(y), data);
    // The tap that ends a long press must not open the menu over the buttons just offered.
    if (building->onLongPressTriggered)
        return;
    if (isOpen)
    {
        building->SelectBuilding();
        CheckOnCatReset();
    }
    else
        InfoTouchText::Open(data->GetBuildingName(),
                            { "REACH_LEVEL_TO_USE_BUILDING", { { "$NUMBER", data->minLevel } } }, x, y);
    // Tested again because the building may be gone after the calls above.
    if (building)
        building->OnTouchStop();
}

void CityMapManager::TapGold(Vector2 place)
{
    BuildingManager& buildings = *Game().buildingManager;
    // The tap hit the row above the building, so one tile less leads into it.
    Building* building = buildings.GetBuildingByPixel(place.x, place.y - TILESIZE);
    if (!building || building->onLongPressTriggered)
        return;
    // A button over this building stays, since SelectGold is about to act on it. If it has none,
    // the tap puts away the one offered elsewhere.
    if (!building->buildingSpecialActivate)
        buildings.RemoveSpecialEventButton();
    if (!building->buildingLockActivate)
        buildings.RemoveLockActivateButton();
    building->SelectGold();
    building->OnTouchStop();
}

void CityMapManager::TapUnicorn(Vector2 place)
{
    constexpr float REACH = 96.0f, MIDDLE = 48.0f;
    if (unicorn)
    {
        const Vector3 at = unicorn->sceneObject->Position();
        // Measured from 48 pixels above its position, not from the feet: a tap 60 pixels to the
        // side and 100 above the feet is about 79 away and hits.
        if (std::hypot(at.x - place.x, at.y + MIDDLE - place.y) < REACH)
            return unicorn->Pushed();
    }
    // A tap that meets nothing puts the floating buttons away.
    Game().buildingManager->RemoveSpecialAndLockButton();
}

void CityMapManager::TapCat(Vector2 place)
{
    HeroManager& heroes = *Game().heroManager;
    NpcData* cat = heroes.FindNpcByPosition(place.x, place.y);
    if (!cat || !cat->unit || cat->npcStyle != NPCStyle::CAT_BABY)
        return;
    cat->pauseMovement = 1.5f;
    cat->lastActionTime = 0.0f;
    cat->unit->CreateFX(5, HeroUnitFx::FX_LOVE);
    // The colour tells the round: 1 in the first, 2 in the second. It has to be set before the
    // check for a complete round, and before FinishCatRound raises or clears the count.
    cat->catColor = Game().playerData->catTouchCount + 1;
    heroes.UpdateCatColor(cat);
    if (heroes.HasCatProgression())
        FinishCatRound();
    PlaySFX(SFX::CAT_1);
}

void CityMapManager::CheckOnCatReset()
{
    PlayerData& player = *Game().playerData;
    // More kittens allow a longer pause: 5 of them give a limit of 40. Past it, the completed
    // rounds are lost as well as the current one.
    if (player.lastCatProgression <= 4.0f * player.catTotalCount + 20.0f)
        return;
    player.catTouchCount = 0;
    player.lastCatProgression = 0.0f;
    Game().heroManager->ResetCatColors();
}

bool CityMapManager::OnPress(float x, float y)
{
    const Vector2 place = ToMap(x, y);
    // On streets and grass there is nothing to hold, so the building is looked up only for plot
    // tiles.
    if (IsBuilding(static_cast<int>(place.x / TILESIZE), static_cast<int>(place.y / TILESIZE)))
        if (Building* building = Game().buildingManager->GetBuildingByPixel(place.x, place.y))
            building->OnTouchHold();
    return true;
}

bool CityMapManager::OnMove(float dx, float dy, float)
{
    totalMoveX += dx;
    totalMoveY += dy;
    // Small movements don't scroll, so an unsteady tap leaves the map in place. The sums keep
    // their signs: 5 pixels right and 5 back count as none.
    if (std::abs(totalMoveX) + std::abs(totalMoveY) >
        InputControlManager::MAX_START_SCROLL_DISTANCE * GameManager::GetDefaultScale())
        MoveCityPosition(dx, dy);
    return true;
}

bool CityMapManager::OnMoveStop(float, float)
{
    // The next drag has to pass the threshold anew. The scroll speed is left alone, so the map
    // runs on until friction stops it.
    totalMoveX = totalMoveY = 0.0f;
    return true;
}

bool CityMapManager::OnPinchZoom(float distance, float seconds, float speed)
{
    // Only the target moves here; MoveCamera glides towards it and pulls it back into the
    // permitted range. The speed must not be negative, because it sets the bounds of a clamp
    // there.
    targetScale += distance * seconds;
    targetScaleSpeed = speed;
    return true;
}

/*
 * Keeps the view of the city: it places, scrolls, zooms and limits the map on the screen. Touches
 * and the tutorial only leave wishes behind, as scroll speeds, a target scale or a target
 * position. MoveCamera turns these into cityPosition and cityScale once a step and hands both to
 * the holder. ToMap goes the other way and reads the holder, so a touch is judged by the map as it
 * was last placed.
 */
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float MAP_WIDTH = static_cast<float>(CityMapManager::sizeX) * CityMapManager::TILESIZE;
constexpr float MAP_HEIGHT = static_cast<float>(CityMapManager::sizeY) * CityMapManager::TILESIZE;
constexpr float LARGEST_SCALE = 1.5f;

Vector2 ScreenSize()
{
    const Engine& engine = Engine::Get();
    return { static_cast<float>(engine.ScreenWidth()), static_cast<float>(engine.ScreenHeight()) };
}
}

/// The lower half of the city, a little left of the middle.
void CityMapManager::SetStartView()
{
    cityScale = 0.9f * GameManager::GetDefaultScale() - GameManager::GetSquatness();
    targetScale = cityScale;
    cityPosition = { ScreenSize().x / 2.0f - cityScale * MAP_WIDTH / 2.0f - 1.5f * TILESIZE,
                     (1.0f - cityScale) * MAP_HEIGHT / 2.0f + TILESIZE };
}

void CityMapManager::RestoreView(Vector2 position, float scale, Vector2 screenThen)
{
    const Vector2 screen = ScreenSize();
    if (screenThen.x <= 0.0f || screenThen.y <= 0.0f)
        screenThen = screen; // older saves don't know it
    cityScale = targetScale = std::min(scale * screen.x / screenThen.x, LARGEST_SCALE);
    // The map point in the middle of the old screen lands in the middle of the new one, even when
    // the cap holds the scale back. From 1000 to 2000 pixels of width at scale 1.0, the scale
    // stops at 1.5 and a position of -500 stays -500: map pixel 1000 is central both times.
    const float growth = cityScale / scale;
    cityPosition = position * growth + (screen - screenThen * growth) * 0.5f;
}

Vector2 CityMapManager::ToMap(float x, float y) const
{
    const Vector3 corner = cityMapHolder->Position(), scale = cityMapHolder->Scale();
    return { (x - corner.x) / scale.x, (y - corner.y) / scale.y };
}

void CityMapManager::SetTutorialCameraPosition(float x, float y)
{
    tutorialCameraPosition = { x, y };
    followTutorialCameraPosition = 2.0f;
}

void CityMapManager::MoveCityPosition(float dx, float dy)
{
    scrollSpeedX = dx;
    scrollSpeedY = Game().inputControlManager->invertYAxis ? -dy : dy;
}

void CityMapManager::OnStep(float seconds)
{
    if (Game().isLoading)
        return;
    MoveCamera(seconds);
    if (Game().playerData->unicornFood > 0)
        CreateUnicornFeeder();
    if (Game().IsCityTabActive())
        CheckOnCatReset();
}

/// The zoom keeps the middle of the screen where it is, and the map always covers the whole screen.
void CityMapManager::MoveCamera(float seconds)
{
    const Vector2 screen = ScreenSize();
    // A tutorial glide overrides scrolling. The scroll speed is added once a step and not
    // multiplied by the seconds.
    const Vector2 position = followTutorialCameraPosition > 0.0f ? FollowTutorial(seconds)
                                                                 : cityPosition + Vector2{ scrollSpeedX, scrollSpeedY };

    const float reach = seconds * targetScaleSpeed;
    float scale = cityScale + std::clamp(targetScale - cityScale, -reach, reach);
    // The larger ratio counts, so that neither side falls short: 1080 x 1920 gives 0.643 and
    // 0.451, hence 0.643. Below, the target is reset too, or pinches would pile up beyond the
    // limit.
    const float smallest = std::max(screen.x / MAP_WIDTH, screen.y / MAP_HEIGHT);
    if (scale < smallest)
        scale = targetScale = smallest;
    if (scale > LARGEST_SCALE)
        scale = targetScale = LARGEST_SCALE;

    const float growth = (scale - cityScale) / scale;
    const Vector2 middle{ std::floor(screen.x / 2.0f), std::floor(screen.y / 2.0f) };
    const Vector2 zoomed = position - (middle - position) * growth;
    // The inner minimum keeps the lower bound from rising above 0, the upper one, which std::clamp
    // does not permit.
    cityPosition = { std::clamp(zoomed.x, std::min(screen.x - scale * MAP_WIDTH, 0.0f), 0.0f),
                     std::clamp(zoomed.y, std::min(screen.y - scale * MAP_HEIGHT, 0.0f), 0.0f) };
    cityScale = scale;
    cityMapHolder->SetScale(scale);
    cityMapHolder->SetPosition(cityPosition.x, cityPosition.y, 0.0f);

    // A step of 1/60 second leaves about 93.5 percent of the speed, and one of a second or more
    // stops the map. Without the limit, 3 seconds would give a factor of 16.
    const float friction = std::pow(1.0f - std::min(seconds, 1.0f), 4.0f);
    scrollSpeedX *= friction;
    scrollSpeedY *= friction;
}

/// Ends well before the target, or when the player scrolls near the end.
Vector2 CityMapManager::FollowTutorial(float seconds)
{
    constexpr float SMALLEST_STEP = 4.0f;
    const Vector2 step = (tutorialCameraPosition - cityPosition) * seconds;
    followTutorialCameraPosition -= seconds;
    // The step shrinks with the distance left: at 1/60 second it drops under 4 pixels once fewer
    // than 240 remain, and the glide ends there.
    const bool hasArrived = step.x * step.x + step.y * step.y < SMALLEST_STEP * SMALLEST_STEP;
    const bool scrolls = std::abs(scrollSpeedX) > 1.0f || std::abs(scrollSpeedY) > 1.0f;
    if (hasArrived || (scrolls && followTutorialCameraPosition < 1.0f))
        followTutorialCameraPosition = 0.0f;
    return cityPosition + step;
}

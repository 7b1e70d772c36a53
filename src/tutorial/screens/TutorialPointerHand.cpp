/*
 * Shows a bobbing hand that grows while its location is in view and shrinks when it isn't. OnStep
 * asks CheckVisibleCondition each time and moves arrowStatus between 0 and 1, which sets both the
 * sprite's scale and the touch area. PointsAt gives the spot the hand means, as long as it is
 * seen. TriggerRemoveMe only sets a flag; the object is destroyed after the hand has shrunk to
 * nothing.
 */
#include "tutorial/screens/TutorialPointerHand.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{
constexpr float REACH = 140.0f; // from its middle
constexpr float GLOVE_WIDTH = 160.0f, GLOVE_LENGTH = 240.0f;
}

void TutorialPointerHand::Create(float rotation, PointerLocation location)
{
    pointerLocation = location;
    arrow = &SpriteAt(sceneObject, { 0, 0, 0 }, "GFX/Tutorial/hand_pointer_256", 0.0f);
    arrow->sceneObject->SetRotation(rotation);
    Game().inputControlManager->Register(this, arrow->sceneObject, 0.0f, 0.0f, 0.0f, true, 0.0f);
}

void TutorialPointerHand::SetVisible(bool visible)
{
    arrow->enabled = visible;
}

bool TutorialPointerHand::IsSeen() const
{
    return !removeMe && arrow->enabled && arrowStatus > 0.0f && sceneObject->Scale().x > 0.0f &&
           CheckVisibleCondition();
}

Vector2 TutorialPointerHand::Target() const
{
    const float angle = arrow->sceneObject->Rotation() * std::numbers::pi_v<float> / 180.0f;
    // A rotation of 0 gives (140, 0), one of 90 gives (0, 140).
    return { REACH * std::cos(angle), REACH * std::sin(angle) };
}

std::optional<Vector2> TutorialPointerHand::PointsAt() const
{
    if (!IsSeen())
        return std::nullopt;
    const Vector2 target = Target();
    // The bobbing moves the arrow and not sceneObject, so the spot stays still while the hand
    // swings.
    const Vector3 place = sceneObject->ToWorld({ target.x, target.y, 0.0f });
    return Vector2{ place.x, place.y };
}

void TutorialPointerHand::OnStep(float seconds)
{
    constexpr float SPEED = 3.0f, FULL_SCALE = 0.8f, BOB_SPEED = 5.0f, BOB_HEIGHT = 25.0f;
    const bool isSeen = !removeMe && CheckVisibleCondition();
    // A full change takes a third of a second, and one that is interrupted turns back from where
    // it is.
    arrowStatus = std::clamp(arrowStatus + (isSeen ? SPEED : -SPEED) * seconds, 0.0f, 1.0f);
    arrowTimer += seconds;
    arrow->sceneObject->SetPosition(0.0f, std::sin(BOB_SPEED * arrowTimer) * BOB_HEIGHT, 0.0f);
    arrow->sceneObject->SetScale(FULL_SCALE * arrowStatus);
    const float scale = arrow->sceneObject->WorldScale().x; // the town can be zoomed
    // At a world scale of 0.8 the area is 128 by 192; it shrinks to nothing along with the hand.
    Game().inputControlManager->SetSize(this, GLOVE_WIDTH * scale, GLOVE_LENGTH * scale);
    if (removeMe && arrowStatus <= 0.0f)
        sceneObject->Destroy();
}

bool TutorialPointerHand::CheckVisibleCondition() const
{
    const GameManager& game = Game();
    // The open config menu hides the hand at every location, even those that fall to the default
    // below.
    if (game.showMenuConfig)
        return false;
    const bool isInCity = !game.IsPaused() && game.IsCityTabActive();
    switch (pointerLocation)
    {
    case PointerLocation::CITY:
        return isInCity;
    case PointerLocation::HUD_UNICORN_FETCH:
        return isInCity && game.hudManager->unicornFetchStatus == UnicornFetchStatus::READY &&
               game.playerData->sendUnicorn + game.playerData->unicornFood > 0 &&
               game.heroManager->spawningQueue.empty(); // those who come may be all that are asked for
    case PointerLocation::SHOP:
        return !game.IsPaused() && game.IsMenuForgeActive();
    case PointerLocation::EMPLOYEES:
        return game.GetCurrentTab() == BottomBarManager::TAB_EMPLOYEES && !game.showEmployeeCard;
    case PointerLocation::EMPLOYEE_CARD:
        return game.showEmployeeCard;
    default:
        return true;
    }
}

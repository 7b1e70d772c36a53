/*
 * Puts the building menu together from boxes whose makers the subsystems register, and uses the
 * same boxes again for the next building. UpdateComponents stores the scroll place of the old
 * building, hands the new one to the boxes and reveals or hides each as Shows decides. The scroll
 * place moves between contentY and the building's lastScrollPositionY, so the order of saving and
 * loading matters.
 */
#include "city/screens/MenuForge.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int HONOR_POINTS_SHOP_CARD = 4;

/// Boxes with two frames turn to stone in a dungeon.
BoxStyle StyleOf(MenuElements kind)
{
    switch (kind)
    {
    case MenuElements::STATUE_SELECT:
        return MenuBaseComponent::MENU_WOODEN_BOX;
    case MenuElements::STATUE_OFFER:
        return MenuBaseComponent::MENU_GOBLIN_BOX;
    case MenuElements::CUSTOMERS:
    case MenuElements::INVENTORY:
    case MenuElements::AUTO_MOVE:
        return { Sheets{ MenuBaseComponent::MENU_WOODEN_BOX, MenuBaseComponent::MENU_STONE_BOX }, true };
    default:
        return { MenuBaseComponent::MENU_WOODEN_BOX, true };
    }
}

void Reveal(MenuBaseComponent& box)
{
    // Takes back a request to hide that an earlier building may have left.
    box.requestHideMe = false;
    box.Show();
    box.UpdateComponents();
    // Sliding from the height that it had for another building would lose the place in the list.
    box.ForceHeightCorrection();
    box.UpdateBasePositions();
}
}

/// What the subsystems have registered. It lies on the game's object and goes with it.
struct MenuForge::Makers : Component
{
    // A kind without a maker stays empty here, and BuildBoxes passes over it.
    std::array<BoxMaker, MAX_ELEMENT> ofKind;

    static Makers& OfGame()
    {
        SceneObject& game = *Game().sceneObject;
        Makers* makers = game.Get<Makers>();
        return makers ? *makers : game.Add<Makers>();
    }
};

// A second maker for a kind replaces the first. It has to come before the menu builds its boxes,
// which happens only while the list is empty.
void MenuForge::RegisterMaker(MenuElements kind, BoxMaker maker)
{
    Makers::OfGame().ofKind[static_cast<size_t>(kind)] = std::move(maker);
}

void MenuForge::InitComponents()
{
    // Loaded first because UpdateComponents begins by saving contentY into the same building,
    // which would overwrite the stored place.
    contentY = data ? data->lastScrollPositionY : 0.0f;
    UpdateComponents(data);
}

void MenuForge::BuildBoxes()
{
    for (size_t kind = 0; kind < MAX_ELEMENT; ++kind)
        if (const BoxMaker& make = Makers::OfGame().ofKind[kind])
            boxes[kind] = &make(*this, StyleOf(static_cast<MenuElements>(kind)));
}

// Null is allowed: no box passes Shows, so all are asked to hide, and the scroll place becomes 0.
// They keep their last building meanwhile.
void MenuForge::UpdateComponents(BuildingData* building)
{
    if (data)
        data->lastScrollPositionY = contentY;
    data = building;
    if (data && componentList.empty())
        BuildBoxes();

    for (size_t kind = 0; kind < MAX_ELEMENT; ++kind)
    {
        MenuBaseComponent* box = boxes[kind];
        if (!box)
            continue;
        if (data)
            box->buildingData = data;
        if (Shows(static_cast<MenuElements>(kind)))
            Reveal(*box);
        else
            box->requestHideMe = true;
    }
    BaseMenu::Update(0.0f); // no picture shows the boxes of the building before
    // Set last, since UpdateHeight may shift contentY while the boxes change.
    contentY = data ? data->lastScrollPositionY : 0.0f;
}

// The building's own list must name the kind; only then does the state of the game decide, and
// kinds without a case are shown.
bool MenuForge::Shows(MenuElements kind) const
{
    if (!data || std::ranges::count(data->menuElementList, kind) == 0)
        return false;
    const GameManager& game = Game();
    switch (kind)
    {
    case MenuElements::STATUE_OFFER:
        return game.achievementManager->statueOfferRunning &&
               game.achievementManager->statueSelectionHighlight == game.achievementManager->lastStatueOffer;
    case MenuElements::HONOR_POINTS_SHOP:
        return game.achievementManager->statueSelectionHighlight == HONOR_POINTS_SHOP_CARD;
    case MenuElements::AUTO_MOVE:
        return game.buildingManager->HasActiveCastleEmployee(EmployeeManager::ROYAL_AUTOMOVE);
    case MenuElements::RELICS:
        return game.playerData->cityLevel >= PlayerData::SUPER_VILLAIN_MIN_CITY_LEVEL;
    case MenuElements::WORKER_REQUEST:
    case MenuElements::WORKER_REWARD:
        return game.tutorialManager->HasTutorialConditionReached(
            TutorialCondition::TUTORIAL_CONDITION_PLACE_ROYAL_VAULT);
    default:
        return true;
    }
}

// Keeps the first visible box in place when boxes above it change height. With contentY 500 and
// that box at 400, growth of 120 above moves it to 520 and contentY to 620. At the very top
// nothing is corrected, so the menu stays there.
void MenuForge::UpdateHeight()
{
    const auto firstInView = std::ranges::find_if(componentList, [this](const ComponentListStruct& entry) {
        return entry.component && entry.component->IsActive() && entry.y + entry.height > contentY;
    });
    if (firstInView == componentList.end() || contentY == 0.0f)
        return ScrollableMenu::UpdateHeight();
    const float before = firstInView->y;
    ScrollableMenu::UpdateHeight();
    // The same entry is read before and after, so the base's UpdateHeight must not add or remove
    // entries.
    contentY += firstInView->y - before;
    contentHolder->SetPosition(0.0f, std::trunc(contentY), contentHolder->Position().z);
}

void MenuForge::Hide()
{
    ScrollableMenu::Hide();
    if (data)
        data->lastScrollPositionY = contentY;
}

void MenuForge::ResetScrollPosition()
{
    // Only the momentum ends; contentY and the stored place stay.
    scrollSpeed = 0.0f;
}

void MenuForge::ToggleStatueOffer(bool show)
{
    ToggleStatueBox(MenuElements::STATUE_OFFER, show);
}

void MenuForge::ToggleHonorPointsShop(bool show)
{
    ToggleStatueBox(MenuElements::HONOR_POINTS_SHOP, show);
}

// Does nothing before the boxes are built or for another building. Shows is not asked here, but
// the next UpdateComponents decides by it again.
void MenuForge::ToggleStatueBox(MenuElements kind, bool show)
{
    MenuBaseComponent* box = GetBox(kind);
    if (!box || !data || data->bType != BuildingType::STATUE)
        return;
    if (show)
        return Reveal(*box);
    box->requestHideMe = true;
    box->Hide();
}

/*
 * Lists what honor points can buy and what they have bought, and turns taps into game events. A
 * row never changes its item: it sends a toggle, upgrade or purchase event, and the box rebuilds
 * its rows when a purchase, a toggle or a statue's rise is announced. Between rebuilds only the
 * background follows the balance. Below the highest statue level the rows are locked and have no
 * buttons.
 */
#include "quests/screens/MenuComponentHonorPointsShop.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/screens/MenuComponentAchievements.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
using enum ShopItemKind;

constexpr float S = MenuBaseComponent::SPACER, H = ComponentHonorPointsShop::HEIGHT;

/// The bought steps of unicorn energy share one row, which shows their sum.
int UnicornEnergyShown(const HonorPointsShopItem& item)
{
    return item.collected ? std::max(Game().achievementManager->honorPointsUnicornEnergy, 1) : 1;
}

/// What the player has from elsewhere isn't offered.
bool IsListed(const HonorPointsShopItem& item)
{
    const GameManager& game = Game();
    // Unicorn steps get one row for each collected state, taken by the first in the list. With
    // five steps and the first two bought, the first and the third are shown. The item must come
    // from this very list, as the search result is read without a check for the end.
    if (item.shopItemKind == SHOP_ITEM_UNICORN)
        return &item == std::ranges::find_if(game.achievementManager->honorPointsShopList, [&](const auto& other) {
                            return other->shopItemKind == SHOP_ITEM_UNICORN && other->collected == item.collected;
                        })->Get();
    if (item.collected)
        return true;
    if (item.shopItemKind == SHOP_ITEM_ICE_FORTRESS)
        return !game.buildingManager->dungeon1SeasonUpgrade;
    // An employee that can't be found still leaves the item listed; only one already collected or
    // in the season shop hides it.
    const EmployeeData* employee = item.isEmployee ? game.employeeManager->FindEmployeeById(item.employeeID) : nullptr;
    return !employee || !(employee->employeeCollected || employee->IsInSeasonShop());
}

std::vector<std::string> BackgroundsOf(const HonorPointsShopItem& item, bool unlocked)
{
    if (!unlocked)
        return { "GFX/HUD/button_achievement_locked_168" };
    // The second picture is for a price out of reach, and OnStep picks between the two. The other
    // cases have a single picture.
    if (!item.collected)
        return { "GFX/HUD/shop_button_168", "GFX/HUD/shop_button_unselected_168" };
    return { item.hasToggle ? "GFX/HUD/shop_button_blue_168" : "GFX/HUD/default_blue_unclickable" };
}
}

// ---- A row

void ComponentHonorPointsShop::Create(HonorPointsShopItem& item, bool unlocked)
{
    honorPointsShopItem = &item;
    const MenuBaseComponent& box = *menuComponentParent;
    // Locked rows and bought items without a toggle get no button, and their picture hangs on the
    // row itself. Otherwise the button is made first, to be the picture's parent, and completed by
    // CreateDynamic once the background exists.
    if (unlocked && (item.hasToggle || !item.collected))
        button = &ButtonAt(sceneObject, {});
    AddPicture(button ? button->sceneObject : sceneObject, unlocked);
    BarAt(sceneObject, { H + S, 0.0f, 0.0f }, "HUD/default_brown_bar", box.RowWidth() - H - S, H);
    AddTexts();
    if (!button)
        return;
    button->CreateDynamic(background->sceneObject, H, H, box.scale, box.TouchZ() + 1.0f);
    SetTapEvent();
    OnStep(0.0f);
}

void ComponentHonorPointsShop::AddPicture(SceneObject* parent, bool unlocked)
{
    constexpr float DOT_X = H - 32.0f, DOT_Y = H - 24.0f, DOT_STEP = 23.2f;
    const HonorPointsShopItem& item = *honorPointsShopItem;
    const std::string step =
        item.shopItemKind == SHOP_ITEM_UNICORN ? "_" + std::to_string(UnicornEnergyShown(item)) : "";
    background = &ToggleAt(parent, {}, BackgroundsOf(item, unlocked));
    SceneObject* square = background->sceneObject;
    SpriteAt(square, { H / 2.0f, H / 2.0f }, "GFX/Items/honorshop/" + item.gfx + step, item.hasToggle ? 0.925f : 1.0f);
    if (!item.hasToggle)
        return;
    // State 0 has the left dot and state 1 the right, 23.2 apart; the filled one marks the present
    // state.
    for (const int state : { 0, 1 })
        SpriteAt(square, { DOT_X - DOT_STEP * static_cast<float>(1 - state), DOT_Y, -0.2f },
                 state == item.toggleState ? "GFX/HUD/white_dot_filled_40" : "GFX/HUD/white_dot_40", 0.6f);
}

void ComponentHonorPointsShop::SetTapEvent()
{
    HonorPointsShopItem* item = honorPointsShopItem;
    // Collected is asked first, so a bought employee with a toggle is toggled and not upgraded
    // again. An unbought employee sends its own record, other items send themselves.
    if (item->collected)
        button->SetClickEvent(GAME_EVENT_TOGGLE_HONOR_POINT_SHOP_ITEM, item);
    else if (item->isEmployee)
        button->SetClickEvent(GAME_EVENT_START_UPGRADE_EMPLOYEE,
                              Game().employeeManager->FindEmployeeById(item->employeeID));
    else
        button->SetClickEvent(GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_START, item);
}

void ComponentHonorPointsShop::AddTexts()
{
    constexpr float PRICE_HEIGHT = 48.0f;
    const HonorPointsShopItem& item = *honorPointsShopItem;
    const float room = menuComponentParent->RowWidth() - H - 3.0f * S, x = H + 2.0f * S + room / 2.0f;
    // The price line takes 48 off the top only while there is a price to pay. The description gets
    // the rest and is shrunk if it runs higher.
    const float top = H - S / 2.0f - (item.collected ? 0.0f : PRICE_HEIGHT), bottom = S / 2.0f;
    if (!item.collected)
        TextAt(sceneObject, { x, top + PRICE_HEIGHT / 2.0f },
               { "TRADE_FOR_HONOR_POINTS", { { "$NUMBER", item.price } } }, 36.0f, { .room = room });

    const std::string& key = item.IsOn() ? item.descriptionText : item.descriptionTextDisabled;
    TextRenderer& description =
        TextAt(sceneObject, { x, (top + bottom) / 2.0f }, { key.c_str(), { { "$NUMBER", UnicornEnergyShown(item) } } },
               item.collected ? 30.0f : 26.0f, { .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .wrap = room });
    ShrinkToHeight(description, top - bottom);
}

bool ComponentHonorPointsShop::IsTooDear() const
{
    // A balance equal to the price is enough.
    return !honorPointsShopItem->collected && BalanceOf(Currency::HONOR_POINTS) < honorPointsShopItem->price;
}

void ComponentHonorPointsShop::OnStep(float)
{
    if (button && honorPointsShopItem)
        background->SetVariation(IsTooDear());
}

void ComponentHonorPointsShop::OnEventReceived(const GameEvent& event)
{
    // The tap may belong to another row, so the payload is compared, and only after the event
    // type, which tells what the payload is. Only a price out of reach opens the hint. Unbought
    // employees send a different event and so don't reach this point.
    if (event.eventType != GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_START || !honorPointsShopItem ||
        event.Payload<HonorPointsShopItem>() != honorPointsShopItem || !IsTooDear())
        return;
    const Vector3 place = sceneObject->ToWorld({ H / 2.0f, 60.0f, 0.0f });
    if (InfoTouchText* tooltip = InfoTouchText::Open("INFO_PURCHASE_HONOR_POINTS_MISSING", {}, place.x, place.y))
        tooltip->SetAutoTimeout(1.5f);
}

void ComponentHonorPointsShop::Show()
{
    if (button)
        button->Show();
}

void ComponentHonorPointsShop::Hide()
{
    if (button)
        button->Hide();
}

// ---- The box

void MenuComponentHonorPointsShop::UpdateComponents()
{
    const AchievementManager& achievements = *Game().achievementManager;
    const bool unlocked = achievements.statueLevel >= AchievementManager::MAX_STATUE_LEVEL;
    const auto& items = achievements.honorPointsShopList;
    RemoveAllComponents();
    // From last to first with the headline at the end, as the box is stacked from the bottom up.
    for (auto item = items.rbegin(); item != items.rend(); ++item)
        if (IsListed(**item))
            AddRow<ComponentHonorPointsShop>().Create(**item, unlocked);
    ShowLockableHeadline(AddHeadline("HONOR_POINTS_SHOP", Currency::HONOR_POINTS, 41.0f), GetText("HONOR_POINTS_SHOP"),
                         !unlocked);
    ForceHeightCorrection();
    UpdateBasePositions();
}

/// The manager has heard these events before, and done the deed.
void MenuComponentHonorPointsShop::OnEventReceived(const GameEvent& event)
{
    constexpr EventType CHANGES[] = { GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM,
                                      GAME_EVENT_BUY_HONOR_POINT_SHOP_EMPLOYEE_CONFIRM,
                                      GAME_EVENT_TOGGLE_HONOR_POINT_SHOP_ITEM, GAME_EVENT_VISUAL_STATUE_LVL_UP };
    // A toggle needs a rebuild too, since dots and texts are drawn only when a row is created. A
    // box that is about to hide is left as it is.
    if (!requestHideMe && std::ranges::count(CHANGES, event.eventType) > 0)
        UpdateComponents();
}

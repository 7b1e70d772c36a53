/*
 * Builds two kinds of row: a tall one that sells a slot and a thin one that only names the level
 * at which a slot opens. For a sale, the public methods differ just in event, text, price and
 * currency; they all end in Create, which stores the price, builds the button and the texts from
 * it and then arms the button. Show, Hide and Dispose pass on to that button, so a slot must have
 * been created before them.
 */
#include "city/screens/SlotOffers.h"

#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Utf8.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float SPACER = MenuBaseComponent::SPACER;
}

// ---- A place to buy

void ComponentAvailableNow::CreateSpecialAvailable(BuildingData& building, int slot)
{
    Create(GAME_EVENT_ADD_SPECIAL, building, slot, building.specials.at(slot)->GetDescription(),
           building.specialSlotsAvailablePriceLookUp.at(slot), Currency::GOLD);
}

void ComponentAvailableNow::CreateEmployeeAvailableGoldPurchase(BuildingData& building, int slot)
{
    const bool isCastle = building.bType == BuildingType::CASTLE;
    Create(GAME_EVENT_ADD_EMPLOYEE_SLOT, building, slot,
           isCastle ? "SPACE_FOR_EMPLOYEES_CASTLE_DESC" : "SPACE_FOR_EMPLOYEES_DESC",
           building.employeeSlotsAvailablePriceLookUp.at(slot), Currency::GOLD);
}

void ComponentAvailableNow::CreateEmployeeAvailableDiamondPurchase(BuildingData& castle, int slot)
{
    // The slot only travels with the event here; the price comes from the building manager and not
    // from a table by slot, as it does for gold.
    Create(GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START, castle, slot,
           "SPACE_FOR_EMPLOYEES_CASTLE_FOR_DIAMONDS_DESC", Game().buildingManager->GetPriceForAdditionalCastleSlot(),
           Currency::DIAMONDS);
}

void ComponentAvailableNow::Create(EventType event, BuildingData& building, int slot, const Words& info, int cost,
                                   Currency paidIn)
{
    // AddPlus and AddTexts read both fields, and AddPlus makes the button that SetClickEvent
    // needs, so this order has to stay.
    price = cost;
    currency = paidIn;
    AddPlus(building);
    AddTexts(info);
    purchaseButton->SetClickEvent(event, &building, Box(slot));
}

void ComponentAvailableNow::AddPlus(BuildingData& building)
{
    const bool isGold = currency == Currency::GOLD;
    const std::string picture = isGold ? "GFX/HUD/shop_plus2" : "GFX/HUD/shop_plus";
    purchaseButton = &PurchaseButtonAt(sceneObject, {});
    SceneObject* content = EmptyAt(purchaseButton->sceneObject, {});
    SceneObject* plus = ToggleAt(content, {}, { picture + "_128", picture + "_unselected_128" }).sceneObject;
    plus->SetScale(HEIGHT / AdditionalItemSlot::PICTURE_SIZE);
    if (isGold)
        PointsOnPlus(plus, &building, price);
    else
        TextAt(plus, AdditionalItemSlot::LABEL, HUDManager::GetNumberText(price), 24.0f, { .face = LIGHT_GREY });

    const MenuBaseComponent& box = *menuComponentParent;
    purchaseButton->CreateDynamic(content, HEIGHT, HEIGHT, box.scale, box.TouchZ() + 1.0f);
    purchaseButton->AddSwitchableComponent(plus);
    purchaseButton->SetCosts(price, currency);
}

/// Price and description are one block in the middle of their bar.
void ComponentAvailableNow::AddTexts(const Words& info)
{
    constexpr float GAP = 0.5f * SPACER, MARGIN = 0.5f * SPACER;
    constexpr int SHORT_TEXT = 40;
    // The bar takes what the square plus and one spacer leave of the row: with a row of 600 and a
    // spacer of 20 it is 412 wide, and the words get 372.
    const float w = menuComponentParent->RowWidth() - HEIGHT - SPACER, room = w - 2.0f * SPACER;
    const std::string priceLine = GetText("BUY_FOR") + " " + HUDManager::GetNumberText(price) + " " +
                                  GetText(currency == Currency::GOLD ? "GOLD" : "DIAMONDS") + Sign(":");

    SceneObject* bar = BarAt(sceneObject, { HEIGHT + SPACER, 0.0f }, "HUD/default_brown_bar", w, HEIGHT).sceneObject;
    TextRenderer& header = TextAt(bar, {}, priceLine, 36.0f, { .room = room });
    TextRenderer& text = TextAt(bar, {}, info, CountLetters(info.text) < SHORT_TEXT ? 30.0f : 28.0f,
                                { .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .wrap = room });
    // The header keeps its size and only the description gives way. With a header 40 high and a
    // spacer of 20 it may take 168 - 40 - 10 - 10 = 108.
    ShrinkToHeight(text, HEIGHT - TextHeight(header) - GAP - MARGIN);

    // Has to follow the shrinking, since it measures the final heights. Heights of 40 and 60 with
    // a gap of 10 make a block of 110, so top is 139; the header's middle lies at 119, the
    // description's at 59, and 29 stay free above and below.
    const float top = (HEIGHT + TextHeight(header) + GAP + TextHeight(text)) / 2.0f;
    header.sceneObject->SetPosition(w / 2.0f, top - TextHeight(header) / 2.0f, -0.1f);
    text.sceneObject->SetPosition(w / 2.0f, HEIGHT - top + TextHeight(text) / 2.0f, -0.1f);
}

void ComponentAvailableNow::Dispose()
{
    purchaseButton->Dispose();
}

void ComponentAvailableNow::Show()
{
    purchaseButton->Show();
}

void ComponentAvailableNow::Hide()
{
    purchaseButton->Hide();
}

// ---- A place to come

void ComponentAvailableSoon::CreateSpecialTeaser(const BuildingData& building, int slot)
{
    Create(building.specials.at(slot)->name, building.specialSlotsAvailableLevelLookUp.at(slot));
}

void ComponentAvailableSoon::CreateEmployeeTeaser(const BuildingData& building, int slot)
{
    // Slots count from zero, the player from one: slot 3 is announced as number 4.
    Create(GetText("SPACE_FOR_EMPLOYEES", { { "$NUMBER", std::to_string(slot + 1) } }),
           building.employeeSlotsAvailableLevelLookUp.at(slot));
}

void ComponentAvailableSoon::Create(const std::string& place, int level)
{
    availableAtLevel = level;
    const std::string line = GetText("FROM", { { "$NAME", place }, { "$NUMBER", std::to_string(level) } });
    // The words begin one spacer after the square and end one before the row does: in a row of 600
    // with a spacer of 20 they run from 68 to 580.
    const float room = menuComponentParent->RowWidth() - HEIGHT - 2.0f * SPACER;

    SceneObject* square = BarAt(sceneObject, {}, "HUD/default_brown_bar", HEIGHT, HEIGHT).sceneObject;
    SpriteAt(square, { HEIGHT / 2.0f, HEIGHT / 2.0f }, "GFX/Menu/plus", 0.6f);
    TextAt(sceneObject, { HEIGHT + SPACER, HEIGHT / 2.0f }, line, 28.0f,
           { .pivot = TextPivot::LEFT_MIDDLE, .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .room = room });
}

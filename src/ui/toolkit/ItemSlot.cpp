/*
 * Draws the square under a tile, which shrinks a little while it is touched, and the plus that
 * offers another cell with its price, its points and the tutorial's hand. All three moving parts
 * are driven by OnStep: the square eases towards its held or free size, the points label asks the
 * building again, and the plus checks whether the hand has a reason to show. The label and the
 * hand are only touched when their outcome differs from the step before.
 */
#include "ui/toolkit/ItemSlot.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "quests/QuestManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr int CHEAP_UPGRADE_BELOW = 300;

/// Whether the tutorial asks for the cell that this event buys in such a building.
bool AsksToExpand(TutorialPointer pointer, BuildingType type, EventType event)
{
    switch (pointer)
    {
    case TutorialPointer::POINT_TO_DUNGEON_EXPAND_INVENTORY:
        return type == BuildingType::DUNGEON_1 && event == GAME_EVENT_ADD_INVENTORY_SLOT;
    case TutorialPointer::POINT_TO_TAVERN_EXPAND_INVENTORY:
        return type == BuildingType::TAVERN && event == GAME_EVENT_ADD_INVENTORY_SLOT;
    case TutorialPointer::POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT:
        return type == BuildingType::TAVERN && event == GAME_EVENT_ADD_CUSTOMER_SLOT;
    default:
        return false;
    }
}

/// At its highest level a building has room for ever fewer points.
class PointsOfPurchase : public Component
{
public:
    void Create(TextRenderer& label, BuildingData* gainer, int paid)
    {
        text = &label;
        building = gainer;
        price = paid;
        // Fills the label at once. Points start at -1, so even a result of 0 counts as a change
        // and gets written.
        OnStep(0.0f);
    }

    void OnStep(float) override
    {
        // The answer can change with the building, so it is asked for on each step; without a
        // building it is 0.
        const int now = building ? building->GetXPOfPurchase(price) : 0;
        if (std::exchange(points, now) != now)
            text->SetText(PointsLabel(now));
    }

private:
    Link<TextRenderer> text;
    Link<BuildingData> building;
    int price = 0, points = -1;
};
}

// ---- The square under a tile

void ItemSlot::Create(float w, float h, const std::vector<std::string>& sprites)
{
    width = w;
    height = h;
    // With an empty first name the square has no picture and slotItem stays unset, so whatever
    // uses it must allow for that. The list itself needs at least one entry.
    if (sprites.front().empty())
        return;
    std::vector<std::string> paths;
    for (const std::string& sprite : sprites)
        paths.push_back("GFX/HUD/" + sprite);
    slotItem = &ToggleAt(sceneObject, { 0.0f, 0.0f, 0.0f }, paths);
    Redraw();
}

void ItemSlot::SetSprite(int variation)
{
    if (slotItem)
        slotItem->SetVariation(variation);
}

void ItemSlot::SetOpacity(float alpha)
{
    if (slotItem)
        slotItem->SetOpacity(alpha);
}

// Must be called again for as long as the touch lasts: the count of 2 covers two calls of OnStep,
// so a single step without renewal does not let go. Without a picture the square stays inactive,
// which keeps OnStep from reaching Redraw.
void ItemSlot::OnTouchHold()
{
    onTouchCount = 2;
    onTouchActive = slotItem;
}

void ItemSlot::OnStep(float seconds)
{
    constexpr float MOST = 0.035f, SPEED = 0.5f;
    if (!onTouchActive)
        return;
    const bool held = onTouchCount > 0;
    // The full shrink of 3.5 percent takes 0.035 / 0.5 = 0.07 seconds, and so does the way back.
    onTouchScale = std::clamp(onTouchScale + (held ? SPEED : -SPEED) * seconds, 0.0f, MOST);
    onTouchCount = std::max(onTouchCount - 1, 0);
    // On the step that brings the scale back to 0 this turns false, but Redraw still runs and
    // restores the full size.
    onTouchActive = held || onTouchScale > 0.0f;
    Redraw();
}

void ItemSlot::Redraw()
{
    slotItem->SetSize(width * (1.0f - onTouchScale), height * (1.0f - onTouchScale));
    // Shifting by half of what was lost keeps the square centred: a width of 200 shrinks to 193
    // and moves by 3.5.
    slotItem->sceneObject->SetPosition(width * onTouchScale / 2.0f, height * onTouchScale / 2.0f, 0.0f);
}

// ---- The plus

std::string PointsLabel(int points)
{
    // In Chinese the unit is dropped from 1000 upwards: 999 still has it, 1000 stands alone.
    const bool hasRoom = points < 1000 || !LocalizationManager::instance->IsChinese();
    return HUDManager::GetNumberText(points) + (hasRoom ? " " + GetText("RP") : "");
}

TextRenderer& PointsOnPlus(SceneObject* plus, BuildingData* building, int listPrice)
{
    const bool isChinese = LocalizationManager::instance->IsChinese();
    TextRenderer& text =
        TextAt(plus, AdditionalItemSlot::LABEL, {}, isChinese ? 20.0f : 24.0f,
               { .face = LIGHT_GREY, .outline = { 0.1f, 0.1f, 0.1f, isChinese ? 1.0f : 0.75f }, .room = 108.0f });
    text.sceneObject->Add<PointsOfPurchase>().Create(text, building, listPrice);
    return text;
}

void AdditionalItemSlot::Create(EventType event, BuildingData* building, int level, int newPrice, int listPrice,
                                float w, float h, float scale, float touchZ)
{
    eventType = event;
    buildingData = building;
    size = { w, h };
    price = newPrice;
    // Without a building the plus counts as unavailable, and both variations then show the same
    // disabled picture.
    isAvailable = building && building->level >= level;

    button = &PurchaseButtonAt(sceneObject, {});
    button->sceneObject->SetScale(w / PICTURE_SIZE, h / PICTURE_SIZE);
    const char* disabled = "GFX/HUD/shop_plus2_disabled1_128";
    ToggleSpritePrefab& plus = ToggleAt(button->sceneObject, { 0.0f, 0.0f, 0.0f },
                                        { isAvailable ? "GFX/HUD/shop_plus2_128" : disabled,
                                          isAvailable ? "GFX/HUD/shop_plus2_unselected_128" : disabled });

    // Points are reckoned from the list price, while the button charges newPrice, so a free cell
    // can still show points.
    TextRenderer& text = PointsOnPlus(plus.sceneObject, building, listPrice);

    // One deeper than touchZ, so whatever registers at touchZ itself is asked first.
    button->CreateDynamic(plus.sceneObject, w, h, scale, touchZ + 1.0f);
    button->SetClickEvent(event);
    button->AddSwitchableComponent(plus.sceneObject);
    button->AddSwitchableComponent(text.sceneObject);
    button->SetCosts(price, Currency::GOLD);
    if (!Game().IsMenuForgeActive(building))
        button->Hide();
}

void AdditionalItemSlot::Dispose()
{
    button->Dispose();
}

void AdditionalItemSlot::Hide()
{
    button->Hide();
}

void AdditionalItemSlot::Show()
{
    button->Show();
}

void AdditionalItemSlot::OnStep(float)
{
    const GameManager& game = Game();
    if (!buildingData || game.isLoading)
        return;
    const TutorialPointer pointer = game.tutorialManager->currentTutorialPointer;
    SetReasonForHand(pointsToExpand, price == 0 && AsksToExpand(pointer, buildingData->bType, eventType));
    // The price must be below the limit and covered by the player's gold: 299 passes with 299
    // gold, 300 never does.
    SetReasonForHand(pointsToUpgrade, pointer == TutorialPointer::POINT_TO_IMPROVE_BUILDINGS &&
                                          price < CHEAP_UPGRADE_BELOW && BalanceOf(Currency::GOLD) >= price &&
                                          game.questManager->CheckOnTutorialQuestRunning());
}

// Runs on each step but acts only when the reason changes. Both reasons share one hand, so it is
// created only if none is there yet.
void AdditionalItemSlot::SetReasonForHand(bool& reason, bool holds)
{
    constexpr float ABOVE_MIDDLE = 150.0f, DOWNWARDS = 270.0f;
    if (std::exchange(reason, holds) == holds)
        return;
    if (holds && !tutorialPointer)
    {
        tutorialPointer =
            &EmptyAt(sceneObject, { size.x / 2.0f, size.y / 2.0f + ABOVE_MIDDLE, -0.6f })->Add<TutorialPointerHand>();
        tutorialPointer->Create(DOWNWARDS, PointerLocation::SHOP);
    }
    else if (!holds && tutorialPointer)
    {
        // The hand is told to remove itself; clearing the link lets a later reason create a new
        // one.
        tutorialPointer->TriggerRemoveMe();
        tutorialPointer = nullptr;
    }
}

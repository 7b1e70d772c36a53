/*
 * Shows the heroes inside a building as tiles and keeps each tile in step with its live HeroData.
 * The box hands the building's customers to FollowList on every Update, and the tiles are filled
 * through ItemCustomer::Create. From then on OnStep compares what the tile last drew with the hero
 * and moves the drawn values towards the real ones. A tile has either a purse or two gauges, fixed
 * when it is created, and goldText tells the two apart.
 */
#include "heroes/screens/MenuComponentCustomerList.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "heroes/HeroData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/FollowList.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Meter.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr const char* WHITE_SQUARE = "GFX/HUD/white32x32";
constexpr float SCALE_ICON_MAX_TIMER = 0.3f;
constexpr float BAND_Y = 20.0f, BAR_Y = 42.0f;

/// What a hero strikes with: mana if it has any, or else stamina.
struct Strength
{
    int potions;
    float value, maximum;

    // The potion count goes by manaPotionsMax, but the value and its maximum go by maxMana, so the
    // two choices are made separately.
    explicit Strength(const HeroData& hero)
        : potions(hero.manaPotionsMax > 0 ? hero.manaPotions : hero.staminaPotions),
          value(hero.maxMana > 0.0f ? hero.mana : hero.stamina),
          maximum(hero.maxMana > 0.0f ? hero.maxMana : hero.maxStamina)
    {
    }
};
}

// ---- The tile

void ItemCustomer::Create(HeroData* hero, BuildingData* building, float w, float h, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    heroData = hero;
    buildingData = building;
    visualLevel = hero->level;
    // Both start at the real purse, so a hero who comes in with 500 gold shows 500 at once,
    // without counting up or pulsing.
    visualGold = lastGoldCheck = hero->gold;
    lastHealth = hero->health;
    rootObject = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });

    const SpriteRenderer& portrait = SpriteAt(rootObject, { w / 2.0f, 2.0f, -0.05f }, "GFX/" + hero->miniPortrait);
    customerIcon = portrait.sceneObject;
    // Fits the portrait to the tile with 2 units free on each side: a 200 wide picture in a 104
    // wide tile gets 0.5. The lower bound of 1 keeps a picture without width from dividing by
    // zero.
    customerIconBaseScale = (w - 4.0f) / std::max(portrait.NativeWidth(), 1.0f);
    customerIcon->SetScale(customerIconBaseScale);
    levelPreviewText = &LevelBadgeAt(rootObject, { w - 4.0f, h - 4.0f, -0.2f }, hero->level);
    levelPreviewText->sceneObject->SetScale(1.1f);
    SpriteRenderer& band = SpriteAt(rootObject, { w / 2.0f, BAND_Y, -0.05f }, WHITE_SQUARE);
    band.sceneObject->SetScale((w - 12.0f) / 32.0f, 0.9f);
    band.color = { 0.25f, 0.25f, 0.25f, 0.5f };

    if (building->IsDungeon())
    {
        constexpr Color RED = Color::FromHex("#f0303f"), BLUE = Color::FromHex("#3fa0ff"),
                        GREEN = Color::FromHex("#6cd83c");
        const bool drinksMana = hero->manaPotionsMax > 0;
        const Strength strength(*hero);
        left = AddGauge(16.0f, "GFX/Items/icon_shop_potion_red_112", RED, h - 54.0f, hero->health, hero->maxHealth);
        right = AddGauge(w - 16.0f,
                         drinksMana ? "GFX/Items/icon_shop_potion_blue_112" : "GFX/Items/icon_shop_potion_green_112",
                         drinksMana ? BLUE : GREEN, h - 84.0f, strength.value, strength.maximum);
        // Writes the first potion counts, since visualPotions starts at -1 and so differs from any
        // real count. That also starts a pulse, which the next line cancels so that a new tile
        // stands still. Both gauges must exist by now.
        UpdateGauges();
        scaleIconTimer = 0.0f;
    }
    else
    {
        // Icon and text are made without a place because ShowGold sets both, once the width of the
        // number is known.
        goldIcon = SpriteAt(rootObject, {}, "GFX/HUD/gold_64", 0.45f).sceneObject;
        goldText =
            &TextAt(rootObject, {}, std::string(), 22.0f, { .pivot = TextPivot::LEFT_MIDDLE, .room = w - 40.0f });
        ShowGold();
    }
    // No time passes here, so itemScale stays at its initial 0.5, but the root object takes on
    // that scale and place before the first step.
    UpdateSize(0.0f);
}

ItemCustomer::Gauge ItemCustomer::AddGauge(float x, const char* potion, Color color, float fullLength, float value,
                                           float maximum)
{
    // The count stands on the inner side of its potion: at x 16 it starts at 34 and runs right, at
    // w - 16 it ends at w - 34.
    const bool isLeft = x < width / 2.0f;
    SpriteAt(rootObject, { x, 22.0f, -0.15f }, potion, 0.4f);
    TextRenderer& count = TextAt(rootObject, { x + (isLeft ? 18.0f : -18.0f), 18.0f }, std::string(), 18.0f,
                                 { .pivot = isLeft ? TextPivot::LEFT_MIDDLE : TextPivot::RIGHT_MIDDLE });
    // Starting 4.5 to the left centres the 9 wide bar on x.
    Gauge gauge{ &count, &MeterAt(rootObject, { x - 4.5f, BAR_Y }, 9.0f, fullLength, color) };
    gauge.ShowValue(value, maximum);
    return gauge;
}

void ItemCustomer::Gauge::ShowValue(float value, float maximum)
{
    // Remembers the drawn value, not the hero's, because UpdateGauge measures its next step from
    // here.
    visualValue = value;
    bar->SetShare(value / maximum);
}

void ItemCustomer::OnStep(float seconds)
{
    UpdateSize(seconds);
    if (goldText)
        UpdateGold();
    else
        UpdateGauges();
    if (heroData->level != visualLevel)
        levelPreviewText->SetLevel(visualLevel = heroData->level);
    // Runs last, so that a pulse started by the gold or the gauges above already moves in this
    // step.
    UpdatePulse(seconds);
}

/// It grows when the hero comes, and shrinks away just before it leaves.
void ItemCustomer::UpdateSize(float seconds)
{
    // Scale per second: growing from 0.5 to 1 takes about 0.07 seconds, shrinking from 1 to 0
    // about 0.14.
    constexpr float SCALE_SPEED = 7.0f;
    const float target = heroData->leaveAfterServiceDoneCountdown > 0.0f ? 0.0f : 1.0f;
    if (itemScale == target)
        return;
    itemScale = MoveTowards(itemScale, target, SCALE_SPEED * seconds);
    rootObject->SetScale(itemScale);
    // Moves the root by half of the lost size, so that the tile scales about its centre: at width
    // 100 and scale 0.5 it starts at x 25.
    rootObject->SetPosition(width * (1.0f - itemScale) / 2.0f, height * (1.0f - itemScale) / 2.0f, 0.0f);
}

void ItemCustomer::UpdateGold()
{
    const int gold = heroData->gold;
    // The pulse follows the real purse, not the number being counted, so one payment gives one
    // pulse however long the count runs.
    if (std::exchange(lastGoldCheck, gold) != gold)
        StartPulse();
    if (visualGold == gold)
        return;
    // Closes a seventeenth of the gap and one more on each call. From 0 to 170 the first step is
    // 11; from 100 to 95 the division gives 0 and the extra one still leads to 99. The step is
    // never larger than the gap, so the count ends exactly on the purse.
    visualGold += (gold - visualGold) / 17 + (gold > visualGold ? 1 : -1);
    ShowGold();
}

void ItemCustomer::ShowGold()
{
    constexpr float ICON_WIDTH = 32.0f;
    // The text has to be set before it is measured below. Icon and number are centred as one: at
    // width 120 and text width 48 the pair starts at 20 and the number at 52.
    goldText->SetText(HUDManager::GetNumberText(visualGold));
    const float start = (width - ICON_WIDTH - TextWidth(*goldText)) / 2.0f;
    goldIcon->SetPosition(start + ICON_WIDTH / 2.0f - 2.0f, BAND_Y, -0.1f);
    goldText->sceneObject->SetPosition(start + ICON_WIDTH, BAND_Y, -0.1f);
}

void ItemCustomer::UpdateGauges()
{
    const HeroData& hero = *heroData;
    // The exchange stands before the menu test, so lastHealth is kept up even while the menu is
    // not active. The other way round, old wounds would splash as soon as it opened.
    if (hero.health < std::exchange(lastHealth, hero.health) && Game().IsMenuForgeActive(buildingData))
        EmptyAt(rootObject, { width / 2.0f, height / 2.0f, -1.0f })->Add<SplashFX>().Create(0.6f, 0.7f);
    const Strength strength(hero);
    UpdateGauge(left, hero.healthPotions, hero.health, hero.maxHealth);
    UpdateGauge(right, strength.potions, strength.value, strength.maximum);
}

void ItemCustomer::UpdateGauge(Gauge& gauge, int potions, float value, float maximum)
{
    if (std::exchange(gauge.visualPotions, potions) != potions)
    {
        gauge.potionText->SetText(std::to_string(potions));
        StartPulse();
    }
    // The step is a share of the gap plus 1, quicker up than down: a gap of 100 moves by 4 when
    // rising and by 3 when falling. The negative factor makes the step positive for a negative
    // gap, as MoveTowards takes a distance. It counts per call, not per second.
    if (const float gap = value - gauge.visualValue; gap != 0.0f)
        gauge.ShowValue(MoveTowards(gauge.visualValue, value, (gap > 0.0f ? 0.03f : -0.02f) * gap + 1.0f), maximum);
}

void ItemCustomer::StartPulse()
{
    // A running pulse is left to finish. Restarting it on every change would make the icon jump
    // back to its base size.
    if (scaleIconTimer <= 0.0f)
        scaleIconTimer = SCALE_ICON_MAX_TIMER;
}

void ItemCustomer::UpdatePulse(float seconds)
{
    if (scaleIconTimer <= 0.0f)
        return;
    scaleIconTimer = std::max(scaleIconTimer - seconds, 0.0f);
    // Rises for the first half and falls for the second: the peak is 0.15 at half time, which adds
    // 0.1125 to the scale. The last call has the timer at 0, so it puts back the exact base scale.
    const float swell = std::min(scaleIconTimer, SCALE_ICON_MAX_TIMER - scaleIconTimer);
    customerIcon->SetScale(customerIconBaseScale + 0.75f * swell);
}

// ---- The box

void MenuComponentCustomerList::AddComponents()
{
    AddSlotGrid();
    headerText = &AddHeadline("ROOM_FOR", 35.0f);
}

void MenuComponentCustomerList::UpdateComponents()
{
    SlotsBox::UpdateComponents();
    UpdateHeaderText();
    UpdateCustomerList();
}

void MenuComponentCustomerList::Update(float seconds)
{
    SlotsBox::Update(seconds);
    // UpdateCustomerList reads the building without a test of its own, so a box without one must
    // stop here.
    if (buildingData)
        UpdateCustomerList();
}

void MenuComponentCustomerList::UpdateHeaderText()
{
    const int slots = buildingData->customerSlotsSize;
    headerText->SetText(GetText("ROOM_FOR") + " " + std::to_string(slots) + " " +
                        GetText(slots == 1 ? "CUSTOMER" : "CUSTOMERS"));
}

void MenuComponentCustomerList::UpdateCustomerList()
{
    ComponentBaseItemList& grid = *itemListComponent;
    // The second function fills a tile for a hero with the grid's present cell size, so it has to
    // be read when the tile is made.
    FollowList<ItemCustomer>(
        grid, buildingData->customerSlotsSize, buildingData->customers,
        [](const ItemCustomer&) { return ComponentBaseItemList::CUSTOMER_LEFT_DELAY; },
        [&](ItemCustomer& tile, HeroData* hero) {
            tile.Create(hero, buildingData, grid.itemWidth, grid.itemHeight, TouchZ());
        });
}

SlotsBox::Slots MenuComponentCustomerList::GetSlots() const
{
    // The values are matched by position. The last two are member functions of PlayerData, which
    // let the shared slot code work on free customer slots without knowing their kind.
    return { buildingData->customerSlotsSize,
             buildingData->customerSlotsSizeMax,
             buildingData->customerSlotsAvailableLevelLookUp,
             buildingData->customerSlotsAvailablePriceLookUp,
             GAME_EVENT_ADD_CUSTOMER_SLOT,
             GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_CUSTOMER_SLOTS,
             &PlayerData::HasFreeCustomerSlot,
             &PlayerData::RemoveFreeCustomerSlot };
}

void MenuComponentCustomerList::OnSlotBought()
{
    const GameManager& game = Game();
    const int slots = buildingData->customerSlotsSize;
    UpdateHeaderText();
    // The hints wait for an exact count, 3 in a dungeon and 4 in a tavern, while the quest trigger
    // and the pointer below answer to each slot bought in a tavern.
    if (buildingData->IsDungeon() && slots == 3)
        game.hintManager->SolveHint(HintType::HINT_FULL_DUNGEON);
    if (buildingData->bType != BuildingType::TAVERN)
        return;
    if (slots == 4)
        game.hintManager->SolveHint(HintType::HINT_FULL_TAVERN);
    game.questManager->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT);
    game.tutorialManager->RemoveTutorialPointer(TutorialPointer::POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT);
}

SceneObject* MenuComponentCustomerList::FindTile(const Object* record) const
{
    return FindTileOf<ItemCustomer>(record);
}

void MenuComponentCustomerList::ShowSale(const SoldItemInformation& sale)
{
    // The buyer may have no tile, and then no coins rise, but the hero is still heard.
    const SceneObject* buyer = FindTile(sale.heroData);
    for (int cell = 0; buyer && cell < itemListComponent->CellCount(); ++cell)
        if (itemListComponent->GetItem(cell) == buyer)
        {
            itemListComponent->AddGoldForGoldFX(cell, sale.goldGained);
            if (sale.bonusGold > 0)
                itemListComponent->AddBonusGoldForGoldFX(cell, sale.bonusGold);
        }
    Game().soundManager->PlayHeroSound(*sale.heroData, true);
}

void MenuComponentCustomerList::OnEventReceived(const GameEvent& event)
{
    // The base class sees every event first; the tests below concern sales alone.
    SlotsBox::OnEventReceived(event);
    if (event.eventType != GAME_EVENT_ITEM_SOLD || !IsOpen())
        return;
    // Sales in other buildings arrive here too, so the building is compared before any coins are
    // shown.
    if (const auto* sale = event.Payload<SoldItemInformation>(); sale && sale->buildingData == buildingData)
        ShowSale(*sale);
}

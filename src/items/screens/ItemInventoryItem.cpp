/*
 * Keeps each tile in step with its item record by polling: Create builds the parts this record
 * needs, and OnStep then compares the record with the values last shown and redraws what differs.
 * A change of status or count sets a target size on a Part, and Ease moves the part there over the
 * next steps. FollowItems fills a grid with such tiles, in an order that InDisplayOrder can
 * supply. The service calls from outside add the light over a price or countdown, so a missed one
 * leaves no wrong number behind.
 */
#include "items/screens/ItemInventoryItem.h"

#include "buildings/BuildingData.h"
#include "buildings/Relics.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "engine/Engine.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/FollowList.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Meter.h"

#include <algorithm>
#include <tuple>

namespace
{
constexpr float DEFAULT_SCALE_SPEED = 4.0f, SCALE_SPEED_STACK_CHANGED = 2.5f;
constexpr float GOLD_MAX_SCALE = 0.85f;
constexpr float SMALL = 0.1f; // where parts start to grow from

// Meant for ratios below 1.7, since above that it turns negative and would enlarge the tile. At
// 1.5 it gives 12.8, at 1.4 it gives 19.2.
float ShrinkOnSquatScreen()
{
    return 64.0f * (1.7f - GameManager::GetScreenRatio());
}

/// Chinese letters need more room.
float FontSize(float size)
{
    return LocalizationManager::instance->IsChinese() ? size - 2.0f : size;
}

// UpdateHPBar relies on the first condition: the life bar is made only where this holds, so the
// division there has a maximum above zero.
bool StandsInDungeon(const InventoryItemData& item)
{
    return item.monsterMaxHP > 0.0f && item.currentLocation && item.currentLocation->IsDungeon();
}

/// Orange for bosses, gold for villains, red for the rest.
Color ColorOfLifeBar(const InventoryItemData& monster)
{
    return Color::FromHex(monster.IsBoss() ? "#ff8a1e" : monster.IsSuperVillain() ? "#ffc22e" : "#f0303f");
}

void ShineOn(const TextRenderer& text)
{
    // The shine hangs under the text and takes on its scale, which the division by TEXT_SCALE
    // cancels out.
    ShinyFX& shine = EmptyAt(text.sceneObject, { 0.0f, 0.0f, 0.1f })->Add<ShinyFX>();
    shine.Create(1.0f / TEXT_SCALE, 0.75f);
    shine.SetLifeTime(0.75f);
    shine.SetScaleSpeed(3.0f / TEXT_SCALE);
}

/// Goods count backwards, so that the first of a shop's range comes first.
int DisplayRank(InventoryItem kind)
{
    constexpr int JUNK_MOVES_UP = 100;
    const int number = static_cast<int>(kind);
    // InDisplayOrder sorts ranks in descending order. If END_CURE were 50, kind 1 would rank 49
    // and kind 49 would rank 1.
    if (kind < InventoryItem::END_CURE)
        return static_cast<int>(InventoryItem::END_CURE) - number;
    return kind > InventoryItem::START_JUNK ? number - JUNK_MOVES_UP : number;
}

/// What was sold or beaten leaves its place empty for a moment; what the player took away doesn't.
float GapDelay(const ItemInventoryItem& tile)
{
    return tile.Record()->stackSize <= 0 ? ComponentBaseItemList::COMSUMED_DELETE_DELAY
                                         : ComponentBaseItemList::REMOVE_DELETE_DELAY;
}
}

void FollowItems(ComponentBaseItemList& grid, int cells, const std::vector<Ref<InventoryItemData>>& items)
{
    FollowList<ItemInventoryItem>(grid, cells, items, GapDelay, [&](ItemInventoryItem& tile, InventoryItemData* item) {
        tile.Create(item, grid.itemWidth, grid.itemHeight, grid.menuComponentParent->TouchZ());
    });
}

std::vector<Ref<InventoryItemData>> InDisplayOrder(std::vector<Ref<InventoryItemData>> items)
{
    // Readiness counts first, then rank, level and count, all descending: of two ready stacks of
    // one kind, level 3 with one item precedes level 2 with nine. Unfinished items share one key,
    // and the stable sort keeps them in the order they had.
    std::ranges::stable_sort(items, std::greater(), [](const Ref<InventoryItemData>& item) {
        return item->isReady ? std::tuple(true, DisplayRank(item->inventoryItem), item->level, item->stackSize)
                             : std::tuple(false, 0, 0, 0);
    });
    return items;
}

float ItemTileSize(float fullSize)
{
    return GameManager::GetScreenRatio() <= 1.5f ? fullSize - ShrinkOnSquatScreen() : fullSize;
}

// Jumps to a size but leaves the target alone, so Ease runs from here back to the target.
// ShowStackSize makes the number pop that way.
void ItemInventoryItem::Part::SetSize(float value)
{
    size = value;
    // An item without a price has no price bar, and the countdown is made late; the size is noted
    // all the same.
    if (!object)
        return;
    object->SetScale(fullScale * size);
    object->SetActive(size > 0.0f);
}

void ItemInventoryItem::Part::Ease(float seconds)
{
    if (size != target)
        SetSize(MoveTowards(size, target, DEFAULT_SCALE_SPEED * seconds));
}

// ---- What it is made of

void ItemInventoryItem::Create(InventoryItemData* item, float w, float h, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    inventoryItemData = item;
    visualLevel = item->level;
    // The picture loses as much as the tile does: a width of 100 at a ratio of 1.4 loses 19.2, so
    // it stops growing at about 0.81.
    itemMaxScale = GameManager::GetScreenRatio() < 1.5f ? (w - ShrinkOnSquatScreen()) / w : 1.0f;
    const float stackY = item->price > 0 ? 36.0f : StandsInDungeon(*item) ? 28.0f : 24.0f;

    itemIcon = &SpriteAt(sceneObject, { w / 2.0f, h / 2.0f }, "GFX/" + item->imageFileName, itemScale);
    levelPreview = &LevelBadgeAt(sceneObject, { w - 4.0f, h - 4.0f, -1.0f }, item->level);
    stackSizeText = &TextAt(sceneObject, { w - 12.0f, stackY, -0.2f }, "×" + std::to_string(item->stackSize),
                            FontSize(22.0f), { .pivot = TextPivot::RIGHT_MIDDLE });
    if (item->price > 0)
        AddPriceBar();
    if (StandsInDungeon(*item))
        hpBar = &MeterAt(sceneObject, { 10.0f, 4.0f, -0.2f }, w - 20.0f, 11.0f, ColorOfLifeBar(*item));
    if (item->IsRelic())
        AddRelicMarks();

    level = { levelPreview->sceneObject };
    stack = { stackSizeText->sceneObject, TEXT_SCALE };
    level.SetSize(item->isReady && item->inventoryItem != InventoryItem::UNICORN_FOOD ? 1.0f : 0.0f);
    stack.SetSize(0.0f);
    gold.SetSize(item->isReady ? 1.0f : 0.0f);
    // A step of no time moves nothing but fills everything in: currentStatus is still NONE and the
    // shown count and countdown hold their defaults, so all of them are set before Create returns.
    OnStep(0.0f);
}

void ItemInventoryItem::AddPriceBar()
{
    gold.object = SpriteAt(sceneObject, { width / 2.0f, 4.0f, -0.2f }, "GFX/HUD/price_bar2").sceneObject;
    goldText = &TextAt(gold.object, { -18.0f, 0.0f, -0.2f }, std::string(), 22.0f);
    goldIcon = &SpriteAt(gold.object, {}, "GFX/HUD/gold_64", 0.5f);
    UpdatePrice(false);
}

void ItemInventoryItem::AddCountdown()
{
    productionTimerText = &TextAt(sceneObject, { width / 2.0f, 22.0f }, std::string(), FontSize(24.0f));
    // The fields are set one by one because ShowStatus has already given the countdown its target.
    // Assigning a whole Part would reset that to 0, and the text would shrink away.
    countdown.object = productionTimerText->sceneObject;
    countdown.fullScale = TEXT_SCALE;
    countdown.SetSize(SMALL);
}

void ItemInventoryItem::AddRelicMarks()
{
    visualSelectedAnimation = inventoryItemData->selected ? 1.0f : 0.0f;
    selectBackground = &SpriteAt(itemIcon->sceneObject, { 0.0f, 0.0f, 0.05f }, "GFX/HUD/shop_square_item_glow_128",
                                 visualSelectedAnimation);
    isNewIcon = &SpriteAt(sceneObject, { 16.0f, height - 16.0f, -0.15f }, "", 0.5f);
    newBadge = Engine::Get().sprites.Find("GFX/Employee/new");
    mergeBadge = Engine::Get().sprites.Find("GFX/Employee/new_level");
}

// ---- Following the record

void ItemInventoryItem::OnStep(float seconds)
{
    const InventoryItemData& item = *inventoryItemData;
    const Status status = item.isReady ? Status::READY : item.inProduction ? Status::IN_PRODUCTION : Status::WAITING;
    UpdateIcon(seconds);
    // Must come before UpdateCountdown, which writes into the text that ShowStatus creates.
    if (status != currentStatus)
        ShowStatus(status);
    if (status != Status::READY)
        UpdateCountdown();
    else if (item.stackSize != visualStackSize)
        ShowStackSize();
    // The price can change while the item stays the same, when the service bonus of its building
    // does.
    if (goldText && ShownPrice() != visualPrice)
        UpdatePrice(false);
    if (item.level != visualLevel)
        levelPreview->SetLevel(visualLevel = item.level);
    if (hpBar && item.monsterHP != visualMonsterHP)
        UpdateHPBar();
    if (selectBackground)
        UpdateRelicMarks(seconds);
    if (item.requestVisualUpdate)
        UpdatePicture();
    UpdateReproduceIcon();
    for (Part* part : { &level, &stack, &gold, &countdown })
        part->Ease(seconds);
}

/// It pops in, and dips while a button of the action ring that would reach it is held.
void ItemInventoryItem::UpdateIcon(float seconds)
{
    // The focus value rises by 1 a second, so the picture dips only after a quarter of a second,
    // and a short tap doesn't move it. Going from 1 down to 0.9 then takes about 0.13 seconds.
    constexpr float MOST_FOCUS = 0.3f, DIPS_FROM = 0.25f, DIP_SPEED = 0.75f, DIPPED = 0.9f;
    const float before = itemScale;
    if (itemFocusValue <= DIPS_FROM)
        itemScale = std::min(itemScale + scaleSpeed * seconds, itemMaxScale);

    // Counts steps, not seconds: each step takes one off, so whoever sets it has to renew it to
    // keep the focus.
    int& marker = inventoryItemData->focusMarkerCount;
    itemFocusValue = MoveTowards(itemFocusValue, marker > 0 ? MOST_FOCUS : 0.0f, seconds);
    marker = std::max(marker - 1, 0);
    if (itemFocusValue > DIPS_FROM)
        itemScale = std::max(itemScale - DIP_SPEED * seconds, DIPPED * itemMaxScale);

    if (itemScale != before)
        itemIcon->sceneObject->SetScale(itemScale);
}

void ItemInventoryItem::ShowStatus(Status status)
{
    const InventoryItemData& item = *inventoryItemData;
    const bool isReady = status == Status::READY, isWaiting = status == Status::WAITING;
    currentStatus = status;
    itemIcon->color.a = isReady ? 1.0f : isWaiting ? 0.5f : 0.75f;
    level.target = isReady && item.inventoryItem != InventoryItem::UNICORN_FOOD ? 1.0f : 0.0f;
    // Set here too, because ShowStackSize doesn't run when an item becomes ready again with the
    // same count as before.
    stack.target = isReady && item.stackSize > 1 ? 1.0f : 0.0f;
    gold.target = isReady ? GOLD_MAX_SCALE : 0.0f;
    countdown.target = isReady ? 0.0f : 1.0f;
    if (hpBar)
        hpBar->sceneObject->SetActive(isReady);
    if (isReady)
        return;
    if (!productionTimerText)
        AddCountdown();
    productionTimerText->SetFaceColor(WHITE.WithAlpha(isWaiting ? 0.5f : 1.0f));
}

void ItemInventoryItem::ShowStackSize()
{
    const int count = inventoryItemData->stackSize;
    stack.target = count > 1 ? 1.0f : 0.0f;
    if (count > 1)
    {
        // Both are starting points, not goals: Ease shrinks the number from double size to 1 and
        // grows the price bar from 0.1 to 0.85.
        stack.SetSize(2.0f);
        gold.SetSize(SMALL);
    }
    // One was taken: the next of the stack grows in its place.
    if (count < visualStackSize)
    {
        // From 0 at 2.5 a second, the new picture takes 0.4 seconds to reach a full size of 1.
        itemIcon->sceneObject->SetScale(itemScale = 0.0f);
        scaleSpeed = SCALE_SPEED_STACK_CHANGED;
    }
    visualStackSize = count;
    stackSizeText->SetText("×" + std::to_string(count));
}

void ItemInventoryItem::UpdateCountdown()
{
    constexpr float LONGEST = 59999.0f; // what nobody has started yet takes for ever
    const float left = std::clamp(inventoryItemData->GetProductionTime(), 0.0f, LONGEST);
    // Compares whole numbers, so the text stays between 12.9 and 12.1. The starting value of -1
    // lets even a first 0 through.
    if (static_cast<int>(left) == visualProductionTime)
        return;
    visualProductionTime = static_cast<int>(left);
    productionTimerText->SetText(HUDManager::CountdownToString(left));
}

// Cuts off the fraction: 15 with a bonus of 0.25 gives 18.75 and shows 18. Without a location
// there is no bonus.
int ItemInventoryItem::ShownPrice() const
{
    const InventoryItemData& item = *inventoryItemData;
    const float bonus = item.currentLocation ? item.currentLocation->currentServiceMoneyBonus : 0.0f;
    return static_cast<int>(static_cast<float>(item.price) * (1.0f + bonus));
}

void ItemInventoryItem::UpdatePrice(bool updateForServiceChange)
{
    if (!goldText)
        return;
    visualPrice = ShownPrice();
    goldText->SetText(HUDManager::GetNumberText(visualPrice));
    goldIcon->sceneObject->SetPosition(TextWidth(*goldText) / 2.0f + 4.0f, 0.0f, -0.2f);
    if (updateForServiceChange)
        ShineOn(*goldText);
}

void ItemInventoryItem::UpdateProductionTime(bool updateForServiceChange)
{
    // Only plays the light; UpdateCountdown follows the time itself. The text object remains once
    // the item is ready, hence the last condition.
    if (updateForServiceChange && productionTimerText && !inventoryItemData->isReady)
        ShineOn(*productionTimerText);
}

/// A loss runs down, a gain shows at once.
void ItemInventoryItem::UpdateHPBar()
{
    const InventoryItemData& monster = *inventoryItemData;
    // Each step takes off 3 percent of the gap plus 1: with 100 shown and 50 left, the next value
    // is 97.5. The fixed 1 lets the bar arrive instead of creeping ever closer, and the maximum
    // stops it at the true value.
    visualMonsterHP =
        std::max(visualMonsterHP - 0.03f * (visualMonsterHP - monster.monsterHP) - 1.0f, monster.monsterHP);
    hpBar->SetShare(visualMonsterHP / monster.monsterMaxHP);
}

void ItemInventoryItem::UpdateReproduceIcon()
{
    if (inventoryItemData->reproduceMe && !reproduceIcon)
        reproduceIcon = &SpriteAt(sceneObject, { 24.0f, height - 24.0f, -0.2f }, "GFX/HUD/cycle2", 0.25f);
    if (reproduceIcon)
        reproduceIcon->enabled = inventoryItemData->reproduceMe;
}

void ItemInventoryItem::UpdateRelicMarks(float seconds)
{
    constexpr float GLOW_SPEED = 5.0f;
    const InventoryItemData& relic = *inventoryItemData;
    if (const float glow = relic.selected ? 1.0f : 0.0f; glow != visualSelectedAnimation)
    {
        visualSelectedAnimation = MoveTowards(visualSelectedAnimation, glow, GLOW_SPEED * seconds);
        selectBackground->sceneObject->SetScale(visualSelectedAnimation);
    }
    // One badge serves two messages, and being new wins over being ready to merge.
    isNewIcon->enabled = relic.isNew || CanBeMerged(relic);
    isNewIcon->SetSprite(relic.isNew ? newBadge : mergeBadge);
}

/// The item has become another kind, as a cure does when it is used.
void ItemInventoryItem::UpdatePicture()
{
    InventoryItemData twin;
    twin.Create(inventoryItemData->inventoryItem, nullptr, 1, 0, -1, -1);
    inventoryItemData->imageFileName = twin.imageFileName;
    // Without this the picture would be looked up again on every step.
    inventoryItemData->requestVisualUpdate = false;
    itemIcon->SetSprite(Engine::Get().sprites.Find("GFX/" + twin.imageFileName));
}

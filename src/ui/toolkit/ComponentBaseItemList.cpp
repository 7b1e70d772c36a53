/*
 * Lays out a grid of slots with tiles on them inside a menu box, slides the tiles and shows gold,
 * points and splashes over them. A cell pairs a slot with an optional tile and keeps two places:
 * where the tile belongs and where it is drawn. Create must run first, since it derives the cell
 * sizes that the layout uses. Callers change the cells at once, while OnStep lets it be seen: it
 * moves the drawn places, turns waiting amounts into effects and ends holds. A cell to buy has to
 * be the last one.
 */
#include "ui/toolkit/ComponentBaseItemList.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/effects/RisingText.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float SLOT_Z = -0.1f, TILE_Z = -0.2f;
constexpr int SPARE_EFFECT_CELLS = 25;
constexpr int GOLD_PER_COIN = 5;
constexpr int STEPS_OF_A_HOLD = 2;
constexpr float FIRST_SHIFT_DELAY = 0.15f, SHIFT_DELAY = 0.03f;

Vector3 WithZ(Vector3 place, float z)
{
    return { place.x, place.y, z };
}
}

// ---- Cells

void ComponentBaseItemList::Create(MenuBaseComponent* box, float w, float itemW, float itemH, float gap, int cells,
                                   float touchScale, std::vector<std::string> slotSprites, int variation)
{
    menuComponentParent = box;
    buildingData = box->buildingData;
    width = w;
    itemWidth = itemW;
    itemHeight = itemH;
    spacer = gap;
    scale = touchScale;
    slotItemGFX = std::move(slotSprites);
    slotItemVariation = variation;

    // Counts the cells that fit at the wished size, then stretches them to fill the row. With w
    // 640, gap 10 and itemW 100, 630 / 110 gives 5 in a row, widthPerItem is 10 + 600 / 5 = 130,
    // the cell itself 120 wide and itemScale 1.2. The minimum of 1 also keeps the next line from
    // dividing by zero.
    itemsPerRow = std::max(static_cast<int>((w - gap) / (gap + itemW)), 1);
    widthPerItem = gap + (w - gap * (itemsPerRow - 1)) / itemsPerRow;
    scaledItemWidth = widthPerItem - gap;
    itemScale = scaledItemWidth / itemW;
    scaledItemHeight = itemH * itemScale;

    pressedObject = nullptr;
    itemList.clear();
    rows = 1;
    currentX = currentY = 0.0f;
    // Effects wait by cell index, and the spare entries serve cells added later: 20 cells get 45
    // entries.
    effects.assign(cells + SPARE_EFFECT_CELLS, {});
    // The first row is counted from the start, so AppendCell adds height only from the second row
    // on.
    height = scaledItemHeight;
    AddItemSlots(cells);
    Register();
    SetHeight(height); // the touch area of an earlier Create would keep its size
}

// Slots are pooled. slotsUsed is the index of the next one to hand out, and cells leave from the
// end, so the slot freed last is the first to be used again.
SceneObject* ComponentBaseItemList::TakeSlot()
{
    if (slotsUsed == static_cast<int>(bufferSlotList.size()))
    {
        SceneObject* slot = EmptyAt(sceneObject, {});
        slot->Add<ItemSlot>().Create(scaledItemWidth, scaledItemHeight, slotItemGFX);
        bufferSlotList.emplace_back(slot);
    }
    SceneObject* slot = bufferSlotList[slotsUsed];
    // A slot from the pool may have been switched off and may show another variation, so both are
    // set anew.
    slot->SetActive(true);
    slot->Get<ItemSlot>()->SetSprite(slotItemVariation);
    return slot;
}

SceneObject* ComponentBaseItemList::AddItemSlot()
{
    SceneObject* slot = TakeSlot();
    AppendCell(slot, SLOT_Z);
    return slot;
}

void ComponentBaseItemList::AddItemSlots(int count)
{
    for (int i = 0; i < count; ++i)
        AddItemSlot();
}

/// New rows open at the bottom, and the first row stays on top.
void ComponentBaseItemList::AppendCell(SceneObject* slot, float slotZ)
{
    // Y points up and a new row takes currentY, so the older cells are lifted by a row first. With
    // 5 in a row the sixth cell finds 5 == 5 * 1, makes rows 2 and lands at x 0.
    if (CellCount() == itemsPerRow * rows)
    {
        ++rows;
        ShiftCells(scaledItemHeight + spacer);
        SetHeight(height + scaledItemHeight + spacer);
        currentX = 0.0f;
    }
    slot->SetPosition(currentX, currentY, slotZ);
    // The two places differ only in z. SlideTile changes just x and y, so a tile keeps its own
    // depth.
    itemList.push_back({ slot, nullptr, { currentX, currentY, SLOT_Z }, { currentX, currentY, TILE_Z } });
    currentX += widthPerItem;
    ++slotsUsed;
}

// Moves both places of a cell alike, so a tile under way has the same distance left and no new
// slide begins.
void ComponentBaseItemList::ShiftCells(float dy)
{
    for (BaseItemStruct& cell : itemList)
    {
        cell.targetBasePosition.y += dy;
        cell.visualItemPosition.y += dy;
        if (cell.slot)
            cell.slot->SetPosition(cell.slot->Position() + Vector3{ 0.0f, dy, 0.0f });
        PlaceTile(cell);
    }
}

// The touch area must follow the height, or touches on a new row would miss the grid.
void ComponentBaseItemList::SetHeight(float h)
{
    height = h;
    Game().inputControlManager->SetSize(this, width * scale, height * scale);
}

void ComponentBaseItemList::PlaceTile(BaseItemStruct& cell)
{
    if (cell.item)
        cell.item->SetPosition(cell.visualItemPosition);
}

// Dispose runs while the tile's object still exists. The cleared link then marks the cell as
// empty.
void ComponentBaseItemList::DropTile(BaseItemStruct& cell)
{
    if (!cell.item)
        return;
    if (BaseItem* tile = cell.item->Get<BaseItem>())
        tile->Dispose();
    cell.item->Destroy();
    cell.item = nullptr;
}

// Needs at least one cell. Rows, height and currentX stay as they are, and the slot's object is
// left to the caller.
void ComponentBaseItemList::RemoveLastCell()
{
    DropTile(itemList.back());
    itemList.pop_back();
    --slotsUsed;
}

void ComponentBaseItemList::RemoveLastSlot()
{
    if (itemList.empty())
        return;
    itemList.back().slot->SetActive(false);
    RemoveLastCell();
    // An emptied last row is closed, but the first row stays. With 5 in a row, going from 11 cells
    // to 10 makes rows 2 and lowers the others by a row.
    if (rows > 1 && CellCount() == itemsPerRow * (rows - 1))
    {
        --rows;
        ShiftCells(-scaledItemHeight - spacer);
        SetHeight(height - scaledItemHeight - spacer);
    }
    // After a full row this lies past the end, 5 * 130 = 650 in a grid of 640. The next AppendCell
    // opens a row then and starts at 0.
    currentX = widthPerItem * (CellCount() - itemsPerRow * (rows - 1));
}

void ComponentBaseItemList::RemoveAllSlots()
{
    // The cell to buy goes first, because its object isn't from the pool and its text and the room
    // for it must go too.
    RemoveAdditionalItemSlot(false, 0);
    while (!itemList.empty())
    {
        itemList.back().slot->SetActive(false);
        RemoveLastCell();
    }
    pressedObject = nullptr;
    height = currentX = 0.0f;
    slotsUsed = 0;
}

std::vector<Vector3> ComponentBaseItemList::GetPositionList() const
{
    // Works from the index alone: row 0 lies at the top and the others follow downwards. As height
    // includes the room for the info text, the rows end above it.
    std::vector<Vector3> places;
    for (int i = 0; i < CellCount(); ++i)
        places.push_back({ widthPerItem * (i % itemsPerRow),
                           height - scaledItemHeight - (scaledItemHeight + spacer) * (i / itemsPerRow), SLOT_Z });
    return places;
}

// ---- Tiles

void ComponentBaseItemList::AddItem(SceneObject* tile, int index)
{
    // An index outside the grid throws. The tile stands in its place at once, and a delay left by
    // an earlier tile is cleared.
    BaseItemStruct& cell = itemList.at(index);
    cell.item = tile;
    cell.visualItemPosition = WithZ(cell.targetBasePosition, TILE_Z);
    cell.blockMovingDelay = 0.0f;
    tile->SetParent(sceneObject);
    tile->SetScale(itemScale);
    PlaceTile(cell);
}

// The target must be empty, as its link is overwritten. In an active scene the tile stays drawn
// where it was until SlideTile fetches it after the delay; otherwise it is put in place at once.
void ComponentBaseItemList::HandOver(BaseItemStruct& from, BaseItemStruct& to, float delay)
{
    to.item = std::exchange(from.item, nullptr);
    const bool slides = sceneObject->IsActiveInScene();
    to.blockMovingDelay = slides ? delay : 0.0f;
    to.visualItemPosition = WithZ(slides ? from.visualItemPosition : to.targetBasePosition, TILE_Z);
    PlaceTile(to);
}

void ComponentBaseItemList::InsertItem(SceneObject* tile, int index)
{
    AddItemSlot();
    if (menuComponentParent)
    {
        menuComponentParent->ForceHeightCorrection();
        menuComponentParent->UpdateBasePositions();
    }
    // Runs from the back, so each target has been emptied before it is filled, and the cell at
    // index is free at the end. Inserting at 2 delays tile 2 by 0.15 seconds, tile 3 by 0.18 and
    // tile 4 by 0.21, so they set off one after another.
    for (int k = CellCount() - 2; k >= index; --k)
        HandOver(itemList[k], itemList[k + 1], FIRST_SHIFT_DELAY + SHIFT_DELAY * (k - index));
    AddItem(tile, index);
}

// The number of cells stays the same: the gap remains at index, or wanders to the last cell with
// moveup. An empty cell is left alone, and then nothing moves up either.
void ComponentBaseItemList::RemoveItem(int index, bool moveup, float initialDelay)
{
    if (!itemList.at(index).item)
        return;
    DropTile(itemList[index]);
    // Runs from the front, because the step before has just emptied the cell that is filled next.
    if (moveup)
        for (int k = index; k + 1 < CellCount(); ++k)
            HandOver(itemList[k + 1], itemList[k], initialDelay + SHIFT_DELAY * (k - index));
}

/// Sideways fast, from row to row slowly, and faster the farther it is.
void ComponentBaseItemList::SlideTile(BaseItemStruct& cell, float seconds) const
{
    constexpr float FAR = 40000.0f; // squared distances
    const float dx = cell.targetBasePosition.x - cell.visualItemPosition.x;
    const float dy = cell.targetBasePosition.y - cell.visualItemPosition.y;
    if (!cell.item || (dx == 0.0f && dy == 0.0f))
        return;
    if (cell.blockMovingDelay > 0.0f)
    {
        cell.blockMovingDelay -= seconds;
        return;
    }
    const float squared = dx * dx + dy * dy, farthest = employeeSortMode ? 400000.0f : 200000.0f;
    // Up to a distance of 200 the plain speed holds, then it grows with the square: 300 gives
    // 90000 / 40000 = 2.25 times. The limit is 5 times, or 10 in employeeSortMode.
    const float speed = moveUpPositionSpeed * std::max(std::min(squared, farthest) / FAR, 1.0f);
    const float step = speed * seconds, rowStep = step * (employeeSortMode ? 1.0f : 0.25f);
    // The clamp cuts the last step to what is left, so a tile doesn't swing past its place.
    cell.visualItemPosition.x += std::clamp(dx, -step, step);
    cell.visualItemPosition.y += std::clamp(dy, -rowStep, rowStep);
    cell.item->SetPosition(cell.visualItemPosition);
}

// ---- The cell to buy

void ComponentBaseItemList::AddAdditionalItemSlot(EventType event, int level, int price, int listPrice)
{
    eventType = event;
    SceneObject* object = EmptyAt(sceneObject, {});
    additionalItemSlot = &object->Add<AdditionalItemSlot>();
    additionalItemSlot->Create(event, buildingData, level, price, listPrice, scaledItemWidth, scaledItemHeight, scale,
                               menuComponentParent->TouchZ());
    // This cell counts in slotsUsed though its object isn't pooled; RemoveLastCell takes that
    // back.
    AppendCell(object, 0.0f);
    additionalItemSlotCurrentScale = 0.1f;

    // Lifts the grid to make room for the text beneath, and currentY with it, so that a following
    // cell stays in this row. Growing and the text read the cell's place and therefore come after
    // the lift.
    ShiftCells(ADD_SLOT_INFO_TEXT_HEIGHT);
    currentY += ADD_SLOT_INFO_TEXT_HEIGHT;
    SetHeight(height + ADD_SLOT_INFO_TEXT_HEIGHT);
    GrowAdditionalSlot(0.0f);
    AddInfoText(level, price);
}

void ComponentBaseItemList::AddInfoText(int level, int price)
{
    constexpr float FONT_SIZE = 28.0f;
    constexpr Color GREY{ 0.2f, 0.2f, 0.2f, 0.0f }, GREEN{ 0.5f, 1.0f, 0.5f, 0.0f };
    const bool isMissingLevel = buildingData && buildingData->level < level;

    std::string text = GetText("COSTS") + Sign(": ") + HUDManager::GetNumberText(price) + " " + GetText("GOLD");
    // A missing level comes before the price, so even a free cell names the level first.
    if (isMissingLevel)
        text = GetText("REQUIRES") + Sign(": ") + buildingData->GetBuildingName() + Sign(", ") + GetText("LEVEL") +
               " " + std::to_string(level);
    else if (price <= 0)
        text = GetText("EXPAND_FOR_FREE");

    const Vector3 cell = itemList.back().targetBasePosition;
    const float y = cell.y - ADD_SLOT_INFO_TEXT_HEIGHT / 2.0f - spacer / 2.0f;
    // The face and outline colours start with alpha 0; UpdateFontColor fades the text in.
    slotInfoText = &TextAt(
        sceneObject, { 0.0f, y }, text, FONT_SIZE,
        { .face = !isMissingLevel && price <= 0 ? GREEN : WHITE.WithAlpha(0.0f), .outline = GREY, .room = width });
    // Below the cell, but never beside the grid.
    const float half = TextWidth(*slotInfoText) / 2.0f;
    // With width 640 and half 150, a cell centre at 580 is drawn back to 490. The inner max
    // matters when the text is wider than the grid: std::clamp needs an upper limit that isn't
    // below the lower one.
    const float x = std::clamp(cell.x + scaledItemWidth / 2.0f, half, std::max(width - half, half));
    slotInfoText->sceneObject->SetPosition(x, y, -0.1f);
}

// Grows from 0.1 to full size in 0.15 seconds. The place moves by half of what is missing to keep
// the cell centred: at 0.1 a cell 120 wide starts 54 further right. Zero seconds only applies the
// present size.
void ComponentBaseItemList::GrowAdditionalSlot(float seconds)
{
    constexpr float GROW_SPEED = 6.0f;
    if (!additionalItemSlot || additionalItemSlotCurrentScale >= 1.0f)
        return;
    const float size = additionalItemSlotCurrentScale =
        std::min(additionalItemSlotCurrentScale + GROW_SPEED * seconds, 1.0f);
    const Vector3 cell = itemList.back().targetBasePosition;
    SceneObject& object = *additionalItemSlot->sceneObject;
    object.SetScale(size);
    object.SetPosition(cell.x + scaledItemWidth * (1.0f - size) / 2.0f,
                       cell.y + scaledItemHeight * (1.0f - size) / 2.0f, 0.0f);
}

// Takes a quarter of a second from clear to full, and does nothing once the text is gone.
void ComponentBaseItemList::UpdateFontColor(float seconds)
{
    constexpr float FADE_IN_SPEED = 4.0f;
    if (slotInfoText && slotInfoText->GetFaceColor().a < 1.0f)
        slotInfoText->SetAlpha(std::min(slotInfoText->GetFaceColor().a + FADE_IN_SPEED * seconds, 1.0f));
}

void ComponentBaseItemList::UpdateAdditionalItemSlot(int level, int price, int listPrice)
{
    if (!additionalItemSlot)
        return;
    // Without a building the level test fails. The cell is rebuilt when the test disagrees with
    // what it holds, and on each call with a price of 0; the event stays the one it was added
    // with.
    const bool isAvailable = buildingData && buildingData->level >= level;
    if (isAvailable == additionalItemSlot->isAvailable && price != 0)
        return;
    RemoveAdditionalItemSlot(false, 0);
    AddAdditionalItemSlot(eventType, level, price, listPrice);
}

void ComponentBaseItemList::RemoveAdditionalItemSlot(bool replaceWithItemSlot, int apGained)
{
    if (!additionalItemSlot)
        return;
    // Copied before the entry goes, so that the next cell takes exactly this place. A row opened
    // for the cell to buy stays counted, which keeps AppendCell from opening another: 10 cells
    // with 5 in a row and rows 3 compare as 10 and 15.
    const Vector3 cell = itemList.back().targetBasePosition;
    additionalItemSlot->Dispose();
    additionalItemSlot->sceneObject->Destroy();
    if (slotInfoText)
        slotInfoText->sceneObject->Destroy();
    RemoveLastCell();
    currentX = cell.x;
    currentY = cell.y;

    if (replaceWithItemSlot)
    {
        SceneObject* slot = AddItemSlot();
        if (apGained > 0)
        {
            TextFX& text =
                RisingTextAt(slot, { scaledItemWidth / 2.0f, scaledItemHeight / 2.0f, -0.5f }, GainedPoints(apGained));
            text.sceneObject->SetScale(0.9f);
            text.SetTextMode(1.5f, 75.0f);
            xpFXList.emplace_back(&text);
        }
    }
    // Comes after the replacement, so the new slot sinks with the others into the room the text
    // had.
    ShiftCells(-ADD_SLOT_INFO_TEXT_HEIGHT);
    currentY -= ADD_SLOT_INFO_TEXT_HEIGHT;
    SetHeight(height - ADD_SLOT_INFO_TEXT_HEIGHT);
}

// ---- Effects over single cells

void ComponentBaseItemList::AddGoldForGoldFX(int cell, int value)
{
    // Amounts add up until ShowEffects spends them. A cell without an entry is passed over.
    if (cell >= 0 && cell < static_cast<int>(effects.size()))
        effects[cell].gold += value;
}

void ComponentBaseItemList::AddBonusGoldForGoldFX(int cell, int value)
{
    constexpr float DELAY = 1.0f;
    if (cell < 0 || cell >= static_cast<int>(effects.size()))
        return;
    // A further bonus joins the one that waits and starts the delay again for both.
    effects[cell].bonusGold += value;
    effects[cell].bonusDelay = DELAY;
}

void ComponentBaseItemList::AddXpForXpFX(const ItemAPInformation& info)
{
    if (info.apGained <= 0 || info.buildingData != buildingData)
        return;
    // Only the first cell that shows the item gets the points. Gains that arrive before the next
    // step add up to one text.
    for (int i = 0; i < std::min<int>(CellCount(), effects.size()); ++i)
        if (Shows(itemList[i], info.inventoryItemData))
        {
            effects[i].xp += info.apGained;
            return;
        }
}

void ComponentBaseItemList::AddSplashFX(const ItemSplashInformation& info)
{
    if (info.buildingData != buildingData || !Game().IsMenuForgeActive(buildingData))
        return;
    for (const BaseItemStruct& cell : itemList)
        if (Shows(cell, info.inventoryItemData))
        {
            // The tile's drawn place is used, so the splash also meets a tile that is still
            // sliding.
            const Vector3 place = cell.item->Position();
            EmptyAt(sceneObject,
                    { place.x + scaledItemWidth / 2.0f, place.y + scaledItemHeight / 2.0f, place.z - 2.0f })
                ->Add<SplashFX>()
                .Create(info.bigSplash ? 0.8f : 0.6f, info.bigSplash ? 1.65f : 1.0f);
            PlaySFX(info.bigSplash ? SFX::KILL_SPLASH : SFX::SPLASH_1);
        }
}

bool ComponentBaseItemList::Shows(const BaseItemStruct& cell, const InventoryItemData* item) const
{
    const BaseItem* tile = cell.item ? cell.item->Get<BaseItem>() : nullptr;
    // A null item matches nothing, else it would match tiles that hold no inventory item.
    return item && tile && tile->GetInventoryItem() == item;
}

void ComponentBaseItemList::ShowEffects(int index, float seconds)
{
    const BaseItemStruct& cell = itemList[index];
    CellEffects& waiting = effects[index];
    // The delay runs only while a bonus waits. Once over, the bonus can make a coin in the same
    // step.
    if (waiting.bonusGold > 0 && (waiting.bonusDelay -= seconds) <= 0.0f)
        waiting.gold += std::exchange(waiting.bonusGold, 0);

    const Vector3 place = cell.targetBasePosition;
    const float middle = place.x + scaledItemWidth / 2.0f;
    // One coin a step turns a large sum into a stream: 12 gold gives two coins in two steps, and 2
    // stay until more comes. The spread follows the sum, 18 to each side at 12 and 16.75 at 7.
    if (waiting.gold >= GOLD_PER_COIN)
    {
        const float spread = 15.0f + waiting.gold / 4.0f;
        const float x = middle + Game().decorationRandom.Range(-spread, spread);
        GoldFX& coin = EmptyAt(sceneObject, { x, place.y + scaledItemHeight / 4.0f, place.z - 0.5f })->Add<GoldFX>();
        coin.CreateGold();
        coin.SetupForShop(0.0f);
        goldFXList.emplace_back(&coin);
        waiting.gold -= GOLD_PER_COIN;
    }
    if (waiting.xp > 0)
    {
        TextFX& text = RisingTextAt(sceneObject, { middle, place.y + scaledItemHeight * 0.75f, place.z - 2.0f },
                                    GainedPoints(std::exchange(waiting.xp, 0)));
        text.sceneObject->SetScale(0.85f);
        xpFXList.emplace_back(&text);
    }
}

void ComponentBaseItemList::RemoveEffects(bool all)
{
    // Entries whose effect is already gone are dropped in either case. A coin is also destroyed
    // when its animation is done, a text only when all must go.
    std::erase_if(goldFXList, [&](const Link<GoldFX>& coin) {
        if (coin && !all && !coin->animationDone)
            return false;
        if (coin)
            coin->sceneObject->Destroy();
        return true;
    });
    std::erase_if(xpFXList, [&](const Link<TextFX>& text) {
        if (text && !all)
            return false;
        if (text)
            text->sceneObject->Destroy();
        return true;
    });
}

// ---- Touches

void ComponentBaseItemList::Register()
{
    Game().inputControlManager->Register(this, sceneObject, width * scale, height * scale,
                                         menuComponentParent->TouchZ() + BACKGROUND_TOUCH_OFFSET);
}

bool ComponentBaseItemList::Contains(const BaseItemStruct& cell, float x, float y) const
{
    if (!cell.item)
        return false;
    // Measured where the tile is drawn, so a sliding tile is touched where it is seen. The far
    // edges don't count, so two tiles that meet don't both answer.
    const Vector3 place = cell.item->WorldPosition();
    const float size = sceneObject->WorldScale().x; // an overlay may have shrunk to fit the screen
    return place.x <= x && x < place.x + scaledItemWidth * size && place.y <= y &&
           y < place.y + scaledItemHeight * size;
}

bool ComponentBaseItemList::OnClick(float x, float y)
{
    std::vector<Link<SceneObject>> tapped; // the box may rebuild the grid meanwhile
    for (const BaseItemStruct& cell : itemList)
        if (Contains(cell, x, y))
            tapped.push_back(cell.item);
    // Sliding tiles can overlap, so one tap may reach several. The links let a tile be skipped
    // that an earlier answer has destroyed.
    for (const Link<SceneObject>& tile : tapped)
        if (tile && menuComponentParent)
            menuComponentParent->OnObjectClicked(tile);
    return true;
}

bool ComponentBaseItemList::OnPress(float x, float y)
{
    // While a tile is held only that one answers, so a finger that strays onto its neighbour
    // presses nothing until the hold has ended.
    const auto cell = std::ranges::find_if(itemList, [&](const BaseItemStruct& c) {
        return Contains(c, x, y) && (!pressedObject || c.item == pressedObject);
    });
    if (cell == itemList.end())
        return false;
    pressedObject = cell->item;
    pressFrameCounter = STEPS_OF_A_HOLD;
    if (touchOnScale)
    {
        itemTouchID = static_cast<int>(cell - itemList.begin());
        onTouchCount = STEPS_OF_A_HOLD;
    }
    menuComponentParent->OnObjectPressed(cell->item);
    return true;
}

bool ComponentBaseItemList::OnPressCanceled(float, float)
{
    pressedObject = nullptr;
    return false;
}

// A hold ends when presses stop coming: OnPress sets the counter to 2, and the third step without
// a press lets go. The cell index is checked because the grid may have shrunk since.
void ComponentBaseItemList::UpdateHold()
{
    if (onTouchCount > 0)
    {
        --onTouchCount;
        if (itemTouchID < CellCount())
            if (ItemSlot* slot = itemList[itemTouchID].slot->Get<ItemSlot>())
                slot->OnTouchHold();
    }
    if (pressedObject && --pressFrameCounter < 0)
        pressedObject = nullptr;
}

// ---- Life

void ComponentBaseItemList::OnStep(float seconds)
{
    GrowAdditionalSlot(seconds);
    for (int i = 0; i < CellCount(); ++i)
    {
        SlideTile(itemList[i], seconds);
        // The grid may have outgrown the entries made in Create; cells beyond them show no coins
        // or points.
        if (i < static_cast<int>(effects.size()))
            ShowEffects(i, seconds);
    }
    UpdateHold();
    RemoveEffects(false);
}

void ComponentBaseItemList::Show()
{
    // Runs over a copy, so a tile that changes the grid meanwhile doesn't upset the loop.
    for (const BaseItemStruct& cell : std::vector(itemList))
        if (BaseItem* tile = cell.item ? cell.item->Get<BaseItem>() : nullptr)
            tile->Show();
    if (additionalItemSlot)
        additionalItemSlot->Show();
    Register();
}

void ComponentBaseItemList::Hide()
{
    if (additionalItemSlot)
        additionalItemSlot->Hide();
    // Only effects on show are removed; amounts still waiting are kept for later steps.
    RemoveEffects(true);
    for (const BaseItemStruct& cell : std::vector(itemList))
        if (BaseItem* tile = cell.item ? cell.item->Get<BaseItem>() : nullptr)
            tile->Hide();
    Game().inputControlManager->Unregister(this);
}

// The tiles go, while cells and slots stay listed. The input manager was given this object's
// address, so it has to be unregistered before the object goes.
void ComponentBaseItemList::Dispose()
{
    if (additionalItemSlot)
        additionalItemSlot->Dispose();
    for (BaseItemStruct& cell : itemList)
        DropTile(cell);
    RemoveEffects(true);
    Game().inputControlManager->Unregister(this);
}

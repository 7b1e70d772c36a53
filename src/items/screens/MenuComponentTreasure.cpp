/*
 * Builds the treasure room as a grid with one ItemTreasure for each slot of the player's room, and
 * lets goblins sit at or walk to the chests they open. Each tile asks its chest for the remaining
 * time at every step and changes its texts only when the whole second changes. Events tell the
 * room of new chests, of goblins sent out and of a bought extension. The player data owns the
 * order of the slots; tiles are found again by comparing chest pointers. A tile's button sends its
 * chest along with the click event.
 */
#include "items/screens/MenuComponentTreasure.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "items/screens/TreasureGoblin.h"
#include "items/TreasureData.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float TILE_WIDTH = 260.0f, TILE_HEIGHT = 340.0f;
// The button fills the tile between two margins: 260 - 2 * 16 = 228.
constexpr float MARGIN = 16.0f, BUTTON_WIDTH = TILE_WIDTH - 2.0f * MARGIN, BUTTON_HEIGHT = 72.0f;
constexpr float CHEST_SCALE = 0.6f;
constexpr float POP_SPEED = 7.0f;

// The condition is set when a chest is collected in TreasureCollectScreen::Collect, so until then
// new tiles get the pointing hand.
bool IsBeforeFirstChest()
{
    return !Game().tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_CHEST_OPENED);
}

/// Told for the level at which the chest was filled: the town may have grown since.
std::string Describe(const TreasureData& chest)
{
    // The test for isOpening comes first: a chest that no one works on is locked, whatever time it
    // reports.
    const char* state = !chest.isOpening               ? "CHEST_LOCKED_USE_GOBLIN"
                        : chest.GetSecondsToOpen() > 0 ? "CHEST_IN_UNLOCK"
                                                       : "CHEST_READY_TO_OPEN";
    return GetText("CHEST_CONTAINS_MINIMUM") + DescribeChestContent(chest.visualChest, chest.isXXL, chest.level) +
           "\n\n" + GetText(state);
}
}

// ---- A niche

void ItemTreasure::Create(TreasureData* chest, float w, float h, float scale, float touchDepth)
{
    BaseItem::Create(w, h, touchDepth);
    treasureData = chest;
    // An empty niche has no button, texts or picture. Hide and Show therefore test the button, and
    // OnStep tests the chest.
    if (!chest)
        return;
    countdownText =
        &TextAt(sceneObject, { w / 2, h - 68, -0.4f }, HUDManager::CountdownToLongString(chest->GetSecondsToOpen()), 23,
                { .face = LIGHT_GREY.WithAlpha(0.75f), .outline = BLACK.WithAlpha(0.75f), .room = BUTTON_WIDTH });
    ShowPicture();

    button = &ButtonAt(sceneObject, { MARGIN, MARGIN });
    SceneObject* bar = BarAt(button->sceneObject, { 0, 0, 0 }, GREEN_BAR, BUTTON_WIDTH, BUTTON_HEIGHT).sceneObject;
    buttonText =
        &TextAt(bar, { BUTTON_WIDTH / 2, BUTTON_HEIGHT / 2 }, "PICKLOCK_CHEST", 30, { .room = BUTTON_WIDTH - 24 });
    buttonIcon = &SpriteAt(bar, {}, "GFX/HUD/diamond", 0.3f);
    buttonIcon->enabled = false;
    button->CreateDynamic(bar, w, BUTTON_HEIGHT, scale, touchDepth - 2.0f, 3.0f);
    button->SetClickEvent(GAME_EVENT_OPEN_CHEST, chest).AddSwitchableComponent(bar);

    // A step of no time sets the picture to its starting size and gives a chest already being
    // opened its price or ready label at once. It must come before the pointer: it moves
    // visualSecondsLeft off -1, otherwise the next step would take the new hand away.
    OnStep(0.0f);
    if (IsBeforeFirstChest())
        AddTutorialPointer();
}

void ItemTreasure::ShowPicture()
{
    const std::string number = std::to_string(treasureData->cursed ? TreasureData::CURSED : treasureData->visualChest);
    rootObject = EmptyAt(sceneObject, {});
    SpriteRenderer& body = SpriteAt(rootObject, {}, "GFX/Chests/chest_bottom_" + number, CHEST_SCALE);
    // The lower edge rests 6 below SHELF_Y. With a native height of 200 the middle lies at 106 +
    // 0.6 * 200 / 2 = 166.
    body.sceneObject->SetPosition(width / 2.0f, SHELF_Y - 6.0f + CHEST_SCALE * body.NativeHeight() / 2.0f, -0.1f);
    SpriteAt(body.sceneObject, {}, "GFX/Chests/chest_top_" + number);
}

void ItemTreasure::Hide()
{
    if (button)
        button->Hide();
}

void ItemTreasure::Show()
{
    if (button)
        button->Show();
}

void ItemTreasure::OnStep(float seconds)
{
    if (!treasureData)
        return;
    itemScale = MoveTowards(itemScale, 1.0f, POP_SPEED * seconds);
    rootObject->SetScale(itemScale);
    // The offset keeps the middle of the tile in place while it grows. At a scale of 0.5 a tile of
    // 260 by 340 is moved by 65 and 85.
    rootObject->SetPosition(width * (1.0f - itemScale) / 2.0f, height * (1.0f - itemScale) / 2.0f, -0.1f);
    UpdateTutorialPointer(seconds);
    UpdateOpeningTimer(seconds);
}

void ItemTreasure::UpdateOpeningTimer(float seconds)
{
    // Overdue time counts as 0, which keeps -1 free to mean that no time has been shown yet.
    const int secondsLeft = std::max(treasureData->GetSecondsToOpen(), 0);
    // The countdown grows in or shrinks away within a seventh of a second, and is switched off
    // once its scale reaches 0.
    countdownStatus = MoveTowards(countdownStatus, secondsLeft > 0 ? 1.0f : 0.0f, POP_SPEED * seconds);
    countdownText->sceneObject->SetScale(countdownStatus * TEXT_SCALE);
    countdownText->enabled = countdownStatus > 0.0f;
    // A locked chest keeps the label from Create. For one being opened the texts are set once per
    // second and not at every step.
    if (!treasureData->isOpening || secondsLeft == visualSecondsLeft)
        return;

    // The hand has shown how to send the goblin; after a breath it points at the same button again.
    if (visualSecondsLeft < 0 && tutorialPointer)
    {
        std::exchange(tutorialPointer, nullptr)->TriggerRemoveMe();
        timeToPointAgain = 1.0f;
    }
    // Stored only now, because the test above needs the old value to recognise the first time
    // shown.
    visualSecondsLeft = secondsLeft;
    secondsLeft > 0 ? ShowPrice(secondsLeft) : ShowReady();
}

void ItemTreasure::ShowPrice(int secondsLeft)
{
    countdownText->SetText(HUDManager::CountdownToLongString(secondsLeft));
    countdownText->SetFontSize(27);
    countdownText->SetAlpha(1.0f);

    // The text has to be set before its width is measured for the icon. With a width of 60 the
    // text is centred at 98 and ends at 128, and the icon is centred at (228 + 60) / 2 + 8 = 152.
    buttonText->SetText(HUDManager::GetNumberText(treasureData->GetDiamondsToOpenNow()));
    buttonText->sceneObject->SetPosition(BUTTON_WIDTH / 2.0f - 16.0f, BUTTON_HEIGHT / 2.0f, -0.1f);
    buttonIcon->sceneObject->SetPosition((BUTTON_WIDTH + TextWidth(*buttonText)) / 2.0f + 8.0f, BUTTON_HEIGHT / 2.0f,
                                         -0.1f);
    buttonIcon->enabled = true;
}

// Called when the seconds change to 0, not at every step after that, so the sparkles are added
// once and do not pile up.
void ItemTreasure::ShowReady()
{
    buttonIcon->enabled = false;
    buttonText->SetText(GetText("OPEN_CHEST"));
    buttonText->sceneObject->SetPosition(BUTTON_WIDTH / 2.0f, BUTTON_HEIGHT / 2.0f, -0.1f);
    AddSparkles(1.5f);
}

void ItemTreasure::AddSparkles(float size)
{
    for (int i = 0; i < 4; ++i)
    {
        // The four holders spread evenly over the button, at about 23, 84, 144 and 205 of its 228.
        SceneObject* holder =
            EmptyAt(button->contentHolder, { BUTTON_WIDTH * (0.1f + 0.2667f * i), BUTTON_HEIGHT / 2, -0.05f });
        holder->SetScale(0.5f);
        EmptyAt(holder, { 0, 0, 0 })->Add<ShinyFX>().Create(size, 0.5f);
    }
}

void ItemTreasure::AddTutorialPointer()
{
    SceneObject* hand = EmptyAt(button->sceneObject, { MARGIN + BUTTON_WIDTH / 2, MARGIN - 100, -1 });
    hand->SetScale(0.8f);
    tutorialPointer = &hand->Add<TutorialPointerHand>();
    tutorialPointer->Create(90.0f, PointerLocation::TREASURE_ITEM);
}

void ItemTreasure::UpdateTutorialPointer(float seconds)
{
    // At 0 or below the timer rests. Started at 1.0 with steps of 0.4 it goes to 0.6, 0.2 and
    // -0.2; the third step adds the hand, and the negative rest stops it from firing again.
    if (timeToPointAgain <= 0.0f || (timeToPointAgain -= seconds) > 0.0f)
        return;
    AddTutorialPointer();
    AddSparkles(1.75f);
}

// ---- The room

void MenuComponentTreasure::AddComponents()
{
    const PlayerData& player = *Game().playerData;
    itemList = &AddGrid(TILE_WIDTH, TILE_HEIGHT, player.treasureRoomSize, "background_treasure_260x340");
    itemList->SetTouchOnScale(true);
    AddHeadline("YOUR_TREASURE_ROOM");

    // All slots are filled before the goblins are seated, because the result of FindTile is used
    // below without a test.
    for (int slot = 0; slot < player.treasureRoomSize; ++slot)
        FillSlot(slot);
    int atWork = 0;
    // Only chests with an opener are counted, and counting stops the seating at the number of
    // unlockers: with one unlocker the first such chest gets its goblin and a second gets none.
    for (const TreasureData* chest : player.treasures)
        if (chest && chest->isOpening && chest->isOpenedBy >= 0 && atWork++ < player.treasureRoomUnlocker)
            Goblin(chest->isOpenedBy).SitAt(*FindTile(chest));
}

void MenuComponentTreasure::FillSlot(int slot)
{
    // Whatever the cell held is removed first. A slot without a chest still gets a tile, so that
    // clicks on it can be answered.
    itemList->RemoveItem(slot, false, 0.0f);
    auto& tile = EmptyAt(itemList->sceneObject, {})->Add<ItemTreasure>();
    tile.Create(Game().playerData->GetTreasure(slot), TILE_WIDTH, TILE_HEIGHT, scale, TouchZ());
    itemList->AddItem(tile.sceneObject, slot);
}

ItemTreasure* MenuComponentTreasure::FindTile(const TreasureData* chest) const
{
    // Null has to be turned away here, since every empty niche holds a null chest and would match
    // it.
    for (int slot = 0; chest && slot < itemList->CellCount(); ++slot)
        if (auto* tile = itemList->GetItem(slot)->Get<ItemTreasure>(); tile->treasureData == chest)
            return tile;
    return nullptr;
}

TreasureGoblin& MenuComponentTreasure::Goblin(int number)
{
    // The number is used as an index into an array of two, so it must be 0 or 1. Callers rule out
    // negative openers first.
    if (!goblins[number])
    {
        goblins[number] = &EmptyAt(itemList->sceneObject, {})->Add<TreasureGoblin>();
        goblins[number]->Create(number);
    }
    return *goblins[number];
}

void MenuComponentTreasure::SendGoblin(const TreasureData* chest)
{
    if (ItemTreasure* tile = FindTile(chest); tile && chest->isOpenedBy >= 0)
        Goblin(chest->isOpenedBy).WalkTo(*tile);
}

void MenuComponentTreasure::AddTreasureToInventory(const TreasureData* chest)
{
    for (int slot = 0; chest && slot < itemList->CellCount(); ++slot)
        if (Game().playerData->GetTreasure(slot) == chest && !FindTile(chest))
            FillSlot(slot);
    PlaySFX(SFX::KACHING_2);
}

void MenuComponentTreasure::ExtendRoom()
{
    // Starts behind the cells that exist, so tiles already there are left alone and a full room
    // gains nothing. The cell has to be added before FillSlot can put a tile in it.
    for (int slot = itemList->CellCount(); slot < PlayerData::FULL_TREASURE_ROOM; ++slot)
    {
        itemList->AddItemSlot();
        FillSlot(slot);
    }
    ForceHeightCorrection();
    UpdateBasePositions();
}

void MenuComponentTreasure::OnObjectClicked(SceneObject* tile)
{
    const Vector3 middle = tile->ToWorld({ TILE_WIDTH / 2.0f, TILE_HEIGHT / 2.0f, 0.0f });
    if (const TreasureData* chest = tile->Get<ItemTreasure>()->treasureData)
    {
        InfoTouchText::Open(PlayerData::GetTreasureName(chest->visualChest), Describe(*chest), middle.x, middle.y);
        return;
    }
    const bool hasQuests = Game().playerData->IsPastTutorial();
    if (InfoTouchText* note = InfoTouchText::Open(hasQuests ? "CHEST_SLOT_EMPTY" : "CHEST_SLOT_EMPTY_BEFORE_LEVEL_4",
                                                  {}, middle.x, middle.y))
        note->SetAutoTimeout(5.0f);
}

void MenuComponentTreasure::Dispose()
{
    MenuBaseComponent::Dispose();
    GameEventManager::instance->Unregister(this);
}

void MenuComponentTreasure::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_TREASURE_ADDED:
        return AddTreasureToInventory(event.Payload<TreasureData>());
    case GAME_EVENT_SEND_TREASURE_GOBLIN:
        return SendGoblin(event.Payload<TreasureData>());
    // Any of these three purchases brings the room to its full size.
    case GAME_EVENT_FINISH_BUY_TREASURESLOT:
    case GAME_EVENT_FINISH_BUY_UNIQUE_OFFER_WITH_GOBLIN:
    case GAME_EVENT_FINISH_BUY_BLITZ_7:
        return ExtendRoom();
    default:
        return;
    }
}

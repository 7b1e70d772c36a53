/*
 * Keeps the player's treasure room, a row of chest slots in which null marks an empty one, and
 * hands its chests to goblins for opening. New chests take the first empty slot, and removal
 * empties a slot again. A request to open leads to a paid shortcut, to collecting, or to a goblin
 * starting work. Chest texts and season offers are made here too.
 */
#include "core/player/PlayerData.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/Marks.h"
#include "core/player/Offer.h"
#include "items/TreasureData.h"
#include "items/TreasureOpening.h"
#include "ui/hud/BottomBarManager.h"

namespace
{
/// The goblin that is free, or -1.
int FindFreeGoblin(const std::vector<Ref<TreasureData>>& room, int goblins)
{
    int busy = 0, lastBusy = -1;
    // A chest whose time has run out may still have isOpening set, but it no longer keeps its
    // goblin busy.
    for (const TreasureData* chest : room)
        if (chest && chest->isOpening && chest->GetSecondsToOpen() >= 1)
        {
            ++busy;
            lastBusy = chest->isOpenedBy;
        }
    if (busy >= goblins)
        return -1;
    // Works for up to two goblins: past the check above at most one is busy, so the other number
    // is free. With none busy, lastBusy is -1 and goblin 0 goes.
    return lastBusy == 0 ? 1 : 0;
}
}

void PlayerData::AddSecondTreasureSlot()
{
    if (treasureRoomUnlocker > 1)
        return;
    treasureRoomSize = FULL_TREASURE_ROOM;
    treasureRoomUnlocker = 2;
    treasures.resize(FULL_TREASURE_ROOM);
}

TreasureData* PlayerData::GetTreasure(int slot) const
{
    return slot >= 0 && slot < static_cast<int>(treasures.size()) ? treasures[slot].Get() : nullptr;
}

int PlayerData::GetUnusedTreasureSlot() const
{
    return static_cast<int>(std::count(treasures.begin(), treasures.end(), nullptr));
}

bool PlayerData::AddTreasure(Ref<TreasureData> chest)
{
    const auto slot = std::find(treasures.begin(), treasures.end(), nullptr);
    // A null chest would leave the slot empty and be dereferenced below.
    if (slot == treasures.end() || !chest)
        return false;
    *slot = chest;
    AddNews(TAB_QUESTS);
    if (chest->visualChest == TreasureData::WOODEN && badChestCount > 0)
        --badChestCount;
    return true;
}

bool PlayerData::RemoveTreasure(int slot)
{
    if (!GetTreasure(slot))
        return false;
    // Emptied, not erased, so the other chests keep their slot numbers.
    treasures[slot] = nullptr;
    return true;
}

bool PlayerData::RemoveTreasure(TreasureData* chest)
{
    const auto slot = std::find(treasures.begin(), treasures.end(), chest);
    // Searching for null would find an empty slot, hence the test of chest.
    return chest && slot != treasures.end() && RemoveTreasure(static_cast<int>(slot - treasures.begin()));
}

void PlayerData::HandleOpenChestRequest(TreasureData& chest)
{
    if (!WaitsInRoom(chest))
        return;
    if (chest.isOpening)
    {
        if (chest.GetDiamondsToOpenNow() > 0)
            return CreateMenuConfirmOpenChest(&chest);
        Game().CreateTreasureCollect(&chest);
        disableSpecialUnlockOffer = false;
        return;
    }
    const int goblin = FindFreeGoblin(treasures, treasureRoomUnlocker);
    if (goblin < 0)
        return CreateMenuCantOpenChest(&chest);
    // Finished chests give up this goblin's number before it starts again, so it stands for one
    // chest at a time.
    for (TreasureData* finished : treasures)
        if (finished && finished->isOpenedBy == goblin)
            finished->isOpenedBy = -1;
    chest.StartOpenChest(goblin);
}

void PlayerData::UpdateEffectOnTreasureDuration()
{
    for (TreasureData* chest : treasures)
        if (chest)
            chest->ModifySecondsToOpen();
}

std::string PlayerData::GetTreasureName(int visualType)
{
    constexpr const char* NAMES[] = { "CHEST_WOODEN", "CHEST_BRONZE", "CHEST_SILVER", "CHEST_GOLD",
                                      "CHEST_PLATIN", "CHEST_DEVIL",  "CHEST_UNICORN" };
    if (visualType >= TreasureData::WOODEN && visualType <= TreasureData::ULTRA)
        return GetText(NAMES[visualType - 1]);
    return visualType == TreasureData::BOTANIST ? GetText("CHEST_BOTANIST") : "";
}

std::string PlayerData::GetTreasureDescription(int visualType, bool isXXL)
{
    return DescribeChestContent(visualType, isXXL, Game().playerData->cityLevel);
}

std::string PlayerData::GetTreasureDescriptionFull(int visualType, bool isXXL)
{
    return GetText("CHEST_CONTAINS_MINIMUM") + GetTreasureDescription(visualType, isXXL);
}

void PlayerData::CreateSeasonChest(Offer& offer)
{
    constexpr int PRICE_STEP = 5000;
    offer.offerType = OfferType::OFFER_TYPE_CHEST_SEASON;
    // With 2 left the price is 0, with 1 it is 5000, with -1 it is 15000. The lower bound keeps
    // the product within int.
    offer.offerPrice = (2 - std::clamp(seasonChestsLeft, -1000, 2)) * PRICE_STEP;
}

void PlayerData::CreateSeasonDarkSeeds(Offer& offer)
{
    offer.offerType = OfferType::OFFER_TYPE_DARK_SEEDS;
    offer.offerSize = 200;
    offer.offerPrice = 1000;
}

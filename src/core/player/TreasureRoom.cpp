#include "core/player/PlayerData.h"

#include "core/GameManager.h"
#include "items/TreasureData.h"
#include "ui/hud/BottomBarManager.h"

namespace
{
constexpr int WOODEN_CHEST = 1;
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
    if (slot == treasures.end() || !chest)
        return false;
    *slot = chest;
    if (BottomBarManager* bar = Game().bottomBarManager)
        bar->SetNotification(BottomBarManager::TAB_QUESTS, 1);
    if (chest->visualChest == WOODEN_CHEST && badChestCount > 0)
        --badChestCount;
    return true;
}

bool PlayerData::RemoveTreasure(int slot)
{
    if (!GetTreasure(slot))
        return false;
    treasures[slot] = nullptr;
    return true;
}

bool PlayerData::RemoveTreasure(TreasureData* chest)
{
    const auto slot = std::find(treasures.begin(), treasures.end(), chest);
    return chest && slot != treasures.end() && RemoveTreasure(static_cast<int>(slot - treasures.begin()));
}

void PlayerData::HandleOpenChestRequest(TreasureData&) {}

void PlayerData::UpdateEffectOnTreasureDuration()
{
    for (TreasureData* chest : treasures)
        if (chest)
            chest->ModifySecondsToOpen();
}

std::string PlayerData::GetTreasureName(int)
{
    return {};
}

std::string PlayerData::GetTreasureDescription(int, bool)
{
    return {};
}

std::string PlayerData::GetTreasureDescriptionFull(int, bool)
{
    return {};
}

void PlayerData::CreateSeasonChest(Offer&) {}

void PlayerData::CreateSeasonDarkSeeds(Offer&) {}

/*
 * Holds what a VIP tier shows and gives, and lets the player climb from level to level.
 * CollectVIPLevel checks the points, pays diamonds, marks the tier as unlocked and runs its
 * Unlock, which gives the lasting benefit. Collect hands out the daily gift of an unlocked tier,
 * guarded by collectedToday.
 */
#include "shop/VIPData.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "items/TreasureData.h"
#include "services/AnalyticsManager.h"
#include "ui/toolkit/Words.h"

namespace
{
constexpr int DAILY_CHARGES = 5, GOLDEN_UNICORN_TRAINING = 100;
constexpr float DAILY_DOUBLE_GOLD = 1800.0f;

void GiveGoldenUnicorn()
{
    EmployeeData* unicorn = Game().employeeManager->FindEmployeeById(EmployeeManager::GOLDEN_UNICORN);
    // An employee who is already collected isn't given the training a second time.
    if (unicorn && !unicorn->employeeCollected)
        unicorn->AddCollected(GOLDEN_UNICORN_TRAINING);
}
}

void VIPData::VisitFields(FieldVisitor& visit)
{
    visit("unlocked", unlocked);
    visit("disabled", disabled);
    visit("vipReward", vipReward);
    visit("vipLevel", vipLevel);
    visit("collectedToday", collectedToday);
    visit("isDailyCollect", isDailyCollect);
    visit("hasDisableOption", hasDisableOption);
}

std::string VIPData::GetGFX() const
{
    // The pictures count from 1 and the rewards from 0, so ENERGY ends in 01 and VIP_EMPLOYEE in
    // 06.
    return "GFX/Items/vip/icon_shop_vip_0" + std::to_string(static_cast<int>(vipReward) + 1);
}

float VIPData::GetScale() const
{
    // Indexed by VIPReward, so the entries must keep its order and number.
    constexpr float BY_REWARD[] = { 0.85f, 0.85f, 0.8f, 0.85f, 1.0f, 0.9f };
    return BY_REWARD[static_cast<int>(vipReward)];
}

float VIPData::GetOffsetY() const
{
    return vipReward == VIPReward::VIP_EMPLOYEE ? -8.0f : 0.0f;
}

std::string VIPData::GetDescription() const
{
    const PlayerData& player = *Game().playerData;
    const auto with = [](const std::string& key, int number) {
        return Words(key.c_str(), { { "$NUMBER", number } }).text;
    };
    // At city level 10 this is 25,000 + 500 * 10 = 30,000.
    const int goldOfChest = 25'000 + 500 * player.cityLevel;
    std::string text = with("VIP_LEVEL_" + std::to_string(vipLevel), goldOfChest);
    if (vipReward == VIPReward::SPAWN_RANDOM_HERO)
        text += Sign(" ") + (unlocked ? with("VIP_BONUS_HEROES", player.vipHeroCallDailyLimit)
                                      : with("VIP_BONUS_MAX_HEROES", DAILY_HERO_LIMIT));
    // One less, because CollectVIPLevel pays by the level that is being left: the tier of level 3
    // shows the reward for level 2.
    if (!unlocked)
        text += Sign(" ") + with("VIP_BONUS_DIAMONDS", PlayerData::GetVIPLevelDiamondReward(vipLevel - 1));
    return text;
}

void VIPData::Unlock()
{
    if (vipReward == VIPReward::SPAWN_RANDOM_HERO)
        Game().playerData->vipHeroCallDailyLimit = DAILY_HERO_LIMIT;
    else if (vipReward == VIPReward::IMPROVED_HERO)
        Game().heroManager->UpdateHeroMovementSpeed();
    else if (vipReward == VIPReward::VIP_EMPLOYEE)
        GiveGoldenUnicorn();
}

bool VIPData::Collect()
{
    // The exchange comes last, so that a locked or non-daily tier isn't marked as collected. A
    // second call finds the mark and returns false.
    if (!unlocked || !isDailyCollect || std::exchange(collectedToday, true))
        return false;
    if (vipReward == VIPReward::ENERGY)
        Game().playerData->AddUnicornSend(DAILY_CHARGES);
    else if (vipReward == VIPReward::DOUBLE_GOLD)
        Game().playerData->AddBonusGoldTime(DAILY_DOUBLE_GOLD);
    else
        OpenNewChest(&TreasureData::CreateVIPChest, 0.0f);
    return true;
}

void VIPData::Toggle()
{
    disabled = !disabled;
    // Must follow the switch, so that the speed is worked out with the new state.
    if (vipReward == VIPReward::IMPROVED_HERO)
        Game().heroManager->UpdateHeroMovementSpeed();
}

int CollectVIPLevel()
{
    PlayerData& player = *Game().playerData;
    // Both are read before the level rises; the old level is also the index of the tier to unlock.
    const int level = player.vipLevel, diamonds = PlayerData::GetVIPLevelDiamondReward(level);
    if (player.vipPoints < PlayerData::GetVIPLevelTarget(level))
        return 0;
    player.AddDiamonds(diamonds, false);
    // Past the last tier the diamonds are still paid and the level still rises.
    if (level < std::ssize(player.vipData))
    {
        player.vipData[level]->unlocked = true;
        player.vipData[level]->Unlock();
    }
    Game().analyticsManager->SendEventVIPLevelReached(++player.vipLevel);
    return diamonds;
}

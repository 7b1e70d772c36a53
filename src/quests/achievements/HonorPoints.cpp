/*
 * Credits and spends honor points, which are kept as the statue building's XP, and runs the shop
 * that takes them as payment. New points reach the statue directly while its menu is open and
 * otherwise wait in storedHonorPoints. Buying or switching an item changes the item first and then
 * recounts the effects of the whole list, from which the buildings are brought up to date.
 */
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeData.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

int AchievementManager::AddHonorPoints(int points)
{
    constexpr int MICRO_PER_POINT = 1000;
    // With a relicEffectHelmet of 25, one point counts as 1.25: 1 is credited and 250 thousandths
    // are kept. Starting from an empty remainder, the fourth such call reaches 1000 and credits 2.
    const float exact = static_cast<float>(points) * (1.0f + Game().playerData->relicEffectHelmet * 0.01f);
    const float whole = std::floor(exact);
    microHonorPoints += Round((exact - whole) * MICRO_PER_POINT);
    const int credited = static_cast<int>(whole) + microHonorPoints / MICRO_PER_POINT;
    microHonorPoints %= MICRO_PER_POINT;

    BuildingData* statue = FindStatue();
    if (statue && statue->building && Game().IsMenuForgeActive(statue))
        statue->GainXP(credited);
    else
        Grow(storedHonorPoints, credited);
    return credited;
}

// Points still waiting in storedHonorPoints aren't part of the balance.
int AchievementManager::GetHonorPoints() const
{
    const BuildingData* statue = FindStatue();
    return statue ? statue->levelXP : 0;
}

void AchievementManager::RemoveHonorPoints(int points)
{
    if (BuildingData* statue = FindStatue())
        statue->levelXP -= points;
}

// ---- The shop

void AchievementManager::BuyShopItem(HonorPointsShopItem& item)
{
    // The order matters: an item already owned stops here before Pay is asked to take the price.
    if (item.collected || !Pay(Currency::HONOR_POINTS, item.price))
        return;
    item.collected = true;
    UpdateHonorPointsShopItemEffect();
    Game().playerData->UpdateSendUnicornMax();
}

void AchievementManager::ToggleShopItem(HonorPointsShopItem& item)
{
    if (!item.collected || !item.hasToggle)
        return;
    item.toggleState = item.IsOn() ? 1 : 0;
    UpdateHonorPointsShopItemEffect();
}

void AchievementManager::MarkEmployeeBought(const EmployeeData& employee)
{
    for (HonorPointsShopItem* item : honorPointsShopList)
        if (item->isEmployee && item->employeeID == employee.uniqueID)
            item->collected = true;
}

void AchievementManager::UpdateHonorPointsShopItemEffect()
{
    using enum ShopItemKind;
    const auto inEffect = [this](ShopItemKind kind) {
        return static_cast<int>(std::ranges::count_if(honorPointsShopList, [kind](const auto& item) {
            return item->shopItemKind == kind && item->collected && item->IsOn();
        }));
    };
    // Several unicorn items add up, so this is a count; the fields below are bool and turn true
    // from one item on.
    honorPointsUnicornEnergy = inEffect(SHOP_ITEM_UNICORN);
    honorPointsChestsXXL = inEffect(SHOP_ITEM_CHESTS_XXL);
    honorPointsDoubleProduction = inEffect(SHOP_ITEM_DOUBLE_PRODUCTION_SPEED);
    honorPointsGoldenCastle = inEffect(SHOP_ITEM_GOLDEN_PALACE);
    honorPointsUnicornStatue = inEffect(SHOP_ITEM_UNICORN_STATUE);
    honorPointsJunkProtection = inEffect(SHOP_ITEM_CHESTS_JUNK_PROTECTION);

    BuildingManager& buildings = *Game().buildingManager;
    if (buildings.castleGoldUpgrade != honorPointsGoldenCastle)
        buildings.UpdateCastle(honorPointsGoldenCastle);
    if (buildings.unicornStatueUpgrade != honorPointsUnicornStatue)
        buildings.UpdateUnicornStatue(honorPointsUnicornStatue);
    // No field here mirrors the ice fortress, so it is counted on the spot, and only while the
    // building side doesn't have the upgrade yet.
    if (!buildings.dungeon1SeasonUpgrade && inEffect(SHOP_ITEM_ICE_FORTRESS))
        buildings.UpdateDungeon1();

    if (honorPointsGoldenCastle)
        Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_BUY_GOLDEN_PALACE);
    if (honorPointsUnicornStatue)
        Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_BUY_STATUE_6);
}

/*
 * Fills achievements and shop items with their catalogue values and exchanges their progress with
 * the saved game. The objects are created from the catalogue first; TakeProgress then copies the
 * saved part from a separate record, so prices, pictures and rewards stay those of the catalogue.
 */
#include "quests/achievements/AchievementData.h"

#include "ui/toolkit/Words.h"

#include <algorithm>

void AchievementData::Create(int id, int tier, AchievementType type, std::string picture, int amountNeeded,
                             int levelNeeded)
{
    uniqueID = id;
    statueLevel = tier;
    achievementType = type;
    gfx = std::move(picture);
    amountRequirement = amountNeeded;
    levelRequirement = levelNeeded;
}

void AchievementData::SetReward(int points, AchievementReward kind, int size)
{
    honorPoints = points;
    rewardType = kind;
    rewardAmount = size;
}

void AchievementData::SetDescription(const std::string& descriptionKey, const std::string& bonusKey)
{
    descriptionText =
        Words(descriptionKey.c_str(), { { "$NUMBER1", amountRequirement }, { "$NUMBER2", levelRequirement } }).text;
    // Only the finished text is kept, so a later change of the reward size or the language doesn't
    // reach it without another call.
    rewardText = Words(bonusKey.c_str(), { { "$NUMBER", rewardAmount } }).text;
}

void AchievementData::TakeProgress(const AchievementData& saved)
{
    levelRequirement = saved.levelRequirement;
    achieved = saved.achieved;
    collected = saved.collected;
    // A negative amount from the file becomes 0.
    amount = std::max(saved.amount, 0);
}

void AchievementData::VisitFields(FieldVisitor& visit)
{
    // The names identify the saved values, so renaming one would cut the link to existing saves.
    visit("levelRequirement", levelRequirement);
    visit("achieved", achieved);
    visit("collected", collected);
    visit("amount", amount);
    visit("uniqueID", uniqueID);
}

void HonorPointsShopItem::Create(int id, ShopItemKind kind, std::string picture, int cost, std::string descriptionKey)
{
    uniqueID = id;
    shopItemKind = kind;
    gfx = std::move(picture);
    price = cost;
    // Holds the text key as it was given; nothing is looked up here.
    descriptionText = std::move(descriptionKey);
}

void HonorPointsShopItem::AddDisableOption(std::string picture, std::string descriptionKey)
{
    hasToggle = true;
    disabledGfx = std::move(picture);
    descriptionTextDisabled = std::move(descriptionKey);
}

void HonorPointsShopItem::SetIsEmployee(int id)
{
    isEmployee = true;
    employeeID = id;
}

void HonorPointsShopItem::TakeProgress(const HonorPointsShopItem& saved)
{
    collected = saved.collected;
    // Needs hasToggle from the catalogue and the collected mark from the line above. A bought item
    // saved with toggleState 1 stays off; one that wasn't bought or has no toggle goes back to 0,
    // which is on.
    toggleState = hasToggle && collected && !saved.IsOn() ? 1 : 0;
}

void HonorPointsShopItem::VisitFields(FieldVisitor& visit)
{
    visit("collected", collected);
    visit("uniqueID", uniqueID);
    visit("toggleState", toggleState);
}

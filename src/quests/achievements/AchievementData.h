#pragma once

#include "engine/SavedFields.h"
#include "quests/achievements/AchievementTypes.h"

#include <string>

/// One long-term goal of the town. Progress is saved; everything else comes from the catalogue.
class AchievementData : public Object
{
public:
    int levelRequirement = 0;
    int amountRequirement = 0;
    std::string descriptionText, rewardText;
    int honorPoints = 0;
    int statueLevel = 0; // the statue that it belongs to, 1 to 5
    AchievementType achievementType = {};
    AchievementReward rewardType = {};
    int rewardAmount = 0;
    std::string gfx;
    bool achieved = false;
    bool collected = false;
    int amount = 0;
    int uniqueID = -1;
    bool tmpCheckAvailable = false; // the saved game knew it

    void Create(int id, int tier, AchievementType type, std::string picture, int amountNeeded, int levelNeeded);
    void SetReward(int points, AchievementReward kind, int size);
    void SetDescription(const std::string& descriptionKey, const std::string& bonusKey);
    /// What is saved, from the record that was read.
    void TakeProgress(const AchievementData& saved);
    void VisitFields(FieldVisitor& visit);
};

enum class ShopItemKind : int
{
    SHOP_ITEM_NONE = 0,
    SHOP_ITEM_GOLDEN_PALACE = 10,
    SHOP_ITEM_UNICORN_STATUE = 11,
    SHOP_ITEM_UNICORN = 100,
    SHOP_ITEM_CHESTS_JUNK_PROTECTION = 150,
    SHOP_ITEM_CHESTS_XXL = 151,
    SHOP_ITEM_DOUBLE_PRODUCTION_SPEED = 152,
    SHOP_ITEM_EMPLOYEE_CHESTER = 200,
    SHOP_ITEM_EMPLOYEE_DRACULARA = 201,
    SHOP_ITEM_EMPLOYEE_PENGUIN_BABYS = 202,
    SHOP_ITEM_ICE_FORTRESS = 250,
};

/// Something that honor points buy.
class HonorPointsShopItem : public Object
{
public:
    ShopItemKind shopItemKind = ShopItemKind::SHOP_ITEM_NONE;
    int price = 0;
    bool hasToggle = false;
    bool isEmployee = false;
    int employeeID = -1;
    std::string gfx, disabledGfx, descriptionText, descriptionTextDisabled;
    bool collected = false;
    int uniqueID = -1;
    int toggleState = 0;            // 0: its effect is on
    bool tmpCheckAvailable = false; // the saved game knew it

    void Create(int id, ShopItemKind kind, std::string picture, int cost, std::string descriptionKey);
    void AddDisableOption(std::string picture, std::string descriptionKey);
    void SetIsEmployee(int id);
    bool IsOn() const { return toggleState == 0; }
    /// What is saved, from the record that was read.
    void TakeProgress(const HonorPointsShopItem& saved);
    void VisitFields(FieldVisitor& visit);
};

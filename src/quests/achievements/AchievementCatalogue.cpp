/*
 * Holds the fixed tables of achievements and of the honor points shop, and builds the objects of
 * the AchievementManager from them. Each fill method walks its table once and appends one object
 * per row, in table order. Rows hold only short name parts; the full picture names and text keys
 * are put together while filling. The lists aren't cleared first, so filling the same list twice
 * would double its entries.
 */
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"

namespace
{
using enum AchievementType;
using enum AchievementReward;
using enum ShopItemKind;

// Put before the picture name of each row: "monster" becomes "achievement_monster".
constexpr const char* PICTURE_PREFIX = "achievement_";
// Indexed by tier minus 1, so tier 1 gives 50 points and tier 5 gives 750. A sixth tier needs a
// sixth number here.
constexpr int HONOR_POINTS_OF_TIER[] = { 50, 100, 250, 500, 750 };

struct AchievementRow
{
    // The id goes into the saved game along with the progress, so it must stay with its goal. The
    // type is no substitute, since several rows can share one: 28 and 33 both count the castle.
    int id, tier;
    AchievementType type;
    // For level goals the amount is how many must have reached the level: row 22 wants 10
    // employees at level 25. The other goals have -1 as their level and count towards the amount
    // alone.
    int amount, level;
    AchievementReward reward;
    // Its unit depends on the reward, so the numbers of different rewards can't be compared.
    int rewardAmount;
    const char* picture;
};

// clang-format off
constexpr AchievementRow ACHIEVEMENTS[] = {
    {  1, 1, DEFEAT_MONSTER,                      500, -1, BONUS_MONSTER_RP,                          2, "monster" },
    {  2, 1, COLLECT_LOOT,                        750, -1, BONUS_LOOT_RP,                             2, "loot" },
    {  3, 1, SELL_POTIONS,                      2'000, -1, BONUS_PRODUCTION_SPEED,                    5, "potions" },
    {  4, 1, SELL_FOOD_AND_DRINKS,              3'000, -1, BONUS_GOLD,                                2, "food" },
    {  5, 1, LEVEL_TRAINER,                         1, 10, BONUS_HERO_MIN_LEVEL,                      1, "trainer" },
    {  6, 1, LEVEL_TEMPLE,                          1, 10, BONUS_HERO_MIN_GOLD,                     100, "temple" },
    {  7, 1, SPECIAL_QUEST_FAST,                    1, -1, BONUS_HERO_MOVEMENT_SPEED,                 5, "quest_time" },
    {  8, 1, TOTAL_QUESTS,                         50, -1, BONUS_UNICORN_ENERGY,                      1, "quest_50" },
    {  9, 1, SPECIAL_QUEST_RICH,              250'000, -1, BONUS_PRODUCTION_MIN_LEVEL,                1, "quest_money" },
    { 10, 2, SELL_CURES,                        1'500, -1, BONUS_HERO_MOVEMENT_SPEED,                 5, "heal" },
    { 11, 2, SELL_BLESSINGS,                    1'500, -1, BONUS_PRODUCTION_SPEED,                    5, "hero_blessing" },
    { 12, 2, SELL_ARMORS,                       2'000, -1, BONUS_GOLD,                                3, "armor" },
    { 13, 2, SELL_WEAPONS,                      2'500, -1, BONUS_HERO_MIN_GOLD,                     150, "sell_weapons" },
    { 14, 2, SELL_MAGIC_STUFF,                  2'500, -1, BONUS_HERO_MIN_LEVEL,                      1, "sell_magic" },
    { 15, 2, SELL_STUFF,                       50'000, -1, BONUS_PRODUCTION_MIN_LEVEL,                1, "sell_like_hell" },
    { 16, 2, LEVEL_LOOT_FACTORY,                    1, 15, BONUS_LOOT_RP,                             3, "junk" },
    { 17, 2, LEVEL_GRAVEYARD,                       1, 15, BONUS_MONSTER_RP,                          3, "graveyard" },
    { 18, 2, TOTAL_IMPROVEMENT_POINTS,         10'000, -1, BONUS_UNICORN_ENERGY,                      1, "improvements_chest" },
    { 19, 2, SPECIAL_QUEST_NO_GOLD,                 1, -1, BONUS_TREASURE_SPEED,                      3, "quest_moneyless" },
    { 20, 3, SELL_TRAINING,                     4'000, -1, BONUS_HERO_MIN_LEVEL,                      1, "hero_training" },
    { 21, 3, TOTAL_MANIPULATE_HEROES,           2'000, -1, BONUS_SPECIAL_RANGE,                      15, "hero_specials" },
    { 22, 3, LEVEL_EMPLOYEES,                      10, 25, BONUS_HERO_MIN_GOLD,                     200, "employees_25" },
    { 23, 3, LEVEL_DUNGEONS,                        4, 15, BONUS_LOOT_RP,                             4, "dungeon" },
    { 24, 3, LEVEL_CITY,                            1, 30, BONUS_UNICORN_ENERGY,                      1, "level_30" },
    { 25, 3, TOTAL_HEROES,                     12'000, -1, BONUS_HERO_MOVEMENT_SPEED,                 5, "hero" },
    { 26, 3, TOTAL_CHESTS,                        400, -1, BONUS_TREASURE_SPEED,                      4, "treasure" },
    { 27, 3, LEVEL_MONSTERFARM,                     4, 15, BONUS_MONSTER_RP,                          4, "monsterfarm" },
    { 28, 3, LEVEL_CASTLE,                          1, 10, BONUS_PRODUCTION_SPEED,                    5, "castle" },
    { 29, 3, SPECIAL_CATS,                         10, -1, BONUS_PRODUCTION_REPRODUCTION,             2, "kittens2" },
    { 30, 4, LEVEL_EMPLOYEES,                       5, 40, BONUS_HERO_MOVEMENT_SPEED,                 5, "employees_40" },
    { 31, 4, TOTAL_HERO_GOLD,              50'000'000, -1, BONUS_GOLD,                                5, "money" },
    { 32, 4, TOTAL_DAILY_CHALLENGE_RANK_1,         50, -1, BONUS_DAILY_CHALLENGE_TREASURE_CHANCE,    10, "daily_quest" },
    { 33, 4, LEVEL_CASTLE,                          1, 20, BONUS_PRODUCTION_SPEED,                    5, "castle" },
    { 34, 4, LEVEL_ROYAL_EMPLOYEES,                 5, 10, BONUS_PRODUCTION_MIN_LEVEL,                1, "employees_castle2" },
    { 35, 4, TOTAL_UNICORN_CHESTS,                 10, -1, BONUS_TREASURE_SPEED,                      5, "treasure_unicorn" },
    { 36, 4, LEVEL_BUILDINGS,                      20, 20, BONUS_HERO_MIN_LEVEL,                      1, "buildings" },
    { 37, 4, LEVEL_CITY,                            1, 40, BONUS_PRODUCTION_REPRODUCTION,             3, "level_40" },
    { 38, 4, SPECIAL_WOMEN_ONLY,                   40, -1, BONUS_UNICORN_ENERGY,                      1, "women" },
    { 39, 5, SPECIAL_DEMONIC_UNICORN,              38, -1, BONUS_DIAMONDS,                        2'000, "devil" },
};

/// By AchievementReward.
constexpr const char* BONUS_NAMES[] = {
    "MONSTER_RP", "LOOT_RP", "PRODUCTION_SPEED", "PRODUCTION_MIN_LEVEL", "PRODUCTION_REPRODUCTION", "GOLD",
    "HERO_MIN_LEVEL", "HERO_MIN_GOLD", "HERO_MOVEMENT_SPEED", "TREASURE_SPEED", "UNICORN_ENERGY",
    "DAILY_CHALLENGE_TREASURE_CHANCE", "SPECIAL_RANGE", "DIAMONDS",
};
// clang-format on

struct ShopRow
{
    // Saved with the purchase, so a new item needs an unused id. The order of the table is free of
    // it: 12 stands second and 15 follows 6.
    int id;
    // Not unique: six rows are SHOP_ITEM_UNICORN, with prices that rise from 2'500 to 15'000. Only
    // the id tells them apart.
    ShopItemKind kind;
    int price;
    // The text is the last part of a text key, without the prefix that all shop items share.
    const char *picture, *text;
    // The defaults of the last two fields let most rows end after the text. An employee row has to
    // spell out false to reach its id.
    bool hasToggle = false;
    // -1 means that the item brings no employee, so 0 would count as a real id.
    int employeeID = -1;
};

// clang-format off
constexpr ShopRow SHOP[] = {
    {  1, SHOP_ITEM_GOLDEN_PALACE,           20'000, "golden_castle",     "GOLDEN_PALACE",  true },
    { 12, SHOP_ITEM_UNICORN_STATUE,          15'000, "rainbow_unicorn",   "UNICORN_STATUE", true },
    {  2, SHOP_ITEM_UNICORN,                  2'500, "unicornpower",      "UNICORN" },
    {  3, SHOP_ITEM_UNICORN,                  5'000, "unicornpower",      "UNICORN" },
    {  4, SHOP_ITEM_UNICORN,                  7'500, "unicornpower",      "UNICORN" },
    {  5, SHOP_ITEM_UNICORN,                 10'000, "unicornpower",      "UNICORN" },
    {  6, SHOP_ITEM_UNICORN,                 12'500, "unicornpower",      "UNICORN" },
    { 15, SHOP_ITEM_UNICORN,                 15'000, "unicornpower",      "UNICORN" },
    {  7, SHOP_ITEM_CHESTS_JUNK_PROTECTION,   7'500, "platinchests",      "JUNK_PROTECTION" },
    {  8, SHOP_ITEM_CHESTS_XXL,               7'500, "chestupgrade",      "CHESTS_XXL",     true },
    {  9, SHOP_ITEM_DOUBLE_PRODUCTION_SPEED,  7'500, "faster_production", "DOUBLE_PRODUCTION_SPEED" },
    { 10, SHOP_ITEM_EMPLOYEE_CHESTER,         2'500, "chester",           "CHESTER",        false, 87 },
    { 11, SHOP_ITEM_EMPLOYEE_DRACULARA,       2'500, "draculara",         "DRACULARA",      false, 86 },
    { 13, SHOP_ITEM_EMPLOYEE_PENGUIN_BABYS,   2'500, "golden_pinguins",   "PENGUIN_BABYS",  false, 88 },
    { 14, SHOP_ITEM_ICE_FORTRESS,             2'500, "icepalast",         "ICE_FORTRESS" },
};
// clang-format on
}

void AchievementManager::FillAchievementList(std::vector<Ref<AchievementData>>& list)
{
    for (const AchievementRow& row : ACHIEVEMENTS)
    {
        // The reference is to the object itself, not to its place in the vector, so it holds even
        // if the vector moves its elements.
        AchievementData& achievement = *list.emplace_back(Make<AchievementData>());
        // The prefix is made a std::string first, because two plain character pointers can't be
        // joined with a plus.
        achievement.Create(row.id, row.tier, row.type, std::string(PICTURE_PREFIX) + row.picture, row.amount,
                           row.level);
        // A tier outside 1 to 5 would read beyond the points table.
        achievement.SetReward(HONOR_POINTS_OF_TIER[row.tier - 1], row.reward, row.rewardAmount);
        // Has to come after Create and SetReward, because it puts the amount, level and reward
        // size that they store into the texts. Row 4 asks for ACHIEVEMENT_4_DESCRIPTION and
        // ACHIEVEMENTS_BONUS_GOLD. The bonus name is picked by the number of the reward, so
        // BONUS_NAMES must keep the order of that enum.
        achievement.SetDescription("ACHIEVEMENT_" + std::to_string(row.id) + "_DESCRIPTION",
                                   std::string("ACHIEVEMENTS_BONUS_") + BONUS_NAMES[static_cast<int>(row.reward)]);
    }
}

void AchievementManager::FillHonorPointsShopList(std::vector<Ref<HonorPointsShopItem>>& list)
{
    for (const ShopRow& row : SHOP)
    {
        HonorPointsShopItem& item = *list.emplace_back(Make<HonorPointsShopItem>());
        // Unlike an achievement, the item is given the key and not the finished text.
        const std::string key = std::string("HONOR_POINTS_SHOP_ITEM_") + row.text;
        item.Create(row.id, row.kind, std::string(PICTURE_PREFIX) + row.picture, row.price, key);
        // All items with a toggle share one picture for the switched-off state, written here with
        // its prefix. The text is their own: CHESTS_XXL gets
        // HONOR_POINTS_SHOP_ITEM_CHESTS_XXL_DISABLED.
        if (row.hasToggle)
            item.AddDisableOption("achievement_treasure_unicorn", key + "_DISABLED");
        if (row.employeeID >= 0)
            item.SetIsEmployee(row.employeeID);
    }
}

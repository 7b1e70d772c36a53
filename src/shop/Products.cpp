/*
 * Holds the table of products sold for money and the lookups over it. A row gives the id, the
 * kind, the offer type, the price in yuan, two further prices, the goods, an event and the keys of
 * its texts. IAPManager copies names and prices into its own list and later finds the paid row by
 * id, while offers reach their row by offer type. The rows are compile-time constants, so pointers
 * to them stay good for the whole run and nobody frees them. Ids must stay unique, because a
 * lookup stops at the first match.
 */
#include "shop/Products.h"

#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "items/TreasureData.h"
#include "shop/IAPManager.h"
#include "ui/toolkit/Words.h"

#include <algorithm>
#include <cmath>

namespace
{
using IAP = IAPManager;
using enum ProductKind;
using enum UniqueOfferType;

// These point at functions that make chests and do not call them, so the table can stay constexpr
// and a chest comes into being only when someone calls through a row. One auto declares all four,
// so the compiler insists on the same signature for each: a function with other parameters cannot
// join this list. A row with several chests names its function once and adds a count, as
// specialoffer5 does with ULTRA and 3.
constexpr auto PLATINUM = &TreasureData::CreatePlatinumChest, MEGA = &TreasureData::CreateMegaChest,
               ULTRA = &TreasureData::CreateUltraChest, BOTANISTS = &TreasureData::CreateBotanistChest;

// clang-format off
constexpr Product PRODUCTS[] = {
    { IAP::IAP_DIAMOND_50,      DIAMONDS,     NONE,                                 6,  0.99f,  0.99f, { .diamonds = 50 },                                                           GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_DIAMOND_300,     DIAMONDS,     NONE,                                30,  4.99f,  4.99f, { .diamonds = 300 },                                                          GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_DIAMOND_750,     DIAMONDS,     NONE,                                68,  9.99f,  9.99f, { .diamonds = 750 },                                                          GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_DIAMOND_1600,    DIAMONDS,     NONE,                               128, 19.99f, 19.99f, { .diamonds = 1600 },                                                         GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_DIAMOND_4500,    DIAMONDS,     NONE,                               328, 49.99f, 49.99f, { .diamonds = 4500 },                                                         GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_DIAMOND_10000,   DIAMONDS,     NONE,                               648, 99.99f, 99.99f, { .diamonds = 10000 },                                                        GAME_EVENT_BUY_DIAMONDS_START,                         "SEASON_OFFER_CONTAINS_DIAMONDS",      { "THANK_YOU_PURCHASE_DIAMONDS", 2.5f, 0.5f } },
    { IAP::IAP_TREASUREGOBLIN,  GOBLIN,       TREASURE_GOBLIN,                     50,  7.99f,  7.99f, { .goblin = true, .vipPoints = 250 },                                         GAME_EVENT_START_BUY_TREASURESLOT,                     "SPECIAL_OFFER_TREASURE_GOBLIN_DESC",  { "THANK_YOU_PURCHASE_TREASURE_GOBLIN", 3.0f, 0.5f } },
    { IAP::IAP_EARLY_OFFER_1,   ONE_TIME,     ONE_TIME_OFFER_WITH_GOBLIN,          40,  6.99f,  5.99f, { .goblin = true, .diamonds = 500, .gold = 50'000, .charges = 50 },           GAME_EVENT_START_BUY_UNIQUE_OFFER_WITH_GOBLIN,         "SPEICAL_OFFER_1_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_1", 3.5f, 0.5f } },
    { IAP::IAP_EARLY_OFFER_2,   ONE_TIME,     ONE_TIME_OFFER_WITHOUT_GOBLIN,       68,  9.99f,  9.99f, { .diamonds = 1000, .gold = 100'000, .charges = 100, .chest = ULTRA },        GAME_EVENT_START_BUY_UNIQUE_OFFER_WITHOUT_GOBLIN,      "SPEICAL_OFFER_2_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_2", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_3, ONE_TIME,     ONE_TIME_OFFER_LEVEL_12_NON_PAYING,  12,  1.99f,  1.99f, { .diamonds = 150, .gold = 50'000, .charges = 50, .chest = PLATINUM },        GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_NON_PAYING, "SPEICAL_OFFER_3_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_3", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_4, ONE_TIME,     ONE_TIME_OFFER_LEVEL_12_MIX,         25,  3.99f,  3.99f, { .diamonds = 250, .gold = 100'000, .charges = 100, .chest = MEGA },          GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_MIX,        "SPEICAL_OFFER_4_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_4", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_5, ONE_TIME,     ONE_TIME_OFFER_LEVEL_12_CHESTS,      68,  9.99f,  9.99f, { .gold = 250'000, .chest = ULTRA, .chests = 3, .vipPoints = 250 },           GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_CHESTS,     "SPEICAL_OFFER_5_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_5", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_6, ONE_TIME,     ONE_TIME_OFFER_LEVEL_20,             68,  9.99f,  9.99f, { .diamonds = 1000, .charges = 100, .chest = ULTRA, .chests = 2 },            GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_20,            "SPEICAL_OFFER_6_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_6", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_7, ONE_TIME,     ONE_TIME_OFFER_LEVEL_25,             68,  9.99f,  9.99f, { .diamonds = 1000, .charges = 100, .chest = ULTRA, .chests = 2 },            GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_25,            "SPEICAL_OFFER_7_DESC",                { "THANK_YOU_PURCHASE_SPECIAL_6", 3.0f, 0.75f } },
    { IAP::IAP_SPECIAL_OFFER_8, BOTANIST,     NONE,                                68,  9.99f,  9.99f, { .diamonds = 1000, .darkFlowers = 5000, .darkSeeds = 1000, .chest = ULTRA }, GAME_EVENT_START_BUY_UNIQUE_OFFER_SEASON,              "SPECIAL_OFFER_SEASON_DESC",           { "THANK_YOU_PURCHASE_SPECIAL_8", 3.0f, 0.75f } },
    { IAP::IAP_BLITZ_OFFER_1B,  BLITZ,        BLITZ_OFFER_UNICORN_CHEST_B,         25,  3.99f,  3.99f, { .chest = ULTRA, .vipPoints = 100 },                                         GAME_EVENT_START_BUY_BLITZ_UNICORN_CHEST_B,            "BLITZ_OFFER_1B_DESC",                 { "THANK_YOU_PURCHASE_BLITZ_OFFER_1B", 2.5f, 0.75f } },
    { IAP::IAP_BLITZ_OFFER_2,   BLITZ,        BLITZ_OFFER_UNICORN_ENERGY_50,        6,  0.99f,  0.99f, { .charges = 50, .vipPoints = 50 },                                           GAME_EVENT_START_BUY_BLITZ_ENERGY,                     "BLITZ_OFFER_2_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_2", 2.5f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_3A,  BLITZ,        BLITZ_OFFER_DIAMONDS_400,            25,  3.99f,  3.99f, { .diamonds = 400 },                                                          GAME_EVENT_START_BUY_DIAMONDS_A,                       "BLITZ_OFFER_3A_DESC",                 { "THANK_YOU_PURCHASE_BLITZ_OFFER_3A", 2.5f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_4,   BLITZ,        BLITZ_OFFER_4,                       18,  2.99f,  2.99f, { .diamonds = 100, .charges = 50, .doubleGoldHours = 8, .chest = PLATINUM },  GAME_EVENT_START_BUY_BLITZ_4,                          "BLITZ_OFFER_4_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_4", 3.0f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_5,   BLITZ,        BLITZ_OFFER_5,                       25,  3.99f,  3.99f, { .diamonds = 150, .charges = 50, .doubleGoldHours = 8, .chest = MEGA },      GAME_EVENT_START_BUY_BLITZ_5,                          "BLITZ_OFFER_5_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_5", 3.0f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_6,   BLITZ,        BLITZ_OFFER_6,                       30,  4.99f,  4.99f, { .diamonds = 150, .charges = 50, .doubleGoldHours = 8, .chest = ULTRA },     GAME_EVENT_START_BUY_BLITZ_6,                          "BLITZ_OFFER_6_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_6", 3.0f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_7,   BLITZ,        BLITZ_OFFER_7,                       40,  6.99f,  5.99f, { .goblin = true, .diamonds = 250 },                                          GAME_EVENT_START_BUY_BLITZ_7,                          "BLITZ_OFFER_7_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_7", 3.0f, 0.5f } },
    { IAP::IAP_BLITZ_OFFER_8,   BLITZ,        BLITZ_OFFER_8,                       30,  4.99f,  3.99f, { .diamonds = 250, .chest = BOTANISTS },                                      GAME_EVENT_START_BUY_BLITZ_8,                          "BLITZ_OFFER_8_DESC",                  { "THANK_YOU_PURCHASE_BLITZ_OFFER_8", 3.0f, 0.5f } },
    { IAP::IAP_STATUE_OFFER_1,  STATUE,       STATUE_OFFER_1,                      18,  2.99f,  2.99f, { .diamonds = 200, .charges = 50, .doubleGoldHours = 24, .chest = PLATINUM }, GAME_EVENT_START_BUY_STATUE_OFFER_1,                   "SPEICAL_OFFER_STATUE_1_DESC",         { "THANK_YOU_PURCHASE_STATUE_1", 3.0f, 0.75f } },
    { IAP::IAP_STATUE_OFFER_2,  STATUE,       STATUE_OFFER_2,                      30,  4.99f,  4.99f, { .diamonds = 350, .charges = 75, .doubleGoldHours = 24, .chest = MEGA },     GAME_EVENT_START_BUY_STATUE_OFFER_2,                   "SPEICAL_OFFER_STATUE_2_DESC",         { "THANK_YOU_PURCHASE_STATUE_2", 3.0f, 0.75f } },
    { IAP::IAP_STATUE_OFFER_3,  STATUE,       STATUE_OFFER_3,                      50,  7.99f,  7.99f, { .diamonds = 500, .charges = 100, .doubleGoldHours = 24, .chest = ULTRA },   GAME_EVENT_START_BUY_STATUE_OFFER_3,                   "SPEICAL_OFFER_STATUE_3_DESC",         { "THANK_YOU_PURCHASE_STATUE_3", 3.0f, 0.75f } },
    { IAP::IAP_STATUE_OFFER_4,  STATUE,       STATUE_OFFER_4,                      68,  9.99f,  9.99f, { .chest = ULTRA, .chests = 4, .vipPoints = 250 },                            GAME_EVENT_START_BUY_STATUE_OFFER_4,                   "SPEICAL_OFFER_STATUE_4_DESC",         { "THANK_YOU_PURCHASE_STATUE_4", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_1,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_79,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 79, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_79",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_2,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_80,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 80, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_80",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_3,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_81,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 81, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_81",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_4,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_82,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 82, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_82",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_5,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_83,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 83, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_83",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_6,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_84,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 84, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_84",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SUPER_TRADER_7,  SUPER_TRADER, SUPER_EMPLOYEE_OFFER_ID_85,          30,  4.99f,  4.99f, { .diamonds = 250, .doubleGoldHours = 24, .employee = 85, .training = 25 },   GAME_EVENT_START_BUY_SUPER_TRADER,                     "SUPER_TRADER_OFFER_DESC_85",          { "THANK_YOU_PURCHASE_SUPER_TRADER", 3.0f, 0.75f } },
    { IAP::IAP_SANTA_WINTER,    SANTA_OFFER,  SANTA_WINTER_OFFER,                  40,  6.99f,  5.99f, { .diamonds = 250, .gold = 25'000, .employee = 78, .training = 25 },          GAME_EVENT_START_BUY_SANTA_WINTER,                     "SPECIAL_OFFER_SANTA_NON_WINTER_DESC", { "THANK_YOU_PURCHASE_SPECIAL_7", 3.0f, 0.75f } },
    { IAP::IAP_SANTA_SINGLE,    SANTA,        NONE,                                18,  2.99f,  5.99f, { .employee = 78, .vipPoints = 200 },                                         GAME_EVENT_START_BUY_SANTA_SINGLE,                     "SEASON_OFFER_CONTAINS_EMPLOYEE",      { "THANK_YOU_FOR_YOUR_PURCHASE", 3.0f, 0.5f } },
    { IAP::IAP_SHOP_EXTRA_TIME, EXTRA_TIME,   SHOP_EXTRA_TIME,                     30,  4.99f,  4.99f, { .seasonDays = 7, .vipPoints = 150 },                                        GAME_EVENT_START_BUY_SHOP_EXTRA_TIME,                  "THANK_YOU_PURCHASE_SHOP_EXTRA_TIME",  { "THANK_YOU_PURCHASE_SHOP_EXTRA_TIME", 2.5f, 0.5f } },
    { IAP::IAP_SKIP_50_ADS,     TOKENS,       NONE,                                18,  2.99f,  2.99f, { .adTokens = 50, .vipPoints = 50 },                                          GAME_EVENT_START_BUY_SKIP_ADS,                         "STORE_SKIP_TOKENS",                   { "THANK_YOU_PURCHASE_SKIP_50_ADS", 3.0f, 0.5f } },
};
// clang-format on

template <class Condition>
const Product* FindFirst(Condition condition)
{
    // Walks the rows in table order and stops at the first that meets the condition, so if two
    // rows matched, the upper one would win.
    const auto found = std::ranges::find_if(PRODUCTS, condition);
    // For an array the search returns a plain pointer, and a failed search gives the address just
    // past the last row. That address must not be read, so it becomes nullptr here, the sign of
    // failure that both FindProduct overloads pass on.
    return found == std::end(PRODUCTS) ? nullptr : found;
}
}

// The number that tells apart rows sharing one event. The diamond packs have the same event in the
// table, and so have the super traders, so the event alone would not say what was bought.
// diamond300 gives 300, and supertrader2 gives 80, its employee. The kind decides, not the goods:
// earlyoffer1 holds 500 diamonds and santa holds employee 78, yet both give 0, and IAPManager then
// sends no number.
int Product::Number() const
{
    return kind == DIAMONDS ? goods.diamonds : kind == SUPER_TRADER ? goods.employee : 0;
}

// Builds the text anew on each call, since the row holds only a key and the employee's name comes
// from the running game. Both fillings are passed for each product, whichever of them its text
// uses. The diamond packs share one key, so the number is what can make diamond50 and diamond300
// read differently.
std::string Product::Description() const
{
    // Many rows name no employee, so finding nobody is normal here and leads to an empty name
    // below.
    const EmployeeData* employee = Game().employeeManager->FindEmployeeById(goods.employee);
    return Words(description, { { "$NUMBER", goods.diamonds }, { "$NAME", employee ? employee->GetName() : "" } }).text;
}

// The price in Vossiks, which the store sheet shows when the edition counts in them. The lower of
// the two further prices is taken: 5.99 for earlyoffer1 with 6.99 and 5.99, and 2.99 for santa
// with 2.99 and 5.99. The yuan price has no part in it.
int Product::Vossiks() const
{
    // Rounded down: at a rate of 0.5, taken as an example, 5.99 gives 11.98 and so 11. A price
    // below one Vossik comes out as 0. The rate is the divisor and must not be 0.
    return static_cast<int>(std::floor(std::min(otherPrice, countedPrice) / Game().edition.VOSSIK_TO_EURO));
}

// A view and not a copy: it lends the table itself, in the order of its rows. IAPManager::Init
// loops over it, so a new row reaches the price list without a change to that loop.
std::span<const Product> Products()
{
    return PRODUCTS;
}

// Compares characters and not addresses, because the given id is a string_view; upper and lower
// case differ. The id is the text of the constant, not its name: specialoffer6b finds a row,
// specialoffer6 does not. An unknown id gives nullptr, on which ProcessPurchaseWithID returns
// before it marks anything as pending.
const Product* FindProduct(std::string_view id)
{
    return FindFirst([&](const Product& product) { return product.id == id; });
}

// Each offer type other than NONE stands in one row at most, so the first match is the only one; a
// new row has to keep to that. STATUE_OFFER_2, for example, leads to statueoffer2.
const Product* FindProduct(UniqueOfferType offer)
{
    // This has to come first. The seasonal botanist offers share one product whose row carries
    // NONE, so the search below would find nothing for BOTANIST_SPRING_2024.
    if (IsBotanistOffer(offer))
        return FindProduct(IAP::IAP_SPECIAL_OFFER_8);
    // Several rows carry NONE, among them the diamond packs and santa. Without the second test a
    // question for NONE would hand back diamond50, the first row of the table.
    return FindFirst([&](const Product& product) { return product.offer == offer && offer != NONE; });
}

// Both ends belong to the range. The test goes by the order of the enum and not by a list, so a
// value declared between the two is taken for a botanist offer, whatever its name.
bool IsBotanistOffer(UniqueOfferType offer)
{
    // A season declared after BOTANIST_SUMMER_2026 needs the upper bound moved; until then
    // FindProduct searches the table for it and, if no row carries it, gives nullptr.
    return offer >= BOTANIST_SPRING_2024 && offer <= BOTANIST_SUMMER_2026;
}

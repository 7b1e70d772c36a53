#pragma once

#include "core/player/Currency.h"
#include "engine/SavedFields.h"

#include <string>

class TreasureData;

enum class OfferType : int
{
    OFFER_TYPE_NONE = 0,
    OFFER_TYPE_GOLD = 1,
    OFFER_TYPE_DIAMONDS = 2,
    OFFER_TYPE_UNICORN_POWER = 3,
    OFFER_TYPE_CARD_STACK_NORMAL = 4,
    OFFER_TYPE_CARD_STACK_RARE = 5,
    OFFER_TYPE_CARD_STACK_LEGENDARY = 6,
    OFFER_TYPE_CHEST_GOLD = 7,
    OFFER_TYPE_CHEST_PLATIN = 8,
    OFFER_TYPE_CHEST_MEGA = 9,
    OFFER_TYPE_CHEST_ULTRA = 10,
    OFFER_TYPE_CHEST_RARES = 11,
    OFFER_TYPE_CHEST_LEGENDARY = 12,
    OFFER_TYPE_DOUBLE_GOLD = 13,
    OFFER_TYPE_DARK_SEEDS = 14,
    OFFER_TYPE_UNICORN_FOOD = 20,
    OFFER_TYPE_NEW_EMPLOYEE = 30,
    OFFER_TYPE_CHEST_SEASON = 31,
    OFFER_TYPE_BUILDING_ICE_DUNGEON = 35,
    OFFER_TYPE_BUILDING_VAULT = 36,
    OFFER_TYPE_CHEST_BOTANIST = 37,
};

/// Products that are on offer once, for a limited time.
enum class UniqueOfferType : int
{
    TREASURE_GOBLIN = 0,
    ONE_TIME_OFFER_WITH_GOBLIN = 1,
    ONE_TIME_OFFER_WITHOUT_GOBLIN = 2,
    ONE_TIME_OFFER_LEVEL_12_NON_PAYING = 3,
    ONE_TIME_OFFER_LEVEL_12_MIX = 4,
    ONE_TIME_OFFER_LEVEL_12_CHESTS = 5,
    BLITZ_OFFER_UNICORN_CHEST_A = 6,
    BLITZ_OFFER_UNICORN_CHEST_B = 7,
    BLITZ_OFFER_UNICORN_ENERGY_50 = 8,
    BLITZ_OFFER_DIAMONDS_400 = 9,
    BLITZ_OFFER_DIAMONDS_1000 = 10,
    ONE_TIME_OFFER_LEVEL_20 = 11,
    SANTA_WINTER_OFFER = 12,
    ONE_TIME_OFFER_LEVEL_25 = 13,
    STATUE_OFFER_1 = 14,
    STATUE_OFFER_2 = 15,
    STATUE_OFFER_3 = 16,
    STATUE_OFFER_4 = 17,
    BLITZ_OFFER_4 = 18,
    BLITZ_OFFER_5 = 19,
    BLITZ_OFFER_6 = 20,
    BLITZ_OFFER_7 = 21,
    SUPER_EMPLOYEE_OFFER_ID_79 = 22,
    SUPER_EMPLOYEE_OFFER_ID_80 = 23,
    SUPER_EMPLOYEE_OFFER_ID_81 = 24,
    SUPER_EMPLOYEE_OFFER_ID_82 = 25,
    SUPER_EMPLOYEE_OFFER_ID_83 = 26,
    SUPER_EMPLOYEE_OFFER_ID_84 = 27,
    SUPER_EMPLOYEE_OFFER_ID_85 = 28,
    SHOP_EXTRA_TIME = 29,
    BLITZ_OFFER_8 = 30,
    BOTANIST_SPRING_2024 = 60,
    BOTANIST_SUMMER_2024 = 61,
    BOTANIST_SUMMER_2024_BUGFIXED = 62,
    BOTANIST_SPRING_2025 = 63,
    BOTANIST_SUMMER_2025 = 64,
    BOTANIST_SPRING_2026 = 65,
    BOTANIST_SUMMER_2026 = 66,
    NONE = 99,
};

UniqueOfferType OfferOfSuperTrader(int employeeID);

/// One entry of the shop's changing lists.
class Offer : public Object
{
public:
    OfferType offerType = OfferType::OFFER_TYPE_NONE;
    int offerSize = 0;
    int offerPrice = 0;
    int offerSlot = 0;
    int offerDetail = 0; // unique id of the employee, for cards and employees
    bool purchased = false;
    int removeTimer = 0;
    bool isSpecialOffer = false;
    int specialOfferDiscount = 0;
    bool hasAd = false;
    int adOfferPool = 0;
    bool isSeasonOffer = false;

    void VisitFields(FieldVisitor& visit);

    /// Takes 10 to 25 percent off its price.
    void RollDiscount();
};

/// What it gives, in words.
std::string DescribeOffer(const Offer& offer);

/// Pays an offer with what the player has in the game and grants its goods. Nothing happens when it is bought already
/// or the balance is short.
void BuyOffer(Offer& offer);
/// Whether the player can take all that an offer gives; a gift waits until then. If not, a note says why.
[[nodiscard]] bool MakeSureOfferFits(const Offer& offer);

/// A chest that is bought or given opens at once and takes no place in the treasure room.
void OpenNewChest(void (TreasureData::*create)(int cityLevel, float bonusFactor), float bonusFactor);
/// What an offer of the shop is paid with now.
Currency CurrencyOfOffer(const Offer& offer);

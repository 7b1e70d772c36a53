#pragma once

#include "engine/SavedFields.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class EmployeeData;

/// One row of cards in a chest.
class EmployeeReward : public Object
{
public:
    Link<EmployeeData> employeeData;
    int employeeDataUniqueID = -1;
    int ammount = 0;
    int remainingPayouts = 0;
    bool isNew = false; // announces an employee that isn't collected yet; its amount is 0

    void VisitFields(FieldVisitor& visit);
};

/// Why a chest must be rolled anew before it is opened.
enum class ReRollReason : int
{
    NONE = 0,
    NO_EMPLOYEE,
    NO_SEASON_CURRENCY,
    SEASON_CURRENCY,
};

/// One treasure chest: its kind, its clock and what has been rolled for it.
class TreasureData : public Object
{
public:
    /// The values of visualChest. A cursed chest is a wooden one; its number stands only for its picture and its text.
    static constexpr int WOODEN = 1, BRONZE = 2, SILVER = 3, GOLDEN = 4, PLATINUM = 5, MEGA = 6, ULTRA = 7, MYSTERY = 8,
                         SEASONAL = 9, BOTANIST = 10, VIP = 11, CURSED = 99;
    /// A chest of a younger town is filled as for this level.
    static constexpr int MIN_LEVEL = 4;
    static constexpr float XXL_FACTOR = 1.25f;

    /// By content row: minimum and maximum gold, gold for each level, then minimum and maximum cards of common, rare
    /// and legendary employees in tenths of a card.
    static const int TREASURE_CONTENT_LIST[11][9];
    /// By content row: minimum and exclusive maximum.
    static const int TREASURE_SEASON_CURRENCY_LIST[11][2];
    static constexpr int MIN_VIP_POINTS = 50, MAX_VIP_POINTS = 60;
    static constexpr int CHEAT_GOLD_MULTIPLIER = 1, CHEAT_CARD_MULTIPLIER = 1;

    TreasureData();
    ~TreasureData() override;

    // --- What makes a chest of an empty record; a negative bonus means none, and no XXL either ---

    void CreateWoodenChest(int cityLevel, float bonusFactor);
    void CreateCursedWoodenChest(int cityLevel, float bonusFactor);
    void CreateBronzeChest(int cityLevel, float bonusFactor);
    void CreateSilverChest(int cityLevel, float bonusFactor);
    void CreateGoldChest(int cityLevel, float bonusFactor);
    void CreatePlatinumChest(int cityLevel, float bonusFactor);
    void CreateMegaChest(int cityLevel, float bonusFactor);
    void CreateUltraChest(int cityLevel, float bonusFactor);
    void CreateSeasonalChest(int cityLevel, float bonusFactor);
    void CreateBotanistChest(int cityLevel, float bonusFactor);
    void CreateVIPChest(int cityLevel, float bonusFactor);
    /// From what has been put into the mystery box.
    void CreateMysteryChest();
    /// The first chest of the tutorial, with fixed content.
    void CreatePracticeChest();

    // --- Opening clock ---

    /// One of the treasure goblins, 0 or 1, sets to work.
    void StartOpenChest(int goblin);
    /// Below 1 the chest is ready.
    int GetSecondsToOpen() const;
    /// What it costs not to wait. Nothing for the very first chest.
    int GetDiamondsToOpenNow() const;
    /// The time effects have changed: the clock starts anew with the seconds left.
    void ModifySecondsToOpen();
    void SetRoyalOpeningEffect();
    void SetAchievementOpeningEffect();
    void SetNotified() { notified = true; }

    // --- Content ---

    /// Decides what is in it, unless that is decided.
    void LetsRoll(ReRollReason reason);
    ReRollReason CheckNeedReroll() const;
    /// The gold goes first. Another roll would pay such a chest a second time.
    bool HasBegunPaying() const { return gold == 0 && cardStacks > 0; }
    /// Pays whatever hasn't been paid out yet.
    void GainRewards();

    // --- Saved, in this order ---

    int uniqueTreasureID = 0;                  // id: the player's chest counter treasuresCreated at creation
    int level = 0;                             // chest level (drives the bonus gold)
    int64_t openingStartTime = 0;              // game time (GameManager.Now ticks) when opening started
    int openingTime = 0;                       // opening seconds before time effects
    float royalOpeningTimeEffect = 0.0f;       // fraction cut by the royal treasure employee
    float achievementOpeningTimeEffect = 0.0f; // fraction cut by the achievement reward
    bool isOpening = false;                    // the clock runs
    int isOpenedBy = 0;                        // treasure goblin opening it: 0 or 1; -1 none
    bool notified = false;                     // its time was up; one from before a season brings none of its money
    int gold = 0;                              // rolled gold
    int minGold = 0;                           // gold range (maximum exclusive)
    int maxGold = 0;
    int goldPerLevel = 0;             // gold added per level step
    int unicornFood = 0;              // rolled unicorn food
    int seasonCurrency = 0;           // rolled season currency
    int vipPoints = 0;                // rolled VIP points
    bool blockSeasonCurrency = false; // must not be re-rolled for season currency
    bool cursed = false;              // cursed wooden chest
    int cardStacks = 0;               // number of card stacks rolled; above 0 means rolled
    // card ranges in tenths by quality (index = quality: common 0, rare 1, legendary 2)
    std::array<int, 3> minCards = {};
    std::array<int, 3> maxCards = {};
    std::array<int, 3> cardQualityStacks = {}; // work array of the roll: stacks per quality
    std::array<int, 3> cards = {};             // work array of the roll: cards per quality
    float bonus = 0.0f;                        // bonus factor; a negative value at creation means no bonus and no XXL
    int visualChest = 0;                       // kind 1..11
    bool isXXL = false;                        // the XXL upgrade (honor-point reward) applies
    std::vector<Ref<EmployeeReward>> employeeRewards; // rolled card rows in payout order

    void VisitFields(FieldVisitor& visit);
    /// Puts right whatever a damaged or edited file may hold.
    void MendAfterReading();
    /// After a load the rows find their employees; those of somebody who no longer exists go.
    void LinkEmployees();

private:
    void Init();
    void CreateChest(int row, int cityLevel, float bonusFactor, int seconds);
    void PostInit();
    float OpeningTimeFactor() const;
};

/// The least that a chest of that kind holds when it is made at that level, in words.
std::string DescribeChestContent(int kind, bool isXXL, int level);

/// A missing chest is written as a record of default values; a real one has a level or something in it.
void EmptyPlaces(std::vector<Ref<TreasureData>>& chests);

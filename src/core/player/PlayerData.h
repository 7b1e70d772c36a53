#pragma once

#include "buildings/BuildingType.h"
#include "core/Edition.h"
#include "core/player/Currency.h"
#include "core/player/Offer.h"
#include "core/Sums.h"
#include "engine/Clock.h"
#include "engine/Geometry.h"
#include "items/InventoryItem.h"

#include <cstdint>
#include <string>
#include <vector>

class HeroData;
class InventoryItemData;
class TreasureData;
class VIPData;
enum class VIPReward : int;

/// Seasons as old saves name them.
enum class Season : int
{
    NONE = 0,
    HALLOWEEN_2020,
    WINTER_2020,
    HALLOWEEN_2021,
    WINTER_2021,
    HALLOWEEN_2022,
    WINTER_2022,
    HALLOWEEN_2023,
    WINTER_2023,
};

/// The player's state: currencies, city level and XP, chests, offers, seasons and VIP progress.
class PlayerData : public Object
{
public:
    static constexpr int64_t TICKS_TO_SECOND = TICKS_PER_SECOND;
    /// From here on there are shop, quests and chests, and the town earns while the player is away.
    static constexpr int FIRST_LEVEL_AFTER_TUTORIAL = 4;
    static constexpr int STATUE_OFFER_TIME = 259200;
    static constexpr int UNIQUE_SPECIAL_OFFER_TIME = 259200;
    static constexpr int SANTA_OFFER_TIME = 259200;
    static constexpr int SUPER_TRADER_OFFER_TIME = 259200;
    static constexpr int BLITZ_OFFER_TIME = 3600;
    static constexpr int MAX_HERO_GOLD_HISTORY_TRACKING_SIZE = 30;
    static constexpr int CHALLENGE_POINTS_PER_RANK = 5000;
    static constexpr int MAX_PLATINUM_CHALLENGE_LEVEL = 27;
    static constexpr int BOSS_MONSTER_POOL_MAX = 10;
    static constexpr int UNICORN_BASE_ENERGY = 10;
    static constexpr float UNICORN_BASIC_COOLDDOWN = 1200.0f;
    static constexpr int MAX_UNICORN_FOOD = 99;
    static constexpr int MAX_BONUS_HEROES = 10;
    static constexpr int RELIC_LEVELS = 6;
    static constexpr int SMALL_TREASURE_ROOM = 3, FULL_TREASURE_ROOM = 6;
    static constexpr float OFFER_MAX_DURATION = 28800.0f;
    static constexpr int MAX_RELICS_SELECTED = 6;
    static constexpr int MAX_EXTRA_RELICS = 6;
    static constexpr int ADDITIONAL_PRICE_PER_EXTRA_RELIC[] = { 100, 200, 300, 500, 750, 1000, 9999 };
    static constexpr int RELIC_TO_HONOR_POINTS_CONVERT_VALUE = 1000;
    static constexpr int SUPER_VILLAIN_MAX_PICK_COUNTER = 3;
    static constexpr int SUPER_VILLAIN_MAX_COUNTER = 3;
    static constexpr int SUPER_VILLAIN_MIN_CITY_LEVEL = 25;
    static constexpr int SUPER_VILLAIN_COOLDOWN = 72000;
    static constexpr int SUPER_VILLAIN_COMBAT_TIME = 300;
    static constexpr int RELIC_EFFECT_SHIELD = 5;
    static constexpr int RELIC_EFFECT_SCEPTER = 1;
    static constexpr int RELIC_EFFECT_GLOVES = 1;
    static constexpr int RELIC_EFFECT_BOOK = 5;
    static constexpr int RELIC_EFFECT_QUIVER = 3;
    static constexpr int RELIC_EFFECT_HELMET = 1;
    /// Percent for each kind of free offer, a row for each pool.
    static constexpr int AD_OFFER_POOL_CHANCES[3][7] = {
        { 20, 20, 0, 20, 0, 20, 20 },
        { 20, 20, 30, 10, 0, 10, 10 },
        { 20, 20, 30, 10, 10, 10, 0 },
    };
    static constexpr int VIP_LEVEL_POINTS[] = { 100, 750, 5000, 15000, 40000, 100000 };
    static constexpr int VIP_LEVEL_POINTS_ADDITIONAL = 100000;
    static constexpr int VIP_DIAMOND_REWARD[] = { 50, 100, 250, 500, 1000, 2500, 5000 };
    static constexpr int VIP_DIAMOND_BONUS = 2;

    PlayerData();
    ~PlayerData() override;

    // --- Saved, in this order ---

    int gold = 0;
    int microGold = 0; // thousandths of a gold piece carried between adds
    int diamonds = 0;
    int cityLevel = 0;
    int cityLevelXP = 0;         // 32-bit form of older saves, read when both 64-bit values are 0
    int64_t cityLevelXPLong = 0; // XP within the current level
    int totalCityXP = 0;         // the same
    int64_t totalCityXPLong = 0;
    int sendUnicorn = 0;              // unicorn charges (energy) available
    int checkSum = 0;                 // integrity value of the save
    float sendUnicornCooldown = 0.0f; // seconds until the next unicorn charge
    int64_t sendUnicornStartTime = 0; // tick stamp from which the current recharge is counted
    int heroCount = 0;                // heroes in the city (corrected to the hero list when a save is loaded)
    int bonusMaxHeroes = 0;           // extra hero places, 0..10
    bool showIntro = false;           // the intro is still to be shown (new game)
    int unicornFood = 0;
    int rateMeShowCounter = 0;               // diamond offers bought from the regular slots
    bool unicornAvailable = false;           // the unicorn is at home and may be sent
    float updateInterval = 0.0f;             // seconds left until the next per-second step
    bool unicornReachedHerosTrigger = false; // a unicorn was just sent; the unicorn-start event is still to be sent
    int bonusGold = 0;               // second copy of gold earned during the double-gold bonus, not yet paid out
    int64_t bonusGoldStartTime = 0;  // tick stamp at which the double-gold bonus started
    float bonusGoldTotalTime = 0.0f; // length of the double-gold bonus in seconds
    bool bonusGoldActive = false;
    int bonusGoldTotal = 0; // gold gained through the current double-gold bonus (shown by a hint when it ends)
    std::vector<BuildingType> freeBuildingList; // free-building vouchers, one BuildingType each
    std::vector<BuildingType> freeInventoryList;
    std::vector<BuildingType> freeCustomerSlotList;
    std::vector<Ref<TreasureData>> treasures; // the treasure room: one entry per slot, an empty slot holds no chest
    int treasureRoomSize = 0;                 // slots of the treasure room, 3 or 6
    int treasureRoomUnlocker = 0;             // chests that may open at the same time, 1 or 2
    std::vector<Ref<TreasureData>> queuedTreasureCollect; // chests waiting for their reward screen
    bool dailyChallengeLootAvailable = false;             // the loot below waits to be collected
    int dailyChallengeGold = 0;
    int dailyChallengeGoldBonusPerc = 0;
    InventoryItem dailyChallengeBossMonsterKind = {};
    int dailyChallengeBossMonsterLevel = 0;
    int dailyChallengeBossMonsterBonusLevel = 0;
    int dailyChallengeTreasure = 0;
    int dailyChallengeTreasureBonus = 0;
    int dailyChallengeChallengeScoreGain = 0;        // daily-challenge score still to be added
    std::vector<Ref<InventoryItemData>> monsterPool; // boss monsters not yet placed; links saved as ids
    std::vector<Ref<Offer>> offerList;               // regular offers; slot 0 is the free daily gift
    std::vector<Ref<Offer>> adOfferList;             // free offers claimed by watching an ad
    int64_t offerStartTime = 0;                      // tick stamp of the last full build of the regular offers
    float offerMaxDuration = 0.0f;                   // lifetime of a regular offer list in seconds
    float offerDuration = 0.0f;                      // seconds left of the regular offer list
    int offerSpecialOffer = 0;      // slot that got the discount in the last full build, −1 after a single-slot build
    std::vector<int> freeOfferPool; // kinds of free daily gift not yet drawn since the pool was last refilled
    int lastSuperHighRollCounter = 0; // chest rolls since the last very high roll
    int lastUnicornRollCounter = 0;   // chest rolls since the last unicorn chest
    int64_t lastPurchaseTime = 0;
    int64_t lastBlitzPurchaseTime = 0;
    int lastDailyOfferTreasureBonus = 0;              // kept in the save, of no use
    int treasureBonusCountdown = 0;                   // counter of the quest chest bonus
    int prerollDailyFreeVariation = 0;                // size variant (0 or 1) drawn for the next free daily gift
    int64_t lastSavegameTime = 0;                     // tick stamp of the last autosave
    bool askConnectForCloudsave = false;              // kept in the save, of no use
    int specialUnlockOfferShowCount = 0;              // times the offer for the second treasure slot was shown
    float playTimeAtFirstUnlockOffer = 0.0f;          // totalPlayTime when that offer was first shown
    bool uniqueSpecialOfferRunning = false;           // a unique special offer runs
    UniqueOfferType uniqueSpecialOfferSelection = {}; // the running or last one
    int64_t uniqueSpecialOfferTimeTick = 0;           // tick stamp at which it started
    int64_t uniqueSpecialOfferRemoveTimeTick = 0;
    bool uniqueSpecialOfferRunningAccepted = false; // it was bought
    bool uniqueSpecialOfferRunningOver = false;
    // all that were shown and bought so far
    std::vector<UniqueOfferType> uniqueSpecialOfferOfferList;
    std::vector<UniqueOfferType> uniqueSpecialOfferPurchaseList;
    float uniqueSpecialOfferPlayTime = 0.0f; // totalPlayTime at which the last unique special offer started
    int lastSpecialOfferID = 0;              // blitz offer drawn last (0..7)
    bool santaSpecialOfferRunning = false;
    int64_t santaSpecialOfferTimeTick = 0;
    bool santaSpecialOfferRunningOver = false;
    bool santaSpecialOfferLastChanceUsed = false; // its one-day second run has been given
    bool superTraderOfferRunning = false;
    int64_t superTraderOfferTimeTick = 0;
    bool superTraderOfferRunningOver = false;
    int64_t superTraderOfferRemoveTimeTick = 0;
    int lastSuperTraderOffer = 0;   // employee id of the last super trader offered
    std::vector<int> heroGoldSpent; // ring buffer of the last heroes
    std::vector<int> heroMaxGold;   // the same: what they brought
    bool rated = false;             // kept in the save, of no use
    int chestsOpened = 0;
    int treasuresCreated = 0;
    int offersCreated = 0; // full builds of the regular offer list
    int freeOffersCollected = 0;
    int offersBought = 0;
    int heroesLeft = 0;
    int diamondsPurchased = 0;
    int diamondsFree = 0;
    int diamondsSpent = 0;
    float moneySpent = 0.0f;    // real money
    int sessionCount = 0;       // starts of the game (1 at a new game, + 1 per autosave loaded at start)
    double totalPlayTime = 0.0; // seconds of play since the game began
    float playTimeAtPurchaseTreasureRoomUnlocker = 0.0f; // totalPlayTime when the second treasure slot was bought
    int64_t startTime = 0;                               // tick stamp of the first start (set when the intro is shown)
    int dayTracked = 0; // the return on the day after the first start has been reported to analytics
    int adsWatched = 0;
    int vipLevel = 0;                  // VIP levels collected
    int vipHeroCallDailyLimit = 0;     // heroes the VIP tier of random heroes may still call today
    int64_t vipCycleEndTime = 0;       // tick stamp of the next daily VIP reset
    int vipPointsFromVIPChest = 0;     // VIP points from VIP chests
    int vipPointsFromBeta = 0;         // only from old saves
    int vipPointsSpecial = 0;          // VIP points from special purchases
    std::vector<Ref<VIPData>> vipData; // the six tiers
    bool vipIAPChecked = false;        // earlier purchases have been turned into VIP points
    int notificationIDtreasure1 = 0;   // of the reminders that are scheduled
    int notificationIDtreasure2 = 0;
    int notificationIDfree = 0;
    int notificationIDlongTerm = 0;
    int notificationIDworker = 0;
    int notificationIDunicornFood = 0;
    bool disableNotifications = false;
    float screenX = 0.0f;
    float screenY = 0.0f;
    float screenScale = 0.0f;
    bool unicornReturning = false; // what the unicorn did at the save
    bool unicornFirstHeroCall = false;
    bool unicornAccelarating = false;
    bool unicornWaitingForPlayerSelection = false;
    float unicornAccelaratingTimer = 0.0f;
    bool unicornFetching = false;
    Vector3 uniconCurrentPosition; // only x is restored
    int saveGameVersion = 0;
    int saveGameCounter = 0;
    bool saveGamePaused = false; // the game was paused when saved
    int64_t saveGameTime = 0;
    float saveGameSFXVolume = 0.0f;
    float saveGameMusicVolume = 0.0f;
    int challengePoints = 0;
    int challengeRank = 0;              // 0 to 27
    int catMaxCount = 0;                // most cats in the city
    int64_t gameCenterSaveGameDate = 0; // of a cloud copy
    int freePromotionChest = 0;         // free platinum chests claimed (promotion edition)
    int64_t lastChestOpenTime = 0;      // tick stamp of the last chest payout (clock check)
    int chestCheatCount = 0;            // clock set-backs found at chest payouts
    int badChestCount = 0;              // cursed chests still owed after such a set-back
    int stFreePicksAvailable = 0;
    int stImprovementsAvailable = 0;
    std::vector<Ref<Offer>> seasonOfferList;
    Season currentSeason = Season::NONE;    // older saves: the running season as Season; migrated at load
    Season lastSeasonPlayed = Season::NONE; // older saves: the last season as Season; migrated at load
    bool seasonRunning = false;
    int64_t seasonStartTimeTick = 0;
    int64_t lastSeasonGoneTimeTick = 0; // tick stamp of the end of the last season
    int seasonDurationInDays = 0;       // length of the running season in days (14, + 7 per extra-time purchase)
    int seasonChestsLeft = 0;           // season chests at the first price
    int seasonDiamondsLeft = 0;         // lowered by one for each diamond offer bought in the season shop
    int seasonCurrency = 0;             // pumpkins or ice crystals
    bool seasonGracePeriodUsed = false; // the 30-minute grace after the season end has been given
    bool halloweenSeasonBonusTimeGained = false; // kept in the save, of no use
    int bonusMaxGold = 0;                        // added to the gold cap
    int bonusMaxUnicornFood = 0;                 // added to the unicorn-food cap
    int bonusMaxBosses = 0;                      // added to the boss pool cap
    int bonusHeroGold = 0;                       // extra gold brought by every hero
    int additionalRelicsSelectable = 0;          // relic slots bought beyond MAX_RELICS_SELECTED
    float relicEffectShield = 0.0f;              // of the selected relics, in percent
    float relicEffectScepter = 0.0f;
    float relicEffectGloves = 0.0f;
    float relicEffectBook = 0.0f;
    float relicEffectQuiver = 0.0f;
    float relicEffectHelmet = 0.0f;
    int workerPoints = 0;
    // countdown in seconds, started when the player rejects the heroes offered at the hero board; lowered by the
    // per-frame step
    float rejectHeroesTimer = 0.0f;
    int darkFlowers = 0;
    int darkSeeds = 0;
    SeasonType currentSeasonType = SeasonType::NONE;
    SeasonType lastSeasonTypePlayed = SeasonType::NONE;
    int currentSeasonYear = 0;
    int lastSeasonYearPlayed = 0;
    int adToken = 0;
    int lastOrderGranted = 0; // number of the store's last order whose goods are in this game
    int screenWidth = 0;      // to which screenX, screenY and screenScale belong
    int screenHeight = 0;

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    /// What the chest screen shows; may be empty. Unless it stands in the treasure room, a save puts it before the
    /// waiting ones, so that it opens again.
    Ref<TreasureData> chestOnScreen;
    float bonusGoldPayoutDelay = 0.0f; // seconds since the last earning on the city tab
    bool bonusGoldPayout = false;      // the second copy is being paid out
    float sendUnicornMaxCoolDown = 0.0f;
    int sendUnicornMax = 0;
    bool purchasePending = false;
    bool disableSpecialUnlockOffer = false;
    int disableSpecialUnlockOfferCount = 0;
    bool showSpecialOfferBecauseOfTreasureLostReason = false;
    int specialUnlockOfferSessionShowCount = 0;
    bool disableSpecialOfferSanta = false;
    double sessionPlayTime = 0.0;          // seconds of play since the program started
    double lastAutosaveUsedGameTime = 0.0; // the session play time of the last autosave
    double lastFailedSaveGameTime = 0.0;   // and of the last save that couldn't be written
    float offersAheadTime = 0.0f;          // seconds of play for which offerStartTime has lain in the future
    bool requestFasterAutosaveOnCityTab = false;
    int vipPoints = 0;
    int catTotalCount = 0;
    int catTouchCount = 0;
    float lastCatProgression = 0.0f;

    /// Whole seconds since a stamp of now or earlier; a later one counts as now.
    static int64_t SecondsSince(int64_t stamp);

    // --- Life: PlayerState.cpp ---

    void Init();
    void DefaultInit();
    void CreateVIPData();
    void PrepareSaveGame();
    void CleanUpAfterPrepareJSON();
    /// Puts right whatever a damaged or edited file may hold, before anybody reads the record.
    void MendAfterReading();
    /// After the other managers' own, because it links to their records.
    void PostLoadGame();
    void Dispose() {}
    /// Weighted sum that travels with a save; a save changed by hand doesn't match it.
    int IntegrityValue() const;

    // --- Wallet, level and XP: PlayerWallet.cpp. Removals don't check the balance; callers do. ---

    /// Gold bought in the shop gets the bonuses but no second copy from the double-gold bonus.
    void AddGold(int amount, bool shopGold = false);
    void RemoveGold(int amount);
    void SetGold(int amount);
    int GetGold() const { return gold; }
    int GetMaxGold() const;
    void AddDiamonds(int amount, bool purchased);
    void RemoveDiamonds(int amount);
    int GetDiamonds() const { return diamonds; }
    void AddSeasonCurrency(int amount);
    void RemoveSeasonCurrency(int amount) { seasonCurrency -= amount; }
    int GetSeasonCurrency() const { return seasonCurrency; }
    void AddDarkFlowers(int amount) { Grow(darkFlowers, amount); }
    void RemoveDarkFlowers(int amount) { darkFlowers -= amount; }
    int GetDarkFlowers() const { return darkFlowers; }
    void AddDarkSeeds(int amount) { Grow(darkSeeds, amount); }
    void RemoveDarkSeeds(int amount) { darkSeeds -= amount; }
    int GetDarkSeeds() const { return darkSeeds; }
    void AddWorkerPoints(int amount) { Grow(workerPoints, amount); }
    void RemovedWorkerPoints(int amount) { workerPoints -= amount; }
    void SetWorkerPoints(int amount) { workerPoints = amount; }
    int GetWorkerPoints() const { return workerPoints; }
    int GetAdToken() const { return adToken; }

    void GainXP(int64_t xp);
    bool HasLevelUp() const;
    void DoLevelUp();
    static int64_t GetXPForLevel(int level);
    static int64_t GetTotalXPForLevel(int level);
    int64_t GetCurrentLevelXP() const { return cityLevelXPLong; }
    int64_t GetCurrentLevelMaxXP() const { return GetXPForLevel(cityLevel); }
    int GetCityLevel() const { return cityLevel; }
    bool IsPastTutorial() const { return cityLevel >= FIRST_LEVEL_AFTER_TUTORIAL; }
    int64_t GetTotalXP() const { return totalCityXPLong; }
    static int GetDiamondsForLevel(int level);
    static int GetUnicornsForLevel(int level);

    int GetMaxHeroCount() const;
    void AddBonusMaxHero();
    void AddBonusMaxGold(int value) { bonusMaxGold += value; }
    void AddBonusMaxBosses(int value) { bonusMaxBosses += value; }
    void AddBonusHeroGold(int value) { bonusHeroGold += value; }
    int GetMaxBosses() const { return BOSS_MONSTER_POOL_MAX + bonusMaxBosses; }
    int GetBonusHeroGold() const { return bonusHeroGold; }
    int GetMaxUnicornFood() const { return MAX_UNICORN_FOOD + bonusMaxUnicornFood; }
    void AddBonusMaxUnicornFood(int value);
    void AddHero();
    void RemoveHero(const HeroData& hero);
    int GetAverageHeroGoldSpent() const;
    int GetAverageHeroGoldMax() const;
    void AddToMonsterPool(InventoryItem kind, int level);

    void AddFreeBuilding(BuildingType type, int count);
    void AddFreeInventory(BuildingType type, int count);
    void AddFreeCustomerSlot(BuildingType type, int count);
    bool HasFreeBuilding(BuildingType type) const;
    bool HasFreeInventory(BuildingType type) const;
    bool HasFreeCustomerSlot(BuildingType type) const;
    void RemoveFreeBuilding(BuildingType type, int count);
    void RemoveFreeInventory(BuildingType type, int count);
    void RemoveFreeCustomerSlot(BuildingType type, int count);

    void SetChallengePoints(int points);
    void AddChallengePoints(int points);
    void AddOutStandingChallengePoints();
    void IncreaseChestOpened() { ++chestsOpened; }
    void IncreaseTreasureCreated() { ++treasuresCreated; }
    void IncreaseOffersCreated() { ++offersCreated; }
    int GetChestsOpened() const { return chestsOpened; }
    int GetTreasureCreated() const { return treasuresCreated; }
    int GetOffersCreated() const { return offersCreated; }
    int GetSuperTraderFreePicksAvailable() const { return stFreePicksAvailable; }
    int GetSuperTraderImprovesAvailable() const { return stImprovementsAvailable; }

    bool IsSpringSeason() const { return currentSeasonType == SeasonType::SPRING; }
    bool IsSummerSeason() const { return currentSeasonType == SeasonType::SUMMER; }
    /// In spring and summer dark flowers are the season's currency.
    bool IsFlowerSeason() const { return IsSpringSeason() || IsSummerSeason(); }
    bool IsHalloweenSeason() const { return currentSeasonType == SeasonType::HALLOWEEN; }
    bool IsWinterSeason() const { return currentSeasonType == SeasonType::WINTER; }

    void UpdateVIPLevel();
    /// Its tier is unlocked and not switched off.
    bool HasVIPReward(VIPReward reward) const;
    void OnAdWatched();
    static int GetVIPLevelTarget(int level);
    static int GetVIPLevelDiamondReward(int level);
    int GetVIPDiamondBonus(int amount) const;

    // --- What passes with time: PlayerHousekeeping.cpp ---

    void Update(float seconds);
    void AddUnicornSend(int charges);
    /// Spends what sending the unicorn costs.
    void SendUnicorn();
    void AddUnicornFood(int amount);
    float GetSendUnicornCooldown() const { return sendUnicornCooldown; }
    void UpdateUnicornMaxCoolDownTime();
    void UpdateSendUnicornMax();
    void UpdateRelicEffects();
    void CheckForPreviousPurchases();
    void SetDailyChallengeData(int gold, int goldBonusPerc, InventoryItem bossMonsterKind, int bossMonsterLevel,
                               int bossMonsterBonusLevel, int treasure, int treasureBonus, int score);

    // --- Offers and the double-gold bonus: PlayerOffers.cpp ---

    void CreateOfferListStatic(int start, int end);
    int RollNewOfferSlot(int end);
    void CreateAdOfferList();
    /// The reward of a video or a token: the free offer in that slot can be taken. False when none is hidden there.
    bool UncoverAdOffer(int slot);
    void CreateSeasonOfferList(int item);
    void CreateFullSeasonOfferList() { CreateSeasonOfferList(-1); }
    float GetRemainingOfferTime() const { return offerDuration; }
    void AddBonusGoldTime(float seconds);
    int GetBonusGoldTimeRemaining() const;
    void AddBonusGold(int amount);

    // --- Offers for real money that come and go: SpecialOffers.cpp ---

    void AddSpecialOffer(UniqueOfferType offer);
    void CheckSpecialOfferRunning();
    void SetUniqueOfferAccepted();
    /// Bought, hired or run out.
    void EndSantaOffer();
    void EndSuperTraderOffer();
    UniqueOfferType IsBotanistOfferAvailable(bool ignoreDuplicates) const;

    // --- Treasure room: TreasureRoom.cpp ---

    int GetTreasureRoomSize() const { return treasureRoomSize; }
    int GetTreasureRoomUnlocker() const { return treasureRoomUnlocker; }
    void AddSecondTreasureSlot();
    TreasureData* GetTreasure(int slot) const;
    int GetUnusedTreasureSlot() const;
    bool AddTreasure(Ref<TreasureData> chest);
    bool RemoveTreasure(int slot);
    bool RemoveTreasure(TreasureData* chest);
    void HandleOpenChestRequest(TreasureData& chest);
    void UpdateEffectOnTreasureDuration();
    static std::string GetTreasureName(int visualType);
    static std::string GetTreasureDescription(int visualType, bool isXXL = false);
    static std::string GetTreasureDescriptionFull(int visualType, bool isXXL);
    void CreateSeasonChest(Offer& offer);
    void CreateSeasonDarkSeeds(Offer& offer);
    /// Who was away when the season ended can still spend what is left.
    void GiveSeasonGrace();

private:
    // The steps of Update
    void BringBackStamps(); // a stamp from the future, left by a clock that was ahead, would hold its timer
    void RechargeUnicorn();
    void BringBackOfferStart(float seconds);
    void UpdateOfferClock();
    void UpdateEverySecond();
    void ReplaceBoughtOffers();
    void MoveDiscount();
    void ReplaceBoughtSeasonOffers();
    void ShowReadyFeatures();
    void NoteReadyChests();
    void UpdateSeason();
    void StartSeason();
    void EndSeason();
    void ResetDailyVIP();
    void UpdateBonusGold();
    void GuardDiamonds();
    void UpdateSpecialOffers();

    // The steps of a load
    void MendNumbers();
    void MendLists();
    void ShowSavedPlace();
    void TakeOverOldFields();
    void EndOldOffers();
    void SetAllStampsToNow();

    /// Up to the cap, and everybody who counts earnings hears of it.
    void EarnGold(int amount, bool shopGold);
    void UpdateChallengeRank();
    std::vector<Ref<TreasureData>> ChestsToOpenAfterLoad() const;

    bool markedForLevelUp = false; // the level is complete and its screen has been asked for
};

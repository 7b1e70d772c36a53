/*
 * Sets up a new player, prepares the state for saving, and repairs and relinks it after loading.
 * PrepareSaveGame replaces pointers by IDs and copies in what the map, the unicorn and the sound
 * manager hold. After reading, MendAfterReading brings numbers and lists into their valid ranges,
 * using the player's own data and the edition. PostLoadGame then restores links to employees and
 * buildings, carries over fields of old saves and catches up on the time away, which needs mended
 * values and the other managers in place.
 */
#include "core/player/PlayerData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/map/Unicorn.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "items/InventoryItemData.h"
#include "items/ItemCatalogue.h"
#include "items/TreasureData.h"
#include "shop/VIPData.h"

#include <initializer_list>

namespace
{
constexpr int64_t GRACE_DAYS = 7;
constexpr int64_t GRACE_SECONDS = 1800;

// What a file may hold at most: far above any real game, and far enough below the end of the type to go on from there.
constexpr int LARGEST_COUNT = 1'000'000'000;
constexpr int64_t LATEST_STAMP = 1'000'000'000'000'000'000;

// All three arguments must have the same type, which is why 64-bit fields name it explicitly. The
// lowest value may not exceed the largest.
template <class T>
void Limit(T& value, T lowest, T largest)
{
    value = std::clamp(value, lowest, largest);
}

// Values outside the enum fall back to its zero value, which the season fields use for NONE.
template <class T>
void MendKind(T& kind, T last)
{
    if (kind < T() || kind > last)
        kind = T();
}

void MendVouchers(std::vector<BuildingType>& vouchers)
{
    std::erase_if(vouchers, [](BuildingType type) { return type < BuildingType() || type >= BuildingType::MAX; });
}

/// A list of another length is no list of this game; an empty one is built anew.
void MendOffers(std::vector<Ref<Offer>>& offers, int size)
{
    if (static_cast<int>(offers.size()) != size)
        offers.clear();
    for (int slot = 0; slot < static_cast<int>(offers.size()); ++slot)
    {
        Offer& offer = *offers[slot];
        // Numbered by position, whatever the save says, because the slot is used to find the offer
        // again.
        offer.offerSlot = slot;
        Limit(offer.offerSize, 0, LARGEST_COUNT);
        Limit(offer.offerPrice, 0, LARGEST_COUNT);
        // Longer timers would keep a bought offer in its slot for as many seconds.
        Limit(offer.removeTimer, 0, 2);
        Limit(offer.specialOfferDiscount, 0, 25);
        Limit(offer.adOfferPool, 0, 3);
    }
}

struct SeasonOfYear
{
    SeasonType type;
    int year;
};

/// Old saves name season and year in one.
SeasonOfYear Split(Season season)
{
    // Odd values are Halloween, even ones winter, two to a year: 1 is Halloween 2020, 2 winter
    // 2020, 3 Halloween 2021. NONE has to be ruled out by the caller.
    const int number = static_cast<int>(season) - 1;
    return { number % 2 == 0 ? SeasonType::HALLOWEEN : SeasonType::WINTER, 2020 + number / 2 };
}

// Anything that is not a relic gets level 0.
int RelicLevel(InventoryItem item)
{
    return FindRelicRow(item) ? RelicGrade(item) : 0;
}

void LinkRewards(const std::vector<Ref<TreasureData>>& chests)
{
    for (TreasureData* chest : chests)
        if (chest)
            chest->LinkEmployees();
}
}

// DefaultInit fills the charges from this limit, so it has to be set before. PostLoadGame replaces
// both values with computed ones.
PlayerData::PlayerData() : sendUnicornMaxCoolDown(UNICORN_BASIC_COOLDDOWN), sendUnicornMax(UNICORN_BASE_ENERGY) {}

PlayerData::~PlayerData() = default;

void PlayerData::Init()
{
    DefaultInit();
}

void PlayerData::DefaultInit()
{
    cityLevel = 1;
    sessionCount = 1;
    unicornAvailable = true;
    showIntro = true;
    sendUnicorn = sendUnicornMax;
    treasureRoomSize = SMALL_TREASURE_ROOM;
    treasureRoomUnlocker = 1;
    // The room has a fixed number of places, and null marks an empty one.
    treasures.assign(SMALL_TREASURE_ROOM, nullptr);
    heroGoldSpent.assign(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE, 0);
    heroMaxGold.assign(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE, 0);
    offerMaxDuration = OFFER_MAX_DURATION;
    CreateVIPData();
    // A new game has no earlier purchases to credit, so CheckForPreviousPurchases has nothing to
    // do.
    vipIAPChecked = true;
}

// Appends the tiers, so vipData has to be empty beforehand. Levels come from the order of the
// table, 1 to 6; MendLists matches saved tiers by the same order, so new ones belong at the end.
void PlayerData::CreateVIPData()
{
    struct Tier
    {
        VIPReward reward;
        bool daily, switchable;
    };
    constexpr Tier TIERS[] = {
        { VIPReward::ENERGY, true, false },      { VIPReward::SPAWN_RANDOM_HERO, false, true },
        { VIPReward::DOUBLE_GOLD, true, false }, { VIPReward::IMPROVED_HERO, false, true },
        { VIPReward::VIP_CHEST, true, false },   { VIPReward::VIP_EMPLOYEE, false, false },
    };
    int level = 0;
    for (const Tier& tier : TIERS)
        vipData.push_back(Make<VIPData>(++level, tier.reward, tier.daily, tier.switchable));
}

// A check number over four values. 100 gold, 10 diamonds, 5 charges and level 2 give 300 + 70 + 55
// + 26 = 451. Another weight or field would make the number in existing saves wrong, and
// MendAfterReading would then take away their gold.
int PlayerData::IntegrityValue() const
{
    const int64_t sum = int64_t(gold) * 3 + int64_t(diamonds) * 7 + int64_t(sendUnicorn) * 11 + int64_t(cityLevel) * 13;
    const int value = static_cast<int>(sum % 1'000'003);
    return value != 0 ? value : 1; // 0 stands for saves without it
}

// Lists the chests that still have to be shown after loading, with the one on screen first. It
// works on a copy and leaves the queue itself as it is.
std::vector<Ref<TreasureData>> PlayerData::ChestsToOpenAfterLoad() const
{
    std::vector<Ref<TreasureData>> chests = queuedTreasureCollect;
    if (Game().showTreasureCollect)
        chests.insert(chests.begin(), chestOnScreen);
    // A chest of the room waits there. In both lists it would come back as two chests.
    std::erase_if(chests, [&](const Ref<TreasureData>& chest) {
        return chest && std::find(treasures.begin(), treasures.end(), chest) != treasures.end();
    });
    return chests;
}

// Brings the fields that mirror other objects up to date. It has to run right before writing, as
// later changes to the unicorn, the bosses or the map would be missing from the save.
void PlayerData::PrepareSaveGame()
{
    GameManager& game = Game();
    // The lists are copies, but their entries point to the same chests, so the IDs are written
    // into the real rewards.
    for (const std::vector<Ref<TreasureData>>& chests : { treasures, ChestsToOpenAfterLoad() })
        for (TreasureData* chest : chests)
            if (chest)
                for (EmployeeReward* reward : chest->employeeRewards)
                    if (reward->employeeData)
                        reward->employeeDataUniqueID = reward->employeeData->uniqueID;

    const CityMapManager& map = *game.cityMapManager;
    screenX = map.cityPosition.x;
    screenY = map.cityPosition.y;
    screenScale = map.cityScale;
    screenWidth = Engine::Get().ScreenWidth();
    screenHeight = Engine::Get().ScreenHeight();
    // Without a unicorn on the map, the fields keep what was stored last.
    if (const Unicorn* unicorn = map.unicorn)
    {
        // Once the choice is made it's as good as on its way, although the cards still fly out.
        unicornReturning = unicorn->returning ||
                           (game.showHeroSelectOverlay && game.heroSelectOverlay->Get<HeroSelectOverlay>()->HasEnded());
        unicornFirstHeroCall = unicorn->firstHeroCall;
        unicornAccelarating = unicorn->accelarating;
        unicornAccelaratingTimer = unicorn->accelaratingTimer;
        unicornFetching = unicorn->fetching;
        unicornWaitingForPlayerSelection = unicorn->waitingForPlayerSelection;
        uniconCurrentPosition = unicorn->currentPosition;
    }
    saveGameSFXVolume = game.soundManager->GetSFXVolume();
    saveGameMusicVolume = game.soundManager->GetMusicVolume();
    for (InventoryItemData* boss : monsterPool)
    {
        // The -1 stands for no employee or building. PostLoadGame looks these IDs up again.
        boss->producedByUniqueID = boss->producedBy ? boss->producedBy->uniqueID : -1;
        boss->producedInUniqueID = boss->producedIn ? boss->producedIn->uniqueID : -1;
        boss->currentLocationUniqueID = boss->currentLocation ? boss->currentLocation->uniqueID : -1;
    }
    // The four values in the sum must not change between here and writing, or the save would fail
    // its own check.
    checkSum = IntegrityValue();
    ++saveGameCounter;
    saveGameVersion = SaveGame::CURRENT_SAVEGAME_VERSION_NUMBER;
    saveGameTime = GameManager::Now();
    saveGamePaused = game.IsPaused();
}

void PlayerData::CleanUpAfterPrepareJSON()
{
    EmptyPlaces(treasures);
}

// The check has to come before the mending, because MendNumbers may change the very values that go
// into the sum. A stored 0 marks a save without a check number and is let through.
void PlayerData::MendAfterReading()
{
    if (checkSum != 0 && checkSum != IntegrityValue())
    {
        // When the sum does not fit, gold and diamonds are lost and one charge remains; city level
        // and progress are kept.
        gold = 0;
        diamonds = 0;
        sendUnicorn = 1;
    }
    MendNumbers();
    MendLists();
}

// Puts every listed number into a range the rest of the code can calculate with. A new saved
// counter should be added to the matching list.
void PlayerData::MendNumbers()
{
    // Plain counters that cannot be negative. Those with a narrower range, such as cityLevel,
    // follow below.
    for (int* count : { &gold,
                        &diamonds,
                        &cityLevelXP,
                        &totalCityXP,
                        &sendUnicorn,
                        &heroCount,
                        &unicornFood,
                        &rateMeShowCounter,
                        &bonusGold,
                        &bonusGoldTotal,
                        &dailyChallengeGold,
                        &dailyChallengeGoldBonusPerc,
                        &dailyChallengeBossMonsterLevel,
                        &dailyChallengeBossMonsterBonusLevel,
                        &dailyChallengeTreasure,
                        &dailyChallengeTreasureBonus,
                        &dailyChallengeChallengeScoreGain,
                        &lastSuperHighRollCounter,
                        &lastUnicornRollCounter,
                        &treasureBonusCountdown,
                        &specialUnlockOfferShowCount,
                        &chestsOpened,
                        &treasuresCreated,
                        &offersCreated,
                        &freeOffersCollected,
                        &offersBought,
                        &heroesLeft,
                        &diamondsPurchased,
                        &diamondsFree,
                        &diamondsSpent,
                        &sessionCount,
                        &adsWatched,
                        &vipLevel,
                        &vipHeroCallDailyLimit,
                        &vipPointsFromVIPChest,
                        &vipPointsFromBeta,
                        &vipPointsSpecial,
                        &saveGameCounter,
                        &challengePoints,
                        &catMaxCount,
                        &freePromotionChest,
                        &chestCheatCount,
                        &badChestCount,
                        &stFreePicksAvailable,
                        &stImprovementsAvailable,
                        &seasonDurationInDays,
                        &seasonCurrency,
                        &bonusMaxGold,
                        &bonusMaxUnicornFood,
                        &bonusMaxBosses,
                        &bonusHeroGold,
                        &workerPoints,
                        &darkFlowers,
                        &darkSeeds,
                        &adToken,
                        &lastOrderGranted,
                        &screenWidth,
                        &screenHeight })
        Limit(*count, 0, LARGEST_COUNT);
    const Edition& edition = Game().edition;
    // The level starts at 1, as in DefaultInit.
    Limit(cityLevel, 1, edition.MAX_LEVEL);
    Limit<int64_t>(cityLevelXPLong, 0, edition.MAX_AP);
    Limit<int64_t>(totalCityXPLong, 0, edition.MAX_AP);
    Limit(microGold, 0, 999);
    Limit(bonusMaxHeroes, 0, MAX_BONUS_HEROES);
    Limit(challengeRank, 0, MAX_PLATINUM_CHALLENGE_LEVEL);
    Limit(additionalRelicsSelectable, 0, MAX_EXTRA_RELICS);
    // RollGift compares this with 0 and rolls only 0 or 1.
    Limit(prerollDailyFreeVariation, 0, 1);
    Limit(lastSpecialOfferID, 0, 7);
    // Unlike the counters above, these two may be negative.
    Limit(seasonChestsLeft, -LARGEST_COUNT, LARGEST_COUNT);
    Limit(seasonDiamondsLeft, -LARGEST_COUNT, LARGEST_COUNT);

    // Update counts this down from one second; a large value would hold up UpdateEverySecond for
    // as long.
    Limit(updateInterval, -1.0f, 1.0f);
    Limit(offerMaxDuration, 0.0f, OFFER_MAX_DURATION);
    // Map positions can lie on either side of zero, so both directions are allowed.
    for (float* place : { &screenX, &screenY, &screenScale })
        Limit(*place, -static_cast<float>(LARGEST_COUNT), static_cast<float>(LARGEST_COUNT));
    Limit(saveGameSFXVolume, 0.0f, 1.0f);
    Limit(saveGameMusicVolume, 0.0f, 1.0f);
    for (float* percent : { &relicEffectShield, &relicEffectScepter, &relicEffectGloves, &relicEffectBook,
                            &relicEffectQuiver, &relicEffectHelmet })
        Limit(*percent, 0.0f, 1000.0f);
    for (float* time : { &bonusGoldTotalTime, &playTimeAtFirstUnlockOffer, &uniqueSpecialOfferPlayTime,
                         &playTimeAtPurchaseTreasureRoomUnlocker, &rejectHeroesTimer, &moneySpent })
        Limit(*time, 0.0f, static_cast<float>(LARGEST_COUNT));
    totalPlayTime = std::max(totalPlayTime, 0.0);
    // The upper bound leaves room to add durations to a stamp without overflow. Stamps that merely
    // lie ahead of the clock are the task of BringBackStamps.
    for (int64_t* stamp :
         { &sendUnicornStartTime, &bonusGoldStartTime, &offerStartTime, &lastPurchaseTime, &lastBlitzPurchaseTime,
           &lastSavegameTime, &uniqueSpecialOfferTimeTick, &uniqueSpecialOfferRemoveTimeTick,
           &santaSpecialOfferTimeTick, &superTraderOfferTimeTick, &superTraderOfferRemoveTimeTick, &startTime,
           &vipCycleEndTime, &saveGameTime, &lastChestOpenTime, &seasonStartTimeTick, &lastSeasonGoneTimeTick })
        Limit<int64_t>(*stamp, 0, LATEST_STAMP);

    MendKind(currentSeason, Season::WINTER_2023);
    MendKind(lastSeasonPlayed, Season::WINTER_2023);
    MendKind(currentSeasonType, SeasonType::WINTER);
    MendKind(lastSeasonTypePlayed, SeasonType::WINTER);
    // START_BOSS and END_BOSS only mark the ends of the range and are no bosses themselves.
    if (dailyChallengeBossMonsterKind <= InventoryItem::START_BOSS ||
        dailyChallengeBossMonsterKind >= InventoryItem::END_BOSS)
        dailyChallengeBossMonsterKind = InventoryItem::NONE;
}

// Drops entries the game could not use and brings lists to their fixed lengths. Lists of offers
// that do not fit are emptied here and built again later.
void PlayerData::MendLists()
{
    const Edition& edition = Game().edition;
    EmptyPlaces(treasures);
    EmptyPlaces(queuedTreasureCollect);
    for (const std::vector<Ref<TreasureData>>& chests : { treasures, queuedTreasureCollect })
        for (TreasureData* chest : chests)
            if (chest)
                chest->MendAfterReading();
    // The second part of the room counts as unlocked if either the unlocker says so or there are
    // more chests than the small room holds. Otherwise the resize below would cut off chests the
    // player owns.
    const bool hasSecondSet = treasureRoomUnlocker > 1 || treasures.size() > SMALL_TREASURE_ROOM;
    treasureRoomUnlocker = hasSecondSet ? 2 : 1;
    treasureRoomSize = hasSecondSet ? FULL_TREASURE_ROOM : SMALL_TREASURE_ROOM;
    // Missing places are filled with null, and chests beyond the full room are dropped.
    treasures.resize(treasureRoomSize);

    for (std::vector<BuildingType>* vouchers : { &freeBuildingList, &freeInventoryList, &freeCustomerSlotList })
        MendVouchers(*vouchers);
    std::erase_if(monsterPool, [](const Ref<InventoryItemData>& monster) {
        const InventoryItem kind = monster->inventoryItem;
        const bool isBoss = kind > InventoryItem::START_BOSS && kind < InventoryItem::END_BOSS;
        return !isBoss && kind != InventoryItem::MONSTER_RAT; // the tutorial's gift
    });
    // RollGift uses these numbers as an index into its three gifts, so others would read outside
    // the table.
    std::erase_if(freeOfferPool, [](int kind) { return kind < 0 || kind > 2; });
    MendOffers(offerList, edition.OFFER_LIST_SIZE);
    MendOffers(adOfferList, 3);
    MendOffers(seasonOfferList, edition.SEASON_OFFER_LIST_REDUCED_SIZE);
    // Makes UpdateOfferClock build a new list at once instead of waiting for the old one to run
    // out. Video offers are rebuilt there as well, season offers in PostLoadGame.
    if (offerList.empty())
        offerStartTime = 0;
    heroGoldSpent.resize(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE);
    heroMaxGold.resize(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE);

    // What a tier is stands in the game; the save only knows what the player made of it.
    const std::vector<Ref<VIPData>> saved = std::move(vipData);
    // CreateVIPData appends, so the list has to be empty before the tiers are built anew.
    vipData.clear();
    CreateVIPData();
    // A save with fewer tiers leaves the rest at their defaults; surplus ones are ignored.
    for (size_t i = 0; i < std::min(saved.size(), vipData.size()); ++i)
    {
        vipData[i]->unlocked = saved[i]->unlocked;
        vipData[i]->disabled = saved[i]->disabled;
        vipData[i]->collectedToday = saved[i]->collectedToday;
    }
}

// Runs after MendAfterReading, once employees, buildings and the map can be looked up. Several
// steps build on earlier ones, so their order should be kept.
void PlayerData::PostLoadGame()
{
    GameManager& game = Game();
    BringBackStamps();
    LinkRewards(treasures);
    LinkRewards(queuedTreasureCollect);
    ShowSavedPlace();
    // Turns the IDs written by PrepareSaveGame back into pointers. CompleteData comes after that,
    // when the links are in place.
    for (InventoryItemData* boss : monsterPool)
    {
        boss->producedBy = game.employeeManager->FindEmployeeById(boss->producedByUniqueID);
        boss->producedIn = game.buildingManager->FindBuildingByID(boss->producedInUniqueID);
        boss->currentLocation = game.buildingManager->FindBuildingByID(boss->currentLocationUniqueID);
        boss->CompleteData();
    }
    // The limit and the cooldown length have to be current before RechargeUnicorn turns the time
    // away into charges; it would otherwise count with the basic values.
    UpdateSendUnicornMax();
    UpdateUnicornMaxCoolDownTime();
    RechargeUnicorn();
    // Saves of the first version leave the volume as it is.
    if (saveGameVersion > 1)
        game.soundManager->SetVolume(saveGameMusicVolume, saveGameSFXVolume);
    // Has to precede the season steps, as an old save gets its season type only here and the
    // offers are made according to it.
    TakeOverOldFields();
    GiveSeasonGrace();
    if (seasonRunning && seasonOfferList.empty())
        CreateFullSeasonOfferList();
    GainXP(0);
    game.cityMapManager->UpdateRecruiter();
    game.buildingManager->UpdateRoyalSpeedEffect();
    EndOldOffers();
    if (game.edition.DEBUG_TIME_FRAUD_CORRECTION)
        SetAllStampsToNow();
    // Relic levels are derived from the item kind at every load, so the level in the save has no
    // effect on them.
    if (const BuildingData* castle = game.buildingManager->GetBuildingByType(BuildingType::CASTLE))
        for (InventoryItemData* item : castle->inventoryList)
            if (item)
                item->level = RelicLevel(item->inventoryItem);
    // Comes before UpdateVIPLevel, so that points credited here are already there when the level
    // is worked out.
    CheckForPreviousPurchases();
    UpdateVIPLevel();
}

void PlayerData::ShowSavedPlace()
{
    CityMapManager* map = Game().cityMapManager;
    // A scale of 0 means there is no view to restore, so the map keeps its own.
    if (screenScale > 0.0f)
        map->RestoreView({ screenX, screenY }, screenScale,
                         { static_cast<float>(screenWidth), static_cast<float>(screenHeight) });
    Unicorn* unicorn = map->unicorn;
    if (!unicorn)
        return;
    // Whoever waited for a choice comes home. If none was made, the call has cost nothing.
    const bool hasWaited = unicornWaitingForPlayerSelection && !unicornAccelarating && !unicornFetching;
    // PrepareSaveGame sets unicornReturning once a choice was made; then the charge stays spent.
    // Otherwise a charge is given back, even if the call was paid with food.
    if (hasWaited && !unicornReturning)
        ++sendUnicorn;
    unicorn->returning = unicornReturning || hasWaited;
    unicorn->firstHeroCall = unicornFirstHeroCall;
    unicorn->accelarating = unicornAccelarating;
    unicorn->accelaratingTimer = unicornAccelaratingTimer;
    unicorn->waitingForPlayerSelection = unicornWaitingForPlayerSelection && !hasWaited;
    unicorn->fetching = unicornFetching;
    // Only the horizontal position is taken from the save.
    unicorn->currentPosition.x = uniconCurrentPosition.x;
    unicornAvailable = unicornAvailable || hasWaited;
    // The charge is spent, but the recruiter was still talking: he says it again.
    if (!unicornAvailable && !unicornAccelarating && !unicornFetching)
        unicornReachedHerosTrigger = true;
}

void PlayerData::TakeOverOldFields()
{
    // Leaves out offers that are already listed, so loading the same save again and again does not
    // pile up entries.
    auto add = [](std::vector<UniqueOfferType>& offers, UniqueOfferType offer) {
        if (std::find(offers.begin(), offers.end(), offer) == offers.end())
            offers.push_back(offer);
    };
    if (uniqueSpecialOfferSelection == UniqueOfferType::ONE_TIME_OFFER_WITH_GOBLIN ||
        uniqueSpecialOfferSelection == UniqueOfferType::ONE_TIME_OFFER_WITHOUT_GOBLIN)
    {
        add(uniqueSpecialOfferOfferList, uniqueSpecialOfferSelection);
        if (uniqueSpecialOfferRunningAccepted)
            add(uniqueSpecialOfferPurchaseList, uniqueSpecialOfferSelection);
    }
    // Only when both new counters are empty; otherwise the old 32-bit ones would overwrite newer
    // progress.
    if (cityLevelXPLong == 0 && totalCityXPLong == 0)
    {
        cityLevelXPLong = cityLevelXP;
        totalCityXPLong = totalCityXP;
    }
    // Skipped once the type is set. EndSeason clears both fields, so a finished season is not
    // picked up here.
    if (currentSeason != Season::NONE && currentSeasonType == SeasonType::NONE)
    {
        currentSeasonType = Split(currentSeason).type;
        currentSeasonYear = Split(currentSeason).year;
    }
    if (lastSeasonPlayed != Season::NONE && lastSeasonTypePlayed == SeasonType::NONE)
    {
        lastSeasonTypePlayed = Split(lastSeasonPlayed).type;
        lastSeasonYearPlayed = Split(lastSeasonPlayed).year;
    }
    // Drops a leftover season of 2023 or earlier when a season of 2024 or later has already been
    // played and none is running.
    if (currentSeason != Season::NONE && lastSeasonYearPlayed >= 2024 && currentSeasonYear <= 2023 && !seasonRunning)
    {
        currentSeason = Season::NONE;
        currentSeasonType = SeasonType::NONE;
    }
}

// Gives a player who comes back up to seven days after the end of a season one last half hour in
// it. Without this, the first UpdateSeason would end the season before anything could be spent.
void PlayerData::GiveSeasonGrace()
{
    const int64_t length = int64_t(seasonDurationInDays) * SECONDS_PER_DAY;
    const int64_t over = SecondsSince(seasonStartTimeTick) - length;
    // A negative value means the season still has time left and needs no grace. StartSeason clears
    // the flag, so each season can get this once.
    if (!seasonRunning || seasonGracePeriodUsed || over < 0 || over > GRACE_DAYS * SECONDS_PER_DAY)
        return;
    seasonGracePeriodUsed = true;
    // Shifts the start so that exactly 1,800 seconds remain. For a season of 30 days, it is set to
    // 30 days less half an hour ago.
    seasonStartTimeTick = GameManager::Now() - (length - GRACE_SECONDS) * TICKS_TO_SECOND;
}

// Restarts the listed waits and offers from the present; PostLoadGame calls it only with the debug
// setting on. Season and VIP stamps are not included.
void PlayerData::SetAllStampsToNow()
{
    for (int64_t* stamp : { &offerStartTime, &bonusGoldStartTime, &sendUnicornStartTime, &lastPurchaseTime,
                            &lastBlitzPurchaseTime, &uniqueSpecialOfferTimeTick, &uniqueSpecialOfferRemoveTimeTick,
                            &santaSpecialOfferTimeTick, &superTraderOfferTimeTick, &superTraderOfferRemoveTimeTick })
        *stamp = GameManager::Now();
    badChestCount = 0;
}

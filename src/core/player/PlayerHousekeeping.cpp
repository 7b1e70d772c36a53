/*
 * Advances the player's running state frame by frame: unicorn charges, offer lists, seasons, VIP
 * days and double gold. Update is the entry point; it corrects stamps that lie ahead of the clock,
 * works out charges and offers from them, and hands slower work to UpdateEverySecond about once a
 * second. Waiting times are kept as a start stamp in ticks and measured with SecondsSince, so time
 * spent away from the game counts as well. SendUnicorn and RechargeUnicorn share the charge count,
 * the cooldown and its start stamp, and both rely on a full set having a cooldown of zero. The
 * remaining methods recompute derived values such as the cooldown length, the charge limit and
 * relic effects, and have to be called again when their sources change.
 */
#include "core/player/PlayerData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "shop/IAPManager.h"
#include "shop/VIPData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <cmath>

namespace
{
constexpr int64_t TICKS_PER_DAY = SECONDS_PER_DAY * TICKS_PER_SECOND;
// Bounds the catch-up loop in RechargeUnicorn, so a very short cooldown or a long absence cannot
// hold up a frame.
constexpr int MOST_RECHARGES_AT_ONCE = 99;
constexpr int SPRING_AND_SUMMER_MIN_LEVEL = 16;
constexpr int HALLOWEEN_AND_WINTER_MIN_LEVEL = 12;
// In seconds, counted from lastSeasonGoneTimeTick.
constexpr int PAUSE_BETWEEN_SEASONS = 60;
constexpr float QUIET_START = 3.0f; // no special offer comes or goes before

/// How long the city must have earned nothing before that much double gold is paid out.
struct PayoutDelay
{
    int bonusGold;
    float seconds;
};
// Sorted from the largest amount down, because UpdateBonusGold takes the first row that fits. The
// row with 0 ends that search and has to stay last.
constexpr PayoutDelay PAYOUT_DELAYS[] = { { 100'000, 0.5f }, { 10'000, 1.0f }, { 1'000, 1.5f }, { 0, 2.0f } };

/// More diamonds than the game can have given are no honest ones.
constexpr int64_t DIAMONDS_PER_CITY_LEVEL = 1000;
constexpr int64_t WEIGHT_OF_BOUGHT_DIAMONDS = 2;
constexpr int64_t DIAMOND_MARGIN = 5000;

void ShowUnicornBox()
{
    if (HUDManager* hud = Game().hudManager)
        hud->UpdateUnicornBox();
}

bool HasQuests()
{
    return Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST);
}

}

// Whole seconds, rounded down. A stamp in the future counts as zero seconds ago, so no caller gets
// a negative age.
int64_t PlayerData::SecondsSince(int64_t stamp)
{
    return std::max<int64_t>(GameManager::Now() - stamp, 0) / TICKS_TO_SECOND;
}

// PostLoadGame calls this too, before it recharges the unicorn for the time away. A future stamp
// would give an age of zero until the clock had caught up with it, and the wait behind it would
// stand still for that long.
void PlayerData::BringBackStamps()
{
    const int64_t now = GameManager::Now();
    // Not those by which a clock that was set back is found out. Nor the start of what is lost when it runs out, as a
    // season, double gold and offers are: a clock that is wrong for a moment would end them.
    for (int64_t* stamp :
         { &sendUnicornStartTime, &lastPurchaseTime, &lastBlitzPurchaseTime, &uniqueSpecialOfferRemoveTimeTick,
           &superTraderOfferRemoveTimeTick, &lastSeasonGoneTimeTick })
        *stamp = std::min(*stamp, now);
    // Places in the treasure room may be empty, hence the null check here and in the other loops
    // over treasures.
    for (TreasureData* chest : treasures)
        if (chest)
            chest->openingStartTime = std::min(chest->openingStartTime, now);
}

// The order matters at the start: stamps are pulled back before RechargeUnicorn measures from
// them, and a wrong offer start is dealt with before UpdateOfferClock reads it.
void PlayerData::Update(float seconds)
{
    const GameManager& game = Game();
    BringBackStamps();
    RechargeUnicorn();
    BringBackOfferStart(seconds);
    UpdateOfferClock();
    // SendUnicorn raises this flag, and so does ShowSavedPlace after loading; the event goes out
    // once, at the next Update.
    if (unicornReachedHerosTrigger)
    {
        SendEvent(GAME_EVENT_UNICORN_START_TELL_UNICORN);
        unicornReachedHerosTrigger = false;
    }

    // Adding one second instead of setting the timer to one keeps the remainder: 0.2 left and a
    // frame of 0.3 give -0.1, then 0.9. After a frame of several seconds the missed passes are
    // made up one per frame.
    updateInterval -= seconds;
    if (updateInterval < 0.0f)
    {
        updateInterval += 1.0f;
        UpdateEverySecond();
    }

    totalPlayTime += seconds;
    sessionPlayTime += seconds;
    // Time in menus or in another tab must not count towards the payout delay, so the player is
    // looking at the city when the gold arrives.
    if (!game.IsPaused() && game.IsCityTabActive())
    {
        bonusGoldPayoutDelay += seconds;
        lastCatProgression += seconds;
    }
    // The hero selection may be open while the game is paused, and this timer has to go on there.
    if (rejectHeroesTimer > 0.0f && (!game.IsPaused() || game.showHeroSelectOverlay))
        rejectHeroesTimer -= seconds;

    UpdateBonusGold();
    GuardDiamonds();

    const IAPManager* store = game.iapManager;
    const bool storeIsReady =
        (store && store->IsInitialized()) || game.edition.DEBUG_VERSION || game.edition.USE_VOSSIK_AS_CURRENCY;
    if (sessionPlayTime > QUIET_START && storeIsReady)
        UpdateSpecialOffers();
}

// Turns the time since sendUnicornStartTime into charges. With a cooldown of 60 seconds, a limit
// of 5 and 150 seconds gone, the cooldown comes to -90; two passes add two charges, move the start
// by 120 seconds and leave 30 seconds to wait.
void PlayerData::RechargeUnicorn()
{
    if (sendUnicorn >= sendUnicornMax)
    {
        // SendUnicorn takes a cooldown of zero as the sign that no wait is running and then sets a
        // new start.
        sendUnicornCooldown = 0.0f;
        return;
    }
    const float elapsed = static_cast<float>(GameManager::NowCorrection(SecondsSince(sendUnicornStartTime)));
    // The lower bound is worth one full set of charges. Time beyond that could add nothing, so it
    // is cut off before the loop.
    sendUnicornCooldown = std::max(sendUnicornMaxCoolDown - elapsed, -sendUnicornMaxCoolDown * sendUnicornMax);
    if (sendUnicornCooldown >= 0.0f)
        return;

    int passes = 0;
    for (; sendUnicornCooldown < 0.0f && passes < MOST_RECHARGES_AT_ONCE; ++passes)
    {
        if (sendUnicorn < sendUnicornMax)
            AddUnicornSend(1);
        sendUnicornCooldown += sendUnicornMaxCoolDown;
        // The start moves on by whole cooldowns, not to the present, so that the part of the next
        // charge already waited for is kept.
        sendUnicornStartTime += static_cast<int64_t>(double(sendUnicornMaxCoolDown) * TICKS_TO_SECOND);
    }
    // A start in the future would read as zero seconds gone and hold back the next charge.
    if (passes == MOST_RECHARGES_AT_ONCE || sendUnicornStartTime > GameManager::Now())
        sendUnicornStartTime = GameManager::Now();
}

/// The next lists must not wait for a date that a wrong clock once showed. One that is wrong for a moment still takes
/// nothing.
void PlayerData::BringBackOfferStart(float seconds)
{
    // In seconds of play. The start has to lie ahead for this long without a break, as one frame
    // with a plausible clock sets the count back to zero.
    constexpr float LONG_ENOUGH = 60.0f;
    const int64_t now = GameManager::Now();
    offersAheadTime = offerStartTime > now ? offersAheadTime + seconds : 0.0f;
    if (offersAheadTime >= LONG_ENOUGH)
        offerStartTime = now;
}

// Computes what is left of the current offers and builds new lists once less than a second
// remains. Before the quest tutorial is solved only the remaining time is updated.
void PlayerData::UpdateOfferClock()
{
    const int64_t left = static_cast<int64_t>(offerMaxDuration) - SecondsSince(offerStartTime);
    offerDuration = static_cast<float>(GameManager::NowCorrection(left));
    if (!HasQuests())
        return;
    // A start of 0 asks for a new list regardless of the time; MendLists sets it when the saved
    // list could not be used. CreateOfferListStatic then stamps the present, which ends the
    // condition.
    if (offerDuration < 1.0f || offerStartTime == 0)
    {
        CreateOfferListStatic(0, Game().edition.OFFER_LIST_SIZE);
        CreateAdOfferList();
        if (!offerList.empty())
            SendEvent(GAME_EVENT_UPDATE_OFFER_LIST);
    }
    if (adOfferList.empty())
        CreateAdOfferList();
}

// Offer timers are counted in calls of this method, so calling it from elsewhere would make bought
// offers vanish early. UpdateSeason runs before NoteReadyChests, so a chest that gets ready in the
// very pass that starts a season is not yet marked when StartSeason looks.
void PlayerData::UpdateEverySecond()
{
    if (sendUnicorn < sendUnicornMax)
        Game().hudManager->UpdateUnicornCooldown();
    ReplaceBoughtOffers();
    ReplaceBoughtSeasonOffers();
    ShowReadyFeatures();
    UpdateSeason();
    NoteReadyChests();
    ResetDailyVIP();
}

void PlayerData::ReplaceBoughtOffers()
{
    for (int slot = 0; slot < static_cast<int>(offerList.size()); ++slot)
    {
        // Holds its own reference, because the offer is still needed after it has been erased from
        // the list.
        const Ref<Offer> offer = offerList[slot];
        // A free gift stays in its slot as bought until the next full list. The platinum chest
        // leaves even if it cost nothing.
        const bool leaves = offer->offerPrice > 0 || offer->offerType == OfferType::OFFER_TYPE_CHEST_PLATIN;
        // The timer comes last in the condition, so it runs only for offers that are bought and
        // may leave. Starting at 2 it drops to 1, 0 and -1, and the offer goes on the third pass.
        if (!offer->purchased || !leaves || --offer->removeTimer >= 0)
            continue;
        offerList.erase(offerList.begin() + slot);
        // A range of one slot replaces just this offer and leaves the start time of the list
        // alone. The replacement comes without a discount, hence MoveDiscount below.
        CreateOfferListStatic(slot, slot + 1);
        SendEvent(GAME_EVENT_REPLACE_OFFER_SLOT, Box(slot));
        if (offer->isSpecialOffer)
            MoveDiscount();
    }
}

void PlayerData::MoveDiscount()
{
    const int slot = RollNewOfferSlot(Game().edition.OFFER_LIST_SIZE);
    // The slot is drawn for a list of full length, while the actual one may be shorter.
    if (slot >= static_cast<int>(offerList.size()))
        return;
    offerList[slot]->RollDiscount();
    SendEvent(GAME_EVENT_REPLACE_OFFER_SLOT, Box(slot));
}

void PlayerData::ReplaceBoughtSeasonOffers()
{
    for (int slot = 0; slot < static_cast<int>(seasonOfferList.size()); ++slot)
    {
        // Only a reference: the offer may be gone after the erase below, so nothing after it may
        // use this name.
        Offer& offer = *seasonOfferList[slot];
        if (!offer.purchased || offer.offerPrice <= 0 || --offer.removeTimer >= 0)
            continue;
        seasonOfferList.erase(seasonOfferList.begin() + slot);
        CreateSeasonOfferList(slot);
        SendEvent(GAME_EVENT_REPLACE_SEASON_OFFER_SLOT, Box(slot));
    }
}

// Each notice is given once; the flag beside it blocks repeats until something else clears it.
void PlayerData::ShowReadyFeatures()
{
    EmployeeManager* employees = Game().employeeManager;
    if (cityLevel >= EmployeeManager::MYSTERY_BOX_MIN_LEVEL && !employees->mysteryBoxNotified &&
        SecondsSince(employees->mysteryBoxTimeTick) >= EmployeeManager::MYSTERY_BOX_TIME)
    {
        AddNews(TAB_EMPLOYEES);
        employees->mysteryBoxNotified = true;
    }
    QuestManager* quests = Game().questManager;
    if (cityLevel >= QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL && !quests->superTraderChallengeNotified &&
        quests->GetSecondsToNextSuperTraderChallenge() == 0)
    {
        AddNews(TAB_SOCIAL);
        quests->superTraderChallengeNotified = true;
    }
}

void PlayerData::NoteReadyChests()
{
    for (TreasureData* chest : treasures)
        if (chest && chest->isOpening && chest->GetSecondsToOpen() <= 0)
            chest->SetNotified();
}

// Ends a season whose days are over, or starts the one named by the edition if this type and year
// have not been played yet. The two do not happen in the same pass, and the pause after EndSeason
// lies between them.
void PlayerData::UpdateSeason()
{
    const Edition& edition = Game().edition;
    if (seasonRunning)
    {
        // An open purchase holds the season up until it is settled. The cast keeps the product in
        // 64 bits, since the number of days comes from the save.
        if (!purchasePending && SecondsSince(seasonStartTimeTick) >= int64_t(seasonDurationInDays) * SECONDS_PER_DAY)
            EndSeason();
        return;
    }
    const SeasonType next = edition.CURRENT_SEASON_TYPE;
    const bool warm = next == SeasonType::SPRING || next == SeasonType::SUMMER;
    const bool played = lastSeasonTypePlayed == next && lastSeasonYearPlayed == edition.CURRENT_SEASON_YEAR;
    if (next != SeasonType::NONE && !played &&
        cityLevel >= (warm ? SPRING_AND_SUMMER_MIN_LEVEL : HALLOWEEN_AND_WINTER_MIN_LEVEL) &&
        SecondsSince(lastSeasonGoneTimeTick) > PAUSE_BETWEEN_SEASONS)
        StartSeason();
}

// Expects that no season is running. Counters of the last season are reset here, and the grace
// period becomes available again.
void PlayerData::StartSeason()
{
    const Edition& edition = Game().edition;
    currentSeasonType = edition.CURRENT_SEASON_TYPE;
    currentSeasonYear = edition.CURRENT_SEASON_YEAR;
    seasonStartTimeTick = GameManager::Now();
    seasonChestsLeft = 1;
    seasonDiamondsLeft = 1;
    seasonCurrency = 0;
    seasonGracePeriodUsed = false;
    seasonDurationInDays = edition.STANDARD_SEASON_TIME_IN_DAYS;
    // Needs the season type set above, as CreateSeasonOfferList leaves the list empty while the
    // type is NONE. Chests that were already ready are then excluded from season currency.
    CreateFullSeasonOfferList();
    for (TreasureData* chest : treasures)
        if (chest && chest->notified)
            chest->blockSeasonCurrency = true;
    seasonRunning = true;
}

void PlayerData::EndSeason()
{
    const Edition& edition = Game().edition;
    // Asked before the type is cleared below, because dark flowers are paid out only at the end of
    // a flower season.
    const bool warm = IsFlowerSeason();
    // Starts the pause before the next season. The type and year noted after it keep UpdateSeason
    // from starting the same season again.
    lastSeasonGoneTimeTick = GameManager::Now();
    lastSeasonTypePlayed = currentSeasonType;
    lastSeasonYearPlayed = currentSeasonYear;
    currentSeasonType = SeasonType::NONE;
    // The old field has to be cleared along with the new one, or TakeOverOldFields would bring the
    // season back at the next load.
    currentSeason = Season::NONE;

    auto tell = [](int amount) { Game().hintManager->ShowSeasonEndHint(amount); };
    if (seasonCurrency > 0)
    {
        tell(seasonCurrency);
        // The payout may lift the charges above sendUnicornMax. RechargeUnicorn treats that as
        // full and takes nothing away.
        AddUnicornSend(RoundedUp(seasonCurrency, edition.SEASON_END_PAYOUT_CURRENCY_TO_ENERGY));
        seasonCurrency = 0;
    }
    if (warm && darkFlowers > 0)
    {
        tell(darkFlowers);
        AddDarkSeeds(RoundedUp(darkFlowers, edition.SEASON_END_PAYOUT_DARK_FLOWERS_TO_DARK_SEEDS));
        darkFlowers = 0;
    }
    SendEvent(GAME_EVENT_SEASON_SHOP_TIME_OUT);
    seasonRunning = false;
}

void PlayerData::ResetDailyVIP()
{
    if (!Game().edition.ENABLE_VIP)
        return;
    const int64_t now = GameManager::Now();
    // The next day boundary after now. If a day had 100 ticks, a time of 250 would give (2 + 1) *
    // 100 = 300. When only an end too far ahead is corrected, collectedToday stays as it is, so
    // nothing can be collected twice that day.
    const int64_t midnight = (now / TICKS_PER_DAY + 1) * TICKS_PER_DAY;
    if (now > vipCycleEndTime)
    {
        for (VIPData* tier : vipData)
            tier->collectedToday = false;
        vipHeroCallDailyLimit = VIPData::DAILY_HERO_LIMIT;
        vipCycleEndTime = midnight;
    }
    // The clock was ahead once; the day would not end for a long time.
    else if (vipCycleEndTime > now + TICKS_PER_DAY)
        vipCycleEndTime = midnight;
}

// Waits until the city has been quiet for long enough, then moves the collected bonus gold to the
// purse in portions, one per frame. It also ends the double gold period when its time is up.
void PlayerData::UpdateBonusGold()
{
    if (bonusGoldPayout)
    {
        // About a seventeenth per frame, so the payout slows down towards its end: 1,700 gives 102
        // and 1,000,000 is cut to 13,377. The 2 keeps small sums moving, and bonusGold as a bound
        // prevents paying more than is there.
        AddBonusGold(std::min({ bonusGold / 17 + 2, bonusGold, 13377 }));
        if (bonusGold <= 0)
        {
            bonusGoldPayout = false;
            bonusGoldPayoutDelay = 0.0f;
        }
    }
    else if (bonusGold >= 1)
    {
        // With 5,000 gold the first two rows are passed over, and the third asks for 1.5 seconds
        // of quiet.
        const PayoutDelay* delay = PAYOUT_DELAYS;
        while (bonusGold < delay->bonusGold)
            ++delay;
        bonusGoldPayout = bonusGoldPayoutDelay > delay->seconds;
    }

    if (!bonusGoldActive || GetBonusGoldTimeRemaining() >= 1)
        return;
    // Cleared first, so the hint and the sound come once per period.
    bonusGoldActive = false;
    Game().hintManager->QueueHint(HintType::HINT_DOUBLE_GOLD, 0.0f);
    PlaySFX(SFX::BOOST_LVL_UP);
}

void PlayerData::GuardDiamonds()
{
    // At level 10 with 500 diamonds bought and 200 given, 10,000 + 1,000 + 200 + 5,000 = 16,200
    // are allowed. Spent diamonds count too, and the sum is kept in 64 bits so that large counters
    // cannot overflow.
    const int64_t allowed = DIAMONDS_PER_CITY_LEVEL * cityLevel + WEIGHT_OF_BOUGHT_DIAMONDS * diamondsPurchased +
                            diamondsFree + DIAMOND_MARGIN;
    if (!Game().edition.DEBUG_GOD_MODE && int64_t(diamonds) + diamondsSpent > allowed)
        diamonds = 0;
}

void PlayerData::AddUnicornSend(int charges)
{
    Grow(sendUnicorn, charges);
    ShowUnicornBox();
}

// Uses a charge first and food only when no charge is left. With neither, nothing is taken, but
// the trigger is still set.
void PlayerData::SendUnicorn()
{
    GameManager& game = Game();
    if (sendUnicorn > 0)
        --sendUnicorn;
    else if (unicornFood > 0)
    {
        --unicornFood;
        game.hintManager->SolveHint(HintType::HINT_UNICORN_FOOD);
        // The building manager is told how much is missing from the displayable amount: with a
        // maximum of 20 and 17 left, that is 3.
        if (unicornFood < GetMaxUnicornFood())
            game.buildingManager->RemoveUnicornFood(GetMaxUnicornFood() - unicornFood);
    }
    // Only a cooldown that is not yet running gets a new start; otherwise each further call would
    // throw away the time already waited.
    if (sendUnicorn < sendUnicornMax && sendUnicornCooldown <= 0.0f)
        sendUnicornStartTime = GameManager::Now();
    ShowUnicornBox();
    unicornReachedHerosTrigger = true;
}

void PlayerData::AddUnicornFood(int amount)
{
    Grow(unicornFood, amount);
    HintManager* hints = Game().hintManager;
    if (hints->IsHintAvailable(HintType::HINT_UNICORN_FOOD))
    {
        hints->RemoveHint();
        hints->QueueHint(HintType::HINT_UNICORN_FOOD, 1.0f);
    }
    ShowUnicornBox();
}

void PlayerData::UpdateUnicornMaxCoolDownTime()
{
    constexpr int MIN_LEVEL = 10;
    float saved = 0.0f;
    // The two formulas meet at rank 3 with 0.2. Rank 0 saves 5 percent, rank 5 saves 22 percent.
    if (cityLevel >= MIN_LEVEL)
        saved = challengeRank <= 3 ? 0.05f * (challengeRank + 1) : 0.2f + 0.01f * (challengeRank - 3);
    if (Game().employeeManager->IsAtWork(EmployeeManager::SPECIAL_LEGENDARY_SANTA))
        saved += 0.1f;
    // All savings are added up before they are applied: 0.22 from rank, 0.1 from Santa and a royal
    // effect of 5 make 0.37, which leaves 63 percent of the basic time.
    saved += 0.01f * Game().employeeManager->GetRoyalEffect(EmployeeManager::ROYAL_UNICORN_TRAINING);
    sendUnicornMaxCoolDown = UNICORN_BASIC_COOLDDOWN * (1.0f - saved);
}

// Changes only the limit. Charges above a lowered limit stay, and a raised one is filled by
// RechargeUnicorn over time.
void PlayerData::UpdateSendUnicornMax()
{
    const AchievementManager& achievements = *Game().achievementManager;
    sendUnicornMax = UNICORN_BASE_ENERGY + achievements.GetAchievementReward(AchievementReward::BONUS_UNICORN_ENERGY) +
                     achievements.honorPointsUnicornEnergy;
    ShowUnicornBox();
}

void PlayerData::UpdateRelicEffects()
{
    const BuildingData* castle = Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
    // Without a castle the effects keep their last values.
    if (!castle)
        return;

    struct RelicEffect
    {
        InventoryItem first;
        int percentPerLevel;
        // Refers to the player's own field, so the loop below writes straight into it.
        float& effect;
    };
    const RelicEffect relicEffects[] = {
        { InventoryItem::RELIC_SHIELD_1, RELIC_EFFECT_SHIELD, relicEffectShield },
        { InventoryItem::RELIC_SCEPTER_1, RELIC_EFFECT_SCEPTER, relicEffectScepter },
        { InventoryItem::RELIC_GLOVE_1, RELIC_EFFECT_GLOVES, relicEffectGloves },
        { InventoryItem::RELIC_BOOK_1, RELIC_EFFECT_BOOK, relicEffectBook },
        { InventoryItem::RELIC_QUIVER_1, RELIC_EFFECT_QUIVER, relicEffectQuiver },
        { InventoryItem::RELIC_HELMET_1, RELIC_EFFECT_HELMET, relicEffectHelmet },
    };
    for (const RelicEffect& relic : relicEffects)
    {
        relic.effect = 0.0f;
        for (const InventoryItemData* item : castle->inventoryList)
        {
            // The grades of a relic follow each other in the enum, starting with the first. The
            // distance from it tells whether an item is of this kind; an empty place gives -1 and
            // drops out.
            const int rank = item ? static_cast<int>(item->inventoryItem) - static_cast<int>(relic.first) : -1;
            if (rank >= 0 && rank < RELIC_LEVELS && item->selected)
                relic.effect += static_cast<float>(relic.percentPerLevel * item->level);
        }
    }
}

// Credits VIP points once for purchases made before they were counted. DefaultInit marks new games
// as checked, so this concerns loaded ones.
void PlayerData::CheckForPreviousPurchases()
{
    if (vipIAPChecked)
        return;
    constexpr int POINTS_FOR_PURCHASE = 250, POINTS_FOR_SANTA = 200;
    auto bought = [this](UniqueOfferType offer) {
        return std::find(uniqueSpecialOfferPurchaseList.begin(), uniqueSpecialOfferPurchaseList.end(), offer) !=
               uniqueSpecialOfferPurchaseList.end();
    };
    // With no purchases on record, only an unlocked second part of the treasure room counts as a
    // sign of one.
    if (uniqueSpecialOfferPurchaseList.empty())
        vipPointsSpecial += treasureRoomUnlocker == 2 ? POINTS_FOR_PURCHASE : 0;
    else if (vipPointsSpecial <= 0)
    {
        // Two of these four offers on record give 500 points. Points that are already there skip
        // the whole block.
        for (const UniqueOfferType offer :
             { UniqueOfferType::TREASURE_GOBLIN, UniqueOfferType::BLITZ_OFFER_7,
               UniqueOfferType::ONE_TIME_OFFER_LEVEL_12_CHESTS, UniqueOfferType::STATUE_OFFER_4 })
            vipPointsSpecial += bought(offer) ? POINTS_FOR_PURCHASE : 0;
        // Owning Santa without the winter offer on record counts separately; with it on record,
        // these points are not given.
        if (Game().employeeManager->IsCollected(EmployeeManager::SPECIAL_LEGENDARY_SANTA) &&
            !bought(UniqueOfferType::SANTA_WINTER_OFFER))
            vipPointsSpecial += POINTS_FOR_SANTA;
    }
    vipIAPChecked = true;
}

void PlayerData::SetDailyChallengeData(int gold, int goldBonusPerc, InventoryItem bossMonsterKind, int bossMonsterLevel,
                                       int bossMonsterBonusLevel, int treasure, int treasureBonus, int score)
{
    dailyChallengeGold = gold;
    dailyChallengeGoldBonusPerc = goldBonusPerc;
    dailyChallengeBossMonsterKind = bossMonsterKind;
    dailyChallengeBossMonsterLevel = bossMonsterLevel;
    dailyChallengeBossMonsterBonusLevel = bossMonsterBonusLevel;
    dailyChallengeTreasure = treasure;
    dailyChallengeTreasureBonus = treasureBonus;
    dailyChallengeChallengeScoreGain = score;
    dailyChallengeLootAvailable = true;
}

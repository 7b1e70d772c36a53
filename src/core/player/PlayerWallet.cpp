/*
 * Keeps the player's balances and what hangs on them: gold, diamonds, XP, hero counts, vouchers,
 * challenge rank and VIP points. Gold income passes through AddGold, which applies bonuses and
 * carries fractions, and on to EarnGold, which caps the balance and reports it. XP enters through
 * GainXP, which only marks a level-up; DoLevelUp later pays for the level, hands out its rewards
 * and calls GainXP again for what is left. Departing heroes fill a ring of gold figures that the
 * averages read.
 */
#include "core/player/PlayerData.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "services/AnalyticsManager.h"
#include "shop/VIPData.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace
{
constexpr int MICRO_PER_GOLD = 1000;

void ShowHeroCount()
{
    if (HUDManager* hud = Game().hudManager)
        hud->UpdateHeroCount();
}

void CountWomen()
{
    Game().achievementManager->UpdateSpecialFemaleAchievementResult();
}

/// Of the heroes that have left last, as far back as the list goes.
int Average(const std::vector<int>& history, int heroesLeft)
{
    // heroesLeft goes on counting once the ring is full, so it is cut to the list's size. Before
    // that, entries not yet written must stay out of the average.
    const int count = std::min<int>(heroesLeft, history.size());
    return count > 0 ? static_cast<int>(std::accumulate(history.begin(), history.begin() + count, int64_t(0)) / count)
                     : 0;
}

bool Holds(const std::vector<BuildingType>& vouchers, BuildingType type)
{
    return std::find(vouchers.begin(), vouchers.end(), type) != vouchers.end();
}

void Remove(std::vector<BuildingType>& vouchers, BuildingType type, int count)
{
    // The lambda holds count by reference, and the && uses it up on matches alone: with two to
    // remove, A B A A becomes B A. A count of zero or less removes nothing.
    std::erase_if(vouchers, [&](BuildingType voucher) { return voucher == type && count-- > 0; });
}
}

void PlayerData::AddGold(int amount, bool shopGold)
{
    GameManager& game = Game();
    const int achievementBonus = game.achievementManager->GetAchievementReward(AchievementReward::BONUS_GOLD);
    const float base = static_cast<float>(amount);
    // Both percentages apply to the base and are added, not compounded: 15 gold with a 10 percent
    // achievement bonus and no relic bonus make 16.5.
    const float sum = base + base * achievementBonus / 100.0f + base * relicEffectGloves / 100.0f;
    const float whole = std::floor(sum);
    // Clamped before the cast, because converting a float beyond the int range is undefined.
    int earned = static_cast<int>(std::clamp(whole, -2e9f, 2e9f));
    // The fraction is kept in thousandths for later calls: 16.5 leaves 500, and a second such gain
    // reaches 1000 and pays one gold more. A call adds at most 1000, so one subtraction is enough.
    microGold += Round((sum - whole) * MICRO_PER_GOLD);
    if (microGold >= MICRO_PER_GOLD)
    {
        microGold -= MICRO_PER_GOLD;
        ++earned;
    }

    if (bonusGoldActive && !shopGold)
    {
        Grow(bonusGold, earned);
        Grow(bonusGoldTotal, earned);
        bonusGoldPayoutDelay = 0.0f;
    }
    EarnGold(earned, shopGold);
}

// Books gold without bonuses. The sum is made in 64 bits so that it can't overflow before the cap
// applies. Royal progress and achievements receive the full amount, including what the cap cut
// off.
void PlayerData::EarnGold(int amount, bool shopGold)
{
    gold = static_cast<int>(std::min<int64_t>(int64_t(gold) + amount, GetMaxGold()));
    GameManager& game = Game();
    game.employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_TREASURE, amount);
    game.achievementManager->OnGoldEarned(amount, shopGold);
    SendEvent(GAME_EVENT_UPDATE_GOLD);
}

void PlayerData::RemoveGold(int amount)
{
    gold -= amount;
    SendEvent(GAME_EVENT_UPDATE_GOLD);
}

void PlayerData::SetGold(int amount)
{
    gold = amount;
    SendEvent(GAME_EVENT_UPDATE_GOLD);
}

int PlayerData::GetMaxGold() const
{
    return Game().edition.MAX_GOLD + bonusMaxGold;
}

void PlayerData::AddDiamonds(int amount, bool purchased)
{
    Grow(diamonds, amount);
    Grow(purchased ? diamondsPurchased : diamondsFree, amount);
    // The VIP points are summed from diamondsPurchased, so that tally has to grow first.
    if (purchased)
        UpdateVIPLevel();
}

void PlayerData::RemoveDiamonds(int amount)
{
    diamonds -= amount;
    Grow(diamondsSpent, amount);
}

void PlayerData::AddSeasonCurrency(int amount)
{
    Grow(IsFlowerSeason() ? darkFlowers : seasonCurrency, amount);
}

// Quests hear of the full XP, while the city takes only what fits under the cap. An xp of 0 adds
// nothing but still looks for a level-up, which DoLevelUp relies on.
void PlayerData::GainXP(int64_t xp)
{
    GameManager& game = Game();
    const Edition& edition = game.edition;
    if (edition.DEBUG_GOD_MODE)
        xp *= edition.DEBUG_GOD_MODE_XP_MULTIPLIER;

    int64_t gained = std::min(xp, edition.MAX_AP - totalCityXPLong);
    const bool potionShopStands =
        game.tutorialManager->HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD);
    if (edition.DEBUG_START_WITH_TUTORIAL && !IsPastTutorial() && !potionShopStands)
        gained = std::min(gained, edition.MAX_TUTORIAL_AP - totalCityXPLong);

    if (xp > 0)
        game.questManager->TriggerInviteGainXpEvent(
            static_cast<int>(std::min<int64_t>(xp, std::numeric_limits<int>::max())));
    // A total already above a cap makes gained negative; this test keeps XP from being taken away.
    if (gained > 0)
    {
        totalCityXPLong += gained;
        cityLevelXPLong += gained;
        if (HUDManager* hud = game.hudManager) // there is none while a save is taken over
            hud->visualXPMissing += gained;
    }
    // The mark keeps further gains from requesting the same level-up again until DoLevelUp clears
    // it.
    if (HasLevelUp() && !markedForLevelUp)
    {
        game.requestShowLevelUp = true;
        markedForLevelUp = true;
    }
}

bool PlayerData::HasLevelUp() const
{
    return cityLevelXPLong >= GetXPForLevel(cityLevel);
}

void PlayerData::DoLevelUp()
{
    if (!markedForLevelUp)
        return;
    GameManager& game = Game();
    const bool godMode = game.edition.DEBUG_GOD_MODE;
    for (int levels = godMode ? 99 : 1; levels > 0 && HasLevelUp(); --levels)
    {
        // The price is that of the level being left, the rewards are those of the level reached,
        // so the increment has to stand between them.
        cityLevelXPLong -= GetXPForLevel(cityLevel);
        ++cityLevel;
        AddDiamonds(GetDiamondsForLevel(cityLevel), false);
        if (!godMode)
            Grow(sendUnicorn, GetUnicornsForLevel(cityLevel));
        game.employeeManager->GetFreeUnitsForLevel(cityLevel);
        game.analyticsManager->SendEventLevelUp(*this);
    }
    game.achievementManager->UpdateLevelStatus();
    UpdateUnicornMaxCoolDownTime();
    SendEvent(GAME_EVENT_LEVEL_UP);
    game.hudManager->UpdateHeroCount();
    game.hudManager->UpdateUnicornBox();
    // Cleared before GainXP(0), which would otherwise find the mark set and not request the next
    // level-up.
    markedForLevelUp = false;
    GainXP(0); // there may be enough for another level

    Preferences& preferences = Engine::Get().preferences;
    preferences.SetInt("level_reached", cityLevel);
    preferences.Flush();
}

// The square of a root that grows by 1 per level up to 10, by 3 up to 20 and by 6 beyond. The
// pieces meet at their borders: level 10 costs 100,000, level 11 costs 13 * 13 * 1000 = 169,000.
int64_t PlayerData::GetXPForLevel(int level)
{
    const int64_t root = level <= 10 ? level : level <= 20 ? 3 * level - 20 : 6 * level - 80;
    return root * root * 1000;
}

// Includes the given level's own cost, so 3 gives 1000 + 4000 + 9000 = 14,000, the XP that leads
// to level 4.
int64_t PlayerData::GetTotalXPForLevel(int level)
{
    int64_t total = 0;
    for (int i = 1; i <= level; ++i)
        total += GetXPForLevel(i);
    return total;
}

int PlayerData::GetDiamondsForLevel(int level)
{
    return (level / 4 + 1) * 5;
}

// Levels 5 to 14 give 10, 15 to 29 give 15, 30 gives 20.
int PlayerData::GetUnicornsForLevel(int level)
{
    return level <= 4 ? 5 : level / 15 * 5 + 10;
}

// The level's share stops at 20, reached at level 17; bonus heroes come on top of that limit.
int PlayerData::GetMaxHeroCount() const
{
    return std::min(cityLevel + 3, 20) + bonusMaxHeroes;
}

void PlayerData::AddBonusMaxHero()
{
    bonusMaxHeroes = std::min(bonusMaxHeroes + 1, MAX_BONUS_HEROES);
    ShowHeroCount();
}

void PlayerData::AddBonusMaxUnicornFood(int value)
{
    bonusMaxUnicornFood += value;
    Game().buildingManager->RemoveUnicornFood(GetMaxUnicornFood() - unicornFood);
}

void PlayerData::AddHero()
{
    ++heroCount;
    ShowHeroCount();
    Game().achievementManager->AddValue(AchievementType::TOTAL_HEROES, 1);
    CountWomen();
}

void PlayerData::RemoveHero(const HeroData& hero)
{
    --heroCount;
    // The oldest entry is overwritten once the ring is full. The index is taken before heroesLeft
    // grows, so the first hero lands in entry 0.
    const int entry = heroesLeft % MAX_HERO_GOLD_HISTORY_TRACKING_SIZE;
    heroMaxGold.at(entry) = hero.goldMax;
    heroGoldSpent.at(entry) = hero.goldMax - hero.gold;
    ++heroesLeft;
    ShowHeroCount();
    CountWomen();
}

int PlayerData::GetAverageHeroGoldSpent() const
{
    return Average(heroGoldSpent, heroesLeft);
}

int PlayerData::GetAverageHeroGoldMax() const
{
    return Average(heroMaxGold, heroesLeft);
}

void PlayerData::AddToMonsterPool(InventoryItem kind, int level)
{
    Ref<InventoryItemData> boss = Make<InventoryItemData>();
    boss->Create(kind, nullptr, level, 0, Game().buildingManager->currentUniqueItemIDCount++, 0);
    boss->SetProductionTime(0.0f);
    // The new boss goes in front of the first entry with a lower kind or level, or to the end if
    // there is none. Among equals it comes last: a 5 added to 9, 5, 3 of the same kind stands
    // before the 3.
    const auto weaker = std::find_if(monsterPool.begin(), monsterPool.end(), [&](const Ref<InventoryItemData>& other) {
        return other->inventoryItem < kind || other->level < level;
    });
    monsterPool.insert(weaker, boss);
}

void PlayerData::AddFreeBuilding(BuildingType type, int count)
{
    // One list entry stands for one voucher. The max matters because insert takes an unsigned
    // count, which would turn a negative number into a huge one.
    freeBuildingList.insert(freeBuildingList.end(), std::max(count, 0), type);
}

void PlayerData::AddFreeInventory(BuildingType type, int count)
{
    freeInventoryList.insert(freeInventoryList.end(), std::max(count, 0), type);
    SendEvent(GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_INVENTORY);
}

void PlayerData::AddFreeCustomerSlot(BuildingType type, int count)
{
    freeCustomerSlotList.insert(freeCustomerSlotList.end(), std::max(count, 0), type);
    SendEvent(GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_CUSTOMER_SLOTS);
}

bool PlayerData::HasFreeBuilding(BuildingType type) const
{
    return Holds(freeBuildingList, type);
}

bool PlayerData::HasFreeInventory(BuildingType type) const
{
    return Holds(freeInventoryList, type);
}

bool PlayerData::HasFreeCustomerSlot(BuildingType type) const
{
    return Holds(freeCustomerSlotList, type);
}

void PlayerData::RemoveFreeBuilding(BuildingType type, int count)
{
    Remove(freeBuildingList, type, count);
}

void PlayerData::RemoveFreeInventory(BuildingType type, int count)
{
    Remove(freeInventoryList, type, count);
}

void PlayerData::RemoveFreeCustomerSlot(BuildingType type, int count)
{
    Remove(freeCustomerSlotList, type, count);
}

void PlayerData::SetChallengePoints(int points)
{
    challengePoints = points;
    UpdateChallengeRank();
}

void PlayerData::AddChallengePoints(int points)
{
    Grow(challengePoints, points);
    UpdateChallengeRank();
}

void PlayerData::AddOutStandingChallengePoints()
{
    AddChallengePoints(dailyChallengeChallengeScoreGain);
    // Cleared once booked, so that a second call adds nothing.
    dailyChallengeChallengeScoreGain = 0;
}

void PlayerData::UpdateChallengeRank()
{
    const int rank = std::min(challengePoints / CHALLENGE_POINTS_PER_RANK, MAX_PLATINUM_CHALLENGE_LEVEL);
    if (rank == challengeRank)
        return;
    challengeRank = rank;
    UpdateUnicornMaxCoolDownTime();
}

void PlayerData::UpdateVIPLevel()
{
    if (!Game().edition.ENABLE_VIP)
        return;
    // Summed afresh from all sources, so repeated calls don't count anything twice.
    vipPoints = 0;
    for (const int points :
         { diamondsPurchased, adsWatched, vipPointsFromVIPChest, vipPointsSpecial, vipPointsFromBeta })
        Grow(vipPoints, points);
}

bool PlayerData::HasVIPReward(VIPReward reward) const
{
    const auto gives = [&](const VIPData* tier) {
        return tier->vipReward == reward && tier->unlocked && !tier->disabled;
    };
    return Game().edition.ENABLE_VIP && std::ranges::any_of(vipData, gives);
}

void PlayerData::OnAdWatched()
{
    ++adsWatched;
    UpdateVIPLevel();
}

int PlayerData::GetVIPLevelTarget(int level)
{
    constexpr int LISTED = std::size(VIP_LEVEL_POINTS);
    if (level < 0)
        return 0;
    if (level < LISTED)
        return VIP_LEVEL_POINTS[level];
    int target = VIP_LEVEL_POINTS[LISTED - 1];
    // Levels beyond the table add a fixed step each: the first one past it needs the last listed
    // target plus one step. The product is 64 bits wide to hold high levels.
    Grow(target, int64_t(VIP_LEVEL_POINTS_ADDITIONAL) * (level - (LISTED - 1)));
    return target;
}

int PlayerData::GetVIPLevelDiamondReward(int level)
{
    constexpr int LAST = std::size(VIP_DIAMOND_REWARD) - 1;
    return VIP_DIAMOND_REWARD[std::clamp(level, 0, LAST)];
}

int PlayerData::GetVIPDiamondBonus(int amount) const
{
    return Round(static_cast<float>(amount) * vipLevel * VIP_DIAMOND_BONUS / 100.0f);
}

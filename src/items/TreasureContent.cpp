/*
 * Rolls what a chest holds and pays it out. LetsRoll draws the gold, has RollCards try card splits
 * until the rows fit, merges the stacks into rows, moves the best row to the end and then adds an
 * extra reward if there is room. CardRoll uses the chest's own cards, cardQualityStacks and
 * cardStacks as its workspace, so a further try overwrites them. cardStacks above 0 marks a chest
 * as rolled, and gold at 0 on such a chest marks it as being paid; LetsRoll and CheckNeedReroll go
 * by these marks.
 */
#include "items/TreasureData.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"

#include <algorithm>
#include <numeric>

namespace
{
using Chest = TreasureData;

// RollStacks cuts a larger total down to this.
constexpr int MOST_STACKS = 6;
// An extra reward takes the seventh place, so cards may fill only six rows beside it.
constexpr int MOST_ROWS = 7, MOST_ROWS_BESIDE_EXTRA = 6;
constexpr int MOST_ATTEMPTS = 10000; // a young town needs thousands for a large chest

// The upper bound is exclusive: Roll(0, 3) gives 0 to 2 and can index an array of three.
int Roll(int lower, int upper)
{
    return Game().random.Range(lower, upper);
}

/// Percent for a card of somebody the player doesn't have yet.
int ChanceForNewEmployee(int chest)
{
    switch (chest)
    {
    case Chest::MYSTERY:
    case Chest::BOTANIST:
        // At 0, IsCandidate must keep uncollected employees out of the lists. DrawEmployee would
        // refuse them each time and never end on a list of nobody else.
        return 0;
    case Chest::MEGA:
        return 70;
    case Chest::PLATINUM:
        return 50;
    default:
        return 25;
    }
}

// The thresholds leave at least one card for each stack. 25 common cards make one to three stacks;
// three rare cards may make two, but two rare cards make one.
int StacksFor(int chest, int quality, int cards)
{
    if (cards < 1)
        return 0;
    if (quality == EmployeeData::QUALITY_COMMON)
    {
        if (chest == Chest::BOTANIST)
            return MOST_STACKS;
        return cards >= 50 ? Roll(2, 4) : cards >= 10 ? Roll(1, 4) : cards >= 4 ? Roll(1, 3) : 1;
    }
    const int enoughForTwo = quality == EmployeeData::QUALITY_RARE ? 3 : 2;
    return cards >= 10 ? Roll(1, 4) : cards >= enoughForTwo ? Roll(1, 3) : 1;
}

// Whoever is tied to season currency or dark seeds, or is LEGENDARY_PLUS, can't be met for the
// first time through a card.
bool MayCome(const EmployeeData& employee)
{
    return employee.availableForSeasonCurrency == Season::NONE && employee.availableForDarkSeeds == SeasonType::NONE &&
           employee.qualityLevel != EmployeeData::QUALITY_LEGENDARY_PLUS;
}

// Only three card ranges exist, so LEGENDARY_PLUS shares the legendary cards. MayCome bars those
// not yet collected.
bool HasQuality(const EmployeeData& employee, int quality)
{
    return employee.qualityLevel == quality || (employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS &&
                                                quality == EmployeeData::QUALITY_LEGENDARY);
}

bool IsCandidate(const EmployeeData& employee, int chest)
{
    if (chest == Chest::BOTANIST)
        return employee.employeeCollected && employee.availableForDarkSeeds != SeasonType::NONE;
    // The town's level is raised as in CreateChest: a town of level 2 draws from employees with a
    // minLevel up to 4.
    if (employee.minLevel > std::max(Game().playerData->GetCityLevel(), Chest::MIN_LEVEL))
        return false;
    return employee.employeeCollected || (ChanceForNewEmployee(chest) > 0 && MayCome(employee));
}

/// Cards of one quality for one employee.
struct Stack
{
    EmployeeData* employee;
    int cards;
};

/// One try at filling a chest with cards.
struct Attempt
{
    std::vector<Stack> stacks;
    int newEmployees = 0;

    /// Somebody new takes a row more.
    int Rows() const { return static_cast<int>(stacks.size()) + newEmployees; }
};

/// Splits a chest's cards into stacks and finds an employee for each.
class CardRoll
{
public:
    // The candidate lists are built once and serve all tries, while Try writes its counts into the
    // chest itself.
    CardRoll(TreasureData& chest, int newEmployeeChance) : chest(chest), newEmployeeChance(newEmployeeChance)
    {
        for (int quality = 0; quality < 3; ++quality)
        {
            for (EmployeeData* employee : Game().employeeManager->employeeList)
                if (HasQuality(*employee, quality) && IsCandidate(*employee, chest.visualChest))
                    candidates[quality].push_back(employee);
            // Going upwards lets the substitute pass on: with neither rare nor legendary
            // candidates, rare takes the common list and legendary then takes it from rare. An
            // empty common list stays empty.
            if (candidates[quality].empty() && quality > 0) // the next lower quality gets the cards
                candidates[quality] = candidates[quality - 1];
        }
    }

    Attempt Try()
    {
        Attempt attempt;
        attempt.stacks.reserve(MOST_STACKS);
        // AddStack uses up the counts, so a try needs fresh ones. cardStacks is only read in the
        // loop and keeps its total.
        RollStacks();
        for (int left = chest.cardStacks; left > 0; --left)
            AddStack(attempt, left);
        return attempt;
    }

private:
    void RollStacks()
    {
        std::array<int, 3>& stacks = chest.cardQualityStacks;
        for (int quality = 0; quality < 3; ++quality)
        {
            // The ranges are in tenths, and the added 10 makes the maximum reachable: 40 to 60
            // rolls 40 to 69, which is 4 to 6 cards. A range of 0 to 4 rolls 0 to 13, and only 10
            // to 13 yield a card.
            chest.cards[quality] = Roll(chest.minCards[quality], chest.maxCards[quality] + 10) / 10;
            stacks[quality] = StacksFor(chest.visualChest, quality, chest.cards[quality]);
        }
        chest.cardStacks = std::accumulate(stacks.begin(), stacks.end(), 0);
        // Only a quality with two or more stacks gives one up, so none loses its cards altogether.
        // A total above six over three qualities means that one has at least three, so there is
        // something to cut.
        while (chest.cardStacks > MOST_STACKS)
            if (int& some = stacks[Roll(0, 3)]; some >= 2)
            {
                --some;
                --chest.cardStacks;
            }
    }

    void AddStack(Attempt& attempt, int stacksLeft)
    {
        const std::array<int, 3>& stacks = chest.cardQualityStacks;
        // A quality's chance follows its share of the stacks left. With {2, 1, 1}, picks 0 and 1
        // mean common, 2 rare and 3 legendary; a quality without stacks can't be picked.
        const int pick = Roll(0, stacksLeft);
        const int quality = pick < stacks[0] ? 0 : pick < stacks[0] + stacks[1] ? 1 : 2;
        const int cards = CardsForStack(quality);
        chest.cards[quality] -= cards;
        --chest.cardQualityStacks[quality];
        // The counts are lowered before this exit, so they still add up to stacksLeft in the next
        // round. The cards themselves are dropped.
        if (candidates[quality].empty())
            return;
        EmployeeData& employee = DrawEmployee(candidates[quality]);
        attempt.stacks.push_back({ &employee, cards * Chest::CHEAT_CARD_MULTIPLIER });
        // Counts stacks, not people: two stacks for the same newcomer add 2. Rows() can therefore
        // exceed the number of merged rows, but not fall short of it.
        attempt.newEmployees += !employee.employeeCollected;
    }

    // Takes a random part and leaves something for the other stacks; the last one gets the rest.
    // With 10 cards and three stacks, Roll(3, 8) takes 3 to 7.
    int CardsForStack(int quality) const
    {
        const int cards = chest.cards[quality], stacks = chest.cardQualityStacks[quality];
        if (stacks == 1)
            return cards;
        // Narrower limits keep these stacks more even: with 400 cards and six stacks, the first
        // takes 101 to 133.
        if (chest.visualChest == Chest::BOTANIST)
            return Roll(cards / 4 + 1, cards / (stacks >= 4 ? 3 : 2) + 1);
        return Roll(cards / 4 + 1, cards - cards / 4);
    }

    /// Employees who have little left to learn are drawn less often.
    EmployeeData& DrawEmployee(const std::vector<EmployeeData*>& list) const
    {
        int redraws = chest.visualChest < Chest::MYSTERY ? 3 : 4;
        while (true)
        {
            EmployeeData& employee = *list[Roll(0, static_cast<int>(list.size()))];
            // With a chance of 70, rolls of 0 to 69 accept the newcomer. A refusal doesn't use up
            // a redraw.
            if (!employee.employeeCollected && Roll(0, 100) >= newEmployeeChance)
                continue;
            // Starting from 3, somebody at the highest level is passed over twice and gets through
            // the third time, so a list of finished employees can't hold the loop.
            if (employee.level >= employee.GetMaxLevel() && --redraws > 0)
                continue;
            // Level 27 of 30 gives 7, so 7 chances in 15 of being passed over. The test on redraws
            // permits this once at most, and only while all 4 are left, which means kinds from
            // MYSTERY up.
            const int levelsAbove = employee.level - (employee.GetMaxLevel() - 10);
            if (employee.qualityLevel != EmployeeData::QUALITY_COMMON && levelsAbove > 0 && Roll(0, 15) < levelsAbove &&
                --redraws >= 3)
                continue;
            return employee;
        }
    }

    TreasureData& chest;
    const int newEmployeeChance;
    std::array<std::vector<EmployeeData*>, 3> candidates; // by quality
};

/// Tries until the cards fit the screen that shows them and every wish is met. Where a wish can't be met, the last try
/// that fits holds.
Attempt RollCards(TreasureData& chest, bool needsNewEmployee, bool needsRoomForExtra)
{
    // At 100, DrawEmployee refuses no newcomer.
    CardRoll roll(chest, needsNewEmployee ? 100 : ChanceForNewEmployee(chest.visualChest));
    Attempt kept = roll.Try();
    const auto isGood = [&] {
        return kept.Rows() <= (needsRoomForExtra ? MOST_ROWS_BESIDE_EXTRA : MOST_ROWS) &&
               (!needsNewEmployee || kept.newEmployees > 0);
    };
    // Once the kept try has seven rows or fewer, only another such try replaces it. While it is
    // wider, a later one replaces it if it is no wider.
    for (int tries = 1; tries < MOST_ATTEMPTS && !isGood(); ++tries)
        if (Attempt next = roll.Try(); next.Rows() <= std::max(MOST_ROWS, kept.Rows()))
            kept = std::move(next);
    return kept;
}

using Rewards = std::vector<Ref<EmployeeReward>>;

/// Everybody ends with one row of cards, and whoever is new with one row before it that says so.
Rewards MergeIntoRows(const std::vector<Stack>& stacks)
{
    Rewards rows;
    // Rows are found by employee and flag, so several stacks for one newcomer share one
    // announcement: stacks of 3 and 4 cards end as an announcement of amount 0 and a row of 7.
    const auto rowOf = [&](EmployeeData* employee, bool isNew) -> EmployeeReward& {
        for (EmployeeReward* row : rows)
            if (row->employeeData == employee && row->isNew == isNew)
                return *row;
        EmployeeReward& row = *rows.emplace_back(Make<EmployeeReward>());
        row.employeeData = employee;
        row.employeeDataUniqueID = employee->uniqueID;
        row.isNew = isNew;
        return row;
    };
    for (const Stack& stack : stacks)
    {
        // Asked for first, so that the announcement is created directly before the card row.
        if (!stack.employee->employeeCollected)
            rowOf(stack.employee, true);
        EmployeeReward& row = rowOf(stack.employee, false);
        row.remainingPayouts = row.ammount += stack.cards;
    }
    return rows;
}

// Qualities from legendary up weigh the same. Two rare cards are worth 40 and beat 25 common ones.
int Worth(const EmployeeReward& row)
{
    constexpr int WEIGHTS[] = { 1, 20, 400, 400, 400 }; // by quality
    return row.ammount * WEIGHTS[row.employeeData->qualityLevel];
}

/// The best comes last; somebody new is announced right before.
void PutBestLast(Rewards& rows)
{
    if (rows.empty())
        return;
    const EmployeeReward* best = rows.front();
    for (const EmployeeReward* row : rows)
        if (Worth(*row) >= Worth(*best))
            best = row;
    const auto rank = [&](const EmployeeReward* row) {
        return row == best ? 2 : row->employeeData == best->employeeData ? 1 : 0;
    };
    // A stable sort leaves the other rows in order, so their announcements stay directly before
    // their cards.
    std::ranges::stable_sort(rows, {}, rank);
}

// Needs town level 11, a stock below 30, a kind up to ULTRA and a roll of 0 to 19 out of 100.
// ULTRA then gives 5, MEGA 3 or 4, PLATINUM and GOLDEN 2 or 3, and the lower kinds 1 or 2.
int RollUnicornFood(int chest)
{
    const PlayerData& player = *Game().playerData;
    if (player.GetCityLevel() < 11 || player.unicornFood > 29 || Roll(0, 100) > 19 || chest > Chest::ULTRA)
        return 0;
    if (chest == Chest::ULTRA)
        return 5;
    return Roll(1, 3) + (chest == Chest::MEGA ? 2 : chest == Chest::PLATINUM || chest == Chest::GOLDEN ? 1 : 0);
}

/// Season currency, VIP points or unicorn food.
void RollExtra(TreasureData& chest, bool hasSeasonCurrency)
{
    // Cleared before the check for room, so that nothing of an earlier roll remains when there is
    // none.
    chest.seasonCurrency = chest.vipPoints = chest.unicornFood = 0;
    if (chest.employeeRewards.size() > MOST_ROWS_BESIDE_EXTRA)
        return;
    if (hasSeasonCurrency)
    {
        const auto& [least, most] = TreasureData::TREASURE_SEASON_CURRENCY_LIST[chest.visualChest - 1];
        chest.seasonCurrency = Roll(least, most);
        // PostInit enlarges the chest's own ranges, but this list is fixed, so the factor is
        // applied to the result. It is cut to whole numbers: 11 becomes 13.
        if (chest.isXXL && chest.visualChest <= Chest::ULTRA)
            chest.seasonCurrency = static_cast<int>(chest.seasonCurrency * Chest::XXL_FACTOR);
    }
    else if (chest.visualChest == Chest::VIP)
        chest.vipPoints = Roll(TreasureData::MIN_VIP_POINTS, TreasureData::MAX_VIP_POINTS);
    else
        chest.unicornFood = RollUnicornFood(chest.visualChest);
}
}

// The reason has no influence on the roll. A chest is rolled again only after its cardStacks has
// been set back to 0.
void TreasureData::LetsRoll(ReRollReason)
{
    if (cardStacks > 0)
        return;
    EmployeeManager& employees = *Game().employeeManager;
    // Must come before notCollectedCount is read below.
    employees.UpdateNotCollectedCount();
    const bool needsNewEmployee = (visualChest == ULTRA || visualChest == SEASONAL) && employees.notCollectedCount > 0;
    const bool hasSeasonCurrency =
        Game().playerData->currentSeasonType != SeasonType::NONE && (visualChest < MYSTERY || visualChest == BOTANIST);
    gold = Roll(minGold, maxGold) * CHEAT_GOLD_MULTIPLIER;

    employeeRewards = MergeIntoRows(RollCards(*this, needsNewEmployee, hasSeasonCurrency || visualChest == VIP).stacks);
    cardStacks = std::max(cardStacks, 1); // a chest with nothing but gold is rolled, too
    PutBestLast(employeeRewards);
    // Has to follow the merging, because it counts the finished rows to see whether there is room.
    RollExtra(*this, hasSeasonCurrency);
}

ReRollReason TreasureData::CheckNeedReroll() const
{
    // The practice chest, of level 0, has no ranges to roll from.
    if (HasBegunPaying() || level == 0)
        return ReRollReason::NONE;
    const PlayerData& player = *Game().playerData;
    EmployeeManager& employees = *Game().employeeManager;
    // The newcomer in the chest may have been collected since the roll. This check precedes the
    // level limit below, so it applies to towns of any level.
    if (visualChest == ULTRA)
    {
        employees.UpdateNotCollectedCount();
        const bool hasNewEmployee = std::ranges::any_of(employeeRewards, [](const EmployeeReward* row) {
            return row->employeeData && !row->employeeData->employeeCollected;
        });
        if (employees.notCollectedCount > 0 && !hasNewEmployee)
            return ReRollReason::NO_EMPLOYEE;
    }
    if (player.GetCityLevel() < (player.IsFlowerSeason() ? 16 : 12))
        return ReRollReason::NONE;
    // Outside a season, leftover currency calls for a new roll; during one, its absence does, for
    // kinds up to ULTRA.
    if (player.currentSeasonType == SeasonType::NONE)
        return seasonCurrency > 0 ? ReRollReason::SEASON_CURRENCY : ReRollReason::NONE;
    const bool lacksCurrency = visualChest <= ULTRA && seasonCurrency == 0 && !blockSeasonCurrency;
    return lacksCurrency ? ReRollReason::NO_SEASON_CURRENCY : ReRollReason::NONE;
}

// Amounts are set to 0 as they are paid, so a second call adds no gold or cards, though it counts
// another opened chest. Gold at 0 also makes HasBegunPaying true for a rolled chest, which keeps
// CheckNeedReroll from asking for a new roll.
void TreasureData::GainRewards()
{
    PlayerData& player = *Game().playerData;
    player.IncreaseChestOpened();
    player.AddGold(std::exchange(gold, 0));
    for (EmployeeReward* row : employeeRewards)
        if (row->employeeData)
            row->employeeData->AddCollected(std::exchange(row->remainingPayouts, 0));
}

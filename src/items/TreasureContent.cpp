#include "items/TreasureData.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"

#include <algorithm>
#include <numeric>

namespace
{
// Chests by their look.
constexpr int GOLD_CHEST = 4, PLATINUM_CHEST = 5, MEGA_CHEST = 6, ULTRA_CHEST = 7, MYSTERY_CHEST = 8,
              SEASONAL_CHEST = 9, BOTANIST_CHEST = 10, VIP_CHEST = 11;

constexpr int MOST_STACKS = 6;
constexpr int MOST_ROWS = 7, MOST_ROWS_BESIDE_EXTRA = 6;
constexpr int MOST_ATTEMPTS = 100;

int Roll(int lower, int upper)
{
    return Game().random.Range(lower, upper);
}

/// Percent for a card of somebody the player doesn't have yet.
int ChanceForNewEmployee(int chest)
{
    switch (chest)
    {
    case MYSTERY_CHEST:
    case BOTANIST_CHEST:
        return 0;
    case MEGA_CHEST:
        return 70;
    case PLATINUM_CHEST:
        return 50;
    default:
        return 25;
    }
}

int StacksFor(int chest, int quality, int cards)
{
    if (cards < 1)
        return 0;
    if (quality == EmployeeData::QUALITY_COMMON)
    {
        if (chest == BOTANIST_CHEST)
            return MOST_STACKS;
        return cards >= 50 ? Roll(2, 4) : cards >= 10 ? Roll(1, 4) : cards >= 4 ? Roll(1, 3) : 1;
    }
    const int enoughForTwo = quality == EmployeeData::QUALITY_RARE ? 3 : 2;
    return cards >= 10 ? Roll(1, 4) : cards >= enoughForTwo ? Roll(1, 3) : 1;
}

bool MayCome(const EmployeeData& employee)
{
    return employee.availableForSeasonCurrency == Season::NONE && employee.availableForDarkSeeds == SeasonType::NONE &&
           employee.qualityLevel != EmployeeData::QUALITY_LEGENDARY_PLUS;
}

bool HasQuality(const EmployeeData& employee, int quality)
{
    return employee.qualityLevel == quality || (employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS &&
                                                quality == EmployeeData::QUALITY_LEGENDARY);
}

/// One try at filling a chest with cards.
class CardRoll
{
public:
    CardRoll(TreasureData& chest, int newEmployeeChance, int mostRows, bool keepsToRoom)
        : chest(chest), newEmployeeChance(newEmployeeChance), mostRows(mostRows), keepsToRoom(keepsToRoom)
    {
    }

    int newEmployees = 0;

    /// False when the rows don't fit on the screen that shows them.
    bool Run()
    {
        chest.employeeRewards.clear();
        RollStacks();
        for (int left = chest.cardStacks; left > 0; --left)
        {
            AddStack(left);
            if (chest.cardStacks + newEmployees > mostRows)
                return false;
        }
        return true;
    }

private:
    void RollStacks()
    {
        std::array<int, 3>& stacks = chest.cardQualityStacks;
        for (int quality = 0; quality < 3; ++quality)
        {
            chest.cards[quality] = Roll(chest.minCards[quality], chest.maxCards[quality] + 10) / 10;
            stacks[quality] = StacksFor(chest.visualChest, quality, chest.cards[quality]);
        }
        chest.cardStacks = std::accumulate(stacks.begin(), stacks.end(), 0);
        while (chest.cardStacks > MOST_STACKS)
            if (int& some = stacks[Roll(0, 3)]; some >= 2)
            {
                --some;
                --chest.cardStacks;
            }
    }

    void AddStack(int stacksLeft)
    {
        const std::array<int, 3>& stacks = chest.cardQualityStacks;
        const int pick = Roll(0, stacksLeft);
        const int quality = pick < stacks[0] ? 0 : pick < stacks[0] + stacks[1] ? 1 : 2;
        const int cards = CardsForStack(quality);
        chest.cards[quality] -= cards;
        --chest.cardQualityStacks[quality];

        EmployeeData* employee = DrawEmployee(quality);
        if (!employee)
            return;
        if (!employee->employeeCollected)
        {
            AddRow(employee, 0, true);
            ++newEmployees;
        }
        AddRow(employee, cards * TreasureData::CHEAT_CARD_MULTIPLIER, false);
    }

    int CardsForStack(int quality) const
    {
        const int cards = chest.cards[quality], stacks = chest.cardQualityStacks[quality];
        if (stacks == 1)
            return cards;
        if (chest.visualChest == BOTANIST_CHEST)
            return Roll(cards / 4 + 1, cards / (stacks >= 4 ? 3 : 2) + 1);
        return Roll(cards / 4 + 1, cards - cards / 4);
    }

    void AddRow(EmployeeData* employee, int cards, bool isNew)
    {
        auto row = Make<EmployeeReward>();
        row->employeeData = employee;
        row->employeeDataUniqueID = employee->uniqueID;
        row->ammount = row->remainingPayouts = cards;
        row->isNew = isNew;
        chest.employeeRewards.push_back(row);
    }

    /// Where the town has nobody of that quality, the next lower one gets the cards.
    std::vector<EmployeeData*> FindCandidates(int quality) const
    {
        const int cityLevel = std::max(Game().playerData->GetCityLevel(), 4);
        std::vector<EmployeeData*> candidates;
        for (; candidates.empty() && quality >= 0; --quality)
            for (EmployeeData* employee : Game().employeeManager->employeeList)
                if (HasQuality(*employee, quality) && IsInPool(*employee, cityLevel))
                    candidates.push_back(employee);
        return candidates;
    }

    bool IsInPool(const EmployeeData& employee, int cityLevel) const
    {
        if (chest.visualChest == BOTANIST_CHEST)
            return employee.employeeCollected && employee.availableForDarkSeeds != SeasonType::NONE;
        return employee.minLevel <= cityLevel &&
               (employee.employeeCollected || (newEmployeeChance > 0 && MayCome(employee) && HasRoomForNew()));
    }

    bool HasRoomForNew() const { return !keepsToRoom || chest.cardStacks + newEmployees < mostRows; }

    /// Employees who have little left to learn are drawn less often.
    EmployeeData* DrawEmployee(int quality) const
    {
        const std::vector<EmployeeData*> candidates = FindCandidates(quality);
        int redraws = chest.visualChest < MYSTERY_CHEST ? 3 : 4;
        while (!candidates.empty())
        {
            EmployeeData* employee = candidates[Roll(0, static_cast<int>(candidates.size()))];
            if (!employee->employeeCollected && Roll(0, 100) >= newEmployeeChance)
                continue;
            if (employee->level >= employee->GetMaxLevel() && --redraws > 0)
                continue;
            const int levelsAbove = employee->level - (employee->GetMaxLevel() - 10);
            if (employee->qualityLevel != EmployeeData::QUALITY_COMMON && levelsAbove > 0 &&
                Roll(0, 15) < levelsAbove && --redraws >= 3)
                continue;
            return employee;
        }
        return nullptr;
    }

    TreasureData& chest;
    const int newEmployeeChance;
    const int mostRows;
    const bool keepsToRoom; // nobody new comes once the rows are full
};

using Rewards = std::vector<Ref<EmployeeReward>>;

/// Everybody ends with one row of cards, and whoever is new with one row before it that says so.
void MergeRows(Rewards& rows)
{
    for (size_t i = 0; i < rows.size(); ++i)
    {
        const Ref<EmployeeReward> row = rows[i];
        const bool takesCards = !row->isNew;
        const auto sameKind = [&](const Ref<EmployeeReward>& other) {
            if (other->employeeData != row->employeeData || other->isNew == takesCards)
                return false;
            row->ammount += other->ammount;
            row->remainingPayouts += other->remainingPayouts;
            return true;
        };
        rows.erase(std::remove_if(rows.begin() + i + 1, rows.end(), sameKind), rows.end());
    }
}

int Worth(const EmployeeReward& row)
{
    static constexpr int weights[] = { 1, 20, 400, 400, 400 }; // by quality
    return row.ammount * weights[row.employeeData->qualityLevel];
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
    std::ranges::stable_sort(rows, {}, rank);
}

int RollUnicornFood(int chest)
{
    const PlayerData& player = *Game().playerData;
    if (player.GetCityLevel() < 11 || player.unicornFood > 29 || Roll(0, 100) > 19 || chest > ULTRA_CHEST)
        return 0;
    if (chest == ULTRA_CHEST)
        return 5;
    return Roll(1, 3) + (chest == MEGA_CHEST ? 2 : chest == PLATINUM_CHEST || chest == GOLD_CHEST ? 1 : 0);
}

/// Season currency, VIP points or unicorn food.
void RollExtra(TreasureData& chest, bool hasSeasonCurrency)
{
    chest.seasonCurrency = chest.vipPoints = chest.unicornFood = 0;
    if (chest.employeeRewards.size() > MOST_ROWS_BESIDE_EXTRA)
        return;
    if (hasSeasonCurrency)
    {
        const auto& [least, most] = TreasureData::TREASURE_SEASON_CURRENCY_LIST[chest.visualChest - 1];
        chest.seasonCurrency = Roll(least, most);
        if (chest.isXXL && chest.visualChest <= ULTRA_CHEST)
            chest.seasonCurrency = static_cast<int>(chest.seasonCurrency * 1.25f);
    }
    else if (chest.visualChest == VIP_CHEST)
        chest.vipPoints = Roll(TreasureData::MIN_VIP_POINTS, TreasureData::MAX_VIP_POINTS);
    else
        chest.unicornFood = RollUnicornFood(chest.visualChest);
}
}

void TreasureData::LetsRoll(ReRollReason)
{
    if (cardStacks > 0)
        return;
    EmployeeManager& employees = *Game().employeeManager;
    employees.UpdateNotCollectedCount();
    const bool needsNewEmployee =
        (visualChest == ULTRA_CHEST || visualChest == SEASONAL_CHEST) && employees.notCollectedCount > 0;
    const bool hasSeasonCurrency = Game().playerData->currentSeasonType != SeasonType::NONE &&
                                   (visualChest < MYSTERY_CHEST || visualChest == BOTANIST_CHEST);
    gold = Roll(minGold, maxGold) * CHEAT_GOLD_MULTIPLIER;

    // A young town has so few employees that most tries bring too many new ones; later tries keep to the room.
    const int chance = needsNewEmployee ? 100 : ChanceForNewEmployee(visualChest);
    const int mostRows = hasSeasonCurrency ? MOST_ROWS_BESIDE_EXTRA : MOST_ROWS;
    bool isDone = false;
    for (int attempt = 0; attempt < MOST_ATTEMPTS && !isDone; ++attempt)
    {
        CardRoll roll(*this, chance, mostRows, attempt >= MOST_ATTEMPTS / 2);
        isDone = roll.Run() && (!needsNewEmployee || roll.newEmployees > 0);
    }
    MergeRows(employeeRewards);
    PutBestLast(employeeRewards);
    RollExtra(*this, hasSeasonCurrency);
}

ReRollReason TreasureData::CheckNeedReroll() const
{
    const PlayerData& player = *Game().playerData;
    EmployeeManager& employees = *Game().employeeManager;
    if (visualChest == ULTRA_CHEST)
    {
        employees.UpdateNotCollectedCount();
        const bool hasNewEmployee = std::ranges::any_of(employeeRewards, [](const EmployeeReward* row) {
            return row->employeeData && !row->employeeData->employeeCollected;
        });
        if (employees.notCollectedCount > 0 && !hasNewEmployee)
            return ReRollReason::NO_EMPLOYEE;
    }
    const bool isFlowerSeason = player.IsSpringSeason() || player.IsSummerSeason();
    if (player.GetCityLevel() < (isFlowerSeason ? 16 : 12))
        return ReRollReason::NONE;
    if (player.currentSeasonType == SeasonType::NONE)
        return seasonCurrency > 0 ? ReRollReason::SEASON_CURRENCY : ReRollReason::NONE;
    const bool lacksCurrency = visualChest <= ULTRA_CHEST && seasonCurrency == 0 && !blockSeasonCurrency;
    return lacksCurrency ? ReRollReason::NO_SEASON_CURRENCY : ReRollReason::NONE;
}

void TreasureData::GainRewards()
{
    PlayerData& player = *Game().playerData;
    player.IncreaseChestOpened();
    player.AddGold(gold);
    for (const EmployeeReward* row : employeeRewards)
        if (row->employeeData)
            row->employeeData->AddCollected(row->remainingPayouts);
    Game().employeeManager->ShowNotifyCount();
}

/*
 * Brings the achievement records up at the start and after a load, keeps the lookup tables and
 * bonus sums in step with them, and pays the reward when an achievement is collected. PostLoadGame
 * merges the saved lists into freshly filled ones, rebuilds the dictionaries, reads the statue's
 * level, and only then works out counts and bonuses. While the game runs, events lead to
 * CollectAchievement or to the shop methods, and UpdateAchievementRewards passes changed sums on
 * to heroes, player and quests.
 */
#include "quests/achievements/AchievementManager.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "heroes/HeroManager.h"
#include "quests/achievements/AchievementData.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr size_t BONUS_KINDS = static_cast<size_t>(AchievementReward::BONUS_MAX_VALUE);

/// The last one is won by all the others.
bool CountsForTheLast(const AchievementData& achievement)
{
    return achievement.achievementType != AchievementType::SPECIAL_DEMONIC_UNICORN;
}

enum class NewRecords
{
    LAST,
    AT_THEIR_PLACE
};

/// The list that was read becomes one of the catalogue's records, with the saved order and progress. What the catalogue
/// doesn't know is dropped.
template <class Record>
void Merge(std::vector<Ref<Record>>& list, void (*fill)(std::vector<Ref<Record>>&), NewRecords newRecords)
{
    // If the catalogue lists 1, 2, 3 and the save holds 3, 1, 9, the first loop gives 3, 1 and
    // drops 9. With LAST the missing 2 goes to the end (3, 1, 2), with AT_THEIR_PLACE to its
    // catalogue index 1 (3, 2, 1).
    std::vector<Ref<Record>> catalogue;
    fill(catalogue);
    for (const Ref<Record>& saved : std::exchange(list, {}))
    {
        const auto fresh = std::ranges::find(catalogue, saved->uniqueID, [](const auto& r) { return r->uniqueID; });
        // The flag marks catalogue records already taken: a second saved entry with the same ID is
        // dropped, and the loop below can tell which records are still missing.
        if (fresh == catalogue.end() || std::exchange((*fresh)->tmpCheckAvailable, true))
            continue;
        (*fresh)->TakeProgress(*saved);
        list.push_back(*fresh);
    }
    // When index i is reached, the records before it are in the list already, taken or just
    // inserted, so begin() + i is a valid place. This depends on going through the catalogue from
    // the front.
    for (size_t i = 0; i < catalogue.size(); ++i)
        if (!catalogue[i]->tmpCheckAvailable)
            list.insert(newRecords == NewRecords::LAST ? list.end() : list.begin() + i, catalogue[i]);
}
}

AchievementManager::AchievementManager() = default;
AchievementManager::~AchievementManager() = default;

void AchievementManager::VisitFields(FieldVisitor& visit)
{
    visit("achievementList", achievementList);
    visit("honorPointsShopList", honorPointsShopList);
    visit("questStartTimeTick", questStartTimeTick);
    visit("goldInQuest", goldInQuest);
    visit("statueSelected", statueSelected);
    visit("statueSelectionHighlight", statueSelectionHighlight);
    visit("rewardTypeBonus", rewardTypeBonus);
    visit("storedHonorPoints", storedHonorPoints);
    visit("microHonorPoints", microHonorPoints);
    visit("donationsCompleted", donationsCompleted);
    visit("currentDonationGold", currentDonationGold);
    visit("currentDonationMaxGold", currentDonationMaxGold);
    visit("lastStatueOffer", lastStatueOffer);
    visit("statueOfferTimeTick", statueOfferTimeTick);
    visit("statueOfferRunning", statueOfferRunning);
    visit("honorPointsUnicornEnergy", honorPointsUnicornEnergy);
    visit("honorPointsChestsXXL", honorPointsChestsXXL);
    visit("honorPointsDoubleProduction", honorPointsDoubleProduction);
    visit("honorPointsGoldenCastle", honorPointsGoldenCastle);
    visit("honorPointsUnicornStatue", honorPointsUnicornStatue);
    visit("honorPointsJunkProtection", honorPointsJunkProtection);
}

// ---- Life

void AchievementManager::InitAchievementManager()
{
    SetDataStructure();
    FillAchievementList(achievementList);
    FillHonorPointsShopList(honorPointsShopList);
    CopyToAchievementDict();
    GameEventManager::instance->Register(this);
}

void AchievementManager::SetDataStructure()
{
    constexpr int HIGHEST_BONUS = 1'000'000; // heroes ask for theirs before a load has added them up anew
    rewardTypeBonus.resize(BONUS_KINDS);
    for (int& bonus : rewardTypeBonus)
        bonus = std::clamp(bonus, 0, HIGHEST_BONUS);
    // The three lists run parallel by statue, so a saved one that is too short makes all of them
    // start again from zero.
    const bool startsAnew = std::ssize(donationsCompleted) < MAX_STATUE_LEVEL;
    for (std::vector<int>* list : { &donationsCompleted, &currentDonationGold, &currentDonationMaxGold })
    {
        if (startsAnew)
            list->clear();
        list->resize(MAX_STATUE_LEVEL);
    }
    for (size_t card = 0; card < std::size(DONATION_BASE_VALUE); ++card)
    {
        int& goal = currentDonationMaxGold[card];
        // A goal of 0, as after a fresh start, rises to the card's base value, 10'000 for card 0.
        // The goal must be settled before the gold, which is held to goal - 1 so that no donation
        // is complete before AddGold runs.
        goal = std::clamp(goal, DONATION_BASE_VALUE[card], MAX_DONATION_GOAL);
        currentDonationGold[card] = std::clamp(currentDonationGold[card], 0, goal - 1);
    }

    constexpr int MOST_STORED = 100'000'000, MOST_UNICORN_ENERGY = 6;
    statueSelected = std::clamp(statueSelected, 1, MAX_STATUE_LEVEL);
    statueSelectionHighlight = std::clamp(statueSelectionHighlight, 0, MAX_STATUE_LEVEL - 1);
    lastStatueOffer = std::clamp(lastStatueOffer, 0, MAX_STATUE_LEVEL - 1);
    storedHonorPoints = std::clamp(storedHonorPoints, 0, MOST_STORED);
    microHonorPoints = std::clamp(microHonorPoints, 0, 999);
    honorPointsUnicornEnergy = std::clamp(honorPointsUnicornEnergy, 0, MOST_UNICORN_ENERGY);
    questStartTimeTick = std::max<int64_t>(questStartTimeTick, 0);
    statueOfferTimeTick = std::max<int64_t>(statueOfferTimeTick, 0);
}

// The dictionaries hold plain pointers to the records in achievementList, so this has to run again
// whenever the list is filled or replaced. Counting starts from zero, which lets repeated calls
// give the same result.
void AchievementManager::CopyToAchievementDict()
{
    achievementByIDDict.clear();
    achievementByTypeDict.clear();
    achievementsCollected = 0;
    for (AchievementData* achievement : achievementList)
    {
        achievementByIDDict[achievement->uniqueID] = achievement;
        achievementByTypeDict[achievement->achievementType].push_back(achievement);
        achievementsCollected += achievement->collected && CountsForTheLast(*achievement);
    }
    for (AchievementData* last : achievementByTypeDict[AchievementType::SPECIAL_DEMONIC_UNICORN])
        last->amount = achievementsCollected;
}

void AchievementManager::PostLoadGame()
{
    Merge(achievementList, FillAchievementList, NewRecords::LAST);
    Merge(honorPointsShopList, FillHonorPointsShopList, NewRecords::AT_THEIR_PLACE);
    CopyToAchievementDict();
    const BuildingData* statue = FindStatue();
    // The level isn't saved but read from the building, and it has to be known before the updates
    // below, because counting is off at 0.
    statueLevel = statue ? std::min(statue->level, MAX_STATUE_LEVEL) : 0;
    if (statue) // the game may have been closed while the player admired it
        Game().tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1);

    UpdateLevelStatus();
    UpdateSpecialCatsAchievementResult();
    UpdateSpecialFemaleAchievementResult();
    UpdateAchievementRewards();
    GameEventManager::instance->Register(this);
}

void AchievementManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
}

void AchievementManager::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_COMPLETE_ACHIEVEMENT:
        if (AchievementData* achievement = event.Payload<AchievementData>())
            CollectAchievement(*achievement);
        break;
    case GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM:
        if (HonorPointsShopItem* item = event.Payload<HonorPointsShopItem>())
            BuyShopItem(*item);
        break;
    case GAME_EVENT_TOGGLE_HONOR_POINT_SHOP_ITEM:
        if (HonorPointsShopItem* item = event.Payload<HonorPointsShopItem>())
            ToggleShopItem(*item);
        break;
    case GAME_EVENT_BUY_HONOR_POINT_SHOP_EMPLOYEE_CONFIRM:
        if (const EmployeeData* employee = event.Payload<EmployeeData>())
            MarkEmployeeBought(*employee);
        break;
    default:
        break;
    }
}

// ---- Rewards

void AchievementManager::CollectAchievement(AchievementData& achievement)
{
    // Sets the flag and tests its old value in one step, so a second event for the same
    // achievement pays nothing. It must be set before UpdateAchievementRewards, which leaves out
    // uncollected records.
    if (std::exchange(achievement.collected, true))
        return;
    // Adds 0 for the last achievement, so collecting that one doesn't raise the count it is
    // measured by.
    achievementsCollected += CountsForTheLast(achievement);
    SetValue(AchievementType::SPECIAL_DEMONIC_UNICORN, achievementsCollected);
    AddHonorPoints(achievement.honorPoints);
    PlaySFX(SFX::TREASURE_BIG);
    UpdateAchievementRewards();
    // Diamonds are paid out once, here, under the guard at the top; a load only adds up the sums
    // and pays nothing.
    if (achievement.rewardType == AchievementReward::BONUS_DIAMONDS)
        Game().playerData->AddDiamonds(achievement.rewardAmount, false);
}

void AchievementManager::UpdateAchievementRewards()
{
    // Built from zero out of the whole list, so another call adds nothing twice: two collected
    // rewards of 5 and 10 of one kind give 15 each time.
    std::vector<int> sums(BONUS_KINDS);
    for (const AchievementData* achievement : achievementList)
        if (achievement->achieved && achievement->collected)
            sums[static_cast<size_t>(achievement->rewardType)] += achievement->rewardAmount;
    // Chests restart their clocks when they are told, which a mere load must not make them do.
    if (std::exchange(rewardTypeBonus, sums) == sums)
        return;

    GameManager& game = Game();
    game.heroManager->UpdateHeroMovementSpeed();
    game.playerData->UpdateEffectOnTreasureDuration();
    game.questManager->UpdateEffectOnTreasureDuration();
    game.playerData->UpdateSendUnicornMax();
}

// Returns 0 for an index past the table, which is also the answer while the table is empty, before
// SetDataStructure has sized it.
int AchievementManager::GetAchievementReward(AchievementReward kind) const
{
    const auto index = static_cast<size_t>(kind);
    return index < rewardTypeBonus.size() ? rewardTypeBonus[index] : 0;
}

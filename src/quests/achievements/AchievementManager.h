#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "quests/achievements/AchievementTypes.h"

#include <cstdint>
#include <map>
#include <vector>

class AchievementData;
class BuildingData;
class EmployeeData;
class HonorPointsShopItem;
class QuestData;

/// Achievements, the statue and honor points: it counts what the town achieves as soon as a statue stands, and keeps
/// the sum of the bonuses won by it.
class AchievementManager : public Object, public GameEventReceiver
{
public:
    static constexpr int MAX_STATUE_LEVEL = 5;
    static constexpr int DONATION_BASE_VALUE[] = { 10'000, 20'000, 30'000, 40'000 }; // the last statue takes none
    static constexpr int MAX_DONATION_GOAL = 400'000;
    static constexpr int HONOR_PER_DONATION = 1;
    static constexpr int HONOR_PER_DONATION_COMPLETE = 10;
    static constexpr int HONOR_PER_RANK_ONE_PLUS_DAILY = 10;

    AchievementManager();
    ~AchievementManager() override;

    // --- Saved, in this order ---

    std::vector<Ref<AchievementData>> achievementList;
    std::vector<Ref<HonorPointsShopItem>> honorPointsShopList;
    int64_t questStartTimeTick = 0;
    int goldInQuest = 0;
    int statueSelected = 1;
    int statueSelectionHighlight = 0;
    std::vector<int> rewardTypeBonus; // by AchievementReward
    int storedHonorPoints = 0;        // wait until the statue's menu is open
    int microHonorPoints = 0;
    std::vector<int> donationsCompleted, currentDonationGold, currentDonationMaxGold; // by statue
    int lastStatueOffer = 0;
    int64_t statueOfferTimeTick = 0;
    bool statueOfferRunning = false;
    int honorPointsUnicornEnergy = 0;
    bool honorPointsChestsXXL = false;
    bool honorPointsDoubleProduction = false;
    bool honorPointsGoldenCastle = false;
    bool honorPointsUnicornStatue = false;
    bool honorPointsJunkProtection = false;

    // --- Not saved ---

    int statueLevel = 0; // 0: no statue stands
    int achievementsCollected = 0;
    std::map<int, AchievementData*> achievementByIDDict;
    std::map<AchievementType, std::vector<AchievementData*>> achievementByTypeDict;

    void VisitFields(FieldVisitor& visit);

    void InitAchievementManager();
    /// Gives the lists of numbers their length, and puts right what a file may have brought.
    void SetDataStructure();
    void PrepareSaveGame() {}
    void PostLoadGame();
    void Dispose();
    void Update(float seconds);
    void OnEventReceived(const GameEvent& event) override;
    bool IsEnabled() const { return statueLevel > 0; }

    // --- What there is: AchievementCatalogue.cpp ---

    static void FillAchievementList(std::vector<Ref<AchievementData>>& list);
    static void FillHonorPointsShopList(std::vector<Ref<HonorPointsShopItem>>& list);

    // --- Counting, which waits for the statue: AchievementCounting.cpp ---

    void AddValue(AchievementType type, int value);
    /// The amount only rises.
    void SetValue(AchievementType type, int value);
    /// So many of an inventory item (its number) were sold.
    void TriggerSellAchievement(int item, int count);
    /// Counts the levels of the whole town anew. Whoever raises one calls it.
    void UpdateLevelStatus();
    void UpdateSpecialFemaleAchievementResult();
    void UpdateSpecialCatsAchievementResult();
    void OnQuestStarted();
    void OnGoldEarned(int gold, bool shopGold);
    void OnQuestFinished(const QuestData& quest);

    // --- Rewards ---

    void CollectAchievement(AchievementData& achievement);
    void UpdateAchievementRewards();
    int GetAchievementReward(AchievementReward kind) const;

    // --- Honor points, which are the statue's XP, and their shop: HonorPoints.cpp ---

    /// Returns the whole points that were credited.
    int AddHonorPoints(int points);
    int GetHonorPoints() const;
    void RemoveHonorPoints(int points);
    void BuyShopItem(HonorPointsShopItem& item);
    void ToggleShopItem(HonorPointsShopItem& item);
    /// Its card has taken the price.
    void MarkEmployeeBought(const EmployeeData& employee);
    void UpdateHonorPointsShopItemEffect();

    // --- The statue: 1 to 5; donations go by card, 0 to 4: Statue.cpp ---

    void PlaceStatue();
    void LevelUpStatue();
    void SetStatueSelected(int statue);
    int GetStatueSelected() const { return statueSelected; }
    int GetStatueLevel() const { return statueLevel; }
    int GetStatueOpticalID(bool ignoreHonorStatue) const;
    /// Whether the card's statue is unlocked and one that takes donations.
    bool TakesDonations(int statue) const;
    int GetMaxGold(int statue) const;
    int GetCurrentGold(int statue) const;
    int GetDonationSize(int statue) const;
    int GetRPReward(int statue) const;
    void AddGold(int statue, int gold);
    bool HasStatueOffer() const { return statueOfferRunning; }
    void StopStatueOffer() { statueOfferRunning = false; }

private:
    static BuildingData* FindStatue();
    void CopyToAchievementDict();
    /// None while no statue stands.
    const std::vector<AchievementData*>& Counting(AchievementType type) const;
    void SetAmount(AchievementData& achievement, int amount);
    /// For what comes and goes: the amount follows it until it is achieved, and keeps the best from then on.
    void FollowCount(AchievementType type, int count);
};

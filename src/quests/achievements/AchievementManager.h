#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "quests/achievements/AchievementTypes.h"

#include <cstdint>
#include <vector>

class AchievementData;
class BuildingData;
class HonorPointsShopItem;
class QuestData;

/// Achievements, the statue and honor points: it will count what the town achieves as soon as a statue stands, and keep
/// the sum of the bonuses won by it.
class AchievementManager : public Object, public GameEventReceiver
{
public:
    static constexpr int MAX_STATUE_LEVEL = 5;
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

    void VisitFields(FieldVisitor& visit);

    void InitAchievementManager();
    void SetDataStructure();
    void PrepareSaveGame() {}
    void PostLoadGame();
    void Dispose();
    void Update(float seconds);
    void OnEventReceived(const GameEvent& event) override;
    bool IsEnabled() const { return statueLevel > 0; }

    // --- Counting ---

    void AddValue(AchievementType type, int value);
    void SetValue(AchievementType type, int value);
    void IncreateValueWithConditionalLevel(AchievementType type, int levelReached);
    /// So many of an inventory item (its number) were sold.
    void TriggerSellAchievement(int item, int count);
    void LevelUpBuilding(const BuildingData& building);
    void UpdateLevelStatus();
    void UpdateSpecialFemaleAchievementResult();
    void UpdateSpecialCatsAchievementResult();
    void OnQuestStarted();
    void OnGoldEarned(int gold, bool shopGold);
    void OnQuestFinished(const QuestData& quest);
    int GetAchievementReward(AchievementReward kind) const;

    // --- Honor points ---

    /// Returns the whole points that were credited.
    int AddHonorPoints(int points);
    int GetHonorPoints() const;
    void RemoveHonorPoints(int points);
    void UpdateHonorPointsShopItemEffect();

    // --- The statue: 1 to 5; donations go by card, 0 to 4 ---

    void PlaceStatue();
    void LevelUpStatue();
    void SetStatueSelected(int statue);
    int GetStatueSelected() const { return statueSelected; }
    int GetStatueLevel() const { return statueLevel; }
    int GetStatueOpticalID(bool ignoreHonorStatue) const;
    int GetMaxGold(int statue) const;
    int GetCurrentGold(int statue) const;
    int GetDonationSize(int statue) const;
    int GetRPReward(int statue) const;
    void AddGold(int statue, int gold);
    bool HasStatueOffer() const { return statueOfferRunning; }
    void StopStatueOffer() { statueOfferRunning = false; }
};

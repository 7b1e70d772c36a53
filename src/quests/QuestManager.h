#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "items/InventoryItem.h"
#include "quests/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class HeroData;
class InventoryItemData;
class PlayerData;
class QuestData;
class QuestTask;

/// One place on the ladder of the daily challenge.
struct DailyChallenge
{
    int dailyChallengeScore = 0;
    std::string dailyChallengeDisplayName, dailyChallengeUserID;
};

/// What that place wins.
struct DailyChallengePrices
{
    int dailyChallengeGoldReward = 0;
    int dailyChallengeChestReward = 0;
    int dailyChallengeBossLevelReward = 0;
    InventoryItem dailyChallengeBossKindReward = {};
};

/// The quests in play: it draws new ones, runs their clocks and counts every deed that is reported to it.
class QuestManager : public Object, public GameEventReceiver
{
public:
    static constexpr int QUESTS_SOLVED_MAX_HISTORY = 20;
    static constexpr int MAX_DAILY_CHALLENGES = 8;
    static constexpr float COLLECT_DELAY = 0.5f; // from the tap to the payout
    static constexpr float NEXT_QUEST_DELAY = 3.0f;
    static constexpr int QUEST_CHANGE_DURATION = 480; // minutes
    static constexpr int DAILY_CHALLENGE_MAX_RANK = 100;
    static constexpr int DAILY_CHALLENGE_MAX_TRYS = 3;
    static constexpr int DAILY_CHALLENGE_MIN_LEVEL = 10;
    static constexpr int SUPER_TRADER_CHALLENGE_MIN_LEVEL = 18;
    static constexpr int SUPER_TRADER_WINS_PER_PICK = 4;
    static constexpr float STOP_QUEST_TIME_MAX = 600.0f;
    static constexpr int DAILY_CHALLENGE_INTERVAL = 86400;
    static constexpr float SUPER_TRADER_CHALLENGE_COOLDOWN_TIME = 28800.0f;

    QuestManager();
    ~QuestManager() override;

    // --- Saved, in this order ---

    std::vector<Ref<QuestData>> slots; // in the order in which they came
    std::vector<int> questsSolvedRandomIDs;
    int questsSolvedIndex = 0;
    float delayedNextQuest = 0.0f;
    int lastSolvedUntimed = 0;
    int lastSolvedTimed = 0;
    int lastSolvedGold = 0;
    int lastSolvedNumber = 0;
    int totalQuestsSolved = 0;
    int dailyChallengeCurrentRank = 0; // 0 is the first place
    int dailyChallengeBestScore = 0;
    int dailyChallengeTryCount = 0;
    std::vector<int> dailyChallengePersonalBest;
    float stopQuestTime = 0.0f; // how much longer a paused game holds the clocks
    int superTraderChallengesSolved = 0;
    int superTraderMicroProgress = 0;
    int64_t superTraderChallengeTimeTick = 0;
    bool superTraderChallengeNotified = false;
    int superTraderLastResultValue = 0;
    int superTraderStartValue = 0;
    int dailyChallengeLeague = 0;
    int dailyChallengeHonorPointsCollected = 0;
    int dailyChallengeRewardDay = 0;
    float bonusTimeTicker = 0.0f;
    int lastRelatedWorkerQuestCount = 0;
    int64_t lastChangeQuestTimeTick = 0;

    // --- Not saved ---

    std::vector<DailyChallenge> dailyChallenges;
    std::vector<DailyChallengePrices> dailyChallengePrices;
    DailyChallengeRequestState dailyChallengeRequestState = DailyChallengeRequestState::NEED_UPDATE;
    int dailyChallengeGroup = 0;
    int bonusTime = 0;
    bool stopQuestTimeActive = false;

    void VisitFields(FieldVisitor& visit);

    void InitQuestManager();
    void Update(float seconds);
    void Dispose();
    void OnEventReceived(const GameEvent& event) override;

    // --- Saving and loading: QuestSaving.cpp ---

    void PrepareSaveGame();
    void CleanUpAfterPrepareJSON();
    void PostLoadGame();
    /// Texts are saved as they were shown; this reads them again in the language of this run.
    static void UpdateQuestLanguage(QuestData& quest);

    // --- What happened in town: each counts for the tasks that ask for it. QuestTriggers.cpp ---

    void TriggerQuestTriggerEvent(QuestTrigger trigger);
    void TriggerSellEvent(const HeroData& hero, const InventoryItemData& item, int price);
    void TriggerDefeatEvent(const HeroData& hero, const InventoryItemData& monster, int points);
    void TriggerFindLootEvent(const HeroData& hero, const InventoryItemData& loot, int points);
    void TriggerDefeatHPEvent(const HeroData& hero, const InventoryItemData& monster, int hitPoints);
    void TriggerProduceEvent(const InventoryItemData& item);
    void TriggerPutIntoDungeonEvent(const InventoryItemData& item);
    void TriggerInviteHeroesEvent(const HeroData& hero);
    void TriggerInviteGainXpEvent(int amount);
    void TriggerLeaveHappyEvent(const HeroData& hero);
    void TriggerLeavePoorEvent(const HeroData& hero);
    void TriggerConsumePotionsEvent(const HeroData& hero);
    void TriggerBreakWeaponEvent(const HeroData& hero);
    void TriggerDefeatTwiceEvent(const HeroData& hero);
    void TriggerFleeEvent(const HeroData& hero);

    // --- Which quest: the first one in the list of that kind and state, or null. QuestLookups.cpp ---

    int GetNumberOfQuests() const { return static_cast<int>(slots.size()); }
    QuestData* GetQuest(int index) const { return slots.at(index); }
    QuestData* GetFirstQuestRunning() const;
    QuestData* GetQuestReadyToCollect() const;
    /// Of the quests tab; the challenges have their own rules.
    QuestData* GetTimedQuestReadyToStart() const;
    QuestData* GetRegularQuest() const;
    QuestData* GetRegularQuestNotSolved() const;
    QuestData* GetRegularQuestRunning() const;
    QuestData* GetTimedQuestRunning() const;
    QuestData* GetDailyQuest() const;
    QuestData* GetDailyQuestRunning() const;
    QuestData* GetSuperTraderQuest() const;
    QuestData* GetSuperTraderQuestRunning() const;
    QuestData* GetTutorialQuestRunning() const;
    bool CheckOnTutorialQuestRunning() const;
    bool IsAnyTimerRunning() const;
    int GetQuestsRunning() const;
    bool IsInSlots(const QuestData& quest) const;
    bool CheckOnRandomNumberIDExists(int rollID) const;
    /// Among so many of the quests finished last.
    bool CheckOnRandomNumberIDPreviouslyUsed(int rollID, int range) const;

    // --- What the player and the tutorial do with quests ---

    void CreateRandomQuest();
    void CreateTutorialQuest(TutorialEvent event);
    void StartQuest(QuestData& quest);
    void ChangeQuest(QuestData& quest);
    void FinishQuest(QuestData& quest);
    void ActivateDelayedCollectReward(QuestData& quest, float seconds);
    void RemoveNextQuestDelay() { delayedNextQuest = 0.0f; }
    void AddBonusTime(int seconds);
    /// Until then a change costs diamonds.
    int GetSecondsToNextChangeQuest() const;
    void UpdateEffectOnTreasureDuration();

    // --- The daily challenge: challenges/DailyChallenge.cpp ---

    void CreateDailyChallenge();
    bool HasDailyTriesLeft() const { return dailyChallengeTryCount < DAILY_CHALLENGE_MAX_TRYS; }
    /// No try runs, one is left, and the day is still long enough for it.
    bool MayTryDailyChallenge() const;
    /// The ladder and its prizes, still without the player.
    void SetupDailyChallengeData(int kind, int day);
    /// Raises the player's row, the only one with a user id.
    void UpdateDailyChallengeResult(const std::string& userID, const std::string& name, int score);
    /// Also finds the player's place.
    void SortDailyChallengeResults();
    static int GetDailyChallengeBaseScore(int kind);
    /// Today's best result; a try that is running counts at once.
    int GetDailyChallengeScore() const;
    /// The league points that a day's best score is worth; below 0 when the league expects more.
    int GetDailyChallengePointsResult(const PlayerData& player, int score) const;
    /// The score that is worth the first league point.
    int GetScoreForImprovement(const PlayerData& player) const;
    // Of all the days with today's kind of challenge.
    int GetDailyChallengeTodaysPersonalBest() const;
    void UpdateDailyChallengeTodayPersonalBest(int score);
    /// The count of a try has reached the score of the place above.
    void ClimbDailyLadder(QuestTask& task);
    /// The clock of a try has run out.
    void RecordDailyChallengeScore(const QuestData& quest);
    void CheckEndOfDay(QuestData& quest);
    /// The player has tapped the collect button.
    void CollectDailyChallenge(QuestData& quest);
    void PayDailyChallenge();

    // For a chat host that brings a ladder of its own; none does so far.
    void RequestCurrentDailyChallenge() { dailyChallengeRequestState = DailyChallengeRequestState::UPDATE_REQUESTED; }
    void RequestLastDailyChallenge() { RequestCurrentDailyChallenge(); }
    void DailyChallengeUpdateDone() { dailyChallengeRequestState = DailyChallengeRequestState::READY; }
    void SetDailyChallengeGroup(int group, int league);

    // --- The super-trader challenge: challenges/SuperTraderChallenge.cpp ---

    void CreateSuperTraderChallenge();
    /// Until then a try costs diamonds.
    int GetSecondsToNextSuperTraderChallenge() const;
    int GetPriceOfSuperTraderChallenge() const;
    /// What one sale counts.
    int GetSuperTraderAmountValue(const QuestData& quest) const;
    /// Improvements for the next win; 0 stands for a free pick.
    int GetSuperTraderAward() const;
    /// The sign is -1 for a hero who counts against the task.
    void CountSuperTraderSale(QuestTask& task, int sign, int price);
    /// The clock of a try has run out.
    void RecordSuperTraderResult(const QuestData& quest);
    /// The player has tapped the collect button.
    void WinSuperTraderChallenge(QuestData& quest);

private:
    /// Puts it at the end of the slots and tells everybody.
    void AddQuest(Ref<QuestData> quest);
    void RunClocks(float seconds);
    void RunOutOfTime(QuestData& quest);
    void FinishDueQuests(float seconds);
    void SpawnNextQuest(float seconds);
    void Collect(QuestData& quest);
    void ChangeQuestForDiamonds(QuestData& quest);
    void MendAfterReading();
    /// Puts the player on it, and gives the task the score of the place above.
    void BuildLadder(QuestData& daily);
};

#pragma once

#include "engine/SavedFields.h"
#include "quests/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <cstdint>
#include <string>
#include <vector>

class HeroData;
class InventoryItemData;
class QuestData;
class TreasureData;

/// One thing to do in a quest: so many of these goods or deeds, by these heroes.
class QuestTask : public Object
{
public:
    static constexpr int HIGHEST_SCORE = 1'000'000'000; // of the daily challenge, which has no end

    Link<QuestData> questParent; // found again by questParentSlot after a load

    // --- Saved, in this order ---

    int questParentSlot = 0;
    bool isSolved = false;
    QuestTrigger questTrigger = QuestTrigger::NONE;
    TutorialPointer tutorialPointer = TutorialPointer::NONE;
    int ammount = 0;    // progress so far
    int maxAmmount = 0; // before the quest's difficulty is counted in
    std::string description;
    QuestItem questItem = QuestItem::NONE;
    QuestKind questKind = QuestKind::NONE;
    std::vector<QuestTarget> positiveTargetGroup; // heroes that count
    std::vector<QuestTarget> negativeTargetGroup; // heroes that count against the task

    void VisitFields(FieldVisitor& visit);

    /// What is asked at the quest's difficulty.
    int GetMaxAmmount() const;
    /// The text for the player, with the amount in it.
    std::string GetDescription() const;
    void AddProgress(int64_t amount);
    bool CheckTrigger(QuestTrigger trigger) const { return trigger == questTrigger; }

    // --- Who and what counts: QuestFilters.cpp ---

    static bool CheckTargetCondition(const HeroData& hero, QuestTarget target);
    /// 1, or -1 for a hero who counts against the task; 0: this hero doesn't count.
    int CheckCondition(const HeroData& hero) const;
    bool CheckItem(const InventoryItemData& item) const;
};

/// One quest with its tasks, its clock and what it pays.
class QuestData : public Object
{
public:
    QuestData();
    ~QuestData() override;

    // --- Saved, in this order ---

    std::vector<Ref<QuestTask>> tasks;
    int xpReward = 0;
    int goldReward = 0;
    std::vector<Ref<TreasureData>> treasureReward; // by difficulty; an entry may be empty
    bool isActive = false;                         // its tasks take progress
    bool isSolved = false;
    bool isFailed = false;   // its time ran out
    bool isFinished = false; // paid; it leaves the list
    bool isChanged = false;  // the player wanted another one
    int difficulty = 0;      // 0 to 2
    bool startAutoCollect = false;
    float autoCollectTimer = 0.0f;
    float lifeTime = 0.0f;
    bool hasTimeLimit = false;
    float timeLimitMax = 0.0f;
    float timeLeft = 0.0f;
    int randomRollID = -1; // the row of the quest catalogue
    int64_t dailyChallengeEndTime = 0;
    std::string headerString;
    QuestType questType = QuestType::TUTORIAL_MISSION;
    std::vector<int> honorPointsReward; // by difficulty, or empty; so are the next two
    std::vector<int> seasonCurrencyReward;
    std::vector<int> workerPointsReward;

    // --- Not saved ---

    bool lockedForProgress = false; // the simulated time away has used up its clock

    void VisitFields(FieldVisitor& visit);

    // --- What makes a quest of an empty record ---

    void CreateTutorialMission(const std::string& title);
    void CreateNormal(const std::string& title);
    void CreateWithTimeLimit(const std::string& title, float seconds);
    void CreateDailyChallenge(const std::string& title, float seconds);
    void CreateSuperTraderChallenge(float seconds);
    /// Puts the name of its kind before the title; super-trader challenges have a number in place of one.
    void SetHeader(const std::string& title);
    void AddTask(Ref<QuestTask> task);
    void DebugLog() const;

    // --- Tasks and state ---

    /// One of those that follow each other in the quests tab, with or without a clock.
    bool IsRegular() const { return questType == QuestType::NORMAL || questType == QuestType::WITH_TIME_LIMIT; }
    /// One of the two in the social tab.
    bool IsChallenge() const
    {
        return questType == QuestType::DAILY_CHALLENGE || questType == QuestType::SUPER_TRADER_CHALLENGE;
    }
    bool IsRunning() const { return isActive && !isSolved; }
    /// It is solved, or its day is over; and the player hasn't asked for the reward yet.
    bool HasReward() const;
    int GetNumberOfTasks() const { return static_cast<int>(tasks.size()); }
    QuestTask* GetTask(int index) const { return tasks.at(index); }
    QuestTask* GetFirstUnsolvedTask() const;
    bool HasQuestTrigger() const;
    void UpdateSolved();
    /// That task has made progress; the player hears of it when the whole quest is done.
    void UpdateSolved(QuestTask& task);
    void SetFailed();
    /// Back to before its start.
    void ResetQuest();
    void ClearProgress();
    /// Whole seconds until the day of a daily challenge is over; below 0 afterwards.
    int64_t GetSecondsToEndOfDay() const;

    // --- Worker requests: QuestFilters.cpp ---

    /// A worker request runs and has taken the people whom one of the tasks needs.
    bool IsRelatedToWorkerRequest() const;
    static bool IsRelatedToWorkerRequest(const QuestTask& task);

    // --- Rewards, for the chosen difficulty: QuestRewards.cpp ---

    int GetXpReward() const;
    int GetGoldReward() const { return goldReward; }
    /// Null when there is no chest.
    TreasureData* GetTreasureReward() const;
    int GetHonorPointsReward() const;
    int GetSeasonCurrencyReward() const;
    int GetWorkerPointsReward() const;
    /// Rolls the chests and decides the points that go with them.
    void SetTreasureReward(float overAverageScale, bool timedQuest);
    /// Gives it its worker points, if it is related to the running worker request.
    void SetWorkerPointsReward();
    void FinishQuestAndCheckReward();

private:
    void Init(QuestType type, const std::string& title, float seconds);
};

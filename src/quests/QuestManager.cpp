/*
 * Drives the life of a quest from its arrival in the slots to its payout and removal. Update runs
 * the clocks, pays out quests whose short collect delay is over, and then fills gaps in the slots.
 * Player actions arrive as events, which mostly just mark a quest and start that delay; a later
 * Update does the finishing. FinishQuest pays before it removes the quest, and records its roll so
 * that lookups can recognise recent ones.
 */
#include "quests/QuestManager.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "core/SoundManager.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "services/AnalyticsManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

namespace
{
constexpr int TIMED_QUEST_MIN_LEVEL = 5;
constexpr float DELAY_AFTER_SPAWN = 1.0f;
constexpr float FIRST_BONUS_SECOND = 1.0f, NEXT_BONUS_SECOND = 0.1f;

bool MayBeChanged(const QuestData& quest)
{
    return !quest.isSolved && !quest.isChanged;
}

// startAutoCollect is set by the first tap, so a second tap during the delay is turned away.
bool MayBeCollected(const QuestData& quest)
{
    return quest.isSolved && !quest.isFinished && !quest.startAutoCollect;
}

// Changed quests take this path as well, because they leave the slots the same way. A daily
// challenge needs no isSolved, since it can be collected without it.
bool IsBeingCollected(const QuestData& quest)
{
    const bool isOver = quest.isSolved || quest.isChanged || quest.questType == QuestType::DAILY_CHALLENGE;
    return isOver && !quest.isFinished && quest.startAutoCollect;
}
}

QuestManager::QuestManager() = default;
QuestManager::~QuestManager() = default;

void QuestManager::InitQuestManager()
{
    dailyChallengePersonalBest.assign(MAX_DAILY_CHALLENGES, 0);
    // The ring must have its full size before the first quest finishes, because FinishQuest writes
    // by index. -1 marks places not used yet.
    questsSolvedRandomIDs.assign(QUESTS_SOLVED_MAX_HISTORY, -1);
    GameEventManager::instance->Register(this);
}

void QuestManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
}

// ---- With time

void QuestManager::Update(float seconds)
{
    // A stamp from the future, left by a clock that was ahead, would hold its wait.
    for (int64_t* stamp : { &lastChangeQuestTimeTick, &superTraderChallengeTimeTick })
        *stamp = std::min(*stamp, GameManager::Now());
    for (QuestData* quest : slots)
        quest->lifeTime += seconds;
    RunClocks(seconds);
    FinishDueQuests(seconds);
    // Looked up only now, since FinishDueQuests may just have taken the daily quest out of the
    // slots.
    if (QuestData* daily = GetDailyQuest())
        CheckEndOfDay(*daily);
    if (Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
        SpawnNextQuest(seconds);
}

void QuestManager::RunClocks(float seconds)
{
    // A paused game holds the clocks only while stopQuestTime lasts; after that they run on
    // despite the pause. The allowance is used up only when a timer is running, and StartQuest
    // refills it for quests with a time limit.
    const bool paused = Game().IsPaused(), held = paused && stopQuestTime > 0.0f, anyRuns = IsAnyTimerRunning();
    stopQuestTimeActive = paused && anyRuns;
    if (stopQuestTimeActive)
        stopQuestTime -= seconds;
    if (held)
        return;

    // Bonus seconds are handed out one by one, at most one per call. After AddBonusTime(5) from
    // zero, the first comes after 1.0 second and the others 0.1 apart, so the last comes at about
    // 1.4.
    if (bonusTime > 0)
        bonusTimeTicker -= seconds;
    const bool bonusIsDue = bonusTime > 0 && bonusTimeTicker <= 0.0f;
    for (QuestData* quest : slots)
        if (quest->hasTimeLimit && quest->IsRunning())
        {
            // Each running quest with a time limit gets the same bonus second. It is added before
            // the check below, so it can still save a clock that would run out in this step.
            quest->timeLeft += (bonusIsDue ? 1.0f : 0.0f) - seconds;
            if (quest->timeLeft < 0.0f)
                RunOutOfTime(*quest);
        }
    if (!bonusIsDue)
        return;
    --bonusTime;
    // Added rather than set, so that the part of the step beyond the due moment counts towards the
    // next bonus second.
    bonusTimeTicker += NEXT_BONUS_SECOND;
    if (anyRuns)
        PlaySFX(SFX::KLICK_1);
}

void QuestManager::RunOutOfTime(QuestData& quest)
{
    quest.timeLeft = 0.0f;
    quest.SetFailed();
    SendEvent(GAME_EVENT_FAILED_TIMED_QUEST, &quest);
    if (quest.questType == QuestType::DAILY_CHALLENGE)
        RecordDailyChallengeScore(quest);
    else if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE)
        RecordSuperTraderResult(quest);
}

void QuestManager::AddBonusTime(int seconds)
{
    // Only an empty store starts the first wait; adding to one that is being paid out must not
    // hold it up.
    if (bonusTime == 0)
        bonusTimeTicker = FIRST_BONUS_SECOND;
    bonusTime += seconds;
}

void QuestManager::FinishDueQuests(float seconds)
{
    // A payout counts for other quests and changes the slots, so all are stepped first.
    std::vector<Ref<QuestData>> due;
    // The timer stands behind the && so that it runs only for quests being collected. The Ref in
    // the list keeps each quest alive while others are paid.
    for (QuestData* quest : slots)
        if (IsBeingCollected(*quest) && (quest->autoCollectTimer -= seconds) < 0.0f)
            due.push_back(quest);
    for (QuestData* quest : due)
    {
        FinishQuest(*quest);
        delayedNextQuest = NEXT_QUEST_DELAY;
    }
}

// ---- New quests

void QuestManager::SpawnNextQuest(float seconds)
{
    const int level = Game().playerData->cityLevel;
    const QuestData* daily = GetDailyQuest();
    if (daily && !daily->isChanged && level >= DAILY_CHALLENGE_MIN_LEVEL &&
        dailyChallengeRequestState == DailyChallengeRequestState::NEED_UPDATE)
        dailyChallengeRequestState = DailyChallengeRequestState::READY;

    const bool needsRegular = !GetRegularQuest(), needsDaily = !daily && level >= DAILY_CHALLENGE_MIN_LEVEL,
               needsSuperTrader = !GetSuperTraderQuest() && level >= SUPER_TRADER_CHALLENGE_MIN_LEVEL;
    if (!needsRegular && !needsDaily && !needsSuperTrader)
        return;
    // The delay runs down only while a quest is missing. Since it is set again after each spawn,
    // several gaps are filled one at a time, the regular quest first.
    if (delayedNextQuest > 0.0f)
    {
        delayedNextQuest -= seconds;
        return;
    }
    delayedNextQuest = DELAY_AFTER_SPAWN;
    if (needsRegular)
        CreateRandomQuest();
    else if (needsDaily)
        CreateDailyChallenge();
    else
        CreateSuperTraderChallenge();
}

void QuestManager::AddQuest(Ref<QuestData> quest)
{
    slots.push_back(quest);
    SendEvent(GAME_EVENT_ADD_QUEST, quest);
}

void QuestManager::CreateRandomQuest()
{
    GameManager& game = Game();
    const PlayerData& player = *game.playerData;
    // The longer one kind hasn't come, the likelier it is.
    if (game.random.Range(0, lastSolvedUntimed + lastSolvedTimed) < lastSolvedTimed &&
        player.cityLevel >= TIMED_QUEST_MIN_LEVEL)
    {
        AddQuest(QuestFactory::CreateRandomTimed(player));
        // Each counter grows when the other kind is drawn and falls back to 1 with its own. After
        // three collect quests in a row from 1 and 1, they stand at untimed 1 and timed 4, so
        // draws of 0 to 3 favour a timed quest.
        ++lastSolvedUntimed;
        lastSolvedTimed = 1;
    }
    else
    {
        AddQuest(QuestFactory::CreateRandomCollect(player));
        lastSolvedUntimed = 1;
        ++lastSolvedTimed;
        // A collect quest counts as started on arrival. A timed one waits for StartQuest, which
        // plays the sound and reports it then.
        PlaySFX(SFX::QUEST_START);
        game.achievementManager->OnQuestStarted();
    }
    AddNews(TAB_QUESTS);
}

void QuestManager::CreateTutorialQuest(TutorialEvent event)
{
    if (Ref<QuestData> mission = QuestFactory::CreateTutorialQuest(event))
        AddQuest(mission);
}

// ---- What the player does

void QuestManager::OnEventReceived(const GameEvent& event)
{
    QuestData* quest = event.Payload<QuestData>();
    // An event may name a quest that has already left the slots; acting on it could pay it twice.
    if (!quest || !IsInSlots(*quest))
        return;
    const EventType type = event.eventType;
    // The first event goes through Collect, which may ask the player because no treasure slot is
    // free. The confirm event is the answer to that question, so it skips the check.
    if (type == GAME_EVENT_FINISH_QUEST_SOLVED && MayBeCollected(*quest))
        Collect(*quest);
    else if (type == GAME_EVENT_CONFIRM_FINISH_QUEST && MayBeCollected(*quest))
        ActivateDelayedCollectReward(*quest, COLLECT_DELAY);
    else if (type == GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID && MayBeChanged(*quest))
        ChangeQuestForDiamonds(*quest);
    else if (type == GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE && MayBeChanged(*quest))
        ChangeQuest(*quest);
    else if (type == GAME_EVENT_FINISH_DAILY_CHALLENGE)
        CollectDailyChallenge(*quest);
}

void QuestManager::StartQuest(QuestData& quest)
{
    quest.isActive = true;
    quest.isFailed = false;
    quest.timeLeft = quest.timeLimitMax;
    if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE) // its tries add up
    {
        superTraderChallengeTimeTick = GameManager::Now();
        superTraderChallengeNotified = false;
        // Remembers where this try began, because the task's amount carries over from earlier
        // tries.
        superTraderStartValue = quest.GetTask(0)->ammount;
    }
    else
        quest.ClearProgress();

    if (quest.timeLimitMax > 0.0f)
        stopQuestTime = STOP_QUEST_TIME_MAX;
    if (quest.questType == QuestType::DAILY_CHALLENGE)
        ++dailyChallengeTryCount;
    else if (quest.questType == QuestType::WITH_TIME_LIMIT)
    {
        Game().hintManager->SolveHint(HintType::HINT_TIMED_QUESTS);
        Game().achievementManager->OnQuestStarted();
    }
    PlaySFX(SFX::QUEST_START);
}

int QuestManager::GetSecondsToNextChangeQuest() const
{
    // 0 means that no quest has been changed yet, so the first change is free.
    if (lastChangeQuestTimeTick == 0)
        return 0;
    // 480 minutes are 28800 seconds; 10000 seconds after a change, 18800 are left.
    const int64_t left = QUEST_CHANGE_DURATION * 60 - PlayerData::SecondsSince(lastChangeQuestTimeTick);
    return static_cast<int>(std::max<int64_t>(left, 0));
}

void QuestManager::ChangeQuest(QuestData& quest)
{
    // A paid change starts the wait anew too. The quest stays in the slots until its timer ends,
    // and isChanged then makes it leave without a reward.
    lastChangeQuestTimeTick = GameManager::Now();
    quest.isChanged = quest.startAutoCollect = true;
    quest.autoCollectTimer = COLLECT_DELAY;
}

void QuestManager::ChangeQuestForDiamonds(QuestData& quest)
{
    // The price must be read before ChangeQuest, which resets the wait it is based on. If the
    // payment fails, the quest stays as it was.
    const int price = GetDiamondsToSkip(GetSecondsToNextChangeQuest());
    if (!Pay(Currency::DIAMONDS, price))
        return;
    ChangeQuest(quest);
    Game().analyticsManager->SendEventBuyProduct("change_quest", price);
}

void QuestManager::Collect(QuestData& quest)
{
    if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE)
        WinSuperTraderChallenge(quest);
    else if (Game().playerData->GetUnusedTreasureSlot() <= 0)
        CreateMenuConfirmFinishQuestWithoutLoot(&quest);
    else
        ActivateDelayedCollectReward(quest, COLLECT_DELAY);
}

void QuestManager::ActivateDelayedCollectReward(QuestData& quest, float seconds)
{
    quest.autoCollectTimer = seconds;
    quest.startAutoCollect = true;
    Game().playerData->disableSpecialUnlockOffer = false;
}

void QuestManager::FinishQuest(QuestData& quest)
{
    // Erasing the slot may drop the last other Ref, and the quest is still read below.
    const Ref<QuestData> finished = &quest;
    quest.FinishQuestAndCheckReward();
    std::erase(slots, finished);
    // Quests without a roll stay out of the history and the total.
    if (quest.randomRollID < 0)
        return;
    // Once the ring is full, this overwrites the oldest entry; after place 19 comes place 0.
    questsSolvedRandomIDs[questsSolvedIndex] = quest.randomRollID;
    questsSolvedIndex = (questsSolvedIndex + 1) % QUESTS_SOLVED_MAX_HISTORY;
    ++totalQuestsSolved;
}

void QuestManager::UpdateEffectOnTreasureDuration()
{
    // Places for chests can be empty, hence the null check.
    for (const QuestData* quest : slots)
        for (TreasureData* chest : quest->treasureReward)
            if (chest)
                chest->ModifySecondsToOpen();
}

/*
 * Runs the life of a quest: a Create method sets type, time limit and reward slots through Init,
 * AddTask attaches the tasks, AddProgress counts, and UpdateSolved compares the count with the
 * target. AddProgress doesn't check for success itself, so UpdateSolved has to follow it. The type
 * of the quest decides what reaching a target means: a daily challenge climbs a ladder, other
 * tasks are marked solved, and a solved tutorial mission is collected after a delay instead of
 * being announced.
 */
#include "quests/QuestData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "ui/toolkit/Words.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int DIFFICULTIES = 3;

void PutAtTheDoor(HeroData& hero, BuildingData& dungeon)
{
    constexpr int MONSTER = static_cast<int>(HeroNeed::MONSTER);
    constexpr float TILE = CityMapManager::TILESIZE;
    // Without a need for monsters the hero would have no reason to fight; an existing need is left
    // as it is.
    if (hero.needCount[MONSTER] <= 0)
    {
        hero.needCount[MONSTER] = 1;
        hero.needModifier[MONSTER] = hero.needs[MONSTER] = 1.0f;
    }
    hero.health = hero.maxHealth;
    hero.mana = hero.maxMana;
    hero.stamina = hero.maxStamina;

    const float x = std::trunc(dungeon.positionX), y = std::trunc(dungeon.positionY);
    // Positions of buildings count tiles, while the hero's is scaled by TILE: a dungeon at tile
    // (5, 3) puts the hero at 5.5 and 2 tiles, one row off in y.
    hero.positionX = dungeon.positionX * TILE + TILE / 2;
    hero.positionY = dungeon.positionY * TILE - TILE;
    hero.direction = WEST;
    hero.SetNextWaypoint(x, y - 1);
    hero.SetDestinationPosition(x - 0.5f, y - 1);
    hero.destinationBuilding = &dungeon;
    hero.hasPreDestinationPosition = false;
    // A hero may have no unit on the map; then only the data moves.
    if (hero.unit)
    {
        hero.unit->SetPosition(hero.positionX, hero.positionY);
        hero.unit->SetDirection(hero.direction);
    }
}

/// A newcomer who has filled the dungeon shouldn't wait for the first fight. Only while nobody sees the town.
void HurryHeroesToDungeon(int count)
{
    GameManager& game = Game();
    BuildingData* dungeon = game.buildingManager->GetBuildingByType(BuildingType::DUNGEON_1);
    if (!dungeon || game.IsCityTabActive())
        return;
    // count goes down only for heroes who pass the first two tests, so those inside a building or
    // leaving don't use up a place.
    for (HeroData* hero : game.heroManager->heroList)
        if (!hero->inBuilding && !hero->leaveCity && count-- > 0)
            PutAtTheDoor(*hero, *dungeon);
}

void ReachTarget(QuestData& quest, QuestTask& task)
{
    // Returns before isSolved is set, so the ladder decides what happens to a daily task.
    if (quest.questType == QuestType::DAILY_CHALLENGE)
        return Game().questManager->ClimbDailyLadder(task);
    task.isSolved = true;
    // The numbers match the fights asked for next: two after the rats of QUEST_TUT3, one after the
    // goblins of QUEST_TUT4.
    if (quest.questType == QuestType::TUTORIAL_MISSION && task.questKind == QuestKind::PUT_INTO_DUNGEON)
        HurryHeroesToDungeon(task.questItem == QuestItem::MONSTER_RAT ? 2 : 1);
}

void AnnounceSolved(QuestData& quest)
{
    GameManager& game = Game();
    if (quest.questType == QuestType::TUTORIAL_MISSION)
        return game.questManager->ActivateDelayedCollectReward(quest, QuestManager::COLLECT_DELAY);
    PlaySFX(SFX::QUEST_FINISH);
    game.achievementManager->OnQuestFinished(quest);
}
}

// ---- A task

int QuestTask::GetMaxAmmount() const
{
    // Each difficulty adds half the base, rounded down: a base of 15 at difficulty 2 gives 15 + 2
    // * 7 = 29. A task without a quest keeps its base.
    return maxAmmount + (questParent ? questParent->difficulty * (maxAmmount / 2) : 0);
}

std::string QuestTask::GetDescription() const
{
    const std::string text = Replace(description, "$NUMBER", Filling("", GetMaxAmmount()).value);
    if (!questParent || questParent->questType != QuestType::SUPER_TRADER_CHALLENGE)
        return text;
    return Replace(text, "$NR1", Filling("", Game().questManager->GetSuperTraderAmountValue(*questParent)).value);
}

void QuestTask::AddProgress(int64_t amount)
{
    const bool isOpenEnded = questParent && questParent->questType == QuestType::DAILY_CHALLENGE;
    // The sum is clamped in 64 bits before it is narrowed to int. Negative amounts are allowed: 3
    // of 10 minus 5 gives 0, and 3 plus 20 gives 10.
    ammount = static_cast<int>(std::clamp<int64_t>(ammount + amount, 0, isOpenEnded ? HIGHEST_SCORE : GetMaxAmmount()));
}

// ---- A new quest

QuestData::QuestData() = default;
QuestData::~QuestData() = default;

void QuestData::Init(QuestType type, const std::string& title, float seconds)
{
    questType = type;
    hasTimeLimit = seconds > 0.0f;
    isActive = !hasTimeLimit;
    timeLeft = timeLimitMax = seconds;
    treasureReward.resize(1);
    // Has to come after questType is set, because SetHeader chooses the wording by it.
    SetHeader(title);
}

void QuestData::CreateTutorialMission(const std::string& title)
{
    Init(QuestType::TUTORIAL_MISSION, title, 0.0f);
}

void QuestData::CreateNormal(const std::string& title)
{
    Init(QuestType::NORMAL, title, 0.0f);
    seasonCurrencyReward = workerPointsReward = { 0 };
}

void QuestData::CreateWithTimeLimit(const std::string& title, float seconds)
{
    Init(QuestType::WITH_TIME_LIMIT, title, seconds);
    // One reward slot for each difficulty replaces the single one from Init.
    treasureReward.resize(DIFFICULTIES);
    honorPointsReward = seasonCurrencyReward = workerPointsReward = std::vector<int>(DIFFICULTIES);
}

void QuestData::CreateDailyChallenge(const std::string& title, float seconds)
{
    Init(QuestType::DAILY_CHALLENGE, title, seconds);
    // The end depends on the day alone, not on seconds or the hour of creation, so challenges made
    // on the same day end together.
    dailyChallengeEndTime = (GameManager::Day() + 1) * TICKS_PER_SECOND * QuestManager::DAILY_CHALLENGE_INTERVAL;
}

void QuestData::CreateSuperTraderChallenge(float seconds)
{
    Init(QuestType::SUPER_TRADER_CHALLENGE, {}, seconds);
}

void QuestData::SetHeader(const std::string& title)
{
    if (questType == QuestType::SUPER_TRADER_CHALLENGE)
        headerString = Words("QUEST_ST", { { "$NUMBER", Game().questManager->superTraderChallengesSolved + 1 } }).text;
    else if (IsRegular())
        headerString = GetText("QUEST") + Sign(": ") + title;
    else
        headerString =
            GetText(questType == QuestType::DAILY_CHALLENGE ? "DAILY_CHALLENGE" : "TUTORIAL") + Sign(": ") + title;
}

void QuestData::AddTask(Ref<QuestTask> task)
{
    // Must come before the move, which empties the local Ref; the target and the limits of
    // progress depend on this parent.
    task->questParent = this;
    tasks.push_back(std::move(task));
}

void QuestData::DebugLog() const
{
    std::string line = headerString + " ";
    for (const QuestTask* task : tasks)
        line += " T:" + task->GetDescription();
    Log(line);
}

// ---- Solving

QuestTask* QuestData::GetFirstUnsolvedTask() const
{
    // Null means that no task is open, which is also the case for a quest without tasks;
    // UpdateSolved then counts it as solved.
    const auto found = std::find_if(tasks.begin(), tasks.end(), [](const auto& task) { return !task->isSolved; });
    return found == tasks.end() ? nullptr : found->Get();
}

bool QuestData::HasQuestTrigger() const
{
    return std::any_of(tasks.begin(), tasks.end(),
                       [](const auto& task) { return task->questTrigger != QuestTrigger::NONE; });
}

void QuestData::UpdateSolved()
{
    isSolved = !GetFirstUnsolvedTask();
}

void QuestData::UpdateSolved(QuestTask& task)
{
    // Remembered so that the announcement comes only on the change to solved, not on each later
    // update.
    const bool wasSolved = isSolved;
    if (const int target = task.GetMaxAmmount(); target >= 1)
    {
        if (task.isSolved) // heroes who count against it can't take back what is done
            task.ammount = std::max(task.ammount, target);
        if (task.ammount >= target)
            ReachTarget(*this, task);
    }
    UpdateSolved();
    if (isSolved && !wasSolved && !isFinished)
        AnnounceSolved(*this);
}

void QuestData::SetFailed()
{
    isActive = false;
    isFailed = true;
}

int64_t QuestData::GetSecondsToEndOfDay() const
{
    // Negative once the end has passed; an end time below zero is treated as zero.
    return GameManager::NowCorrection((std::max<int64_t>(dailyChallengeEndTime, 0) - GameManager::Now()) /
                                      TICKS_PER_SECOND);
}

bool QuestData::HasReward() const
{
    if (startAutoCollect || questType == QuestType::TUTORIAL_MISSION)
        return false;
    // A daily challenge pays out even unsolved, once it is inactive and its day is over.
    return isSolved || (questType == QuestType::DAILY_CHALLENGE && !isActive && GetSecondsToEndOfDay() <= 0);
}

void QuestData::ResetQuest()
{
    // The quest is left inactive, even one without a time limit, which Init makes active at once.
    isActive = isFailed = false;
    ClearProgress();
    timeLeft = timeLimitMax;
}

void QuestData::ClearProgress()
{
    for (QuestTask* task : tasks)
        task->ammount = 0;
}

/*
 * Builds the card of a quest and keeps it current. Create makes one view for each task, and the
 * later calls pair views and tasks by index, so the task list must keep its order and length while
 * the card lives. CheckForQuestUpdate renews the texts and lays the card out again, while OnStep
 * only moves the bars, a little in each step.
 */
#include "quests/screens/ComponentQuest.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "quests/screens/QuestRewardColumn.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ProgressBar.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float SPACER = MenuBaseComponent::SPACER;
constexpr float CHECK_BOX = 64.0f, CHECK_BOX_ROOM = 80.0f, BAR_HEIGHT = 56.0f;
constexpr float BAR_SPEED = 1.0f; // whole bars a second
constexpr float TOUCH_DEPTH = 3.0f;

/// How the tries count, and what there is left to win at the top.
std::string DailyNotes(const QuestTask& task)
{
    const QuestManager& quests = *Game().questManager;
    std::string notes;
    if (quests.dailyChallengeBestScore > 0)
        notes += "\n\n" +
                 GetText(quests.HasDailyTriesLeft() ? "YOUR_BEST_RESULT_COUNTS" : "GET_YOUR_PRICES_AFTER_TIME_IS_UP");
    // No word of honor points before the first statue level, nor while the current rank is above
    // zero.
    if (Game().achievementManager->statueLevel <= 0 || quests.dailyChallengeCurrentRank > 0)
        return notes;
    notes += "\n\n" + Words("DAILY_CHALLENGE_GET_HONOR_POINTS",
                            { { "$NUMBER1", task.GetMaxAmmount() },
                              { "$NUMBER2", AchievementManager::HONOR_PER_RANK_ONE_PLUS_DAILY } })
                          .text;
    if (const int won = quests.dailyChallengeHonorPointsCollected; won > 0)
        notes += " (" + Words("DAILY_CHALLENGE_GET_HONOR_POINTS_TOTAL", { { "$NUMBER", won } }).text + ")";
    return notes;
}

std::string Describe(const QuestData& quest, const QuestTask& task)
{
    std::string text = task.GetDescription();
    if (!quest.hasTimeLimit)
        return text;
    const QuestManager& quests = *Game().questManager;
    const std::string stop = Sign(". ");
    const bool isDaily = quest.questType == QuestType::DAILY_CHALLENGE;
    if (isDaily && quests.dailyChallengeBestScore > 0)
        text += stop + GetText("YOUR_BEST_RESULT") + HUDManager::GetNumberText(quests.dailyChallengeBestScore);
    if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE && task.ammount > 0 &&
        quests.superTraderLastResultValue > 0)
        text += stop + Words("LAST_RESULT", { { "$NR1", quests.superTraderLastResultValue } }).text;
    return text + stop + GetText("TIMELIMIT_5_MINUTES") + (isDaily ? DailyNotes(task) : "");
}

std::string CountText(const QuestData& quest, const QuestTask& task)
{
    const std::string text =
        HUDManager::GetNumberText(task.ammount) + " / " + HUDManager::GetNumberText(task.GetMaxAmmount());
    const QuestManager& quests = *Game().questManager;
    // What this try has added: 55 reached from a start of 40 reads (+15). In a first try both
    // stored values are 0 and the addition would just repeat the total, so it is left out.
    const int inThisTry = task.ammount - quests.superTraderStartValue;
    const bool hasTried = quests.superTraderStartValue > 0 || quests.superTraderLastResultValue > 0;
    if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE && inThisTry > 0 && hasTried)
        return text + " (+" + HUDManager::GetNumberText(inThisTry) + ")";
    return text;
}

float Share(int amount, int target)
{
    // A target of 0 counts as 1 to keep the division defined, and overshooting leaves the bar
    // full.
    return std::min(static_cast<float>(amount) / static_cast<float>(std::max(target, 1)), 1.0f);
}
}

ComponentQuest::ComponentQuest() = default;
ComponentQuest::~ComponentQuest() = default;

void ComponentQuest::Create(QuestData& quest)
{
    const float width = menuComponentParent->RowWidth();
    questData = &quest;
    left = quest.GetNumberOfTasks() > 1 ? CHECK_BOX_ROOM : 0.0f;
    taskWidth = width - left - QuestRewardColumn::WIDTH - SPACER;
    for (const QuestTask* task : quest.tasks)
        views.push_back(CreateTaskView(*task));
    rewards = &EmptyAt(sceneObject, { width - QuestRewardColumn::WIDTH / 2, 0 })->Add<QuestRewardColumn>();
    rewards->Create(quest);
    // Comes after the reward column because the layout asks for its height. The step of zero
    // length then gives the bars their first fill.
    CheckForQuestUpdate();
    OnStep(0.0f);
}

ComponentQuest::TaskView ComponentQuest::CreateTaskView(const QuestTask& task)
{
    TaskView view;
    if (questData->GetNumberOfTasks() > 1)
        view.checkBox =
            &ToggleAt(sceneObject, {}, { "GFX/Menu/button_checkbox_empty_64", "GFX/Menu/button_checkbox_checked_64" });
    view.text = &TextAt(sceneObject, {}, std::string(), 30,
                        { .pivot = TextPivot::LEFT_MIDDLE, .face = INK, .outlined = false, .wrap = taskWidth });
    if (task.GetMaxAmmount() <= 1)
        return view;
    view.bar = &ProgressBarAt(sceneObject, {}, taskWidth, BAR_HEIGHT);
    view.shownTarget = task.GetMaxAmmount();
    // Starts at the present share, so a newly opened card doesn't run its bar up from empty.
    view.shown = Share(task.ammount, view.shownTarget);
    return view;
}

void ComponentQuest::CheckForQuestUpdate()
{
    for (size_t i = 0; i < views.size(); ++i)
    {
        const QuestTask& task = *questData->tasks[i];
        views[i].text->SetText(Describe(*questData, task));
        if (views[i].bar)
            views[i].bar->SetText(CountText(*questData, task));
        if (views[i].checkBox)
            views[i].checkBox->SetVariation(task.isSolved);
    }
    rewards->UpdateRewards();
    // The height starts at 0, so the first call, from Create, sets the touch area; later calls do
    // so only when the height has changed.
    const float before = height;
    PlaceTasks();
    if (height == before)
        return;
    Hide();
    SetTouchArea(menuComponentParent->RowWidth(), height, TOUCH_DEPTH);
}

/// From the last task upwards, each with its bar below its text.
void ComponentQuest::PlaceTasks()
{
    float y = 0.0f;
    for (auto view = views.rbegin(); view != views.rend(); ++view)
    {
        const float barRoom = view->bar ? BAR_HEIGHT + SPACER : 0.0f;
        // A check box needs 64 in all, and the bar's room below counts towards that. A text 40
        // high without a bar gets 64 and is centred in it.
        const float textRoom = std::max(TextHeight(*view->text), view->checkBox ? CHECK_BOX - barRoom : 0.0f);
        if (view->bar)
            view->bar->sceneObject->SetPosition(left, y, 0.0f);
        y += barRoom + textRoom;
        view->text->sceneObject->SetPosition(left, y - textRoom / 2, -0.1f);
        if (view->checkBox)
            view->checkBox->sceneObject->SetPosition(CHECK_BOX / 2, y - CHECK_BOX / 2, -0.1f);
        y += SPACER;
    }
    // Takes off the gap added above the topmost task. The card is never lower than its reward
    // column.
    height = std::max(y - SPACER, rewards->GetHeight());
    // A lone task has its text moved to the card's top edge, while its bar stays at the bottom.
    // The quest must have at least one task, as the first view is read before the size is
    // compared.
    if (TextRenderer* text = views.front().text; views.size() == 1)
        text->sceneObject->SetPosition(left, height - TextHeight(*text) / 2, -0.1f);
}

void ComponentQuest::OnStep(float seconds)
{
    for (size_t i = 0; i < views.size(); ++i)
        if (views[i].bar)
            MoveBar(views[i], *questData->tasks[i], seconds);
}

void ComponentQuest::MoveBar(TaskView& view, const QuestTask& task, float seconds)
{
    const int target = task.GetMaxAmmount();
    // When a daily score passes the target in view, the old target is kept until the bar is full.
    // With 100 in view, a score of 120 and a next target of 200, the bar fills to 1 and in the
    // following step drops to 0.6.
    const bool hasPassedAPlace = questData->questType == QuestType::DAILY_CHALLENGE && task.ammount >= view.shownTarget;
    if (!hasPassedAPlace || view.shown >= 1.0f)
        view.shownTarget = target;
    // Only gains are gradual; a smaller share takes effect at once.
    view.shown = std::min(view.shown + BAR_SPEED * seconds, Share(task.ammount, view.shownTarget));
    view.bar->SetShare(view.shown);
}

bool ComponentQuest::OnClick(float x, float y)
{
    return rewards->Explain(x, y);
}

#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class ProgressBar;
class QuestData;
class QuestRewardColumn;
class QuestTask;

/// The card of a quest: its tasks with their bars at the left, and what it pays at the right.
class ComponentQuest : public TouchableRow
{
public:
    ComponentQuest();
    ~ComponentQuest() override;

    void Create(QuestData& quest);
    /// Reads the quest again; the card's height may change with its texts.
    void CheckForQuestUpdate();
    QuestRewardColumn& GetRewards() const { return *rewards; }

    float GetHeight() override { return height; }
    void OnStep(float seconds) override;
    bool OnClick(float x, float y) override;
    bool OnPress(float, float) override { return true; }

private:
    struct TaskView
    {
        Link<TextRenderer> text;
        Link<ProgressBar> bar; // only where more than one is asked
        Link<ToggleSpritePrefab> checkBox;
        float shown = 0.0f;  // of the bar, 0 to 1
        int shownTarget = 0; // the bar of a daily challenge first runs full for the place that was passed
    };

    TaskView CreateTaskView(const QuestTask& task);
    void PlaceTasks();
    void MoveBar(TaskView& view, const QuestTask& task, float seconds);

    Ref<QuestData> questData;
    std::vector<TaskView> views;
    Link<QuestRewardColumn> rewards;
    float height = 0.0f, left = 0.0f, taskWidth = 0.0f;
};

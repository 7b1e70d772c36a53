#pragma once

#include "engine/Scene.h"
#include "quests/QuestData.h"

class DefaultButton;
class HUDManager;
class SpriteRenderer;
class TextRenderer;
class TiledBox;

/// The slip of parchment below the HUD with the next open task of a running quest. A button beneath it turns to the
/// other quests.
class HUDQuestBox : public Component
{
public:
    static constexpr float TOGGLE_QUEST_TASK_TIMER_MAX = 0.3f;

    void Create(HUDManager& hud, float hudWidth, float upperSpacing, float hudScale);
    void Update(float seconds);
    /// Both buttons take touches while they are seen, or never.
    void SetTouchable(bool touchable);
    void ShowNextQuest();
    void Dispose();

private:
    enum class Notice
    {
        NONE,
        START_QUEST,
        START_QUEST_OR_CHALLENGE,
        QUEST_FINISHED
    };

    void Pick();
    QuestData* QuestToShow() const;
    /// What there is to say while no quest runs, and of which.
    std::pair<Notice, QuestData*> NoticeToShow() const;
    void ShowTask(QuestData& quest, QuestTask& task);
    void ShowNotice(Notice what, QuestData* quest, const std::string& text);
    void ShowTick();
    void UpdateTask(float seconds);
    void UpdateNotice(float seconds);
    void WriteTask();
    void Layout();
    void UpdateToggle(float seconds);
    bool IsForcedAway() const;
    void Fade(float seconds);
    void UpdateTouch();
    void StartFadingOut();

    Link<HUDManager> hud;
    float upperSpacing = 0.0f, hudScale = 1.0f;
    Link<DefaultButton> questButton, toggleButton;
    Link<TiledBox> background;
    Link<TextRenderer> text;
    Link<SpriteRenderer> checkBox, toggleIcon;

    Link<QuestData> questShown;
    Ref<QuestTask> taskShown; // readable until the box has faded, even if its quest is over
    Notice notice = Notice::NONE;
    float status = 0.0f; // opacity
    bool moveIn = false, moveOut = false;
    int amountShown = -1, countdownShown = -1;
    bool tickShown = false;
    float tickTimeLeft = 0.0f;

    int questOffset = 0; // which of the running quests
    bool hasToggle = false;
    float toggleStatus = 0.0f;
    int questsRunning = 0;
    float timeSinceCheck = 0.0f;
    bool isTouchable = true;
};

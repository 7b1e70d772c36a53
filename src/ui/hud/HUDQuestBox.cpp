/*
 * Shows one task or notice at a time and runs it through a cycle: pick, fade in, stay, fade out,
 * pick again. The content is replaced only while the box is unseen; a task that is solved or gone,
 * a notice that no longer holds, or a turn to the next quest merely starts the fade out. Each
 * update picks first, then sets the tick, checks what is shown and fades last, and the end of the
 * fade clears the content so that the next update can pick anew. Some screens and the compact mode
 * make the box vanish at once.
 */
#include "ui/hud/HUDQuestBox.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

namespace
{
constexpr float TOP = 78.0f, CHECK_BOX_SCALE = 0.8f;
constexpr float TICK_TIME = 1.0f;
constexpr float TIME_BETWEEN_CHECKS = 1.0f;
constexpr float TOUCH_Z = InputControlManager::HUD_INPUT_Z;
// Indexed by Notice, so the order has to match that enum.
constexpr const char* NOTICES[] = { "", "START_NEW_QUEST", "START_NEW_QUEST_OR_DAILY_CHALLENGE", "QUEST_FINISHED" };
constexpr const char* EMPTY_BOX = "GFX/Menu/button_checkbox_empty_64";
constexpr const char* TICKED_BOX = "GFX/Menu/button_checkbox_checked_64";

// May be null. Create, Update and ShowNextQuest check for it; the other methods rely on that
// check.
const QuestManager* Quests()
{
    return Game().questManager;
}

// Fade comes here in every step, so Show and Hide are called only if the registration really has
// to change.
void LetTouch(DefaultButton& button, bool touchable)
{
    if (Game().inputControlManager->IsRegistered(&button) != touchable)
        touchable ? button.Show() : button.Hide();
}

/// The check box jumps as the tick is set.
float ScaleOfTick(float timeLeft)
{
    // The time left falls from 1 to 0. The scale climbs from 0.8 to 0.925 in the first quarter
    // second, sinks back in the second and then rests: 0.9 and 0.6 seconds left both give 0.85.
    if (timeLeft > 0.75f)
        return CHECK_BOX_SCALE + (1.0f - timeLeft) * 0.5f;
    return CHECK_BOX_SCALE + std::max(timeLeft - 0.5f, 0.0f) * 0.5f;
}
}

void HUDQuestBox::Create(HUDManager& owner, float hudWidth, float spacing, float scale)
{
    // Has to be set before Fade at the end, which asks the HUD for its display mode.
    hud = &owner;
    upperSpacing = spacing;
    hudScale = scale;
    questsRunning = Quests() ? Quests()->GetQuestsRunning() : 0;
    hasToggle = questsRunning > 1;

    questButton = &ButtonAt(sceneObject, { 34, TOP, 0.1f });
    background = &BoxAt(questButton->sceneObject, { 0, 0, 0 }, "HUD/HUD_quest_scroll_box_96", 96, 96);
    questButton->CreateDynamic(background->sceneObject, 64, 64, hudScale, TOUCH_Z, 0.0f);
    questButton->SetClickEvent(GAME_EVENT_SHOW_QUESTS);
    checkBox = &SpriteAt(background->sceneObject, { 40, 40 }, EMPTY_BOX, CHECK_BOX_SCALE);
    text = &TextAt(background->sceneObject, {}, std::string(), Game().edition.USE_VOSSIK_AS_CURRENCY ? 32 : 30,
                   { .pivot = TextPivot::TOP_LEFT, .face = DARK_GREY, .outlined = false, .wrap = hudWidth / 2.0f });

    toggleButton = &IconButtonAt(sceneObject, { 40, 0, 0.1f }, "GFX/HUD/button_exchange_quest6_64", 64, 64, hudScale,
                                 TOUCH_Z, 1.5f);
    toggleButton->SetClickEvent(GAME_EVENT_SHOW_QUESTS_TOGGLE);
    toggleIcon = toggleButton->contentHolder->Get<SpriteRenderer>();
    Layout();
    // A fade of no length writes the opacity of 0 into all parts and takes the touches away, so
    // the box starts unseen.
    Fade(0.0f);
}

void HUDQuestBox::Dispose()
{
    questButton->Dispose();
    toggleButton->Dispose();
}

void HUDQuestBox::SetTouchable(bool touchable)
{
    // Kept apart from the opacity: the HUD's wish is remembered while the box is faded out and
    // counts again once it is seen.
    isTouchable = touchable;
    UpdateTouch();
}

/// What has faded away can't be touched either.
void HUDQuestBox::UpdateTouch()
{
    const bool isSeen = isTouchable && status > 0.0f;
    LetTouch(*questButton, isSeen);
    LetTouch(*toggleButton, isSeen && hasToggle);
}

void HUDQuestBox::Update(float seconds)
{
    if (!Quests())
        return;
    // With no fade running, a status below 1 means that the box is hidden and empty.
    if (!moveIn && !moveOut && hud->displayMode == HUDManager::MODE_FULL && status < 1.0f && !IsForcedAway())
        Pick();
    ShowTick();
    if (taskShown)
        UpdateTask(seconds);
    else if (notice != Notice::NONE)
        UpdateNotice(seconds);
    UpdateToggle(seconds);
    Fade(seconds);
}

// ---- What to show

QuestData* HUDQuestBox::QuestToShow() const
{
    const QuestManager& quests = *Quests();
    // A tutorial quest goes before all others, whatever the offset.
    if (QuestData* tutorial = quests.GetTutorialQuestRunning())
        return tutorial;
    int index = 0;
    // The types are listed by rank. The index grows only for quests that pass all the tests before
    // it, so with one daily challenge and two normal quests an offset of 1 gives the first normal
    // one.
    for (const QuestType type : { QuestType::DAILY_CHALLENGE, QuestType::WITH_TIME_LIMIT,
                                  QuestType::SUPER_TRADER_CHALLENGE, QuestType::NORMAL })
        for (const Ref<QuestData>& quest : quests.slots)
            if (quest->questType == type && quest->isActive && !quest->isSolved && index++ == questOffset)
                return quest;
    return nullptr;
}

void HUDQuestBox::Pick()
{
    if (QuestData* quest = QuestToShow())
    {
        // If the quest has no unsolved task left, the box stays empty and Pick tries again in the
        // next step.
        if (QuestTask* task = quest->GetFirstUnsolvedTask())
            ShowTask(*quest, *task);
        return;
    }
    // The offset may have pointed past the last quest; from 0 the next search starts at the front.
    questOffset = 0;
    if (const auto [what, quest] = NoticeToShow(); quest)
        ShowNotice(what, quest, GetText(NOTICES[static_cast<int>(what)]));
}

std::pair<HUDQuestBox::Notice, QuestData*> HUDQuestBox::NoticeToShow() const
{
    // A reward to collect goes before a quest that waits to be started.
    const QuestManager& quests = *Quests();
    if (QuestData* solved = quests.GetQuestReadyToCollect())
        return { Notice::QUEST_FINISHED, solved };
    if (QuestData* waiting = quests.GetTimedQuestReadyToStart())
        return { quests.MayTryDailyChallenge() ? Notice::START_QUEST_OR_CHALLENGE : Notice::START_QUEST, waiting };
    return { Notice::NONE, nullptr };
}

void HUDQuestBox::ShowTask(QuestData& quest, QuestTask& task)
{
    taskShown = &task;
    // No real amount equals -1, so UpdateTask writes the full text, with amount and time, in the
    // same step.
    amountShown = countdownShown = -1;
    ShowNotice(Notice::NONE, &quest, task.GetDescription());
}

// Serves tasks too, with Notice::NONE. The tick is reset here, or the new content would inherit
// the one before.
void HUDQuestBox::ShowNotice(Notice what, QuestData* quest, const std::string& words)
{
    notice = what;
    questShown = quest;
    questButton->SetClickEvent(GAME_EVENT_SHOW_QUESTS, quest);
    moveIn = true;
    tickShown = false;
    checkBox->SetSprite(Engine::Get().sprites.Find(EMPTY_BOX));
    text->SetText(words);
    Layout();
}

// ---- What happens to it

void HUDQuestBox::ShowTick()
{
    // Sets the tick once per content. Its time runs only while no fade is on, so the jump waits
    // until the box has fully appeared.
    if (!tickShown && ((taskShown && taskShown->isSolved) || notice == Notice::QUEST_FINISHED))
    {
        tickShown = true;
        tickTimeLeft = TICK_TIME;
        checkBox->SetSprite(Engine::Get().sprites.Find(TICKED_BOX));
    }
    if (tickShown && tickTimeLeft > 0.0f)
        checkBox->sceneObject->SetScale(ScaleOfTick(tickTimeLeft));
}

void HUDQuestBox::UpdateTask(float seconds)
{
    const bool isStill = !moveIn && !moveOut;
    if (taskShown->isSolved)
    {
        // The test for isStill comes first, so that the time isn't counted down during a fade.
        if (isStill && (tickTimeLeft -= seconds) <= 0.0f)
            StartFadingOut();
    }
    else if (isStill && (!questShown || !questShown->isActive || !Quests()->IsInSlots(*questShown)))
        StartFadingOut(); // given up, or out of time

    const bool hasTimeLimit = questShown && questShown->hasTimeLimit;
    // Whole seconds keep the text from being rewritten in every step. Without a time limit the
    // value stays at -1 and only a new amount counts.
    const int timeLeft = hasTimeLimit ? static_cast<int>(questShown->timeLeft) : -1;
    if (timeLeft != countdownShown || taskShown->ammount != amountShown)
    {
        countdownShown = timeLeft;
        amountShown = taskShown->ammount;
        WriteTask();
    }
}

void HUDQuestBox::WriteTask()
{
    const int most = taskShown->GetMaxAmmount();
    std::string words = taskShown->GetDescription();
    // Amount, rank and time are added only if the task asks for more than one: 3 of 10 adds
    // "(3/10)".
    if (most > 1)
    {
        words += " (" + HUDManager::GetNumberText(amountShown) + "/" + HUDManager::GetNumberText(most) + ")";
        if (questShown && questShown->hasTimeLimit)
        {
            // The rank counts from 0, the player from 1.
            if (questShown->questType == QuestType::DAILY_CHALLENGE)
                words += " \n" + GetText("CURRENT_RANK") + Sign(": ") +
                         std::to_string(Quests()->dailyChallengeCurrentRank + 1);
            words += " \n" + MinutesLine(GetText("REMAINING_TIME") + Sign(":"), static_cast<float>(countdownShown));
        }
    }
    text->SetText(words);
    Layout();
}

void HUDQuestBox::UpdateNotice(float seconds)
{
    if (notice == Notice::QUEST_FINISHED && !moveIn && !moveOut)
        tickTimeLeft -= seconds;
    // Leaves as soon as a quest can be shown, or if the notice or its quest is no longer the
    // current one.
    if (QuestToShow() || NoticeToShow() != std::pair(notice, questShown.Get()))
        StartFadingOut();
}

/// The upper edge stays where it is.
void HUDQuestBox::Layout()
{
    // The width is the text plus 80 to its left and 32 to its right. The position is the lower
    // edge, so it sinks as the box grows: a height of 84 gives -6 and one of 120 gives -42, both
    // with the upper edge at 78 plus the spacing.
    const float height = std::max(TextHeight(*text) + 32.0f, 84.0f), width = TextWidth(*text) + 112.0f;
    questButton->sceneObject->SetPosition(34.0f, TOP - height + upperSpacing, 0.1f);
    questButton->SetSize(width * hudScale, height * hudScale);
    background->SetSize(width, height);
    text->sceneObject->SetPosition(80.0f, height - 16.0f, -0.5f);
    checkBox->sceneObject->SetPosition(40.0f, height - 44.0f, -0.5f);
    toggleButton->sceneObject->SetPosition(40.0f, 16.0f - height + upperSpacing, 0.1f);
}

// ---- Several quests

void HUDQuestBox::ShowNextQuest()
{
    if (moveIn || moveOut || !Quests())
        return;
    // Wraps around: of three quests, offset 2 is followed by 0. The new one is picked once the box
    // has faded out.
    questOffset = questOffset + 1 < Quests()->GetQuestsRunning() ? questOffset + 1 : 0;
    StartFadingOut();
}

void HUDQuestBox::UpdateToggle(float seconds)
{
    timeSinceCheck += seconds;
    if (timeSinceCheck > TIME_BETWEEN_CHECKS)
    {
        timeSinceCheck = 0.0f;
        const int running = Quests()->GetQuestsRunning();
        // When the number of quests changes, the old offset may mean another quest or none, so it
        // starts over.
        if (std::exchange(questsRunning, running) != running)
            questOffset = 0;
        hasToggle = running > 1;
    }
    // Only the picture fades; touches follow hasToggle at once.
    toggleStatus =
        std::clamp(toggleStatus + (hasToggle ? seconds : -seconds) / TOGGLE_QUEST_TASK_TIMER_MAX, 0.0f, 1.0f);
}

// ---- Coming and going

void HUDQuestBox::StartFadingOut()
{
    moveIn = false;
    moveOut = true;
}

bool HUDQuestBox::IsForcedAway() const
{
    const GameManager& game = Game();
    // The target counts as well, so the box is gone from the start of a change to the compact mode
    // until the way back is over.
    const bool isCompact =
        hud->displayMode == HUDManager::MODE_COMPACT || hud->targetDisplayMode == HUDManager::MODE_COMPACT;
    return isCompact || game.showHeroSelectOverlay || game.showHeroList || game.showLevelUp || game.showMenuConfig ||
           game.showBuildingSelectMenu || game.showSimulationResultScreen ||
           (game.tutorialManager && game.tutorialManager->tutorialScreen);
}

void HUDQuestBox::Fade(float seconds)
{
    if (IsForcedAway())
    {
        // No fade here: with the status at 0 the content is cleared further down in this same
        // call.
        StartFadingOut();
        status = 0.0f;
    }
    if (moveIn || moveOut)
        status = std::clamp(status + (moveIn ? seconds : -seconds) / TOGGLE_QUEST_TASK_TIMER_MAX, 0.0f, 1.0f);
    if (status >= 1.0f)
        moveIn = false;
    // Cleared only when nothing can be seen any more, so the words never change in view.
    if (moveOut && status <= 0.0f)
    {
        moveOut = false;
        notice = Notice::NONE;
        taskShown = nullptr;
    }
    text->SetFaceColor(DARK_GREY.WithAlpha(status));
    checkBox->color.a = status;
    background->SetOpacity(status);
    // The smaller value wins, so the toggle never outshines the box it belongs to.
    toggleIcon->color.a = std::min(status, toggleStatus);
    UpdateTouch();
}

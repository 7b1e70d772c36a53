/*
 * Builds the box of one quest and keeps it in step with that quest. Update polls the quest's
 * flags, turns them into a status, and swaps the button row only when that status changes. Taps
 * come back as game events that carry the quest, so apart from loot updates a box acts only on
 * events for its own. A start checks the status again before anything is paid or started. Once the
 * quest is finished, the box stops polling, sets a countdown, and leaves when that has nearly run
 * out.
 */
#include "quests/screens/MenuComponentQuest.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "quests/screens/ComponentQuest.h"
#include "quests/screens/QuestRewardColumn.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <cmath>

namespace
{
// Both are stretches of removeMeCountdown: a payout makes it start at 1.3, and the shrinking waits
// until less than 0.3 is left, so the payout has one second to itself.
constexpr float SHRINK_TIME = 0.3f, PAYOUT_TIME = 1.0f;

/// Of the daily challenge's day.
float SecondsToEnd(const QuestData& daily)
{
    return static_cast<float>(daily.GetSecondsToEndOfDay());
}

/// What stands at the right of the title, if anything.
std::string TimeText(const QuestData& quest)
{
    if (!quest.hasTimeLimit)
        return {};
    // A failed regular quest keeps showing the time it had left; trunc drops the fraction, so 59.9
    // is passed on as 59.
    if (quest.isActive || (quest.isFailed && quest.IsRegular()))
        return MinutesLine("STILL", std::trunc(quest.timeLeft));
    if (quest.questType == QuestType::DAILY_CHALLENGE && SecondsToEnd(quest) > 0.0f)
        return TimerLine("ENDS_IN", SecondsToEnd(quest));
    if (quest.questType != QuestType::SUPER_TRADER_CHALLENGE)
        return {};
    if (const int cooldown = Game().questManager->GetSecondsToNextSuperTraderChallenge(); cooldown > 0)
        return TimerLine("READY_IN", static_cast<float>(cooldown));
    return quest.isFailed ? GetText("READY") : std::string();
}

Words StartText(const QuestData& quest)
{
    if (quest.questType == QuestType::SUPER_TRADER_CHALLENGE)
        return quest.isFailed ? "CONTINUE_SUPER_TRADER_CHALLENGE" : "START_SUPER_TRADER_CHALLENGE";
    if (quest.IsRegular())
        return quest.isFailed ? "NEW_TRY" : "START_QUEST";
    if (!quest.isFailed)
        return "START_DAILY_CHALLENGE";
    return GetText("NEW_TRY") + " (" + std::to_string(Game().questManager->dailyChallengeTryCount + 1) + "/" +
           std::to_string(QuestManager::DAILY_CHALLENGE_MAX_TRYS) + ")";
}

std::string DifficultyText(int difficulty)
{
    constexpr const char* NAMES[] = { "NORMAL", "HARD", "ULTRA" };
    return GetText("DIFFICULTY") + Sign(": ") + GetText(NAMES[difficulty]);
}

/// The title, the time, and the button that changes the quest or stops its clock.
class ComponentQuestHeader : public BaseComponent
{
public:
    static constexpr float HEIGHT = 96.0f, BUTTON = 64.0f, GAP = 16.0f;

    void Create(QuestData& quest)
    {
        const MenuBaseComponent& box = *menuComponentParent;
        questData = &quest;
        title = &TextAt(sceneObject, { 0, HEIGHT / 2 }, quest.headerString, 42, { .pivot = TextPivot::LEFT_MIDDLE });
        time = &TextAt(sceneObject, {}, std::string(), 28,
                       { .pivot = TextPivot::RIGHT_MIDDLE, .face = { 0.25f, 0.25f, 0.25f, 1.0f }, .outlined = false });
        if (quest.IsRegular())
        {
            button = &IconButtonAt(sceneObject, { box.RowWidth() - BUTTON, (HEIGHT - BUTTON) / 2 }, Icon(), BUTTON,
                                   BUTTON, box.scale, box.TouchZ(), 2.0f);
            button->SetClickEvent(GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON, &quest);
        }
        OnStep(0.0f);
    }

    void OnStep(float) override
    {
        if (button && (questData->isSolved || questData->isChanged))
            button->sceneObject->Destroy();
        if (button)
            button->contentHolder->Get<SpriteRenderer>()->SetSprite(Engine::Get().sprites.Find(Icon()));

        // The button and its gap take 80 from the right edge; without a button the time stands at
        // the edge itself.
        const float right = menuComponentParent->RowWidth() - (button ? BUTTON + GAP : 0.0f);
        time->SetText(TimeText(*questData));
        time->sceneObject->SetPosition(right, HEIGHT / 2, -0.1f);
        // The time has to have its new text by now, because the title gets what its measured width
        // leaves over.
        title->SetMaxWidth((right - TextWidth(*time) - GAP) / TEXT_SCALE);
    }

    float GetHeight() override { return HEIGHT; }
    void Dispose() override { Hide(); }
    void Hide() override
    {
        if (button)
            button->Hide();
    }
    void Show() override
    {
        if (button)
            button->Show();
    }

private:
    const char* Icon() const
    {
        return questData->hasTimeLimit && questData->isActive ? "GFX/Menu/button_set_back_64"
                                                              : "GFX/Menu/button_exchange1_64";
    }

    Ref<QuestData> questData;
    Link<TextRenderer> title, time;
    Link<DefaultButton> button;
};
}

MenuComponentQuest& InsertQuestBox(BaseMenu& menu, int position, QuestData& quest)
{
    // The box reads questData while it builds its rows, so the quest is set in the callback and
    // not after InsertBox returns.
    return menu.InsertBox<MenuComponentQuest>(position, MenuBaseComponent::MENU_SCROLL_ALPHA_BOX,
                                              [&](auto& box) { box.questData = &quest; });
}

MenuComponentQuest::MenuComponentQuest() = default;
MenuComponentQuest::~MenuComponentQuest() = default;

// Rows are listed from the bottom of the box up: the card first, the header above it, and later
// the buttons in front of both. The status begins as NONE, so the closing check adds buttons only
// if the quest calls for some.
void MenuComponentQuest::AddComponents()
{
    card = &AddRow<ComponentQuest>();
    card->Create(*questData);
    AddRow<ComponentQuestHeader>().Create(*questData);
    // Only the card and the header are folded to a quarter of their height; Update stretches them
    // back. The buttons join the list afterwards and start at full size.
    if (questData->lifeTime < 1.0f) // a new quest unfolds
        for (const BaseComponentStruct& row : componentList)
            row.component->sceneObject->SetScale(1.0f, 0.25f);
    CheckForComponentUpdate();
}

/// The title brings its own margin.
void MenuComponentQuest::UpdateHeight()
{
    MenuBaseComponent::UpdateHeight();
    targetHeight -= baseComponentSpacer;
}

void MenuComponentQuest::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    for (const BaseComponentStruct& row : componentList)
        if (SceneObject* object = row.component->sceneObject; object->Scale().y < 1.0f)
            object->SetScale(1.0f, MoveTowards(object->Scale().y, 1.0f, SCALE_SPEED * seconds));

    // Three stages: follow the quest, start the countdown once, then begin to leave when less than
    // 0.3 remains. removeMe keeps the countdown from being started again.
    if (!questData->isFinished)
        CheckForComponentUpdate();
    else if (!removeMe)
        PrepareRemove();
    else if (card && removeMeCountdown < SHRINK_TIME)
        PrepareRemoveMe();
}

void MenuComponentQuest::PrepareRemove()
{
    const bool showsPayout = questData->isSolved && !questData->isChanged && card->GetRewards().ShowPayout();
    removeMe = true;
    removeMeCountdown = SHRINK_TIME + (showsPayout ? PAYOUT_TIME : 0.0f);
}

// ---- The buttons

MenuComponentQuest::Status MenuComponentQuest::GetStatus() const
{
    const QuestData& quest = *questData;
    // The order matters: solved comes first, so a timed quest that is still active when solved can
    // be collected at once.
    if (quest.isSolved && quest.questType != QuestType::TUTORIAL_MISSION)
        return Status::COLLECT;
    if (quest.isActive || !quest.hasTimeLimit)
        return Status::NONE;
    if (quest.questType == QuestType::DAILY_CHALLENGE)
    {
        if (SecondsToEnd(quest) <= 0.0f)
            return Status::COLLECT_PRIZES;
        if (!Game().questManager->MayTryDailyChallenge())
            return Status::WAIT_FOR_PRIZES;
    }
    return quest.isFailed ? Status::NEW_TRY : Status::START;
}

void MenuComponentQuest::CheckForComponentUpdate()
{
    // Rows are rebuilt only on a change, so this can run each frame. The goblin event therefore
    // goes out once when the quest becomes collectable, not on every frame.
    if (const Status now = GetStatus(); now != status)
    {
        status = now;
        RemoveStatusButtons();
        if (status != Status::NONE)
            AddStatusButtons();
        if (status == Status::COLLECT)
            SendEvent(GAME_EVENT_ADD_SPECIAL_OFFER_GOBLIN_TO_QUEST_SCREEN);
        Refresh();
    }
    // The countdown has to be rewritten each frame; AddStatusButtons left this label empty.
    if (status == Status::WAIT_FOR_PRIZES)
        buttons->SetText(0, TimerLine("COLLECT_IN", SecondsToEnd(*questData)));
}

void MenuComponentQuest::AddStatusButtons()
{
    const bool isDaily = questData->questType == QuestType::DAILY_CHALLENGE;
    const bool isSingle = status == Status::COLLECT || questData->questType == QuestType::SUPER_TRADER_CHALLENGE;
    buttons = isSingle ? &AddButtons(1, 38) : &AddButtons(2, 32);
    // AddButtons put the new row last. The rotation turns card, header, buttons into buttons,
    // card, header, which places it below the card and lets RemoveStatusButtons erase the first
    // entry.
    std::rotate(componentList.begin(), componentList.end() - 1, componentList.end());

    if (status == Status::COLLECT)
        buttons->AddButton("FINISH_QUEST", GAME_EVENT_FINISH_QUEST_SOLVED, questData);
    else if (status == Status::COLLECT_PRIZES)
        buttons->AddButton("COLLECT_PRICES", GAME_EVENT_FINISH_DAILY_CHALLENGE, questData);
    else if (status == Status::WAIT_FOR_PRIZES)
        buttons->AddPurchaseButton({}, 0, Currency::CONDITIONAL_ALWAYS_DISABLED, GAME_EVENT_NONE);
    else
        buttons->AddButton(StartText(*questData), GAME_EVENT_START_TIMED_QUEST, questData);

    if (isDaily)
        buttons->AddSecondaryButton("WATCH_PRICES", GAME_EVENT_SHOW_DAILY_CHALLENGE_REWARDS, questData);
    else if (!isSingle)
        buttons->AddSecondaryButton(DifficultyText(questData->difficulty), GAME_EVENT_CHANGE_QUEST_DIFFICULTY,
                                    questData);
}

void MenuComponentQuest::RemoveStatusButtons()
{
    if (!buttons)
        return;
    // Only the rotation in AddStatusButtons makes the first entry the button row; with any other
    // order this would erase a different row.
    componentList.erase(componentList.begin());
    buttons->Dispose();
    buttons->sceneObject->Destroy();
}

void MenuComponentQuest::Refresh()
{
    card->CheckForQuestUpdate();
    UpdateHeight();
    UpdateBasePositions();
}

// ---- What they do

void MenuComponentQuest::OnEventReceived(const GameEvent& event)
{
    // A box on its way out, or one whose quest was exchanged, must not start or charge for
    // anything.
    if (removeMe || questData->isChanged)
        return;
    QuestManager& quests = *Game().questManager;
    if (event.eventType == GAME_EVENT_QUEST_UPDATE_LOOT)
        return Refresh();
    if (event.Payload<QuestData>() != questData)
        return;
    switch (event.eventType)
    {
    case GAME_EVENT_START_TIMED_QUEST:
        return AskToStart();
    case GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID:
        // The dialog may have been open for a while, so the status is checked again, and before
        // Pay, so that no diamonds go for a start that is refused.
        if (MayStart() && Pay(Currency::DIAMONDS, quests.GetPriceOfSuperTraderChallenge()))
            StartQuest();
        return;
    case GAME_EVENT_CHANGE_QUEST_DIFFICULTY:
        return ChangeDifficulty();
    case GAME_EVENT_SHOW_DAILY_CHALLENGE_REWARDS:
        if (quests.dailyChallengeRequestState == DailyChallengeRequestState::READY)
            Game().CreateDailyChallengeRewardMenu(quests.dailyChallengeCurrentRank);
        return;
    case GAME_EVENT_CONFIRM_RESTART_QUEST:
        if (!questData->isSolved)
            questData->ResetQuest();
        return;
    case GAME_EVENT_QUEST_PROGRESS_UPDATE:
        return Refresh();
    default:
        return;
    }
}

void MenuComponentQuest::AskToStart()
{
    if (!MayStart())
        return;
    // During the cooldown the start costs diamonds; the dialog's answer returns as
    // GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID.
    if (questData->questType == QuestType::SUPER_TRADER_CHALLENGE &&
        Game().questManager->GetSecondsToNextSuperTraderChallenge() > 0)
        CreateMenuConfirmSuperTraderChallengePaid(questData);
    else
        StartQuest();
}

/// The clock runs from now on, so the player is taken to town.
void MenuComponentQuest::StartQuest()
{
    Game().questManager->StartQuest(*questData);
    Game().LeaveTabForTown();
}

void MenuComponentQuest::ChangeDifficulty()
{
    // The quest may have moved on since the buttons were last built; label 1 is written only while
    // they still match the status.
    if (!MayStart() || status != GetStatus())
        return;
    // ssize is signed, so an empty reward list gives -1, which max lifts to 0.
    const int hardest = std::max<int>(std::ssize(questData->treasureReward) - 1, 0);
    questData->difficulty = std::min((questData->difficulty + 1) % 3, hardest);
    questData->ClearProgress(); // the last try aimed at another number
    buttons->SetText(1, DifficultyText(questData->difficulty));
    PlaySFX(SFX::WUUMP_1);
    Refresh();
}

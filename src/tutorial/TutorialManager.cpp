/*
 * Plays the tutorial one step at a time. Each Update first closes a step that is over, then picks
 * the next from the table, then drives the current one: its script runs under a dimming layer, and
 * once that layer has faded out its mission is created. The step's own scriptCounter and
 * questStarted say how far it has come, while tutorialsSolved and tutorialConditionReached decide
 * what may come next. The table is built in code and not saved, so AddTutorials has to run before
 * a step can be found, both in a new game and after a load.
 */
#include "tutorial/TutorialManager.h"

#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/screens/TutorialDialog.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/BlockingLayer.h"

#include <algorithm>

namespace
{
using enum TutorialEvent;
using enum TutorialCondition;

constexpr float FADE_SPEED = 2.0f, DIMMING = 0.5f;
constexpr int ENOUGH_HEROES = 7; // nobody is asked to invite more

/// What a player does on the way through the missions.
constexpr TutorialCondition FIRST_DEEDS[] = { TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD,
                                              TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL,
                                              TUTORIAL_CONDITION_CHEST_OPENED, TUTORIAL_CONDITION_REPRODUCE };

// Puts a place of the town into the middle of the screen. The place is scaled before it is
// subtracted: on a screen 1000 wide, x = 100 at a cityScale of 2 gives 500 - 200 = 300.
void LookAt(Vector2 place)
{
    const Engine& engine = Engine::Get();
    CityMapManager& map = *Game().cityMapManager;
    map.SetTutorialCameraPosition(engine.ScreenWidth() / 2 - place.x * map.cityScale,
                                  engine.ScreenHeight() / 2 - place.y * map.cityScale);
}
}

TutorialManager::TutorialManager() = default;
TutorialManager::~TutorialManager() = default;

// ---- Life

void TutorialManager::VisitFields(FieldVisitor& visit)
{
    visit("tutorialsSolved", tutorialsSolved);
    visit("tutorialConditionReached", tutorialConditionReached);
    // The whole step is saved, but PostLoadGame takes only its progress from it and the rest from
    // the table.
    visit("currentTutorial", currentTutorial);
    visit("currentTutorialPointer", currentTutorialPointer);
    visit("currentTutorialPointerBuildingUniqueID", currentTutorialPointerBuildingUniqueID);
    visit("currentTutorialTaskCounter", currentTutorialTaskCounter);
}

void TutorialManager::InitTutorialManager()
{
    const Edition& edition = Game().edition;
    AddTutorials();
    // Without DEBUG_START_WITH_TUTORIAL every step counts as solved, so FindNextTutorial has
    // nothing to offer. With it, only the steps up to and including DEBUG_SKIP_TUTORIAL_STEP do,
    // by their number in the enum and not by their place in the table.
    for (const Ref<TutorialData>& step : tutorials)
        if (!edition.DEBUG_START_WITH_TUTORIAL ||
            static_cast<int>(step->tutorialEvent) <= edition.DEBUG_SKIP_TUTORIAL_STEP)
            AddTutorial(step->tutorialEvent);
    if (!edition.DEBUG_START_WITH_TUTORIAL)
        SkipUpToLevel(1);
}

void TutorialManager::SkipUpToLevel(int level)
{
    // The first deeds count as done whatever the level is, as no step has to name them as its
    // condition.
    for (const TutorialCondition deed : FIRST_DEEDS)
        AddTutorialCondition(deed);
    for (const Ref<TutorialData>& step : tutorials)
    {
        // Level 5 skips the scenes for levels 4 and 5 and leaves the one for level 6 to be played.
        // The steps needn't be sorted by level, so the loop goes on.
        if (step->minLevel > level)
            continue;
        AddTutorial(step->tutorialEvent);
        if (step->hasMinCondition)
            AddTutorialCondition(step->minCondition);
    }
}

void TutorialManager::CleanUpAfterPrepareJSON()
{
    // GetCurrentTutorialEvent gives NONE when there is no step, so currentTutorial is read only
    // when it is set.
    if (GetCurrentTutorialEvent() == TUTORIAL_OPEN_CHEST && currentTutorial->questStarted)
        PutPracticeChestBack();
}

void TutorialManager::PostLoadGame()
{
    AddTutorials();
    currentTutorialTaskCounter = std::max(currentTutorialTaskCounter, 0);
    resumesTutorialPointer = true;
    // The saved step is taken out and replaced by its twin from the new table. If the table has no
    // such event any more, currentTutorial stays null and Update looks for the next step.
    const Ref<TutorialData> saved = std::exchange(currentTutorial, nullptr);
    if (!saved)
        return;
    for (const Ref<TutorialData>& step : tutorials)
    {
        if (step->tutorialEvent != saved->tutorialEvent)
            continue;
        // A script may have become shorter since the save: a counter of 6 in a script of 4 entries
        // becomes 4, which is its end.
        step->scriptCounter = std::clamp(saved->scriptCounter, 0, step->GetScriptLength());
        step->questStarted = saved->questStarted;
        // What was left of the delay goes on, but never beyond the table's value: 0.7 saved
        // against 2.0 stays 0.7, and 5.0 becomes 2.0.
        step->delayedNextTutorial = std::min(saved->delayedNextTutorial, step->delayedNextTutorial);
        currentTutorial = step;
    }
}

void TutorialManager::Dispose()
{
    if (dialogView)
        dialogView->Dispose();
    if (visualBlockingLayer)
        visualBlockingLayer->Dispose();
    for (const Tab tab : { TAB_EMPLOYEES, TAB_MY_CITY, TAB_QUESTS })
        Game().bottomBarManager->RemoveTutorialPointer(tab); // the bar outlives a load
}

// ---- What is solved and reached

bool TutorialManager::HasTutorialSolved(TutorialEvent event) const
{
    return std::ranges::find(tutorialsSolved, event) != tutorialsSolved.end();
}

bool TutorialManager::HasTutorialConditionReached(TutorialCondition condition) const
{
    return std::ranges::find(tutorialConditionReached, condition) != tutorialConditionReached.end();
}

void TutorialManager::AddTutorial(TutorialEvent event)
{
    // The list is saved and steps are reported more than once, so each event may enter it only
    // once.
    if (!HasTutorialSolved(event))
        tutorialsSolved.push_back(event);
}

void TutorialManager::AddTutorialCondition(TutorialCondition condition)
{
    if (!HasTutorialConditionReached(condition))
        tutorialConditionReached.push_back(condition);
}

void TutorialManager::AddDelayedTutorialCondition(TutorialCondition condition, float seconds)
{
    if (HasTutorialConditionReached(condition))
        return;
    // A second call replaces both the condition and its timer, and the first condition is then not
    // added. Neither field is visited by VisitFields.
    addDelayedCondition = condition;
    addDelayedConditionTimer = seconds;
}

TutorialEvent TutorialManager::GetCurrentTutorialEvent() const
{
    return currentTutorial ? currentTutorial->tutorialEvent : NONE;
}

TutorialData* TutorialManager::FindNextTutorial() const
{
    const int level = Game().playerData->cityLevel;
    // The order of the table decides when several steps are due: at level 5, with the scenes for
    // levels 4 and 5 both unsolved, the one for level 4 comes first.
    for (const Ref<TutorialData>& step : tutorials)
        if (step->minLevel <= level && !HasTutorialSolved(step->tutorialEvent) &&
            (!step->hasMinCondition || HasTutorialConditionReached(step->minCondition)))
            return step;
    return nullptr;
}

bool TutorialManager::WaitsForQuest() const
{
    // Needs a current step. Callers check that before they ask.
    return currentTutorial->startsQuest && Game().questManager->CheckOnTutorialQuestRunning();
}

bool TutorialManager::WillTriggerTutorial() const
{
    return currentTutorial && !WaitsForQuest();
}

// ---- From step to step

void TutorialManager::Update(float seconds)
{
    if (currentTutorial && CheckForNextTutorial(seconds))
    {
        // The step has to be listed as solved before StartNextTutorial runs below, or
        // FindNextTutorial would return it again. It stays current until FinishTutorial is
        // through.
        AddTutorial(currentTutorial->tutorialEvent);
        FinishTutorial();
        currentTutorial = nullptr;
    }
    if (!currentTutorial && Game().MayStartTutorialScreen())
        StartNextTutorial();
    if (currentTutorial)
    {
        // The order matters: the fade may take the layer down, and only then can
        // StartTutorialQuest create the mission, still in the same Update. The hand is updated
        // before that, so it turns to the new mission's task one Update later.
        AddTutorialLayer();
        UpdateTutorialPointer();
        FadeTutorialLayer(seconds);
        StartTutorialQuest();
        if (currentTutorial->tutorialEvent == TUTORIAL_REFILL_SLOTS)
            ReportFullShelves();
    }
    // This counts down even when no step is on. The slot is emptied as the condition is added, so
    // it fires once, and a step that waits for it can start in the next Update at the earliest.
    if (addDelayedCondition && (addDelayedConditionTimer -= seconds) <= 0.0f)
        AddTutorialCondition(*std::exchange(addDelayedCondition, std::nullopt));
}

/// Whether the current step is over. It ends only where the next one can begin: over the town.
bool TutorialManager::CheckForNextTutorial(float seconds)
{
    GameManager& game = Game();
    TutorialData& step = *currentTutorial;
    // A step whose mission hasn't been created yet must be held here: WaitsForQuest finds no
    // mission running then, and the step would end without ever handing it out.
    if (!step.HasScriptEnded() || tutorialScreen || (step.startsQuest && !step.questStarted) || WaitsForQuest())
        return false;
    if (step.delayedNextTutorial > 0.0f)
    {
        // The delay stands still while the game is paused. Even the Update that uses it up returns
        // false: 0.01 left and 0.016 passed gives -0.006, and the step can end in the next one.
        if (!game.IsPaused())
            step.delayedNextTutorial -= seconds;
        return false;
    }
    if (game.IsMenuForgeActive())
        game.bottomBarManager->AddTutorialPointer(TAB_MY_CITY);
    return game.IsCityTabActive();
}

void TutorialManager::StartNextTutorial()
{
    currentTutorial = FindNextTutorial();
    // A town with 7 heroes or more has this step marked as solved without its script or mission,
    // and the search is made once more. With 6 it is played.
    if (GetCurrentTutorialEvent() != TUTORIAL_INVITE_MORE_HEROES || Game().playerData->heroCount < ENOUGH_HEROES)
        return;
    AddTutorial(TUTORIAL_INVITE_MORE_HEROES);
    currentTutorial = FindNextTutorial();
}

void TutorialManager::StartTutorialQuest()
{
    TutorialData& step = *currentTutorial;
    if (!step.startsQuest || step.questStarted || !step.HasScriptEnded() || tutorialScreen)
        return;
    // The preparations come before the mission, and the report about what stands comes after it,
    // when there is a mission to report to.
    PrepareTutorialQuest();
    Game().questManager->CreateTutorialQuest(step.tutorialEvent);
    // This makes the mission start once. It is restored by PostLoadGame, so a load doesn't create
    // a second one.
    step.questStarted = true;
    ReportWhatStands();
}

// ---- The script

void TutorialManager::AddTutorialLayer()
{
    // After a load another screen may have been first.
    if (tutorialScreen || currentTutorial->HasScriptEnded() || !Game().MayStartTutorialScreen())
        return;
    tutorialScreen = true;
    SceneObject* layer = PrefabFactory::Create(PrefabFactory::VISUAL_BLOCKING_LAYER);
    // The pause hangs on the layer, so the game stands still until FadeTutorialLayer or Dispose
    // removes it.
    layer->Add<PausesGame>();
    visualBlockingLayer = layer->Get<VisualBlockingLayer>();
    visualBlockingLayer->Create(CityMapManager::TUTORIAL_OVERLAY_Z + 1.0f);
    // Behind the dialogs', until it has faded.
    const Engine& engine = Engine::Get();
    layer->Add<BlockingLayer>().Create(0.0f, 0.0f, engine.ScreenWidth(), engine.ScreenHeight(),
                                       InputControlManager::TUTORIAL_BLOCKING_LAYER_Z);
    UpdateTutorialScript();
    SendEvent(GAME_EVENT_STATIC_OVERLAY_MENU_KILL, Box(-1.0f));
    SendEvent(GAME_EVENT_START_TUTORIAL);
}

void TutorialManager::FadeTutorialLayer(float seconds)
{
    if (!tutorialScreen)
        return;
    const bool hasEnded = currentTutorial->HasScriptEnded();
    // At a speed of 2 per second the layer needs half a second each way. The alpha is this value
    // times 0.5, so the town is never dimmed by more than half.
    scriptStatus = std::clamp(scriptStatus + (hasEnded ? -FADE_SPEED : FADE_SPEED) * seconds, 0.0f, 1.0f);
    visualBlockingLayer->SetAlpha(scriptStatus * DIMMING);
    if (!hasEnded || scriptStatus > 0.0f)
        return;
    tutorialScreen = false;
    visualBlockingLayer->Dispose();
    SendEvent(GAME_EVENT_FINISH_TUTORIAL);
}

/// Plays on up to the next dialog.
void TutorialManager::UpdateTutorialScript()
{
    // Camera moves are passed at once, while a dialog stops the loop with the counter still on it.
    // For a camera move followed by a dialog, the counter goes from 0 to 1 and stays there until
    // the dialog is done. A game saved meanwhile shows the same dialog again.
    for (TutorialData& step = *currentTutorial; !step.HasScriptEnded(); ++step.scriptCounter)
    {
        const TutorialScript& entry = step.tutorialScript[step.scriptCounter];
        if (const auto* camera = std::get_if<TutorialScriptCameraAction>(&entry))
        {
            LookAt(camera->targetPosition);
            continue;
        }
        dialogView = PrefabFactory::Create(PrefabFactory::TUTORIAL_DIALOG)->Get<TutorialDialog>();
        dialogView->sceneObject->SetPosition(0.0f, 0.0f, CityMapManager::TUTORIAL_OVERLAY_Z);
        dialogView->Create(std::get<Ref<TutorialScriptDialog>>(entry));
        return;
    }
}

void TutorialManager::TriggerTutorialDialogDone()
{
    if (!currentTutorial)
        return;
    // The dialog's own entry is left behind here, since UpdateTutorialScript returned without
    // counting it. Camera moves after the last dialog are still played, and then the script has
    // ended.
    ++currentTutorial->scriptCounter;
    UpdateTutorialScript();
}

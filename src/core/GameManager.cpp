/*
 * Runs the game from boot to exit: it owns the managers and records, steps them, and answers the
 * engine's calls for pause, focus and closing. A step first handles the back key and loading, then
 * a requested save game, then updates the managers and opens the screens that were asked for.
 * Flags for open screens, shared by the MayStart methods and the back key, decide what may open or
 * close. Leaving saves the town, and coming back simulates the time away and pays out its
 * earnings.
 */
#include "core/GameManager.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/Autosaves.h"
#include "core/LoadingScreen.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "core/SaveTrouble.h"
#include "core/SoundManager.h"
#include "core/SpriteResourceManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
#include "items/screens/InfoTouchElement.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "services/AdManager.h"
#include "services/AnalyticsManager.h"
#include "services/AntiAddictionManager.h"
#include "services/NotificationManager.h"
#include "services/ServerConfig.h"
#include "services/VossiksApi.h"
#include "shop/IAPManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/screens/IntroScreen.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/InputControlManager.h"

#include <algorithm>
#include <utility>

namespace
{
/// Between the years 1 and 1970.
constexpr int64_t SECONDS_TO_1970 = 62'135'596'800;

/// For whoever only watches, or stays in one tab. Not in a pause, where a choice may be open that no save holds, and
/// not in every step while the disk refuses.
void SaveRunningTown()
{
    constexpr double LONGEST_UNSAVED = 300.0; // seconds
    const GameManager& game = Game();
    const PlayerData& player = *game.playerData;
    // The later of the two counts, so a failed try also starts a new wait: after an autosave at
    // 1000 and a failure at 1300, the next try comes at 1600.
    const double lastTry = std::max(player.lastAutosaveUsedGameTime, player.lastFailedSaveGameTime);
    if (player.sessionPlayTime - lastTry >= LONGEST_UNSAVED && !game.IsPaused() && !game.resetTutorialAtRestart)
        SaveGame().Save(SaveGame::AUTOSAVE);
}

/// Who leaves may just have done something, so an autosave is due however short ago the last one was. Not without a
/// step since then: when a minimised game is closed, the next start tells what has come in.
void SaveBeforeLeaving()
{
    PlayerData& player = *Game().playerData;
    // Dates the last autosave one full interval back. With 500 seconds played, an autosave at 450
    // and an interval of 120, it now counts as made at 380. If no time has passed since the last
    // one, the date stays.
    if (player.sessionPlayTime > player.lastAutosaveUsedGameTime)
        player.lastAutosaveUsedGameTime = player.sessionPlayTime - Game().edition.AUTOSAVE_INTERVAL;
    SaveGame().Save(SaveGame::AUTOSAVE);
}

/// Double gold that ran out during the absence doubles only its share of what came in. Returns by how much the purse
/// grew: there are bonuses, and a full one takes no more.
int AddGoldEarnedAway(int gold, float seconds)
{
    PlayerData& player = *Game().playerData;
    const int before = player.gold;
    // The remaining time is negative once the bonus has run out. Away for 1000 seconds with -600
    // remaining, it covered the first 400, so of 500 gold 200 go in with the bonus and 300
    // without. An absence of 0 seconds never reaches the division, because covered is then not
    // below seconds.
    const double covered = std::clamp<double>(seconds + player.GetBonusGoldTimeRemaining(), 0.0, seconds);
    const int doubled = player.bonusGoldActive && covered < seconds ? static_cast<int>(gold * covered / seconds) : gold;
    player.AddGold(doubled);
    // The bonus is switched off only for the second AddGold and then put back as it was, so that
    // the uncovered share isn't doubled.
    const bool runsOn = std::exchange(player.bonusGoldActive, false);
    player.AddGold(gold - doubled);
    player.bonusGoldActive = runsOn;
    return player.gold - before;
}
}

GameManager* GameManager::instance = nullptr;

// Valid only while a GameManager exists, since the pointer isn't checked.
GameManager& Game()
{
    return *GameManager::instance;
}

GameManager::GameManager() : edition(Edition::OfThisRun())
{
    instance = this;
    // A fixed seed makes the random streams repeatable. The three get neighbouring seeds, such as
    // 7, 8 and 9, and separate states, so drawing for decorations or the hero board doesn't shift
    // the results of the main one.
    const uint64_t seed = Engine::Get().options.seed.value_or(static_cast<uint64_t>(Now()));
    random = Random(seed);
    decorationRandom = Random(seed + 1);
    heroBoardRandom = Random(seed + 2);
}

GameManager::~GameManager()
{
    if (instance == this)
        instance = nullptr;
}

void GameManager::OnAttached()
{
    Engine::Get().listener = this;
    InitGame();
}

/// The records go while the scene around them still stands.
void GameManager::OnDestroyed()
{
    // Another listener may have taken over by now, and that one must stay.
    if (Engine::Get().listener == this)
        Engine::Get().listener = nullptr;
    looseHolds.clear();
    playerData = nullptr;
    buildingManager = nullptr;
    heroManager = nullptr;
    employeeManager = nullptr;
    achievementManager = nullptr;
    tutorialManager = nullptr;
    hintManager = nullptr;
    questManager = nullptr;
}

// ---- Time

int64_t GameManager::Now()
{
    return Engine::Get().clock.Now();
}

// Repairs a difference between two times of which one counts from the year 1 and the other from
// 1970. Such a difference is off by about 62 billion seconds, far beyond any real one:
// 62'135'596'900 becomes 100, and -62'135'596'700 becomes 100 too. Anything within 90 percent of
// the offset passes unchanged. A value corrected by the first test can't meet the second.
int64_t GameManager::NowCorrection(int64_t seconds)
{
    constexpr float LIMIT = 0.9f * static_cast<float>(SECONDS_TO_1970);
    if (static_cast<float>(seconds) > LIMIT)
        seconds -= SECONDS_TO_1970;
    if (static_cast<float>(seconds) < -LIMIT)
        seconds += SECONDS_TO_1970;
    return seconds;
}

int GameManager::Day(int64_t ticks)
{
    return static_cast<int>(ticks / (TICKS_PER_SECOND * SECONDS_PER_DAY));
}

// ---- Screen

float GameManager::GetDefaultScale()
{
    const Engine& engine = Engine::Get();
    // The shorter side counts, so turning the screen changes nothing: 1080 by 1920 gives 1, 720 by
    // 1280 gives about 0.67. It reads a default Edition, so it also works before there is a
    // GameManager.
    return std::min(engine.ScreenWidth(), engine.ScreenHeight()) / Edition().SCREEN_DEFAULT_SIZE;
}

float GameManager::GetScreenRatio()
{
    const Engine& engine = Engine::Get();
    return static_cast<float>(engine.ScreenHeight()) / static_cast<float>(engine.ScreenWidth());
}

float GameManager::GetSquatness()
{
    constexpr float SLIM = 1.7f;
    return std::max(SLIM - GetScreenRatio(), 0.0f);
}

// ---- Pause

void GameManager::Pause()
{
    // Each call adds a hold of its own, so two calls to Pause need two calls to Resume.
    looseHolds.push_back(std::make_unique<PauseHold>());
}

void GameManager::Resume()
{
    // Only holds made by Pause are released here. Those that others keep still count in IsPaused.
    if (!looseHolds.empty())
        looseHolds.pop_back();
}

bool GameManager::IsPaused() const
{
    return PauseHold::Count() > 0 || (antiAddictionManager && antiAddictionManager->blockGame);
}

// ---- What is on the screen

Tab GameManager::GetCurrentTab() const
{
    // Before the bottom bar exists, the city counts as the current tab.
    return bottomBarManager ? bottomBarManager->currentTab : BottomBarManager::TAB_MY_CITY;
}

bool GameManager::IsCityTabActive() const
{
    // The city and the building menu share one tab, and showMenuBuilding tells which of them is in
    // front.
    return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && !showMenuBuilding;
}

bool GameManager::IsMenuForgeActive() const
{
    return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && showMenuBuilding;
}

bool GameManager::IsMenuForgeActive(const BuildingData* building) const
{
    return IsMenuForgeActive() && menuBuildingData == building;
}

BuildingData* GameManager::GetMenuForgeBuilding() const
{
    return IsMenuForgeActive() ? menuBuildingData.Get() : nullptr;
}

bool GameManager::MayStartLevelUpScreen() const
{
    return IsCityTabActive() && !showLevelUp && !showHeroSelectOverlay && !showBuildingSelectMenu && !showHeroList &&
           !showSimulationResultScreen && !showTreasureCollect;
}

bool GameManager::MayStartHeroSelectScreen() const
{
    // A level-up that is merely requested already blocks this screen, while MayStartLevelUpScreen
    // ignores a requested hero selection. When both wait, the level-up therefore goes first.
    return IsCityTabActive() && !requestShowLevelUp && !showLevelUp && !showBuildingSelectMenu && !showHeroList &&
           !showSimulationResultScreen && !showTreasureCollect && !tutorialManager->tutorialScreen;
}

bool GameManager::MayStartTutorialScreen() const
{
    return !IsPaused() && IsCityTabActive() && !showHeroSelectOverlay && !requestShowLevelUp && !showLevelUp &&
           !showBuildingSelectMenu && !showHeroList && !showSimulationResultScreen;
}

bool GameManager::MayStartHeroList() const
{
    // Unlike the checks above, this one doesn't ask for the city tab, so it has to rule out the
    // config and confirm menus itself.
    return !showHeroSelectOverlay && !tutorialManager->tutorialScreen && !showMenuConfig && !showLevelUp &&
           !showMenuConfirm && !showBuildingSelectMenu && !showSimulationResultScreen;
}

// ---- A step

void GameManager::OnStep(float seconds)
{
    if (Engine::Get().input.WentDown(Key::BACK))
        OnBackKey();
    if (isLoading)
    {
        // Loading may finish within this call, and then the same step goes on with the game. Until
        // then nothing below may run.
        UpdateLoadingLoop();
        if (isLoading)
            return;
    }
    if (triggerLoadSaveGame)
    {
        // Cleared before loading, so a load that fails isn't tried again in every step.
        triggerLoadSaveGame = false;
        if (SaveGame().Load(triggerLoadSaveGameSlot))
            ShowLoadedCity();
    }
    SaveRunningTown();
    UpdateManagers(seconds);
    // Comes after the managers, so a close that they ask for happens in the same step.
    if (triggerHideMenuBuilding)
        CloseBuildingMenu();
    OpenRequestedScreens();
}

void GameManager::UpdateManagers(float seconds)
{
    playerData->Update(seconds);
    heroManager->Update(seconds);
    questManager->Update(seconds);
    tutorialManager->Update(seconds);
    hintManager->Update(seconds);
    achievementManager->Update(seconds);
    employeeManager->Update(seconds);
}

void GameManager::CloseBuildingMenu()
{
    triggerHideMenuBuilding = false;
    HideBuildingMenu();
    bottomBarManager->activeForgeOnCityTab = false;
    bottomBarManager->RemoveTutorialPointer(BottomBarManager::TAB_MY_CITY);
    bottomBarManager->Refresh();
}

/// What can't open yet stays asked for.
void GameManager::OpenRequestedScreens()
{
    if (requestShowLevelUp && MayStartLevelUpScreen())
        CreateLevelUpScreen();
    if (requestHeroSelectOverlay && MayStartHeroSelectScreen())
        CreateHeroSelectOverlay();
    std::vector<Ref<TreasureData>>& queue = playerData->queuedTreasureCollect;
    if (!queue.empty() && !IsFullScreenOpen() && !tutorialManager->tutorialScreen)
    {
        // The reference is copied before the erase, which would otherwise drop the queue's hold on
        // the chest. At most one chest opens per step, and the rest wait until no full screen is
        // open.
        const Ref<TreasureData> chest = queue.front();
        queue.erase(queue.begin());
        CreateTreasureCollect(chest);
    }
}

void GameManager::ReturnToCity()
{
    HideBuildingMenu();
    bottomBarManager->activeForgeOnCityTab = false;
    bottomBarManager->RemoveTutorialPointer(BottomBarManager::TAB_MY_CITY);
    bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
}

void GameManager::ShowLoadedCity()
{
    Resume();
    ReturnToCity();
    bottomBarManager->SetDisplayMode(HUDManager::MODE_FULL, false);
}

// Closes one thing per press, and the first match in the chain wins, so the order has to run from
// the front to the back. With a confirm question over the config menu, the first press closes the
// question and the second the menu. With nothing open, the key opens the config menu.
void GameManager::OnBackKey()
{
    // This only queues an event, so the menu is still open when OnBackKey returns.
    const auto close = [](float depth) { SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(depth)); };
    if (adManager && adManager->proxy->TakeBackKey())
        return;
    if (isLoading)
    {
        // While loading, the key works only at the login prompt, where it ends the game.
        if (!needsConfirmLogin)
            return;
        CloseApplication();
        Engine::Get().Quit();
    }
    else if (IntroScreen* intro = Engine::Get().scene.Find<IntroScreen>())
        intro->Hurry();
    else if (iapManager->store->OnBackKey())
        return;
    else if (currentInfoTouchElement)
        currentInfoTouchElement->PrepareDispose();
    else if (currentInfoTouchText)
        currentInfoTouchText->PrepareDispose();
    else if (showMenuConfirm)
        close(InputControlManager::CONFIRM_SELECTION_Z);
    else if (showMenuConfig)
        close(InputControlManager::CONFIG_SELECTION_Z);
    else if (showEmployeeCard)
        SendEvent(GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
    else if (showBuildingCard)
        SendEvent(GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
    else if (showBuildingSelectMenu)
        close(InputControlManager::BUILDING_SELECTION_Z);
    else if (showEmployeeSelectMenu)
        close(InputControlManager::EMPLOYEE_SELECTION_Z);
    else if (showDailyChallengeRewardList)
        close(InputControlManager::DAILY_CHALLENGE_REWARD_LIST_Z);
    else if (showDailyChallengeOverview)
        close(InputControlManager::DAILY_CHALLENGE_OVERVIEW_Z);
    else if (showMenuEmployees || showMenuQuests || showMenuSocial || showMenuShop || showMenuBuilding)
    {
        ReturnToCity();
        hudManager->SetDisplayMode(HUDManager::MODE_FULL, false);
    }
    else if (showLevelUp || showSimulationResultScreen || showTreasureCollect || showHeroSelectOverlay)
        return; // these close only by their own taps
    else if (showHeroList)
        close(InputControlManager::HERO_LIST_Z);
    else
        CreateConfigMenu();
}

// ---- Away and back

void GameManager::DeleteAutosaves()
{
    for (const int file : Autosaves::FILES)
        SaveGame().Delete(file);
}

void GameManager::CloseApplication()
{
    // The restarted tutorial must not find an old town, so the autosaves are deleted and nothing
    // is saved.
    if (resetTutorialAtRestart)
        return DeleteAutosaves();
    // There are no records yet if the game is closed early in loading.
    if (playerData)
        SaveBeforeLeaving();
    // Read after the save above, so that its failure also shows in the exit status.
    if (SaveTrouble::Get().lastSaveFailed)
        Engine::Get().exitStatus = 1;
    if (notificationManager)
        notificationManager->SetNotificationsActive(true);
}

void GameManager::HandlePauseApplication(bool paused)
{
    // Repeated reports of the same state are dropped. A second pause would otherwise move
    // pausedAtTick, and a second return would pay for the same absence twice.
    if (paused == pauseState || !notificationManager || !playerData)
        return;
    if (paused)
    {
        pausedAtTick = Now();
        if (resetTutorialAtRestart)
            DeleteAutosaves();
        else
            SaveBeforeLeaving();
    }
    else
    {
        playerData->GiveSeasonGrace();
        // A clock that was set back gives a negative time, which earns nothing.
        if (const int64_t away = Now() - pausedAtTick; away > 0 && !IsPaused())
            StartOfflineSimulation(static_cast<float>(away / TICKS_PER_SECOND));
    }
    pauseState = paused; // an open menu hasn't shown the player what came meanwhile
    notificationManager->SetNotificationsActive(paused);
}

void GameManager::StartOfflineSimulation(float seconds)
{
    if (!playerData->IsPastTutorial())
        return;
    tmpUnicornFoodCount = 0;
    // The buildings run in two halves around the heroes: an hour away means 1800 seconds of
    // buildings, 3600 of heroes and another 1800 of buildings. The heroes thus meet what the first
    // half made, and the second half follows on what they did.
    buildingManager->StartOfflineSimulation(seconds / 2.0f);
    SimulationEarnings earnings = heroManager->StartOfflineSimulation(seconds);
    if (earnings.gold > 0 || earnings.ap > 0)
    {
        // The total is built anew from what really reached the purse. If two buildings earned 300
        // and 200 but there is room for only 400, and no bonus runs, the entries become 300 and
        // 100 and the result screen gets 400.
        earnings.gold = 0;
        for (int& gold : earnings.buildingGoldSum)
        {
            gold = AddGoldEarnedAway(gold, seconds);
            earnings.gold += gold;
        }
        playerData->GainXP(earnings.ap);
        CreateSimulationResultScreen(earnings);
    }
    buildingManager->StartOfflineSimulation(seconds / 2.0f);
}

void GameManager::OnApplicationPause(bool away)
{
    // Goes first, so its IsPaused check sees blockGame as it was before the anti-addiction manager
    // handles the change.
    HandlePauseApplication(away);
    if (antiAddictionManager)
        antiAddictionManager->HandlePause(away);
}

/// The game plays on behind other windows, so this is only a good moment to save.
void GameManager::OnApplicationFocus(bool focused)
{
    // Unlike SaveBeforeLeaving, this doesn't date the last autosave back, so switching windows
    // often doesn't make an autosave due each time.
    if (!focused && !isLoading && !resetTutorialAtRestart)
        SaveGame().Save(SaveGame::AUTOSAVE);
}

bool GameManager::OnApplicationClose()
{
    CloseApplication();
    return false;
}

// ---- Events that belong to no single screen

void GameManager::On(EventType type, EventHandler handler)
{
    // Handlers of the same type add up and run in the order they were added.
    eventHandlers[type].push_back(std::move(handler));
}

void GameManager::OnEventReceived(const GameEvent& event)
{
    // Looks the type up with find, because indexing would add an empty list for every type without
    // a handler.
    if (const auto found = eventHandlers.find(event.eventType); found != eventHandlers.end())
        for (size_t i = 0; i < found->second.size(); ++i)
            found->second[i](event);
}

#pragma once

#include "core/Edition.h"
#include "core/GameEventManager.h"
#include "core/PauseHold.h"
#include "engine/AppListener.h"
#include "engine/Random.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

class AchievementManager;
class AdManager;
class AnalyticsManager;
class AntiAddictionManager;
class BottomBarManager;
class BuildingData;
class BuildingManager;
class CityMapManager;
class EmployeeData;
class EmployeeManager;
class HeroData;
class HeroManager;
class HintManager;
class HUDManager;
class IAPManager;
class InfoTouchElement;
class InfoTouchText;
class InputControlManager;
class LoadingScreen;
class MenuConfirm;
class NotificationManager;
class PlayerData;
class QuestManager;
class ServerConfig;
class SoundManager;
class SpriteResourceManager;
class TreasureData;
class TutorialManager;
class VossiksApi;
struct SimulationEarnings;
enum class EmployeeCardOption : int;
enum Tab : int;

/// The one long-lived owner of the game: its managers, its clock and pause, and one object and one flag for each kind
/// of screen. Everything else reaches the managers through it and never keeps them, because a load replaces them.
class GameManager : public Component, public GameEventReceiver, public AppListener
{
public:
    static GameManager* instance;

    GameManager();
    ~GameManager() override;

    Edition edition;
    /// Rules, decoration and the hero board draw from sequences of their own, so that a falling leaf changes no fight.
    Random random, decorationRandom, heroBoardRandom;

    // --- Managers ---

    Link<InputControlManager> inputControlManager;
    Link<SpriteResourceManager> srm;
    Ref<ServerConfig> serverConfig;
    Link<LoadingScreen> loadingScreen;
    Ref<PlayerData> playerData;
    Ref<BuildingManager> buildingManager;
    Link<AntiAddictionManager> antiAddictionManager;
    Link<CityMapManager> cityMapManager;
    Ref<HeroManager> heroManager;
    Ref<EmployeeManager> employeeManager;
    Ref<AchievementManager> achievementManager;
    Link<BottomBarManager> bottomBarManager;
    Link<SoundManager> soundManager;
    Link<HUDManager> hudManager;
    Link<AnalyticsManager> analyticsManager;
    Ref<TutorialManager> tutorialManager;
    Ref<HintManager> hintManager;
    Ref<QuestManager> questManager;
    Link<AdManager> adManager;
    Link<IAPManager> iapManager;
    Link<NotificationManager> notificationManager;
    Link<VossiksApi> vossiksApi;

    // --- Screens: one object and one flag for each kind ---

    Link<SceneObject> menuBuilding, menuShop, menuEmployees, menuQuests, menuSocial, buildingSelect, treasureCollect,
        employeeSelect, levelUp, employeeCard, menuConfirm, menuConfig, heroList, dailyChallengeRewardList,
        dailyChallengeOverview, buildingCard, simulationResultScreen, heroSelectOverlay, menuLegal;
    bool showMenuBuilding = false, showMenuShop = false, showMenuEmployees = false, showMenuQuests = false,
         showMenuSocial = false, showBuildingSelectMenu = false, showTreasureCollect = false,
         showEmployeeSelectMenu = false, showLevelUp = false, showEmployeeCard = false, showMenuConfirm = false,
         showMenuConfig = false, showHeroList = false, showDailyChallengeRewardList = false,
         showDailyChallengeOverview = false, showBuildingCard = false, showSimulationResultScreen = false,
         showHeroSelectOverlay = false, showMenuLegal = false;
    Link<BuildingData> menuBuildingData; // the building that the building menu shows
    Link<InfoTouchElement> currentInfoTouchElement;
    Link<InfoTouchText> currentInfoTouchText;
    int globalInfoTextCount = 0;

    // --- Loading ---

    bool isLoading = true;
    int loadingStep = -30;
    bool mayContinueLoading = true;
    bool needsConfirmLogin = false;
    bool needsAcceptLegal = false; // the loading shows the legal screen; no edition asks for it
    bool privacyWarningShown = false;
    int maxLevelReached = 0;

    // --- Frame, pause and catch-up ---

    bool pauseState = false;
    int64_t pausedAtTick = 0;
    bool triggerLoadSaveGame = false;
    int triggerLoadSaveGameSlot = 0;
    bool triggerHideMenuBuilding = false;
    bool requestShowLevelUp = false;
    bool requestHeroSelectOverlay = false;
    int tmpUnicornFoodCount = 0;
    bool resetTutorialAtRestart = false; // the next way out deletes the autosaves instead of writing one
    bool enforceCheatWarning = false;

    // --- Time: ticks of 100 ns of local wall-clock time since 1970 ---

    static int64_t Now();
    /// Repairs an elapsed time that is off by the span from year 1 to 1970.
    static int64_t NowCorrection(int64_t seconds);
    static int Day(int64_t ticks);
    static int Day() { return Day(Now()); }

    // --- Screen geometry ---

    /// Everything that is laid out in design pixels is multiplied by it.
    static float GetDefaultScale();
    /// Height by width.
    static float GetScreenRatio();
    /// How much squatter the screen is than a slim phone, by which layouts shrink; 0 for slim ones.
    static float GetSquatness();
    bool IsIPhoneXGeneration() const { return false; }

    // --- Pause. Screens hold a PauseHold; these two are for who can't keep one. ---

    void Pause();
    void Resume();
    bool IsPaused() const;

    // --- What is on the screen ---

    bool IsCityTabActive() const;
    bool IsMenuForgeActive() const;
    bool IsMenuForgeActive(const BuildingData* building) const;
    BuildingData* GetMenuForgeBuilding() const;
    Tab GetCurrentTab() const;
    bool MayStartLevelUpScreen() const;
    bool MayStartHeroSelectScreen() const;
    bool MayStartTutorialScreen() const;
    bool MayStartHeroList() const;
    bool MayShowHeroListButton() const { return true; }
    /// The cloud-login prompt or the legal screen waits while the game loads; touches and events get through to it.
    bool IsLoadingPromptOpen() const { return needsConfirmLogin || showMenuLegal; }

    // --- Screen factory: ScreenFactory.cpp ---

    void CreateMenuShop();
    void CreateMenuQuests();
    void CreateMenuSocial();
    void DisposeMenuShop();
    void DisposeMenuQuests();
    void DisposeMenuSocial();
    void CreateMenuEmployees();
    void ShowMenuEmployees();
    void HideMenuEmployees();
    void DisposeMenuEmployees();
    void UpdateOrCreateBuildingMenu(BuildingData* building, bool show);
    void ShowBuildingMenu();
    void HideBuildingMenu();
    void DisposeBuildingMenu();
    void RemoveBuildingFromBottomBar();
    /// To the open map, whichever building's menu was left open there.
    void LeaveTabForTown();
    void CreateBuildingSelectMenu(int x, int y, BuildingData* slot);
    void CreateHeroListMenu(HeroData* focus);
    void CreateDailyChallengeRewardMenu(int position);
    void CreateDailyChallengeOverviewMenu();
    void CreateEmployeeSelectMenu(BuildingData* building, int slot);
    void CreateEmployeeSelectForWorkerRequestMenu(int buildingType);
    void CreateConfigMenu();
    void CreateLegalMenu();
    void CreateEmployeeCard(EmployeeData* employee);
    void CreateEmployeeCard(EmployeeData* employee, BuildingData* building, int slot, EmployeeCardOption option);
    void CreateEmployeeCardFromSelectScreen(EmployeeData* employee, BuildingData* building, int slot,
                                            int formerSelectedInSlot, EmployeeCardOption option);
    void CreateBuildingCard(BuildingData* building, int price, bool canBePurchased, bool isOnMap);
    void CreateLevelUpScreen();
    void CreateHeroSelectOverlay();
    void SetHeroSelectOverlayVisible(bool visible);
    /// The map with all that lives on it, and the hero board over it.
    void SetCityVisible(bool visible);
    void CreateSimulationResultScreen(const SimulationEarnings& earnings);
    void CreateTreasureCollect(Ref<TreasureData> chest);
    void DisposeTreasureCollect();
    /// Every open screen goes at once and lets go of the pause, as before another game is loaded.
    void CloseAllScreens();

    // --- Purchases for real money: shop/Purchases.cpp ---

    /// One purchase at a time: while one is pending no other starts, and a spinner turns for a while.
    void SetPurchasePending(bool pending);
    void RemoveVisualPending();
    void ShowPaymentSuccessNotification(const std::string& text, float duration, float heightShare);
    Link<SceneObject> pendingSpinner;

    // --- Boot, frame and app signals ---

    void AddHUDManager();
    void CloseApplication();
    void StartOfflineSimulation(float seconds);
    void OnBackKey();
    void HandlePauseApplication(bool paused);
    /// Every load ends here: the game goes on in the city, whichever screen was open before.
    void ShowLoadedCity();

    StepStage GetStepStage() const override { return StepStage::GAME; }
    void OnAttached() override;
    void OnStep(float seconds) override;
    void OnDestroyed() override;
    void OnApplicationPause(bool away) override;
    void OnApplicationFocus(bool focused) override;
    bool OnApplicationClose() override;

    // --- Events that belong to no single screen; each subsystem adds its own when the game boots ---

    using EventHandler = std::function<void(const GameEvent&)>;
    void On(EventType type, EventHandler handler);
    void OnEventReceived(const GameEvent& event) override;

private:
    void InitGame();
    void UpdateLoadingLoop();
    void RunLoadingStep(int step);
    void WaitForStep(int step, bool waiting);
    void StartFirstDay();
    void SetUpNewGame();
    void LoadAutosave();
    void DeleteAutosaves();
    void UpdateManagers(float seconds);
    void OpenRequestedScreens();
    void CloseBuildingMenu();
    void ReturnToCity();
    void RegisterScreenEvents();
    bool IsFullScreenOpen() const;
    void HideCurrentTab();
    void ShowCurrentTabAgain();

    std::unordered_map<int, std::vector<EventHandler>> eventHandlers;
    std::vector<std::unique_ptr<PauseHold>> looseHolds; // of Pause and Resume
};

/// The running game.
GameManager& Game();

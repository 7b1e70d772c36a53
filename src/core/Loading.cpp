/*
 * Brings the game up in numbered steps spread over many pictures, so that the bar can move
 * meanwhile. InitGame makes what the loading screen needs; then UpdateLoadingLoop takes one number
 * at a time from loadingStep and RunLoadingStep does its work. The loop and the loading screen
 * share mayContinueLoading: the loop clears it before a step, the screen sets it once its bar has
 * caught up. The order of the steps matters, because later ones use the managers that earlier ones
 * made.
 */
#include "core/GameManager.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "city/PreparedTown.h"
#include "core/LoadingScreen.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "core/SpriteResourceManager.h"
#include "core/Subsystems.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "heroes/HeroManager.h"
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
#include "ui/toolkit/InputControlManager.h"

#include <algorithm>

namespace
{
constexpr int FIRST_STEP = -30; // the title picture alone
// A smaller z is nearer to the player, so the intro waits behind the loading screen.
constexpr float LOADING_SCREEN_Z = 2.5f, INTRO_SCREEN_Z = 3.0f;
constexpr int FIRST_SOUND_STEP = 15, LAST_SOUND_STEP = 25;
/// A game that was saved while it stood still goes on as it was, unless the player was away for longer than that.
constexpr int64_t LONG_AWAY = 600;

template <class T>
T* CreateObject(const char* name)
{
    return &Engine::Get().scene.Create(name)->template Add<T>();
}

template <class T>
T* CreateFrom(const char* prefab)
{
    return PrefabFactory::Create(prefab)->Get<T>();
}

/// At the end of the loading, so that an absence meanwhile counts too.
void CatchUpSinceSave()
{
    const PlayerData& player = *Game().playerData;
    const int64_t away = GameManager::NowCorrection((GameManager::Now() - player.saveGameTime) / TICKS_PER_SECOND);
    // A save time of 0 stands for no save, and then nothing is caught up. A game saved while
    // paused gets no catch-up for an absence of 600 seconds, but does for 601; one saved while
    // running gets it from 1 second on.
    if (away >= 1 && player.saveGameTime != 0 && (!player.saveGamePaused || away > LONG_AWAY))
        Game().StartOfflineSimulation(static_cast<float>(away));
}
}

// The subsystems register before this method and the loading steps make the managers, so a
// Register function must not use one directly.
void GameManager::InitGame()
{
    RegisterCore(*this);
    RegisterUi(*this);
    RegisterHeroes(*this);
    RegisterEmployees(*this);
    RegisterItems(*this);
    RegisterCity(*this);
    RegisterQuests(*this);
    RegisterStatue(*this);
    RegisterShop(*this);
    RegisterTutorial(*this);
    RegisterServices(*this);
    RegisterScreenEvents();

    Engine& engine = Engine::Get();
    inputControlManager = CreateFrom<InputControlManager>(PrefabFactory::INPUT_CONTROL_MANAGER);
    srm = CreateObject<SpriteResourceManager>("SpriteResourceManager");
    serverConfig = Make<ServerConfig>();
    serverConfig->Init();
    vossiksApi = CreateObject<VossiksApi>("VossiksApi");
    if (edition.USE_VOSSIK_AS_CURRENCY)
        vossiksApi->sceneObject->Add<DesktopChatHost>();
    maxLevelReached = engine.preferences.GetInt("level_reached");
    loadingStep = FIRST_STEP;

    loadingScreen = CreateFrom<LoadingScreen>(PrefabFactory::LOADING_SCREEN);
    loadingScreen->sceneObject->SetPosition(0.0f, 0.0f, LOADING_SCREEN_Z);
    loadingScreen->Init();
    // Without a renderer no pages are requested, and step 26 doesn't wait for them.
    if (engine.renderer)
        engine.renderer->RequestPages(edition.SeasonName(), edition.Name());
}

void GameManager::AddHUDManager()
{
    hudManager = CreateFrom<HUDManager>(PrefabFactory::HUD_MANAGER);
    hudManager->playerData = playerData;
    hudManager->Create();
}

/// At most one step a picture, and only when the bar has caught up.
void GameManager::UpdateLoadingLoop()
{
    // Asked on each call, also while the bar is catching up, so that the pages go on loading
    // between steps.
    const bool picturesReady = !Engine::Get().renderer || Engine::Get().renderer->LoadPages();
    if (!mayContinueLoading)
        return;
    mayContinueLoading = false;
    const int step = loadingStep++;
    // The last step before the prompts holds the loading until the pictures are in and the
    // anti-addiction manager no longer blocks the start.
    if (step == 26)
        WaitForStep(step, !picturesReady || antiAddictionManager->blockStart);
    else
        RunLoadingStep(step);
}

void GameManager::WaitForStep(int step, bool waiting)
{
    // loadingStep was counted up before the step ran; putting it back makes the same step run
    // again, so a step that waits must bear being repeated.
    if (waiting)
        loadingStep = step;
}

void GameManager::RunLoadingStep(int step)
{
    // Step 6 makes the sound manager and calls Init(0); step 15 then calls Init(1) and step 25
    // Init(11), one call a step.
    if (step >= FIRST_SOUND_STEP && step <= LAST_SOUND_STEP)
        return soundManager->Init(step - FIRST_SOUND_STEP + 1);
    switch (step)
    {
    case 0:
        playerData = Make<PlayerData>();
        playerData->Init();
        break;
    case 1:
        buildingManager = Make<BuildingManager>();
        buildingManager->Init();
        antiAddictionManager = CreateObject<AntiAddictionManager>("AntiAddictionManager");
        antiAddictionManager->Init();
        // The counterpart of step 27, which offers the login when authStatus is 0 or less.
        if (serverConfig->authStatus > 0)
            serverConfig->LoginForCloudSave(true);
        break;
    case 2:
        cityMapManager = CreateFrom<CityMapManager>(PrefabFactory::CITY_MAP_MANAGER);
        cityMapManager->CreateCityNew();
        break;
    case 3:
        heroManager = Make<HeroManager>();
        heroManager->Init();
        break;
    case 4:
        employeeManager = Make<EmployeeManager>();
        employeeManager->Init();
        achievementManager = Make<AchievementManager>();
        achievementManager->InitAchievementManager();
        break;
    case 5:
        bottomBarManager = CreateFrom<BottomBarManager>(PrefabFactory::BOTTOM_BAR_MANAGER);
        bottomBarManager->InitBottomBar(BottomBarManager::TAB_MY_CITY);
        break;
    case 6:
        soundManager = CreateObject<SoundManager>("SoundManager");
        soundManager->Init(0);
        break;
    case 7:
        AddHUDManager();
        analyticsManager = CreateObject<AnalyticsManager>("AnalyticsManager");
        analyticsManager->Init();
        break;
    case 10:
        tutorialManager = Make<TutorialManager>();
        tutorialManager->InitTutorialManager();
        break;
    case 11:
        hintManager = Make<HintManager>();
        hintManager->InitHintManager();
        break;
    case 12:
        questManager = Make<QuestManager>();
        questManager->InitQuestManager();
        break;
    case 13:
        // Comes after the steps that make the player, city and employee managers, because a new
        // game fills them at once.
        LoadAutosave();
        break;
    case 14:
        // Only after the autosave or the new game is in place, so that this registration brings no
        // events from setting it up.
        GameEventManager::instance->Register(this);
        break;
    case 27:
        if ((edition.FIREBASE_VERSION || edition.GAMECENTER_VERSION) && serverConfig->authStatus <= 0)
        {
            needsConfirmLogin = true;
            loadingScreen->CreateLoginButtons();
        }
        if (needsAcceptLegal)
            CreateLegalMenu();
        break;
    case 28: {
        const bool waitsForHost = edition.USE_VOSSIK_AS_CURRENCY && !vossiksApi->privacyAccepted;
        // Repeats until the host's privacy terms are accepted and no prompt is open. The first
        // wait for the host shows the warning, and privacyWarningShown keeps the repeats from
        // adding another.
        WaitForStep(step, waitsForHost || IsLoadingPromptOpen());
        if (!waitsForHost)
            break;
        if (!privacyWarningShown)
        {
            loadingScreen->ShowPrivacyWarning();
            privacyWarningShown = true;
        }
        // A debug edition accepts by itself; the step still runs once more, because the wait was
        // set above.
        if (edition.DEBUG_VERSION)
            vossiksApi->privacyAccepted = true;
        break;
    }
    case 29:
        if (privacyWarningShown)
            loadingScreen->RemovePrivacyWarning();
        UpdateOrCreateBuildingMenu(buildingManager->GetBuildingByType(BuildingType::DUNGEON_1), false);
        if (edition.ENABLE_REWARDED_ADS && !edition.USE_VOSSIK_AS_CURRENCY)
        {
            adManager = CreateObject<AdManager>("AdManager");
            adManager->Init();
        }
        break;
    case 30:
        CreateMenuEmployees();
        iapManager = CreateFrom<IAPManager>(PrefabFactory::IAP_MANAGER);
        iapManager->Init();
        notificationManager = CreateObject<NotificationManager>("NotificationManager");
        notificationManager->Init();
        StartFirstDay();
        CatchUpSinceSave();
        break;
    case 31:
        // The screen stays for about a second more to fade, while the game already counts as
        // loaded.
        loadingScreen->StartFadeOver();
        isLoading = false;
        Log("The town is ready");
        analyticsManager->SetUserPropertyLevel(playerData->cityLevel);
        break;
    }
}

void GameManager::SetUpNewGame()
{
    cityMapManager->BuildRegBuildings();
    // God mode returns early, so the normal start values below don't overwrite its gold and
    // diamonds.
    if (edition.DEBUG_GOD_MODE)
    {
        playerData->showIntro = false;
        playerData->SetGold(500'000);
        playerData->diamonds = 5'000;
        playerData->GainXP(10'000'000 / edition.DEBUG_GOD_MODE_XP_MULTIPLIER);
        employeeManager->GetFreeUnitsForLevel(1);
        const Ref<TreasureData> chest = Make<TreasureData>();
        chest->CreatePracticeChest();
        playerData->AddTreasure(chest);
        constexpr std::pair<InventoryItem, int> BOSSES[] = {
            { InventoryItem::MONSTER_BOSS_ORC, 26 },
            { InventoryItem::MONSTER_BOSS_MUMMY, 34 },
            { InventoryItem::MONSTER_BOSS_GOLEM, 42 },
            { InventoryItem::MONSTER_BOSS_DRAGON, 50 },
            { InventoryItem::MONSTER_BOSS_GOLEM_ADVANCED, 50 },
            { InventoryItem::MONSTER_BOSS_MUMMY_ADVANCED, 50 },
        };
        for (const auto& [boss, level] : BOSSES)
            playerData->AddToMonsterPool(boss, level);
        return;
    }
    playerData->showIntro = edition.DEBUG_START_WITH_TUTORIAL;
    playerData->SetGold(edition.DEBUG_START_WITH_TUTORIAL ? 40 : 5'000);
    playerData->GainXP(0);
    playerData->diamonds = 0;
    employeeManager->GetFreeUnitsForLevel(1);
}

void GameManager::LoadAutosave()
{
    // False from Load leads to a new game, whatever the reason was.
    if (!SaveGame().Load(SaveGame::AUTOSAVE))
    {
        needsAcceptLegal = false;
        SetUpNewGame();
        PreparedTown::Build();
        return;
    }
    Resume();
    playerData->showIntro = false;
    ++playerData->sessionCount;
    // The preference is missing or 0 although a save exists, so the level comes from the save. The
    // loading screen can then still pick a hint by it.
    if (maxLevelReached == 0)
    {
        maxLevelReached = playerData->cityLevel;
        Preferences& preferences = Engine::Get().preferences;
        preferences.SetInt("level_reached", maxLevelReached);
        preferences.Flush();
    }
}

void GameManager::StartFirstDay()
{
    if (playerData->showIntro)
    {
        hudManager->SetDisplayMode(HUDManager::MODE_AWAY_COMPACT, true);
        bottomBarManager->SetDisplayMode(HUDManager::MODE_AWAY_COMPACT, true);
        SceneObject* intro = PrefabFactory::Create(PrefabFactory::INTRO_SCREEN);
        intro->SetPosition(0.0f, 0.0f, INTRO_SCREEN_Z);
        intro->Get<IntroScreen>()->Create();
    }
    // A start time of 0 marks a game whose first day isn't recorded yet, so this branch also
    // serves one without the intro.
    if (playerData->showIntro || playerData->startTime == 0)
    {
        analyticsManager->SendEventLevelUp(*playerData);
        playerData->startTime = Now();
    }
    else if (Day() == Day(playerData->startTime) + 1 && playerData->dayTracked <= 0)
    {
        // Day numbers are compared, not hours: a start at 23:50 and a return at 00:10 count. A
        // player who comes back only two days later is not tracked, and dayTracked keeps a second
        // start on that day from counting again.
        analyticsManager->TrackAttributionReEngage();
        playerData->dayTracked = 1;
    }
}

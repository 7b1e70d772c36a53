/*
 * Binds events to their consequences: ways to other screens, questions to the player, and saving,
 * loading and quitting. A weighty step runs in two stages: a starting event opens a dialog if the
 * conditions hold, and the dialog's button sends a confirming event. Of those confirming events
 * only the one for offers is handled here. Loading and the tutorial reset leave just a request in
 * the game manager's fields.
 */
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/Reactions.h"
#include "core/SaveGame.h"
#include "core/Subsystems.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "quests/achievements/AchievementData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

// What happens on events that belong to no single screen or manager.

namespace
{
// ---- Ways through the game

bool IsHudTouchable()
{
    return HUDManager::IsInView(Game().hudManager->displayMode) && !Game().tutorialManager->HasTutorialScriptRunning();
}

void ShowShop()
{
    const GameManager& game = Game();
    // Besides an untouchable HUD, the simulation result, a level-up and the collecting of a
    // treasure each keep the tab from changing underneath them.
    if (IsHudTouchable() && !game.showSimulationResultScreen && !game.showLevelUp && !game.showTreasureCollect)
        game.bottomBarManager->SwitchTab(BottomBarManager::TAB_SHOP);
}

void ShowQuests(const QuestData* quest)
{
    const GameManager& game = Game();
    if (!IsHudTouchable() || !game.playerData->IsPastTutorial() || game.showLevelUp)
        return;
    // A challenge is shown on the social tab; any other quest, and null as well, leads to the
    // quest tab.
    const bool isChallenge = quest && quest->IsChallenge();
    game.bottomBarManager->SwitchTab(isChallenge ? BottomBarManager::TAB_SOCIAL : BottomBarManager::TAB_QUESTS);
}

void ToggleHeroList(HeroData* focus)
{
    // The same event closes the list when it is open; `focus` then has no effect.
    if (Game().showHeroList)
        SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(InputControlManager::HERO_LIST_Z));
    else
        Game().CreateHeroListMenu(focus);
}

void RegisterNavigation(GameManager& game)
{
    On(GAME_EVENT_ADD_DIAMONDS, ShowShop);
    game.On(GAME_EVENT_SHOW_QUESTS, [](const GameEvent& event) { ShowQuests(event.Payload<QuestData>()); });
    game.On(GAME_EVENT_SHOW_HERO_LIST, [](const GameEvent& event) { ToggleHeroList(event.Payload<HeroData>()); });
    On(GAME_EVENT_OPEN_CONFIG_MENU, [] { Game().CreateConfigMenu(); });
    On(GAME_EVENT_CLOSE_BUILDING_MENU, [] { Game().triggerHideMenuBuilding = true; });
}

// ---- Questions. What is accepted is carried out by its own event.

void AskToChangeQuest(QuestData& quest)
{
    // A running quest with a time limit is asked about first, whatever the wait. Otherwise 0
    // seconds left make the change free, and 1 second already costs.
    if (quest.hasTimeLimit && quest.isActive)
        CreateMenuConfirmRestartQuest(&quest);
    else if (Game().questManager->GetSecondsToNextChangeQuest() < 1)
        CreateMenuConfirmQuestChangeFree(&quest);
    else
        CreateMenuConfirmQuestChangePaid(&quest);
}

void AskToBuyOffer(Offer& offer)
{
    // No dialog opens when MakeSureOfferFits says no. At a price of 50, a balance of 49 leads to
    // the question for those who can't afford it and 50 to the ordinary one.
    if (!MakeSureOfferFits(offer))
        return;
    if (BalanceOf(CurrencyOfOffer(offer)) < offer.offerPrice)
        CreateMenuConfirmBuyOfferCantAfford(&offer);
    else
        CreateMenuConfirmBuyOffer(&offer);
}

void RegisterQuestions()
{
    On<BuildingData>(GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START,
                     [](BuildingData& castle) { CreateMenuConfirmBuyEmployeeSlotForDiamonds(&castle); });
    On<QuestData>(GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON, AskToChangeQuest);
    On<Boxed<int>>(GAME_EVENT_CHANGE_LANGUAGE_START,
                   [](const Boxed<int>& language) { CreateLanguageConfirmMenu(language.value); });
    On(GAME_EVENT_DISABLE_PERSONALIZED_ADS, CreateDisablePersonalAdsConfirmMenu);
    On<Offer>(GAME_EVENT_BUY_OFFER_START, AskToBuyOffer);
    On<BuildingData>(GAME_EVENT_DELETE_ITEMS, [](BuildingData& building) {
        // Ask would turn the question down by itself while another dialog is open, but the hint
        // would then count as solved though the player never saw the menu.
        if (Game().showMenuConfirm)
            return;
        CreateDeleteItemMenu(&building);
        Game().hintManager->SolveHint(HintType::HINT_DELETE_MULTIPLE_ITEMS);
    });
    On<HonorPointsShopItem>(GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_START, [](HonorPointsShopItem& item) {
        // For an item that is collected already or too dear nothing happens, not even a dialog.
        if (!item.collected && BalanceOf(Currency::HONOR_POINTS) >= item.price)
            CreateMenuConfirmBuyForHonorPoints(&item);
    });
}

// ---- The game itself

/// The options, from which the player leaves, hold the pause; saved as paused, the town would earn nothing meanwhile.
void ExitGame()
{
    if (SceneObject* options = Game().menuConfig)
        options->Get<PausesGame>()->LetGo();
    Game().CloseApplication();
    Engine::Get().Quit();
}

/// Raises in the developers' edition what no button raises.
class DebugKeys : public Component
{
    void OnStep(float) override
    {
        const Input& input = Engine::Get().input;
        if (input.WentDown(Key::F5))
            SendEvent(GAME_EVENT_SAVE_GAME);
        if (input.WentDown(Key::F9))
            SendEvent(GAME_EVENT_LOAD_GAME);
        if (input.WentDown(Key::F12))
            SendEvent(GAME_EVENT_RESET_TUTORIAL);
    }
};

void RegisterApp(GameManager& game)
{
    On(GAME_EVENT_FINISH_TUTORIAL, [] { Game().playerData->GainXP(0); });
    On(GAME_EVENT_SAVE_GAME, [] { SaveGame().Save(SaveGame::SAVE_SLOT_1); });
    On(GAME_EVENT_PUSH_UPLOAD_SAVEGAME, [] { SaveGame().Save(SaveGame::AUTOSAVE, true); });
    On(GAME_EVENT_LOAD_GAME, [] {
        // This handler only notes the request and the slot, which is the one that
        // GAME_EVENT_SAVE_GAME writes.
        Game().triggerLoadSaveGame = true;
        Game().triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
    });
    On(GAME_EVENT_RESET_TUTORIAL, [] { Game().resetTutorialAtRestart = true; });
    On(GAME_EVENT_EXIT_GAME, ExitGame);

    // Only the keys depend on the edition; the events they raise are handled in all of them.
    if (game.edition.DEBUG_VERSION)
        game.sceneObject->Add<DebugKeys>();
}
}

void RegisterCentralEvents(GameManager& game)
{
    RegisterNavigation(game);
    RegisterQuestions();
    On<Offer>(GAME_EVENT_BUY_OFFER_CONFIRM, BuyOffer);
    RegisterApp(game);
}

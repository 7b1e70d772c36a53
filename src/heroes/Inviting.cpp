#include "heroes/Inviting.h"

#include "core/ConfirmDialogs.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/Reactions.h"
#include "core/SoundManager.h"
#include "heroes/HeroManager.h"
#include "services/AnalyticsManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/InfoTouchText.h"

namespace
{
void SendUnicornForHeroes()
{
    GameManager& game = Game();
    PlayerData& player = *game.playerData;
    if (game.tutorialManager->HasTutorialScriptRunning() ||
        !game.tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
        return;
    const int heroes = player.heroCount + static_cast<int>(game.heroManager->spawningQueue.size());
    if (heroes >= player.GetMaxHeroCount())
        InfoTouchText::Toast("HINT_INGAME_VILLAGE_FULL", 0.5f, 1.5f);
    else if (!player.unicornAvailable)
        return;
    else if (player.sendUnicorn > 0 || player.unicornFood > 0)
    {
        player.SendUnicorn();
        player.unicornAvailable = false;
        game.tutorialManager->RemoveTutorialPointer(TutorialPointer::POINT_TO_SEND_UNICORN);
    }
    else
        CreateMenuRefillUnicorns();
}

void RechargeUnicorn()
{
    PlayerData& player = *Game().playerData;
    const int price = PriceOfUnicornRefill();
    if (!player.unicornAvailable || !Pay(Currency::DIAMONDS, price))
        return;
    player.AddUnicornSend(player.sendUnicornMax);
    player.SendUnicorn();
    player.unicornAvailable = false;
    Game().analyticsManager->SendEventBuyProduct("refill_unicorn", price);
    PlaySFX(SFX::KACHING_2);
}
}

int PriceOfUnicornRefill()
{
    return Game().playerData->sendUnicornMax * 2 + 5;
}

void RegisterInviting()
{
    On(GAME_EVENT_UNICORN_CHECK_GET_HEROES, SendUnicornForHeroes);
    On(GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, RechargeUnicorn);
    On(GAME_EVENT_UNICORN_SHOW_HERO_SELECTION, [] { Game().requestHeroSelectOverlay = true; });
    On(GAME_EVENT_UNICORN_START_RETURN_UNICORN, [] { Game().playerData->unicornAvailable = true; });
}

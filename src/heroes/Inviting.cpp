/*
 * Sends the unicorn for heroes or a super villain and sells what speeds that up. RegisterInviting
 * ties the unicorn's part to game events, while CallSuperVillain and SkipSuperVillainCooldown are
 * called directly and share GetNextSuperVillain. unicornAvailable is the common lock: each
 * departure clears it, and the return event sets it again.
 */
#include "heroes/Inviting.h"

#include "core/ConfirmDialogs.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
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
    // Heroes on their way count too. A full town is reported even while the unicorn is away; after
    // that, a charge or food is enough to leave, and without either the refill menu opens.
    if (game.heroManager->CountHeroesAndComing() >= player.GetMaxHeroCount())
        InfoTouchText::Toast("HINT_INGAME_VILLAGE_FULL", 0.5f, 1.5f);
    else if (!player.unicornAvailable)
        return;
    else if (player.sendUnicorn > 0 || player.unicornFood > 0)
    {
        player.SendUnicorn();
        player.unicornAvailable = false;
    }
    else
        CreateMenuRefillUnicorns();
}

void RechargeUnicorn()
{
    PlayerData& player = *Game().playerData;
    const int price = PriceOfUnicornRefill();
    // Pay stands last so that no diamonds are asked for while the unicorn is away.
    if (!player.unicornAvailable || !Pay(Currency::DIAMONDS, price))
        return;
    player.AddUnicornSend(player.sendUnicornMax);
    player.SendUnicorn();
    player.unicornAvailable = false;
    Game().analyticsManager->SendEventBuyProduct("refill_unicorn", price);
    PlaySFX(SFX::KACHING_2);
}

/// The villain waits on the hero board, also when the unicorn can't leave for it now.
void GetNextSuperVillain()
{
    PlayerData& player = *Game().playerData;
    HeroManager& heroes = *Game().heroManager;
    // Set before the checks below, so the villain is chosen even if the trip can't start.
    heroes.SetSuperVillainPickStatus();
    const bool hasRoom = heroes.CountHeroesAndComing() < player.GetMaxHeroCount();
    if (!hasRoom || !player.unicornAvailable || (player.sendUnicorn <= 0 && player.unicornFood <= 0))
        return;
    player.SendUnicorn();
    player.unicornAvailable = false;
    Game().LeaveTabForTown();
}
}

void CallSuperVillain()
{
    const HeroManager& heroes = *Game().heroManager;
    if (heroes.superVillainCounter <= 0 || heroes.superVillainStatus != SuperVillainStatus::READY)
        return;
    GetNextSuperVillain();
    PlaySFX(SFX::PLOPP_1);
}

void SkipSuperVillainCooldown()
{
    HeroManager& heroes = *Game().heroManager;
    // Taken before the status changes, as the price depends on the wait that is left.
    const int price = GetDiamondsToOpen(heroes.GetSuperVillainCooldownLeft());
    if (heroes.superVillainStatus != SuperVillainStatus::TIMER || !Pay(Currency::DIAMONDS, price))
        return;
    heroes.SetSuperVillainReadyStatus();
    Game().analyticsManager->SendEventBuyProduct("get_villain", price);
    PlaySFX(SFX::KACHING_2);
    GetNextSuperVillain();
}

int PriceOfUnicornRefill()
{
    // A unicorn with 5 charges costs 15 diamonds to refill.
    return Game().playerData->sendUnicornMax * 2 + 5;
}

void RegisterInviting()
{
    On(GAME_EVENT_UNICORN_CHECK_GET_HEROES, SendUnicornForHeroes);
    On(GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, RechargeUnicorn);
    On(GAME_EVENT_UNICORN_SHOW_HERO_SELECTION, [] { Game().requestHeroSelectOverlay = true; });
    On(GAME_EVENT_UNICORN_START_RETURN_UNICORN, [] { Game().playerData->unicornAvailable = true; });
}

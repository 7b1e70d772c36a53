/*
 * Reads and takes the player's currencies through one pair of functions, wherever each balance is
 * kept. Pay checks the price against BalanceOf before it takes anything, so a currency must be
 * listed in both switches to be payable. MakeSureGoldFits guards the other direction, before gold
 * is added.
 */
#include "core/player/Currency.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/toolkit/InfoTouchText.h"

int BalanceOf(Currency currency)
{
    const PlayerData& player = *Game().playerData;
    switch (currency)
    {
    case Currency::GOLD:
        return player.gold;
    case Currency::DIAMONDS:
        return player.diamonds;
    case Currency::SEASON_CURRENCY:
        return player.seasonCurrency;
    case Currency::HONOR_POINTS:
        // Honor points are kept by the achievement manager, not in the player's data.
        return Game().achievementManager->GetHonorPoints();
    case Currency::WORKER_POINTS:
        return player.workerPoints;
    case Currency::DARK_FLOWERS:
        return player.darkFlowers;
    case Currency::DARK_SEEDS:
        return player.darkSeeds;
    case Currency::AD_TOKEN:
        return player.adToken;
    default:
        return 0;
    }
}

bool Pay(Currency currency, int price)
{
    // A price of 0 succeeds without a look at the balance, also for currencies that have none.
    if (price < 0 || (price > 0 && BalanceOf(currency) < price))
        return false;
    PlayerData& player = *Game().playerData;
    switch (currency)
    {
    case Currency::GOLD:
        player.RemoveGold(price);
        break;
    case Currency::DIAMONDS:
        player.RemoveDiamonds(price);
        break;
    case Currency::SEASON_CURRENCY:
        player.RemoveSeasonCurrency(price);
        break;
    case Currency::HONOR_POINTS:
        Game().achievementManager->RemoveHonorPoints(price);
        break;
    case Currency::WORKER_POINTS:
        player.RemovedWorkerPoints(price);
        break;
    case Currency::DARK_FLOWERS:
        player.RemoveDarkFlowers(price);
        break;
    case Currency::DARK_SEEDS:
        player.RemoveDarkSeeds(price);
        break;
    case Currency::AD_TOKEN:
        player.adToken -= price;
        break;
    // Only a price of 0 gets here, as BalanceOf gives 0 for these currencies.
    default:
        break;
    }
    return true;
}

bool MakeSureGoldFits(int amount)
{
    const PlayerData& player = *Game().playerData;
    // Compares with the room left: with 900 of 1000 gold, 100 fits and 101 doesn't.
    if (amount <= player.GetMaxGold() - player.gold)
        return true;
    InfoTouchText::Toast("INFO_PURCHASE_GOLD_FULL", 0.5f, 3.5f);
    return false;
}

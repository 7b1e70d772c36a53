#include "core/player/Currency.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "quests/achievements/AchievementManager.h"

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

void Spend(Currency currency, int amount)
{
    PlayerData& player = *Game().playerData;
    switch (currency)
    {
    case Currency::GOLD:
        player.RemoveGold(amount);
        break;
    case Currency::DIAMONDS:
        player.RemoveDiamonds(amount);
        break;
    case Currency::SEASON_CURRENCY:
        player.RemoveSeasonCurrency(amount);
        break;
    case Currency::HONOR_POINTS:
        Game().achievementManager->RemoveHonorPoints(amount);
        break;
    case Currency::WORKER_POINTS:
        player.RemovedWorkerPoints(amount);
        break;
    case Currency::DARK_FLOWERS:
        player.RemoveDarkFlowers(amount);
        break;
    case Currency::DARK_SEEDS:
        player.RemoveDarkSeeds(amount);
        break;
    case Currency::AD_TOKEN:
        player.adToken -= amount;
        break;
    default:
        break;
    }
}

#pragma once

/// What something is paid with, or what makes a priced button usable.
enum class Currency : int
{
    NONE = 0,
    GOLD,
    DIAMONDS,
    CONDITIONAL_CITY_LEVEL, // the "price" is the city level that must be reached
    CONDITIONAL_ALWAYS_DISABLED,
    CONDITIONAL_ALWAYS_ENABLED,
    VOSSIK, // real money, shown in the chat platform's currency
    SEASON_CURRENCY,
    HONOR_POINTS,
    WORKER_POINTS,
    DARK_FLOWERS,
    DARK_SEEDS,
    AD_TOKEN,
};

/// What the player has of it; 0 for what isn't owned in numbers.
int BalanceOf(Currency currency);
/// The one way to pay: takes the whole price, or nothing and says so. A price below zero is refused.
[[nodiscard]] bool Pay(Currency currency, int price);
/// Before gold is sold or given away: whether so much still fits. If not, a note says so.
[[nodiscard]] bool MakeSureGoldFits(int amount);

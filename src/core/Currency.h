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

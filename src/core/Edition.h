#pragma once

#include <cstdint>
#include <string>

/// The seasons of the game year; a season selects art, currency and offers.
enum class SeasonType : int
{
    NONE = 0,
    SPRING = 1,
    SUMMER = 2,
    HALLOWEEN = 3,
    WINTER = 4
};

/// Switches and constants of one edition of the game, chosen once at boot. The defaults are what this build carries.
struct Edition
{
    float SCREEN_DEFAULT_SIZE = 1080.0f;
    float INVENTORY_WARN_LIMIT = 0.6f;
    int INVENTORY_WARN_MIN_SIZE = 2;
    int OFFER_LIST_SIZE = 9;
    int SEASON_OFFER_LIST_SIZE = 6;
    int SEASON_OFFER_LIST_REDUCED_SIZE = 3;
    int MAX_GOLD = 9'999'999;
    int MAX_TRAINING = 9'999;
    int64_t MAX_AP = 7'951'029'999;
    int64_t MAX_TUTORIAL_AP = 13'999;
    int MAX_LEVEL = 100;
    int PREVENT_SUPER_HIGH_ROLL = 22;
    int SUPPORT_SUPER_HIGH_ROLL = 44;
    int SUPPORT_UNICORN_CHEST_ROLL = 75;
    int MAX_CATS = 9;
    int STANDARD_SEASON_TIME_IN_DAYS = 14;
    int SEASON_END_PAYOUT_CURRENCY_TO_ENERGY = 25;
    int SEASON_END_PAYOUT_DARK_FLOWERS_TO_DARK_SEEDS = 5;
    SeasonType CURRENT_SEASON_TYPE = SeasonType::SPRING;
    int CURRENT_SEASON_YEAR = 2025;

    bool CHINESE_VERSION = true;
    bool BRANNOCK_VERSION = true;
    bool PROMOTION_VERSION = false;
    bool GAMECENTER_VERSION = false;
    bool FIREBASE_VERSION = false;
    bool USE_VOSSIK_AS_CURRENCY = false;
    float VOSSIK_TO_EURO = 0.02f;
    bool ENABLE_REWARDED_ADS = true;
    bool ENABLE_VIP = true;
    bool SOUNDS_ENABLED = true;
    bool LANGUAGE_SELECTION_ENABLED = true;
    float TIME_FACTOR = 2.0f;
    float DIAMOND_TIME_VALUE = 600.0f;
    float AUTOSAVE_INTERVAL = 120.0f;
    bool REDUCED_FREE_PAYOUT = true;
    bool SHOW_HINTS = true;

    bool DEBUG_START_WITH_TUTORIAL = true;
    int DEBUG_SKIP_TUTORIAL_STEP = 0;
    bool DEBUG_GOD_MODE = false;
    int DEBUG_GOD_MODE_XP_MULTIPLIER = 1;
    bool DEBUG_VERSION = false;
    bool FAST_PURCHASE_DEBUG_MORE = false;
    bool DEBUG_TIME_FRAUD_CORRECTION = false;
    bool DEBUG_LOAD_SAVEGAME_FROM_DATA = false;
    bool SHOW_FPS = false;
    bool SHOW_TILED_BASED_MAP = false;

    static constexpr const char* NAMES[] = { "chinese", "main", "chat" };
    static constexpr const char* SEASON_NAMES[] = { "none", "spring", "summer", "halloween", "winter" };

    /// "chinese" (the defaults), "main" or "chat"; an empty name takes the edition that speaks the player's language.
    static Edition Choose(const std::string& name, const std::string& systemLanguage);
    /// The edition, season and tutorial that the start options ask for.
    static Edition OfThisRun();
    /// As the catalogue of pictures names them.
    std::string Name() const;
    std::string SeasonName() const;
};

/*
 * Holds the limits and text keys of the hints and merges them into the manager's list.
 * FillHintList finds or creates one HintData for each row, then sets the fields that aren't saved;
 * the counters of entries that were already there stay as they are. InitHintManager calls it,
 * after loading too, and the rest of HintManager counts on its result. The order of the list
 * matters, because Scan takes the first hint that fits and may be shown.
 */
#include "tutorial/HintManager.h"

#include "tutorial/HintData.h"
#include "ui/toolkit/Words.h"

namespace
{
using enum HintType;

// HINT_GRAVEYARD with 3, 1200 and 1 is offered by Scan up to three times, at least 20 minutes
// apart, and no more once it has been solved.
struct HintRow
{
    // Must be unique: a second row of the same type would find the first row's hint and overwrite
    // its limits and text.
    HintType type;
    // Showings of every kind count towards this, but a tip from QueueHint isn't stopped by it.
    int maxShowCount;
    // Measured by cooldownTime, which Update advances whatever tab is open.
    float rest; // seconds between two showings
    // SolveHint counts one each time. At 999 the tip keeps coming back though the player follows
    // it; at 1 it is gone after the first time.
    int maxDone;
    // Looked up by Words. It may differ from the name of the type: HINT_BOTANIST uses
    // HINT_NEW_BUILDING_BOTANIST.
    const char* key;
};

// ComposeText has a case for each type marked with this; a new one needs its case there too.
constexpr const char* COMPOSED = ""; // its text is put together when it is shown

/// Of the hints that fit, the first is shown.
// clang-format off
constexpr HintRow HINT_ROWS[] = {
    { HINT_SEND_UNICORN,                         999,  120,  999, "HINT_SEND_UNICORN" },
    { HINT_FILL_DUNGEON_WITH_LOOT,                 2,  600,  999, "HINT_FILL_DUNGEON_WITH_LOOT" },
    { HINT_FILL_DUNGEON_WITH_MONSTER,              2,  600,  999, "HINT_FILL_DUNGEON_WITH_MONSTER" },
    { HINT_IMPROVE_BUILDING_TO_LEVEL_2,            5,  600,    1, "HINT_IMPROVE_BUILDING_TO_LEVEL_2" },
    { HINT_IMPROVE_BUILDING_TO_LEVEL_3,            5,  600,    1, "HINT_IMPROVE_BUILDING_TO_LEVEL_3" },
    { HINT_DELETE_ITEMS,                           5, 2400,    1, "HINT_DELETE_ITEMS" },
    { HINT_REPRODUCE_ITEMS,                        5,  600,    1, "HINT_REPRODUCE_ITEMS" },
    { HINT_FULL_TAVERN,                            3,  120,    1, "HINT_FULL_TAVERN" },
    { HINT_FULL_DUNGEON,                           3,  120,    1, "HINT_FULL_DUNGEON" },
    { HINT_GRAVEYARD,                              3, 1200,    1, "HINT_GRAVEYARD" },
    { HINT_MULTIPLE_BUILDINGS,                     5, 1200,    1, "HINT_MULTIPLE_BUILDINGS" },
    { HINT_BOOZE,                                  5, 1200,    1, "HINT_BOOZE" },
    { HINT_SNACKS,                                 5, 1200,    1, "HINT_SNACKS" },
    { HINT_TIMED_QUESTS,                           5, 1200,    1, "HINT_TIMED_QUESTS" },
    { HINT_WEAPON_SMITH,                           5,  600,    1, "HINT_WEAPON_SMITH" },
    { HINT_BLESSING,                               1, 1200,    1, "HINT_BLESSING" },
    { HINT_TEMPLE,                                 5,  600,    1, "HINT_TEMPLE" },
    { HINT_TRAINER,                                5,  600,    1, "HINT_TRAINER" },
    { HINT_CASTLE,                                 5,  600,    1, "HINT_CASTLE" },
    { HINT_TRAIN_EMPLOYEES,                        5,  600,    1, "HINT_TRAIN_EMPLOYEES" },
    { HINT_QUEST_9,                                1,  600,    1, "HINT_QUEST_9" },
    { HINT_QUEST_13,                               1,  600,    1, "HINT_QUEST_13" },
    { HINT_QUEST_14,                               1,  600,    1, "HINT_QUEST_14" },
    { HINT_QUEST_16,                               1,  600,    1, "HINT_QUEST_16" },
    { HINT_QUEST_TIMED_8,                          1,  600,    1, "HINT_QUEST_TIMED_8" },
    { HINT_QUEST_TIMED_10,                         1,  600,    1, "HINT_QUEST_TIMED_10" },
    { HINT_QUEST_TIMED_12,                         1,  600,    1, "HINT_QUEST_TIMED_12" },
    { HINT_QUEST_TIMED_13,                         1,  600,    1, "HINT_QUEST_TIMED_13" },
    { HINT_QUEST_TIMED_16,                         1,  600,    1, "HINT_QUEST_TIMED_16" },
    { HINT_COLLECT_FREE_SHIT,                      5, 1200,    1, "HINT_COLLECT_FREE_SHIT" },
    { HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION,    5,  600,    1, "HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION" },
    { HINT_QUEST_ALTERNATIVE_10,                   1,  600,    1, "HINT_QUEST_ALTERNATIVE_10" },
    { HINT_QUEST_ALTERNATIVE_24,                   1,  600,    1, "HINT_QUEST_ALTERNATIVE_24" },
    { HINT_QUEST_ALTERNATIVE_26,                   1,  600,    1, "HINT_QUEST_ALTERNATIVE_26" },
    { HINT_TUTORIAL_SELECT_HERO,                   1,  600,    1, "HINT_TUTORIAL_SELECT_HERO" },
    { HINT_TUTORIAL_AP,                            1,  600,    1, "HINT_TUTORIAL_AP" },
    { HINT_TUTORIAL_HERO_LEAVES,                   1,  600,    1, "HINT_TUTORIAL_HERO_LEAVES" },
    { HINT_TUTORIAL_EARN_GOLD,                     1,  600,    1, "HINT_TUTORIAL_EARN_GOLD" },
    { HINT_TUTORIAL_SELECT_HERO2,                  1,  600,    1, "HINT_TUTORIAL_SELECT_HERO2" },
    { HINT_START_TIMED_QUEST,                      3,  600,    1, "HINT_START_TIMED_QUEST" },
    { HINT_UNICORN_FOOD,                           5, 2400,    1, "HINT_UNICORN_FOOD" },
    { HINT_BOSS,                                9999,   30, 9999, COMPOSED },
    { HINT_TIME_CHEAT,                             5,  600,    1, "HINT_TIME_CHEAT" },
    { HINT_STATUE,                                10,  600,    1, "HINT_STATUE" },
    { HINT_STORE_BUILDING,                         2, 2400,    1, "HINT_STORE_BUILDING" },
    { HINT_BUILDING_SPECIAL_ACTION,                5, 1200,    1, "HINT_BUILDING_SPECIAL_ACTION" },
    { HINT_BUILDING_LONG_PRESS,                    3, 1200,    1, "HINT_BUILDING_LONG_PRESS" },
    { HINT_CATS,                                   1,  600,    1, "HINT_CATS" },
    { HINT_CATS_NEW_CATS,                          3,  600,    1, "HINT_CATS_NEW_CATS" },
    { HINT_DELETE_MULTIPLE_ITEMS,                  3, 1200,    1, "HINT_DELETE_MULTIPLE_ITEMS" },
    { HINT_BUILDING_SPECIAL_TIME_BONUS,            1,  600,    1, "HINT_BUILDING_SPECIAL_TIME_BONUS" },
    { HINT_SEASON_HEAD,                            3, 2400,    3, "HINT_SEASON_HEAD" },
    { HINT_SEASON_END,                          9999,   30, 9999, COMPOSED },
    { HINT_BOSSMONSTER_FULL,                     999, 2400,  999, COMPOSED },
    { HINT_DOUBLE_GOLD,                         9999,   30, 9999, COMPOSED },
    { HINT_SUPER_VILLAIN_DEFEATED,              9999,   30, 9999, COMPOSED },
    { HINT_SUPER_VILLAIN_TWO_MORE_CHANCES,         1,  600,    1, "HINT_SUPER_VILLAIN_TWO_CHANCES_LEFT" },
    { HINT_SUPER_VILLAIN_ONE_MORE_CHANCE,          1,  600,    1, "HINT_SUPER_VILLAIN_ONE_CHANCE_LEFT" },
    { HINT_WORKER_REQUEST_FINISHED,             9999,   30, 9999, COMPOSED },
    { HINT_CALL_EVIL_PLANTS_FINISHED,           9999,   30, 9999, COMPOSED },
    { HINT_CALL_EVIL_PLANTS_READY,               999,  120,  999, "HINT_CALL_EVIL_PLANTS" },
    { HINT_BOTANIST,                               5, 2400,    1, "HINT_NEW_BUILDING_BOTANIST" },
};
// clang-format on
}

void HintManager::FillHintList()
{
    for (const HintRow& row : HINT_ROWS)
    {
        // A hint from a saved game is kept with its showCount, done and cooldownTime.
        HintData* hint = Find(row.type);
        if (!hint)
        {
            // New hints go to the end. In a game saved before a row was added, Scan reaches that
            // hint after the older ones, wherever its row stands.
            hint = hints.emplace_back(Make<HintData>());
            hint->hintType = row.type;
            // Starts rested: from 0, a new hint such as HINT_DELETE_ITEMS would first have to wait
            // 2400 seconds.
            hint->cooldownTime = row.rest;
        }
        hint->text = Words(row.key).text;
        // Set for old and new hints alike. If a row goes from 3 showings to 5, a hint already
        // shown three times gets two more.
        hint->maxShowCount = row.maxShowCount;
        hint->maxCooldownTime = row.rest;
        hint->maxDone = row.maxDone;
    }
}

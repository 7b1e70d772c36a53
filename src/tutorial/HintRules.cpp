/*
 * Decides whether a tip suits the present state of the game and words the tips that contain
 * figures. Scan asks Fits about hints that may be shown again: the town table is tried first, then
 * the quest table, then a switch with the rules that need code. ShowHint takes the text from
 * ComposeText, which fills in the numbers at that moment or falls back on the text from the hint
 * table. Some figures come from members that the manager's own Show methods set before they queue
 * the hint.
 */
#include "tutorial/HintManager.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestFactory.h"
#include "quests/QuestManager.h"
#include "tutorial/HintData.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Words.h"

#include <algorithm>

namespace
{
using enum HintType;

/// Fits a town that has come so far.
struct TownHint
{
    HintType type;
    // The level is enough when reached, but the gold must be exceeded: with 4'000 in the row,
    // 4'000 gold fails and 4'001 fits.
    int level, goldAbove;
};

/// Fits while that quest of the catalogue runs. Some only when, of its first tasks, one is solved and one lags.
struct QuestHint
{
    HintType type;
    // The rollID is compared with the quest's randomRollID; with 0 comparedTasks the running quest
    // is reason enough.
    int rollID, comparedTasks;
};

// Lies below every amount from 0 up, so an empty purse passes the test for more gold too.
constexpr int ANY = -1;
constexpr int TIMED = QuestFactory::TIMED_QUEST_OFFSET;

// clang-format off
constexpr TownHint TOWN_HINTS[] = {
    { HINT_IMPROVE_BUILDING_TO_LEVEL_2,  4,  4'000 },
    { HINT_IMPROVE_BUILDING_TO_LEVEL_3,  6,  8'000 },
    { HINT_DELETE_ITEMS,                 8,    ANY },
    { HINT_GRAVEYARD,                    7,  4'000 },
    { HINT_MULTIPLE_BUILDINGS,           7,  3'000 },
    { HINT_WEAPON_SMITH,                 6,  2'500 },
    { HINT_TEMPLE,                       8,  6'000 },
    { HINT_TRAINER,                     10,  6'000 },
    { HINT_CASTLE,                      21, 50'000 },
    { HINT_STATUE,                      15, 25'000 },
    { HINT_STATUE,                      21, 10'000 },
    { HINT_STORE_BUILDING,              16,    ANY },
    { HINT_BOTANIST,                    17,  8'000 },
};

constexpr QuestHint QUEST_HINTS[] = {
    { HINT_QUEST_9,                       9, 0 },
    { HINT_QUEST_13,                     13, 0 },
    { HINT_QUEST_14,                     14, 0 },
    { HINT_QUEST_16,                     16, 0 },
    { HINT_QUEST_TIMED_8,        TIMED +  8, 0 },
    { HINT_QUEST_TIMED_10,       TIMED + 10, 0 },
    { HINT_QUEST_TIMED_12,       TIMED + 12, 0 },
    { HINT_QUEST_TIMED_13,       TIMED + 13, 0 },
    { HINT_QUEST_TIMED_16,       TIMED + 16, 0 },
    { HINT_QUEST_ALTERNATIVE_10,         10, 2 },
    { HINT_QUEST_ALTERNATIVE_24,         24, 3 },
    { HINT_QUEST_ALTERNATIVE_26,         26, 3 },
};
// clang-format on

constexpr int SNACK_COOKS[] = { 61, 8 }, BOOZE_MAKERS[] = { 43, 27 };

bool IsCollected(int employeeId)
{
    return Game().employeeManager->IsCollected(employeeId);
}

bool IsLopsided(const QuestData& quest, int comparedTasks)
{
    // Doesn't look past the quest's last task, even if the row asks for more; without tasks both
    // searches fail.
    const auto begin = quest.tasks.begin(), end = begin + std::min(comparedTasks, quest.GetNumberOfTasks());
    // A task lags below half of its goal: with 10 wanted, 4 lags because 5 > 4, while 5 doesn't.
    return std::any_of(begin, end, [](const auto& task) { return task->isSolved; }) &&
           std::any_of(begin, end, [](const auto& task) { return task->GetMaxAmmount() * 0.5f > task->ammount; });
}

/// A task that needs no heroes.
bool KeepsBusy(const QuestTask* task)
{
    using enum QuestTrigger;
    if (!task || Game().tutorialManager->WaitsForHeroes())
        return false;
    // The range test below leans on the order of QuestTrigger: a trigger put between its two ends
    // counts as busy work unless it is excluded there.
    const QuestTrigger trigger = task->questTrigger;
    return task->questKind == QuestKind::PRODUCE_NUMBER ||
           (trigger >= TUTORIAL_FILL_SLOTS_IN_DUNGEON && trigger <= TUTORIAL_BUILD_IMPROVED_ITEM &&
            trigger != TUTORIAL_BUILD_ARMOR_SMITH);
}

/// The emptier a young town is, the fewer unused charges it takes.
bool ShouldSendUnicorn(const PlayerData& player, const QuestData* quest)
{
    const int level = player.cityLevel, charges = player.sendUnicorn;
    if (!player.unicornAvailable || level < 2 || level > 9)
        return false;
    if (level <= 4 && quest && KeepsBusy(quest->GetFirstUnsolvedTask()))
        return false;
    const int heroes = Game().heroManager->CountHeroesAndComing();
    if (Game().tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD)
        return heroes <= 3;
    // Each hero in town or on the way raises the charges needed: none takes 5, one 7, two 9 and
    // three 10. Three must also be less than half the maximum, so a limit of 8 passes and 6
    // doesn't.
    return (heroes <= 3 && charges >= 10 && heroes < player.GetMaxHeroCount() / 2) || (heroes <= 2 && charges > 8) ||
           (heroes <= 1 && charges > 6) || (heroes <= 0 && charges > 4);
}

bool HasFreeGift(const PlayerData& player)
{
    // Looks at the first offer alone; a free one further back doesn't count.
    const Offer* gift = player.offerList.empty() ? nullptr : player.offerList.front().Get();
    return gift && !gift->purchased && gift->offerPrice == 0;
}

Words SeasonEndText(int amount)
{
    // Indexed by the number of the SeasonType, so the order here has to follow that enum.
    constexpr const char* KEYS[] = { "", "HINT_SEASON_SPRING_END", "HINT_SEASON_SUMMER_END",
                                     "HINT_SEASON_HALLOWEEN_END", "HINT_SEASON_WINTER_END" };
    const PlayerData& player = *Game().playerData;
    const Edition& edition = Game().edition;
    // When no season is on, the last one played names the text.
    const SeasonType season =
        player.currentSeasonType != SeasonType::NONE ? player.currentSeasonType : player.lastSeasonTypePlayed;
    // The cast turns a negative number into a huge one, so the one test below catches both ends.
    const auto index = static_cast<size_t>(season);
    return { index < std::size(KEYS) ? KEYS[index] : "",
             { { "$NUMBER1", amount },
               { "$NUMBER2", RoundedUp(amount, edition.SEASON_END_PAYOUT_CURRENCY_TO_ENERGY) },
               { "$NUMBER3", RoundedUp(amount, edition.SEASON_END_PAYOUT_DARK_FLOWERS_TO_DARK_SEEDS) } } };
}

/// The last of it may still wait to be paid out, as far as the purse has room.
int GoldByBonus(const PlayerData& player)
{
    // With 500 in total, 200 waiting and room for 50, 150 can't be paid out and 350 is reported;
    // with room for 200 or more it is the full 500.
    const int room = player.GetMaxGold() - player.gold;
    return std::max(player.bonusGoldTotal - std::max(player.bonusGold - room, 0), 0);
}
}

bool HintManager::Fits(HintType type) const
{
    const PlayerData& player = *Game().playerData;
    const QuestData* quest = Game().questManager->GetFirstQuestRunning();
    const int level = player.cityLevel;
    // Several rows may carry one type, and one that fits is enough. HINT_STATUE at level 21 with
    // 12'000 gold fails its first row and fits by the second.
    for (const TownHint& row : TOWN_HINTS)
        if (row.type == type && level >= row.level && player.gold > row.goldAbove)
            return true;
    // A row for the running quest settles the answer; quest is null when none runs.
    for (const QuestHint& row : QUEST_HINTS)
        if (row.type == type && quest && quest->randomRollID == row.rollID)
            return row.comparedTasks == 0 || IsLopsided(*quest, row.comparedTasks);
    switch (type)
    {
    case HINT_SEND_UNICORN:
        return ShouldSendUnicorn(player, quest);
    case HINT_SNACKS:
        return level >= 6 && std::ranges::any_of(SNACK_COOKS, IsCollected);
    case HINT_BOOZE:
        return std::ranges::any_of(BOOZE_MAKERS, IsCollected);
    case HINT_TIMED_QUESTS:
        return level >= 6 && quest;
    case HINT_TRAIN_EMPLOYEES:
        return level >= 6 && player.chestsOpened >= 7 && player.gold > 2'000;
    case HINT_COLLECT_FREE_SHIT:
        return level >= 5 && HasFreeGift(player);
    case HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION:
        return triggerMultipleSpecialHint;
    // Types without a rule end here, as do town and quest hints whose rows failed. Scan passes
    // them over; those without a rule come up just by RequestHint or QueueHint.
    default:
        return false;
    }
}

std::string HintManager::ComposeText(const HintData& hint) const
{
    const GameManager& game = Game();
    const HeroManager& heroes = *game.heroManager;
    const auto fill = [](const char* key, std::initializer_list<Filling> fillings) {
        return Words(key, fillings).text;
    };
    switch (hint.hintType)
    {
    case HINT_BOSS:
        return fill(
            game.achievementManager->statueLevel > 0 ? "HINT_BOSS_DEFEATED_HONOR" : "HINT_BOSS_DEFEATED",
            { { "$NUMBER1", lastBossHeroesDefeated }, { "$NUMBER2", lastBossAP }, { "$NUMBER3", lastBossLevel } });
    case HINT_SEASON_END:
        return SeasonEndText(lastSeasonCurrency).text;
    case HINT_BOSSMONSTER_FULL:
        return fill("HINT_BOSSMONSTER_FULL", { { "$NUMBER", game.playerData->GetMaxBosses() } });
    case HINT_DOUBLE_GOLD:
        return fill("HINT_DOUBLE_GOLD_OVER", { { "$NUMBER", GoldByBonus(*game.playerData) } });
    case HINT_SUPER_VILLAIN_DEFEATED:
        return fill("HINT_SUPER_VILLAIN_DEFEATED",
                    { { "$NUMBER1", lastSuperVillainAP }, { "$NUMBER2", lastSuperVillainLevel } });
    case HINT_WORKER_REQUEST_FINISHED:
        return fill("HINT_WORKER_REQUEST_FINISHED",
                    { { "$WP", lastWorkerRequestWP }, { "$NUMBER", lastWorkerRequestIP } });
    case HINT_CALL_EVIL_PLANTS_FINISHED:
        return fill(heroes.flowersCollected > 0 ? "HINT_CALL_EVIL_PLANTS_SEASON_FINISHED"
                                                : "HINT_CALL_EVIL_PLANTS_OFF_SEASON_FINISHED",
                    { { "$NR1", heroes.seedsCollected }, { "$NR2", heroes.flowersCollected } });
    default:
        return hint.text;
    }
}

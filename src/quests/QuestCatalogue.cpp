/*
 * Holds the quests as constant tables: untimed, timed, daily, super trader and tutorial. A row
 * gives a text key and its tasks, and where needed a gate of skills, XP and a drawing pattern. The
 * helpers at the top only fill structs for the rows; an amount becomes a number later, when At is
 * given a QuestSize. The tables are vectors built at program start, so static initialisers
 * elsewhere shouldn't read them. Although const, they can be used from other sources, because the
 * included header declares them extern.
 */
#include "quests/QuestCatalogue.h"

// The kinds share names such as NONE and ALL, so each brings its own in through a namespace; the tables use none of
// those.
namespace
{
// clang-format off
namespace kinds { using enum QuestKind; }
namespace goods { using enum QuestItem; }
namespace heroes { using enum QuestTarget; }
namespace skills { using enum Skills; }
namespace triggers { using enum QuestTrigger; }
namespace pointers { using enum TutorialPointer; }
// clang-format on
using namespace kinds;
using namespace goods;
using namespace heroes;
using namespace skills;
using namespace triggers;
using namespace pointers;

// QuestItem and QuestTarget both have an ALL, and both are brought in above, so a bare ALL would
// be ambiguous and wouldn't compile. This name fills the item column where no particular goods are
// asked for, as with LEAVE_HAPPY in QUEST_N29.
constexpr QuestItem EVERYTHING = QuestItem::ALL;

/// Of things that are counted one by one.
constexpr QuestAmount Pieces(float perReducedLevel, float plus)
{
    // The arguments come in the opposite order to the fields: growth first, then the fixed part.
    // Pieces(2, 8) in QUEST_N2 gives perReducedLevel 2 and base 8, while perLevel stays zero. The
    // fixed part may be negative, as in Pieces(1.25f, -5) in QUEST_N15. Designated initialisers
    // have to follow the order in which QuestAmount declares its fields.
    return { .base = plus, .perReducedLevel = perReducedLevel };
}

/// Of gold or points; above some level it may grow faster.
constexpr QuestAmount Sum(int perLevel, float plus, int steeperAbove = 1000, int perLevelThen = 0)
{
    // Sum(300, 200, 8, 500) in QUEST_N1 gives perLevel 300, base 200, steeperAbove 8 and
    // perLevelThen 500. Each row that names a threshold, from 8 to 16, also names a second rate
    // larger than its first. Keep the two together, since the second rate is zero when left out.
    return { .base = plus, .perLevel = perLevel, .steeperAbove = steeperAbove, .perLevelThen = perLevelThen };
}

// RARER_POTIONS is derived from this, so a change here shifts all three tasks of QUEST_N13.
constexpr QuestAmount HEALTH_POTIONS = Pieces(1.5f, 1);
// ownRule is a plain function pointer, so the lambda can't capture anything. It can still use
// HEALTH_POTIONS, because that is a constant at namespace scope. Both are asked with the same
// size, which keeps the rarer potions in step with the health potions.
constexpr QuestAmount RARER_POTIONS = { .ownRule = [](QuestSize size) {
    // The cast cuts the fraction off: 7 health potions give 4.2 and so 4 of a rarer kind, while 1
    // gives 0.6 and so 0.
    return static_cast<int>(0.6 * HEALTH_POTIONS.At(size));
} };
constexpr QuestAmount HIT_POINTS = { .ownRule = [](QuestSize size) {
    // The cast comes before the multiplication by 1000, so the result moves in whole thousands
    // above 10000. Level 3 gives 4.8, cut to 4, and so 4000 + 10000 = 14000; level 4 gives 6.4,
    // cut to 6, and so 16000. Multiplying first would make level 3 about 14800.
    return static_cast<int>(1.6f * static_cast<float>(size.level)) * 1000 + 10000;
} };
// With a rate of zero this is 20000 at each level. A daily task that gets there isn't marked as
// solved: ReachTarget in QuestData.cpp hands it to QuestManager::ClimbDailyLadder, and AddProgress
// lets the count run on up to HIGHEST_SCORE.
constexpr QuestAmount UNTIL_THE_LADDER_SAYS = Sum(0, 20000);
// Here size.level has to carry the number of wins, not a level of the city; size.reduced is
// ignored.
constexpr QuestAmount MORE_WITH_EACH_WIN = { .ownRule = [](QuestSize wins) {
    // Triangular numbers in thousands: 0 wins give 1000, 1 gives 3000, 2 give 6000 and 3 give
    // 10000. One of two neighbouring numbers is even, so halving their product leaves no
    // remainder. The result fits an int up to 2070 wins.
    return (wins.level + 1) * (wins.level + 2) / 2 * 1000;
} };

// One of the listed skills is enough. This suits goods that can be made in several ways: QUEST_N12
// counts ranged weapons and lists the skills for bows as well as crossbows. A further way to make
// the goods belongs in the list, or towns that have only that one stay shut out.
SkillGate AnyOf(std::vector<Skills> list)
{
    // The false has to be given, because needsAll is true by default. The list was taken by value,
    // so moving it hands its storage to the gate without another copy.
    return { std::move(list), false };
}

// Each listed skill is needed. This suits quests whose tasks ask for different goods: QUEST_N13
// has three potions and one skill for each. A task added to such a quest needs its skill here too,
// or a town could be offered something it can't finish. QUEST_N26 lists the skills for all eight
// monsters, although its drawFrom of 3, 3 and 2 picks just one task from each group; those group
// sizes have to add up to the eight tasks.
SkillGate AllOf(std::vector<Skills> list)
{
    return { std::move(list), true };
}

// A task that ends through an event instead of a count: kind and item stay NONE and the amount
// stays zero. UpdateSolved in QuestData.cpp passes over tasks whose maximum is below one, so
// counting doesn't close them. QUEST_TUT2 has two of these, for building the shop and hiring,
// before a counted task.
TaskRow Wait(QuestTrigger trigger, TutorialPointer pointer)
{
    return { .against = QuestTarget::ALL, .trigger = trigger, .pointer = pointer };
}

// A counted task for the tutorial; its trigger stays NONE, and without a pointer argument the hand
// has nowhere to point. In the rows that use it, the empty braces after the tasks are the gate.
// They must stay, because the XP is the fourth field of QuestRow and is reached by position.
TaskRow Do(QuestKind kind, QuestItem item, float amount, TutorialPointer pointer = TutorialPointer::NONE)
{
    // A rate of zero leaves only the fixed part, so the 8 potions of QUEST_TUT2 stay 8 at each
    // level.
    return { .kind = kind, .item = item, .amount = Sum(0, amount), .pointer = pointer };
}

// Wraps a task that Wait or Do has built. The row comes in by value, so only the copy is marked
// and handed back. QUEST_TUT11 uses it for inviting three heroes, between producing two armours
// and selling armour for 200 gold.
TaskRow IfCustomersAreFew(TaskRow task)
{
    task.onlyWithoutArmorCustomers = true;
    return task;
}
}

// clang-format off

// What is counted, of which goods, how much, by which heroes, and which heroes count against it.
const std::vector<QuestRow> UNTIMED_QUESTS = {
    { "QUEST_N1",    { { SELL_GOLD,           EVERYTHING,           Sum(300, 200, 8, 500), { GENDER_FEMALE } } } },
    { "QUEST_N2",    { { DEFEAT_NUMBER,       ALL_MONSTER,          Pieces(2, 8) } } },
    { "QUEST_N3",    { { SELL_NUMBER,         ALL_ITEMS,            Pieces(4, 4), { GENDER_MALE } } } },
    { "QUEST_N4",    { { SELL_NUMBER,         ALL_DRINKS,           Pieces(3, 7) },
                       { SELL_NUMBER,         ALL_FOOD,             Pieces(3, 7) } } },
    { "QUEST_N5",    { { SELL_NUMBER,         ALL_POTIONS,          Pieces(3, 7) } } },
    { "QUEST_N6",    { { SELL_GOLD,           ALL_ARMORS,           Sum(200, 200, 10, 400) } } },
    { "QUEST_N7",    { { DEFEAT_NUMBER,       MONSTER_UNDEAD,       Pieces(1.5f, 4) } },
                     AnyOf({ CREATE_MONSTER_ZOMBIE, CREATE_MONSTER_ZOMBIE_IMPROVED }) },
    { "QUEST_N8",    { { SELL_GOLD,           ALL_ITEMS,            Sum(250, 0), { RACE_ELF } } } },
    { "QUEST_N9",    { { SELL_NUMBER,         CURE_DISEASE,         Pieces(1.25f, -2) } } },
    { "QUEST_N10",   { { SELL_GOLD,           BLESSING,             Sum(75, -250, 12, 150) } } },
    { "QUEST_N11",   { { SELL_GOLD,           WEAPON_SWORD,         Sum(100, -300) },
                       { SELL_GOLD,           WEAPON_AXE,           Sum(100, -300) } } },
    { "QUEST_N12",   { { SELL_GOLD,           WEAPON_RANGED,        Sum(200, -600, 12, 300) } },
                     AnyOf({ CREATE_BOW, CREATE_BOW_IMPROVED, CREATE_CROSSBOW, CREATE_CROSSBOW_CURSED }) },
    { "QUEST_N13",   { { SELL_NUMBER,         POTION_HEALTH,        HEALTH_POTIONS },
                       { SELL_NUMBER,         POTION_MANA,          RARER_POTIONS },
                       { SELL_NUMBER,         POTION_STAMINA,       RARER_POTIONS } },
                     AllOf({ CREATE_HEALTH_POTION, CREATE_MANA_POTION, CREATE_STAMINA_POTION }) },
    { "QUEST_N14",   { { SELL_GOLD,           TRAINING,             Sum(100, -500, 12, 150) } } },
    { "QUEST_N15",   { { SELL_NUMBER,         CURE_BONE_FRACTURE,   Pieces(1.25f, -5) } },
                     AnyOf({ CREATE_CURE_BONE_FRACTURE }) },
    { "QUEST_N16",   { { SELL_GOLD,           ALL_ITEMS,            Sum(250, 0), { CLASS_ARCHER } } } },
    { "QUEST_N17",   { { SELL_NUMBER,         DRINK_BOOZE,          Pieces(1.5f, 0) } } },
    { "QUEST_N18",   { { DEFEAT_NUMBER,       MONSTER_STONE,        Pieces(2, -6) } } },
    { "QUEST_N19",   { { DEFEAT_NUMBER,       MONSTER_MONSTER_FARM, Pieces(0.67f, -2) },
                       { DEFEAT_NUMBER,       MONSTER_UNDEAD,       Pieces(0.67f, -2) },
                       { DEFEAT_NUMBER,       MONSTER_STONE,        Pieces(0.67f, -2) } } },
    { "QUEST_N20",   { { DEFEAT_NUMBER,       MONSTER_FIRE,         Pieces(1.5f, -8) } } },
    { "QUEST_N21",   { { FIND_LOOT_NUMBER,    JUNK_GOBLET,          Pieces(0.67f, -2) },
                       { FIND_LOOT_NUMBER,    JUNK_CROWN,           Pieces(0.67f, -2) },
                       { FIND_LOOT_NUMBER,    JUNK_GOLD_BAG,        Pieces(0.67f, -2) } },
                     AllOf({ CREATE_JUNK_GOBLET, CREATE_JUNK_CROWN, CREATE_JUNK_GOLD_BAG }) },
    { "QUEST_N22",   { { SELL_GOLD,           ALL_ITEMS,            Sum(250, 0), { RACE_DWARF } } } },
    { "QUEST_N23",   { { SELL_NUMBER,         CURE_DISEASE,         Pieces(0.5f, -2) },
                       { SELL_NUMBER,         CURE_BONE_FRACTURE,   Pieces(0.5f, -2) },
                       { SELL_NUMBER,         CURE_BURN,            Pieces(0.5f, -2) } },
                     AllOf({ CREATE_CURE_DISEASE, CREATE_CURE_BONE_FRACTURE, CREATE_CURE_BURN }) },
    { "QUEST_N24",   { { SELL_GOLD,           ALL_ITEMS,            Sum(250, 0), { CLASS_MAGE } } } },
    { "QUEST_N25",   { { SELL_GOLD,           WEAPON_STAFF_ICE,     Sum(50, -100, 16, 100) },
                       { SELL_GOLD,           WEAPON_STAFF_FIRE,    Sum(50, -100, 16, 100) },
                       { SELL_GOLD,           WEAPON_STAFF_LIGHTNING, Sum(50, -100, 16, 100) } },
                     AllOf({ CREATE_STAFF_FIRE, CREATE_STAFF_ICE, CREATE_STAFF_LIGHTNING }) },
    { "QUEST_N26",   { { DEFEAT_AP,           MONSTER_ORC,          Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_MUMMY,        Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_GARGOYLE,     Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_GOLEM,        Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_TROLL,        Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_IMP,          Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_FIRE_DEMON,   Sum(75, -75) },
                       { DEFEAT_AP,           MONSTER_FIRE_ELEMENT, Sum(75, -75) } },
                     AllOf({ CREATE_MONSTER_ORC, CREATE_MONSTER_MUMMY, CREATE_MONSTER_GARGOYLE, CREATE_MONSTER_GOLEM,
                             CREATE_MONSTER_TROLL, CREATE_MONSTER_IMP, CREATE_MONSTER_FIRE_DEMON, CREATE_MONSTER_FIRE_ELEMENT }),
                     0, { 3, 3, 2 } },
    { "QUEST_N27",   { { SELL_GOLD,           ARMOR_LIGHT,          Sum(50, 100, 16, 100) },
                       { SELL_GOLD,           ARMOR_MEDIUM,         Sum(50, 100, 16, 100) },
                       { SELL_GOLD,           ARMOR_HEAVY,          Sum(50, 100, 16, 100) } },
                     AllOf({ CREATE_LIGHT_ARMOR, CREATE_MEDIUM_ARMOR, CREATE_HEAVY_ARMOR }) },
    { "QUEST_N28",   { { SELL_NUMBER,         MAGIC_AMULET,         Pieces(0.5f, -2) },
                       { SELL_NUMBER,         MAGIC_RING,           Pieces(0.5f, -2) } } },
    { "QUEST_N29",   { { LEAVE_HAPPY,         EVERYTHING,           Pieces(1.3f, 0) } } },
    { "QUEST_N30",   { { SELL_GOLD,           ALL_ITEMS,            Sum(250, 0), { RACE_DWARF }, RACE_HUMAN } } },
    { "QUEST_N31",   { { BREAK_WEAPON,        EVERYTHING,           Pieces(0.5f, 0) } },
                     AnyOf({ CREATE_AXE_CURSED, CREATE_SWORD_CURSED, CREATE_CROSSBOW_CURSED }) },
    { "QUEST_N32",   { { DEFEAT_TWICE_NUMBER, EVERYTHING,           Pieces(0.75f, 0) } } },
    { "QUEST_N33",   { { SELL_GOLD,           WEAPON_SPECIAL_HUMAN, Sum(200, -600) } } },
    { "QUEST_N34",   { { SELL_NUMBER,         TRAINING_MELEE,       Pieces(0.25f, -2) },
                       { SELL_NUMBER,         TRAINING_RANGED,      Pieces(0.25f, -2) },
                       { SELL_NUMBER,         TRAINING_MAGIC,       Pieces(0.25f, -2) } },
                     AllOf({ TRAIN_MELEE, TRAIN_RANGED, TRAIN_MAGIC }) },
};

// The index of a row identifies it, not the number in its key: QUEST_T16 stands at index 10 and
// QUEST_T11 at index 15. Swapping, inserting or removing rows would make a save point to another
// quest, so a new row goes at the end. Each row has one task. Without a hero list it counts all
// heroes, and without a fifth column nobody counts against it: QUEST_T6 counts humans and dwarves,
// while QUEST_T27 counts elves and has dwarves against them.
const std::vector<QuestRow> TIMED_QUESTS = {
    { "QUEST_T1",    { { SELL_NUMBER,         ALL_ARMORS,           Pieces(0.6f, 8) } } },
    { "QUEST_T2",    { { SELL_NUMBER,         ALL_DRINKS,           Pieces(2.25f, 25) } } },
    { "QUEST_T3",    { { SELL_NUMBER,         ALL_WEAPONS,          Pieces(0.85f, 4) } } },
    { "QUEST_T4",    { { FIND_LOOT_NUMBER,    ALL_JUNK,             Pieces(1, 14) } } },
    { "QUEST_T5",    { { DEFEAT_AP,           ALL_MONSTER,          Sum(200, 600, 10, 300) } } },
    { "QUEST_T6",    { { SELL_GOLD,           ALL_ITEMS,            Sum(750, 1500), { RACE_HUMAN, RACE_DWARF } } } },
    { "QUEST_T7",    { { SELL_GOLD,           ALL_POTIONS,          Sum(200, 400, 10, 300) } } },
    { "QUEST_T8",    { { DEFEAT_NUMBER,       MONSTER_ZOMBIE,       Pieces(1, 10) } },
                     AnyOf({ CREATE_MONSTER_SKELETON, CREATE_MONSTER_SKELETON_IMPROVED }) },
    { "QUEST_T9",    { { SELL_GOLD,           CURE_DISEASE,         Sum(50, 100, 10, 100) } } },
    { "QUEST_T10",   { { SELL_NUMBER,         ALL_FOOD_AND_DRINKS,  Pieces(3, 45) } } },
    { "QUEST_T16",   { { SELL_GOLD,           EVERYTHING,           Sum(500, 500), { GENDER_FEMALE }, GENDER_MALE } } },
    { "QUEST_T12",   { { DEFEAT_NUMBER,       MONSTER_MONSTER_FARM, Pieces(0.8f, 10) } } },
    { "QUEST_T13",   { { SELL_NUMBER,         TRAINING,             Pieces(0.5f, 0.5f) } } },
    { "QUEST_T14",   { { SELL_GOLD,           ALL_TEMPLE,           Sum(100, -300, 11, 200) } } },
    { "QUEST_T15",   { { DEFEAT_AP,           MONSTER_STONE,        Sum(200, -200, 12, 300) } } },
    { "QUEST_T11",   { { SELL_NUMBER,         BLESSING,             Pieces(0.5f, 0) } } },
    { "QUEST_T17",   { { SELL_GOLD,           JUNK_FOOD,            Sum(50, 0) } } },
    { "QUEST_T18",   { { SELL_GOLD,           ALL_ITEMS,            Sum(200, 0), { RACE_HUMAN }, RACE_ELF } } },
    { "QUEST_T19",   { { DEFEAT_NUMBER,       MONSTER_FIRE,         Pieces(0.6f, 6), { GENDER_MALE } } } },
    { "QUEST_T20",   { { FIND_LOOT_AP,        ALL_JUNK,             Sum(100, 300, 13, 200) } } },
    { "QUEST_T21",   { { DEFEAT_NUMBER,       MONSTER_DRAGON,       Pieces(0.6f, 4), { CLASS_ARCHER } } },
                     AnyOf({ CREATE_MONSTER_FIRE_DRAGON, CREATE_MONSTER_FIRE_DRAGON_IMPROVED }) },
    { "QUEST_T22",   { { SELL_GOLD,           CURE_BURN,            Sum(100, -800, 14, 200) } } },
    { "QUEST_T23",   { { SELL_GOLD,           ALL_MAGIC_JUNK,       Sum(100, -900, 16, 150) } } },
    { "QUEST_T24",   { { SELL_GOLD,           WEAPON_SPECIAL_ELF,   Sum(150, 0, 16, 200) } } },
    { "QUEST_T25",   { { CONSUME_POTIONS,     ALL_POTIONS,          Pieces(1.25f, 25) } } },
    { "QUEST_T26",   { { SELL_NUMBER,         ALL_ITEMS,            Pieces(4, 100) } } },
    { "QUEST_T27",   { { SELL_NUMBER,         ALL_ITEMS,            Pieces(2, 40), { RACE_ELF }, RACE_DWARF } } },
    { "QUEST_T28",   { { LEAVE_POOR,          EVERYTHING,           Pieces(0.5f, 3) } } },
    { "QUEST_T29",   { { DEFEAT_HP,           ALL_MONSTER,          HIT_POINTS } } },
    { "QUEST_T30",   { { FLEE,                EVERYTHING,           Pieces(0.5f, 2) } } },
};

// The rows differ only in their key, kind and goods. They count gold or points, not pieces, which
// suits the common amount of 20000. None has a gate or a hero list, so neither skills nor kinds of
// heroes narrow them.
const std::vector<QuestRow> DAILY_CHALLENGES = {
    { "QUEST_D1",    { { SELL_GOLD,           ALL_FOOD_AND_DRINKS,  UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D2",    { { SELL_GOLD,           ALL_WEAPONS,          UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D3",    { { SELL_GOLD,           ALL_ARMORS,           UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D4",    { { DEFEAT_AP,           ALL_MONSTER,          UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D5",    { { SELL_GOLD,           TRAINING,             UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D6",    { { SELL_GOLD,           ALL_TEMPLE,           UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D7",    { { SELL_GOLD,           ALL_POTIONS,          UNTIL_THE_LADDER_SAYS } } },
    { "QUEST_D8",    { { FIND_LOOT_AP,        ALL_JUNK,             UNTIL_THE_LADDER_SAYS } } },
};

// One kind and one amount rule serve all the rows; only keys and goods differ. The heading doesn't
// come from the row: QuestData::SetHeader makes it from QUEST_ST and the number of solved
// challenges plus one. In the task's text, GetDescription also fills in $NR1.
const std::vector<QuestRow> SUPER_TRADER_CHALLENGES = {
    { "QUEST_ST1",   { { SUPER_TRADER_COLLECT, ALL_POTIONS,          MORE_WITH_EACH_WIN } } },
    { "QUEST_ST2",   { { SUPER_TRADER_COLLECT, ALL_FOOD_AND_DRINKS,  MORE_WITH_EACH_WIN } } },
    { "QUEST_ST3",   { { SUPER_TRADER_COLLECT, TRAINING,             MORE_WITH_EACH_WIN } } },
    { "QUEST_ST4",   { { SUPER_TRADER_COLLECT, ALL_WEAPON_SHOP,      MORE_WITH_EACH_WIN } } },
    { "QUEST_ST5",   { { SUPER_TRADER_COLLECT, ALL_ARMORS,           MORE_WITH_EACH_WIN } } },
    { "QUEST_ST6",   { { SUPER_TRADER_COLLECT, ALL_MAGIC_SHOP,       MORE_WITH_EACH_WIN } } },
    { "QUEST_ST7",   { { SUPER_TRADER_COLLECT, ALL_TEMPLE,           MORE_WITH_EACH_WIN } } },
};

// What is to be done, and where the hand points meanwhile; then the XP.
const std::vector<QuestRow> TUTORIAL_MISSIONS = {
    { "QUEST_TUT2",  { Wait(TUTORIAL_BUILD_POTION_SHOP,                          POINT_TO_FREE_CITY_FIELD),
                       Wait(TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP,                  POINT_TO_POTION_SHOP_EMPLOYEE),
                       Do(PRODUCE_NUMBER, ALL_POTIONS, 8,                        POINT_TO_POTION_SHOP_PRODUCE) }, {}, 200 },
    { "QUEST_TUT1",  { Wait(TUTORIAL_SEND_UNICORN,                               POINT_TO_SEND_UNICORN),
                       Do(INVITE_HEROES, EVERYTHING, 3,                          POINT_TO_SEND_UNICORN) }, {}, 200 },
    { "QUEST_TUT3",  { Do(PUT_INTO_DUNGEON, MONSTER_RAT, 2,                      POINT_TO_DUNGEON_PLACE_MONSTER),
                       Do(DEFEAT_NUMBER, ALL_MONSTER, 2) }, {}, 200 },
    { "QUEST_TUT4",  { Wait(TUTORIAL_BUILD_GOBLIN_FARM,                          POINT_TO_FREE_HIDDEN_FIELD),
                       Wait(TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM,                  POINT_TO_MONSTER_FARM_EMPLOYEE),
                       Do(PRODUCE_NUMBER, MONSTER_GOBLIN, 8,                     POINT_TO_MONSTER_FARM_PRODUCE),
                       Do(PUT_INTO_DUNGEON, MONSTER_GOBLIN, 8,                   POINT_TO_DUNGEON_PLACE_MONSTER),
                       Do(DEFEAT_NUMBER, MONSTER_GOBLIN, 1) }, {}, 300 },
    { "QUEST_TUT5",  { Wait(TUTORIAL_BUILD_JUNK_FACTORY,                         POINT_TO_FREE_HIDDEN_FIELD),
                       Wait(TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY,                 POINT_TO_JUNK_FACTORY_EMPLOYEE),
                       Do(PRODUCE_NUMBER, ALL_JUNK, 12,                          POINT_TO_JUNK_FACTORY_PRODUCE),
                       Wait(TUTORIAL_IMPROVE_DUNGEON_INVENTORY,                  POINT_TO_DUNGEON_EXPAND_INVENTORY),
                       Do(PUT_INTO_DUNGEON, ALL_JUNK, 6,                         POINT_TO_DUNGEON_PLACE_JUNK),
                       Do(FIND_LOOT_NUMBER, ALL_JUNK, 1) }, {}, 600 },
    { "QUEST_TUT6",  { Wait(TUTORIAL_BUILD_TAVERN,                               POINT_TO_FREE_CITY_FIELD),
                       Wait(TUTORIAL_HIRE_EMPLOYEE_TAVERN,                       POINT_TO_TAVERN_EMPLOYEE),
                       Do(PRODUCE_NUMBER, ALL_FOOD_AND_DRINKS, 12,               POINT_TO_TAVERN_PRODUCE) }, {}, 300 },
    { "QUEST_TUT7",  { Wait(TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT,               POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT),
                       Wait(TUTORIAL_IMPROVE_TAVERN_INVENTORY,                   POINT_TO_TAVERN_EXPAND_INVENTORY) }, {}, 300 },
    { "QUEST_TUT8",  { Do(INVITE_HEROES, EVERYTHING, 3,                          POINT_TO_SEND_UNICORN) }, {}, 300 },
    { "QUEST_TUT9",  { Wait(TUTORIAL_FILL_SLOTS_IN_POTION_SHOP,                  POINT_TO_POTION_SHOP_FILL_SLOTS),
                       Wait(TUTORIAL_FILL_SLOTS_IN_TAVERN,                       POINT_TO_TAVERN_FILL_SLOTS),
                       Wait(TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM,                 POINT_TO_MONSTER_FARM_FILL_SLOTS),
                       Wait(TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY,                 POINT_TO_JUNK_FACTORY_FILL_SLOTS),
                       Wait(TUTORIAL_FILL_SLOTS_IN_DUNGEON,                      POINT_TO_DUNGEON_FILL_SLOTS) }, {}, 500 },
    { "QUEST_TUT10", { Do(SELL_GOLD, EVERYTHING, 250) }, {}, 2000 },
    { "QUEST_TUT11", { Wait(TUTORIAL_BUILD_ARMOR_SMITH,                          POINT_TO_FREE_CITY_FIELD),
                       Do(PRODUCE_NUMBER, ALL_ARMORS, 2),
                       IfCustomersAreFew(Do(INVITE_HEROES, EVERYTHING, 3,        POINT_TO_SEND_UNICORN)),
                       Do(SELL_GOLD, ALL_ARMORS, 200) }, {}, 2500 },
    { "QUEST_TUT12", { Do(COLLECT_XP, EVERYTHING, 750,                           POINT_TO_IMPROVE_BUILDINGS) }, {}, 2500 },
    { "QUEST_TUT13", { Wait(TUTORIAL_OPEN_CHEST,                                 POINT_TO_TREASURE_ROOM),
                       Wait(TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2,                   POINT_TO_EMPLOYEE_TAB),
                       Wait(TUTORIAL_BUILD_IMPROVED_ITEM,                        POINT_TO_POTION_SHOP_PRODUCE) }, {}, 8000 },
};

// clang-format on

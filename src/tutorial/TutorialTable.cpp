/*
 * Holds the story as three tables and turns their rows into the steps that TutorialManager plays.
 * Missions hand out a quest, level scenes wait for a city level, and deed scenes wait for a level
 * and a condition. AddTutorials runs through them in that order, and CreateStep translates each
 * script into dialogs and camera moves and looks up the texts. The order of the rows is the order
 * of play wherever several steps are due at once, because FindNextTutorial takes the first that
 * fits.
 */
#include "tutorial/TutorialManager.h"

#include "city/CityMapManager.h"
#include "core/LocalizationManager.h"

namespace
{
using enum TutorialEvent;
using enum TutorialCondition;

/// Somebody speaks, with one face for each tap; without faces the camera moves to the tile.
struct Line
{
    // The defaults let each helper below name only what it needs. No faces at all is the mark of a
    // camera move.
    TutorialSpeaker speaker = {};
    std::vector<int> faces = {};
    bool isLeft = false;
    // In tiles; CreateStep multiplies them by TILESIZE to get a place in the town.
    int tileX = 0, tileY = 0;
};
using Script = std::vector<Line>;

// A row has neither level nor condition, so AddTutorials leaves both as TutorialData sets them,
// and the missions follow each other by their place in the table.
struct Mission
{
    TutorialEvent event;
    float delay;
    const char* chapter; // its texts are STORY_<chapter>_1 and so on
    Script script;
};

// Plays once the town has reached the level, and hands out no mission.
struct LevelScene
{
    TutorialEvent event;
    int level;
    const char* chapter;
    Script script;
};

// Both the level and the condition have to be met, in whichever order. A first statue placed at
// level 13 is remembered, and its scene plays at level 14.
struct DeedScene
{
    TutorialEvent event;
    int level;
    TutorialCondition condition;
    const char* chapter;
    Script script;
};

// Rows of the map from which the camera's targets are counted, so the scripts move along if these
// are changed.
constexpr int GATE = CityMapManager::HERO_ENTER_Y, DUNGEON = CityMapManager::HERO_DUNGEON_Y;
constexpr float FIRST_QUEST_DELAY = 0.5f;

// clang-format off
Line U(auto... faces)   { return { TutorialSpeaker::UNICORN,  { faces... } }; }
// The old man is on the left by default, the three others aren't. O(0, 1) is one dialog with two
// taps: face 0 with one text, then face 1 with the next.
Line O(auto... faces)   { return { TutorialSpeaker::OLD_MAN,  { faces... }, true }; }
Line V(auto... faces)   { return { TutorialSpeaker::VAMPIRE,  { faces... } }; }
Line W(auto... faces)   { return { TutorialSpeaker::WEREWOLF, { faces... } }; }
// Moves a speaker to the left, as when the unicorn talks to the vampire and neither would be there
// otherwise. Only speaker and faces are copied, so it is of no use for a camera move, whose tile
// would be lost.
Line Left(Line line)    { return { line.speaker, line.faces, true }; }
// With no faces set, CreateStep takes the line for a camera move. Look(11, GATE) goes to column 11
// in the row of the gate.
Line Look(int x, int y) { return { .tileX = x, .tileY = y }; }

// The chapter's texts are numbered by face, across all speakers. In chapter 0 the first U(0) gets
// STORY_0_1, the first O(0) STORY_0_2, the next U(0) STORY_0_3, and O(0, 1) takes numbers 4 and 5.
// A face added or removed shifts every text after it. A Look at the end of a script leaves the
// camera at that place when the mission starts.
std::vector<Mission> Missions()
{
    return {
        { TUTORIAL_BUILD_POTION_SHOP,     2.0f, "0",  { Look(11, GATE), U(0), Look(8, DUNGEON + 3), O(0),
                                                        Look(11, GATE), U(0), O(0, 1), U(0), O(1),
                                                        Look(5, GATE + 10) } },
        { TUTORIAL_SEND_UNICORN,          5.5f, "1",  { U(0), O(0), U(2), Look(11, GATE) } },
        { TUTORIAL_PUT_RATS_INTO_DUNGEON, 2.0f, "2",  { U(0), O(0), U(1), O(1), Look(5, DUNGEON + 5) } },
        { TUTORIAL_BUILD_GOBLIN_FARM,     2.0f, "3",  { U(0), O(0), U(0), O(1), Look(5, DUNGEON + 12) } },
        { TUTORIAL_BUILD_JUNK_FACTORY,    2.0f, "4",  { O(0), U(0), O(0), U(0), Look(8, DUNGEON + 12) } },
        { TUTORIAL_BUILD_TAVERN,          2.0f, "5",  { U(2), O(0), U(0), O(1), Look(8, GATE + 9) } },
        { TUTORIAL_EXPAND_TAVERN,         2.0f, "6",  { O(0), U(0) } },
        { TUTORIAL_INVITE_MORE_HEROES,    4.5f, "7",  { O(0, 1), U(2, 0), Look(11, GATE) } },
        { TUTORIAL_REFILL_SLOTS,          1.5f, "8",  { U(0), O(0), U(0) } },
        { TUTORIAL_EARN_GOLD,             1.0f, "9",  { U(0), O(0) } },
        { TUTORIAL_BUILD_ARMOR_SMITH,     2.0f, "10", { O(0), U(0), O(0), Look(5, GATE + 12) } },
        { TUTORIAL_COLLECT_XP,            1.0f, "11", { U(2), O(0), U(0), O(1) } },
        { TUTORIAL_OPEN_CHEST,            0.5f, "12", { V(0), Left(U(1)), V(0, 1, 0), O(0), V(0) } },
    };
}

// Sorted by level, so a town that gains several levels at once gets its scenes in the order of the
// story. The chapter is the level plus 9 in each row: level 4 has chapter 13, level 30 has chapter
// 39.
std::vector<LevelScene> LevelScenes()
{
    return {
        { TUTORIAL_GET_QUEST, 4,  "13", { O(1), U(0, 2), O(0), V(1, 0) } },
        { TUTORIAL_LEVEL_5,   5,  "14", { U(0), O(0, 1), U(0, 2) } },
        { TUTORIAL_LEVEL_6,   6,  "15", { U(0), O(1), U(2), O(1) } },
        { TUTORIAL_LEVEL_7,   7,  "16", { V(1, 0, 1), O(0), U(2) } },
        { TUTORIAL_LEVEL_8,   8,  "17", { O(0, 1), U(1, 0, 1), O(1) } },
        { TUTORIAL_LEVEL_9,   9,  "18", { O(0), U(0), O(1), U(2) } },
        { TUTORIAL_LEVEL_10,  10, "19", { U(1), O(0), U(1), O(0, 1) } },
        { TUTORIAL_LEVEL_11,  11, "20", { O(1), U(0), O(0), V(1) } },
        { TUTORIAL_LEVEL_12,  12, "21", { O(0), U(0), O(0), U(1) } },
        { TUTORIAL_LEVEL_13,  13, "22", { O(1), U(0), O(0), U(2) } },
        { TUTORIAL_LEVEL_14,  14, "23", { U(1), O(1), U(0), O(1) } },
        { TUTORIAL_LEVEL_15,  15, "24", { U(0), O(1), U(2), O(1) } },
        { TUTORIAL_LEVEL_16,  16, "25", { O(1), U(0), O(0), U(2) } },
        { TUTORIAL_LEVEL_17,  17, "26", { O(1), U(2), O(0), U(0), O(0), U(2) } },
        { TUTORIAL_LEVEL_18,  18, "27", { U(0, 1), O(1), V(1, 0) } },
        { TUTORIAL_LEVEL_19,  19, "28", { U(2), O(0), U(2), O(0), U(0) } },
        { TUTORIAL_LEVEL_20,  20, "29", { O(0), U(0), O(0), U(0), O(1), U(2) } },
        { TUTORIAL_LEVEL_21,  21, "30", { O(0), U(0), O(0), U(2), O(0) } },
        { TUTORIAL_LEVEL_22,  22, "31", { O(0, 1), U(2) } },
        { TUTORIAL_LEVEL_23,  23, "32", { O(0), U(0), O(1) } },
        { TUTORIAL_LEVEL_24,  24, "33", { O(1), U(2), O(0) } },
        { TUTORIAL_LEVEL_25,  25, "34", { U(0), O(0), U(0), O(0) } },
        { TUTORIAL_LEVEL_26,  26, "35", { O(0), V(0, 1) } },
        { TUTORIAL_LEVEL_27,  27, "36", { U(0), O(0), U(0), O(0) } },
        { TUTORIAL_LEVEL_28,  28, "37", { O(0, 1), U(0), O(0) } },
        { TUTORIAL_LEVEL_29,  29, "38", { U(0), O(0, 1), U(0), O(0) } },
        { TUTORIAL_LEVEL_30,  30, "39", { U(1), O(0), U(0), O(0), U(0), O(1), U(2), O(1), V(0, 1) } },
    };
}

// The rows aren't sorted by level, which matters only when several are due together: then the
// upper one plays first. The number in a chapter needn't be that of its event, as the worker
// requests begin with the intro: WR1 belongs to the intro and WR2 to TUTORIAL_WORKER_REQUEST_1.
std::vector<DeedScene> DeedScenes()
{
    return {
        { TUTORIAL_STATUE_1,             14, TUTORIAL_CONDITON_PLACE_STATUE_1,     "S1",
            { O(0), U(2), O(0), U(0), O(1) } },
        { TUTORIAL_STATUE_2,             14, TUTORIAL_CONDITON_PLACE_STATUE_2,     "S2",
            { O(0), U(2), O(0), U(0), O(0) } },
        { TUTORIAL_STATUE_3,             14, TUTORIAL_CONDITON_PLACE_STATUE_3,     "S3",
            { O(0), U(2), O(0, 1), U(0), O(0) } },
        { TUTORIAL_STATUE_4,             14, TUTORIAL_CONDITON_PLACE_STATUE_4,     "S4",
            { O(0), U(0), O(0), U(0, 2) } },
        { TUTORIAL_STATUE_5,             14, TUTORIAL_CONDITON_PLACE_STATUE_5,     "S5",
            { V(0), O(0), V(0), O(0), U(0, 1), V(0, 1), O(0), U(0) } },
        { TUTORIAL_EMPLOYEE_79,          18, TUTORIAL_CONDITION_EMPLOYEE_79,       "E79",
            { U(0), O(0), U(0), O(1), U(2) } },
        { TUTORIAL_EMPLOYEE_80,          18, TUTORIAL_CONDITION_EMPLOYEE_80,       "E80",
            { U(0), O(0), U(0), O(0, 1) } },
        { TUTORIAL_EMPLOYEE_81,          18, TUTORIAL_CONDITION_EMPLOYEE_81,       "E81",
            { O(0, 1), U(0), O(0, 1) } },
        { TUTORIAL_EMPLOYEE_82,          18, TUTORIAL_CONDITION_EMPLOYEE_82,       "E82",
            { O(0), U(0), O(1, 0), U(2) } },
        { TUTORIAL_EMPLOYEE_83,          18, TUTORIAL_CONDITION_EMPLOYEE_83,       "E83",
            { U(2), O(0), U(2), O(0), U(0) } },
        { TUTORIAL_EMPLOYEE_84,          18, TUTORIAL_CONDITION_EMPLOYEE_84,       "E84",
            { U(0), O(0, 1, 0), U(0), O(0), U(0), O(0) } },
        { TUTORIAL_EMPLOYEE_85,          18, TUTORIAL_CONDITION_EMPLOYEE_85,       "E85",
            { U(0), O(1), U(0), O(1), U(0) } },
        { TUTORIAL_BUY_GOLDEN_CASTLE,    14, TUTORIAL_CONDITION_BUY_GOLDEN_PALACE, "S7",
            { U(0), O(1), U(1), O(1), U(0), O(1) } },
        { TUTORIAL_BUY_STATUE_6,         14, TUTORIAL_CONDITION_BUY_STATUE_6,      "S6",
            { U(2), O(0), U(0), O(0), U(0), O(0), U(0, 2), O(0) } },
        { TUTORIAL_WORKER_REQUEST_INTRO, 30, TUTORIAL_CONDITION_PLACE_ROYAL_VAULT, "WR1",
            { W(3, 1), Left(U(2)), W(2), O(0), W(4, 1), O(1) } },
        { TUTORIAL_WORKER_REQUEST_1,     30, TUTORIAL_CONDITION_WORKER_SKILL_1,    "WR2",
            { W(3), O(1), W(1, 3), Left(U(0)), W(3) } },
        { TUTORIAL_WORKER_REQUEST_2,     30, TUTORIAL_CONDITION_WORKER_SKILL_2,    "WR3",
            { W(3), O(1), W(1), Left(U(0)), W(1, 3), O(0) } },
        { TUTORIAL_WORKER_REQUEST_3,     30, TUTORIAL_CONDITION_WORKER_SKILL_3,    "WR4",
            { W(3), O(1), W(2, 1, 2, 3), Left(U(2)) } },
        { TUTORIAL_WORKER_REQUEST_4,     30, TUTORIAL_CONDITION_WORKER_SKILL_4,    "WR5",
            { W(3), O(1), W(1), O(0), W(2, 1), Left(U(0)) } },
        { TUTORIAL_WORKER_REQUEST_5,     30, TUTORIAL_CONDITION_WORKER_SKILL_5,    "WR6",
            { W(3), O(1), W(1, 3), O(1) } },
        { TUTORIAL_BOTANIST,             16, TUTORIAL_CONDITION_BOTANIST_BUILT,    "BOTANIST",
            { O(1, 0), U(0), O(1), U(2), O(1) } },
    };
}
// clang-format on

Ref<TutorialData> CreateStep(TutorialEvent event, bool startsQuest, float delay, const std::string& chapter,
                             const Script& script)
{
    const Ref<TutorialData> step = Make<TutorialData>();
    step->Create(event, startsQuest, delay);
    // Counts through the whole script and not anew for each line. Camera moves have no faces and
    // leave it as it is.
    int number = 0;
    for (const Line& line : script)
    {
        // One dialog for each line, with one part for each face. The texts are fetched here, when
        // the table is built, and not when the dialog opens.
        std::vector<TutorialScriptDialog::DialogPart> parts;
        for (const int face : line.faces)
            parts.push_back({ face, GetText("STORY_" + chapter + "_" + std::to_string(++number)) });
        // A speaker's line without faces would end up here too and move the camera to tile 0, 0,
        // so U, O, V and W need at least one face.
        if (parts.empty())
            step->AddCameraEvent(line.tileX * CityMapManager::TILESIZE, line.tileY * CityMapManager::TILESIZE);
        else
            step->AddDialog(line.speaker, std::move(parts), line.isLeft);
    }
    return step;
}
}

void TutorialManager::AddTutorials()
{
    // The table is built for a new game and again after each load. Without this the second run
    // would append every step once more.
    tutorials.clear();
    // The true makes these the steps that start a quest; they end only after their mission has
    // been created and is no longer running.
    for (const Mission& row : Missions())
        tutorials.push_back(CreateStep(row.event, true, row.delay, row.chapter, row.script));
    for (const LevelScene& row : LevelScenes())
    {
        // The first level scene gets a delay of 0.5, all others the very short one of 0.01.
        const float delay = row.event == TUTORIAL_GET_QUEST ? FIRST_QUEST_DELAY : LEVEL_TUTORIAL_PAUSE_TIME;
        tutorials.push_back(CreateStep(row.event, false, delay, row.chapter, row.script));
        // The level is set on the step just appended, so this has to follow the push_back.
        tutorials.back()->minLevel = row.level;
    }
    for (const DeedScene& row : DeedScenes())
    {
        // Like the level scenes these start no quest, so they never wait for a mission to be done.
        tutorials.push_back(CreateStep(row.event, false, LEVEL_TUTORIAL_PAUSE_TIME, row.chapter, row.script));
        tutorials.back()->minLevel = row.level;
        // Only deed scenes get a condition. FindNextTutorial passes over them until it has been
        // recorded by AddTutorialCondition, however high the level is.
        tutorials.back()->SetCondition(row.condition);
    }
}

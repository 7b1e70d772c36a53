/*
 * Plays the tutorial from start to end with a scripted player and checks that the city level
 * reaches 4 in the end. Each test hands PlayTutorial or onDialog its own callback, which takes
 * pictures, restarts the game, empties the purse or taps about at random before the player goes
 * on. The helpers read the running game through Game() and SensiblePlayer::CurrentTask(), so what
 * they return holds for that moment alone and is asked for again after a wait or a restart.
 */
#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "items/screens/InfoTouchElement.h"
#include "quests/QuestData.h"
#include "support/SensiblePlayer.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

namespace
{
int CurrentStep()
{
    return static_cast<int>(Game().tutorialManager->GetCurrentTutorialEvent());
}

/// With PICTURES=folder in the environment: one of each scene, task and hand.
class Album
{
public:
    Album(SensiblePlayer& player, std::string name) : player(player), name(std::move(name)) {}

    // False for everything when PICTURES is unset, because folder is then null; callers can use it
    // to skip the waiting that a picture needs.
    bool IsNew(const void* motif) const { return folder && !taken.contains(KeyOf(motif)); }

    // Checks again by itself, since step or task may have changed while the caller waited after
    // its own IsNew.
    void Take(const void* motif, const std::string& kind)
    {
        if (!IsNew(motif))
            return;
        taken.insert(KeyOf(motif));
        // The number is taken after the insert and shared by all kinds, so the first picture ends
        // in 1001 and the second in 1002. Starting from 1000 keeps the names of one album and kind
        // in the order of taking when sorted as text.
        player.Screenshot(folder + ("/" + name + "-" + kind + std::to_string(1000 + taken.size()) + ".png"));
    }

private:
    using Key = std::tuple<int, const void*, const void*>;
    // Step and task are read at the time of the call. The same motif under another step or task
    // therefore counts as new, and a null motif is a valid key too.
    static Key KeyOf(const void* motif) { return { CurrentStep(), SensiblePlayer::CurrentTask(), motif }; }

    const char* folder = std::getenv("PICTURES");
    SensiblePlayer& player;
    std::string name;
    std::set<Key> taken;
};

/// One task has its hands in the buildings' menus alone, and nothing points at a unicorn that can't be sent or at a
/// full shelf.
bool HasHandInTown(const QuestTask& task)
{
    const TutorialPointer pointer = task.tutorialPointer;
    return pointer != TutorialPointer::NONE && pointer != TutorialPointer::POINT_TO_IMPROVE_BUILDINGS &&
           (pointer != TutorialPointer::POINT_TO_SEND_UNICORN ||
            Game().hudManager->unicornFetchStatus == UnicornFetchStatus::READY) &&
           (pointer != TutorialPointer::POINT_TO_POTION_SHOP_PRODUCE ||
            !Game().buildingManager->CheckForFullInventory(BuildingType::POTION_SHOP));
}

// Returns at once when a hand is up already. Otherwise it goes to the city first, because
// HasHandInTown picks tasks whose hand is found there, and gives up after two seconds without one.
void WaitForHand(SensiblePlayer& player, const std::string& task)
{
    if (player.Hand())
        return;
    player.GoTo(TAB_MY_CITY);
    if (!player.WaitUntil([&] { return player.Hand() != nullptr; }, 2.0f))
        player.GiveUp("No hand shows how to do this: " + task);
    player.Wait(0.5f); // it grows
}

/// Mostly what does something: a button or a tile of the screen in front, or a building.
void TapSomething(SensiblePlayer& player, Random& random)
{
    // The list must not be empty, and Range has to leave out its upper end, since the size itself
    // is no index.
    const auto anyOf = [&](const auto& list) { return list[random.Range(0, static_cast<int>(list.size()))]; };
    const GameManager& game = Game();
    // The last screen in the list that exists wins, so the order runs from back to front: with
    // buildingSelect and menuConfirm both open, front is menuConfirm. An open info element goes
    // before them all.
    SceneObject* front = nullptr;
    for (SceneObject* screen :
         { game.IsMenuForgeActive() ? game.menuBuilding.Get() : nullptr, game.buildingSelect.Get(),
           game.employeeSelect.Get(), game.buildingCard.Get(), game.employeeCard.Get(), game.menuConfirm.Get() })
        front = screen ? screen : front;
    if (game.currentInfoTouchElement)
        front = game.currentInfoTouchElement->sceneObject;
    const std::vector<DefaultButton*> buttons = player.All<DefaultButton>(front);
    const std::vector<BaseItem*> tiles = player.All<BaseItem>(front);

    // A choice that isn't possible falls through to the next that is. A 3 outside the city tab
    // becomes a button, without buttons a tile, and without tiles a press of back. Only 17 to 19
    // reach the free touch, and in the shop they press back as well.
    const int what = random.Range(0, 20);
    if (what < 8 && game.IsCityTabActive() && !game.IsPaused())
        player.TouchBuilding(*anyOf(game.buildingManager->buildingList), 0.5f);
    else if (what < 12 && !buttons.empty())
        player.Press(anyOf(buttons));
    else if (what < 16 && !tiles.empty())
        player.PressTile(anyOf(tiles));
    else if (what < 17 || game.GetCurrentTab() == TAB_SHOP)
        player.PressBack();
    else
        player.Touch({ random.Range(0.0f, player.Screen().x), (what < 19 ? 0.02f : 0.5f) * player.Screen().y });
    player.Wait(0.4f);
    // Checked after each deed, because the next one needs a running game; the rare random restart
    // comes on top.
    if (player.engine->IsQuitting() || random.Range(0, 150) == 0)
        player.StartAgain(true);
}
}

TEST(FirstHour, IsPlayedByFollowingTheHand)
{
    for (const auto& [height, language] :
         { std::pair(2340, LocalizationManager::ENGLISH), std::pair(1440, LocalizationManager::GERMAN) })
    {
        SensiblePlayer player({ .screenWidth = 1080, .screenHeight = height, .tutorial = true }, language);
        player.tapsHandItself = height == 1440;
        Album album(player, std::to_string(height));
        player.onDialog = [&] {
            const TutorialData* step = Game().tutorialManager->currentTutorial;
            // HasScriptEnded comes first because scriptCounter is used as an index right after it.
            // The two seconds are spent only on a scene that will be pictured.
            if (!step->HasScriptEnded() && album.IsNew(&step->tutorialScript[step->scriptCounter]))
            {
                player.Wait(2.0f);
                album.Take(&step->tutorialScript[step->scriptCounter], "scene");
            }
        };
        std::set<std::string> begun;
        player.PlayTutorial([&] {
            const QuestTask* task = SensiblePlayer::CurrentTask();
            // The description is inserted before HasHandInTown is asked, so each one gets a single
            // chance per round: if its hand isn't due when first seen, it isn't waited for later.
            if (task && begun.insert(task->GetDescription()).second && HasHandInTown(*task))
                WaitForHand(player, task->GetDescription());
            // Asked anew, as time may have passed in WaitForHand. Without a hand the motif is null
            // and the task still gets one picture.
            if (SensiblePlayer::CurrentTask())
                album.Take(player.Hand(), "task");
        });
        EXPECT_EQ(player.misledIn, (std::map<std::string, int>{}));
        EXPECT_EQ(Game().playerData->cityLevel, 4);
        EXPECT_LT(player.played, 40 * 60);
    }
}

TEST(FirstHour, GoesOnAfterARestartInEveryStep)
{
    SensiblePlayer player({ .tutorial = true });
    std::set<std::pair<int, std::string>> met;
    player.PlayTutorial([&] {
        const QuestTask* task = SensiblePlayer::CurrentTask();
        // Remembered before the restart, otherwise the same step would restart the game again and
        // again. A step without a task counts as its number with an empty text.
        if (!met.emplace(CurrentStep(), task ? task->description : "").second)
            return;
        player.StartAgain(false);
        // The pointer from before the restart belongs to the former game, so the task is fetched
        // again.
        task = SensiblePlayer::CurrentTask();
        if (task && HasHandInTown(*task))
            WaitForHand(player, task->GetDescription());
    });
    EXPECT_EQ(Game().playerData->cityLevel, 4);
}

TEST(FirstHour, GoesOnWhenAllIsBoughtAlreadyAndNoGoldIsLeft)
{
    SensiblePlayer player({ .tutorial = true });
    // Runs at every dialog, so gold earned in between is taken away again, and the slots stand at
    // their maximum with none left to buy.
    player.onDialog = [] {
        Game().playerData->gold = 0;
        for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
            if (building->bType == BuildingType::TAVERN || building->bType == BuildingType::DUNGEON_1)
            {
                building->inventorySlotsSize = building->inventorySlotsSizeMax;
                building->customerSlotsSize = building->customerSlotsSizeMax;
            }
    };
    player.PlayTutorial();
    EXPECT_GE(Game().playerData->cityLevel, 4);
}

// The parameter is the seed, and its parity decides whether the player is rich.
class FirstHourAfterMischief : public testing::TestWithParam<int>
{
};

TEST_P(FirstHourAfterMischief, CanStillBeFinished)
{
    constexpr int DEEDS = 500;
    Random random(GetParam());
    SensiblePlayer player({ .tutorial = true, .seed = GetParam() });
    // Shared by all calls of the callback, so the mischief ends after 500 deeds and the tutorial
    // can be played out undisturbed.
    int deedsLeft = DEEDS;
    player.PlayTutorial([&] {
        if (GetParam() % 2 == 0) // as after hours of selling potions, or a visit to the shop
            Game().playerData->gold = Game().playerData->diamonds = 20000;
        // About one call in four brings a burst of 5 to 39 deeds, the others none.
        const int deeds = random.Range(0, 4) == 0 ? random.Range(5, 40) : 0;
        for (int deed = 0; deed < deeds && deedsLeft > 0; ++deed, --deedsLeft)
            TapSomething(player, random);
        // The taps may leave menus open, which have to go before the player follows the tutorial
        // again.
        if (deeds > 0)
            player.ClearScreen();
    });
    EXPECT_GE(Game().playerData->cityLevel, 4);
}

// Seed 1 plays with what it earns, while 2 and 6 are even and get their gold and diamonds refilled
// at every call.
INSTANTIATE_TEST_SUITE_P(Seeds, FirstHourAfterMischief, testing::Values(1, 2, 6));

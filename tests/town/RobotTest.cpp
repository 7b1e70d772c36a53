#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "city/CityMapManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "employees/EmployeeManager.h"
#include "engine/Text.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Unicorn.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "services/AdManager.h"
#include "support/Explorer.h"
#include "support/SensiblePlayer.h"
#include "support/TownCheck.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <gtest/gtest.h>

#include <climits>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

namespace
{
/// Plays like a child with the phone: everything is tapped, dragged and held, nothing is understood. After each deed it
/// looks whether the town is still sound, and now and then whether there is a way back to the streets.
///
/// ROBOT_HOURS=5 ROBOT_SEED=7 ./test Robot plays five hours of game time.
class Robot
{
public:
    explicit Robot(StartOptions options, int turn = 0) : game(std::move(options), turn) {}

    int levelsToWin = INT_MAX; // by luck

    void Play(float hours)
    {
        constexpr int DEEDS_BETWEEN_LOOKS = 40, DOUBLE_CLICKS = 4;
        try
        {
            while (played < hours * 3600.0f && wrong.empty())
            {
                for (int deed = 0; deed < DEEDS_BETWEEN_LOOKS && wrong.empty(); ++deed)
                    DoSomething();
                if (wrong.empty())
                    ReturnToTown();
                if (wrong.empty())
                    StartAgainAtOnce();
                for (int i = 0; i < DOUBLE_CLICKS && wrong.empty(); ++i)
                    ClickTwice();
            }
        }
        catch (const std::exception& error)
        {
            wrong = error.what();
        }
        EXPECT_EQ(wrong, "") << game.Report();
        if (std::getenv("ROBOT_HOURS"))
            std::printf("Played %.2f hours: level %d, %d heroes came, %d gold\n", played / 3600.0f,
                        Game().playerData->cityLevel, Game().heroManager->currentUniqueIDCount,
                        Game().playerData->gold);
        std::fflush(stdout);
    }

private:
    template <class... Words>
    void Note(const Words&... words)
    {
        game.Note(played, ": ", words...);
    }

    // --- Time passes, and somebody looks ---

    void Wait(float seconds)
    {
        constexpr int STEPS_BETWEEN_LOOKS = 30;
        for (int steps = static_cast<int>(seconds * 60.0f) + 1; steps > 0 && wrong.empty();
             steps -= STEPS_BETWEEN_LOOKS)
        {
            game.Steps(std::min(steps, STEPS_BETWEEN_LOOKS));
            Look();
        }
    }

    void WaitOnASlowMachine(float seconds)
    {
        for (; seconds > 0.0f && wrong.empty(); --seconds)
        {
            game.Wait(1.0f);
            Look();
        }
    }

    void Look()
    {
        if (game.engine->IsQuitting())
            StartAgain(true);
        const double now = game.engine->clock.Monotonic();
        const float seconds = static_cast<float>(now - lastLook);
        lastLook = now;
        played += seconds;
        if (wrong.empty())
            wrong = check.Look(seconds);
        if (wrong.empty())
            wrong = earnings.Look(Game().IsPaused() ? 0.0f : seconds);
    }

    /// After an absence, which isn't play.
    void LookAnew()
    {
        lastLook = game.engine->clock.Monotonic();
        earnings.Forget();
    }

    // --- Deeds ---

    Vector2 AnyPlace() { return { random.Range(0.0f, Width()), random.Range(0.0f, Height()) }; }
    float Width() const { return static_cast<float>(game.engine->ScreenWidth()); }
    float Height() const { return static_cast<float>(game.engine->ScreenHeight()); }

    Vector2 OnScreen(float mapX, float mapY) const
    {
        const CityMapManager& map = *Game().cityMapManager;
        return map.cityPosition + Vector2{ mapX, mapY } * map.cityScale;
    }

    void FindTexts(const SceneObject& object, std::vector<Vector2>& found) const
    {
        if (object.HasLeft() || !object.IsActive())
            return;
        if (const TextRenderer* text = object.Get<TextRenderer>(); text && text->enabled && !text->GetText().empty())
            if (const Vector3 at = text->GetBounds().center;
                at.x > 0.0f && at.x < Width() && at.y > 0.0f && at.y < Height())
                found.push_back({ at.x, at.y });
        for (const Ref<SceneObject>& child : object.Children())
            FindTexts(*child, found);
    }

    /// Somewhere that promises something: a text, a building, a hero, the unicorn, a tab, or just anywhere.
    Vector2 Somewhere()
    {
        const auto& buildings = Game().buildingManager->buildingList;
        const auto& heroes = Game().heroManager->heroList;
        const int what = random.Range(0, 10);
        if (what < 5)
        {
            std::vector<Vector2> texts;
            for (const Ref<SceneObject>& root : game.engine->scene.Roots())
                FindTexts(*root, texts);
            if (!texts.empty())
                return texts[random.Range(0, static_cast<int>(texts.size()))];
        }
        if (what == 5)
            if (const BuildingData& any = *buildings[random.Range(0, static_cast<int>(buildings.size()))]; any.building)
            {
                const Vector3 at = any.building->sceneObject->Position();
                return OnScreen(at.x, at.y + random.Range(20.0f, 320.0f));
            }
        if (what == 6 && !heroes.empty())
            if (const HeroUnit* unit = heroes[random.Range(0, static_cast<int>(heroes.size()))]->unit)
                return OnScreen(unit->GetPositionX(), unit->GetPositionY() + 64.0f);
        if (what == 7 && Game().cityMapManager->unicorn)
        {
            const Vector3 at = Game().cityMapManager->unicorn->sceneObject->Position();
            return OnScreen(at.x, at.y + 48.0f);
        }
        if (what == 8)
            return { Width() * (0.1f + 0.2f * random.Range(0, 5)), 0.05f * Height() };
        return AnyPlace();
    }

    void DoSomething()
    {
        const int deed = random.Range(0, 100);
        const Vector2 place = Somewhere();
        if (deed < 30)
            Explore();
        else if (deed < 45)
        {
            const int taps = random.Range(0, 4) == 0 ? random.Range(2, 6) : 1;
            Note("taps ", taps, " times at ", place.x, ", ", place.y);
            for (int i = 0; i < taps; ++i)
            {
                game.engine->input.PutPointer(place);
                game.engine->input.PutPointerButton(true);
                game.engine->input.PutPointerButton(false);
            }
            Wait(random.Range(0.0f, 1.0f));
        }
        else if (deed < 55)
        {
            const Vector2 to = AnyPlace();
            Note("drags from ", place.x, ", ", place.y, " to ", to.x, ", ", to.y);
            game.Drag(place, to, random.Range(0.05f, 0.8f));
        }
        else if (deed < 60)
        {
            Note("holds ", place.x, ", ", place.y);
            game.Hold(place, random.Range(0.3f, 2.0f));
        }
        else if (deed < 64)
        {
            Note("turns the wheel at ", place.x, ", ", place.y);
            game.Wheel(place, random.Range(-3.0f, 3.0f));
        }
        else if (deed < 68)
        {
            Note("pinches at ", place.x, ", ", place.y);
            game.Pinch(place, random.Range(50.0f, 600.0f), random.Range(50.0f, 600.0f));
        }
        else if (deed < 72)
            TapWithTwoFingers(place, Somewhere());
        else if (deed < 78)
        {
            Note("presses the back key");
            game.PressBack();
        }
        else if (deed < 81)
            BeInterrupted();
        else if (deed < 82)
            SaveAndLoad();
        else if (deed < 83)
            SetClock();
        else if (deed < 88)
        {
            HaveLuck();
            earnings.Forget();
        }
        else
        {
            const float seconds = random.Range(0, 4) == 0 ? random.Range(0.0f, 60.0f) : random.Range(0.0f, 5.0f);
            Note("watches for ", seconds, " s");
            if (random.Range(0, 4) == 0)
                Wait(seconds);
            else
                WaitOnASlowMachine(seconds);
        }
        Wait(0.0f);
    }

    void Explore()
    {
        if (random.Range(0, 3) > 0)
            game.GoSomewhere();
        TryThings();
    }

    void TryThings()
    {
        for (int tries = random.Range(1, 16); tries > 0 && wrong.empty(); --tries)
        {
            Look();
            game.TrySomething();
            if (random.Range(0, IsDelicateMoment() ? 12 : 300) == 0)
                BeInterrupted();
        }
    }

    void TapWithTwoFingers(Vector2 one, Vector2 other)
    {
        Note("taps with two fingers at ", one.x, ", ", one.y, " and ", other.x, ", ", other.y);
        Input& input = game.engine->input;
        input.PutFinger(0, one, TouchPhase::BEGAN);
        game.Steps(random.Range(0, 3));
        input.PutFinger(1, other, TouchPhase::BEGAN);
        game.Steps(random.Range(0, 10));
        input.PutFinger(random.Range(0, 2), one, TouchPhase::ENDED);
        game.Steps(random.Range(0, 3));
        input.PutFinger(0, one, TouchPhase::ENDED);
        input.PutFinger(1, other, TouchPhase::ENDED);
        game.Steps(3);
    }

    /// What would take more sense or patience than the robot has falls into its lap; what to do with it, it must find
    /// in the menus. Diamonds it buys by itself, and so much else that only bad luck shows it an empty purse.
    void HaveLuck()
    {
        PlayerData& player = *Game().playerData;
        const auto& heroes = Game().heroManager->heroList;
        const int gift = random.Range(-2, 8);
        Note("has luck of kind ", gift);
        if (gift <= 0 && levelsToWin-- > 0)
            player.GainXP(player.GetCurrentLevelMaxXP());
        else if (gift == 1)
            player.AddGold(500 * player.cityLevel);
        else if (gift == 2 && player.monsterPool.size() < 3)
            player.AddToMonsterPool(InventoryItem::MONSTER_BOSS_ORC, 26);
        else if (gift == 3 && !heroes.empty())
            for (int relic = 0; relic < 4; ++relic)
                Game().buildingManager->AddSuperVillainRelic(game.AnyOf(heroes));
        else if (gift == 4)
            HaveBadLuck();
        else if (gift == 5)
            SolveQuest();
        else if (gift == 6)
        {
            player.AddWorkerPoints(300);
            player.AddDarkFlowers(20);
            player.AddDarkSeeds(20);
        }
        else if (gift == 7 && Game().achievementManager->IsEnabled())
            Game().achievementManager->AddHonorPoints(1000);
    }

    void HaveBadLuck()
    {
        PlayerData& player = *Game().playerData;
        if (player.cityLevel < 4) // the missions count on their rewards
            return;
        const int what = random.Range(0, 4);
        if (what == 0)
            player.RemoveGold(player.gold);
        else if (what == 1)
            player.RemoveDiamonds(player.diamonds);
        else
        {
            player.sendUnicorn = player.unicornFood = 0;
            Game().hudManager->UpdateUnicornBox();
            if (game.GoTo(TAB_MY_CITY) && game.Press(GAME_EVENT_UNICORN_CHECK_GET_HEROES))
                TryThings();
        }
    }

    void SolveQuest()
    {
        const QuestManager& quests = *Game().questManager;
        if (quests.slots.empty())
            return;
        QuestData& quest = *quests.GetQuest(random.Range(0, quests.GetNumberOfQuests()));
        if (!quest.IsRunning() || !quest.IsRegular())
            return;
        for (QuestTask* task : quest.tasks)
        {
            task->AddProgress(task->GetMaxAmmount());
            quest.UpdateSolved(*task);
        }
    }

    // --- Interruptions ---

    /// Something has been paid or earned, and hasn't arrived yet.
    static bool IsDelicateMoment()
    {
        const GameManager& game = Game();
        return game.showTreasureCollect || game.showLevelUp || game.showSimulationResultScreen ||
               game.playerData->purchasePending || !game.playerData->unicornAvailable ||
               (game.adManager && game.adManager->HasAdInProgress());
    }

    void BeInterrupted()
    {
        if (game.engine->IsQuitting())
            return;
        const int how = random.Range(0, 7);
        if (how < 3)
            GoAway();
        else if (how < 5)
            StartAgain(how == 3);
        else
            SaveAndStartAgain();
    }

    /// By some hours; or for a few deeds by decades, as a flat battery or a slip of the finger does.
    void SetClock()
    {
        constexpr const char* WILD_DATES[] = { "1970-01-03 00:00", "2000-01-01 00:00", "2126-05-04 12:00" };
        Clock& clock = game.engine->clock;
        const int64_t now = clock.Now();
        if (random.Range(0, 5) > 0)
        {
            const float hours = random.Range(-30.0f, 30.0f);
            Note("sets the clock by ", hours, " hours");
            return clock.SetDate(now + static_cast<int64_t>(hours * 3600.0f) * TICKS_PER_SECOND);
        }
        const char* date = game.AnyOf(WILD_DATES);
        Note("sets the clock to ", date);
        clock.SetDate(Clock::Parse(date));
        Explore();
        BeInterrupted();
        Explore();
        Note("puts the clock right");
        game.engine->clock.SetDate(now);
    }

    void GoAway()
    {
        constexpr float LONGEST[] = { 300.0f, 300.0f, 300.0f, 300.0f, 5000.0f, 90'000.0f, 90'000.0f, 4e7f };
        const float seconds = random.Range(0.0f, game.AnyOf(LONGEST));
        Note("is away for ", seconds, " s");
        game.Away(seconds);
        LookAnew();
    }

    void StartAgain(bool isKilled)
    {
        Note(isKilled ? "is killed" : "closes the window", " and starts again");
        if (!isKilled)
            game.Close();
        if (random.Range(0, 4) == 0)
            DisturbLoading();
        game.StartAgain(true, random.Range(1.0f, 5000.0f));
        check = {};
        LookAnew();
    }

    void DisturbLoading()
    {
        const int steps = random.Range(0, 40);
        Note("gives up a start after ", steps, " steps");
        game.Restart();
        game.Steps(steps);
        if (random.Range(0, 2) == 0)
            game.Away(random.Range(0.0f, 5000.0f));
        if (random.Range(0, 2) == 0)
            game.Close();
    }

    /// What only the player's own taps may lessen.
    static std::array<int64_t, 6> Belongings()
    {
        const PlayerData& player = *Game().playerData;
        int64_t training = 0, slots = 0;
        for (const EmployeeData* employee : Game().employeeManager->employeeList)
            training += employee->pointsAvailable + employee->level;
        for (const BuildingData* building : Game().buildingManager->buildingList)
            slots += building->inventorySlotsSize + building->customerSlotsSize;
        return { player.cityLevel, player.GetTotalXP(), player.diamonds, player.workerPoints, training, slots };
    }

    void SaveAndStartAgain()
    {
        Note("saves");
        const bool stays = SaveGame().Save(SaveGame::AUTOSAVE, true) && !Game().resetTutorialAtRestart;
        const auto before = Belongings();
        StartAgain(true);
        if (stays && !std::ranges::equal(before, Belongings(), std::less_equal()))
            wrong = "Of " + testing::PrintToString(before) + " the new start has left " +
                    testing::PrintToString(Belongings());
    }

    void SaveAndLoad()
    {
        Note("saves and loads");
        const bool saved = SaveGame().Save(SaveGame::SAVE_SLOT_1);
        Wait(random.Range(0.0f, 3.0f));
        if (!saved || !SaveGame().Load(SaveGame::SAVE_SLOT_1))
            wrong = "The town can't be saved and loaded";
        Game().ShowLoadedCity();
        game.ForgetTown();
        check = {};
    }

    // --- Promises ---

    /// What the player reads and owns, once nothing rolls, fades or waits for a finger any more.
    std::set<std::string> ReadTown()
    {
        constexpr int SHORTEST = 3, LONGEST = 130; // seconds
        std::set<std::string> before, now;
        for (int second = 0; second < LONGEST; ++second)
        {
            game.Wait(1.0f);
            before = std::exchange(now, game.ReadScreen());
            if (second >= SHORTEST && now == before && game.All<BuildingButton>().empty())
                break;
        }
        for (const auto& [what, amount] : TownCheck::CountBelongings())
            now.insert(std::to_string(amount) + " " + what);
        return now;
    }

    static std::string ListMissing(const std::set<std::string>& lines, const std::set<std::string>& others)
    {
        std::string missing;
        for (const std::string& line : lines)
            if (!others.contains(line))
                missing += "\n  " + line;
        return missing;
    }

    /// While it is held for a look, no screen has opened over it.
    bool IsTownAlone() const { return Game().IsCityTabActive() && !game.IsWindowOpen() && PauseHold::Count() == 1; }

    /// The town stands still meanwhile, so the new start shows all that was there, and nothing else.
    void StartAgainAtOnce()
    {
        if (!game.GoTo(TAB_MY_CITY))
            return;
        game.Wait(0.2f); // what was bought elsewhere is shown at the next step
        const PauseHold hold;
        LocalizationManager& texts = *LocalizationManager::instance;
        texts.SetLanguageID(texts.currentLanguageID); // another one may have been chosen for the next start
        SaveGame().Save(SaveGame::AUTOSAVE, true);    // sends a beaten villain away
        const std::set<std::string> before = ReadTown();
        if (!IsTownAlone() || Game().resetTutorialAtRestart || !SaveGame().Save(SaveGame::AUTOSAVE, true))
            return;
        Note("is killed and starts again at once");
        game.StartAgain(true, 0.0);
        const std::set<std::string> after = ReadTown();
        check = {};
        LookAnew();
        if (before != after)
            Blame("A new start changes the town. Before:" + ListMissing(before, after) +
                  "\nAfter:" + ListMissing(after, before));
    }

    /// What so many quick taps on one place take.
    TownCheck::Belongings Spend(Vector2 place, int taps)
    {
        TownCheck::Belongings spent = TownCheck::CountBelongings();
        game.engine->input.PutPointer(place);
        for (const int pause = random.Range(3, 13); taps > 0; --taps) // 0.1 to 0.25 s from one to the next
        {
            game.engine->input.PutPointerButton(true);
            game.Steps(3);
            game.engine->input.PutPointerButton(false);
            game.Steps(pause);
        }
        game.Seconds(1.0f);
        for (const auto& [what, amount] : TownCheck::CountBelongings())
            spent[what] -= amount;
        return spent;
    }

    /// A double click takes nothing that one click doesn't.
    void Compare(const std::string& where, TownCheck::Belongings once, const TownCheck::Belongings& twice)
    {
        for (const auto& [what, amount] : twice)
            if (amount > std::max<int64_t>(once[what], 0))
                Blame("A double click on " + where + " takes " + std::to_string(amount) + " " + what);
    }

    /// On a place in the town, and on the X of what has opened there. Everything else stands still meanwhile.
    void ClickTwice()
    {
        if (!game.GoTo(TAB_MY_CITY))
            return;
        const BuildingData& building = *game.AnyOf(Game().buildingManager->buildingList);
        const Vector2 tile{ building.positionX, building.positionY + random.Range(0.0f, 2.0f) };
        const Vector2 place = random.Range(0, 4) == 0 ? AnyPlace()
                                                      : game.BringIntoView(*Game().cityMapManager->cityMapHolder,
                                                                           tile * CityMapManager::TILESIZE);
        Note("clicks once and twice at ", place.x, ", ", place.y);
        const PauseHold hold;
        game.Seconds(0.2f);
        const TownCheck::Belongings once = Spend(place, 1);
        for (const EventType closing : { GAME_EVENT_CLOSE_BUILDING_MENU, GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START })
            if (DefaultButton* close = game.ButtonFor(closing))
                Compare("an X", {}, Spend(game.BringIntoView(*close), 2));
        if (!IsTownAlone())
            return;
        TownCheck::Belongings twice = Spend(place, 2);
        twice.erase("unicorn charges"); // it is sent by two taps on itself
        twice.erase("unicorn food");
        Compare("the town", once, twice);
    }

    void Blame(const std::string& text)
    {
        if (wrong.empty())
            wrong = text;
    }

    // --- The way back ---

    static bool IsInTown()
    {
        const GameManager& game = Game();
        return game.IsCityTabActive() && !game.IsPaused() && !game.showMenuConfirm && !game.showMenuConfig;
    }

    static int CountObjects(const std::vector<Ref<SceneObject>>& objects)
    {
        int count = 0;
        for (const Ref<SceneObject>& object : objects)
            count += 1 + CountObjects(object->Children());
        return count;
    }

    /// With the back key and taps a player always gets there; then nothing is paused or still asked for.
    void ReturnToTown()
    {
        constexpr int TRIES = 500; // the hero board closes only when enough heroes are chosen
        Note("goes back to the streets");
        for (int i = 0; i < TRIES && !IsInTown() && wrong.empty(); ++i)
        {
            if (i % 2 == 0)
                game.PressBack();
            else
                game.Tap(Somewhere());
            Wait(1.0f);
        }
        const GameManager& running = Game();
        if (!wrong.empty())
            return;
        if (!IsInTown())
            wrong = "There is no way back to the streets; " + std::to_string(PauseHold::Count()) + " hold the game";
        const auto isAskedFor = [&] {
            return running.requestShowLevelUp || running.requestHeroSelectOverlay ||
                   !running.playerData->queuedTreasureCollect.empty();
        };
        // Another one may still be on its way out.
        for (int i = 0; i < 5 && (i == 0 || isAskedFor()); ++i)
            Wait(1.0f);
        if (IsInTown() && isAskedFor())
            wrong = "A screen was asked for and doesn't open";
        if (IsInTown() && !running.inputControlManager->IsRegistered(running.bottomBarManager.Get()))
            wrong = "The tabs can't be touched any more";
        constexpr int FULL_TOWN = 5000;
        if (const int objects = CountObjects(game.engine->scene.Roots()); objects > FULL_TOWN)
            wrong = "The scene fills up: " + std::to_string(objects) + " objects";
    }

    Explorer game;
    Random& random = game.random;
    TownCheck check;
    EarningsCheck earnings;
    std::string wrong;
    double lastLook = 0.0;
    float played = 0.0f;
};

float Hours()
{
    constexpr float SHORT_RUN = 0.25f;
    const char* hours = std::getenv("ROBOT_HOURS");
    return hours ? std::strtof(hours, nullptr) : SHORT_RUN;
}

/// Puts the town in order again and builds what has opened, with some gold for that. Answers the date at its end.
int64_t PlaySensibly(const StartOptions& options, int leastLevel)
{
    constexpr double STRETCH = 240.0; // seconds
    SensiblePlayer player(options);
    if (Game().playerData->cityLevel < 5)
        player.PlayTutorial();
    player.PlayUpToLevel(leastLevel);
    Game().playerData->AddGold(1000 * Game().playerData->cityLevel);
    player.PlayUntil([&, end = player.played + STRETCH] { return player.played > end; });
    player.Close();
    return GameManager::Now();
}
}

TEST(Robot, PlaysTheGrownTown)
{
    Robot({ .edition = "main", .season = "halloween", .town = "grown" }).Play(Hours());
}

TEST(Robot, PlaysTheSmallTownInChinese)
{
    Robot({ .screenWidth = 540, .screenHeight = 960, .edition = "chinese", .season = "spring", .town = "small" })
        .Play(Hours());
}

TEST(Robot, PlaysANewGame)
{
    Robot({ .edition = "main", .season = "summer", .tutorial = true }).Play(Hours());
}

TEST(Robot, PlaysTheChatEditionOnASquatScreen)
{
    Robot({ .screenWidth = 768,
            .screenHeight = 1024,
            .edition = "chat",
            .season = "winter",
            .town = "grown",
            .tutorial = true })
        .Play(Hours());
}

/// Alone the robot never gets through the missions. Here it takes turns with the sensible player and wins a level in
/// each, so it meets every feature while that is new. ROBOT_LEVEL=14 lets the sensible player go that far first; the
/// seed chooses edition and season.
TEST(Robot, TakesTurnsWithTheSensiblePlayer)
{
    constexpr const char* EDITIONS[] = { "chinese", "main", "chat" };
    constexpr const char* SEASONS[] = { "spring", "summer", "halloween", "winter" };
    constexpr float TURN = 0.25f; // hours
    const char* level = std::getenv("ROBOT_LEVEL");
    StartOptions options{ .dataFolder = testing::TempDir() + "tarnwick-turns-" + std::to_string(getpid()),
                          .edition = EDITIONS[Explorer::Seed(0) % 3],
                          .season = SEASONS[Explorer::Seed(0) % 4],
                          .tutorial = true };
    std::filesystem::remove_all(options.dataFolder);
    for (int turn = 0; turn * TURN < Hours() && !HasFailure(); ++turn)
    {
        options.seed = Explorer::Seed(turn);
        options.date = PlaySensibly(options, level && turn == 0 ? std::atoi(level) : 1);
        Robot robot(options, turn);
        robot.levelsToWin = 1;
        robot.Play(TURN);
        SaveGame().Save(SaveGame::AUTOSAVE, true);
        options.date = GameManager::Now();
    }
    std::filesystem::remove_all(options.dataFolder);
}
